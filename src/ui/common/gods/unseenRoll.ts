import { orders } from '../../../core/orders';
import { services } from '../../../framework/services';
import type { WireMessage } from '../../../protocol/wire';
import { mustWait } from '../../framework/utils/mustWait';

/**
 * Whether the server may hold a result that the player hasn't seen: one of these rolls is on its way, or its answer was
 * lost with the connection and the hero isn't told anew yet. What he keeps or drops now would be another than he thinks.
 */
export const hasUnseenRoll = (godId: bigint, ...rolls: readonly WireMessage[]): boolean =>
  services.data.GodData.awaitsDetails(godId) || rolls.some(roll => orders.isHandling(roll));

/** For the button that keeps a result: whether the player has seen that. If not, he is told what he waits for. */
export const mayKeep = (godId: bigint, ...rolls: readonly WireMessage[]): boolean =>
  !mustWait(hasUnseenRoll(godId, ...rolls));

/**
 * For the button that rolls anew: false while one of these keeps the result that waits, or already rolls over it: a
 * question whether to give it up would be about another result by the time of the player's yes.
 */
export const mayRoll = (...underway: readonly WireMessage[]): boolean =>
  !underway.some(order => orders.mustWaitFor(order));
