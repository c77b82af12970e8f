/*
 * Runs a board of six cards: each Card moves and flips one view, while CardBoard lays the cards
 * out and passes taps on as slot numbers. A layout goes through reset() and then turnDown(), which
 * shuffles if asked and later starts the pulse; reveal() flips a card and calls back once its
 * front is up. The steps are chained through tween callbacks, so reset() has to stop the tweens,
 * drop the board's timer and finish a reveal that is under way.
 */
import { playButtonSound, playSound, SoundType } from '../../../core/soundType';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { random } from '../../../framework/random';
import { clock } from '../../../platform/clock';
import { ease, stopTweens, tween } from '../../../platform/tween';
import type { ActivityView } from '../../common/activities/activityView';
import { onTap } from '../../framework/buttonEffects';
import { ItemClick } from '../../framework/icons/clicks';
import { showItem } from '../../framework/icons/itemIcon';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import type { Prize } from './pageParts';

export const BoardState = { faceUp: 0, faceDown: 1 } as const;

const Side = { back: 0, front: 1 } as const;
const Time = { halfFlip: 300, move: 200, turn: 500, stagger: 100, pulse: 600, rest: 30 } as const;
const MOST_TURNS = 3;
const PULSE_SCALE = 0.9;
const COLUMNS = 3;
const EFFECT = { name: 'UIEffect_activity_heart1', x: 57, y: 319, column: 166, row: 184 } as const;

/** One of the six cards. Slots count from 1. */
export class Card {
  readonly home: { x: number; y: number };
  private scene?: UI3DScene;
  /** What follows the flip of a card that was won. */
  private onRevealed?: () => void;

  constructor(
    readonly view: ActivityView<'BoardCard'>,
    readonly slot: number,
  ) {
    // Read once, so the view has to stand in its place by now: shuffle() and reset() bring it back
    // here.
    this.home = { x: view.x, y: view.y };
  }

  get showsBack(): boolean {
    return this.view.m_c1.selectedIndex === Side.back;
  }

  showPrize({ itemModelId, num }: Prize): void {
    showItem(this.view.m_n0.m_n1, itemModelId, num, ItemClick.none);
  }

  markWon(isWon: boolean): void {
    itemUIMask(this.view.m_n0.m_n1, isWon ? Overlay.claimed : Overlay.none);
  }

  showFront(): void {
    this.view.m_c1.selectedIndex = Side.front;
  }

  showBack(): void {
    this.view.m_c1.selectedIndex = Side.back;
  }

  flip(delay = 1): void {
    const { m_n0: front, m_n1: back } = this.view;
    front.scaleX = 0;
    const secondHalf = () => {
      this.showFront();
      tween(front, { scaleX: 1 }, Time.halfFlip, { complete: () => this.endReveal() });
    };
    // The back stays at scaleX 0 after the flip. Until reset() restores the scale, showBack()
    // alone would show nothing of it.
    tween(back, { scaleX: 0 }, Time.halfFlip, { delay, complete: secondHalf });
  }

  /** Flips with the effect of a win. `then` runs also when the flip is cut short: the prize must be told. */
  reveal(then: () => void): void {
    // Slot 5 gives column 1 and row 1, so the effect loads at x 57 - 166 = -109 and y 319 - 184 =
    // 135.
    const [column, row] = [(this.slot - 1) % COLUMNS, Math.ceil(this.slot / COLUMNS) - 1];
    const offset = { x: EFFECT.x - EFFECT.column * column, y: EFFECT.y - EFFECT.row * row };
    this.scene ??= new UI3DScene(this.view);
    this.scene.clearEffect();
    this.scene.loadEffectAtSprite(EFFECT.name, this.view, offset);
    playSound(SoundType.JT_FLOP);
    this.onRevealed = then;
    this.showBack();
    this.flip();
  }

  shuffle(to: Card['home'], delay: number, wait: number): void {
    const { view } = this;
    // Whole turns leave the card upright; odd slots turn one way and even slots the other.
    const rotation = 360 * (1 + Math.floor(random() * MOST_TURNS)) * (this.slot % 2 ? 1 : -1);
    const goHome = () => tween(view, this.home, Time.move);
    const turn = () => tween(view, { rotation }, Time.turn, { delay: wait, complete: goHome });
    tween(view, to, Time.move, { delay, complete: turn });
  }

  pulse(scale = PULSE_SCALE): void {
    // Swings between 0.9 and 1 without an end of its own; reset() stops it.
    const complete = () => this.pulse(scale === 1 ? PULSE_SCALE : 1);
    tween(this.view.m_n1, { scaleX: scale, scaleY: scale }, Time.pulse, { ease: ease.quadOut, complete });
  }

  /** Ends whatever moves, and puts the card back. */
  reset(): void {
    const { view } = this;
    for (const part of [view, view.m_n0, view.m_n1]) {
      stopTweens(part);
      part.setScale(1);
    }
    view.rotation = 0;
    view.setPosition(this.home.x, this.home.y);
    this.scene?.clearEffect();
    // Comes last, so that the callback finds the card at rest and in its place.
    this.endReveal();
  }

  private endReveal(): void {
    const then = this.onRevealed;
    if (!then) return;
    // Cleared before the call, so that the callback runs once even if it leads back to reset().
    this.onRevealed = undefined;
    this.showFront();
    then();
  }
}

/** Six cards that are shown, turned down and shuffled, so that the player can pick one. */
export class CardBoard {
  readonly cards: readonly Card[];

  constructor(
    { m_n0, m_n1, m_n2, m_n3, m_n4, m_n5 }: ActivityView<'CardBoard'>,
    onCard: (slot: number) => void,
  ) {
    this.cards = [m_n0, m_n1, m_n2, m_n3, m_n4, m_n5].map((view, i) => new Card(view, i + 1));
    for (const { view, slot } of this.cards) {
      onTap(view, () => {
        playButtonSound();
        onCard(slot);
      });
    }
  }

  /** Before each layout, and when the board leaves. */
  reset(): void {
    for (const card of this.cards) card.reset();
    // Drops the pulse that turnDown() has scheduled under this board, which would otherwise start
    // on cards already reset.
    clock.clearAll(this);
  }

  /** Lays these cards face down. They pulse until the next layout. */
  turnDown(cards: readonly Card[], shuffles: boolean): void {
    const { home: gathering } = this.cards[Math.floor(random() * this.cards.length)];
    // With six cards each waits 600 ms where they gather: the last arrives at 500 + 200 = 700,
    // before the first turns at 200 + 600 = 800.
    const stagger = shuffles ? Time.stagger * cards.length : 0;
    for (const [i, card] of cards.entries()) {
      card.showBack();
      if (shuffles) card.shuffle(gathering, Time.stagger * i, stagger);
    }
    if (shuffles) playSound(SoundType.JT_TENDEAL);
    // Stays 0 without a shuffle, so the pulse then starts after the rest of 30 ms.
    const shuffleTime = stagger && 2 * (stagger - Time.stagger) + 2 * Time.move + Time.turn;
    clock.once(shuffleTime + Time.rest, this, () => {
      for (const card of cards) card.pulse();
    });
  }
}
