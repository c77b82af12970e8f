import {
  type Camera,
  type Frustum,
  type Material,
  Quaternion,
  type Scene,
  Sphere,
  Vector3,
  type WebGLRenderer,
} from 'three';
import { GameConfig } from '../../core/gameConfig';
import { cfg } from '../../framework/cfg';
import { clock } from '../../platform/clock';
import type { JsonObject, ParseContext } from '../scene/kinds';
import { Sprite3D } from '../scene/sprite3D';
import { defaultParticleMaterial } from '../shader/shurikenParticleMaterial';
import { InstancedShurikenParticleSystem } from './instancedShurikenParticleSystem';
import { readParticleNode } from './particleReader';
import { readPose } from './readPose';
import { ShurikenParticleRenderer } from './shurikenParticleRenderer';
import { ShurikenParticleSystem } from './shurikenParticleSystem';

const NOT_DRAWN: Material[] = [];

/** Two runtimes can't be relied on for it. */
function drawsInstances(): boolean {
  const { IS_BDMINI_GAME, IS_VVMINI_GAME } = GameConfig;
  return !IS_BDMINI_GAME && !IS_VVMINI_GAME && Number(cfg.disableGPUInstance ?? 0) !== 1;
}

/**
 * A sprite that gives off particles. Read from a prefab it is a pattern without buffers; its copies, and
 * those of a scene, draw. It plays when it comes into view, unless its file says otherwise.
 */
export class ShuriKenParticle3D extends Sprite3D {
  readonly isMesh = true;
  readonly particleRenderer = new ShurikenParticleRenderer(this);
  readonly particleSystem: ShurikenParticleSystem = drawsInstances()
    ? new InstancedShurikenParticleSystem(this, this.particleRenderer)
    : new ShurikenParticleSystem(this, this.particleRenderer);
  /** Particles are never culled; the sphere only tells how far away they are. */
  readonly boundingSphere = new Sphere();

  private readonly drawnWith: Material[] = [];
  private readonly worldPose = { position: new Vector3(), rotation: new Quaternion(), frame: -1 };

  constructor(name = '') {
    super(name);
    this.frustumCulled = false;
  }

  get geometry() {
    return this.particleSystem.geometry;
  }

  /** A list: the particles may lie in two pieces of their buffer, each drawn for itself. */
  get material() {
    const { enabled, sharedMaterial } = this.particleRenderer;
    const draws = enabled && this.particleSystem.aliveParticleCount > 0;
    if (!draws) return NOT_DRAWN;
    this.drawnWith[0] = sharedMaterial ?? defaultParticleMaterial();
    return this.drawnWith;
  }

  /** Where the emitter is in the world, worked out at most once a frame. */
  get pose(): { position: Vector3; rotation: Quaternion } {
    const pose = this.worldPose;
    if (pose.frame !== clock.frame) {
      pose.frame = clock.frame;
      this.updateWorldMatrix(true, false);
      readPose(this, pose.position, pose.rotation);
    }
    return pose;
  }

  override _parse(props: JsonObject, context: ParseContext) {
    super._parse(props, context);
    readParticleNode(this, props, context);
  }

  /** What lived when the effect was hidden or given back would show up beside the new particles, or at its next place. */
  override onEnable() {
    const system = this.particleSystem;
    system._updateParticlesSimulationRestart(0);
    if (system.playOnAwake) system.play();
  }

  override update(seconds: number) {
    const system = this.particleSystem;
    system._updateEmission(seconds);
    system.addNewParticlesToVertexBuffer();
    system._render();
  }

  override onBeforeRender(_renderer: WebGLRenderer, _scene: Scene, camera: Camera) {
    this.particleRenderer._renderUpdate(camera);
  }

  override intersectsFrustum(_frustum: Frustum) {
    return true;
  }

  override copy(source: this, recursive = true) {
    source.particleSystem.cloneTo(this.particleSystem);
    const { sharedMaterials, enabled, mesh, renderMode, stretchedBillboardLengthScale, sortingFudge } =
      source.particleRenderer;
    Object.assign(this.particleRenderer, {
      sharedMaterials,
      enabled,
      mesh,
      renderMode,
      stretchedBillboardLengthScale,
      sortingFudge,
    });
    return super.copy(source, recursive);
  }

  protected override onDestroy() {
    this.particleSystem.destroy();
    this.particleRenderer.destroy();
  }
}
