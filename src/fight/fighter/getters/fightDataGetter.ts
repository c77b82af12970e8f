import type { q_lvattr_base } from '../../../data/config/monsterTables';
import type { Row } from '../../../data/config/table';
import type { PlayerAbilityInfo } from '../../../protocol/roleRecords';
import { teamOf } from '../../rules/util/people';
import type { MonsterRow } from '../fighterIdentity';
import type { Player3D } from '../player3D';

export type LevelRow = Row<typeof q_lvattr_base>;

/** Works out a fighter's attributes at each request; it keeps none. Rates count of 10000. */
export abstract class FightDataGetter {
  constructor(protected readonly _player: Player3D) {}

  /** Only monsters have these rows. */
  getLvAttrBase(): LevelRow | undefined {
    return undefined;
  }

  getMonsterModel(): MonsterRow | undefined {
    return undefined;
  }

  abstract getLevel(): number;
  abstract getStar(): number;
  abstract getPower(): number;
  abstract getAccountLevel(): number;

  // the hero's or the monster's own values, to which all else is added
  abstract getGodAttack(): number;
  abstract getGodDefence(): number;
  abstract getGodDodgeRate(): number;
  abstract getGodHitRate(): number;
  abstract getGodCritRate(): number;
  abstract getGodAntiCritRate(): number;
  abstract getGodForceRate(): number;
  abstract getGodCritDmgReduceRate(): number;
  abstract getGodDmgAddRate(): number;
  abstract getGodDmgReduceRate(): number;
  abstract getGodAntiNegRate(): number;

  getJob(): number {
    return this._player.identity.getGodCfg()?.q_job ?? 0;
  }

  getElement(): number {
    return this._player.identity.getGodCfg()?.q_troopId ?? 0;
  }

  getSex(): number {
    return this._player.identity.getGodCfg()?.q_sex ?? 0;
  }

  // against the five jobs

  getToWorDmgAddRate(): number {
    return this.ability('toWorDmgAddRate');
  }

  getToAsaDmgAddRate(): number {
    return this.ability('toAsaDmgAddRate');
  }

  getToAstDmgAddRate(): number {
    return this.ability('toAstDmgAddRate');
  }

  getToMagDmgAddRate(): number {
    return this.ability('toMagDmgAddRate');
  }

  getToTakDmgAddRate(): number {
    return this.ability('toTakDmgAddRate');
  }

  getToWorDmgReduceRate(): number {
    return this.ability('toWorDmgReduceRate');
  }

  getToAsaDmgReduceRate(): number {
    return this.ability('toAsaDmgReduceRate');
  }

  getToAstDmgReduceRate(): number {
    return this.ability('toAstDmgReduceRate');
  }

  getToMagDmgReduceRate(): number {
    return this.ability('toMagDmgReduceRate');
  }

  getToTakDmgReduceRate(): number {
    return this.ability('toTakDmgReduceRate');
  }

  // Per cent. No table, buff or skill gives a resistance to an element so far.

  getAniElementShui(): number {
    return 0;
  }

  getAniElementMu(): number {
    return 0;
  }

  getAniElementHuo(): number {
    return 0;
  }

  getAniElementGuang(): number {
    return 0;
  }

  getAniElementAn(): number {
    return 0;
  }

  // The weights of the three normal attacks. No table has any so far: 0 counts as a whole blow.

  getComatr1(): number {
    return 0;
  }

  getComatr2(): number {
    return 0;
  }

  getComatr3(): number {
    return 0;
  }

  // anger

  /** With time. */
  getSpAdd(): number {
    return this._player.anger.getSpAdd();
  }

  /** For a blow dealt. */
  getAtkAngle(): number {
    return this.ability('attAnger');
  }

  /** For a blow taken. */
  getBeAtkAngle(): number {
    return this.ability('hitAnger');
  }

  // counters

  getInjureCounter(): number {
    return this._player.getFightData().injureCounter;
  }

  getInjureOtherCounter(): number {
    return this._player.getFightData().injureOtherCounter;
  }

  getInjureOtherCounterSpSkill(): number {
    return this._player.getFightData().injureOtherCounterSpSkill;
  }

  getInjureOtherTempCounter(): number {
    return this._player.getFightData().injureOtherTempCounter;
  }

  /** Without the fighter itself. */
  getAliveTeammateNum(): number {
    return teamOf(this._player).filter(other => other !== this._player).length;
  }

  /** 0 for a fighter without hero data. */
  protected ability(field: Exclude<keyof PlayerAbilityInfo, 'maxHp'>): number {
    return Number(this._player.identity.getAbility()?.[field] ?? 0);
  }
}
