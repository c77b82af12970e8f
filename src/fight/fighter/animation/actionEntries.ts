import { D3Const } from '../../../d3/core/d3Const';
import type { BaseEvent } from '../../../framework/gamelib/machineEvents';
import type { MachineAction, StateMachine } from '../../../framework/gamelib/smartStateMachine';
import { AnimationConstants as Anim, D3ActionName } from '../../constants';
import type { Player3D } from '../player3D';
import { type ActionKey, BLOWS, type BlowKey } from './actions';
import { PlayerFightEventHandler as Handler } from './playerFightEventHandler';
import { StateMachineHelper } from './stateMachineHelper';

const HANDLERS: Record<BlowKey, (event: BaseEvent, param: unknown, player: Player3D) => void> = {
  ATTACK1: (event, _, player) => Handler.handleAttack1Event(event, player),
  ATTACK2: (event, _, player) => Handler.handleAttack2Event(event, player),
  ATTACK3: (event, _, player) => Handler.handleAttack3Event(event, player),
  SPATTACK1: (event, _, player) => Handler.handleSpAttack1Event(event, player),
  SPATTACK2: (event, _, player) => Handler.handleSpAttack2Event(event, player),
  SPATTACK3: (event, _, player) => Handler.handleSpAttack3Event(event, player),
  SP1: Handler.handleSp1Event,
  SP2: Handler.handleSp2Event,
  SP3: Handler.handleSp3Event,
  SKILL3: Handler.handleSkill3Event,
};

/** A special's number, and the mask that takes it out of `triggerBitOnce`. */
const SPECIALS: Partial<Record<BlowKey, readonly [number: number, mask: number]>> = {
  SP1: [1, D3Const.R_BIT_1],
  SP2: [2, D3Const.R_BIT_2],
  SP3: [3, D3Const.R_BIT_3],
};

const UNDER_CONTROL: readonly ActionKey[] = ['STRIKE', 'STRIKEUP', 'SLEEP', 'STUN'];

const isBlow = (key: ActionKey): key is BlowKey => key in BLOWS;

/** All actions of a fighter, each with what it does on entry and with its events; not yet connected. */
export function createActions(machine: StateMachine, player: Player3D): Record<ActionKey, MachineAction> {
  const actions = {} as Record<ActionKey, MachineAction>;
  for (const key of Object.keys(D3ActionName) as ActionKey[]) {
    const action = machine.createAction(D3ActionName[key]);
    action.canChangeAngle = key === 'IDLE' || key === 'RUN';
    action.underControl = UNDER_CONTROL.includes(key);
    action.funcOnEnter = () => enter(player, key);
    if (isBlow(key)) action.onEvent = (event, param) => HANDLERS[key](event, param, player);
    actions[key] = action;
  }
  return actions;
}

function enter(player: Player3D, key: ActionKey) {
  player.getFight().recorder?.onAction(player, D3ActionName[key]);
  player.mind.clearCurAction();
  // who has fallen stays down, whatever ends or begins
  if (key !== 'DIE' && (player.m_dieState || player.getFightData().thanatosis)) return;
  if (!isBlow(key)) player.look.playAction(Anim[key], key !== 'IDLE' && key !== 'RUN');
  else if (key === 'SKILL3') enterBigSkill(player);
  else enterBlow(player, key);
}

function enterBlow(player: Player3D, key: BlowKey) {
  player.targets.beginBlow();
  faceTarget(player);
  player.look.playAction(Anim[key], true);
  player.mind.setLockAttackTime(BLOWS[key].interval);
  const special = SPECIALS[key];
  if (!special) return;
  const [number, mask] = special;
  player.getFightData().triggerBitOnce &= mask;
  if (!player.getFight().isServerFight) player.getCPU()?.onUseSPSkillPre(number);
}

/** A skill that doesn't go off must not strike either. */
function enterBigSkill(player: Player3D) {
  faceTarget(player);
  if (!player.bigSkill.onSkill3() && player.motion.getActionName() === D3ActionName.SKILL3) {
    StateMachineHelper.forceEnterIdle(player.motion.getStateMachine());
  }
}

/** A record turns its fighters itself. */
function faceTarget(player: Player3D) {
  if (!player.getFight().isServerFight) player.targets.lookAtTarget(null, true);
}
