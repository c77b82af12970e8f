/*
 * Runs the rounds of a boss challenge. combineGodTeams fixes which troop fights in which round and
 * must come before verify, which sends those troops off for checking. Each win is marked and
 * reported, then the round number moves on and leads either to the finish or, after a pause, to
 * the next troop. The rounds, bars and reports belong to the HookFight passed in, while this class
 * keeps the teams, the results and its own timers. Once created it is updated until onDelete.
 */
import { UpdateCore } from '../../d3/core/updateCore';
import { groupTextOf } from '../../data/config/monsterGroups';
import type { GodWarChooseData } from '../../data/gods/godWarChooseData';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { clock } from '../../platform/clock';
import { ReqExpedWinWaveMsg } from '../../protocol/expedition';
import { fightScreen } from '../ports';
import { EndType, sendRemainGodMsg } from '../zone/endRecord';
import { FightVerifyLogic } from '../zone/fightVerifyLogic';
import { configToList, configToMonsterNum, tMonInfoToMap } from '../zone/monsterTexts';
import type { HookFight } from './hookFight';
import { BOSS_TROOPS, HookFightHelper } from './hookFightHelper';

/** How a round has ended, as the battle page marks it. */
export const RoundResult = { won: 1, lost: 2 } as const;

// milliseconds of real time
const CHECK_PERIOD = 5000;
const FINISH_DELAY = 500;
const BETWEEN_ROUNDS = 1000;

/** Leads a boss challenge from round to round, each with a troop of its own, and reports them. */
export class HookBossFight {
  /**
   * One RoundResult for each round that has been marked, in order.
   */
  m_fightResult: number[] = [];
  /** Those that fight, in the order of the rounds. */
  m_godTeams: GodWarChooseData[][] = [];
  isDeleted = false;
  private m_fightCheckAddTime = 0;

  constructor(private readonly m_hookFight: HookFight) {
    UpdateCore.Instance.add(this);
  }

  /**
   * A missing config or a q_troopNum of 0 counts as one troop, and there are never more rounds
   * than entries in BOSS_TROOPS.
   */
  get troopCount(): number {
    return Math.min(this.m_hookFight.campaign.m_bossConfig?.q_troopNum || 1, BOSS_TROOPS.length);
  }

  onUpdate() {
    const fight = this.m_hookFight;
    // Time adds up only while a boss is being fought and the end hasn't been checked; otherwise
    // the sum stays where it was.
    if (!fight.m_fightingBoss || fight.m_checkedFightOver) return;
    this.m_fightCheckAddTime += clock.delta;
    if (this.m_fightCheckAddTime <= CHECK_PERIOD) return;
    // Starts from zero again, so what exceeded the period is dropped: after 5016 the next report
    // is again more than 5000 away.
    this.m_fightCheckAddTime = 0;
    fight.reports.sendFightTempCheckInfo();
  }

  combineGodTeams() {
    const troops = HookFightHelper.get3TeamGod();
    // Every troop is labelled, even those beyond troopCount that don't fight in this challenge.
    for (const [index, troop] of troops.entries())
      for (const god of troop) god.troopIndex = BOSS_TROOPS[index];
    this.m_godTeams = troops.slice(0, this.troopCount);
  }

  verify(zoneId: number) {
    FightVerifyLogic.handleHookBeginFightCheck(
      zoneId,
      this.m_godTeams.flat(),
      this.m_hookFight.rules.isPVEFight,
    );
  }

  innerRefreshRoundBoss(monsterInfo: string) {
    const fight = this.m_hookFight;
    // The text holds the monsters of all rounds, keyed by round number. If the current round isn't
    // in it, the method returns before the bars, bosses or drops are touched.
    const round = tMonInfoToMap(monsterInfo).get(fight.rounds.m_nowBossRound);
    if (!round) return;
    fight.bars.countHpMaxTeam1();
    const group = groupTextOf(round);
    fight.bars.setFightMaxHpCount(1);
    fight.bars.m_lockShowEnemyMaxHp = true;
    fight.rounds.makeBossList(configToList(group), round);
    fight.drops.prepareDrop(configToMonsterNum(group));
  }

  /** Without a result the marks are drawn as they are. */
  markRound(result?: number) {
    // Both results are non-zero, so a plain truth test tells them from a missing one; a result
    // with the value 0 would not be recorded.
    if (result) this.m_fightResult.push(result);
    fightScreen.page.refreshFightTeamWord(this.troopCount, this.troopCount, this.m_fightResult);
  }

  /**
   * Marks and reports come first, while m_nowBossRound still names the round just won.
   */
  onWinForFightingBoss() {
    const fight = this.m_hookFight;
    this.markRound(RoundResult.won);
    fight.reports.sendFightEndCheckInfo(fight.rounds.zoneId);
    sendRemainGodMsg(fight.rounds.zoneId, fight, EndType.won);
    fight.rounds.m_nowBossRound++;
    MsgDispatcher.Instance.sendNetData(new ReqExpedWinWaveMsg());
    // Rounds count from 1 and the number has already moved on: with three troops, winning round 3
    // makes it 4 and finishes the challenge, while winning round 2 makes it 3 and goes on.
    if (fight.rounds.m_nowBossRound > this.troopCount) this.prepareToFinish();
    else this.prepareToNextRound();
  }

  /** The bars still show the last blow. */
  prepareToFinish() {
    const fight = this.m_hookFight;
    fight.countdown.stopUILimitTime();
    fight.bars.stopUIMsgButHp();
    fight.rounds.m_lockLeaveBtn = true;
    // The last round's record is stored here, since toNextBossRound, which stores the earlier
    // ones, isn't reached any more.
    fight.rounds.m_records.push(fight.reports.buildInjureRecord());
    clock.once(FINISH_DELAY, this, () => fight.results._onFightFinish(true));
  }

  prepareToNextRound() {
    const fight = this.m_hookFight;
    fight.countdown.stopUILimitTime();
    fight.stages.clearDragons();
    fight.bars.stopUIMsg();
    fight.rounds.m_isBossRoundFirstMonster = fight.bars.m_firstInitHpTeam1 = true;
    fight.rules.team2ElementTroop = fight.rules.enableUpdateElementUI = true;
    fight.bars.setFightMaxHpCount(1);
    // while the gods are there: those who have dealt nothing have a row, too
    const record = fight.reports.buildInjureRecord();
    // The old gods and models stay for the pause and are then removed together. The next round
    // starts from a further timer, not in the same call as the removal.
    clock.once(BETWEEN_ROUNDS, this, () => {
      fight.gods.clearGod();
      fight.stages.freeModels();
      clock.once(1, this, () => this.toNextBossRound(record));
    });
  }

  /**
   * The default builds the record from the fight as it stands now. prepareToNextRound passes its
   * own, because by then the gods have been cleared.
   */
  toNextBossRound(record = this.m_hookFight.reports.buildInjureRecord()) {
    const fight = this.m_hookFight;
    fight.rounds.m_records.push(record);
    fight.field.getFightRecordManager().simulateClear();
    // The new gods enter before their information is collected for the entry effect, and the round
    // begins last.
    fight.rounds.enterRoundGods();
    fightScreen.page.showEnterFightEffect(fight.bars.collectGodInfo());
    fight.rounds.beginRound();
  }

  /** Whatever was to come next doesn't. */
  stop() {
    // Each timer here is registered with this object as its owner, which is how one call reaches
    // them all, including the nested one. A timer added under another owner would still fire.
    clock.clearAll(this);
  }

  onDelete() {
    // A second call does nothing. The first drops pending rounds and takes back the registration
    // made in the constructor.
    if (this.isDeleted) return;
    this.isDeleted = true;
    this.stop();
    UpdateCore.Instance.remove(this);
  }
}
