import {
  BufferAttribute,
  DynamicDrawUsage,
  InstancedBufferGeometry,
  InstancedInterleavedBuffer,
  InterleavedBuffer,
} from 'three';
import {
  _initMeshVertex,
  addAttributes,
  CORNER,
  floatsOf,
  QUAD,
  RECORD,
  VertexShurikenParticleMesh,
} from './particleBuffers';
import { RECORD_SIZE, RecordField } from './particleStartData';
import { RenderMode } from './shurikenParticleRenderer';
import { ShurikenParticleSystem } from './shurikenParticleSystem';

/** Keeps one quad or mesh and one record for each particle, and draws them all with a single call. */
export class InstancedShurikenParticleSystem extends ShurikenParticleSystem {
  _meshIndexCount = 0;
  /** What the GPU has: the live particles from the start on, in the order of their birth. */
  private _instanceParticleVertexBuffer: InstancedInterleavedBuffer | null = null;
  private uploadedFrom = 0;

  /** The records, one for each place of the ring. */
  get _instanceVertex(): Float32Array {
    return this._vertices;
  }

  protected override buildBuffers() {
    const mesh = this._ownerRender.renderMode === RenderMode.MESH ? this._ownerRender.mesh : null;
    const layout = mesh ? VertexShurikenParticleMesh : CORNER;
    let shape = QUAD.vertices;
    if (mesh) _initMeshVertex((shape = new Float32Array(mesh._vertexCount * floatsOf(layout))), mesh);
    const indices = mesh ? mesh.ibBuf : QUAD.indices;
    this._meshIndexCount = indices.length;

    this.oneSize = RECORD_SIZE;
    this._startLifeTimeIndex = RecordField.LIFETIME;
    this._timeIndex = RecordField.BIRTH_TIME;
    const floats = RECORD_SIZE * this._bufferMaxParticles;
    this._vertices = new Float32Array(floats);
    this._instanceParticleVertexBuffer = new InstancedInterleavedBuffer(
      new Float32Array(floats),
      RECORD_SIZE,
    );
    this._instanceParticleVertexBuffer.setUsage(DynamicDrawUsage);

    const geometry = new InstancedBufferGeometry();
    addAttributes(geometry, new InterleavedBuffer(shape, floatsOf(layout)), layout);
    addAttributes(geometry, this._instanceParticleVertexBuffer, RECORD);
    geometry.setIndex(new BufferAttribute(indices, 1));
    geometry.addGroup(0, indices.length, 0);
    this.geometry = geometry;
  }

  protected override store(record: Float32Array, slot: number) {
    this._vertices.set(record, slot * RECORD_SIZE);
  }

  /** Births and deaths both move what the GPU must hold from its start on, so the live range goes up whole. */
  override addNewParticlesToVertexBuffer() {
    const gpu = this._instanceParticleVertexBuffer;
    const changed =
      this._firstNewElement !== this._firstFreeElement || this.uploadedFrom !== this._firstActiveElement;
    if (!gpu || !changed) return;
    let end = 0;
    for (const [from, to] of this.pieces(this._firstActiveElement, this._firstFreeElement)) {
      gpu.array.set(this._vertices.subarray(from * RECORD_SIZE, to * RECORD_SIZE), end);
      end += (to - from) * RECORD_SIZE;
    }
    gpu.clearUpdateRanges();
    gpu.addUpdateRange(0, end);
    gpu.needsUpdate = true;
    this._firstNewElement = this._firstFreeElement;
    this.uploadedFrom = this._firstActiveElement;
  }

  override _render() {
    if (this.geometry) (this.geometry as InstancedBufferGeometry).instanceCount = this.aliveParticleCount;
  }
}
