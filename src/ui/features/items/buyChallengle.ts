/*
 * Lets the player pick a number of entries, shows the total price and carries out the purchase.
 * fill takes two ways that meet in sell: a described offer brings its text and prices along, while
 * a zone number makes offerZone work them out from the limits, the purchases so far and the zone's
 * price list. On confirming, a described offer only gets the count back, whereas a zone's request
 * goes to the server and the dialog closes on its reply. The number bar and priceArray together
 * give the price that the button shows and that is charged.
 */
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { DIAMONDS, GOLD } from '../../../data/config/currencies';
import { GlobalProto } from '../../../data/config/globalProto';
import { NO_LIMIT, q_vip, type VipLevel, VipProtoManager } from '../../../data/config/vipProtoManager';
import { q_sglzone_cfg } from '../../../data/config/zoneTables';
import { forToday } from '../../../data/text/forToday';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { split } from '../../../framework/utils/text';
import { ReqBuyArenaEnterCntMsg, ResArenaEnterCntMsg } from '../../../protocol/arena';
import { ReqWingFBBuyCntMsg, ResBuyCntInfoMsg } from '../../../protocol/copies';
import { ReqBuyChallengeCntMsg, ResBuyChallengeCntMsg } from '../../../protocol/guildBoss';
import { ReqBuyEnterCntWorldBossMsg, ResBuyEnterCntWorldBossMsg } from '../../../protocol/worldBoss';
import { CountBar } from '../../common/countBar';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { setLvBtnComTxt } from '../../framework/utils/styling';
import { CommonCom } from '../../packages/CommonCom';
import { ladderPrice } from './prices';

const Purchase = layout(CommonCom, 'BuyChallenge', { frame: 'm_n37', sure: 'm_sure', tip: 'm_tip' });

/** An offer of a mode that buys by itself: the dialog only tells it the count. */
export interface DescribedOffer {
  msg: string;
  title?: string;
  butMsg: string;
  /**
   * The number of prices worked out and the most the bar asks for. At 0 there is no price, and the
   * button gives a reason instead of buying.
   */
  buyable: number;
  moneyType: '{d}' | '{g}';
  /**
   * The price ladder handed to ladderPrice, not the finished totals.
   */
  prices: readonly number[];
  call?: (count: number) => void;
}

type OnReply = (reply: object) => void;
/** What the openers for a zone hand over as `others`. */
export type ZoneExtras = OnReply | { buyCnt: number; buyCallBack?: OnReply } | null;

/** So many sweeps are offered where there is no limit. */
const MOST_AT_ONCE = 99;
const ARENA_LIMIT = 1001200;
const ZONE_FOR_GOLD = 10;
/** The column of a VIP level that says how many entries may be bought each day. */
const LIMITS: Readonly<Record<number, Extract<keyof VipLevel, `q_buy${string}`>>> = {
  1002: 'q_buyBossCount',
  1003: 'q_buyWingFb',
  1004: 'q_buyGoldSglZone',
  1006: 'q_buyBossCount',
  1008: 'q_buyArmFb',
  1009: 'q_buyGuildBoss',
  1013: 'q_buyWorldBoss',
};

type Mode = 'daily' | 'worldBoss' | 'arena' | 'guildBoss' | 'abyss' | 'other';

/**
 * Groups zones by how they are bought. allowance, offerZone and buy all branch on the result, so a
 * new mode needs a look at each of them.
 */
function modeOf(zoneId: number): Mode {
  const names = CopyTypeName;
  if ([names.copyGold, names.copyEXP, names.copyWing, names.copyGem, names.copyArm].includes(zoneId))
    return 'daily';
  if (zoneId === names.copyWorldBoss) return 'worldBoss';
  if (zoneId === names.copyAthletics || zoneId === names.troyWar) return 'arena';
  if (zoneId === names.copyGuild) return 'guildBoss';
  return names.isAbyssZone(zoneId) ? 'abyss' : 'other';
}

/** How many entries the player has bought today, and how many he may. */
function allowance(zoneId: number, extras: ZoneExtras): { bought: number; limit: number } {
  const { CharactorInfo, dailyCopyNode, BossNode, AbyssNode } = services.data;
  const vip = q_vip.find(CharactorInfo.vipLv);
  // Undefined means that the zone has no column, which lets the `??` below go on to another
  // source. A listed zone without a VIP row gives 0, and that 0 stands.
  const listed = zoneId in LIMITS ? (vip?.[LIMITS[zoneId]] ?? 0) : undefined;
  switch (modeOf(zoneId)) {
    case 'daily': {
      const info = dailyCopyNode.getFBInfo(zoneId);
      return { bought: info?.buyTimes ?? 0, limit: listed ?? info?.buyTimesMax ?? 0 };
    }
    case 'worldBoss':
      return {
        bought: extras && 'buyCnt' in extras ? extras.buyCnt : 0,
        limit: listed ?? vip?.q_buyWorldBoss ?? 0,
      };
    case 'arena':
      return { bought: 0, limit: GlobalProto.Instance.getValueByNumber(ARENA_LIMIT) };
    case 'guildBoss': {
      const limit = listed ?? vip?.q_buyGuildBoss ?? 0;
      // Until the guild boss is known, everything counts as bought, so nothing can be sold on
      // missing data.
      return { bought: BossNode.getGuildBoss?.buychallengCnt ?? limit, limit };
    }
    case 'abyss':
      return { bought: AbyssNode.getBuyTimes(zoneId), limit: VipProtoManager.Instance.max_buySweep_abyss };
    default:
      return { bought: 0, limit: listed ?? 0 };
  }
}

/** Sells further entries: for a zone, which it asks the server for, or as its opener describes them. */
export class BuyChallengle extends dialog(Purchase) {
  override readonly renewal = 'closes';
  private bar!: CountBar;
  private moneyType: DescribedOffer['moneyType'] = '{d}';
  /** Element k is the price of k + 1 purchases. */
  private priceArray: readonly number[] = [];

  override initLogic() {
    // The bar's callback relabels the button with the currency and the price for the present
    // count.
    this.bar = new CountBar(this.View as ReturnType<typeof Purchase.create>, () =>
      setLvBtnComTxt(this.ui.sure, `${lang('buyItem')}${this.moneyType}${this.Price}`),
    );
    this.offers(this.ui.sure, () => ({
      whyNot: !this.priceArray.length && langList('BuyChallengle')[0],
      needsVip: true,
      costs: [{ id: this.moneyType === '{g}' ? GOLD : DIAMONDS, num: this.Price }],
      does: () => this.confirm(),
    }));
  }

  override fill(args: DescribedOffer | number) {
    // A described offer can be answered straight away; a zone has to wait for the server's reply.
    this.answersFirst = typeof args !== 'number';
    if (typeof args === 'number') {
      this.offerZone(args);
      return;
    }
    this.title = args.title || lang('102161');
    this.callback = args.call ?? null;
    this.sell(args, 0);
  }

  private get Price(): number {
    // A count of 3 reads element 2. A count outside the array costs 0 here, and the empty array is
    // caught by whyNot.
    return this.priceArray[this.bar.count - 1] ?? 0;
  }

  private sell({ msg, buyable, moneyType, prices }: Omit<DescribedOffer, 'butMsg'>, bought: number) {
    // The currency and the prices must be in place before the bar is asked, because its callback
    // reads both for the button.
    this.moneyType = moneyType;
    // With 2 bought and 3 buyable, the ladder is asked for the price of 1, 2 and 3 more entries
    // after those 2.
    this.priceArray = Array.from({ length: buyable }, (_, k) => ladderPrice(prices, bought, k + 1));
    this.ui.tip.html = UBB2HTML(msg);
    this.bar.ask(buyable);
    const { m_Add, m_Reduce } = this.View as ReturnType<typeof Purchase.create>;
    // With one entry or none there is nothing to choose, so plus and minus don't react.
    m_Add.touchable = m_Reduce.touchable = buyable > 1;
  }

  private offerZone(zoneId: number) {
    const extras = (this.dataVO?.others ?? null) as ZoneExtras;
    const mode = modeOf(zoneId);
    const { bought, limit } = allowance(zoneId, extras);
    // Only an abyss without a limit is endless; for other modes the difference between limit and
    // purchases counts.
    const isEndless = mode === 'abyss' && limit === NO_LIMIT;
    // A limit of 5 with 2 bought leaves 3. The lower bound of 0 keeps a lowered limit from giving
    // a negative length.
    const buyable = isEndless ? MOST_AT_ONCE : Math.max(limit - bought, 0);
    const prices = split(q_sglzone_cfg.find(zoneId)?.q_buycost, ';').map(Number);
    // These checks only write to the console; the offer is made all the same.
    if (!isEndless) {
      if (limit < bought) H5Console.error(`zone ${zoneId}: ${bought} entries are bought, of ${limit}`);
      if (prices.length < buyable) H5Console.error(`zone ${zoneId} has too few prices`);
    }

    // Decides whether a line about VIP is added. It is left out where the limit doesn't depend on
    // the level, where there is none, and at the highest level.
    const growsWithVip =
      limit !== NO_LIMIT &&
      mode !== 'arena' &&
      services.data.CharactorInfo.vipLv < VipProtoManager.Instance.maxVIPLv;
    const left = `[color=${buyable > 0 ? '#00FF00' : '#FF0000'}]${buyable}${langList('BuyChallengle')[1] ?? ''}[/color]`;
    const msg = mode === 'abyss' ? '' : `${lang('canbuy')}${left}${growsWithVip ? lang('590') : ''}`;
    this.title = lang('102160');
    this.sell(
      {
        msg: mode === 'worldBoss' ? msg : forToday(msg),
        buyable,
        prices,
        moneyType: zoneId === ZONE_FOR_GOLD ? '{g}' : '{d}',
      },
      bought,
    );
    // The opener's callback comes either bare or inside the object; null leaves it undefined.
    const onReply = typeof extras === 'function' ? extras : extras?.buyCallBack;
    // Only the world boss and the guild boss report back to the opener. For other zones the
    // callback is dropped, even if one was given.
    this.callback = (mode === 'worldBoss' || mode === 'guildBoss') && onReply ? onReply : null;
  }

  private confirm() {
    if (typeof this.args !== 'number') this.answer(this.bar.count);
    else this.buy(this.args, this.bar.count);
  }

  private buy(zoneId: number, count: number) {
    // Both are taken out now, because the reply may arrive when the dialog already serves another
    // offer.
    const { callback, closesThis } = this;
    // The opener hears of it though the window was closed meanwhile.
    const done = (reply: object) => {
      closesThis();
      callback?.(reply as never);
    };
    // The world boss and the abyss also send the price shown, while the other requests carry just
    // the count and, where needed, the zone.
    switch (modeOf(zoneId)) {
      case 'daily':
        return this.order(new ReqWingFBBuyCntMsg({ zoneId, buyCnt: count }), ResBuyCntInfoMsg, done);
      case 'worldBoss':
        return this.order(
          new ReqBuyEnterCntWorldBossMsg({ cnt: count, dia: this.Price }),
          ResBuyEnterCntWorldBossMsg,
          done,
        );
      case 'arena':
        return this.order(new ReqBuyArenaEnterCntMsg({ buyCnt: count }), ResArenaEnterCntMsg, done);
      case 'guildBoss':
        return this.order(
          new ReqBuyChallengeCntMsg({ qid: zoneId, buyCount: count }),
          ResBuyChallengeCntMsg,
          done,
        );
      case 'abyss':
        // The abyss goes through its own node, which receives `done` instead of a message class to
        // wait for.
        return services.data.AbyssNode.ReqAbyssSglBuyTimes(zoneId, count, this.Price, done);
    }
  }
}
