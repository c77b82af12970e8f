/*
 * Fills a god's title from two sources: the table row gives the name and the element, the player's
 * record gives level and stars. A record without stars falls back on the row's first stars.
 */
import type { God } from '../../../data/config/godTables';
import { LvStr } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { setGodRarityText } from '../../framework/icons/labels';
import type { PageGodExchange } from '../../packages/PageGodExchange';

/** Name, level, rarity and element over a pedestal. */
export class GodExchangeTitle {
  constructor(private readonly view: View<(typeof PageGodExchange)['components']['GodExchangeTitle']>) {}

  setVisible(visible: boolean): void {
    this.view.visible = visible;
  }

  setGodInfo({ level, starCnt }: GodPictorialInfo, row: God): void {
    const { m_godName, m_godLevel, m_godRarity, m_shui, m_huo, m_mu, m_an, m_guang } = this.view;
    m_godName.text = row.q_name;
    m_godLevel.text = level > 0 ? LvStr + level : '';
    setGodRarityText(m_godRarity, starCnt || row.q_initStar);
    // The place in the array stands for the element: q_troopId 1 shows m_shui, 3 shows m_mu, and a
    // value outside 1 to 5 hides all five.
    [m_shui, m_huo, m_mu, m_an, m_guang].forEach((mark, i) => {
      mark.visible = row.q_troopId === i + 1;
    });
  }
}
