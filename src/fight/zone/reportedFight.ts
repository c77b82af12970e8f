import { isResultShown } from '../../data/zoneFights/warResult';
import { clock } from '../../platform/clock';
import { CopyFight } from '../zone/copyFight';

/** A fight whose end the client tells the server. Only the window of its result ends it. */
export abstract class ReportedFight extends CopyFight {
  private report: (() => void) | null = null;

  /** Runs again after a lost connection, as long as no result has come. Without one the player goes on after a while. */
  protected tell(report: () => void) {
    this.report = report;
    this.waitForResult(this.goOnWithoutResult);
    report();
  }

  override onSocketClosed() {
    super.onSocketClosed();
    clock.clear(this, this.goOnWithoutResult);
  }

  override onReconnect() {
    super.onReconnect();
    if (this.report && !isResultShown()) this.tell(this.report);
  }

  protected goOnWithoutResult() {
    if (!isResultShown()) this.delayFightOver(true, 0);
  }
}
