import { type Box, shared } from '../../src/platform/box';
import { Picture, Shape, type ShapeStyle, View3D } from '../../src/platform/leaves';
import { type DisplayNode, stage } from '../../src/platform/node';
import { shownNodes } from '../shownNodes';
import { boxOf, heightOf, overhang, windowOf } from './boxes';

/** A translucent shape that hides more than this looks the same on every picture. */
const MOST = 0.6;

interface Coat {
  node: DisplayNode;
  /** Its place among all nodes, from back to front. */
  depth: number;
  box: Box;
  /** Where it can be seen. */
  seen: Box;
}

/** The colours that drawn shapes put behind the texts on the screen. How far a whole row is faded doesn't count. */
export class Grounds {
  private readonly nodes = shownNodes(stage);
  private readonly coats: Coat[] = this.nodes.flatMap((node, depth) => {
    if (!isPainted(node)) return [];
    const box = boxOf(node);
    return [{ node, depth, box, seen: shared(box, windowOf(node)) }];
  });

  /** The colour behind the middle of a box that belongs to a node. Undefined on a picture, on nothing, and where it is scrolled away. */
  behind(node: DisplayNode, { left, right, top, bottom }: Box): string | undefined {
    const [x, y] = [(left + right) / 2, (top + bottom) / 2];
    const point = { left: x, right: x, top: y, bottom: y };
    if (overhang(point, windowOf(node)) > 0) return undefined;
    const own = this.nodes.indexOf(node);
    let ground: string | undefined;
    for (const { node: coat, depth, box, seen } of this.coats) {
      if (depth > own) break;
      if (overhang(point, seen) > 0) continue;
      ground = coat instanceof Shape ? paint(coat, (y - box.top) / heightOf(box), ground) : undefined;
    }
    return ground;
  }

  /** The panel on which a line stands whole. */
  under(node: DisplayNode, line: Box): Box | undefined {
    const own = this.nodes.indexOf(node);
    return this.coats.findLast(
      ({ node: coat, depth, seen }) => depth < own && isPanel(coat) && overhang(line, seen) <= 0,
    )?.box;
  }
}

const isPanel = (node: DisplayNode) => node instanceof Shape && !node.style.path && !node.style.oval;

function isPainted(node: DisplayNode): boolean {
  if (node instanceof Picture) return !!node.texture;
  if (node instanceof View3D) return !!node.scene;
  return node instanceof Shape && !!node.style.fill;
}

/** What comes of a ground when a shape is laid over it; `height` is 0 at the shape's upper edge, and 1 at the lower one. */
function paint({ style, alpha }: Shape, height: number, ground: string | undefined): string | undefined {
  if (style.path) return undefined;
  const colour = colourAt(style.fill!, height);
  const share = alpha * (colour.length === 9 ? Number.parseInt(colour.slice(7), 16) / 255 : 1);
  const below = ground ?? (share > MOST ? colour : undefined);
  return below && blend(colour, below, share);
}

const colourAt = (fill: NonNullable<ShapeStyle['fill']>, height: number) =>
  typeof fill === 'string' ? fill : blend(fill[1], fill[0], height);

function blend(over: string, under: string, share: number): string {
  const mixed = [1, 3, 5].map(at => {
    const [a, b] = [over, under].map(colour => Number.parseInt(colour.slice(at, at + 2), 16));
    return Math.round(a * share + b * (1 - share))
      .toString(16)
      .padStart(2, '0');
  });
  return `#${mixed.join('')}`;
}
