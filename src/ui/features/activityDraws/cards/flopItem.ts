/*
 * Draws one card and turns it over. Prize and face are set apart: one call fills the icon, another
 * chooses whether the icon or the back is seen, so a prize can be laid under a card before it
 * turns. A turn narrows the card to nothing, swaps the face and widens it again. Effects are
 * placed by the card's index, which has to be set first, and are skipped while the card has no
 * parent.
 */
import { playSound } from '../../../../core/soundType';
import { UI3DScene } from '../../../../d3/ui/ui3DScene';
import { createView } from '../../../../platform/kit/build';
import { stopTweens, tween } from '../../../../platform/tween';
import type { ActivityView } from '../../../common/activities/activityView';
import { onTap } from '../../../framework/buttonEffects';
import { ItemClick } from '../../../framework/icons/clicks';
import { itemUInil, showItem } from '../../../framework/icons/itemIcon';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { PageNewActivity } from '../../../packages/PageNewActivity';

/** The prize under a card. */
export interface CardPrize {
  itemModelId: number;
  num: number;
  gridId: number;
}

export const BEST_GRID = 1;
export const M_LINE_COUNT = 5;
export const CardState = { down: 0, up: 1 } as const;

const SCALE = 0.8;
/** Milliseconds of each half of a turn. */
const m_speed = 100;

/** An effect lies at `x` and `y` in the first column and row, and `left` and `up` from there in the last. */
const effects = {
  common: { name: 'event_eff_click', x: 44, left: 428, y: 53, up: 449 },
  special: { name: 'event_eff_open', x: 38, left: 432, y: 60, up: 454 },
  gate: { name: 'event_eff_gate', x: 52, left: 430, y: 53, up: 448 },
} as const;

/** One card of the board. */
export class FlopItem {
  /**
   * Also runs for a card that is down or blank; the prize is whatever setInfo stored last, perhaps
   * undefined.
   */
  clickCb?: (position: number, info: CardPrize | undefined) => void;
  private readonly m_item = createView(PageNewActivity, 'FlopCard');
  private m_index = 1;
  private m_info?: CardPrize;
  private m_state: number = CardState.up;
  private m_scene?: UI3DScene;

  constructor() {
    this.m_item.setPivot(0.5, 0.5);
    this.m_item.setScale(SCALE);
    // Undoes the card's scale for the number: a size of 20 becomes 25, and 25 at 0.8 looks like 20
    // again.
    this.m_item.m_item.m_item_num.fontSize /= SCALE;
    onTap(this.m_item, () => this.clickCb?.(this.m_index, this.m_info));
  }

  setInfo(info: CardPrize | undefined, hidden = false): void {
    const icon = this.m_item.m_item;
    this.m_info = info;
    if (info && !hidden) showItem(icon, info.itemModelId, info.num, ItemClick.none);
    else itemUInil(icon);
    // The added overlay marks only a card without a prize; behind a gate the icon is empty too,
    // but gets none.
    itemUIMask(icon, info || hidden ? Overlay.none : Overlay.add);
    this.m_item.m_gate.visible = hidden;
  }

  isFloped(): boolean {
    return this.m_state === CardState.up;
  }

  getItem(): ActivityView<'FlopCard'> {
    return this.m_item;
  }

  setXY(x: number, y: number): void {
    this.m_item.setPosition(x, y);
  }

  setIndex(index: number): void {
    this.m_index = index;
    this.m_item.name = `card${index}`;
  }

  setState(state: number): void {
    this.m_state = state;
    this.m_item.m_item.visible = this.isFloped();
    this.m_item.m_fg.visible = !this.isFloped();
  }

  /** Turns it face down. */
  flopFront(done?: () => void): void {
    this.turn(CardState.down, done);
  }

  flopBack(done?: () => void): void {
    this.turn(CardState.up, done);
  }

  clearTween(): void {
    stopTweens(this.m_item);
    // A turn stopped halfway would otherwise leave the card narrow.
    this.m_item.scaleX = SCALE;
  }

  commonEffect(): void {
    playSound('click1');
    this.play('common');
  }

  specialEffect(): void {
    playSound('click2');
    this.play('special');
  }

  onNextEffect(): void {
    this.play('gate');
  }

  clearEffect(): void {
    this.m_scene?.clearEffect();
  }

  private turn(state: number, done?: () => void): void {
    // Runs at zero width, where the swap can't be seen. Until then, 100 ms in, isFloped still
    // gives the old face; done follows after 200 ms.
    const complete = () => {
      this.setState(state);
      tween(this.m_item, { scaleX: SCALE }, m_speed, { complete: done });
    };
    this.clearTween();
    tween(this.m_item, { scaleX: 0 }, m_speed, { complete });
  }

  private play(kind: keyof typeof effects): void {
    const { parent } = this.m_item;
    if (!parent) return;
    const { name, x, left, y, up } = effects[kind];
    const last = M_LINE_COUNT - 1;
    const column = (this.m_index - 1) % M_LINE_COUNT;
    const row = Math.floor((this.m_index - 1) / M_LINE_COUNT);
    this.m_scene ??= new UI3DScene(parent);
    // For the common effect card 1 gives x 44 and y 53; card 25, in column 4 and row 4, gives x 44
    // - 428 = -384 and y 53 - 449 = -396.
    const place = this.m_scene.getPos(this.m_item, {
      x: x - (left * column) / last,
      y: y - (up * row) / last,
    });
    this.m_scene.loadEffectEx(name, { ...place, z: 1 });
  }
}
