import { PointXZ } from '../../d3/core/pointXZ';
import { Component } from '../../framework/gamelib/behaviorObject';
import type { BaseFight } from '../base/baseFight';
import { AJFindRoad } from '../rules/movement/ajFindRoad';
import { FindWayMapData } from '../rules/movement/findWayMapData';

/** Heights by whole x and whole z. */
export type HeightMap = ReadonlyMap<number, ReadonlyMap<number, number>>;

/** How near to a moving obstacle nobody goes. */
const OBSTACLE_RADIUS = 2;
/** What stands on raised ground is lifted by this on top. */
const HEIGHT_LIFT = 0.5;

/** Where one can walk on a fight's map, and by which way. */
export class FightMapManager extends Component {
  isDeleted = false;
  private readonly grid = new FindWayMapData();
  private readonly finder = new AJFindRoad();
  private colliderPoints: PointXZ[] = [];
  private heights: HeightMap | null = null;

  constructor(private readonly fight: Pick<BaseFight, 'onIsDyMapCollider'>) {
    super('FightMapManager');
  }

  setMapRoadData(width: number, height: number, originX: number, originY: number, cellSize: number) {
    this.grid.setMapData(width, height, originX, originY, cellSize);
  }

  getMapRoadData(): FindWayMapData {
    return this.grid;
  }

  setBlockCellXY(column: number, row: number, blocked: boolean) {
    this.grid.setBlock(column, row, blocked);
  }

  setBlockMapXY(x: number, z: number, blocked: boolean) {
    const { m_x, m_y } = this.grid.map2Cell(x, z);
    this.grid.setBlock(m_x, m_y, blocked);
  }

  setBlockIdx(index: number, blocked: boolean) {
    this.grid.setBlockIdx(index, blocked);
  }

  isMapPointBlock(x: number, z: number): boolean {
    return this.grid.isBlockWithPixel(x, z);
  }

  isDyMapPointBlock(x: number, z: number): boolean {
    return this.fight.onIsDyMapCollider(x, z, OBSTACLE_RADIUS);
  }

  /** Looks at the line in half steps along its longer axis. The start is never looked at, the end only going down. */
  pathHaveBlock(x1: number, z1: number, x2: number, z2: number): boolean {
    const dx = x2 - x1;
    const dz = z2 - z1;
    const alongX = Math.abs(dx) > Math.abs(dz);
    const from = alongX ? x1 : z1;
    const to = alongX ? x2 : z2;
    if (from === to || !Number.isFinite(to - from)) return false;
    const step = Math.sign(to - from) * 0.5 * this.grid.getStepLen();
    for (let at = from + step; step > 0 ? at < to : at >= to; at += step) {
      const x = alongX ? at : ((at - z1) * dx) / dz + x1;
      const z = alongX ? ((at - x1) * dz) / dx + z1 : at;
      if (this.isMapPointBlock(x, z)) return true;
    }
    return false;
  }

  canReach(x1: number, z1: number, x2: number, z2: number): boolean {
    return this.grid.canreachCorner(...this.cells(x1, z1, x2, z2));
  }

  /** How far one gets on the straight way to a goal. */
  lastOK(x1: number, z1: number, x2: number, z2: number): PointXZ {
    const last = this.grid.lastOK(...this.cells(x1, z1, x2, z2));
    if (last) return new PointXZ(last.m_x, last.m_y);
    return this.isMapPointBlock(x2, z2) ? new PointXZ(x1, z1) : new PointXZ(x2, z2);
  }

  /** The points to walk, the last being the goal itself; null when there is no way. */
  search(fromX: number, fromZ: number, toX: number, toZ: number, useRoads: boolean): PointXZ[] | null {
    if (Number.isNaN(toX) || Number.isNaN(toZ)) return null;
    const goal = new PointXZ(toX, toZ);
    if (!useRoads || !this.pathHaveBlock(fromX, fromZ, toX, toZ)) return [goal];
    const road = this.finder.search(...this.cells(fromX, fromZ, toX, toZ), this.grid);
    if (!road) return null;
    const between = road.slice(0, -1).map(cell => this.grid.cellPoint2Map(cell));
    return [...between.map(({ m_x, m_y }) => new PointXZ(m_x, m_y)), goal];
  }

  /** The outline of the map, as x0, z0, x1, z1 and so on. */
  setMapCollisionData(outline: readonly number[] | null | undefined) {
    if (!outline) return;
    this.colliderPoints = Array.from(
      { length: Math.floor(outline.length / 2) },
      (_, i) => new PointXZ(outline[2 * i], outline[2 * i + 1]),
    );
  }

  getMapColliderPoint(): readonly PointXZ[] {
    return this.colliderPoints;
  }

  setMapHeightMap(heights: HeightMap | null) {
    this.heights = heights;
  }

  getMapHeightMap(): HeightMap | null {
    return this.heights;
  }

  getMapHeight(x: number, z: number): number {
    const height = this.heights?.get(Math.floor(x))?.get(Math.floor(z));
    return height ? height + HEIGHT_LIFT : 0;
  }

  /** The height between the four whole points around a place. */
  getH(x: number, z: number): number {
    const x0 = Math.floor(x);
    const z0 = Math.floor(z);
    const across = (at: number) =>
      this.getMapHeight(x0, at) * (1 - (x - x0)) + this.getMapHeight(x0 + 1, at) * (x - x0);
    return across(z0) * (1 - (z - z0)) + across(z0 + 1) * (z - z0);
  }

  override onComponentDelete() {
    this.isDeleted = true;
  }

  private cells(x1: number, z1: number, x2: number, z2: number) {
    const from = this.grid.map2Cell(x1, z1);
    const to = this.grid.map2Cell(x2, z2);
    return [from.m_x, from.m_y, to.m_x, to.m_y] as const;
  }
}
