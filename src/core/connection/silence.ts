import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import { clock } from '../../platform/clock';
import { page } from '../../platform/page';
import { GameConfig } from '../gameConfig';

/** Milliseconds. Not every request has an answer, so then a heartbeat asks for one. */
const UNSURE = 1000;
const LATE = 3000;

/** Shows the player of any screen that the game waits, when the server was asked something and says nothing at all. */
export class Silence {
  private isAwaited = false;
  private isShown = false;

  constructor(private readonly beat: () => void) {}

  /** The server owes a word from now on. */
  begin(): void {
    if (this.isAwaited || GameConfig.heartBeatTimeout <= 0) return;
    this.isAwaited = true;
    clock.once(UNSURE, this, this.beat);
    clock.once(LATE, this, this.show);
  }

  /** For when it is known before. */
  show(): void {
    this.isShown = true;
    services.showWaiting(lang(page.isOffline ? 'noNetwork' : 'awaitsServer'));
  }

  /** Gives whether the player has seen it. */
  end(): boolean {
    const { isShown } = this;
    clock.clearAll(this);
    this.isAwaited = this.isShown = false;
    if (isShown) services.showWaiting('');
    return isShown;
  }
}
