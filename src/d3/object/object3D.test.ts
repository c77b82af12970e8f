/*
 * Runs the renderer, the base object, the effect pool and the skin effects against a loader whose
 * answers the tests give by hand. A load is queued in `answers` and ends when its entry is called,
 * so a test decides when models come and in which order. Some tests put in a loader that answers
 * at once, with a model or with nothing. Pools live on between tests, so a test that counts on a
 * fresh load needs a model name that no earlier test has left in a pool.
 */
import { Vector3 } from 'three';
import { beforeEach, expect, test, vi } from 'vitest';
import { given } from '../../../test/given';
import { ManageInfo } from '../../core/manageInfo';
import { ResourceMgr } from '../../core/resourceMgr';
import { q_model_effect_pos } from '../../data/config/monsterTables';
import type { WSUnlitMaterial } from '../../engine_ext/gamelib/wsUnlitMaterial';
import { loader3D } from '../../engine_ext/hierarchy/loader3D';
import { ShuriKenParticle3D } from '../../engine_ext/particle/shuriKenParticle3D';
import { Scene3D } from '../../engine_ext/scene/scene3D';
import { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { clock } from '../../platform/clock';
import { pictureNews } from '../../platform/pictures';
import { center } from '../core/center';
import { D3Util } from '../core/d3Util';
import { ModelReferenceCounter } from '../res/referenceCounters';
import { combineD3Url } from '../res/resourceNames';
import { SpritePool } from '../res/spritePool';
import { makeStandInModel } from '../res/standInModel';
import { WSModelLoader } from '../res/wsModelLoader';
import { AvatarRenderer3D } from './avatarRenderer3D';
import { Base3DObject } from './base3DObject';
import { SkinModule } from './skinModule';

const fighter = { isDeleted: false, getNowSpeedMode: () => 2 };
let answers: (() => void)[] = [];

/**
 * Nothing is worn yet: the caller still has to call `dressCloth`. `material` looks the model up at
 * each call, so it follows a change of model, and it throws while there is none.
 */
function dressed() {
  const object = new Base3DObject();
  const renderer = new AvatarRenderer3D(object, fighter);
  const loaded = vi.fn();
  renderer.on(AvatarRenderer3D.EVENT_LOAD_3_OVER, loaded);
  const material = () =>
    (renderer.getModel()!.sprite3D.children[0].children[0] as unknown as { material: WSUnlitMaterial[] })
      .material[0];
  return { object, renderer, loaded, material };
}

// Forgets the prefabs that several tests share, so that asking for them goes through the loader
// again. `noCloth` is reset because one test switches it on and would otherwise stop the later
// ones from dressing.
beforeEach(() => {
  clock.reset();
  answers = [];
  center.layerPool = new Scene3D();
  center.layerPool.active = false;
  D3Util.noCloth = false;
  for (const name of ['M_a_5', 'M_b_5', 'M_c_5']) loader3D.clearRes(combineD3Url(name));
  // Caching comes before `done`, as `getRes` must find the prefab by then.
  loader3D.load = (address, done) => {
    answers.push(() => {
      loader3D.cacheRes(address, makeStandInModel('hero'));
      done?.(loader3D.getRes(address));
    });
  };
});

test('a root is used again clean, whatever its last owner did to it', () => {
  const first = new Base3DObject();
  const root = first.getGameObject();
  const [marker, effect] = [new Sprite3D(), new Sprite3D()];
  first.addToAvatar(marker);
  first.addToComponentSkill(effect);
  // -90 is kept as 270, since `setAngle` brings angles into the range from 0 up to 360.
  first.setAngle(-90);
  first.setPosition(1, 2, 3);
  root.active = false;
  root.scale.set(2, 2, 2);
  first.onDelete();
  first.onDelete();
  // Angle and place can still be read after deletion. The effect survives because `onDelete`
  // empties the skill layer before the root goes to the pool, while the marker stays on its layer
  // and is destroyed by the time the root is used again.
  expect([first.getAngle(), first.getX(), effect.destroyed]).toEqual([270, 1, false]);
  expect(first.getGameObject()).not.toBe(root);

  const second = new Base3DObject();
  expect(second.getGameObject()).toBe(root);
  expect(marker.destroyed).toBe(true);
  expect(root).toMatchObject({ active: true, scale: new Vector3(1, 1, 1) });
  expect(root.children.map(layer => [layer.children.length, layer.rotation.y])).toEqual(
    Array(5).fill([0, 0]),
  );
  // The first object still holds its old layers, which now belong to the second. `hang` refuses
  // because the first has no root any more.
  first.addToAvatar(new Sprite3D());
  expect(root.children[1].children).toEqual([]);
  // 725 less two full turns is 5, and NaN leaves that angle as it was.
  second.setAngle(725);
  second.setAngle(Number.NaN);
  expect(second.getAngle()).toBeCloseTo(5);
});

test('a figure that stands in for a model gives way when the network is back', () => {
  const { renderer, loaded } = dressed();
  // An answer of undefined makes the model loader hand out a figure instead, at once, so
  // `getModel` has something to return on the next lines.
  loader3D.load = (_, done) => done?.(undefined);
  renderer.dressCloth('M_b_5');
  const figure = renderer.getModel()!;
  loader3D.load = (address, done) => {
    loader3D.cacheRes(address, makeStandInModel('hero'));
    done?.(loader3D.getRes(address));
  };
  // The first signal loads the real model, and taking off the figure ends the subscription. The
  // second signal therefore loads nothing: two loads in total, the figure and the model.
  pictureNews.emit('back', undefined);
  pictureNews.emit('back', undefined);
  expect(loaded).toHaveBeenCalledTimes(2);
  expect([figure.sprite3D.destroyed, WSModelLoader.Instance.isStandIn(renderer.getModel()!)]).toEqual([
    true,
    false,
  ]);
});

test('the model that follows a stand-in is as opaque as that has become', () => {
  const { renderer, material } = dressed();
  renderer.setInitAlpha(0);
  loader3D.load = (_, done) => done?.(undefined);
  renderer.dressCloth('M_g_5');
  expect(material().albedoColor.w).toBe(0);
  // `setAlpha` also overwrites the initial opacity of 0. Without that, the model that comes next
  // would be invisible again.
  renderer.setAlpha(1);
  loader3D.load = (address, done) => {
    loader3D.cacheRes(address, makeStandInModel('hero'));
    done?.(loader3D.getRes(address));
  };
  pictureNews.emit('back', undefined);
  expect(WSModelLoader.Instance.isStandIn(renderer.getModel()!)).toBe(false);
  expect(material().albedoColor.w).toBe(1);
});

test('what is set before the model has come counts when it comes', () => {
  const { renderer, loaded, material } = dressed();
  const sword = new Sprite3D();
  renderer.playAction('run');
  // The later action replaces the earlier one, so the model starts with `atk100`.
  renderer.playAction('atk100');
  renderer.setAngle(90);
  renderer.setClothScaleAddRate(10000);
  renderer.setInitAlpha(0.5);
  renderer.setClothBaseColor(1, 0.5, 0.5);
  renderer.addToLinkPoint(sword, 'Prop1', true);
  renderer.dressCloth('M_a_5');
  expect([renderer.getClothProgress(), loaded.mock.calls.length]).toEqual([0, 0]);
  answers[0]();

  const { sprite3D, wsAnimator } = renderer.getModel()!;
  expect(loaded).toHaveBeenCalledOnce();
  expect(wsAnimator.animator!.getControllerLayer()!._currentState!.name).toBe('atk100');
  // A rate of 10000 gives 1 + 10000 / 10000 = 2 times the size.
  expect([Math.round(sprite3D.angleY), sprite3D.scale.x]).toEqual([90, 2]);
  expect(sword.carrier).not.toBeNull();
  expect(material()).toMatchObject({ renderQueue: 3000, depthWrite: true });
  renderer.setClothColor(2);
  // Brightness 2 times the base colour (1, 0.5, 0.5) gives (2, 1, 1). The opacity of 0.5 is
  // carried over from the old colour.
  expect(material().albedoColor.toArray()).toEqual([2, 1, 1, 0.5]);
  renderer.setAlpha(1);
  expect(material()).toMatchObject({ renderQueue: 2450, hasAlphaTest: true });
});

test('the model that comes last stays, and none comes for a deleted owner', () => {
  const { renderer } = dressed();
  renderer.dressCloth('M_a_5');
  renderer.dressCloth('M_b_5');
  // The answers come in reverse order. M_b_5 is shown first, then M_a_5 takes its place and sends
  // it to the pool: what counts is the order of arrival, not of asking.
  answers[1]();
  answers[0]();
  expect(renderer.getModel()!.name).toBe('M_a_5');
  expect(WSModelLoader.Instance.countPoolModel('M_b_5')).toBe(1);
  renderer.dressCloth('M_c_5');
  renderer.onDelete();
  renderer.onDelete();
  // This model arrives after the deletion, so it goes straight to the pool and nobody is counted
  // as its user.
  answers[2]();
  expect(renderer.getModel()).toBeNull();
  expect(WSModelLoader.Instance.countPoolModel('M_c_5')).toBe(1);
  expect(ModelReferenceCounter.getReference('M_c_5')).toBe(0);

  D3Util.noCloth = true;
  dressed().renderer.dressCloth('M_a_5');
  // Still the three loads from above: with `noCloth` set, `dressCloth` returns before it asks for
  // anything.
  expect(answers).toHaveLength(3);
});

test('a model that went with its scene is in nobody’s use any more, nor is its picture', () => {
  const { object, renderer, material } = dressed();
  renderer.dressCloth('M_d_5');
  answers[0]();
  const { albedoTexture } = material();
  const users = albedoTexture!.referenceCount;
  // Destroys the root with the model on it, before the renderer hears of its own deletion. The
  // renderer must still give the model up, and the texture must lose exactly one user.
  object.getGameObject().destroy();
  renderer.onDelete();
  expect(albedoTexture!.referenceCount).toBe(users - 1);
  expect(ModelReferenceCounter.getReference('M_d_5')).toBe(0);
});

test('a model from the pool forgets the pace of its last fighter', () => {
  const first = dressed().renderer;
  first.dressCloth('M_e_5');
  answers[0]();
  const { animator } = first.getModel()!.wsAnimator;
  expect(animator!._jqGetNowSpeedMode!()).toBe(2);
  first.onDelete();
  const { renderer } = dressed();
  // Has to be set before dressing, because the pace is bound while the model is being set up. The
  // pooled model comes without an answer from the loader.
  renderer.useGameSpeed = false;
  renderer.dressCloth('M_e_5');
  expect(renderer.getModel()!.wsAnimator.animator).toBe(animator);
  expect(animator!._jqGetNowSpeedMode).toBeNull();
});

test('a model from the pool has nothing of the opacity, drawing order and links of its last owner', () => {
  const first = dressed();
  first.renderer.dressCloth('M_f_5');
  answers[0]();
  const look = ({ albedoColor, renderQueue, blending }: WSUnlitMaterial) => [
    albedoColor.w,
    renderQueue,
    blending,
  ];
  // Taken before anything is changed, as the measure for what the second owner should get.
  const fresh = look(first.material());
  const sword = new Sprite3D();
  first.renderer.addToLinkPoint(sword, 'Prop1', false);
  first.renderer.setAlpha(0.2);
  first.renderer.setRenderQueue(3005);
  first.renderer.onDelete();
  const second = dressed();
  second.renderer.dressCloth('M_f_5');
  // One answer in total shows that the second model came from the pool and was not loaded anew.
  expect([look(second.material()), sword.carrier, answers.length]).toEqual([fresh, null, 1]);
});

test('an effect from the pool has no particles of its last use', () => {
  const scene = new Scene3D();
  const effect = new ShuriKenParticle3D();
  effect._parse({ maxParticles: 5 }, { find: () => undefined, isScene: true });
  scene.add(effect);
  effect.particleSystem.emit(0);
  // Makes sure that there is a particle to lose; otherwise the 0 at the end would prove nothing.
  expect(effect.particleSystem.aliveParticleCount).toBe(1);
  const pool = new SpritePool();
  pool.recycle('spark', effect);
  expect(pool.getFromCache('spark')).toBe(effect);
  scene.add(effect);
  expect(effect.particleSystem.aliveParticleCount).toBe(0);
});

test("a god's family is freed when its files are known", () => {
  vi.spyOn(ResourceMgr.Instance, 'getResByUrl').mockReturnValue(new ManageInfo({ M_a: '#2a.lmat' }));
  for (const name of ['M_a_5', 'M_b_5']) loader3D.cacheRes(combineD3Url(name), makeStandInModel(name));
  // The list names files for M_a but none for M_b, so this call returns early and M_b_5 stays. The
  // next call names variant 3 yet frees variants 1 to 5 of its family, M_a_5 among them.
  AvatarRenderer3D.clearRes('M_b_5');
  AvatarRenderer3D.clearRes('M_a_3');
  expect(loader3D.getRes(combineD3Url('M_b_5'))).toBeDefined();
  expect(loader3D.getRes(combineD3Url('M_a_5'))).toBeUndefined();
});

test('effects of a skin that has been taken off no longer come, and those of a hidden body come hidden', () => {
  given(q_model_effect_pos, [
    { q_id: 1, q_effect: 'old', q_pos: 'BodyPoint' },
    { q_id: 2, q_effect: 'new', q_pos: 'BodyPoint' },
  ]);
  const { object, renderer } = dressed();
  const skin = new SkinModule({
    getGameObject: () => object.getGameObject(),
    getAvatarRenderer: () => renderer,
  });
  // The second round takes off effect 1 while its load is still open, then asks for effect 2.
  for (const id of [1, 2]) {
    skin.deleteSkinEffect();
    skin.setSkinEffect([id]);
    skin.loadSkinEffect();
  }
  skin.setVisible(false);
  const before = object.getGameObject().children.length;
  // Both loads are answered after the body was hidden. One child is added, the effect of the
  // second round, and it is inactive.
  for (const answer of answers) answer();
  const effects = object.getGameObject().children.slice(before) as Sprite3D[];
  expect(effects.map(({ active }) => active)).toEqual([false]);
});
