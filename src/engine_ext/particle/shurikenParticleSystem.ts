import { BufferGeometry, DynamicDrawUsage, InterleavedBuffer, Vector3 } from 'three';
import { clock } from '../../platform/clock';
import { type SpeedHooks, scaledStep } from '../scene/speedHooks';
import {
  _initMeshVertex,
  addAttributes,
  CORNER,
  floatsOf,
  QUAD,
  RECORD,
  repeatIndices,
  VertexShurikenParticleMesh,
} from './particleBuffers';
import { ParticleSettings } from './particleSettings';
import { ParticleStartData, RECORD_SIZE, RecordField } from './particleStartData';
import { chance, Rand, SEED_SLOTS, SeedSlot, seedOfSlot } from './rand';
import type { Vec3 } from './shapeUtils';
import type { ShuriKenParticle3D } from './shuriKenParticle3D';
import { RenderMode, type ShurikenParticleRenderer } from './shurikenParticleRenderer';

/** After so many seconds the simulation starts over: the shader would lose precision. */
const RESTART_AFTER = 60;

const rand = new Rand();
const position = new Vector3();
const direction = new Vector3();

/**
 * The births and deaths of one particle node. A particle is written once, at its birth; the shader moves
 * it from then on. This kind copies a particle's record into each of its vertices; see
 * `InstancedShurikenParticleSystem` for the usual, lighter one.
 *
 * The ring holds the live particles from `_firstActiveElement` up to `_firstFreeElement`, of which those
 * from `_firstNewElement` on are not uploaded yet. One place always stays free.
 */
export class ShurikenParticleSystem extends ParticleSettings implements SpeedHooks {
  autoRandomSeed = true;
  randomSeed = 0;

  _jqGetNowSpeedMode: SpeedHooks['_jqGetNowSpeedMode'] = null;
  _jqSpeedFunc1: SpeedHooks['_jqSpeedFunc1'] = null;
  _jqSpeedFunc2: SpeedHooks['_jqSpeedFunc2'] = null;
  _jqSpeedFunc3: SpeedHooks['_jqSpeedFunc3'] = null;

  /** A longer frame counts as this many seconds, so that a pause doesn't empty an effect at once. */
  _maxElapsedTime = 1 / 3;
  /** Seconds since play or the last restart. */
  _currentTime = 0;
  /** Place in the current emission cycle. */
  _emissionTime = 0;
  _totalDelayTime = 0;
  _playStartDelay = 0;
  /** When the next particle is due by the emission rate. */
  _frameRateTime = 0;
  _burstsIndex = 0;
  _isEmitting = false;
  _isPlaying = false;
  _isPaused = false;
  _startUpdateLoopCount = -1;

  _bufferMaxParticles = 1;
  _firstActiveElement = 0;
  _firstNewElement = 0;
  _firstFreeElement = 0;

  /** What the GPU draws; nothing before the first `_initBufferDatas`. */
  geometry: BufferGeometry | null = null;
  /** The particles, `oneSize` floats each; lifetime and birth time lie at these places of each. */
  _vertices = new Float32Array();
  oneSize = 0;
  _startLifeTimeIndex = 0;
  _timeIndex = 0;
  _floatCountPerVertex = 0;
  /** Vertices and indices of one particle. */
  _vertexStride = 0;
  _indexStride = 0;

  private readonly _randomSeeds = new Uint32Array(SEED_SLOTS);

  constructor(
    readonly _owner: ShuriKenParticle3D,
    readonly _ownerRender: ShurikenParticleRenderer,
  ) {
    super();
  }

  get maxParticles(): number {
    return this._bufferMaxParticles - 1;
  }
  set maxParticles(count: number) {
    this._bufferMaxParticles = count + 1;
    this._initBufferDatas();
  }

  get aliveParticleCount(): number {
    const count = this._firstFreeElement - this._firstActiveElement;
    return count < 0 ? count + this._bufferMaxParticles : count;
  }

  get isAlive(): boolean {
    return this._isEmitting || this.aliveParticleCount > 0;
  }

  play() {
    this._burstsIndex = 0;
    this._isEmitting = this._isPlaying = true;
    this._isPaused = false;
    this._emissionTime = this._totalDelayTime = 0;
    if (!this.autoRandomSeed) {
      this._randomSeeds.forEach((_, slot, seeds) => {
        seeds[slot] = seedOfSlot(this.randomSeed, slot);
      });
    }
    if (this.sDType === 0) this._playStartDelay = this.sDMax;
    else if (this.sDType === 1) {
      this._playStartDelay = this.sDMin + (this.sDMax - this.sDMin) * this.draw(SeedSlot.START_DELAY);
    } else throw new Error('Utils3D: startDelayType is invalid.');
    this._frameRateTime = this._currentTime + this._playStartDelay;
    this._startUpdateLoopCount = clock.frame;
  }

  pause() {
    this._isPaused = true;
  }

  /** Ends the emission. Live particles stay until their time is over. */
  stop() {
    this._isEmitting = this._isPlaying = false;
  }

  /** A number from 0 up to 1 from the sequence of a seed slot, or from the platform's random source. */
  draw(slot: number): number {
    if (this.autoRandomSeed) return chance.next();
    rand.seed = this._randomSeeds[slot];
    const value = rand.getFloat();
    this._randomSeeds[slot] = rand.seed;
    return value;
  }

  /** One frame, with the length that it has for the scene. */
  _updateEmission(sceneSeconds: number) {
    if (!this.isAlive || this._isPaused) return;
    const elapsed =
      this._startUpdateLoopCount === clock.frame ? 0 : Math.min(sceneSeconds, this._maxElapsedTime);
    this._updateParticles(scaledStep(this, elapsed));
  }

  _updateParticles(elapsed: number) {
    const { renderMode, mesh } = this._ownerRender;
    if (renderMode === RenderMode.NONE || (renderMode === RenderMode.MESH && !mesh)) return;
    this._currentTime += elapsed;
    if (this._currentTime > RESTART_AFTER) {
      this._updateParticlesSimulationRestart(0);
      return;
    }
    this._retireActiveParticles();
    this._totalDelayTime += elapsed;
    if (this._totalDelayTime < this._playStartDelay) return;
    if (this.emission.enbale && this._isEmitting) this.advanceEmission(elapsed);
  }

  /** Drops all live particles and sets the clock. The emission goes on where it was in its cycle. */
  _updateParticlesSimulationRestart(time: number) {
    this._frameRateTime = Math.max(time, this._frameRateTime + time - this._currentTime);
    this._currentTime = time;
    this._firstActiveElement = this._firstNewElement = this._firstFreeElement = 0;
  }

  /** Frees the places of the oldest particles whose time is over. */
  _retireActiveParticles() {
    while (this._firstActiveElement !== this._firstNewElement) {
      const at = this._firstActiveElement * this.oneSize;
      const age = this._currentTime - this._vertices[at + this._timeIndex];
      if (age + 0.0001 < this._vertices[at + this._startLifeTimeIndex]) return;
      this._firstActiveElement = this.after(this._firstActiveElement);
    }
  }

  /** Brings a particle to life that was due at `time`. False when there is no room for it. */
  emit(time: number): boolean {
    if (this.shape?.enable) {
      if (this.autoRandomSeed) this.shape.generatePositionAndDirection(position, direction);
      else this.shape.generatePositionAndDirection(position, direction, rand, this._randomSeeds);
    } else {
      position.set(0, 0, 0);
      direction.set(0, 0, 1);
    }
    return this.addParticle(position, direction, time);
  }

  addParticle(from: Vec3, towards: Vec3, time: number): boolean {
    const next = this.after(this._firstFreeElement);
    if (next === this._firstActiveElement) return false;
    const pose = this._owner.pose;
    const record = ParticleStartData.create(this, this._ownerRender, pose.position, pose.rotation);
    if (this._currentTime - time >= record[RecordField.LIFETIME]) return true;
    record[RecordField.POSITION] = from.x;
    record[RecordField.POSITION + 1] = from.y;
    record[RecordField.POSITION + 2] = from.z;
    record[RecordField.DIRECTION] = towards.x;
    record[RecordField.DIRECTION + 1] = towards.y;
    record[RecordField.DIRECTION + 2] = towards.z;
    record[RecordField.BIRTH_TIME] = time;
    this.store(record, this._firstFreeElement);
    this._firstFreeElement = next;
    return true;
  }

  /** Builds the GPU's buffers anew for the renderer's mode and mesh and the size of the ring. */
  _initBufferDatas() {
    this.releaseBuffers();
    this._firstActiveElement = this._firstNewElement = this._firstFreeElement = 0;
    const { renderMode, mesh } = this._ownerRender;
    if (renderMode === RenderMode.NONE || this.maxParticles <= 0) return;
    if (renderMode === RenderMode.MESH && !mesh) return;
    this.buildBuffers();
  }

  protected buildBuffers() {
    const mesh = this._ownerRender.renderMode === RenderMode.MESH ? this._ownerRender.mesh : null;
    if (mesh && mesh._vertexBuffers.length > 1) {
      throw new Error(
        'ShurikenParticleSystem: submesh Count mesh be One or all subMeshes have the same vertexDeclaration.',
      );
    }
    const ring = this._bufferMaxParticles;
    const layout = mesh ? VertexShurikenParticleMesh : CORNER;
    const ownFloats = floatsOf(layout);
    const vertexCount = mesh ? mesh._vertexCount : 4;
    if (mesh && ring * vertexCount >= 65535) {
      throw new Error(
        'ShurikenParticleSystem:the maxParticleCount multiply mesh vertexCount is large than 65535.',
      );
    }
    this._vertexStride = vertexCount;
    this._floatCountPerVertex = ownFloats + RECORD_SIZE;
    this.oneSize = vertexCount * this._floatCountPerVertex;
    this._startLifeTimeIndex = ownFloats + RecordField.LIFETIME;
    this._timeIndex = ownFloats + RecordField.BIRTH_TIME;

    let shape = QUAD.vertices;
    if (mesh) _initMeshVertex((shape = new Float32Array(vertexCount * ownFloats)), mesh);
    const vertices = new Float32Array(ring * this.oneSize);
    for (let vertex = 0; vertex < ring * vertexCount; vertex++) {
      const from = (vertex % vertexCount) * ownFloats;
      vertices.set(shape.subarray(from, from + ownFloats), vertex * this._floatCountPerVertex);
    }
    this._vertices = vertices;

    const indices = mesh ? mesh.ibBuf : QUAD.indices;
    this._indexStride = indices.length;
    const buffer = new InterleavedBuffer(vertices, this._floatCountPerVertex).setUsage(DynamicDrawUsage);
    this.geometry = new BufferGeometry();
    addAttributes(this.geometry, buffer, [...layout, ...RECORD]);
    this.geometry.setIndex(repeatIndices(indices, vertexCount, ring));
  }

  protected store(record: Float32Array, slot: number) {
    const start = slot * this.oneSize + this._floatCountPerVertex - RECORD_SIZE;
    for (let vertex = 0; vertex < this._vertexStride; vertex++) {
      this._vertices.set(record, start + vertex * this._floatCountPerVertex);
    }
  }

  /** Hands the GPU what was born since the last time. */
  addNewParticlesToVertexBuffer() {
    const from = this._firstNewElement;
    const to = this._firstFreeElement;
    if (!this.geometry || from === to) return;
    const { data } = this.geometry.getAttribute('a_DirectionTime') as unknown as { data: InterleavedBuffer };
    for (const [start, end] of this.pieces(from, to)) {
      data.addUpdateRange(start * this.oneSize, (end - start) * this.oneSize);
    }
    data.needsUpdate = true;
    this._firstNewElement = to;
  }

  /** Chooses what of the buffers is drawn: the live particles. */
  _render() {
    if (!this.geometry) return;
    this.geometry.clearGroups();
    for (const [start, end] of this.pieces(this._firstActiveElement, this._firstFreeElement)) {
      this.geometry.addGroup(start * this._indexStride, (end - start) * this._indexStride, 0);
    }
  }

  /** Copies settings and run state. Seeds and speed hooks stay behind. */
  cloneTo(to: ShurikenParticleSystem) {
    this.copySettingsTo(to);
    to.maxParticles = this.maxParticles;
    for (const key of RUN_STATE) Object.assign(to, { [key]: this[key] });
  }

  destroy() {
    this._jqGetNowSpeedMode = null;
    this.stop();
    this.releaseBuffers();
  }

  /** A stretch of the ring, in two pieces where it wraps. */
  protected pieces(from: number, to: number): [start: number, end: number][] {
    if (from === to) return [];
    if (from < to) return [[from, to]];
    const pieces: [number, number][] = [[from, this._bufferMaxParticles]];
    if (to > 0) pieces.push([0, to]);
    return pieces;
  }

  private releaseBuffers() {
    this.geometry?.dispose();
    this.geometry = null;
  }

  private after(slot: number): number {
    return slot + 1 < this._bufferMaxParticles ? slot + 1 : 0;
  }

  private advanceEmission(elapsed: number) {
    const { duration } = this;
    this._emissionTime += elapsed;
    while (this.looping && duration > 0 && this._emissionTime > duration) {
      this.fireBursts(duration);
      this._burstsIndex = 0;
      this._emissionTime -= duration;
    }
    const beyondEnd = Math.max(0, this._emissionTime - duration);
    this.fireBursts(this._emissionTime - beyondEnd);
    this.emitByRate(this._currentTime - beyondEnd);
    if (beyondEnd > 0) this._isEmitting = false;
  }

  private fireBursts(until: number) {
    const { bursts } = this.emission;
    for (; bursts[this._burstsIndex]?.time <= until; this._burstsIndex++) {
      const { min, max } = bursts[this._burstsIndex];
      let count = min + Math.floor(this.draw(SeedSlot.BURST) * (max - min + 1));
      while (count-- > 0 && this.emit(this._currentTime));
    }
  }

  private emitByRate(until: number) {
    const { emissionRate } = this.emission;
    if (emissionRate <= 0) return;
    const interval = 1 / emissionRate;
    // those that would be dead again by now needn't be born
    const missed = Math.ceil((this._currentTime - this._maxStartLifetime - this._frameRateTime) / interval);
    if (missed > 0) this._frameRateTime += missed * interval;
    while (this._frameRateTime <= until) {
      if (!this.emit(this._frameRateTime)) {
        // a full ring: what had no room is not made up for
        this._frameRateTime = until + interval;
        return;
      }
      this._frameRateTime += interval;
    }
  }
}

const RUN_STATE = [
  '_isEmitting',
  '_isPlaying',
  '_isPaused',
  '_playStartDelay',
  '_frameRateTime',
  '_emissionTime',
  '_totalDelayTime',
  '_burstsIndex',
] as const;
