/*
 * Connects model events with the scene, the small map and the fight display. A table maps event
 * names to handlers, and addListeners and removeListeners walk that same table. Handlers replace
 * or remove objects by tile or id, keep the small map in step and then usually recompute the view
 * port. Troops and mining markers also pass through FightRelate, which decides whether they stay
 * hidden until a fight has been shown. Taps go the other way, from a tile to a dialog or a hint.
 */
import { running } from '../../../../core/running';
import { playButtonSound, playSound } from '../../../../core/soundType';
import {
  Camp,
  CastleState,
  dangerLevel,
  isOnMap,
  PointType,
  type Tile,
} from '../../../../data/config/battleRoyale/rules';
import { MapEvent } from '../../../../data/nodes/battleRoyale/mapEvent';
import { type BattleRoyaleTeamInfo, TeamState } from '../../../../data/nodes/battleRoyale/teamInfo';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { clock } from '../../../../platform/clock';
import type { TextField } from '../../../../platform/text/textField';
import type {
  BRCastleViewBean,
  BRMineViewBean,
  BRRogueViewBean,
  TroopInMapBean,
} from '../../../../protocol/battleRoyale';
import { BattleRoyaleUtils, whenCastleTold } from '../battleRoyaleUtils';
import { EFFECT_TIME, FightDisplay } from './fightDisplay';
import { FightRelate } from './fightRelate';
import { centreOf, toTilePos } from './geometry';
import { MapCfg } from './mapCfg';
import { MapCastleAsset, MapObj, MapRogueAsset } from './mapObj';
import { MapTroop } from './mapTroop';
import { MapUtils, royaleData } from './mapUtils';
import type { MiniMapPanel } from './miniMap';
import { FriendMiningTask, MiningTask } from './miningTask';
import type { BattleRoyaleScene } from './scene';

/** How often, and how long, a castle that was founded is looked for. */
const CastleSearch = { period: 20, limit: 3000 };

/** Turns the changes of the model into objects on the map, and answers taps on its tiles. */
export class LogicController {
  private readonly eventBus = MsgDispatcher.Instance;
  private readonly fights: FightDisplay;
  private readonly handlers: Readonly<Record<string, (...args: never[]) => unknown>>;

  constructor(private readonly scene: BattleRoyaleScene) {
    this.fights = new FightDisplay(scene);
    // Own methods are stored unbound, because this controller is handed to the bus along with each
    // handler. The fight methods are bound to the fight display, since they need a different
    // receiver.
    this.handlers = {
      [MapEvent.MAP_VIEW_SYNC]: this.syncView,
      [MapEvent.SYNC_ROGUE]: this.syncRogue,
      [MapEvent.DELETE_ROGUE]: ({ point }: BRRogueViewBean) => scene.delObj(point.x, point.y),
      [MapEvent.SYNC_CITY]: this.syncCity,
      [MapEvent.DELETE_CITY]: this.deleteCity,
      [MapEvent.MOVE_CITY]: this.moveCity,
      [MapEvent.CREATE_CITY]: this.createCity,
      [MapEvent.SYNC_TROOP]: this.syncTroop,
      [MapEvent.DELETE_TROOP]: this.deleteTroop,
      [MapEvent.SYNC_TASK]: this.syncTask,
      [MapEvent.SYNC_FIGHT_RESULT]: this.fights.onResult.bind(this.fights),
      [MapEvent.SYNC_FIGHT_RECORD]: FightRelate.addWithRecord,
      [MapEvent.END_MINI_FIGHT]: this.fights.onEndMiniFight.bind(this.fights),
      [MapEvent.CLICK_TILE]: this.clickTile,
      [MapEvent.LOCATION]: this.locate,
      [MapEvent.LOCATION_HERO]: this.locateHero,
      [MapEvent.MINIMAP_LOCATION]: this.locate,
      [MapEvent.SHOW_MINI_MAP]: (panel: MiniMapPanel) => scene.miniMap.show(panel),
      [MapEvent.HIDE_MINI_MAP]: () => scene.miniMap.hide(),
      // The stage is first converted to a danger level, so this event and SAND_STORM end in the
      // same method.
      [MapEvent.NEXT_STAGE]: (stage: number) => this.sandStorm(dangerLevel(stage)),
      [MapEvent.SAND_STORM]: this.sandStorm,
      [MapEvent.SYNC_MINE]: this.syncMine,
    };
  }

  addListeners(): void {
    for (const [event, handler] of Object.entries(this.handlers))
      this.eventBus.addListener(event, this, handler);
  }

  removeListeners(): void {
    for (const [event, handler] of Object.entries(this.handlers))
      this.eventBus.removeListener(event, this, handler);
    // Ends a search begun by createCity. The timers of the fight display run under its own object
    // and are cleared by clearFightRelate(true).
    clock.clearAll(this);
  }

  playBGM(): void {
    running.process.musicSystem.playMusic(
      this.scene.dangerArea ? MapCfg.bgmSandStorm : MapCfg.bgmNoSandStorm,
    );
  }

  showPos(label: TextField, tile: Tile): void {
    label.text = BattleRoyaleUtils.getPosText(tile);
  }

  /** Without `all`, the fights whose troops still march stay. */
  clearFightRelate(all: boolean): void {
    this.fights.clear(all);
  }

  /**
   * Brings the marker of one troop in line with its state. A repeated message for a troop that
   * already has a marker changes nothing.
   */
  syncTask({ troopIdx, state, troopMining }: BattleRoyaleTeamInfo): void {
    if (state !== TeamState.mining || !troopMining) this.endMining(troopIdx);
    else if (!this.scene.getMining(troopIdx)) {
      const mining = new MiningTask(this.scene);
      mining.init(troopIdx, troopMining);
      this.scene.addMining(mining);
      this.scene.miniMap.addMining(mining.mineId);
      // The result of a fight for this mine may have come first. The marker then starts hidden,
      // and the end of that fight shows it.
      if (FightRelate.addWithMining(mining).result) mining.hideOnStartFight();
    }
  }

  endMining(troopIdx: number): void {
    const mining = this.scene.delMining(troopIdx);
    // Also reached for troops that were not mining, which have no marker to remove.
    if (!mining) return;
    this.scene.miniMap.delMining(mining.mineId);
    mining.dispose();
  }

  /**
   * Builds the whole map from the model. Mines come before troops, because setOut removes the
   * guild marker that syncMine may have placed on a mine a troop is leaving. The view port is
   * computed once at the end instead of after each object.
   */
  private syncView(): void {
    const { mapCastle, mapBuff, mapMine, mapTeam } = MapUtils.getMapInfo();
    for (const castle of mapCastle.values()) this.putCity(castle);
    for (const rogue of mapBuff.values()) this.putRogue(rogue);
    for (const mine of mapMine.values()) this.syncMine(mine);
    for (const troop of mapTeam.values()) this.syncTroop(troop, true);
    this.scene.clacViewPort();
  }

  private sandStorm(dangerArea: number): void {
    // Spares the scene a rebuild and the music another start when the level is unchanged.
    if (dangerArea === this.scene.dangerArea) return;
    this.scene.setDangerArea(dangerArea);
    this.playBGM();
  }

  // Castles, rogues and mines

  private putCity(castle: BRCastleViewBean): void {
    const obj = new MapObj(new MapCastleAsset(castle));
    this.scene.addObj(obj, castle.point.x, castle.point.y);
    // Removing the id first keeps a castle that is synced again from being entered twice on the
    // small map.
    this.scene.miniMap.delCity(obj.id);
    this.scene.miniMap.addCity(obj);
  }

  private syncCity(castle: BRCastleViewBean): void {
    this.putCity(castle);
    this.scene.clacViewPort();
  }

  /**
   * The tile can be given separately, because after a move the bean already carries the new point
   * while the object still stands on the old one.
   */
  private deleteCity({ castleId, point }: BRCastleViewBean, at: Tile = point): void {
    this.scene.delObj(at.x, at.y);
    this.scene.miniMap.delCity(String(castleId));
  }

  private moveCity(castle: BRCastleViewBean, left: Tile): void {
    // The old place is cleared first. In the other order, delCity would take the new entry off the
    // small map, as both share the castle's id.
    this.deleteCity(castle, left);
    this.syncCity(castle);
    this.raiseWalls(castle);
    if (MapUtils.isMyCastleId(castle.castleId))
      services.floatTip(lang('205071', castle.point.x, castle.point.y));
  }

  /**
   * The own castle may not be in the model yet when this event arrives, so it is looked for at
   * intervals. At a period of 20 and a limit of 3000 that is about 150 looks, after which the
   * search ends without an effect.
   */
  private createCity(): void {
    const giveUp = clock.now + CastleSearch.limit;
    const look = () => {
      const castle = MapUtils.getMyCastleBean();
      // Both outcomes end the loop, so the walls are raised once at most.
      if (castle || clock.now >= giveUp) clock.clear(this, look);
      if (castle) this.raiseWalls(castle);
    };
    clock.loop(CastleSearch.period, this, look);
  }

  private raiseWalls({ castleId, point }: BRCastleViewBean): void {
    const { x, y } = centreOf(point);
    this.scene.playEffect(MapCfg.eftCreateCity, x, y, EFFECT_TIME);
    if (MapUtils.isMyCastleId(castleId)) playSound(MapCfg.cityEffectSound);
  }

  private putRogue(rogue: BRRogueViewBean): void {
    this.scene.addObj(new MapObj(new MapRogueAsset(rogue)), rogue.point.x, rogue.point.y);
  }

  private syncRogue(rogue: BRRogueViewBean): void {
    this.putRogue(rogue);
    this.scene.clacViewPort();
  }

  private syncMine(mine: BRMineViewBean): void {
    const { mineId, castleId, point } = mine;
    const asset = this.scene.getObj(point.x, point.y)?.asset;
    // The mine's object is already part of the map, so it merely receives the new bean.
    if (asset?.type === PointType.mine) asset.mineBean = mine;
    // The old marker goes in any case, since the mine may have been left or have changed hands. A
    // new one is made below only if a guild member's castle holds it.
    this.scene.delFriendMining(mineId)?.dispose();
    if (!castleId || MapUtils.checkCampType(castleId) !== Camp.guild) return;
    const marker = new FriendMiningTask(this.scene);
    marker.init(castleId, mineId);
    this.scene.addFriendMining(marker);
  }

  // Troops

  private syncTroop(troopBean: TroopInMapBean, skipsCulling = false): void {
    const { scene } = this;
    const known = scene.getTroop(String(troopBean.troopId));
    const troop = known ?? new MapTroop(scene, { troopBean });
    // Runs for known troops too, so a changed march takes effect on the existing object.
    troop.init({ troopBean });
    scene.miniMap.delTroop(troop.id);
    scene.miniMap.addTroop(troop);
    // Sounds, appearance and fight binding belong to the first sight of a troop and must not
    // repeat with each update.
    if (!known) this.setOut(troop);
    if (!skipsCulling) scene.clacViewPort();
  }

  private setOut(troop: MapTroop): void {
    const { scene } = this;
    const { isReturn, beginPoint, targetPoint } = troop.asset.troopBean;
    scene.addTroop(troop);
    if (troop.needPlayAppear()) {
      scene.playEffect(MapCfg.eftHeroAppear, troop.curX, troop.curY, EFFECT_TIME);
      // Remembered on the troop so that the appearance is not played for it again.
      troop.appearPlayed = true;
    }
    if (!isReturn) {
      scene.markTarget(targetPoint);
      if (troop.type === Camp.own) playSound(MapCfg.expeditionSound);
      return;
    }
    // A troop from a fight still being shown hides until the display releases it. Any other has
    // its start moved back by the fight's share of time at once.
    if (FightRelate.bindWithTroop(troop)) troop.hideOnStartFight();
    else troop.startTime -= MapCfg.fightPassTime;
    // A guild troop on its way home from a mine has stopped mining there, so its marker is taken
    // away without waiting for the mine's own update.
    const left = scene.getObj(beginPoint.x, beginPoint.y)?.asset;
    if (troop.type === Camp.guild && left?.type === PointType.mine && left.mineBean)
      scene.delFriendMining(left.mineBean.mineId)?.dispose();
  }

  private deleteTroop({ troopId, castleId, isReturn, beginPoint, targetPoint }: TroopInMapBean): void {
    const { scene } = this;
    scene.miniMap.delTroop(String(troopId));
    const troop = scene.delTroop(String(troopId));
    // An unknown troop needs no more than the removal from the small map above.
    if (!troop) return;
    troop.dispose();
    // A troop that was still outbound brings no loot, so its target is marked anew and no fight is
    // closed.
    if (!isReturn) {
      scene.markTarget(targetPoint);
      return;
    }
    // The points are swapped, as in bindWithTroop, because this march runs from the fight's target
    // to its origin.
    const fight = FightRelate.find3(targetPoint, beginPoint);
    if (!fight) return;
    if (fight.record && MapUtils.isMyCastleId(castleId)) {
      const { x, y } = centreOf(targetPoint);
      // Positive here, at the troop's destination, where the fight display shows a negative amount
      // at the target.
      scene.playRobGold(Number(fight.record.resource), x, y, MapCfg.reduceGoldTime, scene.layerInfo);
    }
    // Closes an entry that the fight display left open for this troop, along with a loop that may
    // still be running.
    FightRelate.remove(fight, ({ effect }) => effect && scene.stopAnim(effect.id));
  }

  // The player's wishes

  private locate(x: number, y: number): void {
    this.scene.locateToCentre(x, y);
    this.scene.clacViewPort();
  }

  private locateHero(troopId: bigint): void {
    const troop = this.scene.getTroop(String(troopId));
    // The troop's current pixel position is used, so the view goes to where it is now and not to
    // either end of its march. An unknown id does nothing.
    const tile = troop && toTilePos(troop.curX, troop.curY);
    if (tile) this.locate(tile.x, tile.y);
  }

  private clickTile(tile: Tile): void {
    playButtonSound();
    if (!isOnMap(tile)) return;
    const asset = this.scene.getObj(tile.x, tile.y)?.asset;
    // Free tiles and castles go through whenCastleTold, since their answers depend on the player's
    // own castle. Mines and rogues open directly.
    if (!asset) whenCastleTold(() => clickFreeTile(tile));
    else if (asset.type === PointType.mine)
      BattleRoyaleUtils.openInfoDlg(asset.mineBean ?? BattleRoyaleUtils.getMineBean(asset.level, tile));
    else if (asset.type === PointType.rogue) BattleRoyaleUtils.openInfoDlg(asset.rogueBean);
    else whenCastleTold(() => clickCastle(asset));
  }
}

function clickCastle({ campType, castleBean }: MapCastleAsset): void {
  if (campType === Camp.own) BattleRoyaleUtils.openCityDlg();
  else BattleRoyaleUtils.openCheckCityDlg(castleBean);
}

/**
 * The first obstacle decides the hint. The season comes first, then being out, then the area,
 * which counts for moving and founding alike. A player with a standing castle who taps a closed
 * area therefore gets text 205068 and no offer to move.
 */
function clickFreeTile(tile: Tile): void {
  const data = royaleData();
  const state = data.myCastle.getState();
  if (!data.season.isStageBegin) data.season.tipOpenSeasonTime();
  else if (state === CastleState.out) services.floatTip(lang('205069'));
  else if (!data.isOpenArea(tile.x, tile.y)) services.floatTip(lang('205068'));
  else if (state === CastleState.standing) BattleRoyaleUtils.openMoveCityTips(tile.x, tile.y);
  else if (!data.isCanCreateBaseStage) services.floatTip(lang('205070'));
  else BattleRoyaleUtils.openCreateCastleTips(tile);
}
