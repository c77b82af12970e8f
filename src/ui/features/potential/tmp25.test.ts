/*
 * Plays the sample that turns a skill into a book, loses the answer to "Unlearn", waits six
 * seconds, and logs place and latest text before and after.
 */
import { test } from 'vitest';
import { play } from '../../../../test/headless';
import { whereabouts } from '../../../../test/monkey/whereabouts';
import { Sitting } from '../../../../test/screens/sitting';
import { samples } from './samples';

test('unlearn', async () => {
  const player = await play({ account: 'veteranUnlearns' });
  await new Sitting(player).run(samples['a skill becomes a book']);
  console.info(whereabouts(), player.text().slice(-200));
  await player.loseAnswerTo('Unlearn');
  await player.wait(6000);
  console.info(whereabouts(), player.text().slice(-300));
});
