import { ResPath } from '../../../core/resPath';
import { langList } from '../../../framework/utils/lang';
import { loc, num, numbered, type Row, table, txt } from '../table';
import { byFirstRank, bySort, coversRank, rankRange } from './rankRanges';

export const q_troy = table('q_troy', {
  q_id: num,
  /** How much force the box holds, and how much a player. */
  q_cumuPoint_max: num,
  q_havePoint_max: num,
  /** Seconds */
  q_refreshCd: num,
  q_free: num,
  q_limit_lv: num,
  q_break_fight_vip: num,
  q_break_fight_times: num,
  q_challengeItem: num,
  /** How full the box is when the player is reminded of it, per 10000. */
  q_reward_reminder: num,
});

/** The grades. One begins at `q_condition` points and belongs to the group `q_biglevel`. */
export const q_troy_level = table('q_troy_level', {
  q_id: num,
  q_level: txt,
  q_biglevel: num,
  q_condition: num,
});
/** The groups of grades. */
export const q_troy_levelaward = table('q_troy_levelaward', {
  q_id: num,
  q_sort: num,
  q_name: loc,
  q_icon: txt,
  q_level: txt,
  q_reward: txt,
  q_bg_color: txt,
});

const PLACES = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15] as const;
/** A place in a robot's three troops of five. */
export type RobotPlace = (typeof PLACES)[number];
const powers = Object.fromEntries(PLACES.map(place => [`q_god${place}_fightpower`, num]));

export const q_troy_robot = table('q_troy_robot', {
  q_id: num,
  q_name_id: num,
  q_facade_id: num,
  q_stageId: num,
  /** The level that is shown. */
  q_botlv_att_id: num,
  /** Grade and points */
  q_levelId: num,
  q_condition: num,
  q_god_bot_id: numbered(num),
  ...(powers as Record<`q_god${RobotPlace}_fightpower`, typeof num>),
});
export type TroyRobot = Row<typeof q_troy_robot>;

export const q_troy_rankaward = table('q_troy_rankaward', {
  ...rankRange,
  q_range_award: txt,
  /** A frame for the portrait */
  q_reward_avatar: txt,
  q_bg_color: txt,
  q_rank_img: txt,
});

/** The cards after a fight. */
export const q_troy_battlereward = table('q_troy_battlereward', {
  q_id: num,
  /** 0 for the free card */
  q_reward_type: num,
  /** "item,count" */
  q_cost: txt,
  q_reward: txt,
});

const FREE = 0;
export const isFreeCard = ({ q_reward_type }: Row<typeof q_troy_battlereward>) => q_reward_type === FREE;

export interface GradeParam {
  icon: string;
  level: string;
  name: string;
  /** Points beyond the beginning of the grade. */
  star: number;
}

const RULES = 1;
const rules = () => q_troy.find(RULES);
const rankAwards = q_troy_rankaward.derive(byFirstRank);
const levelAwards = q_troy_levelaward.derive(bySort);
const entryOf = (key: string) => (index: number) => langList(key)[index] ?? '';

/** The rules of the arena of several servers. */
export class CrossArenaProtoManager {
  static readonly Instance = new CrossArenaProtoManager();

  readonly Lang109001 = entryOf('109001');
  readonly Lang109002 = entryOf('109002');
  readonly Lang109003 = entryOf('109003');
  readonly Lang109006 = entryOf('109006');
  readonly Lang109010 = entryOf('109010');
  readonly Lang109011 = entryOf('109011');
  readonly Lang109020 = entryOf('atkresult');
  readonly Lang109024 = entryOf('109024');

  get maxForces(): number {
    return rules()?.q_cumuPoint_max ?? 0;
  }
  get maxForce(): number {
    return rules()?.q_havePoint_max ?? 0;
  }
  get freeCnt(): number {
    return rules()?.q_free ?? 0;
  }
  get limitLv(): number {
    return rules()?.q_limit_lv ?? 0;
  }
  /** The VIP level from which a fight may be skipped. */
  get skipVipLimitLv(): number {
    return rules()?.q_break_fight_vip ?? 0;
  }
  /** The number of fights after which one may be skipped. */
  get skipCntLimit(): number {
    return rules()?.q_break_fight_times ?? 0;
  }
  get ticketNum(): number {
    return rules()?.q_challengeItem ?? 0;
  }
  get rewardReminder(): number {
    return rules()?.q_reward_reminder ?? 0;
  }
  /** Milliseconds */
  get refreshCD(): number {
    return (rules()?.q_refreshCd ?? 0) * 1000;
  }

  get RankAwardProtos() {
    return rankAwards();
  }
  get LevelAwardProtos() {
    return levelAwards();
  }

  GetRewardProtoByRank(rank: number) {
    return rankAwards().find(row => coversRank(row, rank)) ?? null;
  }

  /** Each as "item,count". */
  GetRewardByGrade(grade: number): string[] {
    return q_troy_levelaward.find(q_troy_level.find(grade)?.q_biglevel)?.q_reward.split(';') ?? [];
  }

  GetGradeParam(grade: number, points?: number): GradeParam {
    const row = q_troy_level.find(grade);
    const group = q_troy_levelaward.find(row?.q_biglevel);
    return {
      icon: group ? ResPath.getGradeIcon(group.q_icon) : '',
      level: row?.q_level ?? '',
      name: group?.q_name ?? '',
      star: row && points !== undefined ? points - row.q_condition : 0,
    };
  }
}
