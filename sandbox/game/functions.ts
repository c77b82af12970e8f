import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import {
  FuncOpenInfo,
  ResFuncAdvanceIdMsg,
  ResFuncOpenInfoMsg,
  ResFuncOpenUpdateListMsg,
} from '../../src/protocol/functionOpen';
import { onEnter, onSettle, type Turn } from './handlers';
import type { Player } from './player';

/** Which functions the client of a player knows to be open. */
const told = new WeakMap<Player, Map<number, boolean>>();

const conditions = new Map<number, (turn: Turn) => boolean>();

/** Lets a function be open only while something holds, beside the level that it needs. */
export function opensWhile(functionId: number, holds: (turn: Turn) => boolean): void {
  conditions.set(functionId, holds);
}

export function openFunctions(turn: Turn): Map<number, boolean> {
  const { level, vip } = turn.player;
  return new Map(
    q_funcopen
      .values()
      .map(({ q_id, q_needlv, q_needvip }) => [
        q_id,
        level >= q_needlv && vip >= q_needvip && (conditions.get(q_id)?.(turn) ?? true),
      ]),
  );
}

/** The function that is announced next, for which the window of a new level makes the player hope. */
function comingNext({ level }: Player): ResFuncAdvanceIdMsg {
  const coming = q_funcopen.values().filter(({ q_noticelv }) => q_noticelv > level);
  const [next] = coming.sort((a, b) => a.q_noticelv - b.q_noticelv);
  return new ResFuncAdvanceIdMsg({ advanceId: next?.q_id ?? 0 });
}

const infos = (functions: Iterable<readonly [number, boolean]>) =>
  Array.from(functions, ([nFuncId, isOpen]) => new FuncOpenInfo({ nFuncId, nState: isOpen ? 1 : 0 }));

onEnter(turn => {
  const { player, send } = turn;
  const open = openFunctions(turn);
  told.set(player, open);
  send(new ResFuncOpenInfoMsg({ FuncOpenInfo: infos(open) }), comingNext(player));
});

onSettle(turn => {
  const { player, send } = turn;
  const before = told.get(player);
  const now = openFunctions(turn);
  const changed = [...now].filter(([id, isOpen]) => before?.get(id) !== isOpen);
  if (!changed.length) return;
  told.set(player, now);
  send(new ResFuncOpenUpdateListMsg({ updateList: infos(changed) }), comingNext(player));
});
