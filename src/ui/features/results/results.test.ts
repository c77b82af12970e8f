/*
 * Drives the result window and the dialogs around it without a screen, against the sandbox's
 * world. `meetBoss` goes the long way, through the campaign up to a boss, while `show` opens a
 * result directly from made-up fight data. `anna` is the current player and is shared: a test that
 * calls neither `play` nor `meetBoss` goes on with the player of the test before it, so the order
 * of the tests counts. After each test the mocks are restored and the dialogs closed, but changes
 * to config tables, to the sandbox's record or to the line's delay must be undone where they
 * matter.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { DIAMONDS, EXPERIENCE, GOLD, HERO_EXPERIENCE } from '../../../../sandbox/content/items';
import { BOSS_TROOPS, doneStage } from '../../../../sandbox/game/campaign';
import { camp, MAIN_TROOP, newHero, troopOf } from '../../../../sandbox/game/heroes';
import { outside, type Player, play } from '../../../../test/headless';
import { GameConfig } from '../../../core/gameConfig';
import { orders } from '../../../core/orders';
import { running } from '../../../core/running';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { q_item } from '../../../data/config/itemTables';
import { q_weekly_task } from '../../../data/config/tasks/taskTables';
import { q_levelup_gift } from '../../../data/config/welfare/smallWelfareTables';
import type { ReplayObject } from '../../../data/replays/replayObject';
import { HurtData, LadderVideo } from '../../../data/replays/resultData';
import { getGodStars } from '../../../data/text/godStars';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { clearResults, ReplayRoad } from '../../../data/zoneFights/replayRoad';
import { NextFight, showResultDialog, warResult } from '../../../data/zoneFights/warResult';
import { GameCenter } from '../../../fight/entry/gameCenter';
import { ShowRecord } from '../../../fight/records';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { MINUTE } from '../../../framework/utils/durations';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import type { List } from '../../../platform/kit/list';
import { pointer } from '../../../platform/pointer';
import type { TextField } from '../../../platform/text/textField';
import { ArenaReportInfo } from '../../../protocol/arena';
import { ProgressBean, ResActiveProgressUpdatedMsg } from '../../../protocol/dailyActivity';
import {
  ReqExpedGetStageIdMsg,
  ReqExpedTargetRewardMsg,
  ReqJoinExpedFBMsg,
} from '../../../protocol/expedition';
import { FuncOpenInfo, ResFuncAdvanceIdMsg, ResFuncOpenUpdateListMsg } from '../../../protocol/functionOpen';
import { GodInfo } from '../../../protocol/godRecords';
import { StatueReport } from '../../../protocol/roleRecords';
import type { MessageClass, WireMessage } from '../../../protocol/wire';
import {
  BaseEndPanelStatus,
  ReqArenaRankPanelItemsMsg,
  ReqLeaveSglZoneMsg,
  ReqSvrFightSglZoneMsg,
  ResEndPanelBaseMsg,
} from '../../../protocol/zoneFight';
import { DynamicSglZoneInfo, SglZoneAwardItem } from '../../../protocol/zoneRecords';
import { LeaveCopyTipWindow } from '../../common/windows/leaveCopy';
import { openDialog } from '../../framework/openDialog';
import type { UISystem } from '../../framework/system/uiSystem';
import { readEndPanel, sortRewards } from './endPanel';
import { Header, Page, type Part } from './resultView';
import { type Fought, openResult } from './samples';
import { taskEntries } from './taskRows';
import type { WarResultCmd } from './warResultCmd';
import { hasTeam1Won } from './warResultHurtRcdWind';

const ARENA_HALL = 700;
const EVENTS = 129;

let anna: Player;
const dialogOf = (type: number) => (services.uiSystem as UISystem).getDlgViewByType(type)?.getDialog();
/**
 * Undefined until the window is open, whatever the cast says; that is why it can serve as the
 * condition of `until`.
 */
const shown = () => dialogOf(Type.WarResultCmd) as WarResultCmd;
const view = () => shown().View as Part<'WarResult'>;
/**
 * Both are needed: the engine must be in its battle state, and the fight on the road must have
 * begun.
 */
const isOnRoad = () => services.engineState() === GameConfig.StateBattle && GameCenter.hookFight?.m_begined;
const back = () => MsgDispatcher.Instance.sendEvent('CloseWarResultPage', true);

afterEach(() => {
  vi.restoreAllMocks();
  services.sendUIMsg(UIMsgType.closeAll);
});

/**
 * Closes the earlier result first, since `until(shown)` would otherwise be content with the old
 * window. The wait gives the reward list, which starts to fill some frames later, time to grow.
 * The returned result object lets a test see what closing the window has done to it.
 */
async function show(mode: Parameters<typeof openResult>[0], fought: Fought) {
  back();
  const result = openResult(mode, fought);
  await anna.until(shown, 'the result');
  await anna.wait(600);
  return result;
}

/**
 * Ends when the boss's troops are there but before the fight is decided, so that a test can still
 * change heroes or health. `button` is pressed before the fight starts and puts the account into
 * another state.
 */
async function meetBoss(account: string, button = '') {
  anna = await play({ account });
  if (button) await anna.press(button);
  await anna.tap('Fight');
  await anna.until(isOnRoad, 'the road');
  GameCenter.hookFight!.challenge.onHookFightBoss(true);
  await anna.until(() => GameCenter.hookFight!.rounds.m_bossList.length, 'the boss');
}

/** In place of the troop, whose growth and gear may win any fight. */
function sendBeginners(level = 1) {
  const { heroes, troops } = camp(anna.record);
  const { id } = heroes.at(-1)!;
  // The new heroes have the models of the old ones but none of their growth. Their ids follow the
  // last hero's: after 40 come 41, 42 and so on. The troop must have no empty place, as `hero!`
  // takes for granted.
  const beginners = troopOf(anna.record).map((hero, i) => newHero(id + BigInt(i + 1), hero!.model, level));
  heroes.push(...beginners);
  troops[MAIN_TROOP] = beginners.map(hero => hero.id);
}

// Follows one won fight from the road through the result and its statistics to the level window
// and back to the road.
test('a beaten boss shows the best hero, the rewards and the damage; the new level follows', async () => {
  await meetBoss('victor');
  await anna.until(shown, 'the result', 3 * MINUTE);
  await anna.wait(1000);
  expect(shown().curResultType).toBe(Page.mvp);
  // Damage and share must both begin with a digit other than 0, so a hero without damage or a
  // share of 0% fails here.
  expect(view().m_mvp.m_damage.text).toMatch(/^[1-9]\d*（[1-9][\d.]*%）$/);
  expect(view().m_rewardBox.m_rewardsList.numItems).toBe(7);
  await anna.tap('tongjiBtn');
  await anna.see('Damage dealt');
  const record = dialogOf(Type.WarResultHurtRcdWind)!.View as Part<'HurtRecord'>;
  expect((record.m_list.children[1] as Part<'HurtSide'>).m_playerName.text).toMatch(/^Great /);
  await anna.tap('closeBtn');
  // The experience arrives while the result is still open. The level window has to wait until the
  // result is closed, which the next lines check from both sides.
  await anna.receive(`${EXPERIENCE},300`);
  await anna.wait(1000);
  expect(dialogOf(Type.LevelUp)).toBeUndefined();
  await anna.tap('sureBtn');
  await anna.see('New level!');
  dialogOf(Type.LevelUp)!.onHideSelf();
  await anna.until(isOnRoad, 'the road');
});

test.each([
  ['veteran2', true],
  ['veteran3', false],
])('the server fights a skipped boss: %s, who wins: %s', async (account, isWon) => {
  await meetBoss(account);
  // The outcome is prepared in the sandbox's record just before the skip, since that is where the
  // fight is reckoned: heroes of level 2000 win, fresh ones of level 120 lose.
  if (isWon) for (const hero of camp(anna.record).heroes) hero.level = 2000;
  else sendBeginners(120);
  await anna.tap('skipBt');
  await anna.until(shown, 'the result');
  await anna.wait(1000);
  expect(anna.sent(ReqSvrFightSglZoneMsg)).toHaveLength(1);
  expect([shown().isVin, shown().warResultVO.nextFightState]).toEqual([isWon, isWon ? 2 : 1]);
  expect((shown().warResultVO.clientFightData as unknown[][])[0].length).toBeGreaterThan(5);
  // The bars hold plain numbers as text. The loser's must read exactly 0 and the winner's more
  // than that.
  const [mine, theirs] = ['myPercent', 'EnemyPercent'].map(bar => Number((anna.find(bar) as TextField).text));
  expect([mine > 0, theirs > 0], 'whose bar isn’t empty').toEqual([isWon, !isWon]);
  expect(theirs, 'what is left of the enemies').toBeLessThan(60);
  const gods = GameCenter.hookFight!.bars.collectGodInfo();
  // Back on the road the heroes must match the server's fight: all five alive after a win, all
  // five fallen after a loss.
  expect(gods.map(({ hp }) => hp > 0)).toEqual(Array(5).fill(isWon));
  await anna.tap('fightBtn');
  await anna.wait(500);
  // Going on may lead straight into the next fight or to the choice of a troop; either shows that
  // the button works.
  await anna.until(
    () => GameCenter.hookFight!.isBossUndecided || dialogOf(Type.SelectGodPage),
    'the next fight',
    MINUTE,
  );
});

test('who skips a fight and loses with his second troop doesn’t see the enemy as good as beaten', async () => {
  await meetBoss('veteran7', 'The way to the last boss');
  const { heroes, troops } = camp(anna.record);
  // A second troop of a single hero of level 1 makes sure that the last fight is lost.
  troops[BOSS_TROOPS[1]] = [heroes.find(({ level }) => level === 1)!.id];
  // Leaves the enemies on the road a fifth of their health. A bar that took this over would read
  // about 20, so more than 50 below shows that it doesn't.
  for (const { health } of GameCenter.hookFight!.rounds.m_bossList) health.setHp(health.getHpMax() / 5);
  await anna.tap('skipBt');
  await anna.until(shown, 'the result');
  await anna.wait(1000);
  expect(shown().isVin).toBe(false);
  expect(Number((anna.find('EnemyPercent') as TextField).text)).toBeGreaterThan(50);
});

test('a boss who is being skipped on a slow line can no longer be left', async () => {
  await meetBoss('veteran8');
  // Slows the line so that the tap on leaving falls between the skip and its result. The delay is
  // put back at the end because `outside` is shared with the following tests.
  outside.delay = 40;
  await anna.tap('skipBt');
  await anna.tap('LeaveIcon');
  await anna.see(lang('stillOnItsWay'));
  // The player gets the notice instead of the question whether he wants to leave.
  expect(dialogOf(Type.ConfirmDialog)).toBeUndefined();
  await anna.until(shown, 'the result');
  outside.delay = 1;
});

test('a skipped boss of three troops is fought troop by troop, each with its record', async () => {
  anna = await play({ account: 'veteran7' });
  await anna.press('The way to the last boss');
  const { heroes, troops } = camp(anna.record);
  for (const hero of heroes) hero.level = 2000;
  // The two further troops are made of heroes that the main troop doesn't use; it takes ten of
  // them, five for either.
  const reserve = heroes.map(({ id }) => id).filter(id => !troops[MAIN_TROOP].includes(id));
  WarTeamMsg.Instance.sendEditGodTeam(136, reserve.slice(0, 5));
  WarTeamMsg.Instance.sendEditGodTeam(137, reserve.slice(5, 10));
  await anna.tap('Fight');
  await anna.until(isOnRoad, 'the road');
  GameCenter.hookFight!.challenge.onHookFightBoss(true);
  await anna.until(() => GameCenter.hookFight!.rounds.m_bossList.length, 'the boss');
  await anna.tap('skipBt');
  await anna.until(shown, 'the result');
  await anna.wait(1000);
  // `clientFightData` holds one list of records for each troop's fight, hence three. The
  // statistics then offer a third fight as well.
  expect([shown().isVin, (shown().warResultVO.clientFightData as unknown[]).length]).toEqual([true, 3]);
  await anna.tap('tongjiBtn');
  await anna.see('Fight 3');
});

test('each result chooses its header and its page', async () => {
  anna = await play({ account: 'veteran' });
  const me = services.data.CharactorInfo;
  // A report in which the player is the loser, so that a panel without `isLost` still has to end
  // as a defeat.
  const lostStatue = new StatueReport();
  lostStatue.loser.role.roleId = me.personId;
  // Mode, fight, expected header, expected page. Some neighbours differ in one thing: five rewards
  // still fit one row and stay on `win`, the sixth leads to `richWin`. A best hero comes before
  // the skipped fight in `copyStar`, but not in `copyChasm`. The string 'clickLeave' in place of
  // mode data marks a fight that the player has left.
  const cases: [Parameters<typeof show>[0], Fought, number, number][] = [
    ['copyStar', { rewards: 5 }, Header.victory, Page.win],
    ['copyStar', { rewards: 6 }, Header.victory, Page.richWin],
    ['copyStar', { rewards: 6, values: { mvpGodId: 1, skip: 1 } }, Header.victory, Page.mvp],
    ['copyChasm', { values: { mvpGodId: 1, skip: 1 } }, Header.victory, Page.skippedAbyss],
    ['copyStar', { isLost: true }, Header.defeat, Page.defeat],
    ['copyStar', { isLost: true, rewards: 1 }, Header.defeat, Page.defeatWithRewards],
    ['copyGold', { rewards: 6, others: { sweep: true } }, Header.victory, Page.richWin],
    ['copyGold', { more: { othersData: 'clickLeave' } }, Header.defeat, Page.defeatWithRewards],
    ['copyWorldBoss', { isLost: true }, Header.finish, Page.worldBoss],
    ['copyWorldBoss', { isLost: true, more: { othersData: 'clickLeave' } }, Header.defeat, Page.worldBoss],
    ['copyGuild', { isLost: true }, Header.finish, Page.guildBoss],
    ['copyAthletics', { isLost: true }, Header.defeat, Page.arenaLoss],
    ['copyBattleRoyale', {}, Header.victory, Page.win],
    // the attacker's win over the player
    ['copyBattleRoyale', { others: { target: me } }, Header.defeat, Page.defeat],
    ['copyGbs', { others: { report: lostStatue } }, Header.defeat, Page.defeatWithRewards],
    ['copyPeakArena', { isLost: true, others: { player2: me } }, Header.victory, Page.report],
    // a match of others, on which he may have bet
    ['copyPeakArena', { isLost: true, others: {} }, Header.finish, Page.report],
    ['copyExped', { stage: 10003 }, Header.victory, Page.office],
    ['copyExped', { stage: 10004 }, Header.victory, Page.win],
  ];
  for (const [mode, fought, header, page] of cases) {
    await show(mode, fought);
    // The mode stands on both sides so that a failure names the case it belongs to.
    expect([mode, view().m_c1.selectedIndex, shown().curResultType]).toEqual([mode, header, page]);
  }
  await show('copyActBoss', {
    others: {
      injury: 3500,
      rangeParam: [
        { min: 0, max: 2000 },
        { min: 2000, max: 3000 },
      ],
    },
  });
  // The upper end of the last range is the goal, and damage beyond it is shown in full, not cut to
  // 3000.
  expect(view().m_bands.m_value.text).toBe('3500/3000');
  await show('copyGuild', { values: { 2: 20_000 } });
  expect([view().m_thresholds.m_value.text, view().m_thresholds.m_boxes.text]).toEqual(['20000/60000', '1']);
  await show('copyGuild', { values: { 2: 9_000_000 } });
  expect(view().m_thresholds.m_boxes.text, 'all chests are his').toBe('3');
  await show('superWar', { others: { report: { type: 10 } } });
  expect(view().m_extra.m_change.text).toBe('-0');
  // A smaller rank is the better one, so going from 15 to 12 is a gain: 15 - 12 = +3.
  await show('ladderWar', { values: { oldRank: 15, newRank: 12 } });
  expect([view().m_ladder.m_signed.text, view().m_ladder.m_change.selectedIndex]).toEqual(['+3', 1]);
  // An old rank of 0 means that there was none. A difference of 0 - 57 would read as a fall, so
  // the text about joining stands there instead.
  await show('ladderWar', { values: { oldRank: 0, newRank: 57 } });
  expect([view().m_ladder.m_signed.text, view().m_ladder.m_text.text]).toEqual(['', lang('ladderJoined')]);
  // Words and rewards show on any page, also on one that has no place for them.
  await show('copyLowBefall', { rewards: 0 });
  expect(anna.text()).toContain(lang('resultDevilFallen'));
  // The page of a defeat lists no rewards, yet the two that were won must show. They lie above the
  // ways to grow stronger because `BLOCKS` has them in that order.
  await show('copyBattleRoyale', { isLost: true, rewards: 2 });
  expect([view().m_rewardBox.isShown, view().m_rewardBox.y < view().m_failBox.y]).toEqual([true, true]);
});

test('who leaves a fight has not won it, though he lost the one that he saw before', async () => {
  anna = await play({ account: 'veteran' });
  // Leaves behind a result whose `target` is the player, for whom `isVin` is turned round. The
  // next one comes from leaving a fight and must not be turned by these old sides, or it would
  // show a victory.
  await show('copyBattleRoyale', { others: { target: services.data.CharactorInfo } });
  back();
  LeaveCopyTipWindow(CopyTypeName.copyStar, 1);
  await anna.until(shown, 'the result');
  expect(view().m_c1.selectedIndex).toBe(Header.defeat);
});

test('the reward for a best place in the arena comes after the result, not over its replay', async () => {
  anna = await play({ account: 'veteran' });
  // A replay clears the results and must not ask for the reward; closing the window in the
  // ordinary way asks once.
  for (const [leave, asked] of [
    [clearResults, 0],
    [back, 1],
  ] as const) {
    await show('copyAthletics', {});
    leave();
    await anna.wait(500);
    expect(anna.sent(ReqArenaRankPanelItemsMsg)).toHaveLength(asked);
  }
});

test('a task follows what the server tells of it after the result', async () => {
  anna = await play({ account: 'veteran' });
  const { activityId, progress } = services.data.taskNode.activityTasks.at(-1)!;
  // The text under key 16 lists the tasks, one as "id,state,kind" in effect; this puts a single
  // task into the result.
  await show('copyStar', { values: { 16: `${activityId},1,1` } });
  // Raising the goal by 7 as well keeps the new value within it, whatever the goal was before.
  const newProgress = new ProgressBean({ value: 7, maxValue: progress.maxValue + 7 });
  orders.deliver(new ResActiveProgressUpdatedMsg({ activityId, newProgress }));
  expect((view().m_task.children[0] as Part<'Task'>).m_progress.text).toContain('7');
});

test('a weekly task without words of its own is told by its goal', async () => {
  anna = await play({ account: 'veteran' });
  // Takes a weekly row by its task type, since its description has to be put together from its
  // goal.
  const boss = q_weekly_task.values().find(row => row.q_tasktype === 6)!;
  await show('copyStar', { values: { 16: `${boss.q_id},0,2` } });
  const { text } = (view().m_task.children[0] as Part<'Task'>).m_desc;
  // The text joins words with non-breaking spaces, which have to become plain ones before the
  // comparison.
  expect(text.replaceAll('&nbsp;', ' ')).toBe('Weekly: Face 10 bosses of the campaign');
});

test('all tasks that a fight brings on are listed, as far as the screen reaches', async () => {
  anna = await play({ account: 'veteran' });
  const { activityId } = services.data.taskNode.activityTasks.at(-1)!;
  const listed = async (count: number) => {
    // Repeats one task as often as asked. Equal ids are not merged, so the count is also the
    // number of rows.
    await show('copyStar', { values: { 16: Array(count).fill(`${activityId},1,1`).join(';') } });
    const { height, m_task: tasks, m_buttonBox: buttons } = view();
    // A `maxY` above 0 means that there is more content than the list can show. The buttons must
    // lie inside the window, and the window inside 1280 pixels.
    return { isScrolled: tasks.scrollPane.maxY > 0, fits: buttons.y < height && height <= 1280 };
  };
  expect(await listed(7)).toEqual({ isScrolled: false, fits: true });
  expect(await listed(40)).toEqual({ isScrolled: true, fits: true });
});

test('only the fight button and its countdown go on; a replay tells the server nothing', async () => {
  anna = await play({ account: 'veteran' });
  // Ways of closing the result, with the `nextFightState` that has to be left afterwards: 0 where
  // the player breaks off, 2 where he goes on. The last way touches nothing and lets the countdown
  // of 3 seconds run out, part of which `show` has already waited for.
  const ways = [
    [() => anna.tap('sureBtn'), 0],
    [back, 0],
    [() => services.sendUIMsg(UIMsgType.closeAll), 0],
    [() => anna.tap('fightBtn'), 2],
    [() => anna.wait(3000), 2],
  ] as const;
  for (const [close, state] of ways) {
    const result = await show('copyChasm', { more: { nextFightState: 2, nextFightCD: 3 } });
    await close();
    expect([shown(), result.nextFightState]).toEqual([undefined, state]);
  }
  await show('copyChasm', { more: { isVideo: true } });
  await anna.tap('sureBtn');
  // Each of the ways above has sent one message about leaving. The replay closed since then adds
  // none, so the number still equals that of the ways.
  expect(anna.sent(ReqLeaveSglZoneMsg)).toHaveLength(ways.length);
});

test('only what the chat has taken counts as told', async () => {
  anna = await play({ account: 'teller' });
  await show('copyCompareNotes', { rewards: 0, others: { role: { name: 'Maren' } } });
  await anna.tap('Tell all servers');
  await anna.see('Told in the chat.');
  // Gives the first notice time to go. Otherwise the last check would find the old one and not
  // tell whether the lost message was wrongly confirmed.
  await anna.wait(3000);
  await anna.loseAnswerTo('Tell the world');
  expect(anna.text()).not.toContain('Told in the chat.');
});

test('who tells of his fight on a line that broke at the result has it back, and the result with it', async () => {
  anna = await play({ account: 'tellerWhoseLineBreaks' });
  await show('copyCompareNotes', { rewards: 0, others: { role: { name: 'Maren' } } });
  // The result stays open over the broken line. The first tap brings the connection back and the
  // second one does the telling, which needs the result's data to be still there.
  anna.loseConnection();
  await anna.wait(1000);
  await anna.tap('Tell the world');
  await anna.until(() => running.process.connectSystem!.IS_SERVER_CONNECT, 'the connection');
  await anna.wait(1000);
  await anna.tap('Tell the world');
  await anna.see('Told in the chat.');
});

test('a line that broke at the result is back for a replay, and for the cards that follow', async () => {
  // An open connection is not enough: the mask that bars the player's input must be gone too.
  const isConnected = () =>
    running.process.connectSystem!.IS_SERVER_CONNECT && !services.uiSystem.maskUIisShow;
  anna = await play({ account: 'veteran' });
  await anna.press('Cards of the cross arena');
  // The two ways on: clearing the results, as for a replay, and confirming with the button. In
  // both cases the line is still down at the result and comes back after this step.
  for (const goOn of [clearResults, () => anna.tap('OK')]) {
    await show('troyWar', {});
    anna.loseConnection();
    await anna.wait(1000);
    expect(isConnected()).toBe(false);
    await goOn();
    await anna.until(isConnected, 'the connection');
  }
  await anna.tap('card0');
  await anna.see('Buy');
});

// The text of a link in the defeat window, and something to be seen where it leads.
test.each([
  ['Level up heroes', 'card0'],
  ['Summon heroes', 'oneBtn2'],
  ['Daily dungeons', 'copyEXP'],
])('after a defeat "%s" leads there, and no fight follows', async (way, there) => {
  await meetBoss('veteran5');
  sendBeginners();
  await anna.tap('skipBt');
  await anna.until(shown, 'the result');
  await anna.wait(1000);
  await anna.tap(way);
  await anna.see(there);
  // Long enough for a countdown to start another fight, if the link had not stopped it; the check
  // below wants the place still open and no boss being fought.
  await anna.wait(3000);
  expect([!!anna.find(there), GameCenter.hookFight!.m_fightingBoss]).toEqual([true, false]);
});

test('a newcomer who has lost is led to what has opened for him', async () => {
  anna = await play({ account: 'newcomerWhoLoses' });
  // The account has summoning but not yet the daily dungeons, so the second link has to be left
  // out.
  await show('copyExped', { isLost: true });
  expect(anna.text()).toContain('Summon heroes');
  expect(anna.text()).not.toContain('Daily dungeons');
});

// Runs once for each of three requests on a skip's way, and cuts the line right after that request
// has gone out.
test.each<MessageClass<WireMessage>>([ReqExpedGetStageIdMsg, ReqJoinExpedFBMsg, ReqSvrFightSglZoneMsg])(
  'a skipped boss has his result when the line breaks behind %o',
  async request => {
    await meetBoss('veteran6');
    for (const hero of camp(anna.record).heroes) hero.level = 2000;
    // Remembered before the fight, because the campaign moves on after the win. Comparing it with
    // the finished stage at the end shows that the win was counted for this boss and no further
    // one.
    const stage = GameCenter.hookFight!.campaign.m_bossCopy;
    const told = vi.spyOn(H5Console, 'info');
    anna.sent(request);
    // Holds the answer back so that the line breaks between request and answer. After the break
    // the normal pace returns, and the result must come without another tap.
    outside.delay = 10;
    await anna.tap('skipBt');
    await anna.until(() => anna.sent(request).length, 'the request');
    anna.loseConnection();
    outside.delay = 1;
    await anna.until(shown, 'the result', MINUTE);
    await anna.wait(1000);
    expect([shown().isVin, doneStage(anna.record)]).toEqual([true, stage]);
    // The repair has to pass quietly: none of the logged lines may tell of a text put before the
    // player.
    expect(told.mock.calls.flat().filter(line => /The player reads/.test(String(line)))).toEqual([]);
    back();
    await anna.until(isOnRoad, 'the road');
  },
);

test('a damage record shows a hero as he was in its fight', async () => {
  // Uses the hero of the player left over from the test before. His copy in the record gets one
  // star more than he really has, so the stars shown tell which of the two the row was drawn from.
  const [god] = services.data.GodData.getPicData().values();
  const godInfo = new GodInfo({ ...god, starCnt: god.starCnt + 1 });
  const record = Object.assign(new ShowRecord(), { teamID: 1, godID: god.godId, godInfo });
  openDialog(Type.WarResultHurtRcdWind, new HurtData(undefined, undefined, [record]));
  await anna.wait(500);
  const [side] = (dialogOf(Type.WarResultHurtRcdWind)!.View as Part<'HurtRecord'>).m_list
    .children as Part<'HurtSide'>[];
  const [row] = side.m_fighters.children as Part<'HurtRow'>[];
  expect(row.m_icon.m_stars.text).toBe(getGodStars(god.starCnt + 1));
});

test('a mode that says nothing more of its fights has their statistics, and plays them again', async () => {
  anna = await play({ account: 'duellist' });
  const rows = [Object.assign(new ShowRecord(), { teamID: 1 })];
  const self = services.data.CharactorInfo;
  const others = { recordId: 'a', self, target: self, EUIWnd: Type.WarResultHurtRcdWind };
  // 9999 stands for a mode without an entry of its own in `replayOf`, so a replay can come from
  // `playAgain` alone.
  const showResult = () => showResultDialog(warResult(9999, new ResEndPanelBaseMsg(), rows, others));
  const played: string[] = [];
  const flags = () => ({ showsLoading: false, canLeave: true });
  const road = new ReplayRoad<string>({ play: (_, __, fight) => played.push(fight), flags, showResult });
  // The record is in the cache beforehand, so the road has it at hand and needs no answer from the
  // server.
  road.cachedRecord.set('a', {} as ReplayObject);

  const openStatistics = async () => {
    await anna.until(shown, 'the result');
    await anna.wait(1000);
    await anna.tap('tongjiBtn');
    await anna.see('Damage dealt');
  };

  // Shown without the road, the result has statistics but no replay button. After `showFight` the
  // same record offers one, and a tap on it must bring the number of plays to exactly one.
  showResult();
  await openStatistics();
  expect(anna.find('Replay')).toBeUndefined();
  services.sendUIMsg(UIMsgType.closeAll);
  road.showFight('a', 'the duel', true);
  await openStatistics();
  await anna.tap('Replay');
  expect(played).toEqual(['the duel']);
});

test('several levels at once are one window with all their gifts and something that they open', async () => {
  anna = await play({ account: 'climber' });
  // Enough experience for more than one level. The window must open once, for the climb from level
  // 1 to the level reached, and not once for each step.
  await anna.receive(`${EXPERIENCE},2000`);
  await anna.see('New level!');
  const { args, others } = dialogOf(Type.LevelUp)!.dataVO!;
  expect([others, args]).toEqual([1, anna.record.level]);
  expect(anna.record.level).toBeGreaterThan(2);
  await anna.see('Now open');
});

test('what a level opens may be told after it, and what comes next may be unknown here', async () => {
  anna = await play({ account: 'slowClimber' });
  const tell = async (news: WireMessage) => {
    outside.world.act(anna.record, ({ send }) => send(news));
    await anna.wait(300);
  };
  openDialog(Type.LevelUp, 2, { others: 1, isModal: true });
  await anna.see('Coming next');
  // No row has this id, so the part about what comes next has to vanish instead of failing or
  // keeping its old text.
  await tell(new ResFuncAdvanceIdMsg({ advanceId: 987654 }));
  expect(anna.find('Coming next')).toBeUndefined();
  await tell(
    new ResFuncOpenUpdateListMsg({ updateList: [new FuncOpenInfo({ nFuncId: ARENA_HALL, nState: 1 })] }),
  );
  expect(anna.text()).toContain('Now open | Great arena');
  // An empty list of news must not wipe out what the window has already announced; the last check
  // still wants the arena there.
  await tell(new ResFuncOpenUpdateListMsg());
  await tell(new ResFuncAdvanceIdMsg({ advanceId: EVENTS }));
  expect(anna.text()).toContain('Now open | Great arena');
});

test('more gifts than the window is wide drift through it', async () => {
  anna = await play({ account: 'collector' });
  const items = q_item.keys().slice(-9);
  // Puts nine gifts into the row of level 2. The table is shared by the tests and is therefore
  // restored at the end.
  q_levelup_gift.get(2)!.q_reward = items.map(id => `${id},1`).join(';');
  openDialog(Type.LevelUp, 2, { others: 1, isModal: true });
  await anna.see('New level!');
  await anna.wait(3000);
  const gifts = anna.find('levels')!.parent!.child('list') as List;
  // An `x` above 0 keeps the list inside the window, and a `posX` above 0 shows that it has moved
  // by itself, as nobody has touched it.
  expect([gifts.numItems, gifts.x > 0, gifts.scrollPane.posX > 0]).toEqual([9, true, true]);
  q_levelup_gift.restore();
});

test('the boss who would come next is not for the next player', async () => {
  await meetBoss('veteran9');
  // Decides the fight at once and leaves the result open with the next stage already planned. The
  // next player must not inherit that plan.
  GameCenter.hookFight!.ending.decide('won');
  await anna.until(shown, 'the result');
  expect(shown().warResultVO.nextFightState).toBe(NextFight.nextStage);
  anna = await play({ account: 'successor' });
  await anna.tap('Fight');
  await anna.until(isOnRoad, 'the road');
  // Time for a leftover countdown to run out and pull the new player off the road.
  await anna.wait(3000);
  expect(isOnRoad()).toBe(true);
});

test('a level is no news to the next player', async () => {
  await meetBoss('kicked');
  // The level is reached on the road and not yet announced when the account changes, so pending
  // news has to be dropped with the old player.
  await anna.receive(`${EXPERIENCE},300`);
  anna = await play({ account: 'newcomer' });
  await anna.wait(1000);
  expect(!!dialogOf(Type.LevelUp)).toBe(false);
});

test('a reward for coming far is claimed from the road', async () => {
  anna = await play({ account: 'veteran4' });
  await anna.tap('Fight');
  await anna.until(isOnRoad, 'the road');
  await anna.tap(warpColorStr(GlobalConst.DEEP_GREEN, 'Take it!'));
  await anna.see('Claim');
  await anna.wait(500);
  const [first] = (dialogOf(Type.ExpedRewardsDlg)!.View as Part<'ExpedRewards'>).m_tasks
    .children as Part<'ExpedReward'>[];
  // A point slightly inside the first row's button, turned into stage coordinates, since the press
  // goes through the pointer itself.
  const { x, y } = first.m_button.localToStage(20, 20);
  pointer.press(x, y);
  pointer.release(x, y);
  await anna.wait(500);
  const [{ targetId }] = anna.sent(ReqExpedTargetRewardMsg);
  expect(services.data.ExpeditonNode.isGot(targetId)).toBe(true);
});

test('what end panels, reports and lists tell', async () => {
  anna = await play({ account: 'veteran' });
  // The same panel for different modes: `copyStar` takes it as a win, `copyGbs` does not, and a
  // missing panel counts as no win.
  const told = (zoneModelId: number) =>
    new ResEndPanelBaseMsg({
      panelInfo: new BaseEndPanelStatus({ status: 2000, zoneModelId }),
      dynamicInfos: [new DynamicSglZoneInfo({ key: 'win', value: '1' })],
    });
  const panels = [told(CopyTypeName.copyStar), told(CopyTypeName.copyGbs), null];
  expect(panels.map(panel => readEndPanel(panel).isVin)).toEqual([true, false, false]);

  // An arena report with result 2, a ladder report of type 11, and no report at all. The first
  // means that team 1 has lost; without a report it counts as the winner.
  const reports = [
    { data: { report: new ArenaReportInfo({ result: 2 }) } },
    Object.assign(new LadderVideo(), { report: { type: 11 } }),
    {},
  ];
  const won = reports.map(others =>
    hasTeam1Won(new HurtData(undefined, undefined, [], '', undefined, others)),
  );
  expect(won).toEqual([false, true, true]);
  // The record of a fight names the same winner as its result.
  const recorded = panels.map(panel => hasTeam1Won(new HurtData(undefined, undefined, [], '', panel)));
  // Without a panel the record takes team 1 for the winner, as it does without a report, though
  // `readEndPanel` gives `false` for the same null.
  expect(recorded).toEqual([true, false, true]);

  const rewards = [
    [DIAMONDS, 0],
    [1001, 0],
    [GOLD, 0],
    [HERO_EXPERIENCE, 1],
  ].map(([itemModelId, flag]) => new SglZoneAwardItem({ itemModelId, flag }));
  // Sorts in place. The flagged item comes to the front although it was added last.
  sortRewards(rewards, CopyTypeName.copyExped);
  expect(rewards.map(({ itemModelId }) => itemModelId)).toEqual([
    HERO_EXPERIENCE,
    -2,
    1001,
    expect.any(Number),
  ]);
  // The entry whose second number is 1 goes first, 7 and 9 keep their order, and 5, which has no
  // third number, comes last.
  expect(taskEntries('5,0;7,0,1;9,0,2;8,1,1').map(({ id }) => id)).toEqual([8, 7, 9, 5]);
});
