/*
 * Gives one object through which the battle royale's tables and some of its rules are read. Single
 * rows come straight from the tables, while areas, adornments and guide groups go through maps
 * derived from them. Choosing the next guide relies on the order in which the guide steps were
 * sorted before grouping.
 */
import { groupBy } from '../table';
import * as rules from './rules';
import * as tables from './tables';

const adornsByBlock = tables.q_battleroyal_blockadorn.derive(all => groupBy(all, adorn => adorn.q_block_id));
/**
 * Keyed by the area's own id, 1 to 4, not by the setting 201 to 204 that holds its rectangle.
 */
const areaRange = tables.q_battleroyale_main.derive(
  () => new Map(rules.areas().map(area => [area.id, area])),
);
/** The groups in rising order, and so are the steps of each. */
const guideGroups = tables.q_battleroyal_guide.derive(all =>
  groupBy(
    all.toSorted((a, b) => a.q_groupId - b.q_groupId || a.q_id - b.q_id),
    step => step.q_groupId,
  ),
);

/** The tables of the battle royale. */
export class BattleRoyaleProtoMgr {
  static readonly Instance = new BattleRoyaleProtoMgr();

  readonly stages = tables.q_battleroyale_stage;
  /**
   * From here on each field holds a bare function. A call through the manager passes the manager
   * as `this`, so the function must not need its table there.
   */
  readonly getMain = tables.q_battleroyale_main.get;
  readonly getStage = tables.q_battleroyale_stage.get;
  readonly getMap = tables.q_battleroyale_map.get;
  readonly getGrid = tables.q_battleroyale_grid.get;
  readonly getMine = tables.q_battleroyale_mine.get;
  readonly getBuffEnemies = tables.q_battleroyale_buff_enemies.get;
  readonly getBuff = tables.q_battleroyale_buffs.get;
  readonly getMyCastlaTransfer = tables.q_battleroyal_transfer.get;
  readonly getWarming = tables.q_battleroyal_warning.get;
  readonly getAdornInfo = tables.q_battleroyal_adornlist.get;
  readonly getTask = tables.q_battleroyal_task.get;
  readonly getMainOfNumberArray = rules.settingNumbers;
  readonly getMineByLv = rules.getMineByLv;
  readonly canFightCastle = rules.canFightCastle;
  readonly canFightTarget = rules.canFightTarget;

  get areaRange(): ReadonlyMap<number, rules.BattleRoyaleArea> {
    return areaRange();
  }

  /**
   * A missing row gives 0. A list such as "3,4" gives NaN, so lists go through
   * `getMainOfNumberArray`.
   */
  getMainOfNumber(id: number): number {
    return Number(this.getMain(id)?.q_value ?? 0);
  }

  getMapBlockDict() {
    return tables.q_battleroyal_mapblock;
  }

  getBlockAdorns(block: number) {
    return adornsByBlock().get(block) ?? [];
  }

  getFlowsheets() {
    return tables.q_battleroyal_flowsheet.values().toSorted((a, b) => a.q_id - b.q_id);
  }

  getGuides(): readonly tables.GuideRow[] {
    return tables.q_battleroyal_guide.values();
  }

  getGroupGuides(group: number): readonly tables.GuideRow[] {
    return guideGroups().get(group) ?? [];
  }

  /** 0 when all are done. The lessons of tasks can be had again and again, so they don't count. */
  getNextGroupId(done: readonly number[]): number {
    const isNext = (group: number, [first]: readonly tables.GuideRow[]) =>
      first.q_type !== tables.TASK_LESSON && !done.includes(group);
    // With groups 1, 2 and 3, where 1 is done and 2 begins with a task lesson, this gives 3.
    return [...guideGroups()].find(([group, steps]) => isNext(group, steps))?.[0] ?? 0;
  }

  getTaskGuides(guide: number): readonly tables.GuideRow[] {
    return this.getGroupGuides(guide);
  }
}
