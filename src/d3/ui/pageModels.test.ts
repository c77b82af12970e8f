/*
 * Tests how models and effects of pages are placed, loaded, turned, tapped and cleared, through
 * the real managers with loading, time and the finger under control. A request to the loader only
 * leaves a callback in `awaited`; `arrive` runs it, so a test decides in which order things come.
 * `clock.step` moves time and `pointer` plays the finger. Page, scene and `awaited` are new for
 * each test, but the managers, the clock and ScreenConfig are shared, so a test that changes the
 * screen sets it back itself.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { given, givenClient } from '../../../test/given';
import { DisplayLayerManager } from '../../core/displayLayerManager';
import { ScreenConfig } from '../../core/screenConfig';
import { q_god } from '../../data/config/godTables';
import { Animator } from '../../engine_ext/animator/animator';
import { loader3D } from '../../engine_ext/hierarchy/loader3D';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { clock } from '../../platform/clock';
import { tween } from '../../platform/tween';
import '../../platform/kit/build';
import { Component } from '../../platform/kit/component';
import { stage } from '../../platform/node';
import { pointer } from '../../platform/pointer';
import { report } from '../../platform/report';
import '../../ui/packages/D3';
import { AvatarRenderer3D } from '../object/avatarRenderer3D';
import { ModelReferenceCounter } from '../res/referenceCounters';
import { combineD3Url } from '../res/resourceNames';
import { makeStandInModel } from '../res/standInModel';
import { LoadModelProgress } from './loadModelProgress';
import { UIModelDragRequest } from './modelDrag';
import { with3D } from './onDemand';
import { point3 } from './stageCamera';
import { UI3DPlayer } from './ui3DPlayer';
import { UI3DScene } from './ui3DScene';
import { SUMMONED_GOD, UIDynamicModelManager } from './uiDynamicModelManager';
import { UIModelManager } from './uiModelManager';

const [HERO, OTHER, STILL] = [7, 8, 9];
const heard: unknown[] = [];

let page: Component;
let scene: UI3DScene;
/** What is asked for and hasn't come, by name. */
let awaited: Map<string, () => void>;

const models = () => UIModelManager.Instance;
const shown = () => scene.effectLayer!.children as Sprite3D[];
/**
 * Throws if the name was not asked for. Of several requests for one name, the map keeps the last
 * callback only.
 */
const arrive = (name: string) => awaited.get(name)!();
/** What a model does right now. */
function actionOf(model: Sprite3D): string | undefined {
  let animator: Animator | undefined;
  model.traverse(part => {
    animator ??= (part as Sprite3D).getComponent?.(Animator);
  });
  const layer = animator?.getControllerLayer();
  // While one action fades into another, the one that it fades into counts, so an action is seen
  // as soon as it has begun.
  return (layer?._crossState ?? layer?._currentState)?.name;
}
/**
 * A turn is read from the third child, not from the root, and changed from radians to whole
 * degrees.
 */
const angleOf = (model: Sprite3D) => Math.round((model.children[2].rotation.y * 180) / Math.PI);

beforeAll(async () => {
  givenClient();
  // Three cases: HERO has an action, a voice and an effect to show, OTHER only an action, and
  // STILL none of them.
  given(q_god, [
    { q_id: HERO, q_modelOut: 'M_hero_1', q_showPose: 999, q_showVoice: 'hey', q_showEff: 'shine' },
    { q_id: OTHER, q_modelOut: 'M_other_1', q_showPose: 105 },
    { q_id: STILL, q_modelOut: 'M_still_1' },
  ]);
  DisplayLayerManager.Instance;
  // The array is both the owner of the listener and the list of sounds, so it has to stay the same
  // array for the whole run.
  MsgDispatcher.Instance.addListener(Message.Play_Sound, heard, (sound: unknown) => heard.push(sound));
  // with3D gets the promise's resolve as its callback, so the tests begin once the 3D code is
  // there.
  await new Promise(with3D);
});

beforeEach(() => {
  models().clear();
  page?.dispose();
  page = stage.add(new Component());
  page.setSize(720, 1280);
  scene = new UI3DScene(page);
  awaited = new Map();
  // Emptied in place, since the listener holds on to this very array.
  heard.length = 0;
  loader3D.load = (address, done) => {
    const name = /(\w+)\.lh/.exec(address)![1];
    awaited.set(name, () => {
      // Cached before `done` is called, because the result is read back from the cache.
      loader3D.cacheRes(address, makeStandInModel(name));
      done?.(loader3D.getRes(address));
    });
  };
  // Models that came in an earlier test would still be in the cache, so these names are dropped
  // and must arrive anew.
  for (const name of ['M_hero_1', 'M_other_1', 'M_still_1', 'a', 'b']) loader3D.clearRes(combineD3Url(name));
});

test('places of the stage and of a scene', () => {
  // The middle of a stage of 720 by 1280 is (0, -10) in the scene, at 64 pixels to a unit. getPos
  // writes its result into the point that it is given, also over the 5 in z.
  const offset = point3(360, 640, 5);
  const place = scene.getPos(page, offset);
  expect(place).toBe(offset);
  expect(place).toEqual(point3(0, -10, 0));
  expect(scene.convertScreenCoord(360, 640)).toEqual(point3(0, -10, 0));

  // Unlike getPos, this must leave the caller's point as it was, so that a constant can be passed
  // again and again.
  const constant = { x: 360, y: 640 };
  scene.loadEffectAtSprite('a', page, constant);
  expect(constant).toEqual({ x: 360, y: 640 });

  // A height of 1536 makes 24 units with the middle at -12. A fixed camera stays at 20 and -10;
  // once it is freed it takes the new values without another onResize.
  scene.setFixedCamera(true);
  ScreenConfig.WINDOW_HIGHT = 1536;
  scene.onResize();
  expect(scene.Camera).toMatchObject({ orthographicVerticalSize: 20, position: point3(0, -10, 30) });
  scene.setFixedCamera(false);
  expect(scene.Camera).toMatchObject({ orthographicVerticalSize: 24, position: point3(0, -12, 30) });
  ScreenConfig.WINDOW_HIGHT = 1280;
});

test('an effect within a node stands over it, also below a notch and on a page that still comes in', () => {
  const part = page.add(new Component());
  part.setPosition(360, 320);
  part.setScale(2);
  const drawnAt = () => {
    // The point lies at 320 + 2 * 32 = 384 pixels, which is 6 units down. getPos counts from the
    // node's own position, so 360 and 320 are taken off to ask for the same point.
    const places = [scene.placeWithin(part, { x: 0, y: 32 }), scene.getPos(part, { x: -360, y: 32 - 320 })];
    expect(places[0]).toEqual(places[1]);
    // The layer is itself lowered by the notch, so only the sum tells where something is drawn.
    return places[0].y + scene.effectLayer!.position.y;
  };
  expect(drawnAt()).toBe(-6);
  // 64 pixels lower the layer by 1, so the place within it has to be 1 higher for the sum to stay
  // at -6.
  ScreenConfig.UIPosYForFringe = 64;
  scene.onResize();
  expect(drawnAt()).toBe(-6);
  ScreenConfig.UIPosYForFringe = 0;
  scene.onResize();
  const { y } = page;
  // The page is 30 pixels too low and on its way. With `arrives` the place is counted from where
  // it will rest, so the answer is the same before and after the tween.
  page.y += 30;
  tween(page, { y }, 200, { arrives: true });
  expect(drawnAt()).toBe(-6);
  clock.step(300);
  expect(drawnAt()).toBe(-6);
});

test('a scene follows a screen that is turned, also down below its notch', () => {
  const turn = (height: number, notch: number) => {
    Object.assign(ScreenConfig, { WINDOW_HIGHT: height, UIPosYForFringe: notch });
    MsgDispatcher.Instance.sendEvent(Message.STAGE_RESIZE);
  };
  const layer = scene.effectLayer!;
  // 1600 / 64 gives 25 units of height, and the notch of 64 puts the layer at -1.
  turn(1600, 64);
  expect([scene.Camera.orthographicVerticalSize, layer.position.y]).toEqual([25, -1]);
  // A scene whose page is off the stage no longer follows: the notch is gone, yet its layer stays
  // at -1.
  page.removeSelf();
  turn(1280, 0);
  expect(layer.position.y).toBe(-1);
});

test('an effect goes along with the window that it was put over when the screen changes', () => {
  const dialog = page.add(new Component());
  dialog.setPosition(60, 320);
  scene.loadEffectAtSprite('a', dialog, { x: -60, y: 0 });
  arrive('a');
  const [effect] = shown();
  const { x, y } = effect.position;
  // What moves by itself, as a dialog that opens, leaves its effects alone.
  dialog.setPosition(60, 300);
  // The place of the dialog before the change is taken now, at 300. From there to 428 it is 128
  // pixels, so the effect goes down by 2; the earlier 20 pixels don't count.
  MsgDispatcher.Instance.sendEvent(Message.BEFORE_STAGE_RESIZE);
  MsgDispatcher.Instance.sendEvent(Message.STAGE_RESIZE);
  dialog.setPosition(60, 428);
  // The effect is moved with a later frame, when the page has had time to lay out its windows
  // again.
  clock.step(16);
  expect(effect.position).toMatchObject({ x, y: y - 2 });
});

test('an effect on a page that still comes in while the screen changes stands where the page comes to rest', () => {
  const { y } = page;
  // Half a screen below its rest, so an effect placed by where the page is just now would be 10
  // units off.
  page.y += 640;
  tween(page, { y }, 200, { arrives: true });
  const place = (name: string) => {
    scene.loadEffectAtSprite(name, page, { x: 0, y: 0 });
    arrive(name);
  };
  place('a');
  MsgDispatcher.Instance.sendEvent(Message.BEFORE_STAGE_RESIZE);
  MsgDispatcher.Instance.sendEvent(Message.STAGE_RESIZE);
  clock.step(100);
  clock.step(200);
  place('b');
  const [early, late] = shown();
  expect(early.position.y).toBe(late.position.y);
});

test('an effect that arrives when the screen has changed goes where its window is by then', () => {
  const dialog = page.add(new Component());
  const place = (name: string) => scene.loadEffectAtSprite(name, dialog, { x: 0, y: 0 });
  place('late');
  MsgDispatcher.Instance.sendEvent(Message.STAGE_RESIZE);
  // The window moves between request and arrival. The second effect is asked for after the move
  // and gives the place that the first must have too.
  dialog.setPosition(60, 448);
  arrive('late');
  place('usual');
  arrive('usual');
  const [late, usual] = shown();
  expect(late.position).toMatchObject({ x: usual.position.x, y: usual.position.y });
});

test('a scene that clears itself shows the effect that came last; models may be gone before they are deleted', () => {
  scene.setAutoClear(true);
  scene.loadEffectEx('a', point3());
  scene.loadEffectEx('b', point3(1, 2, 3));
  arrive('b');
  expect(shown()).toMatchObject([{ name: 'b', position: { x: 1, y: 2, z: 3 } }]);
  // The order of arrival decides, not that of the requests: `a` was asked for first but comes
  // last, so it replaces `b`.
  arrive('a');
  expect(shown().map(({ name }) => name)).toEqual(['a']);

  const player = new UI3DPlayer();
  scene.addChild(player.getGameObject());
  // This destroys the player's object before the player itself is deleted. onDelete has to bear
  // that, and a new player must not be given the destroyed object.
  scene.clearEffect();
  player.onDelete();
  expect(new UI3DPlayer().getGameObject().destroyed).toBe(false);
});

test('an effect that is asked for before a clearing no longer comes, and all go with a scene that is dropped', () => {
  const come: string[] = [];
  for (const name of ['a', 'b']) {
    // The second round clears after `a` was asked for. So `a` neither enters the scene nor reaches
    // its callback, even though it arrives last.
    scene.clearEffect();
    scene.loadEffectEx(name, point3(), undefined, effect => come.push(effect.name));
  }
  arrive('b');
  arrive('a');
  expect([come, shown().map(({ name }) => name)]).toEqual([['b'], ['b']]);

  const [effect] = shown();
  scene.onDelete();
  expect(effect.destroyed).toBe(true);
});

test('how far a model has loaded, and that nobody waits for one that is deleted', () => {
  const player = new UI3DPlayer();
  // Without a renderer there is nothing to wait for, which counts as fully loaded.
  expect(player.getProgress()).toBe(1);
  expect(() => player.setAlpha(1)).toThrow('setAlpha must call after setAvatarRenderer');
  expect(() => player.setInitAlpha(1)).toThrow('setInitAlpha must call after setAvatarRenderer');
  const renderer = new AvatarRenderer3D(player, player);
  player.setAvatarRenderer(renderer);
  player.dressCloth('M_hero_1');
  // Progress is cut to two places, not rounded: 0.456 gives 0.45.
  vi.spyOn(renderer, 'getClothProgress').mockReturnValue(0.456);
  expect(player.getProgress()).toBe(0.45);
  const cancel = vi.spyOn(loader3D, 'cancelLoadByUrl');
  player.onDelete();
  expect(cancel).toHaveBeenCalledWith(combineD3Url('M_hero_1'));
});

test('a bar goes when its model is there, after three seconds, or with all others', () => {
  const bar = (progress: number) => new LoadModelProgress(() => progress, 0, 0, page).autoUpdate();
  const count = () => page.children.length;
  const steps = (ms: number) => {
    clock.step(ms);
    return count();
  };
  bar(1);
  bar(0.456);
  // The full bar goes with the first frame. The other is still there after 2916 ms and gone after
  // 3016, past its limit of 3000.
  expect([count(), steps(16)]).toEqual([2, 1]);
  expect([steps(2900), steps(100)]).toEqual([1, 0]);
  bar(0);
  bar(0);
  MsgDispatcher.Instance.sendEvent(LoadModelProgress.MSG_CLEAR);
  expect(count()).toBe(0);
});

test('the bar of a later model isn’t ended by the limit of the one before', () => {
  const ended = vi.fn();
  const events = MsgDispatcher.Instance;
  events.addListener(Message.Delete_LoadModelProgress, ended, ended);
  const begin = () => UIDynamicModelManager.Instance.beginLoadModelProgress(() => 0.5, 0, 0);
  begin();
  clock.step(2000);
  begin();
  clock.step(2000);
  // 4000 ms have passed, and the first bar's limit would have struck at 3000. The second began at
  // 2000, so its end is due at 5000.
  expect(ended).not.toHaveBeenCalled();
  clock.step(1000);
  expect(ended).toHaveBeenCalledOnce();
  events.removeListener(Message.Delete_LoadModelProgress, ended, ended);
});

/**
 * Reads `scene` and `page` when it is called, so a test may put another scene in place and call it
 * again.
 */
const god = (id: number, model: string, pose: number) => ({
  data: [model, pose, scene, page, id, null, page],
});

test('the hero of a page turns with the finger, shows itself when tapped, and goes with the page', () => {
  const loaded = vi.fn();
  models().showGod(god(OTHER, 'M_other_1', 105));
  models().showGod(god(HERO, 'M_hero_1', 999), loaded);
  arrive('M_hero_1');
  expect(loaded).toHaveBeenCalledOnce();
  const [hero] = shown();
  expect(hero).toMatchObject({ position: { x: 0, y: -10.35 }, scale: { x: 1.2 } });

  // The first move only sets the start. The second goes 40 pixels at 0.5 degrees each, which makes
  // 20, and so long a way is no tap: no action, no voice.
  pointer.press(300, 400);
  pointer.move(300, 400);
  pointer.move(340, 400);
  pointer.release(340, 400);
  expect([angleOf(hero), actionOf(hero), heard]).toEqual([20, 'idle', []]);

  pointer.tap(300, 400);
  // The second tap falls into the running action and is ignored, so the voice is heard once.
  pointer.tap(300, 400);
  expect([actionOf(hero), heard]).toEqual(['showpose', ['hey']]);
  // 80 frames of 16 ms, 1280 ms in all, are enough for the action to end and for the hero to stand
  // again.
  for (let i = 0; i < 80; i++) clock.step(16);
  expect(actionOf(hero)).toBe('idle');
  pointer.tap(300, 400);
  expect(heard).toEqual(['hey', 'hey']);

  const free = vi.spyOn(ModelReferenceCounter, 'release');
  models().clear();
  expect(free).toHaveBeenCalledWith('M_hero_1');
  // The effect was asked for by a tap but comes after the clearing, so it must not enter the
  // scene.
  arrive('shine');
  expect(shown()).toHaveLength(0);
});

test('a hero that is tapped before it has come shows itself then, and can be tapped again', () => {
  models().showGod(god(HERO, 'M_hero_1', 999));
  // There is nothing to animate yet; the tap is kept and played when the model arrives.
  pointer.tap(300, 400);
  arrive('M_hero_1');
  const [hero] = shown();
  expect(actionOf(hero)).toBe('showpose');
  for (let i = 0; i < 80; i++) clock.step(16);
  expect(actionOf(hero)).toBe('idle');
  pointer.tap(300, 400);
  expect(actionOf(hero)).toBe('showpose');
});

test('a screen that was covered has its model again, whatever the other and the news did meanwhile', () => {
  const below = scene;
  models().showGod(god(HERO, 'M_hero_1', 999));
  arrive('M_hero_1');
  const cover = stage.add(new Component());
  // From here on `god` and `shown` mean the covering screen, until `scene` is set back to `below`.
  scene = new UI3DScene(cover);
  models().showGod(god(OTHER, 'M_other_1', 105));
  arrive('M_other_1');
  expect(below.effectLayer!.children).toHaveLength(1);

  scene = below;
  // The lower screen gets another hero while it is covered. That one must replace the first, so a
  // single model is found there later.
  models().showGod(god(STILL, 'M_still_1', 0));
  arrive('M_still_1');
  cover.removeSelf();
  models().leave(cover);
  // Leaving twice must not take away the model of the screen below as well.
  models().leave(cover);
  expect(below.effectLayer!.children).toHaveLength(1);
  pointer.press(300, 400);
  pointer.move(300, 400);
  pointer.move(340, 400);
  pointer.release(340, 400);
  expect(angleOf(shown()[0])).toBe(20);
  models().leave(page);
  expect(shown()).toHaveLength(0);
});

test('the boss of a page stands there still when the window of a summon has closed over it', () => {
  const manager = UIDynamicModelManager.Instance;
  manager.showActivityBoss({ monsterID: 1, scale: 1, offsetY: 0, angle_y: 0 }, scene);
  const result = new UI3DScene(page.add(new Component()));
  manager.onModelShow(SUMMONED_GOD, [q_god.find(HERO), result, point3()]);
  // Takes away the summoned god only; the boss is held by the same manager and has to stay until
  // `clear`.
  manager.onModelDelete(SUMMONED_GOD);
  expect([shown().length, result.effectLayer!.children.length]).toEqual([1, 0]);
  manager.clear();
  expect(shown()).toEqual([]);
});

test('the effect of a summoned god that comes late does not play around the next one', () => {
  const show = (id: number) =>
    UIDynamicModelManager.Instance.onModelShow(SUMMONED_GOD, [q_god.find(id), scene, point3()]);
  show(HERO);
  arrive('M_hero_1');
  // Gives the first god the time to ask for its effect, which then arrives when the next one is
  // already shown.
  for (let i = 0; i < 30; i++) clock.step(16);
  show(STILL);
  arrive('shine');
  // The one child is the next god's own object, which is in the scene even before its model has
  // arrived.
  expect(shown()).toHaveLength(1);
  UIDynamicModelManager.Instance.clear();
});

test('a hero without a show action waits for the next clearing', () => {
  models().showGod(god(STILL, 'M_still_1', 0));
  arrive('M_still_1');
  // Code 0 stands for no action, so the tap leaves the model idle and plays no voice.
  pointer.tap(300, 400);
  expect([actionOf(shown()[0]), heard]).toEqual(['idle', []]);
});

// Distances are taken from the press at (230, 1000). In the second case both places are 140 to the
// side and 445 up, and a tie keeps the first. In the third they are about 598 and 588 away, so the
// second model is turned.
test.each([
  [
    'one place: the first',
    [
      [0, 0],
      [0, 0],
    ],
    0,
  ],
  [
    'as far from both: the first',
    [
      [90, 555],
      [370, 555],
    ],
    0,
  ],
  [
    'the nearer one',
    [
      [630, 555],
      [174, 415],
    ],
    1,
  ],
])('a drag turns the model at %s', (_, places, turned) => {
  const players = places.map(([x, y]) => {
    const player = new UI3DPlayer();
    models().m_dragRequestList.push(Object.assign(new UIModelDragRequest(), { x, y, model: player }));
    return player;
  });
  models().setDragArea(0, 120, 720, 500);
  models()._dragEnabled = true;
  pointer.press(230, 1000);
  // The first move sets the start at 100, wherever it is. The next is below the area, which goes
  // from 120 to 620, and is skipped without moving the start. Then 120 - 100 = 20 pixels give 10
  // degrees. The last lies right on the upper edge, which is outside.
  for (const [x, y] of [
    [100, 1000],
    [200, 1000],
    [120, 300],
    [130, 120],
  ])
    pointer.move(x, y);
  pointer.release(0, 0);
  // After the release a move inside the area must not turn anything.
  pointer.move(500, 300);
  expect(players.map(player => player.getAngle())).toEqual([0, 1].map(i => (i === turned ? 10 : 0)));
});

test('groups: empty places stay empty, an empty entry ends a row, and too many are refused', () => {
  const chosen = vi.fn();
  models().showOnPantheon(
    scene,
    [
      [HERO, 0],
      [0, 0],
      [OTHER, 0],
    ],
    page,
    chosen,
  );
  arrive('M_hero_1');
  arrive('M_other_1');
  expect(shown().map(actionOf)).toEqual(['idle', 'idle']);
  // The two taps give one choice, index 2. The empty place keeps its number, so OTHER isn't moved
  // up to 1, and only its model acts.
  pointer.tap(241, 400);
  pointer.tap(240, 400);
  expect([chosen.mock.calls, shown().map(actionOf)]).toEqual([[[2]], ['idle', 'atk105']]);

  models().clear();
  // The null ends the row, so the hero after it isn't shown.
  models().showGodsNewServerRank(scene, [[HERO], null, [OTHER]]);
  arrive('M_hero_1');
  expect(shown()).toHaveLength(1);

  // Each list is one longer than allowed. It is refused as a whole, with an error and no model,
  // rather than cut to the limit.
  const error = vi.spyOn(report, 'error').mockImplementation(() => {});
  models().clear();
  models().showOnPantheon(scene, Array(6).fill([HERO, 0]));
  models().showGodsNewServerRank(scene, Array(4).fill([HERO]));
  models().showGodsOnGbs(scene, Array(7).fill([HERO]));
  expect([shown(), error.mock.calls]).toEqual([
    [],
    [['最多只有5个天神！！！'], ['最多只有3个天神！！！'], ['最多只有6个天神！！！']],
  ]);
});

test('a dragon strikes when it is tapped, and stands lower on a tall screen', () => {
  const show = () => models().showDragonModelPreview(scene, 'M_hero_1', 50, 1, 30, page, page, 1, 1);
  show();
  arrive('M_hero_1');
  // Spied on the prototype, since the model's renderer is made inside the manager and can't be
  // reached from here.
  const strikes = vi.spyOn(AvatarRenderer3D.prototype, 'playAction');
  const pull = (way: number) => {
    pointer.press(300, 400);
    pointer.release(300 + way, 400);
    return strikes.mock.calls.splice(0).map(([action]) => action);
  };
  // A finger that ends up to 12 pixels away still counts as a tap; 13 is a drag and gives no
  // strike.
  expect([pull(13), pull(12)]).toEqual([[], ['atk']]);
  const height = shown()[0].position.y;
  ScreenConfig.WINDOW_HIGHT = 1554;
  show();
  // The height was used during `show`, so it can be set back before the places are compared.
  ScreenConfig.WINDOW_HIGHT = 1280;
  expect(height - shown()[0].position.y).toBeCloseTo(2.05, 1);
});

// The rows hold functions because `scene` and `page` are still unset when this table is built.
test.each([
  ['a dragon', () => models().showDragonModelPreview(scene, 'a', 50, 1, 30, page, page, 1, 1)],
  ['a boss at sea', () => models().showSailBossModel({ monsterID: 1, scene3D: scene })],
  ['the lucky cat', () => models().showGuildTreeZhaoCaiMao({ scene3D: scene })],
])('%s in a window goes along with it when the phone is turned, also under another screen', (_, show) => {
  const turn = (height: number) => {
    ScreenConfig.WINDOW_HIGHT = height;
    MsgDispatcher.Instance.sendEvent(Message.STAGE_RESIZE);
    return shown()[0].position.y;
  };
  show();
  // Another scene is now the one in front; the first model has to follow the screen all the same.
  models().showGod({ data: ['M_hero_1', 999, new UI3DScene(page.add(new Component())), null, HERO, null] });
  const height = shown()[0].position.y;
  // The taller screen lowers the model by about 2.05, and going back to 1280 must bring it exactly
  // to its old height, so repeated turns add up to nothing.
  expect([height - turn(1554), height - turn(1280)]).toEqual([expect.closeTo(2.05, 1), 0]);
});
