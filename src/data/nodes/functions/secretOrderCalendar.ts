import { services } from '../../../framework/services';
import { dayBegin } from '../../../framework/utils/calendar';
import { DAY } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import { SecretOrderMgr } from '../../config/secretOrderMgr';

const openingDay: Readonly<Record<number, () => number>> = {
  801: () => SecretOrderMgr.Instance.god_OpenDay,
  802: () => SecretOrderMgr.Instance.star_OpenDay,
  803: () => SecretOrderMgr.Instance.exp_OpenDay,
  804: () => SecretOrderMgr.Instance.abyss_OpenDay,
};

const limited = Object.keys(openingDay).map(Number);

/** Some secret orders open so many days after the player's role was made. */
export class SecretOrderCalendar {
  /** The last answers, by function. */
  private openState: Record<number, boolean> = {};

  /** `changed` is called when an order opens, or an answer differs from the last. */
  constructor(private readonly changed: () => void) {}

  isOpen(functionId: number): boolean {
    if (!(functionId in openingDay)) return true;
    const isOpen = this.timeLeft(functionId) <= 0;
    if (!isOpen) this.waitForNext();
    if (isOpen !== !!this.openState[functionId]) {
      this.openState[functionId] = isOpen;
      clock.frameOnce(1, this, this.changed);
    }
    return isOpen;
  }

  private timeLeft(functionId: number): number {
    const created = GameUtils.timeToSrvZoneMs(services.data.CharactorInfo.createtime * 1000);
    return dayBegin(created) + openingDay[functionId]() * DAY - GameUtils.SrvZoneTimeMs;
  }

  /** Months may lie ahead: only the client's own clock can wait that long. */
  private waitForNext(): void {
    const ahead = limited.map(functionId => this.timeLeft(functionId)).filter(left => left > 0);
    clock.once(Math.min(...ahead), this, this.check);
  }

  private check(): void {
    for (const functionId of limited) this.isOpen(functionId);
  }
}
