import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { ScreenConfig } from '../../../core/screenConfig';
import { createView } from '../../../platform/kit/build';
import type { View } from '../../../platform/kit/package';
import { stopTweens, tween } from '../../../platform/tween';
import { Login } from '../../packages/Login';

/** Milliseconds. What is over sooner is hardly seen. */
const FADE = 600;
const BELOW_TITLES = 96;
const MARGIN = 24;

let sign: View<(typeof Login)['components']['Waiting']> | undefined;

/** A small sun turns beside these words while the game waits for something. All else can be tapped. None take it away. */
export function showWaiting(text: string): void {
  sign ??= createView(Login, 'Waiting');
  stopTweens(sign);
  if (!text) {
    sign.removeSelf();
    return;
  }
  sign.m_text.text = text;
  sign.width = sign.m_text.x + sign.m_text.textWidth + MARGIN;
  sign.setPosition((ScreenConfig.WINDOW_DESIGN_WIDTH - sign.width) / 2, BELOW_TITLES);
  if (!sign.parent) sign.alpha = 0;
  const { layer_Tip } = DisplayLayerManager.Instance;
  layer_Tip.add(sign);
  layer_Tip.show();
  tween(sign, { alpha: 1 }, FADE);
}
