import { q_lifetime_card, q_lifetime_card_exreward } from '../../src/data/config/moneyTables';
import { DAY } from '../../src/framework/utils/durations';
import {
  ReqLifeCardInfoMsg,
  ReqLifeCardRewardMsg,
  ResLifeCardInfoMsg,
  ResLifeCardRewardMsg,
} from '../../src/protocol/recharge';
import { offers } from '../content/offers';
import { welfare } from '../content/welfare';
import { badge } from './badges';
import { on, type Turn } from './handlers';
import { keep } from './player';
import { boughtOn, onPurchase } from './recharge';
import { award } from './wallet';

const claims = keep('offers', () => ({
  /** The last day of the card for life whose things have been claimed. */
  cardDay: 0,
}));

/** How many days a product has been the player's, counting the first; 0 without it. */
export function daysWith({ player, world }: Turn, product: number): number {
  const since = boughtOn(player, product);
  return since === undefined ? 0 : world.day - Math.floor(since / DAY) + 1;
}

/** The days of the card for life that wait to be claimed: today, and those that the player has missed. */
function dueDays(turn: Turn): number[] {
  const days = Array.from({ length: daysWith(turn, offers.lifeCard.id) }, (_, i) => i + 1);
  return days.filter(day => day > claims(turn.player).cardDay);
}

function lifeCard(turn: Turn) {
  const day = daysWith(turn, offers.lifeCard.id);
  return {
    isRecharge: Number(day > 0),
    isObtain: Number(day > 0 && !dueDays(turn).length),
    day: Math.max(day, 1),
  };
}

on(ReqLifeCardInfoMsg, turn => turn.send(new ResLifeCardInfoMsg(lifeCard(turn))));

on(ReqLifeCardRewardMsg, turn => {
  const due = dueDays(turn);
  if (due.length) {
    claims(turn.player).cardDay = due.at(-1)!;
    const goods = due.flatMap(day => [
      q_lifetime_card.get(1)?.q_reward,
      q_lifetime_card_exreward.find(day)?.q_reward ?? '',
    ]);
    award(turn, goods.join(';'));
  }
  turn.send(new ResLifeCardRewardMsg(lifeCard(turn)));
});

// Bought again, its days count anew.
onPurchase((turn, product) => {
  if (product === offers.lifeCard.id) claims(turn.player).cardDay = 0;
});

badge(welfare.lifeCard.id, turn => dueDays(turn).length);
