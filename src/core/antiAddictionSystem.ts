import { cfg } from '../framework/cfg';
import { System } from '../framework/engine';
import { H5Console } from '../framework/h5Console';
import { HTTP, type HTTPResult } from '../framework/http';
import { Message } from '../framework/message';
import { MsgDispatcher } from '../framework/msgDispatcher';
import { services } from '../framework/services';
import { ownClock, ownDayBegin } from '../framework/utils/calendar';
import { GetAge, GetBirthDate } from '../framework/utils/identity';
import { lang } from '../framework/utils/lang';
import { parseJson, toNumber } from '../framework/utils/text';
import { clock } from '../platform/clock';
import { storage } from '../platform/storage';
import { ResMyPlayerInfoMsg } from '../protocol/player';
import { closeRealNameDialog } from './dialogs';
import { GameConfig } from './gameConfig';
import { hostPage } from './hostPage';
import { running } from './running';

/** What the login server knows of the person behind an account. */
export interface RealNameRecord {
  uid: string;
  /** See `RealNameState`. */
  state: number;
  name?: string;
  idNo?: string;
  age: number;
  /** The server's time of this login in milliseconds. */
  loginTime: number;
  /** Seconds played today. */
  onlineTime: number;
  rechargeMonth?: number;
}
type OnlineTime = Pick<RealNameRecord, 'uid' | 'loginTime' | 'onlineTime'>;

/** Some servers write them as texts. */
const NUMBERS = ['state', 'age', 'loginTime', 'onlineTime', 'rechargeMonth'] as const;

const RealNameState = { verified: 1, onFile: 2 } as const;
/** Why an account may not play: 0 when it may. */
export const Verdict = { free: 0, guestTimeIsUp: 3, timeIsUp: 4, notNow: 5 } as const;

const ADULT_AGE = 18;
/** Minors don't play from this hour on, and not before the other. */
const CURFEW = { from: 22, until: 8 };
/** Seconds a day. */
const PLAY_TIME = { guest: 3600, minor: 5400, minorOnHoliday: 10_800 };
const CHECK_EVERY = 60_000;
const ATTEMPTS = 3;

/** The identity number is right, but somebody else's: the player may try again later. */
const NOT_TAKEN = 40002;

/** Keeps the rules for minors, where the shell's login asks for them: real names, play time, curfew. */
export class AntiAddictionSystem extends System {
  static readonly MSG_UPDATE_ANTIADDICTION = 'MSG_UPDATE_ANTIADDICTION';
  static readonly MSG_UPDATE_SOCKET_STATE = 'MSG_UPDATE_SOCKET_STATE';

  data: RealNameRecord | null = null;
  /** The client's clock when the record came. Online time counts from there. */
  time = 0;
  private day = 0;
  /** Refused submissions of a real name. */
  count = 0;
  authFailed = false;
  /** The account that they count for. */
  private attempted = '';
  /** The account and person that the server checks now. */
  private submitted = '';
  /** Whether the player is past the login screen. */
  inGame = false;
  /** Whether the player has been told to stop. The check goes on: it finds the new day on which he may play again. */
  private isSentOff = false;
  readonly adultAge = ADULT_AGE;

  override addToEngine(): void {
    const hub = MsgDispatcher.Instance;
    hub.addNetListen(this, this.onEnterGame, ResMyPlayerInfoMsg);
    hub.addListener(Message.CHANGE_ACCOUNT, this, this.onLeaveGame);
    hub.addListener(AntiAddictionSystem.MSG_UPDATE_SOCKET_STATE, this, this.saveOnlineTime);
  }

  override toString(): string {
    return 'AntiAddictionSystem';
  }

  // what the login screen asks

  get hasAuthed(): boolean {
    return this.data?.state === RealNameState.verified;
  }

  get mAge(): number {
    return this.data?.age ?? 0;
  }

  get isHoliday(): boolean {
    return [0, 6].includes(today().weekday);
  }

  get isIncurFew(): boolean {
    const { hours } = today();
    return hours >= CURFEW.from || hours < CURFEW.until;
  }

  get NameAuthCode(): number {
    if (!this.data) return Verdict.free;
    if (!this.hasAuthed) return this.onlineTime >= PLAY_TIME.guest ? Verdict.guestTimeIsUp : Verdict.free;
    if (this.mAge >= ADULT_AGE) return Verdict.free;
    if (this.isIncurFew) return Verdict.notNow;
    const limit = this.isHoliday ? PLAY_TIME.minorOnHoliday : PLAY_TIME.minor;
    return this.onlineTime >= limit ? Verdict.timeIsUp : Verdict.free;
  }

  // the record

  /** Fetches the record of the account. `done` runs whatever came of it. */
  reqAntiAddictionInfo(done: () => void = () => {}): void {
    // Whoever played before on this device may have been a grown-up.
    if (this.data?.uid !== GameConfig.uid) this.data = null;
    const { uid } = GameConfig;
    if (uid !== this.attempted) Object.assign(this, { attempted: uid, count: 0, authFailed: false });
    // Who plays at midnight goes on, however long the answer takes.
    const covers = !this.inGame;
    if (covers) services.modalWait(true);
    this.ask('queryRealNamePlayer', {}, result => {
      const { data } = (result.data ?? {}) as { data?: RealNameRecord };
      const isMine = uid === GameConfig.uid;
      if (isMine && result.state === 200 && result.code === 0 && data) this.takeRecord(data);
      done();
      this.onRealNameAuthLogin();
      if (covers) services.modalWait(false);
    });
  }

  private ask(command: string, params: object, answer: (result: HTTPResult) => void): void {
    const { packageId, subPkgId } = cfg;
    const question = { packageId, subPkgId, uid: GameConfig.uid, ...params };
    const http = new HTTP(GameConfig.TRY_RECONNECT_CNT);
    http.post(cfg.dataUrl ?? '', `login-server/${command}`, question, null, answer, 'json');
  }

  private takeRecord(data: RealNameRecord): void {
    for (const field of NUMBERS) data[field] = toNumber(data[field]);
    hostPage.antiAddictionInfo = data;
    H5Console.log('real name', GameConfig.uid, data.state);
    const stored = parseJson<OnlineTime>(storage.store.getItem(storageKey(GameConfig.uid)) ?? '');
    this.data = data;
    data.uid = GameConfig.uid;
    this.beginCount();
    const isOfToday =
      stored?.uid === data.uid && ownDayBegin(stored.loginTime) === ownDayBegin(data.loginTime);
    if (isOfToday && stored.onlineTime > data.onlineTime) {
      H5Console.log('online time of this device', stored.onlineTime);
      data.onlineTime = stored.onlineTime;
    }
    this.saveOnlineTime();
    clock.loop(CHECK_EVERY, this, this.check);
    this.changed();
    if (data.state === RealNameState.onFile && data.name && data.idNo) {
      this.reqRealNameAuth(data.name, data.idNo);
    }
  }

  // the real name

  /** A double tap hands in the same person once: a refusal counts. */
  reqRealNameAuth(name: string, idNo: string): void {
    const { uid } = GameConfig;
    const person = [uid, name, idNo].join();
    if (person === this.submitted) return;
    this.submitted = person;
    this.ask('realNameAuth', { name, idNo }, result => {
      if (person === this.submitted) this.submitted = '';
      if (uid === GameConfig.uid) this.onResRealNameAuth(result, idNo);
    });
  }

  onResRealNameAuth(result: HTTPResult, idNo: string): void {
    const isAnswered = result.state === 200 && [0, NOT_TAKEN].includes(result.code);
    if (isAnswered) this.onAccepted(result.code, idNo);
    else if (++this.count >= ATTEMPTS) this.onGivenUp();
    const { descr } = (result.data as { data?: { descr?: string } } | null)?.data ?? {};
    if (descr) services.floatTip(descr);
    else if (result.state !== 200) services.floatTip(lang('NetCrash'));
  }

  private onAccepted(code: number, idNo: string): void {
    closeRealNameDialog();
    if (code === 0) {
      GameConfig.idNo = GetBirthDate(idNo);
      if (this.data) {
        this.data.state = RealNameState.verified;
        this.data.age = GetAge(GameConfig.idNo);
      } else this.reqAntiAddictionInfo();
    }
    if (this.inGame) this.changed();
    else this.onRealNameAuthLogin();
  }

  private onGivenUp(): void {
    this.count = 0;
    this.authFailed = true;
    const isTimeUp = [Verdict.guestTimeIsUp, Verdict.timeIsUp].some(code => code === this.NameAuthCode);
    if (this.inGame && isTimeUp) running.process.connectSystem.back2Login();
    else closeRealNameDialog();
  }

  /** Before the game: a verified player needs the dialog no more. */
  private onRealNameAuthLogin(): void {
    if (!this.inGame && this.hasAuthed) closeRealNameDialog();
  }

  // play time

  private get onlineTime(): number {
    return (this.data?.onlineTime ?? 0) + Math.floor((clock.now - this.time) / 1000);
  }

  private beginCount(): void {
    this.time = clock.now;
    this.day = ownDayBegin(clock.wallTime());
  }

  private saveOnlineTime(): void {
    if (!this.data) return;
    const { uid, loginTime } = this.data;
    const played: OnlineTime = { uid, loginTime, onlineTime: this.onlineTime };
    storage.store.setItem(storageKey(uid), JSON.stringify(played));
  }

  private check(): void {
    if (this.data && ownDayBegin(clock.wallTime()) !== this.day) {
      // The server may not answer: then the rules hold for what this device counts.
      Object.assign(this.data, { loginTime: clock.wallTime(), onlineTime: 0 });
      this.beginCount();
      this.reqAntiAddictionInfo();
      return;
    }
    this.saveOnlineTime();
    if (!this.inGame || this.isSentOff || this.NameAuthCode === Verdict.free) return;
    this.isSentOff = true;
    const why = this.hasAuthed ? (this.isHoliday ? '107714' : '107715') : '107711';
    services.alert(lang(why), {
      okTitle: lang('sure'),
      sortingTop: true,
      showClose: false,
      onOk: () => running.process.connectSystem.back2Login(),
      // Another message may have taken its place.
      onGone: () => {
        this.isSentOff = false;
      },
    });
  }

  private onEnterGame(): void {
    this.inGame = true;
  }

  private onLeaveGame(): void {
    this.saveOnlineTime();
    this.inGame = false;
  }

  private changed(): void {
    MsgDispatcher.Instance.sendEvent(AntiAddictionSystem.MSG_UPDATE_ANTIADDICTION);
  }
}

const storageKey = (uid: string) => `onlineTime_${uid}`;
const today = () => ownClock(clock.wallTime());
