/*
 * Shows a list of functions and activities with the panel of the chosen one. The first fill picks
 * the group and the entry from the link; taps, group changes and server events later choose
 * through load, which drops the old panel and shows an activity in the one shared ActivityPanel or
 * loads the panel class of a function. Classes arrive late, so a counter tells whether they are
 * still wanted. When the chosen entry closes, giveWay moves on to the first of the list.
 */
import { GameConfig } from '../../../core/gameConfig';
import { LoadingManager } from '../../../core/loadingManager';
import { hasTold } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { funcHasOpen, q_funcopen, q_funcopen_ProtoManger } from '../../../data/config/qFuncopenProtoManger';
import { CARD_FUNCTIONS } from '../../../data/nodes/functions/functionLists';
import { GROWTH } from '../../../data/nodes/functions/welfare';
import { H5Console } from '../../../framework/h5Console';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { ResActivitiesInfoMsg } from '../../../protocol/activities';
import { endActivity } from '../../common/activities/activityEnd';
import { ActivityPanel } from '../../common/activities/activityPanel';
import { WelfarePanel } from '../../common/welfarePanel';
import { onTap } from '../../framework/buttonEffects';
import { type Composite, createCommand } from '../../framework/composite';
import { layout } from '../../framework/layout';
import { neighbours } from '../../framework/neighbours';
import { page } from '../../framework/page';
import type { PageArgsVO } from '../../framework/pageArgs';
import { UITypeName } from '../../framework/pages/pageTypes';
import { afterLoad, pages } from '../../framework/registry';
import { confirmDialog } from '../../framework/utils/confirmations';
import { uiState } from '../../framework/utils/uiState';
import { mutilActivity } from '../../packages/mutilActivity';
import { drawEntry, type Entry, type EntryRow, entriesOf, INVESTMENT, welfareRows } from './entries';

/** What to show first. Links hand these over as text. */
export type WelfareArgs = readonly [
  funcId?: number | string,
  group?: number | string,
  activityId?: bigint | string,
];

const View = layout(mutilActivity, 'bg', {
  room: 'm_welfare',
  activityRoom: 'm_activity',
  list: 'm_theActivities',
  strip: 'm_downs',
  area: 'm_type',
});

/**
 * The function id when the opener names none; fill then takes the first entry.
 */
const NONE = -1;
const GIFTS = 1;
const WELFARE = 128;
const GROWTH_TITLE = 1294;
const PRIVILEGES = 197;
/**
 * While ios_pay_enabled is off, showPanel answers these functions with a notice instead of their
 * panel.
 */
const PAID = [...CARD_FUNCTIONS, INVESTMENT];
/**
 * A shorter list is filled up with blank rows: with 4 entries, rows 4 and 5 are drawn without one
 * and ignore taps.
 */
const LEAST_ROWS = 6;
/** So many milliseconds after a login the server has named everything that is open. */
const LOGIN_TIME = 1000;
const Area = { panel: 0, activity: 1 } as const;
const GROUPS = [
  { group: GIFTS, picture: 'hd_class_05' },
  { group: GROWTH, picture: 'hd_class_04' },
];

/** The welfare hub: a list of functions and activities, and below it the panel of the chosen one. */
export class simplewelfare extends page(View) {
  private group = GIFTS;
  private groups = GROUPS;
  private entries: Entry[] = [];
  /** What a link leads to. Right after a login that may be an activity which is still to come. */
  private isWanted: (entry: Entry) => boolean = () => false;
  /**
   * Undefined also while a linked activity is being waited for.
   */
  private selected: Entry | undefined;
  /**
   * The panel of a chosen function. It is undefined while an activity is shown and until the class
   * has been loaded.
   */
  private panel: Composite | undefined;
  /** What the panel was given to show. */
  private handed: unknown;
  /** Counts the choices, so that what arrives late for an earlier one isn't shown. */
  private choice = 0;
  /**
   * One view for all activities, added once and given the details of whichever is chosen.
   */
  private readonly activityPanel = new ActivityPanel();

  override initLogic() {
    const { list, strip, activityRoom } = this.ui;
    activityRoom.add(this.activityPanel.view);
    list.itemRenderer = (index, row) => this.drawRow(this.entries[index], row as EntryRow);
    strip.visible = false;
    strip.itemRenderer = (index, item) => {
      const { group, picture } = this.groups[index];
      item.m_c1.selectedIndex = group === this.group ? 1 : 0;
      item.m_icon.url = ResPath.UIPath + picture + ResPath.FileType[1];
      item.m_redPoint.visible = welfareRows().some(
        row => row.belong === group && services.data.RPData.hasRP(row.funcId),
      );
      this.click(item, () => this.changeGroup(group));
    };
    this.listen(services.data.onFuncOpenChange, () => this.followOpenings());
    this.listen(services.data.onRPDataChange, () => this.followList());
    this.listen('NewActivity_RedPoint', () => this.followList());
    this.listen('NewActivity_AddActivity', () => this.followOpenings());
    this.listen('NewActivity_Refresh', () => this.followActivities());
    this.listen('NewActivity_CloseActivity', () => this.followActivities());
  }

  override onDisplay() {
    // Whether the growth group is on offer is decided at each display, not while the page stays
    // open.
    this.groups = GROUPS.filter(({ group }) => group === GIFTS || services.data.FuncOpenData.hasGrowup());
    this.activityPanel.onDisplay();
  }

  override onResize() {
    super.onResize();
    this.fitPanel();
  }

  override fill(_data?: unknown, opening?: PageArgsVO | null) {
    // A later fill doesn't read the link again. It keeps the choice and refreshes what is shown,
    // and loads only if the choice has closed or its panel isn't there.
    if (!this.isFirstFill) {
      this.buildList();
      if (this.isGone) this.giveWay();
      else if (this.selected?.isActivity) this.showActivity(this.selected);
      else if (this.panel) this.fillPanel(this.panel);
      else this.load(this.selected);
      this.drawTitle();
      return;
    }
    // The arguments are untyped when they arrive, so only an array is accepted. Its values may be
    // text, which is why ids are turned into numbers or compared as strings below.
    const args: WelfareArgs = Array.isArray(opening?.args) ? (opening.args as unknown as WelfareArgs) : [];
    const [wanted = NONE, group = GIFTS, activityId] = args;
    const funcId = Number(wanted);
    const row = welfareRows().find(one => one.funcId === funcId);
    // A function with a row of its own decides the group, whatever the link says. The link's group
    // counts only for a function that has no row.
    this.group = row ? row.belong || GIFTS : Number(group);
    this.buildList();
    if (!this.entries.length) {
      H5Console.error('福利内没有已开启的功能');
      return;
    }
    // If an activity id is given it decides alone, and the function id isn't compared.
    this.isWanted = entry =>
      activityId ? String(entry.activityId) === String(activityId) : entry.funcId === funcId;
    const index = funcId === NONE ? 0 : this.entries.findIndex(this.isWanted);
    const last = this.entries.find(entry => this.isSelected(entry));
    // A missing entry may be an activity that the server hasn't named yet. Then nothing is chosen,
    // and followList loads it when it turns up. Once the activities are known, the former choice
    // takes its place, or else the first entry.
    const mayCome = index < 0 && !hasTold(ResActivitiesInfoMsg);
    this.load(mayCome ? undefined : (this.entries[index] ?? last ?? this.entries[0]));
    this.ui.list.scrollTo(Math.max(index, 0));
    this.drawTitle();
  }

  private drawTitle() {
    const title = this.group === GROWTH ? GROWTH_TITLE : WELFARE;
    neighbours.frame?.setTitleByFuncKey(q_funcopen_ProtoManger.Instance.getTitleDates(title));
  }

  override onRemove() {
    this.activityPanel.onRemove();
  }

  /**
   * The panel is only taken out of the room and stays alive, so that fillPanel can add it again;
   * onDispose destroys it. Raising choice makes a class that is still loading come to nothing.
   */
  override onLeave() {
    this.choice++;
    this.panel?.View?.removeSelf();
    this.activityPanel.clear();
    this.ui.list.numItems = 0;
  }

  override onDispose() {
    this.dropPanel();
  }

  // the list

  private buildList() {
    this.entries = entriesOf(this.group);
    this.ui.strip.numItems = this.groups.length;
    this.drawRows();
  }

  private drawRows() {
    this.ui.list.numItems = Math.max(this.entries.length, LEAST_ROWS);
  }

  private drawRow(entry: Entry | undefined, row: EntryRow) {
    drawEntry(row, entry, !!entry && this.isSelected(entry));
    onTap(row, () => {
      if (!entry) return;
      this.playBtnSound();
      // Loading the chosen entry again would dispose its panel and build it anew.
      if (!this.isSelected(entry)) this.load(entry);
    });
  }

  private isSelected({ funcId, activityId }: Entry): boolean {
    const { selected } = this;
    // Several activities may run under one function.
    return selected?.isActivity ? selected.activityId === activityId : selected?.funcId === funcId;
  }

  /**
   * The first entry of the new group is chosen; if the group is empty, load gets undefined and
   * clears the panel.
   */
  private changeGroup(group: number) {
    if (group === this.group) return;
    this.group = group;
    this.buildList();
    this.load(this.entries[0]);
  }

  /** A login closes entries for a moment. With them the row comes back to its place. */
  private followList() {
    const { scrollPane } = this.ui.list;
    // Compared before buildList replaces the entries: if 9 are drawn and only 7 are left, the
    // scroll position is kept.
    if (entriesOf(this.group).length < this.entries.length) scrollPane.keep(scrollPane.posX, scrollPane.posY);
    this.buildList();
    // Only while nothing is chosen, so that a linked entry which comes late doesn't push aside
    // what the player has picked since.
    const wanted = !this.selected && this.entries.find(this.isWanted);
    if (wanted) this.load(wanted);
  }

  private followOpenings() {
    this.followList();
    // The check is made again inside giveWay when the time is over, so an entry that closed and
    // came back in between stays chosen.
    if (this.isGone) this.later(LOGIN_TIME, this.giveWay);
  }

  private followActivities() {
    this.followList();
    // Draws from the node without asking the server; showActivity would send a request whose
    // answer is again such a change.
    if (this.isGone) this.later(LOGIN_TIME, this.giveWay);
    else if (this.selected?.isActivity) this.refreshActivity(this.selected);
  }

  /** Whether what is chosen has closed, or hasn't come. It may at once: a login closes everything for a moment. */
  private get isGone(): boolean {
    const { selected } = this;
    // With nothing chosen, the wait for a linked activity ends once the server has told the
    // activities.
    if (!selected) return hasTold(ResActivitiesInfoMsg);
    // The investment isn't judged by its function being open, so it doesn't give way here.
    if (selected.funcId === INVESTMENT) return false;
    if (selected.isActivity) return !this.entries.some(entry => entry.activityId === selected.activityId);
    return !funcHasOpen(selected.funcId);
  }

  private giveWay() {
    if (!this.isGone) return;
    if (this.selected?.isActivity) endActivity();
    this.load(this.entries[0]);
  }

  // what is chosen

  private load(entry: Entry | undefined) {
    // This must come first: it raises choice, and showPanel then remembers the new number for its
    // own class. The rows are drawn last, when selected already names the entry to mark.
    this.dropPanel();
    this.sendUIMsg(UIMsgType.background, '', { ignoreAnim: true });
    this.selected = entry;
    if (entry?.isActivity) this.showActivity(entry);
    else if (entry) this.showPanel(entry.funcId);
    this.drawRows();
  }

  private showActivity(entry: Entry) {
    this.ui.area.selectedIndex = Area.activity;
    this.refreshActivity(entry);
    // Its answer is drawn as any change.
    services.data.ActivityNode.ReqActivityInfo(entry.activityId);
  }

  private refreshActivity({ activityId, funcId }: Entry) {
    // The details may be missing until the request of showActivity is answered.
    const detail = services.data.ActivityNode.GetActivityInfoByID(activityId);
    if (detail) this.activityPanel.refreshActivityData(detail, funcId);
  }

  private showPanel(funcId: number) {
    this.ui.area.selectedIndex = Area.panel;
    if (funcId === PRIVILEGES) services.data.RPData.clientSetRP(PRIVILEGES, 0, WELFARE);
    if (!GameConfig.ios_pay_enabled && PAID.includes(funcId)) {
      confirmDialog(uiState.canNotChargeTip);
      return;
    }
    const row = q_funcopen.get(funcId);
    if (!row) return;
    const { q_ui_type: type, q_page_foot } = row;
    // Remembered before loading starts. If another entry is chosen or the page is left meanwhile,
    // the numbers differ and place builds nothing.
    const { choice } = this;
    const place = (Panel: (new () => Composite) | undefined) => {
      if (!Panel) H5Console.error(`function ${funcId} has no welfare panel ${type}`);
      if (!Panel || choice !== this.choice) return;
      this.panel = createCommand(Panel);
      if (this.panel instanceof WelfarePanel) this.panel.isInHub = true;
      this.fitPanel();
      // Gift packages are given the row's q_page_foot, other panels their function id. The value
      // is kept because a later fill hands it over again.
      this.handed = type === PageUIType.giftPackage ? q_page_foot : funcId;
      this.fillPanel(this.panel);
    };
    LoadingManager.Instance.onLoadPegeUI(UITypeName.uiPackNameList[type], () =>
      afterLoad(pages.load(type), `welfare panel ${type}`, place),
    );
  }

  /**
   * The view is added the first time and again after onLeave has removed it; the display runs at
   * each call.
   */
  private fillPanel(panel: Composite) {
    if (!panel.hasParent) this.ui.room.add(panel.View!);
    panel.performDisplay(this.handed);
  }

  private fitPanel() {
    this.panel?.View?.setSize(this.ui.room.width, this.ui.room.height);
  }

  private dropPanel() {
    // Also calls off a panel whose class is still loading, so none is built after the page is
    // disposed.
    this.choice++;
    this.panel?.dispose();
    this.panel = undefined;
    this.activityPanel.clear();
  }
}
