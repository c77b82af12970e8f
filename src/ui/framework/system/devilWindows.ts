import { DIAMONDS } from '../../../data/config/currencies';
import { lang } from '../../../framework/utils/lang';
import { alert } from '../alerts';
import { DialogWindowType } from '../dialogTypes';
import { openDialog } from '../openDialog';
import { openPage } from '../openPage';
import { PageUIType } from '../pageUIType';
import { canPay } from '../utils/costs';
import { showVipLevelTip } from '../utils/openings';
import { showDevilAwardWindow } from '../utils/rewardWindows';

const CONFIRMED = 2;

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

  /** Goes on when the player agrees and has the diamonds. */
  confirmDiamonds(question: string, price: number, button: string | null, goOn: () => void): void {
    alert(question, answer => answer === CONFIRMED && canPay([DIAMONDS, price]) && goOn(), null, button);
  },
};

export type DevilWindows = typeof devilWindows;
