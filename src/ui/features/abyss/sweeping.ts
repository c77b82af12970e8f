/*
 * Decides what a tap on a sweep leads to: the sweep itself, an offer to buy one for diamonds, or a
 * hint towards VIP. The conditions are tested from the strictest on, and a purchase ends in the
 * same request as a free sweep.
 */
import { DIAMONDS } from '../../../data/config/currencies';
import { NO_LIMIT, VipProtoManager } from '../../../data/config/vipProtoManager';
import { diamondQuestion } from '../../../data/text/icons';
import { PageUIType, VIP_TAB } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ifConfirmed } from '../../common/askFirst';
import { alertOK } from '../../framework/alerts';
import { takeUp } from '../../framework/offers';
import { openPage } from '../../framework/openPage';
import { spendDiamondConfirm } from '../../framework/utils/confirmations';

/** Sweeps a passed floor of the zone that is open, and buys the sweep first if need be. */
export function sweep(floor: number): void {
  // The zone is read now and kept in go, so a sweep that follows a purchase still goes to the zone
  // where it was asked for.
  const abyss = services.data.AbyssNode;
  const vip = VipProtoManager.Instance;
  const { curZoneId: zoneId } = abyss;
  const go = () => abyss.ReqSweepAbyssSgl(floor, zoneId);
  if (!vip.canSweep_abyss) offerVip(lang('102217', vip.sweep_viplv_abyss));
  else if (abyss.LeftTimes > 0 || abyss.NowBuyPrice === 0) go();
  else if (areSweepsSoldOut()) offerVip(lang('3308'));
  else
    takeUp(() => {
      // One reading serves the cost, the question and the request, so the player pays the price he
      // was shown.
      const price = abyss.NowBuyPrice;
      return {
        costs: [{ id: DIAMONDS, num: price }],
        question: yes => spendDiamondConfirm(price, 'sweep', yes, diamondQuestion('215004', price)),
        does: () => abyss.ReqAbyssSglBuyTimes(zoneId, 1, price, go),
      };
    });
}

/** Whether the player has bought all that his VIP level allows today. */
export function areSweepsSoldOut(): boolean {
  const limit = VipProtoManager.Instance.max_buySweep_abyss;
  // NO_LIMIT is ruled out first, as it is a marker and not a count to compare with. With a limit
  // of 5, the fifth purchase makes this true.
  return limit !== NO_LIMIT && services.data.AbyssNode.BuyTimes >= limit;
}

function offerVip(text: string): void {
  alertOK(
    text,
    ifConfirmed(() => openPage(PageUIType.vip, VIP_TAB)),
    { okTitle: lang('102209') },
  );
}
