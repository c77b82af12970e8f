import { H5Console } from '../../framework/h5Console';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { ReqSglZoneEndRecordMsg, SglZoneEndRecord } from '../../protocol/zoneFight';
import type { BaseFight } from '../base/baseFight';

/** How a zone's fight has ended. Some modes tell a win as `other`, too. */
export const EndType = { other: 0, won: 1, left: 2 } as const;

type Maker = (fight: BaseFight | null | undefined) => SglZoneEndRecord | undefined;

/** For keys that the server knows and asks nothing of. */
const nothing: Maker = () => undefined;

/** The best of the player's gods, and his damage. */
const makeKey6: Maker = fight => {
  const best = fight?.field.getFightRecordManager()?.getTeam1MVP();
  if (!best) return undefined;
  H5Console.log(`The best god is ${best.player.getDebugName()}, with ${best.value} damage`);
  const paramList = [String(best.player.getFightData().tsLongID), String(Math.floor(best.value))];
  return new SglZoneEndRecord({ key: '6', paramList });
};

/** In the order of their keys. */
export const endRecordMakers = {
  makeKey1: nothing,
  makeKey2: nothing,
  makeKey3: nothing,
  makeKey4: nothing,
  makeKey5: nothing,
  makeKey6,
  makeKey7: nothing,
};

/** With an `EndType`. */
export function sendRemainGodMsg(zoneModelId: number, fight: BaseFight | null, endType: number) {
  const endInfos = Object.values(endRecordMakers).flatMap(make => make(fight) ?? []);
  MsgDispatcher.Instance.sendNetData(new ReqSglZoneEndRecordMsg({ zoneModelId, endType, endInfos }));
}
