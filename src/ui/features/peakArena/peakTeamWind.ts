/*
 * Shows the player's arena teams as rows and lets him edit, hide or save them. Each row draws one
 * entry of PeakUtils.Teams, and its buttons work on that same object, so changes live in the
 * shared list and not in this dialog. Refreshing hands the list to the rows again, which is how a
 * change becomes visible. Leaving calls forgetTeams, whether or not a save came first.
 */
import { TopArenaProtoMgr } from '../../../data/config/peakArena/topArenaProtoMgr';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { Component } from '../../../platform/kit/component';
import { forgetTeams, type PeakTeam } from '../../common/peakArena/peakTeams';
import { PeakUtils } from '../../common/peakArena/peakUtils';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { godItemUI, godItemUInil, HeroClick } from '../../framework/uiFactory';
import { PagePeakArena } from '../../packages/PagePeakArena';
import type { Part } from './parts';

const View = layout(PagePeakArena, 'TeamWind', {
  frame: 'm_n0',
  troops: 'm_troops',
  note: 'm_note',
  save: 'm_save',
});

/** The player's troops for the peak arena: who stands in them, and which of them others can't see. */
export class PeakTeamWind extends dialog(View) {
  override readonly renewal = 'showsAnew';
  override initLogic() {
    const { troops, note, save } = this.ui;
    const { godLv, godQua } = TopArenaProtoMgr.Instance;
    this.title = lang('113016');
    note.text = lang('peakTroopRules', godLv, godQua);
    save.title = lang('save');
    troops.rows<PeakTeam>((team, row, index) => this.drawTeam(team, row, index));
    this.click(save, () => PeakUtils.ReqEditGodTroopGroup(this.closesThis));
  }

  override onDisplay() {
    services.data.topArena.getData().clickTeam = 1;
  }

  /** What wasn't saved must not look saved the next time. */
  override onLeave() {
    forgetTeams();
  }

  override refresh() {
    this.ui.troops.items = PeakUtils.Teams;
  }

  private drawTeam(team: PeakTeam, row: Part<'MyItem'>, index: number) {
    row.m_title.text = lang('peakTroop', index + 1);
    row.m_hide.m_title.text = lang('peakHide');
    row.m_hide.m_tick.visible = team.hide === 1;
    row.m_edit.title = lang('peakEdit');
    row.m_gods.rows<bigint>(drawGod);
    row.m_gods.items = team.gods;
    // The callback assigns the items again, so the row is redrawn from the team as it is by then.
    this.click(row.m_edit, () => PeakUtils.ReqEditGodTroop(team, () => this.refresh()));
    this.click(row.m_hide, () => {
      if (!PeakUtils.inEditTime()) return;
      // The flag is 0 or 1, so this flips it: 0 gives 1, 1 gives 0. It changes the local team and
      // sends nothing from here; the refresh then redraws the tick.
      team.hide = 1 - team.hide;
      this.refresh();
    });
  }
}

/**
 * An id without picture info gets the empty icon. The level shown is the arena's godLv, the same
 * for every god, while the stars are the god's own.
 */
function drawGod(godId: bigint, icon: Component): void {
  const god = services.data.GodData.getGodPicInfo(godId);
  if (god)
    godItemUI(icon, {
      modelId: god.modelId,
      godId,
      click: HeroClick.none,
      level: TopArenaProtoMgr.Instance.godLv,
      starCnt: god.starCnt,
    });
  else godItemUInil(icon);
}
