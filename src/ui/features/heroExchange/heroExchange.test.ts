import { expect, test } from 'vitest';
import { play } from '../../../../test/headless';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { PageUIType } from '../../../framework/pageUIType';
import { openPage } from '../../framework/openPage';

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

test('a proposal is cancelled; the next waits for a player who has left, and is saved', async () => {
  const { tap } = await onTab(1);
  const gods = GodDataCtrl.Instance;
  for (const what of ['hero0', 'btnExchange', 'btnCancel']) await tap(what);
  expect(gods.godData.lastExchange).toBeUndefined();
  await tap('btnExchange');
  const { godId, modelId } = gods.godData.lastExchange!;
  expect(gods.getGodPicByGodId(godId)?.modelId).not.toBe(modelId);
  await tap('Elements');
  await tap('Exchange');
  await tap('btnSave');
  expect(gods.getGodPicByGodId(godId)?.modelId).toBe(modelId);
});
