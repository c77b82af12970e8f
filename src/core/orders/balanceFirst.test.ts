/*
 * Drives `BalanceFirst` with messages and a paying flag, and reads the order in which it hands
 * them on, with the stepped clock standing for the time that passes.
 */
import { expect, test } from 'vitest';
import { clock } from '../../platform/clock';
import { ResHeartMsg } from '../../protocol/connection';
import { ResGodSlotResetMsg, ResGodSlotUpgradeMsg } from '../../protocol/godEquip';
import { ResItemChangeMsg } from '../../protocol/items';
import type { WireMessage } from '../../protocol/wire';
import { BalanceFirst } from './balanceFirst';

function listener() {
  const heard: string[] = [];
  const order = new BalanceFirst(message => heard.push(message.constructor.name));
  const hear = (messages: readonly WireMessage[], isPaying: boolean) => {
    for (const message of messages) order.hear(message, isPaying);
    // This is the live list, so it also grows with what a timer releases later.
    return heard;
  };
  return { heard, hear };
}

const answer = new ResGodSlotUpgradeMsg();
const news = new ResGodSlotResetMsg();

test('what a payment has cost is heard before its answer, and all else in its order', () => {
  const { hear } = listener();
  hear([answer, new ResItemChangeMsg(), news], true);
  // The item change went through at once. This message comes with no payment under way, so it
  // first releases the two that waited, then follows them.
  expect(hear([new ResHeartMsg()], false)).toEqual([
    'ResItemChangeMsg',
    'ResGodSlotUpgradeMsg',
    'ResGodSlotResetMsg',
    'ResHeartMsg',
  ]);
});

test('nothing waits without a payment, and nothing waits for long', () => {
  const { heard, hear } = listener();
  expect(hear([answer], false)).toHaveLength(1);
  expect(hear([answer], true)).toHaveLength(1);
  // Exactly the patience of 100 ms, counted from the first message kept.
  clock.step(100);
  expect(heard).toHaveLength(2);
});
