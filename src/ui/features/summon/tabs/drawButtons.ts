/*
 * Fills the buttons for one and ten draws that the summon pages share, and works out when the
 * server's day ends. The callers decide on price, red point, free draws and label; the functions
 * here write them to the button and keep no state. The countdown has a controller of its own on
 * the button for one, so price and countdown can be drawn in either order.
 */
import type { CostInfo } from '../../../../data/config/gods/costs';
import { DAY } from '../../../../framework/utils/durations';
import { GameUtils } from '../../../../framework/utils/gameUtils';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { rich } from '../../../../framework/utils/text';
import { toDateTime } from '../../../../framework/utils/times';
import type { View } from '../../../../platform/kit/package';
import { showPriceNumber } from '../../../framework/utils/itemTexts';
import type { PageJiTan2 } from '../../../packages/PageJiTan2';
import { showPriceIcon } from '../prices';

export type ViewOf<Name extends keyof (typeof PageJiTan2)['components']> = View<
  (typeof PageJiTan2)['components'][Name]
>;
export type OneButton = ViewOf<'oneBtn'>;
export type TenButton = ViewOf<'tenBtn'>;

interface Offer {
  price: CostInfo | undefined;
  iconScale: number;
  hasRedPoint: boolean;
}

export function drawOneButton(
  button: OneButton,
  { price, iconScale, hasRedPoint }: Offer,
  free: number,
): void {
  button.m_n9.text = lang('summonOne');
  // With 3 free draws the button goes to page 1 and its text ends in (3); at 0 it goes to page 0,
  // though the text is still written.
  button.m_c1.selectedIndex = free > 0 ? 1 : 0;
  button.m_oneFreeTxt.text = `${lang('free')}(${free})`;
  showPriceNumber(button.m_oneValueTxt, price);
  button.m_redpoint.visible = hasRedPoint;
  showPriceIcon(button.m_icon, price, iconScale);
}

export function drawTenButton(
  button: TenButton,
  { price, iconScale, hasRedPoint }: Offer,
  label: string,
): void {
  button.m_n11.text = lang('summonTen');
  button.m_c1.selectedIndex = label ? 1 : 0;
  button.m_tenFreeTxt.text = label;
  showPriceNumber(button.m_tenValueTxt, price);
  button.m_redpoint.visible = hasRedPoint;
  showPriceIcon(button.m_icon, price, iconScale);
}

/** Shows the seconds until the next free draw over the button; 0 shows nothing. */
export function showCountdown(button: OneButton, seconds: number, color: string): void {
  button.m_c2.selectedIndex = seconds > 0 ? 1 : 0;
  button.m_cutTimeTxt.html =
    seconds > 0 ? lang('jitanAfterTxt', rich(warpColorStr(color, toDateTime(seconds)))) : '';
}

/** The server time at which the next day begins: at midnight, in spite of the name. */
export function formatNextDayFiveHours(): number {
  // The time of day is that of the server's zone, but only the span left is added to ServerTime.
  // At 22:00 that is two hours; at midnight exactly it is 0, so the result is the present moment
  // and not a day later.
  const sinceMidnight = GameUtils.SrvZoneTimeMs % DAY;
  return GameUtils.ServerTime + (sinceMidnight && DAY - sinceMidnight);
}
