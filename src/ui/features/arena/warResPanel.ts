/*
 * Lists the newest reports of the player's arena fights, with the opponent, the outcome and a
 * button for the replay. `refreshArenaReport` sorts the reports, cuts them to the highest number
 * allowed and sets the length of the list, whose renderer then reads `warReports` by index. This
 * happens at `refreshSelf` and each time the reports change, from the constructor until `dispose`.
 */
import { CutName } from '../../../core/playerName';
import { AchieveProtoManager } from '../../../data/config/achieveProtoManager';
import { ARENA_RULES, q_arena } from '../../../data/config/arenas/arenaProtoManager';
import { ReportResult } from '../../../data/nodes/arenas/arenaSeasonDataNode';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { timeAgo } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import type { ArenaReportInfo } from '../../../protocol/arena';
import { drawPlayerHead } from '../../common/players/roleHead';
import { onPress, onTap } from '../../framework/buttonEffects';
import { getEmpyListTip } from '../../framework/utils/itemTexts';
import { showGListEffect } from '../../framework/utils/listEffects';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import { type ArenaView, FROM_ARENA } from './panelParts';

/**
 * Taken when the arena's rules are missing, and also when their number is 0, since `||` treats
 * both alike.
 */
const USUALLY_SHOWN = 50;

/** The row's page, the colour, and the entry of the text "atkresult". */
const looks: Readonly<Record<number, { page: number; color: string; text: number } | undefined>> = {
  [ReportResult.defenceBroken]: { page: 1, color: '#FF0000', text: 3 },
  [ReportResult.defenceHeld]: { page: 2, color: '#00FF00', text: 1 },
  [ReportResult.attackLost]: { page: 3, color: '#FF0000', text: 2 },
  [ReportResult.attackWon]: { page: 0, color: '#00AEFF', text: 0 },
};

/** The player's last attacks and defences, each with its replay. */
export class ArWarResPanel {
  private readonly maxShowRep = q_arena.find(ARENA_RULES)?.q_report_max_cnt || USUALLY_SHOWN;
  private warReports: readonly ArenaReportInfo[] = [];
  private hasEntered = false;

  constructor(private readonly panel: ArenaView<'WarResPanel'>) {
    panel.m_warResList.itemRenderer = (index, item) => this.renderWarResList(index, item);
    services.data.onChangeArenaReport.add(this, this.followReports);
  }

  refreshSelf(): void {
    this.refreshArenaReport();
  }

  dispose(): void {
    // Needs the same owner and method as `add` in the constructor, or changed reports would go on
    // refreshing a panel that is no longer used.
    services.data.onChangeArenaReport.remove(this, this.followReports);
    clock.clearAll(this);
  }

  /** Only the server knows that there is nothing to list. */
  private followReports(): void {
    // Comes first, because the tip below depends on the new number of reports.
    this.refreshArenaReport();
    this.panel.m_empty.text = getEmpyListTip(this.warReports.length);
  }

  private refreshArenaReport(): void {
    const { m_warResList: list } = this.panel;
    // Newest first: with a at 200 and b at 100 the difference is -100, which puts a in front. The
    // sort has to come before the cut, or the cut could drop the newest reports.
    const reports = services.data.ArenaReport.sort((a, b) => Number(b.mathTimeStamp - a.mathTimeStamp));
    this.warReports = reports.slice(0, this.maxShowRep);
    list.numItems = this.warReports.length;
    // The list's effect is tried once for each panel, at its first refresh. Later refreshes only
    // change the rows.
    if (this.hasEntered) return;
    this.hasEntered = true;
    // The effect waits a frame, and in that time the panel may have been hidden, so this is
    // checked again.
    clock.frameOnce(1, this, () => {
      if (this.panel.isShown) showGListEffect(list, { refreshVirtual: true, allowRefresh: false });
    });
  }

  private renderWarResList(index: number, item: ArenaView<'WarResCom'>): void {
    const report = this.warReports[index];
    const { truncheonLv, name } = report.enemyInfo;
    drawPlayerHead(item.m_playerHead, report.enemyInfo);
    item.m_n101.url = AchieveProtoManager.Instance.getIconUrl(truncheonLv) ?? '';
    item.m_n102.text = lang('107029');
    item.m_lv.html = CutName(name);
    item.m_date.text = timeAgo(report.mathTimeStamp);
    item.m_n6.m_Power.text = String(report.teamFightPower);
    item.m_tf_score.text = String(report.nowPoints);

    // A result without a look gets page 0 and no text. The colour can then stay as it was, since
    // there is nothing to see in it.
    const look = looks[report.result];
    item.m_c1.selectedIndex = look?.page ?? 0;
    item.m_Text.text = look ? (langList('atkresult')[look.text] ?? '') : '';
    if (look) item.m_Text.color = look.color;

    item.m_btn_record.name = `replay${index}`;
    // Both handlers hold the report itself and not its index, so they still fit the row's content
    // after `warReports` was replaced.
    onPress(item.m_btn_record, () => services.data.arenaSeasonNode.playRecord(report));
    onTap(item.m_playerHead, () => CheckPlayer(report.enemyRoleId, FROM_ARENA, { record: report }));
  }
}
