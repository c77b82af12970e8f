import { services } from '../../../../framework/services';
import type { ActivityDetailInfo } from '../../../../protocol/activities';
import { PartDetails } from '../../../common/activities/partDetails';

/** The types of activities that offer a draw, in the order of their rows. */
const m_uniqueIds = ['LotteryDraw', 'LotteryChooseDraw', 'LotteryMiracleDraw'] as const;
const PANELS = [7001, 7003, 7004, 7005, 7006];

export interface ActivityDraw {
  type: 1;
  actInfo: ActivityDetailInfo;
  order: number;
  flag: (typeof m_uniqueIds)[number];
}

/** The draws that activities add to the altar: at most one of each type. */
export class ActivityDraws {
  private readonly details = new PartDetails();

  constructor(private readonly onChange: () => void) {}

  get rows(): ActivityDraw[] {
    return offered().flatMap(({ id, flag, order }) => {
      const actInfo = services.data.ActivityNode.GetActivityInfoByID(id);
      return actInfo && isOnOpenPanel(id) ? [{ type: 1 as const, actInfo, order, flag }] : [];
    });
  }

  /** Tells of the rows that are known, and again as each of the others arrives. */
  _addActList(): void {
    for (const { id } of offered()) this.details.get(id);
    this.onChange();
  }

  /** Belongs into `onRemove`. */
  end(): void {
    this.details.end();
  }
}

function offered() {
  if (services.isGuiding()) return [];
  return m_uniqueIds.flatMap((flag, i) => {
    const id = services.data.ActivityNode.getActIdsByType(flag)?.[0];
    return id === undefined ? [] : [{ id, flag, order: i + 1 }];
  });
}

function isOnOpenPanel(id: bigint): boolean {
  const { ActivityNode, FuncOpenData } = services.data;
  const lists = (panel: number) =>
    ActivityNode.GetActivitiesByPanel(panel)?.some(one => one.activityId === id);
  return PANELS.some(panel => FuncOpenData.funcHasOpen(panel) && lists(panel));
}
