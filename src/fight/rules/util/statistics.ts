/*
 * Turns damage and healing into records for the fight's reports, and keeps figures on an
 * attacker's damage. The functions for records all end in `record`, which fills a new entry and
 * passes it on. The two at the end write to the attacker's fight data instead, and send no report.
 */
import type { Player3D } from '../../fighter/player3D';
import { FightRecord } from '../../records';
import { UseSkillEnum, type ValueStruct } from '../damage/hitRecords';
import { fightOf } from './people';

function record(type: number, value: number, source: Player3D | null, target: Player3D, isPercent: boolean) {
  const entry = new FightRecord();
  entry.type = type;
  entry.value = value;
  entry.self = source;
  // -1 marks damage or healing that has no source.
  entry.selfPID = source?.pID ?? -1;
  entry.target = target;
  entry.targetPID = target.pID;
  entry.isPercentInjureFromTargetHp = isPercent;
  // The target's fight comes first; the source's serves when the target has been deleted. With
  // neither, the entry is dropped.
  (fightOf(target) ?? (source && fightOf(source)))?.reports.handleFightRecord(entry);
}

export function handleFightRecord(
  damage: number,
  source: Player3D | null,
  target: Player3D,
  isPercent: boolean,
) {
  record(FightRecord.TYPE_INJURE, damage, source, target, isPercent);
}

export function handleFightRecordVS(
  value: ValueStruct,
  damage: number,
  source: Player3D | null,
  target: Player3D,
) {
  // Only the percentage flag comes from `value`; the amount is `damage`.
  handleFightRecord(damage, source, target, value.isPercentInjureFromTargetHp);
}

export function handleFightRecordAddHp(heal: number, healer: Player3D | null, target: Player3D) {
  record(FightRecord.TYPE_CURE, heal, healer, target, false);
}

/** The counters of skill damage, from which other skills draw their values. */
export function handleInjureOtherCounter(attacker: Player3D, damage: number, useSkillEnum: number) {
  const data = attacker.getFightData();
  // Skill damage of 500 with Sp2 adds 500 to both counters; outside Sp1 to Sp3 only this one
  // grows.
  data.injureOtherTempCounter += damage;
  if (useSkillEnum >= UseSkillEnum.Sp1 && useSkillEnum <= UseSkillEnum.Sp3)
    data.injureOtherCounterSpSkill += damage;
}

/** Keeps the attacker's largest hit, for the check of the fight. */
export function handleMaxInjure({ self, value }: FightRecord) {
  if (!self || self.isDeleted) return;
  const figures = self.getFightData().fightVerifyData;
  // An equal hit changes nothing, so the attack noted below belongs to the first hit of that size.
  if (value <= figures.maxInjure) return;
  figures.maxInjure = value;
  figures.maxInjureAttack = self.fightDataGetter?.getAttack() ?? 0;
}
