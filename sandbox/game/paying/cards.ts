import { q_inner_month_card_reward } from '../../../src/data/config/activities/innerActivityTables';
import { FOR_EVER, PrivilegePrice, q_privilege } from '../../../src/data/config/giftPackProtoManager';
import {
  q_month_angel_privilege,
  q_month_card,
  q_month_god_privilege,
  q_recharge,
  q_subscribe,
} from '../../../src/data/config/moneyTables';
import {
  InnerActivityId,
  InnerState,
  InnerWidgetType,
} from '../../../src/data/nodes/activities/innerActivityInfo';
import { sum } from '../../../src/framework/mathUtils';
import { DAY } from '../../../src/framework/utils/durations';
import * as wire from '../../../src/protocol/benefits';
import { RechargeInfoBean, ReqRechargeInfoMsg, ResRechargeInfoMsg } from '../../../src/protocol/recharge';
import { GLORY_CARD, SUBSCRIBED_CARDS } from '../../content/cards';
import { DIAMONDS } from '../../content/items';
import { offers } from '../../content/offers';
import { welfare } from '../../content/welfare';
import { activity, lasting, tally } from '../activities/running';
import { text } from '../activities/widgets';
import { on, onSettle, type Turn } from '../handlers';
import { innerActivity, innerState } from '../innerActivities/running';
import { daysWith } from '../offers';
import { keep } from '../player';
import { boughtOn, onPurchase } from '../recharge';
import { refuse } from '../refuse';
import { award, pay } from '../wallet';

const MONTH = 30 * DAY;
/** Of a month card's price, what it pays each day. */
const DAILY_SHARE = 0.1;
/** The term of subscribed cards that adds to the gold. */
const MORE_GOLD = 2;

const cards = keep('cards', () => ({
  /** By month card: the diamonds bought towards it, and when it ends. */
  bars: {} as Record<number, number>,
  ends: {} as Record<number, number>,
  paidDay: -1,
  /** When each privilege card was bought. */
  privileges: {} as Record<number, number>,
}));

/** When a product that lasts a month ends; 0 for one that doesn't run. */
function endOf({ player, world }: Turn, product: number): number {
  const end = (boughtOn(player, product) ?? -MONTH) + MONTH;
  return end > world.now() ? end : 0;
}

/** The share of gold that the subscribed cards add to what the troop finds while its player is away. */
export function goldWhileAway(turn: Turn): number {
  const { q_values_month, q_values_month2 } = q_subscribe.get(MORE_GOLD)!;
  const shares = [q_values_month, q_values_month2].map(Number);
  return sum(SUBSCRIBED_CARDS.map((card, i) => (endOf(turn, card) ? shares[i] : 0))) / 100;
}

function monthCardEnd({ player, world }: Turn, id: number): number {
  const end = cards(player).ends[id] ?? 0;
  return end > world.now() ? end : 0;
}

// month cards, switched on by diamonds or subscribed to

on(ReqRechargeInfoMsg, turn => {
  const bean = (modelId: number, end: number, value = 0) =>
    new RechargeInfoBean({ modelId, expireTime: Math.ceil(end / 1000), value });
  const cardInfos = [
    ...q_month_card.keys().map(id => bean(id, monthCardEnd(turn, id), cards(turn.player).bars[id])),
    ...SUBSCRIBED_CARDS.map(id => bean(id, endOf(turn, id))),
  ];
  turn.send(new ResRechargeInfoMsg({ cardInfos }));
});

onPurchase((turn, product) => {
  const { bars, ends } = cards(turn.player);
  for (const { q_id, q_cost_diamond } of q_month_card.values()) {
    if (monthCardEnd(turn, q_id)) continue;
    bars[q_id] = (bars[q_id] ?? 0) + (q_recharge.get(product)?.q_diamond ?? 0);
    if (bars[q_id] < q_cost_diamond) continue;
    bars[q_id] = 0;
    ends[q_id] = turn.world.now() + MONTH;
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
    const info = new wire.PrivilegeInfo({ type: index + 1, state: end ? HELD : 0, expireTime: BigInt(end) });
    turn.send(new Answer({ info }));
  });
}

// All of these pay by themselves when a day begins.
onSettle(turn => {
  const own = cards(turn.player);
  if (own.paidDay === turn.world.day) return;
  own.paidDay = turn.world.day;
  const due = [
    ...q_month_card
      .values()
      .filter(card => monthCardEnd(turn, card.q_id))
      .map(card => `${DIAMONDS},${Math.round(card.q_cost_diamond * DAILY_SHARE)}`),
    ...SUBSCRIBED_CARDS.filter(id => endOf(turn, id)).map(id => `${DIAMONDS},${q_recharge.get(id)?.q_daily}`),
    ...favours.filter(([product]) => endOf(turn, product)).map(([, table]) => table.get(1)?.q_reward),
  ];
  if (due.length) award(turn, due.join(';'));
});

// the glory card

innerActivity({
  id: InnerActivityId.gloryMonthCard,
  functionId: welfare.gloryCard.id,
  runs: () => true,
  round: ({ world }) => ({ number: 1, day: 1, end: (world.day + 1) * DAY }),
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

export function privilegesOf({ player, world }: Turn): wire.PrivilegeCardBuyRecord[] {
  return q_privilege.values().flatMap(({ q_id, q_productId, q_buying_cycle }) => {
    const since = cards(player).privileges[q_id] ?? boughtOn(player, q_productId);
    if (since === undefined) return [];
    const isOver = q_buying_cycle !== FOR_EVER && since + q_buying_cycle * DAY <= world.now();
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
