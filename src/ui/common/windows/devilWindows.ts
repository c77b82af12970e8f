import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { lang } from '../../../framework/utils/lang';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { showVipLevelTip } from '../../framework/utils/openings';
import { showDevilAwardWindow } from '../../framework/utils/rewardWindows';

/** The windows to which the devils' data leads. */
export const devilWindows = {
  showDevilAwardWindow,
  openDevilPage: () => openPage(PageUIType.devil),
  offerVipForMore: () => showVipLevelTip(lang('101005')),

  /** One price for each ticket that may still be bought today. */
  offerDevilTickets(prices: readonly number[], call: (count: number) => void): void {
    const buyable = prices.length;
    const offer = { msg: lang('102152', buyable), butMsg: lang('102153'), buyable, prices, call };
    openDialog(DialogWindowType.BuyChallengle, { ...offer, moneyType: '{d}' }, { isFullScreen: true });
  },
};
