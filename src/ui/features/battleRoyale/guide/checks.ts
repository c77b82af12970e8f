import { ScreenConfig } from '../../../../core/screenConfig';
import {
  AreaState,
  Camp,
  CastleState,
  canFightTarget,
  getAreaId,
  OUTER_AREA,
  PointType,
  sameTile,
  tileDistance,
} from '../../../../data/config/battleRoyale/rules';
import { TaskGoal, type TaskRow } from '../../../../data/config/battleRoyale/tables';
import { MapEvent } from '../../../../data/nodes/battleRoyale/mapEvent';
import { ResState } from '../../../../data/nodes/battleRoyale/myCastleInfo';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import { clampTile, type Pixel } from '../map/geometry';
import { royaleData } from '../map/mapUtils';
import { type BattleRoyaleScene, CENTRE_MARGIN } from '../map/scene';
import type { TileGrid } from '../map/tileGrid';

export const GuideTrigEventId = {
  event_1001: 1001,
  event_1002: 1002,
  event_1003: 1003,
  event_1004: 1004,
} as const;

const HOLE = 110;
/** A tile that is pointed at lies at least so far inside the screen. */
const SCREEN_MARGIN = 100;
const SECOND_AREA = 2;

/** What a check has found. */
export class BattleRoyaleCheckParam {
  isTrigger = false;
  isCompleted = false;
  /** Whether the lesson's first step points at the place below. */
  needChange = false;
  guideX = 0;
  guideY = 0;
  clipWidth = 0;
  clipHeight = 0;
  /** Whether the map still calls for the lesson, at the same place. */
  isThere = () => true;
  /** Brings a place for the lesson into view, if the player sees none. The next check finds it. */
  showPlace: () => unknown = () => {};

  constructor(readonly trigId = 0) {}

  /** Triggers, if there is a place. */
  pointAt(place: Pixel | undefined): void {
    if (!place) return;
    this.isTrigger = this.needChange = true;
    [this.guideX, this.guideY] = [place.x, place.y];
    this.clipWidth = this.clipHeight = HOLE;
  }
}

/** Tells whether the map calls for one of the four lessons, or the player has no more need of it. */
export class BattleRoyaleGuideIDS {
  private scene?: BattleRoyaleScene;

  setScene(scene: BattleRoyaleScene | undefined): void {
    this.scene = scene;
  }

  trigCheck(trigId: number): BattleRoyaleCheckParam {
    const check = new BattleRoyaleCheckParam(trigId);
    const { scene } = this;
    check.isThere = () => {
      const { isTrigger, guideX, guideY } = this.trigCheck(trigId);
      return isTrigger && guideX === check.guideX && guideY === check.guideY;
    };
    if (!scene) return check;
    const data = royaleData();
    const { myCastle } = data;
    const stands = myCastle.getState() === CastleState.standing;
    const hasMovedIn = getAreaId(myCastle.pos.x, myCastle.pos.y) > OUTER_AREA;
    const nearestFree = (area: number) =>
      nearestTile(scene, tile => tile.area === area && typeOn(tile) === PointType.none);

    if (trigId === GuideTrigEventId.event_1001) {
      check.isCompleted = stands;
      if (data.isCanCreateBase) check.pointAt(nearestFree(OUTER_AREA));
    } else if (!stands) return check;
    else if (trigId === GuideTrigEventId.event_1002) {
      check.isCompleted = hasMovedIn || data.guide.isDispatched;
      if (check.isCompleted || !myCastle.hasIdleTeam) return check;
      const placeOf = ({ tileX: x, tileY: y }: TileGrid) => ({ x, y });
      const fits = (tile: TileGrid) =>
        tile.area === OUTER_AREA &&
        typeOn(tile) === PointType.mine &&
        canFightTarget(myCastle.pos, placeOf(tile));
      check.pointAt(nearestTile(scene, fits));
      // Who looks at his castle sees no mine from many places.
      if (!check.isTrigger && nearestTile(scene, tile => sameTile(myCastle.pos, placeOf(tile))))
        check.showPlace = () => showNearest(scene, fits);
    } else if (trigId === GuideTrigEventId.event_1003) {
      check.isCompleted = myCastle.isDefMyCastle;
      check.isTrigger = !check.isCompleted && myCastle.hasIdleTeam && data.isAttackCastle;
    } else if (
      trigId === GuideTrigEventId.event_1004 &&
      data.getAreaState(SECOND_AREA) !== AreaState.locked
    ) {
      check.isCompleted = hasMovedIn;
      if (!hasMovedIn && myCastle.getResState() === ResState.ready) check.pointAt(nearestFree(SECOND_AREA));
    }
    return check;
  }
}

/** Finds on the map what a task asks for. */
export class BattleRoyaleTaskGuideChecker {
  private scene?: BattleRoyaleScene;

  setScene(scene: BattleRoyaleScene | undefined): void {
    this.scene = scene;
  }

  getParam({ q_type }: TaskRow): BattleRoyaleCheckParam {
    const check = new BattleRoyaleCheckParam();
    const { scene } = this;
    if (!scene || !royaleData().myCastle.getMapMyCastle()) return check;
    const fits = (tile: TileGrid) => typeOn(tile) === targetOfGoal[q_type] && !isFriendly(tile);
    const target = showNearest(scene, fits);
    if (!target) return check;
    check.pointAt(scene.toScreenPos(target.pixelX, target.pixelY));
    check.isThere = () => fits(target);
    return check;
  }
}

const targetOfGoal: Readonly<Record<number, number>> = {
  [TaskGoal.mined]: PointType.mine,
  [TaskGoal.kills]: PointType.rogue,
  [TaskGoal.plundered]: PointType.castle,
};

const typeOn = (tile: TileGrid): number => tile.getObj()?.type ?? PointType.none;

function isFriendly(tile: TileGrid): boolean {
  const asset = tile.getObj()?.asset;
  return asset?.type === PointType.castle && asset.campType !== Camp.other;
}

/**
 * Brings the fitting tile that is nearest to the player's castle into the middle of the screen. Those at the edge of the
 * map can't come there.
 */
function showNearest(scene: BattleRoyaleScene, fits: (tile: TileGrid) => boolean): TileGrid | undefined {
  const home = royaleData().myCastle.pos;
  const distance = (tile: TileGrid) => tileDistance(home, { x: tile.tileX, y: tile.tileY });
  const isInside = ({ tileX: x, tileY: y }: TileGrid) =>
    sameTile({ x, y }, clampTile({ x, y }, CENTRE_MARGIN));
  const [target] = scene
    .getTileGridList()
    .filter(tile => isInside(tile) && fits(tile))
    .sort((a, b) => distance(a) - distance(b));
  if (target) MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, target.tileX, target.tileY);
  return target;
}

/** The place on the screen of the fitting tile that is nearest to its middle, if that lies well inside. */
function nearestTile(scene: BattleRoyaleScene, fits: (tile: TileGrid) => boolean): Pixel | undefined {
  const middle = { x: ScreenConfig.WINDOW_WIDTH / 2, y: ScreenConfig.WINDOW_HIGHT / 2 };
  const distance = ({ x, y }: Pixel) => Math.hypot(x - middle.x, y - middle.y);
  return scene
    .getTileGridList()
    .filter(fits)
    .map(tile => scene.toScreenPos(tile.pixelX, tile.pixelY))
    .filter(place => distance(place) + SCREEN_MARGIN <= Math.min(middle.x, middle.y))
    .sort((a, b) => distance(a) - distance(b))[0];
}
