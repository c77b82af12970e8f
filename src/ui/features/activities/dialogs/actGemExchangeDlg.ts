/*
 * Shows the rows of a gem exchange with their costs, goods and the player's stock, and asks how
 * many times to exchange. The opener passes functions for the data and for the stock check, and
 * the dialog calls them again whenever the data message arrives. A tap on a row's button is either
 * refused with a reason from whyNone or leads to askCount, whose confirmed count goes back through
 * the callback.
 */
import { itemIconUrl } from '../../../../data/config/itemProtoManager';
import { q_item } from '../../../../data/config/itemTables';
import { ButtonState } from '../../../../data/nodes/activities/activityKinds';
import type { ActButtonInfo } from '../../../../data/nodes/activities/buttonInfo';
import { lang } from '../../../../framework/utils/lang';
import { drawButton } from '../../../common/activities/activityUtils';
import type { ActivityView } from '../../../common/activities/activityView';
import { fillList } from '../../../common/activities/rewardIcons';
import { BatchTips3Param, batchHandleTips03 } from '../../../framework/alerts';
import { dialog } from '../../../framework/dialog';
import { showItem } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import { RewardListRollCtrl } from '../../../framework/widgets/rewardListRollCtrl';
import { PageNewActivity } from '../../../packages/PageNewActivity';

const View = layout(PageNewActivity, 'ActGemExchangeDlg', {
  frame: 'm_bgCom',
  picture: 'm_bg',
  rows: 'm_items',
  owned: 'm_hasItems',
});

interface Amount {
  mid: number;
  num: number;
}

export interface GemExchangeRow {
  exchangeText: string;
  /** How many exchanges are left. */
  exchangeCount: number;
  costs: readonly Amount[];
  items: readonly Amount[];
  button?: Pick<ActButtonInfo, 'buttonInfo'>;
}

/**
 * count is the total needed of the item, already multiplied by the number of exchanges.
 */
type IsEnough = (itemId: number, count: number) => boolean;
type GemData = readonly [
  title: string,
  picture: string,
  rows: readonly GemExchangeRow[],
  owned: readonly { item: Amount }[],
];
/**
 * The data come as a function, so that a refill with the same args still reads the present state.
 */
export type GemExchangeArgs = readonly [data: () => GemData | null | undefined, isEnough: IsEnough];

/** The room for the costs, which end at `right`. */
const COSTS = { right: 644, width: 206 } as const;
const COUNT_WIDTH = 400;
const NONE_LEFT = 128000;

export function mostExchanges({ exchangeCount, costs }: GemExchangeRow, isEnough: IsEnough): number {
  let count = 0;
  // Tries one more exchange at a time until the limit or a cost stops it. With 5 left, a price of
  // 30 and 100 owned, 30, 60 and 90 pass and 120 fails, so the result is 3. Without costs the loop
  // never starts and the result is 0.
  while (
    costs.length &&
    count < exchangeCount &&
    costs.every(({ mid, num }) => isEnough(mid, num * (count + 1)))
  )
    count++;
  return count;
}

function whyNone({ exchangeCount, costs }: GemExchangeRow, isEnough: IsEnough) {
  // Checks the price of a single exchange and names just the first item that falls short. Having
  // no exchanges left outranks it; false means nothing stands in the way.
  const missing = costs.find(({ mid, num }) => !isEnough(mid, num));
  return (
    (exchangeCount <= 0 && NONE_LEFT) || (!!missing && lang('lacktips_4', q_item.drawn(missing.mid).q_name))
  );
}

/**
 * Amounts are totals: a cost of 30 at three times reads as 90 and the item's name. An item without
 * a table entry keeps its number and gets no name.
 */
const inWords = (amounts: readonly Amount[], times: number) =>
  amounts.map(({ mid, num }) => `${num * times} ${q_item.find(mid)?.q_name ?? ''}`).join(', ');

function drawAmount(cell: ActivityView<'GemCount'>, { mid, num }: Amount): void {
  cell.m_icon.url = itemIconUrl(mid);
  cell.m_num.text = String(num);
}

/** The counter of the gem exchange. Its opener hears each row and count that the player confirms. */
export class ActGemExchangeDlg extends dialog(View) {
  /** The opener raises it when its data have changed. */
  static readonly Act_GemExchange_Data_Msg = 'Act_GemExchange_Data_Msg';
  /** A shop, and no question: it stays for the next exchange. */
  override readonly renewal = 'showsAnew';

  override initLogic() {
    this.listen(ActGemExchangeDlg.Act_GemExchange_Data_Msg, () => this.fill(this.args));
  }

  override onRemove() {
    // Drops the lists that fill() registered under this dialog.
    RewardListRollCtrl.Inst.remove(this);
  }

  override fill([getData, isEnough]: GemExchangeArgs) {
    const data = getData();
    // Without data the dialog keeps what it showed before.
    if (!data) return;
    const [title, picture, rows, owned] = data;
    this.title = title;
    this.ui.picture.url = picture;
    fillList(this.ui.rows, rows, (view, row, index) => {
      const { text = '', state } = row.button?.buttonInfo ?? {};
      view.m_count.ubb = row.exchangeText;
      drawButton(view.m_button, text, state === ButtonState.ready);
      this.offers(view.m_button, () => ({
        whyNot: whyNone(row, isEnough),
        does: () => this.askCount(row, text, isEnough),
      }));
      fillList(view.m_costs, row.costs, drawAmount);
      view.m_costs.fitToRows();
      // Needs the width that fitToRows has just set. Costs 150 wide get 644 - 56 / 2 = 616, which
      // centres them in their room; from 206 on they stay at 644.
      view.m_costs.x = COSTS.right - Math.max(COSTS.width - view.m_costs.width, 0) / 2;
      // Many costs reach into the line of the text.
      view.m_count.width = Math.min(COUNT_WIDTH, COSTS.right - view.m_costs.width - 2 * view.m_count.x);
      fillList(view.m_items, row.items, (icon, { mid, num }) => showItem(icon, mid, num));
      RewardListRollCtrl.Inst.addList(this, view.m_items, index);
    });
    fillList(this.ui.owned, owned, (cell, { item }) => drawAmount(cell, item));
  }

  private askCount(row: GemExchangeRow, title: string, isEnough: IsEnough): void {
    // The defaults are spread first, so the fields below replace them.
    batchHandleTips03(() => ({
      ...new BatchTips3Param(),
      max: mostExchanges(row, isEnough),
      title,
      btnTitle: title,
      subDesc: count => `${inWords(row.costs, count)} > ${inWords(row.items, count)}`,
      sureCb: count => this.callback?.(row as never, count as never),
    }));
  }
}
