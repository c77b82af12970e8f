import { DAY } from '../../src/framework/utils/durations';
import type { MessageClass, WireMessage } from '../../src/protocol/wire';
import { clashes } from '../clashes';
import type { Language } from '../content/languages';
import type { EditionName } from '../editions';
import { Latest } from '../latest';
import { joinShared, mayHaveChanged } from './changes';
import { Connection, type Line } from './connection';
import { passTime, settle, type Turn } from './handlers';
import { type Machine, thisMachine } from './machine';
import { neighbours } from './neighbours';
import { inLog, type Player } from './player';
import { inMemory, type Records } from './records';
import { openTables } from './tables';

/** What a tester can do to the connection. */
export interface Switches {
  /** The number of the prompt with which logins are refused; 0 lets everybody in. */
  refuseLogin: number;
  /** Without answers to its heartbeats a client takes the connection for lost. */
  heartbeats: boolean;
  compressed: boolean;
  /** Whether every function shows a red point. */
  redPoints: boolean;
  /** How the login screen shows the server: 3 open, 4 full, 0 closed and so on. */
  serverState: number;
  /** Whether new players are led through their first steps. */
  tutorial: boolean;
  /** Whether the client logs, and shows its frame rate and a line for test commands. */
  debug: boolean;
  /** Whether the page passes for the app of an iOS phone, whose player may delete his account. */
  iosApp: boolean;
  /** The host page lets nobody write in the chat. */
  forbidChat: boolean;
  /** Whether the shell logs the player in, and wants his real name. */
  realName: boolean;
  /** Whether new players begin with the runner, and all have its icon. */
  runner: boolean;
  /** Whether the page is that of an edition which a store is reviewing. */
  review: boolean;
  /** The outside platform on which the game seems to run. */
  edition: EditionName;
  /** Whether a block holds one frame, all frames of an answer, or pieces of a few bytes. */
  blocks: 'single' | 'joined' | 'split';
  /** Whether the server tells no more than it must. `strictFace.ts` says what that is. */
  isStrict: boolean;
  /** Whether an answer comes before the items, money and heroes that it changes. */
  changesLast: boolean;
}

const usual: Switches = {
  serverState: 3,
  redPoints: false,
  refuseLogin: 0,
  heartbeats: true,
  compressed: false,
  tutorial: true,
  debug: false,
  iosApp: false,
  forbidChat: false,
  realName: false,
  runner: false,
  review: false,
  edition: 'plain',
  blocks: 'single',
  isStrict: false,
  changesLast: false,
};

const strangers: ((id: bigint) => Player | undefined)[] = [];

/** Lets `findPlayer` know a mode's robots, so that their cards can be opened. */
export function knowStrangers(find: (typeof strangers)[number]): void {
  strangers.push(find);
}

/** Up to here clients take an id for that of a robot, whose heroes can't be looked at. */
const LAST_ROBOT = 2_000_000_000n;
/** Day 0 was a Thursday. */
export const FIRST_MONDAY = 4;

/** Accounts whose language is remembered until they play. */
const MOST_ASKING = 1000;

/** The game server: its players, who of them is there, and its switches. */
export class World {
  readonly switches: Switches = { ...usual };
  readonly connections = new Set<Connection>();
  /** What the strict server hasn't told, for whoever wonders why a screen stays empty. */
  readonly withheld = new Set<string>();
  /** What the server has said in words of its own, while it is strict. */
  readonly said = new Set<string>();
  /** In which language each account has last asked for the servers. */
  readonly languages = new Latest<string, Language>(MOST_ASKING);
  /** How many logins without a role each visitor has made today. */
  readonly newcomers = { day: 0, counts: new Map<string | undefined, number>() };
  /** The names of the messages that logins have brought. */
  readonly toldAtLogin = new Set<string>();
  /** When the operator has announced a pause, if he has. */
  pauseAnnounced = 0;
  players: Player[];
  /**
   * How far the world's clock is ahead of UTC, in milliseconds: as far as the machine's was when the world began. It knows no
   * summer time, so all days are equally long, and every countdown holds. Worlds of older versions have counted in UTC.
   */
  zone: number;
  /** Whether something may have changed that nobody has begun to write down. */
  private isUnsaved = false;
  /** What waits until that is done. */
  private untold: ((isSaved: boolean) => void)[] = [];
  /** How far a tester has moved the clock. */
  private ahead: number;
  private relivedDay?: number;
  private readonly told = new Set<string>();
  private people?: readonly Player[];

  constructor(
    readonly machine: Machine = thisMachine,
    private readonly records: Records = inMemory,
  ) {
    openTables();
    for (const clash of clashes) machine.log(`Defined twice, so the second doesn't count: ${clash}`);
    this.players = records.load();
    joinShared(this.players);
    this.ahead = Math.max(0, ...this.players.map(player => player.clockAhead ?? 0));
    this.zone = this.players.length ? (this.players[0].zone ?? 0) : machine.zone;
  }

  /** Those who live here without playing. */
  get neighbours(): readonly Player[] {
    return (this.people ??= neighbours(this.now()));
  }

  /** Milliseconds since 1970. */
  now(): number {
    return this.machine.now() + this.ahead;
  }

  /** Lets time pass at once; it never runs back. Clients learn the new time with their next heartbeat. */
  moveClock(ms: number): void {
    if (!(ms > 0)) return;
    this.ahead += ms;
    this.save(...this.players);
    this.actForAll(() => {});
  }

  /** Days since 1970: what may be done once a day may be done again when this has changed. */
  get day(): number {
    return this.relivedDay ?? this.dayAt(this.now());
  }

  /** All days, weeks and hours follow from this and `beginOf`, so that they are those of the clock that players are told. */
  dayAt(time: number): number {
    return Math.floor((time + this.zone) / DAY);
  }

  /** The midnight with which a day begins. */
  beginOf(day: number): number {
    return day * DAY - this.zone;
  }

  /** The stretch of so many days in which the world is, or was. Number 0 began with the day `first`. */
  period(days: number, first = 0, time = this.now()): { number: number; begin: number; end: number } {
    const number = Math.floor((this.dayAt(time) - first) / days);
    const begin = this.beginOf(number * days + first);
    return { number, begin, end: begin + days * DAY };
  }

  /** Does something as on an earlier day, if one is named. `now` stays as it is: what all players share goes by that. */
  relive(day: number | undefined, step: () => void): void {
    const before = this.relivedDay;
    this.relivedDay = day;
    try {
      step();
    } finally {
      this.relivedDay = before;
    }
  }

  /** A whole number from 0 up to the limit, which it never reaches. */
  roll(limit: number): number {
    return Math.floor(this.machine.random() * limit);
  }

  connect(line: Line): Connection {
    const connection = new Connection(this, line);
    this.connections.add(connection);
    return connection;
  }

  /** Sends to a player who need not be there. */
  tell(player: Player, ...messages: WireMessage[]): void {
    for (const connection of this.connections) if (connection.player === player) connection.send(...messages);
  }

  tellAll(...messages: WireMessage[]): void {
    for (const connection of this.connections) if (connection.player) connection.send(...messages);
  }

  /** Does something for a player who has not asked for it himself, or asked by another way than with this request. */
  act(player: Player, step: (turn: Turn) => void, request?: MessageClass): void {
    // It is written down also if something fails here.
    this.save(player);
    const turn = {
      player,
      world: this,
      send: (...messages: WireMessage[]) => this.tell(player, ...messages),
    };
    passTime(turn);
    const clients = request ? [...this.connections].filter(connection => connection.player === player) : [];
    for (const client of clients) client.asked = request?.id ?? 0;
    try {
      step(turn);
      // What others do for somebody who is away is no visit of his.
      if (this.isThere(player)) settle(turn);
    } finally {
      for (const client of clients) client.asked = 0;
    }
  }

  /** The same for everybody who plays just now. One whose data is broken keeps it from nobody else. */
  actForAll(step: (turn: Turn) => void): void {
    for (const { player } of [...this.connections])
      try {
        if (player) this.act(player, step);
      } catch (error) {
        console.error(`What is done for all failed for ${inLog(player!)}:`, error);
      }
  }

  isThere(player: Player): boolean {
    return [...this.connections].some(connection => connection.player === player);
  }

  /** The address from which somebody plays, if he does and has one. */
  visitorOf(player: Player): string | undefined {
    return [...this.connections].find(connection => connection.player === player)?.line.visitor;
  }

  nextPlayerId(): bigint {
    const last = this.players.at(-1)?.id ?? 0n;
    return (last > LAST_ROBOT ? last : LAST_ROBOT) + 1n;
  }

  /** The name, with a number if somebody has it already. */
  unusedName(name: string): string {
    const isTaken = (one: string) => this.players.some(player => player.name === one);
    let unused = name;
    for (let i = 2; isTaken(unused); i++) unused = `${name} ${i}`;
    return unused;
  }

  findPlayer(id: bigint): Player | undefined {
    const known = [...this.players, ...this.neighbours].find(player => player.id === id);
    return known ?? strangers.map(find => find(id)).find(Boolean);
  }

  playersOf(account: string): Player[] {
    return this.players.filter(player => player.account === account);
  }

  /** Writes down what has changed, and gives whether that was possible. */
  saveNow(): boolean | Promise<boolean> {
    const { ahead: clockAhead, zone } = this;
    for (const player of this.players) Object.assign(player, { clockAhead, zone });
    return this.records.save?.(this.players) ?? true;
  }

  /**
   * Has written down what this moment changes, all of it together. Name those of whom more may have changed than the parts that
   * `keep` has given.
   */
  save(...changed: (Player | undefined)[]): void {
    if (!this.records.save) return;
    for (const player of changed) if (player) mayHaveChanged(player);
    if (this.isUnsaved) return;
    this.isUnsaved = true;
    this.machine.after(0, async () => {
      this.isUnsaved = false;
      const untold = this.untold;
      this.untold = [];
      const isSaved = await this.saveNow();
      for (const tell of untold) tell(isSaved);
    });
  }

  /** Runs when all that has changed until now is written down, or can't be: nobody should hear of what may be lost. */
  whenSaved(tell: (isSaved: boolean) => void): void {
    if (this.records.save) {
      this.untold.push(tell);
      this.save();
    } else tell(true);
  }

  forget(player: Player): void {
    // Others keep things by this list, so it stays the same.
    this.players.splice(this.players.indexOf(player), 1);
    this.save();
  }

  /** Tells whoever runs the server, and that outside of the turn of a visitor, who may have had his lines. */
  sayOnce(text: string): void {
    if (this.told.has(text)) return;
    this.told.add(text);
    this.machine.after(0, () => this.machine.log(text));
  }

  /** Ends every connection, forgets every player and puts the clock right. */
  startAfresh(): void {
    for (const connection of [...this.connections]) connection.close();
    if (this.players.length) this.records.setAside?.(this.players);
    this.players = [];
    this.people = undefined;
    this.ahead = 0;
    this.zone = this.machine.zone;
    this.save();
  }
}
