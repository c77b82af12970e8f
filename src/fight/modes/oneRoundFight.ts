import { MsgDispatcher } from '../../framework/msgDispatcher';
import { ReqSglZoneFailMsg } from '../../protocol/zoneFight';
import { TEAM_MY } from '../constants';
import { CopyUtil } from '../zone/copyUtil';
import { EndType } from '../zone/endRecord';
import { ReportedFight } from '../zone/reportedFight';

/** Won when the last enemy falls; lost with the last god, with the time, or by leaving. */
export abstract class OneRoundFight extends ReportedFight {
  protected override readonly endsByDeaths = true;
  m_end = false;

  /** Runs once, when the end records have been sent. The enemies are still on the field. */
  protected abstract finish(isWon: boolean): void;

  /** If both sides fall at once, the fight is lost. */
  override checkFightOver() {
    if (this.m_checkedFightOver || this.isDeleted) return;
    const teams = this.getPlayerManager().teamIDArray;
    if (teams.length > 1) return;
    this.countdown.stopUILimitTime();
    if (teams[0] === TEAM_MY) {
      CopyUtil.playEndFightCamera(this, () => this._toEndFight(true));
      return;
    }
    MsgDispatcher.Instance.sendNetData(new ReqSglZoneFailMsg());
    this._toEndFight(false);
  }

  override onUILimitTimeOver() {
    this._toEndFight(false);
  }

  override onBtnLeaveImpl() {
    this._toEndFight(false);
  }

  _toEndFight(isWon: boolean) {
    if (this.m_end) return;
    this.m_end = true;
    this._isWin = isWon;
    CopyUtil.sendRemainGodMsg(this.zoneModelId, this.gods.getAliveGodLongIDs(), this, EndType.other);
    this.sendFightEndCheckInfoOnCopy();
    this.finish(isWon);
  }
}
