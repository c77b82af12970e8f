import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import {
  ReqAllRedPointInfoMsg,
  ResAllRedPointInfoMsg,
  ResRedPointInfoMsg,
} from '../../src/protocol/redPoint';
import { RedPointInfo } from '../../src/protocol/roleRecords';
import { openFunctions } from './functions';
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

/** The same for a function that leads to others, where the client doesn't look behind it by itself. */
export function badgeAbove(functionId: number, below: readonly number[]): void {
  badge(functionId, turn => {
    const open = openFunctions(turn);
    return Number(below.some(id => open.get(id) && badges.get(id)?.(turn)));
  });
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
