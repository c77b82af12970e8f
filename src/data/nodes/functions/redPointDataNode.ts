import { Dictionary } from '../../../framework/dictionary';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { GetNumArray } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import {
  ResActivitiesClosedMsg,
  ResActivitiesInfoMsg,
  ResActivityBadgeNumChangeMsg,
} from '../../../protocol/activities';
import { ReqAvatarOpenPanelMsg } from '../../../protocol/appearance';
import { ResFuncOpenUpdateListMsg } from '../../../protocol/functionOpen';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { ReqAllRedPointInfoMsg, ResAllRedPointInfoMsg, ResRedPointInfoMsg } from '../../../protocol/redPoint';
import type { RedPointInfo } from '../../../protocol/roleRecords';
import { ResResourceInfoMsg } from '../../../protocol/shop';
import { getFuncName } from '../../config/qFuncopenProtoManger';
import { isOpenPage } from '../../gods/smeltRedPoints';
import { tabOf } from '../activities/activityList';
import { DataNode } from '../dataNode';
import { redPointRules } from './redPointRules';

/** Logins and rewards change many counts at once: badges are drawn anew after the last. */
const BURST = 500;

const ACTIVITIES = 129;
/** The flags of a count from the server: its own function's, or one below the activities. */
const Flag = { count: 0, activity: 1 } as const;
/** Tabs of the activities, which share their panel. */
const ACTIVITY_TABS = [1291, 1292, 1293];
const GIFT_ACTIVITIES = 9001;

/**
 * Knows which functions have something to collect or to do. An answer may follow from anything that the client knows, so
 * nobody needs to tell that it has changed: what badges were answered is asked again each second, which takes a
 * millisecond, and they are drawn anew if one would show otherwise.
 */
export class RedPointDataNode extends DataNode {
  private readonly counts = new Dictionary<number, number>();
  /** Functions that the client counts itself. A login doesn't tell of them. */
  private readonly ownCounts = new Set<number>();
  private readonly subKeys = new Map<number, number[]>();
  /** The activities in each panel. */
  private readonly activityKeys = new Map<number, Set<bigint>>();
  /** What badges show: by function, or by activity. */
  private readonly answers = new Map<number | bigint, boolean>();
  /** Why functions show, as the log has told. */
  private readonly reasons = new Map<number, string>();
  /** Why the function shows that was asked about last. */
  private reason = '';

  init(): void {
    this.onQuietly(ResMyPlayerInfoMsg, () => {
      clock.loop(SECOND, this, this.askAgain);
      isOpenPage.armCompound = false;
      for (const id of this.counts.keys()) if (!this.ownCounts.has(id)) this.counts.remove(id);
      this.send(new ReqAvatarOpenPanelMsg());
      this.send(new ReqAllRedPointInfoMsg());
    });
    this.on(ResAllRedPointInfoMsg, ({ redPointList }) => {
      for (const point of redPointList) this.takePoint(point);
    });
    this.on(ResRedPointInfoMsg, ({ redPoint }) => this.takePoint(redPoint));
    this.on(ResActivitiesInfoMsg, ({ activities }) => {
      for (const { activityId, belongPanel } of activities) {
        for (const panel of GetNumArray(belongPanel)) this.setSubActivityKey(panel, activityId);
      }
    });
    this.on(ResActivitiesClosedMsg, message => this.dropActivities(message));
    // what these change is asked for when badges are drawn
    this.on(ResFuncOpenUpdateListMsg, ResActivityBadgeNumChangeMsg, ResResourceInfoMsg, () => {});
  }

  /** Drops activities for a feature that knows of their end before the server tells it. */
  updateData(message: ResActivitiesClosedMsg): void {
    this.dropActivities(message);
    this.notify();
  }

  /** The counts by function. */
  override getData(): Dictionary<number, number> {
    return this.counts;
  }

  // counts

  private takePoint({ flag, funcId, num }: RedPointInfo): void {
    if (flag === Flag.activity) this.setSubKey(ACTIVITIES, funcId);
    if (flag === Flag.count || flag === Flag.activity) this.counts.set(funcId, num);
  }

  /** For what the client counts itself. With a parent, the parent shows with it. */
  clientSetRP(functionId: number, count: number, parentId?: number): void {
    this.counts.set(functionId, Math.max(count, 0));
    this.ownCounts.add(functionId);
    if (parentId) this.setSubKey(parentId, functionId);
    this.notify();
  }

  setSubKeys(parentId: number, functionIds: readonly number[]): void {
    for (const id of functionIds) this.setSubKey(parentId, id);
  }

  setSubKey(parentId: number, functionId: number): void {
    const children = this.getSubKeys(parentId);
    if (!children.includes(functionId)) this.subKeys.set(parentId, [...children, functionId]);
  }

  getSubKeys(parentId: number): readonly number[] {
    return this.subKeys.get(parentId) ?? [];
  }

  setSubActivityKey(panel: number, activityId: bigint): void {
    const activities = this.activityKeys.get(panel) ?? new Set();
    this.activityKeys.set(panel, activities.add(activityId));
  }

  private dropActivities({ activityIds }: ResActivitiesClosedMsg): void {
    for (const activities of this.activityKeys.values()) for (const id of activityIds) activities.delete(id);
  }

  // what shows

  hasRP(functionId: number): boolean {
    const shows = this.shows(functionId);
    this.noteAnswer(functionId, shows);
    this.sayReason(functionId, shows ? this.reason : '');
    return shows;
  }

  private sayReason(functionId: number, reason: string): void {
    if (this.reasons.get(functionId) === reason) return;
    this.reasons.set(functionId, reason);
    if (reason) H5Console.log(`A red point stands on ${reason}`);
  }

  /** Badges that still show another answer are drawn anew. */
  noteAnswer(about: number | bigint, shows: boolean): void {
    if (this.answers.get(about) === !shows && !clock.has(this, this.tell)) this.UpdateNotify();
    this.answers.set(about, shows);
  }

  private askAgain(): void {
    for (const about of [...this.answers.keys()]) {
      if (typeof about === 'bigint') services.data.ActivityNode.GetRedPoint(about);
      else this.hasRP(about);
    }
  }

  /** A closed function never shows. */
  private shows(functionId: number): boolean {
    if (!services.data.FuncOpenData.funcHasOpen(functionId)) return false;
    const before = this.reason;
    this.reason = 'its rule in redPointRules.ts';
    const isCounted = () => this.isCounted(functionId);
    const showsAsUsual = () => this.hasCount(functionId);
    const rule = redPointRules[functionId] ?? showsAsUsual;
    const shows = rule({
      get isCounted() {
        return isCounted();
      },
      shows: (...ids) => ids.some(id => this.shows(id)),
      showsAsUsual,
    });
    this.reason = shows ? `${functionId} (${getFuncName(functionId)}), by ${this.reason}` : before;
    return shows;
  }

  private isCounted(functionId: number): boolean {
    const count = this.counts.get(functionId) ?? 0;
    if (count > 0) this.reason = `its count of ${count}`;
    return count > 0;
  }

  private hasCount(functionId: number): boolean {
    if (this.counts.containsKey(functionId)) return this.isCounted(functionId);
    return this.getSubKeys(functionId).some(id => this.shows(id)) || this.hasActivity(functionId);
  }

  private hasActivity(functionId: number): boolean {
    const { ActivityNode } = services.data;
    const activities = this.activitiesOf(functionId);
    const hasOffers = functionId === GIFT_ACTIVITIES && activities.length && ActivityNode.popUps.rpCount > 0;
    const news = hasOffers ? 'offers' : activities.find(id => ActivityNode.GetRedPoint(id) > 0);
    if (news) this.reason = `activity ${news}`;
    return !!news;
  }

  private activitiesOf(functionId: number): readonly bigint[] {
    const { ActivityNode } = services.data;
    const activities = this.activityKeys.get(functionId);
    if (activities?.size) return [...activities];
    if (!ACTIVITY_TABS.includes(functionId)) return [];
    const tab = ActivityNode.getActTapIndex(functionId);
    const shown = ActivityNode.GetActivitiesByPanel(ACTIVITIES) ?? [];
    return shown.filter(info => tabOf(info) === tab).map(({ activityId }) => activityId);
  }

  // notices

  protected override notify(): void {
    this.UpdateNotify();
  }

  /** Has badges drawn anew a little later. */
  UpdateNotify(): void {
    clock.once(BURST, this, this.tell);
  }

  private tell(): void {
    this.answers.clear();
    this.updateNotify.dispatch();
  }
}
