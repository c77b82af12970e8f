import { H5Console } from '../../framework/h5Console';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { GameUtils } from '../../framework/utils/gameUtils';
import { clock } from '../../platform/clock';
import { ReqHeartMsg, type ResHeartMsg } from '../../protocol/connection';
import { GameConfig } from '../gameConfig';

const CHECK_EVERY = 100;
/** Milliseconds from a heartbeat's reply to the next heartbeat. */
const MAX_HEARTBEAT_COUNT = 5000;
/** Milliseconds after which a reply is overdue, also on a slow line. */
const OVERDUE = 6000;

/**
 * Keeps the server's clock and notices when the server falls silent. All times are milliseconds on the client's clock.
 */
export class Heartbeat {
  /** Off on the login screen: then only the server's clock runs. */
  isOn = false;
  /** The last reply; 0 before the first. */
  private _clientTimeCheck = 0;
  /** The heartbeats that are on their way, in their order, and what runs with the answer to each. */
  private underway: { then: () => void; at: number }[] = [];
  /** The server's date at the last reply; nothing before the first on a connection. */
  private day: number | undefined;
  /** Since then the server is silent. */
  private m_heartElapsedTime = 0;
  /** Until then the server's clock has been moved on. */
  private m_serverElapsedTime = 0;
  /** The same on the device's clock, which goes on while that sleeps. */
  private movedOnAt = 0;

  constructor(
    private readonly isConnected: () => boolean,
    private readonly onSilence: () => void,
  ) {}

  start(): void {
    this.moveOn();
    clock.loop(CHECK_EVERY, this, this.check);
  }

  stop(): void {
    clock.clear(this, this.check);
  }

  /** The next server has another clock. */
  end(): void {
    this.isOn = false;
    this._clientTimeCheck = GameUtils.ServerInitTime = 0;
    this.stop();
  }

  /** After a login nothing comes that was asked before. */
  begin(): void {
    this.underway = [];
    this.day = undefined;
    this.refresh();
  }

  /** The server was heard, or can be heard again. */
  refresh(): void {
    this.isOn = true;
    this.m_heartElapsedTime = clock.now;
    for (const one of this.underway) one.at = clock.now;
  }

  /** The device may have slept, and the client's clock with it. */
  wakeUp(): void {
    GameUtils.ServerTime += Math.max(clock.wallTime() - this.movedOnAt, 0);
    this.noteMove();
  }

  private noteMove(): void {
    this.m_serverElapsedTime = clock.now;
    this.movedOnAt = clock.wallTime();
  }

  /** The server's clock goes on between the replies. Gives the milliseconds since it last did. */
  private moveOn(): number {
    const elapsed = clock.now - this.m_serverElapsedTime;
    this.noteMove();
    GameUtils.ServerTime += elapsed;
    return elapsed;
  }

  check(): void {
    const hasSlept =
      clock.wallTime() - this.movedOnAt > clock.now - this.m_serverElapsedTime + MAX_HEARTBEAT_COUNT;
    if (hasSlept) this.wakeUp();
    const elapsed = this.moveOn();
    if (!this.isOn || !this.isConnected()) return;
    if (GameConfig.heartBeatPauseTime > 0) {
      GameConfig.heartBeatPauseTime -= elapsed;
      if (GameConfig.heartBeatPauseTime <= 0) H5Console.log('心跳暂停结束');
      this.m_heartElapsedTime = clock.now;
      return;
    }
    const limit = GameConfig.heartBeatTimeout * 1000;
    // A laptop may sleep with the page in front. Its line can be dead by now, so a heartbeat is due, and soon overdue.
    if (hasSlept) this.m_heartElapsedTime = Math.min(this.m_heartElapsedTime, clock.now + OVERDUE - limit);
    const silence = clock.now - this.m_heartElapsedTime;
    if (limit > 0 && silence > limit) this.onSilence();
    // A reply that never comes is left to the limit of silence.
    else if (silence > MAX_HEARTBEAT_COUNT) this.ask();
  }

  /** Never for a server whose silence means nothing. */
  get isOverdue(): boolean {
    if (!this.isOn || GameConfig.heartBeatTimeout <= 0 || GameConfig.heartBeatPauseTime > 0) return false;
    const isLong = (since: number) => clock.now - since > OVERDUE;
    return (
      this.isConnected() && isLong(this.m_heartElapsedTime) && this.underway.some(({ at }) => isLong(at))
    );
  }

  /** Whether the server is there: what is on its way asks that already. */
  ask(): void {
    if (!this.underway.length) this.send();
  }

  /** `then` runs with the answer. */
  send(then = () => {}): void {
    if (!this.isConnected()) return;
    this.underway.push({ then, at: clock.now });
    const sinceReply = this._clientTimeCheck ? Math.floor((clock.now - this._clientTimeCheck) / 1000) : 0;
    MsgDispatcher.Instance.sendNetData(new ReqHeartMsg({ time: GameUtils.ServerInitTime + sinceReply }));
  }

  hear({ time, time2, tzoffs }: ResHeartMsg): void {
    GameUtils.ServerInitTime = time2;
    GameUtils.ServerTime = time * 1000;
    GameUtils.tzOffset = tzoffs;
    this._clientTimeCheck = this.m_heartElapsedTime = clock.now;
    this.noteMove();
    this.underway.shift()?.then();
    this.noticeDay();
  }

  /** Screens ask anew on a new day: they get its counts only from a server that has begun it. */
  private noticeDay(): void {
    const before = this.day;
    this.day = GameUtils.serverDay;
    if (before !== undefined && before !== this.day) MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  }
}
