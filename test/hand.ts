import { running } from '../src/core/running';
import { clock } from '../src/platform/clock';
import { touchedAt } from '../src/platform/fingertip';
import { List } from '../src/platform/kit/list';
import { type DisplayNode, stage } from '../src/platform/node';
import { pointer } from '../src/platform/pointer';
import { TextField } from '../src/platform/text/textField';
import { isUnread } from '../src/ui/framework/guardTaps';
import { scrollPaneOf } from './screens/boxes';
import { shownNodes } from './shownNodes';

export const FRAME = 50;
/** For so long a test waits at most, in the time of the game: a slow machine changes nothing. */
const PATIENCE = 60_000;
const SLIDING = 600;

/** A player's eyes and finger, with or without a browser. Times are milliseconds of the game. */
export abstract class Hand {
  abstract wait(ms: number): Promise<void>;
  /** Presses a button of the page /sandbox, by its title. */
  abstract press(title: string): Promise<void>;

  /** Waits until something has come true; `what` names it, should it never. */
  async until(isTrue: () => unknown, what: string, patience = PATIENCE): Promise<void> {
    const start = clock.now;
    while (!isTrue()) {
      if (clock.now - start > patience)
        throw new Error([`Waited in vain for ${what}. Shown: ${this.text()}`, ...this.hints()].join('\n'));
      await this.wait(FRAME);
    }
  }

  /** Waits until something bears this text or this name. */
  see(what: string, patience?: number): Promise<void> {
    return this.until(() => this.find(what), `"${what}"`, patience);
  }

  /** Goes a way of taps. Each thing gets the time to appear and to slide into its place. */
  async taps(...things: string[]): Promise<void> {
    for (const what of things) {
      await this.see(what);
      await this.wait(SLIDING);
      await this.tap(what);
    }
    await this.wait(SLIDING);
  }

  /**
   * Taps a thing, or what bears this text or this name: a button that writes a price behind its title is found by its name.
   * What lies under something else can't be tapped.
   */
  async tap(what: string | DisplayNode): Promise<void> {
    const target = typeof what === 'string' ? this.find(what) : what;
    if (!target) throw new Error(`Nothing shows "${what}". Shown: ${this.text()}`);
    const name = typeof what === 'string' ? `"${what}"` : pathOf(what);
    let { x, y } = centreOf(target);
    // It takes a moment to see what has just come up.
    while (isUnread(touchedAt(x, y), { x, y })) {
      await this.wait(FRAME);
      ({ x, y } = centreOf(target));
    }
    if (!canTap(target)) {
      const hit = stage.hit(x, y);
      throw new Error(
        hit
          ? `${name} is covered by ${pathOf(hit)}`
          : `${name} can't be tapped where it is. If it lies beyond an edge, use scrollTo`,
      );
    }
    pointer.tap(x, y);
    await this.wait(100);
  }

  /** Waits for something, and brings it into the view of the lists in which it lies. Large ones are leafed through for it. */
  async scrollTo(what: string): Promise<void> {
    // When the next rows come, a list may part them anew.
    for (let times = 0; times < 2; times++) {
      await this.until(() => this.find(what) ?? this.leafFor(what), `"${what}", also in the lists`);
      for (let node = this.find(what)!; node.parent; node = node.parent)
        scrollPaneOf(node.parent)?.scrollTo(node);
      // As by a finger: what is shown anew stays there.
      pointer.lastTouch = clock.now;
      await this.wait(300);
    }
  }

  /** All that can be read on the screen, from back to front. */
  text(): string {
    return shownNodes(stage)
      .flatMap(node => (node instanceof TextField && node.text ? [node.text] : []))
      .join(' | ')
      .replaceAll('&nbsp;', ' ');
  }

  /** The frontmost thing with this text or name. */
  find(what: string): DisplayNode | undefined {
    const nodes = shownNodes(stage);
    return (
      nodes.findLast(node => node instanceof TextField && node.text === what) ??
      nodes.findLast(node => node.name === what)
    );
  }

  /** Large lists have only the rows in view. Those that don't have it stay where they are. */
  private leafFor(what: string): DisplayNode | undefined {
    for (const list of shownNodes(stage)) {
      if (!(list instanceof List && list.virtual)) continue;
      const { posX, posY } = list.scrollPane;
      for (let row = 0; row < list.numItems; row++) {
        if (list.rowOf(row)) continue;
        list.scrollTo(row);
        const found = this.find(what);
        if (found) return found;
      }
      list.scrollPane.setPos(posX, posY);
    }
    return undefined;
  }

  /** Sends the next heartbeat now, whose answer tells the server's time. */
  protected async askTime(): Promise<void> {
    running.process.connectSystem.ReqHeartMsg();
    await this.wait(4 * FRAME);
  }

  /** What else may explain a wait in vain. */
  protected hints(): readonly string[] {
    return [];
  }
}

export const centreOf = (node: DisplayNode) => node.localToStage(node.width / 2, node.height / 2);

/** Whether a finger on its middle reaches it. */
export function canTap(target: DisplayNode): boolean {
  const { x, y } = centreOf(target);
  const hit = stage.hit(x, y);
  // A finger on a count meets the picture below it.
  const isNeighbour = target instanceof TextField && hit?.parent === target.parent;
  return !!hit && (isNeighbour || hit.isWithin(target) || target.isWithin(hit));
}

export const pathOf = (node: DisplayNode): string =>
  `${node.parent ? pathOf(node.parent) : ''}/${node.name || node.constructor.name}`;
