import { secondToTimeStr } from '../../../framework/utils/times';
import { ActivityButtonTimer } from './activityButtonTimer';
import { type ActivityButton, drawButton } from './activityUtils';

export type ButtonKey = [activityId: bigint, missionIndex: number, ctrlIndex: number];

/** Who draws each button. A list hands the button of a row that has scrolled away to another mission. */
const drawers = new WeakMap<ActivityButton, WaitingButton>();

/** A mission's button that shows the time for which it waits, and otherwise what its widget says. */
export class WaitingButton {
  readonly timer = new ActivityButtonTimer();
  private count?: string;
  private wait = () => {};

  /** `draw` gives the button its usual look: now, or when the wait is over. */
  show(button: ActivityButton, key: ButtonKey, draw: () => void): void {
    const { timer } = this;
    this.wait = () => {
      drawButton(button, secondToTimeStr(timer.time), false);
      button.m_redPoint.visible = false;
    };
    const isOwn = () => !button.disposed && drawers.get(button) === this;
    drawers.set(button, this);
    timer.clearTimer();
    timer.setActivityInfo(...key);
    timer.addUpdate(() => isOwn() && this.wait());
    timer.addComplete(() => isOwn() && draw());
    timer.startLoopTimer();
  }

  /** Lets a press through unless the button waits. `send` gives false for one that was held back. */
  press(send: () => unknown): void {
    if (!this.timer.isInTime() && send() !== false) this.timer.startTimer(this.wait);
  }

  /** A count that has changed means that the purchase went through, and ends the wait. Call it before `show`. */
  noteCount(key: ButtonKey, count: string | undefined): void {
    if (this.count && count !== this.count) this.timer.removeTimeInfo(...key);
    this.count = count;
  }

  stop(): void {
    this.timer.clearTimer();
    this.count = undefined;
  }
}
