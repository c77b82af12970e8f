import { ScreenConfig } from '../../../core/screenConfig';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import { Component } from '../../../platform/kit/component';
import { List } from '../../../platform/kit/list';
import { goesRight } from '../../../platform/kit/rowLayout';
import { TextField } from '../../../platform/text/textField';
import { neighbours } from '../neighbours';
import { BelowList } from './belowList';

/** Milliseconds. Nobody reads or taps anything yet in a window that opened so shortly ago. */
const OPENING = 500;
/** So much has a list without rows, for a word about that. */
const ROOM_FOR_A_WORD = 240;
/** So much of the screen stays free below a dialog that has got higher. */
const BELOW = 40;

/**
 * Lets a dialog end below its last row, if it has a list that stretches with it. It takes that height while it opens.
 * Afterwards nothing moves that the player may be reading or tapping: the dialog only gets higher when rows would be hidden,
 * and its upper edge stays. While the player is being taught it opens in full height: hands may point at places, which are
 * measured in that; and it has its full height when something else stands in place of the list.
 */
export class FittedHeight {
  private readonly lists: readonly List[];
  private readonly below: BelowList;
  private readonly full: number;
  /** What it has got here: some dialogs choose a height of their own. */
  private fitted = 0;
  private openedAt = -Infinity;
  private isFitted = false;

  constructor(private readonly view: Component) {
    this.full = view.height;
    const isWholeScreen = this.full >= ScreenConfig.WINDOW_DESIGN_HEIGHT;
    this.lists = isWholeScreen ? [] : view.children.filter(isStretchingList);
    const fitSoon = () => clock.callLater(this, this.fit);
    for (const list of this.lists)
      for (const event of ['arranged', 'shown'] as const) list.on(event, fitSoon, this);
    this.below = new BelowList(view, this.lists, fitSoon);
  }

  /** The player opens the dialog. */
  begin(): void {
    this.openedAt = clock.now;
    this.isFitted = false;
    const { view, full, fitted } = this;
    // What it has held before says nothing about its rows now.
    if (view.height === fitted) {
      view.y -= (full - fitted) / 2;
      view.height = full;
    }
    if (this.lists.length) clock.callLater(this, this.fit);
  }

  private get shown(): List[] {
    return this.lists.filter(list => list.visible && (list.numItems || !hasNote(this.view, list)));
  }

  private fit(): void {
    const { shown, view } = this;
    if (!view.parent) return;
    this.below.settle();
    const isOpening = clock.now - this.openedAt < OPENING;
    if (!shown.length) {
      if (view.height === this.fitted) this.resize(isOpening);
      return;
    }
    // Rows may still be on their way.
    const isFirst = isOpening && !this.isFitted && (isTaught() || shown.every(list => list.numItems));
    if (isFirst || (view.height < this.full && shown.some(hidesRows))) this.resize(isOpening);
    this.isFitted ||= isFirst;
  }

  private resize(aboutTheMiddle: boolean): void {
    const { view, shown } = this;
    const before = view.height;
    // Rows that don't all fit stand closer or further apart than others.
    view.height = this.full;
    const isFull = isTaught() || !shown.length;
    const spare = isFull ? 0 : Math.min(...shown.map(list => list.height - neededBy(list)));
    view.height = this.full - Math.max(Math.floor(spare), 0);
    // A virtual list may part its rows otherwise in less room. To measure it again and again would never end.
    if (shown.some(hidesRows)) view.height = this.full;
    this.fitted = view.height;
    const free = Math.max(ScreenConfig.WINDOW_HIGHT - ScreenConfig.UIPosY - view.height, 0);
    const y = view.y - (aboutTheMiddle ? (view.height - before) / 2 : 0);
    view.y = Math.min(y, Math.max(free - BELOW, free / 2));
  }
}

const isTaught = () => services.isGuiding() || !!neighbours.lesson?.isUIShow;

/** Whether words have a place of their own where the rows would be. They don't move with the lower edge. */
const hasNote = (view: Component, { y }: List) =>
  view.children.some(
    part =>
      part.isShown &&
      part.y >= y &&
      !part.relation?.y &&
      !part.relation?.height &&
      (part instanceof TextField ? !!part.text : part instanceof Component),
  );

const isStretchingList = (node: unknown): node is List =>
  node instanceof List && node.relation?.height === 1 && !goesRight(node.rules.flow);

/** Sums of heights with fractions may differ by a hair. */
const hidesRows = (list: List) => neededBy(list) > list.height + 1;

/** The height of its rows, with the names that hang below the last ones. */
function neededBy(list: List): number {
  if (!list.numItems) return ROOM_FOR_A_WORD;
  const tails = list.children.flatMap(row =>
    row.children
      .filter(part => part instanceof TextField && part.isShown && part.text)
      .map(name => name.y + name.height - row.height),
  );
  return list.rowsHeight + Math.max(0, ...tails);
}
