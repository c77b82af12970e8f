/*
 * Finds the monsters that guard a statue at a promotion level. A setting caps the level, the
 * capped level picks the promotion row, and the statue's place in `GbsId` picks the column. The
 * text found there goes to `CopyAllProtoManager`, which turns it into a preview of enemies.
 */
import { H5Console } from '../../../framework/h5Console';
import type { EnemyInfo } from '../../enemyInfo';
import { CopyAllProtoManager } from '../copyAllProtoManager';
import { type Id, loc, num, numbered, type Row, table, txt } from '../table';

export const GbsId = {
  epic1: 1001,
  epic2: 1002,
  epic3: 1003,
  legend1: 1004,
  legend2: 1005,
  god: 1006,
} as const;

/** The rows of `q_statue_cfg`. */
export const GbsSetting = { ticketPrice: 1002, ticketsForSale: 1003, topPromotion: 1007 } as const;

export const q_statue_cfg = table('q_statue_cfg', { q_id: num, q_value: txt });

export const q_statue_title = table('q_statue_title', {
  q_id: num,
  q_title_name: loc,
  q_bot_name: txt,
  q_guardian_model: num,
  /** "property,value;property,value" */
  q_attr: txt,
  /** The grade, by which screens choose their style. */
  q_level: num,
});

/** For each statue its guardians, as "group,level,factor". */
export const q_statue_promotion = table('q_statue_promotion', { q_id: num, q_mon_info: numbered(txt) });

export const q_statue_task = table('q_statue_task', { q_id: num, q_desc: txt, q_reward: txt });

export type Statue = Row<typeof q_statue_title>;
export type Promotion = Row<typeof q_statue_promotion>;

/** In the order of the promotions' columns. */
const STATUES: readonly number[] = Object.values(GbsId);

/** The statues that players take from one another, and who guards them. */
export class GbsProtoMgr {
  static readonly Instance = new GbsProtoMgr();

  getCfgValue(id: Id): number {
    return Number(q_statue_cfg.find(id)?.q_value ?? 0);
  }

  getPromotion(level: Id): Promotion | undefined {
    const row = q_statue_promotion.find(level);
    if (!row) H5Console.error(`The statues have no promotion ${level}`);
    return row;
  }

  getEnemyStr(statueId: number, promotion: Promotion): string {
    // Statue 1003 stands at index 2 and reads `q_mon_info3`. For an id outside the list `indexOf`
    // gives -1, the sum is 0, and `||` falls back to the last column.
    return promotion[`q_mon_info${STATUES.indexOf(statueId) + 1 || STATUES.length}`];
  }

  getEnemyInfos(statueId: number, level: number): EnemyInfo | undefined {
    // With a top of 10, level 12 reads row 10. A missing setting counts as 0 and so caps the level
    // at 0.
    const promotion = this.getPromotion(Math.min(level, this.getCfgValue(GbsSetting.topPromotion)));
    return promotion && CopyAllProtoManager.Instance.getEnemys(this.getEnemyStr(statueId, promotion));
  }
}
