/*
 * Draws the parts that the activity pages share: day cells, tabs, reward markers on a bar, cost
 * buttons and prize dialogs. The functions keep no state; a caller passes the view with its values
 * and callbacks, and draws again after a change. Days and tabs report a choice through choose(),
 * and it is up to the caller to store it and redraw. Markers and bar go together: markerX() places
 * a marker by a share of the bar, and moveBar() sets the bar's value.
 */
import { ResPath } from '../../../core/resPath';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { q_item } from '../../../data/config/itemTables';
import type { InnerActivityInfo } from '../../../data/nodes/activities/innerActivityInfo';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { toDateTime } from '../../../framework/utils/times';
import { clamp } from '../../../platform/clamp';
import type { List } from '../../../platform/kit/list';
import type { ProgressBar } from '../../../platform/kit/progressBar';
import { GREY } from '../../../platform/node';
import { stopTweens, tween } from '../../../platform/tween';
import { ItemInfo } from '../../../protocol/itemRecords';
import type { ActivityView } from '../../common/activities/activityView';
import { fillList } from '../../common/activities/rewardIcons';
import type { GetRewardsArgs } from '../../common/smallWindows/getRewards';
import { onPress } from '../../framework/buttonEffects';
import { ItemClick } from '../../framework/icons/clicks';
import { showItem } from '../../framework/icons/itemIcon';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { type DialogOptions, openDialog } from '../../framework/openDialog';
import { getItemDialogShow00 } from '../../framework/utils/itemDialogs';
import { showPriceNumber } from '../../framework/utils/itemTexts';

// What several of the seven-day pages show above their tasks.

const DAYS = [1, 2, 3, 4, 5, 6, 7];

export const Prompt = {
  dayIsClosed: 13002,
  tooFewPoints: 13003,
  pickFirst: 13004,
  noCardsLeft: 13005,
} as const;

/**
 * Keeps the day within the seven cells: day 9 counts as 7, and day 0 as 1.
 */
export const nowDayOf = (info: InnerActivityInfo): number => clamp(info.day, 1, DAYS.length);
/**
 * The result starts with markup for the clock, so it belongs in a field that reads HTML, not in a
 * plain text.
 */
export const clockText = (seconds: number, gap = ''): string =>
  ResPath.clockHTMLURL + gap + toDateTime(seconds);
/**
 * An unknown id gives an empty name instead of an error.
 */
export const itemName = (id: number): string => q_item.find(id)?.q_name ?? '';

export interface Days {
  chosen: number;
  isOpen(day: number): boolean;
  /** Only asked of open days. */
  isDue(day: number): boolean;
  choose(day: number): void;
}

export function drawDays(
  list: List<ActivityView<'DayToggle'>>,
  { chosen, isOpen, isDue, choose }: Days,
): void {
  fillList(list, DAYS, (cell, day) => {
    const open = isOpen(day);
    cell.m_title.text = String(day);
    // Number() turns the flag into a page index, 1 for the chosen day and 0 for the others; the
    // lock works the same way.
    cell.m_state.selectedIndex = Number(day === chosen);
    cell.m_unlock.selectedIndex = Number(open);
    cell.m_icon.saturation = open ? 0 : GREY;
    // The order matters: isDue() is not called for a closed day.
    cell.m_rp.visible = open && isDue(day);
    onPress(cell, () => {
      // A closed day answers with a prompt that names it. The day already chosen does nothing,
      // which spares a redraw.
      if (!open) services.showPrompt(Prompt.dayIsClosed, [day]);
      else if (day !== chosen) choose(day);
    });
  });
}

export interface Tab {
  title: string;
  isChosen: boolean;
  isDue: boolean;
  choose(): void;
}

export function drawTab(cell: ActivityView<'TargetTab'>, { title, isChosen, isDue, choose }: Tab): void {
  cell.m_title.text = title;
  cell.m_state.selectedIndex = Number(isChosen);
  cell.m_rp.visible = isDue;
  // A tap on the chosen tab is ignored, so choose() runs only for a change.
  onPress(cell, () => isChosen || choose());
}

export function drawTabs(list: List<ActivityView<'TargetTab'>>, tabs: readonly Tab[]): void {
  fillList(list, tabs, drawTab);
}

export type Marker = ActivityView<'SDTReward'>;

/** A reward on a bar. */
export function drawMarker(
  marker: Marker,
  [itemId, count]: readonly number[],
  { target, isReady, isClaimed }: { target: number; isReady: boolean; isClaimed: boolean },
): void {
  // The icon is too small for its own count.
  showItem(marker.m_n0, itemId, 0, ItemClick.none);
  // A count that is missing or 0 leaves the text empty rather than showing a zero.
  marker.m_count.text = count ? shortNumberByUnit(count) : '';
  // Set to none explicitly, because a marker can be drawn again for another state and would keep
  // its old tick.
  itemUIMask(marker.m_n0, isClaimed ? Overlay.ticked : Overlay.none);
  marker.m_effect.selectedIndex = Number(isReady);
  marker.m_n2.text = String(target);
}

/** Where a marker stands so that it points at this share of the bar. */
export const markerX = ({ m_n1: anchor }: Marker, bar: ProgressBar, share: number): number =>
  bar.x + bar.width * share - (anchor.x + anchor.width / 2);

/** At once with a time of 0. */
export function moveBar(bar: ProgressBar, value: number, ms: number): void {
  // Needed for both ways of setting the value: a tween still running would go on writing its own
  // values over the new one.
  stopTweens(bar);
  if (ms) tween(bar, { value }, ms, { delay: 1 });
  else bar.value = value;
}

export function drawCost(button: ActivityView<'CostButton'>, itemId: number, cost: number): void {
  button.m_icon.url = itemIconUrl(itemId);
  showPriceNumber(button.m_cost, { id: itemId, num: cost });
  button.title = lang('1805');
}

/**
 * Opens the rewards window for looking only, with the ways to get an item switched off; the title
 * key can be replaced by the caller.
 */
export function previewBox(args: GetRewardsArgs, titleKey = 'processreward'): void {
  const others = { type: 1, title: lang(titleKey) };
  openDialog(DialogWindowType.GetRewards, args, { others, lucency: true, showGetWays: false });
}

export interface Prize {
  itemModelId: number;
  num: number;
}

const PRIZE_TIPS = 3;

export function inspectPrize(prize: Prize | undefined): void {
  // Callers may pass an empty place on the board: without a prize no dialog opens.
  if (!prize) return;
  const { itemModelId } = prize;
  // The item goes in without a count, so the dialog is about the kind of item and not the amount
  // won.
  getItemDialogShow00(new ItemInfo({ itemModelId }), { origin: PRIZE_TIPS, extra: [itemModelId] });
}

export const showPrize = (prize: Prize, options?: DialogOptions): void =>
  openDialog(DialogWindowType.GetGiftTip, [prize], options);
