/*
 * Turns the text columns of the treasure hunt's two tables into numbers and answers questions
 * about each wheel. Settings are found by a name made of the wheel's prefix and the setting,
 * rewards by id or by wheel and player level. Both managers treat a kind without a prefix as
 * unknown, and answer it differently from a known kind that lacks data.
 */
import { numberPairs } from '../../../framework/utils/text';
import { num, type Row, table, textTable, txt } from '../table';

export const HuntKind = { ordinary: 1, senior: 2 } as const;
export const HuntTicket = { ordinary: 1500500110, senior: 1500500120 } as const;

export const q_treasurehunt_cfg = textTable('q_treasurehunt_cfg', { q_id: txt, q_value: txt });

/** What the cells of the wheels may hold. */
export const q_treasurehunt = table('q_treasurehunt', {
  q_id: num,
  q_type: num,
  /** "lowest,highest" */
  q_level: txt,
  /** The cell, from 1. */
  q_location: num,
  /** "x,item,count;x,item,count" */
  q_itemList: txt,
  /** Of 10,000. */
  q_probability: num,
});

export type HuntReward = Omit<Row<typeof q_treasurehunt>, 'q_level' | 'q_itemList'> & {
  q_level: readonly number[];
  q_itemList: readonly (readonly number[])[];
};
/** Its id, the luck that it needs, then item and count of each thing in it. */
export type LuckBox = readonly number[];

type Setting =
  | 'PER_CONSUME'
  | 'CONTINUATION_CONSUME'
  | 'CONTINUATION_TIMES'
  | 'CONTINUATION_CONDITION'
  | 'REFRESH_CONSUME'
  | 'REFRESH_FREE'
  | 'BUY_MAX'
  | 'COST';

/**
 * The start of each wheel's setting names, and also the list of known kinds: a new wheel needs an
 * entry here.
 */
const prefixes: Readonly<Record<number, string>> = {
  [HuntKind.ordinary]: 'ORDINARY',
  [HuntKind.senior]: 'SENIOR',
};
/**
 * Each value becomes a list of number lists. `huntSetting` takes the first of them, while the luck
 * boxes use them all.
 */
const settings = q_treasurehunt_cfg.derive(
  rows => new Map(rows.map(({ q_id, q_value }) => [q_id, numberPairs(q_value)])),
);

/** The numbers of one wheel's setting; none where it isn't set. */
export const huntSetting = (kind: number, name: Setting): readonly number[] =>
  settings().get(`${prefixes[kind]}_${name}`)?.[0] ?? [];

export class TreasureHuntCfgProtoMgr {
  static readonly Instance = new TreasureHuntCfgProtoMgr();

  /**
   * Undefined means an unknown kind; a known wheel without luck boxes gives an empty list.
   */
  getLuckReward(kind: number): readonly LuckBox[] | undefined {
    return kind in prefixes ? (settings().get(`${prefixes[kind]}_LUCK_REWARD`) ?? []) : undefined;
  }

  getRefreshFree(kind: number): number {
    return kind in prefixes ? (huntSetting(kind, 'REFRESH_FREE')[0] ?? 0) : 1;
  }
}

/**
 * The parsed columns go into copies, so the table's own rows keep their text.
 */
const rewards = q_treasurehunt.derive(rows =>
  rows
    .map(
      (row): HuntReward => ({
        ...row,
        q_level: numberPairs(row.q_level)[0] ?? [],
        q_itemList: numberPairs(row.q_itemList),
      }),
    )
    .sort((a, b) => a.q_id - b.q_id),
);

export class TreasureHuntProtoMgr {
  static readonly Instance = new TreasureHuntProtoMgr();

  getProto(id: number): HuntReward | undefined {
    return rewards().find(row => row.q_id === id);
  }

  /**
   * Both ends of the range count: "5,10" includes level 10 but not 11. Without a level, all rows
   * of the wheel are given, whatever their range.
   */
  getRewardList(kind: number, level?: number): HuntReward[] | undefined {
    if (!(kind in prefixes)) return undefined;
    return rewards().filter(
      ({ q_type, q_level: [lowest, highest] }) =>
        q_type === kind && (level === undefined || (lowest <= level && level <= highest)),
    );
  }
}
