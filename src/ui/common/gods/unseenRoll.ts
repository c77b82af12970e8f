import { running } from '../../../core/running';
import { services } from '../../../framework/services';
import type { WireMessage } from '../../../protocol/wire';

/**
 * Whether the server may hold a result that the player hasn't seen: one of these rolls is on its way, or its answer was
 * lost with the connection and the hero isn't told anew yet. What he keeps or drops now would be another than he thinks.
 */
export const hasUnseenRoll = (godId: bigint, ...rolls: readonly WireMessage[]): boolean =>
  services.data.GodData.awaitsDetails(godId) ||
  rolls.some(roll => running.process.connectSystem.isOnItsWay(roll));
