/*
 * Plays through activities that last for days, such as week targets, draws, packs, adverts and
 * gifts, the way a player does it: by tapping what is on the screen. A story logs in, starts its
 * activity by a command to the sandbox, taps things by their text or name, and then compares the
 * orders sent, the items owned and the windows open. The helpers at the top build on one another,
 * from finding a node up to claiming a reward. The order of taps matters, since a claim leaves a
 * reward window that has to be closed before the next tap.
 */
import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { closeDialogByType } from '../src/core/dialogs';
import { GameConfig } from '../src/core/gameConfig';
import { SDKOperate } from '../src/core/shell/sdkOperate';
import { InnerActivityProtoMgr } from '../src/data/config/activities/innerActivityProtoMgr';
import { ItemProtoManager } from '../src/data/config/itemProtoManager';
import { ActivityType } from '../src/data/nodes/activities/activityKinds';
import { ActGiftPackInfo, packsOnOffer } from '../src/data/nodes/activities/pushedPacks';
import { type DialogType, DialogWindowType as Type } from '../src/framework/dialogTypes';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { lang } from '../src/framework/utils/lang';
import { type DisplayNode, stage } from '../src/platform/node';
import { pointer } from '../src/platform/pointer';
import { TextField } from '../src/platform/text/textField';
import {
  ActivityMissionInfo,
  ReqMissionDoMsg,
  ResActivityDetailInfoMsg,
  ResWidgetParamsChangeMsg,
} from '../src/protocol/activities';
import {
  InnerActivityMissionInfo,
  ReqInnerMissionDoMsg,
  ResInnerMissionInfoChangeMsg,
} from '../src/protocol/innerActivities';
import { ReqRechargeMsg } from '../src/protocol/recharge';
import { link_Click } from '../src/ui/framework/utils/links';
import { backPageMain } from '../src/ui/framework/utils/uiNav';
import { canTap } from './hand';
import { outside, type Player, play, startAfresh } from './headless';
import { uiSystem } from './screens/sitting';
import { shownNodes } from './shownNodes';
import { isOpen } from './stories';

const BEAD = 1500450201;
const SHUFFLE = 2000;
const owned = (item: number) => ItemProtoManager.Instance.getBagNumByMid(item);

/** The first thing in reach that bears this text or name; "a/b" is a thing b in a thing a. */
function first(what: string) {
  // Reversed, so that the thing itself comes first: "n5/n3" gives the name n3 and the parent n5,
  // while "Draw" gives a name and no parent.
  const [name, parent] = what.split('/').reverse();
  // Nodes are listed from back to front, so of several matches the one farthest back is taken.
  // That is how "Claim" can be asked for twice in a row and mean the next button the second time.
  return shownNodes(stage).find(node => {
    const isIt = node.name === name || (node instanceof TextField && node.text === name);
    return isIt && (!parent || node.parent?.name === parent) && canTap(node);
  });
}

function tapOn(node: DisplayNode) {
  // The middle is given in the node's own measure and has to be turned into a place on the stage,
  // where the pointer works.
  const { x, y } = node.localToStage(node.width / 2, node.height / 2);
  pointer.tap(x, y);
}

async function taps(player: Player, ...names: string[]) {
  for (const name of names) {
    // The thing is looked up again after the wait, because the condition yields no node to tap.
    // The pause afterwards gives windows and pages time to come up before the next name is sought.
    await player.until(() => first(name), name);
    await player.tap(first(name)!);
    await player.wait(600);
  }
}

async function doubleTap(player: Player, name: string) {
  // Found once and tapped twice with no time between. A second search could hit something else
  // that the first tap has put there.
  const node = first(name)!;
  tapOn(node);
  tapOn(node);
  await player.wait(700);
}

async function leaves(player: Player, dialog: DialogType) {
  // A window that has yet to open can't be closed, so its coming is awaited first. The pauses
  // around the closing leave time for it to settle and for what follows it.
  await player.until(() => isOpen(dialog), `dialog ${dialog}`);
  await player.wait(300);
  closeDialogByType(dialog);
  await player.wait(900);
}
const takeReward = (player: Player) => leaves(player, Type.GetGiftTip);

async function claims(player: Player, ...names: string[]) {
  for (const name of names) {
    await taps(player, name);
    await takeReward(player);
  }
}

/** Begins a seven-day activity, and taps its button on the main page. */
async function inWeek(name: string, title: string) {
  const player = await play({ account: 'veteran' });
  await player.press(`Begin ${name}`);
  await taps(player, title);
  return player;
}

// Payments come with the game.
beforeAll(() => play({ account: 'veteran' }));

beforeEach(() => {
  startAfresh();
  // Paying sends the order for the goods straight to the server, so a purchase goes through
  // without the shell's own cashier.
  vi.spyOn(SDKOperate, 'pay').mockImplementation(qid =>
    MsgDispatcher.Instance.sendNetData(new ReqRechargeMsg({ qid })),
  );
});

test('the week target: tasks bring points for a reward, a link leads back, and the end closes the page', async () => {
  const player = await inWeek('the week target', 'Week goals');
  await taps(player, '5');
  // A day that lies ahead answers the tap with a note instead of its tasks.
  expect(player.text()).toContain('This opens on day 5.');
  await claims(player, 'Claim', 'Claim', 'guang');
  // Three claims, three orders, in the order of the taps: two tasks and then the reward for their
  // points.
  expect(player.sent(ReqInnerMissionDoMsg).map(({ mId }) => mId)).toEqual([1130, 1131, 1201]);
  await taps(player, 'Battles', 'Go', 'LeavePageBox');
  await player.until(() => services.uiSystem.hasOpeningPage(PageUIType.sevenDays), 'the way back');
  // Starting the next activity is what ends this one, and the open page has to go by itself.
  await player.press('Begin the sprint');
  await player.until(() => !services.uiSystem.hasOpeningPage(PageUIType.sevenDays), 'the end');
});

test('the week target goes on to the next day, unless the player has chosen one', async () => {
  const player = await inWeek('the week target', 'Week goals');
  // The slash and the space enclose the number, so that "/20 " isn't found in "/200 ".
  const shows = (level: number) => player.text().includes(`/${level} `);
  await player.press('A day later');
  await player.wait(3000);
  // The page has moved on by itself: the goal of 20 has gone and that of the following day, 25,
  // has come.
  expect([shows(20), shows(25)]).toEqual([false, true]);
  await taps(player, '3');
  await player.press('A day later');
  await player.wait(3000);
  // Day 3 was chosen by hand, so its goal of 20 stays although another day has begun.
  expect(shows(20)).toBe(true);
});

test('the sprint: a draw needs points, and shows its prize when the roll has ended', async () => {
  const player = await inWeek('the sprint', 'Sprint');
  await taps(player, 'Draw');
  // Without points the tap must not even reach the server.
  expect(player.sent(ReqInnerMissionDoMsg)).toEqual([]);
  await claims(player, 'login', 'Claim', 'Claim');
  await taps(player, 'Draw');
  // The points are already spent while no prize is shown yet, for the roll is still running. The
  // prize window is awaited only after this look.
  expect([owned(-500), isOpen(Type.GetGiftTip)]).toEqual([0, false]);
  await takeReward(player);
});

// The lists are what is claimed for points, what is tapped to prepare the draw, and the tap that
// draws. The sprint draws with its button at once; the other two first deal cards and then need
// one picked, such as n3 inside n5.
test.each([
  ['the sprint', 'Sprint', ['login', 'Claim', 'Claim'], [], 'Draw'],
  ['the lucky cards', 'Lucky cards', ['Claim', 'Claim'], ['Draw'], 'n5/n3'],
  ['the server target', 'Great goal', ['Claim', 'Claim'], ['Draw'], 'n4/n1'],
])(
  '%s: the prize of a draw whose answer was lost is shown after all, and once',
  async (name, title, earned, begun, draw) => {
    const player = await inWeek(name, title);
    await claims(player, ...earned);
    await taps(player, ...begun);
    // Cards can be picked only when they have been shuffled; the sprint merely waits along.
    await player.wait(SHUFFLE);
    // The tap goes straight to the pointer, so the step holds no pauses in which the answer could
    // still arrive.
    await player.loseAnswerTo(async () => tapOn(first(draw)!));
    // The connection has to come back before the prize can, hence the long limit of 30 seconds.
    await player.until(() => isOpen(Type.GetGiftTip), 'the prize', 30_000);
    await takeReward(player);
    // Ten more seconds are enough for a second window to betray itself, should the prize be told
    // once by the answer and once by the login.
    await player.wait(10_000);
    expect(isOpen(Type.GetGiftTip)).toBe(false);
  },
);

test('the lucky cards: the picked card shows its own prize, though a task changes in the same moment', async () => {
  const player = await inWeek('the lucky cards', 'Lucky cards');
  await claims(player, 'Claim', 'Claim');
  await taps(player, 'Draw');
  await player.wait(SHUFFLE);
  // Holds back this kind of message, which brings both the answer to the pick and the news of the
  // task. On release the two arrive together, and the card must take its prize from the right one.
  outside.isLate = id => id === ResInnerMissionInfoChangeMsg.id;
  await taps(player, 'n5/n3');
  const task = new InnerActivityMissionInfo({ missionType: 1, mId: 4130 });
  outside.world.tell(player.record, new ResInnerMissionInfoChangeMsg({ activityId: 4, missions: [task] }));
  await player.wait(200);
  outside.release();
  await player.until(() => isOpen(Type.GetGiftTip), 'the prize');
  // The mission of the second kind holds what was won. Its first value must be the item in the
  // window that was opened last.
  const [won] = services.data.InnerActivity.getData().getActivityInfo(4)!.getMissions(2)[0].getTextValue();
  expect(uiSystem().getOpeningDialogs().at(-1)!.dialogVo.args).toEqual([
    expect.objectContaining({ qId: won }),
  ]);
});

test('the bounty: two tasks open the box of the day, though the connection breaks between them', async () => {
  const player = await inWeek('the bounty', 'Bounty');
  await claims(player, 'Claim');
  // The first task has been claimed on the old connection and the second will be on the new one;
  // the box has to count both.
  player.loseConnection();
  await player.wait(5000);
  await claims(player, 'Claim');
  // Counted after the tasks have paid out, so that the difference comes from the box alone.
  const before = owned(BEAD);
  await claims(player, 'boxIcon');
  await taps(player, 'boxIcon');
  // The first tap on the box gave its six beads. The second shows what it holds and adds nothing,
  // so the count stays at six more than before.
  expect([owned(BEAD), isOpen(Type.GetRewards)]).toEqual([before + 6, true]);
});

test('the lucky cards: the picked card shows its prize once, then the next draw is laid out', async () => {
  const player = await inWeek('the lucky cards', 'Lucky cards');
  await claims(player, 'Claim', 'Claim');
  // Reading the orders also empties the list, so this drops the two claims and leaves the
  // comparison below with the draw alone.
  player.sent(ReqInnerMissionDoMsg);
  await doubleTap(player, 'Draw');
  await player.wait(SHUFFLE);
  await doubleTap(player, 'n5/n3');
  await takeReward(player);
  // The lists must have the same length, so the two double taps have sent two orders and not four:
  // one to deal, one to pick.
  expect(player.sent(ReqInnerMissionDoMsg)).toMatchObject([{ mId: 0 }, { mId: 4, missionType: 2 }]);
  expect(player.text()).toMatch(/\b100\b/);
  await claims(player, 'Claim');
  await player.wait(2000);
  expect(isOpen(Type.GetGiftTip)).toBe(false);
});

test('the server target: the first card of a deal brings its prize', async () => {
  const player = await inWeek('the server target', 'Great goal');
  await claims(player, 'Claim', 'Claim');
  expect(owned(-300)).toBe(40);
  // Forgets the two claims, so that only the orders of the draw are compared.
  player.sent(ReqMissionDoMsg);
  await doubleTap(player, 'Draw');
  await player.wait(SHUFFLE);
  await doubleTap(player, 'n4/n1');
  await takeReward(player);
  // Dealing and picking are told apart by ctrlIndex, 6 and 3. Each was tapped twice and ordered
  // once.
  expect(player.sent(ReqMissionDoMsg)).toMatchObject([
    { ctrlIndex: 6 },
    { index: 1, ctrlIndex: 3, aParamStr: '2' },
  ]);
});

test('the server target: the prizes of two stages are both shown, though neither pick was answered yet', async () => {
  const player = await inWeek('the server target', 'Great goal');
  // Two days on, the stages used below can both be played.
  for (const _ of [1, 2]) await player.press('A day later');
  await player.wait(3000);
  // Both stages are dealt in advance on a quick line. Spring comes last and is therefore the one
  // on show when the picks begin.
  for (const stage of ['Summer', 'Spring']) {
    await taps(player, stage);
    await claims(player, 'Claim', 'Claim');
    await taps(player, 'Draw');
    await player.wait(SHUFFLE);
  }
  // Slow enough that the pick in Summer is made while that in Spring still waits for its answer.
  outside.delay = 40;
  await taps(player, 'n4/n1', 'Summer', 'n4/n1');
  outside.delay = 1;
  // Summer is on show, so its prize is taken first; that of Spring appears when the player returns
  // to its tab.
  await takeReward(player);
  await taps(player, 'Spring');
  await takeReward(player);
});

test('the first week: missions open a box, and a new day unlocks while the page is shown', async () => {
  const player = await inWeek('the first week', 'First week');
  await claims(player, 'Claim', 'Claim', 'guang');
  await player.press('A day later');
  await taps(player, 'Day 4');
  await claims(player, 'Claim');
  // The two missions of the first day belong to one activity, the box to another and day 4 to a
  // third, so three activities have to work together on this page.
  expect(player.sent(ReqMissionDoMsg).map(({ activityId }) => activityId)).toEqual([
    2964n,
    2964n,
    2961n,
    2965n,
  ]);
});

test.each([
  ['the first week', 'First week'],
  ['the server target', 'Great goal'],
])('%s asks for its tasks at each visit: nobody tells what has changed meanwhile', async (name, title) => {
  const player = await inWeek(name, title);
  const node = services.data.ActivityNode;
  // Counts the claims on the screen. A count of 0 is false, so the same function also serves to
  // wait for the first one.
  const due = () =>
    shownNodes(stage).filter(node => node instanceof TextField && node.text === 'Claim').length;
  await player.until(due, 'the tasks');
  // Copies from before the claim, which later changes to the client's own objects can't reach.
  const details = [...node.GetActivityInfoes().values()].map(detail => structuredClone(detail));
  await claims(player, 'Claim');
  const left = due();
  await taps(player, 'LeavePageBox');
  // Hands the client its old knowledge again. If three tasks were due and one was claimed, a page
  // that relied on this would show three; one that asks the server shows two.
  for (const detail of details) node.messageHandler(new ResActivityDetailInfoMsg({ detail }));
  await taps(player, title);
  await player.wait(500);
  expect(due()).toBe(left);
});

test('the month: tasks of both tabs bring points for the first box', async () => {
  const player = await play({ account: 'veteran' });
  await player.untakeRewards();
  await player.scrollTo('Month goal');
  await taps(player, 'Month goal');
  await claims(player, 'Claim');
  await taps(player, 'This month');
  await claims(player, 'Claim');
  await claims(player, '40');
});

test('a task of the month that can be done anywhere leads nowhere', async () => {
  const { monthlyTarget } = InnerActivityProtoMgr.Instance;
  // Kept before the spy takes its place, or the replacement would call itself without end. It is
  // called without its object here, so it must get along without "this".
  const rowsOf = monthlyTarget.getMonthActDayTasks;
  const rows = vi.spyOn(monthlyTarget, 'getMonthActDayTasks');
  onTestFinished(() => rows.mockRestore());
  // The rows are copied with their target set to 0, which leaves the table itself as it was.
  rows.mockImplementation((...month) => rowsOf(...month).map(row => ({ ...row, q_goto: 0 })));
  const player = await play({ account: 'veteran' });
  await player.untakeRewards();
  link_Click('Panel_3009');
  await player.see('Claim');
  expect(player.find('Go')).toBeUndefined();
});

test('a pushed pack comes by itself, is bought only with its slot filled, and then leaves the dialog', async () => {
  const player = await play({ account: 'veteran' });
  await player.press('Begin or end pushed packs');
  await taps(player, '$4.99');
  // With the slot still empty, the tap on the price must send no order.
  expect(player.sent(ReqMissionDoMsg)).toEqual([]);
  // The slot is known by its shape alone: the frontmost square thing in a list.
  const slot = shownNodes(stage).findLast(
    node => node.parent?.name === 'list' && node.width === node.height,
  )!;
  tapOn(slot);
  await taps(player, 'gouBg', lang('sure'));
  // The order that fills the slot carries the chosen item as text, which tells whose count to
  // watch during the purchase.
  const chosen = Number(player.sent(ReqMissionDoMsg)[0].aParamStr);
  const before = owned(chosen);
  await taps(player, '$4.99');
  // Three pieces of the chosen item have come, and the pack can no longer be found.
  expect([owned(chosen), player.find('Wish parcel')]).toEqual([before + 3, undefined]);
  await player.press('Begin or end pushed packs');
  await player.until(() => !isOpen(Type.ActGiftPack), 'the end of the packs');
});

test('packs are paged by their arrows, and leave the dialog when their time is over', async () => {
  const player = await play({ account: 'veteran' });
  await player.press('Begin or end pushed packs');
  await player.until(() => first('$4.99'), 'the first pack');
  await taps(player, 'Front');
  // One step of the arrow swaps the first pack for the second, so the price of one has to go when
  // that of the other comes.
  expect([first('$4.99'), !!first('$9.99')]).toEqual([undefined, true]);
  // Other news come while the player swipes back.
  pointer.press(600, 500);
  // The finger travels 400 to the left, from 600 to 200, with time between the steps. The news
  // comes before it is lifted, when a list that is filled again could lose the swipe.
  for (const x of [500, 400, 200]) {
    pointer.move(x, 500);
    await player.wait(50);
  }
  outside.world.tell(player.record, new ResWidgetParamsChangeMsg({ activityId: 1n }));
  pointer.release(200, 500);
  await player.wait(1500);
  expect([!!first('$4.99'), first('$9.99')]).toEqual([true, undefined]);
  await taps(player, 'Front');
  const [soon, ...others] = packsOnOffer(ActGiftPackInfo);
  // The rest of the time is set to 2 for the first pack and 6 for the others. After four seconds
  // the first is gone and the dialog is still open; about two seconds later nothing is left to
  // offer and it closes.
  Object.assign(soon.cdInfo, { 1: '2' });
  for (const { cdInfo } of others) Object.assign(cdInfo, { 1: '6' });
  await player.wait(4000);
  expect([player.find(soon.name), isOpen(Type.ActGiftPack)]).toEqual([undefined, true]);
  await player.until(() => !isOpen(Type.ActGiftPack), 'the end of the packs', 5000);
});

test('adverts wait until the player is idle, then come one by one; the great pack only with the pay guide', async () => {
  const player = await play({ account: 'veteran' });
  await player.press('Begin or end the great gift pack');
  await player.wait(2500);
  expect(isOpen(Type.GreatGiftPackDlg)).toBe(false);
  // The same command begins and ends the pack, so it is ended here to begin afresh with the pay
  // guide switched on.
  await player.press('Begin or end the great gift pack');

  GameConfig.enablePayGuide = true;
  // The setting is shared by the whole client and would otherwise stay on for the next story.
  onTestFinished(() => void (GameConfig.enablePayGuide = false));
  // In the bag the player isn't idle. Both adverts begin while he is there and have to wait for
  // his return.
  await taps(player, 'Bag');
  await player.press('Begin or end the great gift pack');
  await player.press('Begin or end the picks of the day');
  await player.wait(2500);
  expect(services.uiSystem.getOpeningDialogs()).toEqual([]);
  await taps(player, 'LeavePageBox');
  await player.wait(2500);
  // Of the two that waited, one is open and the other still holds back.
  expect([isOpen(Type.GreatGiftPackDlg), player.find('Morning pick')]).toEqual([true, undefined]);
  await taps(player, '$9.99');
  await takeReward(player);
  // The purchase also raises the VIP level, whose window must be closed before the next advert can
  // come.
  await leaves(player, Type.VIPLevelUpTip);
  await player.until(() => player.find('Morning pick'), 'the next advert');
});

test('an advert whose answer comes after it was closed leaves the next one open', async () => {
  const player = await play({ account: 'veteranWhoClosesAdverts' });
  await player.press('Begin or end an advert');
  await player.see('Have a look');
  const { ActivityNode } = services.data;
  const [mission] = ActivityNode.GetActivityInfoByID(2951n)!.missions;
  // A second advert is queued by hand, with a mission copied from the first, so that closing the
  // first brings another window of the same type.
  ActivityNode.popUps.addAds([{ activityId: 2901n, mission: new ActivityMissionInfo(mission) }]);
  // The answer to the tap now arrives when the first window has been closed and the second stands
  // in its place. Closing by type alone would hit the wrong one.
  outside.delay = 20;
  await player.tap('Have a look');
  closeDialogByType(Type.ActivityAdWindow);
  await player.wait(4000);
  outside.delay = 1;
  expect(isOpen(Type.ActivityAdWindow)).toBe(true);
});

test.each([
  ['an advert', 'Have a look'],
  ['guide pop-ups', 'To the gifts'],
])('%s: what points to an activity closes when that is over', async (name, button) => {
  const player = await play({ account: 'veteran' });
  await player.press(`Begin or end ${name}`);
  backPageMain();
  await player.see(button);
  // The same command now ends the activity while its window is open, and the window has to go
  // without a tap.
  await player.press(`Begin or end ${name}`);
  await player.wait(3000);
  expect(services.uiSystem.getOpeningDialogs()).toEqual([]);
});

test('guide pop-ups follow one another, each once', async () => {
  const player = await play({ account: 'veteran' });
  await player.press('Begin or end guide pop-ups');
  backPageMain();
  await player.until(() => player.find('To the gifts'), 'the first pop-up');
  // Closes the first pop-up and follows the second to its page. Back on the main page, neither may
  // come a second time.
  await taps(player, 'close', 'To the festival', 'LeavePageBox');
  await player.wait(3000);
  expect(isOpen(Type.ActivityGuideDlg)).toBe(false);
});

test('from the festival square: the login gives its day and a paid extra gift', async () => {
  const player = await play({ account: 'veteran' });
  const told = vi.spyOn(SDKOperate, 'fireBaseNotify');
  await player.untakeRewards();
  link_Click('Panel_1280');
  await taps(player, 'Seven gifts');
  await claims(player, 'Claim');
  await taps(player, 'Extra gifts', '$0.99');
  await claims(player, 'Claim');
  // The gift of the day is ordered with ctrlIndex 4; the paid extra one takes two orders with 5.
  expect(player.sent(ReqMissionDoMsg).map(({ ctrlIndex }) => ctrlIndex)).toEqual([4, 5, 5]);
  expect(told).toHaveBeenCalledWith(32);
});

test('the seven gifts open at what can be claimed today, though the client still knows how it was yesterday', async () => {
  const player = await play({ account: 'veteran' });
  await player.untakeRewards();
  link_Click('Panel_1280');
  await taps(player, 'Seven gifts');
  await claims(player, 'Claim');
  // With days 2 and 3 claimed as well, nothing is left to claim until the next day begins.
  for (const day of ['Day 2', 'Day 3']) {
    await taps(player, day);
    await claims(player, 'Claim');
  }
  closeDialogByType(Type.SevenDayLoginDlg);
  const { ActivityNode } = services.data;
  // A copy of what the client knows today. Given back after midnight, it makes the client believe
  // that nothing can be claimed.
  const detail = structuredClone(ActivityNode.GetActivityInfoByType(ActivityType.sevenDayLogin)!);
  await player.press('A day later');
  await player.wait(2000);
  ActivityNode.messageHandler(new ResActivityDetailInfoMsg({ detail }));
  await taps(player, 'Seven gifts');
  // No day is tapped before this claim, so the window must have opened at the right one by itself.
  await claims(player, 'Claim');
  closeDialogByType(Type.SevenDayLoginDlg);
  await taps(player, 'Seven gifts');
  // This time the day changes while the window is open, and the new gift must become claimable
  // there.
  await player.press('A day later');
  await claims(player, 'Claim');
});

test('unlocking the level track closes the offer, and lets all be claimed', async () => {
  const player = await play({ account: 'veteran' });
  link_Click('Panel_8010');
  await taps(player, 'Become a patron');
  await claims(player, 'Unlock');
  await leaves(player, Type.VIPLevelUpTip);
  // The offer has served its purpose once the track is unlocked, and may not lie under the reward
  // windows that were just closed.
  expect(isOpen(Type.HomerRewardWindow)).toBe(false);
  await claims(player, 'Claim all');
  await taps(player, 'Earn verses');
  expect([isOpen(Type.HomerWindow), player.text()]).toEqual([false, expect.stringContaining(lang('132'))]);
});
