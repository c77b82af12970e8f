/*
 * Keeps the ids of the running inner activities apart from the details known of them, so an
 * activity can be open without a detail, or closed with one. Function keys are translated to
 * activity ids before a look at the open list. A single clock loop counts all details down; it
 * starts with the first detail and ends once a tick finds none. Local red points are a separate
 * store that starts afresh on each init.
 */
import { PassedSeconds } from '../../../framework/utils/passedSeconds';
import { clock } from '../../../platform/clock';
import type {
  InnerActivityDetailInfo,
  InnerActivitySimpleInfo,
  ResInnerMissionInfoChangeMsg,
} from '../../../protocol/innerActivities';
import { InnerActivityId, InnerActivityInfo } from './innerActivityInfo';

const ID_OF_FUNCTION: Readonly<Record<number, number>> = {
  1821: InnerActivityId.gloryMonthCard,
  3004: InnerActivityId.weekTarget,
  3005: InnerActivityId.sprint,
  3006: InnerActivityId.bounty,
  3007: InnerActivityId.passion,
  3010: InnerActivityId.monthTarget,
  9002: InnerActivityId.weekPack,
};

/** The local red point of the sprint's reward for a payment. */
export const SPRINT_PAYMENT_POINT = 0;

/** Which inner activities run, and what is known of each. */
export class InnerActivityHandler {
  static readonly ADD_ACTIVITY_ID = 'ADD_ACTIVITY_ID_MSG';
  /** Comes with the message that has changed an activity, and with the activity's id. */
  static readonly UPDATE_ACTIVITY_INFO = 'UPDATE_ACTIVITY_INFO_MSG';
  static readonly CLOSE_ACTIVITY = 'CLOSE_ACTIVITY_MSG';

  /**
   * Replaced by a copy in setActivityIds, so delActivityId can splice it without touching the
   * message's array.
   */
  private m_activityIds: number[] = [];
  private readonly m_activityInfoDic = new Map<number, InnerActivityInfo>();
  private readonly m_recordLocalRp = new Map<number, number>();
  private readonly passed = new PassedSeconds();

  init(): void {
    this.m_activityIds = [];
    this.m_activityInfoDic.clear();
    this.m_recordLocalRp.clear();
    // This point is lit from the start and stays so until somebody sets it to 0.
    this.setLocalRp(SPRINT_PAYMENT_POINT, 1);
  }

  get activityIds(): readonly number[] {
    return this.m_activityIds;
  }

  setActivityIds(ids: readonly number[]): void {
    this.m_activityIds = [...ids];
  }

  delActivityIds(ids: readonly number[]): void {
    for (const id of ids) this.delActivityId(id);
  }

  /** Its info stays. */
  delActivityId(id: number): void {
    const place = this.m_activityIds.indexOf(id);
    // Without the check, an unknown id would give splice(-1, 1) and remove the last activity.
    if (place >= 0) this.m_activityIds.splice(place, 1);
  }

  setActivityDetailInfo(detail: InnerActivityDetailInfo): void {
    // What has passed by now isn't taken off the new record.
    this.Tick();
    // This must come before the record is stored, as an empty map means that no loop runs. Even
    // after init has emptied the map under a running loop, the Tick above has just cleared it, so
    // there are never two.
    if (!this.m_activityInfoDic.size) clock.loop(1000, this, this.Tick);
    // A new detail replaces the old record entirely, with changes made to it since.
    this.m_activityInfoDic.set(detail.activityId, new InnerActivityInfo(detail));
  }

  changeMissionInfo({ activityId, missions }: ResInnerMissionInfoChangeMsg): void {
    // A change for an activity without a detail is dropped, since it can't make a record by
    // itself.
    this.getActivityInfo(activityId)?.setMissionChange(missions);
  }

  setSimple({ activityId, actDay }: InnerActivitySimpleInfo): void {
    this.getActivityInfo(activityId)?.setDay(actDay);
  }

  getActivityInfo(activityId: number): InnerActivityInfo | undefined {
    return this.m_activityInfoDic.get(activityId);
  }

  /** -1 for a function that shows no inner activity. */
  getActivityIdByFuncKey(funcKey: number): number {
    return ID_OF_FUNCTION[funcKey] ?? -1;
  }

  hasFunc(funcKey: number): boolean {
    // Relies on real ids being above 0, as -1 stands for none.
    return this.getActivityIdByFuncKey(funcKey) > 0;
  }

  isOpen(funcKey: number): boolean {
    // Key 3005, for example, is open while the sprint's id is in the list, whether or not its
    // detail has come.
    return this.hasFunc(funcKey) && this.m_activityIds.includes(this.getActivityIdByFuncKey(funcKey));
  }

  getSpurt(): number {
    return this.getActivityInfo(InnerActivityId.sprint)?.points ?? 0;
  }
  getBounty(): number {
    return this.getActivityInfo(InnerActivityId.bounty)?.points ?? 0;
  }
  getPassion(): number {
    return this.getActivityInfo(InnerActivityId.passion)?.points ?? 0;
  }

  setLocalRp(key: number, value: number): void {
    this.m_recordLocalRp.set(key, value);
  }
  getLocalRp(key: number): boolean {
    // A key that was never set counts as 0, so its point is off.
    return (this.m_recordLocalRp.get(key) ?? 0) > 0;
  }

  private Tick(): void {
    // Taken once for all records, because taking uses the time up; a call for each would leave
    // nothing for the later ones.
    const seconds = this.passed.take();
    for (const info of this.m_activityInfoDic.values()) info.tick(seconds);
    // Ends the loop after init has cleared the records; the next detail starts it again.
    if (!this.m_activityInfoDic.size) clock.clear(this, this.Tick);
  }
}
