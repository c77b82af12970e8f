/*
 * Keeps a wall of cups for each player and pays rewards for their total worth. On settling, the
 * player's deed counts are compared with the trophy list and missing cups are added, each at most
 * once. The worth is summed from the cups when needed, and only the last level taken is stored, so
 * rewards are claimed level by level.
 */
import { q_trophy, q_trophy_reward } from '../../src/data/config/honourProtoManagers';
import * as wire from '../../src/protocol/honorWall';
import { trophies } from '../content/profile';
import { badge } from './badges';
import { playerButton } from './buttons';
import { on, onSettle, type Turn } from './handlers';
import { inRole } from './people';
import { keep, type Player } from './player';
import { inRecord } from './record';
import { deedsOf } from './tasks/deeds';
import { forVeteran } from './veteran';
import { award } from './wallet';

const REWARD_WAITS = 9701;

/** The trophies, and the last level whose reward was taken. */
const wall = keep('trophies', () => ({ cups: [] as { cupId: number; time: bigint }[], level: 0 }));

const worth = (player: Player) =>
  wall(player).cups.reduce((sum, { cupId }) => sum + (q_trophy.get(cupId)?.q_exp ?? 0), 0);
const shown = (player: Player) => ({
  cups: wall(player).cups.map(cup => new wire.HonorWallCupBean(cup)),
  cupExp: worth(player),
});

/**
 * Looks only at the level after the last one taken. After level 2 that is level 3, even if the
 * worth would do for level 4; past the last level it gives undefined.
 */
function earnedLevel(player: Player) {
  const next = q_trophy_reward.get(wall(player).level + 1);
  return next && next.q_exp <= worth(player) ? next : undefined;
}

function giveTrophy({ player, send, world }: Turn, cupId: number): void {
  const { cups } = wall(player);
  // Settling offers reached trophies again and again, so a cup already held must end here without
  // a message.
  if (cups.some(cup => cup.cupId === cupId)) return;
  const cup = { cupId, time: BigInt(world.now()) };
  cups.push(cup);
  send(new wire.ResHonorWallUnlockMsg({ cup: new wire.HonorWallCupBean(cup) }));
}

onSettle(turn => {
  const { ever } = deedsOf(turn.player, turn.world);
  // A cup's id is its position in the list plus 1, so reordering `trophies` would change what
  // stored cups mean.
  for (const [i, { deed, times }] of trophies.entries())
    if ((ever[deed] ?? 0) >= times) giveTrophy(turn, i + 1);
});

inRecord(player => ({ cupSize: wall(player).cups.length }));
inRole(player => ({ egoCount: wall(player).cups.length }));

on(wire.ReqHonorWallInfoMsg, ({ player, send }) =>
  send(new wire.ResHonorWallInfoMsg({ ...shown(player), level: wall(player).level })),
);

on(wire.ReqOtherHonorWallMsg, ({ send, world }, { roleId }) => {
  // For an unknown player the reply carries just the role id.
  const other = world.findPlayer(roleId);
  send(new wire.ResOtherHonorWallMsg({ roleId, ...(other && shown(other)) }));
});

on(wire.ReqHonorWallRewardMsg, (turn, { level }) => {
  const own = wall(turn.player);
  const earned = earnedLevel(turn.player);
  // A level that is not the next one, or not yet earned, pays nothing, and the reply repeats the
  // stored level.
  if (earned?.q_id === level) {
    own.level = level;
    award(turn, earned.q_reward);
  }
  turn.send(new wire.ResHonorWallRewardMsg({ level: own.level }));
});

badge(REWARD_WAITS, ({ player }) => (earnedLevel(player) ? 1 : 0));

forVeteran(turn => {
  for (const cupId of [1, 2]) giveTrophy(turn, cupId);
});

playerButton('Give', 'The next trophy', turn => {
  // The number of cups is used as a position: with 2 cups the third id is tried.
  const next = q_trophy.keys()[wall(turn.player).cups.length];
  if (next) giveTrophy(turn, next);
});
