/*
 * Builds a card for one stack of an arm: its icon, a counter that runs from 1 to the size of the
 * stack, the gain for the chosen count and one button. The button goes through `takeUp`, which is
 * told what enchantments would be lost and what to do then.
 */
import { q_godemblem } from '../../../../data/config/godLookTables';
import { costsOf } from '../../../../data/config/gods/costs';
import { enchantmentsOf } from '../../../../data/gods/precious';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import type { ItemInfo } from '../../../../protocol/itemRecords';
import { ItemClick } from '../../../framework/icons/clicks';
import { itemUI } from '../../../framework/icons/itemIcon';
import { takeUp } from '../../../framework/offers';
import { CountCard } from '../shared/countCard';

/** Breaks arms of the bag into what they are made of. */
export class GodArmDecompDlg extends CountCard {
  override fill([stack]: readonly [Pick<ItemInfo, 'itemModelId' | 'num'>]) {
    const { itemModelId, num } = stack;
    const [yielded] = costsOf(q_godemblem.find(itemModelId)?.q_dec);
    // Undefined when the arm has no row or its `q_dec` lists nothing. Otherwise it scales with the
    // counter: a yield of 5 and a count of 3 show 15.
    const gain = yielded && { modelId: yielded.id, amount: (count: number) => yielded.num * count };
    this.beginStack(stack);
    itemUI(this.ui.icon, itemModelId, { click: ItemClick.tips });
    this.addCounter({ label: lang('114007'), most: num, start: 1, leftEnd: 1, gain });
    this.addButtons([{ title: lang('114008'), act: () => this.decompose(itemModelId) }]);
    this.end();
  }

  private decompose(armId: number) {
    takeUp(() => ({
      loses: enchantmentsOf([armId]),
      does: () => {
        // Reads the counter only now, so the last choice counts. At 0 nothing is sent, yet the
        // card still closes.
        if (this.count > 0) services.data.GodArmData.reqDecomp(armId, this.count);
        this.onHideSelf();
      },
    }));
  }
}
