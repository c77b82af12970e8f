/*
 * Offers a single privilege card with its rewards and a button to buy it. The card's row is looked
 * up again on each use, and `refresh` draws it together with the bought state held by
 * GiftPackNode. Buying changes nothing in the dialog by itself: the two messages it listens to
 * bring the refresh that shows the new state.
 */
import { ResPath } from '../../../../core/resPath';
import { SDKOperate } from '../../../../core/shell/sdkOperate';
import { q_privilege } from '../../../../data/config/giftPackProtoManager';
import { type CostInfo, costsOf } from '../../../../data/config/gods/costs';
import { ModeTextProtoManager } from '../../../../data/config/modeTextProtoManager';
import { showMoneyTxtById } from '../../../../data/text/prices';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { ResBuyPrivilegeCardMsg, ResPrivileInfoMsg } from '../../../../protocol/benefits';
import { dialog } from '../../../framework/dialog';
import { ItemClick } from '../../../framework/icons/clicks';
import { showItem } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import { PageJiTan2 } from '../../../packages/PageJiTan2';

const View = layout(PageJiTan2, 'DragonGiftPack', {
  close: 'm_close',
  picture: 'm_bg',
  left: 'm_bg1',
  right: 'm_bg2',
  name: 'm_name',
  about: 'm_desc',
  rewards: 'm_rewards',
  button: 'm_button',
});

const DRAGON_CARD = 1005;
const FOR_MONEY = 1;

/**
 * The table may lack this card, so callers have to check the result before they use it.
 */
export const dragonPack = () => q_privilege.find(DRAGON_CARD);

/** Offers the privilege card of those who summon dragons. */
export class DragonGiftPack extends dialog(View) {
  override initLogic() {
    const { picture, left, right, rewards, button } = this.ui;
    picture.url = `${ResPath.CommonUIPath}hd_jlzhlb_bg.png`;
    left.url = right.url = `${ResPath.CommonUIPath}hd_tslb_dl.png`;
    rewards.rows<CostInfo>(({ id, num }, icon) => {
      showItem(icon, id, num, ItemClick.tipsAndWays);
    });
    this.click(button, this._onBuy);
    this.listen(ResPrivileInfoMsg, () => this.refresh());
    this.listen(ResBuyPrivilegeCardMsg, () => this.refresh());
  }

  override refresh() {
    const { name, about, rewards, button } = this.ui;
    const card = dragonPack();
    // Set before the early return, so that without a card there is no button to press.
    button.visible = !!card;
    if (!card) return;
    name.text = card.q_name;
    about.html = ModeTextProtoManager.Instance.get_q_privilege_desc(card.q_desc_id);
    rewards.items = costsOf(card.q_reward);
    const isBought = services.data.GiftPackNode.hasPrivileCard(card.q_id);
    // An owned card makes the button deaf to touches, and its title then says so in place of the
    // price.
    button.touchable = !isBought;
    // Pages are selected by name here, so both words must match page names of the button's `m_c1`
    // controller.
    button.m_c1.selectedPage = isBought ? 'bought' : 'offered';
    button.title = isBought ? lang('hasbuyed') : showMoneyTxtById(card.q_productId);
  }

  private _onBuy() {
    const card = dragonPack();
    // Cards of type 1 are paid for through the platform's SDK; a card of another type is requested
    // from the server by its id.
    if (card?.q_type === FOR_MONEY) SDKOperate.pay(card.q_productId, undefined, card.q_recharge_type);
    else if (card) services.data.GiftPackNode.ReqBuyPrivilegeCard(card.q_id);
  }
}
