/*
 * Offers the paid rewards of one page of a secret order for money. The key picks the order's entry
 * in orders, and together with the page it picks the levels whose paid rewards are added up and
 * shown. The button starts the platform payment; hasGone reports the purchase by looking at the
 * state of the paid line, not at the payment's result.
 */
import { ResPath } from '../../../core/resPath';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { sumItems } from '../../../data/config/welfare/itemSums';
import { PaidLine } from '../../../data/nodes/activities/secretDataNode';
import { showMoneyTxtById } from '../../../data/text/prices';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageSecretOrder } from '../../packages/PageSecretOrder';
import { orders } from './orders';

export interface BuyOrderArgs {
  key: number;
  page: number;
}

const View = layout(PageSecretOrder, 'BuyOrder', {
  frame: 'm_n0',
  picture: 'm_n1',
  rewards: 'm_n3',
  buy: 'm_n5',
  about: 'm_n6',
});

/** Sells the paid rewards of one page of a secret order. */
export class BuyOrderDlg extends dialog(View) {
  /** When it has been bought, and when the next round of the order may have begun. */
  override readonly renewal = 'closes';

  override initLogic() {
    this.title = lang('secret_order2');
    this.ui.about.text = lang('secret_order3');
    this.closeWhenGone(services.data.onSecretOrderChange);
  }

  /** What is bought isn't offered again, though no payment was told. */
  override hasGone() {
    const { secretNode } = services.data;
    const { key, page } = this.args;
    return secretNode.extarOpen(secretNode.key2Type(key), page) === PaidLine.open;
  }

  override fill({ key, page }: BuyOrderArgs) {
    const order = orders[key];
    // A key without an entry in orders leaves the dialog unfilled, and the button gets no action.
    if (!order) return;
    const { picture, rewards, buy } = this.ui;
    const { secretNode } = services.data;
    const levels = secretNode.getProtos(secretNode.key2Type(key), page);
    const product = order.product(page) ?? 0;
    picture.url = ResPath.CommonUIPath + order.dialogPicture;
    // The rewards of all levels on the page are summed before they are shown, so an item given at
    // several levels needs no separate entries.
    rollRewards(rewards, sumItems(levels.map(level => level.q_secret_reward)));
    buy.title = showMoneyTxtById(product);
    // The page is added to the order's payType, so each page pays under its own type.
    this.click(buy, () => SDKOperate.pay(product, undefined, order.payType + page));
  }
}
