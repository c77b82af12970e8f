/*
 * Supplies a hero's base values to the shared getter logic, reading them afresh at each call.
 * Level and stars come from the god info, the combat values from the ability record by way of
 * ability(), which turns a missing record or field into 0.
 */
import { services } from '../../../framework/services';
import { FightDataGetterPlayer } from './fightDataGetterPlayer';

/** A hero's values are those of its ability record. */
export class FightDataGetterGod extends FightDataGetterPlayer {
  getLevel(): number {
    return this._player.identity.getGodInfo()?.level ?? 1;
  }

  getStar(): number {
    return this._player.identity.getGodInfo()?.starCnt ?? 1;
  }

  getPower(): number {
    // Read directly and not through ability(), because the fallback here is 1 and not 0. A
    // recorded power of 0 stays 0, since ?? replaces only null and undefined.
    return this._player.identity.getAbility()?.fightPower ?? 1;
  }

  /** It counts against monsters only, so it is always the player's. */
  getAccountLevel(): number {
    return services.data.CharactorAllInfo?.level ?? 0;
  }

  getGodAttack(): number {
    return this.ability('attack');
  }

  getGodDefence(): number {
    return this.ability('defence');
  }

  getGodDodgeRate(): number {
    return this.ability('dodgeRate');
  }

  getGodHitRate(): number {
    return this.ability('hitRate');
  }

  getGodCritRate(): number {
    return this.ability('critRate');
  }

  getGodAntiCritRate(): number {
    return this.ability('antiCritRate');
  }

  getGodForceRate(): number {
    return this.ability('critForceRate');
  }

  getGodCritDmgReduceRate(): number {
    return this.ability('critDmgReduceRate');
  }

  getGodDmgAddRate(): number {
    return this.ability('dmgAddRate');
  }

  getGodDmgReduceRate(): number {
    return this.ability('dmgReduceRate');
  }

  getGodAntiNegRate(): number {
    return this.ability('antiNegRate');
  }
}
