/*
 * Rolls a prize as five columns of random digits and then opens the reward window. The pool makes
 * one column per decimal place; each runs on its own frame timer, shows its real digit when it
 * stops and calls back, and the column of the highest place ends the roll. The window opens once
 * per roll, whether the columns finish or the page closes first. Meanwhile the view's button is
 * locked.
 */
import { DIAMONDS } from '../../../../data/config/currencies';
import { Message } from '../../../../framework/message';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import { randomNum } from '../../../../framework/utils/text';
import { clock } from '../../../../platform/clock';
import { createView } from '../../../../platform/kit/build';
import type { View } from '../../../../platform/kit/package';
import { ease, tween } from '../../../../platform/tween';
import type { ActivityView } from '../../../common/activities/activityView';
import { UIEffectKind } from '../../../effects/effectKinds';
import { PageLuckyCat } from '../../../packages/PageLuckyCat';
import { showRewardWindow } from '../parts';

type Column = View<(typeof PageLuckyCat)['components']['RandomNum']>;

/**
 * Left to right, ten-thousands first. The first entry is also the last to stop, which is how the
 * pool knows the end.
 */
const PLACES = [4, 3, 2, 1, 0];
const DIGITS = 10;
/** A nine never shows while a column rolls. */
const HIGHEST_ROLLING = 8;
/** Each place starts so many frames later, and rolls so many longer. */
const FRAMES_A_PLACE = 10;
const Step = { effect: 20, last: 25 } as const;
const EFFECT = { x: 2.87, perPlace: 1.57, y: -10.45 } as const;
const DROP = { y: -11, time: 400, delayPerPlace: 11 } as const;

/** One digit of the prize. Place 0 is that of the units. */
export class RollNum {
  readonly view: Column = createView(PageLuckyCat, 'RandomNum');
  private frequencyIndex = 0;
  private onEnd?: (place: number) => void;

  constructor(
    private readonly singlePrizeNum: string,
    private readonly prizeIndex: number,
  ) {
    const list = this.view.m_rollNum;
    list.looping = true;
    list.itemRenderer = (_index, digit) => {
      digit.m_label.text = String(randomNum(0, HIGHEST_ROLLING));
    };
    list.numItems = DIGITS;
  }

  controllerScroll(onEnd: (place: number) => void): void {
    const start = () => clock.frameLoop(1, this, this.step);
    this.onEnd = onEnd;
    if (this.prizeIndex) clock.frameOnce(FRAMES_A_PLACE * this.prizeIndex, this, start);
    else start();
  }

  onClose(): void {
    // Dropped before stopping, so that a closed column can't report; the pool tells the prize
    // itself.
    this.onEnd = undefined;
    this.stop();
  }

  private step(): void {
    const { scrollPane, height } = this.view.m_rollNum;
    // Starts below zero for the higher places, which makes their rolls longer. Place 1 begins at
    // -10, sends the effect at count 30 and stops at count 36; the units do so at 20 and 26.
    const step = this.frequencyIndex++ - FRAMES_A_PLACE * this.prizeIndex;
    if (step > Step.last) {
      this.stop();
      return;
    }
    scrollPane.setPos(0, scrollPane.posY + height, true);
    if (step !== Step.effect) return;
    const x = EFFECT.x - EFFECT.perPlace * this.prizeIndex;
    MsgDispatcher.Instance.sendEvent(Message.Play_UIEffect, UIEffectKind.luckyCatNumber, x, EFFECT.y);
  }

  private stop(): void {
    const { m_rollNum, m_Num, m_t1 } = this.view;
    const { onEnd, prizeIndex } = this;
    clock.clearAll(this);
    // A hidden list means the column has stopped already; its digit, tween and callback must not
    // come twice.
    if (!m_rollNum.visible) return;
    m_rollNum.scrollPane.stop();
    m_rollNum.visible = false;
    m_Num.text = this.singlePrizeNum;
    tween(m_Num, { y: DROP.y }, DROP.time, { ease: ease.elasticOut, delay: DROP.delayPerPlace * prizeIndex });
    m_t1.play();
    MsgDispatcher.Instance.sendEvent(Message.Delete_UIEffect, UIEffectKind.luckyCatNumber);
    onEnd?.(prizeIndex);
  }
}

/** The five columns. They stop one after the other from the right, and then the prize is shown. */
export class RollPrizePool {
  isRolling = false;
  private prize = 0;
  private view?: ActivityView<'title_5'>;
  private columns: RollNum[] = [];

  createRollNumList(prize: number, view: ActivityView<'title_5'>): void {
    const digits = String(prize);
    // Has to precede the new prize: a roll still running tells the old one, which is overwritten
    // below.
    this.onClosePage();
    for (const column of [...view.m_numList.children]) column.dispose();
    this.view = view;
    this.prize = prize;
    this.setRolling(true);
    // Counts from the right and fills up with zeros: 123 gives 0, 0, 1, 2, 3.
    this.columns = PLACES.map(place => new RollNum(digits.at(-1 - place) ?? '0', place));
    for (const column of this.columns) {
      view.m_numList.add(column.view);
      column.controllerScroll(place => {
        if (place === PLACES[0]) this.tellPrize();
      });
    }
  }

  /** Ends a roll where it is, and tells its prize. */
  onClosePage(): void {
    // Taking the columns out of the list leaves a second call nothing to close.
    for (const column of this.columns.splice(0)) column.onClose();
    if (this.isRolling) this.tellPrize();
  }

  private tellPrize(): void {
    showRewardWindow([{ itemModelId: DIAMONDS, num: this.prize }]);
    this.setRolling(false);
  }

  private setRolling(isRolling: boolean): void {
    this.isRolling = isRolling;
    if (this.view) this.view.m_button.touchable = !isRolling;
  }
}
