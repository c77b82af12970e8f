import { type Prize, q_luckdraw, q_probability, Rolled } from '../../../data/config/jiTanCostProtoManager';
import { lang } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import type { View as ViewOf } from '../../../platform/kit/package';
import { dialog } from '../../framework/dialog';
import { HeroClick } from '../../framework/icons/clicks';
import { godItemUI } from '../../framework/icons/heroIcon';
import { itemUI, itemUICnt } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { PageElementStar } from '../../packages/PageElementStar';

const View = layout(PageElementStar, 'DrawPreview', { frame: 'm_n0', hint: 'm_hint', list: 'm_list' });

export interface DrawPreviewArgs {
  type: number;
  /** What a running activity says of the chances. */
  raised?: string;
}

interface Chance {
  prize: Prize;
  share: number;
}

/** What an element draw can bring, the rarest first. */
export class ElementDrawPreview extends dialog(View) {
  initLogic() {
    this.title = lang('2801');
    this.ui.list.rows<Chance>(({ prize, share }, row) => {
      const { m_icon, m_rate } = row as ViewOf<(typeof PageElementStar)['components']['PreviewCell']>;
      if (prize.q_kind === Rolled.god)
        godItemUI(m_icon, prize.q_item_id, null, null, HeroClick.tips, null, prize.q_star || null);
      else {
        itemUI(m_icon, prize.q_item_id);
        itemUICnt(m_icon, prize.q_num);
      }
      m_rate.text = `${(100 * share).toFixed(2)}%`;
    });
  }

  fill({ type, raised }: DrawPreviewArgs) {
    this.ui.hint.text = raised ? lang('elementRaised', raised) : lang('elementOdds');
    this.ui.list.items = chancesOf(type);
  }
}

/** A prize that lies in several pools has the sum of its chances. */
function chancesOf(type: number): Chance[] {
  const pools = numberPairs(q_probability.find(type)?.q_jackid);
  const allPools = pools.reduce((sum, [, weight]) => sum + weight, 0);
  const chances = new Map<string, Chance>();
  for (const [pool, weight] of pools) {
    const prizes = q_luckdraw.values().filter(({ q_type, q_rate2 }) => q_type === pool && q_rate2 > 0);
    const allPrizes = prizes.reduce((sum, { q_rate2 }) => sum + q_rate2, 0);
    for (const prize of prizes) {
      const key = [prize.q_kind, prize.q_item_id, prize.q_num, prize.q_star].join();
      chances.set(key, {
        prize,
        share: (chances.get(key)?.share ?? 0) + (weight / allPools) * (prize.q_rate2 / allPrizes),
      });
    }
  }
  return [...chances.values()].sort((a, b) => a.share - b.share);
}
