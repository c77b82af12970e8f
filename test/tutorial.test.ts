/*
 * Plays the tutorial against the sandbox's server by tapping as a player would, and checks that it
 * survives skips, reloads, slow answers and a broken line. `play` enters an account, `follow` goes
 * where the hand points until a condition holds, and then the shown text or the server's record is
 * compared. A reload is a second `play` with the same account, whose result is used from then on.
 * The lessons at the end are put in place by `giveLesson` instead.
 */
import { beforeAll, describe, expect, onTestFinished, test, vi } from 'vitest';
import { GOLD, HERO_EXPERIENCE } from '../sandbox/content/items';
import { doneStage } from '../sandbox/game/campaign';
import { camp } from '../sandbox/game/heroes';
import { network } from '../src/core/connection/network';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { H5Console } from '../src/framework/h5Console';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { services } from '../src/framework/services';
import { MINUTE } from '../src/framework/utils/durations';
import { clock } from '../src/platform/clock';
import { stage } from '../src/platform/node';
import { pointer } from '../src/platform/pointer';
import { gameScreen } from '../src/platform/screen';
import { ReqMChapterGetBoxRewardMsg } from '../src/protocol/chapter';
import { ReqGodUpLvlMsg, ResGodClearDetailInfoMsg } from '../src/protocol/gods';
import { ReqSglStoryWinMsg } from '../src/protocol/story';
import { openDialog } from '../src/ui/framework/openDialog';
import { openGuideGodShowDlg } from '../src/ui/main/guide/godShow';
import { TriggerType } from '../src/ui/main/guide/guideProto';
import { GuideSystem } from '../src/ui/main/guide/guideSystem';
import { placeToPress } from './followHand';
import { canTap } from './hand';
import { cashier, outside, type Player, play } from './headless';
import { lessons } from './lessonCases';
import { follow, followToEnd, giveLesson, press, talk } from './lessons';
import { Sitting } from './screens/sitting';
import { shownNodes } from './shownNodes';

/** Watches the fight that runs, and closes its result. */
async function seeResult(player: Player): Promise<void> {
  // Three minutes, because the whole fight may pass within this wait. After `challenge`, which has
  // waited for the same button, it ends at once.
  await player.until(() => player.find('sureBtn'), 'the result', 3 * MINUTE);
  await player.wait(1000);
  await player.tap('sureBtn');
  await player.wait(1000);
}

const isFree = () => !services.isGuiding();
/**
 * Gives a condition and not an answer: the text is read anew at each call, as `until` and `follow`
 * need it. `says(player, text)()` asks just once.
 */
const says = (player: Player, text: string) => () => player.text().includes(text);

test('a new player is led through the town, a fight of the story and his first boss, and is free', async () => {
  const anna = await play({ account: 'new', tutorial: true });
  await anna.until(says(anna, 'There you are, Nomad!'), 'the first talk');
  await follow(anna, says(anna, 'Gold! Let us spend it'));
  // The gold must be in the server's record before the talk about spending it. Less than 5000
  // after the lesson then proves that something was really bought.
  expect(anna.record.money[-1]).toBe(5000);
  await follow(anna, isFree);
  expect(anna.record.money[-1]).toBeLessThan(5000);
  // `follow` has ended as soon as nothing guided any more, so the result of the fight is still to
  // be awaited and closed here.
  await seeResult(anna);
  expect(anna.sent(ReqSglStoryWinMsg)).toHaveLength(1);

  await anna.until(says(anna, 'their boss sits on the road'), 'the talk after the story');
  await follow(anna, isFree);
  await seeResult(anna);
  expect(doneStage(anna.record)).toBe(10001);
  await anna.until(says(anna, 'New level!'), 'the new level');
  // Being free would not be enough: the window must be gone and the button `City` be there before
  // it can be tapped.
  await follow(anna, () => !anna.find('Tap anywhere to go on') && !!anna.find('City'));
  await anna.tap('City');
  // What the new level opens is told piece by piece.
  const quiet = clock.now + 10_000;
  // A condition of time alone, so that all announcements of these ten seconds are followed. The
  // end is fixed beforehand, unlike in `settle`, where each press puts it off.
  await follow(anna, () => clock.now > quiet);
  // The story's end offers the gifts for a first payment, but not to somebody so new.
  expect(anna.text()).not.toContain('Gifts for any purchase');
  // Two buttons, and a house of the town.
  for (const place of ['Bag', 'Shop', 'Market']) {
    // Each page is left before the next place is tapped, because all three places are reached from
    // outside these pages.
    await anna.tap(place);
    await anna.until(() => anna.find('LeavePageBox'), place);
    await anna.wait(500);
    await anna.tap('LeavePageBox');
    await anna.until(says(anna, 'Fight'), 'the main page');
  }
});

/** Closes what shows itself unasked, until nothing has for a while. Tells which functions were announced. */
async function settle(player: Player): Promise<string[]> {
  // A set, because the same announcement is read again at each look until its window has closed.
  // It keeps the order in which they came.
  const announced = new Set<string>();
  let lastPress = clock.now;
  // This condition also does the work: each time it is asked, it reads the text, presses what can
  // be pressed and only then judges whether there is peace.
  await player.until(() => {
    // The title stands between two bars: "Now open | Tasks | ..." gives "Tasks". Without a match
    // `exec` gives null, and the empty array leaves `title` undefined.
    const [, title] = /(?:Something new!|Now open) \| ([^|]+) \|/.exec(player.text()) ?? [];
    if (title) announced.add(title);
    const place = placeToPress(shownNodes(stage));
    if (place) pointer.tap(place.x, place.y);
    // A running lesson counts like a press even while there is nothing to press, so the four
    // seconds can't run out in the middle of it. With the last press at 10 s, peace is reached
    // just after 14 s.
    if (place || !isFree()) lastPress = clock.now;
    return clock.now > lastPress + 4000;
  }, 'peace');
  return [...announced];
}

/**
 * Fights the next boss and leaves the result open, so that the caller can still read from it
 * whether it was a victory. `seeResult` closes it.
 */
async function challenge(player: Player): Promise<void> {
  await player.tap('bossButton');
  await player.until(() => player.find('fight'), 'the formation');
  await player.wait(500);
  await player.tap('fight');
  await player.until(() => player.find('sureBtn'), 'the result', 3 * MINUTE);
  await player.wait(1500);
  // A new office has a window of its own, and "anywhere" is also beside it.
  if (!player.find('Tap anywhere to go on')) return;
  pointer.tap(10, 10);
  await player.until(() => !player.find('Tap anywhere to go on'), 'the window to close');
}

/** On the page of the heroes: takes what gifts hold, spends it on all of them, and comes back. */
async function raiseHeroes(player: Player): Promise<void> {
  // Pairs of a thing and its number, separated by a semicolon: 60000 of gold and 9000 of the
  // heroes' experience.
  await player.receive(`${GOLD},60000;${HERO_EXPERIENCE},9000`);
  for (const { id: godId } of camp(player.record).heroes)
    MsgDispatcher.Instance.sendNetData(new ReqGodUpLvlMsg({ godId, level: 11 }));
  // Gives the answers to the requests time to arrive before the page is left.
  await player.wait(1000);
  await player.tap('LeavePageBox');
}

test('he learns to grow, is helped up after a defeat, and hears of one new thing at a time', async () => {
  cashier.lookAway();
  // This account goes on where the test before has left it, with stage 10001 done, so the two
  // tests depend on their order.
  const anna = await play({ account: 'new', tutorial: true });
  const { record } = anna;
  await anna.tap('Fight');
  await settle(anna);
  const announced: string[][] = [];
  // The result has to be closed before `settle` can look for what comes after it. An empty list is
  // kept as well, so that the position tells after which step something was announced.
  const moveOn = async () => {
    await seeResult(anna);
    announced.push(await settle(anna));
  };

  await challenge(anna);
  await moveOn();
  const { heroes } = camp(record);
  // The coming defeat rests on this: six heroes, of whom only one is above level 1.
  expect([heroes.length, heroes.filter(hero => hero.level > 1).length]).toEqual([6, 1]);
  await anna.tap('Button_Get');
  await anna.until(says(anna, 'claimed'), 'the wish to be paid');
  await anna.tap('closeBtn');
  // What the new level's window has told has no window of its own.
  announced.push(await settle(anna));

  // One grown hero doesn't get far.
  for (await challenge(anna); anna.find('Victory'); await challenge(anna)) await moveOn();
  // The loop has ended on a result without "Victory", which it leaves open. What follows starts
  // from there.
  await anna.until(says(anna, 'a defeat costs nothing'), 'comfort');
  await follow(anna, isFree);
  await anna.wait(1000);
  await anna.tap('Level up heroes');
  await raiseHeroes(anna);
  await settle(anna);
  // The server's record decides when to stop: with 10003 done one more boss is fought, with 10004
  // none.
  while (doneStage(record) < 10004) {
    await challenge(anna);
    expect(anna.text()).toContain('Victory');
    await moveOn();
  }
  // One list for each push: the first win, the `settle` after the claim, and two further wins.
  // What the `settle` before the last loop gives is dropped, so it has no place here.
  expect(announced).toEqual([['Tasks'], [], [], ['Benefits']]);
  expect(anna.sent(ReqMChapterGetBoxRewardMsg)).toHaveLength(1);
});

test('whoever skips each lesson is taught all others to their end', async () => {
  const dora = await play({ account: 'dora', tutorial: true });
  const skipAt = async (words: string) => {
    // The words alone are not enough, as the button must be there too before it can be tapped.
    const isSaid = () => says(dora, words)() && !!dora.find('Skip');
    await follow(dora, isSaid, words);
    // What was won just before may still come between.
    await dora.wait(1000);
    await follow(dora, isSaid, words);
    // A quick tap after another is meant for what stood there before.
    await dora.wait(600);
    await dora.tap('Skip');
    expect(isFree()).toBe(true);
  };
  /** Higher ones would already have done what lessons ask for. */
  const win = async (level = 9) => {
    for (const hero of camp(dora.record).heroes) hero.level = level;
    // The levels were written into the server's record directly, so this message goes to the
    // client afterwards, and half a second passes before the challenge builds on it.
    outside.world.tell(dora.record, new ResGodClearDetailInfoMsg({ clear: 1 }));
    await dora.wait(500);
    await challenge(dora);
    await seeResult(dora);
  };
  await skipAt('The shop is over here');
  // The fight of the story is skipped as well.
  await dora.wait(1000);
  await dora.tap('Fight');
  await settle(dora);
  await win();
  await settle(dora);
  await win();
  await skipAt('Your heroes live here');
  await settle(dora);
  await win();
  // What was skipped waits for nothing: the next lesson begins where its own moment is.
  await skipAt('Whenever you wonder what to do next, look here.');
  await settle(dora);
  await win(12);
  await skipAt('It all goes into this chest');
  await settle(dora);
  await win(12);
  // This lesson is not skipped. Reaching its last words shows that the skips before ended only
  // their own lessons.
  await follow(dora, says(dora, 'That was all I know'), 'the last words');
});

test('the tutorial goes on after a reload and after a lost connection', async () => {
  const ben = await play({ account: 'ben', tutorial: true });
  await follow(ben, says(ben, 'The shop is over here'));
  await ben.wait(500);
  const again = await play({ account: 'ben', tutorial: true });
  await again.until(says(again, 'The shop is over here'), 'the same step');
  again.loseConnection();
  // The words are still on the screen when the line breaks. Waiting until nothing guides any more
  // keeps the next wait from being met by that old text.
  await again.until(() => !services.isGuiding(), 'the loss');
  await again.until(says(again, 'The shop is over here'), 'the same step');
  await follow(again, isFree);

  // Whoever runs away from the story's fight is still shown the way to the boss.
  await again.wait(3000);
  // Three seconds after the guidance has ended, the page is loaded anew without any result having
  // been confirmed.
  const back = await play({ account: 'ben', tutorial: true });
  await follow(back, says(back, 'All five are in their places'));
});

test.each(['the line breaks', 'he loads the page anew'])(
  'a new player is led to his first victory over a boss, though at each step %s',
  async mishap => {
    const account = `newcomer ${mishap}`;
    let player = await play({ account, tutorial: true });
    // Taken once, though `player` may be replaced at each step: `hasWon` relies on the account
    // keeping this same record through all reloads.
    const { record } = player;
    const met = new Set<number>();
    const hasWon = () => doneStage(record) >= 10001;
    while (!hasWon()) {
      const { curGuideId } = GuideSystem.Instance;
      const canGoOn = !!placeToPress(shownNodes(stage));
      // The mishap strikes only when a step is running, there is a place to press, and this step
      // has not had its mishap yet.
      if (curGuideId > 0 && canGoOn && !met.has(curGuideId)) {
        // Noted before the mishap, because the same step comes again after it. Otherwise it would
        // be interrupted each time and the loop would not get on.
        met.add(curGuideId);
        if (mishap === 'the line breaks') player.loseConnection();
        else player = await play({ account, tutorial: true });
        await player.wait(300);
      }
      const isNext = () => GuideSystem.Instance.curGuideId > 0 && !met.has(GuideSystem.Instance.curGuideId);
      // Stops at the next step that is new, at the victory, or at the button of a result, which
      // the loop taps itself.
      await follow(player, () => hasWon() || isNext() || !!player.find('sureBtn'), 'the next step');
      await player.wait(300);
      const result = player.find('sureBtn');
      // The button may be found before it can be tapped; then a later round of the loop tries
      // again.
      if (result && canTap(result)) await player.tap(result);
    }
    // The set counts a step once, however often it came. A step added to the way to the first
    // boss, or taken from it, changes this number.
    expect(met.size).toBe(17);
  },
);

test('on a slow line the hand waits for the chest that is to be opened', async () => {
  const fay = await play({ account: 'fay', tutorial: true });
  // Slowed only after the login. `outside` is shared by all tests, so the delay goes back to 1
  // below.
  outside.delay = 30;
  await follow(fay, says(fay, 'The shop is over here'));
  outside.delay = 1;
  await fay.wait(2000);
  // Had the hand gone on without the chest being opened, the words would be reached but the gold
  // would be missing.
  expect(fay.record.money[GOLD]).toBe(5000);
});

test('whoever reloads over an open window of a lesson opens it again, and misses nothing', async () => {
  let eva = await play({ account: 'eva', tutorial: true });
  for (const words of ['I can hardly wait', 'can grow with it right away']) {
    // The page is loaded anew while the window with these words is open, so the lesson has to
    // bring it up again.
    await follow(eva, says(eva, words));
    eva = await play({ account: 'eva', tutorial: true });
  }
  await follow(eva, says(eva, 'Come back whenever'));
  expect(eva.record.money[GOLD]).toBeGreaterThan(0);
  // A lost gift would leave 0, and a purchase that was passed over would leave the full 5000.
  expect(eva.record.money[GOLD]).toBeLessThan(5000);
});

test('a lesson about buying goes on also for who has no gold left', async () => {
  cashier.lookAway();
  const gus = await play({ account: 'gus', tutorial: true });
  await follow(gus, says(gus, 'The shop is over here'));
  // Taken away in the server's record only; the new `play` below then starts the client with the
  // empty purse.
  gus.record.money[GOLD] = 0;
  const poor = await play({ account: 'gus', tutorial: true });
  await follow(poor, says(poor, 'This is Greenland'));
});

test('whoever finds no connection in the middle of the tutorial is asked, and goes on', async () => {
  const cleo = await play({ account: 'cleo', tutorial: true });
  await cleo.until(says(cleo, 'There you are'), 'the first talk');
  const { open } = network;
  // Each try to connect now throws at once, so the client can't come back by itself and has to
  // ask.
  network.open = () => {
    throw new Error('no network');
  };
  cleo.loseConnection();
  await cleo.until(says(cleo, 'The connection is lost.'), 'the question');
  // Put back before the tap, since "Try again" opens a connection through this same function.
  network.open = open;
  await cleo.wait(1000);
  await cleo.tap('Try again');
  await cleo.until(says(cleo, 'There you are'), 'the talk once more');
});

test('a press at the edge of a long phone closes the hero on the whole screen', async () => {
  const player = await play({ account: 'veteran' });
  gameScreen.setScreenSize(720, 1560);
  // Registered here and not written at the end, so that the other tests get the usual size back
  // even when an expectation fails.
  onTestFinished(() => gameScreen.setScreenSize(720, 1280));
  openGuideGodShowDlg(3);
  await player.see('god');
  await player.wait(400);
  // 1540 lies below the 1280 of the usual screen but within the 1560 of this one, so an area for
  // presses that kept the usual height would miss it.
  pointer.tap(360, 1540);
  await player.wait(100);
  expect(player.find('god')).toBeUndefined();
});

// These come last, as they take the place of the sandbox's tutorial.
describe('a lesson in its own screen', () => {
  // Shared by the tests of this group. Whoever logs in as somebody else takes over the one client,
  // so the last test puts a new player here.
  let player: Player;
  beforeAll(async () => {
    player = await play({ account: 'veteran' });
  });

  test('a building that is entered just as the line breaks is not asked for again', async () => {
    const GREAT_ARENA = 700;
    giveLesson([
      press('', 0, { q_triggerType: TriggerType.cityIcon, q_triggerOperate: GREAT_ARENA }),
      press('Head/LeavePageBox'),
    ]);
    await player.wait(5000);
    // The place is looked up before the line breaks, because the loss ends the guidance and takes
    // the hand away. The tap then falls right after the loss.
    const { x, y } = placeToPress(shownNodes(stage))!;
    player.loseConnection();
    pointer.tap(x, y);
    await player.until(isFree, 'the loss');
    await followToEnd(player);
    expect(player.find('LeavePageBox')).toBeUndefined();
  });

  test.each(Object.entries(lessons))('%s', async (_, lesson) => {
    await new Sitting(player).end();
    const steps = await lesson.steps(player);
    const log = vi.spyOn(H5Console, 'error').mockImplementation(() => {});
    // Spying on a method that is already spied on gives the same spy with its old calls, so those
    // of the lesson before must be cleared.
    log.mockClear();
    giveLesson(steps);
    await lesson.start?.(player);
    await followToEnd(player);
    await lesson.check?.(player);
    // Each step tells when it begins. One that finds nothing to point at would tell that too.
    const shown = steps.map((_, i) => i + 1).filter(id => !lesson.skipped?.includes(id));
    const told = log.mock.calls.map(String).filter(line => !line.includes('组被跳过'));
    // Steps count from 1 and must be told in order: of three steps with the second in `skipped`,
    // just 1 and 3 are expected. Lines about skipped groups have been filtered out before.
    expect(told).toEqual(shown.map(id => `当前引导id： ${id}`));
  });

  test('who is logged out before he has read of a new troop has its lesson when he is back', async () => {
    await play({ account: 'zoe', tutorial: true });
    giveLesson([talk(TriggerType.stageTroop, services.data.ExpeditonNode.HookStageId)]);
    openDialog(DialogWindowType.HookTeamOpenDlg, [1]);
    await player.see('OK');
    // The window is still open at this second login and nobody opens it again, so the lesson has
    // to appear by itself.
    await play({ account: 'zoe', tutorial: true });
    await player.see('Tap to go on');
    await followToEnd(player);
  });

  test('on a slow line the hand waits for a window that takes two answers', async () => {
    player = await play({ account: 'veteranWhoWaits' });
    await player.taps('Fight');
    giveLesson([press('bossButton'), press('fight')]);
    // Slow from here on only, so that the way to the boss is quick and the wait falls between the
    // two presses of the lesson.
    outside.delay = 60;
    await followToEnd(player);
    outside.delay = 1;
    await seeResult(player);
  });
});
