import { Matrix4, type Quaternion, Vector3 } from 'three';
import type { Sprite3D } from '../scene/sprite3D';

const matrix = new Matrix4();
const mirror = new Vector3();
const scale = new Vector3();

/** Where an emitter is and how it is turned. Its own mirroring is no turn: the shader does it with the scale. */
export function readPose(emitter: Sprite3D, position: Vector3, rotation: Quaternion) {
  const { x, y, z } = emitter.scale;
  mirror.set(x < 0 ? -1 : 1, y < 0 ? -1 : 1, z < 0 ? -1 : 1);
  matrix.copy(emitter.matrixWorld).scale(mirror).decompose(position, rotation, scale);
}
