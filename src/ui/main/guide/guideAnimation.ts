import { stopTweens, tween } from '../../../platform/tween';
import type { GuideView } from './guideOverlay';

const travelTime = 400;

/** Moves the hand. While it travels, nothing can be pressed. */
export class GuideAnimation {
  /** Where it goes, or stands. */
  private target = { x: 0, y: 0, rotation: 0 };
  private saved = { x: 0, y: 0, rotation: 0 };

  constructor(private view: GuideView | undefined) {}

  /** A hand that has never been anywhere is simply there. */
  move(x: number, y: number, rotation: number): void {
    if (!this.view) return;
    const { m_n0: hand, m_n6: blocker } = this.view;
    const { target } = this;
    const stands = (target.x === 0 && target.y === 0) || (target.x === x && target.y === y);
    this.target = { x, y, rotation };
    stopTweens(hand);
    this.rest(stands);
    if (stands) {
      hand.setPosition(x, y);
      hand.rotation = rotation;
      return;
    }
    blocker.visible = true;
    tween(hand, { x, y, rotation }, travelTime, { complete: () => this.rest(true) });
  }

  /** Whether the hand is on its way. */
  get isMoving(): boolean {
    return !!this.view && !this.view.m_n0.m_n1.visible;
  }

  savePos(): void {
    if (!this.view) return;
    const { x, y, rotation } = this.view.m_n0;
    this.saved = { x, y, rotation };
  }

  /** Goes the way from the kept place once more. */
  rePlay(): void {
    if (!this.view) return;
    const { m_n0: hand } = this.view;
    const { x, y, rotation } = this.isMoving ? this.target : hand;
    hand.setPosition(this.saved.x, this.saved.y);
    hand.rotation = this.saved.rotation;
    this.target = { ...this.saved };
    this.move(x, y, rotation);
  }

  clear(): void {
    if (this.view) stopTweens(this.view.m_n0);
  }

  destroy(): void {
    this.clear();
    this.view = undefined;
    this.target = { x: 0, y: 0, rotation: 0 };
    this.saved = { x: 0, y: 0, rotation: 0 };
  }

  private rest(rests: boolean): void {
    if (!this.view || this.view.disposed) return;
    this.view.m_n0.m_n1.visible = rests;
    if (rests) this.view.m_n6.visible = false;
  }
}
