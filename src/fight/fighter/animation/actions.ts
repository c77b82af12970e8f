import { D3Const } from '../../../d3/core/d3Const';
import { AnimationConstants as Anim, D3ActionName } from '../../constants';
import type { Player3D } from '../player3D';

/** What the big skill's action is entered with. */
export class BigSkillParam {
  /** The player pressed the button; the controller didn't choose it. */
  constructor(public fromOperate = false) {}
}

export type ActionKey = keyof typeof D3ActionName;

/** An action that strikes. Times are kinds for `D3Const.getAniTime`. */
export interface Blow {
  /** Its number in a model's animation shaft. */
  code: number;
  length: number;
  /** From then on the next blow may cut it short. */
  lock?: number;
  /** From its start until a new normal attack may begin. */
  interval: number;
}

const { ANI_TIME_SKILL3, ANI_TIME_SKILL3_INTERVAL } = D3Const;

const comboStep = (code: number, name: `${'' | 'SP'}ATK${1 | 2 | 3}`): Blow => ({
  code,
  length: D3Const[`ANI_TIME_${name}`],
  lock: D3Const[`ANI_TIME_${name}_LOCK`],
  interval: D3Const[`ANI_TIME_${name}_INTERVAL`],
});

const special = (code: number, name: `SP${1 | 2 | 3}`): Blow => ({
  code,
  length: D3Const[`ANI_TIME_${name}`],
  interval: D3Const[`ANI_TIME_${name}_INTERVAL`],
});

/** In the order in which their events are attached. */
export const BLOWS = {
  ATTACK1: comboStep(100, 'ATK1'),
  ATTACK2: comboStep(101, 'ATK2'),
  ATTACK3: comboStep(102, 'ATK3'),
  SKILL3: { code: 105, length: ANI_TIME_SKILL3, interval: ANI_TIME_SKILL3_INTERVAL } as Blow,
  SP1: special(201, 'SP1'),
  SP2: special(202, 'SP2'),
  SP3: special(203, 'SP3'),
  SPATTACK1: comboStep(110, 'SPATK1'),
  SPATTACK2: comboStep(111, 'SPATK2'),
  SPATTACK3: comboStep(112, 'SPATK3'),
} satisfies Partial<Record<ActionKey, Blow>>;

export type BlowKey = keyof typeof BLOWS;
export const BLOW_KEYS = Object.keys(BLOWS) as BlowKey[];

/** Whether the fighter is in a step of a combo that has another to come. */
export function isContinuousAttack(player: Player3D): boolean {
  const action = player.motion.getStateMachine()?.getAction();
  if (!action || action.getName() === D3ActionName.IDLE || action.getName() === D3ActionName.RUN)
    return false;
  return action.knowsTrigger(Anim.TRIGGER_ATTACK) || action.knowsTrigger(Anim.TRIGGER_SPATTACK);
}
