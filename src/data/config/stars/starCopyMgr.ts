/*
 * Declares the tables of the star maze and answers questions about them: entries and tickets,
 * stages and their nodes, events and monster levels. Settings are number lists in
 * `q_stars_maze_cfg`, picked by `MazeSetting`. Events are sorted by ranges of their type, and the
 * kinds in `Stuff` reach their event through a type of their own. `StarCopyMgr` keeps no results,
 * so its answers come from the tables at each call.
 */
import { GetNumArray } from '../../../framework/utils/text';
import { type Id, loc, num, type Row, table, txt } from '../table';

export const q_stars_maze_cfg = table('q_stars_maze_cfg', { q_id: num, q_param: txt });
export const q_stars_maze_main = table('q_stars_maze_main', {
  q_id: num,
  q_name: loc,
  q_pic: txt,
  q_bg: txt,
  /** Weekly periods, as `inOpenTimeZone` reads them. */
  q_open_time: txt,
});
export const q_stars_maze_stage = table('q_stars_maze_stage', {
  q_id: num,
  /** Its number inside its maze. */
  q_stage: num,
  q_stage_name: loc,
  q_next_stage: num,
  q_boss_stage: num,
  q_stage_icon: txt,
  q_rule: num,
  /** The levels at which its monsters fight, and those that are shown. */
  q_normal_mon_lv: num,
  q_elit_mon_lv: num,
  q_boss_lv: num,
  q_normal_mon_lv_show: num,
  q_elit_mon_lv_show: num,
  q_boss_lv_show: num,
});
export const q_stars_maze_node = table('q_stars_maze_node', {
  q_id: num,
  q_fb: num,
  q_stage: num,
  /** "x,y" */
  q_pos: txt,
  /** "node,node" */
  q_connect: txt,
});
export const q_stars_maze_event = table('q_stars_maze_event', {
  q_id: num,
  q_type: num,
  q_sort: num,
  q_name: loc,
  q_desc: loc,
  /** The group of a monster, and the monster whose model stands for a boss. */
  q_param: txt,
  q_param2: txt,
  q_icon: txt,
  q_itemicon: txt,
  /** What a negative state does to the player's gods: "attribute,amount;..." */
  q_attrs: txt,
});
export const q_stars_maze_difficulty = table('q_stars_maze_difficulty', {
  q_id: num,
  q_fb: num,
  q_difficulty: num,
  q_reward_show: txt,
});
/** The elements and jobs that a stage forbids. */
export const q_stars_maze_rule = table('q_stars_maze_rule', { q_id: num, q_troops: txt, q_jobs: txt });
export const q_stars_maze_pass = table('q_stars_maze_pass', { q_id: num, q_desc: loc });
export const q_stars_maze_buff = table('q_stars_maze_buff', {
  q_id: num,
  q_icon: txt,
  q_textID: num,
  q_attrs: txt,
});

export type MazeStage = Row<typeof q_stars_maze_stage>;
export type MazeNode = Row<typeof q_stars_maze_node>;
export type MazeEvent = Row<typeof q_stars_maze_event>;
export type MazeBuff = Row<typeof q_stars_maze_buff>;
export type MazeDifficulty = Row<typeof q_stars_maze_difficulty>;

/**
 * Types 2 to 6 lie in the range of `isMon`, and 100 opens that of `isBox`.
 */
export const EventType = {
  unseenMonster: 2,
  blocker: 3,
  boxMonster: 4,
  elite: 5,
  boss: 6,
  box: 100,
} as const;
export const Stuff = { health: 1, anger: 2 } as const;
/** The last two are lists, whose last number repeats: by tickets bought, and by VIP level. */
export const MazeSetting = { freeEntries: 1, ticketPrices: 2, ticketsForSale: 3 } as const;

/**
 * From a kind of stuff to its event type. Both types must stay within the range of `isStuff`.
 */
const STUFF_EVENTS: Readonly<Record<number, number | undefined>> = {
  [Stuff.health]: 10000,
  [Stuff.anger]: 10001,
};
/**
 * Both bounds belong to the range: 99 is still a monster and 100 already a box.
 */
const between = (low: number, high: number) => (type: number) => type >= low && type <= high;
const setting = (id: number) => GetNumArray(q_stars_maze_cfg.find(id)?.q_param);

/** The tables of the star maze. */
export class StarCopyMgr {
  static readonly Instance = new StarCopyMgr();

  /**
   * A second name for the same function. It isn't bound, so it works when passed around alone only
   * as long as `get_nodes` makes no use of `this`.
   */
  readonly getStargazeNodes = this.get_nodes;

  readonly isMon = between(1, 99);
  readonly isBox = between(100, 199);
  readonly isStone = between(200, 299);
  readonly isBuff = between(300, 399);
  readonly isStuff = between(10000, 10001);

  get mainKeys(): number[] {
    // Compared as numbers, since a plain sort would put 10 before 2.
    return q_stars_maze_main.keys().toSorted((a, b) => a - b);
  }

  get freeCnt(): number {
    return setting(MazeSetting.freeEntries)[0] ?? 0;
  }

  get ticketCost(): number[] {
    return setting(MazeSetting.ticketPrices);
  }

  ticketPrice(bought: number): number {
    // The count already bought is the index of the next price. With prices 10, 20, 30 the first
    // ticket costs 10, and from the third on each costs 30. Because of `||` a listed 0 gives the
    // last price too.
    return this.ticketCost[bought] || (this.ticketCost.at(-1) ?? 0);
  }

  ticketsForSale(vipLv: number): number {
    const counts = setting(MazeSetting.ticketsForSale);
    // Unlike the price, a listed 0 counts here: that VIP level gets no tickets. With 0, 2, 4 level
    // 1 gets 2, and level 5 gets 4.
    return counts[vipLv] ?? counts.at(-1) ?? 0;
  }

  get_stars_maze_difficulty(maze: number): MazeDifficulty[] {
    // `values` hands out the list that the table itself keeps. `filter` copies it first, so the
    // sort leaves the table's order alone.
    return q_stars_maze_difficulty
      .values()
      .filter(({ q_fb }) => q_fb === maze)
      .sort((a, b) => a.q_difficulty - b.q_difficulty);
  }

  exType2eventType(kind: number): number {
    // An unknown kind gives type 0, which lies in none of the ranges above.
    return STUFF_EVENTS[kind] ?? 0;
  }

  get_stars_maze_event_by_type(type: number): MazeEvent[] {
    return q_stars_maze_event.values().filter(({ q_type }) => q_type === type);
  }

  get_stars_maze_event_by_ex_type(kind: number): MazeEvent | undefined {
    // When several events share the type, the first in the table's order counts.
    return this.get_stars_maze_event_by_type(this.exType2eventType(kind))[0];
  }

  getIcon(kind: number): string {
    return this.get_stars_maze_event_by_ex_type(kind)?.q_itemicon ?? '';
  }

  get_nodes(maze: number, stageNumber: number): MazeNode[] {
    // Both must match, since a stage number holds only inside its maze.
    return q_stars_maze_node.values().filter(({ q_fb, q_stage }) => q_fb === maze && q_stage === stageNumber);
  }

  /** The level that is shown. */
  getMonsterLv(stageId: Id, type: number): number {
    const stage = q_stars_maze_stage.find(stageId);
    if (!stage) return 0;
    if (type === EventType.elite) return stage.q_elit_mon_lv_show;
    // Whatever is neither elite nor boss, blockers and box monsters included, has the normal
    // level.
    return type === EventType.boss ? stage.q_boss_lv_show : stage.q_normal_mon_lv_show;
  }
}

/** "group,level" of an event's monsters, as they fight on a stage. */
export function monsterTextOf({ q_type, q_param }: MazeEvent, stage: MazeStage): string {
  // Takes the levels of the fight, not those that `getMonsterLv` shows. Group 301 on a stage whose
  // elite level is 45 gives "301,45".
  if (q_type === EventType.elite) return `${q_param},${stage.q_elit_mon_lv}`;
  return `${q_param},${q_type === EventType.boss ? stage.q_boss_lv : stage.q_normal_mon_lv}`;
}
