/*
 * Brings the road into the states to be shown by opening the page, giving it 600 ms and tapping
 * named parts in order. The taps count on the sample's progress: stage7113 has to be on the
 * chapter that opens.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { PageUIType } from '../../../framework/pageUIType';
import { openPage } from '../../framework/openPage';

async function onRoad(player: Sitter, ...taps: string[]) {
  openPage(PageUIType.transcendRoad);
  await player.wait(600);
  for (const name of taps) await player.tap(name);
}

export const samples: Samples = {
  'the chapter in progress': player => onRoad(player),
  'a stage with wounded monsters': player => onRoad(player, 'stage7113'),
  'the troop for a stage': player => onRoad(player, 'stage7113', 'fight'),
  'the first who passed': player => onRoad(player, 'reward'),
  async 'the rule of a new chapter'(player) {
    await onRoad(player, 'chapter3');
    player.lookAt('useTips');
  },
  async 'a locked chapter'(player) {
    await onRoad(player, 'arrowRight');
    // The map has to come to rest before the arrow is tapped again, and once more before chapter5
    // is.
    await player.wait(600);
    await player.tap('arrowRight');
    await player.wait(600);
    await player.tap('chapter5');
  },
  async 'the fight'(player) {
    await onRoad(player, 'stage7113', 'fight');
    await player.wait(700);
    await player.tap('fight');
    await player.wait(2000);
  },
};
