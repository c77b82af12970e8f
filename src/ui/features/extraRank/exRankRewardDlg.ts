/*
 * Lists what the grades of one group earn, by day or by season. Two fields steer everything, the
 * tab in Type and the group in Grade. Opening the dialog and choosing a tab or group all end in
 * show, which stores both fields and then refills the three lists. The row renderers mark the
 * chosen tab and group by comparing against those fields.
 */
import { sysPicture } from '../../../core/resPath';
import {
  ExtraRankProtoMgr,
  q_super_challenge_range,
  type q_super_levelaward,
} from '../../../data/config/arenas/extraRankProtoMgr';
import type { Row } from '../../../data/config/table';
import { lang } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import { ExRankUtils } from '../../common/arenas/exRankUtils';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageSuperDan } from '../../packages/PageSuperDan';

const View = layout(PageSuperDan, 'RewardDlg', {
  frame: 'm_n0',
  tabs: 'm_n1',
  groups: 'm_n2',
  list: 'm_n4',
  note: 'm_n6',
});

/**
 * The values double as positions in TABS, so the two must keep the same order.
 */
export const ExRankRewardType = { Daily: 0, Season: 1 } as const;
const TABS = [
  { icon: 'jinji_icon_jiangli', title: '107020', note: '130012' },
  { icon: 'slz_sjjs', title: '107021', note: '130013' },
] as const;

/** What each grade gets by the day and by the season. */
export class ExRankRewardDlg extends dialog(View) {
  private readonly mgr = ExtraRankProtoMgr.Instance;
  private Type: number = ExRankRewardType.Daily;
  /** The group of grades that is shown. */
  private Grade = 0;

  override initLogic() {
    const { tabs, groups, list } = this.ui;
    tabs.rows<(typeof TABS)[number]>(({ icon, title }, tab, type) => {
      Object.assign(tab, { icon: sysPicture(icon), title: lang(title) });
      tab.m_state.selectedIndex = Number(type === this.Type);
      // Another tab starts again at the first group, because show is called without one. The strip
      // of groups is scrolled back so that this group is in sight.
      this.click(tab, () => {
        if (type === this.Type) return;
        this.show(type);
        groups.scrollPane.scrollToStart();
      });
    });
    groups.rows<Row<typeof q_super_levelaward>>(({ q_id, q_name }, tab) => {
      tab.title = q_name;
      tab.m_state.selectedIndex = Number(q_id === this.Grade);
      // Changing the group keeps the tab, and a click on the group already shown does nothing.
      this.click(tab, () => q_id !== this.Grade && this.show(this.Type, q_id));
    });
    list.rows<readonly [grade: number, rewards: string]>(([grade, rewards], row) => {
      const about = q_super_challenge_range.find(grade);
      ExRankUtils.SetGradeIcon(row.m_grade, grade);
      row.m_name.text = about?.q_name ?? '';
      row.m_desc.text = about?.q_desc ?? '';
      rollRewards(row.m_items, numberPairs(rewards));
    });
  }

  /**
   * The arguments count only the first time; a later fill keeps what the player has chosen since.
   * Anything but Season, null included, becomes Daily, so the type is a valid position in TABS.
   */
  override fill(type: number | null = ExRankRewardType.Daily) {
    const group = this.dataVO?.others;
    this.title = lang('107026');
    if (!this.isFirstFill) return this.show(this.Type, this.Grade);
    this.show(
      type === ExRankRewardType.Season ? type : ExRankRewardType.Daily,
      typeof group === 'number' ? group : undefined,
    );
  }

  /**
   * A group left out or undefined becomes the first one in the table, or 0 if the table is empty.
   */
  private show(type: number, group = this.mgr.superLevelawards[0]?.q_id ?? 0) {
    const { ui, mgr } = this;
    // Both fields are set before the lists are filled, since the renderers read them to mark the
    // choice.
    this.Type = type;
    this.Grade = group;
    ui.note.text = lang(TABS[type].note);
    ui.tabs.items = TABS;
    ui.groups.items = mgr.superLevelawards;
    // Either table is cut down to pairs of grade and reward text, so one renderer serves both
    // tabs.
    ui.list.items =
      type === ExRankRewardType.Daily
        ? mgr.getDayRewards(group).map(row => [row.q_range, row.q_rank_day_awards])
        : mgr.getSeasonRewards(group).map(row => [row.q_range, row.q_rank_season_awards]);
    ui.list.scrollPane.scrollToStart();
  }
}
