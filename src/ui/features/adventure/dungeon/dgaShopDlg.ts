/*
 * Lists what can still be bought in the dungeon's shop or from a merchant, and sends the
 * purchases. `refresh` joins the entries in the dungeon node with the goods table, and the
 * resulting pairs serve the drawing, the question of how many and the request alike. The dialog's
 * argument decides which of the node's two lists is read.
 */
import { sysPicture } from '../../../../core/resPath';
import { type DgaGoods, q_dungeon_shop_item } from '../../../../data/config/adventure/dgaProtoMgr';
import { itemIconUrl } from '../../../../data/config/itemProtoManager';
import { q_item } from '../../../../data/config/itemTables';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang, langList } from '../../../../framework/utils/lang';
import { GetNumArray, shortNumberByUnit } from '../../../../framework/utils/text';
import type { View as ViewOf } from '../../../../platform/kit/package';
import {
  type DungeonShopBuyInfo,
  ResDungeonEventDoMsg,
  ResDungeonShopMsg,
} from '../../../../protocol/dungeon';
import { ItemInfo } from '../../../../protocol/itemRecords';
import { batchHandleTips00 } from '../../../framework/alerts';
import { dialog } from '../../../framework/dialog';
import { ItemClick } from '../../../framework/icons/clicks';
import { showItem, textQuality } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import { getItemDialogShow00 } from '../../../framework/utils/itemDialogs';
import { discountText } from '../../../framework/utils/itemTexts';
import { setTextScale } from '../../../framework/utils/styling';
import { PageDungeon } from '../../../packages/PageDungeon';
import type { PageShop } from '../../../packages/PageShop';
import { dungeon, ShopKind } from './dgaUtils';

type Offer = readonly [entry: DungeonShopBuyInfo, goods: DgaGoods];
type GoodsCell = ViewOf<(typeof PageShop)['components']['GoodsCell']>;

const View = layout(PageDungeon, 'DgaShopDlg', { frame: 'm_n0', goods: 'm_list', tip: 'm_tip' });

const NAME_WIDTH = 150;
const ITEM_TIPS = 3;

/**
 * With a limit of 5 and 2 bought, 3 are left. A count above the limit gives 0 and not a negative
 * number, so callers can also use the result as a yes or no.
 */
const leftOf = ([{ buyCount }, { q_buy_num }]: Offer) => Math.max(q_buy_num - buyCount, 0);

/** The dungeon's shop, or the goods of a merchant: its argument is a `ShopKind`. */
export class DgaShopDlg extends dialog(View) {
  override initLogic() {
    this.ui.goods.rows<Offer>((offer, cell, index) => {
      cell.name = `goods${index}`;
      drawOffer(cell, offer);
      this.click(cell, () => this.askHowMany(offer));
    });
    this.listen(ResDungeonShopMsg, this.refresh);
    this.listen(ResDungeonEventDoMsg, this.refresh);
  }

  override fill(kind: number) {
    // A merchant's goods are not asked for here, as his dialog opens only after his event has been
    // answered. The refresh below shows what the node holds until a reply comes.
    if (kind === ShopKind.dungeon) dungeon().reqDgaShop();
    this.refresh();
  }

  override refresh() {
    const isMerchant = this.args === ShopKind.merchant;
    const offers = (isMerchant ? dungeon().m_shopEventInfo : dungeon().m_shopInfo).flatMap(
      (entry): Offer[] => {
        // Entries that the table doesn't know and goods that are used up drop out here.
        const goods = q_dungeon_shop_item.find(entry.shopId);
        return goods && leftOf([entry, goods]) ? [[entry, goods]] : [];
      },
    );
    this.title = lang(isMerchant ? '110203' : '110204');
    this.ui.goods.items = offers;
    // An empty shop may just mean that its reply is still on the way, so the hint waits for that
    // message. The merchant's list needs no such wait.
    const isEmpty = !offers.length && (isMerchant || this.hasHeard(ResDungeonShopMsg));
    this.ui.tip.text = isEmpty ? lang('110205') : '';
  }

  private askHowMany(offer: Offer) {
    const [, { q_item, q_price, q_money, q_buy_num }] = offer;
    const [itemModelId, num] = GetNumArray(q_item);
    // Decided at the click: with nothing left there is no purchase to offer, and the item's tips
    // open instead.
    if (!leftOf(offer)) {
      getItemDialogShow00(new ItemInfo({ itemModelId, num }), { origin: ITEM_TIPS });
      return;
    }
    // Passed as a function, so the number left is worked out when the settings are asked for.
    batchHandleTips00(() => ({
      itemRefID: itemModelId,
      itemNum: num,
      maxNum: leftOf(offer),
      call: times => this.buy(offer, times),
      title: lang('okbuyItem'),
      oneCount: q_price,
      defaultTimes: 1,
      costId: q_money,
      subIconTitle: lang('372'),
      subDesc1: langList('106304')[0],
      subDesc2: `[color=${GlobalConst.DEEP_GREEN}]${leftOf(offer)}[/color]/${q_buy_num}`,
      btnTitle: lang('buyItem'),
    }));
  }

  private buy([{ shopId, posId }]: Offer, times: number) {
    // The reply may come after the dialog has closed, hence the check for a parent.
    dungeon().reqDgaBuy(shopId, posId, times, () => this.hasParent && this.refresh());
  }
}

function drawOffer(cell: GoodsCell, offer: Offer) {
  const [, { q_item: offered, q_money, q_price, q_discount, q_discount_icon }] = offer;
  const [itemId, count] = GetNumArray(offered);
  const item = q_item.find(itemId);
  // Page 0 while something is left, page 1 when nothing is.
  cell.m_buy.selectedIndex = Number(!leftOf(offer));
  cell.m_lockTip.text = leftOf(offer) ? '' : langList('106303')[0];
  showItem(cell.m_item, itemId, count, ItemClick.none);
  cell.m_CostKind.url = itemIconUrl(q_money);
  cell.m_Price.text = shortNumberByUnit(q_price);
  cell.m_Name.ubb = textQuality(item?.q_quality ?? 0, item?.q_name ?? '');
  setTextScale(cell.m_Name, NAME_WIDTH);
  // Either an icon or a discount is enough to show the tag, but only a discount gives it a text.
  cell.m_iconCheap.visible = !!(q_discount_icon || q_discount);
  cell.m_iconCheap.url = sysPicture(q_discount_icon);
  cell.m_n14.text = q_discount ? discountText(q_discount) : '';
}
