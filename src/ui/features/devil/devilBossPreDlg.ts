/*
 * Lists the devils of the boss pool as cards, on which the player makes his wish or takes it back.
 * A card is drawn wholly from the present wish and the expedition stage, so news of either just
 * redraws the list. A tap sends the request through the node and draws nothing by itself.
 */
import { D3Cfg } from '../../../d3/core/d3Cfg';
import { q_expedition_stage } from '../../../data/config/campaignTables';
import type { PoolRow } from '../../../data/config/devil/devilTables';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { rich, split } from '../../../framework/utils/text';
import { ResWishBefallBossMsg } from '../../../protocol/devilBefall';
import type { BossView } from '../../common/bosses/damageRow';
import { dialog } from '../../framework/dialog';
import { godItemUI } from '../../framework/icons/heroIcon';
import { layout } from '../../framework/layout';
import { PageBoss } from '../../packages/PageBoss';
import { devils, pictureOf, tables } from './parts';

const View = layout(PageBoss, 'BossPreviewDlg', { frame: 'm_n0', list: 'm_bosses', tip: 'm_n5' });

/** Lets the player choose the devil that his wishes call. */
export class DevilBossPreDlg extends dialog(View) {
  /**
   * Devils that open at an earlier stage stand first. The renderer takes its rows from this list
   * by index, so `numItems` has to be its length.
   */
  private readonly pool = tables.bossPool.sort((a, b) => a.q_unlock_stage - b.q_unlock_stage);

  override initLogic() {
    const { list, tip } = this.ui;
    this.title = lang('201005');
    tip.text = lang('201007');
    list.itemRenderer = (index, card) => this.draw(this.pool[index], card);
    this.listen(ResWishBefallBossMsg, () => list.redraw());
    this.listen(services.data.onExpedition, () => list.redraw());
  }

  override onDisplay() {
    this.ui.list.numItems = this.pool.length;
  }

  private draw(row: PoolRow, card: BossView<'BossPreviewItem'>) {
    const wished = devils().wishBossMId;
    const isWished = wished === row.q_id;
    const stage = q_expedition_stage.find(row.q_unlock_stage);
    const name = stage ? D3Cfg.getStageName(stage) : '';
    const whatOpens = lang('201006', rich(`[color=${GlobalConst.DEEP_GREEN}]${name}[/color]`));
    const isOpen = services.data.ExpeditonNode.HookStageId >= row.q_unlock_stage;
    card.m_bg.url = pictureOf('shendeng_k1.png');
    card.m_boss_icon.url = pictureOf(row.q_pic);
    card.m_name.text = tables.getBossPreName(row.q_id);
    card.m_c1.selectedPage = isOpen ? 'open' : 'locked';
    card.m_c2.selectedPage = isWished ? 'wished' : 'plain';
    card.m_wish.name = `wish${row.q_id}`;
    card.m_done.text = lang('chosenNow');
    // With a wish made, nothing is left to do.
    card.m_wish.m_color.selectedPage = wished ? 'blue' : 'gold';
    card.m_wish.title = lang(isWished ? 'devilTakeBack' : 'devilChoose');

    this.offers(card.m_wish, () => ({
      whyNot: !isOpen && whatOpens,
      // Sending 0 takes the wish back: while 7 is wished, the card of 7 sends 0 and the card of 9
      // sends 9.
      does: () => devils().reqSetWishBefallBoss(isWished ? 0 : row.q_id),
    }));

    // Runs without end only on an open devil while no wish is made. In the other cases it is
    // stopped at once, so a card that was moving before the redraw does not go on.
    card.m_t0.play({ times: isOpen && !wished ? Number.POSITIVE_INFINITY : 1 });
    if (!isOpen || wished) card.m_t0.stop();
    if (isOpen) {
      card.m_n2.text = lang('201004');
      // Shows the first of the models separated by semicolons: "12;15" gives 12. The return keeps
      // the text on what opens the devil off an open card.
      godItemUI(card.m_god, { modelId: Number(split(row.q_enemy_god, ';')[0]) });
      return;
    }
    card.m_n1.ubb = whatOpens;
  }
}
