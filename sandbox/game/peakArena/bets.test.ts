/*
 * Plays the end of a season through the messages that a client sends: a bet on the final, a clock
 * moved one day on, and the mail with the crystals opened. The chips must be gone, and the
 * exchange must have happened exactly once.
 */
import { expect, test } from 'vitest';
import { CHIP, PEAK_COIN } from '../../../src/data/config/peakArena/topArenaProtoMgr';
import { WEEK } from '../../../src/framework/utils/durations';
import { ReqMailItemsMsg, ReqMailListMsg } from '../../../src/protocol/mail';
import { ReqTopGuessBetMsg } from '../../../src/protocol/topArena';
import { mailsOf } from '../../../test/mails';
import { Visitor } from '../../../test/visitor';
import { press } from '../buttons';
import { amountOf } from '../wallet';
import { seasonOf } from './season';

test('when a season ends, all chips, the last winnings too, become the crystals that the page promises', () => {
  const veteran = new Visitor();
  const { world } = veteran;
  veteran.play('veteran');
  const { player } = veteran;
  const exchanges = () => {
    return mailsOf(veteran).filter(({ title }) => title.startsWith('Chips'));
  };
  press(world, "Bets on the peak arena's final");
  const { period } = seasonOf(world);
  const [chips, crystals] = [CHIP, PEAK_COIN].map(id => amountOf(player, id));
  veteran.ask(new ReqTopGuessBetMsg({ period, guessWin: 1, betMoney: 1000 }));
  expect(exchanges()).toHaveLength(0);
  world.moveClock(WEEK / 7);
  expect(amountOf(player, CHIP)).toBe(0);
  const [{ mailId }] = exchanges();
  veteran.ask(new ReqMailItemsMsg({ mailIds: [mailId] }));
  const gained = amountOf(player, PEAK_COIN) - crystals;
  // A chip is worth half a crystal, so the gain is doubled. Either the stake of 1000 is lost, or
  // in period 6 it returns 1000 * (1.5 + 6 / 8) = 2250, which is 1250 more than before the bet.
  expect([chips - 1000, chips + 1250]).toContain(2 * gained);
  veteran.ask(new ReqMailListMsg());
  expect(exchanges()).toHaveLength(1);
});
