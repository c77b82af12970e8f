/*
 * Keeps count of the adverts a player has watched and gives what they earn: a reward at once,
 * progress in the tasks and a turn of the capsule machine. The limit on watching and some gift
 * purchases belong to a round, which adverts renews when it is first asked after the round's end.
 * Tasks and turns outlast the rounds, so their code reads the record directly.
 */
import {
  type AdTask,
  IncentiveAdMgr,
  NEVER,
  q_view_ads_gift,
  q_view_ads_reward,
  q_view_egg_jackpot,
} from '../../../src/data/config/welfare/incentiveAdMgr';
import { HOUR } from '../../../src/framework/utils/durations';
import * as wire from '../../../src/protocol/rewardedAds';
import { badge } from '../badges';
import { on, type Turn } from '../handlers';
import { keep } from '../player';
import { onPurchase } from '../recharge';
import { forVeteran } from '../veteran';
import { award, give, valueItems } from '../wallet';

const Task = { running: 0, claimable: 1, claimed: 2 } as const;
const AdFunction = { watching: 13006, capsules: 13007 } as const;

/**
 * `watched` only grows by watching and decides the tasks, while `twists` gains one for each
 * rewarded advert and loses one for each capsule.
 */
const record = keep('adverts', () => ({
  watched: 0,
  twists: 0,
  claimed: [] as number[],
  /** When `inRound` and the purchases of some gifts begin anew. */
  resetAt: 0,
  inRound: 0,
  bought: {} as Record<number, number>,
}));

/**
 * Call this rather than `record` wherever `inRound`, `resetAt` or `bought` matter, or the numbers
 * of an ended round would be used. A new record has resetAt 0, so its first call begins a round.
 */
function adverts({ player, world }: Turn) {
  const own = record(player);
  if (world.now() < own.resetAt) return own;
  const round = IncentiveAdMgr.Instance.resetTimedia * HOUR;
  const midnight = world.beginOf(world.day);
  // Rounds are counted from midnight. With 6 hours each, 14:30 lies in the third, which ends at
  // 18:00; at exactly 12:00 the end is 18:00 too, so it always lies ahead.
  own.resetAt = midnight + (Math.floor((world.now() - midnight) / round) + 1) * round;
  own.inRound = 0;
  // Gifts marked NEVER keep their count, which makes their limit one for good.
  for (const { q_id, q_reset } of q_view_ads_gift.values()) if (q_reset !== NEVER) own.bought[q_id] = 0;
  return own;
}

// watching

on(wire.ReqViewAdsInfoMsg, turn => {
  const { inRound, resetAt } = adverts(turn);
  turn.send(new wire.ResViewAdsInfoMsg({ count: inRound, resetTimeTick: BigInt(resetAt) }));
});
on(wire.ReqViewAdsWatchedMsg, turn => {
  const own = adverts(turn);
  const { maxCount, rewards } = IncentiveAdMgr.Instance;
  // Past the limit an advert earns nothing, and it doesn't count for tasks or capsules either.
  if (own.inRound < maxCount) {
    own.inRound++;
    own.watched++;
    own.twists++;
    award(turn, rewards.join(';'));
  }
});

// tasks

function taskOf({ player }: Turn, { q_id, q_need }: AdTask): wire.ViewadsEggTask {
  const { watched, claimed } = record(player);
  // `claimed` is tested first, because a claimed task still has enough adverts watched and would
  // look claimable again.
  const state = claimed.includes(q_id) ? Task.claimed : watched >= q_need ? Task.claimable : Task.running;
  return new wire.ViewadsEggTask({ taskModelId: q_id, state, progress: Math.min(watched, q_need) });
}

const tasksOf = (turn: Turn) => q_view_ads_reward.values().map(row => taskOf(turn, row));

on(wire.ReqViewAdsTaskInfosMsg, turn =>
  turn.send(new wire.ResViewAdsTaskInfosMsg({ taskInfos: tasksOf(turn) })),
);
on(wire.ReqViewAdsGetTaskRewardMsg, (turn, { taskId }) => {
  const row = q_view_ads_reward.find(taskId);
  if (!row) return;
  if (taskOf(turn, row).state === Task.claimable) {
    // Noted before the answer is built, so that the answer shows the task as claimed and a
    // repeated request gets no second reward.
    record(turn.player).claimed.push(taskId);
    award(turn, row.q_reward);
  }
  turn.send(new wire.ResViewAdsGetTaskRewardMsg({ taskInfo: taskOf(turn, row) }));
});
badge(AdFunction.watching, turn => tasksOf(turn).filter(({ state }) => state === Task.claimable).length);

// the capsule machine

on(wire.ReqViewadsEggInfoMsg, ({ player, send }) =>
  send(new wire.ResViewadsEggInfoMsg({ twistedCnt: record(player).twists })),
);
on(wire.ReqViewadsTwistedEggMsg, turn => {
  const own = record(turn.player);
  if (own.twists < 1) return;
  const pools = q_view_egg_jackpot.values();
  const { q_id, q_reward } = pools[turn.world.roll(pools.length)];
  give(turn, q_reward, { shownBy: wire.ResViewadsTwistedEggMsg });
  // The turn is taken before the number is told: with 3 left, the answer says 2.
  turn.send(
    new wire.ResViewadsTwistedEggMsg({
      twistedCnt: --own.twists,
      eggQuality: q_id,
      items: valueItems(q_reward),
    }),
  );
});
badge(AdFunction.capsules, ({ player }) => record(player).twists);

// the pass card

on(wire.ReqViewadsGiftInfosMsg, turn => {
  const { bought, resetAt } = adverts(turn);
  const giftInfos = q_view_ads_gift
    .keys()
    .map(qId => new wire.ViewadsGiftInfo({ qId, buyCnt: bought[qId] ?? 0, resetTimeTick: BigInt(resetAt) }));
  turn.send(new wire.ResViewadsGiftInfosMsg({ giftInfos }));
});
onPurchase((turn, product) => {
  const gift = q_view_ads_gift.values().find(({ q_recharge_id }) => q_recharge_id === product);
  if (!gift) return;
  const { bought } = adverts(turn);
  const count = bought[gift.q_id] ?? 0;
  // As a limit, NEVER means that there is none; the purchases are still counted.
  if (gift.q_limit === NEVER || count < gift.q_limit) {
    bought[gift.q_id] = count + 1;
    award(turn, gift.q_reward);
  }
});

// A veteran starts with four adverts watched and task 1 already claimed.
forVeteran(({ player }) => Object.assign(record(player), { watched: 4, claimed: [1] }));
