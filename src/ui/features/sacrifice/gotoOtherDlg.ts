/*
 * Offers other players' altars to visit and hands the chosen player back as the dialog's answer.
 * The list lives in the altar data: a request goes out through the node, and the arriving message
 * makes the dialog read the players again and redraw. Asking for another batch locks its button
 * for some seconds, while the number of visits left decides whether that button and those in the
 * rows can be used at all.
 */
import { CutName } from '../../../core/playerName';
import { cfg } from '../../../framework/cfg';
import { lang } from '../../../framework/utils/lang';
import { rich } from '../../../framework/utils/text';
import { secondToTimeStr } from '../../../framework/utils/times';
import {
  ResSacrificeInfoMsg,
  ResSacrificePlayersMsg,
  type SacrificePlayerBean,
} from '../../../protocol/sacrifice';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageSacrifice } from '../../packages/PageSacrifice';
import { drawPlayer } from './parts';
import { altar, altarNode, countLeft, type SacrificeView, setGodCard } from './sacrificeUtils';

const View = layout(PageSacrifice, 'GotoOtherDlg', {
  frame: 'm_bgCom',
  others: 'm_changeBatch',
  players: 'm_list',
  about: 'm_desc',
});

const LOCK_SECONDS = 3;
const Font = { usual: 22, wordy: 20 } as const;

/** Lists altars to visit. The callback gets the chosen one. */
export class GotoOtherDlg extends dialog(View) {
  override readonly renewal = 'showsAnew';
  protected override answersFirst = true;

  override initLogic() {
    const { others, players, about } = this.ui;
    this.title = lang('123003');
    players.rows<SacrificePlayerBean>((player, row) => this.drawRow(player, row));
    this.click(others, () => this._onReqSacrificePlayers());
    this.hideUntilTold(ResSacrificeInfoMsg, about);
    this.listen(ResSacrificePlayersMsg, () => this._setCommon());
  }

  /**
   * An empty list is what tells `onDisplay` to ask for players, so a fresh opening starts with a
   * new batch.
   */
  override onOpen() {
    this.ui.players.items = [];
  }

  override onDisplay() {
    this.drawHelps();
    // Each answer brings others, and the player may just be choosing.
    if (this.ui.players.numItems) {
      // Shown again with a list: the same players stay, but are redrawn, since the visits left may
      // have changed in between.
      this._setChangeBtn(0);
      this._setCommon();
    } else this._onReqSacrificePlayers();
  }

  private _onReqSacrificePlayers() {
    this._setChangeBtn(LOCK_SECONDS);
    altarNode().reqSacrificePlayers();
  }

  private _setChangeBtn(lockedFor: number) {
    const { others } = this.ui;
    others.title = lockedFor ? secondToTimeStr(lockedFor) : lang('2408');
    setOpen(others, !lockedFor && altar().hasCanHelpCount());
    // Calls itself once a second with 3, 2, 1 and at last 0, which brings back the usual title.
    // Even then the button opens only if visits are left.
    if (lockedFor) this.later(1000, () => this._setChangeBtn(lockedFor - 1));
  }

  private _setCommon() {
    this.ui.players.items = altar().players;
    this.drawHelps();
  }

  private drawHelps() {
    this.ui.about.html = lang('123032', rich(countLeft(altar().getCanHelpCount())));
  }

  private drawRow(player: SacrificePlayerBean, row: SacrificeView<'OtherItem'>) {
    const { m_steal: visit, m_gods } = row;
    row.m_name.text = CutName(drawPlayer(row.m_head, row.m_gm, player.role).name);
    row.m_help.visible = altar().canHelpPlayer(player);
    visit.title = lang('123003');
    visit.m_title.fontSize = cfg.language === 'pl' ? Font.wordy : Font.usual;
    // Read when the row is drawn. `drawHelps` alone does not touch the rows; they follow a changed
    // count when `_setCommon` sets the items again.
    setOpen(visit, altar().hasCanHelpCount());
    this.click(visit, () => this.answer(player));
    m_gods.rows<number>((level, card) => setGodCard(card, level));
    m_gods.items = player.gods;
  }
}

function setOpen(button: SacrificeView<'OtherItem'>['m_steal'], isOpen: boolean): void {
  button.touchable = isOpen;
  button.m_color.selectedPage = isOpen ? 'blue' : 'grey';
}
