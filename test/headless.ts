import { readFileSync, writeFileSync } from 'node:fs';
import { afterEach, expect } from 'vitest';
import { clashes } from '../sandbox/clashes';
import { pageTables } from '../sandbox/content';
import { type Language, translator } from '../sandbox/content/languages';
import { robotNames } from '../sandbox/content/robots';
import { type Machine, World } from '../sandbox/game';
import { press } from '../sandbox/game/buttons';
import { FrameReader } from '../sandbox/game/frames';
import { fromText, inMemory, toText } from '../sandbox/game/records';
import { openTables } from '../sandbox/game/tables';
import { type Goods, stock } from '../sandbox/game/wallet';
import { clientSettings, tellAccount } from '../sandbox/web/hostPage';
import { Site } from '../sandbox/web/site';
import { madeOnce } from '../scripts/madeOnce.mjs';
import { startClient } from '../src/client';
import { network } from '../src/core/connection/network';
import { GameConfig } from '../src/core/gameConfig';
import { hostPage } from '../src/core/hostPage';
import { running } from '../src/core/running';
import { resetTables } from '../src/data/config/table';
import { cfg } from '../src/framework/cfg';
import type { SocketLike } from '../src/framework/gdSocket';
import { H5Console } from '../src/framework/h5Console';
import type { PageType } from '../src/framework/pageUIType';
import { seededRandom, setRandom } from '../src/framework/random';
import { services } from '../src/framework/services';
import { UIMsgType } from '../src/framework/uiMsgType';
import { GameUtils } from '../src/framework/utils/gameUtils';
import { clock } from '../src/platform/clock';
import type { DisplayNode } from '../src/platform/node';
import { decoders } from '../src/platform/resources/loader';
import { gameScreen } from '../src/platform/screen';
import { storage } from '../src/platform/storage';
import { ReqHeartMsg, ResHeartMsg } from '../src/protocol/connection';
import { messageClasses } from '../src/protocol/register';
import type { MessageClass, WireMessage } from '../src/protocol/wire';
import type { PageArgsVO } from '../src/ui/framework/pageArgs';
import { Cashier } from './cashier';
import { ClosedByAnswer } from './closedByAnswer';
import { FRAME, Hand } from './hand';
import { LateCode } from './lateCode';
import { SecondTap } from './secondTap';
import { serveFiles } from './serveFiles';

/*
 * The whole client and the whole sandbox in one process: no browser, no socket, no time but that of the test. Tests
 * drive it as a player would, and look at what a player sees.
 */

const ORIGIN = 'http://sandbox';
/** Of the client's logger. */
const Level = { info: 1, warn: 2, error: 5 } as const;
const NOON = Date.UTC(2024, 5, 1, 12);

/** What the server has told whoever runs it, such as requests that it dropped. */
const logged: string[] = [];

const machine: Machine = {
  now: () => NOON + clock.now,
  zone: 0,
  random: seededRandom(1),
  after(ms: number, run: () => void) {
    const owner = {};
    clock.once(ms, owner, run);
    return () => clock.clearAll(owner);
  },
  log: text => logged.push(text),
};

let world = new World(machine);
world.switches.isStrict = true;
let site = new Site(world, '/nowhere');
const secondTap = new SecondTap(() => world);
const closedByAnswer = new ClosedByAnswer();
export const cashier = new Cashier();
/** What second taps, lost answers and the server's till have told since it was last asked. */
export function takeGuesses(): string[] {
  const unkept = cashier.takeFaults();
  return [...secondTap.takeFaults(), ...closedByAnswer.takeFaults(), ...(outside.isGuessing ? unkept : [])];
}
afterEach(() => expect(takeGuesses()).toEqual([]));

afterEach(() => expect(clashes, 'the sandbox defines this twice').toEqual([]));

/** Whoever runs another server reads there what each login must tell. */
const forOperators = readFileSync('OPERATING.md', 'utf8');
afterEach(() => {
  const unwritten = [...world.toldAtLogin].filter(name => !forOperators.includes(`\`${name}\``));
  expect(unwritten, 'told at a login, so it belongs into the table of OPERATING.md').toEqual([]);
});

const russian = translator('ru');
/** English texts have words with a capital letter, as in "2_Go"; names of pictures, files and views don’t. */
const ENGLISH = /(?<!\w)(?:\d_)?[A-Z][a-z]+\b(?![/#_])/;
afterEach(() => {
  const people = [...world.players, ...world.neighbours].map(({ name }) => name);
  const names = [...people, ...robotNames];
  const withoutNames = (text: string) => names.reduce((rest, name) => rest.replaceAll(name, ''), text);
  const english = [...world.said].filter(text => ENGLISH.test(withoutNames(russian(text))));
  world.said.clear();
  expect(
    english,
    'the server says this in English to everybody: it needs `say` or a line of serverTexts.ts',
  ).toEqual([]);
});

/**
 * Around the client. A server that isn't reachable takes no new connections. A message travels for `delay` frames, and
 * never arrives while the line `isDead`; while it `isDeaf`, only the server's messages are lost. Code that is being loaded
 * can take its time, too. While it `isGuessing`, each request is tried as a second tap, each dialog that closes as if its
 * answer were lost, and each payment is compared with what the player has read. A server that `hasGate` answers heartbeats
 * ahead of all else. Of the server's messages those wait for `release` that the test calls late, and with them the answers
 * to heartbeats, which come behind what was sent before.
 */
export const outside = {
  get world() {
    return world;
  },
  get site() {
    return site;
  },
  logged,
  isReachable: true,
  delay: 1,
  code: new LateCode(),
  isDead: false,
  isDeaf: false,
  isGuessing: true,
  hasGate: false,
  isLate: undefined as ((id: number) => boolean) | undefined,
  release(): void {
    outside.isLate = undefined;
    for (const deliver of held.splice(0)) deliver();
  },
};
/** Brings each message that is late. */
const held: (() => void)[] = [];
/** Frames. */
const BEHIND_GATE = 3;
const classes = new Map(messageClasses.map(type => [type.id, type]));
let requests: WireMessage[] = [];
/** What the client has told in its log since the last tap: its console is silent here. */
let told: string[] = [];
function forgetHints(): void {
  told = [];
  world.withheld.clear();
}
const { Console } = H5Console;
H5Console.Console = (level, ...values) => {
  if (Object.values<number>(Level).includes(level)) told.push(values.flat().join(' '));
  Console(level, ...values);
};

/** A line to the game server. */
class Line {
  binaryType = 'arraybuffer';
  readyState = 0;
  onopen?: () => void;
  onclose?: () => void;
  onmessage?: (event: { data: ArrayBuffer }) => void;
  private readonly reader = new FrameReader();
  /** The frame in which what was sent last arrives: nothing overtakes it. */
  private lastArrival = 0;
  private readonly connection = world.connect({
    send: block => {
      cashier.hear(block);
      this.carry(() => outside.isDeaf || this.hear(block));
    },
    close: () => this.end(),
  });

  constructor() {
    if (!outside.isReachable) {
      this.close();
      return;
    }
    this.travel(() => {
      this.readyState = 1;
      this.onopen?.();
    });
  }

  send(block: Uint8Array): void {
    const sent = this.reader.read(block);
    for (const { id, body } of sent) {
      const type = classes.get(id);
      if (type) requests.push(new type(body));
    }
    const { taps } = cashier;
    const receive = () => {
      if (!world.connections.has(this.connection)) return;
      if (outside.isGuessing) secondTap.try(this.connection, block);
      cashier.serve(this.connection, sent[0]?.id, taps, () => this.connection.receive(block));
    };
    const isLate = outside.hasGate && sent.some(({ id }) => id !== ReqHeartMsg.id);
    this.carry(() => (isLate ? clock.frameOnce(BEHIND_GATE, {}, receive) : receive()));
  }

  private hear(block: Uint8Array): void {
    const deliver = () => this.onmessage?.({ data: block.slice().buffer });
    const { isLate } = outside;
    const isHeld = (id: number) => isLate?.(id) || id === ResHeartMsg.id;
    if (isLate && new FrameReader().read(block.slice()).some(({ id }) => isHeld(id))) held.push(deliver);
    else if (outside.isGuessing) closedByAnswer.hear(deliver);
    else deliver();
  }

  close(): void {
    this.connection.leave();
    this.end();
  }

  private end(): void {
    if (this.readyState === 3) return;
    this.readyState = 3;
    this.travel(() => this.onclose?.());
  }

  private carry(deliver: () => void): void {
    this.travel(() => outside.isDead || deliver());
  }

  private travel(arrive: () => void): void {
    this.lastArrival = Math.max(this.lastArrival, clock.frame + outside.delay);
    clock.frameOnce(this.lastArrival - clock.frame, {}, arrive);
  }
}

async function fileAt(url: URL): Promise<Uint8Array | undefined> {
  const { status, body } = await site.answer(url);
  return status === 200 ? body : undefined;
}

/**
 * Models take seconds to make, so all processes share them. Not the tables: some of their rows are numbered in the order in
 * which the files that add them were loaded, and the server of this process reads its own.
 */
async function resource(url: URL): Promise<Uint8Array | undefined> {
  if (url.pathname.endsWith('.ss')) return fileAt(url);
  const name = url.pathname.slice(1).replaceAll('/', '+');
  const path = await madeOnce(name, async path => writeFileSync(path, (await fileAt(url)) ?? ''));
  const found = new Uint8Array(readFileSync(path));
  return found.length ? found : undefined;
}

function startOnce(language: Language): void {
  if (running.process) return;
  site.useLanguage(language);
  if (language !== 'en') {
    // The server reads the same tables in this process.
    openTables(language);
    resetTables();
  }
  clock.wallTime = machine.now;
  setRandom(seededRandom(2));
  gameScreen.setScreenSize(720, 1280);
  network.open = () => new Line() as unknown as SocketLike;
  // Files and the login server come from the sandbox, without a network.
  const resources = new Map<string, Uint8Array | undefined>();
  serveFiles(async address => {
    const url = new URL(address, ORIGIN);
    // Only these never change.
    if (!url.pathname.includes('/res/')) return fileAt(url);
    if (!resources.has(url.pathname)) resources.set(url.pathname, await resource(url));
    return resources.get(url.pathname);
  });
  globalThis.fetch = async (address, request) => {
    const isPost = request?.method === 'POST';
    const { status, body } = await site.answer(
      new URL(String(address), ORIGIN),
      isPost,
      String(request?.body ?? ''),
    );
    return new Response(body.slice(), { status });
  };
  decoders.image = async (bytes, url) => {
    const [, width = 1, height = 1] =
      /width="(\d+)" height="(\d+)"/.exec(new TextDecoder().decode(bytes)) ?? [];
    return { url, width: Number(width), height: Number(height), pixels: undefined };
  };
  hostPage.cfg = clientSettings(language);
  tellAccount(hostPage.cfg.siaParam, () => GameConfig.uid);
  hostPage.PROTO = pageTables(language);
  startClient();
}

/** One who plays without a browser. */
export class Player extends Hand {
  /** What the server knows of the player. */
  get record() {
    const [connection] = [...world.connections].filter(one => one.player);
    return connection.player!;
  }

  async wait(ms: number): Promise<void> {
    for (let passed = 0; passed < ms; passed += FRAME) {
      clock.step(FRAME);
      await outside.code.breathe();
    }
  }

  protected override hints(): readonly string[] {
    const withheld = [...world.withheld].map(what => `The strict server hasn’t told ${what}.`);
    return [...logged, ...new Set(told), ...withheld];
  }

  override tap(what: string | DisplayNode): Promise<void> {
    forgetHints();
    return super.tap(what);
  }

  /** Presses a button of the page /sandbox, and lets the client learn the server's time. */
  async press(title: string): Promise<void> {
    if (!press(world, title)) throw new Error(`The sandbox has no button "${title}"`);
    await this.askTime();
  }

  /** The line to the server breaks. */
  loseConnection(): void {
    for (const connection of [...world.connections]) connection.close();
  }

  /** The server stops, and starts again with what it has written down. */
  restartServer(): void {
    this.loseConnection();
    world.saveNow();
    const saved = JSON.stringify(world.players, toText);
    const { switches } = world;
    world = new World(machine, { ...inMemory, load: () => JSON.parse(saved, fromText) });
    Object.assign(world.switches, switches);
    site = Object.assign(new Site(world, '/nowhere'), { language: site.language });
  }

  /** Taps or does what asks for something. The server does it, and its answer is lost with the connection. */
  async loseAnswerTo(what: string | (() => Promise<void>)): Promise<void> {
    outside.delay = 10;
    await (typeof what === 'string' ? this.tap(what) : what());
    await this.wait(500);
    outside.isDead = true;
    await this.wait(1000);
    this.loseConnection();
    Object.assign(outside, { isDead: false, delay: 1 });
  }

  /** Puts things into the player's hands, as tables write them: "-1,700;1500460001,3". */
  async receive(goods: Goods): Promise<void> {
    world.act(this.record, turn => stock(turn, goods));
    await this.wait(100);
  }

  /** Lets the rewards of activities and passes wait for him that he has taken. */
  async untakeRewards(): Promise<void> {
    const { activityCounts: counts, secretOrders: passes } = this.record.kept as {
      activityCounts: Record<string, number>;
      secretOrders: Record<string, { normal: number[] }>;
    };
    for (const name of Object.keys(counts)) if (name !== 'first day') delete counts[name];
    for (const pass of Object.values(passes)) pass.normal = [];
    await this.receive('');
  }

  /** Until the server has answered what the client asks after a login: then all that is open is shown anew. */
  settle(): Promise<void> {
    return this.wait(4000);
  }

  /** Opens a page by its number, as links do. */
  async open(page: PageType, args?: PageArgsVO | null): Promise<void> {
    forgetHints();
    services.sendUIMsg(UIMsgType.openPage, page, args);
    await this.wait(500);
  }

  /** The requests of a class since somebody last asked for them. */
  sent<M extends WireMessage>(type: MessageClass<M>): M[] {
    const found = requests.filter((request): request is M => request._id === type.id);
    requests = requests.filter(request => request._id !== type.id);
    return found;
  }
}

/** Forgets all players and starts the luck anew, so that what follows doesn't depend on the tests before it. */
export function startAfresh(): void {
  world.startAfresh();
  machine.random = seededRandom(1);
  setRandom(seededRandom(2));
}

/** Shows the login screen to an account. Whoever played before logs out. */
export async function visit(account = 'anna', language: Language = 'en'): Promise<Player> {
  begin(account, language, false);
  const player = new Player();
  await player.until(() => GameConfig.Server && !services.uiSystem.maskUIisShow, 'the login screen');
  return player;
}

function begin(account: string, language: Language, startsItself: boolean): void {
  requests = [];
  storage.store.setItem('uid', account);
  GameConfig.uid = account;
  cfg.userSkipServer = startsItself ? 1 : 0;
  if (running.process) running.process.connectSystem.back2Login();
  else startOnce(language);
}

/**
 * Plays with an account, which is new if nobody has played it before. Whoever played before logs out. Without
 * `tutorial` new players go their own way.
 */
export async function play({
  account = 'anna',
  language = 'en' as Language,
  tutorial = false,
} = {}): Promise<Player> {
  const player = new Player();
  world.switches.tutorial = tutorial;
  begin(account, language, true);
  await player.until(() => GameUtils.inGaming && !services.loginScreen.current, 'the main page');
  await player.wait(500);
  return player;
}
