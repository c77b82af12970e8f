/*
 * Shows what resetting one talent slot would give back, and requests the reset once its price is
 * accepted. The god is the dialog's argument and the slot comes beside it in `others`; both are
 * read again at each use. A talent update either closes the dialog, if it is this god's reset
 * reply, or makes it work out the refunds again.
 */
import { PotenProtoMgr } from '../../../data/config/gods/potenProtoMgr';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { skillsLost } from '../../../data/gods/precious';
import { PotenDataNode } from '../../../data/nodes/gods/potenDataNode';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ResGodTalentResetMsg } from '../../../protocol/talent';
import { dialog } from '../../framework/dialog';
import { type GiftReward, showReward } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageGod } from '../../packages/PageGod';
import { slotIdIn } from './slots';

const View = layout(PageGod, 'GodExtractPreview', {
  frame: 'm_n2',
  about: 'm_labelDesc',
  refunds: 'm_itemList',
  reset: 'm_reset',
  extract: 'm_btnExtract',
  cancel: 'm_n8',
});

/** Empties a slot for a price, and gives most of what it took back. */
export class PotenReset extends dialog(View) {
  override readonly renewal = 'closes';

  override initLogic() {
    const { about, refunds, reset, extract, cancel } = this.ui;
    const [itemId, price] = PotenProtoMgr.Instance.cost_reset;
    this.title = lang('124018');
    about.text = lang('124019');
    extract.visible = cancel.visible = false;
    reset.m_c1.selectedIndex = 0;
    reset.m_icon.url = itemIconUrl(itemId);
    reset.m_txt.text = `${price} ${lang('ReSet')}`;
    refunds.rows<GiftReward>((refund, icon) => showReward(icon, refund));
    this.offers(reset, () => ({
      costs: [{ id: itemId, num: price }],
      priceField: reset.m_txt,
      loses: skillsLost(this.slots),
      // Runs when the offer is taken up, so the slot is looked up then and not when the dialog is
      // set up.
      does: () => services.data.potenNode.ReqGodTalentReset(this.args, slotIdIn(this.dataVO?.others)),
    }));
    this.listen(PotenDataNode.MSG_UPDATE_GOD_TALENT, (reply: object) => {
      // Both the message type and the god must match. A reset reply for another god falls through
      // to the refill and leaves the dialog open.
      if (reply instanceof ResGodTalentResetMsg && reply.godId === this.args) this.onHideSelf();
      // What an earlier charge has put in comes back, too, though it is answered only now.
      else this.fill(this.args);
    });
  }

  override get heroId() {
    return this.args;
  }

  /**
   * Empty when the god isn't known or has no slot with that id, so `skillsLost` is always handed
   * an array.
   */
  private get slots() {
    const talents = GodDataCtrl.Instance.getGodPicByGodId(this.args)?.talents ?? [];
    return talents.filter(({ slotId }) => slotId === slotIdIn(this.dataVO?.others));
  }

  /**
   * Runs again for updates that don't close the dialog. It builds the rows from scratch, one for
   * each item id.
   */
  override fill(godId: bigint) {
    const items = services.data.potenNode.getResetBackItem(godId, slotIdIn(this.dataVO?.others));
    this.ui.refunds.items = items.keys().map(itemModelId => ({ itemModelId, num: items.get(itemModelId) }));
  }
}
