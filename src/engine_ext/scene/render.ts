import { type Frustum, type Material, Sphere } from 'three';
import type { CountedResource } from './resource';
import type { CullingCamera } from './scene3D';
import type { Sprite3D } from './sprite3D';

/** A material of the game: three draws with it, and the game counts who uses it. */
export type Material3D = Material & CountedResource;

/** How a sprite is drawn: by which materials, and whether at all. */
export class BaseRender {
  enabled = true;
  /** 0: drawn only inside the camera's view. Other values: always drawn. */
  renderFlag = 0;
  /** Values of this sprite alone that the shaders of its materials read. */
  readonly shaderValues: Record<string, unknown> = {};
  protected readonly sphere = new Sphere(undefined, 0);
  private materials: readonly Material3D[] = [];

  constructor(readonly owner: Sprite3D) {}

  /** Every sprite that was given the same list draws with the same material objects. */
  get sharedMaterials() {
    return this.materials;
  }
  set sharedMaterials(materials: readonly Material3D[]) {
    for (const material of materials) material._addReference();
    for (const material of this.materials) material._removeReference();
    this.materials = [...materials];
  }

  get sharedMaterial(): Material3D | undefined {
    return this.materials[0];
  }
  set sharedMaterial(material: Material3D | undefined) {
    this.sharedMaterials = material ? [material, ...this.materials.slice(1)] : [];
  }

  /** Where the sprite is for the camera: its distance orders what is drawn. Worked out when asked for. */
  get boundingSphere(): Sphere {
    this.sphere.center.setFromMatrixPosition(this.owner.matrixWorld);
    return this.sphere;
  }

  /** Only meshes are left out when the camera doesn't see them. */
  _needRender(_camera: CullingCamera | null, _frustum: Frustum | null): boolean {
    return true;
  }

  destroy() {
    this.sharedMaterials = [];
  }
}
