/*
 * Draws a dialog with one gift pack and sells it through the SDK. The pack's row is looked up in
 * the table by the number that the recharge node holds. The button stays grey until the server
 * answers a state request with state 1. Every redraw, a successful payment and a timer started by
 * the tap send that request again, so the dialog never decides by itself that the pack is for
 * sale.
 */
import { ResPath } from '../../../core/resPath';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { q_first_charge_gift } from '../../../data/config/reFirstManager';
import { showMoneyTxtById } from '../../../data/text/prices';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import {
  ReqGetFirstRechargeGiftInfoMsg,
  ResGetFirstRechargeGiftInfoMsg,
  ResGetFirstRechargeRewardIndexMsg,
  ResRechargeSuccessMsg,
} from '../../../protocol/recharge';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageReFirst } from '../../packages/PageReFirst';

const View = layout(PageReFirst, 'NewReFirst', {
  back: 'm_n0',
  above: 'm_n1',
  below: 'm_n2',
  heading: 'm_title',
  contents: 'm_n3',
  button: 'm_n4',
  close: 'm_n6',
});

const FOR_SALE = 1;
/** A payment that is refused or never answered doesn't call back: after this time the state is asked anyway. */
const PATIENCE = 3000;

/**
 * Looked up anew on each call, because the node's number can change while the dialog is open.
 */
const gift = () => q_first_charge_gift.find(services.data.RechargeNode.newReFirstId);

/** Sells the pack that can be bought once. */
export class FirstReNew extends dialog(View) {
  override initLogic() {
    const { above, below, heading, button } = this.ui;
    above.url = below.url = `${ResPath.CommonUIPath}hd_tslb_dl.png`;
    heading.text = lang('starterPack');
    this.click(button, this.buy);
    // The node learns the gift's number from the same message, after this listener.
    this.listen(ResGetFirstRechargeRewardIndexMsg, () => this.nextFrame(this.refresh));
    this.listen(ResGetFirstRechargeGiftInfoMsg, ({ state }) => this.offer(state === FOR_SALE));
    this.listen(ResRechargeSuccessMsg, this.askState);
  }

  override refresh() {
    const { back, contents, button } = this.ui;
    const row = gift();
    rollRewards(contents, numberPairs(row?.q_reward));
    // With no row the button is hidden, and the title and background keep what they last had.
    button.visible = !!row;
    if (row) {
      // Closed until the request below is answered, so the state of an earlier pack can't open
      // this one.
      this.offer(false);
      button.title = showMoneyTxtById(row.q_recharge_id);
      back.url = `${ResPath.UIPath}${row.q_bg}.png`;
    }
    this.askState();
  }

  private offer(isForSale: boolean) {
    const { button } = this.ui;
    button.touchable = isForSale;
    button.m_color.selectedPage = isForSale ? 'gold' : 'grey';
  }

  private askState() {
    this.MsgDispatcher.sendNetData(new ReqGetFirstRechargeGiftInfoMsg());
  }

  private buy() {
    const row = gift();
    if (!row) return;
    // Stops a second tap from starting a second payment. The colour stays as it is until an answer
    // calls offer.
    this.ui.button.touchable = false;
    this.later(PATIENCE, this.askState);
    SDKOperate.pay(row.q_recharge_id, undefined, row.q_recharge_type, () => this.askState());
  }
}
