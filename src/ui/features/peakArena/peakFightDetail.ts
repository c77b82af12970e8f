/*
 * Lists the fights of the match whose report id is the dialog's argument. fill empties the list
 * and keeps asking for the report, and the model's messages lead to refresh, which ignores a
 * report with another id and ends the asking once there are fights to show. Each row takes its two
 * players from the report, but its gods and winner from the single fight.
 */
import { type TopDetailMix, TopReportModel } from '../../../data/nodes/peakArena/topReportDataNode';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import type { TopArenaGod, TopPlayerInfo } from '../../../protocol/topArena';
import { slotWidth } from '../../common/godIcons';
import { PEAK_ORIGIN } from '../../common/peakArena/peakPlayers';
import { PeakUtils } from '../../common/peakArena/peakUtils';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { godItemUI, godItemUInil, HeroClick, itemUIMask, Overlay, setTap } from '../../framework/uiFactory';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import { setGodTroop } from '../../framework/utils/rewards';
import { PagePeakArena } from '../../packages/PagePeakArena';
import { drawPlayer, type Part, type PlayerParts } from './parts';

const View = layout(PagePeakArena, 'FightDetailWind', { frame: 'm_n0', fights: 'm_n1' });

type Row = Part<'FightDetailChild'>;

/** The fights of a match, each with both troops and its replay. */
export class PeakFightDetail extends dialog(View) {
  override initLogic() {
    this.title = lang('111036');
    this.ui.fights.rows<TopDetailMix>((fight, row) => this.drawFight(fight, row));
    this.listen(TopReportModel.MSG_UPDATE_TIMER, this.refresh);
    this.listen(TopReportModel.MSG_UPDATE_REPORT, this.refresh);
  }

  override onRemove() {
    PeakUtils.clearFightVideos();
  }

  override fill(_reportId: string) {
    // Emptied at once, so that the fights of a match opened before do not stand under the new one.
    this.ui.fights.items = [];
    this.nextFrame(() => this.askForReport());
    clock.loop(1000, this, this.askForReport);
  }

  override refresh() {
    const { topReport } = services.data;
    const { reportId, displayList } = topReport.getData();
    // The answer to an earlier request may come after another match was opened; this.args holds
    // the present one.
    if (reportId !== this.args) return;
    this.ui.fights.items = displayList;
    // An empty report does not stop the loop, so the request is repeated every second until fights
    // arrive.
    if (!displayList.length) return;
    clock.clear(this, this.askForReport);
    topReport.noteSeen(reportId);
  }

  private askForReport() {
    services.data.topReport.ReqTopReport(this.args);
  }

  private drawFight({ info }: TopDetailMix, row: Row) {
    const { player1, player2 } = services.data.topReport.getData();
    const others = this.dataVO?.others;
    // Passed on to the replay only if the opener gave a number; other values count as none.
    const from = typeof others === 'number' ? others : undefined;
    // Without both players the row stays undrawn, as the replay needs the two of them as well.
    if (!player1 || !player2) return;
    drawSide({ head: row.m_n1, guild: row.m_n3, name: row.m_n5 }, player1);
    drawSide({ head: row.m_n2, guild: row.m_n4, name: row.m_n6 }, player2);
    drawGods(row.m_n7, info.godList1, player1);
    drawGods(row.m_n8, info.godList2, player2);
    // whoWin counts the sides from 1 and the controller from 0, so a win of side 2 selects 1.
    row.m_win.selectedIndex = info.whoWin - 1;
    row.m_state.selectedIndex = 1;
    row.m_n10.title = lang('peakWatch');
    this.click(row.m_n10, () => PeakUtils.playVideo(info, player1, player2, null, from));
  }
}

function drawSide(parts: PlayerParts, player: TopPlayerInfo): void {
  drawPlayer(parts, player);
  setTap(parts.head, () =>
    CheckPlayer(player.playerId, PEAK_ORIGIN, { record: player, serverId: player.serverId, showBtn: false }),
  );
}

function drawGods(list: Row['m_n7'], gods: TopArenaGod[], { playerId }: TopPlayerInfo): void {
  // A null entry is a slot without a god, drawn empty and without an overlay.
  list.rows<TopArenaGod | null>((god, slot, index) => {
    const { m_icon: icon } = slot;
    slot.width = slotWidth(index);
    if (god)
      godItemUI(icon, {
        modelId: god.modelId,
        ownerId: playerId,
        click: HeroClick.none,
        level: god.level,
        starCnt: god.star,
        reincarnateLv: god.reincarnateLv,
      });
    else godItemUInil(icon);
    itemUIMask(icon, god && !god.alive ? Overlay.done : Overlay.none);
    // 100 by 100 at (9, 10) of the slot
    icon.m_mask.setSize(100, 100);
    // The mask lies inside the icon, so the icon's own offset is taken off: with the icon at x 4
    // the mask gets 5.
    icon.m_mask.setPosition(9 - icon.x, 10 - icon.y);
  });
  list.items = setGodTroop(gods);
}
