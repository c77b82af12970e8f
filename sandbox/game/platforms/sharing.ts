/*
 * Counts a player's shares and pays for them in two separate ways. A share request without an id
 * adds a moment to `times`, whose length opens the tiers of `q_wx_share`; one with an id makes
 * that task claimable instead. Both kinds of claim store the new state, pay, and answer with the
 * state worked out afresh.
 */
import { q_fb_task_share, q_wx_share, WXProtoMgr } from '../../../src/data/config/welfare/wxProtoMgr';
import { ShareTaskState } from '../../../src/data/nodes/welfare/wxDataNode';
import { DAY } from '../../../src/framework/utils/durations';
import * as wire from '../../../src/protocol';
import { on, type Turn } from '../handlers';
import { keep } from '../player';
import { forVeteran } from '../veteran';
import { award } from '../wallet';

const Tier = { open: 0, claimable: 1, claimed: 2 } as const;

const shares = keep('shares', () => ({
  /** When each share that counted was made. */
  times: [] as number[],
  claimed: [] as number[],
  /** The states of the tasks that have been shared. */
  tasks: {} as Record<number, number>,
}));

const sharesToday = ({ player, world }: Turn) =>
  shares(player).times.filter(time => time >= world.beginOf(world.day)).length;

/**
 * Tiers go by all shares ever counted, not by today's: with a `q_count` of 3, the third share
 * makes the tier claimable. Claimed tiers are asked first, since their count stays reached.
 */
function tierState({ player }: Turn, qId: number): number {
  const { times, claimed } = shares(player);
  if (claimed.includes(qId)) return Tier.claimed;
  const row = q_wx_share.find(qId);
  return row && times.length >= row.q_count ? Tier.claimable : Tier.open;
}

on(wire.ReqWeiXinSharePanelMsg, turn => {
  const { times } = shares(turn.player);
  const infos = q_wx_share.keys().map(qId => new wire.ShareStateInfo({ qId, state: tierState(turn, qId) }));
  // `BigInt` throws on a fraction, so the moment is rounded down first. Without any share 0 is
  // sent.
  const time = BigInt(Math.floor(times.at(-1) ?? 0));
  turn.send(
    new wire.ResWeiXinSharePanelMsg({ count: times.length, dayCount: sharesToday(turn), infos, time }),
  );
});

/** All tasks ask for a level. */
function taskState({ player }: Turn, qId: number): number {
  // Without a row this compares with NaN, which is false, so an unknown task is closed.
  const isReached = player.level >= Number(q_fb_task_share.find(qId)?.q_param);
  return shares(player).tasks[qId] ?? (isReached ? ShareTaskState.toShare : ShareTaskState.closed);
}

on(wire.ReqTaskShareOpenPanelMsg, turn => {
  const tasks = q_fb_task_share
    .keys()
    .map(qId => new wire.TaskShareInfo({ qId, state: taskState(turn, qId), progress: turn.player.level }));
  turn.send(new wire.ResTaskShareOpenPanelMsg({ tasks }));
});

on(wire.ReqWeiXinShareMsg, (turn, { id }) => {
  const { times, tasks } = shares(turn.player);
  if (id) {
    if (taskState(turn, id) === ShareTaskState.toShare) tasks[id] = ShareTaskState.claimable;
    return;
  }
  const { maxShareCnt, shareInterval } = WXProtoMgr.Instance;
  const now = turn.world.now();
  // The interval is in seconds, the moments in milliseconds: with 60, the next share counts from
  // 60000 after the last counted one. Shares too early or over the daily limit are dropped without
  // an answer.
  if (sharesToday(turn) < maxShareCnt && now >= (times.at(-1) ?? 0) + shareInterval * 1000) times.push(now);
});

on(wire.ReqWeiXinShareGetRewardMsg, (turn, { qId }) => {
  if (tierState(turn, qId) === Tier.claimable) {
    shares(turn.player).claimed.push(qId);
    award(turn, q_wx_share.find(qId)?.q_reward ?? '');
  }
  turn.send(new wire.ResWeiXinShareGetRewardMsg({ qId, state: tierState(turn, qId) }));
});

on(wire.ReqTaskShareGetRewardMsg, (turn, { qId }) => {
  if (taskState(turn, qId) === ShareTaskState.claimable) {
    shares(turn.player).tasks[qId] = ShareTaskState.claimed;
    award(turn, q_fb_task_share.find(qId)?.q_reward ?? '');
  }
  turn.send(new wire.ResTaskShareGetRewardMsg({ qId, state: taskState(turn, qId) }));
});

forVeteran(({ player, world }) => {
  // From four days ago to one day ago, oldest first, as `times.at(-1)` must be the latest.
  const times = Array.from({ length: 4 }, (_, day) => world.now() - (4 - day) * DAY);
  Object.assign(shares(player), { times, claimed: [1] });
});
