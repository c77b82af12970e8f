import type { Samples } from '../../../../test/screens/sample';
import { q_shop } from '../../../data/config/shopProtoManager';
import { lang } from '../../../framework/utils/lang';
import { DialogWindowType } from '../../framework/dialogTypes';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { PageUIType } from '../../framework/pageUIType';
import { getShopRuleProto } from './shopUtils';

const MARKET = 1;
const TREASURES_TAB = 1;
const NAME_TAG = 2003;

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
  'for a week, a month or for ever': () =>
    openDialog(DialogWindowType.ShopBuyChoose, {
      ...q_shop.get(NAME_TAG)!,
      ...{ q_buy_7id: 1, q_original_7cost: 200, q_now_7cost: 150 },
      ...{ q_buy_30id: 2, q_original_30cost: 800, q_now_30cost: 500 },
      ...{ q_buy_foreverid: 3, q_original_forevercost: 3000, q_now_forevercost: 1800 },
    }),
};
