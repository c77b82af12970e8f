/*
 * Fills a dialog that sets the two teams of a match side by side and gives each god three bars,
 * for the damage dealt, the damage taken and the healing in one fight. `fill` keeps the match data
 * and calls `showFight`, which stores the fight's index, works out its records and then hands the
 * tabs and teams to the row drawers registered in `initLogic`. Those drawers read `index` and
 * `records`, so both have to be set before the lists are.
 */
import { ResPath } from '../../../core/resPath';
import type { PeakFightVideos } from '../../../data/replays/resultData';
import { VideoFightUtil } from '../../../data/replays/videoFightUtil';
import type { ShowRecord } from '../../../fight/records';
import { lang, langList } from '../../../framework/utils/lang';
import { warpWords2 } from '../../../framework/utils/text';
import { clamp } from '../../../platform/clamp';
import { stopTweens, tween } from '../../../platform/tween';
import type { CrossArenaGodInfo } from '../../../protocol/crossArena';
import type { TopReportDetail } from '../../../protocol/topArena';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { godItemStar, godItemUI, godItemUInil, HeroClick } from '../../framework/uiFactory';
import { PagePeakArena } from '../../packages/PagePeakArena';
import { drawPlayer, type Part } from './parts';

const View = layout(PagePeakArena, 'HurtRecordWind', {
  frame: 'm_n0',
  tabs: 'm_fights',
  left: 'm_left',
  right: 'm_right',
  captions: 'm_captions',
  teams: 'm_teams',
});

const KINDS = ['injure', 'bearInjure', 'cure'] as const;
const CAPTIONS = ['2902', '2903', '2904'];
const FULL_WIDTH = 164;
/** Milliseconds that a full bar grows. */
const FULL_TIME = 750;

/** What each god dealt, took and healed in the fights of a match. */
export class PeakHurtRecord extends dialog(View) {
  private videos!: PeakFightVideos;
  private index = 0;
  /** Of the fight that is shown. */
  private records: readonly ShowRecord[] = [];

  override initLogic() {
    const { tabs, teams, captions } = this.ui;
    const [title, tabTitle] = langList('109011');
    this.title = title;
    captions.rows<string>((key, caption) => {
      caption.title = lang(key);
    });
    captions.items = CAPTIONS;
    tabs.rows<TopReportDetail>((_, tab, index) => {
      tab.title = warpWords2(tabTitle, index + 1);
      tab.m_state.selectedIndex = Number(index === this.index);
      this.click(tab, () => {
        if (index !== this.index) this.showFight(index);
      });
    });
    teams.rows<1 | 2>((side, panel) => this.drawTeam(side, panel));
  }

  override fill({ othersData }: { othersData: PeakFightVideos }) {
    this.videos = othersData;
    // Only the first fill starts at fight 0. A later one stays on the fight the player had picked.
    this.showFight(this.isFirstFill ? 0 : this.index);
  }

  /**
   * Looks up the recording of the fight in `index`. It reads a field of that report, so the report
   * must exist, which `showFight` checks first. A fight without a recording is still shown, with
   * no gods and no values.
   */
  private get record() {
    return this.videos.records.get(this.videos.reports[this.index].fightRecId);
  }

  private showFight(index: number) {
    const { tabs, left, right, teams } = this.ui;
    const { reports } = this.videos;
    // Set first, because the `record` getter and the tab drawer both read it.
    this.index = index;
    if (!reports[index]) return;
    this.records = this.record ? VideoFightUtil.getInjureRecordsFromVideo(this.record) : [];
    tabs.items = reports;
    tabs.fitToRows();
    // The width is known only after `fitToRows`, so centring comes last: tabs 300 wide in a view
    // of 800 start at 250.
    tabs.x = (this.View!.width - tabs.width) / 2;
    tabs.visible = left.visible = right.visible = reports.length > 1;
    // The numbers double as suffixes of keys: side 2 reads `player2` and `getTeam2TopGodInfo`.
    teams.items = [1, 2];
    teams.scrollTo(0);
  }

  private drawTeam(side: 1 | 2, panel: Part<'HurtTeam'>) {
    const { m_head: head, m_name: name, m_guild: guild, m_office: office, m_gods: gods } = panel;
    const { whoWin } = this.videos.reports[this.index];
    drawPlayer({ head, name, guild, office }, this.videos[`player${side}`]);
    // With `whoWin` 2, side 1 gets the lose icon and side 2 the win icon. With 0 neither side gets
    // one.
    panel.m_outcome.url = whoWin ? `${ResPath.sysUrl}jinji_icon_${whoWin === side ? 'win' : 'lose'}.png` : '';
    // Set anew at each draw, since the closure holds the side of this panel.
    gods.rows<CrossArenaGodInfo>((god, row) => this.drawGod(god, row, side));
    gods.items = this.record ? VideoFightUtil[`getTeam${side}TopGodInfo`](this.record) : [];
  }

  private drawGod(god: CrossArenaGodInfo, row: Part<'HurtGod'>, side: number) {
    const { godId, ownerId = null, modelId, level, star, reincarnateLv } = god;
    if (godId) {
      godItemUI(row.m_icon, { modelId, godId, ownerId, click: HeroClick.none, level, reincarnateLv });
      // As he was in this fight: he may have risen since.
      godItemStar(row.m_icon, star);
    } else godItemUInil(row.m_icon);
    // Players of two servers may have gods with the same id.
    const entry = this.records.find(({ godID, teamID }) => godId && godID === godId && teamID === side);
    // Each kind has its own scale: the highest value that any god of either team reached in this
    // fight. Bars of one kind can thus be compared across the teams, but not with bars of another
    // kind. The 0 keeps the maximum finite when there are no records.
    KINDS.forEach((kind, color) => {
      const bar = row[`m_${kind}`];
      bar.m_color.selectedIndex = color;
      growBar(bar, entry?.[kind], Math.max(0, ...this.records.map(record => record[kind])));
    });
  }
}

/**
 * Length and time both follow the share of the highest value, so all bars grow at the same speed.
 * 300 of 1200 is a share of 0.25, which gives a width of 41 and 187.5 ms. An undefined value
 * leaves the amount blank, while a real 0 is written as "0" without a bar.
 */
function growBar(view: Part<'HurtBar'>, value: number | undefined, most: number): void {
  const { m_bar: bar, m_amount: amount } = view;
  const share = value && most > 0 ? clamp(value / most, 0, 1) : 0;
  const width = FULL_WIDTH * share;
  // A tween left from the fight shown before would go on changing the width that is reset here.
  stopTweens(bar);
  bar.width = 0;
  bar.visible = share > 0;
  amount.text = value === undefined ? '' : '0';
  if (!value || share === 0) return;
  tween(bar, { width }, FULL_TIME * share, {
    update: () => {
      // The number is derived from the current width, so both arrive together: at 20.5 of 41, a
      // value of 300 reads 150. The return above keeps `width` from being 0 here.
      amount.text = String(Math.round((value * bar.width) / width));
    },
  });
}
