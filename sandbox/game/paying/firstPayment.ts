/*
 * Hands out the rewards of the first payment and answers for the starter pack. A purchase adds its
 * cost to the player's kept cents, and once these are above 0 he can claim one reward of each type
 * a day, as far as his VIP level allows. The info message, the claim, the badge and the opening of
 * the function read the same record of cents and claimed days.
 */
import { q_recharge } from '../../../src/data/config/moneyTables';
import { q_first_charge } from '../../../src/data/config/reFirstManager';
import * as wire from '../../../src/protocol/recharge';
import { PaidFunction, STARTER_PACK } from '../../content/vip';
import { badge } from '../badges';
import { opensWhile } from '../functions';
import { on, onPeriod, type Turn } from '../handlers';
import { keep } from '../player';
import { boughtOn, onPurchase } from '../recharge';
import { forVeteran } from '../veteran';
import { award } from '../wallet';

const TYPES = [1, 2];

const record = keep('firstPayment', () => ({
  cents: 0,
  /** The day on which each reward was claimed. */
  claimed: {} as Record<number, number>,
}));

/** The reward that was claimed today, or else the next one. */
function rewardOf({ player, world }: Turn, type: number) {
  const { claimed } = record(player);
  // An unclaimed row counts as if claimed today, and one from an earlier day is passed over. If
  // the first row was claimed on day 4, it is still found on day 4, and the second comes on day 5.
  // So the order of the table is the order of the rewards.
  return q_first_charge
    .values()
    .find(({ q_id, q_type }) => q_type === type && (claimed[q_id] ?? world.day) === world.day);
}

function claimable(turn: Turn) {
  const { cents, claimed } = record(turn.player);
  // The reward claimed today is still what rewardOf returns. Dropping it here holds each type to
  // one claim a day.
  return TYPES.flatMap(type => rewardOf(turn, type) ?? []).filter(
    ({ q_id, q_need_vip }) => cents > 0 && turn.player.vip >= q_need_vip && !(q_id in claimed),
  );
}

function tell(turn: Turn): void {
  const own = record(turn.player);
  const [qid1, qid2] = TYPES.map(type => rewardOf(turn, type)?.q_id ?? 0);
  const gotIds = Object.keys(own.claimed).map(Number);
  turn.send(new wire.ResFirstRechargeInfoMsg({ totalMoney: own.cents, qid1, qid2, gotIds }));
}

on(wire.ReqFirstRechargeInfoMsg, tell);
onPeriod(({ world }) => world.day, tell);

onPurchase(({ player }, product) => {
  record(player).cents += q_recharge.get(product)?.q_cost ?? 0;
});

on(wire.ReqGetFirstRechargeRewardMsg, (turn, { qid }) => {
  const reward = claimable(turn).find(row => row.q_id === qid);
  if (reward) {
    // Once this is recorded, a repeated request finds nothing claimable and gets state 0.
    record(turn.player).claimed[qid] = turn.world.day;
    award(turn, reward.q_reward);
  }
  turn.send(new wire.ResGetFirstRechargeRewardMsg({ state: reward ? 1 : 0, qid }));
});

badge(
  PaidFunction.firstPayment,
  turn => claimable(turn).length,
  turn => {
    for (const { q_id } of claimable(turn)) record(turn.player).claimed[q_id] = turn.world.day;
  },
);
opensWhile(PaidFunction.firstPayment, ({ player }) =>
  q_first_charge.keys().some(id => !(id in record(player).claimed)),
);

forVeteran(({ player }) => {
  record(player).cents = 9999;
});

// the starter pack

const isForSale = (turn: Turn) => boughtOn(turn, STARTER_PACK) === undefined;

opensWhile(PaidFunction.starterPack, isForSale);
on(wire.ReqGetFirstRechargeRewardIndexMsg, ({ send }) =>
  send(new wire.ResGetFirstRechargeRewardIndexMsg({ rewardIndex: 1, rewardGiftIndex: 1 })),
);
on(wire.ReqGetFirstRechargeGiftInfoMsg, turn =>
  turn.send(new wire.ResGetFirstRechargeGiftInfoMsg({ state: isForSale(turn) ? 1 : 2 })),
);
