import { type Camera, type Object3D, Vector3, type WebGLRenderer } from 'three';
import type { ShurikenParticleRenderer } from '../particle/shurikenParticleRenderer';
import type { BaseRender } from '../scene/render';
import { RenderQueue } from '../shader/renderState';

/** What is to be drawn, as three lists it. */
interface RenderItem {
  object: Object3D & { meshRenderer?: BaseRender; particleRenderer?: ShurikenParticleRenderer };
  material: { renderQueue?: number; transparent?: boolean };
}

const eye = new Vector3();

const queueOf = ({ material }: RenderItem) =>
  material.renderQueue ?? (material.transparent ? RenderQueue.TRANSPARENT : RenderQueue.OPAQUE);

/** Squared distance from the camera. */
export function _distanceForSort({ object }: RenderItem): number {
  const render = object.meshRenderer ?? object.particleRenderer;
  if (!render) return eye.distanceToSquared(object.position);
  return eye.distanceToSquared(render.boundingSphere.center) + (object.particleRenderer?.sortingFudge ?? 0);
}

const byQueue = (a: RenderItem, b: RenderItem) => queueOf(a) - queueOf(b);
const nearestFirst = (a: RenderItem, b: RenderItem) =>
  byQueue(a, b) || _distanceForSort(a) - _distanceForSort(b);
const farthestFirst = (a: RenderItem, b: RenderItem) =>
  byQueue(a, b) || _distanceForSort(b) - _distanceForSort(a);

/**
 * Sets how the next scene's things are ordered: by the queues of their materials, then by distance.
 * A fight leaves the distance of transparent things out; they keep the order of the scene.
 */
export function orderDrawing(renderer: WebGLRenderer, camera: Camera, sortTransparent: boolean) {
  eye.setFromMatrixPosition(camera.matrixWorld);
  renderer.setOpaqueSort(nearestFirst);
  renderer.setTransparentSort(sortTransparent ? farthestFirst : byQueue);
}
