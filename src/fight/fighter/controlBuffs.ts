import { D3ActionName } from '../constants';
import type { FightBuff } from '../rules/buffs/fightBuff';
import { StateMachineHelper } from './animation/stateMachineHelper';
import { buffsOf } from './buffReads';
import type { Player3D } from './player3D';

// what a buff has imposed, as `q_action` has it
const SLEEP = 1;
const STUN = 2;
const FORCED_IDLE = 3;

const sleeps = (buff: FightBuff) => buff.m_tempActionFlag === SLEEP;
const stuns = (buff: FightBuff) => buff.m_tempActionFlag === STUN;
const holds = (buff: FightBuff) => sleeps(buff) || stuns(buff) || buff.m_tempActionFlag === FORCED_IDLE;

export function isHeldByBuff(player: Player3D): boolean {
  return buffsOf(player).some(holds);
}

/** Wakes a fighter when the last buff that held it is gone, and puts it back when a blow has shaken it awake too early. */
export function followControlBuffs(player: Player3D) {
  const action = player.motion.getActionName();
  const isOut = action === D3ActionName.SLEEP || action === D3ActionName.STUN;
  if (!isOut && action !== D3ActionName.IDLE) return;
  // a record says itself when a fighter wakes
  if (player.getFight().isServerFight || player.health.noHp() || player.getFightData().thanatosis) return;

  const buffs = buffsOf(player);
  const machine = player.motion.getStateMachine();
  const isStunned = buffs.some(stuns);
  if (!isStunned && !buffs.some(sleeps)) {
    if (isOut) StateMachineHelper.enterIdle(machine);
  } else if (!isOut) {
    if (isStunned) StateMachineHelper.enterStun(machine);
    else StateMachineHelper.enterSleep(machine);
  }
}
