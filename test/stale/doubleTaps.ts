import { clock } from '../../src/platform/clock';
import { touchedAt } from '../../src/platform/fingertip';
import { Button } from '../../src/platform/kit/button';
import type { DisplayNode } from '../../src/platform/node';
import { pointer } from '../../src/platform/pointer';
import { centreOf, FRAME } from '../hand';
import { outside } from '../headless';
import { isLoggedOut, whereabouts } from '../monkey/whereabouts';
import type { Asked, Clerk } from './clerk';
import { agreement, type Deed, REACTION, taps } from './deeds';
import { also, type Difference, differences, except, type Seen } from './seen';
import type { Scene, Visits } from './visits';

/** Frames between the taps: a slip of the finger, a hasty second tap, and one by who thinks that the first was lost. */
const GAPS = [2, 5, 13];
/** Frames between three taps of one who goes on. What he pays without meaning it is left to `hastyThumb.test.ts`. */
const PACES = [10, 13];
const BURSTS = [...GAPS.map(gap => ({ gap, more: 1 })), ...PACES.map(gap => ({ gap, more: 2 }))];
/** So many design units farther beside its first tap a finger comes down with each frame, to the right and below, */
const DRIFT = 2;
/** but no farther than this share of the way to the button's edge: who means it again meets it, however small it is. */
const REACH = 0.8;
/** Frames after which a second tap on the same is meant, if what the first has brought is there. */
const MEANT = 10;
/** Frames after which the player may have read what has come up, and means it. */
const READ = 8;
/** Frames that a message and late code take. On the slow line the answer comes before the last tap, its window after it. */
const LINES = [
  { name: 'a quick line', delay: 1, code: 0 },
  { name: 'a slow line', delay: 5, code: 6 },
];
/** Frames for which a question may be on its way. */
const PATIENCE = 30;
/** Frames in which windows come and go. What goes on for longer does so after one tap, too. */
const MOMENT = 16;
/** Frames after which whatever changes by itself has changed. */
const LATER = 200;
/** Frames for which a finger rests on a button that may repeat its order. */
const HOLD = 24;
const ANOTHER_LOT = 13;
const ORDERS = 'Done by the server';

interface Line {
  name: string;
  delay: number;
  code: number;
}

/** A tap, and whether the player agrees to the question that follows. The last of both is doubled. */
interface Order {
  name: string;
  agrees: boolean;
}

interface Manner {
  line: Line;
  /** Frames between the taps, and how many follow the first, if any do. */
  gap?: number;
  more?: number;
  lot?: number;
  /** Frames that pass before the player looks at it all. */
  rest?: number;
}

interface Result {
  /** What the server has done for the player. */
  done: Seen;
  /** Whether the taps have ordered or opened anything, or changed what lies there. */
  hasEffect: boolean;
  /** What is open in the end. */
  place: string;
  /** Whether the last tap met what the first had met. */
  isSame: boolean;
  /** Whether that has just come up. */
  isUnread: boolean;
  /** What was open at the last tap. */
  placeThen: string;
  /** Whether the last tap has done nothing. */
  isIgnored: boolean;
}

interface Inquiry {
  isWanted(order: string): boolean;
  note(order: string, found: readonly Difference[], otherwise: string): void;
}

/** Taps everything twice, and tells what a second tap has ordered that the player hasn't read, or has ordered already. */
export class DoubleTaps {
  private readonly tried = new Set<string>();
  /** The last taps have changed something for the player. */
  private isUsed = false;

  constructor(
    private readonly visits: Visits,
    private readonly clerk: Clerk,
    private readonly figures: Record<'buttons tapped twice' | 'harmed by it', number>,
  ) {}

  /** Tries the screen of a sample. */
  async explore(scene: Scene, { isWanted, note }: Inquiry): Promise<void> {
    const { tried, visits, figures } = this;
    if (!(await visits.begin(scene))) return;
    for (const { name } of taps()) {
      for (const agrees of [false, true]) {
        const title = agrees ? `${name}, and yes` : name;
        if (tried.has(title) || !isWanted(title)) continue;
        const order = { name, agrees };
        if (agrees && !(await this.isAsked(scene, name))) continue;
        tried.add(title);
        figures['buttons tapped twice']++;
        const harm = await this.findHarm(scene, order);
        if (!harm) continue;
        figures['harmed by it']++;
        note(`${title}, ${harm.how}`, harm.found, 'after one tap');
      }
    }
  }

  private async isAsked(scene: Scene, name: string): Promise<boolean> {
    const before = whereabouts();
    const isDone = await this.perform(scene, { name, agrees: false }, { line: LINES[0] });
    return !!isDone && !before.startsWith(whereabouts()) && !!agreement();
  }

  /** The first harm is enough: the same button rarely does another. */
  private async findHarm(scene: Scene, order: Order) {
    const first = await this.perform(scene, order, { line: LINES[0] });
    if (!first?.hasEffect) return undefined;
    let hasOrdered = false;
    for (const line of LINES) {
      // What nobody orders by quick taps on a quick line, he doesn't on a slow one.
      if (line !== LINES[0] && !hasOrdered) break;
      const known = new Map<string, Result | undefined>();
      const after = async (more: number, gap: number) => {
        const taps = more ? `${more} ${gap}` : '';
        if (!known.has(taps)) known.set(taps, await this.perform(scene, order, { line, gap, more }));
        return known.get(taps);
      };
      for (const { gap, more } of BURSTS) {
        const twice = await after(more, gap);
        const orders = twice?.done.get(ORDERS)?.size;
        hasOrdered ||= !!orders;
        if (!orders || twice?.isIgnored) continue;
        const once = await after(more - 1, gap);
        if (!once) continue;
        const harm = harmOf(twice, once, gap);
        const found = harm.length ? await this.prove(scene, order, { line, gap, more }, harm) : [];
        const taps = more > 1 ? 'three times, ' : '';
        if (found.length) return { how: `${taps}${gap * FRAME} ms apart on ${line.name}`, found };
      }
    }
    return undefined;
  }

  private async prove(
    scene: Scene,
    order: Order,
    burst: Required<Omit<Manner, 'lot' | 'rest'>>,
    found: Difference[],
  ) {
    const lot = ANOTHER_LOT;
    const { line, gap, more } = burst;
    const twice = await this.perform(scene, order, { ...burst, lot });
    const once = await this.perform(scene, order, { ...burst, more: more - 1, lot });
    if (!twice || twice.isIgnored || !once) return [];
    const harm = also(harmOf(twice, once, gap), found);
    if (!harm.length) return [];
    if (twice.isSame) return (await this.repeatsWhileHeld(scene, order, line)) ? [] : harm;
    const later = await this.perform(scene, order, { ...burst, more: more - 1, lot, rest: LATER });
    return later ? except(differences(once.done, later.done), harm) : [];
  }

  /** Quick taps on such a button are meant, too. */
  private async repeatsWhileHeld(scene: Scene, order: Order, line: Line): Promise<boolean> {
    const { clerk, visits } = this;
    if (!(await this.perform(scene, order, { line }))) return false;
    clerk.start();
    const begun = clock.frame;
    pointer.press(pointer.x, pointer.y);
    await visits.frames(HOLD);
    const asked = clerk.stop();
    pointer.release(pointer.x, pointer.y);
    this.isUsed = true;
    // It may reach its end after one more. What a finger does as it comes down is done at once.
    return asked.some(one => one.hasActed && one.frame > begun + REACTION);
  }

  /** Nothing comes of what can't be done, or of a second tap that did nothing. */
  private async perform(
    scene: Scene,
    { name, agrees }: Order,
    { line, gap = 0, more = 0, lot, rest = 0 }: Manner,
  ): Promise<Result | undefined> {
    const { clerk, visits } = this;
    const isNew = lot || this.isUsed || isLoggedOut();
    this.isUsed = false;
    if (!(await (isNew ? visits.begin(scene, lot) : visits.again(scene)))) return undefined;
    const place = whereabouts();
    Object.assign(outside, { delay: line.delay });
    outside.code.delay = line.code;
    outside.code.forget();
    clerk.start();
    let asked: readonly Asked[] = [];
    try {
      let before = '';
      /** How far the finger may drift to the right and below. */
      let room = [0, 0];
      const tap = async (deed: Deed) => {
        const { x, y } = centreOf(deed.node);
        const corner = deed.node.localToStage(deed.node.width, deed.node.height);
        room = [corner.x - x, corner.y - y].map(way => REACH * Math.abs(way));
        before = thingAt(x, y);
        await deed.perform(() => visits.frames(1));
      };
      let deed: Deed | undefined = taps().find(one => one.name === name);
      if (!deed) return undefined;
      await tap(deed);
      // What lies there has come since the last try.
      if (pointer.dropped) {
        await visits.frames(READ);
        await tap(deed);
      }
      for (let waited = 0; agrees && waited < PATIENCE; waited += REACTION) {
        await visits.frames(REACTION);
        deed = place.startsWith(whereabouts()) ? undefined : agreement();
        if (!deed) continue;
        await tap(deed);
        if (!pointer.dropped) break;
      }
      if (!deed || pointer.dropped) return undefined;
      const { x: firstX, y: firstY } = pointer;
      let thing = thingAt(firstX, firstY);
      let age = 0;
      let placeThen = whereabouts();
      let isIgnored = false;
      for (let tap = 0; tap < more; tap++) {
        const [x, y] = [firstX, firstY].map((at, i) => at + Math.min(DRIFT * gap, room[i]));
        for (let frame = 0; frame < gap; frame++, age++) {
          await visits.frames(1);
          const now = thingAt(x, y);
          if (now !== thing) age = -1;
          thing = now;
        }
        placeThen = whereabouts();
        pointer.press(x, y);
        isIgnored = pointer.dropped;
        pointer.release(x, y);
      }
      const isSame = thing === before;
      // What the first tap has brought is as old as without a second one.
      await visits.frames(2 * Math.max(...GAPS) - gap * more + 2 * line.delay + line.code + MOMENT + rest);
      asked = clerk.heard.filter(one => one.hasActed);
      const isUnread = !isSame && age < READ;
      const orders = new Map(asked.map((one, i) => [`${one.name} ${i}`, 'done'] as const));
      const done = new Map([[ORDERS, orders]]);
      const hasEffect = orders.size > 0 || whereabouts() !== place || thingAt(firstX, firstY) !== before;
      return isLoggedOut()
        ? undefined
        : { done, hasEffect, place: whereabouts(), isSame, isUnread, placeThen, isIgnored };
    } finally {
      outside.delay = 1;
      outside.code.delay = 0;
      this.isUsed = clerk.stop().some(one => one.hasActed);
    }
  }
}

/** Who taps what he has read means it, and so does who taps the same again, unless the first tap's window wasn't there yet. */
function harmOf({ done, isSame, isUnread, placeThen }: Result, once: Result, gap: number): Difference[] {
  const isMeant = isSame && gap >= MEANT && once.place === placeThen;
  return isMeant || !(isSame || isUnread) ? [] : differences(done, once.done);
}

/** The button that a finger meets, with its title. */
function thingAt(x: number, y: number): string {
  const node = touchedAt(x, y).lineage.find(
    one => one.has('click') || one.has('press') || one.parent?.has('itemClick'),
  );
  return node ? `${idOf(node)} ${node instanceof Button ? node.title.replace(/[\d.,+]+/g, '') : ''}` : '';
}

const ids = new WeakMap<DisplayNode, number>();
let last = 0;
function idOf(node: DisplayNode): number {
  if (!ids.has(node)) ids.set(node, ++last);
  return ids.get(node)!;
}
