/*
 * Fills the icons whose place for a caption holds a reward, an offer or a time. fillTimedEntry
 * chooses by function: entries in fillings draw themselves, those in countdowns are drawn at once
 * and then each second for as long as their function returns true. The data comes from the nodes
 * in services.data, and showItem and write put it into the view. The target entry keeps its own
 * chain of looks in setGodHeartTime. Timers end themselves once their entry has left the stage.
 */
import { GameConfig } from '../../../core/gameConfig';
import { hasTold } from '../../../core/orders';
import { GiftPackProtoManager, q_onlinereward } from '../../../data/config/giftPackProtoManager';
import { ActGiftPackInfo, DailyPushPackInfo, packTimeLeft } from '../../../data/nodes/activities/pushedPacks';
import { cfg } from '../../../framework/cfg';
import { services } from '../../../framework/services';
import { GetNumArray } from '../../../framework/utils/text';
import { secondToTimeStr, toDateTime } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import { smallestLetters } from '../../../platform/text/squeeze';
import type { ActivityMissionInfo, WidgetInfo } from '../../../protocol/activities';
import { ResExpedTargetInfosMsg } from '../../../protocol/expedition';
import { ItemClick } from '../../framework/icons/clicks';
import { itemUI, itemUICnt, itemUInil } from '../../framework/icons/itemIcon';
import { setTextScale } from '../../framework/utils/styling';
import type { MainIconView } from '../mainView';

// Entries of the main page's columns that show a reward or an offer, and how long it takes or lasts.

const FunctionId = {
  onlineGift: 2001,
  tenOnline: 2004,
  dailyOnline: 2005,
  giftPack: 601,
  activityPack: 9001,
  dailyPack: 9003,
  targets: 3002,
  passReward: 4002,
} as const;

const barY = 72;
const second = 1000;

type Fill = (entry: MainIconView) => void;

/** Each says whether it goes on changing. */
type Countdown = (entry: MainIconView) => boolean;

/** Nobody knows the time of a pack whose details are still on their way. */
const countdown =
  (secondsLeft: () => number | undefined): Countdown =>
  entry => {
    // Unknown and run out both end the countdown, but look different: undefined leaves the bar
    // empty, while 0 is still written as a time.
    const seconds = secondsLeft();
    write(entry, seconds === undefined ? '' : secondToTimeStr(seconds));
    return !!seconds;
  };

const countdowns: Readonly<Record<number, Countdown>> = {
  [FunctionId.onlineGift]: entry => {
    _updateonLineGift(entry);
    // Nothing is left to count once the time reaches 0, and the loop stops with the reward ready.
    return services.data.GiftPackNode.leftTime > 0;
  },
  // these two are told when they change
  [FunctionId.tenOnline]: entry => {
    updateTenOnLine(entry);
    return false;
  },
  [FunctionId.dailyOnline]: entry => {
    updateDailyOnLine(entry);
    return false;
  },
  [FunctionId.giftPack]: countdown(() => services.data.GiftPackNode.maxTimeLength),
  [FunctionId.activityPack]: countdown(() => packTimeLeft(ActGiftPackInfo)),
  [FunctionId.dailyPack]: countdown(() => packTimeLeft(DailyPushPackInfo)),
};

const fillings: Readonly<Record<number, Fill>> = {
  [FunctionId.targets]: showTargets,
  [FunctionId.passReward]: showPassReward,
};

/**
 * Must hold for a function before fillTimedEntry is called with it, as that has no branch for
 * others.
 */
export const isTimed = (functionId: number): boolean => functionId in countdowns || functionId in fillings;
/** Where the reward or its time stands in the caption's place. */
export const hasCaption = (functionId: number): boolean =>
  !isTimed(functionId) || functionId === FunctionId.targets;

export function fillTimedEntry(functionId: number, entry: MainIconView): void {
  if (functionId in fillings) {
    fillings[functionId](entry);
    return;
  }
  // The height is taken from the bar's lower edge, so the column leaves room for the time: a bar
  // 20 high gives 72 + 20 = 92.
  entry.m_n61.visible = entry.m_cdTime.visible = true;
  entry.m_n61.y = barY;
  entry.height = barY + entry.m_n61.height;
  const fill = countdowns[functionId];
  // Kept under a name because the clock must be given the very same function to clear it. The
  // stage is checked first, so an entry that was taken away isn't drawn again.
  const again = () => {
    if (!entry.isOnStage || !fill(entry)) clock.clear(entry, again);
  };
  // Draws the entry at once; only one that goes on changing gets a timer.
  if (fill(entry)) clock.loop(second, entry, again);
}

/** Whether the entry's reward can be had now, or the player hasn't seen the offer yet. */
export function shinesByTime(functionId: number): boolean {
  // Decides from the data alone and draws nothing, so the folded column can ask it about icons
  // that are out of sight. A function without a case gives false.
  const { GiftPackNode, RPData } = services.data;
  switch (functionId) {
    case FunctionId.onlineGift:
      return GiftPackNode.leftTime <= 0;
    case FunctionId.giftPack:
      return !GiftPackNode.isOpenGiftPack;
    case FunctionId.tenOnline:
      return GiftPackNode.tenLineTime <= 0;
    case FunctionId.dailyOnline:
      return GiftPackNode.canGetReward;
    case FunctionId.passReward:
      return RPData.hasRP(functionId);
    default:
      return false;
  }
}

// rewards for being online

export function _updateonLineGift(entry: MainIconView): void {
  // An entry off the stage isn't drawn, though the countdown still reports whether time is left.
  if (!entry.isOnStage) return;
  const { onlineGiftID, timeString } = services.data.GiftPackNode;
  const [item, count] = GetNumArray(q_onlinereward.find(onlineGiftID)?.q_reward);
  showItem(entry, item, count);
  write(entry, timeString);
}

export function updateTenOnLine(entry: MainIconView): void {
  if (!entry.isOnStage) return;
  const { TenOnlineInfo, tenTimeString } = services.data.GiftPackNode;
  const [item, most] = GiftPackProtoManager.Instance.tengift_reward_n;
  // Shows the count that comes next, up to the most there is. If the most is 10, a countNum of 3
  // shows 4 and a countNum of 10 still shows 10. Before the details have come, the most is shown.
  showItem(entry, item, TenOnlineInfo ? Math.min(TenOnlineInfo.countNum + 1, most) : most);
  write(entry, tenTimeString, 1);
}

export function updateDailyOnLine(entry: MainIconView): void {
  if (!entry.isOnStage) return;
  const { reward, dailyTimeString } = services.data.GiftPackNode;
  // Without a reward the item is undefined, and showItem empties the icon.
  showItem(entry, reward?.itemId, reward?.itemNum ?? 0);
  write(entry, dailyTimeString, 1);
}

function showItem({ m_item: icon }: MainIconView, item: number | undefined, count: number | bigint): void {
  // Takes 0 and undefined alike as no item, so no old picture stays in an icon that is used again.
  if (!item) {
    itemUInil(icon);
    return;
  }
  itemUI(icon, item, { click: ItemClick.none });
  itemUICnt(icon, count, item);
  // The number shrinks with its icon, and dividing by the scale makes up for it: if the smallest
  // letters were 12 and the scale 0.5, the size would be 24. Rounding up keeps it from falling
  // below the limit.
  icon.m_item_num.fontSize = Math.ceil(smallestLetters / icon.scaleY);
}

/** Writes into the middle of the time bar. */
function write({ m_cdTime: field, m_n61: bar }: MainIconView, text: string, lower = 0): void {
  // The text goes in first, because fitting and centring depend on it. With a bar at 72 that is 20
  // high, a field of 14 and lower 1, the field lands at 72 + 3 + 1 = 76.
  field.text = text;
  setTextScale(field, bar.width - 25);
  field.y = bar.y + (bar.height - field.height) / 2 + lower;
}

// the reward for the next stages of the campaign

function showPassReward(entry: MainIconView): void {
  const campaign = services.data.ExpeditonNode;
  entry.m_type.selectedIndex = entry.m_bgType.selectedIndex = 1;
  entry.m_ButtonIcon.url = '';
  // Which reward is next follows from how far the player has come, and from what he has claimed.
  if (!campaign.getData() || !hasTold(ResExpedTargetInfosMsg)) {
    // No timer runs for this entry, so the reward appears only when the entry is filled again
    // after the data has come.
    itemUInil(entry.m_item);
    return;
  }
  const { icon, desc, state } = campaign.getPassIconText();
  entry.m_n61.visible = true;
  entry.m_n61.y = barY;
  showItem(entry, icon.itemModelId, icon.num);
  const size = state === 1 ? 18 : 14;
  // French is held to 16: a size of 18 becomes 16, and 14 stays.
  entry.m_desc.fontSize = cfg.language === 'fr' ? Math.min(size, 16) : size;
  entry.m_desc.html = desc;
  if (GameConfig.IS_CN_TW) setTextScale(entry.m_desc, entry.m_n61.width);
  // Measured last, when text, size and scale are settled. The bar grows to hold a tall text with 2
  // to spare, and never gets lower here.
  entry.m_n61.height = Math.max(entry.m_desc.height + 2, entry.m_n61.height);
}

// the target that is open now

const Control = { date: 3, value: 4, low: 7, high: 8 } as const;

function showTargets(entry: MainIconView): void {
  const { m_n61: bar, m_ButtonName: name, m_cdTime: time } = entry;
  bar.visible = time.visible = true;
  bar.y = name.y + name.height - 6;
  entry.height = bar.y + bar.height;
  // setGodHeartTime may return without writing, and an older time would then stay in the bar.
  time.text = '';
  setGodHeartTime(entry);
}

/** Writes until when the current target is open, and looks again every second. */
export function setGodHeartTime(entry: MainIconView): void {
  if (!entry.isOnStage) return;
  // Booked before the returns below, so that missing details don't end the chain. Only leaving the
  // stage does, through the check above.
  clock.once(second, entry, () => setGodHeartTime(entry));
  const { ActivityNode } = services.data;
  const id = ActivityNode.TargetTaskMergeId ?? ActivityNode._getIdByName('TargetTaskMerge');
  if (!id) return;
  const info = ActivityNode.GetActivityInfoByID(id);
  if (!info) {
    // The next look shows them.
    if (!ActivityNode.forDetail.has(id)) ActivityNode.ReqActivityInfo(id, () => {});
    return;
  }
  // Without such a widget this is NaN, which lies within no limits; no mission is found and the
  // bar keeps its text.
  const value = Number(info.activityWidgets.find(widget => widget.ctrlIndex === Control.value)?.params[1]);
  const date = currentMission(info.missions, value)?.widgets.find(isDate)?.params[1];
  if (date !== undefined) write(entry, toDateTime(Number(date)));
}

const isDate = (widget: WidgetInfo) => widget.ctrlIndex === Control.date;

function currentMission(missions: readonly ActivityMissionInfo[], value: number) {
  return missions.find(({ widgets }) => {
    // If a control occurs more than once in a mission, its last widget counts.
    const limit = (control: number) => widgets.findLast(widget => widget.ctrlIndex === control)?.params[0];
    const [low, high] = [limit(Control.low), limit(Control.high)];
    // Both limits belong to the range: with 10 and 20, the values 10 and 20 fit and 21 doesn't. A
    // mission lacking a limit is passed over, and the first that fits is taken.
    return low !== undefined && high !== undefined && Number(low) <= value && value <= Number(high);
  });
}
