/*
 * Replays fights against monsters, with a base class for the common course and a subclass for each
 * kind of fight. `setZoneModelId` comes first and loads the scene; once the teams stand,
 * `beginRecord` counts their hit points, puts the names on the page and starts the record. Both
 * the end of the record and the leave button lead to the caller's finish handler. The functions at
 * the end read a monster text for its first wave and the name of that wave's leader.
 */
import { CutName } from '../../core/playerName';
import { type AbyssFloor, AbyssProtoManager } from '../../data/config/copies/abyssProtoManager';
import {
  GbsProtoMgr,
  GbsSetting,
  type Promotion,
  q_statue_promotion,
} from '../../data/config/copies/gbsProtoMgr';
import { groupTextOf } from '../../data/config/monsterGroups';
import { q_monster_model, q_monster_pos_cfg } from '../../data/config/monsterTables';
import { q_sglzone_cfg } from '../../data/config/zoneTables';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import { TEAM_ENEMY } from '../constants';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import { mapOfZone } from '../zone/copyFight';
import { configToList, tMonInfoToMap, tMonPosToList } from '../zone/monsterTexts';
import { RecordedFight } from './recordedFight';

/** The parameter of the abyss that lists where monsters stand. */
const ABYSS_POSITIONS = 2004;
/**
 * Leaves the statue fight without a promotion row and, being below 1, makes it a fight against a
 * player.
 */
export const NO_PROMOTION = -1;

/** The replay of a fight against a mode's monsters. It hands its end to the caller, who shows the result. */
export abstract class VideoMonsterFight extends RecordedFight {
  m_zoneModelId = 0;
  m_subModelId = 0;

  /**
   * The ids are stored before loading, because `_loadZone` takes no arguments and `zoneRow` looks
   * up the stored id.
   */
  override setZoneModelId(zoneModelId = 0, subModelId = 0) {
    this.m_zoneModelId = zoneModelId;
    this.m_subModelId = subModelId;
    this._loadZone();
  }

  /**
   * Kept apart from `setZoneModelId` so that a subclass can load its scene in another way and
   * still have both ids stored.
   */
  _loadZone() {
    super.setZoneModelId(this.m_zoneModelId);
  }

  abstract _showCopyName(): void;
  abstract _showMonsterName(): void;

  override onSFREndFight() {
    this.stopRecord();
    this.end(() => this.onEndFightVideoHandle());
  }

  onEndFightVideoHandle() {
    this.m_onFinish?.();
  }

  /**
   * Calls the same handler as the natural end and passes nothing, so the call alone doesn't tell
   * the caller which of the two it was.
   */
  override onBtnLeaveVideoHandle() {
    this.m_onFinish?.();
  }

  /**
   * Needs both teams on the field, since the maximum totals are counted before the record begins
   * to run. The names are read here too, so whatever they come from must be set by then.
   */
  protected beginRecord() {
    this.bars.countHpMaxTeam1();
    this.bars.countHpMaxTeam2();
    this._showCopyName();
    this._showMonsterName();
    this._initSFRRun();
  }

  protected get zoneRow() {
    return q_sglzone_cfg.find(this.m_zoneModelId);
  }
}

/** While a fresh fight is replayed, the player climbs the guild's ranking with each blow. */
export class VideoSeasonGuildBossFight extends VideoMonsterFight {
  /**
   * Set by the adapter when it builds the boss. Until then the enemy's name is shown as empty
   * text.
   */
  m_boss: Player3D | null = null;
  /**
   * Begin and end are read from the guild boss data when the fight begins; the end caps what blows
   * can add. The third is the total shown last.
   */
  _rankInjureBegin = 0;
  _rankInjureEnd = 0;
  _rankInjureNow = 0;

  protected override get showsDamageRanking() {
    return services.data.GuildBossNode.showHurtRank;
  }

  override beginFight() {
    // The start is delayed, so the fight can be over or deleted by the time it comes.
    if (this.isDeleted || this.isOver) return;
    super.beginFight();
    [this._rankInjureBegin, this._rankInjureEnd] = services.data.GuildBossNode.mHurtParam;
    if (this.showsDamageRanking) this.showDamage(this._rankInjureBegin);
  }

  /**
   * Must run before the new value is written, as the damage is the fighter's present hit points
   * minus `hp`. With 400 shown, an end of 500 and a fall from 900 to 750, the sum 550 is capped to
   * 500. Healing adds 0, and a change to or from full hit points is passed over.
   */
  onSFRSetHp(fighter: Player3D, hp: number, hpMax: number) {
    if (!this.showsDamageRanking || fighter.teamID !== TEAM_ENEMY) return;
    const before = fighter.health.getHp();
    if (hp === hpMax || before === hpMax) return;
    this.showDamage(Math.min(this._rankInjureNow + Math.max(before - hp, 0), this._rankInjureEnd));
  }

  _showCopyName() {
    fightScreen.page.setCopyName(this.zoneRow?.q_zone_name ?? '', '');
  }

  _showMonsterName() {
    fightScreen.page.setEnemyName(this.m_boss?.identity.getMonsterCfg()?.q_name ?? '');
  }

  private showDamage(damage: number) {
    this._rankInjureNow = damage;
    const { rows, mine } = services.data.GuildBossNode.setmHurtParam(damage);
    fightScreen.page.setInjureRankRows(rows, mine);
  }
}

export class VideoAbyssFight extends VideoMonsterFight {
  m_config: AbyssFloor | undefined;

  override setZoneModelId(zoneModelId = 0, floor = 0) {
    // Undefined if the floor has no row; the title then shows the sub zone's id and the monsters
    // can't be built.
    this.m_config = AbyssProtoManager.Instance.getAbyssZoneProto(zoneModelId, floor);
    super.setZoneModelId(zoneModelId, floor);
  }

  getAbyssCfg() {
    return this.m_config;
  }

  getMonPosConfig() {
    // Only the first entry of the list is used, as the key of a position row.
    const [first] = tMonPosToList(AbyssProtoManager.Instance.getParam(ABYSS_POSITIONS));
    return q_monster_pos_cfg.find(first);
  }

  _showCopyName() {
    const floor = lang('102093', this.m_config?.q_id ?? this.m_subModelId);
    fightScreen.page.setCopyName(`${this.zoneRow?.q_zone_name ?? ''} ${floor}`, '');
  }

  _showMonsterName() {
    fightScreen.page.setEnemyName(leaderName(this.m_config?.q_monster));
  }
}

/** Against a statue's guardians, or against the player who holds it. Its sub zone is the statue. */
export class VideoGrabStatueFight extends VideoMonsterFight {
  m_strengthen = NO_PROMOTION;
  m_config: Promotion | undefined;
  m_uiTitle = '';

  override setZoneModelId(zoneModelId = 0, statueId = 0, strengthen = NO_PROMOTION) {
    this.m_strengthen = strengthen;
    // A strengthening above the highest promotion uses the highest row: 12 with a top of 10 reads
    // row 10. `m_strengthen` itself keeps 12.
    if (strengthen !== NO_PROMOTION)
      this.m_config = q_statue_promotion.find(Math.min(strengthen, this.getMaxStrengthen()));
    super.setZoneModelId(zoneModelId, statueId);
  }

  /**
   * Replaces the usual loading altogether: the map comes from the zone's row, and the page is told
   * the zone here.
   */
  override _loadZone() {
    this.scene.initSceneWithMapData(mapOfZone(this.zoneRow));
    fightScreen.page.setZoneModelId(this.m_zoneModelId);
  }

  /**
   * 0 counts as a player's statue just as -1 does; guardians begin at 1.
   */
  isPVP(): boolean {
    return this.m_strengthen < 1;
  }

  setTitle(title: string) {
    this.m_uiTitle = title;
  }

  setEnemyName(name: string) {
    this.m_enemyName = name;
  }

  getMaxStrengthen(): number {
    return GbsProtoMgr.Instance.getCfgValue(GbsSetting.topPromotion);
  }

  getMonster(): string {
    return this.m_config ? GbsProtoMgr.Instance.getEnemyStr(this.m_subModelId, this.m_config) : '';
  }

  _showCopyName() {
    fightScreen.page.setCopyName(this.m_uiTitle, '');
  }

  _showMonsterName() {
    fightScreen.page.setEnemyName(this.isPVP() ? CutName(this.m_enemyName) : leaderName(this.getMonster()));
  }
}

/** The first wave of a monster info, with its models by place. */
export function firstWave(monsterInfo: string | undefined) {
  // Waves are keyed from 1. Without a first wave the result is undefined, which `leaderName` turns
  // into an empty name and `loadWave` into an error.
  const wave = tMonInfoToMap(monsterInfo).get(1);
  return wave && { ...wave, models: configToList(groupTextOf(wave)) };
}

/**
 * The leader is the first place that isn't empty: with models 0, 0, 31 it is model 31.
 */
export const leaderName = (monsterInfo: string | undefined) =>
  q_monster_model.find(firstWave(monsterInfo)?.models.find(Boolean))?.q_name ?? '';
