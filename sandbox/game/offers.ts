import { q_lifetime_card, q_lifetime_card_exreward } from '../../src/data/config/moneyTables';
import { sumItems } from '../../src/data/config/welfare/itemSums';
import { clamp } from '../../src/platform/clamp';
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
import { boughtOn } from './recharge';
import { award } from './wallet';

const claims = keep('offers', () => ({
  /** How many days of the card for life have been claimed. */
  cardDay: 0,
}));

/** How many days a product has been the player's, counting the first; 0 without it. */
export function daysWith(turn: Turn, product: number): number {
  const since = boughtOn(turn, product);
  return since === undefined ? 0 : turn.world.day - turn.world.dayAt(since) + 1;
}

/** How many days of the card for life wait to be claimed: today, and those that the player has missed. */
function dueDays(turn: Turn): number {
  const own = claims(turn.player);
  const days = daysWith(turn, offers.lifeCard.id);
  // More may be claimed than there are: the machine's clock has been put right, or the card was bought again.
  own.cardDay = clamp(own.cardDay, 0, days);
  return days - own.cardDay;
}

function lifeCard(turn: Turn) {
  const day = daysWith(turn, offers.lifeCard.id);
  return {
    isRecharge: Number(day > 0),
    isObtain: Number(day > 0 && !dueDays(turn)),
    day: Math.max(day, 1),
  };
}

on(ReqLifeCardInfoMsg, turn => turn.send(new ResLifeCardInfoMsg(lifeCard(turn))));

on(ReqLifeCardRewardMsg, turn => {
  const own = claims(turn.player);
  const goods: string[] = [];
  for (let due = dueDays(turn); due > 0; due--) {
    const extra = q_lifetime_card_exreward.find(++own.cardDay);
    goods.push(q_lifetime_card.get(1)!.q_reward, extra?.q_reward ?? '');
  }
  if (goods.length) award(turn, sumItems(goods).join(';'));
  turn.send(new ResLifeCardRewardMsg(lifeCard(turn)));
});

badge(welfare.lifeCard.id, dueDays);
