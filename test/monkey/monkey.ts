import { buttons } from '../../sandbox/game/buttons';
import { VETERAN } from '../../sandbox/game/veteran';
import { hostPage } from '../../src/core/hostPage';
import { MINUTE, SECOND } from '../../src/framework/utils/durations';
import { clock } from '../../src/platform/clock';
import { stage } from '../../src/platform/node';
import { FRAME } from '../hand';
import { outside, Player, play, startAfresh, takeGuesses } from '../headless';
import { leaveEdition } from '../screens/editions';
import { featuresWithSamples, samplesOf } from '../screens/features';
import { textFaults } from '../screens/layoutFaults';
import { registered } from '../screens/owners';
import type { Sample } from '../screens/sample';
import { Sitting } from '../screens/sitting';
import { Watch } from '../screens/watch';
import { Census, type Count, growing, leaking, totals } from './census';
import { Diary } from './diary';
import { Dice } from './dice';
import { Finger } from './finger';
import { leadsOut, targets } from './targets';
import { WayBack } from './wayBack';
import { isAtHome, isCovered, isFighting, isLoggedOut, whereabouts } from './whereabouts';

/** The samples of the login show its windows over a game that is running, where they lead nowhere. */
const FEATURES = featuresWithSamples.filter(feature => feature !== 'login');
/** So many steps it goes from a sample's screen at most. */
const STROLL = 16;
/** What a sample waits for longer, the monkey has used up. */
const SAMPLE_PATIENCE = 4 * SECOND;
/** Every way back ends within this time, fights apart. To watch ten eggs of dragons hatch takes more than a minute. */
const WAY_BACK = 2 * MINUTE;
const LONGEST_FIGHT = 5 * MINUTE;
/** What is more after each of so many visits to a screen is a leak, and no pool that fills up. */
const VISITS = 6;
const SHARE_OF_VISITS = 0.1;
/** What goes by itself has gone after this time: the battle royale's lines stay for two minutes. */
const LONGEST_STAY = 3 * MINUTE;
/** For so many minutes all pools are still filling up: a shorter round finds leaks only by its visits. */
const POOLS_FILL = 20;
/** Frames that a message travels: from a good line to one that answers after two seconds. */
const DELAYS = [1, 2, 2, 4, 4, 20];
/** Frames that code takes at the first opening of a screen, which each login brings anew. */
const CODE_DELAYS = [0, 4, 12];
/** What these buttons of /sandbox do is no fault of the client's. */
const DESTRUCTIVE = /^(Forget all players|Close the server)/;

/**
 * Plays as the veteran by taps at random, and tells all that goes wrong. Each stroll begins on the screen of a sample,
 * and must find its way back to the main page by taps.
 */
export class Monkey {
  private readonly player = new Player();
  private readonly watch = new Watch();
  private readonly census = new Census();
  private readonly diary = new Diary();
  private readonly dice: Dice;
  private readonly finger: Finger;
  /** Taken on the main page, after each stroll. */
  private readonly counts: Count[] = [];
  private readonly events = { logins: 0, 'lost connections': 0, days: 0 };
  /** The features whose samples it hasn't come to. */
  private readonly missed = new Set<string>();
  private veterans = 0;

  /** What it does, and how often in a thousand steps. */
  private readonly deeds: readonly (readonly [number, () => unknown])[] = [
    // It leaves a screen when it has tried the rest.
    [900, () => this.finger.tap(targets(), target => (leadsOut(target.node) ? 0.1 : 1))],
    [15, () => this.finger.tapAnywhere()],
    [30, () => this.finger.swipe()],
    [8, () => this.player.wait(5 * SECOND)],
    [7, () => this.pressBack()],
    [20, () => this.press(this.dice.oneOf(buttons().filter(one => !DESTRUCTIVE.test(one.title))).title)],
    [12, () => this.tapAndLoseConnection()],
    [4, () => this.passDay()],
    [4, () => this.arrive(1 + this.dice.below(this.veterans))],
  ];

  constructor(seed: number) {
    this.dice = new Dice(seed);
    this.finger = new Finger(this.dice, this.diary);
  }

  /** Plays for so many minutes of the game, and gives the faults. */
  async run(minutes: number, features = FEATURES): Promise<string[]> {
    startAfresh();
    for (const feature of features) this.missed.add(feature);
    const end = clock.now + minutes * MINUTE;
    while (clock.now < end)
      for (const feature of this.dice.shuffled(features))
        if (clock.now < end) await this.explore(feature, end);
    return [...this.diary.faults, ...(minutes < POOLS_FILL ? [] : growing(this.counts))];
  }

  /** What it has done, and how much of everything there was in each quarter of the time. */
  async figures(): Promise<string[]> {
    const all = registered();
    const seen = all.length - (await this.watch.unseen(all)).length;
    const { taps, buttons, purchases, gains } = this.finger;
    return [
      `${taps} taps on ${buttons} buttons, ${seen} of ${all.length} screens`,
      `${purchases.size} kinds of payment, ${gains.size} kinds of gain`,
      Object.entries(this.events)
        .map(([what, times]) => `${times} ${what}`)
        .join(', '),
      ...(this.missed.size ? [`no stroll from ${[...this.missed].join(' ')}`] : []),
      ...totals(this.counts),
    ];
  }

  private async explore(feature: string, end: number): Promise<void> {
    await this.arrive(++this.veterans);
    for (const [name, sample] of Object.entries(await samplesOf(feature))) {
      if (clock.now >= end) return;
      this.missed.delete(feature);
      this.diary.outset = `"${name}" of ${feature}`;
      outside.delay = 1;
      if ((await this.show(sample)) && this.dice.chance(SHARE_OF_VISITS))
        await this.comeAgainAndAgain(sample);
      outside.delay = this.dice.oneOf(DELAYS);
      await this.stroll();
      if (await this.findWayBack()) this.counts.push(this.census.take());
      else await this.arrive(this.veterans);
    }
  }

  /** Tells whether the sample has come to its end: it is written for a veteran whom no monkey has played. */
  private async show(sample: Sample): Promise<boolean> {
    this.diary.step(this.diary.outset);
    const isShown = await new Sitting(this.player, SAMPLE_PATIENCE).run(sample).then(
      () => true,
      () => false,
    );
    this.lookAround();
    return isShown;
  }

  /** A leak of one screen is too small for the counts of the whole time. */
  private async comeAgainAndAgain(sample: Sample): Promise<void> {
    const counts: Count[] = [];
    do {
      if (!(await this.findWayBack())) return;
      counts.push(this.census.take());
    } while ((await this.show(sample)) && counts.length < VISITS && leaking(counts).length);
    if (counts.length < VISITS || !leaking(counts).length) return;
    await this.player.wait(LONGEST_STAY);
    const later = this.census.take();
    const staying = new Map([...counts.pop()!].filter(([kind, number]) => (later.get(kind) ?? 0) >= number));
    for (const leak of leaking([...counts, staying]).slice(0, 3)) this.diary.fault(leak);
  }

  private async stroll(): Promise<void> {
    for (let step = 0; step < STROLL && !isLoggedOut(); step++) {
      if (step > 1 && !targets(node => !leadsOut(node)).some(target => this.finger.isNew(target))) return;
      await this.dice.weighted(this.deeds, ([share]) => share)[1]();
      this.lookAround();
    }
  }

  private async findWayBack(): Promise<boolean> {
    const start = clock.now;
    const way = new WayBack();
    for (let lastFight = start; !isLoggedOut(); this.lookAround()) {
      if (isAtHome()) return true;
      if (isFighting() && clock.now - start < LONGEST_FIGHT) lastFight = clock.now;
      if (clock.now - lastFight > WAY_BACK) {
        this.diary.fault(`There is no way back from ${whereabouts()}\nShown: ${this.player.text()}`);
        break;
      }
      if (isCovered()) {
        await this.player.wait(4 * FRAME);
        continue;
      }
      const next = way.next();
      await ('node' in next ? this.finger.tap([next]) : this.finger.tapAt(next));
    }
    return false;
  }

  private async arrive(veteran: number): Promise<void> {
    const account = `${VETERAN}${veteran}`;
    this.events.logins++;
    const [hasGate, changesLast] = [this.dice.chance(0.3), this.dice.chance(0.5)];
    const server = [
      '',
      ...(hasGate ? ['behind a gate'] : []),
      ...(changesLast ? ['that answers first'] : []),
    ];
    this.diary.step(`the login of ${account}${server.join(', ')}`);
    leaveEdition();
    outside.hasGate = hasGate;
    outside.code.delay = this.dice.oneOf(CODE_DELAYS);
    outside.code.forget();
    outside.world.switches.changesLast = changesLast;
    await play({ account });
  }

  /** The request is lost, or its reply. */
  private async tapAndLoseConnection(): Promise<void> {
    this.events['lost connections']++;
    this.diary.step('the connection is lost at');
    clock.frameOnce(outside.delay * this.dice.oneOf([0, 1]) + 1, this, () => (outside.isDead = true));
    await this.finger.tap();
    await this.player.wait(outside.delay * FRAME);
    this.player.loseConnection();
    await this.player.wait(outside.delay * FRAME);
    outside.isDead = false;
  }

  private passDay(): Promise<void> {
    this.events.days++;
    return this.press('A day later');
  }

  private press(title: string): Promise<void> {
    this.diary.step(`"${title}" on /sandbox`);
    return this.player.press(title);
  }

  private pressBack(): Promise<void> {
    this.diary.step('the back button');
    hostPage.backButtonEvent?.();
    return this.player.wait(SECOND / 2);
  }

  private lookAround(): void {
    this.watch.noteShown();
    for (const fault of [...this.watch.takeFaults(), ...takeGuesses(), ...textFaults(stage)])
      this.diary.fault(fault);
  }
}
