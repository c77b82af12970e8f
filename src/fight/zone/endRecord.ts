import { H5Console } from '../../framework/h5Console';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { ReqSglZoneEndRecordMsg, SglZoneEndRecord } from '../../protocol/zoneFight';
import type { BaseFight } from '../base/baseFight';

/** How a zone's fight has ended. Some modes tell a win as `other`, too. */
export const EndType = { other: 0, won: 1, left: 2 } as const;

/** With an `EndType`, and the best of the player's gods. */
export function sendRemainGodMsg(zoneModelId: number, fight: BaseFight, endType: number) {
  const endInfos = makeKey6(fight);
  MsgDispatcher.Instance.sendNetData(new ReqSglZoneEndRecordMsg({ zoneModelId, endType, endInfos }));
}

/** The server knows the keys 1 to 7, and asks only for this one: a god, and his damage. */
function makeKey6(fight: BaseFight): SglZoneEndRecord[] {
  const best = fight.field.getFightRecordManager()?.getTeam1MVP();
  if (!best) return [];
  H5Console.log(`The best god is ${best.player.getDebugName()}, with ${best.value} damage`);
  const paramList = [String(best.player.getFightData().tsLongID), String(Math.floor(best.value))];
  return [new SglZoneEndRecord({ key: '6', paramList })];
}
