/*
 * Holds the look of one particle node and fills in the shader values just before it is drawn.
 * Changing the mode, or the mesh while in mesh mode, makes the particle system build its buffers
 * anew, which drops its live particles. The values themselves are read from the system, the node
 * and the camera at each draw, so a change of those settings needs no rebuild.
 */
import { type Camera, Quaternion, Vector3 } from 'three';
import type { Mesh } from '../model/mesh';
import { BaseRender } from '../scene/render';
import { SimulationSpace } from './particleSettings';
import { readPose } from './readPose';
import type { ShuriKenParticle3D } from './shuriKenParticle3D';

/**
 * The numbers also go to the shader as they are. With NONE, or with MESH but no mesh, the system
 * builds no buffers and its time stands still.
 */
export const RenderMode = {
  NONE: -1,
  /** Faces the camera. */
  BILLBOARD: 0,
  /** A streak behind the particle. */
  STRETCHED: 1,
  /** Lies on the ground. */
  HORIZONTAL: 2,
  /** Stands upright and turns to the camera. */
  VERTICAL: 3,
  MESH: 4,
} as const;

/** How a particle system looks, and the values that its shader reads in every frame. */
export class ShurikenParticleRenderer extends BaseRender {
  stretchedBillboardLengthScale = 1;
  /** Draws the system earlier, for a higher value, than others at the same distance. */
  sortingFudge = 0;

  /** Raw values, as a pattern holds them: set through the accessors, the system builds its buffers. */
  _renderMode: number = RenderMode.NONE;
  /**
   * Counted by reference: replace it through holdMesh, or the counts go wrong.
   */
  _mesh: Mesh | null = null;

  /**
   * Reused at every draw; the shader values refer to these objects rather than to copies.
   */
  private readonly cameraPosition = new Vector3();
  private readonly cameraDirection = new Vector3();
  private readonly cameraUp = new Vector3();
  private readonly worldPosition = new Vector3();
  private readonly worldRotation = new Quaternion();

  /**
   * The node creates its renderer before its particle system, so particles.particleSystem isn't
   * there yet in this constructor.
   */
  constructor(private readonly particles: ShuriKenParticle3D) {
    super(particles);
  }

  get renderMode(): number {
    return this._renderMode;
  }
  set renderMode(mode: number) {
    // An equal mode must not rebuild, since that would empty the ring. The new mode is stored
    // first because the rebuild reads it.
    if (mode === this._renderMode) return;
    this._renderMode = mode;
    this.particles.particleSystem._initBufferDatas();
  }

  get mesh(): Mesh | null {
    return this._mesh;
  }
  set mesh(mesh: Mesh | null) {
    if (mesh === this._mesh) return;
    this.holdMesh(mesh);
    // In other modes the mesh is only kept, and is used once the mode changes to MESH.
    if (this._renderMode === RenderMode.MESH) this.particles.particleSystem._initBufferDatas();
  }

  /**
   * Takes the new reference before it gives up the old one, so passing the same mesh again never
   * lowers its count in between. Builds no buffers.
   */
  holdMesh(mesh: Mesh | null) {
    mesh?._addReference();
    this._mesh?._removeReference();
    this._mesh = mesh;
  }

  _renderUpdate(camera: Camera) {
    const { particles, shaderValues } = this;
    const system = particles.particleSystem;
    shaderValues.u_CurrentTime = system._currentTime;
    shaderValues.u_GravityMdf = system.gravityModifier;
    shaderValues.u_SimulationSpace = system.simulationSpace;
    shaderValues.u_Scale = particles.scale;
    shaderValues.u_renderMode = this._renderMode;
    // A system without a shape gives false here, not undefined.
    shaderValues.u_EnableShape = system.shape?.enable === true;
    shaderValues.u_VOLVelocityConst = system.velocityOverLifetime;
    shaderValues.u_ColorOverLifeGradientColors = system.colorOverLifetime?.rgbs;
    shaderValues.u_ColorOverLifeGradientAlphas = system.colorOverLifetime?.alphas;
    shaderValues.u_SOLSizeGradient = system.sizeOverLifetime?.packed;
    shaderValues.u_ROLAngularVelocityGradient = system.rotationOverLifetime?.packed;
    // A sheet that is switched off counts as none, and the three values below become undefined
    // instead of keeping old ones.
    const sheet = system.textureSheetAnimation?.enable ? system.textureSheetAnimation : undefined;
    shaderValues.u_TSACycles = sheet?.cycles;
    shaderValues.u_TSASubUVLength = sheet?.cellSize;
    shaderValues.u_TSAGradientUVs = sheet?.frame.packed;
    // Local particles follow the emitter, so its pose is read at each draw. For other spaces these
    // two values are left untouched.
    if (system.simulationSpace === SimulationSpace.LOCAL) {
      readPose(particles, this.worldPosition, this.worldRotation);
      shaderValues.u_WorldPosition = this.worldPosition;
      shaderValues.u_WorldRotation = this.worldRotation;
    }
    if (this._renderMode === RenderMode.STRETCHED) {
      shaderValues.u_StretchedBillboardLengthScale = this.stretchedBillboardLengthScale;
    }
    // Columns of the camera's matrix: elements 4 to 6 are its up axis, 8 to 10 its z axis. A
    // camera looks along -z, hence the negation; normalising removes any scale.
    const { elements } = camera.matrixWorld;
    shaderValues.u_CameraPosition = this.cameraPosition.setFromMatrixPosition(camera.matrixWorld);
    shaderValues.u_CameraUp = this.cameraUp.fromArray(elements, 4).normalize();
    shaderValues.u_CameraDirection = this.cameraDirection.fromArray(elements, 8).normalize().negate();
  }

  override destroy() {
    super.destroy();
    // Gives the mesh back without the setter, which would call into the particle system in mesh
    // mode.
    this.holdMesh(null);
  }
}
