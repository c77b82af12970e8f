/*
 * Runs the summon page, where a carousel picks the element and the heading, prices and preview
 * follow it. The carousel's index is the shared state: curProto turns it into an entry of the draw
 * table, which both draw buttons, refresh and the preview read. A new index goes through
 * tempSetName, which rewrites the heading and then calls refresh. News about draws repaints the
 * prices, and news about activities updates the shop link and the raised rate. initLogic has to
 * run before the other hooks, because they use the carousel and the double rate without a check.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import type { CostInfo } from '../../../data/config/gods/costs';
import { type DrawKind, JiTanCostProtoManager } from '../../../data/config/holyLand/jiTanCostProtoManager';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { GetNumArray } from '../../../framework/utils/text';
import type { Loader } from '../../../platform/kit/loader';
import type { TextField } from '../../../platform/text/textField';
import { ResActivitiesClosedMsg, ResActivitiesInfoMsg } from '../../../protocol/activities';
import { ReqDrawInfoMsg, ResDrawInfoMsg, ResDrawResultMsg } from '../../../protocol/luckyDraw';
import { dueOf, getFreeNum, pricesOf, TYPE_ONE, TYPE_TEN } from '../../common/draws/drawPrices';
import { takeDraw } from '../../common/draws/takeDraw';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { showPriceNumber } from '../../framework/utils/itemTexts';
import { link_Click } from '../../framework/utils/links';
import { PageElementStar } from '../../packages/PageElementStar';
import { Carousel } from './carousel';
import { DoubleRate } from './doubleRate';

const View = layout(PageElementStar, 'YSZXPage', {
  picture: 'm_Bgcom',
  element: 'm_nameTxt1',
  summon: 'm_nameTxt2',
  timer: 'm_time',
  shop: 'm_actEleShop',
  shopIcon: 'm_shopIcon',
  shopName: 'm_actEleShopTxt',
  stage: 'm_bottomCom',
});

const TICKET = 1500500090;
/** Water, fire, wood, light, dark. */
const NAME_COLOURS = ['#6ec8ff', '#ff8a6a', '#8cff7a', '#ffe08a', '#d0a0ff'];
/** The element shop is the activity of the first panel that belongs to the two others. */
const SHOP_PANELS = [129, 5002, 194] as const;
const IN_BOTH = 3;

/** The summon of heroes of one element. */
export class YSZHPage extends page(View) {
  private carousel!: Carousel;
  private doubleRate!: DoubleRate;
  private scene: UI3DScene | undefined;
  /**
   * Starts at -1 so that the first index reported by the carousel, 0 included, counts as new and
   * the heading gets written.
   */
  private namedIndex = -1;
  /**
   * Stays undefined while no shop activity is found. The shop is hidden in that same step, so its
   * link isn't on offer without an id.
   */
  private m_act_id: bigint | undefined;

  /**
   * An index beyond the table gives undefined. refresh then leaves the prices as they are, and
   * openPreview opens nothing.
   */
  private get curProto(): DrawKind | undefined {
    return JiTanCostProtoManager.Instance.ElementStarProtosArr[this.carousel.curIndex];
  }

  override initLogic() {
    const { stage, picture, timer, shop, shopIcon } = this.ui;
    stage.m_n69.url = stage.m_n70.url = `${ResPath.UIPath}fazhen_bg${ResPath.FileType[0]}`;
    shopIcon.url = itemIconUrl(TICKET);
    // The click is wired to the shop widget, so the icon itself takes no touches.
    shopIcon.touchable = false;
    stage.m_oneBtn.m_free.text = lang('free');
    stage.m_yulanBox.m_title.text = lang('2801');
    this.doubleRate = new DoubleRate(picture, timer);
    this.carousel = new Carousel(stage, index => this.tempSetName(index));
    // The sides are crossed: the left arrow passes 'right' and the right arrow 'left'. The
    // argument is therefore not the side on which the button sits.
    this.click(stage.m_left, () => this.carousel.onClickHander('right'));
    this.click(stage.m_right, () => this.carousel.onClickHander('left'));
    this.click(stage.m_oneBtn, this._onOneDraw);
    this.click(stage.m_tenBtn, this.tenBtnClick);
    this.click(stage.m_yulanBox, () => this.openPreview());
    // The id is read at the moment of the click, so the link follows the latest activity news.
    this.click(shop, () => link_Click(`activity_${this.m_act_id}`));
    // One of them may be free.
    this.hideUntilTold(ResDrawInfoMsg, stage.m_oneBtn, stage.m_tenBtn);
    for (const news of [ResActivitiesInfoMsg, ResActivitiesClosedMsg])
      this.listen(news, () => this.showActivities());
    // A draw can use up the free one or change what is due next, so its result repaints the prices
    // just as an answer to reqDrawInfo does.
    for (const news of [ResDrawInfoMsg, ResDrawResultMsg]) this.listen(news, () => this.refresh());
  }

  /**
   * The activities are painted from data already held. The draw info is asked for, and its answer
   * reaches refresh through the listener set in initLogic.
   */
  override onDisplay() {
    this.showActivities();
    reqDrawInfo();
  }

  override onResize() {
    super.onResize();
    const { m_effect_layer } = this.ui.stage;
    this.carousel.measure();
    // The scene is made at the first resize and kept. Clearing it before each load keeps repeated
    // resizes from stacking the same effect.
    this.scene ??= new UI3DScene(m_effect_layer);
    this.scene.clearEffect();
    this.scene.loadEffectAtSprite('UIEffect_ChouKaXing', m_effect_layer, { x: 355, y: 80 });
  }

  /**
   * Just the effect is cleared and the scene object stays, so the next onResize can load into it
   * again. The scene is still undefined if no resize came first.
   */
  override onRemove() {
    this.carousel.rest();
    this.doubleRate.stop();
    this.scene?.clearEffect();
  }

  override refresh() {
    const kind = this.curProto;
    if (!kind) return;
    const { m_oneBtn, m_tenBtn } = this.ui.stage;
    m_oneBtn.m_c1.selectedIndex = Number(isFree(kind));
    showPrice(m_oneBtn.m_icon, m_oneBtn.m_oneValueTxt, dueOf(pricesOf(kind, TYPE_ONE)));
    showPrice(m_tenBtn.m_icon, m_tenBtn.m_tenValueTxt, dueOf(pricesOf(kind, TYPE_TEN)));
  }

  /**
   * The name is a comma-separated text, and part i takes colour index + i. At index 3 a name of
   * two parts gets colours 3 and 4, '#ffe08a' and '#d0a0ff'. Chinese joins the parts on one line,
   * other languages put each on its own.
   */
  private tempSetName(index: number) {
    // A repeated index also skips the refresh at the end, so reporting the same entry again costs
    // nothing.
    if (index === this.namedIndex) return;
    this.namedIndex = index;
    const { element, summon } = this.ui;
    const isChinese = GameConfig.IS_CN_TW;
    const parts = (langList('102048')[index] ?? '').split(',');
    element.html = parts
      .map((part, i) => warpColorStr(NAME_COLOURS[index + i], part))
      .join(isChinese ? '' : '<br>');
    summon.text = lang('102049');
    // The widths can be read only after both texts are set. If either is 0, the positions stay as
    // they were.
    const [w1, w2] = [element.textWidth, summon.textWidth];
    if (w1 && w2) {
      // Centres the two texts as one line, shifted by 10. With a design width of 640 and texts of
      // 100 and 120, element.x is 210 + 10 = 220 and summon.x is 320. Other languages keep the
      // element's x and just place the second text after it.
      if (isChinese) element.x = Math.trunc((ScreenConfig.WINDOW_DESIGN_WIDTH - w1 - w2) / 2) + 10;
      summon.x = element.x + w1;
    }
    this.refresh();
  }

  private _onOneDraw() {
    takeDraw(this.curProto, TYPE_ONE, reqDrawInfo);
  }

  private tenBtnClick() {
    takeDraw(this.curProto, TYPE_TEN, reqDrawInfo);
  }

  private openPreview() {
    // No entry, or a q_type of 0, means that there is nothing to preview.
    const type = this.curProto?.q_type;
    if (type)
      openDialog(DialogWindowType.ElementDrawPreview, {
        type,
        raised: this.doubleRate.rateAt(this.carousel.curIndex),
      });
  }

  private showActivities() {
    this._setActEleShopInfo();
    this.doubleRate.show();
  }

  /**
   * The search runs only if actIsOpen returns exactly IN_BOTH. It then takes the first activity of
   * panel 129 whose belongPanel numbers include both 5002 and 194; one that lists just 5002 is
   * passed over.
   */
  private _setActEleShopInfo() {
    const { ActivityNode } = services.data;
    const [panel, ...owners] = SHOP_PANELS;
    const activity =
      ActivityNode.actIsOpen(...SHOP_PANELS) === IN_BOTH
        ? ActivityNode.GetActivitiesByPanel(panel)?.find(({ belongPanel }) =>
            owners.every(owner => GetNumArray(belongPanel).includes(owner)),
          )
        : undefined;
    this.m_act_id = activity?.activityId;
    // Button, icon and name are separate widgets, so they have to be switched together, and back
    // off when the activity closes.
    this.ui.shop.visible = this.ui.shopIcon.visible = this.ui.shopName.visible = !!activity;
    this.ui.shopName.text = activity?.displayName ?? '';
  }
}

/** What the draw would take now: it may not be tickets. */
function showPrice(icon: Loader, text: TextField, price: CostInfo | undefined): void {
  // With no price due the icon falls back to the ticket, so it doesn't keep the picture of an
  // earlier price.
  icon.url = itemIconUrl(price?.id ?? TICKET);
  showPriceNumber(text, price);
}

const reqDrawInfo = () => MsgDispatcher.Instance.sendNetData(new ReqDrawInfoMsg());

const isFree = (kind: DrawKind) => getFreeNum(kind, services.data.JiTanData.drawInfoOf(kind.q_type)) > 0;
