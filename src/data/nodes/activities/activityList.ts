import { services } from '../../../framework/services';
import { GetNumArray } from '../../../framework/utils/text';
import type { ActivityDetailInfo, ActivityInfo } from '../../../protocol/activities';
import { DataNode } from '../dataNode';
import { ActivityPanelId, ActivityType, SUB_ACTIVITIES, TAB_FUNCTIONS } from './activityKinds';
import { SpecialRedPoint } from './specialRedPoint';
import { isDrawReady } from './widgetParams';

/** The foot tab of the grouped panel under which an activity stands. */
export const tabOf = ({ panelTab }: ActivityInfo): number => Number(panelTab) || 1;

/** Which activities run and where they are shown: the questions that `NewActivityNode` answers. */
export abstract class ActivityList extends DataNode {
  readonly M_MODEL_TYPE_MIN = 10000;
  readonly M_MODEL_TYPE_MAX = 20000;
  /** Until the cash-back page has been opened. */
  notOpenPkg = true;
  /** The panel on screen, the one shown last, and the activity chosen last there; -1 for none. */
  m_curFunc = -1;
  m_lastFunc = -1;
  m_lastIndex = -1;
  readonly m_redPoint = new Map<bigint, number>();

  SevenDTargetID?: bigint;
  TargetTaskMergeId?: bigint;
  ServerTargetTaskMergeId?: bigint;
  homerID?: bigint;
  TargetSubTasks = new Map<bigint, ActivityInfo>();
  ServerTargetSubTasks = new Map<bigint, ActivityInfo>();
  /** The currency of the stage that the server target's page shows, 0 before it has shown one. */
  readonly ServerTargetTask = { moneyType: 0 };

  protected readonly m_activities_dic = new Map<bigint, ActivityInfo>();
  protected readonly m_info_dic = new Map<bigint, ActivityDetailInfo>();
  private m_sevendDay_info_dic = new Map<number, ActivityInfo>();
  private readonly panels = new Map<number, ActivityInfo[]>();
  private curActivityId?: bigint;

  /** Sorts the activities into panels and families, after some have come or gone. */
  protected regroup(): void {
    const all = [...this.m_activities_dic.values()].sort((a, b) => a.sort - b.sort);
    const ofType = (type: string) => all.filter(({ activityType }) => activityType === type);
    const byId = (type: string) => new Map(ofType(type).map(info => [info.activityId, info]));
    this.panels.clear();
    for (const info of all.filter(({ activityType }) => !SUB_ACTIVITIES.includes(activityType))) {
      for (const panel of GetNumArray(info.belongPanel)) {
        this.panels.set(panel, [...(this.panels.get(panel) ?? []), info]);
      }
    }
    this.SevenDTargetID = this.getActivityIdByType(ActivityType.sevenDayTarget);
    this.TargetTaskMergeId = this.getActivityIdByType(ActivityType.targetMerge);
    this.ServerTargetTaskMergeId = this.getActivityIdByType(ActivityType.serverTargetMerge);
    this.homerID = this.getActivityIdByType(ActivityType.homer);
    this.m_sevendDay_info_dic = new Map(ofType(ActivityType.sevenDayTargetDay).map(day => [day.sort, day]));
    this.TargetSubTasks = byId(ActivityType.targetMergeTask);
    this.ServerTargetSubTasks = byId(ActivityType.serverTargetMergeTask);
  }

  // activities

  getActTopInfo(activityId: bigint): ActivityInfo | undefined {
    return this.m_activities_dic.get(activityId);
  }

  /** Nothing before it has been asked for. */
  GetActivityInfoByID(activityId: bigint | undefined): ActivityDetailInfo | undefined {
    return activityId === undefined ? undefined : this.m_info_dic.get(activityId);
  }

  GetActivityInfoes(): ReadonlyMap<bigint, ActivityDetailInfo> {
    return this.m_info_dic;
  }

  getActIdsByType(type: string): readonly bigint[] {
    return [...this.m_activities_dic.values()]
      .filter(one => one.activityType === type)
      .map(one => one.activityId);
  }

  getActivityIdByType(type: string): bigint | undefined {
    return this.getActIdsByType(type)[0];
  }

  _getIdByName(type: string): bigint | undefined {
    return this.getActivityIdByType(type);
  }

  GetActivityInfoByType(type: string): ActivityDetailInfo | undefined {
    return this.GetActivityInfoByID(this.getActivityIdByType(type));
  }

  /** A running activity that names the item among its `popItems`, 0 for none. */
  getWayActivityID(itemId: number): bigint {
    const gives = ({ popItems }: ActivityInfo) => popItems.some(text => GetNumArray(text)[0] === itemId);
    return [...this.m_activities_dic.values()].find(gives)?.activityId ?? 0n;
  }

  isOnSection(modelType: number): boolean {
    return modelType >= this.M_MODEL_TYPE_MIN && modelType < this.M_MODEL_TYPE_MAX;
  }

  // panels

  GetActivities(): ReadonlyMap<number, readonly ActivityInfo[]> {
    return this.panels;
  }

  GetActivitiesByPanel(functionId: number): readonly ActivityInfo[] | undefined {
    return this.panels.get(functionId);
  }

  HasActivityByPanel(functionId: number): boolean {
    return this.panels.has(functionId);
  }

  /** The activity for which an icon of the main page stands. */
  getActTopInfoByKey(functionId: number): ActivityInfo | undefined {
    return this.panels.get(functionId)?.[0];
  }

  /** The function that stands for "more events", 0 for none: the first tab that has some, while its own has none. */
  getActKey(): number {
    return this.isTargetOpen(TAB_FUNCTIONS[1]) ? 0 : (TAB_FUNCTIONS.find(id => this.isTargetOpen(id)) ?? 0);
  }

  isTargetOpen(functionId: number): boolean {
    const tab = this.getActTapIndex(functionId);
    return !!this.panels.get(ActivityPanelId.grouped)?.some(info => tabOf(info) === tab);
  }

  /** -1 for a function that is no tab. */
  getActTapIndex(functionId: number): number {
    return TAB_FUNCTIONS.indexOf(functionId) + 1 || -1;
  }

  /** 0 for a panel without a list; 3 if one of its activities belongs to both others, 2 if to the first; else 1. */
  actIsOpen(panelId: number, first = 0, second = 0): number {
    const owners = this.GetActivitiesByPanel(panelId)?.map(({ belongPanel }) => GetNumArray(belongPanel));
    if (!owners) return 0;
    const ofFirst = first > 0 ? owners.filter(panels => panels.includes(first)) : [];
    if (second > 0 && ofFirst.some(panels => panels.includes(second))) return 3;
    return ofFirst.length ? 2 : 1;
  }

  // what is on screen

  get CurActivies(): readonly ActivityInfo[] {
    return this.panels.get(this.m_curFunc) ?? [];
  }

  /** It stays the same activity when others come and go before it. */
  get CurActivityID(): bigint | undefined {
    return this.CurActivies.find(({ activityId }) => activityId === this.curActivityId)?.activityId;
  }

  SetCurIndex(index: number): void {
    this.curActivityId = this.CurActivies[index]?.activityId;
  }

  GetCurActivieInfo(): ActivityDetailInfo | undefined {
    return this.GetActivityInfoByID(this.CurActivityID);
  }

  // activities that are made of others

  get sevendDayKeys(): number[] {
    return [...this.m_sevendDay_info_dic.keys()];
  }

  GetSevenDayActivityInfo(day: number): ActivityInfo | undefined {
    return this.m_sevendDay_info_dic.get(day);
  }

  getServerTargetRp(subId: bigint): boolean {
    const task = this.ServerTargetSubTasks.get(subId);
    const missions = this.GetActivityInfoByID(this.ServerTargetTaskMergeId)?.missions;
    const mission = task?.lock === 0 && missions?.find(({ index }) => index === task.sort);
    return !!mission && isDrawReady(mission);
  }

  GetRedPoint(activityId: bigint | undefined): number {
    if (!activityId) return 0;
    const total = (this.m_redPoint.get(activityId) ?? 0) + this.furtherRedPoints(activityId);
    const count = total || Number(SpecialRedPoint.Instace.activityDataRp.getActivityIdRp(activityId));
    services.data.RPData.noteAnswer(activityId, count > 0);
    return count;
  }

  private furtherRedPoints(id: bigint): number {
    const sum = (parts: ReadonlyMap<unknown, ActivityInfo>) =>
      [...parts.values()].reduce((all, { activityId }) => all + (this.m_redPoint.get(activityId) ?? 0), 0);
    if (id === this.SevenDTargetID) return sum(this.m_sevendDay_info_dic);
    if (id === this.TargetTaskMergeId) return sum(this.TargetSubTasks);
    if (id === this.ServerTargetTaskMergeId) return sum(this.ServerTargetSubTasks);
    if (this.ServerTargetSubTasks.has(id)) return Number(this.getServerTargetRp(id));
    return Number(this.notOpenPkg && id === this._getIdByName(ActivityType.cashBack));
  }
}
