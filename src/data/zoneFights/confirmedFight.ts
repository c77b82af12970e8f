import { orders } from '../../core/orders';
import { ReqCrossArenaSelectGodMsg } from '../../protocol/crossArena';
import { ReqUWPlunderMsg } from '../../protocol/voyage';
import { ReqEnterSglZoneMsg, ReqSvrFightSglZoneMsg } from '../../protocol/zoneFight';

/** By these a player confirms a fight. The server fights it when it is asked to, with whomever he has chosen last. */
const CONFIRMATIONS = [
  new ReqEnterSglZoneMsg(),
  new ReqCrossArenaSelectGodMsg(),
  new ReqUWPlunderMsg(),
  new ReqSvrFightSglZoneMsg(),
];

/** Whether the player has confirmed a fight that hasn't begun. Until then he can choose nobody else. */
export const mustWaitForFight = (): boolean => CONFIRMATIONS.some(request => orders.mustWaitFor(request));
