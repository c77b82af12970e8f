/*
 * Checks that no slot which lower layers keep for higher ones stays empty once the game runs. It
 * logs in, visits a page and a hero, and then gathers by name the slots that are still unfilled.
 */
import { expect, test } from 'vitest';
import { fights } from '../src/core/fights';
import { tutorial } from '../src/core/tutorial';
import { fightScreen } from '../src/fight/ports';
import { neighbours } from '../src/ui/framework/neighbours';

test('the higher layers fill every slot of the lower ones', async () => {
  // Copied before the game is imported, which fills the slots. A slot of the fight screen is empty
  // while it still holds what it held here; the others are empty while null.
  const silent: Record<string, unknown> = { ...fightScreen };
  const { play } = await import('./headless');
  const anna = await play({ account: 'veteran' });
  await anna.until(() => anna.find('Market'), 'the city');
  await anna.tap('Bag');
  await anna.until(() => neighbours.frame, 'the frame of the pages');
  const { openGodInfoPage } = await import('../src/ui/common/gods/godDialogs');
  openGodInfoPage();
  await anna.until(() => neighbours.heroPage, 'the page of a hero');

  const empty = [
    ...Object.entries({ ...tutorial, ...fights, ...neighbours }).filter(([, held]) => held === null),
    ...Object.entries(fightScreen).filter(([name, held]) => held === silent[name]),
  ];
  expect(empty.map(([name]) => name)).toEqual([]);
});
