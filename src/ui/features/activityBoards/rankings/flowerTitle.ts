/*
 * Draws an activity page with two tabs: players ranked by points, and the reward bands. The bands'
 * point thresholds also decide the list itself, since a player who lacks the points for a place is
 * moved down and the place stays vacant. `draw` reads the ranking key and starts the pager; later
 * ranking messages lead back to `performDisplay`, which redraws the chosen tab from the node. What
 * the pager knows decides whether an empty place may already be called vacant.
 */
import { CutName } from '../../../../core/playerName';
import { ResPath } from '../../../../core/resPath';
import { parseItems } from '../../../../data/nodes/activities/activityRecords';
import { numberAt, paramsAt, textAt } from '../../../../data/nodes/activities/widgetParams';
import { lang } from '../../../../framework/utils/lang';
import { GetNumArray, split } from '../../../../framework/utils/text';
import type { ActivityMissionInfo } from '../../../../protocol/activities';
import { type CrossRankUnitInfo, ResCrossRankingInfoMsg } from '../../../../protocol/rankings';
import { type ActivityView, activityView } from '../../../common/activities/activityView';
import { widget } from '../../../common/activities/newActivityCom';
import { fillList } from '../../../common/activities/rewardIcons';
import { drawRoleHead } from '../../../common/players/roleHead';
import { onTap } from '../../../framework/buttonEffects';
import { itemRoleHeadnil, setGMIcon } from '../../../framework/icons/portraits';
import { showHelpDialog } from '../../../framework/utils/confirmations';
import { fillItemsAndHeroes } from '../parts';
import { RankPager } from './rankPager';
import { badgeOf, rankText, showPlayer } from './rankRow';

const Own = { picture: 0, first: 1, second: 2, tabs: 3, columns: 4, icon: 5, ranking: 1006 } as const;
/** The range is "first rank,last rank,least points". */
const Band = { mission: 2034, label: 0, rewards: 1, desc: 2, range: 1006 } as const;
const Tab = { ranking: 0, rewards: 1 } as const;
const TAB_ICONS = ['hd_icon_xh', 'jinji_icon_jiangli'];
const RowType = { player: 0, own: 1, vacant: 2 } as const;
const HELP = 79;

/** The least points for each rewarded place. */
export function thresholdsOf(bands: readonly ActivityMissionInfo[]): number[] {
  // A range of "1,3,500" gives [500, 500, 500]. The position in the joined result stands for the
  // place, so the bands have to come in order of rank, from place 1 and without gaps. A range
  // without numbers for both ends adds no places.
  return bands.flatMap(({ widgets }) => {
    const [first, last, least = 0] = GetNumArray(textAt(widgets, Band.range, 1));
    return Array.from({ length: last - first + 1 }, () => least);
  });
}

/** Who lacks the points for his place slides down to the first that he has them for, and leaves it vacant. */
export function getSortRanks(
  units: readonly CrossRankUnitInfo[],
  thresholds: readonly number[],
): (CrossRankUnitInfo | undefined)[] {
  const left = units.toSorted((a, b) => a.rank - b.rank);
  // The best player left is tried for each place in turn and is taken off the queue only when his
  // points suffice. With thresholds 100, 50, 50 and points 80, 60, the first place stays undefined
  // and 80 and 60 take the second and third. Whoever is still queued follows after the rewarded
  // places.
  const rewarded = thresholds.map(least =>
    left.length && left[0].points >= least ? left.shift() : undefined,
  );
  return [...rewarded, ...left];
}

/** A ranking by points on one tab, and its rewards on the other. */
export class NewActivity_Flower extends widget(activityView('title_15')) {
  private index: number = Tab.ranking;
  private rankKey = '';
  private pager!: RankPager;

  override initLogic() {
    this.ui.m_n5.m_n7.text = lang('jswdpm');
    this.pager = new RankPager(this.ui.m_n4);
    this.click(this.ui.m_n0, () => showHelpDialog(HELP));
    // The pager gets no callback of its own here, so this message is what redraws the page when a
    // part of the ranking comes.
    this.listen(ResCrossRankingInfoMsg, () => this.performDisplay());
  }

  override onResize() {
    this.fillPage();
  }

  override onOpen() {
    this.index = Tab.ranking;
  }

  draw() {
    // The key has to be read before the reload and the drawing below, which both look the ranking
    // up by it.
    this.rankKey = textAt(this.widgets, Own.ranking, 1);
    this.walk({
      [Own.picture]: this.background,
      [Own.first]: this.into(this.ui.m_n6),
      [Own.second]: this.into(this.ui.m_n7),
    });
    if (this.rankKey) this.pager.reload(this.rankKey);
    this.performDisplay();
  }

  override performDisplay(): void {
    // Ranking messages may come while the page is not shown; nothing is drawn then.
    if (!this.View?.isOnStage) return;
    const { m_c1, m_n1: tabs, m_n3: bandList, m_n8, m_n9, m_n10 } = this.ui;
    const bands = this.missionsOf(Band.mission);
    m_c1.selectedIndex = this.index;
    fillList(tabs, split(textAt(this.widgets, Own.tabs), ','), (tab, name, i) => {
      tab.m_title.text = name;
      tab.m_icon.url = TAB_ICONS[i] ? `${ResPath.sysUrl}${TAB_ICONS[i]}.png` : '';
      tab.m_select.selectedIndex = Number(i === this.index);
      this.click(tab, () => this.choose(i));
    });
    if (this.index === Tab.rewards) fillList(bandList, bands, (row, band) => this.drawBand(row, band));
    else this.drawRanking(thresholdsOf(bands));
    // Semicolons part the tabs and commas the headings: of "Rank,Name;Place,Prize" the second tab
    // gets "Place" and "Prize". Headings that are not given become empty, so none stay from the
    // other tab.
    const columns = textAt(this.widgets, Own.columns).split(';')[this.index] ?? '';
    [m_n8.text = '', m_n9.text = '', m_n10.text = ''] = columns.split(',');
  }

  private choose(tab: number): void {
    if (tab === this.index) return;
    this.index = tab;
    this.performDisplay();
  }

  private drawRanking(thresholds: readonly number[]): void {
    const { m_n4: list, m_n5: ownRow } = this.ui;
    const places = getSortRanks(this.node.getRankInfos(this.rankKey), thresholds);
    const own = this.node.getMyRankInfo(this.rankKey);
    // The own unit takes over the place after the sliding, for its row has to agree with the list.
    // If the player is not among the fetched places, `findIndex` gives -1, the sum is 0, and the
    // rank that the unit already has is kept.
    if (own) own.rank = places.findIndex(unit => unit?.unitId === own.unitId) + 1 || own.rank;
    const ownRank = own?.rank ?? 0;
    // A gap above a taken place is final, because the players are placed in order and those still
    // to come can only follow. Below the last taken place a gap may just be a page that has not
    // been fetched. With no players this is -1, and no place counts as settled.
    const lastTaken = places.findLastIndex(Boolean);
    fillList(list, places, (row, unit, i) => {
      this.drawPlayer(row, unit, i + 1, false);
      // Of the places further down the server hasn't told yet.
      row.m_n11.text = i < lastTaken || this.pager.isComplete ? lang('rechargeRank2') : '';
    });
    this.drawPlayer(ownRow, own, ownRank, true);
    ownRow.m_n8.text = lang('rechargeRank1', ownRank);
    // The line about the own place is shown for the rewarded places alone: with 100 thresholds,
    // for ranks 1 to 100.
    ownRow.m_n8.visible = ownRank >= 1 && ownRank <= thresholds.length;
  }

  private drawPlayer(
    row: ActivityView<'FlowerPlayer'>,
    unit: CrossRankUnitInfo | undefined,
    rank: number,
    isOwn: boolean,
  ): void {
    const role = unit && this.node.getRoleInfo(this.rankKey, unit.unitId);
    const othersType = unit ? RowType.player : RowType.vacant;
    row.m_index.selectedIndex = isOwn ? 0 : badgeOf(rank);
    row.m_type.selectedIndex = isOwn ? RowType.own : othersType;
    row.m_n1.visible = !isOwn;
    if (role) drawRoleHead(row.m_n2, role);
    else itemRoleHeadnil(row.m_n2);
    row.m_n3.m_n1.text = role ? `S${role.showServerId}` : '';
    setGMIcon(row.m_n4, role?.officeRank ?? 0, role?.totalMarkLv);
    row.m_n4.visible = !!role;
    row.m_n5.url = textAt(this.widgets, Own.icon);
    row.m_n6.text = rank || this.pager.hasCome ? rankText(rank) : '';
    // A badge replaces the number, so the text is shown just on page 0, which the own row always
    // has.
    row.m_n6.visible = row.m_index.selectedIndex === 0;
    row.m_n9.text = CutName(role?.name);
    row.m_n10.text = unit ? String(unit.points) : '';
    onTap(row, () => {
      if (!role) return;
      this.playBtnSound();
      showPlayer(role);
    });
  }

  private drawBand(row: ActivityView<'FlowerReward'>, { widgets }: ActivityMissionInfo): void {
    row.m_index.selectedIndex = badgeOf(numberAt(widgets, Band.label));
    // Emptied first, so that neither text survives from an earlier drawing if the walk writes
    // nothing.
    row.m_n4.text = row.m_n6.text = '';
    this.walk({ [Band.label]: this.into(row.m_n4), [Band.desc]: this.into(row.m_n6) }, widgets);
    fillItemsAndHeroes(row.m_n2, parseItems(paramsAt(widgets, Band.rewards)));
    row.m_n3.url = textAt(this.widgets, Own.icon);
    row.m_n5.text = textAt(widgets, Band.range, 1).split(',')[2] ?? '';
  }
}
