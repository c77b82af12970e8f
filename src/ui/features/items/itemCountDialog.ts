/*
 * Shows one item with its texts and a count bar, and answers with the count chosen for buying or
 * selling. A subclass passes an offer to show, which stores it, fills the window and then sets the
 * bar. From then on the bar's callback, the costs of the buy button and the timer loop all read
 * that stored offer. The same layout serves both directions: isBtnSell decides which button and
 * which price fields are seen.
 */
import { ResPath } from '../../../core/resPath';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { shortNumberByUnit, warpWords } from '../../../framework/utils/text';
import { CountBar } from '../../common/countBar';
import { BatchTips4Param } from '../../framework/alerts';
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

/** Shows an item, and asks how many of it are bought or sold. */
export abstract class ItemCountDialog extends dialog(Counter) {
  override readonly asksHowMany = true;
  protected override answersFirst = true;
  protected bar!: CountBar;
  /**
   * This blank offer lets the timer loop and the bar's callback, both set up in initLogic, read
   * fields before show has stored a real one.
   */
  protected offer = new BatchTips4Param();

  override initLogic() {
    const { count, cost, buy, sell } = this.ui;
    this.bar = new CountBar(count, chosen => this.changed(chosen));
    // The costs come from a function, so they can be worked out for the count that the bar has at
    // that time.
    this.offers(buy, () => ({ costs: this.costs, priceField: cost, does: () => this._btnClick() }));
    this.click(sell, () => this._btnClick());
    this.every(TIMER_STEP, () => this.onLoop());
  }

  protected show(offer: BatchTips4Param) {
    this.offer = offer;
    this.callback = offer.sureCb ?? null;
    // An empty title falls back to the standard one here, while an empty btnTitle or sellTitle
    // below is kept, since those use ??.
    this.title = offer.title || lang(offer.isBtnSell ? 'Sell' : 'buyItem');
    this._setItemInfo(offer);
    this._setBuyInfo(offer);
    this.bar.ask(offer.max, (offer.curCount ?? 0) + 1);
    this._checkTime(offer);
  }

  protected _getPrice(count: number): number {
    return listPrice(this.offer.prices, count);
  }

  /** Who can have none is told what one costs. */
  private get costs() {
    const { costId } = this.offer;
    // At a price of 10 each, a count of 0 still yields a cost of 10, the same as a count of 1.
    return costId ? [{ id: costId, num: this._getPrice(Math.max(this.bar.count, 1)) }] : [];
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

  private _setBuyInfo({ subDesc1, subDesc2, isBtnSell, btnTitle, sellTitle, costId }: BatchTips4Param) {
    const { firstLine, secondLine, buy, sell, costTitle, costIcon, cost } = this.ui;
    firstLine.html = UBB2HTML(subDesc1);
    secondLine.html = UBB2HTML(subDesc2);
    sell.visible = !!isBtnSell;
    for (const part of [buy, costTitle, costIcon, cost]) part.visible = !isBtnSell;
    buy.title = btnTitle ?? lang('buyItem');
    costTitle.text = sellTitle ?? lang('372');
    costIcon.url = costId ? itemIconUrl(costId) : '';
  }

  private _checkTime({ getTimer, subDesc3 }: BatchTips4Param) {
    const { hasThirdLine, thirdLine, clockMark } = this.ui;
    hasThirdLine.selectedIndex = getTimer || subDesc3 ? 1 : 0;
    clockMark.visible = !!getTimer;
    thirdLine.html = UBB2HTML(subDesc3);
    // Runs the loop once right away, so a timer text replaces subDesc3 without waiting for the
    // first step.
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
    // A sale hides the cost fields, so the amount is worked into the text of the sell button
    // instead.
    if (isBtnSell) this.ui.sell.m_n2.html = UBB2HTML(warpWords(btnTitle, short));
    changeCb?.(count, price);
  }
}
