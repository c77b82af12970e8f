import { expect, test } from 'vitest';
import { ELEMENT_ORB } from '../../../../sandbox/content/elementSummon';
import { play } from '../../../../test/headless';
import { held } from '../../../data/config/gods/costs';
import { openPage } from '../../framework/openPage';
import { PageUIType } from '../../framework/pageUIType';

async function onTab(tab: number) {
  const player = await play({ account: 'veteran' });
  await player.until(() => player.find('Market'), 'the city');
  openPage(PageUIType.elementStar, tab);
  await player.wait(1000);
  const tap = async (what: string) => {
    await player.tap(what);
    await player.wait(1000);
  };
  return { player, tap };
}

test('the carousel turns round both ways, and ten draws are paid', async () => {
  const { player, tap } = await onTab(0);
  expect(player.text()).toContain('Water');
  await tap('left');
  expect(player.text()).toContain('Light');
  await tap('right');
  await tap('right');
  expect(player.text()).toContain('Fire');
  const orbs = held(ELEMENT_ORB);
  await tap('tenBtn');
  expect(held(ELEMENT_ORB)).toBe(orbs - 10);
});
