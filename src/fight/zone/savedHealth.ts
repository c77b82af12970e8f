import type { Health } from '../../data/troops/health';
import { SglZoneAbilityBean } from '../../protocol/zoneRecords';
import type { Player3D } from '../fighter/player3D';
import { WHOLE } from '../rules/rows';

// Hit points and anger that go from one fight into the next, in parts of 10000.

/** Rounded up, so that who lives is never saved as dead. */
export const partsOf = (value: number, most: number): number =>
  most > 0 ? Math.ceil((WHOLE * value) / most) : 0;

export const abilityOf = (fighter: Player3D, id: bigint) =>
  new SglZoneAbilityBean({
    id,
    hp: partsOf(fighter.getUploadHp(), fighter.getHpMax()),
    anger: partsOf(fighter.getSp(), fighter.getSpMax()),
  });

export function restoreHealth(fighter: Player3D, { hp, anger }: Health): void {
  fighter.setHp(Math.ceil((fighter.getHpMax() * hp) / WHOLE));
  fighter.setSp((fighter.getSpMax() * anger) / WHOLE);
}
