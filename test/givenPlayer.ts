import { onTestFinished, vi } from 'vitest';
import { forgetAnnouncements } from '../src/core/announcements';
import { GameConfig } from '../src/core/gameConfig';
import type { GameProcess } from '../src/core/gameProcess';
import { orders } from '../src/core/orders';
import { running } from '../src/core/running';
import { DataSystem } from '../src/data/dataSystem';
import type { Cfg } from '../src/framework/cfg';
import { H5Console } from '../src/framework/h5Console';
import { Message } from '../src/framework/message';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { services } from '../src/framework/services';
import { GameUtils } from '../src/framework/utils/gameUtils';
import { clock } from '../src/platform/clock';
import { report } from '../src/platform/report';
import { transport } from '../src/platform/resources/httpRequest';
import { ResMyPlayerInfoMsg } from '../src/protocol/player';
import type { MessageClass, WireMessage } from '../src/protocol/wire';
import { givenClient } from './given';

const FRAME = 50;
const { carrier } = orders;

/**
 * A player who has just logged in, with all nodes of his data. The test plays the server:
 *
 *     const { data, tell, sent, pass } = givenPlayer({ level: 10 });
 *     tell(new ResRedPointInfoMsg({ redPoint }));
 *     pass(500);
 */
export function givenPlayer(record: Partial<ResMyPlayerInfoMsg> = {}, settings?: Cfg) {
  const tips = givenClient({}, settings);
  const hub = MsgDispatcher.Instance;
  hub.removeAllListener();
  orders.begin(false);
  hub.dispatcher.clear();
  clock.reset();
  forgetAnnouncements();
  GameUtils.ServerTime = Date.UTC(2024, 5, 1, 12);
  GameUtils.ServerInitTime = GameUtils.ServerUnix;

  const sent: WireMessage[] = [];
  const send = (message: WireMessage) => void sent.push(message);
  hub.addListener(Message.SEND_NET_DATA, null, send);
  /** These run when the server has answered all that it was asked. */
  const marks: (() => void)[] = [];
  /** From now on the connection keeps the player from paying twice, until the server speaks. */
  const connect = () => {
    hub.removeListener(Message.SEND_NET_DATA, null, send);
    hub.addListener(Message.SEND_NET_DATA, null, (message: WireMessage) => orders.send(message));
    orders.carrier = { send, beat: (then = () => {}) => void marks.push(then), onHeard() {} };
    onTestFinished(() => void (orders.carrier = carrier));
  };
  /** What the client has opened: names of windows with their arguments, or numbers of dialogs. */
  const opened: [what: string | number, ...args: unknown[]][] = [];
  services.windows = new Proxy({} as typeof services.windows, {
    get:
      (_, name: string) =>
      (...args: unknown[]) =>
        opened.push([name, ...args]),
  });
  services.openDialog = (type, dialog) => opened.push([type, dialog]);
  services.openLink = link => opened.push([link]);
  services.sendUIMsg = () => {};
  services.modalWait = () => {};
  services.engineState = () => GameConfig.StateGameing;
  services.uiState = { isMainAndGuideInited: true, mainSceneIsInited: true, isPageMainShow: true };
  services.uiSystem = {
    isBringing: () => false,
    hasOpeningPage: () => false,
    getOpeningDialogs: () => [] as unknown[],
    hasWait: () => false,
    hasDialogOpening: () => false,
    leaveResults() {},
  } as unknown as typeof services.uiSystem;
  // Files never arrive.
  transport.send = () => new Promise(() => {});
  running.process = {
    connectSystem: {
      ReqHeartMsg() {},
      heartCheck() {},
    },
  } as unknown as GameProcess;

  const data = new DataSystem();
  services.data = data;
  data.addToEngine();
  data.addToEngine2();

  // Outside of tests a handler that fails is logged, and the game goes on.
  const failures: unknown[] = [];
  vi.spyOn(H5Console, 'error').mockImplementation((...values: unknown[]) => {
    failures.push(...values.filter(value => value instanceof Error));
  });
  report.error = (_, cause) => failures.push(cause);
  const expectNoFailure = () => {
    if (failures.length) throw failures[0];
  };

  /** The server speaks. */
  const tell = (...messages: WireMessage[]) => {
    for (const message of messages) orders.deliver(message);
    for (const then of marks.splice(0)) then();
    expectNoFailure();
  };
  /** Time passes, for the client and for the server. Days need longer frames. */
  const pass = (ms: number, frame = FRAME) => {
    for (let left = ms; left > 0; left -= frame) {
      GameUtils.ServerTime += Math.min(left, frame);
      clock.step(Math.min(left, frame));
    }
    expectNoFailure();
  };
  /** The requests of a class that were sent. */
  const asked = <M extends WireMessage>(type: MessageClass<M>) =>
    sent.filter((message): message is M => message instanceof type);

  tell(new ResMyPlayerInfoMsg({ personId: 1n, level: 1, cellnum: 100, ...record }));
  pass(1000);
  sent.length = 0;
  return { data, tell, pass, sent, asked, opened, tips, connect };
}
