/*
 * Plays the campaign through a headless client: the tests tap what stands on the screen, wait for
 * dialogs or text, and compare the result with the client's data and the requests sent. A session
 * comes from play with an account that sets the starting situation, and the small helpers here
 * carry it through rewards and onto the road or map. Slow lines are made by raising the shared
 * outside.delay, which is put back to 1 once the waiting state has been checked.
 */
import { expect, test } from 'vitest';
import type { GuideStep } from '../src/data/config/guideTables';
import { DialogWindowType as Type } from '../src/framework/dialogTypes';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { UIMsgType } from '../src/framework/uiMsgType';
import type { List } from '../src/platform/kit/list';
import {
  ReqExpedGetStageIdMsg,
  ReqExpedOneKeyPassMsg,
  ResExpedStageIdChangeMsg,
} from '../src/protocol/expedition';
import { ReqFastFightingResultMsg } from '../src/protocol/fastFight';
import { openPage } from '../src/ui/framework/openPage';
import { openMapPage } from '../src/ui/framework/utils/links';
import { OpenQuickFightDialog } from '../src/ui/framework/utils/uiOpeners';
import { GuideOpenUI } from '../src/ui/main/guide/guideOpenUI';
import { outside, play } from './headless';
import { isOpen } from './stories';

type Player = Awaited<ReturnType<typeof play>>;

const back = 'LeavePageBox';
const CHEST = 1500470001;
const isMapOpen = () => services.uiSystem.hasOpeningPage(PageUIType.campaignMap);
/**
 * A function, because the amount has to be read anew before and after a step.
 */
const gold = () => services.data.CharactorInfo.gold;

/** Taps each as soon as it is there. */
async function tapSoon(player: Player, ...things: string[]): Promise<void> {
  for (const thing of things) {
    await player.until(() => player.find(thing), thing);
    // Being found is not enough for a tap to follow at once; the pause comes before every tap, so
    // a chain such as '20', 'OK' waits for each dialog in turn.
    await player.wait(300);
    await player.tap(thing);
  }
}

/**
 * The text is read before closeTip is tapped, since it goes with the dialog, and is returned for
 * the caller to check. The level-up dialog is closed by message without asking whether it is open,
 * so that a level gained through the rewards doesn't stand in the way of the next taps.
 */
async function takeRewards(player: Player): Promise<string> {
  await player.until(() => isOpen(Type.GetGiftTip), 'the rewards');
  await player.wait(1200);
  const shown = player.text();
  await player.tap('closeTip');
  await player.wait(500);
  services.sendUIMsg(UIMsgType.closeDialog, Type.LevelUp);
  return shown;
}

async function veteranOnTheRoad(): Promise<Player> {
  const player = await play({ account: 'veteran' });
  await player.tap('Fight');
  return player;
}

test('a player empties the box, finds it empty, and goes on to quick fights until none is left', async () => {
  const player = await veteranOnTheRoad();
  const { MainData } = services.data;
  expect(MainData.boxstate).toBe(2);
  const before = gold();
  await player.tap('box');
  expect(await takeRewards(player)).toContain('Gathered in 1d');
  expect([gold() > before, MainData.boxstate]).toEqual([true, 0]);

  await player.tap('box');
  await player.until(() => isOpen(Type.HookRewardTipDlg), 'the word that it is empty');
  await tapSoon(player, 'n4');
  await player.see('Free');
  const kinds = (list: string) => (player.find(list) as List).numItems;
  const offered = kinds('list');
  await tapSoon(player, 'Free');
  await player.see('Items');
  // The rewards must show as many kinds as the dialog offered before the fight.
  expect(kinds('Items')).toBe(offered);
  expect(await takeRewards(player)).toContain('2:00:00');
  for (const price of ['20', '50', '100']) {
    await tapSoon(player, price, 'OK');
    await takeRewards(player);
  }
  // After the third purchase the button still reads 100, but this tap must bring only the refusal.
  // The count below proves it: one free fight and three paid ones make 4 requests, not 5.
  await player.tap('100');
  expect(player.text()).toContain('No more quick fights today.');
  expect(player.sent(ReqFastFightingResultMsg)).toHaveLength(4);
});

test('one quick fight is free, and no tap buys the next before its price is told', async () => {
  const player = await play({ account: 'veteranFightsQuickly' });
  OpenQuickFightDialog();
  await player.see('Free');
  // Raised before the free fight is ordered, so that its answer, and with it the next price, comes
  // late.
  outside.delay = 25;
  await player.tap('Free');
  await tapSoon(player, 'closeTip');
  // Called for its effect alone: it takes the free fight's request off the record, so that the
  // empty list expected at the end speaks only of the later taps.
  player.sent(ReqFastFightingResultMsg);
  // Six rounds of 500 ms cover three seconds in which the price is still unknown. A button that
  // went on saying 'Free' would be tapped here and would send an order.
  for (let tap = 0; tap < 6; tap++) {
    // Opened again, it shows what was told before.
    if (tap === 3) OpenQuickFightDialog();
    if (player.find('Free')) await player.tap('Free');
    await player.wait(500);
  }
  outside.delay = 1;
  await player.see('20');
  expect(player.sent(ReqFastFightingResultMsg)).toEqual([]);
});

test('a chest, a purchase and the gift for coming back are shown', async () => {
  const player = await play({ account: 'veteran' });
  await player.tap('Shop');
  await tapSoon(player, 'CostKind', 'Buy');
  await takeRewards(player);
  await player.tap(back);

  await player.receive(`${CHEST},65`);
  await player.tap('Bag');
  const chests = services.data.BagPack.find(item => item.itemModelId === CHEST)!;
  // The tile is found by its count, taken from the bag and not assumed to be 65, as the account
  // may have held some before.
  await tapSoon(player, `${chests.num}`, 'Open');
  await takeRewards(player);
  await player.tap(back);

  // Taken only now, so that the purchase and the chest can't count towards the 50,000.
  const before = gold();
  await player.press('A gift for coming back');
  await tapSoon(player, 'Take the gift');
  await player.wait(500);
  expect([gold() - before, isOpen(Type.BackPlayerCmd)]).toEqual([50_000, false]);
});

test('on the map a player turns to another chapter, reads his stage and goes to fight it', async () => {
  const player = await veteranOnTheRoad();
  await player.tap('worldMap');
  await player.until(() => /progress:\s40%/.test(player.text()), 'the progress');
  expect(player.find('nextChapter')).toBeUndefined();
  await player.tap('previousChapter');
  await player.until(() => /of\sall\splayers/.test(player.text()), 'the chapter before');
  await player.tap('nextChapter');
  await player.wait(1000);

  await player.tap('stage5-4');
  // Time for a window to open; without it the check that none did would prove nothing. Stage 5-4
  // opens no window, while 5-5 shows its enemies.
  await player.wait(500);
  expect(isOpen(Type.MapInfoWindow)).toBe(false);
  await player.tap('stage5-5');
  await player.until(() => player.find('Troop 1'), 'the enemies');
  await player.tap('Fight');
  await player.until(() => isOpen(Type.SelectGodPage) || isOpen(Type.HookBossTeamDialog), 'his troops');
  expect([isMapOpen(), isOpen(Type.MapInfoWindow)]).toEqual([false, false]);
});

test('on a slow line the map tells no progress before the server does', async () => {
  const player = await play({ account: 'veteranWhoseMapIsSlow' });
  await player.tap('Fight');
  // Run twice, so it leaves things as it found them: the delay goes back to 1 and the map is
  // closed before it returns. The map has to be up, recognised by 'You are in', before the absence
  // of a progress means anything.
  const look = async () => {
    outside.delay = 20;
    await player.tap('worldMap');
    await player.until(() => player.text().includes('You are in'), 'the map');
    expect(player.text()).not.toContain('progress:');
    await player.until(() => /progress:\s40%/.test(player.text()), 'the progress');
    outside.delay = 1;
    await player.tap(back);
    await player.until(() => !isMapOpen(), 'the road');
  };
  await look();
  // The map that was shown anew has asked once more.
  await player.wait(3000);
  // With a stage that is won meanwhile the old share is no longer true.
  outside.world.tellAll(new ResExpedStageIdChangeMsg({ nStageId: 50006, doneStageId: 50005 }));
  // The news must have reached the client before the second look. The server's share stays at 40%,
  // so that look can wait for the same text, but the client may not show it from memory.
  await player.until(() => services.data.ExpeditonNode.hasWon(50005), 'the news');
  await look();
});

test('on a slow line the formation for the boss comes, however often the player calls him', async () => {
  const player = await veteranOnTheRoad();
  await player.wait(3000);
  const formation = () => player.until(() => isOpen(Type.SelectGodPage), 'the formation', 1000);
  outside.delay = 30;
  // Each tap comes 950 ms after the last while the answers are slow, so repeated calls must not
  // keep putting the formation off.
  for (let tap = 0; tap < 6; tap++) {
    await player.tap('Fight the boss');
    await player.wait(950);
  }
  await formation();
  outside.delay = 1;
  services.sendUIMsg(UIMsgType.closeDialog, Type.SelectGodPage);
  await player.wait(3000);
  // One more call on a quick line shows that the earlier taps have left nothing behind that blocks
  // the next formation.
  await player.tap('Fight the boss');
  await formation();
});

test('a sweep walks the stages, holds the map open meanwhile, and pays', async () => {
  const player = await veteranOnTheRoad();
  const node = services.data.ExpeditonNode;
  await player.tap('worldMap');
  await tapSoon(player, 'Sweep to 5-9', 'OK');
  await player.until(() => node.getData()?.nStageId === 50006, 'the first hop');
  // Tapped while the walk is under way, when back must not close the map. The same tap works again
  // once the rewards are taken.
  await player.tap(back);
  expect([isMapOpen(), node.inSweeping]).toEqual([true, true]);
  await takeRewards(player);
  // The walk wins 5-5 to 5-9 and stops with the stage to fight one ahead of the last one won:
  // 50010 after 50009. Five stages raise the progress from 40% to 90%, and one request covers them
  // all.
  expect(node.getData()).toMatchObject({ nStageId: 50010, doneStageId: 50009, nHookStageId: 50009 });
  expect(player.sent(ReqExpedOneKeyPassMsg)).toHaveLength(1);
  await player.until(() => /progress:\s90%/.test(player.text()), 'the new progress');
  await player.tap(back);
  await player.until(() => !isMapOpen(), 'the road');
});

test('who reads something else during a sweep is told of its rewards when he has closed that', async () => {
  const player = await play({ account: 'veteranWhoReads' });
  await player.tap('Fight');
  await player.tap('worldMap');
  await tapSoon(player, 'Sweep to 5-9', 'OK');
  await player.until(() => services.data.ExpeditonNode.inSweeping, 'the walk');
  await player.tap('World level');
  // Long enough for the sweep to end behind the open dialog; its rewards have to wait until that
  // is closed.
  await player.wait(10_000);
  expect([isOpen(Type.WorldLevel), isOpen(Type.GetGiftTip)]).toEqual([true, false]);
  services.sendUIMsg(UIMsgType.closeDialog, Type.WorldLevel);
  await takeRewards(player);
});

test('a sweep goes on and pays while the line breaks', async () => {
  const player = await play({ account: 'veteranWhoseSweepBreaks' });
  const node = services.data.ExpeditonNode;
  await player.tap('Fight');
  await player.tap('worldMap');
  await tapSoon(player, 'Sweep to 5-9', 'OK');
  await player.until(() => node.getData()?.nStageId === 50006, 'the first hop');
  // Cut after the first hop, so the remaining stages and the payment must come through the break,
  // with the same final numbers as an undisturbed sweep.
  player.loseConnection();
  await takeRewards(player);
  expect(node.getData()).toMatchObject({ nStageId: 50010, doneStageId: 50009, nHookStageId: 50009 });
});

test('who comes into a new land without a fight is told of the troop that opens there', async () => {
  const player = await play({ account: 'clara' });
  const isToldAfter = async (won: number) => {
    // Changes the server's own record, so no fight takes place; the request after it lets the
    // client learn of the new stage.
    Object.assign(player.record.kept.campaign, { won });
    MsgDispatcher.Instance.sendNetData(new ReqExpedGetStageIdMsg());
    await player.wait(500);
    return isOpen(Type.HookTeamOpenDlg);
  };
  expect([await isToldAfter(22), await isToldAfter(31)]).toEqual([false, true]);
  // The dialog must be gone before the next check, or the old one would be taken for a new one. At
  // 32 he is already in the land that 31 opened, so nothing is told.
  await player.tap('OK');
  await player.wait(500);
  expect(await isToldAfter(32)).toBe(false);
});

/** Has the map show a new chapter; what comes back lists what its opener has been told. */
function showNewChapter(): string[] {
  const told: string[] = [];
  openMapPage(
    true,
    () => told.push('open'),
    () => told.push('closed'),
  );
  // The callbacks run later and push into this same array, so the caller sees them arrive.
  return told;
}

test('the map that shows a new chapter takes no taps, and closes by itself', async () => {
  const player = await veteranOnTheRoad();
  const told = showNewChapter();
  // On a map opened by hand these taps would open the stage window and close the map; here both
  // must do nothing.
  await tapSoon(player, 'stage5-5', back);
  expect([isMapOpen(), isOpen(Type.MapInfoWindow)]).toEqual([true, false]);
  await player.wait(3000);
  expect([isMapOpen(), told]).toEqual([false, ['open', 'closed']]);
});

test('who opens another page before the map of a new chapter is there misses the map, and nothing that follows it', async () => {
  const player = await veteranOnTheRoad();
  const told = showNewChapter();
  openPage(PageUIType.bag);
  await player.wait(1000);
  // The opener is told both, in order, though the map never appeared: whatever waits for 'closed'
  // can go on.
  expect([isMapOpen(), told]).toEqual([false, ['open', 'closed']]);
  await player.tap(back);
  await player.tap('worldMap');
  // Longer than the three seconds within which the map of a new chapter closes, to show that a map
  // opened by hand hasn't inherited its closing.
  await player.wait(4000);
  expect(isMapOpen()).toBe(true);
});

test('who comes back after a day reads what was earned, once, and then of his new level', async () => {
  const player = await play({ account: 'sleeper' });
  expect(isOpen(Type.OffLineExp)).toBe(false);
  player.loseConnection();
  await player.press('A day later');
  await play({ account: 'sleeper' });
  await player.until(() => isOpen(Type.OffLineExp), 'the report');
  // Gives the level-up dialog time to push in; it must hold back until the report is closed.
  await player.wait(2000);
  expect(isOpen(Type.LevelUp)).toBe(false);
  expect(player.text()).toContain('Clover Meadow 1-1');
  await player.tap('OK');
  await player.until(() => isOpen(Type.LevelUp), 'the new level');
  expect(isOpen(Type.OffLineExp)).toBe(false);
});

test('what a quick fight costs is said when the server has told it, also where a lesson offers one', async () => {
  const account = 'veteranWithLessons';
  const player = await play({ account });
  OpenQuickFightDialog();
  await player.taps('Free');
  // A session without this account lies between the two visits, so the second starts with the free
  // fight used up and its price not yet told.
  await play();
  await play({ account });
  outside.delay = 20;
  OpenQuickFightDialog();
  await player.see('Quick fight');
  expect(player.find('Free')).toBeUndefined();
  // Only the field that open is given here matters to the test, hence the cast. The lesson's offer
  // must keep quiet about the price as well, until the server names 20, the first price after the
  // free fight.
  new GuideOpenUI().open({ q_openUI: `1,${Type.QuickFightBuy}` } as GuideStep);
  await player.see('Cancel');
  expect(player.text()).not.toContain('is free');
  outside.delay = 1;
  await player.see('Spend 20 diamonds on a quick fight?');
});
