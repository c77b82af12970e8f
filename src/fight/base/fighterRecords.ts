/*
 * Turns fighters into the facts that outlast them. One function copies a fighter's place, team,
 * skills and attributes into a record, and another finds whose statistics line a fighter's deeds
 * belong to.
 */
import type { Player3D } from '../fighter/player3D';
import { DieRecordUtil, PlayerDieRecord } from '../records';

export function dieRecordOf(fighter: Player3D): PlayerDieRecord {
  const data = fighter.getFightData();
  const record = new PlayerDieRecord();
  record.pID = fighter.pID;
  // An ID already carried over wins, so one who was revived before still points to the first who
  // died.
  record.reliveSourcePID = data.reliveSourcePID || fighter.pID;
  record.dieX = fighter.getX();
  record.dieZ = fighter.getZ();
  record.teamID = fighter.teamID;
  record.teamPos = fighter.teamPos;
  record.skillInfo = DieRecordUtil.makeSkillInfo(fighter);
  record.geAttr = data.geAttr;
  record.geHolyAttr = data.geHolyAttr;
  record.geAchieveAttr = data.geAchieveAttr;
  record.geStatueAttr = data.geStatueAttr;
  record.geNormalAttr = data.geNormalAttr;
  record.troopIndex = data.troopIndex;
  // Monsters are described by config ID, level and copy ID, gods by their god info; a monster
  // without a config gets 0.
  if (fighter.isMonster) {
    record.monsterID = fighter.identity.getMonsterCfg()?.q_id ?? 0;
    record.monsterLevel = fighter.identity.getMonsterLevel();
    record.monsterCopyID = fighter.identity.getMonsterCopyID();
  } else {
    record.godInfo = fighter.identity.getGodInfo();
  }
  return record;
}

/** In the statistics a revived fighter counts as the one who died, a phantom or a pet as its master does. */
export function creditedID(fighter: Player3D, ownID: number): number {
  // Revival is looked at before summoning. A phantom of a revived god goes phantom, god, the one
  // who died.
  const { reliveSourcePID, controlSourcePID } = fighter.getFightData();
  if (reliveSourcePID) return reliveSourcePID;
  if (!fighter.isPhantom() && !fighter.isPetBB()) return ownID;
  const master = fighter.getFight().field.getPlayerManager()?.getPlayer(controlSourcePID);
  return master ? creditedID(master, controlSourcePID) : controlSourcePID;
}

export const isGod = (fighter: Player3D) => !fighter.isMonster && !!fighter.getFightData().tsModelID;
