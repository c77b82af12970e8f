import { expect, test } from 'vitest';
import { outside, play } from '../../../../test/headless';
import { isOpen } from '../../../../test/stories';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { isGodInTroops } from '../../../data/gods/godRules';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { lang } from '../../../framework/utils/lang';
import type { List } from '../../../platform/kit/list';
import { ResDecomposeGodMsg } from '../../../protocol/gods';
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

test('heroes who are given up late leave the list, and he who was chosen the stand', async () => {
  const { player, tap } = await onTab(1);
  const offered = () => (player.find('godCardsList') as List).numItems;
  const count = offered();
  await tap('hero0');
  expect(player.text()).not.toContain(lang('exchangeChoose'));
  const chosen = GodDataCtrl.Instance.GodPicInfos.filter(god => !isGodInTroops(god.godId));
  const godId = chosen.map(god => god.godId);
  outside.world.act(player.record, ({ send }) => send(new ResDecomposeGodMsg({ godId })));
  await player.see(lang('exchangeChoose'));
  expect(offered()).toBeLessThan(count);
});
