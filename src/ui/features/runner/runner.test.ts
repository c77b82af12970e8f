/*
 * Plays the runner through a headless client: whole runs led by a simulated finger, the ways in
 * and out of them, and the rules for which stage is open. `veteran` gives each test a fresh world
 * with a player who has stage 102 open, and `run` steers a team until the dialog of victory or
 * defeat shows. Settings changed by a test are shared by the whole process, so they are put back
 * in `afterEach` or `onTestFinished`, which also run when a test fails. The last two tests leave
 * the screens aside and check the progress data and the moving pieces directly.
 */
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { outside, type Player, play, startAfresh } from '../../../../test/headless';
import { GameConfig } from '../../../core/gameConfig';
import { hostPage } from '../../../core/hostPage';
import { BreakThroughData } from '../../../data/nodes/adventure/breakThroughNode';
import { cfg } from '../../../framework/cfg';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import type { MovieClip } from '../../../platform/kit/movieClip';
import { pointer } from '../../../platform/pointer';
import { ReqTempleRunPassMsg, ReqTempleRunStartMsg } from '../../../protocol/templeRun';
import { enterGame } from '../../login/enterGame';
import { BreakThoughUtils } from './breakThoughUtils';
import { BreakThroughRotationAnim } from './run/breakThroughRotationAnim';
import { BreakThroughtPlayer, Gain } from './run/breakThroughtPlayer';
import { make, type RunPart, runClock, type Scene } from './run/parts';
import { BreakThroughRoadAnim } from './run/scenery';

/**
 * Where the finger goes for either lane, 160 to each side of the middle of the road at 360.
 */
const [LEFT, RIGHT] = [200, 520];
/** The better lane at each event of the sandbox's road. */
const BEST_WAY = [
  RIGHT,
  RIGHT,
  LEFT,
  RIGHT,
  RIGHT,
  RIGHT,
  RIGHT,
  LEFT,
  LEFT,
  LEFT,
  LEFT,
  RIGHT,
  RIGHT,
  LEFT,
  LEFT,
];

const isOpen = (type: number) => !!GameUtils.dialogWindow?.hasShowingByWindowType(type);
const sceneOf = (player: Player) => player.find('roadNode')!.parent as Scene;

afterEach(() => {
  cfg.auditState = '0';
  GameConfig.enableBreakSiege = false;
});

async function veteran() {
  startAfresh();
  return play({ account: 'veteran' });
}

/** Keeps a finger on the team, and leads it into the lane that `laneAt` names for each event. */
async function run(player: Player, laneAt: (event: number) => number) {
  await player.taps('startClick');
  const { m_eventNode: events } = sceneOf(player);
  // A set, because an event stays below the line for several steps and must count once. Its size
  // is then the index of the event that comes next.
  const passed = new Set<unknown>();
  pointer.press(360, 1000);
  // The limit of 90 seconds ends a run that reaches neither dialog, so the test fails at its next
  // expectation instead of hanging.
  for (
    let ms = 0;
    ms < 90_000 && !isOpen(Type.BreakThroughSuccessDlg) && !isOpen(Type.BreakThroughFailDlg);
    ms += 100
  ) {
    for (const event of events.children) if (event.y >= 1100) passed.add(event);
    pointer.move(laneAt(passed.size), 1000);
    await player.wait(100);
  }
  pointer.release(360, 1000);
}

test('a stage that is run again is the one reported, and the next is the open one', async () => {
  const player = await veteran();
  let isClosed = false;
  BreakThoughUtils.openBreakThrough(() => {
    isClosed = true;
  });
  await player.taps('Chapter 1, stage 1');
  // Past the end of the table the finger stays in the left lane.
  await run(player, event => BEST_WAY[event] ?? LEFT);
  expect(player.sent(ReqTempleRunPassMsg)).toMatchObject([{ stageId: 101, svrType: 1 }]);
  await player.wait(2500);
  expect(isOpen(Type.GetGiftTip)).toBe(true);
  pointer.tap(360, 1200);
  await player.taps('Next stage');
  await player.see('Stage 2');
  // Stage 101 was run again although 102 was open already, so the next stage has to follow from
  // the one just run.
  expect(player.sent(ReqTempleRunStartMsg).map(({ stageId }) => stageId)).toEqual([101, 102]);

  // The sum less the better lane gives the other one: 720 - 520 = 200. Choosing worst at each
  // event makes sure that the run is lost.
  await run(player, event => LEFT + RIGHT - (BEST_WAY[event] ?? LEFT));
  await player.taps('Try again');
  // A new try begins with the full team again, not with what the lost run left of it.
  expect(sceneOf(player).m_team.m_count.m_count.text).toBe('10');
  await player.taps('skinBtn');
  await player.wait(500);
  // `sent` gives what has gone out since it was last asked, so the empty list means that the lost
  // run was not reported.
  expect([isClosed, isOpen(Type.BreakThroughMain), player.sent(ReqTempleRunPassMsg)]).toEqual([
    true,
    false,
    [],
  ]);
});

test('on a slow line the open stage is the one that is run', async () => {
  const player = await veteran();
  const started = () => player.sent(ReqTempleRunStartMsg).map(({ stageId }) => stageId);
  // Answers now come late enough for a tap to get ahead of them, which is the case under test.
  outside.delay = 20;
  onTestFinished(() => {
    outside.delay = 1;
  });
  BreakThoughUtils.openBreakThrough();
  await player.taps('Run');
  expect(started()).toEqual([102]);

  // The success dialog opens while the answer to the report is still under way. The next stage
  // must be 103 even so, not the 102 that was just won.
  services.data.BreakThroughData.reqTempleRunPass(102);
  BreakThoughUtils.openSuccess(() => {});
  await player.taps('Next stage');
  expect(started()).toEqual([103]);
});

test('a stage that is won while the line is broken counts all the same', async () => {
  const player = await veteran();
  const { BreakThroughData: node } = services.data;
  node.reqStart(102, {}, () => {});
  await player.wait(500);
  // The connection goes after the start is settled and before the report, so the report has to
  // wait for a new connection and still be counted.
  player.loseConnection();
  node.reqTempleRunPass(102);
  await player.until(() => player.sent(ReqTempleRunPassMsg).length, 'the report');
  await player.wait(500);
  expect(node.getData().getMaxPassStageId()).toBe(102);
});

test('in review, leaving asks first and holds the run where it is', async () => {
  const player = await veteran();
  const results: unknown[] = [];
  cfg.auditState = '1';
  BreakThoughUtils.openStageGame(result => results.push(result));
  await player.taps('startClick', 'skinBtn');
  const [event] = sceneOf(player).m_eventNode.children;
  const film = player.find('cloudEffect') as MovieClip;
  // Taken while the question is open; what follows is measured against these two values.
  const [{ y }, { frame }] = [event, film];
  await player.wait(600);
  expect(film.frame).toBe(frame);
  // The back button closes the question and lets the run go on.
  hostPage.backButtonEvent?.();
  await player.wait(50);
  // The time spent on the question must not be made up in one leap. The second check, a second
  // later, shows that the event does move again.
  expect(event.y - y).toBeLessThan(30);
  await player.wait(1000);
  expect(event.y - y).toBeGreaterThan(30);
  await player.taps('skinBtn', 'OK');
  await player.wait(500);
  // The callback comes exactly once, and without a result, as the run was broken off.
  expect(results).toEqual([undefined]);
});

test('who leaves in the moment of his victory sees his reward all the same', async () => {
  const player = await veteran();
  const { breakThroughParam } = cfg;
  onTestFinished(() => {
    cfg.breakThroughParam = breakThroughParam;
  });
  // With these numbers the run is won with nobody steering, inside the 30 seconds allowed below.
  cfg.breakThroughParam = { stagePassEvent: 2, playerHp: 100 };
  BreakThoughUtils.openStageGame();
  await player.taps('startClick');
  // The report going out marks the moment of victory, before the success dialog is up. Leaving
  // right then must bring the reward and drop that dialog.
  await player.until(() => player.sent(ReqTempleRunPassMsg).length, 'the victory', 30_000);
  await player.tap('skinBtn');
  await player.until(() => isOpen(Type.GetGiftTip), 'the reward');
  expect(isOpen(Type.BreakThroughSuccessDlg)).toBe(false);
});

test('in loop mode the next stage follows the boss, and nothing is reported', async () => {
  const player = await veteran();
  const { breakThroughParam } = cfg;
  onTestFinished(() => {
    cfg.breakThroughParam = breakThroughParam;
  });
  cfg.auditState = '1';
  cfg.breakThroughParam = { enableLoop: 1, stagePassEvent: 2, playerHp: 100 };
  BreakThoughUtils.openStageGame();
  await player.taps('startClick');
  const { m_stage: stage } = sceneOf(player);
  const first = stage.text;
  // The stage's label is the sign here, since loop mode opens no dialog between two stages.
  await player.until(() => stage.text !== first, 'the next stage', 30_000);
  expect([isOpen(Type.BreakThroughSuccessDlg), player.sent(ReqTempleRunPassMsg)]).toEqual([false, []]);
});

test('a new player begins with the runner where the edition has it, and finds its icon afterwards', async () => {
  await veteran();
  startAfresh();
  GameConfig.enableBreakSiege = true;
  const player = await play();
  await player.until(() => isOpen(Type.BreakThroughStage), 'the stages');
  await player.wait(1000);
  expect(isOpen(Type.FuncOpenTip), 'what is open is known when the main page comes').toBe(false);
  await player.taps('back');
  await player.see('Breakout');
});

test('in review everybody begins with the runner, and the main page comes after it', async () => {
  const player = await veteran();
  // Just as much of a login screen as `enterGame` needs here. The call of `leave` tells that the
  // main page takes over.
  const login = { isDispose: false, leave: vi.fn() };
  GameConfig.enableBreakSiege = true;
  cfg.auditState = '1';
  enterGame(login);
  await player.see('Run');
  // As the login screen does after a lost connection.
  enterGame(login);
  // The second entry must not bring the main page up over the runner that is still open.
  await player.wait(1000);
  expect(login.leave).not.toHaveBeenCalled();
  await player.taps('back');
  await player.until(() => login.leave.mock.calls.length, 'the main page');
});

test('which stages may be played', async () => {
  await veteran();
  const progress = new BreakThroughData();
  const { nStageId } = services.data.ExpeditonNode.getData()!;
  // 0 means that the stage may be played. With nothing passed that holds for 101, while 102 is
  // refused with 1, as the stage before it is not passed.
  expect([
    progress.getOpenStageId(),
    progress.isPassStage(101, nStageId),
    progress.isPassStage(102, 0),
  ]).toEqual([101, 0, 1]);
  progress.setMaxPass(103);
  // The same stage twice, with just the second argument changed: one below the player's expedition
  // stage lets him in, that stage itself refuses with 2.
  expect([progress.isPassStage(201, nStageId - 1), progress.isPassStage(201, nStageId)]).toEqual([0, 2]);
  expect([progress.isPassChapter(1), progress.isPassChapter(2), progress.isPassNextStage(201)]).toEqual([
    true,
    false,
    false,
  ]);
  progress.setMaxPass(203);
  expect(progress.getOpenStageId()).toBe(9999999);
});

test('the pieces of a run', async () => {
  await veteran();
  const scene = make('BreakThroughScene');
  const road = new BreakThroughRoadAnim(scene);
  // Collects the frames in which a strip was laid. A new strip lies at -130 only in that frame, as
  // the next update moves it on.
  const frames = Array.from({ length: 21 }, (_, i) => i + 1).filter(() => {
    road.updateRoad(30);
    return scene.m_roadNode.children.at(-1)!.y === -130;
  });
  // At 30 ms a frame, 100 ms are first exceeded in frame 4 with 20 left over, then in frame 7 with
  // 10 left. The next three frames make exactly 100, which is not enough, so the third strip waits
  // until frame 11.
  expect(frames.filter(frame => frame > 1)).toEqual([4, 7, 11, 14, 17, 21]);

  const team = new BreakThroughtPlayer(scene);
  // The team starts with 10, so this makes 30, and adding 0 leaves it there.
  team.addEvent(Gain.multiply, 3);
  team.addEvent(Gain.add, 0);
  team.reduce(50);
  // One millisecond short of `HIT_TIME`: the blow is seen but has not counted yet. The single step
  // further down completes it, and the count ends at 0 instead of -20.
  runClock.step(799);
  expect(team.getCount()).toBe(30);
  team.play();
  pointer.press(360, 1000);
  pointer.move(719, 1000);
  runClock.step(1);
  pointer.release(719, 1000);
  // The finger went to 719, but the team stops at 690, near the edge of the road.
  expect([team.getCount(), team.getX()]).toEqual([0, 690]);
  // more than the table of formations knows
  team.addEvent(Gain.add, 5000);
  expect(scene.m_team.m_count.m_count.text).toBe('5000');
  team.destroy();

  const dial: RunPart<'BreakThroughAdd2'> = make('BreakThroughAdd2');
  const needle = new BreakThroughRotationAnim(dial);
  // Sector n lies between entry n and entry n + 1, so the first spans -36 to -10. Five bounds make
  // four sectors, one for each value given to `start`.
  const bounds = [-36, -10, 6, 18, 36];
  for (let round = 0; round < 20; round++) {
    let sector = -1;
    needle.start([1, 2, 3, 4], chosen => {
      sector = chosen;
    });
    // The dial hides itself when it is done, and that ends the loop.
    while (dial.visible) runClock.step(16);
    expect(dial.m_arrow.rotation).toBeGreaterThanOrEqual(bounds[sector]);
    expect(dial.m_arrow.rotation).toBeLessThanOrEqual(bounds[sector + 1]);
  }
});
