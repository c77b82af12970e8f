/*
 * Tries out the test player itself on the running client and sandbox: accounts that keep their
 * things, the reasons that a vain wait reports, lists that make rows only when in view, and code
 * that loads late. The tests share one client and one server, so each login takes over from the
 * player before, and an account met again keeps what it had.
 */
import { expect, test } from 'vitest';
import { closeDialogByType } from '../src/core/dialogs';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { type PageType, PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { clock } from '../src/platform/clock';
import { ReqStoryGetNowTalkMsg } from '../src/protocol/story';
import { openAnyDialog } from '../src/ui/framework/openDialog';
import { FRAME } from './hand';
import { outside, play } from './headless';

/**
 * Read from the client's data, so it shows what the server has told, not what it keeps.
 */
const money = () => services.data.CharactorInfo.gold;

test('each account comes into the game and finds its own things again', async () => {
  const anna = await play({ account: 'anna' });
  expect(anna.record.name).toBe('Nomad');
  expect(anna.sent(ReqStoryGetNowTalkMsg)).toHaveLength(1);
  expect(anna.text()).toContain('Nomad');
  await anna.receive('-1,700');
  expect(money()).toBe(700);

  const ben = await play({ account: 'ben' });
  expect([ben.record.name, money()]).toEqual(['Nomad 2', 0]);
  await play({ account: 'anna' });
  expect(money()).toBe(700);
});

test('who waits in vain reads why a page stays closed, and what the game has said meanwhile', async () => {
  const anna = await play({ account: 'anna' });
  const reasonAfter = async (open: () => Promise<void>) => {
    await open();
    // This never comes true, so it fails at 550 ms, the first frame past 500. The first line of
    // the error is cut off, and the hints remain.
    const wait = anna.until(() => false, 'the page', 500);
    const lines = await wait.catch((error: Error) => error.message.split('\n').slice(1));
    // A page that stayed closed may have no such button. Even a failed tap forgets the hints, so
    // the next reason starts without old ones.
    await anna.tap('closeBtn').catch(() => {});
    return lines;
  };
  expect(await reasonAfter(() => anna.tap('Guild'))).toEqual(["Function 163 isn't open for this player"]);
  expect(await reasonAfter(() => anna.open(999 as number as PageType))).toContain(
    "Page 999 can't open: q_funcopen has no row with q_ui_type 999 and q_page_foot 0",
  );
  expect(await reasonAfter(async () => services.floatTip('Not yet.'))).toContain(
    'The player reads: Not yet.',
  );
});

test('a row is found far down in a list that has only made those in view', async () => {
  const player = await play({ account: 'veteran' });
  await player.open(PageUIType.rank);
  await player.see('Copperhand');
  // The row must not exist yet, or `scrollTo` would not have to leaf through the list for it.
  expect(player.find('Echo')).toBeUndefined();
  await player.scrollTo('Echo');
  await player.tap('Echo');
});

test('while code is late the game goes on, at the first opening after each start', async () => {
  const anna = await play({ account: 'anna' });
  const open = async () => {
    const start = clock.now;
    openAnyDialog(DialogWindowType.FAQ);
    await anna.see('closeBtn');
    closeDialogByType(DialogWindowType.FAQ);
    return clock.now - start;
  };
  outside.code.delay = 20;
  outside.code.forget();
  // Only the first opening should have to wait for the code, so the difference is the delay: at
  // least 20 × 50 = 1000 ms.
  const [first, second] = [await open(), await open()];
  outside.code.delay = 0;
  expect(first - second).toBeGreaterThanOrEqual(20 * FRAME);
});
