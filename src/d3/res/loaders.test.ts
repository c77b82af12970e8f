/*
 * Runs the loaders of models, effects and skills against a faked loader3D, whose answers come by
 * the test clock. A test puts names on the imaginary disk, asks a loader for them, steps the clock
 * and then checks what was handed out, counted, pooled or requested. The loaders and counters are
 * shared by all tests and the setup doesn't empty loader3D, so each test works with names of its
 * own.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ManageInfo } from '../../core/manageInfo';
import { ResourceMgr } from '../../core/resourceMgr';
import type { WModel } from '../../engine_ext/gamelib/wModel';
import { loader3D } from '../../engine_ext/hierarchy/loader3D';
import { Scene3D } from '../../engine_ext/scene/scene3D';
import { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { H5Console } from '../../framework/h5Console';
import { clock } from '../../platform/clock';
import { pictureNews } from '../../platform/pictures';
import { report } from '../../platform/report';
import { center } from '../core/center';
import { CustomDispose3DRes } from './customDispose3DRes';
import { D3ResPreLoader } from './d3ResPreLoader';
import { Other3DResLoader } from './other3DResLoader';
import { forgetMissingPrefabs } from './prefabs';
import { D3ResCounter, ModelReferenceCounter, SkillReferenceCounter } from './referenceCounters';
import { combineD3Url } from './resourceNames';
import { SkillLoader } from './skillLoader';
import { WSModelLoader } from './wsModelLoader';

/** Prefabs that can be loaded; all others are missing. */
const files = new Set<string>();
/**
 * Addresses requested from loader3D, in order; its length shows whether an answer came from a pool
 * or from memory instead.
 */
let asked: string[] = [];
const models = WSModelLoader.Instance;
const others = Other3DResLoader.Instance;

// Forgetting the missing prefabs matters here: a name that failed in one test would otherwise be
// answered as missing without a request in the next.
beforeEach(() => {
  files.clear();
  asked = [];
  clock.reset();
  forgetMissingPrefabs();
  center.layerPool = new Scene3D();
  center.layerPool.active = false;
  vi.spyOn(report, 'error').mockImplementation(() => {});
  // Answers after 10 on the clock, so a step of 20 is enough for one load. A prefab already held
  // is kept, which lets two requests for one address share a pattern; a name not on disk is
  // answered with undefined.
  loader3D.load = (address, done) => {
    asked.push(address);
    clock.once(10, {}, () => {
      if (files.has(address) && !loader3D.getRes(address)) loader3D.cacheRes(address, new Sprite3D());
      done?.(loader3D.getRes(address));
    });
  };
});

/**
 * Takes bare names and stores addresses, because the faked loader compares addresses.
 */
const onDisk = (...names: string[]) => {
  for (const name of names) files.add(combineD3Url(name));
};

// Both loads start before the prefab is there, yet each gets its own copy and counts. The third
// load has no clock step after it, so its model must come from the pool at once, leaving one of
// the two.
test('a model is counted while it is out, waits in the pool, and goes with the collection', () => {
  onDisk('M_a_5');
  const got: WModel[] = [];
  for (let i = 0; i < 2; i++) models.loadModel('M_a_5', model => got.push(model));
  clock.step(20);
  expect([got.length, ModelReferenceCounter.getReference('M_a_5')]).toEqual([2, 2]);
  expect(got[0].sprite3D).not.toBe(got[1].sprite3D);

  for (const model of got) models.recycle(model);
  models.loadModel('M_a_5', model => got.push(model));
  expect([got[2], models.countPoolModel('M_a_5')]).toEqual([got[1], 1]);
  models.recycle(got[2]);

  const release = vi.spyOn(ModelReferenceCounter, 'release');
  ModelReferenceCounter.GC();
  expect(release.mock.calls).toEqual([['M_a_5']]);
  expect(ModelReferenceCounter.removeReference('M_a_5')).toBe(-1);
});

// The event stands for a load that ended with nobody waiting. No model was handed out or counted,
// and still the collection has to release the name.
test('what a model has loaded that nobody waited for in the end goes with the collection too', () => {
  const release = vi.spyOn(ModelReferenceCounter, 'release');
  loader3D.emit('unwanted', { address: combineD3Url('M_late_1'), data: new Sprite3D() });
  ModelReferenceCounter.GC();
  expect(release).toHaveBeenLastCalledWith('M_late_1');
});

// Ten updates of 0.1 give the figure one second to end its action. The second load is answered at
// once and without a request, although the file now exists, because the name is remembered as
// missing. After the long wait the third load asks again; the faked prefab is a bare sprite, so
// having no children shows that it came.
test('a missing model comes as a figure that plays its actions, and may come yet', () => {
  vi.spyOn(loader3D, 'mayCome').mockReturnValue(true);
  const got: WModel[] = [];
  models.loadModel('M_gone_1', model => got.push(model));
  clock.step(20);
  const ended = vi.fn();
  const scene = new Scene3D();
  scene.add(got[0].sprite3D);
  got[0].wsAnimator.playAction('atk100', false, ended);
  for (let i = 0; i < 10; i++) scene.update(0.1);
  expect(ended).toHaveBeenCalledOnce();

  onDisk('M_gone_1');
  models.loadModel('M_gone_1', model => got.push(model));
  expect([got.length, asked.length]).toEqual([2, 1]);
  clock.step(10_000);
  for (const model of got) models.recycle(model);
  models.loadModel('M_gone_1', model => got.push(model));
  clock.step(20);
  expect(asked.length).toBe(2);
  expect(got[2].sprite3D.children).toEqual([]);
});

// The first three loads must not call back, while the preload of "normalattack" still reports that
// it is done, all without a request. The empty sprite is destroyed when given back instead of
// entering the pool. Both copies of "injure" survive clearCache.
test('effects: nothing for no name, an empty sprite that nobody keeps for a missing one, and the hit spark stays', () => {
  onDisk('injure');
  const got = vi.fn();
  others.load('', got);
  others.load('0', got);
  SkillLoader.Instance.load('normalattack', 1, got);
  const preloaded = vi.fn();
  SkillLoader.Instance.preCreateRes('normalattack', preloaded);
  clock.step(20);
  expect([got.mock.calls.length, preloaded.mock.calls.length, asked]).toEqual([0, 1, []]);
  others.load('missing', got);
  clock.step(20);
  const standIn = got.mock.lastCall![0];
  expect(standIn).toBeInstanceOf(Sprite3D);
  others.recycle('missing', standIn);
  expect([standIn.destroyed, others.countCache('missing')]).toEqual([true, 0]);

  others.prepare('injure', 2);
  clock.step(20);
  others.clearCache('injure');
  expect(others.countCache('injure')).toBe(2);
  const exported = new Sprite3D();
  SkillLoader.Instance.recycle('export', exported);
  expect(exported.destroyed).toBe(true);
});

// Both loads ask before either has failed, which makes two requests. The first news makes only the
// living sprite ask again, in vain, and the second brings the effect: four in all. The third news
// adds nothing, since a sprite that has its effect no longer listens.
test('an effect that was out of reach is shown as soon as it can be had, unless it is over', () => {
  vi.spyOn(loader3D, 'mayCome').mockReturnValue(true);
  const got: Sprite3D[] = [];
  for (let i = 0; i < 2; i++) others.load('chest', effect => got.push(effect));
  clock.step(20);
  got[1].destroy();
  pictureNews.emit('back', undefined);
  clock.step(20);
  expect(got[0].children.length).toBe(0);

  onDisk('chest');
  pictureNews.emit('back', undefined);
  clock.step(20);
  pictureNews.emit('back', undefined);
  clock.step(20);
  expect([got[0].children.length, asked.length]).toEqual([1, 4]);
});

// Both names count under "zeus", the part before "@", which gives 2. The model number stays 7
// although 8 is loaded after it.
test('skill effects count for their god, and the first model seen stays', () => {
  onDisk('zeus@1', 'zeus@2');
  SkillLoader.Instance.load('zeus@1', 7, () => {});
  SkillLoader.Instance.load('zeus@2', 8, () => {});
  clock.step(20);
  expect(SkillReferenceCounter.getReference('zeus')).toBe(2);
  expect(SkillReferenceCounter.getTSModelIDFromSkillName('zeus')).toBe(7);
});

// Two guards are tried together: the count of 2 in D3ResCounter keeps the prefab, and the
// texture's own referenceCount keeps the file. Only when both are at zero does the delayed
// disposal, due after 20, remove the prefab and destroy the texture.
test('what somebody counts on is not released', () => {
  onDisk('aura');
  vi.spyOn(ResourceMgr.Instance, 'getResByUrl').mockReturnValue(new ManageInfo({ aura: '#3aura.png' }));
  const texture = { referenceCount: 1, destroy: vi.fn() };
  loader3D.cacheRes('res/d/Assets/Textures/aura.png', texture);
  others.justLoad('aura');
  clock.step(20);
  D3ResCounter.addReference('aura', 2);
  CustomDispose3DRes.Instance.execDisposeName('aura');
  expect(loader3D.getRes(combineD3Url('aura'))).toBeDefined();
  D3ResCounter.removeReference('aura', 2);
  texture.referenceCount = 0;
  CustomDispose3DRes.Instance.delayDisposeWithName('aura');
  clock.step(20);
  expect(loader3D.getRes(combineD3Url('aura'))).toBeUndefined();
  expect(texture.destroy).toHaveBeenCalledOnce();
});

// Prefabs left by earlier tests are in the noted set as well, so the list holds the new address
// alone.
test('those who look for leaks see what came since they noted', () => {
  onDisk('old', 'new');
  const log = vi.spyOn(H5Console, 'log').mockImplementation(() => {});
  const lists = CustomDispose3DRes.Instance;
  others.justLoad('old');
  clock.step(20);
  lists.recordMap();
  others.justLoad('new');
  clock.step(20);
  lists.compareMap();
  expect(log.mock.calls).toEqual([[combineD3Url('new')]]);
});

// The repeated "s2" is dropped but the empty skill name is kept, so three skills and two models
// make five tasks and steps of 0.2. Only "gone" reports a failure, and it still counts as
// finished. A preloader without tasks calls `finish` at once, with no clock step.
test('a preload goes on after failures and ends once', () => {
  onDisk('s1', 's2', 'p1');
  const preloader = new D3ResPreLoader();
  for (const name of ['s1', 's2', 's2', '']) preloader.addSkillTask(name);
  for (const name of ['p1', 'gone']) preloader.addModelTask(name);
  const [finish, progress, failed] = [vi.fn(), vi.fn(), vi.fn()];
  preloader.beginTask(finish, progress, undefined, failed);
  for (let i = 0; i < 5; i++) clock.step(20);
  expect(progress.mock.calls.flat()).toEqual([0.2, 0.4, 0.6, 0.8, 1]);
  expect(finish).toHaveBeenCalledOnce();
  expect(failed.mock.calls).toEqual([[combineD3Url('gone'), 'gone']]);

  new D3ResPreLoader().beginTask(finish);
  expect(finish).toHaveBeenCalledTimes(2);
});
