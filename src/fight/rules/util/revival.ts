/*
 * Brings the dead back into a fight, from the dead fighter itself or from the record of its death.
 * In each case a new fighter is made, takes over the old place in the team and the counts of its
 * skills, and joins the fight only after that. If none can be made, the caller gets null and
 * nobody is added.
 */
import type { BaseFight } from '../../base/baseFight';
import { TEAM_MY } from '../../constants';
import { DEAD_TOO } from '../../field/whoCounts';
import type { Player3D } from '../../fighter/player3D';
import { type DieRecordSkillInfo, DieRecordUtil, type PlayerDieRecord } from '../../records';
import { makers } from '../../registry';
import { BONUS_RECORDS } from './attributeBonus';

/** Placed on the spiral around the point, as its only member. */
const ALONE = { allNumber: 1, index: 1, randomType: 1 };

/** A skill's limit outlasts a death. */
export function inheritSkillInfo(fighter: Player3D, from: PlayerDieRecord | DieRecordSkillInfo) {
  // Accepts a whole death record or only its skill part; the field `skillInfo` tells them apart.
  const { skillUseCountDic } = 'skillInfo' in from ? from.skillInfo : from;
  for (const passive of fighter.getCPU()?.getWaitStatusList() ?? []) {
    // Matched by the skill's id. A skill with no count, or a count of 0, is left as the new
    // fighter has it.
    const count = skillUseCountDic.get(passive.getSkills().q_id);
    if (count) passive.setCount(count);
  }
}

export function inheritSkillInfoFromPlayer(fighter: Player3D, dead: Player3D) {
  // Goes through the same form that a death record holds, so both ways of revival share one rule.
  inheritSkillInfo(fighter, DieRecordUtil.makeSkillInfo(dead));
}

/** The same monster again, where the dead one lies. The caller sets its hit points and starts it. */
export function reliveWithPlayerMonster(fight: BaseFight, dead: Player3D): Player3D | null {
  const monster = makers.monster(fight, {
    ...ALONE,
    monsterID: dead.identity.getMonsterCfg()?.q_id ?? 0,
    monsterLevel: dead.identity.getMonsterLevel(),
    monsterCopyID: dead.identity.getMonsterCopyID(),
    teamID: dead.teamID,
    beginX: dead.getX(),
    beginZ: dead.getZ(),
  });
  if (!monster) return null;
  monster.teamPos = dead.teamPos;
  inheritSkillInfoFromPlayer(monster, dead);
  fight.addPlayer(monster);
  return monster;
}

export function reliveWithDieRecordMonster(fight: BaseFight, record: PlayerDieRecord): Player3D | null {
  // The place of death becomes the place where the new monster begins.
  const { monsterID, monsterLevel, monsterCopyID, teamID, dieX: beginX, dieZ: beginZ } = record;
  const monster = makers.monster(fight, {
    ...ALONE,
    monsterID,
    monsterLevel,
    monsterCopyID,
    teamID,
    beginX,
    beginZ,
  });
  if (!monster) return null;
  monster.teamPos = record.teamPos;
  inheritSkillInfo(monster, record);
  fight.addPlayer(monster);
  return monster;
}

export function reliveWithDieRecordGodInfo(fight: BaseFight, record: PlayerDieRecord): Player3D | null {
  // A record without god info, such as one of a monster, gives null here.
  const god = record.godInfo && makers.god(fight, record.godInfo, record.teamID);
  if (!god) return null;
  god.teamPos = record.teamPos;
  // Must come before inheritSkillInfo, which sets counts only on the passives that the controller
  // already holds.
  god.appleCPUPassiveSkill();
  inheritSkillInfo(god, record);
  const data = god.getFightData();
  // Each group is replaced whole, not added to, so a bonus written to the new god's groups before
  // this loop would be lost.
  for (const group of BONUS_RECORDS) data[group] = record[group];
  data.troopIndex = record.troopIndex;
  if (record.teamID === TEAM_MY) god.look.getFootLight().showTeam1Light();
  god.look.dressTryOnCloth();
  fight.addPlayer(god);
  return god;
}

/** The player's dead stay in their team: the body of a god that has come back must go, or it would have two cards. */
export function reliveTeam1Clear(fight: BaseFight, revived: Player3D) {
  const { tsLongID } = revived.getFightData();
  const people = fight.field.getPlayerManager();
  for (const other of people.getAllTeamPlayer(TEAM_MY, DEAD_TOO)) {
    // The list holds the living too, hence the test for death. An id of 0 matches nobody;
    // otherwise fighters without an id would count as the same god and be deleted together.
    if (other !== revived && other.isDie() && tsLongID && other.getFightData().tsLongID === tsLongID)
      people.deletePlayer(other);
  }
}
