/*
 * Loads the figures, effects and the meadow scene through the engine's own loader, with files made
 * by the model code. Once all have called back, it looks into the loaded results: nothing was
 * reported, figures have their link points and clips, and meshes stay within limits for bones and
 * triangles.
 */
import { expect, it, vi } from 'vitest';
import { Animator } from '../../src/engine_ext/animator/animator';
import { loader3D, start3DLoading } from '../../src/engine_ext/hierarchy/loader3D';
import type { Model } from '../../src/engine_ext/model/model';
import type { Sprite3D } from '../../src/engine_ext/scene/sprite3D';
import { clock } from '../../src/platform/clock';
import { report } from '../../src/platform/report';
import { serveFiles } from '../../test/serveFiles';
import { effects } from './effects';
import { figures } from './figures';
import { holyLandEffects } from './holyLandEffects';
import { modelFile } from './index';
import { pageEffects } from './pageEffects';
import { royaleEffects } from './royaleEffects';
import { summonEffects } from './summonEffects';

/** Link points and clips that the game asks every hero for. */
const points = [
  'HeadPoint',
  'BodyPoint',
  'LHandPoint',
  'RHandPoint',
  'Spine1',
  'Bip001 Prop1',
  'Prop1',
  'Prop2',
];
/**
 * The same names as the keys that motionsOf returns, so a clip renamed there must change here too.
 */
const clips =
  'idle run die strike strikeup sleep stun showpose atk100 atk101 atk102 atk105 atk110 atk111 atk112 atk201 atk202 atk203';

it('makes files that the game can load, with the bones and clips that it asks for', async () => {
  serveFiles(modelFile);
  // The spies must be in place before loading starts, or early reports would be missed. They
  // record calls and still let them through.
  const errors = vi.spyOn(report, 'error');
  const warnings = vi.spyOn(report, 'warn');
  start3DLoading();
  const prefabs = [
    ...Object.keys(figures),
    ...Object.keys({ ...effects, ...holyLandEffects, ...pageEffects, ...royaleEffects, ...summonEffects }),
    'D_frost_2',
    'shadow',
    'DragonShadow',
    'UIEffect_GodStand',
    'skill_beam',
  ];
  const wanted = [...prefabs.map(name => `res/d/${name}.lh`), 'res/d/map_meadow.ls'];
  let open = wanted.length;
  for (const path of wanted) loader3D.load(path, () => open--);
  // The engine moves on only when its clock is stepped, and the pause lets waiting callbacks run
  // between steps.
  while (open) {
    clock.step(16);
    await new Promise(resolve => setImmediate(resolve));
  }
  // Compares the calls themselves, not their number, so a failure shows what was reported.
  expect([errors.mock.calls, warnings.mock.calls]).toEqual([[], []]);

  for (const path of wanted.filter(name => name.includes('/M_'))) {
    const prefab = loader3D.getRes(path) as Sprite3D;
    // The animator sits on the prefab's first child, not on its root.
    const animator = prefab.getChildAt(0)!.getComponent(Animator)!;
    expect(points.filter(name => !animator.findNode(name))).toEqual([]);
    const states = animator.getControllerLayer()!.states;
    expect(clips.split(' ').filter(name => !states.has(name))).toEqual([]);
  }
  const models = Object.keys(figures).map(
    name => loader3D.getRes(`res/d/Assets/Modelanimation/${name}.mdl`) as Model,
  );
  // One list of bones for each entry, left whole so that its length can be measured.
  const bones = models.flatMap(model =>
    [...model._skinMeshs.values()].flatMap(({ _mesh }) =>
      _mesh!._subMeshes.flatMap(sub => sub._boneIndicesList),
    ),
  );
  expect(Math.max(...bones.map(list => list.length))).toBeLessThanOrEqual(24);
  // twenty of them fight at once, on phones
  const triangles = models.map(model => model._skinMeshs.get('body')!._mesh!._indices.length / 3);
  // Just under 9500 each makes nearly 190,000 triangles for twenty bodies.
  expect(Math.max(...triangles)).toBeLessThan(9500);
});
