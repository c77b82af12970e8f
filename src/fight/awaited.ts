import type { DragonBean } from '../protocol/dragons';

export interface HallowSkillRow {
  q_skill_template_id: number;
  /** "value|value" */
  q_skill_p1: string;
}

/** What a hallow adds, by attribute. */
export interface HallowAttributes {
  forEach(step: (attribute: number, amount: number) => unknown): void;
}

/**
 * What fights ask of features that haven't come yet, answered as for a player who has nothing. Whoever builds one
 * lets its callers import the real thing, and takes it out of here.
 */
export const awaited = {
  /** The hallows' node and tables, and `CopyUtil.getHallowAttr`. */
  hallows: {
    GetTroopHolyId: (_troopKey: number, _isTeam1: boolean): number => 0,
    GetHolySkillCfg: (_troopKey: number, _isTeam1: boolean): HallowSkillRow | undefined => undefined,
    GetHolySkillCD: (_troopKey: number, _isTeam1: boolean): number => 0,
    setHallowInfo(
      _id: number,
      _level: number,
      _stage: number,
      _count: number,
      _spirit: number,
      _isTeam1: boolean,
    ) {},
    get_holyrelic: (_id: number): { q_mod: string } | undefined => undefined,
    get_holyrelic_skill: (_id: number): HallowSkillRow | undefined => undefined,
    getHallowAttr: (_troopIndex: number, _isTeam1 = true): HallowAttributes | null => null,
  },
  /** The statue that the player holds, and a statue's row. */
  statues: {
    titleModelId: (): number => 0,
    getStatue: (_id: number): { q_attr: string } | undefined => undefined,
  },
  /** The dragon node's `getFightDragons`. */
  getFightDragons: (): readonly (DragonBean | null)[] => [],
  /** `SFRReader.read` */
  readRecord: (_record: unknown): object[] => [],
};
