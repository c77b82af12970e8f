import { num, type Row, table, txt } from '../table';
import { expecting } from './smallWelfareTables';

export const GiftType = { newPlayer: 1, daily: 2, level: 3 } as const;

const gift = {
  q_id: num,
  /** See `GiftType`. */
  q_type: num,
  /** The order of the gifts, and the level that a level gift needs. */
  q_parameter: num,
  /** "item,count;item,count" */
  q_reward: txt,
};
export const q_qqhall = table('q_qqhall', gift);
export const q_blue_diamond = table('q_blue_diamond', gift);
export const q_hclevel = table('q_hclevel', gift);
export type PrivilegeGift = Row<typeof q_qqhall>;

/** Gifts for players of the QQ game hall, for blue diamond members, and for levels. */
export class QQGameProtoMgr {
  static readonly Instance = new QQGameProtoMgr();

  readonly getqqhall = expecting(q_qqhall, 'qq大厅礼包/手Q特权礼包表 不存在id：');
  readonly getBlueDiamond = expecting(q_blue_diamond, '蓝钻礼包表 不存在id：');
  readonly getLvGiftDiamond = expecting(q_hclevel, '等级礼包表 不存在id：');
}
