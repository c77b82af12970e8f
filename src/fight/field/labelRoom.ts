import { clamp } from '../../platform/clamp';
import { clock } from '../../platform/clock';
import { gameScreen } from '../../platform/screen';
import type { HUDBuffText, HUDTextAddHp } from '../fighter/hud/hudObjects';

export type RisingLabel = HUDTextAddHp | HUDBuffText;

/** What is more faded may be covered. */
const READABLE = 0.3;
/** The height of a line, by the size of its letters. */
const LINE = 0.95;
const GAP = 3;
/** So little doesn't count as touching. */
const HAIR = 0.01;

/** The middle of a text on the stage, and half of its size. */
interface Spot {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** Keeps labels from covering one another. All rise at one speed: those that don't touch at first never will. */
export class LabelRoom {
  private shown: RisingLabel[] = [];
  private readonly coming: RisingLabel[] = [];

  /** Takes a label that stands over its fighter. It gets its place when all others have moved on in this frame. */
  add(label: RisingLabel) {
    this.coming.push(label);
    clock.callLater(this, this.settle);
  }

  private settle() {
    const others: Spot[] = [];
    const isShown = (label: RisingLabel) => {
      const spot = spotOf(label);
      if (spot) others.push(spot);
      return !!spot;
    };
    this.shown = this.shown.filter(isShown);
    for (const label of this.coming) {
      const own = spotOf(label);
      if (own) moveBy(label, own, nearestFree(own, others));
      if (isShown(label)) this.shown.push(label);
    }
    this.coming.length = 0;
  }
}

function moveBy(label: RisingLabel, from: Spot, to: Spot) {
  const { canvasWidth, stageWidth } = gameScreen.fit;
  const pixels = canvasWidth / stageWidth;
  label.set2DOffset((to.x - from.x) * pixels, (to.y - from.y) * pixels, 0);
  label.update();
}

function spotOf(label: RisingLabel): Spot | undefined {
  const view = label.getComponent();
  const text = label.getLabel();
  if (!view || !text || text.alpha < READABLE) return undefined;
  const height = (LINE * text.fontSize) / 2;
  return { x: view.x, y: view.y + text.y, width: (text.textWidth + GAP) / 2, height };
}

/** Beside, above or below one of the others, if they take a text's own place. It stays within the screen's sides. */
function nearestFree(own: Spot, others: readonly Spot[]): Spot {
  const farthest = Math.max(gameScreen.fit.stageWidth - own.width, own.width);
  const inside = (x: number) => clamp(x, own.width, farthest);
  const isFree = (x: number, y: number) =>
    others.every(
      one =>
        Math.abs(one.x - x) > one.width + own.width - HAIR ||
        Math.abs(one.y - y) > one.height + own.height - HAIR,
    );
  let best = { ...own, x: inside(own.x) };
  if (isFree(best.x, best.y)) return best;
  let shortest = Infinity;
  const consider = (x: number, y: number) => {
    const way = Math.hypot(x - own.x, y - own.y);
    if (way >= shortest || x !== inside(x) || !isFree(x, y)) return;
    shortest = way;
    best = { ...own, x, y };
  };
  const { x, y } = best;
  for (const one of others) {
    consider(x, one.y - one.height - own.height);
    consider(x, one.y + one.height + own.height);
    consider(one.x - one.width - own.width, y);
    consider(one.x + one.width + own.width, y);
  }
  return best;
}
