import { clock } from '../../src/platform/clock';
import { stage } from '../../src/platform/node';
import { TextField } from '../../src/platform/text/textField';
import { Hand, pathOf } from '../hand';
import { shownNodes } from '../shownNodes';

/** Says that there is nothing, or nobody, or that no season runs. */
const DENIES =
  /^(nobody|nothing|none|there (is|are) no)\b|\b(nobody|none) yet|^no [a-z ]+ (yet|now|today|this week)|^between seasons|until the next season$/i;
/** In so many frames the sandbox has answered what a screen has asked. */
const ROUND_TRIP = 3;

/**
 * Finds what says "nobody" or "nothing" before the server has answered: false for seconds on a slow line. On the fast one
 * here it goes at once, while what it stands on stays.
 */
export class EarlyNotes {
  /** What was taken back. */
  private readonly early = new Map<TextField, string>();
  /** Since which frame each text has been there. */
  private shown = new Map<TextField, { readonly text: string; readonly since: number }>();

  constructor() {
    clock.frameLoop(1, this, this.look);
    const watch = this;
    const { tap } = Hand.prototype;
    Hand.prototype.tap = function (what) {
      watch.forgive();
      return tap.call(this, what);
    };
  }

  takeFaults(): string[] {
    const found = [...this.early];
    this.early.clear();
    return found.map(([node, text]) => `"${text}" is said before the server has told: ${pathOf(node)}`);
  }

  /** What the player's next tap takes away was true before it. */
  private forgive(): void {
    this.look();
    for (const [node, { text }] of this.shown) this.shown.set(node, { text, since: -Infinity });
  }

  private look(): void {
    const before = this.shown;
    this.shown = new Map();
    for (const node of shownNodes(stage)) {
      if (!(node instanceof TextField)) continue;
      const text = node.text.replaceAll('&nbsp;', ' ');
      if (!DENIES.test(text)) continue;
      // A screen that asks twice says it again: it was true.
      if (this.early.get(node) === text) this.early.delete(node);
      const known = before.get(node);
      this.shown.set(node, known?.text === text ? known : { text, since: clock.frame });
    }
    for (const [node, { text, since }] of before)
      if (!this.shown.has(node) && clock.frame - since <= ROUND_TRIP && node.parent?.isShown)
        this.early.set(node, text);
  }
}
