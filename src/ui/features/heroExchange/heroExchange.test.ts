import { expect, test } from 'vitest';
import { outside, play } from '../../../../test/headless';
import { isOpen } from '../../../../test/stories';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { DialogWindowType } from '../../../framework/dialogTypes';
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

test('a proposal is cancelled; the next waits for a player who has left, and is shown when it is saved', async () => {
  const { player, tap } = await onTab(1);
  const gods = GodDataCtrl.Instance;
  for (const what of ['hero0', 'btnExchange', 'btnCancel']) await tap(what);
  expect(gods.godData.lastExchange).toBeUndefined();
  await tap('btnExchange');
  const { godId, modelId } = gods.godData.lastExchange!;
  expect(gods.getGodPicByGodId(godId)?.modelId).not.toBe(modelId);
  await tap('Elements');
  await tap('Exchange');
  outside.delay = 10;
  await player.tap('btnSave');
  await player.open(PageUIType.bag);
  outside.delay = 1;
  await player.until(() => isOpen(DialogWindowType.GetGiftTip), 'the new hero');
  expect(gods.getGodPicByGodId(godId)?.modelId).toBe(modelId);
});
