import type { Ray, Vector3 } from 'three';
import { Animator } from '../animator/animator';
import { ShuriKenParticle3D } from '../particle/shuriKenParticle3D';
import type { ShurikenParticleSystem } from '../particle/shurikenParticleSystem';
import { MeshSprite3D, SkinnedMeshSprite3D } from '../scene/meshSprite3D';
import type { BaseRender, Material3D } from '../scene/render';
import { Sprite3D } from '../scene/sprite3D';

/** Finds the parts of a loaded model or effect, and where a ray meets the ground. */
export class WBusiness {
  static collectParticleSystemFromShuriKenParticle3D(node: Sprite3D, output: ShurikenParticleSystem[]) {
    visit(node, sprite => {
      if (sprite instanceof ShuriKenParticle3D) output.push(sprite.particleSystem);
    });
  }

  static collectAnimatorFromShuriKenParticle3D(node: Sprite3D, output: Animator[]) {
    visit(node, sprite => {
      const animator = sprite.getComponent(Animator);
      if (animator) output.push(animator);
    });
  }

  /** Each material once. */
  static collectParticleMaterialFromShuriKenParticle3D(node: Sprite3D, output: Material3D[]) {
    visit(node, sprite => {
      if (sprite instanceof ShuriKenParticle3D) addMaterial(sprite.particleRenderer, output);
    });
  }

  /** Each material once. */
  static collectMeshMaterialFromShuriKenParticle3D(node: Sprite3D, output: Material3D[]) {
    visit(node, sprite => {
      if (sprite instanceof MeshSprite3D) addMaterial(sprite.meshRenderer, output);
    });
  }

  /** Writes into `output` where the ray meets the ground. It must not run along the ground. */
  static rayToGround(ray: Ray, groundPoint: Vector3, groundNormal: Vector3, output: Vector3) {
    const way = groundNormal.dot(groundPoint) - groundNormal.dot(ray.origin);
    return ray.at(way / groundNormal.dot(ray.direction), output);
  }

  /** The mesh of a model's body, or null. */
  static getClothSkinnedMeshSprite3D(root: Sprite3D | null | undefined): SkinnedMeshSprite3D | null {
    const mesh = bodyOf(root)?.getChildAt(0);
    return mesh instanceof SkinnedMeshSprite3D ? mesh : null;
  }

  static getHelmetMeshSprite3D(root: Sprite3D | null | undefined) {
    return bodyOf(root)?.getChildAt(1) ?? null;
  }

  static getWeaponMeshSprite3D(root: Sprite3D | null | undefined) {
    return bodyOf(root)?.getChildAt(0) ?? null;
  }
}

/** The node of a model that bears its animator and its meshes. An exported model has one level more. */
export function bodyOf(root: Sprite3D | null | undefined) {
  const child = root?.getChildAt(0);
  return root?.name.includes('export') ? child?.getChildAt(0) : child;
}

function visit(node: Sprite3D, see: (sprite: Sprite3D) => void) {
  see(node);
  for (const child of node.children) if (child instanceof Sprite3D) visit(child, see);
}

function addMaterial({ sharedMaterial }: BaseRender, output: Material3D[]) {
  if (sharedMaterial && !output.includes(sharedMaterial)) output.push(sharedMaterial);
}
