/*
 * Keeps the bets, the flying comments and the notices of the peak arena in one model and tells the
 * screens of changes by events. Requests go out through the `req` methods and change no record
 * themselves; the handlers set up in `init` write the answers into the model and then mostly send
 * an event. Comments are pulled rather than pushed: a screen calls `popBullet` again and again,
 * and an empty queue makes it read the channel. What may be bet on and which record is shown
 * depends on the period and the moments that `topArena` knows.
 */
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GetNumArray, randomNum } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import {
  ReqReadChannelBCStreamMsg,
  ReqSendBCChannelMsg,
  ResReadChannelBCStreamMsg,
  ResSendBCChannelMsg,
} from '../../../protocol/chat';
import { ResOpenFunPanelMsg } from '../../../protocol/functionOpen';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import {
  ReqTopGuessBetMsg,
  ReqTopGuessInfoMsg,
  ReqTopGuessRateMsg,
  ResTopGuessBetMsg,
  ResTopGuessInfoMsg,
  ResTopGuessRateMsg,
  type TopGuessRecord,
} from '../../../protocol/topArena';
import { PeakSetting, q_peakedness_config, TopArenaProtoMgr } from '../../config/peakArena/topArenaProtoMgr';
import { DataNode } from '../dataNode';
import { type Bullet, GuessNotice, TopGuessModel } from './topGuessModel';

const LEVEL_TOO_LOW = 111006;

/**
 * Undefined when there is no such row, so each caller brings its own fallback.
 */
const setting = (id: number) => q_peakedness_config.get(id)?.q_value;

/** The bets on the featured matches of the peak arena, and the comments that fly over them. */
export class TopGuessDataNode extends DataNode {
  private readonly model = new TopGuessModel();

  init(): void {
    // The model gets its defaults and settings before a handler can write to it.
    this.reset();
    this.onQuietly(ResTopGuessInfoMsg, message => {
      // The list is replaced as a whole. A record taken from the old list gets no later bets or
      // odds, so look it up again after this event.
      this.model.records = message.recordList;
      MsgDispatcher.Instance.sendEvent(TopGuessModel.MSG_UPDATE_GUESS, message);
    });
    this.onQuietly(ResTopGuessBetMsg, answer => {
      const record = this.getRecord(answer.period);
      // The side is noted only when the server has accepted the bet. A refusal leaves the record
      // alone, but the event still goes out, so that a screen can react to `errCode`.
      if (record && answer.errCode === 0) record.guessWin = answer.guessWin;
      MsgDispatcher.Instance.sendEvent(TopGuessModel.MSG_GUESS_BET, answer);
    });
    this.onQuietly(ResTopGuessRateMsg, ({ period, rate1, rate2 }) => {
      const record = this.getRecord(period);
      if (record) Object.assign(record, { rate1, rate2 });
      MsgDispatcher.Instance.sendEvent(TopGuessModel.MSG_UPDATE_RATE);
    });
    // No event for these: they wait in the queue until `popBullet` takes them.
    this.onQuietly(ResReadChannelBCStreamMsg, ({ bulletComments }) =>
      this.model.bullets.push(...bulletComments),
    );
    this.onQuietly(ResSendBCChannelMsg, message => {
      this.model.bullets.push(message.bulletComment);
      MsgDispatcher.Instance.sendEvent(TopGuessModel.MSG_PUSH_BULLET, message);
    });
    this.onQuietly(ResOpenFunPanelMsg, message => this.takeNotice(message));
    // A login tells what is open, not what has closed meanwhile, which would keep the next notice out.
    this.onQuietly(ResMyPlayerInfoMsg, () => {
      this.model.tipType = this.model.freeChipState = 0;
    });
  }

  override getData(): TopGuessModel {
    return this.model;
  }

  get tipType(): number {
    return this.model.tipType;
  }

  // bets

  getRecord(period: number): TopGuessRecord | null {
    return this.model.records.find(record => record.period === period) ?? null;
  }

  /**
   * A period without a record and a record whose side is still 0 both count as not bet.
   */
  hasGuessWin(period: number): boolean {
    return (this.getRecord(period)?.guessWin ?? 0) > 0;
  }

  /** The last period's match until the new pairings are published, then none until betting opens. */
  queryRecordShouldShowNow(): TopGuessRecord | null {
    const { topArena } = services.data;
    const { period } = topArena.getData();
    // In period 3, before its pairings are out, this looks up the record of period 2. In period 1
    // it looks for period 0.
    if (topArena.secondsUntil('flushTime') > 0) return this.getRecord(period - 1);
    // Three stages in order: flush still ahead gives the last record, flush past with betting
    // ahead gives null, and both past gives the record of the period itself.
    return this.flushTimeOverAndGuessCD ? null : this.getRecord(period);
  }

  get flushTimeOverAndGuessCD(): boolean {
    const { topArena } = services.data;
    // The two tests leave just the gap between the pairings and the betting: 0 and 90 seconds give
    // true, 0 and 0 give false.
    return topArena.secondsUntil('flushTime') === 0 && topArena.secondsUntil('guessTime') > 0;
  }

  /** The level from which a player may bet. */
  get betLevel(): number {
    // Without the setting the level is 0, which keeps nobody out.
    return Number(setting(PeakSetting.betLevel) ?? 0);
  }

  /** `guessWin` is the side, 1 or 2. False when nothing was sent. */
  reqTopGuessBet(period: number, guessWin: number, betMoney = 1): boolean {
    if (!services.data.topArena.isSeasonPeriod(period)) return false;
    // The level itself is enough: with a `betLevel` of 40 a player of level 40 may bet, one of 39
    // gets the prompt.
    if (services.data.CharactorInfo.level < this.betLevel) {
      services.showPrompt(LEVEL_TOO_LOW, [this.betLevel]);
      return false;
    }
    this.send(new ReqTopGuessBetMsg({ period, guessWin, betMoney }));
    // The stakes and the odds have changed with it.
    this.reqTopGuessInfo();
    // True says that the request is out, not that the bet stands; that comes with
    // `ResTopGuessBetMsg`.
    return true;
  }

  reqTopGuessInfo(): void {
    this.send(new ReqTopGuessInfoMsg());
  }

  reqTopGuessRate(period: number): void {
    this.send(new ReqTopGuessRateMsg({ period }));
  }

  // comments

  reqChangeBulletState(): void {
    this.model.enableBullet = !this.model.enableBullet;
    MsgDispatcher.Instance.sendEvent(TopGuessModel.MSG_UPDATE_BULLET_STATE);
  }

  /** The channel is read when none waits, so only while somebody wants to show comments. */
  popBullet(row: number): Bullet | null {
    const { model } = this;
    const commet = model.bullets.shift();
    if (!commet) {
      // The answer arrives later through the handler, so this call still returns null and the
      // caller has to try again.
      this.readChannel();
      return null;
    }
    model.lastEmitRow = row;
    return {
      row,
      commet,
      speed: randomNum(model.minSpeed, model.maxSpeed),
      delay: randomNum(model.minDelay, model.maxDelay),
      color: model.colorList[randomNum(0, model.colorList.length - 1)],
    };
  }

  reqSendBullet(content: string): void {
    const { channelType: channel, channelId } = this.model;
    this.send(new ReqSendBCChannelMsg({ channel, channelId, content }));
    // The wait starts with the sending, not with the answer. A missing `bulletCd` means no wait.
    this.setCooldown(TopArenaProtoMgr.Instance.bulletCd || 0);
  }

  private setCooldown(seconds: number): void {
    this.model.sendCdTime = seconds;
    // One step is armed at a time. From 3 the count runs 3, 2, 1, 0 with an event for each, and 0
    // arms nothing more.
    if (seconds > 0) clock.once(1000, this, this.coolDown);
    MsgDispatcher.Instance.sendEvent(TopGuessModel.MSG_UPDATE_SENDBULLET_CD);
  }

  private coolDown(): void {
    this.setCooldown(Math.max(this.model.sendCdTime - 1, 0));
  }

  private readChannel(): void {
    const { model } = this;
    const { channelType: channel, channelId, readBulletCnt: cnt } = model;
    // Screens may poll as often as they like, since this limits the requests. With a delay of
    // 10000, a read at 50000 lets the next one out at 60000. After a reset the first read waits as
    // long, because `lastReadTime` starts at the current time.
    if (clock.now - model.lastReadTime < model.nextReadDelay) return;
    // Noted before any answer, so a read that brings nothing also waits for the full delay.
    model.lastReadTime = clock.now;
    this.send(new ReqReadChannelBCStreamMsg({ channel, channelId, cnt }));
  }

  private reset(): void {
    // Comes first, so that no countdown step armed earlier runs on the fresh model.
    clock.clearAll(this);
    this.model.init();
    this.initBulletCommet();
  }

  private initBulletCommet(): void {
    const { model } = this;
    // Needs the model's defaults in place, as they are the fallback. A setting that yields 3 and 8
    // makes speeds run from 3 to 8; without one, 2 and 6 stay.
    const numbers = (id: number, ...usual: number[]) => (setting(id) ? GetNumArray(setting(id)) : usual);
    model.colorList = setting(PeakSetting.bulletColors)?.split(',') ?? model.colorList;
    [model.minSpeed, model.maxSpeed] = numbers(PeakSetting.bulletSpeeds, model.minSpeed, model.maxSpeed);
    [model.minDelay, model.maxDelay] = numbers(PeakSetting.bulletDelays, model.minDelay, model.maxDelay);
    [model.nextReadDelay] = numbers(PeakSetting.readDelay, model.nextReadDelay);
    [model.readBulletCnt] = numbers(PeakSetting.readCount, model.readBulletCnt);
    [model.maxBulletRows] = numbers(PeakSetting.bulletRows, model.maxBulletRows);
  }

  private takeNotice(message: ResOpenFunPanelMsg): void {
    const { model } = this;
    const { funId, addParam } = message;
    // Any other `addParam` makes both false: the state stays as it is, though the event is still
    // sent.
    const [opens, closes] = [addParam === 'open', addParam === 'close'];
    if (funId === GuessNotice.freeChip) {
      if (opens || closes) model.freeChipState = Number(opens);
      MsgDispatcher.Instance.sendEvent(TopGuessModel.MSG_UPDATE_GUESS_FREE_CHIP, message);
    } else if (funId === GuessNotice.betting || funId === GuessNotice.result) {
      // Betting and result share one place, and the first to open keeps it. While 2001 is shown,
      // opening 2002 is dropped, not queued, and closing 2002 changes nothing; only closing 2001
      // sets the place back to 0.
      if (closes && model.tipType === funId) model.tipType = 0;
      else if (opens && model.tipType === 0) model.tipType = funId;
      MsgDispatcher.Instance.sendEvent(TopGuessModel.MSG_UPDATE_GUESS_TIP, message);
    }
  }
}
