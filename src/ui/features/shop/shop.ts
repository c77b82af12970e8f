import { ResPath } from '../../../core/resPath';
import { tutorial } from '../../../core/tutorial';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { type Goods, ShopProtoManager } from '../../../data/config/shopProtoManager';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { SECOND } from '../../../framework/utils/durations';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { rich } from '../../../framework/utils/text';
import { ItemInfo } from '../../../protocol/itemRecords';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { PageArgsVO } from '../../framework/pageArgs';
import { TalkRightBubbleTips } from '../../framework/tips/talkRightBubbleTips';
import { getItemDialogShow00 } from '../../framework/utils/itemDialogs';
import { showGListEffect } from '../../framework/utils/listEffects';
import { LongPressEvent3 } from '../../framework/widgets/pressEvents';
import { TabCom } from '../../framework/widgets/tabCom';
import { TabItemInfo, TabUI, TabUIParam } from '../../framework/widgets/tabUI';
import { PageShop } from '../../packages/PageShop';
import { drawGoods, type GoodsCell, whyLocked } from './goodsCell';
import { RefreshBar } from './refreshBar';
import { batchHandleBuy } from './shopUtils';

const View = layout(PageShop, 'Shop', {
  picture: 'm_bg',
  tabs: 'm_tab',
  goods: 'm_listBuy',
  counter: 'm_freshBg',
  refresh: 'm_freshBt',
});

/** Their goods are spread over the tabs of one shop. */
const classified: readonly number[] = [4, 12];
/** So long a press tells about goods. */
const lookTime = 1000;
const inShop = 3;
/** What the list of goods leaves free below it. */
const below = { foot: 116, gap: 23 } as const;
const FIRST_PURCHASE = 100007;

/**
 * One panel for every shop. Pages host it and say which shop it shows; they call again when the shop has news. The
 * first call for a shop asks the server, and its answer brings the second.
 */
export class Shop extends page(View) {
  shopPage = 0;
  /** Nothing before a host has said so. */
  tagIndex: number | undefined;
  /** The only tab that may open, where a page shows a single shop. */
  private oneTagIndex: number | undefined;
  private args: PageArgsVO | undefined;
  private shopId = 0;
  /** Whose goods are listed: until the server answers, those of the tab before. */
  private shownShop = 0;
  private tabBar!: TabCom;
  private bar!: RefreshBar;
  private readonly presses = new LongPressEvent3<{ goods: Goods; index: number }>();
  private readonly bubble = new TalkRightBubbleTips();

  override initLogic() {
    const { picture, tabs, goods, refresh } = this.ui;
    picture.url = `${ResPath.UIPath}shangdian_tu1.jpg`;
    this.tabBar = new TabCom(tabs);
    this.tabBar.tabUI.on(TabUI.MSG_ITEM_CHANGED, this, (index: number) =>
      this.fill(this.shopPage, index, this.oneTagIndex, this.args),
    );
    this.bar = new RefreshBar(this.View as ConstructorParameters<typeof RefreshBar>[0]);
    goods.scrollPane.deceleration = 0.97;
    goods.rows<Goods>((one, cell, index) => this.drawCell(one, cell as GoodsCell, index));
    this.offers(refresh, () => this.bar.offer);
    this.presses.addOnceCall(({ goods: one, index }) => this.buy(one, index));
    this.presses.setAfterTime(lookTime);
    this.presses.addLongOnceCall(({ goods: one }) =>
      getItemDialogShow00(infoOf(one), { origin: inShop, showGetWays: false }),
    );
    // From then on the release buys nothing.
    this.presses.setAfterTimeLoop(lookTime);
    this.bubble.setXY(332, 155);
    this.every(SECOND, () => this.bar.showTime());
    // The new goods, or the refresh, for which the player has waited.
    this.whenOver(
      () => this.bar.secondsLeft,
      () => services.data.ShopNode.reqShopInfo(this.shopId),
    );
    this.listen(services.data.onRPDataChange, () => this.drawTabs());
    this.listen(services.data.onChangeCharactorInfo2, () => goods.redraw());
  }

  override onResize() {
    super.onResize();
    this.fitList();
  }

  /** The goods of the last visit may have gone, and may be those of another shop. */
  override onOpen() {
    const { goods } = this.ui;
    this.shownShop = 0;
    goods.items = [];
    goods.scrollPane.scrollToStart();
    this.bar.clear();
    this.fitList();
  }

  override onDisplay() {
    this.sendUIMsg(UIMsgType.background, ResPath.getBgUrlByName('shangdian_bg'), { AniBg: true });
  }

  override fill(shopPage: number, tagIndex?: number, oneTagIndex?: number, args?: PageArgsVO | null) {
    if (args instanceof PageArgsVO) this.args = args;
    const changesTab = typeof tagIndex === 'number' && tagIndex !== this.tagIndex;
    this.shopPage = shopPage;
    if (typeof tagIndex === 'number') {
      this.tagIndex = tagIndex;
      if (this.args) this.args.args = tagIndex;
    }
    this.oneTagIndex = oneTagIndex;
    this.drawTabs();
    const shop = ModeTextProtoManager.Instance.get_shop_type(shopPage, this.tagIndex ?? 0) ?? 0;
    if (shop !== this.shopId) {
      this.shopId = shop;
      // The head shows what is paid with here, not in the shop of the last visit.
      if (!this.shownShop || this.shownShop === shop) services.data.ShopNode.CurrentShopId = shop;
      services.data.ShopNode.reqShopInfo(shop);
    } else if (services.data.ShopNode.getData().get(shop)) {
      // The host comes back for another shop's answer, too, when this one has yet to be told.
      this.showGoods(changesTab || shop !== this.shownShop);
    }
  }

  private showGoods(isNew: boolean) {
    const { ShopNode } = services.data;
    const { shopId } = this;
    ShopNode.CurrentShopId = this.shownShop = shopId;
    this.ui.goods.items = ShopNode.getOpenGoods(shopId).filter(
      goods => !classified.includes(shopId) || goods.q_classify === this.tagIndex,
    );
    if (isNew) {
      this.ui.goods.scrollPane.scrollToStart();
      showGListEffect(this.ui.goods);
    }
    this.bar.show(shopId, ShopNode.getShopInfo(shopId));
    this.fitList();
    this.announceGoods();
  }

  private drawTabs() {
    const { FuncOpenData, RPData } = services.data;
    const items = ModeTextProtoManager.Instance.get_shop_tag_list(this.shopPage).map(
      ({ icon, title, funcKey }, index) =>
        new TabItemInfo(ResPath.sysUrl + icon, title)
          .setOpen(
            FuncOpenData.funcHasOpen(funcKey) &&
              (this.oneTagIndex === undefined || this.oneTagIndex === index),
          )
          .setRp(RPData.hasRP(funcKey)),
    );
    this.tabBar.setParam(new TabUIParam(this.tagIndex ?? 0, items));
  }

  private fitList() {
    const { goods, counter } = this.ui;
    counter.visible = this.bar.isShown;
    goods.height =
      this.View!.height - goods.y - below.foot - (this.bar.isShown ? counter.height + below.gap : 0);
  }

  /** Tells that the next level brings more. */
  private announceGoods() {
    const levels = ShopProtoManager.Instance.getNextOpenLvDiff(this.shopId);
    if (!levels) {
      this.bubble.onRemove();
      return;
    }
    this.bubble.setParent(this.View!);
    this.bubble.setContent(lang('106307', rich(warpColorStr(GlobalConst.DEEP_GREEN, levels))));
    this.bubble.onShow(-1, 0);
  }

  // buying

  private drawCell(goods: Goods, cell: GoodsCell, index: number) {
    drawGoods(cell, goods, this.shownShop);
    this.presses.onAddEvent(cell, { goods, index });
  }

  private buy(goods: Goods, index: number) {
    const { shownShop } = this;
    if (whyLocked(goods, shownShop) !== null) return;
    const bought = () => services.data.ShopNode.getBuyTimes(shownShop, goods.q_id);
    if (Number(goods.q_term_select)) openDialog(DialogWindowType.ShopBuyChoose, goods);
    else batchHandleBuy(goods, bought, shownShop);
    if (index === 0) tutorial.guide?.triggerGuideByCodeModel(FIRST_PURCHASE);
  }

  override onRemove() {
    this.bubble.onRemove();
    this.shopId = 0;
  }

  override onLeave() {
    this.tagIndex = undefined;
  }
}

const infoOf = ({ q_item_id, q_num }: Goods) => new ItemInfo({ itemModelId: q_item_id, num: q_num });
