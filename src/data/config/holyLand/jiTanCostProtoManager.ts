import { services } from '../../../framework/services';
import { report } from '../../../platform/report';
import { groupBy, type Id, num, type Row, table, txt } from '../table';

/** The kinds of draws. Prices are "item,count"; the second is paid when the player lacks the first. */
export const q_lucky_cost = table('q_lucky_cost', {
  q_type: num,
  q_name: txt,
  q_desc: txt,
  /** Free single draws a day. */
  q_freenum: num,
  /** -1 when they come back at midnight. */
  q_freetime: num,
  q_singlecost1: txt,
  q_singlecost2: txt,
  q_tencost1: txt,
  q_tencost2: txt,
  /** 0 for a kind that is always there. */
  q_activity: num,
  q_uibg: txt,
  /** Stands over the button for ten while it asks for money. */
  q_text: txt,
  /** What each draw brings besides: "item,count;item,count". */
  q_getitem: txt,
});
export type DrawKind = Row<typeof q_lucky_cost>;

export const q_probability = table('q_probability', {
  q_type: num,
  /** Percentages by grade: "70,25,5". */
  q_gailv: txt,
  /** "pool,weight;pool,weight" */
  q_jackid: txt,
});

/** What lies in the pools. */
export const q_luckdraw = table('q_luckdraw', {
  q_id: num,
  /** The pool. */
  q_type: num,
  /** 1 when `q_item_id` names a god. */
  q_kind: num,
  q_item_id: num,
  q_num: num,
  /** Of a god; 0 for those that it usually has. */
  q_star: num,
  /** Its weight inside the pool. */
  q_rate2: num,
});
export type Prize = Row<typeof q_luckdraw>;

/** What a draw costs that is paid with the power which other draws have gathered. */
export const q_power = table('q_power', { q_id: num, q_cost: num, q_vip_requirement: num });

const scoreReward = { q_id: num, q_score: num, q_award: txt };
export const q_godemblem_award = table('q_godemblem_award', scoreReward);
export const q_dragon_award = table('q_dragon_award', scoreReward);
export type ScoreReward = Row<typeof q_dragon_award>;

/** Settings of the black cards, by number. */
export const q_blackcard_cfg = table('q_blackcard_cfg', { q_id: num, q_param: num });

export const DrawType = {
  common: 1,
  high: 2,
  friendship: 101,
  commonArm: 2001,
  highArm: 2002,
  dragon: 3001,
} as const;
/** What a result of a draw is. */
export const Rolled = { god: 1, item: 2 } as const;

/** By the card that the player has: the setting with the VIP level that grants the next one. */
const nextCard: Readonly<Record<number, number>> = { 0: 3, 6: 5, 7: 6 };
/** The setting with the VIP level of each card. */
const cardSettings = [
  [6, 3],
  [7, 5],
  [8, 6],
] as const;
const ADVERT_SETTING = 7;
const ADVERT_HOURS = 24;

const within = (first: number, last: number) => (type: number) => type >= first && type <= last;

export class JiTanCostProtoManager {
  static readonly Instance = new JiTanCostProtoManager();

  readonly isGodDraw = within(1, 998);
  readonly isBlackDraw = within(6, 8);
  readonly isFriendshipDraw = (type: number) => type === DrawType.friendship;
  readonly isEleDraw = within(1000, 1999);
  readonly isArmDraw = within(2001, 2999);
  readonly isDragonDraw = within(3001, 3999);

  get ProtosArr(): DrawKind[] {
    return kindsThat(this.isGodDraw);
  }
  get ElementStarProtosArr(): DrawKind[] {
    return kindsThat(this.isEleDraw);
  }
  get armArr(): DrawKind[] {
    return kindsThat(this.isArmDraw);
  }
  get powerProtosArr() {
    return q_power.values();
  }

  getProbability(type: Id) {
    const row = q_probability.find(type);
    if (!row) report.error(`q_probability no type of ${type}`);
    return row;
  }

  getLuckDrawByTypeId(pool: Id): readonly Prize[] {
    return prizesByPool().get(Number(pool)) ?? [];
  }

  /** The black card that a VIP level grants, by rising level. */
  get vip_blackId(): ReadonlyMap<number, number> {
    const cards = cardSettings.flatMap(([card, setting]) => {
      const row = q_blackcard_cfg.find(setting);
      return row ? [[row.q_param, card] as const] : [];
    });
    return new Map(cards.sort(([a], [b]) => a - b));
  }

  /** The VIP level that grants the next black card, 0 when there is none. */
  get next_black_vipLv(): number {
    return q_blackcard_cfg.find(nextCard[services.data.CharactorInfo.blackId])?.q_param ?? 0;
  }

  /** Hours for which a black card is advertised. */
  get blackAdTime(): number {
    return q_blackcard_cfg.find(ADVERT_SETTING)?.q_param ?? ADVERT_HOURS;
  }
}

const kindsThat = (fits: (type: number) => boolean) => q_lucky_cost.values().filter(row => fits(row.q_type));
const prizesByPool = q_luckdraw.derive(all => groupBy(all, prize => prize.q_type));
