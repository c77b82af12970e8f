import type { Shape, ShapeStyle } from '../leaves';
import type { Matrix } from '../matrix';
import type { InkAtlas } from './inkAtlas';
import type { Look, QuadList } from './quadList';
import { addSliced } from './slices';

/** Width of the part between the corners that is stretched to the shape's size. */
const middle = 8;
/** Up to this height a shape with two colours is drawn in its own height, so that they blend evenly. */
const tallestExact = 256;

const keys = new WeakMap<ShapeStyle, string>();

function keyOf(style: ShapeStyle): string {
  let key = keys.get(style);
  if (!key) keys.set(style, (key = JSON.stringify(style)));
  return key;
}

/** Adds a shape's quads. Shapes of one style share one drawing, sliced so that corners keep their form. */
export function addShape(
  quads: QuadList,
  atlas: InkAtlas,
  shape: Shape,
  m: Matrix,
  look: Look,
  scale: number,
) {
  const { style, width, height } = shape;
  if (width <= 0 || height <= 0) return;
  const { border = 0, shadow = 0 } = style;
  const radius = Math.round(Math.min(style.radius ?? 0, width / 2, height / 2));
  const corner = Math.ceil(Math.max(radius, border)) + 2;
  const blended = typeof style.fill === 'object';
  const drawnWidth = 2 * corner + middle;
  const drawnHeight = blended && height <= tallestExact ? Math.ceil(height) : drawnWidth;
  const around = Math.ceil(shadow * 1.5);

  const key = `${keyOf(style)}${radius},${drawnHeight},${scale}`;
  const fullWidth = drawnWidth + 2 * around;
  const fullHeight = drawnHeight + 2 * around;
  const ink = atlas.get(key, fullWidth * scale, fullHeight * scale, context => {
    context.scale(scale, scale);
    context.translate(around, around);
    drawShape(context, style, drawnWidth, drawnHeight, radius, blended && height > tallestExact ? corner : 0);
  });

  quads.brush(ink.texture, 0xffffff, look);
  const edge = corner + around;
  const source = { ...ink, width: fullWidth, height: fullHeight };
  const area = { left: -around, top: -around, right: width + around, bottom: height + around };
  addSliced(quads, m, area, source, [edge, edge, edge, edge]);
}

function drawShape(
  context: CanvasRenderingContext2D,
  { fill, border = 0, borderColor = '#000000', gloss, shadow = 0 }: ShapeStyle,
  width: number,
  height: number,
  radius: number,
  blendMargin: number,
): void {
  const outline = (inset: number) => {
    context.beginPath();
    context.roundRect(inset, inset, width - 2 * inset, height - 2 * inset, Math.max(radius - inset, 0));
  };
  if (fill) {
    context.save();
    if (shadow) {
      // Blur and offset of shadows don't follow the context's scale.
      const scale = context.getTransform().a;
      context.shadowColor = 'rgba(0, 0, 0, 0.5)';
      context.shadowBlur = shadow * scale;
      context.shadowOffsetY = (shadow / 3) * scale;
    }
    context.fillStyle =
      typeof fill === 'string' ? fill : blend(context, fill, blendMargin, height - blendMargin);
    outline(0);
    context.fill();
    context.restore();
  }
  if (gloss) {
    context.save();
    outline(border);
    context.clip();
    context.beginPath();
    context.roundRect(
      border - 3,
      border,
      width - 2 * border + 6,
      height * 2,
      Math.max(radius - border, 0) + 3,
    );
    context.strokeStyle = gloss;
    context.lineWidth = 4;
    context.stroke();
    context.restore();
  }
  if (border) {
    outline(border / 2);
    context.strokeStyle = borderColor;
    context.lineWidth = border;
    context.stroke();
  }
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
