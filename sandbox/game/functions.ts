import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { FuncOpenInfo, ResFuncOpenInfoMsg, ResFuncOpenUpdateListMsg } from '../../src/protocol/functionOpen';
import { onEnter, onSettle } from './handlers';
import type { Player } from './player';

/** Which functions the client of a player knows to be open. */
const told = new WeakMap<Player, Map<number, boolean>>();

const openFunctions = ({ level, vip }: Player) =>
  new Map(q_funcopen.values().map(row => [row.q_id, level >= row.q_needlv && vip >= row.q_needvip]));

const infos = (functions: Iterable<readonly [number, boolean]>) =>
  Array.from(functions, ([nFuncId, isOpen]) => new FuncOpenInfo({ nFuncId, nState: isOpen ? 1 : 0 }));

onEnter(({ player, send }) => {
  const open = openFunctions(player);
  told.set(player, open);
  send(new ResFuncOpenInfoMsg({ FuncOpenInfo: infos(open) }));
});

onSettle(({ player, send }) => {
  const before = told.get(player);
  const now = openFunctions(player);
  const changed = [...now].filter(([id, isOpen]) => before?.get(id) !== isOpen);
  if (!changed.length) return;
  told.set(player, now);
  send(new ResFuncOpenUpdateListMsg({ updateList: infos(changed) }));
});
