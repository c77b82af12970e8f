/*
 * Runs the activity hub, from the choice of a function down to the widgets of one activity. On
 * opening, fill settles the function, _setCommon the foot tab and the row, and choose makes one
 * activity current for the node, the page and the server. RefreshActivityData then draws whatever
 * detail the node holds. Messages lead back into the same path: changes of the list through
 * chooseAgain, changes of a detail through OnRefreshEvent and a rebuild on the next frame. The
 * current function and activity live in ActivityNode, so the page must set them there before it
 * draws.
 */
import { ResPath } from '../../../core/resPath';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { getFuncName, q_funcopen_ProtoManger } from '../../../data/config/qFuncopenProtoManger';
import { ActivityPanelId, TAB_FUNCTIONS } from '../../../data/nodes/activities/activityKinds';
import { tabOf } from '../../../data/nodes/activities/activityList';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import type { ActivityInfo } from '../../../protocol/activities';
import { ACTIVITY_ENDS, endActivity } from '../../common/activities/activityEnd';
import { ActivityWidgets, TITLE_Y } from '../../common/activities/activityWidgets';
import { FOOT_TABS_HEIGHT, UPADTE_VIEW_RESIZE } from '../../common/activities/newActivityCom';
import { fillList } from '../../common/activities/rewardIcons';
import { layout } from '../../framework/layout';
import { neighbours } from '../../framework/neighbours';
import { page } from '../../framework/page';
import { PageArgsVO } from '../../framework/pageArgs';
import { PageNewActivity } from '../../packages/PageNewActivity';

const View = layout(PageNewActivity, 'NewActivityMain', {
  icons: 'm_iconList',
  bodies: 'm_bodyList',
  foot: 'm_foot',
  tabs: 'm_downs',
});

interface ActDown {
  index: number;
  icon: string;
}

/**
 * The index counts from 1, as in hd_class_01, while TAB_FUNCTIONS counts from 0; hence the index -
 * 1 wherever the two meet.
 */
const DOWNS: readonly ActDown[] = [1, 2, 3].map(index => ({ index, icon: `hd_class_0${index}` }));
const LEAST_CELLS = 6;
/** The icon row scrolls to activities after this one. */
const LAST_IN_VIEW = 4;
const LUCKY_CAT = { modelType: 1005, effect: 'UIEffect_luckyCat', at: { x: 360, y: 300 } } as const;

/** The activities of one function: their icons, the chosen one's title and bodies, and the foot tabs. */
export class NewActivityMain extends page(View) {
  private widgets!: ActivityWidgets;
  /** The activities of the icon row. */
  private m_actTitles: readonly ActivityInfo[] = [];
  /**
   * Filters the row only while the grouped function is open; elsewhere it keeps its value without
   * effect.
   */
  private m_select = DOWNS[0];
  /** Since the player came. It says what is chosen, for when he comes back from another page. */
  private opening?: PageArgsVO;
  /** The activity whose panel the server knows to be open. */
  private openId?: bigint;
  /** The flag of the rebuilding that waits for the next frame. */
  private pendingRefresh?: boolean;
  private m_3DScene?: UI3DScene;
  private m_effectIsShow = false;

  private get node() {
    return services.data.ActivityNode;
  }
  private get isGrouped(): boolean {
    return this.node.m_curFunc === ActivityPanelId.grouped;
  }

  override initLogic() {
    this.widgets = new ActivityWidgets(this.View!, this.ui.bodies, this.ui.icons);
    this.listen(Message.NewActivity_Refresh, this.OnRefreshEvent);
    this.listen(Message.NewActivity_RedPoint, this.drawRows);
    // Some are counted from what the activities' buttons offer.
    this.listen(services.data.onRPDataChange, this.drawRows);
    // A login names them all anew, perhaps one after the other.
    this.listen(Message.NewActivity_AddActivity, () => this.isOver || this.onListChange());
    for (const end of ACTIVITY_ENDS) this.listen(end, this.onListChange);
    this.listen(UPADTE_VIEW_RESIZE, this.onResize);
  }

  override onDisplay() {
    this.ui.foot.visible = this.ui.tabs.visible = false;
  }

  override onResize() {
    super.onResize();
    this.widgets.resize();
  }

  /**
   * The opening is kept here on purpose: when fill runs again, it finds it and restores the
   * choice. With openId cleared, choose then reports the panel to the server as newly opened.
   */
  override onRemove() {
    this.node.sendCloseActivityPanelMsg(this.openId);
    this.openId = this.pendingRefresh = undefined;
    this.showEffect(false);
  }

  /**
   * Ends the visit. Without the opening, the next fill reads its arguments afresh, and the
   * function -1 keeps onListChange from choosing anything meanwhile.
   */
  override onLeave() {
    this.widgets.clear();
    this.node.SetCurIndex(0);
    this.node.m_curFunc = -1;
    this.opening = undefined;
  }

  /** The arguments are a function, an activity's index in it and a foot tab; each may be left out. */
  override fill(_data: unknown, opening?: PageArgsVO | null) {
    // During one visit later arguments are not read; the row is rebuilt and the chosen activity
    // kept.
    if (this.opening) {
      this.chooseAgain();
      return;
    }
    const { node } = this;
    this.opening = opening ?? new PageArgsVO();
    // Empty strings count as left out, since Number('') would give 0 and pass for a real index. So
    // ['1290', '', 2] yields 1290, undefined and 2.
    const [named, namedIndex, namedTab] = [opening?.args ?? []]
      .flat()
      .map(value => (value === '' ? undefined : Number(value)));
    const foot = opening?.openFootIndex ?? 0;
    // A function of 0 counts as not named, too. Then the last one opened is taken, and failing
    // that the grouped one.
    const wanted = named || (node.m_lastFunc > 0 ? node.m_lastFunc : ActivityPanelId.grouped);
    const isTab = TAB_FUNCTIONS.includes(wanted);
    // The place in one function's row says nothing of another's.
    const remembered = named === node.m_lastFunc ? node.m_lastIndex : 0;
    // A function that is one of the tabs opens the grouped one, and its tab is passed on below.
    // This has to follow the reads of m_lastFunc above, which need the former value, and precede
    // isGrouped, which reads m_curFunc.
    node.m_curFunc = node.m_lastFunc = isTab ? ActivityPanelId.grouped : wanted;
    this.widgets.bottomRoom = this.isGrouped ? FOOT_TABS_HEIGHT : 0;
    const isGodHeart = wanted === ActivityPanelId.godHeart;
    this.widgets.titleY = isGodHeart ? 0 : TITLE_Y;
    this.ui.icons.visible = !isGodHeart;
    // A named index wins, even 0; then a foot index above 0; then the remembered place. If nothing
    // stands there, the call below falls back to 0.
    const index = namedIndex ?? (foot > 0 ? foot : remembered);
    this._setCommon(
      isTab ? node.getActTapIndex(wanted) : (namedTab ?? -1),
      node.CurActivies[index] ? index : 0,
    );
  }

  /** With the foot tab -1, the activity at the index decides the tab. */
  private _setCommon(tab: number, index: number): void {
    const asked: ActivityInfo | undefined = this.node.CurActivies[index];
    // A tab given outright starts at its first activity, whatever the index. Otherwise the asked
    // activity is looked up in the filtered row, because index counts in CurActivies and place in
    // m_actTitles. With four activities on tabs 1, 1, 2, 2, index 3 selects tab 2 and place 1.
    const isByActivity = !this.isGrouped || tab === -1;
    if (this.isGrouped) {
      const wanted = tab === -1 && asked ? tabOf(asked) : tab;
      // An activity that belongs to none of the tabs leads to the first one, while an unknown tab
      // given outright leaves the selection as it was.
      this.m_select = DOWNS.find(down => down.index === wanted) ?? (tab === -1 ? DOWNS[0] : this.m_select);
    }
    this._setTitlesData();
    const place = isByActivity && asked ? Math.max(this.m_actTitles.indexOf(asked), 0) : 0;
    this.choose(this.m_actTitles[place]);
    this.ui.icons.scrollTo(place > LAST_IN_VIEW ? place : 0);
    this._setCommonTitle();
  }

  private _setTitlesData(): void {
    this.m_actTitles = this.node.CurActivies.filter(
      one => !this.isGrouped || tabOf(one) === this.m_select.index,
    );
  }

  private _setCommonTitle(): void {
    const functions = q_funcopen_ProtoManger.Instance;
    // The tab's own function is asked first and the grouped one second; the first with a title
    // names the frame. If neither has one, the frame's title is not touched.
    const ids = this.isGrouped
      ? [TAB_FUNCTIONS[this.m_select.index - 1], this.node.m_curFunc]
      : [this.node.m_curFunc];
    const title = ids.map(id => functions.getTitleDates(id)).find(one => one.title);
    if (title) neighbours.frame?.setTitleByFuncKey(title);
  }

  /**
   * Also called for the activity already chosen, to redraw it. The node must learn the index
   * first, since both drawing calls below read the current activity from it.
   */
  private choose(activity: ActivityInfo | undefined): void {
    const { node } = this;
    const index = node.CurActivies.findLastIndex(one => one.activityId === activity?.activityId);
    node.SetCurIndex(index);
    node.m_lastIndex = index;
    // If the caller passed an opening, this is that same object, so the caller's copy changes with
    // the choice.
    if (this.opening) this.opening.args = [node.m_curFunc, index];
    this.drawRows();
    this.RefreshActivityData();
    // The server hears only of a change of activity, the closing of the old panel before the
    // opening of the new. A tap on the chosen icon ends here.
    if (this.openId === activity?.activityId) return;
    node.sendCloseActivityPanelMsg(this.openId);
    this.openId = activity?.activityId;
    node.sendOpenActivityPanelMsg(this.openId);
    if (this.openId) node.ReqActivityInfo(this.openId);
  }

  private drawRows(): void {
    const { node, m_actTitles } = this;
    const { icons, foot, tabs } = this.ui;
    const isDue = (one: ActivityInfo | undefined) => node.GetRedPoint(one?.activityId) > 0;
    // The row is padded to six cells: with two activities, cells 2 to 5 are drawn blank and cannot
    // be touched.
    const cells = Array.from({ length: Math.max(m_actTitles.length, LEAST_CELLS) }, (_, i) => i);
    fillList(icons, cells, (cell, i) => {
      const activity = m_actTitles.at(i);
      cell.m_activityid.text = activity?.displayName ?? '';
      cell.m_icon.url = activity?.activityIcon ?? '';
      cell.m_icon.visible = cell.touchable = !!activity;
      cell.m_orangeBtn.visible = !!activity && activity.activityId === node.CurActivityID;
      cell.m_ResPoint.visible = isDue(activity);
      this.click(cell, () => this.choose(activity));
    });
    foot.visible = tabs.visible = this.isGrouped;
    fillList(tabs, DOWNS, (cell, down) => {
      cell.m_icon.url = `${ResPath.sysUrl}${down.icon}.png`;
      cell.m_title.text = getFuncName(TAB_FUNCTIONS[down.index - 1]);
      cell.m_c1.selectedIndex = Number(down === this.m_select);
      // Looks through all activities of the function, not just the visible row, so a tab can show
      // its dot while another is open.
      cell.m_redPoint.visible = node.CurActivies.some(one => tabOf(one) === down.index && isDue(one));
      this.click(cell, () => this._setCommon(down.index, 0));
    });
  }

  /**
   * True once the node no longer knows the activity whose panel was opened; false while none is
   * open.
   */
  private get isOver(): boolean {
    return !!this.openId && !this.node.getActTopInfo(this.openId);
  }

  private onListChange(): void {
    if (this.isOver) endActivity();
    if (this.node.m_curFunc >= 0) this.chooseAgain();
  }

  /** The chosen one stays while it runs. */
  private chooseAgain(): void {
    // The row comes first because the search runs in it. If the chosen activity has gone, the
    // current tab starts again at its first one.
    this._setTitlesData();
    const chosen = this.m_actTitles.find(({ activityId }) => activityId === this.node.CurActivityID);
    if (chosen) this.choose(chosen);
    else this._setCommon(this.m_select.index, 0);
  }

  private OnRefreshEvent(activityId?: bigint, refresh = true): void {
    if (!activityId || !this.isShownOrItsPart(activityId)) return;
    // Messages within one frame add up: false followed by true leaves true, so a full refresh is
    // not lost to a lighter one.
    this.pendingRefresh ||= refresh;
    this.nextFrame(this.rebuild);
  }

  /**
   * Some shown activities are put together from others, so a message about a part must redraw the
   * whole: the merged tasks have their sub-tasks, the seven-day target the activity of each day.
   */
  private isShownOrItsPart(id: bigint): boolean {
    const { node } = this;
    const shown = node.CurActivityID;
    if (!shown || shown === id) return !!shown;
    if (shown === node.TargetTaskMergeId) return node.TargetSubTasks.has(id);
    return (
      shown === node.SevenDTargetID &&
      node.sevendDayKeys.some(day => node.GetSevenDayActivityInfo(day)?.activityId === id)
    );
  }

  /**
   * The flag is cleared before drawing, so a message that arrives meanwhile counts towards the
   * next rebuild.
   */
  private rebuild(): void {
    const refresh = this.pendingRefresh;
    this.pendingRefresh = undefined;
    this.RefreshActivityData(refresh);
  }

  RefreshActivityData(refresh = true): void {
    if (this.isDispose) return;
    const detail = this.node.GetCurActivieInfo();
    if (detail) this.widgets.show(detail, refresh);
    // After a login the old one stays until the new one has come, with what the player has chosen there.
    else if (!this.widgets.shows(this.node.CurActivityID)) this.widgets.clear();
    // Must come after the widgets have changed, since it reads the model type they now show.
    this.showEffect(this.widgets.modelType === LUCKY_CAT.modelType);
  }

  /**
   * Returning early on an unchanged state keeps a redraw from restarting a running effect. The
   * scene is built at the first real change, so a visit without the effect needs none.
   */
  private showEffect(isOn: boolean): void {
    if (isOn === this.m_effectIsShow) return;
    this.m_effectIsShow = isOn;
    this.m_3DScene ??= new UI3DScene(this.View!);
    this.m_3DScene.clearEffect();
    if (isOn) this.m_3DScene.loadEffectAtSprite(LUCKY_CAT.effect, this.ui.icons, LUCKY_CAT.at);
  }
}
