/*
 * Fills two dialogs from the ladder's node: the champions of past seasons and the player's own
 * fights. Both take the same path: `initLogic` sets how a row is drawn and listens for the node's
 * event, `onDisplay` sends the request, and `refresh` puts the node's current list on show. A tap
 * in either list opens the card of the player in that row through `showCard`.
 */
import { CrossLadderNode } from '../../../data/nodes/arenas/crossLadderNode';
import type { LadderChampion, LadderReport } from '../../../data/nodes/arenas/ladderData';
import { hasRecord } from '../../../data/nodes/arenas/rankReplays';
import { RobotKind } from '../../../data/nodes/player/robots';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { timeAgo } from '../../../framework/utils/times';
import { crowningTime, drawReportType, drawRole } from '../../common/arenas/crossRows';
import { dialog } from '../../framework/dialog';
import { setGMIcon, setGuildItem } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import { PageCrossLadder } from '../../packages/PageCrossLadder';
import { FROM_LADDER } from './crossLadder';

const Champions = layout(PageCrossLadder, 'ChampionDlg', { frame: 'm_n0', list: 'm_n2' });
const Reports = layout(PageCrossLadder, 'ReportDlg', { frame: 'm_n0', list: 'm_n2' });

/**
 * Page numbers of `m_arrow`. Rank 1 is the best, so a greater number is a fall.
 */
const Arrow = { climbed: 0, fell: 1, stayed: 2 } as const;

/**
 * Hands over the same source as the steps of the ladder page, but with `showBtn` off.
 */
const showCard = (entry: LadderChampion | LadderReport) =>
  CheckPlayer(entry.roleInfo.id, FROM_LADDER, {
    record: entry,
    serverId: entry.roleInfo.serverId,
    showBtn: false,
    reqType: RobotKind.ladder,
  });

/** Who has won the ladder's past seasons. */
export class LadderChampDlg extends dialog(Champions) {
  override initLogic() {
    this.ui.list.rows<LadderChampion>((champion, row) => {
      const { roleInfo: role } = champion;
      drawRole(role, row.m_n1, row.m_n2, row.m_n6);
      // The power is that of the role here; a report brings its own `troopPower`.
      row.m_n3.m_Power.text = String(role.fightPower);
      row.m_n7.text = crowningTime(champion.time);
      setGMIcon(row.m_n4, role.officeRank, role.totalMarkLv);
      setGuildItem(row.m_n5, role.guildName, role.guildBadge);
      this.clickSilently(row.m_n1, () => showCard(champion));
    });
    // The ladder page and the reward dialog hear the same event, so `refresh` may run for news
    // that doesn't concern the champions. It then sets the node's list once more.
    this.listen(CrossLadderNode.UPDATE_CROSS_LADDER_INFO, this.refresh);
  }

  override onDisplay() {
    services.data.LadderNode.ReqCrossLadderPreChampion();
  }

  override refresh() {
    this.title = lang('129002');
    const { champions } = services.data.LadderNode.getData();
    this.ui.list.items = champions;
  }
}

/** The player's fights on the ladder. */
export class LadderReportDlg extends dialog(Reports) {
  override initLogic() {
    this.ui.list.rows<LadderReport>((report, row) => {
      const { roleInfo: role, oldRank, newRank } = report;
      drawRole(role, row.m_n3, row.m_n14, row.m_n11);
      drawReportType(report.type, row.m_n1, row.m_n7);
      // From 12 to 8 is a climb, from 8 to 12 a fall. An old rank of 0 means there was none, so 0
      // to 12 is a climb although the number grew; without the test of `oldRank` it would show as
      // a fall.
      row.m_arrow.selectedIndex =
        newRank === oldRank ? Arrow.stayed : oldRank && newRank > oldRank ? Arrow.fell : Arrow.climbed;
      row.m_n4.m_Power.text = String(report.troopPower);
      setGMIcon(row.m_n5, role.officeRank, role.totalMarkLv);
      row.m_n8.text = lang('107031');
      row.m_n9.text = row.m_n13.text = String(newRank);
      // The missing old rank becomes a dash instead of a 0.
      row.m_n10.text = oldRank ? String(oldRank) : '–';
      row.m_n12.text = timeAgo(report.time);
      // Without a record there is nothing to play, so the replay button is hidden.
      row.m_n6.visible = hasRecord(report.recordId);
      this.click(row.m_n6, () => services.data.LadderNode.PlayReportVideo(report));
      this.clickSilently(row.m_n3, () => showCard(report));
    });
    this.listen(CrossLadderNode.UPDATE_CROSS_LADDER_INFO, this.refresh);
  }

  override onDisplay() {
    services.data.LadderNode.ReqCrossLadderReport();
  }

  override refresh() {
    this.title = lang('107019');
    const { reports } = services.data.LadderNode.getData();
    this.ui.list.items = reports;
  }
}
