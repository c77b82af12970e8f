/*
 * Shows what the hero in args gives back at a reset, with the hero himself at level 1 as the first
 * item, and sends the request. It uses the layout of the extract preview and hides the parts it
 * doesn't need. The offer and the button come from the same helpers as on the reset tab, but here
 * the request goes out at once, without an effect.
 */
import { GodProtoManager } from '../../../data/config/gods/godProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { lang } from '../../../framework/utils/lang';
import type { GodInfo } from '../../../protocol/godRecords';
import { dialog } from '../../framework/dialog';
import { setTap } from '../../framework/icons/clicks';
import { type GiftReward, RewardKind, showReward } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageGod } from '../../packages/PageGod';
import { heroReward } from './parts';
import { drawResetButton, resetOffer, resetsLeftText, sendReset } from './resetting';

const View = layout(PageGod, 'GodExtractPreview', {
  frame: 'm_n2',
  about: 'm_labelDesc',
  note: 'm_n8',
  refund: 'm_itemList',
  extract: 'm_btnExtract',
  reset: 'm_reset',
  resetsLeft: 'm_count',
});

const ctrl = GodDataCtrl.Instance;

/** Takes the hero of the detail page back to level 1. */
export class GodResetDlg extends dialog(View) {
  override initLogic() {
    const { about, note, refund, extract, reset } = this.ui;
    this.title = lang('106807');
    about.html = lang('103031');
    extract.visible = note.visible = false;
    refund.rows<GiftReward>((reward, icon) => {
      showReward(icon, reward);
      if (reward.type === RewardKind.hero) setTap(icon);
    });
    this.offers(reset, () => ({
      ...resetOffer(this.args[0], () => this.reset()),
      priceField: reset.m_txt,
    }));
  }

  override fill([god]: readonly [god: GodInfo]) {
    const { refund, reset, resetsLeft } = this.ui;
    // The refund is counted from the record in GodDataCtrl; without one, only the hero is listed.
    const record = ctrl.getGodPicByGodId(god.godId);
    resetsLeft.text = resetsLeftText();
    drawResetButton(reset, god.level);
    refund.items = [
      heroReward({ ...god, level: 1 }),
      ...(record ? GodProtoManager.Instance.getGodResetItemList(record) : []),
    ];
  }

  /**
   * The present state is noted before the request is sent, so that it is the one from before the
   * reset. The dialog closes without waiting for the reply.
   */
  private reset() {
    if (!this.isShowing) return;
    const [{ godId }] = this.args;
    ctrl.setLastGodInfo(godId);
    sendReset(godId);
    this.onHideSelf();
  }
}
