import { outside } from '../headless';
import { isExpected } from '../monkey/diary';
import { isLoggedOut, whereabouts } from '../monkey/whereabouts';
import { Watch } from '../screens/watch';
import { type Asked, Clerk } from './clerk';
import type { Countdown } from './countdowns';
import { agreement, type Deed, deeds, MOST_QUESTIONS, OF_EVERY_PAGE, REACTION } from './deeds';
import { DoubleTaps } from './doubleTaps';
import { Hurry } from './hurry';
import { Offers } from './offers';
import {
  ANY_TIME,
  also,
  coloured,
  type Difference,
  differences,
  except,
  exceptDrawnRows,
  exceptMoved,
  hasMore,
  look,
  lookClosely,
  madeByMishap,
  type Seen,
  showsSameTabs,
  textOf,
  told,
} from './seen';
import { untrueAtFirst } from './untold';
import { type Means, type Scene, takeBackWords, Visits } from './visits';

const EFFECT = 60;
/** Before a day passes. */
const MOST_ORDERS = 8;
/** Frames after which what plays at an opening is over. */
const LONGEST_ENTRANCE = 90;
/** Frames after which a passing effect has changed. */
const MOMENT = 30;
/** The round of an endless film may last a moment, but not this, too. */
const PART_OF_A_ROUND = 11;
/** In so many all has appeared that comes one after the other. */
const MOST_MOMENTS = 4;
/** Whatever is drawn by lot, also by the server, differs between these. */
const OTHER_LOTS = [5, 7, 11];
/** With these the mishap is repeated: what it spoils, it spoils each time. */
const LOTS_OF_PROOF = [13, 17, 19];
/** Frames after which nothing comes again that happened at its hour, such as a storm. */
const LATER = 500;
const A_DAY_LATER = 'A day later';
const RIGHT_AFTER_LOGIN = 'right after the login';
const BEFORE_TOLD = 'before the server has told';
const OTHER_MEANS = 'other means';
const IN_A_HURRY = 'in a hurry';
const AS_OFFERED = 'what it offers';
const TAPPED_TWICE = 'tapped twice';
const KNOWN_LATER = 'what is known a day later';
const USED_BEFORE_TOLD = 'used, and before the server has told';
/** They take long, so they are tried only if they are named. */
export const LONG_CASES: readonly string[] = [
  IN_A_HURRY,
  TAPPED_TWICE,
  KNOWN_LATER,
  USED_BEFORE_TOLD,
  AS_OFFERED,
];
/** Frames after which the screen has followed what the player holds, and the red points, too. */
const FOLLOWING = 60;
/** What becomes of how much the player holds: hardly anything is left, then he has plenty, then nothing. */
const MEANS: readonly ((count: number) => number)[] = [() => 1, () => 2_000_000, () => 0];

/**
 * A login forgets what is said in the chat, as the server doesn't keep all of it. It also ends a run through the tower,
 * and whoever opens the window of such runs begins one.
 */
const FORGOTTEN = /^(ChatCmd\/(empty|chatContent)|AutoFightWnd\/n5)/;

interface Mishap {
  /** Does the same, and all goes well. */
  without(): Promise<void>;
  /** False if it can't be repeated. */
  again(): Promise<boolean>;
  /** What differs at each opening, though nothing has happened. `without` needn't show that. */
  ofOpening?(): Promise<Difference[]>;
}

interface Way {
  isAwaited?: (one: Asked) => boolean;
  /** Whether the server's answers get lost. */
  isDeaf?: boolean;
  /** The game asks when the server has answered: only what follows counts, and gets lost. */
  isQuestioned?: boolean;
}

const withCounts = (means: Means, change: (count: number) => number): Means =>
  new Map([...means].map(([id, count]) => [id, change(count)]));

/** What a deed came to. */
type Outcome = 'nothing' | 'only asked' | 'acted';

/**
 * Finds what stays on the screen and is no longer true. The server does what a button asks for, and its answer is lost
 * with the connection; or a day passes, or a countdown ends; or a login's messages come late. Then the open screen must
 * look as if it were opened anew. What the player has chosen on it stays.
 */
export class Finder {
  readonly figures = {
    samples: 0,
    'never shown': 0,
    deeds: 0,
    'answers lost': 0,
    choices: 0,
    days: 0,
    'other means': 0,
    countdowns: 0,
    'opened early': 0,
    'seen untold': 0,
    'buttons tapped twice': 0,
    'harmed by it': 0,
    'orders behind one another': 0,
    'offers taken up': 0,
    'films cut short': 0,
  };
  /** By the name of the case, which repeats it. */
  readonly faults = new Map<string, string[]>();
  // These two must be there before the client starts.
  private readonly watch = new Watch();
  private readonly clerk = new Clerk();
  private readonly visits = new Visits(this.clerk);
  private readonly hurry = new Hurry(this.visits, this.clerk, this.figures);
  private readonly offers = new Offers(this.visits, this.clerk, this.figures);
  private readonly doubleTaps = new DoubleTaps(this.visits, this.clerk, this.figures);
  /** Deeds after which the server changes nothing for the player: each is tried once, as it may change things for all. */
  private readonly harmless = new Set<string>();
  /** Deeds that have been tried with the question that may come with the server's answer. */
  private readonly questioned = new Set<string>();
  /** Countdowns that have been tried, each below the same dialogs. They stand on the screens of several samples. */
  private readonly ended = new Set<string>();
  /** Deeds, each with the screen on which it was tried. Many samples look alike. */
  private readonly tried = new Set<string>();
  /** Deeds after which the player has left at once. */
  private readonly cutShort = new Set<string>();
  /** Screens that have been opened before the server had told what they show. */
  private readonly seenUntold = new Set<string>();
  /** How often a button of the common frame has asked nothing. */
  private readonly silent = new Map<string, number>();

  /** `mostTold` says how many differences are told of each fault. */
  constructor(private readonly mostTold = 4) {}

  /** Tries all that can be done on the screen of a sample, or what is `wanted`. */
  async explore(scene: Scene, isWanted = (_case: string) => true): Promise<void> {
    const caseOf = (what: string) => `${scene.feature} / ${scene.name} / ${what}`;
    const { figures, visits } = this;
    figures.samples++;
    let isShown = await visits.begin(scene);
    if (!isShown) figures['never shown']++;
    const names = isShown ? deeds().map(deed => deed.name) : [];
    for (const name of names) {
      if (!isWanted(caseOf(name)) || (this.silent.get(name) ?? 0) > 1) continue;
      if (!isShown && !(await visits.begin(scene))) return;
      isShown = await this.attempt(scene, name, caseOf(name));
    }
    for (const name of names) {
      if (!isWanted(caseOf(name))) continue;
      await this.leaveEarly(scene, name, caseOf(name));
      isShown = false;
    }
    if (!isShown && !(await visits.begin(scene))) return;
    const countdowns = await visits.countdowns();
    const place = whereabouts();
    if (isWanted(caseOf(A_DAY_LATER))) await this.passDay(scene, caseOf(A_DAY_LATER));
    if (isWanted(caseOf(OTHER_MEANS))) await this.changeMeans(scene, caseOf(OTHER_MEANS));
    if (isWanted(caseOf(RIGHT_AFTER_LOGIN))) await this.openEarly(scene, caseOf(RIGHT_AFTER_LOGIN));
    if (isWanted(caseOf(BEFORE_TOLD))) await this.lookBeforeTold(scene, caseOf(BEFORE_TOLD));
    if (isWanted(caseOf(USED_BEFORE_TOLD))) await this.lookBeforeTold(scene, caseOf(USED_BEFORE_TOLD), true);
    if (isWanted(caseOf(KNOWN_LATER))) await this.compareWithLogin(scene, caseOf(KNOWN_LATER));
    if (isWanted(caseOf(IN_A_HURRY))) await this.try(this.hurry, scene, caseOf(IN_A_HURRY), isWanted);
    if (isWanted(caseOf(TAPPED_TWICE)))
      await this.try(this.doubleTaps, scene, caseOf(TAPPED_TWICE), isWanted);
    if (isWanted(caseOf(AS_OFFERED)))
      await this.offers.explore(scene, {
        isWanted: deed => isWanted(caseOf(`${AS_OFFERED} / ${deed}`)),
        note: (deed, what) => this.note(caseOf(`${AS_OFFERED} / ${deed}`), what),
      });
    for (const countdown of countdowns) {
      const name = `${countdown.screen}${countdown.place}`;
      const title = caseOf(`the end of ${name}`);
      const countdownThere = `${place} ${name}`;
      if (!isWanted(title) || this.ended.has(countdownThere) || !(await visits.begin(scene))) continue;
      this.ended.add(countdownThere);
      await this.endCountdown(scene, title, countdown);
    }
  }

  /** Does one thing. False if the next one needs a new player. */
  private async attempt(scene: Scene, name: string, title: string): Promise<boolean> {
    const { visits, silent } = this;
    const before = look();
    const deed = `${name} ${textOf(before)}`;
    if (this.tried.has(deed)) return true;
    this.tried.add(deed);
    const place = whereabouts();
    let outcome = await this.loseAnswer(scene, name, title);
    if (outcome === 'only asked' && !this.questioned.has(name)) {
      this.questioned.add(name);
      if (await visits.again(scene)) outcome = await this.loseAnswer(scene, name, title, true);
    }
    // What the server has done would spoil the next case.
    if (outcome === 'acted' || isLoggedOut()) return false;
    const isHere = whereabouts() === place;
    const isUntouched = isHere && !differences(before, look()).length;
    if (outcome === 'nothing') {
      if (OF_EVERY_PAGE.test(name)) silent.set(name, (silent.get(name) ?? 0) + 1);
      if (isHere && !isUntouched) await this.keepChoice(scene, name, title, before);
    }
    return isUntouched || visits.again(scene);
  }

  /** What the player has chosen without the server must stay when all is shown anew. */
  private async keepChoice(scene: Scene, name: string, title: string, before: Seen): Promise<void> {
    const { figures, visits } = this;
    figures.choices++;
    const earlier = look();
    await visits.frames(MOMENT);
    const chosen = look();
    visits.showAnew();
    await visits.settle();
    const changed = except(differences(earlier, chosen), differences(chosen, look()));
    // Other changes are the server's news, and nobody chooses a wait.
    let lost = changed.filter(
      ({ screen, place, old, anew }) => before.get(screen)?.get(place) === anew && !old?.includes(ANY_TIME),
    );
    if (lost.length && (await visits.begin(scene))) {
      await this.perform(name);
      await visits.frames(MOMENT);
      const same = look();
      await visits.settle();
      // This passes by itself.
      lost = except(differences(same, look()), lost);
    }
    for (const lot of LOTS_OF_PROOF) {
      if (!lost.length || !(await visits.begin(scene, lot))) break;
      await this.perform(name);
      await visits.frames(MOMENT);
      const same = look();
      visits.showAnew();
      await visits.settle();
      lost = also(differences(same, look()), lost);
    }
    if (lost.length) this.note(title, ['What was chosen there is lost:', ...told(lost)]);
  }

  private async loseAnswer(
    scene: Scene,
    name: string,
    title: string,
    isQuestioned = false,
  ): Promise<Outcome> {
    const { figures, visits, watch } = this;
    figures.deeds++;
    watch.takeFaults();
    const asked = await this.perform(name, { isDeaf: true, isQuestioned });
    const requests = asked.map(one => one.name).join(', ');
    const hasActed = asked.some(one => one.hasActed);
    const isKnown = !hasActed && this.harmless.has(`${name} ${requests}`);
    if (!asked.length || isKnown) {
      outside.isDeaf = false;
      return asked.length ? 'only asked' : 'nothing';
    }
    if (!hasActed) this.harmless.add(`${name} ${requests}`);
    figures['answers lost']++;
    await visits.loseConnection();
    outside.isDeaf = false;
    const mishap = `the answer to ${requests} is lost`;
    const isAwaited = (one: Asked) => asked.some(before => before.name === one.name);
    if (await visits.comeBack()) {
      await this.compare(scene, `${title}: ${mishap}`, {
        without: async () => {
          await this.perform(name, { isAwaited, isQuestioned });
          await visits.settle();
        },
        again: async () => {
          const asked = await this.perform(name, { isAwaited, isDeaf: true, isQuestioned });
          const isRepeated = asked.some(isAwaited);
          await visits.loseConnection();
          outside.isDeaf = false;
          return (await visits.comeBack()) && isRepeated;
        },
      });
      return hasActed ? 'acted' : 'only asked';
    }
    this.note(`${title}: ${mishap}`, [
      isLoggedOut() ? 'It leads to the login' : `It hangs in ${whereabouts()}`,
    ]);
    return 'acted';
  }

  /** Does it, and agrees if the game asks first, until the server is asked. Gives what it was asked. */
  private async perform(
    name: string,
    { isAwaited = () => true, isDeaf = false, isQuestioned = false }: Way = {},
  ): Promise<readonly Asked[]> {
    const { clerk, visits } = this;
    const place = whereabouts();
    let deed: Deed | undefined = deeds().find(one => one.name === name);
    if (isQuestioned && deed) {
      await deed.perform(() => visits.frames(1));
      await visits.frames(EFFECT);
      deed = place.startsWith(whereabouts()) ? undefined : agreement();
    }
    outside.isDeaf = isDeaf;
    clerk.start();
    for (let questions = 0; deed && questions <= MOST_QUESTIONS; questions++) {
      await deed.perform(() => visits.frames(1));
      await visits.frames(REACTION);
      const hasAgreed = isQuestioned || questions > 0;
      // What the player has agreed to may begin with an effect.
      for (let waited = 0; hasAgreed && waited < EFFECT && !clerk.heard.some(isAwaited); waited += REACTION)
        await visits.frames(REACTION);
      if (clerk.heard.some(isAwaited) || whereabouts() === place) break;
      await visits.frames(REACTION);
      // Who has only closed a window has nothing to agree to.
      deed = place.startsWith(whereabouts()) ? undefined : agreement();
    }
    return clerk.stop();
  }

  /** Nothing may be left of what was playing when the player left, such as a part that had faded. */
  private async leaveEarly(scene: Scene, name: string, title: string): Promise<void> {
    if (this.cutShort.has(name)) return;
    this.cutShort.add(name);
    let found = (await this.visits.again(scene)) ? await this.leftOver(scene, name) : [];
    for (const lot of LOTS_OF_PROOF) {
      if (!found.length || !(await this.visits.begin(scene, lot))) break;
      await this.visits.frames(LATER);
      found = also(await this.leftOver(scene, name), found);
    }
    if (found.length) this.note(`${title}: the player leaves in the middle`, told(found));
  }

  /** Leaves while something plays, and compares the next opening with a first one. */
  private async leftOver(scene: Scene, name: string): Promise<Difference[]> {
    const { figures, visits } = this;
    await this.perform(name);
    if (!visits.plays()) return [];
    figures['films cut short']++;
    const opened = visits.whatIsOpen();
    const open = async () => {
      await visits.anew(scene, opened);
      await visits.frames(LONGEST_ENTRANCE);
      const earlier = lookClosely();
      await visits.frames(MOMENT);
      const seen = lookClosely();
      await visits.frames(PART_OF_A_ROUND);
      return { seen, passing: [...differences(earlier, seen), ...differences(seen, lookClosely())] };
    };
    takeBackWords();
    await visits.close();
    // A reward may follow.
    await visits.settle();
    const next = await open();
    await visits.forgetScreens();
    const first = await open();
    const changed = except([...next.passing, ...first.passing], differences(next.seen, first.seen));
    // The next opening may go on with the tab that the player has chosen.
    const found = changed.filter(({ screen }) => showsSameTabs(screen, next.seen, first.seen));
    if (!found.length) return [];
    await visits.forgetScreens();
    const other = await open();
    return except([...other.passing, ...differences(first.seen, other.seen)], found);
  }

  private async passDay(scene: Scene, title: string): Promise<void> {
    this.figures.days++;
    this.watch.takeFaults();
    const { visits } = this;
    const pass = async () => {
      await visits.press(A_DAY_LATER);
      await visits.settle();
      return true;
    };
    await pass();
    // A result stands over its battle or its visit as that was, and may lead away. Other samples show them without it.
    if (visits.hasResult()) return;
    // Who has missed an answer before connects anew.
    await visits.comeBack();
    await this.compare(scene, title, { without: () => visits.settle(), again: pass });
  }

  /**
   * What is opened anew shows what the client knows, and that may be of yesterday: a new login tells. Only what has been
   * used by then differs on the next day.
   */
  private async compareWithLogin(scene: Scene, title: string): Promise<void> {
    const { visits } = this;
    const outdated = async (isLater: boolean, lot?: number) => {
      if (!(await visits.begin(scene, lot)) || visits.hasResult()) return [];
      const { reopen } = visits.whatIsOpen();
      await this.spendDay();
      if (isLater) await visits.press(A_DAY_LATER);
      await visits.close();
      await visits.settle();
      const open = async () => {
        reopen();
        await visits.settle();
        return look();
      };
      const known = await open();
      await visits.logInAnew();
      const now = await open();
      return exceptMoved(known, now, differences(known, now));
    };
    let found = await outdated(true);
    if (found.length) found = except(await outdated(false), found);
    if (found.length) found = also(await outdated(true, LOTS_OF_PROOF[0]), found);
    if (found.length) this.note(title, told(found, 'after a new login'));
  }

  /** Does the first things that can be done there. */
  private async spendDay(): Promise<void> {
    const { visits } = this;
    const { place, reopen } = visits.whatIsOpen();
    const names = deeds().map(({ name }) => name);
    for (const name of names.filter(one => !OF_EVERY_PAGE.test(one)).slice(0, MOST_ORDERS)) {
      await this.perform(name);
      await visits.settle();
      if (isLoggedOut()) return;
      if (whereabouts() === place) continue;
      await visits.close();
      reopen();
      await visits.settle();
    }
  }

  /** Who opens the screen right after his login sees it before the server has told all that it shows. */
  private async openEarly(scene: Scene, title: string): Promise<void> {
    const { visits, figures } = this;
    if (!(await visits.again(scene)) || visits.hasResult()) return;
    this.watch.takeFaults();
    const place = whereabouts();
    const logIn = async (isEarly: boolean) =>
      (await visits.anewAtLogin(scene, visits.whatIsOpen(), isEarly)) && whereabouts() === place;
    if (!(await logIn(true))) return;
    figures['opened early']++;
    await this.compare(scene, title, {
      without: async () => void (await logIn(false)),
      again: () => logIn(true),
    });
  }

  /**
   * On a slow line a screen stands for seconds before the server has told what it shows. "0 of 5" is the truth of who has
   * done nothing there, so that is also tried on a screen that he has used.
   */
  private async lookBeforeTold(scene: Scene, title: string, isUsed = false): Promise<void> {
    const { visits, figures } = this;
    if (!(await visits.again(scene)) || visits.hasResult() || visits.showsMessage()) return;
    const { openings, place, tab } = visits.whatIsOpen();
    const screen = `${place} ${tab} ${isUsed}`;
    if (!openings.length || this.seenUntold.has(screen)) return;
    this.seenUntold.add(screen);
    figures['seen untold']++;
    if (isUsed) await this.spendDay();
    const found = await untrueAtFirst(visits, openings);
    if (found.length) this.note(title, told(found, 'when the server has told'));
  }

  /** Two orders behind one another, and two taps for one, come to what they come to on a quick line. */
  private async try(
    finder: Hurry | DoubleTaps,
    scene: Scene,
    title: string,
    isWanted: (_case: string) => boolean,
  ): Promise<void> {
    const caseOf = (orders: string) => `${title} / ${orders}`;
    await finder.explore(scene, {
      isWanted: orders => isWanted(caseOf(orders)),
      note: (orders, found, otherwise) => this.note(caseOf(orders), told(found, otherwise)),
    });
  }

  /** What the player holds changes without his doing: counts, prices, buttons and red points must follow. */
  async changeMeans(scene: Scene, title: string): Promise<void> {
    const { visits, figures } = this;
    // A result shows what has been won, or goes on revealing it.
    if (!(await visits.again(scene)) || visits.hasResult()) return;
    figures['other means']++;
    const numbers = visits.handedOver().size ? await this.computedNumbers(scene) : [];
    const found: Difference[] = [];
    let before = visits.means();
    for (const change of MEANS) {
      const now = withCounts(before, change);
      found.push(...except(found, await this.differencesBy(before, now)));
      before = now;
    }
    if (found.length || numbers.length) this.note(title, [...numbers, ...told(found)]);
  }

  /** Dialogs that are opened with a number that follows from what the player holds: it would stay as it is. */
  private async computedNumbers(scene: Scene): Promise<string[]> {
    const { visits } = this;
    const opened = visits.whatIsOpen();
    const usual = visits.means();
    const openings: ReturnType<Visits['handedOver']>[] = [];
    for (const means of [usual, ...MEANS.map(change => withCounts(usual, change)), usual]) {
      visits.setMeans(means);
      await visits.frames(REACTION);
      if (await visits.anew(scene, opened)) openings.push(visits.handedOver());
    }
    return [...(openings[0] ?? [])].flatMap(([dialog, numbers]) => {
      const others = openings.map(one => one.get(dialog)).filter(one => one && one !== numbers);
      const comesBack = openings.at(-1)!.get(dialog) === numbers;
      return others.length && comesBack ? [`${dialog} is opened with ${numbers}, or with ${others[0]}`] : [];
    });
  }

  /** What still shows the means of before when others have come. */
  private async differencesBy(before: Means, now: Means): Promise<Difference[]> {
    const { visits } = this;
    const openWith = async (means: Means) => {
      visits.setMeans(means);
      await visits.frames(FOLLOWING);
      const old = look(coloured);
      await visits.askAnew();
      await visits.frames(MOMENT);
      return { old, anew: look(coloured) };
    };
    const { old, anew } = await openWith(now);
    let found = differences(old, anew);
    // What others do, and what each opening draws, doesn't come and go with the means, however long that takes.
    for (const [i, means] of [before, before, now, now].entries()) {
      if (!found.length) break;
      await visits.frames(i * REACTION);
      const again = (await openWith(means)).anew;
      const shown = means === now ? anew : old;
      found = found.filter(
        ({ screen, place }) => again.get(screen)?.get(place) === shown.get(screen)?.get(place),
      );
    }
    return found;
  }

  private async endCountdown(scene: Scene, title: string, { screen, place }: Countdown): Promise<void> {
    const { visits } = this;
    const secondsLeft = async () =>
      (await visits.countdowns()).find(one => one.screen === screen && one.place === place)?.secondsLeft;
    const pass = async () => {
      const seconds = await secondsLeft();
      if (seconds !== undefined) await visits.passTime(seconds);
      return seconds !== undefined;
    };
    this.watch.takeFaults();
    if (!(await pass()) || visits.hasResult()) return;
    this.figures.countdowns++;
    // Without the mishap the screen isn't open while the time runs out.
    const without = async () => {
      const opened = visits.whatIsOpen();
      const seconds = await secondsLeft();
      await visits.leave();
      await visits.passTime(seconds ?? 0);
      await visits.anew(scene, opened);
    };
    const ofOpening = async () => {
      const before = (await secondsLeft()) ?? 0;
      const { old, anew } = await this.openAnew(scene);
      const restarts = ((await secondsLeft()) ?? 0) >= before;
      // Such a wait is the screen's own.
      return [...differences(old, anew), ...(restarts ? [{ screen, place }] : [])];
    };
    await this.compare(scene, title, { without, again: pass, ofOpening });
  }

  /** Compares what is open with the same opened anew, and what differs with how it is `without` the mishap. */
  private async compare(scene: Scene, title: string, { without, again, ofOpening }: Mishap): Promise<void> {
    const { old, anew, passing, errors, trap } = await this.openAnew(scene);
    let found = exceptMoved(old, anew, except(passing, differences(old, anew))).filter(
      ({ screen, place }) => !FORGOTTEN.test(screen + place),
    );
    if (found.length && ofOpening && (await this.visits.begin(scene)))
      found = except(await ofOpening(), found);
    let isTrap = !!trap;
    for (const lot of OTHER_LOTS) {
      if (!(isTrap || found.length) || !(await this.visits.begin(scene, lot))) break;
      await without();
      const usual = await this.openAnew(scene);
      if (usual.trap) isTrap = false;
      found = exceptDrawnRows(differences(usual.old, usual.anew), madeByMishap(found, usual.old, usual.anew));
    }
    for (const lot of LOTS_OF_PROOF) {
      if (!found.length || !(await this.visits.begin(scene, lot)) || !(await again())) break;
      const repeated = await this.openAnew(scene);
      found = also(differences(repeated.old, repeated.anew), found);
    }
    const faults = [...errors, ...(isTrap ? [`No tap leads back from ${trap}`] : []), ...told(found)];
    if (faults.length) this.note(title, faults);
  }

  /** Looks at what is open, leaves it by taps, and looks at the same opened anew. */
  private async openAnew(scene: Scene) {
    const { visits, watch } = this;
    let earlier: Seen;
    let old = look();
    let moments = 0;
    do {
      earlier = old;
      await visits.frames(MOMENT);
      old = look();
      // A window may have just come up, and its prizes appear one after the other.
    } while (hasMore(old, earlier) && ++moments < MOST_MOMENTS);
    const opened = visits.whatIsOpen();
    const trap = (await visits.leave()) ? undefined : whereabouts();
    const errors = watch.takeFaults().filter(fault => !isExpected(fault));
    await visits.anew(scene, opened);
    let now = look();
    // Here, too, the prizes appear one after the other.
    for (moments = 0; hasMore(old, now) && moments < MOST_MOMENTS; moments++) {
      await visits.frames(MOMENT);
      now = look();
    }
    // Some pages open at the tab that is due, and say nothing of another one.
    const isSame = ([screen]: [string, unknown]) =>
      (screen !== 'PageCmd' || visits.tab === opened.tab) && showsSameTabs(screen, old, now);
    const anew = new Map([...now].filter(isSame));
    return { old, anew, passing: differences(earlier, old), errors, trap };
  }

  private note(title: string, what: string[]): void {
    this.faults.set(title, what);
    const more = what.length - this.mostTold;
    const lines = [...what.slice(0, this.mostTold), ...(more > 0 ? [`and ${more} more`] : [])];
    // A long round may be broken off.
    console.info([`STALE ${title}`, ...lines.map(line => `    ${line}`)].join('\n'));
  }
}
