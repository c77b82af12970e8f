/*
 * Plays the exchange tab without a screen, from choosing a hero to cancelling or saving the
 * proposal. Taps go by component name, while the game's state is read from GodDataCtrl. The object
 * outside acts as the far end: its delay holds replies back, and its world can send messages that
 * nobody asked for. Tests that raise the delay set it back to 1 once the late answer has played
 * its part.
 */
import { expect, test } from 'vitest';
import { outside, play } from '../../../../test/headless';
import { isOpen } from '../../../../test/stories';
import { q_god } from '../../../data/config/godTables';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { isGodInTroops } from '../../../data/gods/godRules';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { lang } from '../../../framework/utils/lang';
import { createView } from '../../../platform/kit/build';
import type { List } from '../../../platform/kit/list';
import type { TextField } from '../../../platform/text/textField';
import { ResLastExchangeResultMsg } from '../../../protocol/godExchange';
import { GodPictorialInfo } from '../../../protocol/godRecords';
import { ResDecomposeGodMsg, ResGodPictorialsMsg } from '../../../protocol/gods';
import type { WireMessage } from '../../../protocol/wire';
import { openPage } from '../../framework/openPage';
import { PageGodExchange } from '../../packages/PageGodExchange';
import { GodExchangeTitle } from './godExchangeTitle';

/**
 * The returned tap waits a second after each touch, so that the reply has normally come. Where the
 * answer must still be under way, the tests use player.tap, which adds no such pause.
 */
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

test('a title shows the sign of each element', () => {
  const view = createView(PageGodExchange, 'GodExchangeTitle');
  const signs = [view.m_shui, view.m_huo, view.m_mu, view.m_an, view.m_guang];
  for (const element of [1, 2, 3, 4, 5]) {
    // The spread makes a copy with another element, so the row in the shared table keeps its own.
    const row = { ...q_god.drawn(0), q_troopId: element };
    new GodExchangeTitle(view).setGodInfo(new GodPictorialInfo(), row);
    expect(signs.map(({ visible }) => visible)).toEqual(signs.map((_, i) => i === element - 1));
  }
});

test('a proposal is cancelled; the next waits for a player who has left, and is shown when it is saved', async () => {
  const { player, tap } = await onTab(1);
  const gods = GodDataCtrl.Instance;
  for (const what of ['hero0', 'btnExchange', 'btnCancel']) await tap(what);
  expect(gods.godData.lastExchange).toBeUndefined();
  await tap('btnExchange');
  const { godId, modelId } = gods.godData.lastExchange!;
  // A proposal alone changes nothing: the god keeps his old model until btnSave is answered.
  expect(gods.getGodPicByGodId(godId)?.modelId).not.toBe(modelId);
  // Leaves the tab and comes back. The tap on btnSave below works only if the open proposal is
  // drawn again on return.
  await tap('Elements');
  await tap('Exchange');
  // Slows the reply to the save, so that the player is already in the bag when it arrives. Setting
  // the delay back before that page was open could let the answer come too early for this case.
  outside.delay = 10;
  await player.tap('btnSave');
  await player.open(PageUIType.bag);
  outside.delay = 1;
  await player.until(() => isOpen(DialogWindowType.GetGiftTip), 'the new hero');
  expect(gods.getGodPicByGodId(godId)?.modelId).toBe(modelId);
});

test('who cancels a proposal may choose another hero before the answer', async () => {
  const { player, tap } = await onTab(1);
  const nameOnStand = () => (player.find('godName') as TextField).text;
  for (const what of ['hero0', 'btnExchange']) await tap(what);
  const proposed = nameOnStand();
  outside.delay = 30;
  // No pause between the two taps: hero8 has to be chosen while the cancellation is still
  // unanswered.
  for (const what of ['btnCancel', 'hero8']) await player.tap(what);
  expect(player.text()).not.toContain(lang('exchangeDecide'));
  const chosen = nameOnStand();
  expect(chosen).not.toBe(proposed);
  // The answer removes lastExchange. Only after that does the last check mean something: the late
  // reply must not put the stand back to the hero proposed before or clear it.
  await player.until(() => !GodDataCtrl.Instance.godData.lastExchange, 'the answer');
  outside.delay = 1;
  expect(nameOnStand()).toBe(chosen);
});

test('heroes who are given up late leave the list, and he who was chosen the stand', async () => {
  const { player, tap } = await onTab(1);
  const offered = () => (player.find('godCardsList') as List).numItems;
  const count = offered();
  await tap('hero0');
  expect(player.text()).not.toContain(lang('exchangeChoose'));
  // Takes all gods outside the troops, so the test needn't know which of them hero0 stands for.
  const chosen = GodDataCtrl.Instance.GodPicInfos.filter(god => !isGodInTroops(god.godId));
  const godId = chosen.map(god => god.godId);
  // Sent without a request, as news that reaches a page already showing these heroes.
  outside.world.act(player.record, ({ send }) => send(new ResDecomposeGodMsg({ godId })));
  await player.see(lang('exchangeChoose'));
  expect(offered()).toBeLessThan(count);
});

test('a proposal for a hero who was given up keeps nobody from choosing others', async () => {
  const { player, tap } = await onTab(1);
  for (const what of ['hero0', 'btnExchange']) await tap(what);
  // Only the hero of the open proposal is given up; the others must remain free to be chosen.
  const godId = [GodDataCtrl.Instance.godData.lastExchange!.godId];
  outside.world.act(player.record, ({ send }) => send(new ResDecomposeGodMsg({ godId })));
  await player.see(lang('exchangeChoose'));
  // Two different heroes are tapped, since a proposal left behind would still ask for a decision
  // at either of them.
  for (const what of ['hero0', 'hero1']) await tap(what);
  expect(player.text()).not.toContain(lang('exchangeDecide'));
});

test('a proposal that is told before the heroes is shown as soon as they are there', async () => {
  const { player } = await onTab(1);
  const gods = GodDataCtrl.Instance;
  // Copied before the empty list is sent, so the heroes can be told again whatever that message
  // does to the list held by the game.
  const pictorialInfos = [...gods.GodPicInfos];
  const { godId, modelId } = pictorialInfos.find(god => !isGodInTroops(god.godId))!;
  const tell = (message: WireMessage) => outside.world.act(player.record, ({ send }) => send(message));
  // The empty list takes the heroes away first. The proposal that follows then names a godId that
  // the game can't find, and btnSave must stay away until the list is back.
  tell(new ResGodPictorialsMsg());
  tell(new ResLastExchangeResultMsg({ godId, modelId }));
  await player.wait(1000);
  expect(player.find('btnSave')).toBeUndefined();
  tell(new ResGodPictorialsMsg({ pictorialInfos }));
  await player.until(() => player.find('btnSave'), 'the proposal');
});
