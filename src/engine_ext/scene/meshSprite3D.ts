import {
  BufferGeometry,
  type Frustum,
  Material,
  Matrix4,
  type Skeleton,
  Sphere,
  Vector3,
  Vector4,
} from 'three';
import { Mesh } from '../model/mesh';
import { Model } from '../model/model';
import { VertexUsage } from '../model/vertexMesh';
import { UnlitMaterial } from '../shader/materials';
import type { JsonObject, ParseContext } from './kinds';
import { BaseRender } from './render';
import type { CullingCamera } from './scene3D';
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
    this.render.shaderValues.u_HasUV1 = has(VertexUsage.UV1);
    return [...(has(VertexUsage.UV) ? ['UV'] : []), ...(has(VertexUsage.UV1) ? ['UV1'] : [])];
  }

  destroy() {
    this.sharedMesh = null;
  }
}

/** Stands for a mesh without a size of its own: seen from everywhere. */
const ANY_SIZE = Number.MAX_VALUE;

export class MeshRenderer extends BaseRender {
  lightmapIndex = -1;
  lightmapScaleOffset: Vector4 | null = null;

  /** Flagged sprites count as standing at one height, so that only their places on the ground order them. */
  override get boundingSphere(): Sphere {
    if (this.renderFlag !== 0) return this.sphereAtHeight(30);
    const mesh = (this.owner as MeshSprite3D).meshFilter.sharedMesh;
    if (mesh && !mesh.calcBoundFlag) mesh._generateBoundingObject();
    if (!mesh?._vertexCount) return this.sphereOfAnySize();
    return this.sphere.copy(mesh.boundingSphere).applyMatrix4(this.owner.matrixWorld);
  }

  override _needRender(camera: CullingCamera | null, frustum: Frustum | null) {
    return (
      this.renderFlag !== 0 ||
      !!camera?.jqRenderAll ||
      !frustum ||
      frustum.intersectsSphere(this.boundingSphere)
    );
  }

  protected sphereAtHeight(y: number) {
    super.boundingSphere.center.y = y;
    return this.sphere;
  }

  protected sphereOfAnySize() {
    super.boundingSphere.radius = ANY_SIZE;
    return this.sphere;
  }
}

export class SkinnedMeshRenderer extends MeshRenderer {
  rootBone = '';
  localBoundingSphere: Sphere | null = null;

  override get boundingSphere(): Sphere {
    const animated = this.rootBone && (this.owner as SkinnedMeshSprite3D).makeSkin;
    if (!animated) return super.boundingSphere;
    return this.localBoundingSphere ? this.sphereAtHeight(32) : this.sphereOfAnySize();
  }
}

const NOTHING = new BufferGeometry();
const NOT_DRAWN: Material[] = [];
/** Keeps the place of a material that never came: those behind it belong to other parts of the mesh. */
const MISSING = Object.assign(new UnlitMaterial(), { visible: false });

/** A sprite that shows a mesh. three draws whatever says `isMesh` and has a geometry and materials. */
export class MeshSprite3D extends Sprite3D {
  readonly isMesh = true;
  readonly meshRenderer: MeshRenderer = this.makeRenderer();
  readonly meshFilter = new MeshFilter(this.meshRenderer);
  /** Drawn together with others of its scene, by somebody else. */
  isBatched = false;

  get geometry() {
    return this.meshFilter.sharedMesh?.geometry ?? NOTHING;
  }

  /** Always a list: submesh i is drawn with material i. */
  get material() {
    const { enabled, renderFlag, sharedMaterials } = this.meshRenderer;
    if (!enabled || this.isBatched) return NOT_DRAWN;
    const onlyFirst = renderFlag === 1 && this.scene?.getDisableTransparentQueueSort();
    return onlyFirst ? sharedMaterials.slice(0, 1) : sharedMaterials;
  }

  override intersectsFrustum(frustum: Frustum) {
    return this.meshRenderer._needRender(this.scene?.drawnBy ?? null, frustum);
  }

  /** Lights the mesh by the scene's baked light, where it has a part in it. */
  override onBeforeRender() {
    const { shaderValues, lightmapIndex, lightmapScaleOffset } = this.meshRenderer;
    const lightmap = this.scene?.lightmaps[lightmapIndex];
    shaderValues.u_HasLightMap = lightmap !== undefined;
    shaderValues.u_LightMap = lightmap?.texture;
    shaderValues.u_HasScaleOffsetLightingMapUV = lightmapScaleOffset !== null;
    shaderValues.u_LightmapScaleOffset = lightmapScaleOffset;
  }

  override _parse(props: JsonObject, context: ParseContext) {
    super._parse(props, context);
    const { lightmapIndex, lightmapScaleOffset } = props;
    if (typeof lightmapIndex === 'number') this.meshRenderer.lightmapIndex = lightmapIndex;
    if (Array.isArray(lightmapScaleOffset)) {
      this.meshRenderer.lightmapScaleOffset = new Vector4().fromArray(lightmapScaleOffset.map(Number));
    }
    this.dress(props, context);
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

  /** Takes mesh and materials from their own files. */
  protected dress({ meshPath, materials }: JsonObject, { find }: ParseContext) {
    this.meshFilter.sharedMesh = find(meshPath, Mesh) ?? null;
    this.meshRenderer.sharedMaterials = (Array.isArray(materials) ? materials : []).map(
      entry => find((entry as JsonObject | null)?.path, Material) ?? MISSING,
    );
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
  /** The animator above gives each mesh that the sprite shows its bones. */
  makeSkin: ((mesh: Mesh) => Skeleton | null) | null = null;
  private skin: { of: unknown[]; matrices: Skeleton | null } = { of: [], matrices: null };

  get isSkinnedMesh() {
    return this.skeleton !== null;
  }

  get skeleton(): Skeleton | null {
    const mesh = this.meshFilter.sharedMesh;
    const { makeSkin, skin } = this;
    if (skin.of[0] !== mesh || skin.of[1] !== makeSkin) {
      skin.matrices?.dispose();
      this.skin = { of: [mesh, makeSkin], matrices: (mesh && makeSkin?.(mesh)) ?? null };
    }
    return this.skin.matrices;
  }

  override _parse(props: JsonObject, context: ParseContext) {
    super._parse(props, context);
    if (typeof props.rootBone === 'string') this.meshRenderer.rootBone = props.rootBone;
    const { center, radius } = (props.boundSphere ?? {}) as JsonObject;
    if (Array.isArray(center)) {
      this.meshRenderer.localBoundingSphere = new Sphere(
        new Vector3().fromArray(center.map(Number)),
        Number(radius),
      );
    }
  }

  /** Takes what the model named by the file holds for a sprite of this name; all its sprites share the materials. */
  protected override dress(props: JsonObject, context: ParseContext) {
    if (!props.modelPath) {
      super.dress(props, context);
      return;
    }
    const skin = context.find(props.modelPath, Model)?._skinMeshs.get(this.name);
    if (!skin) return;
    if (skin._mesh) this.meshFilter.sharedMesh = skin._mesh;
    this.meshRenderer.sharedMaterials = skin._materials;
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
    this.skin.matrices?.dispose();
  }
}
