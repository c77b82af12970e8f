import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import {
  ReqAllRedPointInfoMsg,
  ResAllRedPointInfoMsg,
  ResRedPointInfoMsg,
} from '../../src/protocol/redPoint';
import { RedPointInfo } from '../../src/protocol/roleRecords';
import { on, onSettle, type Turn } from './handlers';
import type { Player } from './player';
import { forVeteranAtLast } from './veteran';

type Count = (turn: Turn) => number;

const badges = new Map<number, Count>();
/** The counts that the client of a player shows. */
const told = new WeakMap<Player, Map<number, number>>();

/**
 * Lets a function's button show a red point while something waits there that has come to the player: a reward, a gift, a
 * word of others. What he may buy, draw or raise at any time is no news. Nobody has to tell when the count changes.
 *
 *     badge(108, ({ player }) => unreadMails(player).length);
 *
 * `take` takes all that waits: so the veteran has done with what his past has brought.
 */
export function badge(functionId: number, count: Count, take?: (turn: Turn) => void): void {
  badges.set(functionId, count);
  if (take) forVeteranAtLast(take);
}

/** Only what the server counts: a count of 0 would hide what the client counts itself, or in the functions below. */
function countAll(turn: Turn): Map<number, number> {
  const least = turn.world.switches.redPoints ? 1 : 0;
  const functions = new Set([
    ...badges.keys(),
    ...(least ? q_funcopen.keys() : (told.get(turn.player)?.keys() ?? [])),
  ]);
  return new Map([...functions].map(id => [id, Math.max(badges.get(id)?.(turn) ?? 0, least)]));
}

on(ReqAllRedPointInfoMsg, turn => {
  told.delete(turn.player);
  const counts = countAll(turn);
  told.set(turn.player, counts);
  const redPointList = [...counts].map(([funcId, num]) => new RedPointInfo({ funcId, num }));
  turn.send(new ResAllRedPointInfoMsg({ redPointList }));
});

onSettle(turn => {
  const before = told.get(turn.player);
  if (!before) return;
  for (const [funcId, num] of countAll(turn)) {
    if (before.get(funcId) === num) continue;
    before.set(funcId, num);
    turn.send(new ResRedPointInfoMsg({ redPoint: new RedPointInfo({ funcId, num }) }));
  }
});
