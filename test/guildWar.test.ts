/*
 * Plays the guild war through a headless client: each test logs in, presses named buttons that set
 * up the situation, taps what is on screen, and then checks visible text, open windows, sent
 * messages or the data held in services. All but the last two tests start from inTheRace, which
 * leaves the player where he can sign up. The stage, services and outside are shared by module, so
 * a test that raises outside.delay to look at the time before a reply has to put it back. Checks
 * after an asynchronous step wait for a visible or stored sign of it first.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { closeDialogByType } from '../src/core/dialogs';
import { Period } from '../src/data/nodes/guildWar/gvgMatchModel';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { GameUtils } from '../src/framework/utils/gameUtils';
import { lang } from '../src/framework/utils/lang';
import { Component } from '../src/platform/kit/component';
import type { Controller } from '../src/platform/kit/controller';
import { stage } from '../src/platform/node';
import { TextField } from '../src/platform/text/textField';
import {
  PushCrossGvgZoneMsg,
  ReqCrossGvgChallengeMsg,
  ReqCrossGvgRemindMsg,
} from '../src/protocol/crossGuildWar';
import { openDialog } from '../src/ui/framework/openDialog';
import { openPage } from '../src/ui/framework/openPage';
import { outside, type Player, play } from './headless';
import { shownNodes } from './shownNodes';
import { isOpen } from './stories';

const NEXT_STAGE = 'Next stage of the guild war';
/**
 * Patience for a replay that has to run through to its result, far more than the 15_000 granted to
 * other slow steps.
 */
const A_FIGHT = 600_000;

/**
 * Fetched anew at each use, so a polled condition doesn't depend on getData handing out the same
 * object every time.
 */
const war = () => services.data.gvgMatch.getData();
/**
 * Builds a new array of ids, so an order taken before a move stays as it was and can be compared
 * with the later one.
 */
const order = () => services.data.gvgTeam.FightTeams.map(({ id }) => id);
/**
 * Gives undefined while there is no dialogWindow, so a caller that compares with false has to
 * convert the result first.
 */
const shows = (type: number) => GameUtils.dialogWindow?.hasShowingByWindowType(type);
/**
 * Matches any part of the shown text, and uses the same text as the label of the wait.
 */
const see = (player: Player, text: string, patience?: number) =>
  player.until(() => player.text().includes(text), text, patience);

/** Taps in the topmost of the rows that bear this text. */
async function tapFirst(player: Player, text: string) {
  // The text must be equal, not just contained, and a row must already be shown: without one, tap
  // receives undefined.
  await player.tap(shownNodes(stage).find(node => node instanceof TextField && node.text === text)!);
  await player.wait(300);
}

/**
 * The fresh week comes before the page is opened, and the wait for 'Sign up' makes sure that
 * callers begin in the stage where signing up is possible.
 */
async function inTheRace() {
  const player = await play({ account: 'veteran' });
  await player.press('A new week of the guild war');
  await player.open(PageUIType.guild);
  await player.tap('Guild war');
  await see(player, 'Sign up');
  return player;
}

test('an officer picks and orders the troops, and signs the guild up', async () => {
  const player = await inTheRace();
  await player.tap('Sign up');
  await player.wait(600);
  // Every pass taps the first 'Send in' that is left. Waiting until the team count equals picked
  // keeps the next tap from coming before the previous one has taken effect.
  for (let picked = 1; picked <= 3; picked++) {
    await tapFirst(player, 'Send in');
    await player.until(() => order().length === picked, 'one more troop');
    await player.wait(600);
  }
  const [first, second, third] = order();
  await tapFirst(player, 'Move');
  await player.tap(`3. ${services.data.gvgTeam.FightTeams[2].playerName} (1)`);
  await player.wait(600);
  // The chosen troops change places and the others don't shift: moving the first to place 3 turns
  // [a, b, c] into [c, b, a], not [b, c, a].
  expect(order()).toEqual([third, second, first]);
  await player.tap('Sign up');
  await see(player, 'Cheer');
  expect(war().isRegister).toBe(true);
});

test('who comes too late to sign up reads when that opens again', async () => {
  const player = await inTheRace();
  await player.press(NEXT_STAGE);
  await player.until(() => war().period === Period.groups, 'the knockout');
  await player.tap('Sign up');
  await see(player, lang('gvgSignUpOpens', 'Mon 00:00'));
  // The notice replaces the window, so finding the text alone wouldn't be enough.
  expect(isOpen(DialogWindowType.Window_GVG_7)).toBe(false);
});

test('the journal is called empty when the server has told so', async () => {
  const player = await inTheRace();
  await player.press('My guild leads the points race');
  // Slows the reply down, so that there is a moment in which the journal is open but its content
  // is still unknown.
  outside.delay = 20;
  await player.tap('Cheer');
  await see(player, lang('111079'));
  await player.wait(300);
  // The reply is still on its way here. Saying already that there are no entries would be a guess,
  // and the next line waits for the same text once it is justified.
  expect(player.text()).not.toContain(lang('111081'));
  await see(player, lang('111081'));
  outside.delay = 1;
});

test("the knockout's tab says whose bracket it shows, as soon as that changes", async () => {
  const player = await inTheRace();
  await player.see('Last knockout');
  services.data.gvgMatch.resetGuilds([]);
  // The short patience makes this fail if the label only follows at some later refresh.
  await player.see('Knockout', 500);
});

test('a challenge costs vitality, and its duels can be replayed', async () => {
  const player = await inTheRace();
  await player.press('My guild leads the points race');
  await player.tap('To battle');
  await player.tap('Find opponent');
  await player.wait(3500);

  // While the next opponent is on his way, the last one can't be challenged any more.
  outside.delay = 20;
  await player.tap('Find opponent');
  await player.tap('n13');
  // The tap on the old opponent must not even reach the network, so the sent messages are checked
  // and not just the screen.
  expect(player.sent(ReqCrossGvgChallengeMsg)).toEqual([]);
  outside.delay = 1;
  await player.wait(5000);

  await player.tap('n13');
  await player.wait(3000);
  // The vitality is already paid while the report is still to come. The conversion turns a
  // possible undefined into false for the comparison.
  expect([war().vita, !!shows(DialogWindowType.Window_GVG_1)]).toEqual([4, false]);
  await see(player, 'Replay');
  await player.wait(600);
  // Still 4, so the arrival of the report charges nothing more. The opponent is cleared, which
  // means a new search is needed before another challenge.
  expect([war().vita, war().matchingGuild, war().redPointReport]).toEqual([4, undefined, 1]);
  await tapFirst(player, 'Replay');
  await player.until(() => shows(DialogWindowType.WarResultCmd), 'the result', A_FIGHT);
  await see(player, 'Dawn Watch');
  await player.wait(2000);
  await player.tap('sureBtn');
  await see(player, 'To battle');
});

test('a challenge shows its own duels, also to who has looked at older ones meanwhile', async () => {
  const player = await inTheRace();
  await player.press('My guild leads the points race');
  const { gvgReport } = services.data;
  const shown = () => shows(DialogWindowType.Window_GVG_1);
  // Returns right after the last tap without waiting for the report, so that the caller can do
  // something else in the meantime.
  const challenge = async () => {
    await player.tap('To battle');
    await player.tap('Find opponent');
    await player.wait(3500);
    await player.tap('n13');
  };
  await challenge();
  await player.until(shown, 'the first report');
  const first = gvgReport.getReportId();
  closeDialogByType(DialogWindowType.Window_GVG_1);
  closeDialogByType(DialogWindowType.Page_GVG_1);

  await challenge();
  await player.wait(300);
  closeDialogByType(DialogWindowType.Page_GVG_1);
  await player.taps('Records');
  // Loads the first report again while the second challenge is under way, so the model now holds
  // the older id. The window that opens afterwards must nevertheless belong to the new challenge.
  gvgReport.ReqCrossGvgReport(BigInt(first), Period.points);
  await player.wait(300);
  closeDialogByType(DialogWindowType.Window_GVG_0);
  await player.tap('To battle');
  await player.until(shown, 'the second report');
  expect(gvgReport.getReportId()).not.toBe(first);
});

test('the knockout names its champion only when the final has been played out', async () => {
  const player = await inTheRace();
  await player.press('My guild leads the points race');
  // Relies on the periods being consecutive numbers, since each press moves the war on by exactly
  // one. Waiting for every period keeps two presses from running into each other.
  for (let period: number = Period.groups; period <= Period.final; period++) {
    await player.press(NEXT_STAGE);
    await player.until(() => war().period === period, `period ${period}`);
  }
  await player.tap('To the knockout');
  await see(player, 'In the fight');
  expect(player.text()).toContain('Nobody yet');
  await player.press('An hour later');
  await player.wait(2000);
  expect(player.text()).not.toMatch(/Nobody yet|In the fight/);
});

test("the knockout opens on the own guild's group until its last fight has been played out", async () => {
  const player = await inTheRace();
  await player.press('My guild leads the points race');
  for (const period of [Period.groups, Period.groupFinals]) {
    await player.press(NEXT_STAGE);
    await player.until(() => war().period === period, `period ${period}`);
  }
  await player.tap('To the knockout');
  await see(player, 'In the fight');
  expect(player.text()).toContain('Oak Shield');
  await player.press('An hour later');
  // Leaving for another page and coming back makes the war page open anew, which is when the group
  // to show is chosen.
  await player.open(PageUIType.shop);
  await player.open(PageUIType.guildWar);
  await player.tap('To the knockout');
  await see(player, 'Sun Riders');
});

test('the records tell who has won a knockout, also when nobody has looked at the bracket', async () => {
  const player = await inTheRace();
  // Recognises the rows of the records by two of their fields, without needing their class. Index
  // 0 stands for a fight whose outcome is open; nodes of other kinds add nothing to the list.
  const results = () =>
    shownNodes(stage).flatMap(node =>
      'm_win' in node && 'm_n4' in node ? (node.m_win as Controller).selectedIndex : [],
    );
  await player.press('My guild leads the points race');
  await player.press(NEXT_STAGE);
  await player.until(() => war().period === Period.groups, 'the groups');
  await player.tap('Records');
  await see(player, 'Details');
  // Proves that an undecided row is really on screen, so that its disappearance below means
  // something.
  expect(results()).toContain(0);
  await player.press('An hour later');
  await player.until(() => !results().includes(0), 'the outcome, while the records are open', 15_000);
});

test('a guild that meets nobody goes on at once, and has no duels to show', async () => {
  const player = await inTheRace();
  // Splitting at the name gives one piece more than there are occurrences: 'x Dawn Watch y Dawn
  // Watch z' makes three pieces, so the count is 2.
  const timesShown = () => player.text().split('Dawn Watch').length - 1;
  const reach = async (period: number) => {
    await player.press(NEXT_STAGE);
    await player.until(() => war().period === period, `period ${period}`);
    await player.wait(1500);
  };
  await player.press('My guild leads the points race');
  await player.press('Only three guilds reach the knockout');
  await reach(Period.groups);
  await player.tap('Records');
  await see(player, 'Free pass');
  expect(player.find(lang('gvgDetails'))).toBeUndefined();
  closeDialogByType(DialogWindowType.Window_GVG_0);
  await player.tap('To the knockout');
  await player.wait(1500);
  await player.tap('Group A');
  expect(timesShown()).toBe(2);
  await reach(Period.groupFinals);
  // One more than in the previous stage: the name has moved on a place in the bracket although
  // there was no fight.
  expect(timesShown()).toBe(3);
  await reach(Period.semiFinals);
  // The group tab must show no running fight at this stage; the one that is under way appears only
  // after switching to 'Finals'.
  expect(player.text()).not.toContain('In the fight');
  await player.tap('Finals');
  await player.wait(1500);
  expect(timesShown()).toBe(2);
  expect(player.text()).toContain('In the fight');
});

test('he sets up his own troops in the formation window', async () => {
  const player = await inTheRace();
  await player.tap('My troops');
  await player.tap('Change');
  await see(player, 'All three troops fight for the guild.');
});

test('a challenge whose reply is lost ends, and he may match again', async () => {
  const player = await inTheRace();
  await player.press('My guild leads the points race');
  await player.tap('To battle');
  await player.tap('Find opponent');
  await player.wait(3500);
  // Swallows just the next message and lets later ones through. The request therefore follows
  // directly, by calling the model, so that nothing else can use up the one lost message.
  vi.spyOn(MsgDispatcher.Instance, 'sendNetData').mockImplementationOnce(() => {});
  services.data.gvgMatch.ReqCrossGvgChallenge();
  await see(player, 'The fight did not take place', 15_000);
  await player.tap('Find opponent');
  // A running countdown shows that the new search was accepted, so the lost challenge no longer
  // blocks it.
  expect(war().matchingCDTime).toBeGreaterThan(0);
});

test('a view that hosts the match shows the points race, and then the knockout', async () => {
  const player = await inTheRace();
  await player.press('My guild leads the points race');
  const { Page_GVG_Sub } = await import('../src/ui/features/guildWar/pageGvg');
  const view = new Component();
  const host = new Page_GVG_Sub(view);
  // The view has to be on the stage, because the checks only look at what is shown there.
  stage.add(view);
  host.performDisplay();
  await see(player, 'Find opponent');
  await player.press(NEXT_STAGE);
  await player.until(() => war().period === Period.groups, 'the knockout');
  // The host is displayed again after the period has changed, and must then swap the points race
  // for the knockout.
  host.performDisplay();
  await see(player, 'Group A');
  expect(player.find('Find opponent')).toBeUndefined();
  host.dispose();
});

test('who loses his zone leaves the page of the war', async () => {
  const player = await inTheRace();
  // The server sends this on its own, without a request from the player, and zone 0 must take him
  // off the page.
  outside.world.act(player.record, ({ send }) => send(new PushCrossGvgZoneMsg({ zoneId: 0, guildLevel: 5 })));
  await player.until(() => services.uiState.isPageMainShow, 'the main page');
});

test('that nobody has set up a troop, or signed up, is said only when the server has told so', async () => {
  const account = 'veteranInAHurry';
  // A first login at normal speed; only the second one below runs with slow replies.
  await play({ account });
  outside.delay = 30;
  // Registered before anything can fail, so the following tests get the normal delay back in any
  // case.
  onTestFinished(() => {
    outside.delay = 1;
  });
  const player = await play({ account });
  const saysSo = () => player.text().includes(lang('111054'));
  openPage(PageUIType.guildWar);
  await player.taps('Line-up');
  expect([saysSo(), isOpen(DialogWindowType.Window_GVG_7)]).toEqual([false, true]);
  closeDialogByType(DialogWindowType.Window_GVG_7);
  openDialog(DialogWindowType.Page_GVG_1);
  openDialog(DialogWindowType.Window_GVG_2);
  openDialog(DialogWindowType.Window_GVG_4);
  await player.wait(300);
  expect(saysSo()).toBe(false);
  // Filtering keeps the texts that are wrongly on screen, so a failure names them.
  const own = [lang('111056'), lang('gvgEdit')];
  expect([isOpen(DialogWindowType.Window_GVG_4), own.filter(text => player.text().includes(text))]).toEqual([
    true,
    [],
  ]);
  await player.until(() => services.data.gvgTeam.getData().teamList.length, 'the troops');
  // Now the answer is there and contains troops, so the notice would still be wrong.
  expect(saysSo()).toBe(false);
});

test('a plain member reminds the officers once, and must then wait', async () => {
  const player = await play({ account: 'veteran' });
  await player.press('A new week of the guild war');
  await player.press('Guild job: member');
  // The job is put back even if a check fails, because other tests play the same account as well.
  onTestFinished(() => player.press('Guild job: leader'));
  await player.open(PageUIType.guildWar);
  await see(player, lang('111067'));
  await player.tap(lang('111067'));
  await player.until(() => services.data.gvgMatch.remindCD > 0, 'the wait');
  await player.wait(1500);
  // Both halves count: the button is gone during the wait, and exactly one reminder went out.
  expect([player.find(lang('111067')), player.sent(ReqCrossGvgRemindMsg).length]).toEqual([undefined, 1]);
});
