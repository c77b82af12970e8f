import { BufferGeometry, type Frustum, Matrix4, type Sphere, type Vector4 } from 'three';
import type { Mesh } from '../model/mesh';
import { VertexUsage } from '../model/vertexMesh';
import { BaseRender } from './render';
import type { Skin } from './skin';
import { Sprite3D } from './sprite3D';

/** Holds the mesh of a sprite. A mesh that belongs to a model keeps the whole model in use. */
export class MeshFilter {
  private mesh: Mesh | null = null;

  constructor(private readonly render: BaseRender) {}

  get sharedMesh() {
    return this.mesh;
  }
  set sharedMesh(mesh: Mesh | null) {
    if (mesh === this.mesh) return;
    mesh?._addReference();
    mesh?.mdl?._addReference();
    this.mesh?._removeReference();
    this.mesh?.mdl?._removeReference();
    this.mesh = mesh;
    this.defines = mesh ? this._getMeshDefine(mesh) : [];
  }

  defines: string[] = [];

  /** What the shaders ask of the mesh. A vertex colour is a value of the sprite, not a variant of the shader. */
  _getMeshDefine(mesh: Mesh): string[] {
    const usages = mesh._vertexBuffers[0]?.declaration.elements.map(e => e.usage) ?? [];
    const has = (usage: number) => usages.includes(usage);
    this.render.shaderValues.u_HasVertexColor = has(VertexUsage.COLOR);
    return [...(has(VertexUsage.UV) ? ['UV'] : []), ...(has(VertexUsage.UV1) ? ['UV1'] : [])];
  }

  destroy() {
    this.sharedMesh = null;
  }
}

export class MeshRenderer extends BaseRender {
  lightmapIndex = -1;
  lightmapScaleOffset: Vector4 | null = null;
}

export class SkinnedMeshRenderer extends MeshRenderer {
  rootBone = '';
  localBoundingSphere: Sphere | null = null;
}

const NOTHING = new BufferGeometry();

/** A sprite that shows a mesh. three draws whatever says `isMesh` and has a geometry and materials. */
export class MeshSprite3D extends Sprite3D {
  readonly isMesh = true;
  readonly meshRenderer: MeshRenderer = this.makeRenderer();
  readonly meshFilter = new MeshFilter(this.meshRenderer);

  get geometry() {
    return this.meshFilter.sharedMesh?.geometry ?? NOTHING;
  }

  /** Always a list: submesh i is drawn with material i. */
  get material() {
    return this.meshRenderer.enabled ? this.meshRenderer.sharedMaterials : [];
  }

  intersectsFrustum(frustum: Frustum) {
    return this.meshRenderer._needRender(frustum);
  }

  override copy(source: this, recursive = true) {
    this.meshFilter.sharedMesh = source.meshFilter.sharedMesh;
    const { enabled, renderFlag, sharedMaterials, lightmapIndex, lightmapScaleOffset } = source.meshRenderer;
    Object.assign(this.meshRenderer, {
      enabled,
      renderFlag,
      sharedMaterials,
      lightmapIndex,
      lightmapScaleOffset,
    });
    return super.copy(source, recursive);
  }

  protected makeRenderer(): MeshRenderer {
    return new MeshRenderer(this);
  }

  protected override onDestroy() {
    this.meshFilter.destroy();
    this.meshRenderer.destroy();
  }
}

/** A mesh that the bones of an animator bend. Without an animator it keeps the shape of its file. */
export class SkinnedMeshSprite3D extends MeshSprite3D {
  declare readonly meshRenderer: SkinnedMeshRenderer;
  /** The bones' matrices are relative to the model, as the mesh is: nothing is left to bind. */
  readonly bindMatrix = new Matrix4();
  readonly bindMatrixInverse = new Matrix4();
  skeleton: Skin | null = null;

  get isSkinnedMesh() {
    return this.skeleton !== null;
  }

  override copy(source: this, recursive = true) {
    super.copy(source, recursive);
    this.meshRenderer.rootBone = source.meshRenderer.rootBone;
    this.meshRenderer.localBoundingSphere = source.meshRenderer.localBoundingSphere;
    return this;
  }

  protected override makeRenderer() {
    return new SkinnedMeshRenderer(this);
  }

  protected override onDestroy() {
    super.onDestroy();
    this.skeleton?.dispose();
  }
}
