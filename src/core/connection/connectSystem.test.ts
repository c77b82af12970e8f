/*
 * Plays a whole server against the connection system, with sockets kept in memory and a clock that
 * moves only when a test steps it. `beforeEach` puts a `FakeSocket` behind `network.open`, so one
 * entry in `sockets` is one attempt to connect, and `socket()` is the latest. A test feeds
 * messages with `answer`, breaks the line with `fail`, lets time pass with `run`, then looks at
 * `news` for what went out and at `told` and `question` for what the player got. `connect` stops
 * where the socket opens, `enterGame` goes on through the login. Reading `news` empties it, so the
 * order of the looks matters.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { frameOf } from '../../../sandbox/game/frames';
import { givenClient } from '../../../test/given';
import { ByteBuffer } from '../../framework/byteBuffer';
import type { SocketLike } from '../../framework/gdSocket';
import { H5Console } from '../../framework/h5Console';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { MsgRegPool } from '../../framework/msgRegPool';
import { seededRandom, setRandom } from '../../framework/random';
import { services } from '../../framework/services';
import { UIMsgType } from '../../framework/uiMsgType';
import { GameUtils } from '../../framework/utils/gameUtils';
import { clock } from '../../platform/clock';
import { device } from '../../platform/device';
import { stage } from '../../platform/node';
import { ReqHeartMsg, ReqQuitMsg, ResHeartMsg } from '../../protocol/connection';
import { ReqGodSlotUpgradeMsg } from '../../protocol/godEquip';
import { ConditionGod, ReqStarUpMsg } from '../../protocol/gods';
import { ResLoginAllValueItemsMsg } from '../../protocol/items';
import {
  CharacterInfo,
  ReqCreateCharacterMsg,
  ReqLoadFinishMsg,
  ReqLoginMsg,
  ReqSelectCharacterMsg,
  ResCharacterInfosMsg,
  ResCreateFailedMsg,
  ResLoginFailedMsg,
  ResLoginSuccessMsg,
} from '../../protocol/login';
import {
  ClientRoleParam,
  ReqSetClientRoleParamMsg,
  ResClientRoleParamsMsg,
  ResGoldChangeMsg,
  ResMyPlayerInfoMsg,
  ResSetClientRoleParamStatusMsg,
} from '../../protocol/player';
import { ReqAllRedPointInfoMsg } from '../../protocol/redPoint';
import { ReqBuyItemMsg, ReqShopInfoMsg, ResBuySuccessMsg, ResShopInfoMsg } from '../../protocol/shop';
import { ReqTopReportMsg, ResTopReportMsg } from '../../protocol/topArena';
import type { WireMessage } from '../../protocol/wire';
import { ReqSglZoneEndRecordMsg } from '../../protocol/zoneFight';
import { GameConfig } from '../gameConfig';
import { askForAll, askServer, hasTold, orders } from '../orders';
import { ServerData, type ServerEntry } from '../serverData';
import { ConnectSystem } from './connectSystem';
import { MessageRegPool } from './messageRegPool';
import { network } from './network';

/**
 * Keeps what the client sends as decoded messages instead of bytes, so tests compare fields while
 * the real writing and reading of frames still runs. `open`, `fail` and `answer` call the client's
 * handlers directly and throw if it has not set them, or has taken them off.
 */
class FakeSocket implements SocketLike {
  binaryType: BinaryType = 'blob';
  readyState: SocketLike['readyState'] = 0;
  onopen: SocketLike['onopen'] = null;
  onclose: SocketLike['onclose'] = null;
  onerror: SocketLike['onerror'] = null;
  onmessage: SocketLike['onmessage'] = null;
  readonly sent: WireMessage[] = [];

  constructor(readonly url: string) {}

  send(frame: unknown): void {
    const buffer = new ByteBuffer(frame as Uint8Array);
    // Reading starts behind the first four bytes, with the message's id. The pool gives a message
    // for that id, which then reads its own fields from where the buffer stands, so the order of
    // these steps is fixed.
    buffer.position = 4;
    const message = MsgRegPool.Instance.getMessage(buffer.R4B()) as WireMessage;
    message.read(buffer);
    this.sent.push(message);
  }
  close(): void {
    // 3 is the closed state of a WebSocket. `onclose` is not called here, so a close by the client
    // itself is not heard as a loss; a loss is what `fail` plays.
    this.readyState = 3;
  }
  open(): void {
    // 1 is the open state. It is set before the handler runs, because the client may send its
    // login from within `onopen` and would otherwise find a socket that is still connecting.
    this.readyState = 1;
    this.onopen!.call(this as never, new Event('open'));
  }
  fail(): void {
    this.onclose!.call(this as never, new Event('close') as CloseEvent);
  }
  answer(...messages: WireMessage[]): void {
    for (const message of messages) {
      // The copy made by `slice()` has a buffer that holds this frame and nothing else. Messages
      // are delivered one by one and synchronously, so all that the client does at once on the
      // first has happened before the second arrives. The handler is looked up anew for each of
      // them.
      this.onmessage!.call(this as never, { data: frameOf(message).slice().buffer } as MessageEvent);
    }
  }
  /** The classes of what was sent since the last look. */
  get news(): string[] {
    // `splice(0)` empties `sent`, which is why a bare `socket().news;` in a test throws away what
    // has gone out so far, and why `sent[0]` has to be looked at before `news`.
    return this.sent.splice(0).map(message => message.constructor.name);
  }
}

const server = { id: 5, mainId: 1, ip: 'game.example', port: 99 } as ServerEntry;
let sockets: FakeSocket[];
let system: ConnectSystem;
/** Tells the page of the network. */
let wires: EventTarget;
/** What the player sees and the rest of the client hears. */
let told: unknown[];
/**
 * The settings of the dialog opened last. Tests press its buttons by calling the callbacks in it,
 * and set it back to undefined when they want to see whether another one comes.
 */
let question: Parameters<typeof services.openDialog>[1] | undefined;
const socket = () => sockets.at(-1)!;

beforeAll(() => {
  MessageRegPool.Instance;
});
beforeEach(() => {
  givenClient();
  clock.reset();
  sockets = [];
  told = [];
  question = undefined;
  // `system` is still the one of the test before, or undefined before the first test. Its
  // listeners on the stage have to go now, since the variable gets a new system at the end of this
  // set-up and the old one would go on reacting.
  stage.offOwner(system);
  MsgDispatcher.Instance.removeListener(Message.SEND_NET_DATA);
  MsgDispatcher.Instance.removeAllListener();
  network.open = url => {
    // The socket does not open by itself. It stays in state 0 until the test calls `open`, so a
    // test can also play a server that never takes the connection.
    sockets.push(new FakeSocket(url));
    return socket();
  };
  services.loadGame = async () => {};
  services.modalWait = () => {};
  services.sendUIMsg = () => {};
  services.showPrompt = (...prompt) => told.push(prompt);
  services.openDialog = (_type: unknown, settings: unknown) => {
    question = settings as typeof question;
  };
  services.uiSystem = { isOnResult: false } as typeof services.uiSystem;
  services.loginScreen = { current: null, open: (...flags) => told.push(['login', ...flags]) };
  for (const event of [Message.SOCKET_CLOSED, Message.RECONNECT_SOCKET, Message.CHANGE_ACCOUNT]) {
    MsgDispatcher.Instance.removeListnerAll(event);
    MsgDispatcher.Instance.addListener(event, null, () => told.push(event));
  }
  // Several tests change these settings, so they are put back here before the next system is
  // built. `TRY_RECONNECT_CNT: 3` is behind the socket counts below: one first connection and
  // three more attempts make four.
  Object.assign(GameConfig, {
    heartBeatTimeout: 30,
    heartBeatPauseTime: 0,
    TRY_RECONNECT_CNT: 3,
    uid: 'Ann',
  });
  GameConfig.Server = new ServerData(server);
  // A dot lands in `told` as a bare number and a prompt as an array of its arguments. In the
  // expected lists 1130 is therefore a dot, while `[12, []]` is a prompt. Events, dots and prompts
  // share one array so that their order can be checked, too.
  vi.spyOn(GameUtils, 'sendGuidDot2Back').mockImplementation(dot => told.push(dot));
  vi.spyOn(H5Console, 'error').mockClear();
  wires = new EventTarget();
  // The listener function needs its own target as `this`, hence the `bind`. The stub has to be in
  // place before the system is built, so that whatever the constructor listens to on the global
  // arrives at `wires`, where tests dispatch `offline` and `online`.
  vi.stubGlobal('addEventListener', wires.addEventListener.bind(wires));
  system = new ConnectSystem();
});
afterEach(() => {
  // Errors are only recorded by the spy, so a test may provoke them. Those whose first argument
  // contains "can't be" are the exception: one of them fails the test, even if all its own checks
  // have passed.
  const mistakes = vi.mocked(H5Console.error).mock.calls.filter(([what]) => /can't be/.test(String(what)));
  expect(mistakes, 'states that can’t follow').toEqual([]);
});

/**
 * Gives back the array and not a copy, so a test sees answers that come after this function has
 * returned. An answer without a message is kept as undefined, which is what an account without a
 * role gets.
 */
async function connect() {
  const answers: unknown[] = [];
  system.connectGameServer(null, answer => answers.push(answer?.constructor.name));
  // Gives the microtask queue a turn, for `loadGame` is asynchronous. Without it there may be no
  // socket yet, and `socket().open()` would fail on undefined.
  await Promise.resolve();
  socket().open();
  return answers;
}

/**
 * Two roles with different ids, so that a test can see that the first, 7n, is the one selected.
 */
const role = new ResCharacterInfosMsg({
  characters: [new CharacterInfo({ playerId: 7n }), new CharacterInfo({ playerId: 8n })],
});

/** What the server answers to a login. A parameter and a heartbeat follow the record. */
const login = () => [
  role,
  new ResLoginSuccessMsg({ mapId: 3 }),
  new ResHeartMsg(),
  new ResMyPlayerInfoMsg(),
  new ResSetClientRoleParamStatusMsg({ key: ReqHeartMsg.id }),
  new ResHeartMsg(),
];

/**
 * Leaves the requests of the login in `sent`. Tests that count or compare what goes out afterwards
 * first read `news` or set the length of `sent` to 0.
 */
async function enterGame() {
  const answers = await connect();
  socket().answer(...login());
  return answers;
}

/**
 * Steps of 100 ms, so `run(2.9)` is 29 steps and `run(0.1)` is one. It never awaits, so timers
 * fire while it runs but callbacks of promises do not.
 */
const run = (seconds: number) => {
  for (let i = 0; i < seconds * 10; i++) clock.step(100);
};

describe('logging in', () => {
  it('selects the first role, then asks for its record', async () => {
    const answers = await connect();
    expect(socket().url).toBe('ws://game.example:99');
    expect(socket().sent[0]).toMatchObject({ serverId: 1, origSvrId: 5, name: 'Ann' });
    expect(socket().news).toEqual([ReqLoginMsg.name]);

    socket().answer(role);
    expect(socket().sent[0]).toMatchObject({ relogin: 0, playerId: 7n });
    expect(socket().news).toEqual([ReqSelectCharacterMsg.name]);

    socket().answer(new ResLoginSuccessMsg({ mapId: 3 }));
    // The heartbeat goes out first, then the word that loading has finished. The caller has no
    // answer at this point: the success alone does not end a login, only the player's record does,
    // as the empty `answers` below shows.
    expect(socket().news).toEqual([ReqHeartMsg.name, ReqLoadFinishMsg.name]);
    // From here on `serverID` is the main id 1, no longer the entry's own 5. A later login still
    // has to name 5 as its origin, which the test of a returning connection checks.
    expect(GameConfig.Server!.serverID).toBe(1);
    expect(answers).toEqual([]);

    socket().answer(new ResMyPlayerInfoMsg());
    expect(answers).toEqual([ResMyPlayerInfoMsg.name]);
    expect(told).toEqual([]);
  });

  it('makes a role for an account without one, however often the connection breaks', async () => {
    const answers = await connect();
    socket().answer(new ResCharacterInfosMsg());
    expect(answers).toEqual([undefined]);
    // This request goes out on the first socket and is lost with it. The system has to remember
    // it, log in again on the next socket and repeat it once the server has told again that there
    // are no roles; the test does not call `reqCreateCharacter` a second time.
    system.reqCreateCharacter(() => told.push('made'));
    socket().fail();
    run(2);
    socket().open();
    socket().answer(new ResCharacterInfosMsg());
    expect(socket().news).toEqual([ReqLoginMsg.name, ReqCreateCharacterMsg.name]);
    socket().answer(new ResLoginSuccessMsg(), new ResMyPlayerInfoMsg());
    expect(told).toEqual([Message.SOCKET_CLOSED, 1130, 'made']);
  });

  it('tells why the server refuses', async () => {
    const answers = await connect();
    socket().answer(new ResLoginFailedMsg({ reason: 12 }));
    // With this flag the limits are told at half their size: 5 and 12 become '2.5' and '6', as
    // strings and without rounding. Only reason 30 brings them; reason 12 is told with no values
    // at all.
    GameConfig.IS_CJK_LANGUAGE = true;
    services.limits = { minCharLen: 5, maxCharLen: 12, rechargeButtonCd: 0 };
    system.ResLoginResult(new ResCreateFailedMsg({ reason: 30 }));
    system.ResLoginResult(new ResLoginFailedMsg({ reason: 30 }));
    expect(told).toEqual([
      [12, []],
      [30, ['2.5', '6']],
      [30, ['2.5', '6']],
    ]);
    expect(answers).toEqual([ResLoginFailedMsg.name, ResCreateFailedMsg.name, ResLoginFailedMsg.name]);
  });
});

describe('a login that is not answered', () => {
  // How far an attempt gets before the server falls silent. The keys become the names of the
  // tests, the values are what is answered on every attempt.
  const stages = {
    'at all': [],
    'after the roles': [role],
    'after its success': [role, new ResLoginSuccessMsg()],
  };

  it.each(Object.entries(stages))('%s is tried again, then the player is asked', async (_, replies) => {
    await connect();
    for (let attempt = 0; attempt < 3; attempt++) {
      socket().answer(...replies);
      // Ten seconds for the step that is not answered and about two until the next socket make
      // twelve, so thirteen are enough for exactly one new attempt. After the loop there are four
      // sockets, and the eleven seconds below use up the last one's ten.
      run(13);
      expect([sockets.length, question]).toEqual([attempt + 2, undefined]);
      socket().open();
    }
    run(11);
    expect(question).toBeDefined();
  });

  it('not even by a socket that opens is given up as soon', async () => {
    system.connectGameServer(null, () => {});
    await Promise.resolve();
    // An attempt on a socket that never opens takes ten seconds and the pause behind it two. Three
    // of them end at 36, so at 45 the fourth has one second left, and at 47 the question stands.
    // The 30 seconds after that bring no fifth loss, because now the player has to decide.
    run(12 * 3 + 9);
    expect([sockets.length, question]).toEqual([4, undefined]);
    run(2);
    expect(question).toBeDefined();
    run(30);
    expect(told).toEqual(Array(4).fill(Message.SOCKET_CLOSED));
  });

  // 27 seconds pass in all, yet the first socket stays. The ten seconds therefore count from the
  // last step that was answered and not from the start of the login.
  it('may take a slow line ten seconds for each of its steps', async () => {
    await connect();
    run(9);
    socket().answer(role);
    run(9);
    socket().answer(new ResLoginSuccessMsg());
    run(9);
    expect(sockets).toHaveLength(1);
  });

  it('keeps a returning player covered and his requests back; an answer gives all attempts anew', async () => {
    await enterGame();
    let isCovered = false;
    services.modalWait = on => {
      isCovered = on;
    };
    // Five losses are more than the three attempts allowed. The question stays away only because a
    // completed login sets the count back; if it did not, the dialog would appear within this
    // loop.
    for (let loss = 0; loss < 5; loss++) {
      socket().fail();
      run(2);
      socket().open();
      // Sent before the login is answered, so it has to wait. `news` shows nothing but the login's
      // own requests until the success arrives, and then this one goes out last.
      MsgDispatcher.Instance.sendNetData(new ReqAllRedPointInfoMsg());
      socket().answer(role);
      expect([isCovered, socket().news]).toEqual([true, [ReqLoginMsg.name, ReqSelectCharacterMsg.name]]);
      socket().answer(new ResLoginSuccessMsg());
      expect(socket().news.at(-1)).toBe(ReqAllRedPointInfoMsg.name);
      socket().answer(new ResHeartMsg(), new ResMyPlayerInfoMsg(), new ResHeartMsg());
      expect(isCovered).toBe(true);
      // The record and the heartbeats before this one do not lift the cover. It takes the answer
      // to a heartbeat sent after the record, since only then has the server told everything that
      // belongs to the login.
      socket().answer(new ResHeartMsg());
      expect([isCovered, question]).toEqual([false, undefined]);
    }
  });

  it('is not one that waits for the player to make a role', async () => {
    await connect();
    socket().answer(new ResCharacterInfosMsg());
    // A minute is six times what a step of the login may take. The empty list of roles has been an
    // answer, and what is awaited now comes from the player, so no limit runs.
    run(60);
    expect(sockets).toHaveLength(1);
  });
});

describe('a payment', () => {
  const send = (message: WireMessage) => MsgDispatcher.Instance.sendNetData(message);
  const buy = (shopId = 1) => send(new ReqBuyItemMsg({ shopId, num: 1 }));

  const heard: string[] = [];
  // Without an `owner` each call makes a new object, so two such purchases never count as made by
  // the same one. Tests about leaving or tapping again pass their own owner.
  const purchase = (shopId: number, who: string, owner = {}) =>
    askServer(owner, new ReqBuyItemMsg({ shopId, num: 1 }), ResBuySuccessMsg, ({ itemId }) =>
      heard.push(`${who} ${itemId}`),
    );
  const answerTo = (itemId: bigint) => new ResBuySuccessMsg({ itemId });
  beforeEach(() => {
    heard.length = 0;
  });

  const purchases = () => socket().news.filter(name => name === ReqBuyItemMsg.name).length;

  it('is made once until the server has handled it; all else goes out beside it', async () => {
    await enterGame();
    socket().news;
    for (const _tap of [1, 2]) {
      buy();
      buy(2);
      send(new ReqShopInfoMsg());
    }
    // A purchase travels between two others: a parameter in front, which the server keeps and
    // which tells after a loss how far it got, and a heartbeat behind, whose answer says that the
    // purchase has been handled. The second tap adds no purchase, while the question about the
    // shop goes out both times.
    const purchase = [ReqSetClientRoleParamMsg.name, ReqBuyItemMsg.name, ReqHeartMsg.name];
    const question = ReqShopInfoMsg.name;
    expect(socket().news).toEqual([...purchase, ...purchase, question, question]);
  });

  it('for another amount waits for the first, which may change what more of it costs', async () => {
    await enterGame();
    const strengthen = (slotId: number, level: number) =>
      send(new ReqGodSlotUpgradeMsg({ godId: 1n, slotId, level }));
    const sent = () =>
      socket()
        .sent.splice(0)
        .filter(message => message instanceof ReqGodSlotUpgradeMsg);
    strengthen(1, 1);
    // Same god and same slot as the line above, so it counts as the same purchase although the
    // level differs, and it is not sent. Slot 2 is another one and goes out beside it. One
    // answered heartbeat frees slot 1 again.
    strengthen(1, 5);
    strengthen(2, 5);
    expect(sent().map(({ slotId, level }) => [slotId, level])).toEqual([
      [1, 1],
      [2, 5],
    ]);
    socket().answer(new ResHeartMsg());
    strengthen(1, 5);
    expect(sent()).toHaveLength(1);
  });

  it('with other heroes to use up is the same one, too', async () => {
    await enterGame();
    for (const [godId, used] of [
      [1n, 7n],
      [1n, 8n],
      [2n, 8n],
    ])
      send(new ReqStarUpMsg({ godId, conditionGods: [new ConditionGod({ type: 4, godIds: [used] })] }));
    const sent = socket().sent.filter(message => message instanceof ReqStarUpMsg);
    expect(sent.map(({ godId, conditionGods }) => [godId, conditionGods[0].godIds])).toEqual([
      [1n, [7n]],
      [2n, [8n]],
    ]);
  });

  it('can be made again when the server has answered the heartbeat that followed it, and not an earlier one', async () => {
    await enterGame();
    // After six seconds a regular heartbeat is out and unanswered. Replies carry nothing that says
    // which heartbeat they belong to, so they have to be counted off in order: the first one below
    // belongs to this heartbeat, and only the second frees the purchase.
    run(6);
    buy();
    socket().news;
    socket().answer(new ResHeartMsg());
    buy();
    expect(purchases()).toBe(0);
    socket().answer(new ResHeartMsg());
    buy();
    expect(purchases()).toBe(1);
  });

  it('can be made again on a server that answers no heartbeats', async () => {
    GameConfig.heartBeatTimeout = 0;
    await enterGame();
    buy();
    // With `heartBeatTimeout` 0 no reply will ever free the purchase, so time has to do it. `news`
    // has not been read before, so the 2 below covers both purchases.
    run(30);
    buy();
    expect(purchases()).toBe(2);
  });

  it('that was sent on a line that has died in silence has another soon, if the player taps again', async () => {
    await enterGame();
    buy();
    run(5);
    // The tap at 5 seconds still leaves one socket at 7, but the tap at 7 has brought a second by
    // 9. That is long before the 30 seconds of silence after which the line would be given up
    // without any tap.
    buy();
    run(2);
    expect(sockets).toHaveLength(1);
    buy();
    run(2);
    expect(sockets).toHaveLength(2);
  });

  it('that was lost with the connection can be made again on the next, where it waits for the login', async () => {
    await enterGame();
    buy();
    socket().fail();
    buy();
    run(2);
    socket().open();
    // Both taps come before the login is answered, and together they make one purchase, sent after
    // the success. The count covers the new socket only, because every `FakeSocket` has its own
    // `sent`.
    for (const _tap of [1, 2]) buy();
    socket().answer(role, new ResLoginSuccessMsg());
    expect(purchases()).toBe(1);
  });

  // `reached` picks, counted from the end, the last parameter that the server has kept: -1 is the
  // one in front of the second purchase, -2 the one in front of the first. Without `reached` the
  // server tells of no parameter. A purchase is lost only if the kept parameter proves it, but
  // shop 3 is lost in all cases, because it was ordered while there was no line.
  it.each([
    { what: 'has reached the server', reached: -1, lost: [3] },
    { what: 'has not', reached: -2, lost: [2, 3] },
    { what: 'has or has not, nobody knows where parameters aren’t kept', lost: [3] },
    { what: 'has or has not, nobody knows where they are kept late', reached: -4, lost: [3] },
  ])('whose answer was lost $what', async ({ reached, lost }) => {
    await enterGame();
    for (const shopId of [1, 2]) buy(shopId);
    const parameters = socket().sent.filter(message => message instanceof ReqSetClientRoleParamMsg);
    const late = new ClientRoleParam({ key: ReqHeartMsg.id, value: '0' });
    const last = reached && [late, ...parameters].at(reached);
    socket().fail();
    buy(3);
    run(2);
    socket().open();
    const params = last ? [new ClientRoleParam(last)] : [];
    // The slice leaves out the status of the parameter and the last heartbeat. With those the
    // login would go on, but the test has to look at the list while the purchases are still open.
    socket().answer(...login().slice(0, 4), new ResClientRoleParamsMsg({ params }));
    const shopsOf = (sent: typeof orders.unanswered) =>
      sent.map(({ message }) => (message as ReqBuyItemMsg).shopId);
    expect(shopsOf(orders.unanswered)).toEqual([3, 1, 2]);
    expect(shopsOf(orders.unanswered.filter(({ isLost }) => isLost)).sort()).toEqual(lost);
    // The new tap takes the lost purchase off the list. Shops 1 and 2 stay there, also where 2
    // counts as lost, since nobody has tapped them again.
    buy(3);
    expect(shopsOf(orders.unanswered)).toEqual([1, 2]);
  });

  it('is all that a server gets which refuses parameters', async () => {
    await enterGame();
    socket().answer(new ResSetClientRoleParamStatusMsg({ key: ReqHeartMsg.id, status: 1 }));
    socket().news;
    buy();
    expect(socket().news).toEqual([ReqBuyItemMsg.name, ReqHeartMsg.name]);
  });

  it('is answered to the one who has made it, though others are on their way and some are refused', async () => {
    await enterGame();
    for (const [shopId, who] of [
      [1, 'bread'],
      [1, 'a second tap'],
      [2, 'sold out'],
      [3, 'map'],
    ] as const)
      purchase(shopId, who);
    // Read in pairs. The first heartbeat closes shop 1 after its answer, the second closes shop 2,
    // which had none, and so the next answer goes to shop 3. Without the second heartbeat it would
    // look like the answer for shop 2.
    socket().answer(answerTo(1n), new ResHeartMsg(), new ResHeartMsg(), answerTo(3n), new ResHeartMsg());
    expect(heard).toEqual(['bread 1', 'map 3']);
  });

  it('is answered to nobody when he has left, unless he comes back and taps again', async () => {
    await enterGame();
    const [shop, market] = [{}, {}];
    purchase(1, 'bread', shop);
    purchase(2, 'salt', market);
    purchase(3, 'map');
    for (const owner of [shop, market]) orders.leave(owner);
    // The purchase of the same thing is still under way, so this tap sends nothing new but takes
    // over its answer. `shop` does not come back, and the answer with id 1 reaches nobody.
    purchase(2, 'salt again', market);
    for (const id of [1n, 2n, 3n]) socket().answer(answerTo(id), new ResHeartMsg());
    expect(heard).toEqual(['salt again 2', 'map 3']);
  });

  it('is answered to the tap that has made it, and not to one for another amount meanwhile', async () => {
    await enterGame();
    const shop = {};
    // Unlike a second tap for the same amount, the tap for 10 does not take over the answer: it
    // was never sent, and the caller would believe that 10 had been bought.
    for (const num of [1, 10])
      askServer(shop, new ReqBuyItemMsg({ shopId: 1, num }), ResBuySuccessMsg, () =>
        heard.push(`${num} bought`),
      );
    socket().answer(answerTo(1n), new ResHeartMsg());
    expect(heard).toEqual(['1 bought']);
  });

  it('that waited for the login changes what the login has told, and not the other way round', async () => {
    await enterGame();
    socket().fail();
    run(2);
    socket().open();
    buy();
    socket().answer(role, new ResLoginSuccessMsg());
    const heard: string[] = [];
    for (const type of [ResMyPlayerInfoMsg, ResLoginAllValueItemsMsg, ResGoldChangeMsg])
      MsgDispatcher.Instance.addNetListen(null, () => heard.push(type.name), type);
    socket().answer(new ResMyPlayerInfoMsg(), new ResLoginAllValueItemsMsg(), new ResGoldChangeMsg());
    // Gives messages that are spread over time a chance to be heard. Only their order counts: the
    // gold that the purchase changed must come after the record and the items of the login, or the
    // login's older numbers would replace it.
    run(1);
    expect(heard).toEqual([ResMyPlayerInfoMsg.name, ResLoginAllValueItemsMsg.name, ResGoldChangeMsg.name]);
  });
});

// Here an answered heartbeat proves nothing about the server, because the gate replies before the
// server has handled anything. The status of a parameter does come from the server, so once one
// has been answered, parameters take over the part that heartbeats play elsewhere.
describe('behind a gate that answers heartbeats ahead of the server', () => {
  const heard: string[] = [];
  const purchase = (shopId: number, who: string) =>
    askServer({}, new ReqBuyItemMsg({ shopId, num: 1 }), ResBuySuccessMsg, () => heard.push(who));
  const early = () => [role, new ResLoginSuccessMsg(), new ResHeartMsg()];
  /** The answers to the parameters that the client has sent since the last look. */
  const kept = () => {
    // Empties `sent` like `news` does, so the other messages of that time are gone, too. The
    // statuses carry the keys in the order of sending, and tests hand them back one by one.
    const parameters = socket()
      .sent.splice(0)
      .filter(message => message instanceof ReqSetClientRoleParamMsg);
    return parameters.map(({ key }) => new ResSetClientRoleParamStatusMsg({ key }));
  };
  beforeEach(async () => {
    heard.length = 0;
    await connect();
    socket().answer(...early(), new ResMyPlayerInfoMsg(), new ResHeartMsg());
  });

  it('a payment is answered to who has made it, and who was refused hears nobody else’s answer', () => {
    socket().answer(...kept());
    purchase(1, 'refused');
    purchase(2, 'bread');
    socket().answer(new ResHeartMsg(), new ResHeartMsg());
    // Two parameters belong to each purchase, one in front and one behind. The first pair comes
    // back with no answer in between, which ends 'refused'. The first success falls between the
    // second pair and goes to 'bread'; the other comes after its end and is heard by nobody,
    // though the heartbeats were answered long before.
    const [ahead, behind, ...second] = kept();
    socket().answer(ahead, behind, second[0], new ResBuySuccessMsg(), second[1], new ResBuySuccessMsg());
    run(1);
    expect(heard).toEqual(['bread']);
  });

  it('a lost connection has come back when the server has told all', () => {
    socket().answer(...kept());
    socket().fail();
    run(2);
    socket().open();
    socket().answer(...early(), new ResMyPlayerInfoMsg(), new ResHeartMsg(), new ResHeartMsg());
    expect(told).toEqual([Message.SOCKET_CLOSED]);
    // Three heartbeats have been answered by now without an effect. The event waits for the
    // statuses of the parameters sent on the new line.
    socket().answer(...kept());
    expect(told).toEqual([Message.SOCKET_CLOSED, Message.RECONNECT_SOCKET]);
  });

  it('the answer to a payment comes at once', () => {
    socket().answer(...kept());
    purchase(1, 'bread');
    socket().answer(new ResHeartMsg(), new ResBuySuccessMsg(), ...kept());
    expect(heard).toEqual(['bread']);
  });

  it('another server may have no gate, and keep no parameters', async () => {
    socket().answer(...kept());
    // What was learned about the gate must not outlive the connection to that server. The next one
    // never answers a parameter, so if the system went on waiting for one, 'refused' would stay
    // open and take the answer meant for 'bread'.
    system.back2Login();
    await connect();
    socket().answer(...early(), new ResMyPlayerInfoMsg(), new ResHeartMsg());
    purchase(1, 'refused');
    socket().answer(new ResHeartMsg());
    purchase(1, 'bread');
    socket().answer(new ResBuySuccessMsg(), new ResHeartMsg());
    expect(heard).toEqual(['bread']);
  });

  it('heartbeats must do if the server keeps no parameters', () => {
    purchase(1, 'refused');
    socket().answer(new ResHeartMsg());
    purchase(2, 'bread');
    socket().answer(new ResBuySuccessMsg(), new ResHeartMsg());
    expect(heard).toEqual(['bread']);
  });
});

it('hands the answer that names nothing to who has asked for it, also after a question that the server passed over', async () => {
  await enterGame();
  const heard: string[] = [];
  for (const reportId of ['passed over', 'told', 'told next'])
    askServer(heard, new ReqTopReportMsg({ reportId }), ResTopReportMsg, () => heard.push(reportId));
  // One heartbeat ends each round. The first round has no report, so 'passed over' is closed
  // without an answer and the reports of the next two rounds find their own askers.
  for (const answers of [0, 1, 1])
    socket().answer(...Array.from({ length: answers }, () => new ResTopReportMsg()), new ResHeartMsg());
  expect(heard).toEqual(['told', 'told next']);
});

it('hands the first answer to who has asked the same again, and the second to nobody: he may have left by then', async () => {
  await enterGame();
  const heard: string[] = [];
  for (const [reportId, tap] of [
    ['1', 'first'],
    ['1', 'second'],
    ['2', 'other'],
  ])
    askServer(heard, new ReqTopReportMsg({ reportId }), ResTopReportMsg, () => heard.push(tap));
  // Both taps ask the same and both are sent, so the server answers twice. The first answer goes
  // to the later tap, the second is used up without being heard, and the third reaches 'other'. If
  // the second were not counted, 'other' would get a report that isn't his.
  const heardSoFar = [1, 2, 3].map(() => {
    socket().answer(new ResTopReportMsg(), new ResHeartMsg());
    return heard.join();
  });
  expect(heardSoFar).toEqual(['second', 'second', 'second,other']);
});

it('hands an answer also to who has asked the same again behind something else: he has come back to it', async () => {
  await enterGame();
  const heard: string[] = [];
  // The same question as the first, but with another one between them. It counts on its own here,
  // so all three answers are heard in the order of asking.
  for (const reportId of ['1', '2', '1'])
    askServer(heard, new ReqTopReportMsg({ reportId }), ResTopReportMsg, () => heard.push(reportId));
  socket().answer(new ResTopReportMsg(), new ResTopReportMsg(), new ResTopReportMsg(), new ResHeartMsg());
  expect(heard).toEqual(['1', '2', '1']);
});

it('hands an answer to the last who asked on a server without heartbeats, which never says that it has passed one over', async () => {
  GameConfig.heartBeatTimeout = 0;
  await enterGame();
  const heard: string[] = [];
  for (const reportId of ['passed over', 'told'])
    askServer(heard, new ReqTopReportMsg({ reportId }), ResTopReportMsg, () => heard.push(reportId));
  socket().answer(new ResTopReportMsg());
  expect(heard).toEqual(['told']);
});

describe('an answer in two messages', () => {
  const heard: string[] = [];
  const ask = (request: WireMessage, who: string) =>
    askForAll(heard, request, [ResTopReportMsg, ResShopInfoMsg], (report, shop) => {
      // The arguments come in the order of the classes passed to `askForAll`, whichever message
      // arrived first.
      expect([report, shop]).toEqual([new ResTopReportMsg(), new ResShopInfoMsg()]);
      heard.push(who);
    });
  const [report, shop, beat] = [new ResTopReportMsg(), new ResShopInfoMsg(), new ResHeartMsg()];
  beforeEach(async () => {
    heard.length = 0;
    await enterGame();
  });

  // The heartbeat decides in the second case: the report before it is half an answer, its asker is
  // closed with it, and the shop and the report after it belong to the second one. In the third
  // case the first shop and the first report make one answer, though another shop came in between.
  it.each([
    { comes: 'in any order', answers: [report, shop, beat, shop, report], hears: ['first', 'second'] },
    { comes: 'by half, and then the next', answers: [report, beat, shop, report], hears: ['second'] },
    { comes: 'mixed with the next', answers: [shop, shop, report, report, beat], hears: ['first', 'second'] },
  ])('that comes $comes is heard whole by $hears', ({ answers, hears }) => {
    for (const reportId of ['first', 'second']) ask(new ReqTopReportMsg({ reportId }), reportId);
    socket().answer(...answers);
    expect(heard).toEqual(hears);
  });

  it('is heard by who has paid, though he taps again between the two', () => {
    ask(new ReqBuyItemMsg({ shopId: 1 }), 'first');
    socket().answer(report);
    run(1);
    // The purchase is still under way, so this tap sends nothing. If it took over the answer at
    // this moment, it would have missed the report, and neither of the two would ever be complete.
    ask(new ReqBuyItemMsg({ shopId: 1 }), 'second');
    socket().answer(shop, beat);
    expect(heard).toEqual(['first']);
  });
});

describe('a server that falls silent', () => {
  /** What the player reads then. */
  let sign = '';
  // Sets `onLine` as well as sending the event, because the client may ask for the state again
  // later, when no event comes. Inside this block the name hides the imported `network`.
  const network = (event: 'offline' | 'online') => {
    vi.stubGlobal('navigator', { onLine: event === 'online' });
    wires.dispatchEvent(new Event(event));
  };

  beforeEach(async () => {
    sign = '';
    services.showWaiting = text => (sign = text);
    await enterGame();
    socket().sent.length = 0;
  });
  afterEach(() => vi.unstubAllGlobals());

  it('shows after three seconds that the game waits, until it speaks again', () => {
    MsgDispatcher.Instance.sendNetData(new ReqShopInfoMsg());
    run(2.9);
    expect(sign).toBe('');
    run(0.2);
    expect(sign).toBe('Waiting for the server ...');
    // Not the answer to the question asked. Anything that the server says shows that it is there,
    // and the sign goes.
    socket().answer(new ResGoldChangeMsg());
    expect(sign).toBe('');
  });

  it('shows nothing when the request has no answer, but the line is well', () => {
    MsgDispatcher.Instance.sendNetData(new ReqShopInfoMsg());
    run(1.5);
    expect(socket().news).toEqual(['ReqShopInfoMsg', 'ReqHeartMsg']);
    // The heartbeat was sent after the question had been open for a while. Its reply shows that
    // the line is well, so 4.5 seconds without an answer to the question bring no sign.
    socket().answer(new ResHeartMsg());
    run(3);
    expect(sign).toBe('');
  });

  it('for want of a network is told at once, and found again as soon as there is one', () => {
    network('offline');
    expect(sign).toBe('No network. The game goes on when it is back.');
    network('online');
    // The old line is not trusted after a gap in the network: the event alone closes it, and a new
    // socket follows about two seconds later.
    expect([sign, told]).toEqual(['', [Message.SOCKET_CLOSED]]);
    run(2.1);
    expect(sockets).toHaveLength(2);
    system.back2Login();
    network('offline');
    expect(sign, 'at the login').toBe('');
  });

  it('without a network asks the player nothing that he can’t help', () => {
    network('offline');
    // The first `fail` ends the running connection, the other three end the attempts. That uses up
    // all three, so the question opens, but its text names the network instead of the server.
    for (let attempt = 0; attempt < 4; attempt++) {
      socket().fail();
      run(2.1);
    }
    expect(question!.others).toMatchObject({ content: 'No network. The game goes on when it is back.' });
  });
});

describe('a report', () => {
  const report = (endType: number) =>
    MsgDispatcher.Instance.sendNetData(new ReqSglZoneEndRecordMsg({ endType }));
  const reports = () =>
    socket()
      .sent.splice(0)
      .flatMap(message => (message instanceof ReqSglZoneEndRecordMsg ? message.endType : []));
  const comeBack = () => {
    run(2);
    socket().open();
    socket().answer(role, new ResLoginSuccessMsg());
  };

  it('that the connection has lost is told again, unless the server has it or another player comes', async () => {
    await enterGame();
    report(1);
    socket().answer(new ResHeartMsg());
    report(2);
    expect(reports()).toEqual([1, 2]);
    socket().fail();
    report(3);
    run(2);
    socket().open();
    report(4);
    socket().fail();
    comeBack();
    // Report 1 was followed by an answered heartbeat and is done. Report 2 went out with no proof
    // that it arrived, 3 was made without a line and 4 before the login was answered. All three
    // are sent on the third socket, in the order in which they were made.
    expect(reports()).toEqual([2, 3, 4]);

    system.back2Login();
    // The fight that he has left ends.
    report(5);
    await enterGame();
    expect(reports()).toEqual([]);
  });

  it('is kept however long the connection is away, and not for a server that only answers no heartbeats', async () => {
    GameConfig.heartBeatTimeout = 0;
    await enterGame();
    report(1);
    run(60);
    // No heartbeat is ever answered on this server. A message that comes a minute after report 1
    // has to do as proof that it arrived, so only report 2 is sent again after the long break.
    socket().answer(new ResMyPlayerInfoMsg());
    report(2);
    socket().fail();
    for (const _attempt of [1, 2, 3]) {
      run(2);
      socket().fail();
    }
    run(120);
    question?.hideHandler?.();
    comeBack();
    expect(reports()).toEqual([2]);
  });
});

it('lets standing handlers hear a message before the one who waits for it', async () => {
  await enterGame();
  // Registered first and heard last: the handler that waits for one message has to find what the
  // standing handlers have already taken in from it.
  MsgDispatcher.Instance.addNetListenOnce({}, () => told.push('screen'), ResHeartMsg);
  MsgDispatcher.Instance.addNetListen({}, () => told.push('node'), ResHeartMsg);
  socket().answer(new ResHeartMsg());
  expect(told).toEqual(['node', 'screen']);
});

describe('the heartbeat', () => {
  it('beats 5 seconds after each reply and keeps the server’s clock', async () => {
    await enterGame();
    run(6);
    expect(socket().news.slice(-1)).toEqual([ReqHeartMsg.name]);
    socket().answer(new ResHeartMsg({ time: 1000, time2: 2000, tzoffs: 3600 }));
    run(5);
    expect(socket().news).toEqual([]);
    run(3);
    // The beat goes out 5 seconds after the reply and carries `time2` moved on by as much: 2000 +
    // 5 = 2005. The clock at the end is `time` after all 8 seconds, in milliseconds: (1000 + 8) *
    // 1000.
    expect(socket().sent).toMatchObject([{ time: 2005 }]);
    expect([GameUtils.ServerTime, GameUtils.tzOffset]).toEqual([1_008_000, 3600]);
  });

  it('tells of a new day, also to a player who has put his phone aside meanwhile', async () => {
    // The system looks at the agent when it is built, so it is built again as on a phone, and the
    // agent is put back at once so that later tests start without it.
    device.agent = 'iPhone';
    system = new ConnectSystem();
    device.agent = '';
    const newDays = vi.fn();
    MsgDispatcher.Instance.addListener(Message.NEW_DAY, null, newDays);
    await enterGame();
    run(6);
    const midnight = 24 * 60 * 60;
    socket().answer(new ResHeartMsg({ time: midnight - 60 }));
    for (const isVisible of [false, true]) {
      stage.pageVisible = isVisible;
      stage.emit('visibilitychange', undefined);
    }
    run(6);
    // The first reply was a minute before midnight and only about six seconds have passed, so the
    // new day shows with this reply and not earlier. Going to the background in between must not
    // make the client forget which day it had.
    socket().answer(new ResHeartMsg({ time: midnight + 60 }));
    expect(newDays).toHaveBeenCalledOnce();
  });

  it('keeps the server’s clock also while the phone sleeps, and the client’s own clock with it', async () => {
    device.agent = 'iPhone';
    system = new ConnectSystem();
    device.agent = '';
    let slept = 0;
    // `slept` is time that passes on the device while no step of the clock runs, as on a sleeping
    // phone. After `show(true)` the server's clock is 1000 + 1 second run + 59 slept = 1060, and
    // the second after that has to go on from there.
    clock.wallTime = () => 1_700_000_000_000 + clock.now + slept;
    await enterGame();
    socket().answer(new ResHeartMsg({ time: 1000 }));
    const show = (isVisible: boolean) => {
      stage.pageVisible = isVisible;
      stage.emit('visibilitychange', undefined);
    };
    show(false);
    run(1);
    slept = 20_000;
    // A fight may end behind another app, and what it tells is answered.
    socket().answer(new ResHeartMsg({ time: 1021 }));
    slept = 59_000;
    show(true);
    expect(GameUtils.ServerTime).toBe(1_060_000);
    run(1);
    expect(GameUtils.ServerTime).toBe(1_061_000);
  });

  it.each([
    { isDead: true, connections: 2 },
    { isDead: false, connections: 1 },
  ])(
    'looks for its line when a laptop wakes up with the page in front: %o',
    async ({ isDead, connections }) => {
      GameConfig.heartBeatTimeout = 30;
      let slept = 0;
      clock.wallTime = () => 1_700_000_000_000 + clock.now + slept;
      await enterGame();
      socket().answer(new ResHeartMsg({ time: 1000 }), new ResHeartMsg({ time: 1000 }));
      expect(socket().news).toContain(ReqHeartMsg.name);
      run(1);
      slept = 8 * 3_600_000;
      // No event tells of this sleep. The system can only notice that the wall clock has gone on
      // by eight hours while its own made two steps. It beats at once, and without a reply the
      // line is given up within 9 seconds instead of 30.
      run(0.2);
      expect(GameUtils.ServerTime).toBe(1_001_200 + slept);
      expect(socket().news).toEqual([ReqHeartMsg.name]);
      if (!isDead) socket().answer(new ResHeartMsg({ time: 1001 + slept / 1000 }));
      run(9);
      expect(sockets).toHaveLength(connections);
    },
  );

  it.each([
    { heartBeatTimeout: 30, silence: 31, connections: 2 },
    { heartBeatTimeout: 0, silence: 500, connections: 1 },
    { heartBeatTimeout: 30, heartBeatPauseTime: 30_000, silence: 59, connections: 1 },
    { heartBeatTimeout: 30, heartBeatPauseTime: 30_000, silence: 61, connections: 2 },
  ])('connects anew after silence: %o', async ({ silence, connections, ...settings }) => {
    Object.assign(GameConfig, settings);
    await enterGame();
    // The two seconds on top are the pause before the next socket. The line is given up after
    // `heartBeatTimeout` seconds plus `heartBeatPauseTime` milliseconds, here 30 + 30 = 60: with
    // 59 the run ends at 61, before the new socket at about 62, and with 61 it ends after it. A
    // timeout of 0 means never.
    run(silence + 2);
    expect(sockets).toHaveLength(connections);
  });
});

it('tells each who asks when the server has answered all that was asked before', async () => {
  await enterGame();
  run(6);
  const ended: string[] = [];
  orders.afterAnswers(() => ended.push('first'));
  orders.afterAnswers(() => ended.push('second'));
  socket().answer(new ResHeartMsg());
  // This was the answer to an earlier heartbeat.
  expect(ended).toEqual([]);
  socket().answer(new ResHeartMsg(), new ResHeartMsg());
  expect(ended).toEqual(['first', 'second']);
});

// It takes both for a call: something other than heartbeats has arrived, and it took longer than a
// moment. The same message after 0.1 seconds is no reason to tell anyone, nor is a wait of a
// second that brought nothing.
it.each([
  { seconds: 1, news: [new ResShopInfoMsg()], isLate: true },
  { seconds: 1, news: [], isLate: false },
  { seconds: 0.1, news: [new ResShopInfoMsg()], isLate: false },
])('tells of answers that came after $seconds s, with $news.length messages: $isLate', async one => {
  await enterGame();
  MsgDispatcher.Instance.sendNetData(new ReqShopInfoMsg());
  run(0.5);
  socket().news;
  const hear = vi.fn();
  orders.afterEarlierAnswers(hear);
  expect(socket().news).toEqual([ReqHeartMsg.name]);
  run(one.seconds);
  socket().answer(...one.news, ...Array.from({ length: 5 }, () => new ResHeartMsg()));
  expect(hear).toHaveBeenCalledTimes(Number(one.isLate));
  run(20);
  socket().news;
  // Nothing has been asked since, so there is nothing to wait for and no heartbeat is spent.
  orders.afterEarlierAnswers(hear);
  expect(socket().news).toEqual([]);
});

it('tells once more when what followed from the answers has been answered, too', async () => {
  await enterGame();
  const beats = () => socket().news.flatMap(name => (name === ReqHeartMsg.name ? [new ResHeartMsg()] : []));
  socket().answer(new ResHeartMsg(), new ResHeartMsg());
  beats();
  askServer({}, new ReqShopInfoMsg(), ResShopInfoMsg, () => {
    askServer({}, new ReqShopInfoMsg(), ResShopInfoMsg, () =>
      MsgDispatcher.Instance.sendNetData(new ReqShopInfoMsg()),
    );
  });
  const hear = vi.fn();
  orders.afterEarlierAnswers(hear);
  run(1);
  // The questions form a chain, each asked from the answer to the one before. The first round
  // answers what was asked earlier and calls `hear`. The call is repeated once, in the third
  // round, when what followed has been answered as well, and the fourth round shows that it stays
  // at two.
  const heard = [1, 2, 3, 4].map(() => {
    socket().answer(new ResShopInfoMsg(), ...beats());
    return hear.mock.calls.length;
  });
  expect(heard).toEqual([1, 1, 2, 2]);
});

it.each([
  { answer: undefined, what: 'never tells counts as told, and whoever has missed it hears of that' },
  { answer: new ResShopInfoMsg(), what: 'tells late is news as ever' },
])('what a server $what', async ({ answer }) => {
  await enterGame();
  const hub = MsgDispatcher.Instance;
  const passedOver = vi.fn();
  hub.addListener(Message.PASSED_OVER, passedOver, passedOver);
  socket().news;
  hub.sendNetData(new ReqShopInfoMsg());
  const known = [hasTold(ResShopInfoMsg)];
  run(0.2);
  expect(socket().news).toEqual([ReqShopInfoMsg.name, ReqHeartMsg.name]);
  known.push(hasTold(ResShopInfoMsg));
  if (answer) socket().answer(answer);
  socket().answer(new ResHeartMsg());
  // With the heartbeat behind the question answered, waiting longer makes no sense, so this turns
  // true even without the message. Who still waits then learns of it through `PASSED_OVER`, which
  // is sent only in that case.
  known.push(hasTold(ResShopInfoMsg));
  // A new beginning forgets what has been told, so the last check is false again in both cases.
  orders.begin();
  expect([...known, hasTold(ResShopInfoMsg)]).toEqual([false, false, true, false]);
  expect(passedOver).toHaveBeenCalledTimes(answer ? 0 : 1);
});

describe('a lost connection', () => {
  it('has its cover lifted though a purchase is told with the login', async () => {
    await enterGame();
    socket().fail();
    run(2);
    socket().open();
    socket().answer(...login());
    // Another request to be told of the answers, made while the login is still finding its end. It
    // must not take the place of the one that lifts the cover.
    orders.afterAnswers(() => {});
    socket().answer(new ResHeartMsg(), new ResHeartMsg());
    expect(told).toContain(Message.RECONNECT_SOCKET);
  });

  it('comes back, logs in again as before, and says so when the login has told all', async () => {
    await enterGame();
    socket().fail();
    run(2);
    socket().open();
    // The first login has changed `serverID` to 1, yet the second still has to name 5. Built from
    // the changed value, it would ask for roles of another origin.
    expect(socket().sent[0]).toMatchObject({ origSvrId: 5 });
    expect(told).toEqual([Message.SOCKET_CLOSED]);
    socket().answer(...login());
    // Whatever the server tells now belongs to the login.
    expect([socket().news.at(-1), told]).toEqual([ReqHeartMsg.name, [Message.SOCKET_CLOSED]]);
    socket().answer(new ResHeartMsg());
    expect(told).toEqual([Message.SOCKET_CLOSED, Message.RECONNECT_SOCKET]);
  });

  it('brings no answer to what was asked on it, also when another comes', async () => {
    await enterGame();
    const ask = (question: string) =>
      askServer({}, new ReqShopInfoMsg(), ResShopInfoMsg, () => told.push(question));
    ask('old');
    socket().fail();
    run(2);
    socket().open();
    // The shop arrives on the new line without having been asked for there. 'old' belonged to the
    // lost line, so it must neither hear this nor stand in front of 'new' when the next one comes.
    socket().answer(role, new ResLoginSuccessMsg(), new ResShopInfoMsg());
    ask('new');
    socket().answer(new ResShopInfoMsg());
    expect(told).toEqual([Message.SOCKET_CLOSED, 'new']);
  });

  it('leads to the login screen when the role has gone meanwhile', async () => {
    await enterGame();
    socket().fail();
    run(2);
    socket().open();
    // An empty list means something else here than in a first login: the player had a role, so he
    // isn't led to making one but back to the login screen.
    socket().answer(new ResCharacterInfosMsg());
    expect(told.at(-1)).toEqual(['login', false, true]);
  });

  it('is tried three times; then the player tries on or leaves', async () => {
    await enterGame();
    socket().fail();
    const tryInVain = () => {
      for (let i = 0; i < 3; i++) {
        expect(question).toBeUndefined();
        run(2);
        socket().fail();
      }
    };
    tryInVain();
    expect(sockets).toHaveLength(4);
    const again = question!;
    question = undefined;
    // A dialog reports the button first and then that it is hidden, and the test does the same.
    // The hiding must not count as a second decision: three more attempts follow, 4 + 3 = 7.
    (again.callback as () => void)();
    again.hideHandler!();
    tryInVain();
    expect(sockets).toHaveLength(7);

    told.length = 0;
    const { bt_left } = question!.others as { bt_left: { callback: () => void } };
    bt_left.callback();
    question!.hideHandler!();
    // After leaving, no attempt may still be on its way. The count of sockets stays at 7 for these
    // ten seconds.
    run(10);
    expect(told).toEqual([Message.CHANGE_ACCOUNT, Message.CHANGE_ACCOUNT, ['login', false, true]]);
    expect(sockets).toHaveLength(7);
  });

  describe('that stays away', () => {
    const HOUR = 3600;
    const cameAt = 1_700_000_000;
    const lastPlayed = (longintime: number) =>
      new ResCharacterInfosMsg({ characters: [new CharacterInfo({ longintime })] });
    /** Until the question stands. */
    const loseForLong = async (time = cameAt) => {
      await connect();
      // The heartbeat with the server's time takes the place of the one in `login()`, and
      // `slice(3)` adds what follows there, beginning with the record. This time is later compared
      // with `longintime` of the role.
      socket().answer(role, new ResLoginSuccessMsg(), new ResHeartMsg({ time }), ...login().slice(3));
      // Four losses, the running connection and three attempts, bring up the question. With
      // `sockets` emptied after that, the counts below cover only what the system does while
      // nobody answers, and `socket()` is undefined until the next attempt.
      for (let i = 0; i <= 3; i++) {
        socket().fail();
        run(2);
      }
      services.sendUIMsg = (...[type]) => {
        if (type === UIMsgType.closeDialog) question?.hideHandler?.();
      };
      sockets.length = 0;
    };

    it('is looked for ever more rarely, and not by all at once', async () => {
      const firstLooks = new Set<number>();
      for (const seed of [1, 2, 3]) {
        setRandom(seededRandom(seed));
        await loseForLong();
        const looks: number[] = [];
        // An hour in tenths of a second. `looks` holds the tenth at which each new socket came, so
        // `looks[4] - looks[3]` is a later pause and `looks[0]` the first one.
        for (let tenth = 0; tenth < HOUR * 10; tenth++) {
          run(0.1);
          if (sockets.length > looks.length) looks.push(tenth);
        }
        firstLooks.add(looks[0]);
        expect(looks.length).toBeLessThan(50);
        expect(looks[4] - looks[3]).toBeGreaterThan(looks[0]);
        system.back2Login();
      }
      setRandom();
      // Three seeds give three different first pauses. With a fixed pause all clients that lost
      // the same server would come back to it in the same moment.
      expect(firstLooks.size).toBe(3);
    });

    it.each([
      { last: 'here', longintime: cameAt - 2, returns: true },
      { last: 'on another device since', longintime: cameAt + 300, returns: false },
      { last: 'at a time that the server doesn’t keep', cameAt: 0, longintime: 0, returns: false },
    ])(
      'brings back a player who is not there, if he has played last $last: $returns',
      async ({ cameAt, longintime, returns }) => {
        // The first two rows leave out `cameAt`, so the parameter is undefined and the default of
        // `loseForLong` applies. The 0 of the third row is passed on: without a time from the
        // server nothing proves that nobody else has played.
        await loseForLong(cameAt);
        stage.emit('visibilitychange', undefined);
        socket().open();
        socket().answer(lastPlayed(longintime));
        // The look itself selects no role, even where the player will return; it only reads when
        // the role was last played. The return takes a further connection, which is why more than
        // one socket tells the cases apart.
        expect(socket().news).toEqual([ReqLoginMsg.name]);
        run(HOUR);
        expect(sockets.length > 1).toBe(returns);
      },
    );

    it('brings nobody back who begins to play on another device just then', async () => {
      await loseForLong();
      stage.emit('visibilitychange', undefined);
      socket().open();
      socket().answer(lastPlayed(cameAt));
      question = undefined;
      run(2);
      socket().open();
      // The look had shown nobody else, but on the connection that was to bring the player back
      // the role has been played 300 seconds later. The time has to be compared again there, or
      // selecting the role would push out the other device.
      socket().answer(lastPlayed(cameAt + 300));
      expect(socket().news).toEqual([ReqLoginMsg.name]);
      expect(question).toBeDefined();
    });

    it('lets the other device play on after a short break, until the player asks to come back', async () => {
      await connect();
      socket().answer(role, new ResLoginSuccessMsg(), new ResHeartMsg({ time: cameAt }), ...login().slice(3));
      const comeBack = () => {
        run(3);
        socket().open();
        // Three seconds after the known time is enough to count as another device. The first round
        // therefore stops after the login. In the second the player has asked for it, and the same
        // answer no longer holds him back.
        socket().answer(lastPlayed(cameAt + 3));
      };
      socket().fail();
      comeBack();
      expect(socket().news).toEqual([ReqLoginMsg.name]);
      question!.hideHandler!();
      comeBack();
      expect(socket().news).toContain(ReqSelectCharacterMsg.name);
    });

    it('is left alone for a while when it knows the player and doesn’t let him in', async () => {
      await loseForLong();
      stage.emit('visibilitychange', undefined);
      socket().open();
      socket().answer(lastPlayed(cameAt));
      run(2);
      socket().open();
      socket().answer(lastPlayed(cameAt), new ResLoginFailedMsg());
      const { length } = sockets;
      // The server knows the role but refuses the login, so a return at the usual pace would fail
      // again and again. For 59 seconds nothing is tried, and within the next 121 the system looks
      // again.
      run(59);
      expect(sockets).toHaveLength(length);
      run(121);
      expect(sockets.length).toBeGreaterThan(length);
    });
  });

  it('leads to the login screen when the server has closed, and waits for the results of a fight', async () => {
    await enterGame();
    system.stopReConnect = true;
    services.uiSystem = { isOnResult: true } as typeof services.uiSystem;
    // The player sees the results of a fight, so only the loss is told and the login screen waits.
    // Nothing opens it by itself in this test; `handleHeartOff` has to be called again when the
    // results are gone.
    socket().fail();
    expect(told).toEqual([Message.SOCKET_CLOSED]);
    services.uiSystem = { isOnResult: false } as typeof services.uiSystem;
    system.handleHeartOff();
    expect(told).toContainEqual(['login', false, true]);
  });

  it('leads back to the start also who is still loading when the server closes', async () => {
    await enterGame();
    services.loginScreen = { ...services.loginScreen, current: { dispose: () => {} } as never };
    system.stopReConnect = true;
    socket().fail();
    expect(told.at(-1)).toEqual(['login', false, true]);
  });
});

it('leaves nothing of the old account', async () => {
  await enterGame();
  socket().sent.length = 0;
  const old = socket();
  const late = vi.fn();
  // Waits for a message that the old account will never get. If it outlived the change, the first
  // heartbeat reply of the next account would set it off.
  MsgDispatcher.Instance.addNetListenOnce({}, late, ResHeartMsg);
  system.back2Login(true, false);
  expect(old.news).toEqual([ReqQuitMsg.name]);
  // The handler is taken off as well as the socket closed, so frames still under way can't reach
  // the next account.
  expect([old.onmessage, old.readyState]).toEqual([null, 3]);
  expect(told).toEqual([Message.CHANGE_ACCOUNT, ['login', true, false]]);
  await connect();
  socket().answer(new ResHeartMsg());
  expect(late).not.toHaveBeenCalled();
});

it.each([
  { away: 179, connections: 1 },
  { away: 180, connections: 2 },
])('renews the connection of a phone that was away for $away seconds', async ({ away, connections }) => {
  device.agent = 'iPhone';
  let now = 1_700_000_000_000;
  clock.wallTime = () => now;
  system = new ConnectSystem();
  await enterGame();
  const show = (visible: boolean) => {
    stage.pageVisible = visible;
    stage.emit('visibilitychange', undefined);
  };
  show(false);
  // Only the wall clock moves. No step runs between hiding and showing, so the timer set on hiding
  // can't fire, and the renewal comes from the check on return. 180 * 1000 ms reaches the usual
  // limit, which counts as long, and 179 * 1000 stays below it.
  now += away * 1000;
  show(true);
  run(2);
  // Put back before the check, so that a failing check doesn't leave the next tests on a phone.
  device.agent = '';
  expect(sockets).toHaveLength(connections);
});
