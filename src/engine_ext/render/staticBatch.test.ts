/*
 * Checks that still meshes sharing a material are merged into one batch that draws its parts in
 * sight, and that the host page can switch this off. Each test builds a small scene, combines it
 * and looks for the batch among the scene's children. The triangle and the host page's settings
 * outlive a single test, so neither may be left changed.
 */
import { Frustum, Matrix4, PerspectiveCamera, Vector4 } from 'three';
import { afterEach, expect, test } from 'vitest';
import { hostPage } from '../../core/hostPage';
import { Mesh } from '../model/mesh';
import { VertexMesh } from '../model/vertexMesh';
import { MeshSprite3D } from '../scene/meshSprite3D';
import { Scene3D } from '../scene/scene3D';
import { UnlitMaterial } from '../shader/materials';
import { MeshRenderStaticBatchManager, SubMeshStaticBatch } from './staticBatch';

const layout = VertexMesh.getVertexDeclaration('POSITION,UV');
/**
 * Five floats a vertex: x, y, z, u, v.
 */
const triangle = Mesh.fromCode(
  layout,
  Float32Array.of(0, 0, 0, 0.25, 0.75, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0),
  Uint16Array.of(0, 1, 2),
);

/** Three still triangles in a row along -z, and one that may move. */
function forest() {
  const scene = new Scene3D();
  const material = new UnlitMaterial();
  const trees = [5, 10, 15, 20].map(distance => {
    const tree = new MeshSprite3D();
    tree.meshFilter.sharedMesh = triangle;
    tree.meshRenderer.sharedMaterial = material;
    tree.position.z = -distance;
    tree.isStatic = distance < 20;
    scene.add(tree);
    return tree;
  });
  return { scene, trees, batchOf: () => scene.children.find(child => child instanceof SubMeshStaticBatch) };
}

const camera = new PerspectiveCamera(60, 1, 0.1, 100);
camera.updateMatrixWorld();
const sight = new Frustum().setFromProjectionMatrix(
  new Matrix4().multiplyMatrices(camera.projectionMatrix, camera.matrixWorldInverse),
);

afterEach(() => {
  delete hostPage.disableStaticBatch;
});

test('still meshes are drawn in one call, as far as they are in sight', () => {
  const { scene, trees, batchOf } = forest();
  // Mirroring and light offset are baked into the batch, so both are set before combine().
  trees[1].scale.x = -1;
  trees[0].meshRenderer.lightmapScaleOffset = new Vector4(0.5, 0.5, 0, 0.5);
  MeshRenderStaticBatchManager.combine(scene);
  const batch = batchOf()!;
  expect(trees.map(tree => tree.material.length)).toEqual([0, 0, 0, 1]);
  const mesh = batch.meshFilter.sharedMesh!;
  // Without UV1 the light starts from UV: 0.25 * 0.5 + 0 = 0.125 and 1 - ((1 - 0.75) * 0.5 + 0.5)
  // = 0.375.
  expect([...mesh.vbBuf!.slice(0, 7)]).toEqual([0, 0, -5, 0.25, 0.75, 0.125, 0.375]);
  // The mirrored tree's 3, 4, 5 becomes 3, 5, 4, which keeps its front side in front.
  expect([...mesh.ibBuf]).toEqual([0, 1, 2, 3, 5, 4, 6, 7, 8]);

  expect(batch.intersectsFrustum(sight)).toBe(true);
  expect(batch.geometry.groups).toEqual([{ start: 0, count: 9, materialIndex: 0 }]);
  trees[1].active = false;
  batch.intersectsFrustum(sight);
  // With indices 3 to 5 left out, the other two ranges no longer touch and need a group each.
  expect(batch.geometry.groups).toMatchObject([
    { start: 0, count: 3 },
    { start: 6, count: 3 },
  ]);
  scene.destroy();
  // The merged mesh goes with its batch; the triangle is shared and must survive.
  expect([mesh.destroyed, triangle.destroyed]).toEqual([true, false]);
});

test('the page can forbid it', () => {
  hostPage.disableStaticBatch = 1;
  const { scene, batchOf } = forest();
  MeshRenderStaticBatchManager.combine(scene);
  expect(batchOf()).toBeUndefined();
});
