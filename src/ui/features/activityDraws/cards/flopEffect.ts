/*
 * Lays 25 cards out on a panel and takes the board through three shows: all prizes open, the deal
 * that turns the cards down, and a floor in play. The owner supplies the prizes and gets the taps
 * through one callback; the board itself keeps only two flags about the deal. Delayed steps are
 * timed on the board instance, so one call cancels the deal and a gate still waiting to open.
 */
import { playSound, SoundType } from '../../../../core/soundType';
import { clock } from '../../../../platform/clock';
import type { Component } from '../../../../platform/kit/component';
import { BEST_GRID, type CardPrize, CardState, FlopItem, M_LINE_COUNT } from './flopItem';

const M_COUNT = 25;
const m_starX = 3;
const m_starY = 14;
/** Between columns, and between rows. */
const m_column = 12;
const m_row = 6;
/** The dealing closes in from both ends; so many cards come from the first. */
const FIRST_GROUP = 13;
const DEAL_STEP = 100;
const GATE_DELAY = 300;

/** The board of cards. Its owner says what lies under them. */
export class FlopEffect {
  onGradCb?: FlopItem['clickCb'];
  /** By position, from 1. */
  private readonly m_dic = new Map<number, FlopItem>();
  private m_playing = false;
  private m_isStartFlop = false;

  constructor(private readonly m_panel: Component) {
    for (let place = 0; place < M_COUNT; place++) {
      const card = new FlopItem();
      const view = m_panel.add(card.getItem());
      card.setIndex(place + 1);
      card.setXY(
        m_starX + (place % M_LINE_COUNT) * (view.width * view.scaleX + m_column),
        m_starY + Math.floor(place / M_LINE_COUNT) * (view.height * view.scaleY + m_row),
      );
      // Looks the callback up at each tap, so the owner may set or change it after construction.
      card.clickCb = (position, info) => this.onGradCb?.(position, info);
      this.m_dic.set(place + 1, card);
    }
  }

  /** Shows all prizes, the best one first. */
  setCardsInfo(best: CardPrize | undefined, items: readonly CardPrize[]): void {
    // Without a best prize position 1 stays blank; the first item is still at position 2.
    const prizes = [best, ...items];
    this.m_isStartFlop = false;
    // Must come before the cards are set, or a pending deal step would turn one of them down
    // again.
    this.stop();
    for (const [position, card] of this.m_dic) {
      card.setInfo(prizes[position - 1]);
      card.setState(CardState.up);
    }
  }

  /** Shows a floor whose cards have been dealt. */
  setFlopingInfo(getInfo: (position: number) => CardPrize | undefined, isLast: boolean): void {
    this.m_isStartFlop = true;
    for (const [position, card] of this.m_dic) {
      const info = getInfo(position);
      card.setState(info ? CardState.up : CardState.down);
      if (info?.gridId === BEST_GRID && !isLast) openGate(card, info);
      else card.setInfo(info);
    }
  }

  onFlop(position: number, info: CardPrize | undefined, isLast: boolean): void {
    const card = this.m_dic.get(position);
    // A card that is already up, an unknown position or a missing prize changes nothing.
    if (!card || card.isFloped() || !info) return;
    card.setInfo(info);
    if (info.gridId !== BEST_GRID) {
      card.flopBack();
      card.commonEffect();
      return;
    }
    card.specialEffect();
    card.setState(CardState.up);
    // Leaves the best prize in sight for 300 ms before the gate covers it.
    if (!isLast) clock.once(GATE_DELAY, this, () => openGate(card, info));
  }

  /** Turns all cards face down. */
  start(): void {
    if (this.m_playing) return;
    this.m_playing = this.m_isStartFlop = true;
    const end = () => {
      this.m_playing = false;
    };
    for (const [position, card] of this.m_dic) {
      const isFirst = position <= FIRST_GROUP;
      card.clearEffect();
      // Card 1 starts at 0 ms and card 13 at 1200; card 25 starts at 0 and card 14 at 1100.
      clock.once(DEAL_STEP * (isFirst ? position - 1 : M_COUNT - position), this, () => {
        // Cards from both ends start in pairs, such as 1 and 25, so one sound serves both.
        if (!isFirst) playSound(SoundType.JT_ONEDEAL);
        card.flopFront(position === FIRST_GROUP + 1 ? end : undefined);
      });
    }
  }

  stop(): void {
    clock.clearAll(this);
    this.m_playing = false;
    for (const card of this.m_dic.values()) {
      card.clearTween();
      card.clearEffect();
    }
  }

  showPanel(): void {
    this.m_panel.visible = true;
  }

  hidePanel(): void {
    this.m_panel.visible = false;
  }

  /** Whether a card still lies face down. */
  hasFlop(): boolean {
    return [...this.m_dic.values()].some(card => !card.isFloped());
  }

  isPlaying(): boolean {
    return this.m_playing;
  }

  isStartFlop(): boolean {
    return this.m_isStartFlop;
  }
}

/**
 * The card keeps the prize for taps, but its icon is emptied while the gate shows.
 */
function openGate(card: FlopItem, info: CardPrize): void {
  card.setInfo(info, true);
  card.onNextEffect();
}
