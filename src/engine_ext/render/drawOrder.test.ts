/*
 * Checks culling, sort order and material choice of mesh sprites without a real renderer. A stub
 * catches the two comparators that drawing a scene hands over, and the tests run them on lists of
 * their own. The comparators measure from a camera position stored at drawing time, so draw() has
 * to come before order().
 */
import { Frustum, Matrix4, PerspectiveCamera, type WebGLRenderer } from 'three';
import { expect, test } from 'vitest';
import { Mesh } from '../model/mesh';
import { VertexMesh } from '../model/vertexMesh';
import { ShuriKenParticle3D } from '../particle/shuriKenParticle3D';
import { MeshSprite3D } from '../scene/meshSprite3D';
import { Scene3D } from '../scene/scene3D';
import { UnlitMaterial } from '../shader/materials';

const triangle = Mesh.fromCode(
  VertexMesh.getVertexDeclaration('POSITION'),
  Float32Array.of(0, 0, 0, 1, 0, 0, 0, 1, 0),
  Uint16Array.of(0, 1, 2),
);

/** A scene with its camera at the origin, looking along -z. */
function view() {
  const scene = new Scene3D();
  const camera = new PerspectiveCamera(60, 1, 0.1, 100);
  camera.updateMatrixWorld();
  const frustum = new Frustum().setFromProjectionMatrix(
    new Matrix4().multiplyMatrices(camera.projectionMatrix, camera.matrixWorldInverse),
  );
  const sorts: Record<string, (a: object, b: object) => number> = {};
  const renderer = {
    setOpaqueSort: (sort: never) => void (sorts.opaque = sort),
    setTransparentSort: (sort: never) => void (sorts.transparent = sort),
  } as unknown as WebGLRenderer;
  const add = (x: number, z: number, renderFlag = 0, renderQueue = 2000) => {
    const sprite = new MeshSprite3D();
    sprite.meshFilter.sharedMesh = triangle;
    const material = Object.assign(new UnlitMaterial(), { renderQueue });
    // The same material twice, so that flag 1 has a second part to drop.
    sprite.meshRenderer.sharedMaterials = [material, material];
    sprite.meshRenderer.renderFlag = renderFlag;
    sprite.position.set(x, 0, z);
    scene.add(sprite);
    scene.updateMatrixWorld();
    return sprite;
  };
  const draw = () => scene.onBeforeRender(renderer, scene as never, camera);
  const order = (kind: string, sprites: MeshSprite3D[]) =>
    sprites
      .map(object => ({ object, material: object.material[0] }))
      .sort(sorts[kind])
      .map(item => item.object);
  return { scene, camera, frustum, add, draw, order };
}

test('meshes out of sight are left out, unless flagged or all are wanted', () => {
  const { camera, frustum, add, draw } = view();
  // The camera looks along -z, so z = 50 lies behind it and only the flag lets the third sprite
  // through.
  const [seen, away, flagged] = [add(0, -10), add(0, 50), add(5, 50, 2)];
  draw();
  expect([seen, away, flagged].map(sprite => sprite.intersectsFrustum(frustum))).toEqual([true, false, true]);
  // A flagged sprite keeps its x and z, but its centre counts as standing at height 30.
  expect(flagged.meshRenderer.boundingSphere.center.toArray()).toEqual([5, 30, 50]);
  Object.assign(camera, { jqRenderAll: true });
  expect(away.intersectsFrustum(frustum)).toBe(true);
  expect(new ShuriKenParticle3D().frustumCulled).toBe(false);
});

test('queues order first, then distance, which a fight leaves out for transparent things', () => {
  const { scene, add, draw, order } = view();
  const [near, far, above] = [add(0, -5, 0, 3000), add(0, -20, 0, 3000), add(0, -30, 0, 3005)];
  draw();
  // The sprite at 30 is the farthest yet comes last, since queue 3005 follows 3000; within 3000
  // the one at 20 goes before the one at 5.
  expect(order('transparent', [near, above, far])).toEqual([far, near, above]);
  expect(order('opaque', [far, near])).toEqual([near, far]);
  scene.setDisableTransparentQueueSort(true);
  draw();
  // Equal queues now compare as 0 and the sort is stable, so near and far stay as they were passed
  // in.
  expect(order('transparent', [near, above, far])).toEqual([near, far, above]);
});

test('flag 1 draws only the first part, in a scene without that sort', () => {
  const { scene, add } = view();
  const sprite = add(0, -5, 1);
  expect(sprite.material).toHaveLength(2);
  scene.setDisableTransparentQueueSort(true);
  // The material list is worked out at each access, so the new setting counts without a draw().
  expect(sprite.material).toHaveLength(1);
});
