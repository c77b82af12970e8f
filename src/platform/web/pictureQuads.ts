/*
 * Turns one picture into quads on a QuadList. The sheet's texture is set as the brush first, since
 * quads take texture and colour from the brush in force when they are added. Then the picture goes
 * one of five ways: clock sector, tiles, slices, cut rectangle or plain rectangle. The box `area`
 * is shared between calls, so it holds only within one.
 */
import type { Box } from '../box';
import { clamp } from '../clamp';
import type { Picture, Portion, Texture } from '../leaves';
import type { Matrix } from '../matrix';
import type { Look, QuadList } from './quadList';
import type { SheetTextures } from './sheetTextures';
import { addCut, addSliced, type Source } from './slices';

/** Filled again for each picture. */
const area: Box = { left: 0, top: 0, right: 0, bottom: 0 };

/** Adds a picture's quads: stretched, sliced or tiled, and cut to its portion. */
export function addPicture(
  quads: QuadList,
  sheets: SheetTextures,
  picture: Picture,
  m: Matrix,
  look: Look,
): void {
  const { texture, width, height, portion } = picture;
  if (!texture || width <= 0 || height <= 0) return;
  const entry = sheets.get(texture.sheet);
  if (!entry) return;
  quads.brush(entry.texture, picture.color, look, entry.straight);
  const source = sourceOf(texture);
  area.right = width;
  area.bottom = height;
  // Has to come before this picture's own quads, because a full cover empties the list. A portion
  // would leave some of the area bare, and alpha below 1 or additive colours let lower quads show
  // through.
  if (entry.opaque && !portion && look.alpha >= 1 && !look.additive) quads.hide(m, area);

  if (portion?.from === 'clock' || portion?.from === 'counterclock') {
    addSector(quads, m, source, width, height, portion);
    return;
  }
  const cut = portion && side(area, portion);
  if (picture.tiled) {
    addTiles(quads, m, source, cut ?? area);
  } else if (texture.slice) {
    addSliced(quads, m, area, source, texture.slice, cut);
  } else if (cut) {
    addCut(quads, m, area, source.u0, source.v0, source.u1, source.v1, cut);
  } else {
    quads.add(m, 0, 0, width, height, source.u0, source.v0, source.u1, source.v1);
  }
}

const sources = new WeakMap<Texture, Source>();

export function sourceOf(texture: Texture): Source {
  return sources.get(texture) ?? sources.set(texture, measure(texture)).get(texture)!;
}

function measure({ sheet, x, y, width, height }: Texture): Source {
  return {
    u0: x / sheet.width,
    v0: y / sheet.height,
    u1: (x + width) / sheet.width,
    v1: (y + height) / sheet.height,
    width,
    height,
  };
}

/**
 * Returns a copy, as the shared box must keep its left and top of 0. Width 200 with a share of
 * 0.25 from the right gives left 150.
 */
function side(area: Box, { from, share }: Portion): Box {
  const part = clamp(share, 0, 1);
  if (from === 'left') return { ...area, right: area.right * part };
  if (from === 'right') return { ...area, left: area.right * (1 - part) };
  if (from === 'top') return { ...area, bottom: area.bottom * part };
  return { ...area, top: area.bottom * (1 - part) };
}

function addTiles(quads: QuadList, m: Matrix, source: Source, area: Box): void {
  const { u0, v0, u1, v1, width, height } = source;
  // Tiles start at 0 even if the cut starts later, so they stay in place while a portion changes.
  // Tiles of 40 in a width of 100 start at 0, 40 and 80, and the last one crosses the edge.
  for (let top = 0; top < area.bottom; top += height) {
    for (let left = 0; left < area.right; left += width) {
      const tile = { left, top, right: left + width, bottom: top + height };
      addCut(quads, m, tile, u0, v0, u1, v1, area);
    }
  }
}

/** The part that a clock's hand has passed since twelve, as triangles around the middle. */
function addSector(
  quads: QuadList,
  m: Matrix,
  source: Source,
  width: number,
  height: number,
  portion: Portion,
) {
  const end = clamp(portion.share, 0, 1) * 2 * Math.PI;
  const corner = Math.atan2(width, height);
  // The rim bends at the picture's corners, so triangles must break there. A square with share 0.5
  // keeps the corners at π/4 and 3π/4, which makes three triangles.
  const bends = [corner, Math.PI - corner, Math.PI + corner, 2 * Math.PI - corner].filter(a => a < end);
  const mirror = portion.from === 'clock' ? 1 : -1;
  const rim = (angle: number) => {
    const x = Math.sin(angle) * mirror;
    const y = -Math.cos(angle);
    const reach = Math.min(width / 2 / Math.max(Math.abs(x), 1e-9), height / 2 / Math.max(Math.abs(y), 1e-9));
    return [width / 2 + x * reach, height / 2 + y * reach] as const;
  };
  const u = (x: number) => source.u0 + (x / width) * (source.u1 - source.u0);
  const v = (y: number) => source.v0 + (y / height) * (source.v1 - source.v0);
  const angles = [0, ...bends, end];
  for (let i = 1; i < angles.length; i++) {
    const [x0, y0] = rim(angles[i - 1]);
    const [x1, y1] = rim(angles[i]);
    const points = [width / 2, height / 2, x0, y0, x1, y1, x1, y1];
    const uvs = points.map((p, n) => (n % 2 ? v(p) : u(p)));
    quads.addCorners(m, points, uvs);
  }
}
