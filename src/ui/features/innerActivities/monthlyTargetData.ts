/*
 * Turns the state of the month's activity into what its page draws: boxes with their progress, and
 * two tabs of tasks. setInnerInfo() joins the configured rows of the version and month with the
 * missions in the info, and replaces all earlier results. The box tips are worked out on request
 * from the info it keeps.
 */
import { ResPath } from '../../../core/resPath';
import { InnerActivityProtoMgr } from '../../../data/config/activities/innerActivityProtoMgr';
import { type InnerActivityInfo, InnerState } from '../../../data/nodes/activities/innerActivityInfo';
import { DAY_SECONDS } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { rich, split } from '../../../framework/utils/text';
import { toDateTime } from '../../../framework/utils/times';
import { type Task, taskOf } from './taskRows';

export const MonthMission = { dayTask: 1, monthTask: 2, box: 3 } as const;

const config = InnerActivityProtoMgr.Instance.monthlyTarget;

export interface MonthBox {
  mId: number;
  /** From which it can be reached. */
  day: number;
  /**
   * An InnerState; notYet when the info holds no mission for this box.
   */
  state: number;
  value: number;
  /** Each is "item,count". */
  rewards: readonly string[];
}

/** What the page of the month's target shows. */
export class MonthlyTargetData {
  readonly bg = `${ResPath.CommonUIPath}hd_ymb_pic.jpg`;
  readonly tips = lang('202001');
  /**
   * Unset until the first setInnerInfo(); the current day then counts as 0, so a box of day 1 is
   * still ahead.
   */
  info?: InnerActivityInfo;
  boxProgress = { boxes: [] as readonly MonthBox[], max: 0, value: 0 };
  tabs: readonly { title: string; tasks: readonly Task[] }[] = [];

  setInnerInfo(info: InnerActivityInfo): void {
    const { version, month } = info;
    this.info = info;
    const boxes = config.getMonthActBoxes(version, month).map(row => ({
      mId: row.q_id,
      day: row.q_start,
      state: info.getMission(MonthMission.box, row.q_id)?.getBtnState() ?? InnerState.notYet,
      value: row.q_target_values,
      rewards: split(row.q_reward, ';'),
    }));
    // The bar ends at the last box, so the rows have to come by rising target. Without boxes the
    // maximum is 0.
    this.boxProgress = { boxes, max: boxes.at(-1)?.value ?? 0, value: info.points };
    this.tabs = [
      {
        title: lang('202002'),
        tasks: config.getMonthActDayTasks(version, month).map(row => taskOf(info, MonthMission.dayTask, row)),
      },
      {
        title: lang('202003'),
        tasks: config
          .getMonthActMonthTasks(version, month)
          .map(row => taskOf(info, MonthMission.monthTask, row)),
      },
    ];
  }

  isAhead({ day }: MonthBox): boolean {
    return day > (this.info?.day ?? 0);
  }

  /** What the box needs, and how long it is until it can be reached. */
  tipOf(box: MonthBox): string {
    const needs = lang('202004', box.value);
    if (!this.isAhead(box)) return needs;
    // The rest of today plus the whole days between: on day 3, a box of day 5 adds 5 - 3 - 1 = 1
    // day, and a box of day 4 adds none.
    const seconds = GameUtils.getToTomorrowCD(0) + DAY_SECONDS * (box.day - (this.info?.day ?? 0) - 1);
    return `${needs}<br/>${lang('202005', rich(warpColorStr(GlobalConst.DEEP_GREEN, toDateTime(seconds))))}`;
  }
}
