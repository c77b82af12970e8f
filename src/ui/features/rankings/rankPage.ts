/*
 * Shows one ranking at a time, with tabs for the other open rankings of its set. Choosing a tab
 * empties the list, asks the server for page 1 and redraws the player's own row; later the data
 * events read the entries from the rank node and fill the list. The current rank type is shared by
 * the pager, the renderers and the event handlers, so it is set before any of them draws. The
 * height of the list follows from which parts around it are visible.
 */
import { hasTold } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import type { clientRankData, RankEntry } from '../../../data/nodes/arenas/clientRankData';
import { CrossLadderNode } from '../../../data/nodes/arenas/crossLadderNode';
import { ExtraRankModel } from '../../../data/nodes/arenas/extraRankModel';
import { RankKind } from '../../../data/nodes/arenas/rankKind';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { ResTopRankInfoMsg } from '../../../protocol/topArena';
import { rankPager } from '../../common/arenas/rankLists';
import { THAT_IS_YOU } from '../../common/players/roleHead';
import { onTap } from '../../framework/buttonEffects';
import { layout } from '../../framework/layout';
import type { Offer } from '../../framework/offers';
import { page } from '../../framework/page';
import type { PageArgsVO } from '../../framework/pageArgs';
import { showFuncOpenTip } from '../../framework/utils/confirmations';
import { showGListEffect } from '../../framework/utils/listEffects';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import type { Pager } from '../../framework/widgets/pager';
import { PageRank } from '../../packages/PageRank';
import { rankTypeIn } from './frameRules';
import { drawListRow, drawOwnRow, type ListRow } from './rankRows';
import { crossAnswerOf, type RankTab, setOf, tabsAround } from './rankTabs';
import { refreshZones, showZones } from './zoneSelector';

const View = layout(PageRank, 'RankPage', {
  list: 'm_RankList',
  tabs: 'm_RankChoose',
  more: 'm_More',
  own: 'm_myselfItem',
  note: 'm_n41',
  noteText: 'm_n42',
  empty: 'm_n43',
  zones: 'm_n44',
  title: 'm_n45',
});

const LIST_Y = 183;
const ZONES_HEIGHT = 43;
/** How much lower than the page the list is. */
const AROUND_LIST = { withOwnRow: 440, withNote: 400, alone: 328 };
/** A shorter list has no place to keep. */
const SCROLLS_FROM = 11;
const TURNED = 180;

const FROM_RANKING = 6;
const COMPARE_FROM_RANKING = 2;
/** How the card of a list's player is asked for. */
const CARD_REQUESTS: Readonly<Record<number, number>> = {
  [RankKind.arena]: 1,
  [RankKind.ladder]: 2,
  [RankKind.extraRank]: 3,
};
const { crossScore, crossGrade, peak, ladder, extraRank } = RankKind;
const OF_OTHER_SERVERS: readonly number[] = [crossScore, crossGrade, peak, ladder, extraRank];

/** One ranking at a time, out of a set of them. */
export class RankPage extends page(View) {
  private m_rankType = 0;
  private curTab?: RankTab;
  private tabTitles: readonly RankTab[] = [];
  private tabSet = '';
  /** The ranking that was shown last in each set, since the player came. */
  private readonly lastOf = new Map<string, number>();
  private _displayData: readonly RankEntry[] = [];
  private pager!: Pager;
  /** Whether the rows of this tab have slid in. */
  private listEff = false;

  private get _node() {
    return services.data.RankNode;
  }

  override initLogic() {
    const { list, tabs, more, noteText } = this.ui;
    list.itemRenderer = (index, row) => this.renderListItem(index, row);
    // The type goes in as a function, so the pager follows later changes of tab.
    this.pager = rankPager(list, () => this.m_rankType);
    noteText.text = langList('109023')[1] ?? '';
    this.initTabs();
    this.initZones();
    this.click(more, () => tabs.scrollTo(this.showsLastTab ? 0 : tabs.numItems - 1));

    // The arrow keeps whatever the event may hand over from landing in `keepsPlace`.
    this.listen(services.data.onRank, () => this.refreshRankList());
    this.listen(services.data.onChangeMyRank, this.updateMyRank);
    this.listen(services.data.onRPDataChange, () => {
      tabs.redraw();
      list.redraw();
    });
    // Without keeping the place, the list is not scrolled back to the row that was first in view.
    this.listen(ExtraRankModel.MSG_UPDATE_RANK_LIST, () => this.refreshRankList(false));
    this.listen(ExtraRankModel.MSG_UPDATE_MYGRADE_INFO, this.updateMyRank);
    this.listen(CrossLadderNode.UPDATE_CROSS_LADDER_INFO, this.updateMyRank);
  }

  override onOpen() {
    this.lastOf.clear();
  }

  override onDisplay() {
    const { ExtraRank, LadderNode, topRank } = services.data;
    ExtraRank.reqMyGradeInfo();
    LadderNode.ReqCrossLadderPanelInfo();
    topRank.reqTopRankInfo();
  }

  override onRemove() {
    this.listEff = false;
    // The entries go before the row count, and `renderListItem` skips an index that has no entry.
    this._displayData = [];
    this.ui.list.numItems = this.ui.tabs.numItems = 0;
  }

  override fill(_data: unknown, opening?: PageArgsVO | null) {
    const asked = rankTypeIn(opening?.args);
    this.tabTitles = tabsAround(asked);
    this.tabSet = setOf(asked);
    // A first fill prefers the ranking last shown in this set, then the one asked for; later fills
    // stay at the current one. If that one is not among the open tabs, or nothing was asked for,
    // the first open tab is taken.
    const shown = this.isFirstFill ? (this.lastOf.get(this.tabSet) ?? asked) : this.m_rankType;
    const tab = this.tabTitles.find(({ type }) => type === shown) ?? this.tabTitles[0];
    // Forced, because the type may equal the current one while its data still has to be asked for
    // again.
    if (tab) this.resRankInfoByTabIndex(tab, true);
    else this.showNothing();
  }

  override onResize() {
    super.onResize();
    const { list, own, note, zones } = this.ui;
    const { withOwnRow, withNote, alone } = AROUND_LIST;
    // In the peak ranking neither the own row nor the note shows, but the zones do: the list
    // starts at 183 + 43 = 226 and is 328 + 43 = 371 lower than the page. With the own row and no
    // zones it starts at 183 and is 440 lower.
    const below = zones.visible ? ZONES_HEIGHT : 0;
    list.y = LIST_Y + below;
    list.height = this.View!.height - (own.visible ? withOwnRow : note.visible ? withNote : alone) - below;
  }

  resRankInfoByTabIndex(tab: RankTab, force = false): void {
    // A closed tab only explains itself; the ranking on screen stays as it is.
    if (!funcHasOpen(tab.key)) {
      showFuncOpenTip(tab.key);
      return;
    }
    if (!force && tab.type === this.m_rankType) return;
    const { list, tabs, more, zones, empty } = this.ui;
    this.curTab = tab;
    // Set before the tabs are drawn, since their renderer compares it with each tab's type to mark
    // the chosen one.
    this.m_rankType = tab.type;
    this.pager.forget();
    // Kept per set, so that a visit to another set does not overwrite it.
    this.lastOf.set(this.tabSet, tab.type);
    zones.visible = tab.type === RankKind.peak;
    this.MSG_UPDATE_RANK();
    tabs.numItems = this.tabTitles.length;
    tabs.scrollTo(tab.index);
    more.visible = tabs.scrollPane.contentWidth > tabs.scrollPane.viewWidth;
    this.turnArrow();
    // The rows of the last ranking go at once, because the new ones come only with the server's
    // answer.
    this._displayData = [];
    list.scrollPane.scrollToStart();
    list.numItems = 0;
    // Cleared until `refreshRankList` knows that the ranking is really empty and not just still on
    // its way.
    empty.text = '';
    this.updateTitle();
    // Lets the rows of the new ranking slide in once more.
    this.listEff = false;
    this._node.ReqRankData(tab.type, 1);
    this.updateMyRank();
  }

  refreshRankList(keepsPlace = true): void {
    const { list, tabs, empty } = this.ui;
    tabs.redraw();
    this.MSG_UPDATE_RANK();
    this.updateTitle();
    // Some rankings tell the player's own power, guild and likes only in the list.
    this.updateMyRank();
    const entries = this._node.getRankInfos(this.m_rankType);
    // No entries can mean that the answer is still due. The text appears only for rankings that
    // have an answer message in `rankTabs`, and only once that message has come; for others the
    // list just stays blank.
    if (!entries.length) {
      list.numItems = 0;
      const answer = crossAnswerOf(this.m_rankType);
      if (answer && this.hasHeard(answer)) empty.text = lang('noRank');
      return;
    }
    empty.text = '';
    this._displayData = entries;
    // Read now, before the next frame changes the row count. A negative index counts as the first
    // row.
    const first = Math.max(list.firstInView, 0);
    this.nextFrame(() => {
      // Counts the field and not `entries`: if another tab was chosen since, the field is empty
      // and no row of the old ranking appears.
      list.numItems = this._displayData.length;
      if (keepsPlace && list.numItems >= SCROLLS_FROM) list.scrollTo(first, { first: true });
      // Rows slide in only with the first page, and once per chosen tab; later pages and refreshes
      // would otherwise replay it.
      if (this._node.pageOf(this.m_rankType) !== 1 || this.listEff) return;
      showGListEffect(list);
      this.listEff = true;
    });
  }

  updateMyRank(): void {
    const { own, note, noteText } = this.ui;
    const kind = this.m_rankType;
    // The own row and the note exclude each other: `crossGrade` has the note in its place, `peak`
    // has neither, and without a current tab the row is hidden too.
    own.visible = !!this.curTab && kind !== RankKind.crossGrade && kind !== RankKind.peak;
    note.visible = noteText.visible = kind === RankKind.crossGrade;
    // Visibility decides the height of the list, so this must run even when there is no own row to
    // draw.
    this.onResize();
    if (!own.visible) return;
    // Its place stays empty until the server has told it.
    const entry = this._node.getMyRankInfo(kind);
    // Made transparent rather than invisible, so the list keeps its height and does not jump when
    // the entry comes.
    own.alpha = entry ? 1 : 0;
    if (entry) drawOwnRow(own, this._node.getRankData(entry, kind));
    // The arena's list tells the player's likes, and comes after his place.
    own.m_n12.alpha = Number(this._node.getRankInfos(kind).length > 0);
  }

  MSG_UPDATE_RANK(): void {
    // Zones are redrawn only while the page is attached and shows the peak ranking; for other
    // kinds this does nothing.
    if (this.hasParent && this.m_rankType === RankKind.peak) refreshZones(this.ui.zones);
  }

  private like({ type, index, myThumbUp }: clientRankData): Offer {
    return {
      whyNot: (this._node.getLeftThumbNum(type) <= 0 && lang('102043')) || (myThumbUp > 0 && lang('102044')),
      does: () => this._node.ReqRankAddStars(type, index),
    };
  }

  onClickTuiJianlistItem(row: clientRankData): void {
    // Rows without a role have no card to open.
    if (!row.roleId) return;
    if (row.roleId === services.data.CharactorInfo.personId) {
      services.showPrompt(THAT_IS_YOU);
      return;
    }
    // The card goes without buttons for the rankings of other servers. A ladder row asks with
    // request type 2 and no buttons; a level row, which is in neither table, asks with 0 and has
    // them.
    const hasButtons = !OF_OTHER_SERVERS.includes(row.type);
    const request = CARD_REQUESTS[row.type] ?? 0;
    CheckPlayer(row.roleId, FROM_RANKING, {
      record: row,
      compFrom: COMPARE_FROM_RANKING,
      serverId: row.serverId,
      showBtn: hasButtons,
      reqType: request,
    });
  }

  private renderListItem(index: number, row: ListRow): void {
    const entry = this._displayData[index];
    if (!entry) return;
    const data = this._node.getRankData(entry, this.m_rankType);
    drawListRow(row, data);
    onTap(row.m_n4, () => this.onClickTuiJianlistItem(data));
    // The offer is built from this row's data, so its reasons and its request concern the same
    // entry.
    this.offers(row.m_n14, () => this.like(data));
  }

  private initTabs(): void {
    const { tabs } = this.ui;
    tabs.itemRenderer = (index, button) => {
      const tab = this.tabTitles[index];
      if (!tab) return;
      const isOpen = funcHasOpen(tab.key);
      button.m_icon.url = `${ResPath.sysUrl}${tab.icon}.png`;
      button.title = tab.name;
      button.m_lock.visible = !isOpen;
      // A locked tab shows no red point even if its function has one.
      button.m_rp.visible = isOpen && services.data.RPData.hasRP(tab.key);
      button.m_chosen.selectedIndex = tab.type === this.m_rankType ? 1 : 0;
      this.click(button, () => this.resRankInfoByTabIndex(tab));
    };
    tabs.on('scroll', this.turnArrow, this);
  }

  private get showsLastTab(): boolean {
    const { posX, maxX } = this.ui.tabs.scrollPane;
    // Reaching the right end counts as showing the last tab, which makes the button lead back to
    // the first.
    return posX >= maxX;
  }

  /** It points to where a tap on it leads. */
  private turnArrow(): void {
    this.ui.more.rotation = this.showsLastTab ? TURNED : 0;
  }

  private initZones(): void {
    const { zones, list } = this.ui;
    // Index 0 means closed, so a tap opens the list then and closes it otherwise.
    this.click(zones.m_button, () => showZones(zones, !zones.m_show.selectedIndex));
    zones.m_drop.m_list.itemRenderer = (index, row) => {
      const { topRank } = services.data;
      const { zoneList } = topRank.getData();
      row.title = zoneList[index].name;
      row.m_line.visible = index < zoneList.length - 1;
      this.click(row, () => {
        // The zone's ranking is asked for from page 1, so the pager and the scroll position start
        // over first.
        this.pager.forget();
        list.scrollPane.scrollToStart();
        topRank.reqTopRankZone(zoneList[index].id, 1);
      });
    };
  }

  private updateTitle(): void {
    const { seasonCnt } = services.data.topRank.getData();
    // A count of 0 is ambiguous: it is shown once the server's message has come, and left out
    // before that.
    const isKnown = seasonCnt || hasTold(ResTopRankInfoMsg);
    const season = this.m_rankType === RankKind.peak && isKnown ? lang('113022', seasonCnt) : '';
    this.ui.title.text = (this.curTab?.name ?? '') + season;
  }

  /** No ranking of the set is open: nothing of the last one stays. */
  private showNothing(): void {
    const { list, tabs, more, zones } = this.ui;
    this.curTab = undefined;
    // Type 0 stands for no ranking. Together with the missing tab it leaves the title blank and
    // hides the own row.
    this.m_rankType = list.numItems = tabs.numItems = 0;
    more.visible = zones.visible = false;
    this.updateTitle();
    this.updateMyRank();
  }
}
