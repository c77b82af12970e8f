/*
 * Draws a score bar with its numbers, for single ways as well as for the troop panel's total.
 */
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { clamp } from '../../../../platform/clamp';
import type { View } from '../../../../platform/kit/package';
import type { PageStronger } from '../../../packages/PageStronger';

export type Part<Name extends keyof (typeof PageStronger)['components']> = View<
  (typeof PageStronger)['components'][Name]
>;

/** The player's score against that of the reference, once the server has told them. */
export function drawScore(view: Part<'Score'>, own = 0, reference = 0): void {
  view.m_label.text = lang('626');
  // 150 against 200 fills 0.75 of the bar, and 300 against 200 stops at 1. A reference of 0 gives
  // an empty bar instead of a division by zero.
  view.m_bar.scaleX = reference ? clamp(own / reference, 0, 1) : 0;
  // An empty map means that no scores have come yet, so the text stays empty instead of reading
  // "0/0".
  view.m_numbers.text = services.data.CharactorNode.strongerScores.size ? `${own}/${reference}` : '';
}
