import {
  ReqAllRedPointInfoMsg,
  ResAllRedPointInfoMsg,
  ResRedPointInfoMsg,
} from '../../src/protocol/redPoint';
import { RedPointInfo } from '../../src/protocol/roleRecords';
import { on, onSettle, type Turn } from './handlers';
import type { Player } from './player';

type Count = (turn: Turn) => number;

const badges = new Map<number, Count>();
/** The counts that the client of a player shows. */
const told = new WeakMap<Player, Map<number, number>>();

/**
 * Lets a function's button show a red point while there is something to count. Nobody has to tell when that changes.
 *
 *     badge(108, ({ player }) => unreadMails(player).length);
 */
export function badge(functionId: number, count: Count): void {
  badges.set(functionId, count);
}

const countAll = (turn: Turn) => new Map([...badges].map(([id, count]) => [id, count(turn)]));

on(ReqAllRedPointInfoMsg, turn => {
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
