import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import { SECOND } from '../../../../framework/utils/durations';
import { GameUtils } from '../../../../framework/utils/gameUtils';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { clock } from '../../../../platform/clock';
import { ReqDrawInfoMsg } from '../../../../protocol/luckyDraw';
import { formatNextDayFiveHours, type OneButton, showCountdown } from './drawButtons';

export const askDrawInfo = () => MsgDispatcher.Instance.sendNetData(new ReqDrawInfoMsg());

/** Counts down over a button to the new day, and then asks for its free draws. */
export class DailyCountdown {
  private end = 0;

  constructor(private readonly button: OneButton) {}

  /** Only a tick asks, never the start: a reply in the day's last second would ask again at once. */
  start(): void {
    this.end = formatNextDayFiveHours();
    showCountdown(this.button, Math.max(this.secondsLeft, 1), GlobalConst.DEEP_GREEN);
    clock.loop(SECOND, this, this.setTime);
  }

  stop(): void {
    clock.clearAll(this);
    showCountdown(this.button, 0, '');
  }

  private get secondsLeft(): number {
    return Math.floor((this.end - GameUtils.ServerTime) / SECOND);
  }

  private setTime(): void {
    if (this.secondsLeft > 0) {
      showCountdown(this.button, this.secondsLeft, GlobalConst.DEEP_GREEN);
      return;
    }
    this.stop();
    askDrawInfo();
  }
}
