import { type Blending, type DepthModes, LessEqualDepth, type Material, type Side } from 'three';
import type { Texture2D } from '../scene/texture2D';
import { AlbedoMaterial } from '../shader/albedoMaterial';
import { Unlit } from '../shader/meshShaders';
import { RENDER_STATES, type RenderState } from '../shader/renderState';

/**
 * Shows a fighter as its picture is, from both sides, so that it can be tinted and faded. It is made for one
 * model and goes with it.
 */
export class WSUnlitMaterial extends AlbedoMaterial {
  static readonly RENDERMODE_OPAQUE = 0;
  static readonly RENDERMODE_CUTOUT = 1;
  static readonly RENDERMODE_TRANSPARENT = 2;
  /** Only the name is agreed: nothing is drawn so, and it can't be set. */
  static readonly RENDERMODE_ADDTIVE = 3;
  static readonly RENDERMODE_TRANSPARENT_DEPTHWRITE = 4;
  static readonly RENDERMODE_TRANSPARENT_DEPTHWRITE_ALWAYS = 5;

  private isGhost = false;

  constructor() {
    super(Unlit);
    this.renderMode = WSUnlitMaterial.RENDERMODE_OPAQUE;
  }

  override set renderMode(mode: number) {
    const state = STATES[mode];
    if (!state) throw new Error('renderMode value error');
    this.setState({ ...state, cullBack: false });
    this.isGhost = mode === WSUnlitMaterial.RENDERMODE_TRANSPARENT_DEPTHWRITE;
    if (this.isGhost) this.depthFunc = LessEqualDepth;
  }

  override get albedoTexture(): Texture2D | null {
    return super.albedoTexture;
  }
  /** Without a texture the plain colour shows, but the last texture stays in use. */
  override set albedoTexture(texture: Texture2D | null) {
    if (texture) super.albedoTexture = texture;
    else this.set('u_HasAlbedoTexture', false);
  }

  get cull() {
    return this.side;
  }
  set cull(side: Side) {
    this.side = side;
  }

  get blend() {
    return this.blending;
  }
  set blend(blending: Blending) {
    this.blending = blending;
  }

  setDepthWrite(on: boolean) {
    this.depthWrite = on;
  }

  setDepthTest(test: DepthModes) {
    this.depthFunc = test;
  }

  setRenderQueue(queue: number) {
    this.renderQueue = queue;
  }

  override _removeReference(count = 1) {
    super._removeReference(count);
    if (this.referenceCount <= 0) this.destroy();
  }

  /** A ghost is drawn as depth alone before, so that its outside is seen and not the bones within. */
  override onBeforeRender(...args: Parameters<Material['onBeforeRender']>) {
    const [renderer, scene, camera, geometry, drawn, group] = args;
    super.onBeforeRender(renderer, scene, camera, geometry, drawn);
    if (!this.isGhost) return;
    const { _Cutoff } = this;
    // What its picture leaves open stays open.
    Object.assign(this, { colorWrite: false, hasAlphaTest: true, _Cutoff: _Cutoff * this.albedoColor.w });
    renderer.renderBufferDirect(camera, scene, geometry, this, drawn, group as never);
    Object.assign(this, { colorWrite: true, hasAlphaTest: false, _Cutoff });
    this.uniformsNeedUpdate = true;
  }

  clearShaderDefine() {
    for (const name of Object.keys(this.defines)) this.define(name, false);
  }
}

const [opaque, cutout, transparent] = RENDER_STATES;
const solid = { ...transparent, depthWrite: true };
const STATES: Partial<Record<number, RenderState>> = {
  0: opaque,
  1: cutout,
  2: transparent,
  4: solid,
  5: { ...solid, depthTest: false },
};
