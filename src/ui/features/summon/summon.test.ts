/*
 * Plays the altar's draws from the player's side: a headless client taps buttons by name or place,
 * and the tests compare what the screen says with what was sent and with the sandbox's record of
 * the player. One `player` is shared, and tests that need an untouched account put a new one in
 * its place, so later tests go on with whoever came last. `player.sent` hands over the requests
 * gathered so far and forgets them, which is why some calls ignore the result: they start the
 * count at zero. `outside.delay` slows the line, and it is put back to 1 by hand because
 * `beforeEach` does not touch it.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Token } from '../../../../sandbox/content/activityDraws';
import { DRAGON_CARD_PRODUCT, Ticket } from '../../../../sandbox/content/summon';
import { removeItems } from '../../../../sandbox/game/bag';
import { camp } from '../../../../sandbox/game/heroes';
import { pay, stock } from '../../../../sandbox/game/wallet';
import { answerShell } from '../../../../sandbox/web/shell';
import { canTap, centreOf } from '../../../../test/hand';
import { outside, type Player, play } from '../../../../test/headless';
import { uiSystem } from '../../../../test/screens/sitting';
import { isOpen } from '../../../../test/stories';
import { closeAll } from '../../../core/dialogs';
import { hostPage } from '../../../core/hostPage';
import { orders } from '../../../core/orders';
import { combineD3Url } from '../../../d3/res/resourceNames';
import { DIAMONDS } from '../../../data/config/currencies';
import { held } from '../../../data/config/gods/costs';
import { q_god } from '../../../data/config/godTables';
import {
  DrawType,
  JiTanCostProtoManager,
  q_lucky_cost,
  Rolled,
} from '../../../data/config/holyLand/jiTanCostProtoManager';
import { getGodEffect } from '../../../data/gods/gainedGods';
import { loader3D } from '../../../engine_ext/hierarchy/loader3D';
import { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { createView } from '../../../platform/kit/build';
import type { Component } from '../../../platform/kit/component';
import type { Point } from '../../../platform/matrix';
import { pointer } from '../../../platform/pointer';
import type { TextField } from '../../../platform/text/textField';
import { ResActivitiesClosedMsg } from '../../../protocol/activities';
import { PrivilegeCardBuyRecord, ResBuyPrivilegeCardMsg } from '../../../protocol/benefits';
import { ComposeGod, ReqSetAutoDecomposeMsg } from '../../../protocol/gods';
import {
  LuckyDrawRollItem,
  ReqBuyAdvTicketMsg,
  ReqDrawInfoMsg,
  ReqDrawMsg,
  ResDrawResultMsg,
} from '../../../protocol/luckyDraw';
import { sendActivityDraw } from '../../common/draws/drawResult';
import { takeDraw } from '../../common/draws/takeDraw';
import { onPress } from '../../framework/buttonEffects';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { backPageMain } from '../../framework/utils/uiNav';
import { PageJiTan2 } from '../../packages/PageJiTan2';
import { armOdds, prizeOdds } from './odds';
import type { ViewOf } from './tabs/drawButtons';
import { resetRow } from './tabs/godDrawRow';

/**
 * The helpers read this when they are called, not when they are made, so they follow a test that
 * logs in as somebody else.
 */
let player: Player;
/**
 * A marker for the novices test, not the name of a button: its `press` compares with it and calls
 * the host page's back handler instead of tapping.
 */
const BACK = 'the back button';
/**
 * Counts in the sandbox's record, so it tells what the server has given and not what the client
 * has been told yet.
 */
const heroCount = () => camp(player.record).heroes.length;
const isShown = () => services.uiSystem.hasDialogOpening(Type.DrawResultDlg);

/**
 * The wait lets the page open before anything is tapped. Tests that need a certain row in view
 * call `openPage` themselves and name the kind of draw in `args`.
 */
async function openAltar(tab = 0) {
  openPage(PageUIType.altar, tab);
  await player.wait(800);
}

async function playWithoutActivities(account: string) {
  // The closing goes straight to the client's handler, so it holds for this login alone and has to
  // be told again after another `play`.
  player = await play({ account });
  // Their rows would push the altar's own out of sight.
  services.data.ActivityNode.messageHandler(
    new ResActivitiesClosedMsg({ activityIds: [3121n, 3122n, 3123n] }),
  );
}

// A hundred high tickets let several draws of ten be paid without a question about diamonds, which
// would stop the tests that are not about it.
beforeAll(async () => {
  await playWithoutActivities('veteran');
  outside.world.act(player.record, turn => stock(turn, `${Ticket.high},100`));
});

// The requests are discarded last, after the wait, so that nothing sent while the earlier page
// closes is counted in the next test.
beforeEach(async () => {
  closeAll();
  backPageMain();
  await player.wait(600);
  player.sent(ReqDrawMsg);
});

test('the free draw, then ten card by card, a skip, and ten more', async () => {
  // Both kinds of ticket are added up, so the sum at the end holds whichever of the two a draw
  // takes.
  const [heroes, tickets] = [heroCount(), held(Ticket.common) + held(Ticket.high)];
  await player.taps('Summon');
  await player.see('Free(1)');
  // the black card draws only in tens
  expect([!!player.find('oneBtn8'), !!player.find('tenBtn8')]).toEqual([false, true]);
  await player.taps('Free(1)', 'OK');
  expect(player.text()).toMatch(/Free in .*\d\d:\d\d/);
  await player.taps('tenBtn2');
  await player.see('Go on (3)');
  // While the cards are still being turned one by one, the first is there but a further draw is
  // not offered yet.
  expect([!!player.find('result0'), !!player.find('Ten more')]).toEqual([true, false]);
  await player.see('result1');
  await player.taps('Skip', 'Ten more', 'Skip', 'OK');
  // One free draw and two of ten give 1 + 10 + 10 = 21 heroes, and as the free one costs nothing,
  // 20 tickets are gone.
  expect([heroCount() - heroes, tickets - held(Ticket.common) - held(Ticket.high)]).toEqual([21, 20]);
});

test('who has no room for more heroes is told so before he pays, with ways to make some', async () => {
  const node = services.data.GodData;
  const { godBagMax } = node;
  // One place too few for ten: with 21 heroes the limit becomes 30, and ten more would make 31.
  node.godBagMax = heroCount() + 9;
  await openAltar();
  await player.taps('tenBtn2');
  await player.see('Buy room');
  // The question has to come before the request, since a draw that was sent would already be paid.
  expect(player.sent(ReqDrawMsg)).toEqual([]);
  // The node outlives the test, so a limit left this low would block the draws of the tests that
  // follow.
  node.godBagMax = godBagMax;
});

/** Taps one place on and on, until the game asks about a price. Gives the draws that it has paid for. */
async function hurry({ x, y }: Point, pause: number) {
  // Forgets the draws made before the hurry, so the result counts those that the tapping itself
  // has paid for.
  player.sent(ReqDrawMsg);
  const isAsked = () => isOpen(Type.AlertDialog) || isOpen(Type.SpendDiamondConfirm);
  // Ends at the first question or after ten seconds of waits: a pause of 250 ms allows 40 taps,
  // one of 650 ms allows 16.
  for (let passed = 0; passed < 10_000 && !isAsked(); passed += pause) {
    // Taps a point and not a named button, so it hits whatever lies there at that moment, as a
    // thumb would.
    pointer.tap(x, y);
    await player.wait(pause);
  }
  // Tells a question from a loop that has merely run out of time, in which case the count would
  // prove nothing.
  expect(isAsked()).toBe(true);
  return player.sent(ReqDrawMsg).length;
}

test('a thumb that hurries through the cards is asked before it pays for more', async () => {
  await openAltar();
  await player.taps('tenBtn2', 'Skip');
  // The first ten serve to learn where "Ten more" appears. The second ten are then tapped at that
  // place while their cards are still turning.
  const place = centreOf(player.find('Ten more')!);
  await player.taps('OK', 'tenBtn2');
  await player.see('result1');
  // The ten on the screen were sent before the count began, so 0 means that no tap has bought a
  // further draw.
  expect(await hurry(place, 250)).toBe(0);
});

test.each([90, 650])(
  '"Ten more", tapped every %i ms, is paid once before its cards are seen',
  async pause => {
    await openAltar();
    await player.taps('tenBtn2', 'Skip');
    await player.see('Ten more');
    await player.wait(1200);
    // The first tap buys ten. The taps that go on while those are shown must end at a question and
    // not in a second payment.
    expect(await hurry(centreOf(player.find('Ten more')!), pause)).toBe(1);
  },
);

test('what a card of a draw has shown leaves the memory when the next one turns', async () => {
  const reveals = ['UIEffect_ChouKa1', 'UIEffect_ChouKa11', 'UIEffect_ChouKa21'].map(combineD3Url);
  await openAltar();
  await player.taps('tenBtn2');
  await player.see('result0');
  // Puts an empty sprite into the cache under each address, so that there is something to release
  // without loading a model.
  for (const address of reveals) loader3D.cacheRes(address, new Sprite3D());
  await player.see('result1');
  // Asks for at least one of the three to be gone and leaves open which, so the test does not
  // depend on what the first card was.
  expect(reveals.filter(address => loader3D.getRes(address)).length).toBeLessThan(3);
  await player.taps('Skip', 'OK');
});

test('a full bar of power calls a legend, and offers no other', async () => {
  await player.press('Fill the summon power');
  await openAltar();
  // Takes the number out of the node now, before the call lowers it, so that there is something to
  // compare with.
  const { power } = services.data.JiTanData;
  // With a slow line the new power can be known by the time "OK" appears if it was asked for early
  // enough.
  outside.delay = 60;
  await player.taps('clickObj', 'call0');
  await player.see('OK');
  outside.delay = 1;
  // The answer to a question that waited for the result would take long.
  expect(services.data.JiTanData.power).toBeLessThan(power);
  // The newest hero stands last in the camp. The call is not repeatable from its result, so "One
  // more" must be missing.
  expect([camp(player.record).heroes.at(-1)?.stars, !!player.find('One more')]).toEqual([5, false]);
});

test('a draw is paid once for two presses, and shown to a player who has left', async () => {
  await openAltar(1);
  const button = player.find('Summon ×10')!;
  // `find` may give the label inside the button, hence the step to its parent. Both clicks are
  // emitted without a wait between them, so the second comes before any answer to the first.
  for (let press = 0; press < 2; press++)
    (button.name === 'ten' ? button : button.parent!).emit('click', {} as never);
  // Leaves the altar while the answer is still on its way: the result has to open without the page
  // that asked for it.
  backPageMain();
  await player.until(isShown, 'the result');
  await player.wait(500);
  closeAll();
  await player.see('Ten more');
  // Cards are numbered from 0, so `result9` is the tenth.
  expect([player.sent(ReqDrawMsg).length, !!player.find('result9')]).toEqual([1, true]);
});

test('the arms pay a score box', async () => {
  await openAltar(1);
  await player.taps('tianshenIcon');
  expect(services.data.JiTanData.armRewardIds).toEqual([1, 2]);
});

test('the dragon pack adds a free draw, and ten without horns ask before diamonds are spent', async () => {
  await openAltar(2);
  // Two draws of ten go through without a question about diamonds. The third, after the wait, is
  // the one that the horns no longer cover.
  await player.taps('Summon ×10', 'Skip', 'Ten more', 'Skip');
  await player.wait(1200);
  await player.taps('Ten more');
  // Two requests for three presses: the third press has brought up the question and sent nothing.
  expect([player.sent(ReqDrawMsg).length, player.text()]).toEqual([
    2,
    expect.stringContaining('to summon 10 times'),
  ]);
  await player.taps('Cancel', 'OK');
  await player.taps('dragonPack');
  // Without a browser there is no shell that asks for the money.
  const order = {
    productId: String(DRAGON_CARD_PRODUCT),
    user_id: player.record.account,
    role_id: String(player.record.id),
  };
  // Reports the purchase to the sandbox as the shell would, with the order as JSON text.
  answerShell('Recharge', JSON.stringify(order), outside.world);
  await player.see('Bought');
  await player.taps('close');
  // The ten above left the daily free draw alone, so the pack's makes 1 + 1 = 2.
  await player.see('Free(2)');
});

test('a hasty "Ten more" in diamonds is asked about once', async () => {
  await openAltar(2);
  await player.taps('Summon ×10', 'Skip');
  const place = centreOf(player.find('Ten more')!);
  await player.tap('OK');
  // An infinite count takes whatever is there, so the number of tickets left by earlier tests does
  // not matter. The next ten have to be paid in diamonds.
  outside.world.act(player.record, turn => removeItems(turn, Ticket.dragon, Number.POSITIVE_INFINITY));
  await player.taps('Summon ×10', 'QD');
  await player.see('result1');
  // The draw confirmed above was sent before the count began, and the hurry must stop at a new
  // question without paying.
  expect(await hurry(place, 250)).toBe(0);
  await player.taps('QD');
  // One yes gives one draw. A question still open here would mean that the hurried taps had
  // stacked up several.
  expect([player.sent(ReqDrawMsg).length, isOpen(Type.SpendDiamondConfirm)]).toEqual([1, false]);
});

test('a dragon pack that was bought for things asks for its free draw, too', async () => {
  await openAltar(2);
  // Opening the tab may have asked already, and those questions must not count below.
  player.sent(ReqDrawInfoMsg);
  const record = new PrivilegeCardBuyRecord({ qid: 1005 });
  // The server tells of the purchase unasked, so the client has no answer of its own to hang the
  // question on.
  outside.world.tell(player.record, new ResBuyPrivilegeCardMsg({ record }));
  await player.wait(200);
  expect(player.sent(ReqDrawInfoMsg)).toHaveLength(1);
});

test('the kind of draw that a link names is brought into view', async () => {
  await player.press('An hour of full moon');
  openPage(PageUIType.altar, 0, { args: [DrawType.friendship] });
  await player.wait(1500);
  // Being found is not enough: the button has to lie where a finger can reach it.
  expect(canTap(player.find(`oneBtn${DrawType.friendship}`)!)).toBe(true);
});

test('a draw for friendship points whose answer is lost shows what is left of them, and who has come', async () => {
  openPage(PageUIType.altar, 0, { args: [DrawType.friendship] });
  const tenBtn = `tenBtn${DrawType.friendship}`;
  await player.see(tenBtn);
  await player.wait(1000);
  // Reads the figure on the screen, because the test is about what the player sees. A text that is
  // no number would give NaN, which equals nothing, and the wait below would fail.
  const shown = () => Number((player.find('fpPoint') as ViewOf<'Money'>).m_num.text);
  const before = shown();
  await player.loseAnswerTo(tenBtn);
  // Ten draws cost 1000 points. They are gone although the client never got the answer.
  await player.until(() => shown() === before - 1000, 'the points that are left');
  // Gives undefined until the window is open, which keeps `until` waiting.
  const comers = () => uiSystem().getDlgViewByType(Type.GetGiftTip)?.dialogVo.args;
  await player.until(comers, 'who has come');
  // One entry for each of the ten draws whose result was lost.
  expect(comers()).toHaveLength(10);
  await player.taps(lang('409'));
});

test('tickets are bought once for a double tap', async () => {
  const [tickets, diamonds] = [held(Ticket.high), held(DIAMONDS)];
  openPage(PageUIType.altar, 0, { args: [DrawType.high] });
  await player.wait(1000);
  await player.taps('ticketBtn', 'n5');
  for (let press = 0; press < 2; press++) await player.tap('n6');
  await player.wait(300);
  // The list must match in length too, so a second purchase would fail here.
  expect(player.sent(ReqBuyAdvTicketMsg)).toMatchObject([{ type: 2, num: 2 }]);
  // A `num` of 2 brings 20 tickets, ten for each, and costs 2 × 1980 = 3960 diamonds.
  expect([held(Ticket.high) - tickets, diamonds - held(DIAMONDS)]).toEqual([20, 2 * 1980]);
});

test('the black card asks before it draws', async () => {
  const diamonds = held(DIAMONDS);
  openPage(PageUIType.altar, 0, { args: [8] });
  await player.wait(1000);
  await player.taps('tenBtn8', 'Cancel');
  // Reading the requests here also clears them, and shows that "Cancel" has sent none.
  expect(player.sent(ReqDrawMsg)).toEqual([]);
  await player.taps('tenBtn8', 'OK', 'Skip', 'OK');
  // Measured from before the cancelled try, so 5000 proves both the price of the ten and that
  // cancelling was free.
  expect(diamonds - held(DIAMONDS)).toBe(5000);
});

// Each case gives the press that skips the cards and the one that leaves the window. Closing by
// the back button has to lead to the same message as "OK".
test.each([
  ['OK', ['Skip', 'OK']],
  [BACK, [BACK, BACK]],
])('novices dismissed as they come are paid for when %s closes the window', async (_, [skip, leave]) => {
  const heroes = heroCount();
  // Has to go out before the draw, as it decides whether the weak heroes of that draw are kept.
  MsgDispatcher.Instance.sendNetData(new ReqSetAutoDecomposeMsg({ autoDecompose: 1 }));
  openPage(PageUIType.altar, 0, { args: [DrawType.common] });
  await player.wait(1000);
  const press = async (button: string) =>
    button === BACK ? hostPage.backButtonEvent?.() : await player.tap(button);
  await player.taps('tenBtn1');
  await press(skip);
  await player.see('Ten more');
  // The gold is not announced while the window of results is still open, but after it has closed.
  expect(player.text()).not.toContain('For the heroes who were recycled');
  await press(leave);
  // Fewer than ten have stayed, so some were dismissed. How many is left to chance.
  expect(heroCount() - heroes).toBeLessThan(10);
  await player.until(() => player.text().includes('For the heroes who were recycled'), 'their gold');
});

test.each([0, 1, 2])('tab %i may have opened on a dead line: it asks again at the next login', async tab => {
  await openAltar(tab);
  // Drops the questions of the opening, so the one awaited below can come only after the lost
  // connection.
  player.sent(ReqDrawInfoMsg);
  player.loseConnection();
  // A length of 0 counts as "not yet", so this waits for the first new question.
  await player.until(() => player.sent(ReqDrawInfoMsg).length, 'the question');
});

test.each([1, 2])('tab %i offers its draws when the server has told which of them are free', async tab => {
  // An account of its own for each tab, so that no earlier draw has used up what is free.
  await playWithoutActivities(`veteranComesFirst${tab}`);
  // Slowed before the tab opens, so that the page is drawn while the answers are still missing.
  outside.delay = 15;
  await openAltar(tab);
  // The space at the end keeps "×10" from matching.
  expect(player.text()).not.toContain('Summon ×1 ');
  // Without the score a tap would show what is in the box, and not claim it.
  expect(player.find('tianshenIcon')).toBeUndefined();
  await player.see('Summon ×1');
  outside.delay = 1;
  expect(player.text()).toContain('Free(1)');
});

test('a wish needs a hero, who stays chosen under a filter', async () => {
  const callback = vi.fn();
  // The arguments are the present wish, the candidates and the text, as the wish row passes them.
  // 0 means that there is no wish yet.
  openDialog(Type.DrawGodSelDlg, [0, [1001, 1012], 'Whom?'], { callback });
  await player.taps('Save', 'god1012', 'element1', 'Save');
  // The first "Save" came before a choice and must not call back. The second gives 1012, although
  // the filter was changed after it was chosen.
  expect(callback.mock.calls).toEqual([[1012]]);
});

test('a draw goes out right behind the wish that it needs', async () => {
  player = await play({ account: 'veteranWhoWishesOnSlowLine' });
  await openAltar();
  const draw = 'oneBtnLotteryChooseDraw';
  await player.scrollTo(draw);
  // Without a wish the draw button opens the choice instead of drawing.
  await player.taps(draw, 'god1006');
  outside.delay = 20;
  // The second tap comes while the wish is still on its way. The row has to trust the player's own
  // choice, or it would open the window again.
  await player.taps('Save', draw);
  outside.delay = 1;
  await player.until(isShown, 'the result');
});

test('a wish stays made while its row is drawn anew before the answer', async () => {
  player = await play({ account: 'veteranWhoWinsWhileWishing' });
  await openAltar();
  const draw = 'oneBtnLotteryChooseDraw';
  await player.scrollTo(draw);
  await player.taps(draw, 'god1006');
  outside.delay = 20;
  await player.tap('Save');
  // A token from the server makes the altar draw its rows anew, at a time when the server's data
  // still know nothing of the wish.
  outside.world.act(player.record, turn => stock(turn, `${Token.wish},1`));
  await player.wait(1200);
  await player.tap(draw);
  // Had the wish been kept in the row, it would be lost by now and the tap would offer the gods
  // again.
  expect(player.find('god1006')).toBeUndefined();
  outside.delay = 1;
  await player.until(isShown, 'the result');
});

test('whether the power is enough is said when the server has told how much there is', async () => {
  await playWithoutActivities('veteranCallsAtOnce');
  await player.press('Fill the summon power');
  // A second login of the same account: the server has the full power, but this client has not
  // been told of it.
  await playWithoutActivities('veteranCallsAtOnce');
  outside.delay = 50;
  await openAltar();
  await player.taps('clickObj', 'call0');
  // An unknown power must not be taken for 0, or a player with a full bar would be turned away.
  expect(player.text()).not.toContain(lang('powerlack'));
  outside.delay = 1;
  await player.until(isShown, 'the hero');
});

test('a hero among the odds tells what it can become, though the player has none', async () => {
  openDialog(Type.DragonSummonPreview, q_lucky_cost.find(DrawType.high)!);
  await player.see('goodsList');
  await player.wait(500);
  // The first icon in the list is compared with the first entry of `prizeOdds`, so both have to
  // keep the same order.
  await player.tap(player.find('goodsList')!.children[0]);
  await player.wait(500);
  expect(player.text()).toContain(q_god.get(prizeOdds(DrawType.high)[0].prize.q_item_id)!.q_name);
});

test('a row that is used again makes no draw of its earlier use', () => {
  const row = createView(PageJiTan2, 'JiTanRow');
  const draw = vi.fn();
  onPress(row.m_tenBtn, draw);
  // Rows are passed on from one draw to another. A handler left on the button would make a press
  // pay for the draw that the row showed before.
  resetRow(row);
  row.m_tenBtn.emit('click', {} as never);
  expect(draw).not.toHaveBeenCalled();
});

test('ten more whose answer gets lost are no longer offered over the old ten: the altar tells what is left', async () => {
  await openAltar(1);
  await player.taps('Summon ×10', 'Skip');
  await player.see('Ten more');
  await player.wait(1200);
  // Kept as a number, since the node's own value moves on when the server tells the new score.
  const { armScore } = services.data.JiTanData;
  await player.loseAnswerTo('Ten more');
  await player.until(() => !isShown(), 'the old results to close');
  // The first ten and the ten whose answer was lost: the client must not send the lost one again
  // by itself.
  expect(player.sent(ReqDrawMsg).length).toBe(2);
  // The server did make the draw, so the score rises once the altar has asked anew.
  await player.until(() => services.data.JiTanData.armScore > armScore, 'the new score');
  await player.see('Summon ×10');
});

test('an event that ends before its draw is answered still shows what was won, and offers no more', async () => {
  const rollItems = [new LuckyDrawRollItem({ type: Rolled.item, id: Ticket.common, num: 3 })];
  // The second argument is asked for a further draw when the result comes. Undefined says that
  // there is none, as for an activity that is over.
  sendActivityDraw({ activityId: 1n, missionIndex: 0, ctrlIndex: 0 }, () => undefined);
  orders.deliver(new ResDrawResultMsg({ count: 1, rollItems }));
  await player.see('OK');
  expect([isShown(), player.find('One more')]).toEqual([true, undefined]);
});

test('gods gained elsewhere come in batches of ten', async () => {
  // Eleven is the smallest number that needs a second batch: ten gods, then one.
  getGodEffect(Array.from({ length: 11 }, () => new ComposeGod({ godModelId: 1001, star: 3 })));
  await player.taps('Skip');
  await player.see('Go on (5)');
  await player.taps('OK');
  expect(isShown()).toBe(false);
});

test('the odds of a draw add up, also where a prize lies in two pools', () => {
  const MOON = 11;
  const total = (chances: readonly { percent: number }[]) =>
    chances.reduce((sum, one) => sum + one.percent, 0);
  // The shares are fractions, so their sum is compared with a tolerance.
  expect(total(prizeOdds(MOON))).toBeCloseTo(100);
  expect(armOdds(DrawType.highArm).map(grade => Math.round(total(grade.chances)))).toEqual([5, 25, 70]);
  // Names the same pool twice, so that each of its prizes comes from two places. Their shares have
  // to be added without the total leaving 85.
  const twice = { q_type: 0, q_gailv: '85', q_jackid: '2001,1;2001,1' };
  vi.spyOn(JiTanCostProtoManager.Instance, 'getProbability').mockReturnValueOnce(twice);
  expect(total(armOdds(0)[0].chances)).toBeCloseTo(85);
});

test('a thing stands once among the odds, whatever stars its rows have', () => {
  const config = JiTanCostProtoManager.Instance;
  const row = { q_id: 1, q_type: 1, q_kind: Rolled.item, q_item_id: DIAMONDS, q_num: 1, q_rate2: 5 };
  // Two rows that differ in their stars alone, with equal rates. Listed apart they would give [50,
  // 50]; as one thing they give [100].
  const prizes = [0, 1].map(q_star => ({ ...row, q_star }));
  vi.spyOn(config, 'getProbability').mockReturnValueOnce({ q_type: 0, q_gailv: '', q_jackid: '1,1' });
  vi.spyOn(config, 'getLuckDrawByTypeId').mockReturnValueOnce(prizes);
  expect(prizeOdds(0).map(({ percent }) => percent)).toEqual([100]);
});

test('a link’s kind stays in view when events add their draws above it', async () => {
  // A plain login, so the activities keep their rows and push the linked one down after the page
  // has opened.
  player = await play({ account: 'veteranFollowsLink' });
  openPage(PageUIType.altar, 0, { args: [DrawType.friendship] });
  await player.wait(1500);
  expect(canTap(player.find(`oneBtn${DrawType.friendship}`)!)).toBe(true);
});

test('a price is red only until the player can pay it', async () => {
  player = await play({ account: 'veteranWithoutDiamonds' });
  const { record } = player;
  // Reads the money when it is called, so it takes all that is there each time.
  const loseDiamonds = () =>
    outside.world.act(record, turn => pay(turn, `${DIAMONDS},${record.money[DIAMONDS]}`));
  outside.world.act(record, turn => {
    for (const ticket of Object.values(Ticket)) removeItems(turn, ticket, Number.POSITIVE_INFINITY);
  });
  // The position in the list is also the tab: the high row on tab 0, the arms on tab 1.
  for (const [tab, name] of [`tenBtn${DrawType.high}`, 'ten'].entries()) {
    // Needed in each round, because the one before ends with 100000 diamonds in hand.
    loseDiamonds();
    await openAltar(tab);
    // The text field is looked up once and checked twice, so its colour has to change in place.
    const price = (player.find(name) as Component).child('tenValueTxt') as TextField;
    expect(price.color).toBe(GlobalConst.DEEP_RED);
    await player.receive(`${DIAMONDS},100000`);
    await player.wait(200);
    expect(price.color).toBe(GlobalConst.WHITE);
  }
});

test('a free draw is used up with its result, though the line is slow', async () => {
  await playWithoutActivities('veteranDrawsOnSlowLine');
  await openAltar();
  const freeDraws = () => player.text().match(/Free\(1\)/g)?.length;
  // Two rows offer a free draw at first. One of them is used below, so one is left at the end.
  expect(freeDraws()).toBe(2);
  outside.delay = 15;
  await player.tap('Free(1)');
  await player.see('Skip');
  await player.tap('Skip');
  await player.see('One more');
  expect(player.text()).not.toContain(lang('128043'));
  await player.tap('OK');
  expect(freeDraws()).toBe(1);
  outside.delay = 1;
});

test('one more is one more, though the player has tapped ten before the answer', async () => {
  await playWithoutActivities('veteranCannotWait');
  openPage(PageUIType.altar, 0, { args: [DrawType.high] });
  await player.wait(1000);
  outside.delay = 40;
  await player.taps('oneBtn2');
  await player.wait(3000);
  // This tap falls between the single draw and its answer. It must not turn the offer in the
  // window of results into one of ten.
  await player.tap('tenBtn2');
  await player.see('One more');
  outside.delay = 1;
  player.sent(ReqDrawMsg);
  await player.taps('One more');
  // One request, with a count of 1.
  expect(player.sent(ReqDrawMsg)).toMatchObject([{ count: 1 }]);
});

test('ten arms are sold for diamonds once a day, though the line is slow', async () => {
  await playWithoutActivities('veteranBuysArmsOnSlowLine');
  await openAltar(1);
  const price = () => (player.find('numTxt') as TextField).text;
  await player.taps('Summon ×10', 'Skip', 'Ten more', 'Skip');
  // With the tickets used up by twenty arms, the next ten are offered for 540 diamonds.
  expect(price()).toContain('x540');
  await player.wait(1200);
  outside.delay = 15;
  await player.taps('Ten more', 'OK');
  await player.see('Skip');
  await player.tap('Skip');
  await player.see('Ten more');
  // The daily sale is over, so the price is given in tickets again, even though the answer came
  // late.
  expect(price()).toContain('x10');
  outside.delay = 1;
  // It is the tickets that are missing, however few diamonds there are.
  const { record } = player;
  outside.world.act(record, turn => pay(turn, `${DIAMONDS},${record.money[DIAMONDS]}`));
  await player.wait(1200);
  await player.taps('Ten more');
  expect(player.text()).toContain('Iron key');
});

test('heroes who came before weak ones were to be dismissed aren’t said to be gone', async () => {
  await playWithoutActivities('veteranKeepsThem');
  outside.world.act(player.record, turn => stock(turn, `${Ticket.common},10`));
  openPage(PageUIType.altar, 0, { args: [DrawType.common] });
  await player.wait(1000);
  // These ten come while weak heroes are still kept, so none of them may be reported as recycled
  // later.
  await player.taps('tenBtn1', 'Skip', 'OK');
  MsgDispatcher.Instance.sendNetData(new ReqSetAutoDecomposeMsg({ autoDecompose: 1 }));
  await player.wait(500);
  // A result that opens after the setting has changed. Closing it is the moment at which the
  // earlier heroes might wrongly be counted.
  getGodEffect([new ComposeGod({ godModelId: 1001, star: 5 })]);
  await player.see('OK');
  await player.taps('OK');
  await player.wait(1000);
  expect(player.text()).not.toContain('For the heroes who were recycled');
});

test('only ten draws with the black card are asked about as ten', async () => {
  // The copy has a cheap single price and leaves the table as it is. With a count of 1 the
  // question about ten must stay away, though the row is the black card's.
  takeDraw({ ...q_lucky_cost.get(8)!, q_singlecost1: `${Ticket.common},1` }, 1);
  await player.wait(500);
  expect(player.text()).not.toContain('Summon ten');
});
