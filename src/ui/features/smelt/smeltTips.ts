/*
 * Confirms the making of everything a slot allows. Filling and refreshing both compute the
 * products and the price from the goods held at that moment, and the sure button answers with the
 * list computed last. The forge sends its order only after that answer.
 */
import { GOLD } from '../../../data/config/currencies';
import { getOneKeyComposeGodEquips } from '../../../data/config/gods/equipComposing';
import { getRichIcon } from '../../../data/text/icons';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { rich, shortNumberByUnit } from '../../../framework/utils/text';
import type { ItemInfo } from '../../../protocol/itemRecords';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { showItem } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { PageSmelt } from '../../packages/PageSmelt';

const Tips = layout(PageSmelt, 'SmeltTips', {
  frame: 'm_n0',
  question: 'm_title1',
  list: 'm_list',
  sure: 'm_sureButton',
  cancel: 'm_cancelButton',
});

export type SmeltTipsArgs = readonly [slot: number];

/** Shows what compounding all of a slot would make and cost, and asks. The answer is what it would make. */
export class SmeltTips extends dialog(Tips) {
  /**
   * Kept so that the answer matches the list on screen.
   */
  private products: readonly ItemInfo[] = [];

  override initLogic() {
    const { list, sure, cancel } = this.ui;
    this.title = lang('106031');
    sure.title = lang('sure');
    cancel.title = lang('cancel');
    this.click(sure, () => this.answer(this.products));
    this.click(cancel, () => this.onHideSelf());
    list.rows<ItemInfo>(({ itemModelId, num }, icon) => {
      showItem(icon, itemModelId, num, ItemClick.tipsAndWays);
    });
  }

  /**
   * The arguments are left unread here because refresh takes the slot from args, which lets it run
   * again later without them.
   */
  override fill(_args: SmeltTipsArgs) {
    this.refresh();
  }

  override refresh() {
    const { arr, costGold } = getOneKeyComposeGodEquips(this.args[0]);
    this.products = arr;
    // The icon and the shortened price are put into the sentence first, and the markup of the
    // whole is converted afterwards.
    this.ui.question.html = UBB2HTML(lang('106035', rich(getRichIcon(GOLD) + shortNumberByUnit(costGold))));
    this.ui.list.items = arr;
    // An earlier order may have used up what it takes.
    if (!arr.length) this.onHideSelf();
  }
}
