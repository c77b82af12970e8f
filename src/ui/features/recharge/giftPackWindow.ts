/*
 * Lists the gift packs on offer with their time left, count left, price and rewards, and starts
 * the payment for the one whose button is tapped. Opening passes through fill, which keeps the
 * number of the pack to put first and then draws. The gift change event and a timer of one second
 * draw again from the node, so the time left keeps moving.
 */
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { q_giftpack } from '../../../data/config/giftPackProtoManager';
import { showMoneyTxtById } from '../../../data/text/prices';
import { endsInText } from '../../../data/text/timeLeft';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { lang } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import { type GiftPackDetailed, ResNewAvailableGiftPackMsg } from '../../../protocol/giftPack';
import { restButton } from '../../common/restButton';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageVip } from '../../packages/PageVip';

const View = layout(PageVip, 'GiftPackWindow', { frame: 'm_n0', list: 'm_packs', none: 'm_none' });

/** The packs that are offered for a while. */
export class GiftPackWindow extends dialog(View) {
  private first = 0;

  override initLogic() {
    this.title = lang('timedPacks');
    this.ui.list.rows<GiftPackDetailed>(({ giftPackId, remainingTime, remainingCnt }, row) => {
      // Each pack on offer needs a row in this table, since name, price and rewards are read from
      // it without a check.
      const pack = q_giftpack.find(giftPackId)!;
      row.m_name.text = pack.q_name;
      row.m_time.ubb = endsInText(remainingTime);
      row.m_left.text = lang('190002', remainingCnt);
      row.m_button.title = showMoneyTxtById(pack.q_recharge_id);
      rollRewards(row.m_list, numberPairs(pack.q_reward));
      this.click(row.m_button, () => {
        restButton(row.m_button);
        SDKOperate.pay(pack.q_recharge_id);
      });
    });
    this.hideUntilTold(ResNewAvailableGiftPackMsg, this.ui.none);
    this.listen(services.data.ongiftchange, this.refresh);
    this.every(SECOND, this.refresh);
  }

  override fill(first = 0) {
    this.first = first;
    // Opening the window counts as having seen the new packs.
    services.data.GiftPackNode.hasNewGift = false;
    this.refresh();
  }

  override refresh() {
    // Gives 1 for the wanted pack and 0 for the rest, and the larger goes first. With first = 7,
    // packs 5, 7, 9 become 7, 5, 9: the sort is stable, so the others keep their order.
    const isFirst = (pack: GiftPackDetailed) => Number(pack.giftPackId === this.first);
    const packs = services.data.GiftPackNode.packsOnOffer.sort((a, b) => isFirst(b) - isFirst(a));
    this.ui.list.items = packs;
    this.ui.none.text = packs.length ? '' : lang('emptyList');
  }
}
