/*
 * Moves a row of card lists like the reels of a slot machine. Each `Reel` owns its entries and two
 * effects, one for idle rolling and one for the spin that ends on a given entry, and both draw
 * their cards through the same `draw`. `ReelSet` starts the reels one after another and reports
 * the end of a draw once the first few have stopped. Every new show or spin first stops what is
 * running, so delayed starts from before cannot fire into it.
 */
import { randomNum } from '../../../../framework/utils/text';
import { clock } from '../../../../platform/clock';
import type { Component } from '../../../../platform/kit/component';
import type { List } from '../../../../platform/kit/list';
import { ListRollingEffect } from '../../../framework/widgets/listRollingEffect';
import { LoopRollEffect } from '../../../framework/widgets/loopRollEffect';
import type { ReelEntry, Spin } from './reelEntries';

/** Two cards are seen, and one waits below. */
const CARDS = 3;
/**
 * One delay for each reel, from left to right, so the fifth starts last, 450 after the call.
 */
const START_DELAYS = [0, 150, 250, 350, 450];
/** The draw is over when so many reels stand. */
const REPORTING = 3;
const IDLE = { least: 2000, most: 8000, up: -1, speed: 2, fewestEntries: 3 } as const;

type DrawCard = (card: Component, entry: ReelEntry) => void;

class Reel {
  readonly roller = new ListRollingEffect();
  private readonly idler = new LoopRollEffect();
  private entries: readonly ReelEntry[] = [];

  constructor(
    private readonly list: List,
    private readonly drawCard: DrawCard,
  ) {
    list.scrollPane.touch = list.scrollsToTapped = false;
    list.itemRenderer = this.draw;
    list.numItems = CARDS;
  }

  /** Stands still, with the first entry on top. */
  show(entries: readonly ReelEntry[]): void {
    this.stop();
    this.entries = entries;
    this.list.redraw();
  }

  /**
   * Needs `show` first, since the number of entries is read here. The random wait keeps the reels
   * from moving in step, and as it is registered under this reel, `stop` can cancel it.
   */
  idle(): void {
    const count = this.entries.length;
    if (count < IDLE.fewestEntries) return;
    clock.once(randomNum(IDLE.least, IDLE.most), this, () =>
      this.idler.start(this.list, IDLE.up, IDLE.speed, count, (index, card) =>
        this.draw(index + CARDS, card),
      ),
    );
  }

  spin(stop: number): void {
    this.roller.start(stop, this.list, this.entries.length, this.draw);
  }

  stop(): void {
    clock.clearAll(this);
    this.idler.stop();
    this.roller.stop();
  }

  /**
   * An arrow field, so it keeps `this` when handed over as a callback. The index wraps around:
   * with 4 entries, index 5 draws entry 1. With no entries the remainder is NaN, no entry is found
   * and the card is hidden.
   */
  private readonly draw = (index: number, card: Component): void => {
    const entry = this.entries[index % this.entries.length];
    card.visible = !!entry;
    if (entry) this.drawCard(card, entry);
  };
}

/** The five reels: they idle, or spin to the prizes of a draw. */
export class ReelSet {
  private readonly reels: readonly Reel[];
  /**
   * Reels whose delayed start is still to come. Without this count, `isSpinning` would be false
   * between the call of `spin` and the first roller's start.
   */
  private waitingToStart = 0;

  constructor(lists: readonly List[], drawCard: DrawCard) {
    this.reels = lists.map(list => new Reel(list, drawCard));
  }

  get isSpinning(): boolean {
    return this.waitingToStart > 0 || this.reels.some(({ roller }) => roller.playing);
  }

  reset(shown: readonly (readonly ReelEntry[])[]): void {
    // A draw in progress is left alone. To force a reset, call `stop` first.
    if (this.isSpinning) return;
    for (const [k, reel] of this.reels.entries()) {
      reel.show(shown[k]);
      reel.idle();
    }
  }

  spin({ reels, stops }: Spin, onStop: () => void): void {
    // Counts just those reporting reels that have entries. With three filled reels it goes 3, 2,
    // 1, 0, and `onStop` runs at 0.
    let turning = reels.slice(0, REPORTING).filter(entries => entries.length).length;
    this.stop();
    // Set after `stop`, which puts it back to 0.
    this.waitingToStart = this.reels.length;
    for (const [k, reel] of this.reels.entries()) {
      reel.show(reels[k]);
      // The reels after the first three get no callback, so they may still be turning when
      // `onStop` runs, and `isSpinning` may still be true then.
      reel.roller.completeCb = k < REPORTING ? () => --turning || onStop() : null;
      clock.once(START_DELAYS[k], this, () => {
        this.waitingToStart--;
        reel.spin(stops[k]);
      });
    }
  }

  stop(): void {
    clock.clearAll(this);
    this.waitingToStart = 0;
    for (const reel of this.reels) reel.stop();
  }
}
