import { MsgDispatcher } from '../../src/framework/msgDispatcher';
import { clock } from '../../src/platform/clock';
import { PersonalNoticeMsg } from '../../src/protocol/notice';
import { outside } from '../headless';
import { isLoggedOut, whereabouts } from '../monkey/whereabouts';
import { uiSystem } from '../screens/sitting';
import { type Clerk, records } from './clerk';
import { agreement, type Deed, deeds, MOST_QUESTIONS, OF_EVERY_PAGE, REACTION } from './deeds';
import { type Haste, hastesOf, SLOW } from './hastes';
import {
  HELD,
  ITEM,
  isMeantSo,
  missingScreens,
  NOTICES,
  OPEN,
  OUT_OF_SIGHT,
  type Outcome,
  refusals,
  type Step,
  shortened,
} from './outcomes';
import { also, type Difference, differences, except, look } from './seen';
import type { Scene, Visits } from './visits';

/** Frames after which whatever grows by itself has grown, and what an order has begun is over, such as a sweep. */
const LATER = 200;
const OTHER_LOTS = [13, 17];

interface Manner {
  /** The line is slow, and so many frames pass before each step but the first. */
  pauses?: readonly number[];
  doubt?: number;
  /** Frames that pass before the player looks at it all. */
  rest?: number;
  lot?: number;
  /** Whether to look also at the same opened anew. */
  isOpenedAnew?: boolean;
}

interface Inquiry {
  isWanted(orders: string): boolean;
  /** Told of each fault, with the words for how it is `otherwise`. */
  note(orders: string, found: readonly Difference[], otherwise: string): void;
}

/**
 * Finds what goes wrong between an order and its answer. Whoever gives two orders, or looks at something else, before
 * the first is answered must end where he ends on a quick line, unless the second is held back.
 */
export class Hurry {
  private readonly tried = new Set<string>();
  /** What the sample has opened. */
  private place = '';
  private tappedAt = 0;
  private subjects: string[] = [];
  /** What the server has said in passing, such as that something isn't possible. */
  private notices = new Map<string, string>();

  constructor(
    private readonly visits: Visits,
    private readonly clerk: Clerk,
    private readonly figures: Record<'orders behind one another', number>,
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
    for (const haste of hastesOf(orders, steps)) {
      const { title } = haste;
      if (tried.has(title) || !isWanted(title)) continue;
      tried.add(title);
      this.figures['orders behind one another']++;
      const found = await this.prove(lot => this.tryHaste(scene, haste, lot));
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
    this.listen();
    const before = this.outcome();
    clerk.start();
    const questions = await this.perform(name);
    await visits.settle();
    const acted = clerk.stop().find(one => one.hasActed);
    const after = this.outcome();
    if (questions === undefined) return undefined;
    if (!acted) return { name, questions: 0, hasActed: false, delay: 0, before, after };
    return { name, questions, hasActed: true, delay: acted.frame - this.tappedAt, before, after };
  }

  private async tryHaste(scene: Scene, { steps, pauses, doubt }: Haste, lot?: number): Promise<Difference[]> {
    const slow = await this.inTurn(scene, steps, { pauses, doubt, lot });
    if (!slow?.isWhole) return [];
    const quick = await this.inTurn(scene, steps, { lot });
    if (!quick) return [];
    const found = differences(slow.seen, quick.seen);
    if (quick.isWhole && !found.length) return found;
    const [first, ...others] = steps;
    const calm = { lot, rest: LATER };
    const alone = await this.inTurn(scene, [first], calm);
    // What can't be compared counts until another lot says otherwise.
    if (!alone) return found;
    // What the first brings may cover the next, or end it. Then both may come, if it is still seen and nothing refused.
    const gone = (one: Outcome) => [
      ...missingScreens(this.place, first, one, alone),
      ...refusals(one, alone, others),
    ];
    if (!quick.isWhole && !gone(slow).length) return [];
    const slowLater = await this.inTurn(scene, steps, { ...calm, pauses, doubt, isOpenedAnew: true });
    if (!slowLater) return found;
    if (!quick.isWhole) return gone(slowLater);
    // The answer has moved the rows, and there the tap would mean another one. So only what isn't true counts. What
    // goes on by itself, such as a run of fights, has gone on while it was opened anew.
    if (slow.subjects !== quick.subjects) {
      const goesOn = differences(slow.seen, slowLater.seen);
      const untrue = except(goesOn, also(differences(slowLater.seen, slowLater.anew!), found)).filter(
        one => !OUT_OF_SIGHT.includes(one.screen),
      );
      // Some things no opening shows, such as the number that has just been drawn.
      const usual = untrue.length
        ? await this.inTurn(scene, steps, { ...calm, isOpenedAnew: true })
        : undefined;
      return usual ? except(differences(usual.seen, usual.anew!), untrue) : untrue;
    }
    const later = await this.inTurn(scene, steps, calm);
    if (!later) return found;
    const withTime = differences(quick.seen, later.seen);
    const heldBack = [alone];
    const [next, last] = others;
    if (last)
      for (const some of [next, last]) {
        const outcome = await this.inTurn(scene, [first, some], calm);
        if (outcome) heldBack.push(outcome);
      }
    const isHeldBack = (one: Outcome) => !except(withTime, differences(slowLater.seen, one.seen)).length;
    if (others.some(one => one.hasActed) && heldBack.some(isHeldBack)) return [];
    return except(withTime, also(differences(slowLater.seen, later.seen), found)).filter(
      one => !others.some(tapped => heldBack.some(rest => isMeantSo(one, slowLater, rest, tapped))),
    );
  }

  /** Does one thing after the other: on a quick line each when the last one is answered. */
  private async inTurn(
    scene: Scene,
    steps: readonly Step[],
    { pauses, doubt = 0, rest = 0, lot, isOpenedAnew = false }: Manner = {},
  ): Promise<Outcome | undefined> {
    const { visits } = this;
    if (!(await visits.begin(scene, lot))) return undefined;
    this.listen();
    if (pauses) outside.delay = SLOW;
    let isWhole = true;
    for (const [i, { name, questions }] of steps.entries()) {
      if (i) await (pauses ? visits.frames(pauses[i - 1]) : visits.settle());
      isWhole &&= (await this.perform(name, questions, i ? doubt : 0)) === questions;
    }
    const opened = uiSystem()
      .getOpeningDialogs()
      .map(view => [view, view.getDialog()] as const);
    if (pauses) await visits.frames(2 * SLOW);
    outside.delay = 1;
    await visits.frames(rest);
    await visits.settle();
    if (isLoggedOut()) return undefined;
    const isWithdrawn = ([view, dialog]: (typeof opened)[number]) =>
      !uiSystem().getOpeningDialogs().includes(view) && dialog?.hasGone();
    const withdrawn = opened.filter(isWithdrawn).map(([{ dialogType }]) => `dialog ${dialogType}`);
    // biome-ignore lint/complexity/useLiteralKeys: it is private
    const waiting = uiSystem()['queue'].wList.map(({ type }) => `dialog ${type}`);
    const outcome = { ...this.outcome(isWhole), unseen: [...withdrawn, ...waiting] };
    if (!isOpenedAnew) return outcome;
    const { reopen } = visits.whatIsOpen();
    await visits.close();
    reopen();
    await visits.settle();
    return { ...outcome, anew: look() };
  }

  /** Agrees to what the game asks, so often or until it has asked the server. Tells how often; nothing if it can't. */
  private async perform(name: string, known?: number, doubt = 0): Promise<number | undefined> {
    const { clerk, visits } = this;
    const place = whereabouts();
    let deed: Deed | undefined = deeds().find(one => one.name === name);
    let questions = 0;
    for (; deed; questions++) {
      this.subjects.push(deed.subject());
      await deed.perform(() => visits.frames(1));
      this.tappedAt = clock.frame;
      await visits.frames(REACTION);
      const isOver =
        known === undefined ? clerk.heard.length > 0 || questions === MOST_QUESTIONS : questions === known;
      // Who has only closed a window has nothing to agree to.
      if (isOver || place.startsWith(whereabouts())) return questions;
      const question = whereabouts();
      await visits.frames(doubt);
      // The answer may have put a result in its place.
      deed = whereabouts() === question ? agreement() : undefined;
    }
    return questions ? questions - 1 : undefined;
  }

  private listen(): void {
    const hub = MsgDispatcher.Instance;
    hub.removeNetListen(this, this.hear);
    hub.addNetListen(this, this.hear, PersonalNoticeMsg);
    this.notices = new Map();
    this.subjects = [];
  }

  private readonly hear = ({ promptIndex, values }: PersonalNoticeMsg) =>
    void this.notices.set(` ${promptIndex}`, `"${values.join()}"`);

  /** What is open and what it shows, and what the server knows of the player. */
  private outcome(isWhole = true): Outcome {
    const own = String(this.visits.player.record.id);
    const held = [...records()].filter(([name]) => name.startsWith(`${own} `));
    const seen = new Map(look());
    seen.set(OPEN, new Map([['', whereabouts()]]));
    const means = [...this.visits.means()].map(([id, count]) => [`${ITEM}${id}`, `${count}`] as const);
    seen.set(
      HELD,
      new Map([...held.map(([name, text]) => [name.slice(own.length), text] as const), ...means]),
    );
    seen.set(NOTICES, this.notices);
    return { seen, isWhole, subjects: this.subjects.join('; '), unseen: [] };
  }
}
