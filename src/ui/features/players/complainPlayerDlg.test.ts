/*
 * Plays the complaint dialog in a headless client by tapping labels and reading the text on
 * screen, while fetch or the site's answer is replaced to lose, delay or withhold replies. The
 * waits of ComplainPlayerDlg are static and outlive a test, so the second and third tests clear
 * them before they log in.
 */
import { expect, test, vi } from 'vitest';
import { outside, play, startAfresh } from '../../../../test/headless';
import { isOpen } from '../../../../test/stories';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import { ComplainPlayerDlg } from './complainPlayerDlg';

const NEIGHBOUR = 4n;
const ANOTHER = 5n;
const FROM_THE_CHAT = 3;

test('a complaint that is lost can be sent again, and the next one has to wait', async () => {
  startAfresh();
  const player = await play({ account: 'veteran' });
  const fetched = vi.spyOn(globalThis, 'fetch');
  const send = async () => {
    await player.taps('Send');
    return player.text();
  };
  CheckPlayer(NEIGHBOUR, FROM_THE_CHAT);
  await player.taps('Report');
  expect(await send()).toContain('Choose at least one reason');

  await player.taps('An offensive name', 'Advertising');
  // Only the next request gets the 502; later ones go through the spy to the real function. The
  // dialog stays open with its ticks, so the second Send needs no new ones.
  fetched.mockResolvedValueOnce(new Response('', { status: 502 }));
  expect(await send()).toContain('did not arrive');
  expect(await send()).toContain('We will look into it');
  expect(isOpen(Type.ComplainPlayerDlg)).toBe(false);
  const complaint = JSON.parse(String(fetched.mock.lastCall?.[1]?.body));
  // Flags count the reasons from 1, so ticks on the second and the fifth give [2, 5].
  expect(complaint).toMatchObject({ playerId: '4', flags: [2, 5] });
  expect(complaint).not.toHaveProperty('desc');

  // What was ticked still is.
  CheckPlayer(NEIGHBOUR, FROM_THE_CHAT);
  await player.taps('Report');
  expect(await send()).toContain('Please wait');
  // The refusal above came from the server and left a wait behind. From now on the dialog refuses
  // by itself, which the emptied spy proves.
  fetched.mockClear();
  expect(await send()).toContain('Please wait');
  expect(fetched).not.toHaveBeenCalled();

  // Another player on the device needn't wait, and it doesn't help to log in again.
  for (const [account, answer] of [
    ['veteran2', 'We will look into it'],
    ['veteran', 'Please wait'],
  ]) {
    await play({ account });
    CheckPlayer(NEIGHBOUR, FROM_THE_CHAT);
    await player.taps('Report', 'Fraud');
    fetched.mockClear();
    expect(await send()).toContain(answer);
  }
  // The spy was emptied in each round, so this speaks only of the last one, in which veteran is
  // back. The complaint of veteran2 did go out.
  expect(fetched).not.toHaveBeenCalled();
});

test('a complaint whose answer takes long is sent once, however often the player taps', async () => {
  startAfresh();
  ComplainPlayerDlg.waits.clear();
  const player = await play({ account: 'veteran' });
  let complaints = 0;
  vi.spyOn(outside.site, 'answer').mockImplementation(({ pathname }) => {
    if (pathname.includes('complain')) complaints++;
    return new Promise(() => {});
  });
  CheckPlayer(NEIGHBOUR, FROM_THE_CHAT);
  await player.taps('Report', 'Fraud');
  for (let taps = 0; taps < 3; taps++) {
    await player.taps('Send');
    await player.wait(4000);
  }
  vi.restoreAllMocks();
  expect(complaints).toBe(1);
});

test('a late answer closes only the complaint that it is about', async () => {
  startAfresh();
  ComplainPlayerDlg.waits.clear();
  const player = await play({ account: 'veteran' });
  // Replaced at once by the promise's resolver, because a promise runs its function while it is
  // being made.
  let answer = (_: Response) => {};
  vi.spyOn(globalThis, 'fetch').mockReturnValueOnce(
    new Promise(resolve => {
      answer = resolve;
    }),
  );
  const complainAbout = async (neighbour: bigint) => {
    CheckPlayer(neighbour, FROM_THE_CHAT);
    await player.taps('Report');
  };
  await complainAbout(NEIGHBOUR);
  await player.taps('Fraud', 'Send', 'Cancel');
  await complainAbout(ANOTHER);
  answer(new Response('{"code":0}'));
  await player.wait(600);
  expect(player.text()).toContain('We will look into it');
  expect(isOpen(Type.ComplainPlayerDlg)).toBe(true);
  // The tick on Fraud is left from the first complaint, so Send works without another. The mocked
  // reply was for one call only, and this request gets the usual answer.
  await player.taps('Send');
  await player.wait(600);
  expect(isOpen(Type.ComplainPlayerDlg)).toBe(false);
});
