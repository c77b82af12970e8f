import { isResultShown } from '../../data/zoneFights/warResult';
import { clock } from '../../platform/clock';
import { waitForResult } from './awaitResult';
import type { CopyFight } from './copyFight';

/** Tells the server how a fight has ended, until the window of the result opens. Only that window ends the fight. */
export class ResultTelling {
  private report: (() => void) | null = null;

  constructor(private readonly fight: Pick<CopyFight, 'ending' | 'onNoResult'>) {}

  /** Runs again after a lost connection, as long as no result has come. Without one the player goes on after a while. */
  tell(report: () => void) {
    this.report = report;
    waitForResult(this, this.goOnWithoutResult);
    report();
  }

  /** For a mode that knows its result before the window opens. */
  stopTelling() {
    this.report = null;
    clock.clear(this, this.goOnWithoutResult);
  }

  onSocketClosed() {
    clock.clear(this, this.goOnWithoutResult);
  }

  onReconnect() {
    if (this.report && !isResultShown()) this.tell(this.report);
  }

  private goOnWithoutResult() {
    if (isResultShown()) return;
    this.fight.ending.delayFightOver(true, 0);
    this.fight.onNoResult();
  }
}
