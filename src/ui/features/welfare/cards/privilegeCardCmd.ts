/*
 * Lists the privilege cards on offer, sold for money or for an item, and shows the time left on
 * those the player owns for a limited period. Opening the panel requests the privilege info; that
 * answer and the answer to a purchase both rebuild the list. A timer refreshes the times every
 * second and also rebuilds the list when a card has run out. The timer finds rows by index, so the
 * cards and the list have to keep the same order.
 */
import { GameConfig } from '../../../../core/gameConfig';
import { ResPath } from '../../../../core/resPath';
import { SDKOperate } from '../../../../core/shell/sdkOperate';
import {
  FOR_EVER,
  GiftPackProtoManager,
  type Privilege,
  PrivilegePrice,
} from '../../../../data/config/giftPackProtoManager';
import { costsOf } from '../../../../data/config/gods/costs';
import { itemIconUrl } from '../../../../data/config/itemProtoManager';
import { ModeTextProtoManager } from '../../../../data/config/modeTextProtoManager';
import { showMoneyTxtById } from '../../../../data/text/prices';
import { services } from '../../../../framework/services';
import { SECOND } from '../../../../framework/utils/durations';
import { lang } from '../../../../framework/utils/lang';
import { GetNumArray, numberPairs } from '../../../../framework/utils/text';
import type { View as ViewOf } from '../../../../platform/kit/package';
import { ResBuyPrivilegeCardMsg, ResPrivileInfoMsg } from '../../../../protocol/benefits';
import { restButton } from '../../../common/restButton';
import { welfarePanel } from '../../../common/welfarePanel';
import { rollRewards } from '../../../framework/icons/rewardList';
import { layout } from '../../../framework/layout';
import { PagePrivilegeCard } from '../../../packages/PagePrivilegeCard';
import { headPicture } from '../parts';

const View = layout(PagePrivilegeCard, 'PrivilegeCardCom', { list: 'm_n0', head: 'm_n1', about: 'm_n2' });

type CardRow = ViewOf<(typeof PagePrivilegeCard)['components']['PrivilegeRow']>;

const node = () => services.data.GiftPackNode;
/**
 * Asked of the node each time and not remembered, so the answer can change between two ticks of
 * the timer.
 */
const isOwned = ({ q_id }: Privilege) => node().hasPrivileCard(q_id);

/** Cards that grant a privilege, for some days or for ever. */
export class PrivilegeCardCmd extends welfarePanel(View) {
  private cards: Privilege[] = [];
  /**
   * The number of owned cards at the last redraw, against which the timer notices a loss.
   */
  private shownAsOwned = 0;

  override initLogic() {
    const { list, head, about } = this.ui;
    head.url = headPicture('privilege_pic');
    about.ubb = lang('106201');
    list.rows<Privilege>((card, row) => this.drawCard(card, row));
    this.listen(ResPrivileInfoMsg, this.redraw);
    this.listen(ResBuyPrivilegeCardMsg, this.redraw);
    this.every(SECOND, () => {
      // One that has run out is on sale again.
      if (this.cards.filter(isOwned).length < this.shownAsOwned) this.redraw();
      // A card may have no row at the moment, which drawTime accepts.
      for (const [index, card] of this.cards.entries()) drawTime(card, list.rowOf(index));
    });
  }

  override onDisplay() {
    node().ReqPrivileInfo();
  }

  private redraw() {
    this.cards = offeredCards();
    this.shownAsOwned = this.cards.filter(isOwned).length;
    // The sort works in place, so this.cards takes the list's order and the timer's index fits its
    // row. Cards not owned yet come first; within each group the order by q_id stays, as the sort
    // is stable.
    this.ui.list.items = this.cards.sort((a, b) => Number(isOwned(a)) - Number(isOwned(b)));
  }

  private drawCard(card: Privilege, row: CardRow) {
    const { m_n4: rewards, m_n5: tag, m_n6: forMoney, m_n7: forItem, m_n8: forEver } = row;
    // The first number is the item's id and the second its count. A card without an item price
    // leaves both out, hence the default and the check before the icon.
    const [itemId, count = ''] = GetNumArray(card.q_consume);
    row.m_uiType.selectedIndex = card.q_ui_style;
    row.m_n2.url = ResPath.getActivityIcon(card.q_icon);
    row.m_n9.text = card.q_name;
    row.m_n10.html = ModeTextProtoManager.Instance.get_q_privilege_desc(card.q_desc_id);
    tag.visible = !!card.q_tag_text;
    tag.title = card.q_tag_text;
    rollRewards(rewards, numberPairs(card.q_reward));
    forMoney.title = showMoneyTxtById(card.q_productId);
    forItem.m_icon.url = itemId ? itemIconUrl(itemId) : '';
    forItem.title = String(count);
    // At most one of the three shows: a card not owned has the button for its kind of price, one
    // owned for ever has its mark, and one owned for a time has neither, only the time text.
    forMoney.visible = !isOwned(card) && card.q_type === PrivilegePrice.money;
    forItem.visible = !isOwned(card) && card.q_type === PrivilegePrice.item;
    forEver.visible = isOwned(card) && card.q_buying_cycle === FOR_EVER;
    drawTime(card, row);
    // The handlers hold the card that is being drawn. They are bound at each draw because a row
    // can show another card after the next sort.
    this.click(forMoney, () => {
      restButton(forMoney);
      SDKOperate.pay(card.q_productId, undefined, card.q_recharge_type);
    });
    this.offers(forItem, () => ({
      costs: costsOf(card.q_consume),
      gains: card.q_name,
      does: () => node().ReqBuyPrivilegeCard(card.q_id),
    }));
  }
}

function offeredCards(): Privilege[] {
  // Cards for an item are always sold, those for money only where payment is enabled. Other price
  // types are not listed.
  const isSold = ({ q_type }: Privilege) =>
    q_type === PrivilegePrice.item || (q_type === PrivilegePrice.money && GameConfig.ios_pay_enabled);
  // The filter makes a new array, so the sorting here and in redraw leaves the config's own list
  // alone. A card appears once the player's level reaches q_limit.
  return GiftPackProtoManager.Instance.privilegeProtos
    .filter(card => isSold(card) && card.q_limit <= services.data.CharactorInfo.level)
    .sort((a, b) => a.q_id - b.q_id);
}

function drawTime(card: Privilege, row: CardRow | undefined): void {
  const runs = isOwned(card) && card.q_buying_cycle !== FOR_EVER;
  // Written in both cases, so a row that showed a limited card before doesn't keep its time.
  if (row) row.m_n11.html = runs ? node().GetCycleTime(card.q_id) : '';
}
