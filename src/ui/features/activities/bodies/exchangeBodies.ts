/*
 * Draws the mission bodies in which the player gives something for something else. As with other
 * bodies, walk hands each widget to the handler of its index. The buttons go through offers, whose
 * function states the costs, a possible obstacle, a question and the request, so these are worked
 * out from the widgets or the selection that hold when it runs. Entries are number lists of kind,
 * id and count, and the helpers at the top rely on that order.
 */
import type { CostInfo } from '../../../../data/config/gods/costs';
import { inBag, itemIconUrl } from '../../../../data/config/itemProtoManager';
import { q_item } from '../../../../data/config/itemTables';
import { getGodProto } from '../../../../data/gods/godRules';
import { lostByDismissal } from '../../../../data/gods/precious';
import {
  ButtonState,
  PLAIN_ITEM,
  RewardType,
  WidgetType,
} from '../../../../data/nodes/activities/activityKinds';
import { getButtonInfo } from '../../../../data/nodes/activities/buttonInfo';
import { paramsAt, widgetAt } from '../../../../data/nodes/activities/widgetParams';
import { H5Console } from '../../../../framework/h5Console';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { inColor, warpColorStr } from '../../../../framework/utils/markup';
import { getWidth } from '../../../../framework/utils/measure';
import { GetNumArray, rich, shortNumberByUnit, toNumber, warpWords } from '../../../../framework/utils/text';
import type { WidgetInfo } from '../../../../protocol/activities';
import { drawButton } from '../../../common/activities/activityUtils';
import { activityView } from '../../../common/activities/activityView';
import { exchangeText, heroesIn } from '../../../common/activities/exchangeEntries';
import { widget } from '../../../common/activities/newActivityCom';
import { fillList, isKnownKind, showItemOrHero } from '../../../common/activities/rewardIcons';
import { batchHandleTips00 } from '../../../framework/alerts';
import { drawByMeans } from '../../../framework/drawnByMeans';
import { showItem, textQuality } from '../../../framework/icons/itemIcon';
import { setObjPos } from '../../../framework/utils/placing';
import { drawClaim } from './claimButton';

/**
 * Marks, in the limit param of a widget, an exchange that may be repeated freely.
 */
const NO_LIMIT = -1;
const COST_CENTRE = 44;
const NONE_LEFT = 128000;
const { GREEN, WHITE, DEEP_GREEN, DEEP_RED } = GlobalConst;

/**
 * Params that give fewer than three numbers are dropped, so whoever takes an entry apart can count
 * on kind, id and count.
 */
const entriesOf = (params: readonly string[]) => params.map(GetNumArray).filter(entry => entry.length >= 3);
/**
 * Having exactly enough is not short: a count of 5 with 5 in the bag gives false.
 */
const isShort = ([, id, count]: readonly number[]) => count > inBag(id);
const greenOrRed = (isGood: boolean, text: unknown) => inColor(isGood ? DEEP_GREEN : DEEP_RED, text);

/** One thing for a price, as often as the player says in the count dialog. */
export class NewActivityBody_4 extends widget(activityView('body_4')) {
  draw() {
    const { ui } = this;
    // Cleared first because the name has two sources: widget 1 if there is one, otherwise the
    // target shown by widget 6.
    ui.m_name.text = '';
    this.walk({
      0: ({ params }) => this.loadURL(ui.m_bg, params[0]),
      1: one => {
        ui.m_name.color = WHITE;
        this.SetText(one, ui.m_name);
      },
      // The params are a format, the times done and the limit. A limit of 5 with 2 done shows a
      // green 3, with 5 done a white 0; without a limit the text is empty.
      2: ({ params: [format, done, limit] }) => {
        const left = toNumber(limit) - toNumber(done);
        const isLimited = toNumber(limit) !== NO_LIMIT;
        ui.m_tip_0.ubb = isLimited ? warpWords(format, rich(inColor(left > 0 ? GREEN : WHITE, left))) : '';
      },
      3: this.into(ui.m_tip_1),
      4: ({ params }) => this.showCosts(params),
      5: ({ params }) => {
        const [title, state] = getButtonInfo(params);
        const isOpen = state === ButtonState.ready;
        drawButton(ui.m_button, title, isOpen);
        // The tip and the costs exclude each other: while the exchange is not ready, the tip
        // stands where costs and remaining times would be.
        ui.m_tip_1.visible = !isOpen;
        ui.m_tip_0.visible = ui.m_list.visible = isOpen;
      },
      6: ({ params }) => this.showTarget(GetNumArray(params[0])),
    });
    this.offers(ui.m_button, () => {
      // The price of a single exchange is checked here, before the count is known; missing parts
      // become 0.
      const [, id = 0, num = 0] = this.price;
      // The next window asks, with the sum.
      return { costs: [{ id, num }], question: next => next(), does: () => this.askCount() };
    });
  }

  /**
   * If widget 4 holds several valid entries, the last one counts as the price. Without any the
   * result is an empty array, and callers set defaults.
   */
  private get price(): readonly number[] {
    return entriesOf(paramsAt(this.widgets, 4)).at(-1) ?? [];
  }

  private showCosts(params: readonly string[]): void {
    fillList(this.ui.m_list, entriesOf(params), (cell, entry) => {
      const [kind, id, count] = entry;
      const { m_icon, m_count } = cell;
      const isItem = kind === RewardType.item;
      m_icon.url = isItem ? itemIconUrl(id) : '';
      // A cost that the bag cannot cover is written in red.
      const price = isShort(entry) ? warpColorStr(DEEP_RED, count) : String(count);
      // The width is fitted to the text before icon and count are placed as a pair, so that they
      // sit together around the centre.
      m_count.width = getWidth(m_count, isItem ? price : '') + 2;
      setObjPos([m_icon, m_count], COST_CENTRE, 2);
      this.click(cell, () => isItem && this.onItemClick(id));
    });
  }

  private showTarget(entry: readonly number[]): void {
    const [kind, id] = entry;
    if (!isKnownKind(entry)) return;
    showItemOrHero(this.ui.m_item, entry);
    // Widget 1 has its own title for the name field, which must not be overwritten.
    if (widgetAt(this.widgets, 1)) return;
    const item = q_item.find(id);
    const hero = getGodProto(id);
    this.ui.m_name.ubb =
      kind === RewardType.item
        ? textQuality(item?.q_quality ?? 0, item?.q_name ?? '')
        : textQuality(hero?.q_initQuality ?? 0, hero?.q_name ?? '');
  }

  /**
   * Opens the count dialog. The dialog gets a function rather than fixed values, and left and
   * affordable are functions too, so a later call takes in purchases made meanwhile; the limit and
   * the price are read once.
   */
  private askCount(): void {
    const key = this.keyOf(5);
    const limits = () => paramsAt(this.widgets, 2);
    const limit = toNumber(limits().at(-1));
    const left = () => limit - toNumber(limits()[1]);
    const [costKind, costId = 0, price = 0] = this.price;
    const [kind, id = 0, count = 0] = GetNumArray(paramsAt(this.widgets, 6)[0]);
    if (!costId || !id || costKind !== RewardType.item || kind !== RewardType.item) {
      H5Console.error(`The exchange ${key} is not one of an item for an item`);
    }
    // With 250 in the bag and a price of 30 this gives 8. If the limit is 10 and 3 are left, the
    // dialog's maximum is 3, the least of the three. A price of 0 is raised to 1 to avoid dividing
    // by zero.
    const affordable = () => Math.floor(inBag(costId) / Math.max(price, 1));
    const isLimited = limit !== NO_LIMIT;
    batchHandleTips00(() => ({
      itemRefID: id,
      itemNum: count,
      maxNum: isLimited ? Math.min(limit, left(), affordable()) : affordable(),
      call: times => this.OnMisButtonClick(...key, true, times),
      title: lang('okbuyItem'),
      oneCount: price,
      costId,
      subIconTitle: lang('372'),
      subDesc1: lang(isLimited ? '1102' : '1104'),
      subDesc2: isLimited ? `[color=${left() > 0 ? DEEP_GREEN : WHITE}]${left()}[/color]/${limit}` : '',
      btnTitle: lang('buyItem'),
      defaultTimes: 1,
    }));
  }
}

/** Some items and two costs for other items, after a question. */
export class NewActivityBody_16 extends widget(activityView('body_16')) {
  /**
   * Ids and counts of the two costs in one flat row, id, count, id, count, as the question's text
   * takes them. The handler of widget 2 fills it anew at each draw.
   */
  private m_costs: number[] = [];

  draw() {
    const { ui } = this;
    this.walk({
      1: ({ params }) =>
        fillList(ui.m_n2, entriesOf(params), (icon, [, id, count]) => {
          showItem(icon, id);
          icon.m_item_num.visible = true;
          icon.m_item_num.ubb = `${greenOrRed(inBag(id) > 0, inBag(id))}/${count}`;
        }),
      2: ({ params }) => {
        // There are just two pairs of fields, so further params are cut off before the loop
        // indexes into them.
        const costs = params.slice(0, 2).map(GetNumArray);
        const fields = [
          [ui.m_icon1, ui.m_txt1],
          [ui.m_icon2, ui.m_txt2],
        ] as const;
        this.m_costs = costs.flatMap(([, id, count]) => [id, count]);
        for (const [i, cost] of costs.entries()) {
          const [icon, text] = fields[i];
          icon.url = itemIconUrl(cost[1]);
          drawByMeans(text, () => {
            text.ubb = greenOrRed(!isShort(cost), shortNumberByUnit(cost[2]));
          });
        }
      },
      3: ({ params }) => {
        // This view names its button m_n4, so a small object maps it to what drawClaim expects.
        // The loop after it reads the visibility that drawClaim has just set, and hides the costs
        // along with a claimed button.
        drawClaim({ m_button: ui.m_n4, m_got: ui.m_got }, params);
        for (const part of [ui.m_icon1, ui.m_txt1, ui.m_icon2, ui.m_txt2, ui.m_txt3])
          part.visible = ui.m_n4.visible;
      },
      4: ({ params: [format, left] }) => {
        ui.m_txt3.ubb = warpWords(format, rich(greenOrRed(toNumber(left) > 0, left)));
      },
      5: ({ params }) => fillList(ui.m_n3, entriesOf(params), (icon, [, id]) => showItem(icon, id)),
    });
    const key = this.keyOf(3);
    this.offers(ui.m_n4, () => ({
      whyNot: this.widgets.some(hasNoneLeft) && NONE_LEFT,
      costs: this.widgets.flatMap(pricesOf),
      question: lang('106430', ...this.m_costs),
      // The key was taken from widget 3, the one that draws the button.
      does: () => this.OnMisButtonClick(...key),
    }));
  }
}

/**
 * Only widget 4 carries the remaining times, in its second param; all other widgets give false.
 */
const hasNoneLeft = ({ ctrlIndex, params }: WidgetInfo) => ctrlIndex === 4 && toNumber(params[1]) <= 0;

/** The items that the exchange takes, and its two costs. */
function pricesOf({ ctrlIndex, params }: WidgetInfo): CostInfo[] {
  // Picks the params by widget index: all of widget 1, the first two of widget 2, and nothing for
  // any other, so flatMap over the widgets collects just the costs.
  const taken = { 1: params, 2: params.slice(0, 2) }[ctrlIndex] ?? [];
  return entriesOf(taken).map(([, id, num]) => ({ id, num }));
}

/** Items or heroes that the player picks, for a reward. */
export class NewActivityBody_11 extends widget(activityView('body_11')) {
  draw() {
    const { ui, widgets } = this;
    // Widget 20 may carry a fixed cost as its first entry; without it both values are 0 and the
    // cost fields stay empty.
    const [, costId = 0, cost = 0] = GetNumArray(paramsAt(widgets, 20)[0]);
    // The earlier selection is dropped before the lists are set up again, so nothing picked for
    // the old state is sent.
    this.exchange.empty();
    ui.m_n5.text = '';
    this.walk({
      0: one => this.initSelectList(one, ui.m_n2),
      20: one => {
        // Widget 20 fills the selection list if its type says so, or if there is no widget 0 to do
        // it; otherwise it serves only as the cost shown below.
        const isOneKind = one.type === WidgetType.itemsWanted || one.type === WidgetType.heroesWanted;
        if (isOneKind || !widgetAt(widgets, 0)) this.initSelectList(one, ui.m_n2);
      },
      1: one => this.initRewardList(one, ui.m_n3),
      3: ({ params }) => {
        const [title, state] = getButtonInfo(params);
        // The button is drawn as ready whatever the state, and the next line changes only its
        // page. With a cost, the title gives way to icon and number.
        drawButton(ui.m_n4, costId ? '' : title, true);
        if (state !== ButtonState.ready) ui.m_n4.m_c1.selectedPage = 'off';
      },
      10: this.into(ui.m_n5),
    });
    ui.m_costIcon.url = costId ? itemIconUrl(costId) : '';
    ui.m_cost.text = costId ? String(cost) : '';
    const key = this.keyOf(3);
    // All of this rests on the current selection: an undefined exchangeText stops the exchange
    // with a message, plain items count as costs, and picked heroes are passed on for what their
    // dismissal would lose.
    this.offers(ui.m_n4, () => ({
      whyNot: exchangeText(this.exchange._selectData) === undefined && lang('108003'),
      costs: this.exchange._selectData
        .filter(({ type }) => type === PLAIN_ITEM)
        .map(({ id, needNum }) => ({ id, num: needNum })),
      loses: lostByDismissal(heroesIn(this.exchange._selectData)),
      does: () => this.OnMisButtonClick(...key),
    }));
  }
}
