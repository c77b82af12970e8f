import type { StateMachine } from '../../../framework/gamelib/smartStateMachine';
import { D3ActionName, AnimationConstants as Flag } from '../../constants';

type Machine = StateMachine | null | undefined;

const trigger = (flag: number) => (machine: Machine, param?: unknown) => {
  if (machine?.getAction()) machine.trigger(flag, param);
};

/**
 * How everybody drives a fighter's animation. The current action may ignore a trigger: who must be obeyed forces idle
 * first. Without a machine nothing happens.
 */
export const StateMachineHelper = {
  /** The events that the current action still had to fire are dropped. */
  forceEnterAction: (machine: Machine, action: number) => machine?.enterForceAction(action),
  /** For replays: they fire first. */
  forceEnterActionFSR: (machine: Machine, action: number) => machine?.enterForceActionFSR(action),
  forceEnterIdle: (machine: Machine) => machine?.enterForceAction(D3ActionName.IDLE),

  enterIdle: trigger(Flag.TRIGGER_IDLE),
  enterRun: trigger(Flag.TRIGGER_RUN),
  enterAttack: trigger(Flag.TRIGGER_ATTACK),
  enterSpAttack: trigger(Flag.TRIGGER_SPATTACK),
  enterSp1: trigger(Flag.TRIGGER_SP1),
  enterSp2: trigger(Flag.TRIGGER_SP2),
  enterSp3: trigger(Flag.TRIGGER_SP3),
  enterSkill: trigger(Flag.TRIGGER_SKILL3),
  enterSleep: trigger(Flag.TRIGGER_SLEEP),
  enterStun: trigger(Flag.TRIGGER_STUN),
  enterStrike: trigger(Flag.TRIGGER_STRIKE),
  enterStrikeUp: trigger(Flag.TRIGGER_STRIKEUP),
  enterDie: trigger(Flag.TRIGGER_DIE),
} as const;
