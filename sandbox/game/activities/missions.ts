import { activityProducts, type Cents } from '../../content/activities';
import type { Turn } from '../handlers';
import { award, type Goods, pay } from '../wallet';
import { sell, tally } from './running';
import { missionButton, stateOf } from './widgets';

// What most missions do. Each gives `isDue` and `press` for a `Mission`, and its button. A name is kept in the record.

/** A reward that is taken once, when it is earned. */
export function claim(turn: Turn, name: string, goods: Goods, isEarned = true) {
  const taken = tally(turn, name);
  const isDue = isEarned && !taken.value;
  const title = isDue ? 'Claim' : taken.value ? 'Claimed' : 'Not yet';
  function take(handOver = (all: Goods) => award(turn, all)): void {
    if (!isDue) return;
    taken.value = 1;
    handOver(goods);
  }
  return {
    isDue,
    button: (ctrlIndex: number) => missionButton(ctrlIndex, stateOf(isEarned, !!taken.value), title),
    take,
    press: () => take(),
  };
}

/** Goods for other goods, a limited number of times. The request may say how often. */
export function trade(turn: Turn, name: string, price: Goods, goods: Goods, limit: number) {
  const done = tally(turn, name);
  const left = limit - done.value;
  return {
    left,
    button: (ctrlIndex: number) => missionButton(ctrlIndex, stateOf(true, left <= 0), 'Exchange'),
    press({ attachParam }: { attachParam: number }) {
      const times = Math.max(attachParam, 1);
      if (times > left || !pay(turn, price, times)) return;
      done.value += times;
      award(turn, goods, times);
    },
  };
}

export const priceText = (cents: number) => `$${(cents / 100).toFixed(2)}`;

/** Goods for money, a limited number of times. */
export function pack(turn: Turn, name: string, cents: Cents, goods: Goods, limit = 1) {
  const left = limit - tally(turn, name).value;
  return {
    left,
    missionType: activityProducts[cents],
    button: (ctrlIndex: number) =>
      missionButton(ctrlIndex, stateOf(true, left <= 0), left > 0 ? priceText(cents) : 'Sold out'),
    press({ activityId }: { activityId: bigint }) {
      if (left <= 0) return;
      sell(turn, activityId, activityProducts[cents], paid => {
        tally(paid, name).value++;
        if (goods) award(paid, goods);
      });
    },
  };
}

/** Items of the general content, for rewards. */
export const STONE = 1500450020;
export const BEAD = 1500450201;
export const RARE_BEAD = 1500450202;
export const FOOD = [1500460001, 1500460002, 1500460003, 1500460004] as const;
