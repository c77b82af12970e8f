/*
 * Builds and refines `status.m_playerList`, the working list through which the commands of one
 * script hand fighters to each other. The collecting commands replace the list, the filters narrow
 * what is there, and the sorts reorder it, so a script has to collect first, then filter and sort,
 * and only then take the first entry. `shandenvwangPassive1B` runs that whole chain. An empty list
 * passes through each step without harm.
 */
import { FightPlayerManager } from '../../field/fightPlayerManager';
import type { Player3D } from '../../fighter/player3D';
import { FightSkillUtil } from '../control/fightSkillUtil';
import { RunMapKey } from '../statuses/scriptKeys';
import { CPUUtil } from '../targets/cpuUtil';
import { isSeal } from '../util/buffQueries';
import { enemiesOf, fightOf, isSummoned, teamOf } from '../util/people';
import { numberOf, numbersOf, type Param, type Scripted } from './command';
import { enemiesAround, hpShareOf, sortBy, totemOf } from './steps';

// Commands that fill, thin out and sort the working list.

/** The one value of "setCollectTargetType" that collects. */
const CIRCLE = 1;

/** By the type of `sortTargetSpecial`: who goes to the back. */
const GOES_LAST: Readonly<Record<number, ((fighter: Player3D, self: Player3D) => boolean) | undefined>> = {
  // The answer serves as a sort key, and false comes before true: whoever matches moves behind the
  // rest.
  1: (fighter, self) => fighter === self,
  2: (fighter, self) => fighter !== self,
  3: isSummoned,
};

export function collectSelf(status: Scripted) {
  status.m_playerList = [status.getSelf()];
}

export function collectTarget(status: Scripted) {
  const target = status.getTarget();
  status.m_playerList = target ? [target] : [];
}

/** Those whom the skill row's `q_skill_target` names. */
export function collectSkillTarget(status: Scripted) {
  const skills = status.getSkills();
  // Without a skill row the list becomes empty instead of keeping its former fighters.
  const targets = skills
    ? FightSkillUtil.collectSkillTarget(skills, status.getSelf(), status.getTarget())
    : [];
  status.m_playerList = targets.filter(target => !!target);
}

/** All enemies. */
export function collectAllTarget(status: Scripted) {
  status.m_playerList = enemiesOf(status.getSelf());
}

export function collectAllTeammate(status: Scripted) {
  status.m_playerList = teamOf(status.getSelf());
}

/** width|depth: the enemies in a rectangle around the point at which dragons begin their flight. */
export function collectTargetRectangle(status: Scripted, param: Param) {
  status.m_playerList = [];
  const [width, depth] = numbersOf(param, 2);
  const self = status.getSelf();
  const centre = fightOf(self)?.field.getDragonFightManager().getDragonBeginX() ?? 0;
  // The rectangle is centred on the dragons' x and on z = 0, and its edges don't count: with a
  // centre of 4 and a width of 10, x must lie strictly between -1 and 9.
  status.m_playerList = enemiesOf(self).filter(
    enemy =>
      enemy.targets.getSelfCanBeTarget() &&
      !isSeal(self, enemy) &&
      Math.abs(enemy.getX() - centre) < width / 2 &&
      Math.abs(enemy.getZ()) < depth / 2,
  );
}

export function collectTeammateWithParam(status: Scripted) {
  const self = status.getSelf();
  const radius = collectRadius(status);
  // Tests for null, not for falsy, because 0 is a radius that `collectRadius` can return.
  const hits = radius === null ? [] : CPUUtil.getCircleTeammateSimple(self.getX(), self.getZ(), radius, self);
  status.m_playerList = hits.map(hit => hit.player3D);
}

export function collectEnemyWithParamCenterOfTotem(status: Scripted) {
  const self = status.getSelf();
  const radius = collectRadius(status);
  const totem = totemOf(self);
  // The circle lies around the owner's totem; with no totem the list ends up empty.
  status.m_playerList = radius !== null && totem ? enemiesAround(totem, radius, self) : [];
}

export function excludeConcealSuccess(status: Scripted) {
  status.m_playerList = FightPlayerManager.excludeConcealSuccess(status.getSelf(), status.m_playerList);
}

/** Keeps the jobs of "jobFilterParamList". */
export function filterListByJob(status: Scripted) {
  // If the parameter was not set, nobody matches and the list is emptied. A fighter without fight
  // data counts as job 0.
  const jobs = status.getRunMap().get(RunMapKey.jobFilterParamList) ?? [];
  status.m_playerList = status.m_playerList.filter(one => jobs.includes(one.fightDataGetter?.getJob() ?? 0));
}

/** Keeps the elements of "elementFilterParamList". */
export function filterListByElement(status: Scripted) {
  const elements = status.getRunMap().get(RunMapKey.elementFilterParamList) ?? [];
  status.m_playerList = status.m_playerList.filter(one =>
    elements.includes(one.fightDataGetter?.getElement() ?? 0),
  );
}

export function sortTargetByHpPerTop(status: Scripted) {
  // The minus puts the highest share first: 0.9 becomes -0.9 and so precedes -0.4. The result is
  // dropped, as `sortBy` reorders the list itself.
  sortBy(status.m_playerList, fighter => -hpShareOf(fighter));
}

/** 1: the owner last. 2: the owner first. 3: pets and phantoms last. */
export function sortTargetSpecial(status: Scripted, param: Param) {
  // An unknown type leaves the order alone.
  const goesLast = GOES_LAST[numberOf(param)];
  if (goesLast) sortBy(status.m_playerList, fighter => goesLast(fighter, status.getSelf()));
}

export function setListFirstToSp1Target(status: Scripted) {
  const [first] = status.m_playerList;
  // With an empty list the target set earlier stays.
  if (first) status.getSelf().targets.setSp1Target(first);
}

/**
 * Null means that no circle was asked for, and the callers then empty the list; a circle without a
 * range gets radius 0.
 */
function collectRadius(status: Scripted): number | null {
  const settings = status.getRunMap();
  if (settings.get(RunMapKey.setCollectTargetType) !== CIRCLE) return null;
  return settings.get(RunMapKey.setCollectTargetRange) ?? 0;
}
