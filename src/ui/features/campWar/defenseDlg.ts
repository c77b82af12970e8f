/*
 * Lists the troops the player has in cities, with a button on each to withdraw it. The model holds
 * the list: `refresh` hands it to the view after each change, and `countDown` touches up the rows
 * once a second in between. An empty list means that there are no troops only once the server has
 * answered, so count and notice wait for that.
 */
import { hasTold } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { CampArenaModel } from '../../../data/nodes/campWar/campArenaModel';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { type CrossSvsGodTroop, ResCrossSvsMyDefendTroopMsg } from '../../../protocol/campWar';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PagePowerWar } from '../../packages/PagePowerWar';
import { cityName, drawGods, drawWithdrawal, mostTroops, war } from './parts';

const View = layout(PagePowerWar, 'CampDefenseDlg', {
  frame: 'm_bg',
  count: 'm_num',
  troops: 'm_teams',
  isEmpty: 'm_c1',
  emptyPicture: 'm_xiaoxiaohui',
  emptyText: 'm_noTips',
});

/** The server lists only the player's troops here, and need not say whose they are. */
const OWN = true;

/** The troops that the player has stationed. */
export class CampDefenseDlg extends dialog(View) {
  override initLogic() {
    const { ui } = this;
    this.title = lang('115042');
    ui.emptyPicture.url = `${ResPath.UIPath}paihang_hbxhh.png`;
    ui.emptyText.text = lang('115071');
    ui.troops.rows<CrossSvsGodTroop>((troop, row, index) => {
      row.m_team.text = lang('115055', index + 1);
      row.m_power.m_Power.text = `${troop.fightPower}`;
      row.m_title.text = `${lang('115056')} ${cityName(war().getCampNode(troop.cityId))}`;
      drawGods(row.m_gods, troop);
      drawWithdrawal(row, troop, OWN);
      this.click(row.m_button, () => war().reqDecampTeam(troop.cityId, troop.id));
    });
    // Before the answer the list is empty, and the count would claim zero troops.
    this.hideUntilTold(ResCrossSvsMyDefendTroopMsg, ui.count);
    this.listen(CampArenaModel.MSG_UPDATE_MY_TEAMS, this.refresh);
    this.every(1000, this.countDown);
  }

  override refresh() {
    const { ui } = this;
    const troops = war().getData().allEncampTeams;
    // Red stands for no troop at all; one is enough for green.
    const count = warpColorStr(troops.length ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED, troops.length);
    ui.count.html = `${lang('115038')}${count}/${mostTroops()}`;
    ui.troops.items = troops;
    // Page 1 is the notice for an empty list. It needs both an empty list and an answer; while the
    // answer is awaited this stays at 0.
    ui.isEmpty.selectedIndex = Number(!troops.length && hasTold(ResCrossSvsMyDefendTroopMsg));
  }

  /**
   * Finds rows by index, which works because `refresh` gives the view this same list in the same
   * order. Some troops may have no row at the moment. Redrawing the withdrawal alone spares the
   * gods and texts a redraw each second.
   */
  private countDown() {
    for (const [index, troop] of war().getData().allEncampTeams.entries()) {
      const row = this.ui.troops.rowOf(index);
      if (row) drawWithdrawal(row, troop, OWN);
    }
  }
}
