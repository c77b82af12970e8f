import { WMath } from '../../../framework/gamelib/wMath';
import { H5Console } from '../../../framework/h5Console';
import { clock } from '../../../platform/clock';
import { SUMMONED_TOO } from '../../field/whoCounts';
import type { Player3D } from '../../fighter/player3D';
import { addSword, letSwordsFly } from '../../missiles/swords';
import { Status706 } from '../statuses/status706';
import { enemiesOf, fightOf, isGone, teamOf } from '../util/people';
import { numberOf, numbersOf, type Param, type Scripted } from './command';
import {
  collectAllTarget,
  excludeConcealSuccess,
  setListFirstToSp1Target,
  sortTargetByHpPerTop,
} from './lists';
import { forceUseOnceSp2, resetSp1Trigger, useOnceSp1, useOnceSp2, useOnceSp3 } from './owner';
import {
  attackOf,
  carriesBType,
  eventOf,
  giveBuff,
  heal,
  petsOf,
  playersOf,
  shareOf,
  skillDataOf,
  takeHp,
} from './steps';

// Commands of single heroes that drive pets, flying swords and seals. Each is named after its hero and skill.

const SEAL_B_TYPE = 11;
/** From this many enemies on, a big skill seals instead of banning anger, and the passive skill strikes. */
const CROWD = 3;
const MOST_SEALED = 2;
const MOST_SPARED = 15;

/** The node of the extra arms in the plain model and in the skin's, and its parts in the order in which they show. */
const ARM_ROOTS = ['nezha_h', 'nezha_pf'];
const ARM_PARTS = ['d2', 'd', 'j', 'j2', 'sh'];

/** 1 shows the extra arms, anything else hides them, one part in each frame. */
export function nezhaShowHand(status: Scripted, param: Param) {
  const self = status.getSelf();
  const shown = Number(param) === 1;
  const model = self.look.getAvatarRenderer()?.getModel()?.sprite3D;
  const arms = ARM_ROOTS.map(name => model?.getChildByName(name)).find(Boolean);
  if (!arms) return;
  ARM_PARTS.forEach((name, frames) => {
    const part = arms.getChildByName(name);
    if (!part) return;
    if (frames === 0) part.active = shown;
    else clock.frameOnce(frames, self, () => (part.active = shown));
  });
  self.look.getSkinModule().setType1Visible(shown);
}

/** monster|buff|value */
export function yangJianPassive2A(status: Scripted, param: Param) {
  const [monsterId, buffId, value] = numbersOf(param, 3);
  for (const pet of petsOfKind(status, monsterId)) {
    skillDataOf(pet).xiaoTianQuanParam2 = buffId;
    skillDataOf(pet).xiaoTianQuanParam3 = value;
    giveBuffWithoutRow(status, buffId, pet);
  }
}

/** monster: the owner's pets of that kind are to charge the target. */
export function addToXiaoTianQuanSp2TargetList(status: Scripted, param: Param) {
  const target = status.getTarget();
  if (!target) return;
  for (const pet of petsOfKind(status, numberOf(param))) {
    const queue = skillDataOf(pet).xiaoTianQuanSp2TargetList;
    if (queue.includes(target.pID)) continue;
    queue.push(target.pID);
    pet.targets.setLockTarget(null);
  }
}

/** Run by the pet: it charges the first living fighter of its queue. */
export function checkXiaoTianQuanSp2(status: Scripted) {
  const pet = status.getSelf();
  const target = aimAtFirstLiving(pet, skillDataOf(pet).xiaoTianQuanSp2TargetList);
  if (!target) return;
  H5Console.log(`The pet charges ${target.getDebugName()}`);
  forceUseOnceSp2(status);
}

/** buff, run by the pet: for its master, unless that carries it. */
export function xiaoTianQuanPassive3(status: Scripted, param: Param) {
  const pet = status.getSelf();
  const buffId = numberOf(param);
  const master = living(pet, pet.getFightData().controlSourcePID);
  const buffs = master?.getBuffManager();
  if (master && buffs && !buffs.getBuff(buffId)) giveBuffWithoutRow(status, buffId, master);
}

/** hpRate of the target's present HP|attackRate: it loses the smaller amount. */
export function yangJianBigA(status: Scripted, param: Param) {
  const [hpRate, attackRate] = numbersOf(param, 2);
  const target = status.getTarget();
  if (!target) return;
  const amount = Math.min(
    shareOf(target.health.getHp(), hpRate),
    shareOf(attackOf(status.getSelf()), attackRate),
  );
  takeHp(status, target, amount, { asShareOfHp: true });
}

/** monster: pets of that kind with nobody to charge turn on the owner's main target. */
export function yangJianPassive1B(status: Scripted, param: Param) {
  const target = status.getSelf().targets.getMainTarget();
  if (!target) return;
  for (const pet of petsOfKind(status, numberOf(param))) {
    if (!skillDataOf(pet).xiaoTianQuanSp2TargetList.length && pet.targets.getMainTarget() !== target)
      pet.targets.setLockTarget(target);
  }
}

/** monster|healRate of the event's damage */
export function yangJianPassive3A(status: Scripted, param: Param) {
  const [monsterId, healRate] = numbersOf(param, 2);
  const event = eventOf(status);
  if (!event) return;
  for (const pet of petsOfKind(status, monsterId))
    heal(status.getSelf(), pet, shareOf(event.cutHp, healRate));
}

/** The share of a hit that the owner's pets take between them. */
export function nvwaPF1(status: Scripted, param: Param) {
  const pets = petsOf(status.getSelf());
  const event = eventOf(status);
  if (!event || !pets.length) return;
  const part = shareOf(event.cutHp, numberOf(param));
  event.cutHp -= part;
  for (const pet of pets) takeHp(status, pet, part / pets.length, { asShareOfHp: false });
}

/** buff1|buff2|healRate of attack: one of the three for the target, once for each of the owner's team. */
export function nvwaSp2B(status: Scripted, param: Param) {
  const [buff1, buff2, healRate] = numbersOf(param, 3);
  const self = status.getSelf();
  const target = status.getTarget();
  const times = teamOf(self).length;
  if (!target || !times) return;
  const drawn = skillDataOf(self).nvwaSp2RandomResult;
  if (drawn !== 1 && drawn !== 2) return heal(self, target, shareOf(attackOf(self), healRate) * times);
  for (let i = 0; i < times; i++) giveBuffWithoutRow(status, drawn === 1 ? buff1 : buff2, target);
}

/** add|max|angle between the swords. One sword appears in a run, however many are added to the count. */
export function lingfudaozhangSp1(status: Scripted, param: Param) {
  const [add, max, angle] = numbersOf(param, 3);
  const self = status.getSelf();
  const fight = fightOf(self);
  if (!fight) return;
  const data = skillDataOf(self);
  const count = Math.min(data.lingfudaozhangFeiJian + add, max);
  data.lingfudaozhangFeiJianAngle = angle;
  data.lingfudaozhangFeiJian = count;
  if (data.lingfudaozhangSwordList.length < count) addSword(self, count - 1);
  if (count >= max) useOnceSp1(status);
}

/** All swords fly at the enemy with the highest attack. */
export function lingfudaozhangSp1B(status: Scripted) {
  const self = status.getSelf();
  letSwordsFly(self, playersOf(self)?.getTopAttackTarget(self));
  resetSp1Trigger(status);
}

/** bType|cooldown: special attack 2, when an enemy carries such a buff. */
export function lingfudaozhangSp2(status: Scripted, param: Param) {
  const [bType, cooldown] = numbersOf(param, 2);
  const self = status.getSelf();
  const skills = status.getSkills();
  for (const enemy of enemiesOf(self)) {
    if (!carriesBType(enemy, bType)) continue;
    useOnceSp2(status);
    if (skills) self.getCPU()?.getPassiveSkill(skills.q_id)?.enterCDWithParam(cooldown);
  }
}

/** Notes that the big skill has hit the target, for `shandenvwangBigB`. */
export function shandenvwangBigA(status: Scripted) {
  addTargetTo(skillDataOf(status.getSelf()).shanDeNvWangBigTargetList, status);
}

/** sealBuff|angerBanBuff: of a crowd that the big skill hit two are sealed; fewer all get the ban. */
export function shandenvwangBigB(status: Scripted, param: Param) {
  const [sealBuff, angerBanBuff] = numbersOf(param, 2);
  const self = status.getSelf();
  const ids = skillDataOf(self).shanDeNvWangBigTargetList.splice(0);
  const seals = ids.length >= CROWD;
  let chosen = ids.flatMap(id => living(self, id) ?? []);
  H5Console.log(seals ? 'Two of those hit that have no seal are sealed' : 'Those hit cannot gain anger');
  if (seals) {
    chosen = chosen.filter(one => !carriesBType(one, SEAL_B_TYPE));
    for (let spared = 0; chosen.length > MOST_SEALED && spared < MOST_SPARED; spared++) {
      chosen.splice(WMath.randomInt(0, chosen.length - 1), 1);
    }
  }
  for (const one of chosen) {
    H5Console.log(`${one.getDebugName()} ${seals ? 'is sealed' : 'cannot gain anger'}`);
    giveBuff(status, seals ? sealBuff : angerBanBuff, one);
  }
}

/** Once in a fight, and only against a crowd: special attack 1 on the healthiest enemy in sight. */
export function shandenvwangPassive1B(status: Scripted) {
  const self = status.getSelf();
  const data = skillDataOf(self);
  if (data.shanDeNvWangSp1Tag > 0) return;
  data.shanDeNvWangSp1Tag++;
  const enemies = playersOf(self)?.getAllDiffTeamPlayerForce(self.teamID, SUMMONED_TOO) ?? [];
  if (enemies.length < CROWD) return;
  collectAllTarget(status);
  excludeConcealSuccess(status);
  sortTargetByHpPerTop(status);
  setListFirstToSp1Target(status);
  useOnceSp1(status);
}

/** Queues the target for `checkYanQingSp3`. */
export function addToYanQingSp3TargetList(status: Scripted) {
  addTargetTo(skillDataOf(status.getSelf()).yanQingSp3TargetList, status);
}

/** Special attack 3 on the first living fighter of the owner's queue. */
export function checkYanQingSp3(status: Scripted) {
  const self = status.getSelf();
  if (aimAtFirstLiving(self, skillDataOf(self).yanQingSp3TargetList)) useOnceSp3(status);
}

const petsOfKind = (status: Scripted, monsterId: number) =>
  petsOf(status.getSelf()).filter(pet => pet.identity.getMonsterCfg()?.q_id === monsterId);

function living(beside: Player3D, id: number): Player3D | null {
  const fighter = playersOf(beside)?.getPlayer(id);
  return fighter && !isGone(fighter) ? fighter : null;
}

function addTargetTo(ids: number[], status: Scripted) {
  const target = status.getTarget();
  if (target && !ids.includes(target.pID)) ids.push(target.pID);
}

/** Those before it leave the queue; it stays. */
function aimAtFirstLiving(self: Player3D, queue: number[]): Player3D | null {
  for (; queue.length; queue.shift()) {
    const target = living(self, queue[0]);
    if (!target) continue;
    self.getFightData().moveStatusTargetPID = target.pID;
    return target;
  }
  return null;
}

/** The buff gets the script's calculate parameters, but no template fills it. */
function giveBuffWithoutRow(status: Scripted, buffId: number, target: Player3D) {
  Status706.handleSingleBuffToTarget(buffId, status.getSelf(), target, target, null, status);
}
