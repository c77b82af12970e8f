import { Connection } from '../../sandbox/game/connection';
import type { Frame } from '../../sandbox/game/frames';
import { lessonFor } from '../../sandbox/game/handlers';
import { messageName } from '../../sandbox/game/messageNames';
import type { Player } from '../../sandbox/game/player';
import { clock } from '../../src/platform/clock';
import { outside } from '../headless';

/** What a client asks by itself, whatever its player does. */
const ROUTINE = /^Req(Heart|Quit|Login|SelectCharacter|LoadFinish|GuidDot)/;

/** Frames. The requests of a login come one after the other with shorter pauses. */
const PAUSE = 4;

export interface Asked {
  name: string;
  /** Whether the server has changed anything in the records of its players. */
  hasActed: boolean;
  /** When it came. */
  frame: number;
}

/** Notes what the server is asked, and what that changes. */
export class Clerk {
  private asked: Asked[] = [];
  private isWatching = false;
  /** Those for whom something may follow from their requests. */
  private readonly unsettled = new Set<Player>();

  constructor() {
    const clerk = this;
    // biome-ignore-start lint/complexity/useLiteralKeys: it is private
    const answer = Connection.prototype['answer'];
    Connection.prototype['answer'] = function (this: Connection, frame) {
      const name = clerk.isWatching ? messageName(frame.id) : '';
      if (name && !ROUTINE.test(name)) {
        clerk.note(name, () => answer.call(this, frame));
      } else if (!clerk.answerBriefly(this, frame)) answer.call(this, frame);
    };
    // biome-ignore-end lint/complexity/useLiteralKeys: it is private
  }

  start(): void {
    this.asked = [];
    this.isWatching = true;
  }

  /** Also the shell may be asked for something. */
  note<T>(name: string, answer: () => T): T {
    const before = records();
    const answered = answer();
    this.asked.push({ name, hasActed: haveChanged(before, records()), frame: clock.frame });
    return answered;
  }

  /** What it was asked since the start. */
  get heard(): readonly Asked[] {
    return this.asked;
  }

  stop(): readonly Asked[] {
    this.isWatching = false;
    return this.asked;
  }

  /**
   * A login brings dozens of requests, and to find out what follows from each takes most of its time. So that is told
   * once for all, when no more come.
   */
  private answerBriefly({ player, send }: Connection, { id, body }: Frame): boolean {
    const lesson = lessonFor(id);
    if (!player || !lesson?.byPlayer || lesson.byVisitor) return false;
    lesson.byPlayer({ player, send, world: outside.world }, new lesson.request(body));
    this.unsettled.add(player);
    clock.frameOnce(PAUSE, this, this.settle);
    return true;
  }

  private settle(): void {
    for (const player of this.unsettled) outside.world.act(player, () => {});
    this.unsettled.clear();
  }
}

/** The records of all players, part by part. */
export function records(): Map<string, string> {
  const parts = new Map<string, string>();
  for (const { kept, ...own } of outside.world.players) {
    parts.set(`${own.id}`, text(own));
    for (const [name, part] of Object.entries(kept)) parts.set(`${own.id} ${name}`, text(part, name));
  }
  return parts;
}

/** Without points in time, which move on by themselves, and without what somebody has looked at or been told. */
const text = (part: object, partName = '') =>
  JSON.stringify(part, (name, value) => {
    if (/visits$|^adventure lines$/i.test(`${partName} ${name}`)) return undefined;
    return typeof value === 'bigint' ? String(value) : value;
  }).replace(/\d{13}/g, '');

/** A part that is made when somebody first looks is no change. */
export const haveChanged = (before: Map<string, string>, after: Map<string, string>) =>
  [...before].some(([name, part]) => after.get(name) !== part);
