/*
 * Tests the devils that players summon, fight for tickets and trade coins for, mostly through the
 * running client and at the end on the ranking code alone. Before each test a new veteran logs in
 * and wishes for one devil; afterwards the open windows are cleared. Taps and sandbox buttons move
 * the game on, and the checks read the devil node, the open windows and the messages sent. Several
 * tests hold back, slow down or cut the server's answers through outside, to see what the client
 * does while it doesn't know something yet.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { closeAll } from '../src/core/dialogs';
import { GameConfig } from '../src/core/gameConfig';
import { isOwn } from '../src/data/nodes/devil/devilBosses';
import { PoolRefresh } from '../src/data/nodes/devil/devilComingNode';
import { addMember, changeMember } from '../src/data/nodes/devil/hitMembers';
import { TEAM_ENEMY } from '../src/fight/constants';
import { GameCenter } from '../src/fight/entry/gameCenter';
import type { DevilBossFight } from '../src/fight/modes/devilBossFight';
import { DevilRanking } from '../src/fight/modes/devilRanking';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { H5Console } from '../src/framework/h5Console';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { lang } from '../src/framework/utils/lang';
import {
  MemInfoParam,
  RankMemberInfo,
  ReqRemoteBefallPoolMsg,
  ReqTriggerBefallMsg,
  ResTicketInfoMsg,
  ResWishRemainingCntMsg,
} from '../src/protocol/devilBefall';
import { ResRelationListMsg } from '../src/protocol/relations';
import { ReqSglHurtMonsterMsg } from '../src/protocol/zoneFight';
import { openDialog } from '../src/ui/framework/openDialog';
import { openPage } from '../src/ui/framework/openPage';
import { outside, type Player, play } from './headless';
import { A_FIGHT, failOnLoggedErrors, isOpen, newVeteran } from './stories';

const GOBLIN = 37_103;

let player: Player;
/**
 * Looks the node up on each call, so that tests that log in again don't hold on to an earlier one.
 */
const node = () => services.data.DevilNode;

async function fightToTheEnd() {
  await player.taps('fight');
  await player.until(() => isOpen(DialogWindowType.WarResultCmd), 'the result', A_FIGHT);
  await player.wait(2000);
  await player.taps('sureBtn');
  // The result closing is not enough: the fight must be gone and the page of the devils shown
  // again, or the next tap would find no button.
  await player.until(() => !GameCenter.tempFight && player.find('hopeBtn'), 'the way back');
}

beforeEach(async () => {
  player = await newVeteran();
  node().reqSetWishBefallBoss(GOBLIN);
  // The choice counts only once the node shows it. Without it a wish would first raise a question,
  // on which most tests don't reckon.
  await player.until(() => node().wishBossMId, 'the choice of a devil');
});
failOnLoggedErrors(async () => {
  // windows may be waiting for their turn
  do {
    // Closing one window can let the next in the queue open, so this repeats until nothing is open
    // or waiting. Leftovers would cover the stage for the following test.
    closeAll();
    await player.wait(1000);
  } while (services.uiSystem.hasDialogOpening());
});

test('a wish brings a devil, which is fought for tickets and leaves coins', async () => {
  const [wishes, coins] = [node().remainingCnt, node().devilCoin];
  openPage(PageUIType.devil);
  await player.taps('hopeBtn', 'fight_bt');
  await fightToTheEnd();
  // One wish is spent and one ticket of ten, which leaves nine.
  expect([node().remainingCnt, node().getTicketCount()]).toEqual([wishes - 1, 9]);
  await player.taps('bt_reward');
  await player.until(() => isOpen(DialogWindowType.GetGiftTip), 'the reward');
  expect(node().devilCoin).toBeGreaterThan(coins);
  expect(node().isMyBossInNormal(services.data.CharactorInfo.personId)).toBe(false);
});

test('a wish for no devil of the list is made only after a question', async () => {
  // 0 stands for no choice and undoes the wish made before each test. QX then turns the question
  // down and no request may follow, while QD goes through to the fight.
  node().reqSetWishBefallBoss(0);
  openPage(PageUIType.devil);
  await player.taps('hopeBtn', 'QX');
  await player.wait(2000);
  expect(player.sent(ReqTriggerBefallMsg)).toEqual([]);
  await player.taps('hopeBtn', 'QD', 'fight_bt');
});

test('who has chosen a devil a moment ago is not asked, though the server has still to hear of it', async () => {
  node().reqSetWishBefallBoss(0);
  openPage(PageUIType.devil);
  await player.see('Your wish');
  // Slowed down before the choice, so the server can't have confirmed it at the tap. The client
  // has to go by what the player has just chosen.
  outside.delay = 30;
  node().reqSetWishBefallBoss(GOBLIN);
  await player.tap('hopeBtn');
  expect(player.find('QX')).toBeUndefined();
  await player.until(() => player.sent(ReqTriggerBefallMsg).length, 'the wish');
});

test.each([
  ['and more with the event’s favoured hero', 60, () => {}],
  ['as usual between events', 50, () => player.press('The event of the devils ends or begins')],
])(
  'a strong troop beats a devil also when it skips the fight, and gets coins: %s',
  async (_, coins, begin) => {
    await begin();
    const before = node().devilCoin;
    openPage(PageUIType.devil);
    await player.taps('hopeBtn', 'fight_bt', 'switch', 'fight');
    await player.until(() => isOpen(DialogWindowType.WarResultCmd), 'the result');
    await player.wait(2000);
    await player.taps('sureBtn', 'bt_reward');
    await player.until(() => node().devilCoin > before, 'the coins');
    expect([node().devilCoin - before, node().getTicketCount()]).toEqual([coins, 9]);
  },
);

test('a wish whose devil is on its way is made only once', async () => {
  openPage(PageUIType.devil);
  await player.taps('hopeBtn');
  // Slow only from here, so that the wish goes out but its devil stays away. A second tap in this
  // gap must not start the effect of another wish.
  outside.delay = 200;
  await player.until(() => player.sent(ReqTriggerBefallMsg).length, 'the wish');
  await player.wait(1500);
  await player.tap('hopeBtn');
  expect(isOpen(DialogWindowType.DevilHopeEffectDlg)).toBe(false);
  outside.delay = 1;
  await player.until(() => isOpen(DialogWindowType.DevilComingPopInfoDialog), 'the devil');
});

test('what a devil has taken on a line that dies counts, and so does the end', async () => {
  openPage(PageUIType.devil);
  await player.taps('hopeBtn', 'fight_bt', 'fight');
  await player.until(() => GameCenter.tempFight?.field.getPlayerManager().hasTeam(TEAM_ENEMY), 'the devil');
  const fight = GameCenter.tempFight as DevilBossFight;
  const rivals = () => fight.ranking.m_rankList.length;
  const before = rivals();
  // Drops the reports sent so far, so that the one caught below was sent after the line died.
  player.sent(ReqSglHurtMonsterMsg);
  outside.isDead = true;
  let lost: ReqSglHurtMonsterMsg | undefined;
  // The assignment is part of the condition: it keeps the first report for later and is true as
  // soon as there is one.
  await player.until(() => (lost = player.sent(ReqSglHurtMonsterMsg)[0]), 'a report on the dead line');
  player.loseConnection();
  outside.isDead = false;
  // Ends the fight as if its time had run out, right after the break, so that the end too has to
  // survive the new login.
  fight.onUILimitTimeOver();
  await player.until(() => isOpen(DialogWindowType.WarResultCmd), 'the result', A_FIGHT);
  // The very report that was lost must go out again. The ranking must not have grown, as a
  // repeated login could enter the same rivals twice.
  expect(player.sent(ReqSglHurtMonsterMsg)).toContainEqual(lost);
  expect(rivals()).toBe(before);
  await player.wait(2000);
  await player.taps('sureBtn');
  // The cut line leaves errors in the log that belong to this test; they are cleared before the
  // common check for logged errors.
  vi.mocked(H5Console.error).mockClear();
});

test('a fight in the killer pool earns the first box of the day', async () => {
  openPage(PageUIType.devil);
  await player.taps('bt_unrivaled');
  await player.until(() => node().getKillerBoss().length, 'the pool');
  await player.taps('bt_challenge');
  await fightToTheEnd();
  await player.taps('bt_unrivaled', 'box0');
  await player.until(() => node().getKillerPoolDailyProgress()?.bitState === 1, 'the box');
});

test('when the last devils of the killer pool have left, others come', async () => {
  openPage(PageUIType.devil);
  await player.taps('bt_unrivaled');
  await player.until(() => node().getKillerBoss().length, 'the pool');
  const [{ befallId }] = node().getKillerBoss();
  // Goes on hour by hour until the first devil has left, for at most 24 hours, so a devil that
  // stays can't hang the test.
  for (let hours = 0; hours < 24 && node().getDevilBoss(befallId); hours++) {
    await player.press('An hour later');
    await player.wait(1000);
  }
  await player.until(() => node().getKillerBoss().length, 'other devils');
});

test('a look into the killer pool that is free by now isn’t paid for', async () => {
  openPage(PageUIType.devil);
  await player.taps('bt_unrivaled', 'bt_fresh');
  // The look has started a pause, and the next one would cost something. The open question is
  // answered only after that pause has run out.
  expect(node().getKillerPoolCD()).toBeGreaterThan(0);
  await player.press('An hour later');
  await player.until(() => !node().getKillerPoolCD(), 'the end of the pause');
  player.sent(ReqRemoteBefallPoolMsg);
  await player.taps('QD');
  // What counts is the state when QD is tapped, not when the question was asked: one request, and
  // a free one.
  expect(player.sent(ReqRemoteBefallPoolMsg)).toMatchObject([{ reflash: PoolRefresh.free }]);
});

test('all goods of a round earn its prize, and diamonds open the next', async () => {
  openPage(PageUIType.devil, 1);
  await player.until(() => node().getRoundItems(1).length, 'the goods');
  for (const { index } of node().getRoundItems(1)) node().reqBuyGoods(index);
  await player.until(() => node().isShopCurRoundFinish(), 'the end of the round');
  // Kept to compare by identity: after the login the node holds a new object, so isBack can't be
  // met by the old data, in which the round was finished as well.
  const before = node().getShopRoundInfo();
  player.loseConnection();
  const isBack = () => node().getShopRoundInfo() !== before && node().isShopCurRoundFinish();
  await player.until(isBack, 'the shop after a lost connection');
  vi.mocked(H5Console.error).mockClear();
  node().reqShopRefresh();
  await player.until(() => node().getShopRoundInfo()?.params[0] === '2', 'the next round');
  expect(node().getRoundExchangeInfo(2)).toEqual([0, 3]);
});

test('without a ticket a fight offers one, and a new day brings the devils of yesterday to an end', async () => {
  await player.press('The tickets for devils are used up');
  openPage(PageUIType.devil);
  await player.taps('bt_challenge', 'sure');
  await player.until(() => node().getTicketCount() === 1, 'the ticket');
  await player.press('A day later');
  // The new day fills the tickets up from 1 to 10 and clears the ordinary list of devils.
  await player.until(() => node().getTicketCount() === 10 && !node().getNormalBoss().length, 'the new day');
});

test.each([
  ['hopeBtn', ResWishRemainingCntMsg, DialogWindowType.DevilHopeEffectDlg],
  ['bt_challenge', ResTicketInfoMsg, DialogWindowType.SelectGodPage],
])(
  'a tap on %s sells nothing that the player has, though the server tells it late',
  async (what, news, next) => {
    // Holds back only the message with the count that the tap depends on. The new login then
    // leaves the client without it, as if the player had nothing left.
    outside.isLate = id => id === news.id;
    player = await play({ account: GameConfig.uid });
    openPage(PageUIType.devil);
    await player.taps(what);
    await player.wait(1000);
    // An unknown count must not be taken for zero, so no offer to buy may open. After the release
    // the first tap takes effect without being repeated.
    expect(services.uiSystem.hasDialogOpening()).toBe(false);
    outside.release();
    await player.until(() => isOpen(next), 'what the tap is for');
  },
);

test("friends' devils are shown as soon as the server has told who the friends are", async () => {
  await player.press('A friend calls for help against a devil');
  outside.isLate = id => id === ResRelationListMsg.id;
  player = await play({ account: GameConfig.uid });
  openPage(PageUIType.devil);
  await player.taps('bt_friend');
  await player.wait(1000);
  // An empty list means nothing while the friends are unknown, so the note that they have no
  // devils must not be shown yet.
  expect(player.text()).not.toContain(lang('devilNoneOfFriends'));
  outside.release();
  await player.wait(500);
  expect(node().getFriendBoss()).not.toEqual([]);
  expect(player.text()).not.toContain(lang('devilNoneOfFriends'));
});

test('who wants no more calls for help today loses their icon at once, though another friend still waits', async () => {
  await player.press('A friend calls for help against a devil');
  await player.press('A friend calls for help against a devil');
  await player.taps('prompt0', 'CheckBox1', 'QX');
  await player.wait(500);
  // One call is still counted, but its icon must be gone: the refusal holds for the display and
  // does not delete the other friend's call.
  expect([node().askFriendDataLen, !!player.find('prompt0')]).toEqual([1, false]);
});

test('a devil that leaves while its arrival is shown has no time left', async () => {
  openPage(PageUIType.devil);
  await player.taps('hopeBtn');
  await player.until(() => isOpen(DialogWindowType.DevilComingPopInfoDialog), 'the devil');
  await player.press('A day later');
  await player.until(() => player.text().includes('00:00:00'), 'the end of its time');
});

test.each([
  ['preview', DialogWindowType.DevilBossRewardDialog],
  ['rank_bt', DialogWindowType.DevilHitMemberDialog],
] as const)('what "%s" tells of a devil closes when it leaves', async (button, type) => {
  openPage(PageUIType.devil);
  await player.taps(button);
  await player.until(() => isOpen(type), 'the window');
  await player.press('A day later');
  await player.until(() => !isOpen(type), 'its end');
});

test.each([
  [5, 2, [1, 5, 2, 3, 4]],
  [2, 4, [1, 3, 4, 2, 5]],
  [2, 0, [1, 3, 4, 5, 2]],
])('the member of rank %i goes to %i, and the others make room', (from, to, order) => {
  const members: RankMemberInfo[] = [];
  for (const rank of [1, 2, 3, 4, 5]) addMember(members, new RankMemberInfo({ roleId: BigInt(rank), rank }));
  changeMember(members, BigInt(from), [new MemInfoParam({ key: 73, value: String(to) })]);
  expect(members.map(({ roleId }) => Number(roleId))).toEqual(order);
  // The ranks stay without gaps after a move. The last entry is 5, or 0 when the member has
  // dropped out, which is what to && 5 gives.
  expect(members.map(({ rank }) => rank)).toEqual([1, 2, 3, 4, to && 5]);
});

test('nobody is said to have hurt a devil before the server has told of that one', async () => {
  openPage(PageUIType.devil);
  for (let i = 0; i < 2; i++) await player.press('A devil comes');
  const unhurt = () => node().getNormalBoss().filter(isOwn);
  await player.until(() => unhurt().length === 2, 'the devils');
  outside.delay = 20;
  // Opens the window for one devil and then for the other while answers are slow, so that the
  // answer about the first can arrive when the second is shown.
  for (const { befallId } of unhurt()) {
    closeAll();
    openDialog(DialogWindowType.DevilHitMemberDialog, befallId, { isModal: true });
    await player.wait(1000);
  }
  await player.wait(500);
  // The first answer must not pass for one about this devil. Only after a further second may the
  // text appear that nobody has hurt it.
  expect(player.text()).not.toContain(lang('107104'));
  await player.wait(1000);
  outside.delay = 1;
  expect(player.text()).toContain(lang('107104'));
});

test("the player's row counts what the server has counted only once", () => {
  const ranking = new DevilRanking(9000);
  ranking.m_totalInjure = 500;
  ranking.takeMembers([new RankMemberInfo({ roleId: services.data.CharactorInfo.personId, dmgCnt: 300n })]);
  // The server's 300 are part of the 500 that the client has counted itself, so the row shows 500
  // and not 800.
  expect(ranking.m_rankList.map(({ damage }) => damage)).toEqual([500n]);
});
