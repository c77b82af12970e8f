import { MsgDispatcher } from '../../framework/msgDispatcher';
import { ReqSglZoneFailMsg } from '../../protocol/zoneFight';
import type { Outcome } from '../base/fightEnding';
import { CopyFight } from '../zone/copyFight';
import { EndType } from '../zone/endRecord';

/** Won when the last enemy falls; lost with the last god, with the time, or by leaving. */
export abstract class OneRoundFight extends CopyFight {
  protected override readonly endsByDeaths = true;

  /** Runs once, when the end records have been sent. The enemies are still on the field. */
  protected abstract finish(isWon: boolean): void;

  override onDecided(outcome: Outcome) {
    this._isWin = outcome === 'won';
    if (outcome === 'won' || outcome === 'lost') this.countdown.stopUILimitTime();
    // The server ends the zone with this. Whoever began the fight reports the loss, too, and is told the result.
    if (outcome === 'lost') MsgDispatcher.Instance.sendNetData(new ReqSglZoneFailMsg());
    this.sendEndRecord(EndType.other);
    this.sendFightEndCheckInfoOnCopy();
    this.finish(this._isWin);
  }
}
