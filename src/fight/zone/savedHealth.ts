import { WHOLE } from '../../data/config/shares';
import type { Health } from '../../data/troops/health';
import { H5Console } from '../../framework/h5Console';
import { SglZoneAbilityBean } from '../../protocol/zoneRecords';
import type { BaseFight } from '../base/baseFight';
import type { Player3D } from '../fighter/player3D';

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

/** Those of a team whose wounds are kept, the fallen too. What they have called up ends with the fight. */
export const lastingFighters = (fight: BaseFight, team: number): Player3D[] =>
  fight
    .getPlayerManager()
    .getAllTeamPlayer(team, true)
    .filter(fighter => !fighter.getFightData().isPhantom && !fighter.getFightData().isPetBB);

export function logSaved(
  gods: readonly SglZoneAbilityBean[],
  monsters: readonly { ability: SglZoneAbilityBean }[],
): void {
  for (const { id, hp, anger } of [...gods, ...monsters.map(({ ability }) => ability)])
    H5Console.log(`Saved of ${id}: hp ${hp}, anger ${anger}`);
}

export function restoreHealth(fighter: Player3D, { hp, anger }: Health): void {
  fighter.setHp(Math.ceil((fighter.getHpMax() * hp) / WHOLE));
  fighter.setSp((fighter.getSpMax() * anger) / WHOLE);
}
