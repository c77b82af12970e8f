import { WHOLE } from '../../data/config/shares';
import type { Health } from '../../data/troops/health';
import { H5Console } from '../../framework/h5Console';
import { SglZoneAbilityBean } from '../../protocol/zoneRecords';
import type { BaseFight } from '../base/baseFight';
import { DEAD_TOO } from '../field/whoCounts';
import type { Player3D } from '../fighter/player3D';

// Hit points and anger that go from one fight into the next, in parts of 10000.

/** Makes up for what a computed part may lie above the one that was set. */
const INEXACT = 1 - 1e-12;

/** Rounded up, so that who lives is never saved as dead. Parts that were set come back as they were. */
export const partsOf = (value: number, most: number): number =>
  most > 0 ? Math.ceil(((WHOLE * value) / most) * INEXACT) : 0;

export const abilityOf = (fighter: Player3D, id: bigint) =>
  new SglZoneAbilityBean({
    id,
    hp: partsOf(fighter.health.getUploadHp(), fighter.health.getHpMax()),
    anger: partsOf(fighter.anger.getSp(), fighter.anger.getSpMax()),
  });

/** Those of a team whose wounds are kept, the fallen too. Who has come back counts in the place of his body. */
export function lastingFighters(fight: BaseFight, team: number): Player3D[] {
  const latest = new Map<number, Player3D>();
  for (const fighter of fight.field.getPlayerManager().getAllTeamPlayer(team, DEAD_TOO))
    latest.set(fighter.getFightData().reliveSourcePID || fighter.pID, fighter);
  return [...latest.values()];
}

export function logSaved(
  gods: readonly SglZoneAbilityBean[],
  monsters: readonly { ability: SglZoneAbilityBean }[],
): void {
  for (const { id, hp, anger } of [...gods, ...monsters.map(({ ability }) => ability)])
    H5Console.log(`Saved of ${id}: hp ${hp}, anger ${anger}`);
}

/** Nothing is rounded: whom a fight doesn't touch keeps his parts. */
export function setHealth(fighter: Player3D, { hp, anger }: Health): void {
  fighter.health.setHp((fighter.health.getHpMax() * hp) / WHOLE);
  fighter.anger.setSp((fighter.anger.getSpMax() * anger) / WHOLE);
}

export type SavedGod = Health & { readonly id: bigint };

export function setPlayersHp(fighters: readonly Player3D[], saved: readonly SavedGod[]): void {
  for (const health of saved) {
    const { id, hp, anger } = health;
    const fighter = fighters.find(one => one.getFightData().tsLongID === id);
    H5Console.log(fighter ? `The god ${id} has hp ${hp}, anger ${anger}` : `The god ${id} doesn't fight`);
    if (fighter) setHealth(fighter, health);
  }
}
