import { type Bone, Matrix4, Skeleton } from 'three';
import { type AnimationNode, type Mat4, matrix4x4MultiplyFFF } from '../animator/animationNode';
import type { Mesh } from '../model/mesh';

const result: Mat4 = new Float32Array(16);
const identity = new Matrix4().elements;

/** The matrices that bend one mesh, worked out from a skeleton whenever the mesh is drawn. */
export class Skin extends Skeleton {
  private readonly parts: { node: AnimationNode | undefined; inverse: Mat4 }[];

  constructor(mesh: Mesh, findNode: (name: string) => AnimationNode | undefined) {
    const count = mesh._bindPoseIndices.length;
    // three sizes its texture by these lists; the numbers in it come from `update`
    super(
      new Array<Bone>(count),
      Array.from({ length: count }, () => new Matrix4()),
    );
    this.parts = mesh._bindPoseIndices.map(bone => ({
      node: findNode(mesh._boneNames[bone]),
      inverse: mesh._inverseBindPoses[bone],
    }));
  }

  override update() {
    this.parts?.forEach(({ node, inverse }, i) => {
      // what a missing bone held stays where it is
      if (node && inverse) matrix4x4MultiplyFFF(node.getWorldMatrix(), inverse, result);
      this.boneMatrices!.set(node && inverse ? result : identity, i * 16);
    });
    if (this.boneTexture) this.boneTexture.needsUpdate = true;
  }
}
