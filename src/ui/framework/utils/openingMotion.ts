import { ScreenConfig } from '../../../core/screenConfig';
import { SetPageUtils } from '../../../core/setPageUtils';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';
import { ease, stopTweens, tween } from '../../../platform/tween';

const slideTime = GlobalConst.tweenDuration;
const openTime = 200;
const sliding = new WeakSet<DisplayNode>();

/** Slides a view up from the lower edge while it fades in. One that slides already goes on. */
export function TweenUpWindow(view: DisplayNode, margin = 124, targetY?: number): void {
  if (sliding.has(view)) return;
  const { WINDOW_HIGHT, iPhoneXOffset } = ScreenConfig;
  const y = targetY ?? WINDOW_HIGHT - view.height - margin + iPhoneXOffset;
  sliding.add(view);
  view.y = WINDOW_HIGHT;
  view.alpha = 0;
  tween(view, { y, alpha: 1 }, slideTime, { arrives: true, complete: () => sliding.delete(view) });
}

/** The same to the middle of the screen, for dialogs. They slide at the full frame rate, whichever the player has chosen. */
export function TweenUpWindowD(view: DisplayNode): void {
  stopTweens(view);
  sliding.delete(view);
  TweenUpWindow(view, 0, (ScreenConfig.WINDOW_HIGHT - view.height) / 2 - ScreenConfig.UIPosY);
  // By the clock and not by the tween, which never ends for a dialog that closes on its way.
  GameUtils.setGameFrameRate(60);
  clock.clear(SetPageUtils, SetPageUtils.restoreFrameRate);
  clock.once(slideTime, SetPageUtils, SetPageUtils.restoreFrameRate);
}

/** How pages and backgrounds come in: they fade in and settle on their place. */
export function playUIOpenAnimation(view: DisplayNode, targetY = view.y): void {
  stopTweens(view);
  view.alpha = 0;
  view.y = targetY + 30;
  tween(view, { alpha: 1, y: targetY }, openTime, { arrives: true, ease: ease.quadOut });
}
