import { clock } from '../../../../platform/clock';
import type { List } from '../../../../platform/kit/list';

/** After so long a page that hasn't come, or was the last, may be asked for again. */
const PATIENCE = 3000;

/** Asks for the next page of a list when the rows in view come near its end; not at every step of a scroll. */
export class Pager {
  private asked?: { held: number; at: number };

  constructor(
    private readonly list: List,
    private readonly size: number,
    private readonly held: () => number,
    private readonly ask: (held: number, size: number) => void,
  ) {
    list.on('scroll', () => this.check(list.firstInView));
  }

  /** For a list that has just opened. */
  begin(): void {
    this.asked = undefined;
    this.list.scrollPane.scrollToStart();
    this.check(1);
  }

  /** To be called when a page has come: it may show that an earlier one no longer holds. */
  goOn(): void {
    if (this.asked && this.held() < this.asked.held) this.check(Math.max(this.list.firstInView, 0));
  }

  private check(firstInView: number): void {
    const held = this.held();
    if (firstInView < 0 || firstInView + this.size <= held) return;
    if (this.asked?.held === held && clock.now < this.asked.at + PATIENCE) return;
    this.asked = { held, at: clock.now };
    this.ask(held, this.size);
  }
}
