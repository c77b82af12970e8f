import { q_god_debris } from '../../src/data/config/godLookTables';
import { ComposeGod, ReqComposeGodMsg, ResComposeGodMsg } from '../../src/protocol/gods';
import { heroOf } from '../content/gear';
import { on } from './handlers';
import { addHero } from './heroes';
import { pay } from './wallet';

/** Makes heroes of their pieces. */
on(ReqComposeGodMsg, (turn, { itemModelId, num }) => {
  const row = q_god_debris.get(itemModelId);
  if (!row || num < 1 || !pay(turn, `${itemModelId},${row.q_needDebrisNum}`, num)) return;
  const made = Array.from({ length: num }, () => addHero(turn, heroOf(itemModelId)));
  const listModelId = made.map(({ model, stars }) => new ComposeGod({ godModelId: model, star: stars }));
  turn.send(new ResComposeGodMsg({ listModelId }));
});
