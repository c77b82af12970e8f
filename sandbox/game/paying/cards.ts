import { q_inner_month_card_reward } from '../../../src/data/config/activities/innerActivityTables';
import { FOR_EVER, PrivilegePrice, q_privilege } from '../../../src/data/config/giftPackProtoManager';
import {
  q_month_angel_privilege,
  q_month_card,
  q_month_god_privilege,
} from '../../../src/data/config/moneyTables';
import { q_vip } from '../../../src/data/config/vipProtoManager';
import { sumItems } from '../../../src/data/config/welfare/itemSums';
import {
  InnerActivityId,
  InnerState,
  InnerWidgetType,
} from '../../../src/data/nodes/activities/innerActivityInfo';
import { sum } from '../../../src/framework/mathUtils';
import { DAY } from '../../../src/framework/utils/durations';
import { clamp } from '../../../src/platform/clamp';
import * as wire from '../../../src/protocol/benefits';
import { RechargeInfoBean, ReqRechargeInfoMsg, ResRechargeInfoMsg } from '../../../src/protocol/recharge';
import { DAYS, GLORY_CARD, goldenCard, passes } from '../../content/cards';
import { DIAMONDS } from '../../content/items';
import { offers } from '../../content/offers';
import { say } from '../../content/say';
import { welfare } from '../../content/welfare';
import { activity, lasting, tally } from '../activities/running';
import { text } from '../activities/widgets';
import { on, onTime, type Turn } from '../handlers';
import { innerActivity, innerState } from '../innerActivities/running';
import { sendMail } from '../mail';
import { daysWith } from '../offers';
import { keep, type Player } from '../player';
import { boughtOn, onPaidDiamonds, onPurchase } from '../recharge';
import { refuse } from '../refuse';
import { award, pay } from '../wallet';

const MONTH = DAYS * DAY;
/** Of a month card's price, what it pays each day. */
const DAILY_SHARE = 0.1;

/** What is bought for a month. */
const monthly = [...passes, offers.angel, offers.god].map(({ id }) => id);

const cards = keep('cards', player => ({
  /** By month card: the diamonds bought towards it. */
  bars: {} as Record<number, number>,
  /** When month cards, passes and favours end, or have ended: by the card's id or the product. */
  until: knownEnds(player),
  /** The last day for which they have paid. */
  paidDay: 0,
  /** When each privilege card was bought. */
  privileges: {} as Record<number, number>,
}));

/** An older version kept when month cards end, but of the others only when they were bought. */
function knownEnds({ kept }: Player): Record<number, number> {
  const { ends }: { ends?: Record<number, number> } = { ...kept.cards };
  const times: Record<number, number> = { ...kept.purchaseTimes };
  const bought = monthly.filter(id => id in times).map(id => [id, times[id] + MONTH]);
  return { ...ends, ...Object.fromEntries(bought) };
}

const endOf = ({ player }: Turn, id: number): number => cards(player).until[id] ?? 0;

/** What still runs goes on for a month more. */
function addMonth(turn: Turn, id: number): void {
  cards(turn.player).until[id] = Math.max(endOf(turn, id), turn.world.now()) + MONTH;
}

/**
 * The time whose gold the passes add to what the troop has found since its player went away. A pass that has ended
 * meanwhile counts up to its end.
 */
export const moreTimeForGold = (turn: Turn, since: number, passed: number): number =>
  sum(passes.map(({ id, gold }) => (clamp(endOf(turn, id) - since, 0, passed) * gold) / 100));

// month cards, switched on by diamonds or subscribed to

on(ReqRechargeInfoMsg, turn => {
  const bean = (modelId: number, end: number, value = 0) =>
    new RechargeInfoBean({ modelId, expireTime: Math.ceil(end / 1000), value });
  const cardInfos = [
    ...q_month_card.keys().map(id => bean(id, endOf(turn, id), cards(turn.player).bars[id])),
    ...passes.map(({ id }) => bean(id, endOf(turn, id))),
  ];
  turn.send(new ResRechargeInfoMsg({ cardInfos }));
});

onPurchase((turn, product) => {
  if (monthly.includes(product)) addMonth(turn, product);
});

/** Nobody has asked for it: he has only bought diamonds. */
const switchedOn = {
  title: say('You have a month card', 'У вас карта месяца'),
  text: say(
    'The diamonds that you have bought have switched it on. From tomorrow on it brings you more of them every day, for 30 days. You find it under "Month cards".',
    'Её включили купленные вами алмазы. Начиная с завтрашнего дня она 30 дней подряд приносит новые. Она в разделе «Карты месяца».',
  ),
};

onPaidDiamonds((turn, diamonds) => {
  const { bars } = cards(turn.player);
  for (const { q_id, q_cost_diamond } of q_month_card.values()) {
    if (endOf(turn, q_id) > turn.world.now()) continue;
    bars[q_id] = (bars[q_id] ?? 0) + diamonds;
    if (bars[q_id] < q_cost_diamond) continue;
    bars[q_id] = 0;
    addMonth(turn, q_id);
    sendMail(turn, switchedOn.title, switchedOn.text);
  }
});

// the angel's and the god's favour

const HELD = 2;
const favours = [
  [offers.angel.id, q_month_angel_privilege, wire.ReqAngelPrivilegePanelMsg, wire.ResAngelPrivilegePanelMsg],
  [offers.god.id, q_month_god_privilege, wire.ReqGodPrivilegePanelMsg, wire.ResGodPrivilegePanelMsg],
] as const;

for (const [index, [product, , Request, Answer]] of favours.entries()) {
  on<InstanceType<typeof Request>>(Request, turn => {
    const end = endOf(turn, product);
    const info = new wire.PrivilegeInfo({
      type: index + 1,
      state: end > turn.world.now() ? HELD : 0,
      expireTime: BigInt(end),
    });
    turn.send(new Answer({ info }));
  });
}

/** What the player's VIP level adds to each day of the golden month card. */
function extrasOf({ vip }: Player): string {
  const { q_month_card_dia, q_month_card_fra } = q_vip.get(vip)!;
  return `;${DIAMONDS},${q_month_card_dia};${q_month_card_fra}`;
}

/** When each of these ends, and what it pays a day. */
const dailyPay = (turn: Turn): (readonly [end: number, goods: string])[] => [
  ...q_month_card.values().map(({ q_id, q_cost_diamond }) => {
    const goods = `${DIAMONDS},${Math.round(q_cost_diamond * DAILY_SHARE)}`;
    return [endOf(turn, q_id), q_id === goldenCard.q_id ? goods + extrasOf(turn.player) : goods] as const;
  }),
  ...passes.map(({ id, daily }) => [endOf(turn, id), `${DIAMONDS},${daily}`] as const),
  ...favours.map(([product, table]) => [endOf(turn, product), table.get(1)!.q_reward] as const),
];

const ofTheDay = {
  title: say('From your cards and passes', 'От ваших карт и пропусков'),
  text: say(
    'Month cards, passes and favours bring this every day for a month.',
    'Карты месяца, пропуска и благословения приносят это каждый день в течение месяца.',
  ),
};

// They pay by letter when a day begins, from the day after the purchase on. Missed days come with the next login.
onTime(turn => {
  const { until, paidDay } = cards(turn.player);
  const { day } = turn.world;
  if (paidDay === day) return;
  cards(turn.player).paidDay = day;
  // The machine's clock ran ahead, and has been put right: as much is left as before.
  if (day < paidDay) for (const id of Object.keys(until).map(Number)) until[id] -= (paidDay - day) * DAY;
  const due = dailyPay(turn).flatMap(([end, goods]) => {
    const days = Math.min(day, turn.world.dayAt(end)) - paidDay;
    return Array.from({ length: Math.max(days, 0) }, () => goods);
  });
  if (due.length) sendMail(turn, ofTheDay.title, ofTheDay.text, sumItems(due).join(';'));
});

// the glory card

innerActivity({
  id: InnerActivityId.gloryMonthCard,
  functionId: welfare.gloryCard.id,
  runs: () => true,
  round: ({ world }) => ({ number: 1, day: 1, end: world.beginOf(world.day + 1) }),
  missions(turn) {
    const days = daysWith(turn, GLORY_CARD);
    const button = (state: number) => ({ type: InnerWidgetType.button, state });
    const rewards = q_inner_month_card_reward.values().map(({ q_id, q_day, q_reward }) => {
      const claims = tally(turn, lasting(`glory ${q_id}`));
      const state = innerState(days >= q_day, claims.value > 0);
      const press = () => {
        if (state !== InnerState.ready) return;
        claims.value++;
        award(turn, q_reward);
      };
      return { type: 2, id: q_id, widget: button(state), press };
    });
    return [
      { type: 0, id: 0, widget: button(innerState(true, days > 0)) },
      { type: 1, id: 0, widget: { type: InnerWidgetType.text, params: [1] } },
      ...rewards,
    ];
  },
});

const EVENTS = 129;
const OFFERS_TAB = 2;
/** Where the tile shows, its background, icon and text; then the function, the place and the tab that it leads to. */
const tile = [
  welfare.gloryCard.id,
  '',
  'res/ui/activity/icon_gift.png',
  'More offers among the events',
  EVENTS,
  1,
  OFFERS_TAB,
];

activity({
  id: 9651,
  name: 'Glory advert',
  icon: 'cup',
  type: 'JumpAdvert',
  modelType: 0,
  panels: [],
  widgets: () => [],
  missions: () => [{ modelType: 2076, widgets: tile.map((value, i) => text(i + 1, value)) }],
});

// privilege cards

export function privilegesOf(turn: Turn): wire.PrivilegeCardBuyRecord[] {
  return q_privilege.values().flatMap(({ q_id, q_productId, q_buying_cycle }) => {
    const since = cards(turn.player).privileges[q_id] ?? boughtOn(turn, q_productId);
    if (since === undefined) return [];
    const isOver = q_buying_cycle !== FOR_EVER && since + q_buying_cycle * DAY <= turn.world.now();
    return isOver ? [] : [new wire.PrivilegeCardBuyRecord({ qid: q_id, buyTime: BigInt(since) })];
  });
}

on(wire.ReqPrivileInfoMsg, turn =>
  turn.send(new wire.ResPrivileInfoMsg({ privilegeCardList: privilegesOf(turn) })),
);

on(wire.ReqBuyPrivilegeCardMsg, (turn, { qid }) => {
  const card = q_privilege.find(qid);
  const owned = () => privilegesOf(turn).find(record => record.qid === qid);
  if (card?.q_type !== PrivilegePrice.item || owned()) return refuse(turn);
  if (!pay(turn, card.q_consume)) return;
  cards(turn.player).privileges[qid] = turn.world.now();
  award(turn, card.q_reward);
  turn.send(new wire.ResBuyPrivilegeCardMsg({ record: owned() }));
});
