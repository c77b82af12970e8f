/*
 * Fights the waves of a daily copy and reports to its server. A won or lost fight takes the way of
 * WavesFight, with the experience sent on top. When the time is over, the fight only asks the
 * server and clears the field; it ends once onServerOver is called, and then tells m_onTimeOver
 * instead of the usual callback.
 */
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import { ReqWingEndFinalAddExpMsg, ReqWinWaveWingFBMsg } from '../../protocol/copies';
import { ReqCountDownOverSglZoneMsg } from '../../protocol/zoneFight';
import type { Outcome } from '../base/fightEnding';
import type { ShowRecord } from '../records';
import { EndType } from '../zone/endRecord';
import { type OnWavesFinish, type Waves, WavesFight } from './wavesFight';

export type OnWingTimeOver = (experience: number, injuries: ShowRecord[], notice?: unknown) => void;

export const DAILY_COPIES_LINK = 'panel_149';

const send = (message: object) => MsgDispatcher.Instance.sendNetData(message);

/** A daily copy. Its server hears of each wave, and says itself that the time is over. */
export class WingFight extends WavesFight {
  private m_onTimeOver?: OnWingTimeOver;

  override setCopyInfo(waves: Waves, onFinish: OnWavesFinish, onTimeOver?: OnWingTimeOver) {
    super.setCopyInfo(waves, onFinish);
    this.m_onTimeOver = onTimeOver;
  }

  /**
   * Runs for a won wave that others follow: with q_max_wave 3 it reports waves 1 and 2, while the
   * third goes through onDecided.
   */
  override onWaveWing() {
    send(new ReqWinWaveWingFBMsg({ zoneId: this.zoneModelId }));
  }

  override onDecided(outcome: Outcome) {
    // The inherited way would report a loss at once, before the server has answered.
    if (outcome === 'timeOver') this.waitForServer();
    else super.onDecided(outcome);
  }

  override callFinish(isWon: boolean) {
    this.sendExpToServer();
    super.callFinish(isWon);
  }

  sendExpToServer() {
    // BigInt throws on a fraction, so _addExp has to be a whole number by now.
    send(new ReqWingEndFinalAddExpMsg({ zoneId: this.zoneModelId, nFinalExp: BigInt(this._addExp) }));
  }

  /** The server answers with the end of the copy. */
  private waitForServer() {
    this.sendEndRecord(EndType.other);
    this.telling.tell(() => send(new ReqCountDownOverSglZoneMsg()));
    this.clearEnemies();
  }

  override onServerTimeOver(notice?: unknown) {
    this.onServerOver(notice);
  }

  onServerOver(notice?: unknown) {
    // An answer that comes when the fight already counts as over is dropped, and m_onTimeOver
    // isn't called for it.
    if (this.m_checkedFightOver) return;
    this.sendEndRecord(EndType.other);
    this.onFightOver();
    const injuries = this.reports.buildInjureRecord();
    this.telling.tell(() => this.m_onTimeOver?.(this._addExp, injuries, notice));
  }

  override onBtnLeaveImpl() {
    if (!this.m_checkedFightOver) this.leaveZone();
  }

  override onAfterLeave() {
    services.openLink(DAILY_COPIES_LINK);
  }
}
