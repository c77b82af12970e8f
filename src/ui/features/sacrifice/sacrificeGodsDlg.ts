/*
 * Lists all kinds of gods by id, each with its card, price, produce and a button to buy it. How a
 * row looks depends on the player's `GodState` for that kind: an unknown one hides its name, its
 * card and its amounts. `refresh` sets the items, and `drawRow` then reads the state anew for each
 * row. A purchase sends the request and closes the window.
 */
import { type SacrificeGod, SPIRIT } from '../../../data/config/holyLand/sacrificeProtoMgr';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { GodState } from '../../../data/nodes/holyLand/sacrificeInfo';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { setIconItem3 } from '../../framework/icons/labels';
import { layout } from '../../framework/layout';
import { PageSacrifice } from '../../packages/PageSacrifice';
import { drawProduce } from './parts';
import * as SacrificeUtils from './sacrificeUtils';
import { altar, altarNode, Prompt, protos, type SacrificeView } from './sacrificeUtils';

const View = layout(PageSacrifice, 'SacrificeGodsDlg', { frame: 'm_bgCom', gods: 'm_list' });

/** All kinds of altar gods, to buy. */
export class SacrificeGodsDlg extends dialog(View) {
  override initLogic() {
    this.title = lang('123004');
    this.ui.gods.rows<SacrificeGod>((god, row) => this.drawRow(god, row));
  }

  override refresh() {
    this.ui.gods.items = protos.sacrificeGods.sort((a, b) => a.q_id - b.q_id);
  }

  private drawRow(god: SacrificeGod, row: SacrificeView<'SacrificeGodItem'>) {
    const { m_card: card } = row;
    const state = altar().getGodState(god.q_id);
    const isKnown = state !== GodState.unknown;
    // Only a kind in the state `offered` gets page 1 of the row's controller; known and unknown
    // ones share page 0.
    row.m_c1.selectedIndex = state === GodState.offered ? 1 : 0;
    row.m_name.text = isKnown ? god.q_name : '???';
    row.m_desc.text = lang('123025');
    if (isKnown) SacrificeUtils.setGodCard(card, god.q_id);
    else SacrificeUtils.setNilGodCard(card, SacrificeUtils.CARD_QUALITY);
    // Type and mark are set after the card itself has been drawn, for both known and unknown gods.
    card.m_type.selectedIndex = SacrificeUtils.CardType.god;
    SacrificeUtils.setMarkGodCard(card, isKnown ? 0 : 1);
    setIconItem3(row.m_item, itemIconUrl(SPIRIT), god.q_price);
    drawProduce(row.m_rewards, god.q_id, isKnown);
    row.m_button.title = lang('buyItem');
    // Handed over as a function, so whether the desks are full is judged when the offer is asked
    // for and not when the row is drawn.
    this.offers(row.m_button, () => ({
      whyNot: altar().isFullSacrificeGods() && Prompt.desksFull,
      costs: [{ id: SPIRIT, num: god.q_price }],
      priceField: row.m_item.m_txt,
      does: () => this.buy(god),
    }));
  }

  private buy(god: SacrificeGod) {
    altarNode().reqBuySacrificeGod(god.q_id);
    // Closes without waiting for the server's answer.
    this.onHideSelf();
  }
}
