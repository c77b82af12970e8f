/*
 * Logs two accounts into one client, one after the other, and checks what the second finds after
 * the first has used a panel. The setup fills `asked`, which the first test only compares. The
 * tests share `player`, and the last replaces it with its own logins.
 */
import { beforeAll, expect, test } from 'vitest';
import { BattleRoyaleLog } from '../src/data/nodes/battleRoyale/log';
import { InnerOpenFuncId } from '../src/data/nodes/functions/innerOpenFuncId';
import { Message } from '../src/framework/message';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { Component } from '../src/platform/kit/component';
import { ReqCrossGvgInfoMsg } from '../src/protocol/crossGuildWar';
import { LeftLog } from '../src/ui/features/battleRoyale/headUp/leftLog';
import { link_Click } from '../src/ui/framework/utils/links';
import { outside, type Player, play } from './headless';

// Screens live as long as the client. What one player has left in them must not reach the next on the same device.

let player: Player;
/** How often the city of each player has asked about the guild war. */
const asked: number[] = [];

/**
 * The delay is raised before the login, so that its own requests are slow too, and the count is
 * taken before the delay drops again.
 */
async function arriveSlowly(account: string): Promise<void> {
  outside.delay = 40;
  player = await play({ account });
  await player.wait(5000);
  asked.push(player.sent(ReqCrossGvgInfoMsg).length);
  outside.delay = 1;
}

beforeAll(async () => {
  await arriveSlowly('veteran');
  link_Click('Panel_13005');
  await player.taps('Advert pass');
  await arriveSlowly('veteran2');
});

test('his city asks how the guild war stands, and once only on a slow line', () => {
  expect(asked).toEqual([1, 1]);
});

test('the adverts begin with their first page', async () => {
  link_Click('Panel_13005');
  await player.see('Watch an advert');
});

// Both lines are still there after 100 ms, so it is the account change that clears them and not
// their age.
test('the map of the battle has none of the lines that stay for minutes', async () => {
  const place = new Component();
  const lines = new LeftLog(place);
  for (const text of ['One', 'Two']) lines.onPushLog(new BattleRoyaleLog().setDesc(text));
  await player.wait(100);
  expect(place.children).toHaveLength(2);
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  expect(place.children).toEqual([]);
  lines.dispose();
});

// The first account shows that "Claim" does appear within 500 ms at the usual delay. For the
// second the delay rises only just before the panel opens, so the login and the bounty aren't
// slowed.
test('his seven days show nothing of another player while the server is slow', async () => {
  for (const account of ['veteran2', 'veteran3']) {
    player = await play({ account });
    await player.press('Begin the bounty');
    await player.until(() => InnerOpenFuncId() === 3006, 'the bounty');
    if (account === 'veteran3') outside.delay = 20;
    link_Click('Panel_3006');
    await player.wait(500);
    expect(player.text().includes('Claim')).toBe(account === 'veteran2');
  }
  outside.delay = 1;
});
