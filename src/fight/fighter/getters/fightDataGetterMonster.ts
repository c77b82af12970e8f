/*
 * Derives a monster's base values from table rows found by its level, its model and its copy ID.
 * Attack and defence are products of all three rows, while the rates are sums of the level and
 * model rows alone. The level and zone rows are kept after the first successful lookup, so the
 * monster's level and copy ID must be set before any value is read.
 */
import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { q_lvattr_base, q_sglzone_mon_factor } from '../../../data/config/monsterTables';
import type { Row } from '../../../data/config/table';
import type { MonsterRow } from '../fighterIdentity';
import type { LevelRow } from './fightDataGetter';
import { FightDataGetterPlayer } from './fightDataGetterPlayer';

type ZoneRow = Row<typeof q_sglzone_mon_factor>;
type Rate = 'dodge' | 'hit' | 'crit' | 'antiCrit' | 'critdmg' | 'dmgAdd' | 'dmgReduce' | 'antiNeg';

/** A monster's values come from the rows of its level, its model and its zone. */
export class FightDataGetterMonster extends FightDataGetterPlayer {
  private levelRow: LevelRow | undefined;
  private zoneRow: ZoneRow | undefined;

  override getLvAttrBase(): LevelRow | undefined {
    // Only a found row is kept; a failed lookup is tried again at the next call. Once kept, the
    // row no longer follows a change of the monster's level.
    this.levelRow ??= q_lvattr_base.find(this._player.identity.getMonsterLevel());
    return this.levelRow;
  }

  getCopyAdd(): ZoneRow | undefined {
    this.zoneRow ??= q_sglzone_mon_factor.find(this._player.identity.getMonsterCopyID());
    return this.zoneRow;
  }

  getConfig(): MonsterRow | undefined {
    return this._player.identity.getMonsterCfg() ?? undefined;
  }

  override getMonsterModel(): MonsterRow | undefined {
    return this.getConfig();
  }

  getLevel(): number {
    return this._player.isMonster ? this._player.identity.getMonsterLevel() : 1;
  }

  getStar(): number {
    // The god info goes first, then the level row, and 1 when neither is there.
    return this._player.identity.getGodInfo()?.starCnt ?? this.getLvAttrBase()?.q_Star ?? 1;
  }

  getPower(): number {
    const player = this._player;
    if (!player.identity.getGodInfo()) return 1;
    // A power of 0 counts as absent here, so || passes on to the value worked out from model,
    // level and copy ID.
    return (
      this.ability('fightPower') ||
      CopyAllProtoManager.getMonsterPower(
        this.getConfig()?.q_id ?? 0,
        player.identity.getMonsterLevel(),
        player.identity.getMonsterCopyID(),
      )
    );
  }

  getAccountLevel(): number {
    return this._player.identity.getAccountLevelMonster();
  }

  override getElement(): number {
    // An element of 0 in the monster's own row also falls back to that of its god.
    return this.getConfig()?.q_ele || super.getElement();
  }

  // It has no abilities of its own: blows anger it as they do the god that it stands for.

  override getAtkAngle(): number {
    return this._player.identity.getGodCfg()?.q_attAnger ?? 0;
  }

  override getBeAtkAngle(): number {
    return this._player.identity.getGodCfg()?.q_hitAnger ?? 0;
  }

  getGodAttack(): number {
    return this.amount('attack');
  }

  getGodDefence(): number {
    return this.amount('defence');
  }

  getGodDodgeRate(): number {
    return this.rate('dodge');
  }

  getGodHitRate(): number {
    return this.rate('hit');
  }

  getGodCritRate(): number {
    return this.rate('crit');
  }

  getGodAntiCritRate(): number {
    return this.rate('antiCrit');
  }

  getGodForceRate(): number {
    // The force rate is read from the critdmg columns of both rows.
    return this.rate('critdmg');
  }

  getGodDmgAddRate(): number {
    return this.rate('dmgAdd');
  }

  getGodDmgReduceRate(): number {
    return this.rate('dmgReduce');
  }

  getGodAntiNegRate(): number {
    return this.rate('antiNeg');
  }

  getGodCritDmgReduceRate(): number {
    return 0;
  }

  /** A zone without a row changes nothing. */
  private amount(name: 'attack' | 'defence'): number {
    const level = this.getLvAttrBase();
    const model = this.getConfig();
    if (!this._player.isMonster || !level || !model) return 0;
    // Factors count of 10000, so a missing zone row leaves the product whole.
    const ofZone = this.getCopyAdd()?.[`q_r_${name}`] ?? 10000;
    // Level value 2000, model factor 15000 and zone factor 8000 give 2000 * 1.5 = 3000, then 3000
    // * 0.8 = 2400. Rounding down comes once, at the end.
    return Math.floor((((level[`q_${name}`] * model[`q_r_${name}`]) / 10000) * ofZone) / 10000);
  }

  private rate(name: Rate): number {
    const level = this.getLvAttrBase();
    const model = this.getConfig();
    if (!this._player.isMonster || !level || !model) return 0;
    // Added, not multiplied, and without the zone: a level rate of 300 and a model rate of 150
    // give 450.
    return Math.floor(level[`q_${name}Rate`] + model[`q_r_${name}Rate`]);
  }
}
