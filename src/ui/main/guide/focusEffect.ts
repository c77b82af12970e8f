/*
 * Plays a ripple where a press lands, and a second one shortly after if the press follows another
 * quickly. Both views are made once and reused. The timers belong to the instance, so hiding
 * cancels them together, and after destruction a press does nothing.
 */
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import type { DisplayNode } from '../../../platform/node';
import { CommonCom } from '../../packages/CommonCom';

const secondAfter = 150;
const continueTime = 500;

const makeRipple = () => {
  const ripple = createView(CommonCom, 'GuideFocus');
  ripple.touchable = ripple.visible = false;
  return ripple;
};
type Ripple = ReturnType<typeof makeRipple>;

/** Ripples that draw the eye to a place. Whoever presses twice in a row sees a second one. */
export class FocusEffect {
  /** For a moment after each press. */
  isContinueClick = false;
  private ripples: readonly Ripple[];

  constructor(parent: DisplayNode) {
    this.ripples = [makeRipple(), makeRipple()];
    for (const ripple of this.ripples) parent.add(ripple);
  }

  playFocusAnimation({ x, y }: { x: number; y: number }): void {
    const [first, second] = this.ripples;
    if (!first) return;
    // A position is the upper left corner: a ripple 100 wide for x = 300 is put at 250.
    for (const ripple of this.ripples) ripple.setPosition(x - ripple.width / 2, y - ripple.height / 2);
    play(first);
    // Read before it is set below, so the first press of a row plays one ripple.
    if (this.isContinueClick) clock.once(secondAfter, this, () => play(second));
    this.isContinueClick = true;
    clock.once(continueTime, this, this.endContinueClick);
  }

  hideFocuseEffect(): void {
    clock.clearAll(this);
    this.isContinueClick = false;
    for (const ripple of this.ripples) {
      ripple.m_t0.stop();
      ripple.visible = false;
    }
  }

  destroyFocusEffects(): void {
    this.hideFocuseEffect();
    for (const ripple of this.ripples) ripple.dispose();
    this.ripples = [];
  }

  private endContinueClick(): void {
    this.isContinueClick = false;
  }
}

function play(ripple: Ripple): void {
  // A ripple still playing isn't started again, though it has already moved to the new place.
  if (ripple.m_t0.playing) return;
  ripple.visible = true;
  ripple.m_t0.play(() => {
    ripple.visible = false;
  });
}
