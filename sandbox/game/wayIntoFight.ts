import type { WireMessage } from '../../src/protocol/wire';
import { lessonFor, standings, type Turn } from './handlers';
import { keep, type Player } from './player';
import { fromText, toText } from './records';

/*
 * What a mode does with a fight lives only as long as the server runs. So a player's record has the request that led him
 * into his fight. A server that has started again answers it once more, unheard, and his client fights on.
 */

type Parts = Pick<Player, 'money' | 'kept'>;

interface Way {
  request?: WireMessage;
  /** What has changed until the fight began, such as his tickets, as it was before. */
  before?: Parts;
}

const way = keep('fight', (): Way => ({}));

/** How the players stood when they asked for their fights. */
const standingsBefore = new WeakMap<Player, string>();

export function rememberWay({ player, request }: Turn): void {
  Object.assign(way(player), { request, before: undefined });
  standingsBefore.set(player, standings.get(player) ?? '');
}

export function rememberBeginning(player: Player): void {
  const text = standingsBefore.get(player);
  if (!text) return;
  const { money, kept }: Parts = JSON.parse(text, fromText);
  const hasChanged = ([name, part]: [string, object]) =>
    JSON.stringify(part, toText) !== JSON.stringify(player.kept[name], toText);
  way(player).before = { money, kept: Object.fromEntries(Object.entries(kept).filter(hasChanged)) };
}

export function forgetWay(player: Player): void {
  Object.assign(way(player), { request: undefined, before: undefined });
}

/** Leads a player into his fight again. It costs him nothing: he has what he had. */
export function walkAgain({ player, world }: Turn, begin: () => void): void {
  const { request, before } = way(player);
  const lesson = request && lessonFor(request._id);
  if (!lesson?.byPlayer) return;
  const { money, kept } = structuredClone(player);
  forgetWay(player);
  let isLed = false;
  const send = (...messages: WireMessage[]) => {
    if (isLed) world.tell(player, ...messages);
  };
  try {
    if (before) become(player.money, before.money);
    for (const [name, part] of Object.entries(before?.kept ?? {})) become(player.kept[name], part);
    const message = Object.assign(new lesson.request(), request);
    lesson.byPlayer({ player, world, send, request: message }, message);
    if (before) begin();
  } catch (error) {
    console.error(`${player.name} can't go on with his fight:`, error);
  }
  become(player.money, money);
  become(player.kept, kept);
  isLed = true;
}

/** Gives a record the values of another. Its parts stay the same objects, as the fight holds some of them. */
function become(held: object, wanted: object): void {
  for (const key of Object.keys(held)) if (!(key in wanted)) Reflect.deleteProperty(held, key);
  if (Array.isArray(held) && Array.isArray(wanted)) held.length = wanted.length;
  for (const [key, value] of Object.entries(wanted)) {
    const own: unknown = Reflect.get(held, key);
    if (isRecord(own) && isRecord(value) && Array.isArray(own) === Array.isArray(value)) become(own, value);
    else Reflect.set(held, key, value);
  }
}

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;
