/*
 * Turns the target code of a skill row into the list of fighters that the skill acts on. The table
 * maps a code to a small selector over the fight's player manager, the caster and the target that
 * the caller hands in. The collector looks the selector up, runs it and wraps its answer into an
 * array. Nothing is kept between calls.
 */
import type { FightPlayerManager } from '../../field/fightPlayerManager';
import { SUMMONED_TOO } from '../../field/whoCounts';
import type { Player3D } from '../../fighter/player3D';
import type { SkillRow } from '../rows';
import { fightOf } from '../util/people';

/**
 * A selector for one fighter may answer null or undefined; the collector turns both into a null
 * entry.
 */
type Found = Player3D | null | undefined;
type Selector = (people: FightPlayerManager, caster: Player3D, given: Player3D | null) => Found | Found[];

const MAN = 1;

/**
 * The empty list matters: without a given target the result is [], not [null].
 */
const givenTarget: Selector = (_people, _caster, given) => given ?? [];
const ofElement =
  (element: number): Selector =>
  (people, { teamID }) =>
    people.getRandomTeammateElement(teamID, element, SUMMONED_TOO);

/** Whom a skill acts on, by its `q_skill_target`. Any other code means nobody. */
const SELECTORS = {
  1: givenTarget,
  2: (people, { teamID }) => people.getAllTeamPlayer(teamID, SUMMONED_TOO),
  3: (_people, caster) => caster,
  4: givenTarget,
  5: (people, caster) => people.getRandomTarget(caster, SUMMONED_TOO),
  6: (people, { teamID }) => people.getRandomTeammate(teamID, SUMMONED_TOO),
  // Prefers the given target, then the caster's main one. With neither, the list is empty and
  // holds no null.
  7: (_people, caster, given) => given ?? caster.targets.getMainTarget() ?? [],
  8: (people, caster) => people.getLowHpTarget(caster, SUMMONED_TOO),
  9: (people, { teamID }) => people.getLowHpTeammate(teamID, SUMMONED_TOO),
  // Opponents come first, then the caster's own side. Nothing here removes duplicates.
  10: (people, caster) => [
    ...people.getAllDiffTeamPlayer(caster, SUMMONED_TOO),
    ...people.getAllTeamPlayer(caster.teamID, SUMMONED_TOO),
  ],
  11: (people, caster) => people.getMaxDistanceTeammate(caster.teamID, caster, SUMMONED_TOO),
  12: (people, caster) => people.getMinDistancePeople(caster.teamID, caster),
  13: (people, caster) => people.getTopAttackTarget(caster, SUMMONED_TOO),
  14: (people, caster) => people.getLowHpTeammateButSelf(caster, SUMMONED_TOO),
  15: (people, caster) => people.getTopHpTarget(caster, SUMMONED_TOO),
  16: (people, { teamID }) => people.getTopHpTeammate(teamID, SUMMONED_TOO),
  17: (people, caster) => people.getAllDiffTeamPlayer(caster, SUMMONED_TOO),
  18: (people, caster) => people.getTeammateBufSelf(caster, SUMMONED_TOO),
  19: (people, { teamID }) => people.getRandomTeammateSex(teamID, MAN, SUMMONED_TOO),
  20: (people, { teamID }) => people.getLowHpPerTeammate(teamID, SUMMONED_TOO),
  21: (people, caster) => people.getLowHpPerTeammateButSelf(caster, SUMMONED_TOO),
  22: (people, { teamID }) => people.getTopHpPerTeammate(teamID, SUMMONED_TOO),
  23: (people, caster) => people.getTopHpPerTeammateButSelf(caster, SUMMONED_TOO),
  24: (people, caster) => people.getLowHpPerTarget(caster, SUMMONED_TOO),
  25: (people, caster) => people.getTopHpPerTarget(caster, SUMMONED_TOO),
  26: (people, { teamID }) => people.getTopAttackTeammate(teamID, SUMMONED_TOO),
  27: (people, caster) => people.getMinDistanceEnemy(caster.teamID, caster),
  // A known code that picks nobody, so its result equals that of an unknown code.
  28: () => [],
  29: (people, { teamID }) => people.getTeammateFrontRow(teamID, SUMMONED_TOO),
  30: (people, { teamID }) => people.getTeammateBackRow(teamID, SUMMONED_TOO),
  31: ofElement(1),
  32: ofElement(2),
  33: ofElement(3),
  34: ofElement(4),
  35: ofElement(5),
  36: (people, caster) => people.getTeammateSameRow(caster, SUMMONED_TOO),
  37: (people, { teamID }) => people.getRandomTargetForce(teamID, SUMMONED_TOO),
  38: (people, { teamID }) => people.getAllTeammateFrontRow(teamID, SUMMONED_TOO),
  39: (people, { teamID }) => people.getAllTeammateBackRow(teamID, SUMMONED_TOO),
  40: (people, { teamID }) => people.getLowHpPerTeammateCanBeCure(teamID, SUMMONED_TOO),
  41: (people, { teamID }) => people.getTopDefenceTeammate(teamID, SUMMONED_TOO),
  // Same query as code 2, but without the flag, so the manager's own default decides about
  // summoned fighters.
  42: (people, { teamID }) => people.getAllTeamPlayer(teamID),
  // Spares one opponent: of A, B and C with B given, A and C remain. With no target at all, nobody
  // is spared.
  201: (people, caster, given) => {
    const spared = given ?? caster.targets.getMainTarget();
    return people.getAllDiffTeamPlayer(caster, SUMMONED_TOO).filter(enemy => enemy !== spared);
  },
  202: (_people, caster) => caster.getBBManager()?.getAllBBPlayer() ?? [],
} satisfies Record<number, Selector>;

/**
 * `satisfies` keeps the literal keys, so this is the union of the listed codes and not just
 * `number`.
 */
export type SkillTargetType = keyof typeof SELECTORS;

/** A choice of one that finds nobody leaves a null in the list. */
export function collectSkillTarget(
  skill: Pick<SkillRow, 'q_skill_target'>,
  caster: Player3D,
  given: Player3D | null = null,
): (Player3D | null)[] {
  // The cast checks nothing at run time, hence the `undefined` in the annotation and the test
  // below.
  const select: Selector | undefined = SELECTORS[skill.q_skill_target as SkillTargetType];
  const people = fightOf(caster)?.field.getPlayerManager();
  if (!select || !people) return [];
  const found = select(people, caster, given);
  // Code 3 gives [caster], while code 5 gives [null] when it finds nobody, so callers must expect
  // null entries.
  return Array.isArray(found) ? (found as Player3D[]) : [found ?? null];
}
