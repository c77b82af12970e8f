import { clock } from '../../../platform/clock';
import { FightPlayerManager } from '../../field/fightPlayerManager';
import { SUMMONED_TOO } from '../../field/whoCounts';
import type { Player3D } from '../../fighter/player3D';
import { ChainType } from '../buffs/buffEffects';
import { HandleBuffParam } from '../statuses/handleBuffParam';
import { ParamMap901Key } from '../statuses/scriptKeys';
import { Status706 } from '../statuses/status706';
import { StatusId } from '../statuses/statusId';
import { WStatusUtil } from '../statuses/wStatusUtil';
import { isSeal } from '../util/buffQueries';
import { enemiesOf, isGone, isSummoned } from '../util/people';
import { getSelfDir } from '../util/places';
import { numberOf, numbersOf, type Param, type Scripted } from './command';
import { canBeMoved, ringPoint, slide } from './forcedMoves';
import { resetPassiveSkillTriggerTime, useOnceSp1 } from './owner';
import {
  attackOf,
  carriesBType,
  countInjure,
  enemiesAround,
  eventOf,
  giveBuff,
  givePlainBuff,
  handResult,
  heal,
  hpShareOf,
  injure,
  listOf,
  petsOf,
  playersOf,
  runInnerStatus,
  shareOf,
  skillDataOf,
  sortBy,
  takeHp,
} from './steps';

// Commands of single heroes that strike, drain, give buffs and pick targets. Each is named after its hero and skill.

/** Milliseconds that one run of `jiabailieSp1Buff` counts, and how many of them it takes unless told. */
const ZONE_TICK = 500;
const ZONE_THRESHOLD = 3000;
/** Milliseconds for which the buff that shows the charges outlasts the last of them. */
const CHARGE_AFTERGLOW = 500;
const DRAG_SPEED = 10;
const ATTRACTION_SPEED = 3;
const ATTRACTION_RADIUS = 3;

/** buff, from the owner's first pet to the enemy with the highest attack */
export function aXiuLaMiWu(status: Scripted, param: Param) {
  const self = status.getSelf();
  const [pet] = petsOf(self);
  if (!pet || isGone(pet)) return;
  const [strongest] = sortBy(enemiesOf(self), enemy => -attackOf(enemy));
  if (strongest) giveBuff(status, numberOf(param), strongest, { user: pet });
}

/** chance|maxCount|milliseconds: special attack 1 again and again while the luck holds, so often at most. */
export function luXiFaMiWu(status: Scripted, param: Param) {
  const [chance, maxCount, triggerTime] = numbersOf(param, 3);
  const data = skillDataOf(status.getSelf());
  if (WStatusUtil.checkRight(chance) && ++data.luxifaHeiLongCount <= maxCount) {
    useOnceSp1(status);
    resetPassiveSkillTriggerTime(status, String(triggerTime));
  } else {
    data.luxifaHeiLongCount = 0;
  }
}

/** healRate of attack|buff, for the teammate with the second lowest share of HP */
export function fuLiJiaMiWu(status: Scripted, param: Param) {
  const [healRate, buffId] = numbersOf(param, 2);
  const self = status.getSelf();
  const curable = playersOf(self)?.getAllTeamPlayerCanBeCure(self.teamID, SUMMONED_TOO) ?? [];
  const [, second] = sortBy(curable, hpShareOf);
  if (!second) return;
  heal(self, second, shareOf(attackOf(self), healRate));
  giveBuff(status, buffId, second);
}

export function saiTeBigSkill(status: Scripted) {
  for (const target of listOf(status)) {
    const result = runInnerStatus(status, StatusId.Injure, target);
    countInjure(status, result?.injureHp);
    injure(status, target, result?.injureHp ?? 0, { of: result, asBigSkill: true });
  }
}

/** The share of its maximum HP that the target loses at most, when a heal beyond its limit turns against it. */
export function hadisiHandleCureToInjure(status: Scripted, param: Param) {
  const target = status.getTarget();
  const event = eventOf(status);
  if (!target || !event) return;
  const amount = Math.min(event.cureToInjure, shareOf(target.health.getHpMax(), numberOf(param)));
  takeHp(status, target, amount, { asShareOfHp: true });
}

/** radius|buff|milliseconds: for enemies that have stayed near the target so long. */
export function jiabailieSp1Buff(status: Scripted, param: Param) {
  const [radius, buffId, threshold] = numbersOf(param, 2);
  const self = status.getSelf();
  const centre = status.getTarget();
  if (!centre) return;
  const inZone = enemiesAround(centre, radius, self);
  for (const enemy of enemiesOf(self)) {
    const data = skillDataOf(enemy);
    data.jiabailieSp1BuffTime = inZone.includes(enemy) ? data.jiabailieSp1BuffTime + ZONE_TICK : 0;
    if (data.jiabailieSp1BuffTime < (threshold || ZONE_THRESHOLD)) continue;
    data.jiabailieSp1BuffTime = 0;
    giveBuff(status, buffId, enemy);
  }
}

/** drainRate|selfCap, of their maximum HP: drains the enemy with the most HP, but never kills. */
export function hadisiSp3(status: Scripted, param: Param) {
  const [drainRate, selfCap] = numbersOf(param, 2);
  const self = status.getSelf();
  const target = playersOf(self)?.getTopHpTarget(self);
  if (!target || isGone(target)) return;
  const drain = shareOf(target.health.getHpMax(), drainRate);
  heal(self, self, Math.min(drain, shareOf(self.health.getHpMax(), selfCap)), { forceAdd: true });
  takeHp(status, target, Math.min(drain, target.health.getHp() - 1), { asShareOfHp: true });
}

/** The buff whose script runs bursts over the list, the harder the longer it has run. */
export function haiLaBoomInjure(status: Scripted) {
  const buff = status.get901ParamMap().get(ParamMap901Key.buffFightBuff);
  if (!buff) return;
  const buffs = buff.getBuffs();
  const total = buffs.q_Tvalue * 1000;
  const ran = Math.min(buff.time.getRuningTime(), total);
  const extra = total ? (skillDataOf(status.getSelf()).haiLaBoomExtraInjure * ran) / total : 0;
  const factor = buffs.q_fixed ? (extra + buffs.q_fixed) / buffs.q_fixed : 1;
  for (const target of listOf(status)) {
    const result = runInnerStatus(status, StatusId.Injure, target, { buffs, attackTarget: target });
    injure(status, target, (result?.injureHp ?? 0) * factor, { of: result, asBigSkill: true });
  }
}

/** The rates of the first, second ... hit on one target; later hits take the first. The shared row keeps the rate. */
export function meiDuShaBigSkillInjure(status: Scripted, param: Param) {
  const rates = numbersOf(param, 1);
  const target = status.getTarget();
  const skills = status.getSkills();
  if (!target || !skills) return;
  const hits = skillDataOf(status.getSelf()).meiDuShaBigSkillInjureMap;
  const before = hits.get(target.pID) ?? 0;
  hits.set(target.pID, before + 1);
  skills.q_fixed = rates[before] || rates[0];
  const result = runInnerStatus(status, StatusId.Injure, target, { skills });
  injure(status, target, result?.injureHp ?? 0, { of: result, asBigSkill: true });
}

/** buff|distance: drags the target in front of the owner. */
export function niemoxisisp1(status: Scripted, param: Param) {
  const [buffId, distance] = numbersOf(param, 2);
  const self = status.getSelf();
  const target = status.getTarget();
  if (!target) return;
  if (canBeMoved(target)) {
    const ahead = getSelfDir(self);
    target.targets.lookAtTarget(self, true);
    slide(target, { x: self.getX() + ahead.x * distance, z: self.getZ() + ahead.z * distance }, DRAG_SPEED);
  }
  givePlainBuff(buffId, self, target);
}

/** removeBuff|buffA|buffB|bType: spends one charge on a strike. The first buff goes with the last charge. */
export function suoerSp1B(status: Scripted, param: Param) {
  const [removeBuffId, buffA, buffB, bType] = numbersOf(param, 4);
  const self = status.getSelf();
  const data = skillDataOf(self);
  if (data.suoerLeiYunCount <= 0) return;
  if (--data.suoerLeiYunCount <= 0) {
    clock.once(CHARGE_AFTERGLOW, self, () => {
      // new charges may have come meanwhile, and the buff with them
      if (data.suoerLeiYunCount <= 0) self.getBuffManager()?.removeBuffByID([removeBuffId], 1);
    });
  }
  const seen = FightPlayerManager.excludeConcealSuccess(self, enemiesOf(self));
  strikeUnmarked(status, seen, bType, [buffA, buffB], ChainType.Raised);
}

/** buffA|buffB|bType */
export function suoerSp3A(status: Scripted, param: Param) {
  const [buffA, buffB, bType] = numbersOf(param, 3);
  strikeUnmarked(status, enemiesOf(status.getSelf()), bType, [buffA, buffB], ChainType.Straight);
}

/** The chance that nothing happens. Otherwise the attacker takes the hit in the owner's place. */
export function afuluoditeBigSkillA(status: Scripted, param: Param) {
  const event = eventOf(status);
  if (WStatusUtil.checkRight(numberOf(param)) || !event) return;
  const { cutHp, attacker } = event;
  event.cutHp = 0;
  if (attacker) takeHp(status, attacker, cutHp, { asShareOfHp: true });
}

/** buffMain|radius|buffAround: a random enemy draws those around it towards itself. */
export function afuluoditeSp2A(status: Scripted, param: Param) {
  const [buffMain, radius, buffAround] = numbersOf(param, 3);
  const self = status.getSelf();
  const main = playersOf(self)?.getRandomTarget(self, SUMMONED_TOO);
  if (!main) return;
  giveBuff(status, buffMain, main);
  for (const enemy of enemiesAround(main, radius, self)) {
    if (enemy === main || !canBeMoved(enemy)) continue;
    giveBuff(status, buffAround, enemy);
    slide(enemy, ringPoint(main, ATTRACTION_RADIUS, enemy), ATTRACTION_SPEED);
  }
}

/** buff: marks the target. The first two that were marked are drawn together, and the first gives it to the second. */
export function addToQiuBiTeJinJianTarget(status: Scripted, param: Param) {
  const self = status.getSelf();
  const target = status.getTarget();
  if (!target) return;
  const marked = skillDataOf(self).qiuBiTeJinJianTargetList;
  marked.push(target.pID);
  const [first, second] = marked.slice(0, 2).map(id => playersOf(self)?.getPlayer(id));
  if (!first || !second || first === second) return;
  const middle = { x: (first.getX() + second.getX()) / 2, z: (first.getZ() + second.getZ()) / 2 };
  for (const one of [first, second]) {
    if (!canBeMoved(one)) continue;
    one.targets.lookAtTarget(one === first ? second : first, true);
    slide(one, middle, ATTRACTION_SPEED);
  }
  givePlainBuff(numberOf(param), first, second);
}

export function clearQiuBiTeJinJianTarget(status: Scripted) {
  skillDataOf(status.getSelf()).qiuBiTeJinJianTargetList.length = 0;
}

/** bType: aims the owner's next bullets, first at the enemies that carry such a buff. */
export function resetQiuBiTeQianJianTarget(status: Scripted, param: Param) {
  const self = status.getSelf();
  const data = self.getFightData();
  const bType = numberOf(param);
  const open = enemiesOf(self).filter(enemy => enemy.targets.getSelfCanBeTarget() && !isSeal(self, enemy));
  const aimed = sortBy(open, enemy => !carriesBType(enemy, bType)).slice(
    0,
    data.skillData.qbtQianJianTargetCount,
  );
  data.skillBulletTargetList.splice(0, Number.POSITIVE_INFINITY, ...aimed.map(enemy => enemy.pID));
}

/** Strikes a real fighter before a pet or phantom, and among those one without a buff of the type. */
function strikeUnmarked(
  status: Scripted,
  enemies: Player3D[],
  bType: number,
  buffIds: number[],
  chainType: number,
) {
  const unmarkedFirst = sortBy(enemies, enemy => carriesBType(enemy, bType));
  const [target] = sortBy(unmarkedFirst, isSummoned);
  if (!target) return;
  const result = runInnerStatus(status, StatusId.Injure, target, { skills: status.getSkills() });
  countInjure(status, result?.injureHp);
  handResult(status, result, target);
  const options = new HandleBuffParam();
  options.chainType = chainType;
  for (const id of buffIds)
    Status706.handleSingleBuffToTarget(id, status.getSelf(), target, target, null, null, options);
}
