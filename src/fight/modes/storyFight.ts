import { type StorySglzone, tutorial } from '../../core/tutorial';
import { D3Const } from '../../d3/core/d3Const';
import { D3ProtoManager } from '../../data/config/d3ProtoManager';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { numberPairs } from '../../framework/utils/text';
import { clock } from '../../platform/clock';
import { ReqSglZoneFailMsg } from '../../protocol/zoneFight';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { letAct } from '../entry/baseFightAdapter';
import { GameCenter } from '../entry/gameCenter';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import type { ShowRecord } from '../records';
import { CopyFight } from '../zone/copyFight';
import { CopyUtil } from '../zone/copyUtil';
import { EndType } from '../zone/endRecord';

export type OnStoryFinish = (isWon: boolean, zoneModelId: number, injuries: ShowRecord[]) => void;

const tables = D3ProtoManager.Instance;

/** One wave of a story zone, against the clock. Whoever has started it tells the server the result, and shows it. */
export class StoryFight extends CopyFight {
  m_config!: StorySglzone;
  m_monsterList: Player3D[] = [];
  m_end = false;
  private m_onFinish: OnStoryFinish | null = null;
  /** Those whose full anger the tutorial has been asked about. */
  private readonly asked = new WeakSet<Player3D>();

  setCopyInfo(config: StorySglzone, onFinish: OnStoryFinish) {
    this.m_config = config;
    this.m_onFinish = onFinish;
  }

  /** That of the idle fight, unless the story names its own. Without a row it is empty ground. */
  loadMap() {
    const { q_map } = this.m_config;
    const map = tables.getQMapbaseProto(q_map > 0 ? q_map : GameCenter.hookFight?.getConfig()?.q_map);
    if (map) fightScreen.page.setCopyName(map.mapName, '');
    this.initSceneWithMapData(map);
    if (map) this.beginAtBirthPoint(map);
  }

  override beginFight() {
    if (this.isDeleted || this.m_end) return;
    const gods = this.fightersOf(TEAM_MY);
    for (const [slot, anger] of numberPairs(this.m_config.q_rage))
      gods.find(god => god.teamPos === slot + 1)?.setSp(anger);
    CopyUtil.playBossComing();
    this.refreshRound();
    this.updateGodInfo(false);
    this.startUpdateUIHp();
    this.beginUILimitTime(this.m_config.q_limit_time);
    this.m_cancelInitGodSkill = true;
    super.beginFight();
    tutorial.guide?.checkEnterTryGodFight(this.m_config.q_id);
    clock.once(D3Const.INIT_FSM_DELAY, this, this.onStandardInitFSM);
  }

  refreshRound() {
    this.countHpMaxTeam1();
    const rounds = CopyUtil.tMonInfoToMap(this.m_config.q_mon_info);
    const round = rounds.get(this._nowRound) ?? rounds.get(1);
    if (!round) return;
    const ids = CopyUtil.configToList(CopyUtil.groupTextOf(round));
    const point = tables.getMapMonPosProto(this.m_config.q_mon_pos);
    const { q_pos_x: x = D3Const.ENEMY_BEGIN_X, q_pos_y: z = D3Const.ENEMY_BEGIN_Z } = point ?? {};
    this.m_monsterList = CopyUtil.loadTeam2(this, ids, round.level, round.copyID, x, z, true);
    this.countHpMaxTeam2();
    this.setFightMaxHpCountByHp(this.getTeam2HpMax());
    fightScreen.page.setEnemyName(tables.getQMonsterModelProto(ids[0])?.q_name ?? '');
    CopyUtil.playBossComing();
  }

  override onStandardInitFSM() {
    letAct([...this.fightersOf(TEAM_MY), ...this.m_monsterList]);
    this.handleGodSkillAfterBeginFight();
  }

  // the tutorial

  /** It may want to show a big skill: it is asked once whenever a god's anger has filled. */
  override onUpdate() {
    super.onUpdate();
    if (!this.m_monsterList.length || this.m_end || this.m_stopForGuide) return;
    for (const god of this.fightersOf(TEAM_MY)) {
      if (god.getSp() < god.getSpMax()) this.asked.delete(god);
      else if (!this.asked.has(god) && this.triggerGodEnergyGuide(god)) return;
    }
  }

  triggerGodEnergyGuide(god: Player3D): boolean {
    if (god.getSp() < god.getSpMax()) return false;
    this.asked.add(god);
    const release = () => this.onGuideOver();
    const model = god.getFightData().tsModelID;
    this.m_stopForGuide = !!tutorial.guide?.checkIsTriggerGodEnergy(this.zoneModelId, 0, model, release);
    return this.m_stopForGuide;
  }

  override onPauseForGuide() {
    super.onPauseForGuide();
    this.pauseAddDragonTime = true;
    this.setUILimitTimePause(true);
  }

  override onContinueFromGuide() {
    super.onContinueFromGuide();
    this.pauseAddDragonTime = false;
    this.setUILimitTimePause(false);
  }

  // the end

  override onPeopleDie(fighter: Player3D) {
    super.onPeopleDie(fighter);
    if (fighter.teamID === TEAM_ENEMY) this.handleTeam2Die(fighter);
    this.checkFightOver();
  }

  override handleTeam2Die(monster: Player3D) {
    this.removePlayer(monster);
  }

  /** If both sides fall at once, the fight is lost. */
  override checkFightOver() {
    if (this.m_checkedFightOver || this.isDeleted) return;
    const teams = this.getPlayerManager().teamIDArray;
    if (teams.length > 1) return;
    this.stopUILimitTime();
    if (teams[0] === TEAM_MY) {
      CopyUtil.playEndFightCamera(this, () => this._toEndFight(true));
      return;
    }
    MsgDispatcher.Instance.sendNetData(new ReqSglZoneFailMsg());
    this._toEndFight(false);
  }

  override onUILimitTimeOver() {
    this._toEndFight(false);
  }

  override onBtnLeaveImpl() {
    this._toEndFight(false);
  }

  _toEndFight(isWon: boolean) {
    if (this.m_end) return;
    this.m_end = true;
    this._isWin = isWon;
    CopyUtil.sendRemainGodMsg(this.zoneModelId, this.getAliveGodLongIDs(), this, EndType.other);
    this.sendFightEndCheckInfoOnCopy();
    const injuries = this.buildInjureRecord();
    this.getPlayerManager().clearTeamPlayer(TEAM_ENEMY);
    this.onFightOver();
    this.m_onFinish?.(isWon, this.zoneModelId, injuries);
  }

  /** The result that was asked for is lost: without its window nothing would end the fight. */
  override onReconnect() {
    super.onReconnect();
    if (this.m_end) this.delayFightOver(true, 0);
  }

  override onDelete() {
    if (this.isDeleted) return;
    // the fallen are in no team any more
    for (const monster of this.m_monsterList.splice(0)) monster.onDelete();
    super.onDelete();
  }
}

/** The trial that opens a god's divine fire. */
export class GodFireFight extends StoryFight {}

/** The trial that a step of the tutorial starts. */
export class GuideStoryFight extends StoryFight {}
