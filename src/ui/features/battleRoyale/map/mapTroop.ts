/*
 * Moves a troop along a straight line by server time and shrinks the arrow that leads to its
 * target. init takes the server's data, places the troop and fetches views if it can be seen. From
 * then on update adds the elapsed time to its own copy of the server clock, which syncServerTime
 * sets right again. Position, arrow length and visibility are kept even without views, so
 * recoverUI can build the right picture at any moment. recycleUI lends the views back to the
 * pools, whereas dispose destroys them.
 */
import { Camp } from '../../../../data/config/battleRoyale/rules';
import { GameUtils } from '../../../../framework/utils/gameUtils';
import type { Area } from '../../../../platform/box';
import { clock } from '../../../../platform/clock';
import type { TroopInMapBean } from '../../../../protocol/battleRoyale';
import { centreOf } from './geometry';
import { MapAssetMgr } from './mapAssetMgr';
import { MapCfg } from './mapCfg';
import { MapUtils } from './mapUtils';
import type { BattleRoyaleScene } from './scene';
import { putOn, type ViewOf } from './views';

/** So long does a troop that was seen count as seen. */
const SEEN_TIME = 10_000;
const FRAMES_PER_MEASURE = 10;
const ARROW_GAP = 30;
const START_RADIUS = 10;
const colours: Readonly<Record<number, string>> = {
  [Camp.own]: 'green',
  [Camp.guild]: 'blue',
  [Camp.other]: 'red',
};

export interface TroopAsset {
  troopBean: TroopInMapBean;
}

/** A troop that marches in a straight line, with the arrow to its target. Its times are the server's. */
export class MapTroop {
  id = '';
  /** The camp of its owner. */
  type: number = Camp.none;
  startX = 0;
  startY = 0;
  targetX = 0;
  targetY = 0;
  /** Not a number until it is placed, so that a new troop lies beyond no edge. */
  curX = NaN;
  curY = NaN;
  startTime = 0;
  endTime = 0;
  /** False while it fights at its target. */
  visible = true;
  appearPlayed = false;
  fightPlayed = false;
  private faceDir = MapUtils.clacDirAndScaleX(0);
  private pathRot = 0;
  private pathLen = 0;
  private totalTime = 0;
  private curTime = 0;
  private canSee = false;
  private checkTime = 0;
  private pathUI?: ViewOf<'MapPathCom'>;
  private heroUI?: ViewOf<'MapHeroCom'>;

  constructor(
    private readonly scene: BattleRoyaleScene,
    public asset: TroopAsset,
  ) {}

  /** Also when the server has changed the march. */
  init(asset = this.asset): void {
    // The views are set up for one way, so a troop that turns round takes new ones.
    this.recycleUI();
    // The old views had to go back before this point, since type and faceDir, which change below,
    // are the keys of their pools.
    this.asset = asset;
    const { troopId, castleId, beginPoint, targetPoint, beginTime, endTime } = asset.troopBean;
    this.id = String(troopId);
    this.type = MapUtils.checkCampType(castleId);
    ({ x: this.startX, y: this.startY } = centreOf(beginPoint));
    ({ x: this.targetX, y: this.targetY } = centreOf(targetPoint));
    const angle = MapUtils.angle(this.startX, this.startY, this.targetX, this.targetY);
    this.faceDir = MapUtils.clacDirAndScaleX(angle);
    // The arrow is anchored at the target and reaches back to the troop, so it is turned half a
    // circle: an angle of 270 becomes 90.
    this.pathRot = (angle + 180) % 360;
    this.startTime = Number(beginTime);
    this.endTime = Number(endTime);
    this.totalTime = this.endTime - this.startTime;
    this.syncServerTime();
    this.checkTime = clock.now;

    // This runs before the troop is placed. A new troop still has NaN as its position, every
    // comparison with it is false, and so it counts as seen.
    const isSeen = this.checkCanSee();
    // No time passes, but this sets the position that measurePath and recoverUI need next.
    this.update(0);
    this.measurePath();
    if (isSeen) this.recoverUI();
    this.heroUI?.m_t0.play();
  }

  checkCanSee(screen: Area = this.scene.getScreenRect()): boolean {
    // A sighting holds for SEEN_TIME without being renewed: a troop found on the screen at second
    // 0 that leaves at second 4 counts as seen until second 10, when it is tested again.
    if (this.canSee && clock.now - this.checkTime < SEEN_TIME) return true;
    const { curX, curY, targetX, targetY } = this;
    this.checkTime = clock.now;
    // The test takes the box around the rest of the way, not just the troop, because the arrow may
    // cross the screen while the troop is outside it.
    this.canSee = !(
      Math.max(curX, targetX) < screen.x ||
      Math.min(curX, targetX) >= screen.x + screen.width ||
      Math.max(curY, targetY) < screen.y ||
      Math.min(curY, targetY) >= screen.y + screen.height
    );
    return this.canSee;
  }

  recoverUI(): void {
    if (this.pathUI || this.heroUI) return;
    const { uiPkgPath } = MapCfg;
    const colour = colours[this.type];
    const path = (this.pathUI = MapAssetMgr.inst.allocPathUI(this.type));
    putOn(this.scene.layerPath, path, { x: this.targetX, y: this.targetY });
    path.rotation = this.pathRot;
    if (colour) path.m_img.url = `${uiPkgPath}cs_jt_${colour}`;
    // The length was kept while there was no view, and this applies it and also decides whether
    // the arrow shows.
    this.setPathLength(this.pathLen);

    const hero = (this.heroUI = MapAssetMgr.inst.allocHeroUI(this.faceDir.dirAngle));
    putOn(this.scene.layerAnim, hero, { x: this.curX, y: this.curY });
    hero.visible = this.visible;
    hero.scaleX = this.faceDir.scaleX;
    hero.m_hero.url = `${uiPkgPath}hero_walk_${this.faceDir.dirAngle}`;
    hero.m_shadow.visible = !!colour;
    if (colour) hero.m_shadow.url = `${uiPkgPath}cs_c_${colour}`;
  }

  recycleUI(): void {
    // Both views are taken and returned as a pair, so a second call finds nothing to do.
    if (!this.pathUI || !this.heroUI) return;
    MapAssetMgr.inst.freePathUI(this.type, this.pathUI);
    MapAssetMgr.inst.freeHeroUI(this.faceDir.dirAngle, this.heroUI);
    this.pathUI = this.heroUI = undefined;
  }

  syncServerTime(): void {
    this.curTime = GameUtils.ServerTime;
  }

  update(elapsed: number): void {
    this.curTime += elapsed;
    // From 1000 to 5000, a time of 2000 gives 1000 / 4000 = 0.25. Before the start the maximum
    // keeps it at 0. A march of no duration gives NaN or Infinity, neither of which is below 1, so
    // the troop stands at its target.
    const progress = Math.max(0, this.curTime - this.startTime) / this.totalTime;
    if (progress < 1) {
      const { startX, startY, targetX, targetY } = this;
      this.setHeroXY(startX + (targetX - startX) * progress, startY + (targetY - startY) * progress);
      // The troop moves with every update, but its arrow is measured only on each tenth frame.
      if (clock.frame % FRAMES_PER_MEASURE === 0) this.measurePath();
    } else {
      this.setHeroXY(this.targetX, this.targetY);
      this.setPathLength(0);
    }
  }

  setHeroXY(x: number, y: number): void {
    this.curX = x;
    this.curY = y;
    this.heroUI?.setPosition(x, y);
  }

  setPathLength(length: number): void {
    this.pathLen = length;
    const path = this.pathUI;
    if (!path) return;
    path.width = length;
    // The image stops ARROW_GAP short of the full length: 100 leaves 70. At 30 or less the arrow
    // is hidden altogether.
    path.m_img.width = Math.max(length - ARROW_GAP, 0);
    path.visible = this.visible && length > ARROW_GAP;
  }

  hideOnStartFight(): void {
    this.visible = false;
    // The flag alone changes nothing on the screen, so views that exist now are hidden here. Those
    // fetched during the fight read the flag in recoverUI.
    if (this.pathUI) this.pathUI.visible = false;
    if (this.heroUI) this.heroUI.visible = false;
  }

  showOnEndFight(): void {
    this.visible = true;
    // The arrow is shown again only if enough of the way is left, so a troop at its target gets
    // none.
    this.setPathLength(this.pathLen);
    if (!this.heroUI) return;
    this.heroUI.visible = true;
    this.heroUI.m_hero.alpha = 0;
    this.heroUI.m_t0.play();
  }

  /**
   * Squares are compared to save a root: 6 and 7 pixels from the start give 85, which is below
   * 100, but 6 and 8 give exactly 100 and are too far. An unplaced troop gives NaN and so false.
   */
  needPlayAppear(): boolean {
    return (
      !this.appearPlayed &&
      MapUtils.distNoSqrt(this.curX, this.curY, this.startX, this.startY) < START_RADIUS ** 2
    );
  }

  needPlayFight(): boolean {
    return !this.fightPlayed;
  }

  dispose(): void {
    this.pathUI?.dispose();
    this.heroUI?.dispose();
    this.pathUI = this.heroUI = undefined;
  }

  private measurePath(): void {
    this.setPathLength(MapUtils.distance(this.curX, this.curY, this.targetX, this.targetY));
  }
}
