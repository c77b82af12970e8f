/*
 * Checks the game-facing wrappers on small scenes built by hand. The sprite trees follow the
 * layout by which a model's body is looked up, so root names and the order of children matter. The
 * material tests set properties and read back the uniforms and render state that result.
 */
import { AlwaysDepth, DoubleSide, LessDepth, LessEqualDepth, Ray, Texture, Vector3, Vector4 } from 'three';
import { expect, test } from 'vitest';
import { Animator } from '../animator/animator';
import { MeshSprite3D, SkinnedMeshSprite3D } from '../scene/meshSprite3D';
import { Sprite3D } from '../scene/sprite3D';
import { Texture2D } from '../scene/texture2D';
import { WAnimator } from './wAnimator';
import { WBusiness } from './wBusiness';
import { WSUnlitMaterial } from './wsUnlitMaterial';

test.each([
  ['god', 0],
  ['god_export', 1],
])('the body of a model named %s is found with its animator', (name, levels) => {
  const root = new Sprite3D(name);
  const body = new Sprite3D('body');
  const mesh = new SkinnedMeshSprite3D('mesh');
  root.add(levels ? new Sprite3D('between').add(body) : body);
  // `add` gives back the parent, so the animator sits on the body, and the mesh becomes child 0,
  // where the lookup expects it.
  const animator = body.add(mesh).addComponent(new Animator(body));
  expect(WBusiness.getClothSkinnedMeshSprite3D(root)).toBe(mesh);
  expect(new WAnimator(root).animator).toBe(animator);

  const empty = new Sprite3D(name);
  expect(WBusiness.getClothSkinnedMeshSprite3D(empty)).toBeNull();
  // Without an animator this only logs an error; the test would fail if it threw.
  new WAnimator(empty).playAction('idle');
});

test('a material that several meshes share is listed once', () => {
  const root = new Sprite3D();
  const material = new WSUnlitMaterial();
  for (const parent of [root, root, new Sprite3D()]) {
    const mesh = new MeshSprite3D();
    mesh.meshRenderer.sharedMaterial = material;
    parent.add(mesh);
    // The third mesh hangs one level lower, so the search has to go deeper than the root's own
    // children.
    if (parent !== root) root.add(parent);
  }
  const materials: never[] = [];
  WBusiness.collectMeshMaterialFromShuriKenParticle3D(root, materials);
  expect(materials).toEqual([material]);
});

test('a ray meets the ground', () => {
  const ray = new Ray(new Vector3(1, 4, 0), new Vector3(0, -2, 1));
  const point = new Vector3();
  // The distance is (0 - 4) / -2 = 2 directions, which leads from (1, 4, 0) to (1, 0, 2). With an
  // upright normal only the height of the ground point counts.
  WBusiness.rayToGround(ray, new Vector3(9, 0, 9), new Vector3(0, 1, 0), point);
  expect(point.toArray()).toEqual([1, 0, 2]);
});

test('the unlit material mixes its colour and keeps the last texture', () => {
  const material = new WSUnlitMaterial();
  material.albedoColor = new Vector4(1, 0, 0, 1);
  material.albedoIntensity = 0.5;
  expect(material.uniforms.u_AlbedoColor.value.toArray()).toEqual([0.5, 0, 0, 0.5]);
  const texture = new Texture2D(new Texture(), 1, 1);
  material.albedoTexture = texture;
  material.albedoTexture = null;
  expect([material.uniforms.u_HasAlbedoTexture.value, material.albedoTexture]).toEqual([false, texture]);
});

// Mode 4 draws its depth first, so its colour then meets equal depth, which LessDepth would
// reject. Mode 3 has no state and throws.
test.each([
  [0, 2000, false, true, LessDepth],
  [1, 2450, true, true, LessDepth],
  [2, 3000, false, false, LessDepth],
  [4, 3000, false, true, LessEqualDepth],
  [5, 3000, false, true, AlwaysDepth],
])('render mode %i', (mode, renderQueue, hasAlphaTest, depthWrite, depthFunc) => {
  const material = new WSUnlitMaterial();
  material.renderMode = mode;
  expect(material).toMatchObject({ renderQueue, hasAlphaTest, depthWrite, depthFunc, side: DoubleSide });
  expect(() => (material.renderMode = 3)).toThrow('renderMode value error');
});
