/*
 * Walks a player from page to page, often on to the payment page, and checks that leaving brings
 * him back to what he left. The tests start from newVeteran, go forward by openAnyPage, links or
 * taps, and step back through LeavePageBox. On the way, here() notes the place and look() the
 * picture. After each return both are taken again and compared, so the pauses between steps
 * matter: a picture taken too early would show a page that is still changing.
 */
import { expect, test } from 'vitest';
import { closeDialogByType } from '../src/core/dialogs';
import { DisplayLayerManager } from '../src/core/displayLayerManager';
import { DialogWindowType as Type } from '../src/framework/dialogTypes';
import { PageUIType as Page, type PageType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { goToTarget } from '../src/ui/features/tasks/dailyTargets';
import { openAnyPage } from '../src/ui/framework/openPage';
import { HandlerClickEventWithCloseAndOpenOther } from '../src/ui/framework/utils/links';
import { outside, type Player } from './headless';
import { Watch } from './screens/watch';
import { differences, look } from './stale/seen';
import { confirmResult, isOpen, newVeteran } from './stories';

// It must be there before the client starts: it knows whose view is whose.
new Watch();

/** A page, its tab, the arguments for it, and what the player taps there. */
type Step = [page: PageType, tab?: number, args?: unknown, ...taps: string[]];
/** Where all these ways end: the player taps his diamonds. */
const PAYMENT = 'the payment';

/**
 * Gives a pair of page and tab, or a plain string when no page is open. A dialog alone doesn't
 * count as a page: the test of the tasks ends with Type.Daily open and still gets 'the main page',
 * so dialogs are asked for by isOpen.
 */
const here = () => {
  const { pageInShowUIType, pageInShowUIFoot } = DisplayLayerManager.Instance;
  return services.uiSystem.hasOpeningPage() ? [pageInShowUIType, pageInShowUIFoot] : 'the main page';
};

async function go(player: Player, [page, tab, args, ...taps]: Step): Promise<void> {
  openAnyPage(page, tab, { args });
  await player.wait(2500);
  await player.taps(...taps);
  await player.wait(1000);
}

/**
 * Needs a screen that shows list_money; without one the find gives nothing to tap and the step
 * throws.
 */
async function pay(player: Player): Promise<void> {
  await player.tap(player.find('list_money')!.children[0]);
  await player.until(() => services.uiSystem.hasOpeningPage(Page.vip), PAYMENT);
  await player.wait(1000);
}

/**
 * Goes back one step. The pause lets the page beneath return before here() and look() are read.
 */
async function leave(player: Player): Promise<void> {
  await player.taps('LeavePageBox');
  await player.wait(2500);
}

// Each row is a name and then its steps. A null stands where a step has no arguments but does have
// taps: [Page.altar, 1, null, 'highClick'] opens tab 1 and then taps highClick.
test.each<[string, ...Step[]]>([
  ['skins, arms and a shop', [Page.gods, 3], [Page.altar, 1, null, 'highClick'], [Page.shop, 0, 2]],
  [
    'the lair of the guild',
    [Page.guild, 1, null, 'tab1'],
    [Page.bag, 0, null, 'tab2'],
    [Page.shop, 0, null, 'tab3'],
  ],
  ['a ranking', [Page.crossLadder], [Page.rank, 1, -5, 'Masters']],
  ['the honours of past matches', [Page.peakArena, 0, null, 'Honours'], [Page.rank, 1, -5]],
  [
    'an arena',
    [Page.crossArena, 0, null, 'tab1'],
    [Page.smelt, 0, null, 'tab2'],
    [Page.arenaHall, 0, null, 'warBtn'],
  ],
  ['friends', [Page.society, 0, null, 'applyGray'], [Page.rank, 0, null, 'Level'], [Page.welfare, 0, [128]]],
  ['an activity', [Page.activities, 0, null], [Page.rank, 1, -5], [Page.shop, 0, 1], [Page.rank, 1, -3]],
])('the way from %s to a payment leads back to each page as the player left it', async (_, ...steps) => {
  const player = await newVeteran();
  const way = [];
  for (const step of steps) {
    await go(player, step);
    // Put in front, because the way back runs in reverse: after skins, altar and shop the list
    // reads shop, altar, skins, and the first leave from the payment must reach the shop.
    way.unshift([here(), look()] as const);
  }
  await pay(player);
  for (const [place, seen] of way) {
    await leave(player);
    // Differences without an old side are dropped, so something that is merely new on the page
    // doesn't fail the test.
    const missing = differences(seen, look()).filter(({ old }) => old);
    expect([here(), missing]).toEqual([place, []]);
  }
  // From the first page one more step must end at the main page, which shows that no page was put
  // on the way twice.
  await leave(player);
  expect(here()).toBe('the main page');
});

test.each([
  ['a skin that he lacks', ['skinFunc', 'look8102', 'wear', 'The shop sells pieces of skins']],
  ['the crystals that he needs', []],
])('the way from a hero to %s leads back to him, as the player left him', async (_, taps) => {
  const player = await newVeteran();
  await player.taps('Heroes', 'card2', 'Star up');
  const seen = look();
  if (taps.length) await player.taps(...taps);
  else await player.tap(player.find('GodModelSpr')!.parent!.child('head')!.child('list_money')!.children[1]);
  await player.wait(2500);
  // He must be closed here, or finding him open after the return would prove nothing.
  expect(isOpen(Type.GodInfoPage)).toBe(false);
  await leave(player);
  expect([here(), isOpen(Type.GodInfoPage)]).toEqual([[Page.gods, 0], true]);
  expect(differences(seen, look()).filter(({ old }) => old)).toEqual([]);
});

test('a link from a hero leads to the heroes who can grow, and one to all heroes leaves him', async () => {
  const player = await newVeteran();
  await player.taps('Heroes', 'card3');
  HandlerClickEventWithCloseAndOpenOther('Panel_20003');
  await player.wait(2500);
  expect(player.text()).toContain('Tap a slot to choose heroes.');
  HandlerClickEventWithCloseAndOpenOther('Panel_132');
  await player.wait(2500);
  // A single step reaches the main page. Had the second link kept the hero on the way back,
  // GodInfoPage would be open again.
  await leave(player);
  expect([here(), isOpen(Type.GodInfoPage)]).toEqual(['the main page', false]);
});

test('"go" of a task leads back to the tasks, also after a fight, a payment and a lost connection', async () => {
  const player = await newVeteran();
  await player.taps('Tasks');
  // The callback closes the tasks on departure, yet the last line expects them open again.
  goToTarget(Page.arenaHall, 0, () => closeDialogByType(Type.Daily));
  await player.taps('n75', 'Skip the fight', 'Challenge', 'fight');
  await confirmResult(player);
  // His first place in the arena is paid.
  await player.taps('sureBtn');
  await player.see('Opponents');
  await player.taps('closeBtn');
  await pay(player);
  // The line breaks while the payment page is open, so the way back has to outlast the new login.
  player.loseConnection();
  await player.wait(8000);
  await leave(player);
  expect(here()).toEqual([Page.arenaHall, 0]);
  await leave(player);
  expect([here(), isOpen(Type.Daily)]).toEqual(['the main page', true]);
});

test('on a slow line the shop sells at once what the player finds there again', async () => {
  const player = await newVeteran();
  await go(player, [Page.shop, 0, 1]);
  await pay(player);
  outside.delay = 60;
  // Tapped directly, since the long pause in leave() would give the slow answers time to arrive.
  await player.taps('LeavePageBox');
  await player.wait(700);
  await player.tap('[color=#00AEFF]Altar bead[/color]');
  await player.wait(500);
  // Set back before the expectation, which would skip this line if it threw.
  outside.delay = 1;
  expect(player.text()).toMatch(/How many\?.* \| Price \| 100 \|/s);
});

test('who looks for a guild finds the one again that he has chosen', async () => {
  const player = await newVeteran();
  await player.press('Be expelled from the guild');
  await go(player, [Page.guild, 0, null, 'Tea Club']);
  await go(player, [Page.vip]);
  await leave(player);
  expect(player.text()).toContain('Apply');
});
