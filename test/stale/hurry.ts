import { pointer } from '../../src/platform/pointer';
import { outside } from '../headless';
import { isLoggedOut, whereabouts } from '../monkey/whereabouts';
import { type Clerk, records } from './clerk';
import { agreement, type Deed, deeds, IS_DRAG, MOST_QUESTIONS, OF_EVERY_PAGE, REACTION } from './deeds';
import { also, type Difference, differences, except, look, type Seen } from './seen';
import type { Scene, Visits } from './visits';

/** Frames that a message travels on the slow line. */
const SLOW = 30;
/** Frames between two orders on the slow line: no slip of the finger any more. */
const PAUSE = 10;
/** Frames after which whatever grows by itself has grown, and what an order has begun is over, such as a sweep. */
const LATER = 200;
/** Frames for which a finger rests on a button that may repeat its order. */
const HOLD = 24;
/** Of one screen. */
const MOST_PAIRS = 16;
const OTHER_LOTS = [13, 17];
/** The names of what isn't seen on a screen. */
const OPEN = 'Open';
const HELD = 'The server';

/** Something that can be done on a screen. */
interface Step {
  name: string;
  /** So often the game asks whether it is meant. */
  questions: number;
  hasActed: boolean;
}

interface Manner {
  /** Frames that a message travels. */
  delay?: number;
  /** Frames that pass before the player looks at it all. */
  rest?: number;
  /** Whether the last tap of each step comes twice. */
  isTwice?: boolean;
  lot?: number;
}

interface Outcome {
  seen: Seen;
  /** Whether all could be done. */
  isWhole: boolean;
}

interface Inquiry {
  isWanted(orders: string): boolean;
  /** Told of each fault, with the words for how it is `otherwise`. */
  note(orders: string, found: readonly Difference[], otherwise: string): void;
}

/**
 * Finds what goes wrong between an order and its answer. Whoever gives two orders, or looks at something else, before
 * the first is answered must end where he ends on a quick line, unless the second is held back. And whoever taps twice
 * has tapped once.
 */
export class Hurry {
  private readonly tried = new Set<string>();
  /** What the sample has opened. */
  private place = '';

  constructor(
    private readonly visits: Visits,
    private readonly clerk: Clerk,
    private readonly figures: Record<'tapped twice' | 'pairs of orders', number>,
  ) {}

  /** Tries the screen of a sample. */
  async explore(scene: Scene, { isWanted, note }: Inquiry): Promise<void> {
    const { tried, visits } = this;
    let isThere = await visits.begin(scene);
    if (!isThere || visits.hasResult()) return;
    this.place = whereabouts();
    const names = deeds()
      .map(({ name }) => name)
      .filter(name => !OF_EVERY_PAGE.test(name));
    const steps: Step[] = [];
    for (const name of names) {
      if (!isThere) return;
      const step = await this.learn(name);
      if (step) steps.push(step);
      isThere = await (step?.hasActed || isLoggedOut() ? visits.begin(scene) : visits.again(scene));
    }
    const orders = steps.filter(step => step.hasActed);
    for (const order of orders) {
      const title = `${order.name}, tapped twice`;
      if (IS_DRAG.test(order.name) || tried.has(title) || !isWanted(title)) continue;
      tried.add(title);
      this.figures['tapped twice']++;
      const found = await this.prove(lot => this.tapTwice(scene, order, lot));
      if (found.length) note(title, shortened(found), 'after one tap');
    }
    for (const [first, second] of pairsOf(orders, steps)) {
      const title = `${first.name}, then ${second.name} before the answer`;
      if (tried.has(title) || !isWanted(title)) continue;
      tried.add(title);
      this.figures['pairs of orders']++;
      const found = await this.prove(lot => this.tryPair(scene, first, second, lot));
      if (found.length) note(title, shortened(found), 'on a quick line');
    }
  }

  private async prove(attempt: (lot?: number) => Promise<Difference[]>): Promise<Difference[]> {
    let found = await attempt();
    for (const lot of OTHER_LOTS) if (found.length) found = also(await attempt(lot), found);
    return found;
  }

  /** Does it once. Nothing comes of what can't be done. */
  private async learn(name: string): Promise<Step | undefined> {
    const { clerk, visits } = this;
    clerk.start();
    const questions = await this.perform(name);
    await visits.settle();
    const hasActed = clerk.stop().some(one => one.hasActed);
    return questions === undefined ? undefined : { name, questions: hasActed ? questions : 0, hasActed };
  }

  /** A slip of the finger, on a quick line: whatever lies under it by now, nothing more may come of it. */
  private async tapTwice(scene: Scene, order: Step, lot?: number): Promise<Difference[]> {
    const twice = await this.inTurn(scene, [order], { lot, isTwice: true });
    const once = await this.inTurn(scene, [order], { lot });
    if (!twice || !once) return [];
    const found = differences(twice.seen, once.seen).filter(({ screen }) => screen === HELD);
    if (!found.length || (await this.repeatsWhileHeld(scene, order))) return [];
    const later = await this.inTurn(scene, [order], { lot, rest: LATER });
    return later ? except(differences(once.seen, later.seen), found) : [];
  }

  /** Quick taps on such a button are meant, too. */
  private async repeatsWhileHeld(scene: Scene, order: Step): Promise<boolean> {
    const { clerk, visits } = this;
    await this.inTurn(scene, [order]);
    clerk.start();
    pointer.press(pointer.x, pointer.y);
    await visits.frames(HOLD);
    const asked = clerk.stop();
    pointer.release(pointer.x, pointer.y);
    return asked.filter(one => one.hasActed).length > 1;
  }

  private async tryPair(scene: Scene, first: Step, second: Step, lot?: number): Promise<Difference[]> {
    const both = [first, second];
    const slow = await this.inTurn(scene, both, { delay: SLOW, lot });
    if (!slow?.isWhole) return [];
    const quick = await this.inTurn(scene, both, { lot });
    if (!quick) return [];
    let found = differences(slow.seen, quick.seen);
    if (quick.isWhole && !found.length) return found;
    const alone = await this.inTurn(scene, [first], { lot });
    if (!alone) return [];
    // What the first brings may cover the second. Then both may come, and it must still be seen.
    if (!quick.isWhole) return missingScreens(this.place, slow, alone);
    const later = await this.inTurn(scene, both, { lot, rest: LATER });
    const slowLater = await this.inTurn(scene, both, { delay: SLOW, lot, rest: LATER });
    if (!later || !slowLater) return [];
    const withTime = differences(quick.seen, later.seen);
    found = also(differences(slowLater.seen, later.seen), found);
    const isHeldBack = second.hasActed && !except(withTime, differences(slow.seen, alone.seen)).length;
    return isHeldBack ? [] : except(withTime, found);
  }

  /** Does one thing after the other: on a quick line each when the last one is answered. */
  private async inTurn(
    scene: Scene,
    steps: readonly Step[],
    { delay = 1, rest = 0, lot, isTwice = false }: Manner = {},
  ): Promise<Outcome | undefined> {
    const { visits } = this;
    if (!(await visits.begin(scene, lot))) return undefined;
    outside.delay = delay;
    let isWhole = true;
    for (const [i, { name, questions }] of steps.entries()) {
      if (i) await (delay > 1 ? visits.frames(PAUSE) : visits.settle());
      isWhole &&= (await this.perform(name, questions)) === questions;
      if (isTwice) pointer.tap(pointer.x, pointer.y);
    }
    if (delay > 1) await visits.frames(2 * delay);
    outside.delay = 1;
    await visits.frames(rest);
    await visits.settle();
    return isLoggedOut() ? undefined : this.outcome(isWhole);
  }

  /** Agrees to what the game asks, so often or until it has asked the server. Tells how often; nothing if it can't. */
  private async perform(name: string, known?: number): Promise<number | undefined> {
    const { clerk, visits } = this;
    const place = whereabouts();
    let deed: Deed | undefined = deeds().find(one => one.name === name);
    let questions = 0;
    for (; deed; questions++) {
      await deed.perform(() => visits.frames(1));
      await visits.frames(REACTION);
      const isOver =
        known === undefined ? clerk.heard.length > 0 || questions === MOST_QUESTIONS : questions === known;
      // Who has only closed a window has nothing to agree to.
      if (isOver || place.startsWith(whereabouts())) return questions;
      deed = agreement();
    }
    return questions ? questions - 1 : undefined;
  }

  /** What is open and what it shows, and what the server knows of the player. */
  private outcome(isWhole = true): Outcome {
    const own = String(this.visits.player.record.id);
    const held = [...records()].filter(([name]) => name.startsWith(`${own} `));
    const seen = new Map(look());
    seen.set(OPEN, new Map([['', whereabouts()]]));
    const means = [...this.visits.means()].map(([id, count]) => [` item ${id}`, `${count}`] as const);
    seen.set(
      HELD,
      new Map([...held.map(([name, text]) => [name.slice(own.length), text] as const), ...means]),
    );
    return { seen, isWhole };
  }
}

/** Each order with itself, then with what stands behind it on the screen, and so on. */
const pairsOf = (orders: readonly Step[], steps: readonly Step[]): (readonly [Step, Step])[] =>
  steps
    .flatMap((_, i) => orders.map(one => [one, steps[(steps.indexOf(one) + i) % steps.length]] as const))
    .slice(0, MOST_PAIRS);

/** The screens that the first order opens when nothing else is done. */
function missingScreens(before: string, slow: Outcome, alone: Outcome): Difference[] {
  const [shown, due] = [slow, alone].map(({ seen }) => seen.get(OPEN)!.get('')!.split(', '));
  return due.some(one => !shown.includes(one) && !before.split(', ').includes(one))
    ? [{ screen: OPEN, place: '', old: shown.join(), anew: due.join() }]
    : [];
}

/** Of a long record only the place where it differs. */
function shortened(found: readonly Difference[]): Difference[] {
  return found.map(one => {
    const { old = '', anew = '' } = one;
    if (one.screen !== HELD) return one;
    let from = 0;
    while (old[from] === anew[from] && from < old.length) from++;
    const part = (text: string) => text.slice(Math.max(from - 30, 0), from + 40);
    return { ...one, old: part(old), anew: part(anew) };
  });
}
