import type { WireMessage } from '../../src/protocol/wire';
import { lessonFor, standings, type Turn } from './handlers';
import type { Player } from './player';
import { fromText, toText } from './records';

/*
 * What a mode does with a fight lives only as long as the server runs. So a player's record has the request that led him
 * into his fight. A server that has started again answers it once more, unheard, and his client fights on.
 */

/** How the players stood when they asked for their fights. */
const standingsBefore = new WeakMap<Player, string>();

export function rememberWay({ player, request }: Turn): void {
  player.way = request && { request };
  standingsBefore.set(player, standings.get(player) ?? '');
}

export function rememberBeginning(player: Player): void {
  const text = standingsBefore.get(player);
  if (!text || !player.way) return;
  const { money, kept }: Player = JSON.parse(text, fromText);
  const hasChanged = ([name, part]: [string, object]) =>
    JSON.stringify(part, toText) !== JSON.stringify(player.kept[name], toText);
  player.way.before = { money, kept: Object.fromEntries(Object.entries(kept).filter(hasChanged)) };
}

export function forgetWay(player: Player): void {
  player.way = undefined;
}

/** An older version kept the way among the parts of the record, and in it those of earlier fights. */
function adoptWay(player: Player): void {
  const { fight }: { fight?: Partial<NonNullable<Player['way']>> } = player.kept;
  if (!fight) return;
  const { request, before } = fight;
  Reflect.deleteProperty(player.kept, 'fight');
  Reflect.deleteProperty(before?.kept ?? {}, 'fight');
  player.way = request && { request, before };
}

/** Leads a player into his fight again. It costs him nothing: he has what he had. */
export function walkAgain({ player, world }: Turn, begin: () => void): void {
  adoptWay(player);
  const { way } = player;
  if (!way) return;
  const { request, before } = way;
  const lesson = lessonFor(request._id);
  if (!lesson?.byPlayer) return;
  const { money, kept } = structuredClone(player);
  let isLed = false;
  const send = (...messages: WireMessage[]) => {
    if (isLed) world.tell(player, ...messages);
  };
  try {
    if (before) become(player.money, before.money);
    for (const [name, part] of Object.entries(before?.kept ?? {})) become(player.kept[name], part);
    const message = Object.assign(new lesson.request(), request);
    world.relive(player.fightDay, () => {
      lesson.byPlayer?.({ player, world, send, request: message }, message);
      if (before) begin();
    });
  } catch (error) {
    console.error(`${player.name} can't go on with his fight:`, error);
  }
  become(player.money, money);
  become(player.kept, kept);
  player.way = way;
  isLed = true;
}

/**
 * Gives a record the values of another. What it holds stays the same objects, as the fight has some of them: those of a
 * list are known by their ids, or else by their order.
 */
function become(held: object, wanted: object): void {
  if (Array.isArray(held) && Array.isArray(wanted)) {
    const things: unknown[] = held.splice(0);
    for (const value of wanted) {
      const at = things.findIndex(thing => idOf(thing) === idOf(value));
      held.push(at < 0 ? value : turned(things.splice(at, 1)[0], value));
    }
    return;
  }
  for (const key of Object.keys(held)) if (!(key in wanted)) Reflect.deleteProperty(held, key);
  for (const [key, value] of Object.entries(wanted))
    Reflect.set(held, key, turned(Reflect.get(held, key), value));
}

/** The thing itself with the wanted values, if it can have them. */
function turned(thing: unknown, wanted: unknown): unknown {
  if (!isRecord(thing) || !isRecord(wanted) || Array.isArray(thing) !== Array.isArray(wanted)) return wanted;
  become(thing, wanted);
  return thing;
}

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;
const idOf = (value: unknown): unknown => (isRecord(value) && 'id' in value ? value.id : undefined);
