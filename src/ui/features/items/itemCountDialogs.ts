/*
 * Holds a count dialog for buying or selling an item, with two ways to fill it. One passes the
 * opener's offer on as it is; the other looks an item up in the table and builds such an offer
 * from it. Both end in show, which stores the offer before the bar and the timer read it. A
 * confirmed count goes back through the callback taken from sureCb. Prices run through _getPrice,
 * which the table variant overrides to hold the price at that of one item.
 */
import { ResPath } from '../../../core/resPath';
import { tutorial } from '../../../core/tutorial';
import { held } from '../../../data/config/gods/costs';
import { ItemProtoManager, itemIconUrl } from '../../../data/config/itemProtoManager';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { shortNumberByUnit, warpWords } from '../../../framework/utils/text';
import { CountBar } from '../../common/countBar';
import { BatchTips4Param, type ItemBatchHandleTipsArgs } from '../../framework/alerts';
import { dialog } from '../../framework/dialog';
import { itemOnlyIcon, itemUICnt, itemUIType } from '../../framework/icons/itemIcon';
import { setIconQuality } from '../../framework/icons/quality';
import { layout } from '../../framework/layout';
import { warpColorStrByQuality } from '../../framework/utils/itemTexts';
import { CommonCom } from '../../packages/CommonCom';
import { listPrice } from './prices';

const Counter = layout(CommonCom, 'BatchItem', {
  frame: 'm_bg',
  icon: 'm_item',
  quality: 'm_barBg',
  name: 'm_itemName',
  firstLine: 'm_subDesc1',
  secondLine: 'm_subDesc2',
  thirdLine: 'm_n99',
  clockMark: 'm_n98',
  hasThirdLine: 'm_c1',
  count: 'm_count',
  costTitle: 'm_subIconTitle',
  costIcon: 'm_subIcon',
  cost: 'm_subIconData',
  buy: 'm_QD',
  sell: 'm_n101',
});

const TIMER_STEP = 100;
const GUIDE_CONFIRM = 100073;

/** Shows an item, and asks how many of it are bought or sold. */
abstract class ItemCountDialog extends dialog(Counter) {
  protected override answersFirst = true;
  protected bar!: CountBar;
  /**
   * Stands in until show stores the real offer, so that the timer loop finds an object to read.
   */
  protected offer = new BatchTips4Param();

  override initLogic() {
    const { count, buy, sell } = this.ui;
    this.bar = new CountBar(count, chosen => this.changed(chosen));
    // Both buttons do the same thing; _setBuyInfo shows just one of them, depending on isBtnSell.
    for (const button of [buy, sell]) this.click(button, () => this._btnClick());
    this.every(TIMER_STEP, () => this.onLoop());
  }

  protected show(offer: BatchTips4Param) {
    this.offer = offer;
    this.callback = offer.sureCb ?? null;
    this.title = offer.title;
    this._setItemInfo(offer);
    this._setBuyInfo(offer);
    // curCount is one less than the count asked for, so 0 or nothing gives 1. The offer is stored
    // above, because changed takes the prices and the callback from it.
    this.bar.ask(offer.max, (offer.curCount ?? 0) + 1);
    this._checkTime(offer);
  }

  protected _getPrice(count: number): number {
    // With a single price of 50, three items cost 150, as the last price stands for those that the
    // list lacks.
    return listPrice(this.offer.prices, count);
  }

  protected _btnClick() {
    this.answer(this.bar.count);
  }

  private _setItemInfo({ icon = '', quality = 0, name = '', num }: BatchTips4Param) {
    const { ui } = this;
    itemOnlyIcon(ui.icon, '', icon);
    setIconQuality(ui.icon, quality);
    itemUIType(ui.icon, 1);
    itemUICnt(ui.icon, num);
    ui.quality.url = ResPath.ItemColor(quality);
    ui.name.html = warpColorStrByQuality(quality, name);
  }

  private _setBuyInfo({ subDesc1, subDesc2, isBtnSell, btnTitle, sellTitle, sellIcon }: BatchTips4Param) {
    const { firstLine, secondLine, buy, sell, costTitle, costIcon, cost } = this.ui;
    firstLine.html = UBB2HTML(subDesc1);
    secondLine.html = UBB2HTML(subDesc2);
    // The height is set from the text just written, so this line has to follow the one that fills
    // secondLine.
    secondLine.height = secondLine.textHeight;
    sell.visible = !!isBtnSell;
    for (const part of [buy, costTitle, costIcon, cost]) part.visible = !isBtnSell;
    buy.title = btnTitle ?? lang('buyItem');
    costTitle.text = sellTitle ?? lang('372');
    costIcon.url = sellIcon ?? '';
  }

  private _checkTime({ getTimer, subDesc3 }: BatchTips4Param) {
    const { hasThirdLine, thirdLine, clockMark } = this.ui;
    // The third line is shown for a timer or for a fixed text. With both, the timer's text wins,
    // because onLoop writes last.
    hasThirdLine.selectedIndex = getTimer || subDesc3 ? 1 : 0;
    clockMark.visible = !!getTimer;
    thirdLine.html = UBB2HTML(subDesc3);
    this.onLoop();
  }

  private onLoop() {
    if (this.offer.getTimer) this.ui.thirdLine.html = UBB2HTML(this.offer.getTimer());
  }

  private changed(count: number) {
    const { isBtnSell, btnTitle = '', changeCb } = this.offer;
    const price = this._getPrice(count);
    const short = shortNumberByUnit(price);
    this.ui.cost.text = short;
    // The cost fields are hidden in a sale, so the sell button's own text carries the shortened
    // amount. The callback below gets the full number.
    if (isBtnSell) this.ui.sell.m_n2.html = UBB2HTML(warpWords(btnTitle, short));
    changeCb?.(count, price);
  }
}

/** For whatever the opener describes. */
export class ItemBatchHandleTips4 extends ItemCountDialog {
  override fill(param: BatchTips4Param) {
    this.show(param);
  }

  protected override _btnClick() {
    // Goes first, so the guide hears of the tap before the answer is given.
    tutorial.guide?.triggerGuideByCodeModel(GUIDE_CONFIRM);
    super._btnClick();
  }
}

/** For an item of the table, with one price or none. */
export class ItemBatchHandleTips extends ItemCountDialog {
  override fill(args: ItemBatchHandleTipsArgs) {
    const { oneCount = 0, costId = null, content = '', defaultTimes = 2 } = args;
    const item = ItemProtoManager.Instance.getProto(args.itemRefID);
    // Without a rule of its own the item's last line moves up.
    const firstLine = args.subDesc1 ?? (content || lang('106305', held(args.itemRefID)));
    // The last line repeats content only if the first line doesn't already show it: with content
    // "A" and no subDesc1, "A" stands first and the last line stays blank. curCount is lowered by
    // one because show adds one again, so the default of 2 starts the bar at 2. A costId of 0
    // still counts as an id here; subIconUrl is used when costId is null or left out.
    this.show({
      title: args.title ?? undefined,
      name: item.q_name,
      quality: item.q_quality,
      icon: ResPath.getGoodsIcon(item.q_icon_id),
      num: args.itemNum,
      max: args.maxNum,
      curCount: defaultTimes - 1,
      subDesc1: firstLine,
      subDesc2: args.subDesc2 ?? ModeTextProtoManager.Instance.get_q_item_desc(item.q_descid),
      subDesc3: firstLine === content ? '' : content,
      isBtnSell: args.htmlBtn,
      btnTitle: args.btnTitle ?? lang('sure'),
      sellTitle: args.subIconTitle ?? undefined,
      sellIcon: costId === null ? args.subIconUrl : itemIconUrl(costId),
      prices: [oneCount],
      sureCb: args.call,
    });
    const { costTitle, costIcon, cost } = this.ui;
    // Has to come after show, which sets the visibility of these three parts by isBtnSell and
    // would bring them back. Without a price above 0 there is nothing to tell.
    if (oneCount <= 0) costTitle.visible = costIcon.visible = cost.visible = false;
  }

  protected override _getPrice(count: number): number {
    // Without isChangeCount the price stays that of one item: at 50 each, a count of 3 still shows
    // 50. The answer carries the chosen count all the same.
    return super._getPrice(this.args.isChangeCount ? count : 1);
  }
}
