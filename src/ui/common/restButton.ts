import { clock } from '../../platform/clock';
import type { DisplayNode } from '../../platform/node';

const AFTER_PAYING = 2000;

/** Takes no taps for a while. The timer is the button's own, so the button wakes also when its screen has left. */
export function restButton(button: DisplayNode, ms = AFTER_PAYING): void {
  button.touchable = false;
  clock.once(ms, button, () => {
    button.touchable = true;
  });
}
