import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { BehaviorObject, type Component } from '../../framework/gamelib/behaviorObject';
import { JQ_Map } from '../../framework/jqMap';
import type { DragonFightManager } from '../dragons/dragonFightManager';
import type { DropItemManager } from '../field/dropItemManager';
import type { FightDieManager } from '../field/fightDieManager';
import type { FightLabelManager } from '../field/fightLabelManager';
import type { FightMapManager } from '../field/fightMapManager';
import type { FightPlayerManager } from '../field/fightPlayerManager';
import type { FightRecordManager } from '../field/fightRecordManager';
import type { FightSkillManager } from '../field/fightSkillManager';
import type { FlyItemManager } from '../field/flyItemManager';
import type { OperateManager } from '../field/operateManager';
import type { Player3DPreparer } from '../field/player3DPreparer';
import type { HUDManager } from '../fighter/hud/hudManager';
import { SceneData } from '../fighter/sceneData';
import type { FightRecorder } from '../replay/recorder';
import type { DragCameraManager } from './dragCameraManager';

/** A value that a replay keeps of a fighter from one round to the next. */
export type SavedValue = readonly [value: number, maximum: number];

/**
 * The switches and components of a fight. `BaseFight` is one class, written in layers by topic: this one,
 * `FightScene`, `FightCameraWork`, `FightBars`, `FightSkills`. Only `BaseFight` is ever named by others.
 */
export abstract class FightState extends BehaviorObject {
  // what is shown, and what the player may do
  isShow = true;
  /** Against the game, not against another player's troop. */
  isPVEFight = false;
  /** Plays a record: the rules do no damage of their own. */
  isServerFight = false;
  /** Quick speeds don't count while this fight is shown. */
  isLockGameSpeed = false;
  showName = false;
  playSound = true;
  /** A touch on the ground is an order to walk there. */
  canClickOperate = false;
  canUseBigSkill = true;
  enableUIClickBigSkill = true;
  showAutoUseBigSkillUIButton = true;
  /** The enemy's big skills are shown as the player's are. */
  team2BigSkillSpShow = false;
  enableUpdateElementUI = true;
  /** Drawn in a small view on a page: the battle page hears nothing of it. */
  isConnectToMinied = false;

  // what the rules ask
  needDieRecord = true;
  needHpRecord = true;
  /** What `onIsDyMapCollider` names stands in the way like the map's own blocks. */
  needCheckDyMapPointBlock = false;
  recordFightInjure = true;
  enableLvRestrain = true;
  enableAccountLvRestrain = false;
  enableKillAddSp = true;
  enableCutHpPer = true;
  pauseTime = false;
  pauseAddDragonTime = false;
  /** Modes set it, but no rule asks: the enemy always casts when he can. */
  team2ForceSkill = true;
  team2ElementTroop = false;
  /** The fighters stand still: the idle fight's do while another is shown. */
  stopPlayerUpdate = false;
  /** The gods' entry doesn't call `onStandardInitFSM`. */
  disableAutoFSM = false;
  /** The gods' entry doesn't let team 1 begin. */
  disableTeam1FSM = false;
  fightEndNoCure = false;
  fightLimitAddSpTeam1 = false;
  team2IgnorePerInjure = false;
  team2IgnoreBeCopyPhantom = false;
  team2IgnoreDragonKill = false;

  // its course
  isDeleted = false;
  /** The end has been handled: no check looks for it again. */
  m_checkedFightOver = false;
  _stopFighting = false;
  _pauseFighting = false;
  m_stopForGuide = false;
  /** The fight's own `onStandardInitFSM` starts the opening skills. */
  m_cancelInitGodSkill = false;
  /** Milliseconds of frame time since the fight was made; -1 stops the count. */
  m_fightTime = 0;
  /** Milliseconds until another death is heard. */
  m_dieSoundDelay = 0;
  m_count = 0;
  _inspireCount = 0;
  _guildBossInspirePer = 0;
  _showEnergyEffect = true;
  readonly sceneData = new SceneData();
  m_SingleGodDisplayEffectList: Sprite3D[] = [];
  /** Hears of what happens, in a fight of which a record is made. */
  recorder: FightRecorder | null = null;
  readonly saveSFRHp = new JQ_Map<number, SavedValue>();
  readonly saveSFRSp = new JQ_Map<number, SavedValue>();
  /** Which of the player's troops fights: its hallows are used. */
  m_troopIndex = 0;

  /** In seconds. */
  getFightTime(): number {
    return this.m_fightTime / 1000;
  }

  getStopFighting() {
    return this._stopFighting;
  }
  setStopFighting(stopped: boolean) {
    this._stopFighting = stopped;
  }
  getPauseFighting() {
    return this._pauseFighting;
  }
  setPauseFighting(paused: boolean) {
    this._pauseFighting = paused;
  }
  /** Nobody begins anything; what is under way runs out. */
  get isHalted(): boolean {
    return this._stopFighting || this._pauseFighting || this.m_stopForGuide;
  }
  isStopForGuide() {
    return this.m_stopForGuide;
  }

  // A deleted fight has no components: whoever may come late tests `isDeleted` first.

  getMapManager() {
    return this.part<FightMapManager>('FightMapManager');
  }
  getDropItemManager() {
    return this.part<DropItemManager>('DropItemManager');
  }
  getPlayerManager() {
    return this.part<FightPlayerManager>('FightPlayerManager');
  }
  getHUDManager() {
    return this.part<HUDManager>('HUDManager');
  }
  getFightLabelManager() {
    return this.part<FightLabelManager>('FightLabelManager');
  }
  getFightRecordManager() {
    return this.part<FightRecordManager>('FightRecordManager');
  }
  getFightSkillManager() {
    return this.part<FightSkillManager>('FightSkillManager');
  }
  getFightDieManager() {
    return this.part<FightDieManager>('FightDieManager');
  }
  getDragCameraManager() {
    return this.part<DragCameraManager>('DragCameraManager');
  }
  getFlyItemManager() {
    return this.part<FlyItemManager>('FlyItemManager');
  }
  getOperateManager() {
    return this.part<OperateManager>('OperateManager');
  }
  getPlayer3DPreparer() {
    return this.part<Player3DPreparer>('Player3DPreparer');
  }
  getDragonFightManager() {
    return this.part<DragonFightManager>('DragonFightManager');
  }

  /** The real fighters of a team, without phantoms and pets; nobody in a deleted fight. */
  protected fightersOf(teamID: number, includeDead = false) {
    return this.getPlayerManager()?.getAllTeamPlayer(teamID, { dead: includeDead }) ?? [];
  }

  private part<T extends Component>(name: string): T {
    return this.getComponentEx<T>(name)!;
  }
}
