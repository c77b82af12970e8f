/*
 * Puts a banner with the round's number on the effect layer, centred across the stage and with its
 * top at 30% of the height, such as 300 on a stage 1000 high.
 */
import { DisplayLayerManager } from '../../core/displayLayerManager';
import { lang } from '../../framework/utils/lang';
import { createView } from '../../platform/kit/build';
import { stage } from '../../platform/node';
import type { TextField } from '../../platform/text/textField';

/** Of the stage's height. */
const PLACE = 0.3;

/** Names the round that begins, over the fight. */
export function showRoundBanner(round: number): void {
  const banner = createView('D3', 'RoundBanner');
  if (!banner) return;
  // Taps go through the banner to the fight below.
  banner.touchable = false;
  (banner.child('title') as TextField).text = lang('roundBanner', round);
  banner.setPosition((stage.width - banner.width) / 2, stage.height * PLACE);
  DisplayLayerManager.Instance.layer_UI3DEffect.add(banner);
  banner.transition('t0')?.play({ passes: true });
}
