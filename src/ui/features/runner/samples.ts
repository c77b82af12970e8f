/*
 * Brings the runner's screens into fixed states, each under the name of its sample. The states
 * build on each other: `ready` goes from the stages to the waiting start, `run` adds the tap that
 * sets the team off, and two samples then let time pass on the road.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { BreakThoughUtils } from './breakThoughUtils';

async function ready(player: Sitter) {
  BreakThoughUtils.openBreakThrough();
  await player.wait(600);
  await player.tap('Run');
  await player.see('Tap to start');
  player.allow('eventNode', 'what comes down the road is tiny at first, and begins beyond the screen');
}

async function run(player: Sitter) {
  await ready(player);
  await player.tap('startClick');
}

export const samples: Samples = {
  'the stages': () => BreakThoughUtils.openBreakThrough(),
  'before a run': ready,
  async 'on the road'(player) {
    await run(player);
    await player.wait(4000);
  },
  async 'the needle'(player) {
    await run(player);
    await player.wait(10_000);
    // The long wait only gets near the needle; the sample is ready once this shows.
    await player.see('num_0');
  },
  'a run is won': () => BreakThoughUtils.openSuccess(() => {}),
  'a run is lost': () => BreakThoughUtils.openFail(() => {}),
  'leaving a run': () => BreakThoughUtils.openCloseGame(() => {}),
};
