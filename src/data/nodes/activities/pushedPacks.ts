/*
 * Turns the missions of two kinds of activities into gift packs that can be shown and bought. Each
 * subclass reads texts, pictures, countdown, button and rewards from numbered widgets through the
 * helpers of the base class. The functions at the end take such a class as a value: its static
 * flags find the activities, and its constructor makes one pack for each mission. Packs are built
 * anew on every call, so nothing here has to be updated when the details change.
 */
import { ResPath } from '../../../core/resPath';
import { services } from '../../../framework/services';
import { GetNumArray, toNumber } from '../../../framework/utils/text';
import type { ActivityDetailInfo, ActivityMissionInfo } from '../../../protocol/activities';
import { ActivityType, ButtonState } from './activityKinds';
import { type ActButtonInfo, getActButtonInfo } from './buttonInfo';
import { ActOptionalReward, OptionalWidget } from './optionalReward';
import { paramsAt, widgetAt } from './widgetParams';

/** A gift pack that an activity offers for a short time. */
export abstract class PushedPack {
  readonly activityId: bigint;
  name = '';
  desc = '';
  /** What the talk bubble says. */
  reason = '';
  bigBg = '';
  miniBg = '';
  /** The parameters of the countdown widget, which the node counts down. */
  cdInfo: readonly string[] = [];
  button?: ActButtonInfo;
  readonly rewards: ActOptionalReward;

  constructor(
    { activityId }: ActivityDetailInfo,
    readonly missionInfo: ActivityMissionInfo,
  ) {
    this.activityId = activityId;
    this.rewards = new ActOptionalReward(activityId);
  }

  /** Seconds that are left; 0 without a countdown. */
  get time(): number {
    // Read from `cdInfo` at each access instead of being kept, so it follows the countdown there.
    return toNumber(this.cdInfo[1] ?? 0);
  }

  /**
   * True as well for a pack without optional slots, as there is nothing to fill.
   */
  isSelectedAll(): boolean {
    return this.rewards.isSelectedAll();
  }

  protected textAt(ctrlIndex: number): string | undefined {
    return paramsAt(this.missionInfo.widgets, ctrlIndex)[0];
  }

  protected readButton(ctrlIndex: number): void {
    // Without the widget the pack simply has no button, which `packsOnOffer` doesn't take for a
    // pack that is done.
    const widget = widgetAt(this.missionInfo.widgets, ctrlIndex);
    this.button = widget && getActButtonInfo(this.missionInfo, widget);
  }

  protected parseFixedRewards(ctrlIndex: number): void {
    this.rewards.setItems(paramsAt(this.missionInfo.widgets, ctrlIndex));
  }

  /** Adds a slot for each pool. A choice of what no pool offers is ignored. */
  protected parseOptionalRewards(): void {
    const { widgets, index } = this.missionInfo;
    const ctrlIndex = widgetAt(widgets, OptionalWidget.chosen)?.ctrlIndex ?? 0;
    const offered = paramsAt(widgets, OptionalWidget.offered);
    // An offer reads "type,item,count,group", a choice "group,item": the choice "2,501" is kept if
    // an offer such as "1,501,5,2" exists.
    const isOffered = ([pool, item]: number[]) =>
      offered.map(GetNumArray).some(([, modelId, , group]) => group === pool && modelId === item);
    // Filtered first, because `setSelecteds` adds a slot for a group it doesn't know, and a slot
    // with an item that isn't offered would count as filled.
    const chosen = paramsAt(widgets, OptionalWidget.chosen).filter(text => isOffered(GetNumArray(text)));
    this.rewards.setSelectItems(offered, index, ctrlIndex);
    this.rewards.setSelecteds(chosen, index, ctrlIndex);
    // Puts the fixed items in front and the slots behind them by group, so it has to come after
    // everything is added.
    this.rewards.sort();
  }
}

/** By model type: how the names of its pictures begin, and whether it has slots to fill. */
const GIFT_PACKS: Readonly<Record<number, [art: string, hasSlots: boolean] | undefined>> = {
  2019: ['ts_ssyc', false],
  2020: ['ts_clyc', false],
  2070: ['ts_ssyc', true],
  2071: ['ts_clyc', true],
};
/**
 * The control indexes at which the widgets of a mission stand.
 */
const Gift = {
  desc: 1,
  name: 2,
  countdown: 3,
  rewards: 4,
  button: 5,
  page: 10,
  tab: 11,
  reason: 12,
} as const;

export class ActGiftPackInfo extends PushedPack {
  static readonly actGiftPackFlags: readonly string[] = [ActivityType.pushedGift];

  constructor(detail: ActivityDetailInfo, mission: ActivityMissionInfo) {
    super(detail, mission);
    const { modelType, missionType, widgets } = mission;
    const kind = GIFT_PACKS[modelType];
    // A model type that isn't listed leaves the pack empty. Its time is then 0, so `packsOnOffer`
    // leaves it out.
    if (!kind) return;
    const [art, hasSlots] = kind;
    // The mission type is part of the file name: type 3 with 'hd_tslb_bg_0' gives 'hd_tslb_bg_03'
    // and the file ending.
    const ofType = (name: string) => ResPath.CommonUIPath + name + missionType + ResPath.FileType[0];
    this.name = this.textAt(Gift.name) ?? '';
    this.desc = this.textAt(Gift.desc) ?? '';
    this.reason = this.textAt(Gift.reason) ?? '';
    // A mission type above 0 decides the picture; otherwise the widget's own picture goes before
    // the default of the model type.
    this.bigBg =
      missionType > 0
        ? ofType('hd_tslb_bg_0')
        : (this.textAt(Gift.page) ?? `${ResPath.UIPath}${art}_bg2.jpg`);
    this.miniBg =
      missionType > 0 ? ofType('ts_clyc_bg') : (this.textAt(Gift.tab) ?? `${ResPath.UIPath}${art}_bg1.jpg`);
    this.cdInfo = paramsAt(widgets, Gift.countdown);
    this.readButton(Gift.button);
    this.parseFixedRewards(Gift.rewards);
    if (hasSlots) this.parseOptionalRewards();
  }
}

const DailyModel = { fixed: 2077, optional: 2078 } as const;
const Daily = { countdown: 1, rewards: 3, button: 4, name: 5, desc: 6, page: 7, tab: 8 } as const;

/** All packs of its activity share one countdown. */
export class DailyPushPackInfo extends PushedPack {
  static readonly actGiftPackFlags: readonly string[] = [ActivityType.achieveGift];

  constructor(detail: ActivityDetailInfo, mission: ActivityMissionInfo) {
    super(detail, mission);
    // As with the other kind, a foreign model type leaves the time at 0 and so keeps the pack off
    // the list.
    if (mission.modelType !== DailyModel.fixed && mission.modelType !== DailyModel.optional) return;
    this.name = this.textAt(Daily.name) ?? '';
    this.desc = this.textAt(Daily.desc) ?? '';
    this.bigBg = this.textAt(Daily.page) ?? '';
    this.miniBg = this.textAt(Daily.tab) ?? '';
    // Read from the widgets of the activity, not from those of the mission as in
    // `ActGiftPackInfo`.
    this.cdInfo = paramsAt(detail.activityWidgets, Daily.countdown);
    this.readButton(Daily.button);
    this.parseFixedRewards(Daily.rewards);
    if (mission.modelType === DailyModel.optional) this.parseOptionalRewards();
  }
}

export type PackKind = typeof ActGiftPackInfo | typeof DailyPushPackInfo;

/**
 * A kind may have several activity types; their ids are joined into one list.
 */
export const activitiesOf = (kind: PackKind): bigint[] =>
  kind.actGiftPackFlags.flatMap(type => services.data.ActivityNode.getActIdsByType(type));

/** Those that are neither bought nor over, as far as their details have come. */
export const packsOnOffer = (Kind: PackKind): PushedPack[] =>
  activitiesOf(Kind)
    .flatMap(id => services.data.ActivityNode.GetActivityInfoByID(id) ?? [])
    .flatMap(detail => detail.missions.map(mission => new Kind(detail, mission)))
    .filter(pack => pack.button?.buttonInfo.state !== ButtonState.done && pack.time > 0)
    .sort((a, b) => a.missionInfo.modelType - b.missionInfo.modelType || Number(a.activityId - b.activityId));

/** Seconds until the next pack ends, if there is one. */
export function packTimeLeft(kind: PackKind): number | undefined {
  const times = packsOnOffer(kind).map(pack => pack.time);
  // `Math.min` of nothing would be Infinity, so an empty list is told apart. Packs with 300 and 45
  // seconds left give 45.
  return times.length ? Math.min(...times) : undefined;
}
