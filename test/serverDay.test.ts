/*
 * Checks that a day ends with the server's midnight, wherever the player's machine stands. Each of
 * three cases sets the machine's time zone and the server's offset before the login, compares the
 * time shown in two places with the time left until that midnight, and then moves the clock there
 * to see the free summon return.
 */
import { onTestFinished, test, vi } from 'vitest';
import { closeAll } from '../src/core/dialogs';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { HOUR, SECOND } from '../src/framework/utils/durations';
import { toDateTime } from '../src/framework/utils/times';
import { openDialog } from '../src/ui/framework/openDialog';
import { outside, play, startAfresh } from './headless';

test.each([
  ['Asia/Tokyo', -5],
  ['America/New_York', 0],
  ['Europe/Berlin', 9],
])(
  'in %s the day ends with that of the server, whose clock is %i hours ahead of UTC',
  async (zone, hours) => {
    vi.stubEnv('TZ', zone);
    onTestFinished(() => void vi.unstubAllEnvs());
    startAfresh();
    const { world } = outside;
    world.zone = hours * HOUR;
    const midnight = () => world.beginOf(world.day + 1);
    const player = await play({ account: 'veteran' });
    await player.settle();
    const countsDown = (words: string) =>
      player.until(() => {
        const left = (midnight() - world.now()) / SECOND;
        // The text may be up to two seconds older than this look at the clock: with 100 seconds
        // left, the times for 100, 101 and 102 all pass.
        const times = [0, 1, 2].map(later => toDateTime(left + later));
        return new RegExp(`${words}[^|]*(${times.join('|')})`).test(player.text());
      }, `the rest of the day behind "${words}"`);

    openDialog(DialogWindowType.Daily);
    await countsDown('New tasks in');
    closeAll();
    await player.taps('Summon');
    await player.scrollTo('Free(1)');
    await player.taps('Free(1)', 'OK');
    await countsDown('Free in');
    world.moveClock(midnight() - world.now());
    await player.see('Free(1)');
  },
);
