import { parseJson } from '../../src/framework/utils/text';
import type { World } from '../game';
import { Latest } from '../latest';
import { json, type Reply } from './replies';

// What the login server does about people: complaints, and their real names. Nothing of it is kept for long.

const SECONDS_BETWEEN_COMPLAINTS = 60;
const IDENTITY_NUMBER = /^\d{17}[\dX]$/i;

const MOST_REMEMBERED = 100;

/** When each player may complain again, by the address that asks in his name: everybody sees his number. */
const nextComplaint = new WeakMap<object, Latest<string, number>>();

export function complain(body: string, visitor: string, world: World): Reply {
  const { sendId, playerId, flags } =
    parseJson<{ sendId?: string; playerId?: string; flags?: number[] }>(body) ?? {};
  const sender = world.players.find(({ id }) => String(id) === sendId);
  if (!sender || !playerId || !flags?.length) return json({ code: 1 });
  const waits = nextComplaint.get(sender) ?? new Latest(MOST_REMEMBERED);
  nextComplaint.set(sender, waits);
  const wait = (waits.get(visitor) ?? 0) - world.now();
  if (wait > 0) return json({ code: 1, time: Math.ceil(wait / 1000) });
  waits.set(visitor, world.now() + SECONDS_BETWEEN_COMPLAINTS * 1000);
  return json({ code: 0 });
}

const MOST_VERIFIED = 1000;

/** The accounts that have told their real name. */
const verified = new WeakMap<World, Latest<string, true>>();

/** Whoever has told his name is grown up. */
export function queryRealNamePlayer(body: string, world: World): Reply {
  const { uid = '' } = parseJson<{ uid?: string }>(body) ?? {};
  const known = verified.get(world)?.has(uid) ? { state: 1, age: 30 } : { state: 0, age: 0 };
  return json({ code: 0, data: { uid, ...known, loginTime: world.now(), onlineTime: 0 } });
}

/** Believes every name whose number looks like one. */
export function realNameAuth(body: string, world: World): Reply {
  const { uid = '', name, idNo = '' } = parseJson<{ uid?: string; name?: string; idNo?: string }>(body) ?? {};
  if (!name || !IDENTITY_NUMBER.test(idNo)) {
    return json({
      code: 1,
      data: { descr: 'The sandbox wants a name, and a number like 110101199001011234.' },
    });
  }
  verified.set(world, (verified.get(world) ?? new Latest(MOST_VERIFIED)).set(uid, true));
  return json({ code: 0 });
}
