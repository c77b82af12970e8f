/*
 * Shows a progress bar with five boxes and lets the player claim those that are reached. Each call
 * of show replaces value, states and boxes together and then redraws everything from them. The bar
 * has its own scale, on which each box takes an equal part, so boxBarValue translates the number
 * of draws into it. A tap on a box reads its state afresh: a ready one goes to the claim callback,
 * and any other shows its reward.
 */
import { ResPath } from '../../../../core/resPath';
import { ButtonState } from '../../../../data/nodes/activities/activityKinds';
import { GetNumArray, toNumber } from '../../../../framework/utils/text';
import { createView } from '../../../../platform/kit/build';
import { stopTweens, tween } from '../../../../platform/tween';
import type { ActivityView } from '../../../common/activities/activityView';
import { onTap } from '../../../framework/buttonEffects';
import { _itemShowTips, ItemClick } from '../../../framework/icons/clicks';
import { CommonCom } from '../../../packages/CommonCom';

const BOXES = 5;
/** Of the bar's values. */
const PER_BOX = 50;
const FULL = BOXES * PER_BOX;
const BOX_Y = -19;
const BAR_TIME = 250;

/** Threshold, item and count. */
export type WheelBox = readonly number[];

/** The boxes stand evenly along the bar, whatever their thresholds. */
export function boxBarValue(thresholds: readonly number[], value: number): number {
  const next = thresholds.findIndex(threshold => threshold >= value);
  if (next < 0) return FULL;
  const from = thresholds[next - 1] ?? 0;
  // A threshold of 0 at value 0 would give 0 / 0, and the fallback turns that into 0.
  return (((value - from) * PER_BOX) / (thresholds[next] - from) || 0) + PER_BOX * next;
}

/** The boxes under the wheel, which the number of draws opens. */
export class WheelBoxes {
  /** The next progress is shown without a movement. */
  m_first_open = false;
  private m_boxDataList: readonly WheelBox[] = [];
  private curBoxValue = 0;
  /** 1 for each box that is taken. */
  private curBoxStates: readonly number[] = [];
  private readonly m_bosList;

  constructor(
    private readonly view: ActivityView<'WheelProgress'>,
    private readonly claim: (index: number) => void,
  ) {
    view.m_bg.visible = false;
    view.m_progress.max = FULL;
    this.m_bosList = Array.from({ length: BOXES }, (_, index) => {
      const box = view.add(createView(CommonCom, 'ProgressBoxItemCom'));
      box.name = `box${index}`;
      box.m_type.selectedIndex = index;
      // Puts each box at the end of its part, so the first stands at a fifth of the width, where
      // the bar's value is 50.
      box.setPosition((view.m_progress.width / BOXES) * (index + 1), BOX_Y);
      onTap(box, () => this._onClickTreasureBox(index));
      return box;
    });
  }

  /** The parameters are the value, the total, the states, and then the boxes. */
  show([value, , states, ...boxes]: readonly string[]): void {
    this.curBoxValue = toNumber(value);
    this.curBoxStates = GetNumArray(states);
    this.m_boxDataList = boxes.map(GetNumArray);
    this._setBoxProgress();
  }

  stop(): void {
    stopTweens(this.view.m_progress);
  }

  private _setBoxProgress(): void {
    const bar = this.view.m_progress;
    const thresholds = this.m_boxDataList.map(([threshold]) => threshold);
    for (const [index, box] of this.m_bosList.entries()) {
      const state = this._getBoxState(index);
      // Five boxes exist whatever the data says; those without an entry are hidden.
      box.visible = index < thresholds.length;
      box.m_box.url = `${ResPath.newBoxName}${state === ButtonState.done ? 2 : 1}.png`;
      box.m_guang.visible = state === ButtonState.ready;
      box.m_num.text = String(thresholds[index] ?? '');
    }
    const value = boxBarValue(thresholds, this.curBoxValue);
    // A movement still under way would go on writing its old values over the new one.
    this.stop();
    if (this.curBoxValue > 0 && bar.value === 0) bar.value = 1;
    if (this.m_first_open) bar.value = value;
    else tween(bar, { value }, BAR_TIME);
    // Used up by one drawing, so the next change moves the bar again.
    this.m_first_open = false;
    bar.m_bar.visible = this.curBoxValue > 0;
  }

  /**
   * A taken box stays done whatever the value is. Without an entry the comparison with undefined
   * is false, which gives notYet.
   */
  private _getBoxState(index: number): number {
    if (this.curBoxStates[index]) return ButtonState.done;
    return this.curBoxValue >= this.m_boxDataList[index]?.[0] ? ButtonState.ready : ButtonState.notYet;
  }

  private _onClickTreasureBox(index: number): void {
    // A box that is taken or not yet reached shows its item, the second number of its entry.
    if (this._getBoxState(index) === ButtonState.ready) this.claim(index);
    else _itemShowTips(1, Math.floor(ItemClick.tips / 10), this.m_boxDataList[index][1], null);
  }
}
