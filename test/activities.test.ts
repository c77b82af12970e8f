/*
 * Plays the event pages without a screen, against a server in the same process. `play` logs an
 * account in; the test then taps texts or names, and compares what is shown, what the client's
 * data hold and which requests were sent. `outside` is the server's side: it tells the player
 * news, and can delay or hold back messages. Several tests change the client's own mission objects
 * in place, and then send news or an event that has the page drawn from them. Config values,
 * spies, the delay and the screen's size are shared by the tests, so what one changes may reach
 * the next unless it is put back.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { pay } from '../sandbox/game/wallet';
import { closeDialogByType } from '../src/core/dialogs';
import { orders } from '../src/core/orders';
import { SDKOperate } from '../src/core/shell/sdkOperate';
import { q_affix } from '../src/data/config/gods/godEquipTables';
import { getGodCanMaxLvl } from '../src/data/config/gods/godLevels';
import { type GetWay, ItemGetWayProtoManager } from '../src/data/config/itemGetWayProtoManager';
import { ItemProtoManager } from '../src/data/config/itemProtoManager';
import { GodDataCtrl } from '../src/data/gods/godDataCtrl';
import { GameCenter } from '../src/fight/entry/gameCenter';
import { cfg } from '../src/framework/cfg';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { Message } from '../src/framework/message';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { GlobalConst } from '../src/framework/utils/globalConst';
import { lang } from '../src/framework/utils/lang';
import type { Component } from '../src/platform/kit/component';
import type { List } from '../src/platform/kit/list';
import { gameScreen } from '../src/platform/screen';
import type { TextField } from '../src/platform/text/textField';
import {
  ActivityInfo,
  ActivityMissionInfo,
  NotifyOpenOActivityPanelMsg,
  ReqMissionDoMsg,
  ResActivitiesClosedMsg,
  ResActivitiesInfoMsg,
  ResActivityBadgeNumChangeMsg,
  ResActivityDetailInfoMsg,
  ResMissionInfoChangeMsg,
  ResMissionSortChangeMsg,
  ResWidgetParamsChangeMsg,
  WidgetInfo,
} from '../src/protocol/activities';
import { AffixAttribute, MagicweaponBean } from '../src/protocol/godRecords';
import { ReqRechargeMsg, ResRechargeSuccessMsg } from '../src/protocol/recharge';
import type { WireMessage } from '../src/protocol/wire';
import { ActivityComMgr } from '../src/ui/common/activities/activityComMgr';
import { alert } from '../src/ui/framework/alerts';
import { partsOf } from '../src/ui/framework/icons/parts';
import { openDialog } from '../src/ui/framework/openDialog';
import { RiseTextTip } from '../src/ui/framework/tips/riseTextTip';
import { link_Click, openItemGetWay } from '../src/ui/framework/utils/links';
import { outside, play } from './headless';
import { isOpen } from './stories';

const BEAD = 1500450201;
const STONE = 1500450020;
/** The control of a mission that claims it. */
const CLAIM = 1;
/**
 * Counts anew at each call, so a number taken before a tap can be compared with one after it. The
 * id -1 counts the gold.
 */
const owned = (item: number) => ItemProtoManager.Instance.getBagNumByMid(item);

/**
 * Names are tapped in the given order, each on what the last has opened. Without names the player
 * stays at the activity with which the page begins, which the tests take to be 2901.
 */
async function inHub(...names: string[]) {
  const player = await play({ account: 'veteran' });
  await player.taps('Events', ...names);
  return player;
}

test('a finished mission is claimed once, and its red point goes', async () => {
  const player = await inHub();
  await player.see('Claim');
  // Taken before the tap, since both change with it. The red point is a number here: one claim
  // lowers it by one, and other missions may still keep it above zero.
  const [beads, due] = [owned(BEAD), services.data.ActivityNode.GetRedPoint(2901n)];
  expect(player.text()).toMatch(/Ends in/);
  await player.taps('Claim');
  expect([owned(BEAD), services.data.ActivityNode.GetRedPoint(2901n)]).toEqual([beads + 1, due - 1]);
});

test("a gift that the server doesn't count marks its activity while it can be taken", async () => {
  const player = await play({ account: 'veteranWithUncountedGifts' });
  const [activityId, node] = [2923n, services.data.ActivityNode];
  const tell = (message: WireMessage) => outside.world.tell(player.record, message);
  // The server counts nothing for this activity, so a mark that appears afterwards comes from the
  // client's own look at the gifts.
  tell(new ResActivityBadgeNumChangeMsg({ activityId, badgeNum: 0 }));
  await player.wait(100);
  cfg.specialRedPointDemsa = '1';
  // Runs also when an expectation fails, so that the setting doesn't stay for the tests that
  // follow.
  onTestFinished(() => {
    cfg.specialRedPointDemsa = undefined;
  });
  // Looks the tab up at each call, as the page may have drawn it anew. It fails if 'Weekly packs'
  // isn't on the screen, so it can be asked only once Offers is open.
  const isMarked = () => (player.find('Weekly packs')!.parent as Component).child('ResPoint')!.visible;

  await player.taps('Events', 'Offers');
  await player.until(isMarked, 'the red point', 2000);
  // The missions are told with nothing but their index. They have no controls left, hence nothing
  // that could be taken, and the mark has to go.
  const missions = node
    .GetActivityInfoByID(activityId)!
    .missions.map(({ index }) => new ActivityMissionInfo({ index }));
  tell(new ResMissionInfoChangeMsg({ activityId, missions }));
  await player.until(() => !isMarked(), 'the end of the red point', 2000);
});

test('a reward with an empty slot asks for the choice, and is claimed though that is on its way', async () => {
  const player = await inHub('Wish basket', 'Claim', 'gouBg');
  // Counted once the choice is open but before it is confirmed, so that the sum below covers the
  // whole way from the choice to the claim.
  const before = owned(BEAD);
  // Keeps the server's answer to the choice on its way, so that the page is drawn again, and Claim
  // is tapped, before it arrives.
  outside.delay = 20;
  // Other news of the activity has the basket drawn before the answer.
  outside.world.tell(player.record, new ResWidgetParamsChangeMsg({ activityId: 2902n }));
  await player.taps(lang('sure'));
  expect(player.text()).toContain('Chosen. Now claim it.');
  await player.taps('Claim');
  // Back to the quick answers, before the wait in which both requests are settled.
  outside.delay = 1;
  await player.wait(1500);
  // The order matters: control 1006 sends the choice, and 1 claims. A claim that overtook the
  // choice, or was sent twice, would change this list.
  expect(player.sent(ReqMissionDoMsg).map(({ ctrlIndex }) => ctrlIndex)).toEqual([1006, 1]);
  expect(owned(BEAD)).toBe(before + 2);
});

test('who has filled one of two empty slots reads that he can claim only when the other is filled, too', async () => {
  const player = await play({ account: 'veteranWithTwoWishes' });
  await player.taps('Events', 'Wish basket');
  const { missions } = services.data.ActivityNode.GetActivityInfoByID(2902n)!;
  const offers = missions.flatMap(({ widgets }) => widgets.filter(({ ctrlIndex }) => ctrlIndex === 1007));
  // Adds one more thing to choose to the lists of control 1007, right in the client's data. The
  // message below carries no parameters itself; it has the page drawn with the changed ones.
  for (const { params } of offers) params.push(`1,${STONE},2,2`);
  outside.world.tell(player.record, new ResWidgetParamsChangeMsg({ activityId: 2902n }));
  await player.wait(500);
  // One round fills one slot: Claim opens the choice, 'gouBg' picks, and the button confirms. The
  // answer says whether the player was told to claim.
  const isToldToClaim = async () => {
    await player.taps('Claim', 'gouBg', lang('sure'));
    return player.text().includes('Chosen. Now claim it.');
  };
  // The two calls run one after the other, since each is awaited within the array. After the
  // first, one slot is still empty, so the hint must be missing; the second fills it and brings
  // the hint.
  expect([await isToldToClaim(), await isToldToClaim()]).toEqual([false, true]);
});

test('a hero whom an activity presents is introduced at the star of his icon', async () => {
  const player = await inHub('Old friends');
  const title = player.find('They once travelled together')!.parent as Component;
  // `taps` finds things by text or name, so the first icon is given a name by which it can be
  // tapped. The list must have been filled by then, or there is no row 0.
  (title.child('n3') as List).rowOf(0)!.name = 'friend';
  await player.taps('friend');
  await player.until(() => isOpen(DialogWindowType.GodInfoPage), 'the hero');
  // The level on the page is the highest that five stars allow, which shows that the star of the
  // icon has come along.
  expect(player.text()).toContain(`Lv.${getGodCanMaxLvl(5)}`);
});

test('an exchange keeps its own count while the server puts the missions into another order', async () => {
  const player = await inHub('Offers', 'Fair stalls', 'Exchange');
  // One purchase of five, so that the count differs from that of an untouched exchange. The window
  // with the goods is closed before the next tap.
  await player.taps(lang('buyItem'));
  await player.until(() => isOpen(DialogWindowType.GetGiftTip), 'the goods');
  closeDialogByType(DialogWindowType.GetGiftTip);
  await player.taps('Exchange');
  // Reads the digit before the slash, as in '4</font>/5', and gives undefined if no such count is
  // shown.
  const left = () => /(\d)<\/font>\/5/.exec(player.text())?.[1];
  expect(left()).toBe('4');
  const { missions } = services.data.ActivityNode.GetActivityInfoByID(2921n)!;
  // A negated index turns the order round: missions 1, 2 and 3 get -1, -2 and -3, so the last
  // comes first. A count that was kept by place instead of by mission would now stand at another
  // exchange.
  const order = missions.map(({ index }) => new ActivityMissionInfo({ index, sortIndex: -index }));
  outside.world.tell(player.record, new ResMissionSortChangeMsg({ activityId: 2921n, missions: order }));
  // One piece of gold, written as id and number. Exchanges follow the player's gold, so the count
  // must also outlast what this news sets off.
  await player.receive('-1,1');
  await player.wait(300);
  expect(left()).toBe('4');
});

test('nothing of the last activity can be tapped while the code of the next is on its way', async () => {
  const player = await inHub('Offers', 'Fair stalls');
  // Fetches the data of the caravan beforehand. Thus the only thing still awaited at the tap is
  // its code.
  services.data.ActivityNode.ReqActivityInfo(2922n);
  await player.wait(300);
  // Makes the client believe that no activity's code has been loaded. The word Exchange belongs to
  // the stalls that were open before, and must vanish though nothing can replace them yet.
  const loading = vi.spyOn(ActivityComMgr.Inst, 'hasLoaded').mockReturnValue(false);
  await player.taps('Caravan');
  expect(player.text()).not.toContain('Exchange');
  // Without this, later tests would wait for code that never counts as loaded.
  loading.mockRestore();
});

test('an exchange sends nothing before its material is chosen, then takes it', async () => {
  const player = await inHub('Offers', 'Caravan', 'Send off');
  // 'Send off' was tapped while no hero had been chosen, so not a single request may have gone
  // out.
  expect(player.sent(ReqMissionDoMsg)).toEqual([]);
  await player.taps('Exchange');
  const before = owned(STONE);
  await player.taps(lang('sure'));
  // The stones are counted while the question is open, so the five that go are the price of the
  // confirmed exchange.
  expect(owned(STONE)).toBe(before - 5);
});

/** As another server may have it: this parameter of a control, in all missions of a kind. */
async function withParameter(
  activityId: bigint,
  [modelType, ctrlIndex, at]: readonly number[],
  param: string,
) {
  // An account for each activity, such as veteran2921, so that these players don't meet the state
  // of the others.
  const player = await play({ account: `veteran${activityId}` });
  link_Click(`activity_${activityId}`);
  // The details of the activity must have arrived before the next line reads them.
  await player.wait(1500);
  const { missions } = services.data.ActivityNode.GetActivityInfoByID(activityId)!;
  // The three numbers are the kind of mission, the control and the position among its parameters,
  // counted from 0: [2004, 2, 2] changes the third parameter of control 2 in all missions of kind
  // 2004.
  for (const { widgets } of missions.filter(mission => mission.modelType === modelType))
    for (const { params } of widgets.filter(widget => widget.ctrlIndex === ctrlIndex)) params[at] = param;
  // Carries no parameters, so the ones set above stay; it only has the page drawn again.
  outside.world.tell(player.record, new ResWidgetParamsChangeMsg({ activityId }));
  await player.wait(500);
  return player;
}

test('an exchange without a limit tells of no number that is left', async () => {
  const player = await withParameter(2921n, [2004, 2, 2], '-1');
  // Makes sure that the page is there. On an empty one the next expectation would hold without
  // proving anything.
  expect(player.text()).toContain('Fair stalls');
  expect(player.text()).not.toContain('Left:');
});

test('whoever has no gems orders no exchange of none', async () => {
  const player = await withParameter(3107n, [2054, 3, 1], '0');
  await player.taps('The counter', 'Exchange');
  // With the parameter at 0 a tap must end in the word that more is needed, instead of an order
  // for nothing.
  expect(player.text()).toContain('You need more');
});

test('stones bring the gold that stands beside them', async () => {
  const player = await inHub('Offers', 'Caravan');
  const row = player.find('The mason pays 300 gold for a stone')!.parent as Component;
  // Read before the sale, from the icon of the reward, since the row may change with it.
  const promised = partsOf((row.child('n3') as List).rowOf(0)!).m_item_num?.text;
  const [stones, gold] = [owned(STONE), owned(-1)];
  await player.taps('Sell 100');
  // 100 stones at 300 gold are 30000. The same number must stand at the icon, there as text, so
  // that the promise and the payment are compared in one go.
  expect([stones - owned(STONE), owned(-1) - gold, promised]).toEqual([100, 30000, '30000']);
});

test('each day of the week of plenty can be claimed once', async () => {
  const player = await inHub('Week of plenty');
  const gold = owned(-1);
  await player.taps('Claim');
  // The button must be gone as well as the gold paid, since a button that stayed would offer the
  // same day twice.
  expect([owned(-1) - gold, player.find('Claim')]).toEqual([2000, undefined]);
});

test('the well grants one wish a day, and refuses a second one aloud', async () => {
  const player = await inHub('Wishing well');
  const gold = owned(-1);
  await player.taps('Make a wish');
  // The window with the gold comes first and is closed, so that the second tap reaches the well
  // and not what lies over it.
  await player.until(() => isOpen(DialogWindowType.GetGiftTip), 'the gold');
  closeDialogByType(DialogWindowType.GetGiftTip);
  await player.taps('Make a wish');
  await player.see('That cannot be done now.');
  // Counted after the second attempt: a wish that was refused on the screen but granted all the
  // same would make it more than 3000.
  expect(owned(-1) - gold).toBe(3000);
});

test('the price of an exchange is red as soon as the player has spent the gold elsewhere', async () => {
  const player = await inHub('Offers', 'Caravan');
  // Reads the field anew each time. Its text holds the colour as markup, so the expectations look
  // for the colour's code in it.
  const price = () => (player.find('txt1') as TextField).text;
  expect(price()).toContain(GlobalConst.DEEP_GREEN);
  // Takes all the gold on the server's side, past the exchange, so that the page can learn of it
  // only from the news of the player's purse.
  outside.world.act(player.record, turn => pay(turn, `-1,${owned(-1)}`));
  await player.wait(300);
  expect(price()).toContain(GlobalConst.DEEP_RED);
});

test('the forge leads to an exchange, which takes the chosen hero and says what goes with him, also after a lost connection', async () => {
  const player = await play({ account: 'veteran' });
  // Starts at the forge instead of the events, since its own link to the caravan is part of what
  // is tested.
  await player.open(PageUIType.smelt);
  await player.taps('Caravan');
  await player.until(() => player.find('Send off'), 'the exchange');
  const [heroes, beads] = [GodDataCtrl.Instance.GodNnum, owned(BEAD)];
  const row = player.find('A hero for the caravan')!.parent as Component;
  // Neither the empty place nor the hero in the list has a text to tap, so both get names: the
  // first opens the list, the second is picked from it.
  (row.child('n2') as List).rowOf(0)!.name = 'wanted';
  await player.taps('wanted');
  (player.find('godList') as List).rowOf(0)!.name = 'offered';
  // He stands in a troop, which is asked about first.
  await player.taps('offered', lang('sure'), lang('sure'));
  // The choice is made before the line breaks and used after it is back. The page must keep it, as
  // nothing here chooses the hero again.
  player.loseConnection();
  await player.wait(6000);
  // An affix whose row is marked with q_is_confirm, so that the question before the exchange has a
  // weapon's attribute to name.
  const affixId = q_affix.values().find(row => row.q_is_confirm === 1)!.q_id;
  const attrs = [new AffixAttribute({ type: 2, value: 500 })];
  // All heroes get the stars and the weapon, because the chosen one was picked by his place in the
  // list and isn't known here.
  for (const god of GodDataCtrl.Instance.GodPicInfos)
    Object.assign(god, { starCnt: 5, magicweapon: new MagicweaponBean({ affixId, attrs }) });
  await player.taps('Send off');
  // The question must name both things that are lost with the hero: his five stars, and the
  // attribute with its value.
  expect(player.text()).toMatch(/• \S+ 5★<br\/>• the weapon’s attributes “\S+ 500”/);
  await player.taps(lang('sure'));
  expect([GodDataCtrl.Instance.GodNnum, owned(BEAD)]).toEqual([heroes - 1, beads + 2]);
});

test('a hero whom an exchange takes while the next is being chosen is no longer offered', async () => {
  const player = await inHub('Offers', 'Caravan');
  const before = GodDataCtrl.Instance.GodNnum;
  const row = player.find('A hero for the caravan')!.parent as Component;
  (row.child('n2') as List).rowOf(0)!.name = 'wanted';
  // Names the first row again each time, as the list is opened anew. A hero may bring one question
  // or several, for instance about his troop, so it confirms until none is left.
  const offerFirst = async () => {
    (player.find('godList') as List).rowOf(0)!.name = 'offered';
    await player.taps('offered');
    while (player.find(lang('sure'))) await player.taps(lang('sure'));
  };
  await player.taps('wanted');
  await offerFirst();
  // Slows the answer to the exchange, so that the list for the next one opens while the client
  // still has the hero who is being taken.
  outside.delay = 20;
  await player.taps('Send off', 'wanted');
  outside.delay = 1;
  // From here on the client knows that he is gone, while the list that showed him may still be
  // open.
  await player.until(() => GodDataCtrl.Instance.GodNnum < before, 'the exchange');
  await player.wait(1500);
  closeDialogByType(DialogWindowType.GetGiftTip);
  await player.wait(500);
  // Picks the first row again. Had the list kept the hero who has left, he would be offered once
  // more.
  await offerFirst();
  await player.taps('Send off');
  // Two heroes fewer than at the start: the second exchange went through, which it could only with
  // a hero whom the player still has.
  await player.until(() => GodDataCtrl.Instance.GodNnum === before - 2, 'the next exchange');
});

// The last column is what must be found after the tap: a text for the stalls, the name of a
// control for the forge. `find` takes either.
test.each([
  [2911, 'To the stalls', 'Travelling traders have come to town.'],
  [2912, 'To the forge', 'oneKeyCompose'],
])('the poster %i leads on', async (id, button, there) => {
  const player = await inHub();
  link_Click(`activity_${id}`);
  await player.taps(button);
  await player.until(() => player.find(there), there);
});

test('a poster has its button among the benefits, too', async () => {
  const player = await play({ account: 'veteran' });
  const poster = services.data.ActivityNode.getActTopInfo(2906n);
  // A copy, so that the client's own entry stays as it is until the server's message arrives. The
  // new panel, 1880, is the one that the link below names, followed by the activity's id.
  const moved = Object.assign(new ActivityInfo(), poster, { belongPanel: '1880' });
  outside.world.tell(player.record, new ResActivitiesInfoMsg({ activities: [moved] }));
  await player.wait(300);
  link_Click('Panel_128_1880_1_2906');
  await player.taps('Claim');
  await player.see('Lanterns to light tonight: 0');
});

test('a link to a benefit that has ended leads to the others, and not to an empty page', async () => {
  const player = await play({ account: 'veteranWithAnOldLink' });
  // No activity has the id 9999. The hub must then fall back on another benefit, which is known by
  // its hours.
  link_Click('Panel_128_1880_1_9999');
  await player.see('From 00:00 to 11:00', 5000);
});

/**
 * Only the id of the way matters here, so the rest of the row is left out and the type is forced.
 */
const activities = { q_id: ItemGetWayProtoManager.ACTIVITY_GET_WAY_ID } as GetWay;
test.each([
  ['link to a benefit', 'Breakfast at the inn', () => link_Click('Panel_128_1880')],
  ['link to an activity', 'Breakfast at the inn', () => link_Click('activity_2904')],
  ['way to an item', 'Fair stalls', () => openItemGetWay([BEAD], activities)],
])('right after the login a %s waits until the server has told of activities', async (_, goal, go) => {
  // Must be set before the login, because the login itself brings the list of activities. The
  // filter holds back that one message and lets the others through.
  outside.isLate = id => id === ResActivitiesInfoMsg.id;
  const player = await play({ account: 'veteranWithAnEarlyLink' });
  go();
  await player.wait(2000);
  // Two seconds later there may be neither a page nor a refusal: the client can't yet know whether
  // the activity runs.
  expect(player.text()).not.toMatch(/From 00:00|not running/);
  // Hands over the list that was held back. The link or way chosen before must now lead to its
  // goal without another tap.
  outside.release();
  await player.see(goal, 5000);
});

test('a pack is paid for and delivered, counts for VIP, and the next can be bought at once', async () => {
  const player = await inHub('Offers', 'Weekly packs');
  const before = owned(BEAD);
  const { vipLv } = services.data.CharactorInfo;
  // Stands in for the shop: the order goes straight to the server, which then delivers as after a
  // payment.
  vi.spyOn(SDKOperate, 'pay').mockImplementation(qid =>
    MsgDispatcher.Instance.sendNetData(new ReqRechargeMsg({ qid })),
  );
  await player.taps('$4.99');
  await player.until(() => owned(BEAD) === before + 5, 'the pack');
  expect(services.data.CharactorInfo.vipLv).toBe(vipLv + 1);
  await player.wait(500);
  // The price is back on the button, so the pack doesn't go on waiting for a purchase that is
  // done.
  expect(player.text()).toContain('$4.99');
});

test('a question closes with a purchase, and its thanks stay until the player has read them', async () => {
  const player = await play({ account: 'veteran' });
  // Switched on for this test, and removed afterwards even if it fails.
  cfg.enableRechargeTips = 1;
  onTestFinished(() => void delete cfg.enableRechargeTips);
  alert('Sure?', () => {});
  await player.until(() => player.text().includes('Sure?'), 'the question');
  // A browser hands messages over between two frames.
  orders.deliver(new ResRechargeSuccessMsg({ qid: 1 }));
  // Long enough to show that the thanks don't leave by themselves. They name the price, while the
  // question that was open before must be gone.
  await player.wait(3000);
  expect(player.text()).toContain('$0.99');
  expect(player.text()).not.toContain('Sure?');
});

test('the wait of a pack goes with it when the packs change places', async () => {
  const player = await inHub('Offers', 'Weekly packs');
  const node = services.data.ActivityNode;
  const { activityId, missions } = node.GetCurActivieInfo()!;
  // The payment is never answered, so the pack stays in its waiting state and counts down from
  // about ten seconds.
  vi.spyOn(SDKOperate, 'pay').mockImplementation(() => {});
  await player.taps('$4.99');
  await player.see('00:09');
  // Swaps the first two packs in the client's own list; the event then has the page drawn in the
  // new order.
  [missions[0], missions[1]] = [missions[1], missions[0]];
  MsgDispatcher.Instance.sendEvent(Message.NewActivity_Refresh, activityId, true);
  await player.wait(2000);
  // The texts of the screen are parted by ' | '. Looking behind and ahead leaves these signs
  // unused, so that two neighbours can both match. The countdown must now stand first and 'Free'
  // second; a wait kept by place would show them the other way round.
  expect(player.text().match(/(?<=\| )(00:0\d|Free)(?= \|)/g)).toEqual([
    expect.stringMatching(/^00:0/),
    'Free',
  ]);
});

test('a mission that has lost its button shows it no more', async () => {
  const player = await inHub();
  await player.see('Not yet');
  const { activityId, missions } = services.data.ActivityNode.GetCurActivieInfo()!;
  // Gives one more than the number of buttons, as two of them cut the text into three pieces. That
  // doesn't matter, since only the difference is compared.
  const buttons = () => player.text().split('Not yet').length;
  const before = buttons();
  const due = missions.at(-1)!;
  // Takes just the claiming control from the last mission. Its row stays, so a button left over
  // from the last drawing would be seen.
  due.widgets = due.widgets.filter(({ ctrlIndex }) => ctrlIndex !== CLAIM);
  MsgDispatcher.Instance.sendEvent(Message.NewActivity_Refresh, activityId, true);
  await player.wait(1000);
  // Exactly one fewer: the other missions must keep theirs.
  expect(buttons()).toBe(before - 1);
});

test('the capsule machine shows its prize also to a player who leaves', async () => {
  const player = await inHub();
  link_Click('activity_2941');
  await player.taps('↻');
  expect(player.text()).toContain('Turns left: 2');
  // Leaves for another activity right after the turn, before the prize has been shown. The window
  // must come all the same.
  link_Click('activity_2901');
  await player.until(() => services.uiSystem.getOpeningDialogs().length, 'the prize');
});

test('a game that fills its page still does when the phone is turned, and leaves no room below it', async () => {
  // Registered before anything else, so that later tests get the usual size back even if the login
  // fails.
  onTestFinished(() => gameScreen.setScreenSize(720, 1280));
  const player = await inHub('Games', 'Hero reels');
  // The list below the game is what would take up free room, so a height of 0 means that the game
  // fills the page.
  const roomBelow = () => player.find('bodyList')!.height;
  expect(roomBelow()).toBe(0);
  gameScreen.setScreenSize(1080, 2340);
  // Asked without a wait: the page must have its new layout as soon as the size is set.
  expect(roomBelow()).toBe(0);
});

test('what the server wants the player to see comes when his fight is over', async () => {
  const player = await play({ account: 'veteranInAFight' });
  await player.open(PageUIType.extraRank);
  await player.taps('Find a match', 'Go on', 'fight');
  await player.until(() => GameCenter.tempFight, 'the fight');
  const node = services.data.ActivityNode;
  // Handed straight to the client while the fight is running, as if the server had sent it just
  // then.
  node.messageHandler(new NotifyOpenOActivityPanelMsg({ activityId: 2922n }));
  // The fight is played to its end, hence the long limit.
  await player.until(() => player.find('OK'), 'the result', 200_000);
  // Nothing may have opened behind the result yet; the activity comes only once the player has
  // closed it.
  expect(node.CurActivityID).toBeUndefined();
  await player.taps('OK');
  await player.until(() => node.CurActivityID === 2922n, 'the caravan');
  await player.wait(3000);
  // Still there after three seconds, so the return from the fight doesn't push the page away
  // again.
  expect(node.CurActivityID).toBe(2922n);

  // Nobody is refused what he hasn't asked for.
  await player.open(PageUIType.extraRank);
  // Now the function counts as closed. The loop tries one activity that exists and one, 77, that
  // the client doesn't know; neither may raise a tip.
  vi.spyOn(services.data.FuncOpenData, 'funcHasOpen').mockReturnValue(false);
  const tip = vi.spyOn(RiseTextTip.Instance, 'performDisplay');
  for (const activityId of [2922n, 77n]) node.messageHandler(new NotifyOpenOActivityPanelMsg({ activityId }));
  await player.wait(1000);
  expect(tip).not.toHaveBeenCalled();
  vi.restoreAllMocks();
});

test('a mission of an unknown kind, or with broken parameters, costs only itself', async () => {
  const player = await inHub();
  await player.see('Reach level 40');
  const detail = services.data.ActivityNode.GetActivityInfoByID(2901n)!;
  // The two faults are put into different missions: the first gets a kind that doesn't exist, the
  // second gets parameters that are no numbers.
  detail.missions[0].modelType = 2999;
  detail.missions[1].widgets = [1, 2, 3, 4].map(ctrlIndex => new WidgetInfo({ ctrlIndex, params: ['x,y'] }));
  // Sends the changed details through the same handler that takes the server's, so that they are
  // read as if they had just arrived.
  services.data.ActivityNode.messageHandler(new ResActivityDetailInfoMsg({ detail }));
  await player.wait(200);
  // The broken mission has vanished, while a later one is still drawn; an error that escaped would
  // have cost that one, too.
  expect([player.find('Reach level 10'), !!player.find('Reach level 40')]).toEqual([undefined, true]);
});

test.each([
  ['the page of events', 'panel_129', 2901n],
  ['the welfare hub', 'Panel_128_1880', 2904n],
  ['the limited draw', 'panel_7008', 3124n],
])(
  '%s: with an activity close the windows over it, also if it ends while the line is down',
  async (_, link, id) => {
    const player = await play({ account: 'veteranWhoComesLate' });
    const { ActivityNode: node } = services.data;
    // Opens the page by its link, lays a window over it and then lets the activity end in the
    // given way. The window must close, and the player must be told why.
    const ends = async (end: () => void) => {
      link_Click(link);
      await player.wait(1500);
      // Without the activity the page would have nothing to lose, and the rest would prove little.
      expect(node.getActTopInfo(id)).toBeDefined();
      openDialog(DialogWindowType.ActItemPreviewDlg, [[]], { isModal: true });
      await player.until(() => isOpen(DialogWindowType.ActItemPreviewDlg), 'the window');
      end();
      await player.until(() => !isOpen(DialogWindowType.ActItemPreviewDlg), 'the end');
      await player.see('This event is over.');
    };
    // The real handler, kept and bound before the spy takes its place; called through the node, it
    // would lead back into the spy without end.
    const handle = node.messageHandler.bind(node);
    const withoutIt = vi.spyOn(node, 'messageHandler').mockImplementation(message => {
      // After the new login the server tells of all that runs. Leaving this one out looks to the
      // client as if it had ended while the line was down.
      if (message instanceof ResActivitiesInfoMsg)
        message.activities = message.activities.filter(({ activityId }) => activityId !== id);
      handle(message);
      // News of any other may come before the rest of what the login tells.
      if (message instanceof ResActivitiesInfoMsg)
        orders.deliver(new ResMissionInfoChangeMsg({ activityId: 2901n }));
    });
    await ends(() => player.loseConnection());
    // Brings the real handler back and logs in once more, so that the activity is in the list
    // again for the second way to end, the server's own message.
    withoutIt.mockRestore();
    player.loseConnection();
    await player.wait(6000);
    await ends(() => outside.world.tell(player.record, new ResActivitiesClosedMsg({ activityIds: [id] })));
  },
);

test.each([
  ['the level track', 8010, 2981n, 'Become a patron'],
  ['the server target', 3003, 2971n, 'First steps'],
])('%s closes with its activity, though the next one of its type runs already', async (_, page, id, seen) => {
  const player = await play({ account: 'veteranWhoComesLate' });
  const node = services.data.ActivityNode;
  await player.press('Begin the server target');
  await player.until(() => node.getActTopInfo(id), 'the activity');
  link_Click(`panel_${page}`);
  await player.see(seen);
  // A copy of the running activity with another id, and so of the same type.
  const next = Object.assign(new ActivityInfo(), node.getActTopInfo(id), { activityId: 9999n });
  // Told before the first one closes, so that the page would have a successor to turn to. It must
  // close all the same, as it belongs to the activity with which it was opened.
  outside.world.tell(player.record, new ResActivitiesInfoMsg({ activities: [next] }));
  outside.world.tell(player.record, new ResActivitiesClosedMsg({ activityIds: [id] }));
  await player.until(() => !player.find(seen), 'the end');
});
