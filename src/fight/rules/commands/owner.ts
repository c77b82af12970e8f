import type { Player3D } from '../../fighter/player3D';
import {
  type TimeStatus,
  TimeStatusCancelThanatosis,
  TimeStatusCutSelfAnger,
  TimeStatusForceEnterSp2,
  TimeStatusReliveA,
  TimeStatusUseBuffToSelf,
} from '../../fighter/timeStatus';
import { numberOf, numbersOf, type Param, type Scripted } from './command';
import { skillDataOf } from './steps';

// Commands that change what the owner does next, and what it keeps for its other skills.

/** The bits of `triggerBitOnce`. */
const SP1 = 1;
const SP2 = 2;
const SP3 = 4;

const usesOnce = (bit: number) => (status: Scripted) => {
  status.getSelf().getFightData().triggerBitOnce |= bit;
};

/** The special attack takes the place of the owner's next normal attack. */
export const useOnceSp1 = usesOnce(SP1);
export const useOnceSp2 = usesOnce(SP2);
export const useOnceSp3 = usesOnce(SP3);

export function resetSp1Trigger(status: Scripted) {
  status.getSelf().getFightData().triggerBitOnce &= ~SP1;
}

/** Breaks off what the owner is doing, in its next update. */
export function forceUseOnceSp2(status: Scripted) {
  schedule(status.getSelf(), new TimeStatusForceEnterSp2(), 0);
}

/** milliseconds until the timed passive skill that runs the script fires again */
export function resetPassiveSkillTriggerTime(status: Scripted, param: Param) {
  const skills = status.getSkills();
  const passive = skills && status.getSelf().getCPU()?.getPassiveSkill(skills.q_id);
  if (passive) passive.nextTriggerTime = numberOf(param);
}

/** count, 1 unless given */
export function addSelfTag(status: Scripted, param: Param) {
  status.getSelf().getFightData().selfTagCounter += numberOf(param) || 1;
}

/** count|share|count|share ...: how much is left of a self-heal after so many of them. */
export function setCureDecrease(status: Scripted, param: Param) {
  const fields = numbersOf(param, 2);
  const { cureDecreaseMap } = skillDataOf(status.getSelf());
  for (let i = 1; i < fields.length; i += 2) cureDecreaseMap.set(fields[i - 1], fields[i]);
}

/** 1 holds back a share of the damage that the owner takes, 0 lets all that was held back land. */
export function delayInjure(status: Scripted, param: Param) {
  skillDataOf(status.getSelf()).qbtInjureDelayEnable = numberOf(param) === 1;
}

/** milliseconds|share of the maximum HP with which the owner then stands up */
export function feignDeath(status: Scripted, param: Param) {
  const [time, hpPer] = numbersOf(param, 2);
  const timed = new TimeStatusCancelThanatosis();
  timed.setHpPer(hpPer);
  status.getSelf().getFightData().thanatosis = true;
  schedule(status.getSelf(), timed, time);
}

/** milliseconds, after which the owner stands up and its anger turns into HP */
export function feignDeathOnAnger(status: Scripted, param: Param) {
  schedule(status.getSelf(), new TimeStatusReliveA(), numberOf(param));
  status.getSelf().getFightData().thanatosis = true;
}

/** milliseconds|anger */
export function cutSelfAngerLater(status: Scripted, param: Param) {
  const [time, anger] = numbersOf(param, 2);
  const timed = new TimeStatusCutSelfAnger();
  timed.setValue(anger);
  schedule(status.getSelf(), timed, time);
}

/** milliseconds|buff */
export function useBuffToSelfLater(status: Scripted, param: Param) {
  const [time, buffId] = numbersOf(param, 2);
  const timed = new TimeStatusUseBuffToSelf();
  timed.setBuffID(buffId);
  schedule(status.getSelf(), timed, time);
}

function schedule(self: Player3D, timed: TimeStatus, time: number) {
  timed.init(self, time);
  timed.begin();
  skillDataOf(self).timeStatusList.push(timed);
}
