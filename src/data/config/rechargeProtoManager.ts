import {
  q_freegift,
  q_lifetime_card,
  q_lifetime_card_exreward,
  q_month_angel_privilege,
  q_month_god_privilege,
  q_monthly_gift,
  q_novice_gift,
  q_subscribe,
  q_weekly_gift,
} from './moneyTables';

/** Products, gift packs and cards that money buys. */
export class RechargeProtoManager {
  static readonly Instance = new RechargeProtoManager();

  get q_subscribe_protos() {
    return q_subscribe.values();
  }

  /** A pack that several tables hold is that of the last. */
  getGiftProto(id: number) {
    return q_freegift.get(id) ?? q_novice_gift.get(id) ?? q_monthly_gift.get(id) ?? q_weekly_gift.get(id);
  }

  isNoviceGift(id: number): boolean {
    return q_novice_gift.containsKey(id);
  }

  isFree(id: number): 0 | 1 {
    return q_freegift.containsKey(id) ? 1 : 0;
  }

  getLifeCardCfg() {
    return q_lifetime_card.get(1);
  }

  getLifeCardExtraMaxCfg() {
    return q_lifetime_card_exreward.values().at(-1);
  }
}

/** The two subscriptions by the month. */
export class SubscribeProtoMgr {
  static readonly Instance = new SubscribeProtoMgr();

  getAnglePlgCfg() {
    return q_month_angel_privilege.get(1);
  }
  getGodPlgCfg() {
    return q_month_god_privilege.get(1);
  }
}
