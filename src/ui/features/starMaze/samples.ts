/*
 * Scripted visits to the star maze for the screen tests. Several first press a named preparation
 * that sets the state of the maze, then walk in through inMaze. Those made with after build on 'a
 * stage' and tap further from there.
 */
import { after, type Samples, type Sitter } from '../../../../test/screens/sample';
import { PageUIType } from '../../../framework/pageUIType';
import { openPage } from '../../framework/openPage';

/**
 * Waits 800 after opening and 600 after each tap, so three taps take 2600 in waits alone. A name
 * such as event8601 is the one that drawEvent gives a button from the event's key.
 */
async function inMaze(player: Sitter, ...taps: string[]) {
  openPage(PageUIType.starMaze);
  await player.wait(800);
  for (const name of taps) {
    await player.tap(name);
    await player.wait(600);
  }
}

export const samples: Samples = {
  async 'the mazes'(player) {
    player.allow('are shrunk to', 'the cards at the sides of the ring recede');
    await inMaze(player);
  },
  'the difficulties': player => inMaze(player, 'Enter'),
  async 'a stage'(player) {
    // The state has to be in place before inMaze opens the page.
    await player.press('Star maze: half way');
    player.allow('/n2/stars', 'a monster on a node is known by its face');
    await inMaze(player, 'Go on');
  },
  'the troop for a monster': after('a stage', player => inMaze(player, 'Go on', 'event8601')),
  'the buffs': after('a stage', player => inMaze(player, 'Go on', 'buffs')),
  'the pouch': after('a stage', player => inMaze(player, 'Go on', 'Pouch')),
  'a stuff': after('a stage', player => inMaze(player, 'Go on', 'Pouch', 'stuff1')),
  'who gets it': after('a stage', player => inMaze(player, 'Go on', 'Pouch', 'stuff1', 'use', 'patient1')),
  async 'the boss'(player) {
    await player.press('Star maze: before the boss');
    await inMaze(player, 'Go on');
  },
  async "the boss's chest"(player) {
    await player.press('Star maze: the boss is beaten');
    await inMaze(player, 'Go on');
  },
  async 'the fight'(player) {
    await player.press('Star maze: half way');
    await inMaze(player, 'Go on', 'event8601', 'fight');
    await player.wait(1500);
  },
};
