import { D3Const } from '../../d3/core/d3Const';
import type { Difficulty } from '../../data/config/copies/dailyCopies';
import { groupTextOf } from '../../data/config/monsterGroups';
import { q_mapbase, q_monster_pos_cfg } from '../../data/config/monsterTables';
import { lang } from '../../framework/utils/lang';
import { clock } from '../../platform/clock';
import type { Outcome } from '../base/fightEnding';
import { letAct } from '../entry/baseFightAdapter';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import type { ShowRecord } from '../records';
import { CopyFight } from '../zone/copyFight';
import { CopyUtil } from '../zone/copyUtil';
import { EndType } from '../zone/endRecord';
import { loadTeam2 } from '../zone/enemyTeam';
import { configToList, getBossCfgFromIDList, tMonInfoToMap } from '../zone/monsterTexts';

/** What a mode's table says of them. */
export type Waves = Pick<Difficulty, 'q_mon_info' | 'q_mon_pos' | 'q_limit_time' | 'q_max_wave'>;
/** Called again after a lost connection, as long as no result has come. */
export type OnWavesFinish = (isWon: boolean, injuries: ShowRecord[]) => void;

const NEXT_WAVE_DELAY = 1500;

/**
 * Waves of monsters, each against the clock: lost with the last god, with the time, or by leaving. Whoever has started it
 * tells the server how it has ended, and shows the result.
 */
export class WavesFight extends CopyFight {
  protected override readonly endsByDeaths = true;
  m_wingNowRound = 0;
  m_cfgFromUI!: Waves;
  m_wingFightCfg!: Waves;
  m_monsterList: Player3D[] = [];
  private m_onAllFinish?: OnWavesFinish;
  /** The field is empty then, which must not count as a win. */
  private isBetweenWaves = false;

  setCopyInfo(waves: Waves, onFinish: OnWavesFinish) {
    this.m_cfgFromUI = waves;
    this.m_onAllFinish = onFinish;
  }

  makeWingFightCfg(): Waves {
    const { q_mon_info, q_mon_pos, q_limit_time, q_max_wave } = this.m_cfgFromUI;
    return { q_mon_info, q_mon_pos, q_limit_time, q_max_wave };
  }

  override beginFight() {
    this.m_wingFightCfg = this.makeWingFightCfg();
    this.m_wingNowRound = 1;
    this.bars.updateGodInfo(false);
    this.bars.startUpdateUIHp();
    this.refreshRound();
    fightScreen.page.dragonSkill.showAll();
    this.rules.m_cancelInitGodSkill = true;
    super.beginFight();
  }

  // a wave

  refreshRound() {
    this.bars.countHpMaxTeam1();
    const wave = tMonInfoToMap(this.m_wingFightCfg.q_mon_info).get(this.m_wingNowRound);
    const ids = wave ? configToList(groupTextOf(wave)) : [];
    const { q_pos_x: x = D3Const.ENEMY_BEGIN_X, q_pos_y: z = D3Const.ENEMY_BEGIN_Z } =
      this.getMonsterPos() ?? {};
    this.deleteMonsters();
    if (wave) this.m_monsterList = loadTeam2(this, ids, wave.level, wave.copyID, x, z, true);
    const boss = getBossCfgFromIDList(ids);
    if (boss) fightScreen.page.setEnemyName(boss.q_name);
    this.tellWave();
    this.showLimitTime();
    this.bars.countHpMaxTeam2();
    this.bars.setFightMaxHpCountByHp(this.bars.getTeam2HpMax());
    CopyUtil.playBossComing();
    this._onRefreshOver();
  }

  /** Between two waves nobody takes the fight for won. */
  private tellWave() {
    const { q_max_wave: waves } = this.m_wingFightCfg;
    const place = q_mapbase.find(this.getZoneRow()?.q_fightmap)?.mapName ?? '';
    fightScreen.page.setCopyName(place, waves > 1 ? lang('fightWave', this.m_wingNowRound, waves) : '');
  }

  getMonsterPos() {
    return q_monster_pos_cfg.find(this.m_wingFightCfg.q_mon_pos);
  }

  showLimitTime() {
    this.countdown.beginUILimitTime(this.m_wingFightCfg.q_limit_time);
  }

  _onRefreshOver() {
    this.bars.m_lockShowEnemyMaxHp = false;
  }

  override onStandardInitFSM() {
    letAct(this.m_monsterList);
    this.openings.handleGodSkillAfterBeginFight();
  }

  override onRefreshMonster(monster: Player3D) {
    if (monster.identity.getMonsterCfg()?.q_type === D3Const.monsterType3)
      monster.look.getFootLight().showFootLightBoss();
    super.onRefreshMonster(monster);
  }

  /** A wave is won, and others follow. */
  onWaveWing() {}

  onBeginNextWave() {
    this.isBetweenWaves = false;
    if (this.ending.isDecided) return;
    this.m_wingNowRound++;
    this.m_wingFightCfg = this.makeWingFightCfg();
    this.bars.m_firstInitHp = true;
    this.refreshRound();
    this.bars.countElementDataToUI();
    this.onStandardInitFSM();
    // the last god may have fallen in the break
    this.checkFightOver();
  }

  // the end

  /** A wave that is won brings the next. */
  override checkFightOver() {
    if (this.isBetweenWaves || this.ending.isDecided) return;
    const isLastWave = this.m_wingNowRound >= this.m_wingFightCfg.q_max_wave;
    if (!isLastWave && this.outcome() === 'won') this._handleWinWave();
    else super.checkFightOver();
  }

  _handleWinWave() {
    this.isBetweenWaves = true;
    this.sendFightEndCheckInfoOnCopy();
    this.sendEndRecord(EndType.won);
    this.countdown.stopUILimitTime();
    this.onWaveWing();
    clock.once(NEXT_WAVE_DELAY, this, this.onBeginNextWave);
  }

  override onDecided(outcome: Outcome) {
    const isWon = outcome === 'won';
    this.sendFightEndCheckInfoOnCopy();
    this.sendEndRecord(isWon ? EndType.won : EndType.other);
    this.callFinish(isWon);
  }

  callFinish(isWon: boolean) {
    this._isWin = isWon;
    this.countdown.stopUILimitTime();
    this.onFightOver();
    clock.once(D3Const.OVER_FIGHT_DELAY, this, () => {
      const injuries = this.reports.buildInjureRecord();
      this.telling.tell(() => this.m_onAllFinish?.(isWon, injuries));
    });
  }

  override onDelete() {
    if (this.isDeleted) return;
    this.deleteMonsters();
    super.onDelete();
  }

  /** The fallen are in no team any more. */
  private deleteMonsters() {
    for (const monster of this.m_monsterList.splice(0)) monster.onDelete();
  }
}
