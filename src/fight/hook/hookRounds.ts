/*
 * Runs the rounds of a boss challenge. The entry sets up phase, gods and screen, and a clock
 * brings the bosses a moment later. Gods and bosses may be ready in either order; tryInitBossSkill
 * starts the fighting once both flags are up. A win is handed on to HookBossFight, while a loss is
 * reported here and closed after a delay. The steps share the boss list and the ready flags, so
 * enterRoundGods has to lower the flags before beginRound schedules the bosses.
 */
import { fights } from '../../core/fights';
import { GameConfig } from '../../core/gameConfig';
import { running } from '../../core/running';
import { tutorial } from '../../core/tutorial';
import { D3Cfg } from '../../d3/core/d3Cfg';
import { D3Const } from '../../d3/core/d3Const';
import type { MonsterGroupStruct } from '../../data/config/monsterGroups';
import { WarTeamMsg } from '../../data/troops/warTeamMsg';
import { services } from '../../framework/services';
import { clock } from '../../platform/clock';
import type { ResExpedDropsMsg } from '../../protocol/expedition';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { BaseFightAdapter, letAct, letDragonsEnter } from '../entry/baseFightAdapter';
import { GameCenter } from '../entry/gameCenter';
import { DisplayEffect } from '../entry/godPlacing';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import { FightObjectTagHook, type ShowRecord } from '../records';
import { EndType, sendRemainGodMsg } from '../zone/endRecord';
import { makeEnemy, standInFormation } from '../zone/enemyTeam';
import { monsterIDListToMonsterIDPos } from '../zone/monsterTexts';
import { giveStartingAnger, giveStuckBonus, teachBosses } from './bossBonuses';
import { HookBossFight, RoundResult } from './hookBossFight';
import type { HookFight } from './hookFight';
import { BOSS_TROOPS, HookFightHelper } from './hookFightHelper';
import { reloadGodWithChooseDatas } from './hookGods';
import { Phase, setPhaseFlags } from './hookPhases';

/** Milliseconds from a round's start until its bosses appear. */
const BOSS_DELAY = 500;
const USUAL_FIGHT_PAGE = 0;

/** The rounds of a boss challenge, from the entry of the first troop until the last is decided. */
export class HookRounds {
  /** That of every report. */
  zoneId = 0;

  /** From 1 on. */
  m_nowBossRound = 1;

  readonly m_hookBossFight: HookBossFight;

  /** The challenge is decided, and can't be left any more. */
  m_lockLeaveBtn = false;

  /** One for each round that was fought. */
  m_records: ShowRecord[][] = [];

  /**
   * Raised when a challenge starts and lowered by the first monster that refreshes during it, so
   * that those who follow don't overwrite the name on the page.
   */
  m_isBossRoundFirstMonster = false;

  /** Those of this round, the fallen too. */
  m_bossList: Player3D[] = [];

  m_thisRoundLoadBossNum = 0;

  /** The gods of this round have entered. */
  m_onStandardInitFSMOver = false;

  /** The round's bosses stand, and wait for the gods. */
  private areBossesWaiting = false;

  constructor(private readonly fight: HookFight) {
    this.m_hookBossFight = new HookBossFight(fight);
  }

  /**
   * Rounds count from 1 and the teams from 0: round 2 reads m_godTeams[1]. A round without a team
   * gives an empty list.
   */
  getNowRoundGod() {
    return this.m_hookBossFight.m_godTeams[this.m_nowBossRound - 1] ?? [];
  }

  getNowBossGroup(): string {
    return this.fight.campaign.m_bossConfig?.q_mon_info ?? '';
  }

  _nowToFightBoss(drops: ResExpedDropsMsg, zoneId: number) {
    const { page } = fightScreen;
    // on a slow line the player may have asked for another fight since he sent these
    this.zoneId = zoneId;
    WarTeamMsg.fightTroops = BOSS_TROOPS;
    fightScreen.effects.deleteHookTips();
    this.fight.talk.hush();
    this.fight.drops.m_bossDrop = drops.allDropinfosList[0]?.monDropList ?? null;
    this.fight.camera.setTestFightAddCamera();
    this.fight.packs.m_nowWave = 1;
    this.fight.m_fightingBoss = this.m_isBossRoundFirstMonster = true;
    setPhaseFlags(this.fight, Phase.boss);
    this.fight.pauses.stopPlayerUpdate = false;
    this.enterRoundGods();

    GameCenter.displayFight = this.fight;
    running.process.changeState(GameConfig.StateBattleTemp);
    fights.mainPage?.OpenFightPage(USUAL_FIGHT_PAGE);
    this.fight.campaign._setAutoFight();
    const stage = this.fight.campaign.m_expeditionStageCfgForBoss;
    page.setCopyName('', stage ? D3Cfg.getStageName(stage) : '');
    page.showEnterFightEffect(this.fight.bars.collectGodInfo());
    page.setZoneModelId(zoneId);
    page.setExpedSkipBtnShow(true);

    this.m_records = [];
    this.fight.field.getFightRecordManager().clear();
    // The bosses are scheduled by clock, not made here, so the lines after this one still run
    // before the first of them stands.
    this.beginRound();
    tutorial.guide?.checkEnterExpedFightGuide();
    this.m_hookBossFight.m_fightResult = [];
    this.m_hookBossFight.markRound();
  }

  /** The troop of the round, and the dragons with it. */
  enterRoundGods() {
    this.fight.restartFight();
    this.fight.skillLimits.clearTeamSkillLimt(TEAM_MY);
    this.fight.skillLimits.clearTeamSkillLimt(TEAM_ENEMY);
    // These go down before the new gods are loaded: flags left up from the round before would let
    // tryInitBossSkill start this one with a side still missing.
    this.m_onStandardInitFSMOver = this.areBossesWaiting = this.m_lockLeaveBtn = false;
    reloadGodWithChooseDatas(
      this.fight,
      this.getNowRoundGod(),
      DisplayEffect.inTurn,
      this.m_nowBossRound - 1,
    );
    letDragonsEnter(this.fight);
    fightScreen.page.dragonSkill.showAll();
    this.fight.field.getDragonFightManager().onBeginFight();
    clock.clear(this, this.makeRoundBosses);
    this.fight.packs.stopRefresh();
  }

  /**
   * The reset of sp has to come before _initSpOnBossFight gives the starting anger, or it would
   * take that away again. The time limit is started here too, so the 500 ms until the bosses
   * appear count towards it.
   */
  beginRound() {
    this.fight.countdown.beginUILimitTime(D3Cfg.getHookLimitTime());
    this.fight.stages.clearField();
    this.fight.field.getFightDieManager().clear();
    HookFightHelper.recoverHp(this.fight);
    HookFightHelper.resetSp(this.fight);
    this.fight.bars.updateUIMsg();
    this._initSpOnBossFight();
    this.refreshBossRound();
  }

  _initSpOnBossFight() {
    const stage = this.fight.campaign.m_expeditionStageCfgForBoss;
    if (stage) giveStartingAnger(this.fight.fightersOf(TEAM_MY, true), stage);
  }

  addHookBossAttr(gods: readonly Player3D[]) {
    this.addHookBossAttrImpl(gods, services.data.ExpeditonNode.getData());
  }

  /**
   * Without a boss config nothing is given; without a stage node the bonus is reckoned with a
   * stagnateTime of 0.
   */
  addHookBossAttrImpl(gods: readonly Player3D[], stage: { stagnateTime: number } | undefined) {
    if (this.fight.campaign.m_bossConfig)
      giveStuckBonus(gods, this.fight.campaign.m_bossConfig, stage?.stagnateTime ?? 0);
  }

  refreshBossRound() {
    clock.once(BOSS_DELAY, this, this.makeRoundBosses);
  }

  /**
   * Makes the whole group first, then lets them in one by one, those with isBoss in front and the
   * rest in their old order. An id for which makeEnemy gives nothing is also left out of the count
   * the round waits for: if one of three fails, two bosses are enough.
   */
  makeBossList(ids: readonly number[], { level, copyID }: MonsterGroupStruct) {
    const places = monsterIDListToMonsterIDPos(ids);
    const bosses = places.flatMap(({ id, pos }) => {
      const boss = makeEnemy(this.fight, id, level, copyID);
      if (!boss) return [];
      boss.teamPos = pos;
      boss.getFightData().fightObjectTag = Object.assign(new FightObjectTagHook(), { fromBossFight: true });
      return boss;
    });
    if (this.fight.rules.team2ElementTroop) BaseFightAdapter.handleGodElementAttr(bosses);
    const made = bosses.map(boss => boss.identity.getMonsterCfg()?.q_id ?? 0);
    // the page names the first who comes
    for (const boss of bosses.toSorted((a, b) => Number(b.isBoss) - Number(a.isBoss))) {
      this.fight.addPlayer(boss);
      this.fight.onRefreshMonster(boss);
      this._onMakeBoss(made, boss);
    }
  }

  /**
   * Of ids just the length matters: with three made, the flag goes up at the third call.
   * m_bossList is measured whole, so it has to be empty when a round's first boss arrives, or the
   * lengths meet at the wrong boss.
   */
  _onMakeBoss(ids: readonly number[], boss: Player3D) {
    this.m_bossList.push(boss);
    this.m_thisRoundLoadBossNum++;
    this.areBossesWaiting = this.m_bossList.length === ids.length;
    standInFormation(boss, D3Const.ENEMY_BEGIN_X, D3Const.ENEMY_BEGIN_Z_16, true);
    // The team's hp maximum needs all its bosses, so it waits for the last one.
    if (this.areBossesWaiting) this.fight.bars.countHpMaxTeam2();
    this.tryInitBossSkill();
  }

  /** The round begins when both sides are there, whichever comes second. */
  tryInitBossSkill() {
    if (!this.m_onStandardInitFSMOver || !this.areBossesWaiting || this.fight.m_checkedFightOver) return;
    // Lowered at once, so that a second call stops at the check above and the skills aren't taught
    // twice.
    this.areBossesWaiting = false;
    this.addEnemySkill();
    this.fight.bars.countElementDataToUI();
    this.fight.hallows.beginAddHallowTime();
    letAct(this.m_bossList);
    this.fight.openings.handleGodSkillAfterBeginFight();
  }

  addEnemySkill() {
    teachBosses(this.m_bossList, this.fight.campaign.m_bossConfig);
  }

  onWin() {
    if (!this.fight.m_fightingBoss) return;
    this.haltRound();
    this.m_hookBossFight.onWinForFightingBoss();
  }

  /** Nobody fights on, and nothing ends the round a second time. */
  haltRound() {
    // A round can be decided before its 500 ms are over; without this the bosses would still
    // appear afterwards.
    clock.clear(this, this.makeRoundBosses);
    this.fight.onFightOver();
  }

  cancelClosing() {
    this.m_hookBossFight.stop();
    clock.clear(this, this._checkFightOverFinish);
  }

  private makeRoundBosses() {
    this.m_hookBossFight.innerRefreshRoundBoss(this.getNowBossGroup());
  }

  /**
   * Ignored on the road. The reports go out at once, but the finish waits for OVER_FIGHT_DELAY,
   * and until then cancelClosing can still call it off.
   */
  onLose() {
    if (!this.fight.m_fightingBoss) return;
    this.haltRound();
    this.m_lockLeaveBtn = true;
    this.m_hookBossFight.markRound(RoundResult.lost);
    sendRemainGodMsg(this.zoneId, this.fight, EndType.other);
    this.fight.reports.sendFightEndCheckInfo(this.zoneId);
    this.fight.camera.setHookFightAddCamera();
    this.fight.countdown.stopUILimitTime();
    setPhaseFlags(this.fight, Phase.idle);
    this.m_records.push(this.fight.reports.buildInjureRecord());
    this.fight.bars.stopUIMsg();
    clock.once(D3Const.OVER_FIGHT_DELAY, this, this._checkFightOverFinish);
  }

  private _checkFightOverFinish() {
    this.fight.results._onFightFinish(false);
  }

  /** The page names the first boss of a round. */
  onRefreshMonster(monster: Player3D) {
    if (!this.m_isBossRoundFirstMonster || !this.fight.m_fightingBoss) return;
    this.m_isBossRoundFirstMonster = false;
    fightScreen.page.setEnemyName(monster.identity.getMonsterCfg()?.q_name ?? '');
    tutorial.guide?.onHookBossRefresh();
  }

  /** The fallen are in no team any more. */
  clearBosses() {
    // The list is emptied before the first onDelete runs, so the next round counts from zero and a
    // second call deletes nobody twice.
    for (const boss of this.m_bossList.splice(0)) boss.onDelete();
    this.m_thisRoundLoadBossNum = 0;
  }

  onDelete() {
    this.m_hookBossFight.onDelete();
    this.clearBosses();
    // Takes back the boss timer and the delayed finish, which would otherwise still call into this
    // fight.
    clock.clearAll(this);
  }
}
