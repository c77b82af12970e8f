/*
 * Exercises the fight's camera on simulated frames: following the fighters, being dragged by the
 * player, and being moved by the arena, the stage change and the shake. The helpers build an empty
 * fight with a camera, and optionally a drag already under way. Most tests then step time and look
 * at _lockCamera, which shows whether a drag or a scripted move still holds the camera. Expected
 * times are whole frames of 33 ms, so they lie slightly above the configured delays.
 */
import { describe, expect, test, vi } from 'vitest';
import { givenField, givenFight, STEP } from '../../../test/givenFight';
import { point3 } from '../../d3/ui/stageCamera';
import { pointer } from '../../platform/pointer';
import { GameCenter } from '../entry/gameCenter';
import { CopyUtil } from '../zone/copyUtil';
import { BaseFight } from './baseFight';
import { CameraCtrl } from './cameraCtrl';
import { CameraArena, CameraHook } from './cameraMoves';
import { FigthUCameraSetting } from './cameraSetting';
import { CameraShake } from './cameraShake';

/** An empty fight, whose camera nobody else moves. */
function givenCamera() {
  const field = givenField();
  const fight = new BaseFight();
  fight.camera.addCamera();
  return { ...field, fight, camera: fight.getCamera() };
}

/**
 * A drag in progress: the finger has moved 10 pixels, which at 0.4 degrees each takes the angle
 * from 270 to 266.
 */
function givenDrag() {
  const scene = givenCamera();
  const drag = scene.fight.field.getDragCameraManager();
  // A slide is scaled by the length of the last frame, so one has to pass before it.
  scene.pass(STEP);
  pointer.x = 100;
  drag._moveCameraDown();
  pointer.x = 110;
  drag._moveCameraSlide();
  return { ...scene, drag };
}

describe('the camera that follows', () => {
  test('looks at the middle, and widens and flattens as the fighters spread', () => {
    const { fight, team1 } = givenFight({ team1: [1001, 1001, 1001, 1001], team2: [1002] });
    const places = [-10, 0, 10, 0, 0, -40, 150, 0];
    // The last of the four stands at x 150, yet the first expected value stays 0: one so far off
    // does not pull the view along.
    for (const [index, god] of team1.entries()) god.setPosition(places[2 * index], 0, places[2 * index + 1]);
    const view = new CameraCtrl().cameraData(fight, 35, -45);
    expect(view).toEqual([0, -2.2, 35.68, -44.6].map(value => expect.closeTo(value, 1)));
  });

  test('takes one of the settings that are due in each frame', () => {
    givenCamera();
    const setting = FigthUCameraSetting.Instance;
    setting.m_timeQueueData = [1, 2].map(m_startDis => [500, { ...setting.m_begingData!, m_startDis }]);
    const after = (ms: number) => {
      setting.runTime(ms);
      return CameraCtrl.Instance.m_startDis;
    };
    // 10 is the default that addCamera applied. Both entries are due at 500, but each call takes
    // only one, so the second has to wait for the third call.
    expect([499, 500, 500].map(after)).toEqual([10, 1, 2]);
  });

  test('dragons aim at the middle of the fighters also while the player swings the camera', () => {
    const { fight, team1, team2, pass } = givenFight({ team1: [1001], team2: [1002] });
    fight.pauses.setPauseFighting(true);
    // Pressing alone locks the camera, so onUpdateCameraLookPos only computes the view with
    // cameraData and leaves the camera itself in place.
    fight.field.getDragCameraManager()._moveCameraDown();
    for (const fighter of [...team1, ...team2]) fighter.setPosition(20, 0, fighter.getZ());
    pass(STEP);
    expect(fight.field.getDragonFightManager().getDragonBeginX()).toBeCloseTo(20);
  });

  // The camera already has the goal's z, so the distance is x alone. 600 exceeds the longest glide
  // of 500 and is jumped; 300 is covered by the factor 0.1, which gives 30.
  test.each([
    [600, 600],
    [300, 30],
  ])('on its way to a point %i away it gets to %i', (x, reached) => {
    const { fight, camera } = givenCamera();
    fight.camera.cameraLerpMove(x, 0, 0, 0.1);
    expect(camera.position.x).toBeCloseTo(reached);
  });
});

describe('a drag', () => {
  test('swings the camera, which turns back by itself to where it was', () => {
    const { fight, camera, drag, until } = givenDrag();
    expect([drag.m_nowAngle, fight.camera._lockCamera, camera.jqRenderAll]).toEqual([266, true, true]);
    // 266 - 221 = 45. On release, angles below 90 get a full turn added, so the camera goes 135
    // degrees down from 405 to 270 instead of 225 up from 45.
    drag.addAngle(-221);
    drag._moveCameraUp();
    expect(drag.m_nowAngle).toBe(405);
    until(() => !fight.camera._lockCamera);
    expect([camera.angleY, camera.jqRenderAll]).toEqual([0, false]);
    expect(camera.position.toArray()).toEqual([0, 53, 61].map(value => expect.closeTo(value)));
  });

  test('leaves a free camera where it is, until the player locks it again; a tap moves nothing', () => {
    const { fight, drag, pass, until } = givenDrag();
    GameCenter.displayFight = fight;
    GameCenter.setLockCameraUI(false);
    drag._moveCameraUp();
    pass(2000);
    // The angle is still set, so this drag goes on from 266, and another 10 pixels lead to 262.
    drag._moveCameraDown();
    pointer.x += 10;
    drag._moveCameraSlide();
    drag._moveCameraUp();
    pass(2000);
    expect(drag.m_nowAngle).toBe(262);
    GameCenter.setLockCameraUI(true);
    until(() => !fight.camera._lockCamera);

    GameCenter.setLockCameraUI(false);
    // Without a slide the angle is still 270, so the release starts the way back even for a free
    // camera, and the first frame of it already arrives and unlocks.
    drag._moveCameraDown();
    drag._moveCameraUp();
    pass(STEP);
    expect(fight.camera._lockCamera).toBe(false);
  });

  test.each<[string, (scene: ReturnType<typeof givenDrag>) => void]>([
    [
      'the release, though it is forbidden meanwhile',
      ({ fight, drag }) => {
        // A forbidden drag counts as not free, so the release still sends the camera home.
        fight.camera.enableDragCamera = false;
        drag._moveCameraUp();
      },
    ],
    ['its fight, which leaves the screen before the finger does', ({ fight }) => fight.hide()],
  ])('ends with %s', (_, end) => {
    const scene = givenDrag();
    end(scene);
    scene.pass(1000);
    expect(scene.fight.camera._lockCamera).toBe(false);
  });
});

describe('scripted moves', () => {
  test('the arena gives the camera back before its banner comes', () => {
    const { fight, camera, until } = givenCamera();
    const banner = vi.spyOn(CopyUtil, 'playPKBeginEffect');
    // The move only ever unlocks; without this lock the condition below would hold from the start.
    fight.camera.setLockCamera(true);
    new CameraArena(fight, point3(0, 0, -45)).run();
    // The swing ends at 500 + 800 = 1300 ms, which the 40th frame reaches at 1320. The banner is
    // due at 2050, which falls to the 63rd frame at 2079.
    expect(until(() => !fight.camera._lockCamera)).toBe(1320);
    expect([camera.fieldOfView, camera.angleX, camera.position.y]).toEqual([35, -38, 53]);
    expect(1320 + until(() => banner.mock.calls.length)).toBe(2079);
  });

  test('the arena shows no banner over the result of a fight that is over by then', () => {
    const { fight, pass } = givenCamera();
    const banner = vi.fn();
    const camera = new CameraArena(fight, point3(0, 0, -45));
    camera.setEffectFunc(banner);
    camera.run();
    pass(1000);
    // The fight is decided 1000 ms in, before the banner is due at 2050; the wait that follows
    // runs well past that moment.
    fight.onFightOver();
    pass(3000);
    expect(banner).not.toHaveBeenCalled();
  });

  test('a change of stage goes over the top to the new place, and ends with its fight', () => {
    const { fight, camera, until, pass } = givenCamera();
    const [top, done] = [vi.fn(), vi.fn()];
    fight.scene.setMainCharBeginPos(5, 10);
    new CameraHook(fight, top, done).run();
    // The rise takes 150 + 2100 = 2250 ms, reached by the 69th frame.
    expect(until(() => top.mock.calls.length)).toBe(2277);
    // The camera is placed before onTop runs: x is 5, y is 53 - 20 = 33 and z is 10 + 61 = 71.
    expect(camera.position.toArray()).toEqual([5, 33, 71]);
    fight.onDelete();
    pass(3000);
    expect(done).not.toHaveBeenCalled();
  });

  test('a move that begins while the camera turns back from a drag keeps it', () => {
    const { fight, camera, drag, pass } = givenDrag();
    drag._moveCameraUp();
    // Taking the camera first ends the drag, which unlocks it, and only then locks it. The other
    // way round, the move would lose its lock.
    fight.camera.setScriptedCamera(true);
    pass(2000);
    expect([fight.camera._lockCamera, camera.angleY]).toEqual([true, 0]);
  });

  test('a leap that comes while the camera turns back from a drag leads to its place at once', () => {
    const { fight, camera, drag, pass } = givenDrag();
    drag._moveCameraUp();
    // An immediate look ends the drag and then moves with factor 1, so the whole 40 is covered in
    // one go.
    fight.camera.cameraLookPos(40, 0, 0, true);
    pass(STEP);
    expect([fight.camera._lockCamera, camera.angleY, camera.position.x]).toEqual([false, 0, 40]);
  });

  test('a shake moves once more than its count, and bars others for a second', () => {
    const { camera, until } = givenCamera();
    // Spied on only now, so that the placing in addCamera is not counted.
    const moves = vi.spyOn(camera.position, 'set');
    CameraShake.ing = true;
    new CameraShake().runIt(camera, 10, 3, 1, 2);
    // With a period of 2, the four moves fall on frames 2, 4, 6 and 8, and frame 9 notices the
    // end. The cool-down of 1000 ms then needs 31 frames.
    expect(until(() => !CameraShake.ing)).toBe((9 + 31) * STEP);
    expect(moves).toHaveBeenCalledTimes(4);
  });
});
