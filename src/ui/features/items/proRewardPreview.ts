/*
 * Draws up to five rewards at even distances along a bar and fills the bar up to the player's
 * progress. `initLogic` notes where the outer slots stand, `fill` spreads the slots it needs
 * between them, and `barValue` works out the filled length for the same spacing. The two must
 * agree, or the bar would end beside the wrong reward.
 */
import { UBB2HTML } from '../../../framework/utils/markup';
import { dialog } from '../../framework/dialog';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { SetProcessRect } from '../../framework/utils/styling';
import { PageBoxes } from '../../packages/PageBoxes';
import { drawGiftEntry } from './giftContents';

const Preview = layout(PageBoxes, 'ProRewardPreview', {
  frame: 'm_n0',
  about: 'm_desc',
  aboutIcon: 'm_tipIcon',
  progress: 'm_progress',
  first: 'm_prgs1',
  second: 'm_prgs2',
  third: 'm_prgs3',
  fourth: 'm_prgs4',
  last: 'm_prgs5',
});

export interface ProItemInfo {
  itemModelId: number;
  itemCount: number;
  /** From which it is reached. */
  progress: number;
  state?: number;
}
export type ProRewardPreviewArgs = readonly [
  title: string,
  about: string,
  stops: readonly ProItemInfo[],
  current: number,
];

const BAR_LENGTH = 150;
const NEARLY_EMPTY = 0.00001;

/** How much of the bar is filled, when these marks stand evenly along it. A single one stands in its middle. */
export function barValue(marks: readonly number[], current: number): number {
  // The first mark not yet reached; one equal to `current` counts as reached. The marks must rise.
  // If none is left, or there are none at all, the bar is full.
  const next = marks.findIndex(mark => mark > current);
  if (next < 0) return BAR_LENGTH;
  if (current <= 0) return NEARLY_EMPTY;
  if (marks.length === 1) return ((BAR_LENGTH / 2) * current) / marks[0];
  // The first of several marks stands at the very start of the bar, so there is no stretch before
  // it to fill.
  if (next === 0) return NEARLY_EMPTY;
  const step = BAR_LENGTH / (marks.length - 1);
  // Full steps plus a share of the current one. With marks 10, 20, 100 and `current` 60, a step is
  // 75: one full step plus 40 / 80 of the next makes 112.5.
  return step * (next - 1) + ((current - marks[next - 1]) * step) / (marks[next] - marks[next - 1]);
}

/** Rewards along a bar, which shows how far the player has come. */
export class ProRewardPreview extends dialog(Preview) {
  /**
   * Read once from the layout, before `fill` moves the slots; measured later, the span would
   * depend on the previous fill.
   */
  private left = 0;
  private span = 0;

  override initLogic() {
    this.left = this.ui.first.x;
    this.span = this.ui.last.x - this.left;
  }

  override fill([title, text, all, current]: ProRewardPreviewArgs) {
    const { about, aboutIcon, progress, first, second, third, fourth, last } = this.ui;
    const slots = [first, second, third, fourth, last];
    const stops = all.slice(0, slots.length);
    this.title = title;
    about.html = UBB2HTML(text);
    aboutIcon.visible = !!text;
    slots.forEach((slot, i) => {
      const stop = stops[i];
      slot.visible = !!stop;
      if (!stop) return;
      // Three stops stand at 0, half and all of the span, a single one in the middle.
      slot.x = this.left + this.span * (stops.length > 1 ? i / (stops.length - 1) : 0.5);
      drawGiftEntry(slot.m_item, [stop.itemModelId, stop.itemCount]);
      itemUIMask(slot.m_item, current >= stop.progress ? Overlay.ticked : Overlay.none);
      slot.m_num.text = String(stop.progress);
    });
    SetProcessRect(
      progress.m_bar,
      barValue(
        stops.map(stop => stop.progress),
        current,
      ),
      BAR_LENGTH,
    );
  }
}
