/*
 * Draws one tab of the knockout as a bracket of seven guild slots and three fights. Messages
 * either move the tab or ask for a delayed redraw, and each drawing builds a fresh `ShownBracket`
 * from which the slots and fights are read. While the fights are drawn they request their reports
 * and note whether one is overdue; a repeating timer acts on that note and asks for the groups
 * again. The tab is chosen automatically after a display, unless the player has already tapped
 * one.
 */
import { CutName } from '../../../core/playerName';
import {
  FINAL_TAB,
  GROUP_SIZE,
  GROUPS,
  GVGMatchModel,
  Period,
} from '../../../data/nodes/guildWar/gvgMatchModel';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang, langList } from '../../../framework/utils/lang';
import { toDateTime } from '../../../framework/utils/times';
import { ResCrossGvgInfoMsg } from '../../../protocol/crossGuildWar';
import { FIGHTS, WINNER_SLOT } from '../../common/guildWar/bracket';
import { GVGUtils, WarTab } from '../../common/guildWar/gvgUtils';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { PageGVG } from '../../packages/PageGVG';
import { medalUrl, periodCountdown, REDRAW_DELAY, red, serverName, war } from './parts';
import { FightState, ShownBracket, WinState } from './shownBracket';

const View = layout(PageGVG, 'Main_Page_2', {
  emblem: 'm_n0',
  period: 'm_n2',
  clock: 'm_n14',
  countdown: 'm_n15',
  tabs: 'm_n1',
  type: 'm_type',
  lines: 'm_n3',
  slot0: 'm_n7',
  slot1: 'm_n8',
  slot2: 'm_n9',
  slot3: 'm_n10',
  slot4: 'm_n5',
  slot5: 'm_n6',
  slot6: 'm_n4',
  fight0: 'm_n12',
  fight1: 'm_n13',
  fight2: 'm_n11',
});

/**
 * Slots 2f and 2f + 1 are the two sides of fight f: fight 1 has slots 2 and 3, fight 2 has 4 and
 * 5. The last slot is left for the winner. The names in the layout follow another order, so go by
 * this list.
 */
const SLOTS = ['slot0', 'slot1', 'slot2', 'slot3', 'slot4', 'slot5', 'slot6'] as const;
/**
 * Indexed by slot as well, but the winner's slot has no line, as no fight follows it.
 */
const LINES = ['m_n3', 'm_n4', 'm_n5', 'm_n6', 'm_n1', 'm_n2'] as const;

/** The knockout's bracket: four groups and the finals. */
export class Page_GVG_2 extends page(View) {
  private curGroup = 0;
  /** Until he taps a tab, the one that concerns the player most is shown. */
  private hasChosen = false;
  /**
   * Lets an info reply move the tab once per display. `onGroupClick` clears it, for a tap as for
   * the automatic choice, so later replies leave the tab alone.
   */
  private autoChangeGroup = true;
  /** Whether a report is overdue. */
  private reqGroupIndex = false;
  /** The reports that were asked for. */
  private readonly reportIdStr = new Set<string>();
  /**
   * Set by `updateTime`. The methods that draw slots and fights, and the tap on a report, read it
   * and rely on that having run.
   */
  private bracket!: ShownBracket;

  override initLogic() {
    this.ui.tabs.rows<number>((tab, row) => {
      row.m_n1.text = langList('111004')[tab] ?? '';
      row.m_select.selectedIndex = Number(tab === this.curGroup);
      this.click(row, () => {
        this.hasChosen = true;
        this.onGroupClick(tab);
      });
    });
    this.listen(GVGMatchModel.MSG_UPDATE_INFO, this.onResCrossGvgInfoMsg);
    this.listen(GVGMatchModel.MSG_REFRESH_DIEOUT, this.refresh);
    this.listen(GVGMatchModel.MSG_UPDATE_TIMER, this.updateTime);
    this.every(1000, () => {
      // Repeats on each tick while the flag is set. A redraw clears it, and sets it again if a
      // report is still lacking.
      if (this.reqGroupIndex && GVGUtils.is_race_dieout) GVGUtils.ReqCrossGvgGroupInfo();
    });
  }

  override onOpen() {
    // A tapped tab is kept when the page is merely displayed again, and forgotten when it is
    // opened anew.
    this.hasChosen = false;
  }

  override onDisplay() {
    this.autoChangeGroup = !this.hasChosen;
    // A reply may have been lost, or forgotten with the account.
    for (const id of this.reportIdStr)
      if (!services.data.gvgReport.getData().fightEndTimeDict.has(id)) this.reportIdStr.delete(id);
    war().openGVG_1 = true;
    services.data.gvgMatch.updateRedpoint(war().period);
    // The groups first: the choice of the tab looks for the own guild in them.
    GVGUtils.ReqCrossGvgGroupInfo();
    GVGUtils.reqCrossGvgInfo();
    this.redraw();
  }

  override refresh() {
    // Nothing is drawn while the page is detached; `onDisplay` draws without delay when it is
    // shown.
    if (this.hasParent) this.later(REDRAW_DELAY, this.redraw);
  }

  private onResCrossGvgInfoMsg(cause: unknown) {
    // The same event has several causes. Only the info reply itself may move the tab, the others
    // just redraw.
    if (this.autoChangeGroup && cause instanceof ResCrossGvgInfoMsg) this.onGroupClick(tabOfInterest());
    else this.refresh();
  }

  private onGroupClick(tab: number) {
    this.curGroup = tab;
    this.autoChangeGroup = false;
    this.refresh();
  }

  private redraw() {
    // Cleared before the fights are drawn, because `drawFight` can only turn it on. Otherwise the
    // timer would go on asking after the reports have come.
    this.reqGroupIndex = false;
    this.ui.tabs.items = [...GROUPS, FINAL_TAB];
    this.ui.type.selectedPage = this.curGroup === FINAL_TAB ? 'final' : 'groups';
    this.updateTime();
  }

  /**
   * Does more than the countdown: the bracket is rebuilt on each timer event, so a fight can
   * change its state as time passes, without new data.
   */
  updateTime() {
    const { ui } = this;
    const { period } = war();
    this.bracket = new ShownBracket(this.curGroup);
    for (const fight of FIGHTS) this.drawFight(fight);
    // The winner's slot is no side of a fight. With the state `none` it counts as decided, and
    // `updateGuildCom` shows what `winState` says.
    this.updateGuildCom(WINNER_SLOT, FightState.none);
    ui.emblem.url = GVGUtils.getIconUrl(period);
    ui.period.text = langList('111049')[period] ?? '';
    ui.clock.visible = period > Period.rest;
    ui.countdown.html = periodCountdown();
  }

  private drawFight(fight: (typeof FIGHTS)[number]) {
    const { bracket } = this;
    const { gvgMatch } = services.data;
    const state = bracket.getFightState(fight);
    const id = bracket.reportId(fight);
    this.reqGroupIndex ||= bracket.lacksReport(fight);
    if (id && !this.reportIdStr.has(String(id))) {
      // Noted before asking, since this runs on each timer event and would otherwise send the same
      // request again and again. `onDisplay` drops the ids whose report never came, which allows
      // another try.
      this.reportIdStr.add(String(id));
      gvgMatch.ReqCrossDieOutReport(id);
    }

    const showsWinner =
      state === FightState.ended || (state === FightState.none && bracket.lineInPeriod(fight));
    // Both lines show while the two sides fight, afterwards only the winner's. For fight 1 these
    // are slots 2 and 3, with the lines `m_n5` and `m_n6`.
    for (const slot of [2 * fight, 2 * fight + 1]) {
      const line = this.ui.lines[LINES[slot]];
      line.visible =
        state === FightState.fighting || (showsWinner && bracket.winState(slot) === WinState.won);
      line.m_fighting.selectedIndex = Number(state === FightState.fighting);
      this.updateGuildCom(slot, state);
    }

    const widget = this.ui[`fight${fight}`];
    const start = gvgMatch.periodStart(bracket.period(fight));
    const wait =
      start === undefined ? '' : `${red(toDateTime(start - gvgMatch.gvgServerTime))} ${lang('111034')}`;
    widget.m_state.selectedIndex = state;
    // Picked by the state's number, so the texts must keep the order of `FightState`. The wait is
    // empty if the period's start isn't known.
    widget.m_n4.html = ['', wait, lang('111030'), lang('gvgDetails')][state];
    widget.touchable = state === FightState.ended;
    this.click(widget, () => this.onReportClick(fight));
  }

  private updateGuildCom(slot: number, fightState: number) {
    const { bracket } = this;
    const view = this.ui[SLOTS[slot]];
    const guild = bracket.guildInPeriod(slot) ? bracket.datas[slot] : undefined;
    const isUndecided = fightState === FightState.waiting || fightState === FightState.fighting;
    view.m_has.selectedIndex = Number(!!guild);
    // While a fight is waiting or running its sides are shown as open, whatever the bracket
    // already holds about the winner.
    view.m_state.selectedIndex = guild && !isUndecided ? bracket.winState(slot) : WinState.open;
    view.m_n0.touchable = !!guild;
    view.m_n5.text = guild ? '' : bracket.getTxt(slot);
    view.m_n5.color = bracket.tab === FINAL_TAB && slot < GROUP_SIZE ? GlobalConst.WHITE : GlobalConst.GRAY;
    // An empty slot keeps the name, medal and click handler of the guild drawn there before. They
    // don't show through because `m_has` is 0 and the button can't be touched.
    if (!guild) return;
    view.m_n2.url = medalUrl(guild.info.badgeQid);
    view.m_n6.m_n1.text = serverName(guild.info.serverId);
    view.m_n7.text = CutName(guild.info.name);
    this.click(view.m_n0, () => openDialog(DialogWindowType.Window_GVG_6, guild));
  }

  private onReportClick(fight: number) {
    const { bracket } = this;
    // Once the last season is cleared, the current period stands in for the fight's own.
    const period = services.data.gvgMatch.lastSeasonCleared ? war().period : bracket.period(fight);
    GVGUtils.showFightDetailWnd(bracket.reportId(fight), period, WarTab.knockout, ...bracket.sides(fight));
  }
}

/** A guild that has won its group is shown in the finals as soon as that fight has been played out. */
function tabOfInterest(): number {
  // Past the group finals the finals tab is fixed. Before that the own guild is looked for, but
  // only after the points race; if it is in no tab, or there is no guild, the result is 0.
  const { period } = war();
  if (period > Period.groupFinals) return FINAL_TAB;
  const own = GVGUtils.guildInfo?.guildId;
  const hasOwn = (tab: number) =>
    services.data.gvgMatch.getDieOutGuildsByGroup(tab).some(guild => guild && guild.info.guildId === own);
  const isPlayedOut = GVGUtils.getFightDelayTime(Period.groupFinals) === 0;
  // `find` takes the first match, so the finals must stand before the groups: a guild that moved
  // on may be found in both.
  const tabs = isPlayedOut ? [FINAL_TAB, ...GROUPS] : GROUPS;
  return (period > Period.points && tabs.find(hasOwn)) || 0;
}
