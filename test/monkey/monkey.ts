import { vi } from 'vitest';
import { buttons } from '../../sandbox/game/buttons';
import { VETERAN } from '../../sandbox/game/veteran';
import { DisplayLayerManager } from '../../src/core/displayLayerManager';
import { GameConfig } from '../../src/core/gameConfig';
import { hostPage } from '../../src/core/hostPage';
import { H5Console } from '../../src/framework/h5Console';
import { seededRandom } from '../../src/framework/random';
import { services } from '../../src/framework/services';
import { GameUtils } from '../../src/framework/utils/gameUtils';
import { clock } from '../../src/platform/clock';
import { stage } from '../../src/platform/node';
import { pointer } from '../../src/platform/pointer';
import { report } from '../../src/platform/report';
import { TextInput } from '../../src/platform/text/textInput';
import { uiState } from '../../src/ui/framework/utils/uiState';
import { FRAME } from '../hand';
import { outside, type Player, play, startAfresh } from '../headless';
import { uiSystem } from '../screens/sitting';
import { Census, type Count, growing } from './census';
import { marked, wordFaults } from './markedWords';
import { leadsOut, type Target, targets } from './targets';
import { Till } from './till';

const MINUTE = 60_000;
/** So long it strolls before it must find its way back to the main page. */
const STROLL = MINUTE;
/** The longest fight ends within this time, so every way back does. */
const WAY_BACK = 5 * MINUTE;
/** Between two taps a reply has come. */
const PAUSE = 8 * FRAME;
const REMEMBERED_STEPS = 8;
/** What these buttons of /sandbox do is no fault of the client's. */
const DESTRUCTIVE = /^(Forget all players|Close the server)/;
/** Each tap buys one small step of these, however fast the player taps. */
const STEP_BY_TAP = ['ReqDragonFeedMsg'];
/** What is logged without being a fault. */
const EXPECTED = [
  /Socket Closed/,
  // A request that meets a new connection too early is as good as lost.
  /no role is chosen/,
  // The translator tells its success by a code that other servers fail with.
  /\/translate\?/,
  // Every panel that the server opens is logged as an error.
  /the server opens a panel/,
  // So is every reason for not offering a platform's messages.
  /订阅失败/,
  // There is no clipboard without a browser.
  /this page can’t copy/,
];

/** Plays as the veteran by taps at random, the less tried the likelier, and tells all that goes wrong. */
export class Monkey {
  /** The dialogs and pages that it has come to. */
  readonly visited = new Set<string>();
  taps = 0;

  private player!: Player;
  private readonly random: () => number;
  private readonly census = new Census();
  private readonly till = new Till();
  private readonly counts: Count[] = [];
  private readonly tried = new Map<string, number>();
  private readonly steps: string[] = [];
  /** The whole story of each fault, by its first line. */
  private readonly faults = new Map<string, string>();

  /** What it does, and how often in a thousand steps. */
  private readonly deeds: readonly (readonly [number, () => unknown])[] = [
    [820, () => this.tap(1)],
    [60, () => this.tap(2)],
    [40, () => this.tapAnywhere()],
    [40, () => this.swipe()],
    [15, () => this.player.wait(5000)],
    [10, () => this.step('the back button', () => hostPage.backButtonEvent?.())],
    [9, () => this.press(this.oneOf(buttons().filter(({ title }) => !DESTRUCTIVE.test(title))).title)],
    [3, () => this.tapAndLoseConnection()],
    [2, () => this.press('A day later')],
    [1, () => this.arrive()],
  ];

  constructor(seed: number) {
    this.random = seededRandom(seed);
    const note = (...what: unknown[]) =>
      this.note(`Logged: ${what.map(one => (one instanceof Error ? one.stack : one)).join(' ')}`);
    vi.spyOn(H5Console, 'error').mockImplementation(note);
    vi.spyOn(console, 'error').mockImplementation(note);
    report.error = note;
    report.info = report.warn = () => {};
  }

  /** Plays for so many minutes of the game, and gives the faults. */
  async run(minutes: number): Promise<string[]> {
    startAfresh();
    for (const [i, neighbour] of outside.world.neighbours.entries())
      neighbour.name = marked(neighbour.name, i);
    await this.arrive();
    for (const end = clock.now + minutes * MINUTE; clock.now < end; ) {
      await this.stroll();
      if (await this.findWayBack()) this.counts.push(this.census.take());
      else await this.arrive();
    }
    return [...this.faults.values(), ...growing(this.counts)];
  }

  private async stroll(): Promise<void> {
    for (const end = clock.now + STROLL; clock.now < end; ) {
      if (services.loginScreen.current) await this.arrive();
      await this.weighted(this.deeds, ([share]) => share)[1]();
      this.lookAround();
    }
  }

  private async findWayBack(): Promise<boolean> {
    for (const end = clock.now + WAY_BACK; clock.now < end; this.lookAround()) {
      if (services.loginScreen.current) return false;
      if (isAtHome()) return true;
      const exits = targets().filter(leadsOut);
      const chance = this.random();
      if (exits.length && chance < 0.7) await this.tap(1, exits);
      else await (chance < 0.9 ? this.tapAnywhere() : this.tap(1));
    }
    this.note(`There is no way back from ${screens().join(', ')}\nShown: ${this.player.text()}`);
    return false;
  }

  private async arrive(): Promise<void> {
    const account = this.oneOf([VETERAN, `${VETERAN}2`]);
    this.remember(`the login of ${account}`);
    this.player = await play({ account });
  }

  private async tap(times: 1 | 2, among: readonly Target[] = targets()): Promise<void> {
    if (!among.length) return this.tapAnywhere();
    const { node, x, y, key } = this.weighted(among, one => 1 / (1 + (this.tried.get(one.key) ?? 0)) ** 3);
    this.tried.set(key, (this.tried.get(key) ?? 0) + 1);
    this.taps++;
    this.till.takeRepeated();
    await this.step(times === 1 ? key : `${key}, twice`, () => {
      for (let i = 0; i < times; i++) pointer.tap(x, y);
      if (node instanceof TextInput) node.enter(this.oneOf(['7', marked('Hi', this.taps)]));
    });
    for (const request of this.till.takeRepeated())
      if (times === 1 || !STEP_BY_TAP.includes(request)) this.note(`${request} is paid for twice`);
  }

  private tapAnywhere(): Promise<void> {
    const { x, y } = this.somewhere();
    return this.step(`a tap at ${x}, ${y}`, () => pointer.tap(x, y));
  }

  private async swipe(): Promise<void> {
    const [from, to] = [this.somewhere(), this.somewhere()];
    pointer.press(from.x, from.y);
    for (const share of [0.25, 0.5, 0.75, 1]) {
      pointer.move(from.x + share * (to.x - from.x), from.y + share * (to.y - from.y));
      await this.player.wait(FRAME);
    }
    await this.step(`a swipe from ${from.x}, ${from.y}`, () => pointer.release(to.x, to.y));
  }

  /** The request is lost, or its reply. */
  private tapAndLoseConnection(): Promise<void> {
    clock.frameOnce(this.oneOf([1, 2]), this, () => this.player.loseConnection());
    this.remember('the connection is lost at');
    return this.tap(1);
  }

  private press(title: string): Promise<void> {
    this.remember(`"${title}" on /sandbox`);
    return this.player.press(title);
  }

  private step(what: string, act: () => void): Promise<void> {
    this.remember(what);
    act();
    return this.player.wait(PAUSE);
  }

  private lookAround(): void {
    for (const screen of screens()) this.visited.add(screen);
    for (const fault of wordFaults()) this.note(fault);
    for (const text of outside.logged.splice(0)) this.note(`The sandbox says: ${text}`);
  }

  private remember(step: string): void {
    if (this.steps.push(step) > REMEMBERED_STEPS) this.steps.shift();
  }

  private note(fault: string): void {
    const [kind] = fault.replace(/\d+/g, '').split('\n');
    if (this.faults.has(kind) || EXPECTED.some(words => words.test(kind))) return;
    const place = `at ${Math.round(clock.now / 1000)} s in ${screens().join(', ') || 'the main page'}`;
    this.faults.set(kind, [fault, `  ${place}, after`, ...this.steps.map(step => `    ${step}`)].join('\n'));
  }

  private somewhere() {
    return { x: Math.floor(this.random() * stage.width), y: Math.floor(this.random() * stage.height) };
  }

  private oneOf<T>(things: readonly T[]): T {
    return things[Math.floor(this.random() * things.length)];
  }

  private weighted<T>(things: readonly T[], weightOf: (thing: T) => number): T {
    let rest = this.random() * things.reduce((sum, thing) => sum + weightOf(thing), 0);
    return things.find(thing => (rest -= weightOf(thing)) < 0) ?? things[0];
  }
}

const isFighting = () => services.engineState() === GameConfig.StateBattleTemp;

const isAtHome = () =>
  uiState.isPageMainShow && !screens().length && !GameUtils.ChatShow && !uiSystem().maskUIisShow;

/** What lies over the main page. */
function screens(): string[] {
  const system = uiSystem();
  return [
    ...(isFighting() ? ['a fight'] : []),
    ...(system.hasOpeningPage() ? [`page ${DisplayLayerManager.Instance.pageInShowUIType}`] : []),
    ...system.getOpeningDialogs().map(({ dialogType }) => `dialog ${dialogType}`),
  ];
}
