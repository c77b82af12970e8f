import type { Tile } from '../../../../data/config/battleRoyale/rules';
import type { Area } from '../../../../platform/box';
import { clamp } from '../../../../platform/clamp';
import { MapCfg } from './mapCfg';

// The map is a diamond. Tile (0, 0) lies at its bottom corner; x grows to the upper right, y to the upper left.

export interface Pixel {
  x: number;
  y: number;
}

export const mapPixelW = () => MapCfg.gridW * (MapCfg.mapTileW + MapCfg.expandTileW);
export const mapPixelH = () => MapCfg.gridH * (MapCfg.mapTileH + MapCfg.expandTileH);
export const mapOriginX = () => mapPixelW() / 2;
export const mapOriginY = () => MapCfg.gridH * (MapCfg.mapTileH + MapCfg.expandTileH / 2);

/** The upper left corner of the box around the diamond. */
export const mapCorner = (): Pixel => ({
  x: MapCfg.expandTileW * MapCfg.halfGridW,
  y: MapCfg.expandTileH * MapCfg.halfGridH,
});

/** The middle of a tile. */
export const toPixelPos = (x: number, y: number): Pixel => ({
  x: mapOriginX() + (x - y) * MapCfg.halfGridW,
  y: mapOriginY() - (x + y + 1) * MapCfg.halfGridH,
});

export const centreOf = (tile: Tile): Pixel => toPixelPos(tile.x, tile.y);

/** The tile that holds a pixel. It may lie beyond the map. */
export function toTilePos(x: number, y: number): Tile {
  const u = (x - mapOriginX()) / MapCfg.halfGridW;
  const v = (mapOriginY() - y) / MapCfg.halfGridH;
  return { x: Math.floor((u + v) / 2), y: Math.floor((v - u) / 2) };
}

/** The middle of a big cell. */
export const toStormPos = (x: number, y: number): Pixel => ({
  x: mapOriginX() + (x - y) * MapCfg.halfStormGridW,
  y: mapOriginY() - (x + y + 1) * MapCfg.halfStormGridH,
});

/** The nearest tile that has so many others between it and the edge. */
export const clampTile = ({ x, y }: Tile, margin = 0): Tile => ({
  x: clamp(x, margin, MapCfg.mapTileW - 1 - margin),
  y: clamp(y, margin, MapCfg.mapTileH - 1 - margin),
});

export const intersects = (a: Area, b: Area): boolean =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

/** Between the map and a small picture of it, on which the diamond's box begins at `corner`. */
export class Projection {
  readonly scaleX: number;
  readonly scaleY: number;

  constructor(
    width: number,
    height: number,
    private readonly corner: Pixel,
  ) {
    this.scaleX = width / (MapCfg.gridW * MapCfg.mapTileW);
    this.scaleY = height / (MapCfg.gridH * MapCfg.mapTileH);
  }

  toPicture({ x, y }: Pixel): Pixel {
    const offset = mapCorner();
    return {
      x: this.scaleX * (x - offset.x) + this.corner.x,
      y: this.scaleY * (y - offset.y) + this.corner.y,
    };
  }

  toMap({ x, y }: Pixel): Pixel {
    const offset = mapCorner();
    return {
      x: (x - this.corner.x) / this.scaleX + offset.x,
      y: (y - this.corner.y) / this.scaleY + offset.y,
    };
  }
}
