import { ScreenConfig } from '../../../core/screenConfig';
import type { DisplayNode } from '../../../platform/node';
import { ease, stopTweens, tween } from '../../../platform/tween';

const slideTime = 300;
const openTime = 200;
const sliding = new WeakSet<DisplayNode>();

/** Slides a view up from the lower edge while it fades in. One that slides already goes on. */
export function TweenUpWindow(view: DisplayNode, margin = 124, targetY?: number): void {
  if (sliding.has(view)) return;
  const { WINDOW_HIGHT, WINDOW_DESIGN_HEIGHT, iPhoneXOffset } = ScreenConfig;
  const y = targetY ?? Math.max(WINDOW_HIGHT, WINDOW_DESIGN_HEIGHT) - view.height - margin + iPhoneXOffset;
  sliding.add(view);
  view.y = WINDOW_HIGHT;
  view.alpha = 0;
  tween(view, { y, alpha: 1 }, slideTime, { complete: () => sliding.delete(view) });
}

/** The same to the middle of the screen, for dialogs. */
export function TweenUpWindowD(view: DisplayNode): void {
  stopTweens(view);
  sliding.delete(view);
  TweenUpWindow(view, 0, (ScreenConfig.WINDOW_HIGHT - view.height) / 2 - ScreenConfig.UIPosY);
}

/** How pages and backgrounds come in: they fade in and settle on their place. */
export function playUIOpenAnimation(view: DisplayNode, targetY = view.y): void {
  stopTweens(view);
  view.alpha = 0;
  view.y = targetY + 30;
  tween(view, { alpha: 1, y: targetY }, openTime, { ease: ease.quadOut });
}
