/*
 * Lists the prizes of one type of draw with their chances. The renderer set in initLogic draws
 * gods and other items differently, and fill supplies the rows and the hint above them.
 */
import { type Chance, chancesOf } from '../../../data/config/drawChances';
import { Rolled } from '../../../data/config/holyLand/jiTanCostProtoManager';
import { lang } from '../../../framework/utils/lang';
import type { View as ViewOf } from '../../../platform/kit/package';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { godItemUI } from '../../framework/icons/heroIcon';
import { showItem } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { PageElementStar } from '../../packages/PageElementStar';

const View = layout(PageElementStar, 'DrawPreview', { frame: 'm_n0', hint: 'm_hint', list: 'm_list' });

export interface DrawPreviewArgs {
  type: number;
  /** What a running activity says of the chances. */
  raised?: string;
}

/** What an element draw can bring, the rarest first. */
export class ElementDrawPreview extends dialog(View) {
  override initLogic() {
    this.title = lang('2801');
    this.ui.list.rows<Chance>(({ prize, percent }, row) => {
      const { m_icon, m_rate } = row as ViewOf<(typeof PageElementStar)['components']['PreviewCell']>;
      // A star count of 0 is passed on as null.
      if (prize.q_kind === Rolled.god)
        godItemUI(m_icon, { modelId: prize.q_item_id, starCnt: prize.q_star || null });
      else {
        showItem(m_icon, prize.q_item_id, prize.q_num, ItemClick.tipsAndWays);
      }
      // Two decimals can round a small chance down to nothing: 0.004 passes the filter in fill,
      // yet reads 0.00%.
      m_rate.text = `${percent.toFixed(2)}%`;
    });
  }

  override fill({ type, raised }: DrawPreviewArgs) {
    this.ui.hint.text = raised ? lang('elementRaised', raised) : lang('elementOdds');
    // The key joins item, number and stars, as in 1001,1,5, so the same item in another number or
    // with other stars has a different key. Prizes with no chance are dropped before sorting.
    this.ui.list.items = chancesOf(type, prize => [prize.q_item_id, prize.q_num, prize.q_star].join())
      .filter(({ percent }) => percent > 0)
      .sort((a, b) => a.percent - b.percent);
  }
}
