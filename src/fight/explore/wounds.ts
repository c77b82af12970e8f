/*
 * Turns saved shares of health back into hit points and anger. Each record finds its fighter by
 * id, and the shares are taken of that fighter's own maximum, so a share equal to WHOLE fills him
 * up.
 */
import { WHOLE } from '../../data/config/shares';
import type { Health } from '../../data/troops/health';
import { H5Console } from '../../framework/h5Console';
import type { Player3D } from '../fighter/player3D';

export type SavedGod = Health & { readonly id: bigint };

/** Nothing is rounded: saving the same fighter again gives the same parts. */
export function setHealth(fighter: Player3D, { hp, anger }: Health) {
  fighter.setHp((fighter.getHpMax() * hp) / WHOLE);
  fighter.setSp((fighter.getSpMax() * anger) / WHOLE);
}

/**
 * Fighters without a record keep what they have.
 */
export function setPlayersHp(fighters: readonly Player3D[], saved: readonly SavedGod[]) {
  for (const record of saved) {
    const fighter = fighters.find(one => one.getFightData().tsLongID === record.id);
    if (fighter) setHealth(fighter, record);
    else H5Console.log(`The god ${record.id} has saved hit points, but doesn't fight`);
  }
}
