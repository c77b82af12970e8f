/*
 * Shows a link to a running activity with its name and time. Display decides whether there is one,
 * gets its details from the node or the server, and hands them to count, which starts a clock that
 * rewrites the time each second. The owner has to call stop when it leaves, since the clock is
 * bound to this object.
 */
import { services } from '../../../framework/services';
import { toDateTime } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import type { ActivityDetailInfo } from '../../../protocol/activities';
import { onTap } from '../../framework/buttonEffects';
import { link_Click } from '../../framework/utils/links';
import type { SmeltView } from './parts';

const ACTIVITY_TYPE = 'ReplaceSuitsItems';
/** The widget of an activity that holds its seconds left, and the parameter that does. */
const COUNTDOWN_WIDGET = 1;
const SECONDS = 1;

/** Leads to the activity that exchanges equipment, while it runs. */
export class SmeltActivityEntrance {
  private info: ActivityDetailInfo | undefined;

  constructor(private readonly view: SmeltView<'SmeltActivityEntranceItem'>) {}

  display(): void {
    const { view } = this;
    const activities = services.data.ActivityNode;
    // If several activities of the type run, the first is taken.
    const id = activities.getActIdsByType(ACTIVITY_TYPE)?.[0];
    // Comes before the early return, so that no clock goes on behind a hidden entrance.
    this.stop();
    view.visible = id !== undefined;
    if (id === undefined) return;
    const count = () => this.count(activities.GetActivityInfoByID(id));
    // Details already known are used at once; otherwise they are requested and count runs with the
    // reply.
    if (activities.GetActivityInfoByID(id)) count();
    else activities.ReqActivityInfo(id, count);
    view.m_name.text = activities.getActTopInfo(id)?.displayName ?? '';
    onTap(view, () => link_Click(`activity_${id}`));
  }

  stop(): void {
    clock.clearAll(this);
  }

  private count(info: ActivityDetailInfo | undefined): void {
    // The reply may find the details absent or the page gone, and a clock started then would have
    // nothing to show.
    if (!info || !this.view.isOnStage) return;
    this.info = info;
    this.stop();
    clock.loop(1000, this, this.showTime);
    this.showTime();
  }

  private showTime(): void {
    for (const { ctrlIndex, params } of this.info?.activityWidgets ?? []) {
      if (ctrlIndex === COUNTDOWN_WIDGET) this.view.m_time.m_title.text = toDateTime(Number(params[SECONDS]));
    }
  }
}
