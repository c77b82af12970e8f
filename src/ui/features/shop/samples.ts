/*
 * Names the screens of the shop and says how to reach each one. Some open directly, while others
 * go through the page and tap on goods as a player would.
 */
import type { Samples } from '../../../../test/screens/sample';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { lang } from '../../../framework/utils/lang';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { getShopRuleProto } from './shopUtils';

const MARKET = 1;
const TREASURES_TAB = 1;
/**
 * The goods are found by this price, so the sample needs a card among the treasures that shows it.
 */
const CROWN_PRICE = '150';

export const samples: Samples = {
  'the market': () => openPage(PageUIType.shop),
  'the treasures': () => openPage(PageUIType.shop, 0, { args: TREASURES_TAB }),
  async 'how many to buy'(player) {
    openPage(PageUIType.shop);
    await player.tap('CostKind');
  },
  'other goods for diamonds': () =>
    openDialog(DialogWindowType.FreshPage, {
      shopId: MARKET,
      shopRule: getShopRuleProto(MARKET)!,
      msg: lang('215009', '', 20),
    }),
  async 'for a week, a month or for ever'(player) {
    openPage(PageUIType.shop, 0, { args: TREASURES_TAB });
    // The goods come after the page, and a tap on a price needs a card to be there.
    await player.see('CostKind');
    await player.tap(CROWN_PRICE);
    await player.see('day');
  },
};
