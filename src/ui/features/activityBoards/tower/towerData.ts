/*
 * Holds the state of the tower activity and answers questions about costs, free builds and rank
 * rewards. `setActivity` decodes the widgets and missions: the state widget first, then the build
 * missions, which complete the list of held materials. Once its fields are set, it sends the
 * update message with the object itself. Rank entries come separately through `setRankData` and
 * `setMyRankData`, which need the reward bands to be read before.
 */
import type { CostInfo } from '../../../../data/config/gods/costs';
import { RewardType } from '../../../../data/nodes/activities/activityKinds';
import {
  type ActItem,
  ActSimProbability,
  getBodyMissions,
  parseItem,
  parseItems,
} from '../../../../data/nodes/activities/activityRecords';
import { type ActButtonInfo, getActButtonInfo } from '../../../../data/nodes/activities/buttonInfo';
import { textAt, widgetAt } from '../../../../data/nodes/activities/widgetParams';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import { GetNumArray } from '../../../../framework/utils/text';
import type { ActivityMissionInfo, WidgetInfo } from '../../../../protocol/activities';
import type { CrossRankUnitInfo } from '../../../../protocol/rankings';
import { TowerRankMission, TowerTask } from '../missions';
import { RankEntry as TowerRank } from '../rankings/rankRow';

const Own = { time: 1, numbers: 6, state: 1006 } as const;
/** The widgets of the three dialog buttons: server tasks, ranking, own tasks. */
const ICON_WIDGETS = [
  { bg: 9, icon: 10, title: 13 },
  { bg: undefined, icon: 11, title: 14 },
  { bg: 7, icon: 8, title: 12 },
] as const;
const Build = { rewards: 0, price: 1, button: 2, firstText: 3, secondText: 4 } as const;
/**
 * Model types by which `getBodyMissions` picks the missions of the activity.
 */
const Mission = { build: 2095, task: 2096, serverTask: 2097, band: 2098 } as const;

/** The place of the player's builds among the parameters of the widget `widgetId`. */
export const BUILD_COUNT_PARAM = 4;
export const TowerIcon = { serverTasks: 0, ranking: 1, tasks: 2 } as const;
/** The language keys that stand in for missing titles. */
export const ICON_TITLES = ['110307', '212002', '212001'] as const;

/** What the server says of the tower. */
export class TowerData {
  static readonly UPDATE_TOWERDATA_MSG = 'UPDATE_TOWERDATA_MSG';

  activityID = 0n;
  time?: WidgetInfo;
  freeBuildCount = 0;
  roundTotal = 0;
  /** From so many of every material on, one press uses them all. */
  oneKeyNum = 0;
  /**
   * The state widget's id, by which the panel recognises changes of the build count.
   */
  widgetId = 0;
  /** The ranking keys of the floors, and of the builders. */
  buildType = '';
  rankType = '';
  totalBuildCount = 0;
  buildCount = 0;
  hasItems: ActItem[] = [];
  round = 0;
  /** By `TowerIcon`. */
  icons: readonly { bg: string; icon: string; title: string }[] = [];
  rewardList: readonly ActSimProbability[] = [];
  buildConsume: readonly ActItem[] = [];
  buildButton?: ActButtonInfo;
  desc1?: WidgetInfo;
  desc2?: WidgetInfo;
  tasks: readonly TowerTask[] = [];
  serverTasks: readonly TowerTask[] = [];
  rankMissions: readonly TowerRankMission[] = [];
  myRank?: TowerRank;
  ranks: readonly TowerRank[] = [];

  setActivity(activityId: bigint, widgets: readonly WidgetInfo[]): void {
    const missions = (modelType: number) => getBodyMissions(activityId, modelType);
    // The ranking button has no background index, which yields an empty text.
    const text = (ctrlIndex?: number) => (ctrlIndex ? textAt(widgets, ctrlIndex) : '');
    this.activityID = activityId;
    this.icons = ICON_WIDGETS.map(({ bg, icon, title }) => ({
      bg: text(bg),
      icon: text(icon),
      title: text(title),
    }));
    this.time = widgetAt(widgets, Own.time);
    // Numbers that the text does not supply become 0.
    [this.freeBuildCount = 0, this.roundTotal = 0, this.oneKeyNum = 0] = GetNumArray(text(Own.numbers));
    const state = widgetAt(widgets, Own.state);
    // Without this widget the former state stays.
    if (state) this.readState(state);
    for (const mission of missions(Mission.build)) this.readBuild(mission);
    this.tasks = missions(Mission.task).map(mission => new TowerTask(mission));
    this.serverTasks = missions(Mission.serverTask).map(mission => new TowerTask(mission));
    this.rankMissions = missions(Mission.band).map(mission => new TowerRankMission(mission));
    MsgDispatcher.Instance.sendEvent(TowerData.UPDATE_TOWERDATA_MSG, this);
  }

  /** How many floors one press builds. */
  get attachParam(): number {
    if (this.isFree) return 1;
    // With a threshold of 10, holding 12 and 15 gives 12, while 12 and 8 gives 1. An empty list
    // makes the minimum Infinity, hence the length check; a least of 0 is raised to 1.
    const least = Math.min(...this.hasItems.map(({ num }) => Number(num)));
    return this.hasItems.length && least >= this.oneKeyNum ? Math.max(least, 1) : 1;
  }

  getItemNum(itemModelId: number): number {
    return Number(this.hasItems.find(item => item.itemModelId === itemModelId)?.num ?? 0);
  }

  /** Whether the next floor takes no materials. */
  get isFree(): boolean {
    return this.buildCount < this.freeBuildCount;
  }

  /** The materials that he has too little of for the next floor. */
  get missing(): CostInfo[] {
    if (this.isFree) return [];
    // The `num` returned is the full price, not the shortfall: a price of 5 with 3 held gives 5.
    return this.buildConsume
      .filter(({ itemModelId, num }) => this.getItemNum(itemModelId) < num)
      .map(({ itemModelId, num }) => ({ id: itemModelId, num: Number(num) }));
  }

  getRankMission(rank: number): TowerRankMission | undefined {
    return this.rankMissions.find(band => band.covers(rank));
  }

  getRankRewards(rank: number): readonly ActItem[] {
    return this.getRankMission(rank)?.rewards ?? [];
  }

  /** Units outside every band are left out. */
  setRankData(units: readonly CrossRankUnitInfo[]): void {
    // An empty array adds nothing to the result, which is how a unit without a band drops out.
    this.ranks = units.flatMap(unit => this.rankOf(unit) ?? []);
  }

  setMyRankData(unit: CrossRankUnitInfo | undefined): void {
    this.myRank = unit && this.rankOf(unit);
  }

  getRankInfo(rank: number): TowerRank | undefined {
    // Searched by rank, not by place, because units left out make the two differ.
    return this.ranks.find(one => one.rank === rank);
  }

  private rankOf(unit: CrossRankUnitInfo): TowerRank | undefined {
    const band = this.getRankMission(unit.rank);
    return band && new TowerRank(unit, band.rewards);
  }

  private readState({ widgetId, params }: WidgetInfo): void {
    // Places count from 0 and the first is skipped, so the player's builds are at 4, in step with
    // `BUILD_COUNT_PARAM`.
    const [, buildType = '', rankType = '', total, built, held = '', round] = params;
    Object.assign(this, { widgetId, buildType, rankType });
    // A missing or unreadable number becomes 0.
    [this.totalBuildCount, this.buildCount, this.round] = [total, built, round].map(
      count => Number(count) || 0,
    );
    this.hasItems = parseItems(held.split(';').filter(Boolean));
  }

  private readBuild(mission: ActivityMissionInfo): void {
    for (const widget of mission.widgets) {
      const { ctrlIndex, params } = widget;
      if (ctrlIndex === Build.rewards) this.rewardList = params.map(text => new ActSimProbability(text));
      else if (ctrlIndex === Build.price) this.buildConsume = parseItems(params);
      else if (ctrlIndex === Build.button) this.buildButton = getActButtonInfo(mission, widget);
      else if (ctrlIndex === Build.firstText) this.desc1 = widget;
      else if (ctrlIndex === Build.secondText) this.desc2 = widget;
    }
    // Runs after the loop, when the price is known wherever it stood among the widgets. The
    // entries with 0 matter to `attachParam`: with 12 of one material and none of another the
    // least is 0, so a press builds one floor; without the entry the least would be 12.
    for (const { itemModelId } of this.buildConsume) {
      if (!this.hasItems.some(item => item.itemModelId === itemModelId))
        this.hasItems.push(parseItem(`${RewardType.item},${itemModelId},0`));
    }
  }
}
