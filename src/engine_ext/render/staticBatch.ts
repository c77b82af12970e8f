import { type Frustum, Matrix4, Vector3 } from 'three';
import { hostPage } from '../../core/hostPage';
import { Mesh } from '../model/mesh';
import { floatOffset, VertexMesh, VertexUsage } from '../model/vertexMesh';
import { MeshSprite3D, SkinnedMeshSprite3D } from '../scene/meshSprite3D';
import type { Scene3D } from '../scene/scene3D';
import { BlinnPhongMaterial, UnlitMaterial } from '../shader/materials';
import { RenderQueue } from '../shader/renderState';

/** Place, texture coordinate and the one in the baked light. */
const BAKED = 'POSITION,UV,UV1';
const FLOATS = 7;
/** Indices have 16 bits. */
const MOST_VERTICES = 65535;

const point = new Vector3();

interface Part {
  sprite: MeshSprite3D;
  start: number;
  count: number;
}

/** Still meshes of a scene that share a material, in one mesh. Those in sight are drawn, side by side in one call. */
export class SubMeshStaticBatch extends MeshSprite3D {
  private readonly parts: Part[] = [];

  constructor(sprites: readonly MeshSprite3D[], owner: Matrix4 | null = null) {
    super('static batch');
    const [first] = sprites;
    this.meshRenderer.sharedMaterial = first.meshRenderer.sharedMaterial;
    this.meshRenderer.lightmapIndex = first.meshRenderer.lightmapIndex;
    this.finishInit(sprites, owner);
  }

  override intersectsFrustum(frustum: Frustum): boolean {
    const { geometry } = this;
    geometry.clearGroups();
    for (const { sprite, start, count } of this.parts) {
      if (!sprite.scene || !sprite.meshRenderer.enabled || !sprite.intersectsFrustum(frustum)) continue;
      const last = geometry.groups.at(-1);
      if (last && last.start + last.count === start) last.count += count;
      else geometry.addGroup(start, count, 0);
    }
    return geometry.groups.length > 0;
  }

  /** The mesh was made for the batch alone. */
  protected override onDestroy() {
    const mesh = this.meshFilter.sharedMesh;
    super.onDestroy();
    mesh?.destroy();
  }

  private finishInit(sprites: readonly MeshSprite3D[], owner: Matrix4 | null) {
    const meshes = sprites.map(sprite => sprite.meshFilter.sharedMesh!);
    const vertices = new Float32Array(meshes.reduce((sum, mesh) => sum + mesh._vertexCount, 0) * FLOATS);
    const indices = new Uint16Array(meshes.reduce((sum, mesh) => sum + mesh.ibBuf.length, 0));
    const toOwner = owner?.clone().invert() ?? new Matrix4();
    let vertex = 0;
    let start = 0;
    sprites.forEach((sprite, i) => {
      const mesh = meshes[i];
      const place = toOwner.clone().multiply(sprite.matrixWorld);
      _getStaticBatchBakedVertexs(sprite, place, vertices, vertex * FLOATS);
      const count = mesh.ibBuf.length;
      mesh.ibBuf.forEach((index, k) => {
        indices[start + k] = vertex + index;
      });
      if (place.determinant() < 0) turnTriangles(indices, start, count);
      this.parts.push({ sprite, start, count });
      sprite.isBatched = true;
      start += count;
      vertex += mesh._vertexCount;
    });
    this.meshFilter.sharedMesh = Mesh.fromCode(VertexMesh.getVertexDeclaration(BAKED), vertices, indices);
  }
}

/** Writes a sprite's vertices as the batch has them. Without a second texture coordinate the first serves the light too. */
export function _getStaticBatchBakedVertexs(
  sprite: MeshSprite3D,
  place: Matrix4,
  out: Float32Array,
  at: number,
) {
  const mesh = sprite.meshFilter.sharedMesh!;
  const { declaration, vertexCount } = mesh._vertexBuffers[0];
  const floats = mesh.vbBuf!;
  const step = declaration.stride / 4;
  const position = floatOffset(declaration, VertexUsage.POSITION) ?? 0;
  const uv = floatOffset(declaration, VertexUsage.UV);
  const lightUV = floatOffset(declaration, VertexUsage.UV1) ?? uv;
  const { x, y, z, w } = sprite.meshRenderer.lightmapScaleOffset ?? { x: 1, y: 1, z: 0, w: 0 };
  for (let i = 0; i < vertexCount; i++) {
    const from = i * step;
    const to = at + i * FLOATS;
    point
      .fromArray(floats, from + position)
      .applyMatrix4(place)
      .toArray(out, to);
    if (uv !== undefined) {
      out[to + 3] = floats[from + uv];
      out[to + 4] = floats[from + uv + 1];
    }
    if (lightUV === undefined) continue;
    out[to + 5] = floats[from + lightUV] * x + z;
    out[to + 6] = 1 - ((1 - floats[from + lightUV + 1]) * y + w);
  }
}

/** What is mirrored would show its back. */
function turnTriangles(indices: Uint16Array, start: number, count: number) {
  for (let i = start; i < start + count; i += 3) {
    [indices[i + 1], indices[i + 2]] = [indices[i + 2], indices[i + 1]];
  }
}

export class MeshRenderStaticBatchManager {
  /** Joins what never moves in a scene that was just read, unless the host page forbids it. */
  static combine(scene: Scene3D) {
    if (hostPage.disableStaticBatch) return;
    scene.updateMatrixWorld(true);
    const groups = new Map<string, MeshSprite3D[]>();
    scene.traverse(node => {
      if (!(node instanceof MeshSprite3D) || !canJoin(node)) return;
      const { sharedMaterial, lightmapIndex } = node.meshRenderer;
      const key = `${sharedMaterial!.id}:${lightmapIndex}`;
      const group = groups.get(key);
      if (group) group.push(node);
      else groups.set(key, [node]);
    });
    for (const group of groups.values()) {
      for (const batch of inReach(group)) if (batch.length > 1) scene.add(new SubMeshStaticBatch(batch));
    }
  }
}

/** Solid, of one piece, and in a material that needs no more than the batch has. */
function canJoin(sprite: MeshSprite3D): boolean {
  const { sharedMaterials, sharedMaterial } = sprite.meshRenderer;
  const mesh = sprite.meshFilter.sharedMesh;
  if (!sprite.isStatic || sprite instanceof SkinnedMeshSprite3D || !mesh) return false;
  if (sharedMaterials.length !== 1 || mesh._vertexBuffers.length !== 1) return false;
  const known = sharedMaterial instanceof UnlitMaterial || sharedMaterial instanceof BlinnPhongMaterial;
  return known && sharedMaterial.renderQueue < RenderQueue.TRANSPARENT;
}

/** Parts a group so that 16 bits number the vertices of each part. */
function inReach(group: readonly MeshSprite3D[]): MeshSprite3D[][] {
  const batches: MeshSprite3D[][] = [];
  let vertices = MOST_VERTICES;
  for (const sprite of group) {
    const own = sprite.meshFilter.sharedMesh!._vertexCount;
    if (vertices + own > MOST_VERTICES) {
      batches.push([]);
      vertices = 0;
    }
    batches.at(-1)!.push(sprite);
    vertices += own;
  }
  return batches;
}
