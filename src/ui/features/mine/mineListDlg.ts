/*
 * Asks for players who can be robbed, lists them with the mines that are open to theft, and
 * answers with the one whose button is tapped. Every request also starts a wait in which the
 * button for other players is locked and shows the remaining time. `askForPlayers` begins that
 * wait, `tick` counts it down and `endWait` unlocks the button.
 */
import { CutName } from '../../../core/playerName';
import { SECOND } from '../../../framework/utils/durations';
import { lang } from '../../../framework/utils/lang';
import { secondToTimeStr } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import { type MineBean, type MinePlayerBean, ResMineStealListMsg } from '../../../protocol/mine';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { itemUI } from '../../framework/icons/itemIcon';
import { setGMIcon } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { PageMine } from '../../packages/PageMine';
import { drawMiner, type MineView, mineNode, protos } from './parts';

const View = layout(PageMine, 'MineListDlg', {
  frame: 'm_bgCom',
  players: 'm_list',
  others: 'm_changeBatch',
});

/** Players who can be robbed. The callback gets the chosen one's mines. */
export class MineListDlg extends dialog(View) {
  override readonly renewal = 'showsAnew';
  protected override answersFirst = true;
  /** Seconds until other players can be asked for. */
  private m_time = 0;

  override initLogic() {
    this.title = lang('118008');
    this.endWait();
    this.click(this.ui.others, () => this.m_time > 0 || this.askForPlayers());
    this.ui.players.rows<MinePlayerBean>((player, row) => this._render(player, row));
    this.listen(ResMineStealListMsg, () => this._setCommon());
  }

  override onDisplay() {
    // Those of the last time have counted on since.
    this.ui.players.items = [];
    this.askForPlayers();
  }

  private _setCommon() {
    this.ui.players.items = mineNode().mineStealList();
  }

  private _render(player: MinePlayerBean, row: MineView<'OtherMineItem'>) {
    const role = drawMiner(row.m_head, player.role);
    // Only mines that can be robbed now get an icon. If there are none the hammer is hidden, but
    // the button still answers, so such a player can be visited too.
    const open = player.mines.filter(mine => mineNode().canSteal(mine));
    setGMIcon(row.m_gm, role.officeRank);
    row.m_name.text = CutName(role.name);
    row.m_level.text = lang('118009', player.mineLvl);
    row.m_items.rows<MineBean>(({ index }, icon) =>
      itemUI(icon, protos.getItemMid(index), { click: ItemClick.tips }),
    );
    row.m_items.items = open;
    row.m_steal.m_hammer.visible = open.length > 0;
    row.m_steal.title = lang('118006');
    this.click(row.m_steal, () => this.answer(player));
  }

  private askForPlayers() {
    const { others } = this.ui;
    mineNode().reqMineStealList();
    others.m_c1.selectedPage = 'waiting';
    others.touchable = false;
    // Without settings the wait is 0, and the `tick` below unlocks the button at once.
    this.m_time = protos.mainCfg?.q_mine_Refresh ?? 0;
    // Started before the first `tick`, since that may already call `endWait`. The other way round,
    // the loop would start after it had been cleared.
    clock.loop(SECOND, this, this.tick);
    this.tick();
  }

  private tick() {
    // Shows first and lowers after: a wait of 3 reads 3, 2, 1 and ends on the fourth call. During
    // the last second `m_time` is already 0, and it's `touchable` that keeps the button locked
    // until `endWait`.
    if (this.m_time > 0) this.ui.others.title = secondToTimeStr(this.m_time--);
    else this.endWait();
  }

  private endWait() {
    const { others } = this.ui;
    clock.clear(this, this.tick);
    this.m_time = 0;
    others.m_c1.selectedPage = 'ready';
    others.title = lang('2408');
    others.touchable = true;
  }
}
