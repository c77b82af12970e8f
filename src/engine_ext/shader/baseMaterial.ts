import {
  type BufferGeometry,
  type Camera,
  type IUniform,
  type Object3D,
  type Scene,
  ShaderMaterial,
  Vector4,
  type WebGLRenderer,
} from 'three';
import type { JsonObject } from '../scene/kinds';
import type { BaseRender } from '../scene/render';
import type { CountedResource } from '../scene/resource';
import type { Scene3D } from '../scene/scene3D';
import type { Texture2D } from '../scene/texture2D';
import { applyRenderState, RENDER_STATES, RenderQueue, type RenderState } from './renderState';

export interface ShaderSource {
  vertexShader: string;
  fragmentShader: string;
  /** Uniforms of the material with the values that they start with. */
  material: Record<string, unknown>;
  /** Uniforms that come from what is drawn or from its scene, with the values used where neither has one. */
  outside: Record<string, unknown>;
}

/** What a sprite is drawn by, if it is one of ours. */
type Drawn = Object3D & { meshRenderer?: BaseRender; particleRenderer?: BaseRender };

/**
 * A material of the shader set. Uniforms are the shader's own; those that belong to a sprite or a scene
 * are filled in just before drawing, so that all sprites of a kind share one material.
 */
export abstract class BaseMaterial extends ShaderMaterial implements CountedResource {
  url = '';
  referenceCount = 0;
  destroyed = false;

  private _renderQueue: number = RenderQueue.OPAQUE;
  private readonly textures = new Map<string, Texture2D>();
  private readonly outside: Record<string, unknown>;

  constructor(source: ShaderSource) {
    const uniforms: Record<string, IUniform> = {};
    for (const [name, value] of Object.entries({ ...source.outside, ...source.material })) {
      uniforms[name] = { value: value instanceof Vector4 ? value.clone() : value };
    }
    const { vertexShader, fragmentShader } = source;
    super({ uniforms, vertexShader, fragmentShader, forceSinglePass: true });
    this.outside = source.outside;
  }

  /** Draws later with a higher number; a few more than a queue's own number put something above the rest of it. */
  get renderQueue(): number {
    return this._renderQueue;
  }
  set renderQueue(queue: number) {
    this._renderQueue = queue;
    this.transparent = queue >= RenderQueue.TRANSPARENT;
  }

  get hasAlphaTest(): boolean {
    return this.get('u_HasAlphaTest') === true;
  }
  set hasAlphaTest(on: boolean) {
    this.set('u_HasAlphaTest', on);
  }

  /** Pixels with less alpha are left out, while the alpha test is on. */
  get _Cutoff(): number {
    return this.get('u_AlphaTestValue') as number;
  }
  set _Cutoff(alpha: number) {
    this.set('u_AlphaTestValue', alpha);
  }

  /** How often the texture repeats across and down, and by how much it is moved. */
  get tilingOffset(): Vector4 {
    return this.get('u_TilingOffset') as Vector4;
  }
  set tilingOffset(value: Vector4) {
    this.tilingOffset.copy(value);
    this.set('u_HasTilingOffset', !value.equals(PLAIN_TILING));
  }

  set renderMode(mode: number) {
    const state = RENDER_STATES[mode];
    if (!state) throw new Error('renderMode value error');
    this.setState(state);
  }

  /** Fills the material from its description; unknown entries are passed over. */
  _parse(props: JsonObject, textures: ReadonlyMap<string, Texture2D>) {
    for (const key of this.described()) {
      const value = props[key];
      if (value === undefined || value === null) continue;
      Object.assign(this, { [key]: Array.isArray(value) ? new Vector4(...(value as number[])) : value });
    }
    for (const [name, uniform] of Object.entries(this.textureNames())) {
      const texture = textures.get(name);
      if (texture) this.setTexture(uniform, texture);
    }
  }

  /** Gives another material this one's state, colours and textures, as far as it knows them. */
  cloneTo(to: BaseMaterial) {
    to.renderQueue = this.renderQueue;
    for (const key of STATE) Object.assign(to, { [key]: this[key] });
    for (const [name, uniform] of Object.entries(this.uniforms)) {
      if (!(name in to.uniforms) || this.textures.has(name)) continue;
      to.uniforms[name].value = uniform.value instanceof Vector4 ? uniform.value.clone() : uniform.value;
    }
    for (const [name, texture] of this.textures) if (name in to.uniforms) to.setTexture(name, texture);
  }

  _addReference(count = 1) {
    this.referenceCount += count;
  }

  _removeReference(count = 1) {
    this.referenceCount -= count;
  }

  destroy() {
    if (this.destroyed) return;
    this.destroyed = true;
    for (const name of [...this.textures.keys()]) this.setTexture(name, null);
    this.dispose();
  }

  override onBeforeRender(
    _renderer: WebGLRenderer,
    scene: Scene,
    _camera: Camera,
    _geometry: BufferGeometry,
    drawn: Drawn,
    _group?: unknown,
  ) {
    const own = (drawn.meshRenderer ?? drawn.particleRenderer)?.shaderValues;
    const shared = (scene as unknown as Partial<Scene3D>).shaderValues;
    for (const name in this.outside) {
      this.uniforms[name].value = own?.[name] ?? shared?.[name] ?? this.outside[name];
    }
    this.uniformsNeedUpdate = true;
  }

  /** The properties that a description may set. */
  protected described(): readonly string[] {
    return ['renderMode', 'renderQueue', '_Cutoff', 'tilingOffset'];
  }

  /** Texture names in descriptions, with the uniform of each. */
  protected abstract textureNames(): Readonly<Record<string, string>>;

  protected get(uniform: string): unknown {
    return this.uniforms[uniform]?.value;
  }

  protected set(uniform: string, value: unknown) {
    if (this.uniforms[uniform]) this.uniforms[uniform].value = value;
  }

  protected getTexture(uniform: string): Texture2D | null {
    return this.textures.get(uniform) ?? null;
  }

  protected setTexture(uniform: string, texture: Texture2D | null) {
    texture?._addReference();
    this.textures.get(uniform)?._removeReference();
    if (texture) this.textures.set(uniform, texture);
    else this.textures.delete(uniform);
    this.set(uniform, texture?.texture ?? null);
  }

  protected setState(state: RenderState) {
    this.renderQueue = state.queue;
    this.hasAlphaTest = state.alphaTest;
    applyRenderState(this, state);
  }

  /** Switches a variant of the shader. */
  protected define(name: string, on: boolean) {
    if (on === name in this.defines) return;
    if (on) this.defines[name] = '';
    else delete this.defines[name];
    this.needsUpdate = true;
  }
}

const PLAIN_TILING = new Vector4(1, 1, 0, 0);

const STATE = [
  'side',
  'depthWrite',
  'depthFunc',
  'blending',
  'blendSrc',
  'blendDst',
  'blendSrcAlpha',
  'blendDstAlpha',
] as const;
