/*
 * Shows the guild's log as a list of days, each holding its own list of lines. Each showing asks
 * for the log, and the reply sorts the lines, groups them by day and hands the groups to the outer
 * list. Heights are passed from the inside out: a line is as tall as its text, and a day as tall
 * as its lines.
 */
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { groupBy } from '../../../data/config/table';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { warpWords2 } from '../../../framework/utils/text';
import { dayOfYear, formatTimes } from '../../../framework/utils/times';
import { type GuildWaterLogBean, ReqGuildWaterLogsMsg, ResGuildWaterLogsMsg } from '../../../protocol/guild';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageGuild } from '../../packages/PageGuild';
import type { GuildView } from './parts';

const View = layout(PageGuild, 'GuideJournal', { frame: 'm_n0', days: 'm_n2' });

/** What has happened in the guild, day by day, the newest first. */
export class GuildJournalDlg extends dialog(View) {
  override initLogic() {
    this.title = lang('107117');
    this.ui.days.rows<[string, GuildWaterLogBean[]]>(([label, lines], row) => {
      row.m_n2.text = label;
      row.m_n1.rows<GuildWaterLogBean>(drawLine);
      row.m_n1.items = lines;
      // The inner list is stretched to hold all its lines, so it need not scroll, and its touch is
      // turned off to leave the dragging to the outer one. The height below has to be read after
      // this.
      row.m_n1.fitToRows();
      row.m_n1.scrollPane.touch = false;
      row.height = row.m_n1.y + row.m_n1.height;
    });
  }

  override onDisplay() {
    this.request(new ReqGuildWaterLogsMsg(), ResGuildWaterLogsMsg, () => this.refresh());
  }

  override refresh() {
    // Sorts a copy and leaves the stored log as it is. For times 100 and 250 the difference is
    // 150, which puts 250 first.
    const lines = services.data.GuildData.waterLogs.toSorted((a, b) => Number(b.time - a.time));
    this.ui.days.items = [...groupBy(lines, ({ time }) => dayOfYear(time))];
  }
}

function drawLine({ time, id, params }: GuildWaterLogBean, row: GuildView<'JournalLine'>) {
  const html = UBB2HTML(warpWords2(ModeTextProtoManager.Instance.get_q_guildjournal_desc(id), params));
  row.m_n0.text = formatTimes(time);
  row.m_n1.html = html;
  // Only right once the text is set, as its length decides the height.
  row.height = row.m_n1.height;
}
