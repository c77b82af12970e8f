/*
 * Plays the draw activities from end to end: a headless player logs in, follows a link or the
 * menus, taps controls by name, and the tests compare what was sent, what is in the bag and what
 * is on the screen. Many scenarios slow the line through the shared outside.delay, act while an
 * answer is pending, then set the delay back to 1 to let it arrive. Others break the connection,
 * change the page or move the clock. The reward dialog marks the end of most draws and has to be
 * closed before the next step.
 */
import { expect, test, vi } from 'vitest';
import { outside, type Player, play } from '../../../../test/headless';
import { uiSystem } from '../../../../test/screens/sitting';
import { isOpen } from '../../../../test/stories';
import { closeDialogByType } from '../../../core/dialogs';
import { orders } from '../../../core/orders';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { inBag, itemIconUrl } from '../../../data/config/itemProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { paramsAt } from '../../../data/nodes/activities/widgetParams';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { WEEK } from '../../../framework/utils/durations';
import { lang } from '../../../framework/utils/lang';
import type { Component } from '../../../platform/kit/component';
import type { List } from '../../../platform/kit/list';
import type { TextField } from '../../../platform/text/textField';
import { ReqMissionDoMsg } from '../../../protocol/activities';
import { ReqRechargeMsg, ResRechargeSuccessMsg } from '../../../protocol/recharge';
import { NewActivityCom } from '../../common/activities/newActivityCom';
import { partsOf } from '../../framework/icons/parts';
import type { GiftReward } from '../../framework/icons/rewardList';
import { link_Click } from '../../framework/utils/links';
import { LimitDrawData } from './limited/limitDrawData';
import { drawnItems } from './reels/reelEntries';

const DIAMONDS = -2;
const WHEEL_TICKET = 1500640001;
const REEL_TOKEN = 1500640002;
const LANTERN = 1500640003;
const DART = 1500640004;
const TURN_CARD = 5;
/** Whoever takes so long to read a price isn't asked whether he means it. */
const A_LOOK = 1200;

/**
 * A widget with nothing to set up or draw, so it can be created without a page. Tests use it to
 * send a press that belongs to no visible button.
 */
class OtherWidget extends NewActivityCom {
  override init() {}
  override draw() {}
}

const showsRewards = () => isOpen(DialogWindowType.GetGiftTip);
/**
 * Reading the presses also uses them up: a later call returns just those sent since. Tests rely on
 * this when they expect an empty list after earlier draws.
 */
const presses = (player: Player) => player.sent(ReqMissionDoMsg);

/**
 * Opens an activity by its link, gives the page a second to appear and then taps the named
 * controls in order. Tests that need an account of their own, or a slow line from the start,
 * repeat these steps themselves.
 */
async function at(link: string, ...names: string[]) {
  const player = await play({ account: 'veteran' });
  link_Click(link);
  await player.wait(1000);
  await player.taps(...names);
  return player;
}

/**
 * Waits for the dialog before closing it, so the call also proves that a prize was shown. The
 * pause afterwards lets the page settle before the next tap.
 */
async function closeRewards(player: Player) {
  await player.until(showsRewards, 'the rewards');
  closeDialogByType(DialogWindowType.GetGiftTip);
  await player.wait(600);
}

test('the wheel: a free spin asks nothing, ten ask first and can be skipped, and a box opens', async () => {
  const player = await play({ account: 'veteran' });
  await player.taps('Events', 'Games', 'Festive wheel', 'one', 'one');
  // The second tap on the same button falls into the running spin, so a single press has gone out
  // and the rewards are not open yet.
  expect([presses(player).length, showsRewards()]).toEqual([1, false]);
  await closeRewards(player);
  await player.taps('ten', lang('sure'), 'fastBtn');
  // Skipping removes the skip button at once, but the rewards still come a little later, which is
  // why closeRewards waits for them again.
  expect([showsRewards(), player.find('fastBtn')]).toEqual([false, undefined]);
  expect(inBag(WHEEL_TICKET)).toBe(16);
  await closeRewards(player);
  await player.taps('box1');
  expect(showsRewards()).toBe(true);
});

test('the wheel asks about no second draw while the first is on its way', async () => {
  const player = await play({ account: 'veteranWithASlowWheel' });
  await player.taps('Events', 'Games', 'Festive wheel', 'ten');
  // The line is slowed only after the price question is open, so the answer to the confirmed draw
  // is still missing when the second tap comes.
  outside.delay = 30;
  await player.taps(lang('sure'), 'ten');
  // The second tap must bring the notice that the wheel is turning, and no new question with a
  // confirm button.
  expect(['wheelIsTurning', 'sure'].map(key => !!player.find(lang(key)))).toEqual([true, false]);
  outside.delay = 1;
  await closeRewards(player);
});

test('the reels ask for a hero first, spin for tokens, and show the prize also to a player who leaves', async () => {
  const player = await at('activity_3102', 'ten', 'god1007', 'Save');
  // The pause outlasts the limit for a price question, so the next tap spins directly instead of
  // asking.
  await player.wait(A_LOOK);
  const wins = () => player.find('getItems')!.children.length;
  const before = wins();
  await player.tap('ten');
  // The tokens are gone as soon as the spin starts, but the list of wins must not grow yet, or it
  // would give the prize away before the reels stop.
  expect([inBag(REEL_TOKEN), wins()]).toEqual([15, before]);
  await player.until(showsRewards, 'the rewards');
  expect(wins()).toBe(before + 1);
  await player.wait(1000);
  const { activityWidgets } = services.data.ActivityNode.GetActivityInfoByID(3102n)!;
  // The icons of a reel are sorted by their height on the screen, because the order of the
  // children need not match what the player sees in a moving reel.
  const iconAt = (reel: number, row: number) =>
    partsOf(player.find(`items_${reel}`)!.children.toSorted((a, b) => a.y - b.y)[row] as Component).m_icon
      ?.url;
  const drawn = drawnItems(paramsAt(activityWidgets, 14)[0]);
  // Drawn items fill the reels row by row, five to a row: the item with index 7 belongs on reel 2
  // in row 1, since 7 % 5 is 2 and 7 / 5 rounds down to 1.
  expect(drawn.map((_, i) => iconAt(i % 5, Math.floor(i / 5)))).toEqual(
    drawn.map(({ id }) => itemIconUrl(id)),
  );
  await closeRewards(player);
  await player.taps('one');
  expect([inBag(REEL_TOKEN), showsRewards()]).toEqual([15, false]);
  // Leaving for the neighbouring activity while the reels still turn must bring the rewards up
  // there.
  link_Click('activity_3103');
  await closeRewards(player);
  await player.taps('one', 'gouBg', lang('sure'), 'one');
  await closeRewards(player);

  const tickets = inBag(WHEEL_TICKET);
  // The button's icon names the currency of the next single draw. Two wheel tickets go first and
  // only then a reel token, so the tickets fall by 2 and the tokens from 15 to 14.
  for (const item of [WHEEL_TICKET, WHEEL_TICKET, REEL_TOKEN]) {
    expect(partsOf(player.find('one') as Component).m_icon?.url).toBe(itemIconUrl(item));
    await player.taps('one');
    await closeRewards(player);
  }
  expect([tickets - inBag(WHEEL_TICKET), inBag(REEL_TOKEN)]).toEqual([2, 14]);
});

test.each([
  ['reels', 'activity_3102', 'ten', 'god1007', DialogWindowType.ActGodSelDlg],
  ['card tower', 'activity_3104', 'Deal', 'prize1', DialogWindowType.ActItemSelDlg],
])(
  'the %s: a game begins with a grand prize whose choice is still on its way',
  async (_, link, begin, prize, choice) => {
    const player = await play({ account: 'veteranWhoChoosesSlowly' });
    link_Click(link);
    await player.wait(1000);
    await player.taps(begin, prize);
    // From here the answer to the choice is late. The game is started before it comes, so the page
    // has to go by the player's own choice and not by what the server last confirmed.
    outside.delay = 20;
    await player.taps('Save');
    await player.wait(A_LOOK);
    await player.tap(begin);
    // Opening the choice again would mean that the page had forgotten the pending one.
    expect(isOpen(choice)).toBe(false);
    outside.delay = 1;
    // The two games show their start differently: the reels end in rewards, while the card tower
    // invites the player to turn a card.
    await player.until(() => showsRewards() || player.text().includes('Tap a card to turn it'), 'the game');
  },
);

test.each([
  ['reels', 3102, 10, 'change', ['god1007', 'god1011'], '1011'],
  ['card tower', 3104, 4, 'card', ['prize1', 'prize2'], '2'],
] as const)(
  'the %s: whoever looks at his choices again before the last one is answered keeps that',
  async (_, id, widget, change, prizes, chosen) => {
    const player = await play({ account: 'veteranWhoLooksAgain' });
    link_Click(`activity_${id}`);
    await player.wait(1000);
    // The first prize is saved and answered at normal speed; the second is only ticked here and
    // saved once the line is slow.
    await player.taps(change, prizes[0], 'Save', change, prizes[1]);
    outside.delay = 60;
    await player.tap('Save');
    await player.wait(500);
    // The dialog is opened while the second choice is still unanswered. It must have that one
    // ticked, because the Save further down sends whatever is ticked and would otherwise bring the
    // first prize back.
    await player.tap(change);
    outside.delay = 1;
    await player.wait(2000);
    await player.taps('Save');
    const { activityWidgets } = services.data.ActivityNode.GetActivityInfoByID(BigInt(id))!;
    expect(paramsAt(activityWidgets, widget)[1]).toBe(chosen);
  },
);

test('two draws of the reels that were both paid on a slow line tell what they have brought', async () => {
  const player = await play({ account: 'veteranWhoDrawsTwice' });
  link_Click('activity_3102');
  await player.wait(1000);
  await player.taps('ten', 'god1007', 'Save');
  // The delay is longer than the pause between the two draws, so the second is paid before the
  // first has been answered.
  outside.delay = 110;
  await player.tap('one');
  await player.wait(3100);
  await player.tap('ten');
  outside.delay = 1;
  await player.until(showsRewards, 'the rewards');
  await player.wait(2000);
  // One item from the single draw and ten from the other must stand together in one dialog, which
  // makes 11. A second dialog replacing the first would show fewer.
  expect((player.find('Items') as List).numItems).toBe(11);
  await closeRewards(player);
  await player.taps('ten');
  await player.until(showsRewards, 'the next draw');
});

test.each([
  ['reels', 'activity_3102', 'num0', REEL_TOKEN],
  ['card tower', 'activity_3104', 'money_num', LANTERN],
])('tokens that come while the player looks at the %s are counted at once', async (_, link, name, token) => {
  const player = await play({ account: 'veteranWhoIsGivenTokens' });
  link_Click(link);
  await player.wait(1000);
  const before = inBag(token);
  // The tokens arrive without any action on the page, so the number changes only if the page
  // follows the bag by itself.
  await player.receive(`${token},7`);
  await player.wait(500);
  expect((player.find(name) as TextField).text).toBe(String(before + 7));
});

test('cards are turned until the grand prize opens the next floor, and the last one leads nowhere', async () => {
  const player = await at('activity_3104', 'Deal', 'prize3');
  // The third prize is tapped on the first floor, where it is still locked, and the tip tells from
  // which floor it can be chosen.
  expect(player.text()).toContain('from floor 2 on');
  let lanterns = 150;
  for (const floor of [1, 2, 3]) {
    const isLast = floor === 3;
    await player.taps(`prize${floor}`, 'Save', 'Deal');
    await player.wait(1000);
    let card = 0;
    // Cards are turned from position 1 upwards until the text reports the grand prize, so the
    // count of turned cards is the position where it lay.
    while (!player.text().includes(isLast ? 'the last grand prize' : 'Found!'))
      await player.taps(`card${++card}`);
    // A card costs as many lanterns as the number of its floor: if the prize lies under the
    // seventh card of floor 2, 14 lanterns are gone.
    lanterns -= floor * card;
    expect(inBag(LANTERN)).toBe(lanterns);
    // Tapping the found prize leads up, except on the last floor, where it merely shows the item
    // and the loop ends.
    await player.taps(`card${card}`);
    if (isLast) break;
    // The question about leaving cards unturned is asked only while some are left. If the prize
    // was under the last of the 25 cards, there is nothing to confirm.
    if (card < 25) await player.tap(lang('sure'));
    await player.wait(300);
    // It shows the page anew.
    orders.deliver(new ResRechargeSuccessMsg());
    await player.wait(100);
    // Whatever else is pressed on the way up doesn't keep him on his floor.
    new OtherWidget().OnMisButtonClick(0n, 0, 0);
    // Nor does a purchase that comes just then.
    orders.deliver(new ResRechargeSuccessMsg());
    await player.see(`Floor ${floor + 1} of 3`);
    await player.taps('Deal');
  }
  expect(player.text()).not.toContain(lang('forest_adventure4'));
  // The last message is still the turning of a card, so the tap on the final prize has not asked
  // the server for another floor.
  expect(presses(player).at(-1)?.ctrlIndex).toBe(TURN_CARD);
});

test('the cat rolls the number that it pays, and takes no press meanwhile', async () => {
  const player = await at('activity_3105');
  const before = inBag(DIAMONDS);
  // Right behind another press it is held back, and can be tapped again.
  new OtherWidget().OnMisButtonClick(0n, 0, 0);
  await player.tap('Stroke the cat');
  await player.wait(500);
  await player.taps('Stroke the cat');
  expect(player.find('button')?.touchable).toBe(false);
  await closeRewards(player);
  const digits = player
    .find('numList')!
    .children.map(column => (column as unknown as { m_Num: TextField }).m_Num.text);
  // The bag has changed by the prize less the stake of 50, so the stake is added back. A net gain
  // of 250 means a prize of 300, and the columns must read 00300.
  expect(digits.join('')).toBe(String(inBag(DIAMONDS) - before + 50).padStart(5, '0'));
});

test('the cat tells its prize, though the page is shown anew while the number rolls', async () => {
  const player = await play({ account: 'veteranWithACat' });
  link_Click('activity_3105');
  await player.wait(1000);
  await player.taps('Stroke the cat');
  // The new day makes the page draw itself again in the middle of the roll; the prize must survive
  // that.
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  await closeRewards(player);
});

/**
 * Each row holds a label, the link, the button that plays and then any taps needed to choose a
 * prize first. Only the reels need such a choice.
 */
const machines = [
  ['cat', 'activity_3105', 'Stroke the cat'],
  ['wheel', 'activity_3101', 'one'],
  ['reels', 'activity_3102', 'ten', 'god1007', 'Save'],
  ['capsule machine', 'activity_2941', '↻'],
];

test.each(machines)(
  'whoever leaves the %s before its answer sees the prize when he comes back',
  async (_, link, button, ...choice) => {
    const player = await play({ account: 'veteranWhoLeavesEarly' });
    link_Click(link);
    await player.see(button);
    // With a choice to make, the first tap on the button opens the dialog and plays nothing. The
    // other machines would already play, so they skip this.
    if (choice.length) await player.taps(button, ...choice);
    await player.wait(A_LOOK);
    outside.delay = 20;
    await player.tap(button);
    // The page is left while the answer is still on its way, and the answer then comes in with the
    // bag open.
    await player.open(PageUIType.bag);
    outside.delay = 1;
    await player.wait(1000);
    link_Click(link);
    await closeRewards(player);
    // A second round trip checks that the prize was used up when it was shown, and isn't told on
    // each visit.
    await player.open(PageUIType.bag);
    link_Click(link);
    await player.wait(3000);
    expect(showsRewards()).toBe(false);
  },
);

test.each(machines)(
  'whoever leaves the %s while it runs sees the prize at once, and the next player sees none',
  async (_, link, button, ...choice) => {
    const player = await play({ account: 'veteranWhoWontWait' });
    // Plays once and stops in the middle of the run: the short wait lets the answer come, but the
    // rewards must not be open yet.
    const begin = async () => {
      await player.wait(A_LOOK);
      await player.tap(button);
      await player.wait(300);
      expect(showsRewards()).toBe(false);
    };
    link_Click(link);
    await player.see(button);
    if (choice.length) await player.taps(button, ...choice);
    await begin();
    await player.open(PageUIType.bag);
    await closeRewards(player);
    link_Click(link);
    await player.see(button);
    await begin();
    // Another player logs in while the first one's machine still runs. The prize held back for the
    // first must not open in the new session.
    const next = await play({ account: 'veteranWhoComesNext' });
    await next.wait(3000);
    expect(showsRewards()).toBe(false);
  },
);

test.each(machines)(
  'the prize of the %s is told once, though its answer was lost with the connection',
  async (_, link, button, ...choice) => {
    const player = await play({ account: 'veteranWhoLosesTheLine' });
    link_Click(link);
    await player.see(button);
    if (choice.length) await player.taps(button, ...choice);
    await player.wait(A_LOOK);
    await player.loseAnswerTo(button);
    // The answer can only come after the connection has been restored, hence the longer limit.
    await player.until(showsRewards, 'the prize', 20_000);
    // Long enough for a second telling of the same prize to show itself before the items are
    // counted.
    await player.wait(12_000);
    const told = uiSystem().getDlgViewByType(DialogWindowType.GetGiftTip)!.dialogVo.args as GiftReward[];
    // A draw of ten brings ten rewards and any other button brings one, so a prize told twice
    // within the dialog would show as a wrong length.
    expect(told).toHaveLength(button === 'ten' ? 10 : 1);
  },
);

test('darts fill the target, whose reward must be claimed before the next throw, and keep the points beyond it', async () => {
  const player = await at('activity_3106');
  for (const button of ['Throw ×1', 'Throw ×10']) {
    await player.taps(button);
    await closeRewards(player);
  }
  // The target is full after eleven darts. This third throw must cost nothing, which the count of
  // darts confirms.
  await player.taps('Throw ×1');
  expect(inBag(DART)).toBe(14);
  // Picks the coloured number before the slash out of the page's text, so that a total of 104 out
  // of 100 reads as 104.
  const points = () => Number(/>(\d+)<\/font>\/\d+/.exec(player.text())![1]);
  const won = points();
  expect(won).toBeGreaterThan(100);
  await player.taps('reward');
  await closeRewards(player);
  expect(player.text()).toContain('Sharp eye');
  // Claiming takes off the 100 points of the filled target and no more: with 104 points, 4 count
  // towards the next one.
  expect(points()).toBe(won - 100);
});

test('a dart hits, though the activity is shown anew while it flies', async () => {
  const player = await at('activity_3106');
  await player.tap('Throw ×1');
  // The throw is sent when the dart hits, not when it is tapped, so nothing has gone out yet.
  // Drawing the page anew during the flight must not lose the pending throw.
  expect(presses(player)).toEqual([]);
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  await player.wait(2000);
  expect(presses(player)).toHaveLength(1);
});

test('the rewards of a target drift on from where they are when the activity is shown anew', async () => {
  const player = await at('activity_3106');
  const { scrollPane } = player.find('items') as List;
  scrollPane.posX = 300;
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  await player.wait(300);
  // Had the list been filled from the start again, the position would have fallen back below 300.
  expect(scrollPane.posX).toBeGreaterThan(300);
});

test('on a slow line a dart waits for the answer to the one before, which may have filled the target', async () => {
  const player = await play({ account: 'veteranWhoThrowsSlowly' });
  link_Click('activity_3106');
  await player.wait(1000);
  outside.delay = 20;
  // Both throws are tapped on a slow line, but the second has to be ignored: only one press is
  // counted below.
  await player.taps('Throw ×1', 'Throw ×10');
  outside.delay = 1;
  await closeRewards(player);
  expect(presses(player)).toHaveLength(1);
  // Throws until the sign of a full target appears, however many points the darts bring.
  while (!player.find('guang')) {
    await player.taps('Throw ×10');
    await closeRewards(player);
  }
  outside.delay = 20;
  await player.tap('reward');
  await player.tap('Throw ×1');
  outside.delay = 1;
  // The claim is on its way, so the player must not be told to claim what he has just claimed.
  expect(player.text()).not.toContain('Claim the target');
});

test('gems are exchanged at the counter, which hears of it and stays open through a lost connection', async () => {
  const player = await at('activity_3107', 'The counter', 'Exchange', 'Exchange');
  // Of the two taps on Exchange only one may lead to a request.
  expect(presses(player).map(({ ctrlIndex }) => ctrlIndex)).toEqual([4]);
  await closeRewards(player);
  player.loseConnection();
  await player.wait(5000);
  // The stock can be read only if the counter is still open after the new login, and it shows what
  // the exchange has left.
  expect(player.text()).toContain('Left: 1 |');
});

test('the packs of the limited draw stay open for the next purchase', async () => {
  // The payment is replaced by a request that goes straight to the server with the same id, so the
  // purchase completes without a shop.
  vi.spyOn(SDKOperate, 'pay').mockImplementation(qid =>
    MsgDispatcher.Instance.sendNetData(new ReqRechargeMsg({ qid })),
  );
  const player = await play({ account: 'veteranWhoBuysComets' });
  link_Click('panel_7008');
  await player.taps('gift', '$4.99');
  await closeRewards(player);
  expect(player.text()).toContain('The whole tail | Left: 1');
  // On a slow line there is a moment between the new login and the activity.
  const detail = () => services.data.ActivityNode.GetActivityInfoByID(3124n);
  const lacksPacks = () => !player.text().includes('The whole tail | Left: 1');
  outside.delay = 20;
  player.loseConnection();
  await player.until(() => !detail(), 'the new login');
  // Stops at whichever comes first, the packs vanishing or the activity returning. Only the first
  // would be an error, which the last line checks.
  await player.until(() => lacksPacks() || detail(), 'the activity');
  outside.delay = 1;
  expect(lacksPacks()).toBe(false);
});

test('a vote is sent only whole, though the connection breaks meanwhile, and then counts as given', async () => {
  const player = await at('activity_3108', 'option1_2', 'Vote');
  // With one of two questions answered, the vote must stay on the page. The choice made here also
  // has to outlive the lost connection, since only the second question is answered afterwards.
  expect(presses(player)).toEqual([]);
  player.loseConnection();
  await player.wait(5000);
  await player.taps('option2_1', 'Vote');
  // Each question is written as its number and the chosen option, closed by a bar: option 2 of
  // question 1 and option 1 of question 2.
  expect(presses(player).map(({ aParamStr }) => aParamStr)).toEqual(['1&2|2&1|']);
  await closeRewards(player);
  expect(player.find('select')).toBeUndefined();
  const marks = [1, 2, 3].map(
    i => (player.find(`option1_${i}`)!.parent as Component).child('voted')!.visible,
  );
  expect(marks).toEqual([false, true, false]);

  // A week later the voting is open again, so the choices come back.
  outside.world.moveClock(WEEK);
  await player.see('select');
});

test('a step of the ladder is claimed, and its pack waits for the choice, but not for the answer to that', async () => {
  vi.spyOn(SDKOperate, 'pay').mockImplementation(() => {});
  const player = await at('activity_3109', 'pack5');
  // The pack still lacks a chosen reward, so tapping it sends nothing.
  expect(presses(player)).toEqual([]);
  const step = player.find('pack5')!.parent as Component;
  // The second slot has no name that a tap could find, so the test gives it one.
  (step.child('rechargeRewards') as Component).children[1].name = 'emptySlot';
  await player.taps('emptySlot', 'gouBg');
  outside.delay = 20;
  await player.taps(lang('sure'), 'pack5');
  outside.delay = 1;
  // The choice goes out before the purchase, and both leave while the line is slow, so the
  // purchase has not waited for the answer.
  expect(presses(player).map(({ ctrlIndex }) => ctrlIndex)).toEqual([1006, 6]);
  await player.taps('free5');
  expect(showsRewards()).toBe(true);
});

test('a hero is transferred for a copy of the new one', async () => {
  const player = await at('activity_3110', 'card1', 'choice0', 'OK', 'Transfer');
  const models = () =>
    GodDataCtrl.Instance.GodPicInfos.filter(god => god.starCnt === 12).map(god => god.modelId);
  // Without a copy to pay with, the transfer neither sends anything nor changes the hero.
  expect([presses(player), models()]).toEqual([[], [1012]]);
  await player.taps('copies', 'oneKey', 'OK', 'Transfer', 'OK');
  await closeRewards(player);
  expect(models()).toEqual([1007]);
  expect(player.text()).toContain('Transfers left: 2');
});

test('a transfer whose answer was lost leaves no target behind', async () => {
  const player = await play({ account: 'veteranWhoTransfers' });
  link_Click('activity_3110');
  await player.wait(1000);
  await player.taps('card1', 'choice0', 'OK', 'copies', 'oneKey', 'OK', 'Transfer');
  // The request still goes out, but its answer is lost. After the new login the page has to learn
  // from fresh data that the transfer took place, and drop the target it had kept.
  outside.isDeaf = true;
  await player.taps('OK');
  await player.wait(1500);
  player.loseConnection();
  outside.isDeaf = false;
  await player.see('Transfers left: 2');
  expect(player.find('Transfer')).toBeUndefined();
});

test('what a hero could become is not offered to him when he has become it meanwhile', async () => {
  const player = await play({ account: 'veteranWhoTransfersSlowly' });
  link_Click('activity_3110');
  await player.wait(1000);
  await player.taps('card1', 'choice0', 'OK', 'copies', 'oneKey', 'OK', 'Transfer');
  outside.delay = 40;
  await player.taps('OK');
  await player.wait(500);
  // The choices are opened while the transfer is still running, so the list offers a hero that the
  // card is about to become. Picking it after the answer must not lead to a transfer into itself.
  await player.taps('card1');
  await player.see('Transfers left: 2');
  outside.delay = 1;
  await closeRewards(player);
  await player.taps('choice0', 'OK');
  expect(player.find('Transfer')).toBeUndefined();
});

test('a transfer that is on its way is not asked for again', async () => {
  const player = await play({ account: 'veteranInAHurry' });
  link_Click('activity_3111');
  await player.wait(1000);
  await player.taps('card1', 'choice0', 'OK', 'Transfer');
  outside.delay = 40;
  await player.taps('OK');
  await player.wait(1000);
  await player.tap('Transfer');
  await player.wait(300);
  // One request in all, and no confirmation on the screen for a second one.
  expect([presses(player).length, player.find('OK')]).toEqual([1, undefined]);
  outside.delay = 1;
  await closeRewards(player);
});

test('a skin is transferred with all its copies, though the player leaves at once', async () => {
  const player = await at('activity_3111', 'card1', 'choice0', 'OK', 'Transfer');
  await player.see('OK');
  await player.wait(600);
  await player.tap('OK');
  await player.open(PageUIType.bag);
  await closeRewards(player);
  // All copies have moved: none of the old skin is left and the new one counts three.
  expect([8101, 8201].map(id => services.data.SkinData.getSkinCount(id))).toEqual([0, 3]);
});

test('a wish row asks for the wish first, and the result draws again', async () => {
  const player = await at('panel_101', 'oneBtnLotteryChooseDraw', 'god1007');
  outside.delay = 20;
  await player.tap('Save');
  await player.tap('oneBtnLotteryChooseDraw');
  await player.wait(500);
  // The draw follows the wish without waiting, and the missing answer must not make the page ask
  // for the wish again.
  expect(isOpen(DialogWindowType.DrawGodSelDlg), 'the wish is on its way').toBe(false);
  outside.delay = 1;
  await player.until(() => isOpen(DialogWindowType.DrawResultDlg), 'the result');
  await player.taps('buyBtn');
  // First the wish with the hero's id, then two draws: one from the tap right after saving, the
  // other from the button in the result.
  expect(presses(player).map(({ ctrlIndex, aParamStr }) => `${ctrlIndex} ${aParamStr}`)).toEqual([
    '1 1007',
    '3 ',
    '3 ',
  ]);
});

test('a row of the altar has a button only for the draws that its activity makes', async () => {
  const player = await play({ account: 'veteranWithOneDraw' });
  link_Click('panel_101');
  await player.see('tenBtnLotteryDraw');
  const { activityId, missions } = services.data.ActivityNode.GetActivityInfoByType('LotteryDraw')!;
  // Takes the second mission out of the client's own data and reports a refresh, as though the
  // activity had only one kind of draw.
  missions.splice(1, 1);
  MsgDispatcher.Instance.sendEvent(Message.NewActivity_Refresh, activityId, true);
  expect(['oneBtnLotteryDraw', 'tenBtnLotteryDraw'].map(name => !!player.find(name))).toEqual([true, false]);
});

test('the miracle row fills its box, and asks before it takes diamonds when its moons run out', async () => {
  const draw = 'tenBtnLotteryMiracleDraw';
  const player = await at('panel_101', draw, 'skipBtn', 'sureBtn');
  expect(player.text()).toContain(lang('miracle_summon3'));
  await player.taps('rewardBox');
  await closeRewards(player);
  // The first tap took the filled box. Now it is empty again, and the same tap shows what it can
  // hold.
  await player.taps('rewardBox');
  expect(isOpen(DialogWindowType.ProRewardPreview)).toBe(true);
  closeDialogByType(DialogWindowType.ProRewardPreview);
  await player.wait(A_LOOK);
  // Takes the messages sent so far out of the record, so the check below sees only what the next
  // tap sends.
  presses(player);
  await player.taps(draw);
  expect(presses(player)).toEqual([]);
  // He wants no more questions about this draw.
  await player.taps('CheckBox1', 'QD', 'skipBtn');
  await player.wait(A_LOOK);
  // The result's button draws without a question this time, which makes two draws together with
  // the confirmed one.
  await player.taps('buyBtn', 'skipBtn');
  expect(presses(player)).toHaveLength(2);
});

test('the limited draw is reached from the main page, and draws for the chosen hero', async () => {
  const player = await play({ account: 'veteran' });
  await player.taps('Events', 'Games', 'Comet', 'To the comet', 'god1011', 'one', 'sureBtn');
  const detail = services.data.ActivityNode.GetActivityInfoByID(3124n);
  // The preview is built from the activity's data as it stands after the choice, so a wrong or
  // missing hero would show here.
  expect(new LimitDrawData(detail).preview.groups[0].items).toMatchObject([{ modelId: 1011, rate: 200 }]);
  expect(inBag(1500500060)).toBe(24);
});

test('the odds of the limited draw can be looked at when the server has told them, and not empty before', async () => {
  const player = await play({ account: 'veteranWhoReadsTheOdds' });
  outside.delay = 20;
  link_Click('panel_7008');
  await player.see('one');
  // The page is usable before the odds are known; the button for them has to wait for the server's
  // answer.
  expect(player.find('probablityPre')).toBeUndefined();
  await player.see('probablityPre');
  outside.delay = 1;
  await player.taps('probablityPre');
  expect(player.text()).toContain('2%');
});
