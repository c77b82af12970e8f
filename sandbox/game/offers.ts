import { q_lifetime_card, q_lifetime_card_exreward } from '../../src/data/config/moneyTables';
import { DAY } from '../../src/framework/utils/durations';
import {
  ReqLifeCardInfoMsg,
  ReqLifeCardRewardMsg,
  ResLifeCardInfoMsg,
  ResLifeCardRewardMsg,
} from '../../src/protocol/recharge';
import { offers } from '../content/offers';
import { on, type Turn } from './handlers';
import { keep } from './player';
import { boughtOn } from './recharge';
import { award } from './wallet';

const claims = keep('offers', () => ({
  /** The last day on which the card for life brought something. */
  cardDay: -1,
}));

/** How many days a product has been the player's, counting the first; 0 without it. */
export function daysWith({ player, world }: Turn, product: number): number {
  const since = boughtOn(player, product);
  return since === undefined ? 0 : world.day - Math.floor(since / DAY) + 1;
}

function lifeCard(turn: Turn) {
  const day = daysWith(turn, offers.lifeCard.id);
  const isObtained = day > 0 && claims(turn.player).cardDay === day;
  return { isRecharge: day > 0 ? 1 : 0, isObtain: isObtained ? 1 : 0, day: Math.max(day, 1) };
}

on(ReqLifeCardInfoMsg, turn => turn.send(new ResLifeCardInfoMsg(lifeCard(turn))));

on(ReqLifeCardRewardMsg, turn => {
  const { isRecharge, isObtain, day } = lifeCard(turn);
  if (isRecharge && !isObtain) {
    claims(turn.player).cardDay = day;
    award(turn, `${q_lifetime_card.get(1)?.q_reward};${q_lifetime_card_exreward.get(day)?.q_reward}`);
  }
  turn.send(new ResLifeCardRewardMsg(lifeCard(turn)));
});
