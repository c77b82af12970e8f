/*
 * Lists limited packs, each with its rewards, its limit and a button that gives way to a mark once
 * the pack is bought. The dialog sends no request of its own: choices go to the function passed to
 * `fill`, and presses go to `callback`. A message with new info leads straight to `draw`, which
 * stores it and draws the rows from it through `drawRewards` and `drawButton`.
 */
import { asCost } from '../../../data/config/gods/costs';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { ButtonState } from '../../../data/nodes/activities/activityKinds';
import type { ActButtonInfo } from '../../../data/nodes/activities/buttonInfo';
import {
  type ActCommonGiftInfo,
  PayType,
  type RestrictedBuyGiftInfo,
  type RewardChoice,
  SlotType,
  UPDATE_RESTRICTED_BUY_GIFT,
} from '../../../data/nodes/activities/optionalReward';
import type { ActivityView } from '../../common/activities/activityView';
import { drawSlots, FILL_ALL_SLOTS } from '../../common/activities/packSlots';
import { fillList } from '../../common/activities/rewardIcons';
import { dialog } from '../../framework/dialog';
import { showItem } from '../../framework/icons/itemIcon';
import { setIconItem3 } from '../../framework/icons/labels';
import { showChangeIcon } from '../../framework/icons/marks';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { inPicture } from '../../framework/offers';
import { colours } from '../../framework/theme';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import { PageNewActivity } from '../../packages/PageNewActivity';

const View = layout(PageNewActivity, 'RestrictedBuyGiftDlg', {
  frame: 'm_bgCom',
  picture: 'm_bg',
  gifts: 'm_gifts',
});

type GiftRow = ActivityView<'RestrictedBuyGiftItem'>;

const PRICE_SIZE = 24;

/** Limited packs. Its opener hears of choices and presses, and has it drawn anew. */
export class RestrictedBuyGiftDlg extends dialog(View) {
  static readonly UpdateGiftInfo = UPDATE_RESTRICTED_BUY_GIFT;

  /** A shop, and no question: it stays for the next purchase. */
  override readonly renewal = 'showsAnew';
  private m_selectReward?: RewardChoice;
  /** The latest that its opener has told. */
  private info?: RestrictedBuyGiftInfo;

  override initLogic() {
    // `draw` is the listener itself, so what the message carries has to be the new info.
    this.listen(RestrictedBuyGiftDlg.UpdateGiftInfo, this.draw);
  }

  override onRemove() {
    RewardListRollCtrl.Inst.remove(this);
  }

  override fill([info, onChoice]: readonly [info: RestrictedBuyGiftInfo, onChoice: RewardChoice]) {
    this.m_selectReward = onChoice;
    // The arguments are those of the opening. By a later filling a message may have brought newer
    // info, so the stored one is drawn and the argument left aside.
    this.draw(this.isFirstFill ? info : this.info);
  }

  private draw(info?: RestrictedBuyGiftInfo): void {
    if (!info) return;
    this.info = info;
    this.title = info.title;
    this.ui.picture.url = info.bgUrl;
    fillList(this.ui.gifts, info.gifts, (row, gift, index) => {
      // Decides three things at once: a bought pack loses its limit text and its button, and shows
      // `m_got` in their place.
      const isBought = gift.button?.buttonInfo.state === ButtonState.done;
      row.m_title.ubb = gift.desc;
      row.m_num.ubb = isBought ? '' : gift.limitDesc;
      this.drawRewards(row, gift);
      // The index goes along because several lists, one from each row, are entered under the same
      // dialog.
      RewardListRollCtrl.Inst.addList(this, row.m_rewards, index);
      this.drawButton(row, gift, isBought);
    });
  }

  private drawRewards(
    { m_rewards: list }: GiftRow,
    { type, items, optionalReward }: ActCommonGiftInfo,
  ): void {
    // Only fixed packs show `items`; the other types show slots for the player to fill.
    if (type !== SlotType.fixed) {
      // `m_selectReward` is read at the choice and not at the drawing, so the latest function
      // given to `fill` is the one called.
      drawSlots(list, optionalReward, Overlay.emptyHero, (...choice) => this.m_selectReward?.(...choice));
      return;
    }
    fillList(list, items, (icon, { itemModelId, num }) => {
      showItem(icon, itemModelId, num);
      // Both marks are set to none expressly, since a cell can be drawn more than once.
      itemUIMask(icon, Overlay.none);
      showChangeIcon(icon, false);
    });
  }

  private drawButton({ m_got, m_button, m_cost }: GiftRow, gift: ActCommonGiftInfo, isBought: boolean): void {
    const { button, cost } = gift;
    // The way of paying gives the button its look: with `PayType.cost` the title is empty and the
    // price lies there, otherwise the text of the button shows. Only a free pack that is ready
    // gets the red point.
    const payType = gift.getRechargeType();
    m_got.visible = isBought;
    m_button.visible = !isBought;
    m_cost.visible = !isBought && payType === PayType.cost;
    m_button.title = payType === PayType.cost ? '' : (button?.buttonInfo.text ?? '');
    m_button.m_redPoint.visible = payType === PayType.free && button?.buttonInfo.state === ButtonState.ready;
    // It lies on the button.
    Object.assign(m_cost.m_txt, { color: colours.ink, ground: colours.cream });
    // Filled whenever a cost is named, even for a pack sold for money; whether it shows was
    // settled above by `payType`.
    if (cost) setIconItem3(m_cost, itemIconUrl(cost.itemModelId), String(cost.num), PRICE_SIZE);
    // A pack with an open slot gives `FILL_ALL_SLOTS` as the reason against buying; once all are
    // chosen, `whyNot` is false. `costs` is empty for free packs and those for money, so no item
    // is demanded for them.
    this.offers(m_button, () => ({
      whyNot: !gift.optionalReward.isSelectedAll() && FILL_ALL_SLOTS,
      // A pack for money may name an item as well.
      costs: cost && payType === PayType.cost ? [asCost(cost)] : [],
      gains: gift.items.map(item => inPicture(asCost(item))).join(' '),
      priceField: m_cost.m_txt,
      // The opener gets the button of the pack and does the buying. Without a callback the press
      // has no effect.
      does: () => (this.callback as ((button?: ActButtonInfo) => void) | null)?.(button),
    }));
  }
}
