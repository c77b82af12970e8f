import { System } from '../../framework/engine';
import { H5Console } from '../../framework/h5Console';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import { GameUtils } from '../../framework/utils/gameUtils';
import { GlobalConst } from '../../framework/utils/globalConst';
import { clock } from '../../platform/clock';
import { device } from '../../platform/device';
import { stage } from '../../platform/node';
import { page } from '../../platform/page';
import { askForMissing } from '../../platform/pictures';
import { ReqHeartMsg, ReqQuitMsg, ResHeartMsg } from '../../protocol/connection';
import {
  type CharacterInfo,
  ReqLoadFinishMsg,
  ReqSelectCharacterMsg,
  ResCharacterInfosMsg,
  ResCreateFailedMsg,
  ResLoginFailedMsg,
  ResLoginSuccessMsg,
} from '../../protocol/login';
import { ResMyPlayerInfoMsg } from '../../protocol/player';
import { isPayment, isReport, type WireMessage } from '../../protocol/wire';
import { AntiAddictionSystem } from '../antiAddictionSystem';
import { GameConfig } from '../gameConfig';
import { LoadingManager } from '../loadingManager';
import { askServer, orders } from '../orders';
import { valuesOfRefusal } from '../playerName';
import { SDKOperate } from '../shell/sdkOperate';
import { Background } from './background';
import { Heartbeat } from './heartbeat';
import { follow, isOpen, type LineState } from './lineState';
import { createRoleRequest, loginRequest } from './loginRequests';
import { LoginWait } from './loginWait';
import { Lookout } from './lookout';
import { gameSocket, newSocket } from './network';
import { askToReconnect, closeReconnectQuestion, closeScreens, coverScreen } from './reconnectQuestion';
import { Silence } from './silence';

/** Nothing when the account has no role on the server, its role, or why there is none. */
export type LoginAnswer = ResMyPlayerInfoMsg | ResLoginFailedMsg | ResCreateFailedMsg | null;
const LOGIN_REPLIES = [
  ResCharacterInfosMsg,
  ResLoginSuccessMsg,
  ResLoginFailedMsg,
  ResCreateFailedMsg,
] as const;
type LoginReply = InstanceType<(typeof LOGIN_REPLIES)[number]>;

const RECONNECT_DELAY = 2000;

/**
 * The connection to the game server: logs in, keeps the connection alive and the server's clock, connects again after
 * a loss, and leads back to the login screen.
 */
export class ConnectSystem extends System {
  /** The server's own id, as it was chosen. After the login the rest of the client sees the id of its main server. */
  serverId = 0;

  private readonly _connection = gameSocket();
  private readonly heartbeat = new Heartbeat(
    () => this.m_isServerConnect,
    () => this.renew('the server is silent'),
  );
  private readonly silence = new Silence(() => this.heartbeat.ask());
  private readonly background = new Background(
    this.heartbeat,
    () => this.m_isServerConnect && this.disconnect(),
    wasLong => this.onReturn(wasLong),
  );
  private readonly loginWait = new LoginWait(() => this.renew('the login is not answered'));
  private readonly lookout = new Lookout(
    newSocket(),
    () => loginRequest(GameConfig.Server!, this.serverId),
    // Which tries again.
    closeReconnectQuestion,
  );
  private caller: object | null = null;
  private callback: ((answer: LoginAnswer) => void) | null = null;
  /** Runs when the role that is being made is in the game. */
  private onRoleMade: (() => void) | null = null;

  private state: LineState = 'closed';
  /** A player has come into the game: the next line brings him back. */
  private isInGame = false;
  /** A lost connection leads back to the login screen. */
  private m_stopReConnect = false;
  private m_reconnectModal = true;
  private _connTryTime = 0;

  constructor() {
    super();
    this._connection.configCallBack(
      event => this.onConnectResult(event),
      () => this.onConnectError(),
      () => this.onConnectError(),
      message => {
        this.silence.end();
        orders.hear(message, this.state === 'returning');
      },
    );
    page.onLeave(() => SDKOperate.fireBaseNotify(12));
    page.onOffline(() => this.state === 'playing' && this.silence.show());
    page.onOnline(() => {
      if (this.silence.end()) this.renew('the network is back');
      this.lookout.lookNow();
    });
    stage.on('visibilitychange', () => this.lookout.lookNow(), this);
    if (device.onMobile) stage.on('visibilitychange', this.onVisibilityChange, this);
    MsgDispatcher.Instance.addListener(Message.SEND_NET_DATA, this, this.onSendNetData);
    orders.carrier = {
      send: message => {
        if (this.state === 'playing' && !(message instanceof ReqHeartMsg)) this.silence.begin();
        this._connection.sendData(message);
      },
      beat: then => this.heartbeat.send(then),
      onHeard: message => this.onHeard(message),
    };
  }

  override toString(): string {
    return 'ConnectSystem';
  }

  get IS_SERVER_CONNECT(): boolean {
    return this.m_isServerConnect;
  }
  get m_isServerConnect(): boolean {
    return isOpen(this.state);
  }
  get m_isReConnecting(): boolean {
    return this.state === 'reconnecting';
  }
  set stopReConnect(stop: boolean) {
    this.m_stopReConnect = stop;
  }
  set heartSwitch(on: boolean) {
    this.heartbeat.isOn = on;
  }

  private become(next: LineState): void {
    this.state = follow(this.state, next);
  }

  // connecting and logging in

  /** Connects to the chosen server and logs in. The callback hears once what came of it. */
  connectGameServer(caller: object | null, callback: (answer: LoginAnswer) => void): void {
    this.caller = caller;
    this.callback = callback;
    this.onRoleMade = null;
    this.isInGame = this.m_stopReConnect = false;
    this._connTryTime = this.serverId = 0;
    services.loadGame().then(
      () => {
        if (this.callback !== callback) return;
        this.disconnect();
        this.become('connecting');
        this.onConnect();
      },
      error => {
        H5Console.error('the code of the game can’t be loaded', error);
        LoadingManager.Instance.onLoadError();
      },
    );
  }

  private onConnect(): void {
    const { Server } = GameConfig;
    if (!Server) {
      H5Console.error('no server to connect to');
      return;
    }
    // A line that swallows everything neither opens a socket nor refuses it for minutes.
    this.loginWait.expectAnswer();
    this._connection.connect(Server.serverIP, Server.serverPort, Server.isSecure);
  }

  onConnectResult(event?: Event): void {
    this.become(this.isInGame ? 'returning' : 'loggingIn');
    page.isBarred = false;
    if (!this.isInGame) coverScreen(false);
    this.m_reconnectModal = true;
    this.m_stopReConnect = false;
    orders.begin(this.isInGame);
    this.loginWait.holdRequests();
    this.loginWait.expectAnswer();
    closeReconnectQuestion();
    this.ReqLogin();
    MsgDispatcher.Instance.sendEvent(AntiAddictionSystem.MSG_UPDATE_SOCKET_STATE, event);
  }

  /** The socket was closed, or could not be opened. */
  private onConnectError(): void {
    this.loginWait.cancel();
    if (this.m_isReConnecting) this.notifyReconnect();
    else this.handleHeartOff();
  }

  ReqLogin(): void {
    if (!this.m_isServerConnect) return;
    const { Server, uid } = GameConfig;
    if (!Server) H5Console.error('serverID == null！');
    else if (!uid) H5Console.error('uid == null！');
    else this.ReqLoginMsg(loginRequest(Server, this.serverId || Server.serverID));
  }

  /** Sends a step of the login. */
  private ReqLoginMsg(request: WireMessage): void {
    askServer(this, request, LOGIN_REPLIES, reply => this.ResLoginResult(reply));
  }

  /** The account's roles on this server. Only the first is played. */
  ResCharacterInfo(characters: readonly CharacterInfo[] | undefined): void {
    if (this.state === 'returning' && this.lookout.givesWay(characters?.[0])) {
      // On another device. Where only one may play, each would throw the other out for ever.
      this.onLoginAnswered();
      this.leaveToPlayer('playsElsewhere');
      return;
    }
    GlobalConst.newRoleFlag = !characters?.length;
    if (!characters?.length) {
      this.ResLoginResult();
      return;
    }
    this.loginWait.expectAnswer();
    this.ReqLoginMsg(new ReqSelectCharacterMsg({ relogin: 0, playerId: characters[0].playerId }));
  }

  /** Every reply on the way into the game. None means that the account has no role. */
  ResLoginResult(reply?: LoginReply): void {
    if (reply instanceof ResCharacterInfosMsg) this.ResCharacterInfo(reply.characters);
    else if (reply instanceof ResLoginSuccessMsg) this.onLogin(reply);
    else if (reply) this.onRefused(reply);
    else if (this.onRoleMade) this.reqCreateCharacter(this.onRoleMade);
    // The role that played a moment ago is gone.
    else if (this.state === 'returning') this.back2Login();
    else {
      this.onLoginAnswered();
      this.answer(null);
    }
  }

  /** Only now an attempt has succeeded: a server that takes connections and says nothing leads to the question, too. */
  private onLoginAnswered(): void {
    this.loginWait.answered();
    this._connTryTime = 0;
    if (this.state === 'returning') coverScreen(false);
  }

  private onRefused(reply: ResLoginFailedMsg | ResCreateFailedMsg): void {
    this.onLoginAnswered();
    services.modalWait(false);
    services.showPrompt(reply.reason, valuesOfRefusal(reply.reason));
    this.callback?.call(this.caller, reply);
    if (this.state === 'returning') this.leaveToPlayer();
    // Many servers hang up now. The player says when to try again.
    else this.m_stopReConnect = true;
  }

  /** Who played a moment ago must not stay before a game that no longer answers. */
  private leaveToPlayer(question?: string): void {
    this.disconnect();
    this.heartbeat.stop();
    if (!services.loginScreen.current) this.askPlayer(question);
  }

  /** For a player who was refused. */
  loginAgain(): void {
    if (this.canAskAgain()) this.ReqLogin();
  }

  /** Whether the next step of the login can be asked for now. On a new connection all begins anew by itself. */
  private canAskAgain(): boolean {
    this.m_stopReConnect = false;
    if (this.m_isServerConnect) this.loginWait.expectAnswer();
    else if (this.state === 'closed') this.notifyReconnect(0);
    return this.m_isServerConnect;
  }

  private onLogin({ mapId }: ResLoginSuccessMsg): void {
    if (!this.isInGame) this.become('playing');
    this.isInGame = true;
    this.heartbeat.begin();
    const owed = orders.enter();
    this.heartbeat.start();
    this.heartbeat.send(this.lookout.arrive());
    const held = this.loginWait.release();
    this.loginWait.expectAnswer();
    this.ReqLoadFinish(mapId);
    [...owed, ...held].forEach(this.onSendNetData);
    const { Server } = GameConfig;
    if (Server) {
      this.serverId ||= Server.serverID;
      Server.serverID = Server.mainId;
    }
    const { onRoleMade } = this;
    if (!onRoleMade) return;
    this.onRoleMade = null;
    GameUtils.sendGuidDot2Back(1130);
    onRoleMade();
  }

  /** The player's record follows. */
  private ReqLoadFinish(mapId: number): void {
    MsgDispatcher.Instance.sendNetData(new ReqLoadFinishMsg({ mapId }));
  }

  /** Makes a role for an account that has none, and plays it. Should the connection be lost meanwhile, it tries again. */
  reqCreateCharacter(done: () => void = () => {}): void {
    this.onRoleMade = done;
    if (this.canAskAgain()) this.ReqLoginMsg(createRoleRequest());
  }

  ReqHeartMsg(): void {
    this.heartbeat.send();
  }

  /** For whoever waits in vain: a line that seems to have died is made anew, before the limit of silence. */
  heartCheck(): void {
    if (this.heartbeat.isOverdue) this.renew('a heartbeat is overdue');
  }

  /** Ends the wait for the login. */
  private answer(answer: LoginAnswer): void {
    const { caller, callback } = this;
    this.caller = this.callback = null;
    callback?.call(caller, answer);
  }

  // messages

  private readonly onSendNetData = (message: WireMessage): void => {
    if (isReport(message) && (!this.m_isServerConnect || this.loginWait.isHolding)) {
      orders.owe(message);
      return;
    }
    if (this.state === 'closed') this.findLineFor(message);
    if (!this.m_isServerConnect) orders.miss(message);
    else if (!this.loginWait.holds(message) && !orders.send(message)) this.heartCheck();
  };

  /** A line that broke at a result is left alone, until the player wants something that needs it. */
  private findLineFor(message: WireMessage): void {
    if (!isPayment(message) || !services.uiSystem.isOnResult) return;
    this.m_stopReConnect = false;
    this.notifyReconnect(0);
  }

  private onHeard(message: WireMessage): void {
    if (message instanceof ResHeartMsg) this.heartbeat.hear(message);
    if (!(message instanceof ResMyPlayerInfoMsg)) return;
    this.answer(message);
    if (this.state === 'returning') this.awaitRest();
    else this.onLoginAnswered();
  }

  /**
   * The record comes first, then all else that a login tells, and nothing marks the end. What the server answers next
   * comes after it. Until then the open screens are hidden: they still show what was before.
   */
  private awaitRest(): void {
    this.loginWait.expectAnswer();
    orders.afterAnswers(() => {
      this.onLoginAnswered();
      this.become('playing');
      MsgDispatcher.Instance.sendEvent(Message.RECONNECT_SOCKET);
      askForMissing();
    });
  }

  // losing the connection and finding it again

  /** Gives up a connection that no longer serves, and makes a new one. Its own late notices reach nobody. */
  private renew(why: string): void {
    H5Console.log(`connection renewed: ${why}`);
    this.m_stopReConnect = false;
    this.disconnect();
    this.handleHeartOff();
  }

  private disconnect(): void {
    orders.flush();
    this._connection.cleanSocket();
    this.silence.end();
    this.loginWait.cancel();
    clock.clear(this, this.onConnect);
    this.become('closed');
  }

  /** The connection is lost. */
  handleHeartOff(): void {
    if (this.m_isReConnecting || this.state === 'asking') return;
    this.disconnect();
    this.heartbeat.stop();
    MsgDispatcher.Instance.sendEvent(Message.SOCKET_CLOSED);
    // The UI system calls again when the player has looked at the result of his fight.
    if (services.uiSystem.isOnResult) return;
    if (!this.m_stopReConnect) this.notifyReconnect();
    else if (this.isInGame) this.back2Login(false);
  }

  /** Prepares the next attempt. When all have failed, the player decides. */
  notifyReconnect(delay = RECONNECT_DELAY, modal = this.m_reconnectModal): void {
    this.m_reconnectModal = modal;
    clock.clear(this, this.onConnect);
    this._connTryTime++;
    if (this._connTryTime > GameConfig.TRY_RECONNECT_CNT) {
      this.askPlayer();
      return;
    }
    this.become('reconnecting');
    if (modal) coverScreen(true);
    if (delay > 0) clock.once(delay, this, this.onConnect);
    else this.onConnect();
  }

  private askPlayer(question = page.isOffline ? 'noNetwork' : 'ReLink_1'): void {
    this.become('asking');
    coverScreen(false);
    if (this.isInGame) this.lookout.begin();
    askToReconnect(question, choice => {
      // A dialog that closes because it was answered is no further answer.
      if (this.state !== 'asking') return;
      this.become('closed');
      this.lookout.end();
      this._connTryTime = 0;
      if (page.isBarred) page.reload();
      else if (choice === 'again') {
        this.lookout.letIn();
        this.notifyReconnect();
      } else {
        MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
        this.back2Login();
      }
    });
  }

  onVisibilityChange(): void {
    this.background.onVisibilityChange();
  }

  private onReturn(wasLong: boolean): void {
    if (this.state === 'closed' || (this.m_isServerConnect && wasLong)) this.renew('the player is back');
  }

  // leaving

  /** Ends the game and opens the login screen anew. Nothing of the account stays. */
  back2Login(switchAccount = false, autoLogin = true): void {
    GameUtils.isChangeAcc = true;
    this._changeAccountClearData();
    MsgDispatcher.Instance.sendNetData(new ReqQuitMsg());
    this.heartbeat.end();
    this.disconnect();
    MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
    services.loginScreen.current?.dispose();
    GameUtils.isChangeAcc = false;
    services.loginScreen.open(switchAccount, autoLogin);
  }

  private _changeAccountClearData(): void {
    // What these messages open closes with the rest.
    orders.flush();
    closeScreens();
    services.uiSystem.inCopyResuiting = false;
    services.modalWait(false);
    coverScreen(false);
    this.caller = this.callback = this.onRoleMade = null;
    this.isInGame = false;
    this.lookout.end();
    this.background.forget();
    GlobalConst.newRoleFlag = false;
    // Replies to the old account's requests must not reach those who wait for the new one's.
    orders.endWaits();
  }
}
