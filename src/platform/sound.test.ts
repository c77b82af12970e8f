/*
 * Checks sound channels against a fake device that records each voice it starts, in order, so that
 * a test can look at a voice or end it by hand. Channels, mute states and the time of the last
 * rebuild are static and outlive a test; after each one the channels are stopped and the real
 * device is put back.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from './clock';
import { report } from './report';
import { type SoundDevice, SoundManager, type Voice } from './sound';

const silence = SoundManager.device;
let voices: (Voice & { end: () => void })[];
const rebuild = vi.fn(() => true);

beforeEach(() => {
  vi.spyOn(report, 'info').mockReturnValue();
  voices = [];
  SoundManager.device = {
    start(_url, volume, end) {
      const voice = { volume, end, pause: vi.fn(), resume: vi.fn(), stop: vi.fn() };
      voices.push(voice);
      return voice;
    },
    rebuild,
  } satisfies SoundDevice;
});
afterEach(() => {
  SoundManager.stopAll();
  SoundManager.device = silence;
});

test('music makes way for other music, effects sound side by side, and each group is muted by itself', () => {
  const ended = vi.fn();
  SoundManager.playMusic('login', ended, 0.8);
  SoundManager.playMusic('city', ended, 0.8);
  const effect = SoundManager.playSound('gold', ended);
  SoundManager.playSound('gold');
  expect(voices[0].stop).toHaveBeenCalledOnce();
  expect(SoundManager.channels.size).toBe(3);

  SoundManager.mute('music', true);
  // Muting reaches only channels that still play, so the stopped "login" keeps its 0.8.
  expect(voices.map(v => v.volume)).toEqual([0.8, 0, 1, 1]);
  SoundManager.mute('music', false);
  expect(voices[1].volume).toBe(0.8);

  voices[2].end();
  expect(effect.stopped).toBe(true);
  // All three share this callback, but a stop doesn't call it: only the effect ended by itself.
  expect(ended).toHaveBeenCalledOnce();
});

test('an audio device is replaced at most once in three minutes', () => {
  let now = 0;
  vi.spyOn(clock, 'wallTime').mockImplementation(() => now);
  // The first call replaces the device at 0. At 179,999 the pause isn't over; at 180,000 it is.
  for (now of [0, 179_999, 180_000]) SoundManager.rebuildAudioContext();
  expect(rebuild).toHaveBeenCalledTimes(2);
});

test('the music goes on with a fresh audio device, and waits if it was paused', () => {
  // Without this, the time left by an earlier test could hold the rebuild back.
  SoundManager.lastRebuildCtxTime = undefined;
  rebuild.mockImplementationOnce(() => {
    SoundManager.stopAll();
    return true;
  });
  const music = SoundManager.playMusic('city');
  const effect = SoundManager.playSound('gold');
  music.pause();
  SoundManager.rebuildAudioContext();
  // The third voice is the music, started anew on the same channel; the effect gets none.
  expect([music.stopped, effect.stopped, voices.length]).toEqual([false, true, 3]);
  expect(voices[2].pause).toHaveBeenCalledOnce();
  music.resume();
  expect(voices[2].resume).toHaveBeenCalledOnce();
});
