/*
 * Turns a press on an altar's draw button into an offer, and the accepted offer into a request.
 * `takeDraw` hands `takeUp` a function that builds the offer from the present prices and free
 * draws. The question may pass two stages, first the bag for heroes, then the payment, and
 * `sendDraw` follows from `does`. The window of results calls `takeDraw` again, so a repeated draw
 * goes through all of this anew.
 */
import {
  type DrawKind,
  DrawType,
  JiTanCostProtoManager,
} from '../../../data/config/holyLand/jiTanCostProtoManager';
import { diamondQuestion } from '../../../data/text/icons';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { warpWords } from '../../../framework/utils/text';
import { ReqDrawMsg } from '../../../protocol/luckyDraw';
import { type Offer, takeUp } from '../../framework/offers';
import { askFirst } from '../askFirst';
import { openGodBagFullTips } from '../gods/godWarnings';
import { getFreeNum, offerOfDraw, pricesOf, TYPE_ONE, TYPE_TEN } from './drawPrices';
import { sendDraw } from './drawResult';

const config = JiTanCostProtoManager.Instance;

/** What is asked before ten of these are paid in diamonds. */
const tenQuestions: Readonly<Record<number, string>> = {
  [DrawType.commonArm]: '215005',
  [DrawType.dragon]: '215006',
};

/** Takes one draw or ten of the altar, or tells what keeps the player from it. The window of results offers as many again. */
export function takeDraw(kind: DrawKind | undefined, count: number, onShown?: () => void): void {
  if (kind) takeUp(() => offerOf(kind, count, onShown));
}

function offerOf(kind: DrawKind, count: number, onShown?: () => void): Offer {
  const { q_type: type } = kind;
  const prices = pricesOf(kind, count);
  // This is 0 when there is no second price, as when the day's ten arms for diamonds are used up.
  // `offerOfDraw` then falls back to the first price and asks nothing, so the 0 doesn't appear in
  // its question.
  const price = prices.second?.num ?? 0;
  const key = count === TYPE_TEN && tenQuestions[type];
  const offer = offerOfDraw({
    id: type,
    free: count === TYPE_ONE ? getFreeNum(kind, services.data.JiTanData.drawInfoOf(type)) : 0,
    prices,
    secondQuestion: key ? diamondQuestion(key, price, TYPE_TEN) : undefined,
    // The second argument repeats the draw with the same kind and count; `onShown` goes along, so
    // it is called after each repetition too.
    does: () => sendDraw(new ReqDrawMsg({ type, count }), () => takeDraw(kind, count, onShown), onShown),
  });
  const ask = (yes: () => void) => {
    // Ten black draws are confirmed through `askFirst`, even when the first price is at hand;
    // `offer.question` would let those pass unasked.
    if (count === TYPE_TEN && config.isBlackDraw(type))
      askFirst(warpWords(lang('121006').replace('&nbsp;', ' '), price), yes);
    else offer.question(yes);
  };
  const bringsHeroes = config.isGodDraw(type) || config.isEleDraw(type);
  return {
    ...offer,
    // The bag comes before the payment, so the player isn't asked for diamonds while the warning
    // is still open.
    question: yes => (bringsHeroes ? openGodBagFullTips(count, () => ask(yes)) : ask(yes)),
  };
}
