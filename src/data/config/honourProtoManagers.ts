import { services } from '../../framework/services';
import { numberPairs } from '../../framework/utils/text';
import { attributePower } from './fightPower';
import { type GetWay, ItemGetWayProtoManager } from './itemGetWayProtoManager';
import { groupBy, num, type Row, table, txt } from './table';

/** Titles. */
export const q_title = table('q_title', {
  q_id: num,
  q_name: txt,
  q_icon_id: txt,
  q_order: num,
  /** "attribute,value;attribute,value" */
  q_attr: txt,
  q_unlock_descid: num,
});

export class TitleProtoMgr {
  static readonly Instance = new TitleProtoMgr();

  readonly getTitleCfgs = () => q_title.values();

  getTitlePower(id: number): number {
    return numberPairs(q_title.get(id)?.q_attr).reduce((sum, [attribute, value]) => {
      return sum + attributePower(attribute, value);
    }, 0);
  }

  getMyTitlePower(): number {
    return this.getTitlePower(services.data.CharactorInfo?.titleId ?? 0);
  }
}

export const q_card_frame = table('q_card_frame', {
  q_id: num,
  q_sort: num,
  q_frame_icon: txt,
  q_frame_name: txt,
  q_frame_description: txt,
});

export class CardFrameProtoMgr {
  static readonly Instance = new CardFrameProtoMgr();

  readonly getCfgs = () => q_card_frame.values();
}

/** Trophies of the honour wall. */
export const q_trophy = table('q_trophy', {
  q_id: num,
  q_sortName: txt,
  q_name: num,
  q_desc: num,
  q_icon: txt,
  q_exp: num,
  /** "way,way" */
  q_getway: txt,
});
export type Trophy = Row<typeof q_trophy>;
/** Levels of the wall. */
export const q_trophy_reward = table('q_trophy_reward', {
  q_id: num,
  /** What all trophies together must be worth. */
  q_exp: num,
  /** "item,count;item,count" */
  q_reward: txt,
});

export class EgoWallProtoManager {
  static readonly Instance = new EgoWallProtoManager();

  get q_trophy_proto_by_sort(): ReadonlyMap<string, readonly Trophy[]> {
    return trophiesBySort();
  }
  /** The groups, numbers by their value and names by their letters. */
  get mCupSorts(): string[] {
    return [...trophiesBySort().keys()].sort((a, b) => Number(a) - Number(b) || (a < b ? -1 : 1));
  }
  get maxCupNum(): number {
    return q_trophy.size();
  }

  /** Where a trophy comes from: "way,way". */
  getItemGetWays(ways: string): GetWay[] {
    return ItemGetWayProtoManager.Instance.offered(ways);
  }
}

const trophiesBySort = q_trophy.derive(all => groupBy(all, trophy => trophy.q_sortName));

/** The legion by level. */
export const q_legion = table('q_legion', {
  q_id: num,
  q_map_name: txt,
  /** "attribute,value;..."; an attribute may stand twice */
  q_atrrs: txt,
  q_reward_max: num,
  q_reward_daily_max: num,
});
export const q_goods = table('q_goods', { q_id: num, q_goods_id: num, q_quantity: num, q_obtain: num });

/** Hints at how to become stronger. */
export const q_stronger_way = table('q_stronger_way', {
  q_id: num,
  q_Icon: txt,
  q_modelName: txt,
  q_model_descid: txt,
  q_jump: num,
});
export const q_getres_desc = table('q_getres_desc', {
  q_id: num,
  q_Icon: txt,
  q_itemName: txt,
  q_item_descid: txt,
  /** "way,flag;way,flag" */
  q_getways: txt,
});
export const q_steertroop = table('q_steertroop', {
  q_id: num,
  q_name: txt,
  q_troop_descid: txt,
  /** "god,core,star;..."; core and star may be missing */
  q_gods: txt,
});
