import { H5Console } from '../../framework/h5Console';
import { services } from '../../framework/services';
import { clock } from '../../platform/clock';
import { stage } from '../../platform/node';
import { GameConfig } from '../gameConfig';
import type { Heartbeat } from './heartbeat';

/** Seconds. */
const USUAL_LIMIT = 180;

/** Phones put the client to sleep in the background, and its connection with it. */
export class Background {
  /** When the client went there, on the device's clock; 0 in front. */
  private _backStageTime = 0;

  /** `onBackStageTimeout` runs where the clock runs on in the background, `onReturn` hears whether that was for long. */
  constructor(
    private readonly heartbeat: Heartbeat,
    private readonly onBackStageTimeout: () => void,
    private readonly onReturn: (wasLong: boolean) => void,
  ) {}

  forget(): void {
    this._backStageTime = 0;
  }

  onVisibilityChange(): void {
    H5Console.log(`page visible: ${stage.pageVisible}`);
    clock.clear(this, this.onBackStageTimeout);
    if (services.loginScreen.current) this.forget();
    else if (stage.pageVisible) this.comeBack();
    else {
      clock.once(this.limit, this, this.onBackStageTimeout);
      this._backStageTime = clock.wallTime();
    }
    if (stage.pageVisible) {
      this.heartbeat.refresh();
      this.heartbeat.start();
    } else this.heartbeat.stop();
  }

  private comeBack(): void {
    const away = this._backStageTime ? clock.wallTime() - this._backStageTime : 0;
    this.forget();
    if (away > 0) this.heartbeat.wakeUp();
    this.onReturn(away >= this.limit);
  }

  private get limit(): number {
    const { backStageTimeout } = GameConfig;
    return (backStageTimeout > 0 ? backStageTimeout : USUAL_LIMIT) * 1000;
  }
}
