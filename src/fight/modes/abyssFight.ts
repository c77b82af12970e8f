/*
 * A floor of the abyss is played as a fight with one wave of monsters and a time limit.
 * `setCopyInfo` must come before `beginFight`, which reads the floor's row to load the monsters,
 * teaches the floor's buffs, fills the bars and starts the countdown. After a short delay
 * `onStandardInitFSM` lets both sides act. When the fight is decided, `onDecided` stops the clock,
 * sends the records and hands the result to the callback given at the start.
 */
import { D3Const } from '../../d3/core/d3Const';
import { AbyssProtoManager } from '../../data/config/copies/abyssProtoManager';
import { groupTextOf } from '../../data/config/monsterGroups';
import { q_monster_model, q_monster_pos_cfg } from '../../data/config/monsterTables';
import type { OnAbyssFinish } from '../../data/nodes/copies/abyssDataNode';
import { GameUtils } from '../../framework/utils/gameUtils';
import { clock } from '../../platform/clock';
import type { Outcome } from '../base/fightEnding';
import { TEAM_MY } from '../constants';
import { letAct } from '../entry/baseFightAdapter';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import { CopyFight } from '../zone/copyFight';
import { CopyUtil } from '../zone/copyUtil';
import { EndType } from '../zone/endRecord';
import { loadTeam2 } from '../zone/enemyTeam';
import { configToList, getBossCfgFromIDList, tMonInfoToMap } from '../zone/monsterTexts';
import { AbyssFightUtil } from './abyssFightUtil';

/** Where the server names no limit. */
const USUAL_SECONDS = 90;

/** One floor of the abyss, against the clock. The node of the abyss tells the server the result, and shows it. */
export class AbyssFight extends CopyFight {
  protected override readonly endsByDeaths = true;
  private floor = 0;
  private seconds = USUAL_SECONDS;
  private onFinish?: OnAbyssFinish;
  /**
   * Kept apart from the teams, because a monster that falls leaves its team and still has to be
   * deleted at the end.
   */
  private monsters: Player3D[] = [];
  private beginTime = GameUtils.ServerTime;

  setCopyInfo(floor: number, seconds: number, onFinish: OnAbyssFinish) {
    this.floor = floor;
    // A limit of 0 also falls back to the usual 90 seconds.
    this.seconds = seconds || USUAL_SECONDS;
    this.onFinish = onFinish;
  }

  GetAbyssCfg() {
    return AbyssProtoManager.Instance.getAbyssZoneProto(this.zoneModelId, this.floor);
  }

  override beginFight() {
    // Set anew, so that the time between making the fight and its beginning is not part of the
    // duration.
    this.beginTime = GameUtils.ServerTime;
    // The order matters: the buffs can only be taught to monsters that are there, and the bars
    // count the health of both teams after that.
    this.loadMonsters();
    AbyssFightUtil.handleBuff(this);
    this.bars.countHpMaxTeam1();
    this.bars.countHpMaxTeam2();
    this.bars.setFightMaxHpCountByHp(this.bars.getTeam2HpMax());
    this.bars.updateGodInfo(false);
    this.bars.startUpdateUIHp();
    this.countdown.beginUILimitTime(this.seconds);
    fightScreen.page.dragonSkill.showAll();
    CopyUtil.playBossComing();
    this.rules.m_cancelInitGodSkill = true;
    super.beginFight();
    clock.once(D3Const.INIT_FSM_DELAY, this, this.onStandardInitFSM);
  }

  override onStandardInitFSM() {
    // The fight can be decided while the delay runs, and then nobody may start to act.
    if (this.ending.isDecided) return;
    letAct([...this.fightersOf(TEAM_MY), ...this.monsters]);
    this.openings.handleGodSkillAfterBeginFight();
  }

  override onDelete() {
    // A second call does nothing. The list is emptied as it is walked, so no monster is deleted
    // twice from here.
    if (this.isDeleted) return;
    // the fallen are in no team any more
    for (const monster of this.monsters.splice(0)) monster.onDelete();
    super.onDelete();
  }

  private loadMonsters() {
    const row = this.GetAbyssCfg();
    // Only wave 1 is fought. Without a row or without that wave the method returns early and the
    // list of monsters stays empty.
    const wave = tMonInfoToMap(row?.q_monster).get(1);
    if (!row || !wave) return;
    const ids = configToList(groupTextOf(wave));
    // The defaults step in one by one: for both coordinates if the position has no row, or for a
    // single one that the row leaves undefined.
    const { q_pos_x: x = D3Const.ENEMY_BEGIN_X, q_pos_y: z = D3Const.ENEMY_BEGIN_Z } =
      q_monster_pos_cfg.find(row.q_mon_pos) ?? {};
    this.monsters = loadTeam2(this, ids, wave.level, wave.copyID, x, z, true);
    // The name shown is that of the boss among the ids, or else of the first monster; without a
    // row for either it is empty.
    const leader = getBossCfgFromIDList(ids) ?? q_monster_model.find(ids[0]);
    fightScreen.page.setEnemyName(leader?.q_name ?? '');
  }

  override onDecided(outcome: Outcome) {
    // Whatever is not a win, running out of time included, is told as a loss.
    const isWon = outcome === 'won';
    this._isWin = isWon;
    this.countdown.stopUILimitTime();
    this.sendFightEndCheckInfoOnCopy();
    this.sendEndRecord(isWon ? EndType.won : EndType.other);
    // The report is built while the fight still stands, before `onFightOver`.
    const injuries = this.reports.buildInjureRecord();
    this.onFightOver();
    // Copied out first, so that the callback gets the values of this moment whenever `telling`
    // runs it.
    const { floor, beginTime } = this;
    const duration = GameUtils.ServerTime - beginTime;
    this.telling.tell(() => this.onFinish?.(isWon, floor, injuries, beginTime, duration));
  }
}
