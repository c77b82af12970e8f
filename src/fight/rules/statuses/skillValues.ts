import { q_lvattr_base } from '../../../data/config/monsterTables';
import { q_skills } from '../../../data/config/skillTables';
import { WArray } from '../../../framework/gamelib/wArray';
import type { Player3D } from '../../fighter/player3D';
import type { SkillRow } from '../rows';
import { reportOnce } from './reportOnce';

// What a skill row means for one fighter. Nothing here calls the other rules, so all of them may import it.

type Fighter = Player3D | null | undefined;

/** The id of the one skill record that gives its level to all of a god's skills. */
const ALL_SKILLS = -1;

const skillDataOf = (fighter: Fighter) => fighter?.getFightData().skillData;

/** Of 10000. Like the next three it is the row's, unless the fighter has a fixed one for this skill. */
export function getSkillsChance(skills: SkillRow, self: Fighter): number {
  return skillDataOf(self)?.fixedSkillRateMap.get(skills.q_id) ?? skills.q_conditionP;
}

/** The milliseconds between two runs of a timed passive skill, and before the first. */
export function getSkillsRatio(skills: SkillRow, self: Fighter): number {
  return skillDataOf(self)?.fiexdSkillRatioMap.get(skills.q_id) ?? skills.q_ratio;
}

export function getSkillsValue(skills: SkillRow, self: Fighter): number {
  return skillDataOf(self)?.fiexdSkillValueMap.get(skills.q_id) ?? skills.q_fixed;
}

/** "buff;buff" */
export function getSkillsBuffID(skills: SkillRow, self: Fighter): string {
  return String(skillDataOf(self)?.fiexdSkillBuffIDMap.get(skills.q_id) ?? skills.q_buffIds);
}

export function isSkillSureCrit(skills: SkillRow, attacker: Fighter): boolean {
  return Boolean(skillDataOf(attacker)?.sureCritSkillMap.get(skills.q_id));
}

/** 0 for a skill that the god or monster has not learnt. */
export function getGodSkillLevel(fighter: Player3D, skillBaseId: number): number {
  if (fighter.getFightData().isMonster) {
    const level = fighter.identity.getMonsterLevel();
    const row = q_lvattr_base.get(level);
    if (row) return WArray.splitStringToNumberArray(row.q_skilllv, ',')[skillBaseId % 10] ?? 0;
    reportOnce(`q_lvattr_base has no level ${level}`);
    return 0;
  }
  const skills = fighter.identity.getGodInfo()?.skills;
  if (!skills) return 0;
  if (skills.length === 1 && skills[0].mid === ALL_SKILLS) return skills[0].level;
  return skills.find(skill => skill.mid === skillBaseId)?.level ?? 0;
}

/**
 * The row of a skill at the fighter's level; none when the fighter has not learnt it. The levels of a skill are
 * rows with consecutive ids and the same `q_growSID`; the last one serves all levels above it.
 */
export function changeSkillToLevelSkill(fighter: Player3D, skills: SkillRow): SkillRow | null {
  const level = levelOf(fighter, skills);
  if (level <= 0) return null;
  let row = skills;
  for (let step = 1; step < level; step++) {
    const next = q_skills.get(skills.q_id + step);
    if (next?.q_growSID !== skills.q_growSID) break;
    row = next;
  }
  return row;
}

export function spSkillBaseIDToSkillLevel(fighter: Player3D, skillBaseId: number): number {
  const skills = q_skills.get(skillBaseId);
  return skills ? levelOf(fighter, skills) : 0;
}

function levelOf(fighter: Player3D, skills: SkillRow): number {
  if (!skills.q_growSID) return 1;
  const data = fighter.getFightData();
  return data.isPetBB ? data.bbSkillLv : getGodSkillLevel(fighter, skills.q_growSID);
}
