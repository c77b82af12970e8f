/*
 * Plays one account from two devices in the same sandbox world: the second spends diamonds, and
 * the first must leave it connected until its player chooses to come back, then show the new
 * balance.
 */
import { expect, test } from 'vitest';
import { DIAMONDS } from '../src/data/config/currencies';
import { lang } from '../src/framework/utils/lang';
import { ReqGoldExchangeMsg } from '../src/protocol/goldExchange';
import { outside } from './headless';
import { newVeteran } from './stories';
import { Visitor } from './visitor';

test('who plays on at another device is asked here whether he comes back, and finds what he has spent there', async () => {
  const player = await newVeteran();
  await player.wait(15_000);
  const { account } = player.record;
  const other = new Visitor(outside.world);
  other.play(account);
  other.ask(new ReqGoldExchangeMsg({ id: 2 }));
  const left = other.player.money[DIAMONDS];
  await player.until(() => player.text().includes(lang('playsElsewhere')), 'the question');
  // A client that reconnected by itself would cut the other off within this minute.
  await player.wait(60_000);
  expect(other.isCutOff).toBe(false);

  await player.taps('Try again');
  await player.settle();
  expect(other.isCutOff).toBe(true);
  // With the bars, 120 can't pass for a part of 1120.
  expect(player.text()).toContain(`| ${left} |`);
});
