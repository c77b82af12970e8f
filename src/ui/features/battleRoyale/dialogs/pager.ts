import type { List } from '../../../../platform/kit/list';

/** Asks for the next page of a list at each scroll that brings the rows in view near its end. */
export class Pager {
  /** How many rows were there when the last page was asked for. */
  private heldThen = 0;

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
    this.heldThen = 0;
    this.list.scrollPane.scrollToStart();
    this.check(1);
  }

  /** To be called when a page has come: it may show that an earlier one no longer holds. */
  goOn(): void {
    if (this.held() < this.heldThen) this.check(Math.max(this.list.firstInView, 0));
  }

  private check(firstInView: number): void {
    const held = this.held();
    if (firstInView < 0 || firstInView + this.size <= held) return;
    this.heldThen = held;
    this.ask(held, this.size);
  }
}
