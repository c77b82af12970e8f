import { type AskedMeans, haveChanged, meansAskedBy } from '../../data/config/askedMeans';
import { services } from '../../framework/services';
import { type DisplayNode, stage } from '../../platform/node';
import { guarded } from '../../platform/report';
import { isLeftAlone } from './showing';

interface Drawing {
  draw(): void;
  asked: AskedMeans;
}

const drawings = new WeakMap<DisplayNode, Drawing>();
/** What is being drawn. */
let current: DisplayNode | undefined;
let isAgain = false;

/** Draws what only follows the player's means: what he has chosen there stays. */
export function followMeans(draw: () => void): void {
  const before = isAgain;
  isAgain = true;
  try {
    draw();
  } finally {
    isAgain = before;
  }
}

/**
 * Whether a chosen count stays though the screen asks for one again. On a screen that is shown anew it does if the player
 * `canHaveAsMany` as before; on one that follows his means, as far as it can. Where nothing could be had, nothing was chosen.
 */
export const staysChosen = (count: number, canHaveAsMany: boolean): boolean =>
  (isAgain && count > 0) || (canHaveAsMany && isLeftAlone());

/**
 * Draws a part of a screen, and draws it again whenever the player holds more or less of anything that `draw` has asked
 * about: prices, counts and buttons follow what is spent or won elsewhere. That goes on while the part is on the screen,
 * until it's drawn by another call. Rows of lists are always drawn so.
 */
export function drawByMeans(part: DisplayNode, draw: () => void): void {
  // A row may leave all of its drawing to somebody who draws by the means, too.
  if (current === part) draw();
  else keep(part, draw);
}

interface Refreshed {
  readonly View: DisplayNode | undefined;
  refresh(): void;
}

/** Lets a screen's `refresh` draw in the same way. */
export function refreshByMeans(screen: Refreshed): void {
  const { refresh } = screen;
  screen.refresh = (...how: []) => {
    // It was told how to draw what had just happened.
    const draw = () => refresh.apply(screen, how.splice(0) as []);
    if (screen.View) drawByMeans(screen.View, draw);
    else draw();
  };
}

function keep(part: DisplayNode, draw: () => void): void {
  const outer = current;
  current = part;
  try {
    const asked = meansAskedBy(draw);
    if (asked) {
      drawings.set(part, { draw, asked });
      services.data.BagData.meansChanged.add(null, drawAgain);
    } else drawings.delete(part);
  } finally {
    current = outer;
  }
}

function drawAgain(): void {
  for (const part of partsOf(stage)) {
    const drawing = drawings.get(part);
    if (drawing && part.isOnStage && haveChanged(drawing.asked))
      guarded('drawing what the means have changed', () => followMeans(() => keep(part, drawing.draw)));
  }
}

const partsOf = (node: DisplayNode): DisplayNode[] => [
  ...(drawings.has(node) ? [node] : []),
  ...node.children.flatMap(partsOf),
];
