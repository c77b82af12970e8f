import type { MessageClass, WireMessage } from '../../src/protocol/wire';
import { clashes } from '../clashes';
import type { Connection } from './connection';
import type { Player } from './player';
import { toText } from './records';
import type { World } from './world';

/** One request of a player, and all that is needed to answer it. */
export interface Turn {
  player: Player;
  /** What the player has asked; nothing while the server acts by itself. */
  request?: WireMessage;
  /** Answers with these messages, in this order. */
  send(...messages: WireMessage[]): void;
  world: World;
}

/** A request of somebody who hasn't chosen a role yet. */
export interface Visit {
  connection: Connection;
  send(...messages: WireMessage[]): void;
  world: World;
}

type Answer<Who> = (turn: Who, message: WireMessage) => void;

interface Lesson {
  request: MessageClass;
  byPlayer?: Answer<Turn>;
  byVisitor?: Answer<Visit>;
}

const lessons = new Map<number, Lesson>();
const entering: ((turn: Turn) => void)[] = [];
const settling: ((turn: Turn) => void)[] = [];
const leaving: ((turn: Turn) => void)[] = [];

/**
 * Teaches the server a request. What the answer changes in the player's record is kept.
 *
 *     on(ReqMailListMsg, ({ player, send }) => send(new ResMailSimpleListMsg({ simples: mails(player) })));
 */
export function on<M extends WireMessage>(
  request: MessageClass<M>,
  answer: (turn: Turn, message: M) => void,
): void {
  teach({ request, byPlayer: answer as Answer<Turn> });
}

/** Teaches it reports: the wire has no reply to them, and this server has no use for what they say. */
export function onReport(...reports: MessageClass[]): void {
  for (const request of reports) teach({ request, byPlayer() {} });
}

/** Like `on`, for what is asked before a role is chosen. */
export function onVisit<M extends WireMessage>(
  request: MessageClass<M>,
  answer: (visit: Visit, message: M) => void,
): void {
  teach({ request, byVisitor: answer as Answer<Visit> });
}

/** Runs after each login, when the client has the player's record. */
export function onEnter(step: (turn: Turn) => void): void {
  entering.push(step);
}

/** Runs when a player has gone, so that others can be told. */
export function onLeave(step: (turn: Turn) => void): void {
  leaving.push(step);
}

/** Runs after each request that has changed the player's record, and with each heartbeat: the client is told what follows. */
export function onSettle(step: (turn: Turn) => void): void {
  settling.push(step);
}

const passing: ((turn: Turn) => void)[] = [];

/** Runs before each request of a player, and when the clock was moved: for what time alone brings. It answers nothing. */
export function onTime(step: (turn: Turn) => void): void {
  passing.push(step);
}

/**
 * Tells players that a new period has begun, such as a day.
 *
 *     onPeriod(({ world }) => world.day, tellEntries);
 */
export function onPeriod(periodOf: (turn: Turn) => string | number, tell: (turn: Turn) => void): void {
  const told = new WeakMap<Player, string | number>();
  onEnter(turn => void told.set(turn.player, periodOf(turn)));
  onTime(turn => {
    const [before, now] = [told.get(turn.player), periodOf(turn)];
    told.set(turn.player, now);
    if (before !== undefined && before !== now) tell(turn);
  });
}

type Watcher = (player: Player, world: World, message: WireMessage) => void;
const watchers = new Map<number, Watcher[]>();

/** Runs whenever a player is sent a message of this class. It may count, but sends nothing: `onSettle` does. */
export function onTold<M extends WireMessage>(
  type: MessageClass<M>,
  watch: (player: Player, world: World, message: M) => void,
): void {
  watchers.set(type.id, [...(watchers.get(type.id) ?? []), watch as Watcher]);
}

export function told(player: Player, world: World, message: WireMessage): void {
  for (const watch of watchers.get(message._id) ?? []) watch(player, world, message);
}

function teach(lesson: Lesson): void {
  const { id, name } = lesson.request;
  if (lessons.has(id)) clashes.push(`${name} has two answers`);
  else lessons.set(id, lesson);
}

export const lessonFor = (id: number): Lesson | undefined => lessons.get(id);

export function enter(turn: Turn): void {
  for (const step of entering) step(turn);
}

export function leave(turn: Turn): void {
  for (const step of leaving) step(turn);
}

export function passTime(turn: Turn): void {
  for (const step of passing) step(turn);
}

/** All that a player has. What is written beside it of the world's clock changes nothing. */
const allOf = (player: Player) => JSON.stringify({ ...player, clockAhead: 0, zone: 0 }, toText);

/** How each player stood when all that follows had been worked out. */
export const standings = new WeakMap<Player, string>();
const settledAt = new WeakMap<Player, number>();

export function settle(turn: Turn): void {
  for (const step of settling) step(turn);
  standings.set(turn.player, allOf(turn.player));
  settledAt.set(turn.player, turn.world.now());
}

/** The same behind a request. Most only ask, and what time brings comes with the next heartbeat. */
export function settleChanges(turn: Turn): void {
  if (standings.get(turn.player) !== allOf(turn.player)) settle(turn);
}

/** Whether that was done at this very moment: a heartbeat also stands behind each payment. */
export const isSettled = (player: Player, now: number): boolean => settledAt.get(player) === now;
