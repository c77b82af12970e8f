/*
 * Holds the scrolling map with its layers and everything that stands or moves on it. Objects
 * belong to the tiles of the terrain, while troops, mining markers and animations are kept in maps
 * by id. The controller, the drag bound and the two small maps are given the scene and work
 * through its methods. `onDisplay` connects listeners and starts a frame loop, whose `update`
 * drives all moving parts by the time elapsed. `onRemove` disconnects them and empties the map.
 */
import { ScreenConfig } from '../../../../core/screenConfig';
import { areas, Camp, PointType, sameTile, type Tile } from '../../../../data/config/battleRoyale/rules';
import { MapEvent } from '../../../../data/nodes/battleRoyale/mapEvent';
import { Message } from '../../../../framework/message';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import { randomNum } from '../../../../framework/utils/text';
import type { Area } from '../../../../platform/box';
import { clock } from '../../../../platform/clock';
import { DisplayNode, stage } from '../../../../platform/node';
import { BattleRoyaleD3 } from '../battleRoyaleD3';
import * as geometry from './geometry';
import { LogicController } from './logicController';
import { EffectAnim, type MapAnim, RobGoldAnim, TweenAnim } from './mapAnims';
import { MapAssetMgr } from './mapAssetMgr';
import { MapCfg } from './mapCfg';
import { MapDragBound } from './mapDragBound';
import type { MapObj } from './mapObj';
import type { MapTroop } from './mapTroop';
import { MapUtils } from './mapUtils';
import { MiniMap } from './miniMap';
import type { FriendMiningTask, MiningTask } from './miningTask';
import { NanoMap } from './nanoMap';
import { Terrain } from './terrain';
import type { TileGrid } from './tileGrid';
import type { ViewOf } from './views';

type Pixel = geometry.Pixel;

/** The view is centred no nearer to the edge than so many tiles. */
export const CENTRE_MARGIN = 4;
const FRAMES_PER_NANO_MAP = 3;

/** The small view that replays the player's attacks. It raises `END_MINI_FIGHT` with each record that it has shown. */
export interface MiniFight {
  readonly isPlayingRecord: boolean;
}

/** The scrolling map of the battle royale, and all that is drawn on it. */
export class BattleRoyaleScene {
  readonly layerGrid: DisplayNode;
  readonly layerAdorn: DisplayNode;
  readonly layerAdorn2: DisplayNode;
  readonly layerObj: DisplayNode;
  readonly layerPath: DisplayNode;
  readonly layerAnim: DisplayNode;
  readonly layerInfo: DisplayNode;
  readonly layerStorm: DisplayNode;
  readonly ctrl: LogicController;
  readonly dragBound: MapDragBound;
  readonly nanoMap: NanoMap;
  readonly miniMap: MiniMap;
  miniFight?: MiniFight;
  /** The highest area under the storm. */
  dangerArea = 0;

  readonly toPixelPos = geometry.toPixelPos;
  readonly toTilePos = geometry.toTilePos;
  readonly toStormPos = geometry.toStormPos;

  private readonly terrain: Terrain;
  private readonly m_troopDict = new Map<string, MapTroop>();
  /** The player's own among them. */
  private readonly ownTroops = new Set<MapTroop>();
  /**
   * By the index of the team, while the friends' markers below go by the id of the mine.
   */
  private readonly m_miningDict = new Map<number, MiningTask>();
  private readonly m_friendMiningDict = new Map<bigint, FriendMiningTask>();
  private readonly m_animList = new Map<number, MapAnim>();
  private readonly d3Ctrls = new Map<DisplayNode, BattleRoyaleD3>();
  private _lastUpdateTime = clock.now;

  constructor(readonly view: ViewOf<'BattleRoyaleMap'>) {
    // Comes before the small maps are made, since their projections read sizes from `MapCfg` at
    // once.
    MapCfg.init();
    // This and the next three get a scene that has no layers yet, so their constructors may keep
    // it but not draw on it.
    this.ctrl = new LogicController(this);
    this.dragBound = new MapDragBound(this);
    this.nanoMap = new NanoMap(this);
    this.miniMap = new MiniMap(this);

    const content = view.m_mapLayer;
    for (const part of [content, content.m_bgMap]) part.setSize(geometry.mapPixelW(), geometry.mapPixelH());
    content.m_bgMap.on(
      'click',
      click => MsgDispatcher.Instance.sendEvent(MapEvent.CLICK_TILE, this.tileUnder(click)),
      this,
    );

    // The layers take no touches, so a tap passes through them to the background, which reports
    // the tile. Each is added on top of the one before, so the order below is the order of
    // drawing, with the storm in front.
    const layer = () => content.add(Object.assign(new DisplayNode(), { touchable: false }));
    this.layerGrid = layer();
    this.layerAdorn = layer();
    this.layerAdorn2 = layer();
    this.layerObj = layer();
    this.layerPath = layer();
    this.layerAnim = layer();
    this.layerInfo = layer();
    this.layerStorm = layer();

    // Needs the layers, so it can't move up to the other helpers.
    this.terrain = new Terrain(this);
    this.dragBound.init();
    this.locateToCentre(0, 0);
    this.preloadEffects();
  }

  onDisplay(): void {
    MsgDispatcher.Instance.addListener(Message.STAGE_RESIZE, this, this.onResize);
    // Called once by hand, because the window may have changed size while the map wasn't
    // listening.
    this.onResize();
    stage.on('visibilitychange', () => this.syncServerTime(), this);
    this.dragBound.onDisplay();
    // Comes before the events below, so that the controller can hear them.
    this.ctrl.addListeners();
    MsgDispatcher.Instance.sendEvent(MapEvent.MAP_VIEW_SYNC);
    MsgDispatcher.Instance.sendEvent(MapEvent.NEXT_STAGE, MapUtils.getStageId());
    for (const team of MapUtils.getMyTeamInfos()) this.ctrl.syncTask(team);
    // A player without a castle on the map begins somewhere in the outer ring.
    const { x, y } = MapUtils.getMyCastleBean()?.point ?? anyOuterCorner();
    MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, x, y);
    // Otherwise the first frame would count all the time since the scene was built as elapsed.
    this._lastUpdateTime = clock.now;
    clock.frameLoop(1, this, this.onFrame);
    this.ctrl.playBGM();
  }

  onRemove(): void {
    MsgDispatcher.Instance.removeListener(Message.STAGE_RESIZE, this, this.onResize);
    // Takes off the listener for visibility, which was added with the scene as its owner.
    stage.offOwner(this);
    this.ctrl.removeListeners();
    // Stops the frame loop before the map is emptied.
    clock.clearAll(this);
    this.clear();
  }

  update(elapsed: number): void {
    // Runs first, so that the rectangle taken next holds this frame's scroll position.
    this.dragBound.update();
    const screen = this.getScreenRect();
    for (const troop of this.m_troopDict.values()) {
      if (troop.checkCanSee(screen)) troop.recoverUI();
      else troop.recycleUI();
      // Troops out of sight give up their views but are still updated, so they are in the right
      // place when they come back into sight.
      troop.update(elapsed);
    }
    for (const mining of this.m_miningDict.values()) {
      mining.update(elapsed);
      // Ending a task may take it out of the map during this loop, which a `Map` allows.
      if (mining.complete) this.ctrl.endMining(mining.troopIdx);
    }
    this.updateAnimList();
    this.miniMap.update();
    // The nano map goes over all castles each time, so it is refreshed at every third frame only.
    if (clock.frame % FRAMES_PER_NANO_MAP === 0) this.nanoMap.update();
  }

  /** Empties the map of all but its mines, and these of what the server has told of them. */
  clear(): void {
    this.nanoMap.clear();
    this.miniMap.clear();
    this.terrain.clearStorm();
    this.ctrl.clearFightRelate(true);
    for (const id of this.m_animList.keys()) this.stopAnim(id);
    for (const team of this.m_miningDict.keys()) this.delMining(team)?.dispose();
    for (const mine of this.m_friendMiningDict.keys()) this.delFriendMining(mine)?.dispose();
    // Goes through `delTroop`, not through the map alone, so that `ownTroops` is emptied with it.
    for (const id of this.m_troopDict.keys()) this.delTroop(id)?.dispose();
    for (const tile of this.terrain.tiles) {
      const asset = tile.getObj()?.asset;
      // The mine stays on its tile and loses only its record, while objects of other types leave
      // the tile.
      if (asset?.type === PointType.mine) asset.mineBean = undefined;
      else tile.setObj(undefined);
    }
    this.terrain.hide();
    MapAssetMgr.inst.clear();
  }

  setDangerArea(area: number): void {
    // If the storm covers fewer areas than before, what is drawn of it is too much and must go
    // first. When it grows, the drawing can stay.
    if (area < this.dangerArea) this.terrain.clearStorm();
    this.dangerArea = area;
    this.terrain.makeAreaLines(area);
    this.miniMap.showStorm();
    // Culls again at once, since the new area changes what has to be drawn even if nobody scrolls.
    this.clacViewPort();
  }

  // The view

  clacViewPort(): void {
    this.terrain.cull(this.getScreenRect(), this.dangerArea);
  }

  getScrollPos(): Pixel {
    const { posX, posY } = this.view.scrollPane;
    return { x: posX, y: posY };
  }

  getScreenRect(): Area {
    return { ...this.getScrollPos(), width: ScreenConfig.WINDOW_WIDTH, height: ScreenConfig.WINDOW_HIGHT };
  }

  toScreenPos(x: number, y: number): Pixel {
    return this.view.m_mapLayer.localToStage(x, y);
  }

  /** Puts this pixel into the upper left corner. */
  scrollTo(x: number, y: number): void {
    this.view.scrollPane.setPos(x, y);
    this.dragBound.fixLocation();
  }

  screenCentreToTilePos(): Tile {
    const { x, y, width, height } = this.getScreenRect();
    // Scrolled to 1000 with a window 750 wide, the middle is at 1375.
    return geometry.toTilePos(x + width / 2, y + height / 2);
  }

  /** Gives the tile that is in the middle now. */
  locateToCentre(x: number, y: number): Tile {
    // Inertia left from a drag would carry the view on, away from the tile.
    this.dragBound.stopInertia();
    // Near the edge the tile is moved inwards, so the one returned may differ from the one asked
    // for.
    const tile = geometry.clampTile({ x, y }, CENTRE_MARGIN);
    const centre = geometry.centreOf(tile);
    this.scrollTo(centre.x - this.view.width / 2, centre.y - this.view.height / 2);
    return tile;
  }

  // Objects

  getTileGridList(): TileGrid[] {
    return this.terrain.tiles;
  }

  getObj(x: number, y: number): MapObj | undefined {
    return this.terrain.tileAt(x, y)?.getObj();
  }

  addObj(obj: MapObj, x: number, y: number): void {
    // Off the map nothing happens at all: `?.` skips the argument too, so the object keeps its old
    // coordinates.
    this.terrain.tileAt(x, y)?.setObj(Object.assign(obj, { tileX: x, tileY: y }));
  }

  delObj(x: number, y: number): void {
    this.terrain.tileAt(x, y)?.setObj(undefined);
  }

  checkObjIsTarget({ tileX: x, tileY: y }: MapObj): boolean {
    for (const { asset } of this.ownTroops)
      if (!asset.troopBean.isReturn && sameTile(asset.troopBean.targetPoint, { x, y })) return true;
    return false;
  }

  markTarget({ x, y }: Tile): void {
    this.terrain.tileAt(x, y)?.markTarget();
  }

  // Troops and mining. Who takes one off the scene disposes of it.

  addTroop(troop: MapTroop): void {
    this.m_troopDict.set(troop.id, troop);
    // The second set spares `checkObjIsTarget` a walk over everybody's troops. Both must change
    // together, here and in `delTroop`.
    if (troop.type === Camp.own) this.ownTroops.add(troop);
  }

  getTroop(id: string): MapTroop | undefined {
    return this.m_troopDict.get(id);
  }

  delTroop(id: string): MapTroop | undefined {
    const troop = takeOut(this.m_troopDict, id);
    if (troop) this.ownTroops.delete(troop);
    return troop;
  }

  addMining(mining: MiningTask): void {
    // The key is read now, so `init` must have set the team before.
    this.m_miningDict.set(mining.troopIdx, mining);
    mining.addToScene();
  }

  getMining(team: number): MiningTask | undefined {
    return this.m_miningDict.get(team);
  }

  delMining(team: number): MiningTask | undefined {
    // Takes the marker off the layer but leaves it intact, so the caller can still use it or
    // dispose of it. Without a marker for the team the result is undefined.
    this.m_miningDict.get(team)?.removeFromScene();
    return takeOut(this.m_miningDict, team);
  }

  addFriendMining(mining: FriendMiningTask): void {
    this.m_friendMiningDict.set(mining.mineId, mining);
    mining.addToScene();
  }

  delFriendMining(mineId: bigint): FriendMiningTask | undefined {
    this.m_friendMiningDict.get(mineId)?.removeFromScene();
    return takeOut(this.m_friendMiningDict, mineId);
  }

  // Animations

  playEffect(name: string, x: number, y: number, duration = 0, layer = this.layerAnim): EffectAnim {
    return this.start(new EffectAnim(this, layer), name, { x, y }, duration);
  }

  playTween(name: string, x: number, y: number, duration: number, layer: DisplayNode): TweenAnim {
    return this.start(new TweenAnim(this, layer), name, { x, y }, duration);
  }

  playRobGold(amount: number, x: number, y: number, duration: number, layer: DisplayNode): RobGoldAnim {
    const anim = new RobGoldAnim(this, layer);
    // Must come before `start`, which plays the animation at once.
    anim.setValue(amount);
    return this.start(anim, '', { x, y }, duration);
  }

  stopAnim(id: number): void {
    // An id that has already gone is ignored, so stopping twice does no harm.
    takeOut(this.m_animList, id)?.dispose();
  }

  getLayerD3Ctrl(layer: DisplayNode): BattleRoyaleD3 {
    // One controller for each layer, made when first asked for and then kept, so that `onResize`
    // reaches them all.
    if (!this.d3Ctrls.has(layer)) this.d3Ctrls.set(layer, new BattleRoyaleD3(layer));
    return this.d3Ctrls.get(layer)!;
  }

  private start<Anim extends MapAnim>(anim: Anim, name: string, { x, y }: Pixel, duration: number): Anim {
    anim.play(name, x, y, duration);
    // From here on `updateAnimList` drives the animation and disposes of it when it ends.
    this.m_animList.set(anim.id, anim);
    return anim;
  }

  private updateAnimList(): void {
    for (const anim of this.m_animList.values()) {
      anim.update();
      // Whichever comes first ends it: the animation has stopped by itself or its time is over.
      // Removing it during the walk is allowed for a `Map`.
      if (!anim.playing || clock.now > anim.endTime) this.stopAnim(anim.id);
    }
  }

  private preloadEffects(): void {
    const { eftCreateCity, eftSandStorm, eftHeroAppear, eftHeroFight, eftHeroFightLoop, eftDropCoin } =
      MapCfg;
    const d3 = this.getLayerD3Ctrl(this.layerAnim);
    // Each effect is destroyed as soon as it has loaded, so none stays on the map.
    for (const name of [
      eftCreateCity,
      eftSandStorm,
      eftHeroAppear,
      eftHeroFight,
      eftHeroFightLoop,
      eftDropCoin,
    ])
      d3.loadEffect(name, 0, 0, effect => d3.destroyEffect(effect));
  }

  private onFrame(): void {
    this.update(clock.now - this._lastUpdateTime);
    this._lastUpdateTime = clock.now;
  }

  private onResize(): void {
    const { UIPosX, UIPosY, WINDOW_WIDTH, WINDOW_HIGHT } = ScreenConfig;
    // Cancels the offset of the UI, so that the map fills the window from its corner: an offset of
    // 20 puts the view at -20.
    this.view.setPosition(-UIPosX, -UIPosY);
    this.view.setSize(WINDOW_WIDTH, WINDOW_HIGHT);
    for (const d3 of this.d3Ctrls.values()) d3.onResize();
    this.clacViewPort();
  }

  /** A phone that sleeps runs no frames. The connection has set the server's time right when it wakes up. */
  private syncServerTime(): void {
    // The troops and mining tasks count time by elapsed frames, so after a sleep they would lag
    // behind the server without this.
    for (const timed of [...this.m_troopDict.values(), ...this.m_miningDict.values()]) timed.syncServerTime();
  }

  private tileUnder(onStage: Pixel): Tile {
    // The conversion goes through the background itself, so the scroll position is already taken
    // into account.
    const { x, y } = this.view.m_mapLayer.m_bgMap.stageToLocal(onStage.x, onStage.y);
    return geometry.toTilePos(x, y);
  }
}

function takeOut<Key, Value>(held: Map<Key, Value>, key: Key): Value | undefined {
  const value = held.get(key);
  // Only the entry is removed. What becomes of the value is left to the caller.
  held.delete(key);
  return value;
}

/** A tile of the outer ring that shares neither column nor row with the second area. */
function anyOuterCorner(): Tile {
  const [outer, inner] = areas();
  const beside = (from: number, length: number, innerFrom: number, innerLength: number) => {
    // Draws from the outer length without the inner one, then jumps over the inner part. With an
    // outer area from 0, 30 long, and an inner one from 10, 10 long, the draw is from 0 to 19: 9
    // stays 9, 10 becomes 20 and 19 becomes 29. The inner area must be the shorter one.
    const drawn = from + randomNum(0, length - innerLength - 1);
    return drawn < innerFrom ? drawn : drawn + innerLength;
  };
  return {
    x: beside(outer.x, outer.width, inner.x, inner.width),
    y: beside(outer.y, outer.height, inner.y, inner.height),
  };
}
