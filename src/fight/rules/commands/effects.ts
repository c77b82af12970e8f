import { WHOLE } from '../../../data/config/shares';
import { WArray } from '../../../framework/gamelib/wArray';
import { FightFunc } from '../damage/fightFunc';
import { FightTextUtil } from '../damage/fightTextUtil';
import { BUFF_ADD_TIME, ParamMap901Key, RunMapKey } from '../statuses/scriptKeys';
import { getGodSkillLevel } from '../statuses/skillValues';
import { StatusId } from '../statuses/statusId';
import { WStatusUtil } from '../statuses/wStatusUtil';
import { fightLog } from '../util/fightLog';
import { teamOf } from '../util/people';
import { numberOf, numbersOf, type Param, type Scripted } from './command';
import {
  countInjure,
  distanceOf,
  findSuitablePer,
  giveBuff,
  handResult,
  heal,
  injure,
  listOf,
  playersOf,
  runInnerStatus,
  shareOf,
} from './steps';

// Commands that deal damage, statuses, buffs, heals and anger.

/** rate|maxDistance: plain damage times the rate at that distance or more, and less the nearer the target is. */
export function injureByDistance(status: Scripted, param: Param) {
  const [rate, maxDistance] = numbersOf(param, 2);
  const self = status.getSelf();
  const target = status.getTarget();
  if (!target) return;
  const result = runInnerStatus(status, StatusId.Injure, target);
  const plain = result?.injureHp ?? 0;
  countInjure(status, plain);
  const distance = distanceOf(self, target);
  const damage = Math.floor(shareOf(distance < maxDistance ? (plain * distance) / maxDistance : plain, rate));
  fightLog(self, () => `deals ${damage} by distance to ${target.getDebugName()}`);
  injure(status, target, damage, { of: result, skills: status.getSkills() });
}

/** status */
export function doStatusWithSelf(status: Scripted, param: Param) {
  const self = status.getSelf();
  handResult(status, runInnerStatus(status, numberOf(param), self), self);
}

/** status, on each of the list */
export function doStatusWithTarget(status: Scripted, param: Param) {
  for (const target of listOf(status)) {
    const result = runInnerStatus(status, numberOf(param), target);
    countInjure(status, result?.injureHp);
    handResult(status, result, target);
  }
}

/** rate of all damage that the owner has dealt. `cureDecreaseMap` lowers it by how often it has healed so. */
export function injureOtherCounterToCureSelfDecrease(status: Scripted, param: Param) {
  const self = status.getSelf();
  const data = self.getFightData();
  const decrease = findSuitablePer(data.skillData.cureDecreaseMap, data.cureDecreaseCount) ?? WHOLE;
  heal(self, self, shareOf(shareOf(data.injureOtherCounter, numberOf(param)), decrease));
  data.cureDecreaseCount++;
}

/** perMate|cap. The owner counts too. */
export function addAttackUpRateWithSameElementTeammate(status: Scripted, param: Param) {
  const [perMate, cap] = numbersOf(param, 2);
  const self = status.getSelf();
  const element = self.fightDataGetter?.getElement();
  const mates = teamOf(self).filter(mate => mate.fightDataGetter?.getElement() === element);
  status.peekResult().attackUpRate = Math.min(cap, mates.length * perMate);
}

/** type|type ... */
export function immuneBuffType(status: Scripted, param: Param) {
  status.peekResult().immuneBuffTyps.push(...numbersOf(param));
}

/** buff|buff ...: each "useBuffCount" times, to those of the list who pass a roll of "useBuffProbability". */
export function useBuffToList(status: Scripted, param: Param) {
  const buffIds = numbersOf(param, 1);
  const chance = status.getRunMap().get(RunMapKey.useBuffProbability) || WHOLE;
  const count = status.getRunMap().get(RunMapKey.useBuffCount) || 1;
  for (const target of listOf(status)) {
    if (!WStatusUtil.checkRight(chance)) continue;
    for (const buffId of buffIds) for (let i = 0; i < count; i++) giveBuff(status, buffId, target);
  }
}

/** skillBaseId|buff of level 1|buff of level 2 ... */
export function useBuffToListOnSkillLv(status: Scripted, param: Param) {
  const fields = numbersOf(param, 1);
  const self = status.getSelf();
  const level = getGodSkillLevel(self, fields[0]);
  if (level <= 0 || level >= fields.length) return;
  for (const target of listOf(status)) giveBuff(status, fields[level], target, { attackTarget: self });
}

/** count of debuffs to take from each of the list, 0 for all */
export function dispelList(status: Scripted, param: Param) {
  for (const target of listOf(status)) {
    const removed = target.getBuffManager()?.removeDeBuffWithCount(numberOf(param)) ?? 0;
    for (let i = 0; i < removed; i++) status.getSelf().getCPU()?.onDispelOneBuff();
  }
}

/** milliseconds; in the time script of a buff */
export function addBuffTime(status: Scripted, param: Param) {
  const added = status.get901ParamMap().get(ParamMap901Key.buffAddTimeDic);
  added?.set(BUFF_ADD_TIME, (added.get(BUFF_ADD_TIME) ?? 0) + numberOf(param));
}

/** amount. The thief is the status's target, not its owner. */
export function stealRandomEnemyAnger(status: Scripted, param: Param) {
  const thief = status.getTarget();
  const victim = thief && WArray.randomElement(playersOf(thief)?.getAllDiffTeamPlayer(thief) ?? []);
  if (!thief || !victim) return;
  const stolen = Math.min(numberOf(param), victim.anger.getSp());
  const gained = FightFunc.handlePlayerAddSp(thief, stolen);
  victim.anger.setSp(victim.anger.getSp() - stolen);
  if (gained > 0) FightTextUtil.showDoubleSpText(thief.teamID, thief, gained);
}
