import { CrossArenaProtoManager } from '../../../data/config/arenas/crossArenaProtoManager';
import type { DefendTeam } from '../../../data/nodes/arenas/crossArenaDataNode';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ResGodTroopHideMsg } from '../../../protocol/player';
import { ResEditGodTroopGroupMsg, ResEditGodTroopMsg } from '../../../protocol/troops';
import { onTap } from '../../framework/buttonEffects';
import { dialog } from '../../framework/dialog';
import { HeroClick } from '../../framework/icons/clicks';
import { godItemUI } from '../../framework/icons/heroIcon';
import { layout } from '../../framework/layout';
import { PageCrossArena } from '../../packages/PageCrossArena';
import { draggableRows, drawEmptySlot, drawTroop, exchangeTroops, ownGod } from './troopRows';

const View = layout(PageCrossArena, 'DefenceTeam', {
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
  private troops!: ReturnType<typeof draggableRows>;

  override initLogic() {
    const { ui } = this;
    ui.confirm.title = this.manager.Lang109006(Word.confirm);
    ui.edit.title = lang('109032');
    ui.hint.text = lang('101037');
    this.click(ui.confirm, () => this.onHideSelf());
    this.click(ui.edit, () => this._editTeam(this.node.DefendTeams[0]));
    this.troops = draggableRows(ui.rows, DRAG_DISTANCE, (from, to) => this.onChange(from, to));
    for (const reply of [ResGodTroopHideMsg, ResEditGodTroopMsg, ResEditGodTroopGroupMsg])
      this.listen(reply, this.refresh);
  }

  override onDisplay() {
    this.troops.drag.addDragEvent();
  }

  override onRemove() {
    this.troops.drag.removeDragEvent();
  }

  /** By the next frame the troops' node has heard the reply too. */
  override refresh() {
    this.title = lang('deftroop');
    this.nextFrame(() => {
      this.node.dropTeams();
      this.drawTeams();
    });
  }

  private drawTeams() {
    const { personId } = services.data.CharactorInfo;
    for (const [position, team] of this.node.DefendTeams.entries()) {
      const row = this.troops.rows[position];
      row.m_state.selectedIndex = team.hide ? 0 : 1;
      row.m_see.visible = true;
      row.m_see.name = `see${position}`;
      row.m_see.title = this.manager.Lang109006(team.hide ? Word.show : Word.hide);
      this.click(row.m_see, () => this._changeSee(team));
      onTap(row.m_slots, () => this._editTeam(team));
      drawTroop(row, position, team.gods.map(ownGod), (icon, god) => {
        if (!god || team.hide) drawEmptySlot(icon, team.hide ? 'hidden' : 'add');
        else godItemUI(icon, god.modelId, god.godId, personId, HeroClick.none, god.level, god.starCnt);
      });
    }
  }

  /** To hide one troop shows the others. */
  private _changeSee({ troop, hide }: DefendTeam) {
    if (this.troops.drag.isDraged) return;
    for (const team of this.node.DefendTeams) {
      const wanted = hide ? (team.troop === troop ? 0 : team.hide) : Number(team.troop === troop);
      if (wanted !== team.hide) WarTeamMsg.Instance.ReqGodTroopHihe(team.troop, wanted);
      team.hide = wanted;
    }
    this.drawTeams();
  }

  private _editTeam(team: DefendTeam) {
    if (!this.troops.drag.isDraged) this.node.ReqEditGodTroop(team);
  }

  private onChange(from: number, to: number) {
    const [a, b] = [from, to].map(position => this.node.troopIndexs[position]);
    const [hideA, hideB] = [a, b].map(troop => services.data.WarTeamData.getTroopHide(troop));
    if (hideA !== hideB) {
      WarTeamMsg.Instance.ReqGodTroopHihe(a, hideB);
      WarTeamMsg.Instance.ReqGodTroopHihe(b, hideA);
    }
    exchangeTroops(a, b);
  }
}
