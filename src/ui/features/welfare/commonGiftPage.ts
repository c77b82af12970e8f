/*
 * Lists the packs sold for money under one function id. performDisplay fills the list from the
 * config, and each row draws its pack and ties its button to a payment for that pack.
 */
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { CommonGiftProtoMgr, type InnerGift } from '../../../data/config/welfare/commonGiftProtoMgr';
import { showMoneyTxtById } from '../../../data/text/prices';
import { numberPairs } from '../../../framework/utils/text';
import { welfarePanel } from '../../common/welfarePanel';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { mutilActivity } from '../../packages/mutilActivity';
import { headPicture } from './parts';

const View = layout(mutilActivity, 'CommonGiftPage', { head: 'm_bg', gifts: 'm_items', about: 'm_desc' });

/** Packs for money, which can be bought again and again. */
export class CommonGiftPage extends welfarePanel(View) {
  override initLogic() {
    const { head, gifts, about } = this.ui;
    head.url = headPicture('hd_mzyclb_pic');
    // This page has no description, so the text of the shared layout is emptied.
    about.text = '';
    gifts.rows<InnerGift>((gift, row) => {
      row.m_title.text = gift.q_desp;
      row.m_button.title = showMoneyTxtById(gift.q_recharge_id);
      rollRewards(row.m_list, numberPairs(gift.q_reward));
      // Nothing is redrawn after a payment, as a row holds no bought state that could change.
      this.click(row.m_button, () => SDKOperate.pay(gift.q_recharge_id, undefined, gift.q_recharge_type));
    });
  }

  override performDisplay(funcId: number) {
    // The packs depend on the function id, which initLogic isn't given.
    this.ui.gifts.items = CommonGiftProtoMgr.Instance.getTasks(funcId);
  }
}
