import { clock } from '../../../platform/clock';
import type { List } from '../../../platform/kit/list';

/** After so long an answer counts as lost. */
const PATIENCE = 3000;

interface Pages {
  /** How many rows the pages hold that have come. Without a number there is nothing more to ask for. */
  held(): number | undefined;
  /** So many rows before their end the next page is asked for. */
  ahead: number;
  ask(held: number): void;
}

/**
 * Asks for the next page of a list that is scrolled near the end of what has come: once, not at every step of the scroll,
 * and again when the answer may be lost.
 */
export class Pager {
  private asked?: { held: number; at: number };

  constructor(
    private readonly list: List,
    private readonly pages: Pages,
  ) {
    list.on('scroll', () => this.check());
    list.on('offStage', () => this.forget());
  }

  /** For a list that has just opened, and asks for its first page in the same way. */
  begin(): void {
    this.forget();
    this.list.scrollPane.scrollToStart();
    this.check(1);
  }

  /** For a list that shows other rows from now on. */
  forget(): void {
    this.asked = undefined;
  }

  /** To be called when a page has come: it may show that an earlier one no longer holds. */
  goOn(): void {
    const held = this.pages.held() ?? 0;
    if (this.asked && held < this.asked.held) this.check(Math.max(this.list.firstInView, 0));
  }

  check(firstInView = this.list.firstInView): void {
    const { held: count, ahead, ask } = this.pages;
    const held = count();
    if (held === undefined || firstInView < 0 || firstInView + ahead <= held) return;
    if (this.asked?.held === held && clock.now < this.asked.at + PATIENCE) return;
    this.asked = { held, at: clock.now };
    ask(held);
  }
}
