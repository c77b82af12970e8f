/*
 * Holds a fight with a boss open and lets things happen around it: first the sandbox's buttons,
 * except the groups that interrupt, then the rare news. After each, `look` waits half a second,
 * notes whether a dialog is open and closes it, so that one window isn't counted again for the
 * next event.
 */
import { expect, test } from 'vitest';
import { buttons } from '../sandbox/game/buttons';
import { fights } from '../src/core/fights';
import { services } from '../src/framework/services';
import { UIMsgType } from '../src/framework/uiMsgType';
import { SECOND } from '../src/framework/utils/durations';
import { outside, play } from './headless';
import { news } from './rareNewsCases';

/** These end what the player does, and have tests of their own. */
const interrupting = /connection|Editions|operator/i;
/** What the player gets. */
const shownAtOnce = ['A skin'];

test('nothing that others do or the server tells opens a window over a boss', async () => {
  const player = await play({ account: 'veteranBeforeBosses' });
  await player.until(() => fights.handler, 'the code of fights');
  await player.taps('Fight', 'bossButton', 'fight');
  const road = fights.center!.hookFight!;
  await player.until(() => road.m_fightingBoss, 'the boss');
  await player.wait(2 * SECOND);
  // Set so that the boss outlasts all the waits that follow. The end checks that he did, as the
  // list would prove nothing without him.
  road.pauses.stopPlayerUpdate = true;

  const covers: string[] = [];
  const look = async (what: string) => {
    await player.wait(SECOND / 2);
    if (services.uiSystem.hasDialogOpening()) covers.push(what);
    services.sendUIMsg(UIMsgType.closeDialog, 'HideAll');
  };
  for (const { group, title } of buttons()) {
    if (interrupting.test(group)) continue;
    await player.press(title);
    await look(title);
  }
  for (const [what, { told }] of Object.entries(news)) {
    // Only a function can make a message to send; news whose `told` is a string is passed over.
    if (typeof told === 'string') continue;
    try {
      outside.world.tell(player.record, told());
    } catch {
      // It tells of what its screen shows.
    }
    await look(what);
  }
  expect(road.m_fightingBoss).toBe(true);
  expect(covers).toEqual(shownAtOnce);
});
