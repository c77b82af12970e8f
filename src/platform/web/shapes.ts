import type { Box } from '../box';
import type { Shape, ShapeStyle } from '../leaves';
import type { Matrix } from '../matrix';
import type { Ink, InkAtlas } from './inkAtlas';
import type { Look, QuadList } from './quadList';
import { addSliced, type Margins, type Source } from './slices';

/** Width of the part between the corners that is stretched to the shape's size. */
const middle = 8;
/** Up to this height a shape with two colours is drawn in its own height, so that they blend evenly. */
const tallestExact = 256;

/** A shape's drawing, kept while the shape stays as it is. */
interface Raster extends Source {
  readonly ink: Ink;
  readonly style: ShapeStyle;
  readonly forWidth: number;
  readonly forHeight: number;
  readonly scale: number;
  readonly margins: Margins;
  /** So far the shadow reaches over the edges. */
  readonly around: number;
}

/** Filled again for each shape. */
const area: Box = { left: 0, top: 0, right: 0, bottom: 0 };

/** Adds a shape's quads. Shapes of one style share one drawing, sliced so that corners keep their form. */
export function addShape(
  quads: QuadList,
  atlas: InkAtlas,
  shape: Shape,
  m: Matrix,
  look: Look,
  scale: number,
): void {
  const { width, height, style } = shape;
  if (width <= 0 || height <= 0 || !(style.fill || style.border || style.line || style.gloss)) return;
  let raster = shape.raster as Raster | undefined;
  const fits =
    raster?.style === style &&
    raster.forWidth === width &&
    raster.forHeight === height &&
    raster.scale === scale &&
    atlas.holds(raster.ink);
  if (!raster || !fits) shape.raster = raster = rasterOf(atlas, shape, scale);
  const { around } = raster;
  quads.brush(raster.ink.texture, 0xffffff, look);
  area.left = area.top = -around;
  area.right = width + around;
  area.bottom = height + around;
  addSliced(quads, m, area, raster, raster.margins);
}

function rasterOf(atlas: InkAtlas, { style, width, height }: Shape, scale: number): Raster {
  const { border = 0, shadow = 0, line, path, oval } = style;
  const isForm = !!path || !!oval;
  const radius = Math.round(Math.min(style.radius ?? 0, width / 2, height / 2));
  const corner = Math.ceil(Math.max(radius, border + (line ? lineInset + 1 : 0))) + 2;
  const sliced = 2 * corner + middle;
  const blended = [style.fill, style.borderColor].some(colour => typeof colour === 'object');
  // What is too small for slices is drawn as large as it is, and so are forms of their own.
  const drawnWidth = isForm ? Math.ceil(width) : Math.min(sliced, Math.ceil(width));
  const exactHeight = isForm || height < sliced || (blended && height <= tallestExact);
  const drawnHeight = exactHeight ? Math.ceil(height) : blended ? tallestExact : sliced;
  const blendMargin = blended && !exactHeight ? corner : 0;
  const around = Math.ceil(shadow * 1.5);
  const fullWidth = drawnWidth + 2 * around;
  const fullHeight = drawnHeight + 2 * around;
  const key = `${JSON.stringify(style)}${radius},${drawnWidth},${drawnHeight},${scale}`;
  const ink = atlas.get(key, fullWidth * scale, fullHeight * scale, context => {
    context.scale(scale, scale);
    context.translate(around, around);
    const outline = path
      ? formOutline(path, drawnWidth, drawnHeight)
      : oval
        ? ovalOutline(drawnWidth, drawnHeight)
        : boxOutline(drawnWidth, drawnHeight, radius);
    drawShape(context, style, drawnHeight, outline, blendMargin);
    if (style.gloss && !isForm) drawGloss(context, style, drawnWidth, drawnHeight, radius);
  });
  // Plain areas meet without a line between them.
  const inset = radius || border || isForm || shadow ? 0 : 1;
  const across = Math.min(corner + around, fullWidth / 2);
  const down = Math.min(corner + around, fullHeight / 2);
  return {
    ...{
      ink,
      style,
      scale,
      around,
      forWidth: width,
      forHeight: height,
      margins: [across, down, across, down],
    },
    ...{ width: fullWidth, height: fullHeight },
    // The drawing may end within its last pixel, which must not shine into the stretched part.
    u0: at(ink.u0, ink.u1, fullWidth * scale, inset),
    u1: at(ink.u0, ink.u1, fullWidth * scale, fullWidth * scale - inset),
    v0: at(ink.v0, ink.v1, fullHeight * scale, inset),
    v1: at(ink.v0, ink.v1, fullHeight * scale, fullHeight * scale - inset),
  };
}

/** A place within a drawing that takes whole pixels from `start` to `end`. */
const at = (start: number, end: number, pixels: number, pixel: number) =>
  start + ((end - start) * pixel) / Math.ceil(pixels);

/** Distance between a border and the fine line inside it. */
const lineInset = 2;

/** The shape's edge, so many units inside of its area. */
type Outline = (inset: number) => Path2D;

function boxOutline(width: number, height: number, radius: number): Outline {
  return inset => {
    const box = new Path2D();
    box.roundRect(inset, inset, width - 2 * inset, height - 2 * inset, Math.max(radius - inset, 0));
    return box;
  };
}

function ovalOutline(width: number, height: number): Outline {
  return inset => {
    const oval = new Path2D();
    oval.ellipse(width / 2, height / 2, width / 2 - inset, height / 2 - inset, 0, 0, 2 * Math.PI);
    return oval;
  };
}

function formOutline(path: string, width: number, height: number): Outline {
  const form = new Path2D(path);
  return inset => {
    const size = Math.min(width, height) - 2 * inset;
    const placed = new Path2D();
    const unit = size / 100;
    placed.addPath(form, new DOMMatrix([unit, 0, 0, unit, (width - size) / 2, (height - size) / 2]));
    return placed;
  };
}

function drawShape(
  context: CanvasRenderingContext2D,
  { fill, border = 0, borderColor = '#000000', line, shadow = 0 }: ShapeStyle,
  height: number,
  outline: Outline,
  blendMargin: number,
): void {
  const paint = (colour: string | readonly [string, string]) =>
    typeof colour === 'string' ? colour : blend(context, colour, blendMargin, height - blendMargin);
  if (fill) {
    context.save();
    if (shadow) {
      // Blur and offset of shadows don't follow the context's scale.
      const scale = context.getTransform().a;
      context.shadowColor = 'rgba(0, 0, 0, 0.5)';
      context.shadowBlur = shadow * scale;
      context.shadowOffsetY = (shadow / 3) * scale;
    }
    context.fillStyle = paint(fill);
    context.fill(outline(border ? border / 2 : 0));
    context.restore();
  }
  context.lineJoin = 'round';
  if (border) {
    context.strokeStyle = paint(borderColor);
    context.lineWidth = border;
    context.stroke(outline(border / 2));
  }
  if (line) {
    context.strokeStyle = line;
    context.lineWidth = 1;
    context.stroke(outline(border + lineInset));
  }
}

/** A light line along the upper edge that fades at the corners. */
function drawGloss(
  context: CanvasRenderingContext2D,
  { border = 0, gloss = '' }: ShapeStyle,
  width: number,
  height: number,
  radius: number,
): void {
  context.save();
  context.clip(boxOutline(width, height, radius)(border));
  context.beginPath();
  const inner = Math.max(radius - border, 0);
  context.roundRect(border - 3, border, width - 2 * border + 6, height * 2, inner + 3);
  context.strokeStyle = gloss;
  context.lineWidth = 4;
  context.stroke();
  context.restore();
}

function blend(
  context: CanvasRenderingContext2D,
  [top, bottom]: readonly [string, string],
  from: number,
  to: number,
): CanvasGradient {
  const gradient = context.createLinearGradient(0, from, 0, to);
  gradient.addColorStop(0, top);
  gradient.addColorStop(1, bottom);
  return gradient;
}
