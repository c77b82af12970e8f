/*
 * Shows a tournament bracket, either of one group with tabs to switch between groups or of the
 * finals, for a zone picked from a list. `fill` decides on the group, and the update methods then
 * run as a chain: `MSG_UPDATE_INFO` calls the timer update, that the group update, and that the
 * player update. A message can enter the chain at any of these points and redraws only what
 * follows. While fights are due or running, a timer keeps asking the server for news.
 */
import { ENTRANTS, FINAL_GROUP, WINNER_LEVEL } from '../../../data/nodes/peakArena/bracket';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import { OpenPeakPageArgs, UIIndex } from '../../common/notices/reminders';
import { PeakUtils } from '../../common/peakArena/peakUtils';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import { PageArgsVO } from '../../framework/pageArgs';
import { PagePeakArena } from '../../packages/PagePeakArena';
import { drawBracket } from './bracketSeats';
import { fullHeight } from './parts';
import { ZoneSelector } from './zoneSelector';

const View = layout(PagePeakArena, 'PageMatch', {
  groups: 'm_n1',
  bracket: 'm_n2',
  stage: 'm_n3',
  zones: 'm_n4',
  period: 'm_n5',
  kind: 'm_c1',
});

/**
 * Counted from 0; the tabs show the number plus 1.
 */
const GROUPS = Array.from({ length: ENTRANTS }, (_, group) => group);
/** Seconds after which the server is asked again: once the fights have begun, and while they run. */
const Ask = { afterFightStart: 3, duringFights: 10 } as const;

/** One bracket of a zone: of a group, or the final one. */
export class PeakPageMatch extends page(View) {
  private _curGroupIndex = 0;
  private selector!: ZoneSelector;

  get curGroupIndex(): number {
    return this._curGroupIndex;
  }
  /**
   * Also stores the group in the shared `showIndex`, from which the next `fill` takes it up again.
   * Choosing the current group does nothing.
   */
  set curGroupIndex(group: number) {
    if (group === this._curGroupIndex) return;
    this._curGroupIndex = services.data.topArena.getData().showIndex = group;
    this.MSG_UPDATE_GROUP();
  }

  override initLogic() {
    // Picking a zone only asks the server for its groups and closes the list. Nothing is redrawn
    // here.
    this.selector = new ZoneSelector(this.ui.zones, zoneId => {
      services.data.topArena.reqZoneGroupList(zoneId);
      this.selector.close();
    });
    this.ui.groups.rows<number>((group, tab) => {
      tab.title = String(group + 1);
      tab.m_state.selectedIndex = Number(group === this._curGroupIndex);
      this.click(tab, () => {
        this.curGroupIndex = group;
      });
    });
  }

  override onDisplay() {
    PeakUtils.ReqTopArenaInfo();
    services.data.topArena.ReqOpenTopUI(0);
  }

  override onRemove() {
    this.selector.close();
  }

  override onResize() {
    if (this.hasParent) this.View!.height = fullHeight();
  }

  /**
   * Takes the index of a tag or the arguments of an opening. In the second case the tag named in
   * them decides whether the finals are shown.
   */
  override fill(wanted: UIIndex | PageArgsVO) {
    const { topArena } = services.data;
    const { showIndex, myZone } = topArena.getData();
    const named = wanted instanceof PageArgsVO && wanted.args instanceof OpenPeakPageArgs && wanted.args;
    const isFinal = (named ? named.openTagIndex : wanted) === UIIndex.FINALFIGHT;
    // The server may name the final group, which has a view of its own.
    const group = GROUPS.includes(showIndex) ? showIndex : topArena.findMeInWhichGroup(myZone);
    // The finals ignore the group worked out above. A negative group becomes 0, so that some
    // bracket is shown: -1 leads to the tab labelled 1.
    this._curGroupIndex = isFinal ? FINAL_GROUP : Math.max(group, 0);
    this.MSG_UPDATE_INFO();
  }

  MSG_UPDATE_INFO() {
    if (!this.hasParent) return;
    const { topArena } = services.data;
    const { zoneList, myZone } = topArena.getData();
    this.selector.setZones(zoneList, myZone);
    this.MSG_UPDATE_TIMER();

    // It outlives the view.
    const { cd_fightStart, cd_fightEnd } = topArena;
    // In seconds: a fight that starts in 20 is asked about after 23, and one already running after
    // 10.
    const seconds = cd_fightStart > 0 ? cd_fightStart + Ask.afterFightStart : Ask.duringFights;
    // Clearing first leaves a single timer waiting, however often this method runs.
    clock.clear(PeakUtils, PeakUtils.ReqTopArenaInfo);
    // Set only while the end of the fights lies ahead, so the asking stops by itself afterwards.
    if (cd_fightEnd > 0) clock.once(seconds * 1000, PeakUtils, PeakUtils.ReqTopArenaInfo);
  }

  MSG_UPDATE_TIMER() {
    const model = services.data.topArena.getData();
    // From the period after `WINNER_LEVEL` on, a group bracket shows no period icon, while the
    // finals still do.
    const isOver = !this.isFinal && model.period > WINNER_LEVEL;
    this.ui.period.url = isOver ? '' : PeakUtils.GetPeriodIcon(model.period);
    this.MSG_UPDATE_GROUP();
    model.clickFight = 1;
    PeakUtils.setStageCom(this.ui.stage, UIIndex.FINALFIGHT);
  }

  MSG_UPDATE_GROUP() {
    if (!this.hasParent) return;
    const { topArena } = services.data;
    const { kind, bracket, groups } = this.ui;
    // The lines are updated for the same group and zone that `MSG_UPDATE_PLAYER` draws at the end,
    // so this comes first.
    topArena.updateRiseLines(this._curGroupIndex, topArena.shownZone);
    this.selector.shownName = topArena.ZoneName(topArena.shownZone);
    kind.selectedIndex = Number(this.isFinal);
    bracket.m_title.title = lang(this.isFinal ? '113061' : '113062');
    // The finals have no group to choose, so the tabs are left alone there.
    if (!this.isFinal) groups.items = GROUPS;
    this.MSG_UPDATE_PLAYER();
  }

  MSG_UPDATE_PLAYER() {
    drawBracket(this.ui.bracket, this._curGroupIndex, services.data.topArena.shownZone);
  }

  private get isFinal(): boolean {
    return this._curGroupIndex === FINAL_GROUP;
  }
}
