/*
 * Fights one round against a group of monsters that is parsed from a text the concrete mode
 * supplies, with an optional starting point. refreshRound builds the monsters and sets the enemy's
 * bar and name; onStandardInitFSM lets them act beside the player's fighters, so it needs the list
 * filled first. When finish is called, the result goes to m_onFinish through telling.
 */
import { D3Const } from '../../d3/core/d3Const';
import { groupTextOf } from '../../data/config/monsterGroups';
import { q_monster_model } from '../../data/config/monsterTables';
import { TEAM_MY } from '../constants';
import { letAct } from '../entry/baseFightAdapter';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import type { ShowRecord } from '../records';
import { CopyUtil } from '../zone/copyUtil';
import { loadTeam2 } from '../zone/enemyTeam';
import { configToList, tMonInfoToMap } from '../zone/monsterTexts';
import { OneRoundFight } from './oneRoundFight';

/** Called again after a lost connection, as long as no result has come. */
export type OnWaveFinish = (isWon: boolean, zoneModelId: number, injuries: ShowRecord[]) => void;

/** One wave of monsters, against the clock. Whoever has started it tells the server the result, and shows it. */
export abstract class WaveFight extends OneRoundFight {
  m_monsterList: Player3D[] = [];
  protected m_onFinish: OnWaveFinish | null = null;

  protected abstract get monsterInfo(): string;
  abstract getMonPosConfig(): { q_pos_x: number; q_pos_y: number } | undefined;

  refreshRound() {
    this.bars.countHpMaxTeam1();
    const rounds = tMonInfoToMap(this.monsterInfo);
    // A round without an entry of its own takes entry 1: with entries 1 and 2, round 3 is fought
    // like round 1. Without entry 1 either, nothing is built and the earlier list stays.
    const round = rounds.get(this._nowRound) ?? rounds.get(1);
    if (!round) return;
    const ids = configToList(groupTextOf(round));
    const point = this.getMonPosConfig();
    // Each coordinate falls back by itself, and only if it is undefined: a 0 in the table stays 0.
    const { q_pos_x: x = D3Const.ENEMY_BEGIN_X, q_pos_y: z = D3Const.ENEMY_BEGIN_Z } = point ?? {};
    this.m_monsterList = loadTeam2(this, ids, round.level, round.copyID, x, z, true);
    this.bars.countHpMaxTeam2();
    this.bars.setFightMaxHpCountByHp(this.bars.getTeam2HpMax());
    fightScreen.page.setEnemyName(q_monster_model.find(ids[0])?.q_name ?? '');
    CopyUtil.playBossComing();
  }

  override onStandardInitFSM() {
    letAct([...this.fightersOf(TEAM_MY), ...this.m_monsterList]);
    this.openings.handleGodSkillAfterBeginFight();
  }

  override onPauseForGuide() {
    super.onPauseForGuide();
    this.rules.pauseAddDragonTime = true;
    this.countdown.setUILimitTimePause(true);
  }

  override onContinueFromGuide() {
    super.onContinueFromGuide();
    this.rules.pauseAddDragonTime = false;
    this.countdown.setUILimitTimePause(false);
  }

  // the end

  protected finish(isWon: boolean) {
    this.clearEnemies();
    this.onFightOver();
    // Built once, outside the callback, so that a repeated call hands over the same record.
    const injuries = this.reports.buildInjureRecord();
    this.telling.tell(() => this.m_onFinish?.(isWon, this.zoneModelId, injuries));
  }

  override onDelete() {
    // A second call does nothing. The list is emptied while it is walked, so no monster is deleted
    // twice through it.
    if (this.isDeleted) return;
    // the fallen are in no team any more
    for (const monster of this.m_monsterList.splice(0)) monster.onDelete();
    super.onDelete();
  }
}
