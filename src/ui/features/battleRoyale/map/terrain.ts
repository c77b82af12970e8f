/*
 * Builds the fixed content of the map once, in the constructor, and afterwards decides with each
 * culling which parts of it have views. The same tiles are kept under two keys: by tile
 * coordinates for lookups, and by pixel bucket so that culling can walk the buckets around the
 * screen instead of the whole map. Tiles and decorations in view are remembered in lists, and the
 * next culling compares against these to find what has left the screen. The tiles must be made
 * before the grass is laid, because the grass looks them up by coordinates.
 */
import { areas, mineLevelAt } from '../../../../data/config/battleRoyale/rules';
import type { Area } from '../../../../platform/box';
import { Shape } from '../../../../platform/leaves';
import { intersects, type Pixel, toPixelPos } from './geometry';
import { type MapAdorn, type MapAdornTemplate, makeAdorns } from './mapAdorn';
import { MapAssetMgr } from './mapAssetMgr';
import { MapCfg } from './mapCfg';
import { MapMineAsset, MapObj } from './mapObj';
import { MapUtils } from './mapUtils';
import type { BattleRoyaleScene } from './scene';
import { BUCKET, StormGrid, TileGrid } from './tileGrid';

const GRASS_AREA = 3;
/** So many buckets beyond the screen are shown: a tile, and what stands on it, reaches beyond its own. */
const Margin = { left: 3, right: 2, top: 1, bottom: 2 };

/** What of the map never moves: tiles with their mines, decorations, borders and the cells of the storm. */
export class Terrain {
  private readonly m_gridDic = new Map<string, TileGrid>();
  /** By bucket. */
  private readonly m_gridDic2 = new Map<string, TileGrid>();
  /**
   * Holds the storm cells whether they blow or not; a cell knows by its own effect if it is shown,
   * so no list of shown cells is needed.
   */
  private readonly m_stormList: StormGrid[] = [];
  private readonly m_adornTemplates: readonly MapAdornTemplate[];
  /**
   * What the last culling gave views to. It must match the tiles that really are shown, since the
   * next culling hides tiles by it.
   */
  private m_gridShowList: TileGrid[] = [];
  private m_adornShowList: MapAdorn[] = [];
  private borders: Shape[] = [];

  constructor(private readonly scene: BattleRoyaleScene) {
    this.makeTileGrid();
    this.makeStormGrid();
    this.makeGrassland();
    this.m_adornTemplates = makeAdorns(scene);
    this.makeAreaLines(MapCfg.allAreaSafe);
  }

  get tiles(): TileGrid[] {
    return [...this.m_gridDic.values()];
  }

  tileAt(x: number, y: number): TileGrid | undefined {
    return this.m_gridDic.get(MapUtils.toPosKey(x, y));
  }

  /** Gives views to what is near the screen, and takes them from all else. */
  cull(screen: Area, dangerArea: number): void {
    this.cullTiles(screen);
    this.cullAdorns(screen);
    // While no area is in danger the cells are left untouched, so effects that still blow are
    // ended by clearStorm and not by culling.
    if (dangerArea === MapCfg.allAreaSafe) return;
    for (const cell of this.m_stormList) {
      // The storm covers the areas with ids up to and including the dangerous one: with 2, cells
      // of areas 1 and 2 blow and those of area 3 are hidden.
      if (cell.areaId <= dangerArea && intersects(cell.bbox, screen)) cell.show();
      else cell.hide();
    }
  }

  /** Gives all views back. */
  hide(): void {
    // Taking the entries out with splice leaves the list empty, so the next culling starts with
    // nothing to hide. Storm cells are not touched here.
    for (const tile of this.m_gridShowList.splice(0)) tile.hide();
    for (const adorn of this.m_adornShowList.splice(0)) adorn.recycleUI();
  }

  clearStorm(): void {
    // Stops the effects that cells still hold. Those already handed over when a cell was hidden
    // are no longer known to it and are left to the asset manager.
    for (const cell of this.m_stormList) cell.clear();
    MapAssetMgr.inst.clearSandStorms();
  }

  makeAreaLines(dangerArea: number): void {
    for (const line of this.borders) line.dispose();
    this.borders = areas().flatMap(({ id, x, y, x2, y2 }) => {
      const style = MapCfg.areaLineStyles[id <= dangerArea ? 'danger' : 'safe'];
      const corners = [bottomOf(x, y), bottomOf(x, y2), bottomOf(x2, y2), bottomOf(x2, y)];
      // The remainder closes the outline: corner 3 is joined to corner 0.
      return corners.map((from, i) =>
        this.scene.layerAdorn2.add(lineBetween(from, corners[(i + 1) % 4], style)),
      );
    });
  }

  private makeTileGrid(): void {
    for (let y = 0; y < MapCfg.mapTileH; y++) {
      for (let x = 0; x < MapCfg.mapTileW; x++) {
        const tile = new TileGrid(this.scene, x, y);
        this.m_gridDic.set(tile.getXYKey(), tile);
        this.m_gridDic2.set(tile.getRealXYKey(), tile);
        const level = mineLevelAt({ x, y });
        // No view is made here, because a tile without its ground view skips its refresh; the mine
        // appears when culling first shows the tile.
        if (level) tile.setObj(Object.assign(new MapObj(new MapMineAsset(level)), { tileX: x, tileY: y }));
      }
    }
  }

  /** One ring of cells lies beyond the map. */
  private makeStormGrid(): void {
    for (let y = -1; y <= MapCfg.stormTileH; y++)
      for (let x = -1; x <= MapCfg.stormTileW; x++) this.m_stormList.push(new StormGrid(this.scene, x, y));
  }

  private makeGrassland(): void {
    const area = MapUtils.getArea(GRASS_AREA);
    if (!area) return;
    // The rectangle begins one tile before the area on both axes: an area with x 10 and x2 20 gets
    // the columns 9 to 20.
    const [x0, y0, x1, y1] = [area.x - 1, area.y - 1, area.x2, area.y2];
    // By tile type; the later covers the earlier.
    const rectangles = [
      [x0, y0, x1, y1],
      [x0, y0, x0, y1],
      [x0, y0, x1, y0],
      [x0, y1, x1, y1],
      [x1, y0, x1, y1],
      [x0, y0, x0, y0],
      [x1, y1, x1, y1],
      [x0, y1, x0, y1],
      [x1, y0, x1, y0],
    ];
    // The position in the list is the tile type, which picks the picture and its mirroring in
    // TileGrid, so the rows can't be reordered on their own. The tile at x0, y0 is set to 0, 1, 2
    // and finally 5. Coordinates off the map find no tile and are passed over.
    for (const [type, [fromX, fromY, toX, toY]] of rectangles.entries())
      for (let y = fromY; y <= toY; y++)
        for (let x = fromX; x <= toX; x++) this.tileAt(x, y)?.setTileType(type);
  }

  private cullTiles({ x, y, width, height }: Area): void {
    // Works outwards from the bucket in the middle of the screen. With x 250 and width 1000 the
    // middle is bucket 7 and half the width is 5 buckets, so with the margins the columns -1 to 14
    // are visited.
    const [middleX, middleY] = [Math.floor((x + width / 2) / BUCKET), Math.floor((y + height / 2) / BUCKET)];
    const [across, down] = [Math.ceil(width / 2 / BUCKET), Math.ceil(height / 2 / BUCKET)];
    const before = this.m_gridShowList;
    // The marks are cleared on the old tiles and set on the new ones; an old tile still unmarked
    // afterwards has left the screen.
    for (const tile of before) tile.canSee = false;
    this.m_gridShowList = [];
    for (let dx = -across - Margin.left; dx <= across + Margin.right; dx++) {
      for (let dy = -down - Margin.top; dy <= down + Margin.bottom; dy++) {
        const tile = this.m_gridDic2.get(MapUtils.toPosKey(middleX + dx, middleY + dy));
        if (!tile) continue;
        tile.canSee = true;
        this.m_gridShowList.push(tile);
      }
    }
    // Hiding comes before showing, so that the views given back are with the asset manager when
    // new ones are requested.
    for (const tile of before) if (!tile.canSee) tile.hide();
    for (const tile of this.m_gridShowList) {
      // Tiles already shown are shown again on purpose: this gives a view to an object that was
      // set since the last culling, and changes nothing where the views exist.
      tile.show();
      tile.markTarget();
    }
  }

  private cullAdorns(screen: Area): void {
    const before = this.m_adornShowList;
    for (const adorn of before) adorn.canSee = false;
    // Whole blocks are ruled out first, so a block's box has to enclose its decorations; one that
    // sticks out would be missed while its block is off the screen.
    this.m_adornShowList = this.m_adornTemplates
      .filter(block => intersects(block.bbox, screen))
      .flatMap(block => block.adornList.filter(adorn => intersects(adorn.bbox, screen)));
    for (const adorn of this.m_adornShowList) {
      adorn.canSee = true;
      adorn.recoverUI();
    }
    for (const adorn of before) if (!adorn.canSee) adorn.recycleUI();
  }
}

/** The bottom corner of a tile. */
function bottomOf(x: number, y: number): Pixel {
  const centre = toPixelPos(x, y);
  return { x: centre.x, y: centre.y + MapCfg.halfGridH };
}

function lineBetween(
  from: Pixel,
  to: Pixel,
  { color, width, alpha }: typeof MapCfg.areaLineStyles.safe,
): Shape {
  const line = new Shape({ fill: color });
  line.setSize(MapUtils.distance(from.x, from.y, to.x, to.y), width);
  // The anchor is the middle of the line's starting edge, so the position puts that end on the
  // first point and the rotation swings the line towards the second. From (0, 0) to (30, 40) it is
  // 50 long.
  line.setPivot(0, 0.5, true);
  line.setPosition(from.x, from.y);
  line.rotation = MapUtils.angle(from.x, from.y, to.x, to.y);
  line.alpha = alpha;
  return line;
}
