/*
 * Keeps the road and the buildings beside it streaming towards the viewer. Both classes fill the
 * scene at once from a table of first places, then on each update move and resize what is there,
 * dispose of what has gone too far down, and add new pieces at the far end at a fixed interval.
 * Speed and size come from the perspective helpers and depend on y alone, so a piece needs no
 * state besides its position.
 */
import { commonPictureUrl, pictureUrl } from '../breakThoughUtils';
import { make, type RunPart, type Scene } from './parts';
import { MIDDLE, road, roadside } from './perspective';

/** Where strips lie at first, from the nearest on. */
const STRIPS = [
  1625, 1501, 1377, 1277, 1182, 1097, 1027, 937, 875, 808, 746, 685, 630, 579, 530, 484, 441, 401, 365, 329,
  296, 266, 237, 211, 185, 162, 140, 120, 100, 82, 65, 50, 35, 21, 8, -4, -15, -26, -36, -45, -54, -62, -69,
  -77, -83, -89, -95, -101, -106, -111, -115, -119, -123, -127, -131,
];
const STRIP = { every: 100, lastY: 1800 };

/** The same for the pairs of buildings. */
const BUILDINGS = [
  { left: -920, right: 1644, y: 1217 },
  { left: -322, right: 1046, y: 500 },
  { left: -52, right: 776, y: 175 },
  { left: 70, right: 654, y: 29 },
  { left: 125, right: 599, y: -37 },
];
const NEW_BUILDINGS = { left: 128, right: 596, y: roadside.farY };
const BUILDING = { every: 1000, lastY: 1200, nearLeft: -121 };
/**
 * How far a building sinks for each pixel it moves sideways: 299 / 249, about 1.2. It keeps the
 * buildings on a straight line from the far end to the near one.
 */
const SLOPE = (roadside.nearY - roadside.farY) / (NEW_BUILDINGS.left - BUILDING.nearLeft);

/** The strips of the road. */
export class BreakThroughRoadAnim {
  private readonly strips = new Set<RunPart<'BreakThroughRoad'>>();
  private elapsed = 0;
  private added = 0;

  constructor(private readonly scene: Scene) {
    // From the farthest to the nearest, so that among these the nearer strips are drawn on top.
    // The index still counts from the nearest, and its parity picks the look.
    for (const [i, y] of [...STRIPS.entries()].reverse()) this.lay(y, i);
  }

  updateRoad(delta: number) {
    for (const strip of this.strips) {
      strip.y += road.stepAt(strip.y, delta);
      if (strip.y <= STRIP.lastY) strip.setSize(...road.sizeAt(strip.y));
      else {
        // Deleting the current entry while walking a Set is well defined and skips none of the
        // others.
        this.strips.delete(strip);
        strip.dispose();
      }
    }
    this.elapsed += delta;
    if (this.elapsed <= STRIP.every) return;
    // The rest is carried over, so the interval holds on average at any frame rate: with frames of
    // 30 ms a strip comes at 120 ms and 20 ms remain for the next. One call adds one strip at
    // most.
    this.elapsed -= STRIP.every;
    this.lay(road.farY, this.added++);
  }

  destroy() {
    for (const strip of this.strips) strip.dispose();
    this.strips.clear();
  }

  private lay(y: number, index: number) {
    const strip = this.scene.m_roadNode.add(make('BreakThroughRoad'));
    const look = index % 2;
    strip.m_road0.visible = look === 0;
    strip.m_road1.visible = look === 1;
    (look ? strip.m_road1 : strip.m_road0).url = pictureUrl(`cf_road${look}.png`);
    strip.setPivot(0.5, 0, true);
    strip.setPosition(MIDDLE, y);
    strip.setSize(...road.sizeAt(y));
    this.strips.add(strip);
  }
}

/** The buildings on both sides. Those on the right are mirrored. */
export class BreakThroughTreeAnim {
  private readonly buildings = new Set<RunPart<'BreakThroughTree'>>();
  private elapsed = 0;

  constructor(private readonly scene: Scene) {
    for (const pair of BUILDINGS) this.raise(pair);
  }

  updateTree(delta: number) {
    for (const building of this.buildings) {
      const step = roadside.stepAt(building.y, delta);
      // `scaleX` is 1 on the left and -1 on the right, so one formula drives both sides outwards.
      // A step of 1 takes the left building from 128 to 127 and the right one from 596 to 597, and
      // both about 1.2 down.
      building.setPosition(building.x - step * building.scaleX, building.y + step * SLOPE);
      if (building.y <= BUILDING.lastY) building.setSize(...roadside.sizeAt(building.y));
      else {
        this.buildings.delete(building);
        building.dispose();
      }
    }
    this.elapsed += delta;
    if (this.elapsed <= BUILDING.every) return;
    this.elapsed -= BUILDING.every;
    this.raise(NEW_BUILDINGS);
  }

  destroy() {
    for (const building of this.buildings) building.dispose();
    this.buildings.clear();
  }

  /** Behind all that stand already. */
  private raise({ left, right, y }: typeof NEW_BUILDINGS) {
    for (const x of [left, right]) {
      const building = this.scene.m_treeNode.add(make('BreakThroughTree'), 0);
      building.m_tree.url = commonPictureUrl('cf_build.png');
      building.scaleX = x === left ? 1 : -1;
      building.setPosition(x, y);
      building.setSize(...roadside.sizeAt(y));
      this.buildings.add(building);
    }
  }
}
