/*
 * Picks the rows of the inner activity tables that hold for a given version and week or month, and
 * reads a few numbers out of the settings. The week activities share `ofWeek`, which narrows a
 * table to one round before the day, page or draw count is matched; the month tables go through
 * `ofMonth`. Callers reach it all through one shared instance and pass version, week and day on
 * every call. Only the titles of the week target are stored, and they must be loaded before they
 * are read.
 */
import { GetNumArray } from '../../../framework/utils/text';
import { groupBy } from '../table';
import * as tables from './innerActivityTables';

/** The rows of `q_inner_activity_cfg`. */
export const InnerSetting = {
  maxDay: 2,
  spurtCost: 4,
  passionCost: 5,
  bountyMax: 6,
  targetTitles: 7,
} as const;

/**
 * Pages are numbered on from day to day: 1 to 3 belong to day 1, 4 to 6 to day 2.
 */
const PAGES_A_DAY = 3;

type Rows<R> = { values(): readonly R[] };

/**
 * A missing row reads as an empty text, so callers need no check of their own.
 */
const setting = (id: number): string => tables.q_inner_activity_cfg.get(id)?.q_param ?? '';
const byId = (a: { q_id: number }, b: { q_id: number }) => a.q_id - b.q_id;

/** The tables of one inner activity. The server says which version and which week of them hold. */
abstract class InnerActivityCfgBase {
  /**
   * Both ends count: "1,4" holds for 1 and for 4, but not for 5. With fewer than two numbers `to`
   * is undefined and nothing matches.
   */
  isOnRange(range: string, value: number, flag = 0): boolean {
    const [from, to] = GetNumArray(range);
    return flag === 0 && from <= value && value <= to;
  }

  protected ofWeek<R extends { q_version: number; q_week: string }>(
    rows: Rows<R>,
    version: number,
    week: number,
  ): R[] {
    // `filter` makes a new array, so callers may sort the result in place without disturbing the
    // order of the table.
    return rows.values().filter(row => row.q_version === version && this.isOnRange(row.q_week, week));
  }
}

export interface TargetTitle {
  page: number;
  title: string;
}

class SevenDayTargetCfg extends InnerActivityCfgBase {
  readonly SDTargetTitle = new Map<number, TargetTitle>();

  /**
   * Must run before `getTitle`, which finds nothing until then. The setting reads
   * "page,title;page,title"; empty entries are dropped, and a page named twice keeps its later
   * title.
   */
  setSDTargetTitle(): void {
    for (const entry of setting(InnerSetting.targetTitles).split(';').filter(Boolean)) {
      const [page, title = ''] = entry.split(',');
      this.SDTargetTitle.set(Number(page), { page: Number(page), title });
    }
  }

  getTitle(day: number): TargetTitle[] {
    // Page 5 gives ceil(5 / 3) = 2, so it is listed on day 2.
    return [...this.SDTargetTitle.values()]
      .filter(({ page }) => Math.ceil(page / PAGES_A_DAY) === day)
      .sort((a, b) => a.page - b.page);
  }

  get_q_inneract_seven_target(version: number, week: number, day: number, page: number) {
    return this.ofDay(version, week, day).filter(row => row.q_page === page);
  }

  /**
   * One task that has opened is enough. A day without rows stays closed.
   */
  isOpenDay(version: number, week: number, day: number, nowDay: number): boolean {
    return this.ofDay(version, week, day).some(row => nowDay >= row.q_open_day);
  }

  get_q_inneract_seven_target_reach(version: number, week: number) {
    return this.ofWeek(tables.q_inneract_seven_target_reach, version, week).sort(
      (a, b) => a.q_target_values - b.q_target_values,
    );
  }

  private ofDay(version: number, week: number, day: number) {
    return this.ofWeek(tables.q_inneract_seven_target, version, week).filter(row => row.q_day === day);
  }
}

class SevenDaySpurtCfg extends InnerActivityCfgBase {
  getWeekSprintLogin(version: number, week: number, day: number) {
    return this.ofWeek(tables.q_inneract_week_sprint_login, version, week).filter(
      row => row.q_open_day === day,
    );
  }

  getWeekSprintDraw(version: number, week: number) {
    return this.ofWeek(tables.q_inneract_week_sprint_draw, version, week).sort(
      (a, b) => a.q_floor - b.q_floor,
    );
  }

  /** By day. */
  getWeekSprintTasks(version: number, week: number) {
    return groupBy(this.ofWeek(tables.q_inneract_week_sprint, version, week), row => row.q_day);
  }

  /** The day's first task decides. */
  isOpenDay(version: number, week: number, day: number, nowDay: number): boolean {
    // A day without tasks has no group, so it counts as closed.
    const first = this.getWeekSprintTasks(version, week).get(day)?.[0];
    return !!first && nowDay >= first.q_open_day;
  }
}

class SevenDayRewardCfg extends InnerActivityCfgBase {
  getTasks(version: number, week: number, day: number) {
    return this.ofWeek(tables.q_inneract_seven_bounty, version, week)
      .filter(row => row.q_open_day === day)
      .sort(byId);
  }

  /** Each is "item,count". */
  getFinishRewards(version: number, week: number, day: number): string[] {
    const box = this.ofWeek(tables.q_inneract_seven_bounty_reach, version, week).find(
      row => row.q_day === day,
    );
    return box?.q_reward.split(';') ?? [];
  }
}

class SevenDayPassionCfg extends InnerActivityCfgBase {
  /** How many draws a cycle has. */
  get rewardCount(): number {
    // The highest draw number over all versions and weeks. The leading 0 keeps an empty table from
    // giving -Infinity.
    return Math.max(0, ...tables.q_inneract_week_fervour_draw.values().map(row => row.q_draw_cnt));
  }

  /** The second number is what a draw costs. */
  get cost_passion(): number[] {
    return GetNumArray(setting(InnerSetting.passionCost));
  }

  get_q_inneract_week_fervour(version: number, week: number, day: number) {
    return this.ofWeek(tables.q_inneract_week_fervour, version, week).filter(row => row.q_day === day);
  }

  isOpenDay(version: number, week: number, day: number, nowDay: number): boolean {
    return this.get_q_inneract_week_fervour(version, week, day).some(row => nowDay >= row.q_open_day);
  }

  get_q_inneract_week_fervour_draw(version: number, week: number, count: number) {
    return this.ofWeek(tables.q_inneract_week_fervour_draw, version, week).filter(
      row => row.q_draw_cnt === count,
    );
  }
}

class EveryWeekPackCfg extends InnerActivityCfgBase {
  readonly getEveryWeekPackCfg = tables.q_inneract_week_gift_pack.get;

  getEveryWeekPackReward(itemId: number) {
    // The list is split into numbers before the search, so item 12 is not found inside 112. The
    // first row that names the item wins.
    return tables.q_weekgift_link.values().find(row => GetNumArray(row.q_item_id).includes(itemId));
  }

  isEveryWeekPack(itemIds: readonly number[]): boolean {
    return itemIds.some(id => this.getEveryWeekPackReward(id));
  }
}

/**
 * Takes the table first and returns the lookup, so each field below is a ready function of version
 * and month. A month must match exactly, unlike a week, which falls into a range.
 */
const ofMonth =
  <R extends { q_id: number; q_version: number; q_month: number }>(rows: Rows<R>) =>
  (version: number, month: number): R[] =>
    rows
      .values()
      .filter(row => row.q_version === version && row.q_month === month)
      .sort(byId);

class MonthlyTargetCfg extends InnerActivityCfgBase {
  readonly getMonthCfg = tables.q_month_act_cfg.get;
  readonly getMonthActDayTasks = ofMonth(tables.q_month_act_day);
  readonly getMonthActMonthTasks = ofMonth(tables.q_month_act_month);
  readonly getMonthActBoxes = ofMonth(tables.q_month_act_reach);
}

class GloryMonthCardCfg extends InnerActivityCfgBase {
  readonly getEveryWeekPackCfg = tables.q_inner_month_card_recharge.get;

  getItems(count: number) {
    return tables.q_inner_month_card_reward.values().filter(row => row.q_recharge_cnt === count);
  }
}

/** The rules of the activities whose form is fixed. */
export class InnerActivityProtoMgr {
  /**
   * Built while the module loads, so the classes it creates must be declared above it.
   */
  static readonly Instance = new InnerActivityProtoMgr();

  readonly getInnerMain = tables.q_inner_activity_cfg.get;
  readonly sevenDayTarget = new SevenDayTargetCfg();
  readonly sevenDaySpurt = new SevenDaySpurtCfg();
  readonly sevenDayReward = new SevenDayRewardCfg();
  readonly sevenDayPassion = new SevenDayPassionCfg();
  readonly everyWeekPack = new EveryWeekPackCfg();
  readonly monthlyTarget = new MonthlyTargetCfg();
  readonly gloryMonthCard = new GloryMonthCardCfg();

  get maxDay(): number {
    return Number(setting(InnerSetting.maxDay));
  }

  get bountyMax(): number {
    // The second number of the setting, or 0 when there is none.
    return GetNumArray(setting(InnerSetting.bountyMax))[1] ?? 0;
  }
}
