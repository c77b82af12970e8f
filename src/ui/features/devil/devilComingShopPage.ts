/*
 * Draws the event's shop as two lists, the goods of the present round and the others, with a
 * button that pays for the next round. Shop messages only mark a list in `dirty`, and a timer
 * redraws what is marked, so a burst of messages costs one redraw. What a card shows comes from
 * number lists in the widgets of the goods, read by `numbersOf`. Purchases from both lists go
 * through `buy`, which holds them back while the round on show is out of date.
 */
import { DIAMONDS } from '../../../data/config/currencies';
import type { CostInfo } from '../../../data/config/gods/costs';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { q_item } from '../../../data/config/itemTables';
import { getGodProto } from '../../../data/gods/godRules';
import { GoodsWidget } from '../../../data/nodes/devil/devilShop';
import { Message } from '../../../framework/message';
import { lang, langList } from '../../../framework/utils/lang';
import { GetNumArray, shortNumberByUnit } from '../../../framework/utils/text';
import { type ActivityMissionInfo, ResActivitiesInfoMsg } from '../../../protocol/activities';
import type { BossView } from '../../common/bosses/damageRow';
import { godItemUI, textGodQuality } from '../../framework/icons/heroIcon';
import { showItem, textQuality } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import { mustWait } from '../../framework/utils/mustWait';
import { PageBoss } from '../../packages/PageBoss';
import { devils } from './parts';

const View = layout(PageBoss, 'DevilShop', {
  tip: 'm_tip',
  round: 'm_list_1',
  next: 'm_fresh_bt',
  heading: 'm_n27',
  others: 'm_list_2',
  state: 'm_state',
});

type Card = BossView<'DevilGoods'>;
type Goods = ActivityMissionInfo;

const REDRAW_PERIOD = 300;
const ITEM = 1;

/**
 * The numbers have a meaning by place: currency and price are the second and third of the price
 * widget, while the goods widget holds kind, id and count.
 */
const numbersOf = (goods: Goods, widget: number) =>
  GetNumArray(devils().getWidgetFromMission(goods, widget)?.params[0] ?? '');
/**
 * The present round and the last one, in this order; empty as long as the node has no round info.
 */
const rounds = () => devils().getShopRoundInfo()?.params.map(Number) ?? [];
const costOfNextRound = (): CostInfo[] => {
  // Rounds count from 1 and places from 0, so in round 2 the price is at place 1. Without a round
  // the place is NaN, which finds nothing, and the list of costs stays empty.
  const num = GetNumArray(devils().getShopRefreshInfo()?.params[0] ?? '')[rounds()[0] - 1];
  return num === undefined ? [] : [{ id: DIAMONDS, num }];
};

/** The event's shop: the goods of a round, the last of which is earned by buying the others, and plain goods. */
export class DevilComingShopPage extends page(View) {
  /**
   * `round` also tells `buy` that the cards no longer match the node.
   */
  private readonly dirty = { round: false, others: false };

  override initLogic() {
    const { tip, heading, next } = this.ui;
    tip.text = lang('102136');
    heading.text = lang('102142');
    next.m_fresh.text = lang('101044');
    next.m_icon.url = itemIconUrl(DIAMONDS);
    this.offers(next, () => ({
      costs: costOfNextRound(),
      priceField: next.m_needNum,
      does: () => devils().reqShopRefresh(),
    }));
    this.listen(Message.DEVIL_SHOP_ROUNDINFO, () => (this.dirty.round = true));
    this.listen(Message.DEVIL_SHOP_NORMALINFO, () => (this.dirty.others = true));
    // At a login the shop opens anew, without its goods.
    this.listen(ResActivitiesInfoMsg, () => devils().reqShopInfo());
    this.every(REDRAW_PERIOD, () => {
      if (this.dirty.round) this.drawRound();
      if (this.dirty.others) this.drawOthers();
    });
  }

  override onDisplay() {
    devils().reqShopInfo();
    this.drawRound();
    this.drawOthers();
  }

  private drawRound() {
    const { round: list, next, state } = this.ui;
    const [round, last] = rounds();
    this.dirty.round = false;
    const [price] = costOfNextRound();
    // Three things are needed: the round is finished, it is not the last, and a price is known. In
    // round 3 of 3 the page stays at 'running' even when everything is bought.
    const hasNext = devils().isShopCurRoundFinish() && round !== last && !!price;
    state.selectedPage = hasNext ? 'finished' : 'running';
    next.m_needNum.text = String(price?.num ?? '');
    const goods = devils().getRoundItems(round ?? 0);
    // Set anew at each draw, because it holds the `goods` and the `round` of that draw.
    list.itemRenderer = (index, card) => {
      this.drawCard(goods[index], card);
      // Has to follow `drawCard`, whose price, title, colour and offer it replaces for the final
      // goods.
      if (devils().isFinal(goods[index])) this.drawFinal(goods[index], card, round);
    };
    list.numItems = goods.length;
  }

  private drawOthers() {
    const goods = devils().getOtherItems();
    this.dirty.others = false;
    this.ui.others.itemRenderer = (index, card) => this.drawCard(goods[index], card);
    this.ui.others.numItems = goods.length;
  }

  private drawCard(goods: Goods, card: Card) {
    const isSoldOut = devils().isSoldOut(goods);
    const [, money, price = 0] = numbersOf(goods, GoodsWidget.price);
    drawGoods(goods, card);
    // Takes back what `drawFinal` may have shown on this card in an earlier draw, as the next
    // round can put plain goods at its place.
    card.m_n2.visible = card.m_final.visible = false;
    card.m_CostKind.visible = card.m_Price.visible = card.m_n48.touchable = !isSoldOut;
    card.m_sellOut.visible = isSoldOut;
    card.m_sellOut.text = langList('106303')[1];
    card.m_CostKind.url = money ? itemIconUrl(money) : '';
    card.m_Price.ubb = shortNumberByUnit(price);
    card.m_n48.title = lang('buyItem');
    card.m_n48.m_color.selectedPage = isSoldOut ? 'disabled' : 'gold';
    this.offers(card.m_n48, () => ({
      costs: [{ id: money, num: price }],
      priceField: card.m_Price,
      does: () => this.buy(goods),
    }));
  }

  private drawFinal(goods: Goods, card: Card, round: number) {
    const isTaken = devils().isSoldOut(goods);
    // With 3 bought of 5 needed the label reads 3/5 with a green 3, the button is grey and a tap
    // is refused with a reason; at 5 the button turns gold. If the goods are taken it is grey
    // again, and `drawCard` has already made it deaf to touch.
    const [bought, needed] = devils().getRoundExchangeInfo(round);
    card.m_n2.visible = card.m_final.visible = true;
    card.m_final.text = lang('101050');
    card.m_sellOut.visible = card.m_CostKind.visible = false;
    card.m_Price.ubb = `[color=#${bought > 0 ? '00FF00' : 'FF0000'}]${bought}[/color]/${needed}`;
    card.m_n48.title = lang(isTaken ? '136' : '132');
    card.m_n48.m_color.selectedPage = isTaken || bought < needed ? 'grey' : 'gold';
    this.offers(card.m_n48, () => ({
      whyNot: bought < needed && lang('102136'),
      does: () => this.buy(goods),
    }));
  }

  /** The next round has other goods at the same places. */
  private buy({ index }: Goods) {
    if (!mustWait(this.dirty.round || devils().isShopRefreshing)) devils().reqBuyGoods(index);
  }
}

function drawGoods(goods: Goods, { m_item, m_Name }: Card) {
  const [kind, id, count] = numbersOf(goods, GoodsWidget.goods);
  // The kind decides where the id belongs: kind 1 is looked up among the items, and anything else
  // is taken for a god, whose count is not shown. An id without a row leaves the name empty.
  if (kind === ITEM) {
    const item = q_item.find(id);
    showItem(m_item, id, count);
    m_Name.ubb = item ? textQuality(item.q_quality, item.q_name) : '';
    return;
  }
  const god = getGodProto(id);
  godItemUI(m_item, { modelId: id });
  m_Name.ubb = god ? textGodQuality(god.q_initStar, god.q_name) : '';
}
