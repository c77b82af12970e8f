/*
 * Checks that a sound which failed to load is not asked for again at once, but is after a minute.
 */
import { expect, test, vi } from 'vitest';
import { clock } from '../clock';
import { loader } from '../resources/loaderManager';
import { WebAudio } from './audio';

test('a sound that did not come is asked for again after a while', async () => {
  const load = vi.spyOn(loader, 'load').mockImplementation((_url, done) => done?.(undefined));
  const device = new WebAudio({ createGain: () => ({ gain: {}, connect() {} }) } as unknown as AudioContext);
  const play = () => new Promise<void>(ended => device.start('login.mp3', 1, ended));
  await play();
  await play();
  // The second play finds the failed load still remembered and ends without asking.
  expect(load).toHaveBeenCalledTimes(1);
  clock.step(60_000);
  await play();
  expect(load).toHaveBeenCalledTimes(2);
});
