/*
 * Plays the hero screens through simulated sessions, from dismissal, transfer, reset and return to
 * the statue, divine fire and expeditions. A test logs an account in with play, taps by text or
 * component name, and then compares the messages sent or the client's records. Those records are
 * shared singletons, so they are read after play. Tests that slow the line or make it deaf through
 * outside set it back before they end, since that object is shared too.
 */
import { expect, test } from 'vitest';
import { camp } from '../../../../sandbox/game/heroes';
import { canTap } from '../../../../test/hand';
import { outside, type Player, play } from '../../../../test/headless';
import { closeDialogByType } from '../../../core/dialogs';
import { orders } from '../../../core/orders';
import { held } from '../../../data/config/gods/costs';
import { GodExpeditionProtoManager } from '../../../data/config/gods/godExpeditionProtoManager';
import { q_god } from '../../../data/config/godTables';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GodIntroduceParam, IntroduceType } from '../../../data/gods/godIntroduceParam';
import { GodRedPointCtrl } from '../../../data/gods/godRedPointCtrl';
import { GodResetCounter, itemsOfRefund } from '../../../data/gods/godResetCounter';
import { hasGodRp, isGodInTroops } from '../../../data/gods/godRules';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { getColorByArgs } from '../../../framework/utils/markup';
import type { List } from '../../../platform/kit/list';
import { ReqGodBackMsg, ReqGodTransferMsg } from '../../../protocol/godArms';
import { ReqGodExpedRefreshMsg } from '../../../protocol/godExpedition';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { ReqDecomposeGodMsg, ReqGodResetMsg, ResGodPackMsg } from '../../../protocol/gods';
import { ResRechargeSuccessMsg } from '../../../protocol/recharge';
import type { MessageClass, WireMessage } from '../../../protocol/wire';
import { openGodFireCopyDlg, openGodInfoPanel } from '../../common/gods/godDialogs';
import { GodInfoPage } from '../../common/gods/godPage';
import { openDialog } from '../../framework/openDialog';
import { onClickButton } from '../../main/buttons/openFunction';
import type { PageGodView } from './parts';

const gods = GodDataCtrl.Instance;
const [GOLD, DIAMONDS] = [-1, -2];
const [BAO, GRUMM] = [1007, 1011];
/**
 * Takes the first match in list order. The assertion hides a missing hero, so an account without
 * one fails where the result is used.
 */
const hero = (fits: (god: GodPictorialInfo) => boolean) => gods.GodPicInfos.find(fits)!;
/**
 * Filters anew at each call, so a test can compare the heroes before and after an order.
 */
const weak = () => gods.GodPicInfos.filter(god => god.starCnt < 3);

/**
 * Most orders are answered with a reward window, so closing it also marks the moment from which
 * the new records can be checked.
 */
const closeRewards = (player: Player) => player.taps(lang('409'));
/**
 * Finds a slot by its label for 0 of count. A filled slot changes its label, so a second call with
 * the same count reaches the next empty one.
 */
const fillSlot = (player: Player, count: number) =>
  player.taps(getColorByArgs(0, count), 'Choose for me', 'sure');

async function openHero(player: Player, { modelId, godId }: GodPictorialInfo) {
  openGodInfoPanel(GodIntroduceParam.getGodCardsParam(IntroduceType.ownGod, modelId, godId));
  await player.see('Growth');
  await player.wait(500);
}

test('weak heroes are dismissed once, for what the preview said, but not one who was locked meanwhile', async () => {
  const anna = await play({ account: 'veteranDismisses' });
  await anna.press('Weak heroes to take apart');
  await anna.open(PageUIType.airship);
  await anna.taps('Below 3★', 'btnExtract');
  // The first weak hero will be locked and the others dismissed. Of three heroes a, b and c, the
  // refund is worked out for b and c alone.
  const [kept, ...gone] = weak().map(god => god.godId);
  const [{ num: promised }] = itemsOfRefund(new GodResetCounter().countExtractResult(gone));
  const gold = held(GOLD);
  // The lock comes after the preview has opened with him in it, so the choice has to be checked
  // again when the order is given.
  gods.sendGodLock(kept, 1);
  await anna.taps('btnExtract');
  // The button may be gone by now. Either way is fine, as long as the count of messages below
  // stays at one.
  await anna.tap('btnExtract').catch(() => {});
  await closeRewards(anna);
  expect(anna.sent(ReqDecomposeGodMsg)).toHaveLength(1);
  expect([weak().map(god => god.godId), held(GOLD) - gold]).toEqual([[kept], promised]);
  // The locked hero is the only weak one left, so the quick choice finds nobody and has to say so.
  await anna.taps('Below 3★');
  expect(anna.text()).toContain(lang('103026'));
});

test('what dismissed heroes give back is shown to a player who has gone on', async () => {
  const anna = await play({ account: 'veteranDismissesAndLeaves' });
  await anna.press('Weak heroes to take apart');
  await anna.open(PageUIType.airship);
  await anna.taps('Below 3★', 'btnExtract');
  // Slows the answer, so that the player reaches the Return tab while the dismissal is still open.
  // The check that weak heroes remain proves that it is.
  outside.delay = 20;
  await anna.taps('btnExtract', 'Return');
  expect(weak()).not.toEqual([]);
  outside.delay = 1;
  await closeRewards(anna);
  expect(weak()).toEqual([]);
});

test('what a hero could become is not offered to the next when he has been returned meanwhile', async () => {
  const anna = await play({ account: 'veteranReturnsSlowly' });
  await anna.open(PageUIType.airship);
  // The return stays unanswered while the player goes to Inherit and opens the choice for card1.
  outside.delay = 40;
  await anna.taps('Return', 'Return hero', lang('sure'));
  await anna.wait(500);
  await anna.taps('Inherit', 'card1');
  const count = gods.GodNnum;
  // A changed number of heroes shows that the answer has come, with the choice still open.
  await anna.until(() => gods.GodNnum !== count, 'the returned hero’s copies');
  outside.delay = 1;
  await closeRewards(anna);
  // The choice was made for a hero who no longer exists. Confirming it must not give his successor
  // a button to hand on.
  await anna.taps('choice1', 'sure');
  expect(anna.find('Hand on')).toBeUndefined();
});

test('the heroes stay where they are when one at the edge of the list is chosen', async () => {
  const anna = await play({ account: 'veteranChoosesAtTheEdge' });
  // Three helpings of weak heroes make the list long enough to scroll.
  for (const _ of [1, 2, 3]) await anna.press('Weak heroes to take apart');
  await anna.settle();
  await anna.open(PageUIType.airship);
  const { scrollPane } = anna.find('godCardsList') as List;
  scrollPane.posY = 30;
  // Makes sure that the list really took the offset. If it had been pushed back to 0, the check
  // after the tap would prove nothing.
  expect(scrollPane.posY).toBe(30);
  // At offset 30 the first hero sits at the upper edge, where a list might scroll to show him
  // whole.
  await anna.taps('hero0');
  expect([scrollPane.posY, anna.text().includes(lang('materialChosen', 1, 15))]).toEqual([30, true]);
});

test('a look at what a hero gives back leaves his page as it is', async () => {
  const anna = await play({ account: 'veteranLooksAtCopies' });
  await openHero(
    anna,
    hero(god => god.modelId === BAO && god.starCnt === 10),
  );
  await anna.taps('More', 'Return', 'tab1');
  // Tapping the first item of the refund opens a look at another hero. The page behind must still
  // hold its own hero, which is checked through its godInfo and not through the text on screen.
  await anna.tap((anna.find('items') as List).rowOf(0)!);
  await anna.wait(800);
  expect(GodInfoPage.Instance?.godInfo?.modelId).toBe(BAO);
});

test.each([true, false])(
  'one of the five best: %s. So it is said whether the pantheon sinks with him',
  async isBest => {
    const anna = await play({ account: 'veteranSinks' });
    const node = services.data.PantheonDataNode;
    await anna.until(() => node.getTopGodIds().length, 'the pantheon');
    // Picks heroes who have levels to lose and neither keepLvl nor a rebirth, so that both cases
    // come to the same question.
    const resets = (god: GodPictorialInfo) => god.level > 1 && !god.keepLvl && !god.reincarnateLv;
    await openHero(
      anna,
      hero(god => resets(god) && node.getTopGodIds().includes(god.godId) === isBest),
    );
    await anna.taps('More', 'Reset', 'reset');
    // The question with its price of 500 appears in both cases; the sentence about the pantheon is
    // added for the best alone, as withPantheon does.
    expect(anna.text()).toContain(lang('106803', 500));
    expect(anna.text().includes(lang('pantheonSinks'))).toBe(isBest);
  },
);

test('heroes whom the last player has chosen to dismiss are nobody to the next', async () => {
  const anna = await play({ account: 'veteranChooses' });
  await anna.open(PageUIType.airship);
  await anna.taps('hero0');
  expect(anna.text()).toContain(lang('materialChosen', 1, 15));
  // Both players use the same client objects in turn. A choice kept outside the player's own data
  // would show up here as 1 of 15.
  const bob = await play({ account: 'veteranLooks' });
  await bob.open(PageUIType.airship);
  expect(bob.text()).toContain(lang('materialChosen', 0, 15));
});

test('five heroes stay, also by way of the preview', async () => {
  const anna = await play({ account: 'fewHeroes' });
  // The level is changed in the server's record only. Dropping the connection makes the client log
  // in again and learn of it.
  anna.record.level = 10;
  anna.loseConnection();
  await anna.until(() => services.data.CharactorAllInfo.level === 10, 'the level of the airship', 30_000);
  await anna.see('New level!');
  // The window for the new level would otherwise lie over the airship.
  closeDialogByType(DialogWindowType.LevelUp);
  await anna.open(PageUIType.airship);
  // One chosen hero is enough to leave fewer than five. Going by the preview makes sure that this
  // second way to the order refuses as well.
  await anna.taps('hero0', lang('sure'), 'Preview', 'btnExtract');
  await anna.until(() => anna.text().includes(lang('103028')), 'the refusal');
  expect(anna.sent(ReqDecomposeGodMsg)).toEqual([]);
});

test('a hero is transferred, inherited from, reset and returned', async () => {
  const anna = await play({ account: 'veteranRecycles' });
  // The godId is kept because it stays the same through transfer and inheritance, while the
  // modelId changes.
  const { godId } = hero(god => god.modelId === BAO && god.starCnt === 10);
  await anna.open(PageUIType.airship);
  await anna.taps('Change', 'tab1', 'hero0');
  // The first hero on this tab has nobody to change into, so the text says so and no choice is
  // drawn.
  expect([anna.text(), anna.find('choice0')]).toEqual([expect.stringContaining(lang('noChoice')), undefined]);
  await anna.taps('tab3', 'card1', 'choice0', 'sure', 'Transfer');
  // Without the copies the button explains what is missing and sends nothing; fillSlot then
  // supplies the two that are needed.
  expect(anna.text()).toContain('More copies');
  await fillSlot(anna, 2);
  await anna.taps('Transfer', lang('sure'));
  // A further tap after the confirmation must not send a second transfer, hence the count of one
  // below.
  await anna.tap('Transfer');
  await closeRewards(anna);
  expect(anna.sent(ReqGodTransferMsg)).toHaveLength(1);
  // The same godId now carries the other model, with stars and level untouched.
  expect(gods.getGodPicByGodId(godId)).toMatchObject({ modelId: GRUMM, starCnt: 10, level: 120 });

  await anna.taps('Inherit', 'tab3', 'card1', 'choice1', 'sure');
  await fillSlot(anna, 2);
  await anna.taps('Hand on');
  // The warning has to name the right one of the two: Grumm is what the hero is now, Bao what he
  // becomes again.
  expect(anna.text()).toContain(`${q_god.get(GRUMM)?.q_name} will be gone: ${q_god.get(BAO)?.q_name}`);
  await anna.taps(lang('sure'));
  await closeRewards(anna);
  expect(gods.getGodPicByGodId(godId)?.modelId).toBe(BAO);

  const diamonds = held(DIAMONDS);
  await anna.taps('Reset', 'tab3', 'hero0', 'resetBtn', lang('sure'));
  await closeRewards(anna);
  // The difference is taken from before to after, so 500 means diamonds spent.
  expect([gods.getGodPicByGodId(godId)?.level, diamonds - held(DIAMONDS)]).toEqual([1, 500]);

  // Whoever leaves while the effect plays has sent nothing.
  await anna.taps('Return', 'tab3', 'Return hero', lang('sure'));
  // Leaving the tab during the effect cancels the return, so the wait of 1500 must pass without a
  // message.
  await anna.tap('Change');
  await anna.wait(1500);
  expect(anna.sent(ReqGodBackMsg)).toEqual([]);
  const count = gods.GodNnum;
  await anna.taps('Return', 'tab3', 'Return hero', lang('sure'));
  await closeRewards(anna);
  // The hero himself goes and sixteen others come for him. From 50 heroes this gives 50 - 1 + 2 +
  // 10 + 4 = 65.
  expect([gods.getGodPicByGodId(godId), gods.GodNnum]).toEqual([undefined, count - 1 + 2 + 10 + 4]);

  const { GodData } = services.data;
  expect(GodData.m_resetCount).toBe(2);
  await anna.press('A day later');
  // The new day clears the count to undefined. Until the next reset has been answered the tab says
  // nothing about resets left; after it the count is 2 again.
  await anna.until(() => GodData.m_resetCount === undefined, 'the new day', 10_000);
  await anna.taps('Reset', 'tab3', 'hero0');
  expect(anna.text()).not.toContain(lang('resetsLeft', ''));
  await anna.taps('resetBtn', lang('sure'));
  await closeRewards(anna);
  expect(GodData.m_resetCount).toBe(2);
});

test('a hero is reset once, though the player asks for it again before the answer comes', async () => {
  const anna = await play({ account: 'veteranResetsOnASlowLine' });
  await anna.open(PageUIType.airship);
  await anna.taps('Reset', 'hero0', 'resetBtn', lang('sure'));
  // The line is slowed after the confirmation but before the effect has ended, so the order itself
  // goes out on the slow line.
  outside.delay = 60;
  await anna.wait(500);
  await anna.tap('resetBtn');
  await anna.wait(1500);
  outside.delay = 1;
  await closeRewards(anna);
  // Confirms the second question, which was asked while the first order was under way. The hero
  // has been reset by then, so no second message may follow.
  await anna.taps(lang('sure'));
  await anna.wait(1500);
  expect(anna.sent(ReqGodResetMsg)).toHaveLength(1);
});

test('a refused return leaves the hero’s page awake; a granted one closes it', async () => {
  const anna = await play({ account: 'veteranReturns' });
  const bao = hero(god => god.starCnt === 10);
  // This is the server's own record of the hero, which a test can change without the client
  // hearing of it.
  const onServer = camp(anna.record).heroes.find(({ id }) => id === bao.godId)!;
  await openHero(anna, bao);
  openDialog(DialogWindowType.GodShiftBackDlg, [gods.getGodInfoByGodId(bao.godId)!]);
  await anna.until(() => anna.find(lang('112004')), 'the dialog');
  // Locked on the server alone: the client lets the return through and the server refuses it.
  onServer.isLocked = true;
  await anna.taps('tab1', 'Return hero', lang('sure'));
  await anna.wait(1500);
  // The new level serves as a sign. If the page shows 117, it still follows its hero after the
  // refusal.
  Object.assign(onServer, { isLocked: false, level: 117 });
  gods.refreshGodData(bao.godId);
  // The text before the dialog's title belongs to the page behind it. Searching the whole text
  // could find the level in the dialog instead.
  await anna.until(() => anna.text().split(lang('112004'))[0].includes('117'), 'the page to follow its hero');
  await anna.taps('Return hero', lang('sure'));
  await closeRewards(anna);
  expect(anna.find('Growth')).toBeUndefined();
});

test('the dialog in which a hero was transferred closes, also when a purchase comes just then', async () => {
  const anna = await play({ account: 'veteranTransfers' });
  const bao = hero(god => god.modelId === BAO && god.starCnt === 10);
  await openHero(anna, bao);
  openDialog(DialogWindowType.GodShiftBackDlg, [gods.getGodInfoByGodId(bao.godId)!]);
  await anna.taps('card1', 'choice0', 'sure');
  await fillSlot(anna, 2);
  await anna.taps('Change hero');
  await anna.tap(lang('sure'));
  await anna.until(() => gods.getGodPicByGodId(bao.godId)?.modelId === GRUMM, 'the transfer');
  // The purchase arrives between the transfer and the closing of the rewards, the moment at which
  // a redraw could keep the dialog open.
  orders.deliver(new ResRechargeSuccessMsg());
  await closeRewards(anna);
  expect(anna.find(lang('112004'))).toBeUndefined();
});

test('a return for whose copies there is no room leads to the airship, and no window stays over it', async () => {
  const anna = await play({ account: 'veteranHasNoRoom' });
  const bao = hero(god => god.starCnt === 10);
  await openHero(anna, bao);
  openDialog(DialogWindowType.GodShiftBackDlg, [gods.getGodInfoByGodId(bao.godId)!]);
  // Tells the client that the bag holds exactly as many heroes as there are, so there is no room
  // for the copies.
  orders.deliver(new ResGodPackMsg({ godBagMax: gods.GodNnum }));
  // The third label of this list belongs to the button that leads to the airship.
  const [, , recycle] = langList('120');
  await anna.taps('tab1', 'Return hero', recycle);
  await anna.until(() => anna.find('btnExtract'), 'the airship');
  // The second search counts when the first finds nothing, so undefined means that both page and
  // dialog are gone.
  expect(anna.find('Growth') ?? anna.find('Return hero')).toBeUndefined();
});

test('a return whose answer is lost closes the page of the hero who is gone', async () => {
  const anna = await play({ account: 'veteranReturnsUnheard' });
  const bao = hero(god => god.starCnt === 10);
  // Asks the server's record, because the client will not hear that the hero has gone.
  const isThere = () => camp(anna.record).heroes.some(({ id }) => id === bao.godId);
  await openHero(anna, bao);
  openDialog(DialogWindowType.GodShiftBackDlg, [gods.getGodInfoByGodId(bao.godId)!]);
  await anna.taps('tab1', 'Return hero');
  // Deaf from just before the confirmation: the order still goes out, but its answer is lost.
  outside.isDeaf = true;
  await anna.taps(lang('sure'));
  await anna.until(() => !isThere(), 'the return');
  // The connection breaks while the line is still deaf, so the late answer cannot slip in. Hearing
  // returns shortly after for the new login, from which the client must learn that the hero is
  // gone.
  anna.loseConnection();
  await anna.wait(100);
  outside.isDeaf = false;
  await anna.until(() => !anna.find('Return hero') && !anna.find('Growth'), 'the way out', 20_000);
});

test('the statue composes one star by hand, and many at once', async () => {
  const anna = await play({ account: 'veteranComposes' });
  const risen = (stars = 4) => gods.GodPicInfos.filter(god => god.starCnt === stars).length;
  const before = risen();
  await anna.open(PageUIType.soulStatue);
  // A tap with the slot still empty must compose nothing; the count below rises by exactly one.
  await anna.taps('btnHeCheng');
  await anna.taps('godItem3', 'Choose for me', 'sure', 'btnHeCheng');
  await closeRewards(anna);
  expect(risen()).toBe(before + 1);
  const count = gods.GodNnum;
  const best = risen(5);
  // The ids of the heroes whom the red point tells the player they can raise by a star.
  const starsPromised = () =>
    gods.GodPicInfos.flatMap(({ godId }) =>
      hasGodRp(godId) && GodRedPointCtrl.Instance.getGodUpStarTagRedPoint(godId) ? [godId] : [],
    );
  const promised = starsPromised();
  await anna.taps('oneKeyDcmp', 'sure');
  await closeRewards(anna);
  // Composing many at once uses up heroes, but those who could rise before must still be able to.
  // Others may join them, so the check asks for inclusion and not for equality.
  expect(starsPromised()).toEqual(expect.arrayContaining(promised));
  expect(gods.GodNnum).toBeLessThan(count);
  expect(risen(5)).toBeGreaterThan(best);
});

test('after a lost connection the heroes can be chosen at once, though the last order stayed unanswered', async () => {
  const anna = await play({ account: 'veteranDismissesUnheard' });
  await anna.press('Weak heroes to take apart');
  await anna.open(PageUIType.airship);
  await anna.taps('hero0', 'btnExtract');
  // The order goes out but its answer is lost, which would leave a screen that waits for it held.
  outside.isDeaf = true;
  await anna.taps('btnExtract');
  anna.loseConnection();
  outside.isDeaf = false;
  // After the new login the choice starts from zero.
  await anna.see(lang('materialChosen', 0, 15));
  // Waits until the tap can really reach the hero, since the text may appear while the screen is
  // still covered.
  await anna.until(() => canTap(anna.find('hero0')!), 'the end of the return');
  await anna.tap('hero0');
  expect(anna.text()).toContain(lang('materialChosen', 1, 15));
});

test('whom the player has put into the statue is to be seen there, also when the page is shown anew', async () => {
  const anna = await play({ account: 'veteranChoosesForTheStatue' });
  await anna.open(PageUIType.soulStatue);
  const slot = () => anna.find('godItem3') as PageGodView<'MaterialSlot'>;
  // The picture that stands in the slot before anybody is chosen, kept to tell it from the chosen
  // hero's.
  const stranger = slot().m_item.m_icon.url;
  await anna.taps('godItem3', 'Choose for me', 'sure');
  // Needs both signs: a label of 1 of 1 beside the old picture would mean that the choice is
  // counted but not drawn.
  const isFilled = () => slot().m_num.text === getColorByArgs(1, 1) && slot().m_item.m_icon.url !== stranger;
  expect(isFilled()).toBe(true);
  orders.deliver(new ResRechargeSuccessMsg());
  await anna.wait(1000);
  expect(isFilled()).toBe(true);
});

test.each<[way: string[], order: MessageClass<WireMessage>]>([
  [['hero0', 'btnExtract'], ReqDecomposeGodMsg],
  [['Reset', 'hero0', 'resetBtn'], ReqGodResetMsg],
  [['Return', 'Return hero'], ReqGodBackMsg],
])('what is confirmed after %j is done, also when a purchase comes during its effect', async (way, order) => {
  // The length and first step of the way give each case an account of its own, such as
  // veteranBuysBehind3Reset.
  const anna = await play({ account: `veteranBuysBehind${way.length}${way[0]}` });
  await anna.press('Weak heroes to take apart');
  await anna.open(PageUIType.airship);
  await anna.taps(...way);
  await anna.wait(500);
  // Resets and returns ask with a yes button, while a dismissal is confirmed by the button in its
  // preview.
  await anna.tap(anna.find(lang('sure')) ? lang('sure') : 'btnExtract');
  // The order waits for the effect, so nothing has been sent yet. The purchase then redraws the
  // page in that gap, and the order must still go out once.
  expect(anna.sent(order)).toEqual([]);
  orders.deliver(new ResRechargeSuccessMsg());
  await anna.wait(1500);
  expect(anna.sent(order)).toHaveLength(1);
});

test('a hero takes divine fire and climbs again', async () => {
  const anna = await play({ account: 'veteranBurns' });
  await anna.press('Heroes for divine fire and its trial');
  const reborn = hero(god => god.level === 240 && !god.reincarnateLv);
  await openHero(anna, reborn);
  await anna.taps('godFire', 'Be reborn', lang('sure'), lang('409'));
  // The reference found before the rebirth shows the new values, so the client updates this record
  // in place.
  expect(reborn).toMatchObject({ level: 1, starCnt: 3, reincarnateLv: 1 });
  await fillSlot(anna, 1);
  // Two slots want one copy each. The first no longer reads 0 of 1, so this call fills the other.
  await fillSlot(anna, 1);
  // What he has chosen stays.
  anna.loseConnection();
  await anna.wait(5000);
  // Nothing is chosen again after the new login. The rise from 3 to 4 stars proves that the copies
  // were kept.
  await anna.taps('button', lang('409'));
  expect(reborn.starCnt).toBe(4);
});

test('the trial can be left in the formation, and won for the next fire', async () => {
  const anna = await play({ account: 'veteranOnTrial' });
  await anna.press('Heroes for divine fire and its trial');
  // A hero below level 240 can look at the trial, but the dialog shows him an additional text
  // about it.
  openGodFireCopyDlg(gods.getGodInfoByGodId(hero(god => god.level < 240 && god.reincarnateLv === 1).godId)!);
  await anna.see(lang('107322'));
  expect(anna.text()).toContain(lang('107321'));
  closeDialogByType(DialogWindowType.GodFireCopyDlg);

  const tried = hero(god => god.level === 240 && god.reincarnateLv === 1);
  await anna.open(PageUIType.gods);
  await openHero(anna, tried);
  await anna.taps('godFire', 'button');
  await anna.see('fight');
  closeDialogByType(DialogWindowType.SelectGodPage);
  await anna.wait(500);
  // Closing the formation has to take back the intention to fight, or the client would go on as if
  // a battle were near.
  expect(WarTeamMsg.aboutToFight).toBe(false);

  await anna.taps('button', 'fight');
  // The question appears only in some states of the formation, so both courses are accepted.
  if (anna.find(lang('sure'))) await anna.taps(lang('sure'));
  // The battle is played to its end, hence the long limit.
  await anna.until(() => anna.find('sureBtn'), 'the result', 120_000);
  await anna.wait(2000);
  await anna.taps('sureBtn');
  await anna.see('Be reborn');
  // The victory must be known to the server: after a new login the rebirth is still on offer.
  anna.loseConnection();
  await anna.wait(3000);
  await anna.taps('Be reborn', lang('sure'), lang('409'));
  expect(tried.reincarnateLv).toBe(2);
  expect(services.uiSystem.hasOpeningPage(PageUIType.gods)).toBe(true);
});

test('heroes go on an expedition, are hurried home for diamonds, and bring their reward', async () => {
  const anna = await play({ account: 'veteranSends' });
  const missions = services.data.GodExpeditionDataNode;
  const protos = GodExpeditionProtoManager.Instance;
  await anna.open(PageUIType.godExpedition);
  await anna.taps('oneKeyButton');
  expect(anna.text()).toContain(lang('737'));
  await anna.taps('Send', 'Send');
  // Sending with no hero chosen is answered by a hint.
  expect(anna.text()).toContain('One hero must be');
  await anna.taps('Choose for me', 'Send', 'refreshButton');
  const [running] = missions.godExpeditionTasks.filter(task => task.state === 1);
  // Refreshing replaces the other expeditions, but the running one stays in the list and its hero
  // counts as away.
  expect([missions.godExpeditionTasks.length, missions.isGodGoout(running.godIds[0])]).toEqual([6, true]);

  const diamonds = held(DIAMONDS);
  missions.reqSpeedup(running.taskId);
  // Asked twice in a row, but the price below is that of one hurry.
  missions.reqSpeedup(running.taskId);
  await anna.wait(500);
  // q_time is in seconds and an hour costs 10, so an expedition of 14400 seconds costs 40.
  expect(diamonds - held(DIAMONDS)).toBe((protos.condId2GetCost(running.conditionId)!.q_time / 3600) * 10);
  outside.delay = 10;
  await anna.tap('oneKeyButton');
  // The player leaves while the reward is on its way, and it has to be shown over the airship as
  // well.
  await anna.open(PageUIType.airship);
  outside.delay = 1;
  await closeRewards(anna);
  expect(missions.isGodGoout(running.godIds[0])).toBe(false);
  // Each hour begun costs 10: a single millisecond and a full hour both give 10, one millisecond
  // more gives 20.
  expect([1, 3_600_000, 3_600_001].map(ms => protos.speedUpPrice(ms))).toEqual([10, 10, 20]);
});

test('the heroes of one who holds the licence come home a fifth sooner', async () => {
  const anna = await play({ account: 'veteranHurries' });
  await anna.open(PageUIType.privilegeCard);
  await anna.taps('500');
  if (anna.find(lang('sure'))) await anna.taps(lang('sure'));
  await closeRewards(anna);
  await anna.open(PageUIType.godExpedition);
  await anna.taps('Send', 'Choose for me', 'Send');
  const task = services.data.GodExpeditionDataNode.godExpeditionTasks.find(({ state }) => state === 1)!;
  // Turns seconds into milliseconds, the unit of remainTime.
  const whole = GodExpeditionProtoManager.Instance.condId2GetCost(task.conditionId)!.q_time * 1000;
  // Four hours are 14400000 ms, of which about 11520000 should remain. One digit of precision
  // forgives the moments that have passed since the start.
  expect(Number(task.remainTime) / whole).toBeCloseTo(0.8, 1);
});

test('a hero who was chosen before the line broke can be taken back after it', async () => {
  const anna = await play({ account: 'veteranReconnects' });
  await anna.open(PageUIType.godExpedition);
  await anna.taps('Send', 'hero0');
  anna.loseConnection();
  await anna.wait(5000);
  // The tap takes the hero back if he is still chosen. Had the choice been lost, it would choose
  // him instead and the expedition would set out.
  await anna.taps('hero0', 'Send');
  expect(anna.text()).toContain('One hero must be');
});

test('a hero whose departure is told late goes on no second expedition', async () => {
  const anna = await play({ account: 'veteranSendsTwice' });
  await anna.open(PageUIType.godExpedition);
  const { godExpeditionTasks } = services.data.GodExpeditionDataNode;
  const [first, second] = godExpeditionTasks.map(({ taskId }) => taskId).toReversed();
  const choose = async (taskId: bigint) => {
    openDialog(DialogWindowType.GodExpeditionEditorDialog, [taskId, [-20, 100]]);
    await anna.taps('hero0');
  };
  await choose(first);
  outside.delay = 60;
  await anna.tap('Send');
  // The first order is still unanswered, so the client does not yet know that its hero is away and
  // can offer him again.
  await choose(second);
  expect(anna.text()).toContain('>51500</font>/100');
  outside.delay = 1;
  // The first expedition costs 100, so a drop from 51500 to 51400 shows that its answer has
  // arrived while the second dialog is open.
  await anna.until(() => anna.text().includes('>51400</font>/100'), 'what the first has cost');
  await anna.wait(200);
  await anna.taps('Send');
  const away = services.data.GodExpeditionDataNode.godExpeditionTasks.flatMap(task => task.godIds);
  // The set removes duplicates: one hero on both expeditions would give 2 and 1.
  expect([away.length, new Set(away).size]).toEqual([2, 2]);
});

test('the price of other expeditions follows what the player gets meanwhile', async () => {
  const anna = await play({ account: 'veteranGetsWind' });
  await anna.open(PageUIType.godExpedition);
  const price = () => anna.find('refreshButton');
  for (let i = 0; i < 4; i++) await anna.taps('refreshButton');
  // The fourth refresh leaves a price of 20. Once the player receives the item, the same button
  // asks for 1 instead, without being opened anew.
  expect(price()).toMatchObject({ m_num: { text: '20' } });
  await anna.receive('1500500100,1');
  await anna.wait(500);
  expect(price()).toMatchObject({ m_num: { text: '1' } });
});

test('other expeditions are offered when the server has told whether they are still free', async () => {
  const anna = await play({ account: 'veteranWaitsForThePrice' });
  outside.delay = 20;
  await anna.open(PageUIType.godExpedition);
  // The page is already there, but the button is held back until the answer with the price has
  // come.
  expect([anna.find('Privileges'), anna.find('refreshButton')]).toEqual([expect.anything(), undefined]);
  await anna.see('refreshButton');
  outside.delay = 1;
});

test('nobody is sent on an expedition of the day before', async () => {
  const anna = await play({ account: 'veteranChoosesOverMidnight' });
  await anna.open(PageUIType.godExpedition);
  await anna.taps('Send', 'Choose for me');
  await anna.press('A day later');
  // The dialog was opened for an expedition that the new day replaces, so it has to close along
  // with the choice made in it.
  await anna.until(() => !anna.find('Choose for me'), 'the new expeditions', 5000);
});

test.each([
  { tab: 'Reset', choice: ['hero0'], panel: '106805' },
  { tab: 'Return', choice: [], panel: '112009' },
])('$tab forgets a hero who was used up when the line broke', async ({ tab, choice, panel }) => {
  const anna = await play({ account: `veteranLoses${tab}` });
  await anna.open(PageUIType.airship);
  await anna.taps(tab, ...choice);
  expect(anna.text()).toContain(lang(panel));
  const own = camp(anna.record);
  // Removes all heroes above level 1 from the server, among them the one on the tab. The client
  // learns of it at the new login and must clear the panel.
  own.heroes = own.heroes.filter(({ level }) => level === 1);
  anna.loseConnection();
  await anna.until(() => !anna.text().includes(lang(panel)), 'the tab without him', 30_000);
});

test('the header’s journey leads to the expeditions, where a double tap refreshes once', async () => {
  const JOURNEY = 331;
  const anna = await play({ account: 'veteranJourneys' });
  await anna.see('Market');
  onClickButton(JOURNEY);
  await anna.see('refreshButton');
  await anna.wait(500);
  await anna.tap('refreshButton');
  // Comes before the first answer can have redrawn the button, and must not send a second request.
  await anna.tap('refreshButton');
  await anna.wait(500);
  expect(anna.sent(ReqGodExpedRefreshMsg)).toHaveLength(1);
});

test('the airship has its shop', async () => {
  const anna = await play({ account: 'veteranShops' });
  await anna.open(PageUIType.airship);
  await anna.taps('btnShop');
  await anna.until(() => anna.text().includes('Turning glass'), 'its goods');
});

test('a trial that is tapped twice on a slow line begins, and a lost one leads back to its dialog', async () => {
  const anna = await play({ account: 'veteranLoses' });
  await anna.press('Heroes for divine fire and its trial');
  await openHero(
    anna,
    hero(god => god.level === 240 && god.reincarnateLv === 1),
  );
  await anna.taps('godFire');
  await anna.see('button');
  outside.delay = 60;
  // The second tap falls into the wait for the first answer. The formation must open all the same.
  await anna.taps('button', 'button');
  outside.delay = 1;
  await anna.taps('fight');
  if (anna.find(lang('sure'))) await anna.taps(lang('sure'));
  await anna.wait(2500);
  // Leaving the battle counts as a defeat, after which the player should find himself at the
  // trial's dialog again.
  await anna.taps('LeaveIcon', lang('sure'));
  await anna.until(() => anna.find('sureBtn'), 'the result', 120_000);
  await anna.wait(2000);
  await anna.taps('sureBtn');
  await anna.until(() => anna.find(lang('107319')), 'the trial');
});

test('nobody pays for the reset of a hero who has only the pantheon’s levels', async () => {
  const anna = await play({ account: 'veteranSeatsANewcomer' });
  const { godId } = hero(god => god.level === 1);
  services.data.PantheonDataNode.reqPantheonAdd(1, godId);
  // The seat lifts the hero above level 1 although nothing was spent on him, so there are no
  // levels to refund.
  await anna.until(() => gods.getGodPicByGodId(godId)!.level > 1, 'his seat');
  services.data.GodEquipData.sendOneKeyWearMsg(godId);
  await anna.until(() => gods.getGodPicByGodId(godId)!.equips.length > 0, 'his equipment');
  // Fetches the hero by id once more, so that the page opens with his new level and equipment.
  await openHero(anna, gods.getGodPicByGodId(godId)!);
  await anna.taps('More', 'Reset', 'reset');
  expect(anna.text()).toContain(lang('resetsNothing'));
});

test('who returns a hero from his page reads first which troops he leaves', async () => {
  const anna = await play({ account: 'veteranReturnsAFighter' });
  const fighter = hero(god => isGodInTroops(god.godId) && god.starCnt > 5);
  await openHero(anna, fighter);
  openDialog(DialogWindowType.GodShiftBackDlg, [gods.getGodInfoByGodId(fighter.godId)!]);
  // This yes answers the question about the return. The warning about the troops comes next, and
  // the order waits until that is confirmed too.
  await anna.taps('tab1', 'Return hero', lang('sure'));
  await anna.wait(1500);
  expect(anna.text()).toContain(lang('128027'));
  expect(anna.sent(ReqGodBackMsg)).toEqual([]);
  await anna.taps(lang('sure'));
  await closeRewards(anna);
  expect(gods.getGodPicByGodId(fighter.godId)).toBeUndefined();
});
