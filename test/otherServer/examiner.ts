import { orders } from '../../src/core/orders';
import { groupBy } from '../../src/data/config/table';
import { MsgDispatcher } from '../../src/framework/msgDispatcher';
import { clock } from '../../src/platform/clock';
import { stage } from '../../src/platform/node';
import { pointer } from '../../src/platform/pointer';
import { ReqHeartMsg } from '../../src/protocol/connection';
import { isPayment } from '../../src/protocol/wire';
import { isExpected } from '../monkey/diary';
import { targets } from '../monkey/targets';
import { isFighting, isLoggedOut, whereabouts } from '../monkey/whereabouts';
import { hiddenRows } from '../screens/hiddenRows';
import { inFront } from '../screens/inFront';
import { layoutFaults, textFaults } from '../screens/layoutFaults';
import { Sitting } from '../screens/sitting';
import { viewOwners, Watch } from '../screens/watch';
import { shownNodes } from '../shownNodes';
import { Clerk } from '../stale/clerk';
import { isOnScreen, look } from '../stale/seen';
import { type Scene, Visits } from '../stale/visits';
import { alterations, changeable, type Values } from './alterations';
import { type Change, Courier } from './courier';
import { endless, type Findings, kindOf, listsIn, newFaults, oddNumbers } from './findings';

/** Milliseconds. */
const PATIENCE = 4000;
const LONGEST = 90_000;
/** After so long an empty list says so. */
const COMING_TO_REST = 1000;
/** A request and its reply share the last digits. */
const REQUEST_OF_REPLY = 100;
/** What a sample makes of an answer is its own matter. */
const OF_SAMPLE = /^.*\n\s+at .*\/samples\.ts/;
const MOST_TAPS = 3;
const REACTION = 3;
const LEADS_AWAY = /close|^×|^PageCmd\/(Head|Foot)/i;
/** Of what a request is about. Places begin with 0. */
const ID = /(?<!(pos|slot))id$|^(mid|qid)$/i;

interface Trial extends Change {
  what: string;
}

interface Played extends Findings {
  isShown: boolean;
  /** The classes that make up the screen: one message is tried once on each. */
  screen: string;
  heard: readonly Values[];
}

/** Plays samples as if another server told what they show, and finds what its screens make of that. */
export class Examiner {
  readonly figures = { samples: 0, trials: 0 };
  /** By the sample and what was changed. */
  readonly faults = new Map<string, readonly string[]>();
  private readonly watch = new Watch();
  private readonly courier = new Courier();
  private readonly visits = new Visits(new Clerk());
  private readonly tried = new Set<string>();
  /** By any sample: a changed message may lead to the screen of another one. */
  private readonly allowed = new Set<string>();
  /** Requests about nothing. */
  private nameless: string[] = [];
  /** Then the server doesn't hear what is asked. */
  private isTapping = false;
  private usualTime = LONGEST;

  constructor() {
    const examiner = this;
    const { sendNetData } = MsgDispatcher.prototype;
    MsgDispatcher.prototype.sendNetData = function (message) {
      examiner.readRequest(message as Values);
      if (!examiner.isTapping || message instanceof ReqHeartMsg) sendNetData.call(this, message);
    };
  }

  /** Plays samples of a feature, one after the other. */
  async explore(scenes: readonly Scene[]): Promise<void> {
    await this.visits.arrive();
    for (const scene of scenes) {
      this.figures.samples++;
      const usual = await this.play(scene);
      for (const trial of this.trialsFor(usual)) await this.try(scene, trial, usual);
      if (isLoggedOut()) await this.visits.arrive();
    }
  }

  private async try(scene: Scene, trial: Trial, usual: Played): Promise<void> {
    this.figures.trials++;
    const isDoubled = !trial.alter;
    const found = newFaults(usual, await this.play(scene, trial), isDoubled).map(kindOf);
    if (!found.length) return;
    // Once more, with nothing left of other trials.
    const before = await this.playAfresh(scene);
    if (!before.isShown) return;
    const again = async (names: readonly string[]) => {
      const after = await this.playAfresh(scene, { ...trial, names });
      return newFaults(before, after, isDoubled).filter(fault => found.includes(kindOf(fault)));
    };
    const faults = await again(trial.names);
    if (!faults.length) return;
    const culprits: string[] = [];
    if (trial.names.length > 1)
      for (const name of trial.names) if ((await again([name])).length) culprits.push(name);
    const names = culprits.length ? culprits : trial.names;
    this.note(`${scene.feature} / ${scene.name} / ${names.join(', ')} ${trial.what}`, faults);
  }

  /** Lists are emptied message by message, as one that is empty may hide what others say. */
  private trialsFor({ heard, screen }: Played): Trial[] {
    const trials: Trial[] = [];
    const add = (what: string, names: readonly string[], alter?: Trial['alter']) => {
      const untried = [...new Set(names)].filter(name => {
        const key = `${name} ${what} ${screen}`;
        return !this.tried.has(key) && this.tried.add(key);
      });
      if (untried.length) trials.push({ what, names: untried, alter });
    };
    for (const [what, alter] of Object.entries(alterations)) {
      const groups = what === 'is empty' ? groupBy(heard, message => message.constructor).values() : [heard];
      for (const messages of groups)
        add(
          what,
          messages.flatMap(message => changeable(message, alter)),
          alter,
        );
    }
    // Who pays once is answered once.
    const news = heard.filter(({ _id }) => !isPayment({ _id: Number(_id) + REQUEST_OF_REPLY }));
    add(
      'comes twice',
      news.map(message => message.constructor.name),
    );
    return trials;
  }

  /** With a new veteran. */
  private async playAfresh(scene: Scene, trial?: Trial): Promise<Played> {
    await this.visits.arrive();
    for (const sample of scene.needed) {
      const sitting = new Sitting(this.visits.player, PATIENCE);
      await sitting.run(sample).catch(() => {});
      await sitting.end().catch(() => {});
    }
    return this.play(scene, trial);
  }

  /** A sample that a changed message has stopped is judged as far as it came. */
  private async play({ sample }: Scene, trial?: Trial): Promise<Played> {
    const { courier, visits, watch } = this;
    const sitting = new Sitting(visits.player, PATIENCE);
    const start = clock.now;
    const end = start + (trial ? 2 * this.usualTime + PATIENCE : LONGEST);
    const { wait } = sitting;
    sitting.wait = ms => {
      if (clock.now > end) throw new Error('It takes too long');
      return wait.call(sitting, ms);
    };
    watch.takeFaults();
    courier.takeHeard();
    this.nameless = [];
    courier.change = trial;
    let isShown = true;
    await sitting.run(sample).catch(() => {
      isShown = false;
    });
    sitting.wait = wait;
    await sitting.wait(COMING_TO_REST);
    if (!trial) this.usualTime = clock.now - start;
    const heard = courier.takeHeard();
    const seen = look();
    const judged = await this.judge(sitting);
    courier.change = undefined;
    await sitting.end().catch(() => visits.arrive());
    const faults = [
      ...judged.faults,
      ...watch.takeFaults().filter(fault => !isExpected(fault) && !OF_SAMPLE.test(fault)),
    ];
    return { ...judged, faults, isShown, seen, heard };
  }

  private async judge({ panel, allowed }: Sitting): Promise<Pick<Played, 'faults' | 'lists' | 'screen'>> {
    const { player } = this.visits;
    for (const words of allowed) this.allowed.add(words);
    const front = inFront(player, panel && player.find(panel) ? panel : undefined);
    const owners = new Set(front.flatMap(shownNodes).map(node => viewOwners.get(node)));
    const layout = front
      .flatMap(node => [...layoutFaults(node), ...hiddenRows(node)])
      .filter(fault => ![...this.allowed].some(words => fault.includes(words)));
    const faults = [...textFaults(stage), ...oddNumbers(), ...endless(), ...layout];
    const lists = listsIn(front);
    faults.push(...(await this.tapAround()));
    return { faults, lists, screen: [...owners].sort().join() };
  }

  /** Taps some buttons and leaves. Nothing of that changes what the next trial begins with. */
  private async tapAround(): Promise<string[]> {
    const { visits } = this;
    const place = whereabouts();
    this.isTapping = true;
    const buttons = targets(isOnScreen).filter(({ kind }) => !LEADS_AWAY.test(kind));
    for (const { x, y } of buttons.slice(0, MOST_TAPS)) {
      pointer.tap(x, y);
      await visits.frames(REACTION);
      if (whereabouts() !== place) break;
    }
    const faults = [...this.nameless, ...textFaults(stage)];
    orders.endWaits();
    this.isTapping = false;
    const isOut = isFighting() || (await visits.leave()) || isLoggedOut();
    return isOut ? faults : [...faults, `No tap leads back from ${whereabouts()}`];
  }

  private readRequest(request: Values): void {
    for (const [field, value] of Object.entries(request)) {
      const isHole = value === undefined || value === null || Number.isNaN(value);
      if (isHole || (!value && ID.test(field)))
        this.nameless.push(`${request.constructor.name} names no ${field}: ${value}`);
    }
  }

  private note(title: string, faults: readonly string[]): void {
    this.faults.set(title, faults);
    // A long round may be broken off.
    console.info([title, ...faults.slice(0, 4).map(fault => `    ${fault}`)].join('\n'));
  }
}
