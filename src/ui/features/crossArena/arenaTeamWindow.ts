/*
 * Draws the defence troops and turns drags, slot clicks and row buttons into requests. Titles,
 * hidden marks and buttons all read the node's DefendTeams, which is dropped before the draw on
 * refresh and whenever the team data reports an update. Hiding works differently from the other
 * changes: it writes the new flags into that list and redraws without waiting for an answer.
 */
import { CrossArenaProtoManager } from '../../../data/config/arenas/crossArenaProtoManager';
import type { DefendTeam } from '../../../data/nodes/arenas/crossArenaDataNode';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { drawGod } from '../../common/godIcons';
import { exchanged, OwnTroops } from '../../common/ownTroops/ownTroops';
import { dialog } from '../../framework/dialog';
import { Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { PageArena } from '../../packages/PageArena';
import { drawNobody, type TroopRow, titleOf } from './troopRows';

const View = layout(PageArena, 'DefenceTeam', {
  frame: 'm_frame',
  rows: 'm_rows',
  hint: 'm_hint',
  edit: 'm_edit',
  confirm: 'm_confirm',
});

const DRAG_DISTANCE = 110;
/** Entries of the text 109006. */
const Word = { confirm: 0, hide: 2, show: 3 } as const;

/** The three troops of the defence, of which one may be hidden. Every change is sent at once. */
export class ArenaTeamWindow extends dialog(View) {
  private readonly node = services.data.crossArenaNode;
  private readonly manager = CrossArenaProtoManager.Instance;
  private troops!: OwnTroops<TroopRow>;

  override initLogic() {
    const { node, manager, ui } = this;
    ui.confirm.title = manager.Lang109006(Word.confirm);
    ui.edit.title = lang('109032');
    ui.hint.text = lang('101037');
    this.click(ui.confirm, () => this.onHideSelf());
    // The button belongs to no row, so it opens the first team.
    this.click(ui.edit, () => this._editTeam(node.DefendTeams[0]));
    this.troops = new OwnTroops(ui.rows, {
      distance: DRAG_DISTANCE,
      // Passed as a function, so the node's order is read when it is needed and not fixed at
      // initialisation.
      troops: () => node.troopIndexs,
      drawRow: (row, _, position) => this.drawRow(row, node.DefendTeams[position], position),
      drawGod({ m_icon }, god, troop) {
        // Slots know their troop and not their row, so the flag is looked up by troop number here,
        // while drawRow finds its team by position.
        const isHidden = node.DefendTeams.some(team => team.troop === troop && team.hide);
        if (isHidden) drawNobody(m_icon, isHidden);
        else drawGod(m_icon, god, Overlay.emptyHero);
      },
      onSlot: position => this._editTeam(node.DefendTeams[position]),
      exchange: (a, b) => this.exchange(a, b),
    });
    this.listen(services.data.WarTeamData.updateNotify, () => node.dropTeams());
  }

  override refresh() {
    this.title = lang('deftroop');
    this.node.dropTeams();
    this.troops.draw();
  }

  private drawRow(row: TroopRow, team: DefendTeam, position: number) {
    row.m_title.text = titleOf(position);
    row.m_state.selectedIndex = team.hide ? 0 : 1;
    row.m_see.visible = true;
    row.m_see.name = `see${position}`;
    // The button names what a click will do, not the present state: a hidden troop offers to show
    // itself.
    row.m_see.title = this.manager.Lang109006(team.hide ? Word.show : Word.hide);
    this.click(row.m_see, () => this._changeSee(team));
  }

  /** To hide one troop shows the others. */
  private _changeSee({ troop, hide }: DefendTeam) {
    if (this.troops.isDragged) return;
    for (const team of this.node.DefendTeams) {
      // With flags 0, 1, 0, a click on the first troop gives 1, 0, 0. A click on the hidden second
      // one sets only its own flag to 0 and leaves the others as they are. The clicked flag was
      // read before the loop, so writing team.hide below can't change the branch halfway.
      const wanted = hide ? (team.troop === troop ? 0 : team.hide) : Number(team.troop === troop);
      // Only flags that differ are sent; in the first case above that makes two requests.
      if (wanted !== team.hide) WarTeamMsg.Instance.ReqGodTroopHihe(team.troop, wanted);
      team.hide = wanted;
    }
    this.troops.draw();
  }

  private _editTeam(team: DefendTeam) {
    if (!this.troops.isDragged) this.node.ReqEditGodTroop(team);
  }

  /** A hidden troop stays hidden where it goes. */
  private exchange(a: number, b: number) {
    // The hide flag is held per troop number, so it wouldn't follow gods that change places. If a
    // is hidden and b isn't, a gets 0 and b gets 1 before the exchange itself is sent; equal flags
    // need no request.
    const [hideA, hideB] = [a, b].map(troop => WarTeamMsg.Instance.getTroopHide(troop));
    if (hideA !== hideB) {
      WarTeamMsg.Instance.ReqGodTroopHihe(a, hideB);
      WarTeamMsg.Instance.ReqGodTroopHihe(b, hideA);
    }
    WarTeamMsg.Instance.ReqEditGodTroopGroup(exchanged(a, b));
  }
}
