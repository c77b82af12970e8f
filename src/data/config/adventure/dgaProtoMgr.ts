import { num, type Row, table, txt } from '../table';
import { soulColumns } from './soulColumns';

/** What a killed boss leaves behind. */
export const DgaEventType = { soul: 1, shop: 2, box: 3, bigBox: 4, quiz: 5, mora: 6, item: 7 } as const;
/** The step of an event that is over. */
export const EVENT_DONE = 100;
/** The small bosses stand at the positions 1 to 4. */
export const BIG_BOSS = 5;
export const DgaItemId = { hp: 1, kill: 2 } as const;
export const DgaSetting = { timeLimit: 2, skipLevel: 10, skipVip: 11, skipFloor: 12 } as const;

export const q_dungeon_cfg = table('q_dungeon_cfg', { q_id: num, q_param: txt });
export const q_dungeon_buff = table('q_dungeon_buff', soulColumns);

/** The floors, from 1 on. Spots are "x,z", troops "group,level,factor". */
export const q_dungeon_stage = table('q_dungeon_stage', {
  q_id: num,
  q_map_id: num,
  q_pos_1: txt,
  q_pos_2: txt,
  q_pos_3: txt,
  q_pos_4: txt,
  q_pos_boss: txt,
  q_pos_gate: txt,
  q_mon1: txt,
  q_mon2: txt,
  q_mon3: txt,
  q_mon4: txt,
  q_mon_boss: txt,
});
export type DgaStage = Row<typeof q_dungeon_stage>;

/** How an event looks on the map: "effect", "effect,model", or for boxes "closed;open". */
const onMap = { q_id: num, q_mod_id: txt };

export const q_dungeon_buff_event = table('q_dungeon_buff_event', onMap);
export const q_dungeon_shop = table('q_dungeon_shop', onMap);
export const q_dungeon_box = table('q_dungeon_box', onMap);
export const q_dungeon_bigbox = table('q_dungeon_bigbox', onMap);
export const q_dungeon_quiz = table('q_dungeon_quiz', { ...onMap, q_question: num, q_correct_answer: num });
export const q_dungeon_mora = table('q_dungeon_mora', {
  ...onMap,
  /** The stakes "item,count;...". They are numbered from 1 on. */
  q_bets: txt,
});
export const q_dungeon_item = table('q_dungeon_item', {
  ...onMap,
  q_name: txt,
  /** The row of its texts. */
  q_desc: num,
  q_tag_icon: txt,
  q_icon: txt,
  /** So often it may be used. */
  q_limit_num: num,
  /** "currency,price", or empty where it can't be bought. */
  q_cost: txt,
});

export const q_dungeon_shop_item = table('q_dungeon_shop_item', {
  q_id: num,
  /** "item,count" of one batch. */
  q_item: txt,
  q_buy_num: num,
  q_money: num,
  q_price: num,
  /** In tenths of the full price; 0 for none. */
  q_discount: num,
  q_discount_icon: txt,
});
export type DgaGoods = Row<typeof q_dungeon_shop_item>;

export const q_dungeon_task = table('q_dungeon_task', { q_id: num, q_need_kill: num, q_reward: txt });
export type DgaTask = Row<typeof q_dungeon_task>;

const SPOTS = ['q_pos_1', 'q_pos_2', 'q_pos_3', 'q_pos_4', 'q_pos_boss'] as const;
const GROUPS = ['q_mon1', 'q_mon2', 'q_mon3', 'q_mon4', 'q_mon_boss'] as const;

// Both are empty for a position that doesn't exist.
export const getBossPos = (stage: DgaStage | undefined, pos: number): string => stage?.[SPOTS[pos - 1]] ?? '';
export const getBossGroup = (stage: DgaStage | undefined, pos: number): string =>
  stage?.[GROUPS[pos - 1]] ?? '';

/** The dungeon crawl. */
export class DgaProtoMgr {
  static readonly Instance = new DgaProtoMgr();

  /** The number of a `DgaSetting`. */
  setting(id: number): number {
    return Number(q_dungeon_cfg.find(id)?.q_param) || 0;
  }
}
