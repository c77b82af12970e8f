/*
 * Drives the whole main page with what a player's game would bring it, such as server messages,
 * clicks and passing time, and reads the outcome from the view. `givenPage` makes the player, puts
 * the page on the stage and hands back both, with `tell` for messages and `pass` for the clock.
 * Tables come from `given`; a few rows are set before each test, and a test may replace them
 * before or after the page is made. What the page sends to the rest of the interface lands in
 * `told`, which starts empty with each new page.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { given } from '../../../test/given';
import { givenPlayer } from '../../../test/givenPlayer';
import { centreOf } from '../../../test/hand';
import { GameConfig } from '../../core/gameConfig';
import { running } from '../../core/running';
import { ScreenConfig } from '../../core/screenConfig';
import { SDKOperate } from '../../core/shell/sdkOperate';
import { q_office } from '../../data/config/achieveProtoManager';
import { q_exped_target_reward, q_expedition_stage } from '../../data/config/campaignTables';
import { q_world_boss_zone } from '../../data/config/copies/wordBossProtoManager';
import {
  q_giftpack,
  q_online_ten,
  q_onlinedaily,
  q_onlinereward,
} from '../../data/config/giftPackProtoManager';
import { q_globalcfg } from '../../data/config/globalProto';
import type { GuideStep } from '../../data/config/guideTables';
import { q_lang } from '../../data/config/langProtoMgr';
import { q_funcopen } from '../../data/config/qFuncopenProtoManger';
import { cfg } from '../../framework/cfg';
import { DialogWindowType } from '../../framework/dialogTypes';
import { services } from '../../framework/services';
import { UIMsgType } from '../../framework/uiMsgType';
import { GameCtx } from '../../framework/utils/gameCtx';
import { GameUtils } from '../../framework/utils/gameUtils';
import { LocalStorge } from '../../framework/utils/localStorge';
import { Component } from '../../platform/kit/component';
import { GREY, stage } from '../../platform/node';
import { report } from '../../platform/report';
import { ResOnlineLoopInfoMsg, ResOnlineRewardInfoMsg, ResOnlineTenInfoMsg } from '../../protocol/benefits';
import { ChatInfoBean } from '../../protocol/chat';
import {
  ResExpedGetStageIdMsg,
  ResExpedStageIdChangeMsg,
  ResExpedTargetInfosMsg,
} from '../../protocol/expedition';
import { FuncOpenInfo, ResFuncOpenInfoMsg } from '../../protocol/functionOpen';
import {
  GiftPackDetailed,
  ResGiftPackUpdateRemainingDataMsg,
  ResNewAvailableGiftPackMsg,
} from '../../protocol/giftPack';
import { ResInnerActivitiesInfoMsg } from '../../protocol/innerActivities';
import { ResBlackActivateMsg, ResBlackAdMsg } from '../../protocol/luckyDraw';
import { ResPlayerVipInfoMsg } from '../../protocol/player';
import { ResRedPointInfoMsg } from '../../protocol/redPoint';
import { RedPointInfo } from '../../protocol/roleRecords';
import { ResShareInfoMsg } from '../../protocol/share';
import { ResBossReviveWorldBossMsg } from '../../protocol/worldBoss';
import { Composite, createCommand } from '../framework/composite';
import { getDialogWindowVO } from '../framework/descriptors';
import { registerTabPage, tabPages } from '../framework/registry';
import { TriggerType } from './guide/guideProto';
import { holdScreen } from './guide/holdScreen';
import type { LittleIconView, MainIconView, PlatformIconView, PromptIconView } from './mainView';
import { PageMainCmd } from './pageMainCmd';

/**
 * One entry for each message: its code first, then a type or a dialog. Some tests empty it as they
 * read, so that they see just what is new.
 */
let told: unknown[][] = [];

/** The main page of a player for whom these functions are open. */
function givenPage(open: readonly number[], record = {}) {
  const player = givenPlayer({ level: 30, ...record });
  told = [];
  services.sendUIMsg = (...message) => told.push(message);
  // The page reaches for these when its mode or its music changes; here they do nothing.
  Object.assign(running.process, { changeState() {}, musicSystem: { playMapMusic() {} } });
  player.tell(
    new ResFuncOpenInfoMsg({
      FuncOpenInfo: open.map(nFuncId => new FuncOpenInfo({ nFuncId, nState: 1 })),
    }),
  );
  const page = createCommand(PageMainCmd);
  stage.add(page.View!);
  // Some of the page's drawing waits for a later tick, so the tests begin after it.
  player.pass(100);
  return { ...player, page, ui: page.View! };
}

beforeEach(() => {
  // The page of the test before would otherwise stay on the stage beside the new one.
  stage.removeChildren();
  // Level 40 is beyond the player of `givenPage`, who has level 30 unless a test says otherwise.
  given(q_funcopen, [{ q_id: 137, q_title: 'Hero book', q_needlv: 40 }]);
  // In 800 and 802 the ids of the city's right and left lists stand after the `|`. The 128 at the
  // end of 800 is there twice.
  given(q_lang, [
    { q_id: '800', q_text: '0|117,127,901,128,128' },
    { q_id: '802', q_text: '1|137,1807' },
    { q_id: '102089', q_text: '0,World,a;2,Guild,b;2,Guild,2;3,Friends,3|0' },
  ]);
});

test('each mode shows its own parts, and only the city’s has the city behind it', () => {
  const { page, ui } = givenPage([]);
  // Emptying `told` at each call leaves the messages since the last one. Those of type 45 carry 2
  // for mode 0 and 3 for the modes 1 and 2.
  const shown = () => [
    ui.m_top.visible,
    ui.m_bossButton.visible,
    ui.m_right.visible,
    told
      .splice(0)
      .filter(([, type]) => type === 45)
      .map(([code]) => code),
  ];
  expect(shown()).toEqual([true, false, true, [2]]);
  page.m_Type = 1;
  expect(shown()).toEqual([true, true, true, [3]]);
  page.m_Type = 2;
  expect(shown()).toEqual([false, false, false, [3]]);
  // The mode is the same as before, so no further message may go out.
  page.m_Type = 2;
  expect(shown()).toEqual([false, false, false, []]);
});

test('lists show what is open, once; the first payment stands for the other ways to pay', () => {
  const { ui } = givenPage([117, 127, 901, 128, 1807]);
  const names = (list: { children: readonly object[] }) => list.children.length;
  // Of the functions in 800 four are open, but two icons show: one for the ways to pay and one for
  // 128, in spite of its two places in the text.
  expect(names(ui.m_right.m_rightButton)).toBe(2);
  // This list shows closed functions, too, but not what the platform has switched off.
  const [book, ...others] = ui.m_leftButtons.m_LeftButton.children as MainIconView[];
  // Function 137 isn't open, so its icon comes with a lock. Function 1807 is open and yet missing,
  // which leaves nothing in `others`.
  expect([others.length, book.m_suo.visible, book.m_ButtonName.text]).toEqual([0, true, 'Hero book']);
  // A tap on a locked icon explains when it opens, instead of following a link.
  book.emit('click', {} as never);
  expect(told.at(-1)).toMatchObject([UIMsgType.openDialog, { type: DialogWindowType.FuncOpenTip }]);
});

test('the left column’s arrow points the right way, whatever changes while it folds', () => {
  const { page, ui, pass } = givenPage([137]);
  page.closeLeftList();
  // Draws the lists again while the fold is still under way; the arrow must end at 180 all the
  // same.
  page.onFuncOpenChange();
  pass(500);
  expect(ui.m_leftButtons.m_arrow.rotation).toBe(180);
});

test('a tap on the left column’s arrow folds it, the next unfolds it', () => {
  given(q_lang, [{ q_id: '802', q_text: '1|206,137' }]);
  const { page, ui, pass } = givenPage([206, 137]);
  const column = ui.m_leftButtons;
  const tapArrow = () => {
    const { x, y } = column.m_arrow.localToStage(20, 20);
    // Goes through the stage instead of straight to the arrow. If something lay over the arrow, it
    // would catch the tap and the column would keep its height.
    stage.hit(x, y)?.emit('click', {} as never);
    pass(500);
    return column.height;
  };
  const { height } = column;
  expect(tapArrow()).toBeLessThan(height);
  expect(tapArrow()).toBe(height);

  // It is open for the next player.
  tapArrow();
  // Taking the view off the stage and putting it back is how these tests let one player go and the
  // next come in.
  page.View!.removeSelf();
  stage.add(page.View!);
  pass(500);
  expect(column.height).toBe(height);
});

test('a step of the tutorial hides the pay button and the right column, unless it may point at them', () => {
  const { ui } = givenPage([127, 128]);
  const shownIn = (step?: Partial<GuideStep>) => {
    // Without a step the screen is let go again, and the last line expects both parts back.
    holdScreen(step as GuideStep);
    return [ui.m_top.m_vip.visible, ui.m_right.m_rightButton.visible];
  };
  expect(shownIn({ q_target: 'footerGroup/icon2' })).toEqual([false, false]);
  // This target lies in the right column, so hiding the column would leave the step with nothing
  // to point at.
  expect(shownIn({ q_target: 'rightButton#0' })).toEqual([true, true]);
  expect(shownIn({ q_triggerType: TriggerType.screen })).toEqual([false, false]);
  expect(shownIn()).toEqual([true, true]);
});

test('the seven-day button shows while one of these activities is open, and has its red point', () => {
  expect(givenPage([]).ui.m_top.m_serverTask.visible).toBe(false);
  const { ui, data, tell, pass } = givenPage([3004, 3008]);
  // The open functions alone don't bring the button; one of its activities has to run as well.
  tell(new ResInnerActivitiesInfoMsg({ activityIds: [1] }));
  pass(1000);
  expect([ui.m_top.m_serverTask.visible, data.RPData.hasRP(3008)]).toEqual([true, false]);
  tell(new ResRedPointInfoMsg({ redPoint: new RedPointInfo({ funcId: 3004, num: 1 }) }));
  pass(1000);
  // The server told of 3004, but 3008 has to answer for it too, because the button stands for
  // several functions.
  expect([ui.m_top.m_serverTask.m_RedPoint.visible, data.RPData.hasRP(3008)]).toEqual([true, true]);
});

test('who comes into the game finds no red point of whoever played before', () => {
  const { page, ui, data, pass } = givenPage([198]);
  const mark = ui.m_top.m_moneyCom.m_CoinRP;
  data.RPData.clientSetRP(198, 1);
  pass(1000);
  expect(mark.visible).toBe(true);
  page.View!.removeSelf();
  // Cleared while the page is off the stage, where nothing draws it. No time passes before the
  // check, so the page has to read the points anew as it comes back.
  data.RPData.clientSetRP(198, 0);
  stage.add(page.View!);
  expect(mark.visible).toBe(false);
});

test('a function’s red point follows the server, and leaves with its icon', () => {
  const { ui, tell, pass } = givenPage([128]);
  const [icon] = ui.m_right.m_rightButton.children as MainIconView[];
  const count = (funcId: number, num: number) => {
    tell(new ResRedPointInfoMsg({ redPoint: new RedPointInfo({ funcId, num }) }));
    pass(1000);
    return icon.m_RedPoint.visible;
  };
  // Function 901 has no icon here, and its count must not light the one of 128.
  expect([count(128, 2), count(128, 0), count(901, 1)]).toEqual([true, false, false]);
});

test('an icon that stands in the other list on the road keeps its red point', () => {
  // Both texts name 128, so two lists may hold an icon for it. In mode 1 the right column draws
  // from 801, and its icon must get the point.
  given(q_lang, [
    { q_id: '801', q_text: '0|128' },
    { q_id: '802', q_text: '0|128' },
  ]);
  const { page, ui, tell, pass } = givenPage([128]);
  page.m_Type = 1;
  tell(new ResRedPointInfoMsg({ redPoint: new RedPointInfo({ funcId: 128, num: 1 }) }));
  pass(1000);
  expect((ui.m_right.m_rightButton.children[0] as MainIconView).m_RedPoint.visible).toBe(true);
});

test('an offer shines until the player has looked at it, the pass reward as long as it waits', () => {
  given(q_funcopen, [{ q_id: 3002, q_title: 'Goals' }]);
  given(q_lang, [
    { q_id: '801', q_text: '1|206' },
    { q_id: '802', q_text: '1|206,3002' },
  ]);
  // With 0 the player hasn't looked at the offer yet.
  LocalStorge.VipRewardIconClicked = 0;
  const { page, ui, tell, pass } = givenPage([206, 3002, 4002]);
  const [vip, goals] = ui.m_leftButtons.m_LeftButton.children as MainIconView[];
  expect([vip.m_eff.visible, goals.m_eff.visible, goals.m_ButtonName.text]).toEqual([true, false, 'Goals']);
  vip.emit('click', {} as never);
  expect(vip.m_eff.visible).toBe(false);

  // Set back, so that the icon in the other list has to begin shining and stop by its own tap.
  LocalStorge.VipRewardIconClicked = 0;
  page.m_Type = 1;
  const [onTheRoad] = ui.m_right.m_rightButton.children as MainIconView[];
  expect(onTheRoad.m_eff.visible).toBe(true);
  onTheRoad.emit('click', {} as never);
  expect(onTheRoad.m_eff.visible).toBe(false);

  const reward = ui.m_right.m_expedRewardIcon;
  // The pass reward tells of its count by shining alone; its red point stays hidden with 1 as with
  // 0.
  for (const num of [1, 0]) {
    tell(new ResRedPointInfoMsg({ redPoint: new RedPointInfo({ funcId: 4002, num }) }));
    pass(1000);
    expect([reward.m_eff.visible, reward.m_RedPoint.visible]).toEqual([num > 0, false]);
  }
});

test('each stage that is won brings the next pass reward nearer, and the next office', () => {
  const stages = [10001, 10002, 10003];
  given(
    q_expedition_stage,
    stages.map(q_stageId => ({ q_stageId })),
  );
  // The reward needs stage 10003. After 10001 two stages remain, after 10002 one, and after 10003
  // it can be taken. The office counts upwards over the same three stages: 1/3, 2/3, 3/3.
  given(q_exped_target_reward, [{ q_id: 1, q_type: 1, q_need: 10003 }]);
  given(q_office, [{ q_id: 1, q_stage: 10003 }]);
  given(q_lang, [
    { q_id: '2004', q_text: '{0} to go' },
    { q_id: '3101', q_text: 'Take it' },
  ]);
  const { page, ui, tell } = givenPage([4002]);
  page.m_Type = 1;
  tell(new ResExpedGetStageIdMsg());
  const text = () => ui.m_right.m_expedRewardIcon.m_desc.text;
  // The stage is known by now but the targets aren't, so the icon may not promise a number yet.
  expect(text()).toBe('');
  tell(new ResExpedTargetInfosMsg());
  const shown = stages.map(doneStageId => {
    tell(new ResExpedStageIdChangeMsg({ doneStageId }));
    return [text(), ui.m_officeCom.m_n3.text];
  });
  expect(shown).toEqual([
    ['2 to go', '1/3'],
    ['1 to go', '2/3'],
    [expect.stringContaining('Take it'), '3/3'],
  ]);
});

test('the boss is called by a golden button as long as there is one to fight now', () => {
  const { page, ui, tell } = givenPage([]);
  page.m_Type = 1;
  // A stage whose boss can be fought, the same stage with 60 still to wait, and no stage at all.
  // The button is golden for the first and grey for the other two.
  const news = [{ nStageId: 10001 }, { nStageId: 10001, nLeftTime: 60 }, { nStageId: -1 }];
  const isGrey = news.map(stageNow => {
    tell(new ResExpedGetStageIdMsg(stageNow));
    return ui.m_bossButton.saturation === GREY;
  });
  expect(isGrey).toEqual([false, true, true]);
});

test('a hand that pointed at the boss for one player doesn’t greet the next', () => {
  const { page, ui } = givenPage([]);
  page.changeBossGuideActivity(true);
  page.changeBoxGuideActivity(true);
  const hands = () => [ui.m_bossButton.m_hint.visible, ui.m_rewardBox.m_hint.visible];
  expect(hands()).toEqual([true, true]);
  ui.removeSelf();
  stage.add(ui);
  page.m_Type = 1;
  // Without an argument the page decides for itself, and must not fall back on the hand that was
  // shown for the player before.
  page.changeBoxGuideActivity();
  expect(hands()).toEqual([false, false]);
});

test('the icon of the timed packs shines again with each new pack, and gives its time to no other', () => {
  given(q_lang, [{ q_id: '802', q_text: '1|601' }]);
  given(q_giftpack, [{ q_id: 5, q_trigger_type: 'Level' }]);
  const { page, ui, tell, pass } = givenPage([601]);
  const [icon] = ui.m_leftButtons.m_LeftButton.children as MainIconView[];
  // The tap puts out the shine, so that it can be seen to return with the new pack.
  icon.emit('click', {} as never);
  expect(icon.m_eff.visible).toBe(false);
  // 60 seconds remain, which the icon shows as 01:00.
  const pack = new GiftPackDetailed({ giftPackId: 5, isFirst: 1, remainingTime: 60, remainingCnt: 1 });
  tell(new ResNewAvailableGiftPackMsg({ giftPacks: [pack] }));
  expect([icon.m_eff.visible, icon.m_cdTime.text]).toEqual([true, '01:00']);
  // Sends the pack again with 50 seconds left and a new stock. With nothing in stock the icon
  // shows 00:00 in spite of the time, and with one it shows 00:50.
  const restock = (remainingCnt: number) => {
    pass(1000);
    const news = new GiftPackDetailed({ giftPackId: 5, remainingTime: 50, remainingCnt });
    tell(new ResGiftPackUpdateRemainingDataMsg({ giftPacks: [news] }));
    return icon.m_cdTime.text;
  };
  expect([restock(0), restock(1)], 'sold out, and there again').toEqual(['00:00', '00:50']);
  given(q_lang, [{ q_id: '802', q_text: '1|3002' }]);
  // The list uses the same icon again, now for 3002, which has no time to show. The text of the
  // packs must not stay behind.
  page.onFuncOpenChange();
  expect([icon.m_cdTime.visible, icon.m_cdTime.text]).toEqual([true, '']);
});

test('the rewards for being online promise nothing before the server has told of them', () => {
  given(q_onlinereward, [{ q_id: 1, q_time: 60, q_reward: '-1,5' }]);
  given(q_onlinedaily, [{ q_id: 1, q_week: 1, q_time: 60, q_reward: '-1,5' }]);
  given(q_online_ten, [{ q_id: 1, q_time: 600, q_max_count: 10, q_reward_n: '-1,5' }]);
  given(q_lang, [
    { q_id: '802', q_text: '1|2001,2004,2005' },
    { q_id: '132', q_text: 'Claim' },
  ]);
  const { page, ui, tell, pass } = givenPage([2001, 2004, 2005]);
  const icons = ui.m_leftButtons.m_LeftButton.children as MainIconView[];
  const shown = () => icons.map(icon => [icon.m_eff.visible, icon.m_cdTime.text]);
  // The tables are there and the functions are open, but without the server's word nothing may
  // shine or count.
  expect(shown()).toEqual(icons.map(() => [false, '']));
  // 60,000 milliseconds online meet the 60 seconds of the first table, so that reward can be
  // claimed at once.
  tell(new ResOnlineRewardInfoMsg({ loginTime: BigInt(GameUtils.ServerTime), timeLength: 60_000n }));
  // 300 of 600 seconds are done, so 05:00 remains. After another 1.1 seconds the text begins with
  // 04:5.
  tell(new ResOnlineTenInfoMsg({ countSec: 300 }));
  tell(new ResOnlineLoopInfoMsg({ week: 1, time: 60 }));
  pass(1100);
  expect(shown()).toEqual([
    [true, 'Claim'],
    [false, expect.stringMatching(/^04:5/)],
    [true, 'Claim'],
  ]);

  // A week without rewards promises none of another function.
  tell(new ResOnlineLoopInfoMsg({ week: 2 }));
  // The list shrinks to 2005, whose icon takes the place where 2001 stood. The table has no row
  // for week 2, so the number of items must be empty and not the one of 2001.
  given(q_lang, [{ q_id: '802', q_text: '1|2005' }]);
  page.onFuncOpenChange();
  expect(icons[0].m_item.m_item_num.text).toBe('');
});

test('the arrow of the folded column tells that a reward for being online can be taken', () => {
  given(q_onlinereward, [{ q_id: 1, q_time: 60, q_reward: '-1,5' }]);
  given(q_lang, [{ q_id: '802', q_text: '1|137,2001' }]);
  const { page, ui, tell, pass } = givenPage([2001]);
  page.closeLeftList();
  // Five seconds short of the 60 that the reward asks for. Two seconds later it still can't be
  // taken; six more make 63 and the arrow gets its point.
  tell(new ResOnlineRewardInfoMsg({ loginTime: BigInt(GameUtils.ServerTime), timeLength: 55_000n }));
  const waits = (ms: number) => {
    pass(ms);
    return ui.m_leftButtons.m_redPoint.visible;
  };
  expect([waits(2000), waits(6000)]).toEqual([false, true]);
});

test('the offer for a first payment stops shining everywhere once the player has looked at it anywhere', () => {
  const { page, ui } = givenPage([117, 127]);
  const inList = ui.m_right.m_rightButton.children[0] as MainIconView;
  const inHeader = ui.m_top.m_vip;
  const shining = () => [inList, inHeader].map(button => button.m_effectNode.visible);
  // Both buttons offer the same payment. The tap goes to one of them in turn, and each time both
  // have to stop.
  for (const button of [inList, inHeader]) {
    // Brings the shine back for the second round, where the first tap has already put it out.
    LocalStorge.isOpenFirstPay = '0';
    page.onFuncOpenChange();
    expect(shining()).toEqual([true, true]);
    button.emit('click', {} as never);
    expect(shining()).toEqual([false, false]);
  }
});

const hour = 3_600_000;
// The places are the heights of the pay button, the seven-day button and the right column.
// Whatever is shown above moves the rest down by 104: the seven-day button goes from 137 to 241
// and to 345, the column from 134 to 238 and to 342.
test.each([
  ['nothing to sell', [], 0, [137, 137, 134]],
  ['payment', [127], 0, [137, 241, 238]],
  ['a black card', [127], hour, [241, 345, 342]],
  ['a black card that has ended', [127], -hour, [137, 241, 238]],
] as const)('the buttons below the money make room for each other: %s', (_, open, cardTime, places) => {
  const { page, ui, data, pass } = givenPage(open);
  const blackAdRemainTime = BigInt(GameUtils.ServerTime + cardTime);
  Object.assign(data.CharactorInfo, { blackCardNo: cardTime ? 7n : 0n, blackId: 6, blackAdRemainTime });
  page.performDisplay();
  pass(100);
  const ys = () => [ui.m_top.m_vip.y, ui.m_top.m_serverTask.y, ui.m_right.y];
  expect(ys()).toEqual(places);
  if (cardTime > 0) {
    // Once the hour of the card is over, the places must be those of a player who can pay but has
    // no card.
    pass(hour + 1000, 60_000);
    expect(ys()).toEqual([137, 241, 238]);
  }
  // Back from a fight the column is in its place at once: nothing jumps.
  page.m_Type = 2;
  page.m_Type = 1;
  // Read without letting time pass. A column that glides to its place would still be on its way.
  expect(ui.m_right.y).toBe(260);
});

test('the black card’s button comes with its offer, and goes with the last card', () => {
  const { ui, tell } = givenPage([127]);
  const isShown = () => ui.m_top.m_black_card.visible;
  tell(new ResBlackAdMsg({ cardNo: 7n }));
  expect(isShown()).toBe(true);
  // This message names no card, so none is left and the button has to go.
  tell(new ResBlackActivateMsg({ drawType: 8 }));
  expect(isShown()).toBe(false);
});

test('small icons tell what waits, and the ticker stands beside the chat’s', () => {
  const { page, ui, data, pass } = givenPage([131, 104, 145, 108]);
  const lines = (count: number) => ({ unRead: Array.from({ length: count }) });
  const unread = vi.spyOn(data.ChatNode, 'getChatData');
  vi.spyOn(data, 'getSociDataByType').mockReturnValue({ size: 120 } as never);
  const draw = (count: number) => {
    // Only channel 2 has unread lines, so a mark on the chat's icon comes from there.
    unread.mockImplementation(channel => lines(channel === 2 ? count : 0) as never);
    page.FreshLittleIcons();
    pass(50);
    const icons = ui.m_littleIcons.children as LittleIconView[];
    return icons.map(icon => [
      icon.m_type.selectedIndex,
      icon.m_n1.visible,
      icon.m_n2.visible && icon.m_n2.text,
    ]);
  };
  // The second icon belongs to the chat. 49 unread lines leave it without a mark, and 50 give it
  // one.
  expect(draw(49)[1]).toEqual([0, false, false]);
  // The 120 entries behind the third icon are cut to 99+, since the label ends at two digits.
  expect(draw(50)).toEqual([
    [5, false, false],
    [0, true, false],
    [2, true, '99+'],
    [1, false, false],
  ]);
  const { y, rules } = ui.m_littleIcons;
  // The line gap cancels out, which leaves y + 32: -54 + 68 + 18.
  expect(ui.m_dialogueTips.y).toBe(y - 54 + (68 + rules.lineGap) - rules.lineGap + 18);
});

test('a private line stays in the upper row until the next one comes', () => {
  const { ui, data, pass } = givenPage([]);
  const line = (condition: string, chattype = 0) =>
    Object.assign(new ChatInfoBean({ condition }), { chattype });
  // Lines of chat type 3 are the private ones, here P and Q.
  data.ChatNode.littleChatDates.push(line('A'), line('P', 3), line('B'), line('C'), line('Q', 3), line('D'));
  const { m_LittleText_1: upper, m_LittleText_2: lower } = ui.m_dialogueTips;
  const rows = [];
  for (let step = 0; step < 7; step++) {
    pass(2000);
    rows.push([upper, lower].map(({ m_n0 }) => (m_n0.visible ? m_n0.m_n2.text : '')).join('/'));
  }
  // A new line comes in below and pushes the last one up. P stays above while B and C pass below
  // it. When Q comes, P leaves, and Q rises with D.
  expect(rows).toEqual(['/A', 'A/P', 'P/B', 'P/C', '/Q', 'Q/D', 'Q/']);
  // Whoever taps there means the city behind.
  const { x, y } = centreOf(upper.m_n0);
  expect(ui.m_dialogueTips.hit(x, y)).toBeUndefined();
});

test('what waits for the player calls him, in the city only', () => {
  const { page, ui, data, pass } = givenPage([]);
  let packets = [{}, {}];
  // A getter, so that the page sees the list that is assigned further down.
  Object.defineProperty(data.GuildNode, 'canGetPkgs', { get: () => packets });
  vi.spyOn(data.BattleRoyaleNode.getData(), 'isShowEnter', 'get').mockReturnValue(true);
  vi.spyOn(data.BattleRoyaleNode.getData(), 'isCanCreateBaseStage', 'get').mockReturnValue(true);
  const counts = () => {
    pass(1000);
    return [ui.m_downs.numItems, ui.m_down_tops.numItems];
  };
  expect(counts()).toEqual([2, 0]);
  // The prompt for the guild counts its packets.
  expect((ui.m_downs.children[0] as PromptIconView).m_n2.text).toBe('2');
  // Measured as a distance, because both groups move with the screen's offset and have to keep
  // beside each other.
  const beside = () => ui.m_littleIcons.x - ui.m_downs.x;
  const before = beside();
  ScreenConfig.UIPosX = 140;
  page.onResize();
  // The configuration is shared by the tests, so the offset goes back before anything is checked.
  ScreenConfig.UIPosX = 0;
  expect(beside()).toBe(before);
  packets = [];
  // The packets are gone; the prompt of the battle royale remains.
  expect(counts()).toEqual([1, 0]);
  page.m_Type = 1;
  expect(counts()).toEqual([0, 0]);
});

test('who comes back hears once of bosses who are back, and of none beyond him', () => {
  given(
    q_world_boss_zone,
    [15, 20, 40].map((q_limit_lv, i) => ({ q_id: i + 1, q_limit_lv })),
  );
  const { tell, pass } = givenPage([]);
  // While the main page isn't shown the news has to wait.
  services.uiState = { ...services.uiState, isPageMainShow: false };
  for (const qid of [[1], [1, 2], [3]]) tell(new ResBossReviveWorldBossMsg({ qid }));
  services.uiState = { ...services.uiState, isPageMainShow: true };
  pass(5000);
  const opened = told.flatMap(([code, dialog]) => (code === UIMsgType.openDialog ? [dialog] : []));
  // Zone 1 was told of twice and stands here once, zone 3 is left out, and one dialog tells of the
  // rest.
  expect(opened).toMatchObject([{ type: DialogWindowType.ReviveBoss, args: [1, 2] }]);
});

test('a reward for sharing is told of while the server is asked again', () => {
  const { page, ui, tell, pass } = givenPage([1201], { level: 1 });
  GameConfig.IS_MINI_GAME = true;
  // The flag is global, and would change the page of each later test.
  onTestFinished(() => {
    GameConfig.IS_MINI_GAME = false;
  });
  page.refreshDowns();
  pass(100);
  const badge = () => (ui.m_downs.children[0] as PromptIconView).m_n1.visible;
  tell(new ResShareInfoMsg({ setTopState: 0 }));
  expect(badge()).toBe(true);
  // This asks the server again. Until it answers, the last known state has to stay, or the badge
  // would flicker.
  page.refreshDowns();
  pass(100);
  expect(badge()).toBe(true);
  // State 1 ends the badge, while 0 means that the reward still waits.
  tell(new ResShareInfoMsg({ setTopState: 1 }));
  expect(badge()).toBe(false);
});

test('the offer of the app has its red point as long as something waits behind it', () => {
  const { page, ui, tell, pass } = givenPage([1818]);
  cfg.downLoadIcon = '1';
  page.refreshDowns();
  const badge = (num: number) => {
    tell(new ResRedPointInfoMsg({ redPoint: new RedPointInfo({ funcId: 1818, num }) }));
    pass(2000);
    return (ui.m_down_tops.children[0] as PromptIconView).m_n1.visible;
  };
  // The icon itself is there in both cases; just its badge follows the count.
  expect([badge(1), badge(0)]).toEqual([true, false]);
});

/** A runtime that can film the screen. */
function givenCamera(film: object) {
  // The page is told that the runtime has whichever method it asks for, and reads the state of the
  // film from the given object.
  const runtime = [
    vi.spyOn(SDKOperate, 'hasSDKMethod').mockReturnValue(true),
    vi.spyOn(GameCtx, 'ttVideoInfo', 'get').mockReturnValue(film as never),
  ];
  // Otherwise later tests would find a camera, too.
  onTestFinished(() => {
    for (const answer of runtime) answer.mockRestore();
  });
}

test('in a fight the button that records the screen stands on the small icons, however many are left', () => {
  givenCamera({ recState: 0 });
  const { page, ui, pass } = givenPage([131, 104, 145, 108]);
  page.m_Type = 2;
  pass(100);
  // The lower edge of the button meets the upper edge of the icons, so its place has to follow the
  // height that the list has in this mode.
  expect(ui.m_record.y + ui.m_record.height).toBe(ui.m_littleIcons.y);
});

test('a film that ends after the fight is offered for sharing in the city, too', () => {
  // The page reads this same object as time passes, so a change of `recState` below is how the
  // film ends.
  const film = { recState: 1, duration: 60_000, videoPath: 'film' };
  givenCamera(film);
  const { page, pass } = givenPage([]);
  page.m_Type = 2;
  pass(2000);
  // The fight is left while the film still runs, so the city has to go on watching it.
  page.m_Type = 0;
  film.recState = 0;
  pass(2000);
  expect(told.at(-1)).toMatchObject([UIMsgType.openDialog, { type: DialogWindowType.AlertDialog }]);
});

test('the chat gives back the window that it has covered, once', async () => {
  registerTabPage('ChatCmd', async () => FakeChat);
  const { page, pass } = givenPage([]);
  page.showChatPanel({ show: true, closeOpenDialogVo: getDialogWindowVO(DialogWindowType.Daily) });
  // The chat's page is loaded asynchronously, so the test waits until it counts as shown.
  await expect.poll(() => page.View && GameUtils.ChatShow).toBe(true);
  const reopened = () =>
    told
      .splice(0)
      .filter(([code]) => code === UIMsgType.openDialog)
      .map(([, vo]) => (vo as { type: number }).type);
  // A request without `show` hides the chat, and that is when the covered window opens again.
  page.showChatPanel({});
  expect(reopened()).toEqual([DialogWindowType.Daily]);
  page.showChatPanel(false);
  pass(50);
  // The window was given back once already, so hiding a second time opens nothing.
  expect([reopened(), GameUtils.ChatShow]).toEqual([[], false]);

  page.showChatPanel({ show: true, closeOpenDialogVo: getDialogWindowVO(DialogWindowType.Daily) });
  // Here the page goes before the chat is closed, and the window that was to come back must be
  // forgotten.
  page.View!.removeSelf();
  page.showChatPanel(false);
  // The player has gone, and his window with him.
  expect(reopened()).toEqual([]);
});

test('a chat that cannot be loaded gives back its icon', async () => {
  // Fails the first load only; later ones go their usual way.
  vi.spyOn(tabPages, 'load').mockRejectedValueOnce(new Error('given up'));
  const { page, ui, pass } = givenPage([104]);
  // The failure is reported, which the test expects and keeps quiet.
  report.error = () => {};
  page.showChatPanel(true);
  pass(50);
  // The icon leaves as soon as the chat is asked for, before it is known whether it can be loaded.
  expect(ui.m_littleIcons.numItems).toBe(0);
  await expect.poll(() => GameUtils.ChatShow).toBe(false);
  pass(50);
  expect(ui.m_littleIcons.numItems).toBe(1);
});

test('the button that the runtime draws goes with the page', () => {
  const calls: string[] = [];
  vi.spyOn(SDKOperate, 'showKFButton_TTGAME').mockImplementation(() => calls.push('show'));
  vi.spyOn(SDKOperate, 'hideKFButton_TTGAME').mockImplementation(() => calls.push('hide'));
  const { page } = givenPage([]);
  page.View!.removeSelf();
  // The page has left the stage, so this must not bring the button back. A second 'show' in the
  // list would tell of it.
  page.changeKFButton_TTGAME();
  expect(calls).toEqual(['show', 'hide']);
});

/**
 * An empty component is enough of a chat here, since the tests look at when it opens and closes,
 * not at what it shows.
 */
class FakeChat extends Composite {
  override init() {
    this.setView(new Component());
  }
}

test('the icon of a community comes with the VIP level that opens it', () => {
  // The icon asks for VIP level 5, so 4 offers nothing and 5 offers it.
  given(q_globalcfg, [{ q_id: '1031001', q_val: '5' }]);
  const { ui, tell } = givenPage([]);
  cfg.enableFBDiscord = '3';
  const offered = (vipLv: number) => {
    tell(new ResPlayerVipInfoMsg({ playerId: 1n, vipLv }));
    return ui.m_top.m_leftTopCom.m_icons.numItems;
  };
  expect([offered(4), offered(5)]).toEqual([0, 1]);
});

test('an icon of a platform takes over no red point from the one that stood in its place', () => {
  const { page, ui } = givenPage([1810, 13004]);
  cfg.bigPlayerParam = { enable: 1 };
  const marks = () =>
    ui.m_top.m_leftTopCom.m_icons.children.map(icon => (icon as PlatformIconView).m_rp.visible);
  cfg.enableFBDiscord = '1';
  page.onFuncOpenChange();
  // The first icon has a red point and the second has none.
  expect(marks()).toEqual([true, false]);
  cfg.enableFBDiscord = '0';
  page.onFuncOpenChange();
  // With the first icon gone the second moves into its place, and has to clear the mark that was
  // drawn there.
  expect(marks()).toEqual([false]);
});
