import { isResultShown } from '../../data/zoneFights/warResult';
import { clock } from '../../platform/clock';
import { waitForResult } from './awaitResult';
import { CopyFight } from './copyFight';

/** A fight whose end the client tells the server. Only the window of its result ends it. */
export abstract class ReportedFight extends CopyFight {
  private report: (() => void) | null = null;

  /** Runs again after a lost connection, as long as no result has come. Without one the player goes on after a while. */
  protected tell(report: () => void) {
    this.report = report;
    waitForResult(this, this.goOnWithoutResult);
    report();
  }

  /** For a mode that knows its result before the window opens. */
  protected stopTelling() {
    this.report = null;
    clock.clear(this, this.goOnWithoutResult);
  }

  /** Where the player goes when no result has come. */
  protected onNoResult() {}

  override onSocketClosed() {
    super.onSocketClosed();
    clock.clear(this, this.goOnWithoutResult);
  }

  override onReconnect() {
    super.onReconnect();
    if (this.report && !isResultShown()) this.tell(this.report);
  }

  private goOnWithoutResult() {
    if (isResultShown()) return;
    this.delayFightOver(true, 0);
    this.onNoResult();
  }
}
