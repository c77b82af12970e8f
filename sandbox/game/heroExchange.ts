/*
 * Swaps the model of a hero for another that starts with the same number of stars. A paid request
 * draws the new model and keeps it as the player's one proposal, which is told again at login
 * until it is confirmed or cancelled. Confirming changes only the model, so the hero keeps its id.
 */
import { q_godexchange } from '../../src/data/config/gods/godGrowthTables';
import { q_god } from '../../src/data/config/godTables';
import * as wire from '../../src/protocol/godExchange';
import { heroes } from '../content/heroes';
import { on, onEnter, type Turn } from './handlers';
import { details, findHero, summary } from './heroes';
import { keep } from './player';
import { pay } from './wallet';

/** No model: nothing is proposed. */
const proposal = keep('heroExchange', () => ({ godId: 0n, modelId: 0 }));
const tell = ({ player, send }: Turn) => send(new wire.ResLastExchangeResultMsg(proposal(player)));

onEnter(turn => {
  if (proposal(turn.player).modelId) tell(turn);
});

on(wire.ReqGodExchangeMsg, (turn, { godId }) => {
  const hero = findHero(turn.player, godId);
  const price = hero && !hero.isLocked && q_godexchange.find(hero.stars)?.q_cost;
  const peers = heroes.filter(
    ({ id, stars }) => hero && id !== hero.model && stars === q_god.find(hero.model)?.q_initStar,
  );
  // Payment comes last, so nothing is taken when there is nobody to draw.
  if (price && peers.length && pay(turn, price))
    Object.assign(proposal(turn.player), { godId, modelId: peers[turn.world.roll(peers.length)].id });
  tell(turn);
});

on(wire.ReqCancelExchangeMsg, turn => {
  proposal(turn.player).modelId = 0;
  tell(turn);
});

on(wire.ReqGodConfirmExchangeMsg, (turn, { godId }) => {
  const proposed = proposal(turn.player);
  const hero = findHero(turn.player, godId);
  if (!hero || proposed.godId !== godId || !proposed.modelId) {
    tell(turn);
    return;
  }
  hero.model = proposed.modelId;
  // Cleared so that one payment can't be confirmed twice.
  proposed.modelId = 0;
  turn.send(new wire.ResExchangeNewGodDetailInfoMsg({ detail: [details(hero)], pictorial: [summary(hero)] }));
});
