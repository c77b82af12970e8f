import { cfg } from '../../framework/cfg';
import { services } from '../../framework/services';
import { num, type Row, table, txt } from './table';

/** Stands for a number of purchases without an end. */
export const NO_LIMIT = -1;

/** What each VIP level grants. */
export const q_vip = table(
  'q_vip',
  {
    /** The level. */
    q_id: num,
    /** Diamonds from this level to the next, 0 or less at the top. */
    q_score: num,
    q_icon_id: txt,
    q_desc: num,
    /** "level,level": whose rights the level's page lists */
    q_display_permission: txt,
    /** "item,count;item,count" */
    q_award: txt,
    q_award_warrior: txt,
    q_award_price: num,
    q_award_rprice: num,
    q_month_card_dia: num,
    /** "item,count" */
    q_month_card_fra: txt,
    /** "key,value;key,value" */
    q_goldnum: txt,
    /** Minutes. */
    q_hook_inc_min: num,
    /** Of 10000. */
    q_hook_pro: num,
    q_godbag_add: num,
    q_sacrifice2: num,
    q_sacrifice_recover: num,
    // what may be bought each day
    q_buyBefallBoss: num,
    q_buyGoldSglZone: num,
    q_buyExpFb: num,
    q_buyWingFb: num,
    q_buyBossCount: num,
    q_buyArmFb: num,
    q_buyGuildBoss: num,
    q_buyWorldBoss: num,
    /** May be `NO_LIMIT`. */
    q_buyAbyss: num,
    q_buyMine: num,
    q_buyCampPhysical: num,
    q_devil_hope: num,
    q_free_sweep_abyss: num,
    // 1 for a right that the level has
    q_sweep_daily: num,
    q_sweep_guild: num,
    q_sweep_abyss: num,
    q_smelt_onekey: num,
    q_godexped_onekey: num,
  },
  { levels: true },
);
export type VipLevel = Row<typeof q_vip>;

/** Lines that explain a level's rights. */
export const q_vip_text = table('q_vip_text', {
  q_id: num,
  /** "level,level" */
  q_vipLv: txt,
  q_text: txt,
  /** Columns of `q_vip` that fill the text: "column;column", or "q_goldnum,key". */
  q_value: txt,
  /** 1 for a value in hundredths */
  q_ratio: num,
});

/** The gift that the player's office unlocks. */
export const q_getvip = table('q_getvip', { q_id: num, q_need_lv: num, q_award: txt });

/** Who helps players who have paid much. */
export const q_vip_service = table('q_vip_service', { q_id: num, q_need_recharge: num, q_pic: txt });

/** Pictures of public accounts, by the setting `PublicAcc`. */
export const q_qqgroup = table('q_qqgroup', { q_id: num, q_pic: txt });

type Right = 'q_sweep_daily' | 'q_sweep_guild' | 'q_sweep_abyss' | 'q_smelt_onekey' | 'q_godexped_onekey';

export class VipProtoManager {
  static readonly Instance = new VipProtoManager();

  get lastVipCfg(): VipLevel | undefined {
    return q_vip.values().at(-1);
  }
  get maxVIPLv(): number {
    return this.lastVipCfg?.q_id ?? 0;
  }
  get vipLvTextProtos() {
    return q_vip_text.values();
  }
  get q_getvip() {
    return q_getvip.values().at(0);
  }
  get_q_qqgroup(account = cfg.PublicAcc) {
    return q_qqgroup.find(Number(account));
  }

  // rights, and the level that grants them

  get canSweep_daily(): boolean {
    return this.mine?.q_sweep_daily === 1;
  }
  get sweep_viplv(): number {
    return levelWith('q_sweep_daily');
  }
  get canSweep_guild(): boolean {
    return this.mine?.q_sweep_guild === 1;
  }
  get sweep_viplv_guild(): number {
    return levelWith('q_sweep_guild');
  }
  get canSweep_abyss(): boolean {
    return this.mine?.q_sweep_abyss === 1;
  }
  get sweep_viplv_abyss(): number {
    return levelWith('q_sweep_abyss');
  }
  getSmeltVip(): number {
    return levelWith('q_smelt_onekey');
  }
  getGodExpedVip(): number {
    return levelWith('q_godexped_onekey');
  }

  // what the player's own level allows

  get maxSweepFree(): number {
    return this.mine?.q_free_sweep_abyss ?? 0;
  }
  get max_buySweep_abyss(): number {
    return this.mine?.q_buyAbyss ?? 0;
  }
  getCanBuyMineCount(): number {
    return this.mine?.q_buyMine ?? 0;
  }
  getCampPhysicalCnt(): number {
    return this.mine?.q_buyCampPhysical ?? 0;
  }
  getDevilHopeCnt(): number {
    return this.mine?.q_devil_hope ?? 0;
  }
  getSacrificeRecover(): number {
    return this.mine?.q_sacrifice_recover ?? 0;
  }

  private get mine(): VipLevel | undefined {
    return q_vip.find(services.data.CharactorInfo?.vipLv);
  }
}

/** The lowest level that has a right; one above the highest when none has. */
function levelWith(right: Right): number {
  return q_vip.values().find(level => level[right] === 1)?.q_id ?? VipProtoManager.Instance.maxVIPLv + 1;
}
