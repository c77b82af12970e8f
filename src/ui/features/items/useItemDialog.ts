/*
 * Shows one item of the bag with a counter and hands the chosen count back as the dialog's answer.
 * `initLogic` wires the counter, the stage event and the button; `fill` then takes an item, sets
 * the counter's limit and stacks the blocks down the card. The counter's callback leads to
 * `showIncome`, which reads `this.item`, so the item has to be stored before the counter is asked.
 */
import { type Income, idleIncome } from '../../../data/config/idleIncome';
import { ItemProtoManager, itemIconUrl } from '../../../data/config/itemProtoManager';
import { type Item, ItemType } from '../../../data/config/itemTables';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { ItemInfo } from '../../../protocol/itemRecords';
import { CountBar } from '../../common/countBar';
import { dialog } from '../../framework/dialog';
import { itemUICnt } from '../../framework/icons/itemIcon';
import { setIconItem3 } from '../../framework/icons/labels';
import { layout } from '../../framework/layout';
import { type ItemUse, openItemRandomDlg } from '../../framework/utils/itemDialogs';
import { CommonCom } from '../../packages/CommonCom';
import { BLOCK_GAP, showHead, showTexts, showWays } from './itemCard';

const Card = layout(CommonCom, 'UseItemCom', {
  close: 'm_Close',
  income: 'm_n62',
  hasIncome: 'm_type',
  counting: 'm_SliderPart',
});

/** Boxes whose content the player chooses. */
const choices: readonly number[] = [ItemType.rewardChoice, ItemType.godChoice];
const MOST_CHOICES = 99;
/** An idle hour is worth more at a later stage. Other boxes hold the same at any time, so all are offered at once. */
const worthKeeping: readonly number[] = [...choices, ItemType.idleIncome];
/**
 * Decides the button's wording and nothing else. A `q_gift` above 0 is enough whatever the type;
 * the listed types count even without one.
 */
const isBox = ({ q_type, q_gift }: Item) =>
  q_gift > 0 || [ItemType.randomGift, ItemType.turntable, ...choices].includes(q_type);
/**
 * The upper limit of the counter. With 250 held, a turntable gives 1, a choice box 99 and another
 * item 250; with 40 held, a choice box gives 40.
 */
const mostOf = ({ q_type }: Item, held: number) => {
  if (q_type === ItemType.turntable) return 1;
  return choices.includes(q_type) ? Math.min(held, MOST_CHOICES) : held;
};
const INCOME_LINE = 48;
const INCOME_COLUMNS = 3;

/** Asks how many of an item of the bag are to be used. The answer is an `ItemUse`. */
export class UseItemDialog extends dialog(Card) {
  protected override answersFirst = true;
  private bar!: CountBar;
  private item!: Item;

  override initLogic() {
    const { counting, income } = this.ui;
    counting.m_NumT.text = lang('19');
    income.rows<Income>(([id, amount], row) => setIconItem3(row, itemIconUrl(id), `+${amount}`));
    this.bar = new CountBar(counting.m_count, count => this.showIncome(count));
    // Right after a login nobody knows the stage yet.
    this.listen(services.data.onExpedition, () => this.showIncome(this.bar.count));
    this.click(counting.m_QD, () => this.Use());
  }

  override fill({ itemModelId, num }: ItemInfo) {
    const { counting, income, hasIncome } = this.ui;
    const card = this.View as ReturnType<typeof Card.create>;
    const item = ItemProtoManager.Instance.getProto(itemModelId);
    this.item = item;
    this.ui.counting.m_QD.title = lang(isBox(item) ? 'openBox' : 'Use');
    this.bar.ask(mostOf(item, num), worthKeeping.includes(item.q_type) ? 1 : num);
    showHead(card, item, item.q_type === ItemType.randomGift ? () => openItemRandomDlg(item) : undefined);
    // Here its frame alone tells the quality.
    card.m_ItemName.text = item.q_name;
    itemUICnt(card.m_Item, num);
    hasIncome.selectedIndex = income.numItems ? 1 : 0;
    // The blocks are placed from the top down, each from the end of the one above, so these steps
    // must keep their order.
    income.y = showTexts(card, item) + BLOCK_GAP;
    // Four incomes need ceil(4 / 3) = 2 lines, 96 in height. Without income the height is 0 and
    // the counter moves up under the texts.
    income.height = Math.ceil(income.numItems / INCOME_COLUMNS) * INCOME_LINE;
    counting.y = income.y + income.height;
    this.growTo(showWays(card, itemModelId, counting.y + counting.height));
  }

  /**
   * Stage and VIP level are read at each call, so the stage event can redraw the same count with
   * new values.
   */
  private showIncome(count: number) {
    const { ExpeditonNode, CharactorInfo } = services.data;
    this.ui.income.items = idleIncome(this.item, count, {
      stageId: ExpeditonNode.HookStageId,
      vipLv: CharactorInfo.vipLv,
    });
  }

  private Use() {
    // With nobody waiting for the answer, a press does nothing.
    if (!this.callback) return;
    const use: ItemUse = { num: this.bar.count, itemId: this.args.itemId, itemMid: this.args.itemModelId };
    this.answer(use);
  }
}
