import type { FightPlayerManager } from '../../field/fightPlayerManager';
import type { Player3D } from '../../fighter/player3D';
import type { SkillRow } from '../rows';
import { fightOf } from '../util/people';

type Found = Player3D | null | undefined;
type Selector = (people: FightPlayerManager, caster: Player3D, given: Player3D | null) => Found | Found[];

/** The living, with phantoms and pets. */
const LIVING = [false, true, true] as const;
const MAN = 1;

const givenTarget: Selector = (_people, _caster, given) => given ?? [];
const ofElement =
  (element: number): Selector =>
  (people, { teamID }) =>
    people.getRandomTeammateElement(teamID, ...LIVING, element);

/** Whom a skill acts on, by its `q_skill_target`. Any other code means nobody. */
const SELECTORS = {
  1: givenTarget,
  2: (people, { teamID }) => people.getAllTeamPlayer(teamID, ...LIVING),
  3: (_people, caster) => caster,
  4: givenTarget,
  5: (people, caster) => people.getRandomTarget(caster, ...LIVING),
  6: (people, { teamID }) => people.getRandomTeammate(teamID, ...LIVING),
  7: (_people, caster, given) => given ?? caster.getMainTarget() ?? [],
  8: (people, caster) => people.getLowHpTarget(caster, ...LIVING),
  9: (people, { teamID }) => people.getLowHpTeammate(teamID, ...LIVING),
  10: (people, caster) => [
    ...people.getAllDiffTeamPlayer(caster, ...LIVING),
    ...people.getAllTeamPlayer(caster.teamID, ...LIVING),
  ],
  11: (people, caster) => people.getMaxDistanceTeammate(caster.teamID, false, caster, true, true),
  12: (people, caster) => people.getMinDistancePeople(caster.teamID, caster),
  13: (people, caster) => people.getTopAttackTarget(caster, ...LIVING),
  14: (people, caster) => people.getLowHpTeammateButSelf(caster, ...LIVING),
  15: (people, caster) => people.getTopHpTarget(caster, ...LIVING),
  16: (people, { teamID }) => people.getTopHpTeammate(teamID, ...LIVING),
  17: (people, caster) => people.getAllDiffTeamPlayer(caster, ...LIVING),
  18: (people, caster) => people.getTeammateBufSelf(caster, ...LIVING),
  19: (people, { teamID }) => people.getRandomTeammateSex(teamID, ...LIVING, MAN),
  20: (people, { teamID }) => people.getLowHpPerTeammate(teamID, ...LIVING),
  21: (people, caster) => people.getLowHpPerTeammateButSelf(caster, ...LIVING),
  22: (people, { teamID }) => people.getTopHpPerTeammate(teamID, ...LIVING),
  23: (people, caster) => people.getTopHpPerTeammateButSelf(caster, ...LIVING),
  24: (people, caster) => people.getLowHpPerTarget(caster, ...LIVING),
  25: (people, caster) => people.getTopHpPerTarget(caster, ...LIVING),
  26: (people, { teamID }) => people.getTopAttackTeammate(teamID, ...LIVING),
  27: (people, caster) => people.getMinDistanceEnemy(caster.teamID, caster),
  28: () => [],
  29: (people, { teamID }) => people.getTeammateFrontRow(teamID, ...LIVING),
  30: (people, { teamID }) => people.getTeammateBackRow(teamID, ...LIVING),
  31: ofElement(1),
  32: ofElement(2),
  33: ofElement(3),
  34: ofElement(4),
  35: ofElement(5),
  36: (people, caster) => people.getTeammateSameRow(caster, ...LIVING),
  37: (people, { teamID }) => people.getRandomTargetForce(teamID, ...LIVING),
  38: (people, { teamID }) => people.getAllTeammateFrontRow(teamID, ...LIVING),
  39: (people, { teamID }) => people.getAllTeammateBackRow(teamID, ...LIVING),
  40: (people, { teamID }) => people.getLowHpPerTeammateCanBeCure(teamID, ...LIVING),
  41: (people, { teamID }) => people.getTopDefenceTeammate(teamID, ...LIVING),
  42: (people, { teamID }) => people.getAllTeamPlayer(teamID, false, false, false),
  201: (people, caster, given) => {
    const spared = given ?? caster.getMainTarget();
    return people.getAllDiffTeamPlayer(caster, ...LIVING).filter(enemy => enemy !== spared);
  },
  202: (_people, caster) => caster.getBBManager()?.getAllBBPlayer() ?? [],
} satisfies Record<number, Selector>;

export type SkillTargetType = keyof typeof SELECTORS;

/** A choice of one that finds nobody leaves a null in the list. */
export function collectSkillTarget(
  skill: Pick<SkillRow, 'q_skill_target'>,
  caster: Player3D,
  given: Player3D | null = null,
): (Player3D | null)[] {
  const select: Selector | undefined = SELECTORS[skill.q_skill_target as SkillTargetType];
  const people = fightOf(caster)?.getPlayerManager();
  if (!select || !people) return [];
  const found = select(people, caster, given);
  return Array.isArray(found) ? (found as Player3D[]) : [found ?? null];
}
