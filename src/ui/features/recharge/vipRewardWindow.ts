/*
 * Shows the gift that an office brings, with its rewards and the condition for it. The row from
 * offer and the player's guanzhiLv decide everything: refresh words the window by them, and claim
 * either sends the request or leads to the office page. After the reply the window closes, a tip
 * shows the rewards, and hiding that tip uses the VIP gifts just received.
 */
import { ResPath } from '../../../core/resPath';
import { q_office } from '../../../data/config/achieveProtoManager';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { q_gift, q_item } from '../../../data/config/itemTables';
import { VipProtoManager } from '../../../data/config/vipProtoManager';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray, numberPairs } from '../../../framework/utils/text';
import { ReqUseItemMsg } from '../../../protocol/items';
import { ReqVipGetFreeRewardMsg, ResVipGetFreeRewardMsg } from '../../../protocol/recharge';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { itemUIType, showItem } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { getItemDialogShow } from '../../framework/utils/itemDialogs';
import { link_Click } from '../../framework/utils/links';
import { CommonCom } from '../../packages/CommonCom';
import { VIP_LINK } from './parts';

const View = layout(CommonCom, 'FreeVipReward', {
  back: 'm_n0',
  emblem: 'm_n1',
  left: 'm_n2',
  right: 'm_n3',
  giftLine: 'm_n4',
  rewards: 'm_n5',
  claim: 'm_n6',
  condition: 'm_n7',
  heading: 'm_n8',
  mark: 'm_n9',
  toVip: 'm_n10',
  close: 'm_n11',
});

const VIP_GIFT = 1500510020;
const OFFICE_LINK = 'Panel_107';
const WITH_NAME = 0;

const items = ItemProtoManager.Instance;
const offer = () => VipProtoManager.Instance.q_getvip;
/**
 * Pairs with an id or a count of 0 are dropped, so neither the icons nor the tip show them.
 */
const rewardsOffered = () => numberPairs(offer()?.q_award).filter(([id, count]) => id && count);
/**
 * Without an offer the needed level is Infinity, which no office reaches.
 */
const isEarned = () => services.data.CharactorInfo.guanzhiLv >= (offer()?.q_need_lv ?? Infinity);

/** Offers the VIP gift that comes with an office. */
export class VIPRewardWindow extends dialog(View) {
  override readonly renewal = 'closes';

  override initLogic() {
    const { back, emblem, left, right, heading, rewards, claim, toVip } = this.ui;
    back.url = `${ResPath.UIPath}7tdl_bk.png`;
    left.url = right.url = `${ResPath.UIPath}vip_bk.png`;
    emblem.url = `${ResPath.UIPath}vip_bg_01.png`;
    heading.text = lang('102207');
    toVip.title = lang('102214');
    rewards.rows<number[]>(([id, count], icon) => {
      // The icon is given no click of its own kind, since this window attaches one below that
      // opens the item's dialog.
      showItem(icon, id, count, ItemClick.none);
      itemUIType(icon, WITH_NAME);
      icon.touchable = true;
      this.click(icon, () => getItemDialogShow(items.getItemByMId(id).item_s!, 'Change'));
    });
    this.click(toVip, () => this.leaveFor(VIP_LINK));
    this.click(claim, this.claim);
  }

  override refresh() {
    const { giftLine, rewards, claim, condition, mark } = this.ui;
    const gift = q_item.find(VIP_GIFT);
    const holds = GetNumArray(gift && q_gift.get(gift.q_gift)?.q_gift_data);
    // The line needs exactly two numbers, an item id and a count, and an item known by that id.
    // [1001, 5] reads as five of item 1001; anything else leaves the line empty.
    const held = holds.length === 2 && q_item.find(holds[0]);
    giftLine.ubb = gift && held ? lang('102208', gift.q_name, holds[1], held.q_name) : '';
    rewards.items = rewardsOffered();
    mark.visible = isEarned();
    const row = offer();
    // Without an offer the button and the condition keep the texts they had.
    if (!row) return;
    claim.title = lang(isEarned() ? '132' : '102209');
    condition.ubb = isEarned()
      ? lang('102215', gift?.q_name ?? '')
      : lang('102210', q_office.get(row.q_need_lv)?.name ?? '');
  }

  private leaveFor(link: string) {
    this.onHideSelf();
    link_Click(link);
  }

  private claim() {
    if (!offer()) return;
    // The same button serves both cases. A player whose office is too low is taken to the office
    // page and nothing is sent.
    if (!isEarned()) {
      this.leaveFor(OFFICE_LINK);
      return;
    }
    // The window closes only on the reply, so it stays open while the request is under way.
    this.order(new ReqVipGetFreeRewardMsg(), ResVipGetFreeRewardMsg, () => {
      this.onHideSelf();
      showClaimed();
    });
  }
}

function showClaimed(): void {
  // Built from the offer, as the reply isn't handed on. The pairs become objects with the field
  // names that the tip is given.
  const rewards = rewardsOffered().map(([itemModelId, num]) => ({ itemModelId, num }));
  const gifts = rewards.findLast(reward => reward.itemModelId === VIP_GIFT)?.num ?? 0;
  // The gifts are opened once the tip is hidden, so the two displays don't overlap. With no
  // rewards there is no tip, and nothing is opened.
  if (rewards.length)
    openDialog(DialogWindowType.GetGiftTip, rewards, { hideHandler: () => openGifts(gifts) });
}

function openGifts(num: number): void {
  // One stack must hold the whole number: for 5 gifts, a stack of 3 is passed over and one of 10
  // is taken. The request names the stack by its itemId, not by the model.
  const stack = services.data.BagPack?.find(one => one.itemModelId === VIP_GIFT && one.num >= num);
  if (stack && num > 0) MsgDispatcher.Instance.sendNetData(new ReqUseItemMsg({ itemId: stack.itemId, num }));
}
