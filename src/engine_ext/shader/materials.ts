/*
 * Binds three of the mesh shaders to materials with the property names that descriptions use. Each
 * constructor hands its shader to the base class and then picks a render mode, which sets queue,
 * blending and depth. A picture on scenery switches a compiled variant, while the other two leave
 * their textures to AlbedoMaterial.
 */
import { DoubleSide, type Vector4 } from 'three';
import type { Texture2D } from '../scene/texture2D';
import { AlbedoMaterial } from './albedoMaterial';
import { BaseMaterial } from './baseMaterial';
import { BLINNPHONG, Effect, Unlit } from './meshShaders';
import { MaterialMode } from './renderState';

/** Scenery: a picture under ambient light and a light map. */
export class BlinnPhongMaterial extends BaseMaterial {
  constructor() {
    super(BLINNPHONG);
    this.renderMode = MaterialMode.OPAQUE;
  }

  /**
   * Scenery's shader calls its colour and picture diffuse; these accessors offer them under the
   * names that the other materials use.
   */
  get albedoColor(): Vector4 {
    return this.get('u_DiffuseColor') as Vector4;
  }
  /**
   * Copies the components into the uniform's vector, so the caller's vector stays its own and
   * later changes to it don't show.
   */
  set albedoColor(color: Vector4) {
    this.albedoColor.copy(color);
  }

  get albedoTexture(): Texture2D | null {
    return this.getTexture('u_DiffuseTexture');
  }
  set albedoTexture(texture: Texture2D | null) {
    this.setTexture('u_DiffuseTexture', texture);
  }

  protected override described() {
    return [...super.described(), 'albedoColor'];
  }

  protected override textureNames() {
    return { albedoTexture: 'u_DiffuseTexture' };
  }

  /**
   * The shader reads the picture only inside #ifdef DIFFUSEMAP, so the define has to follow each
   * change; with null the plain colour is drawn.
   */
  protected override setTexture(uniform: string, texture: Texture2D | null) {
    super.setTexture(uniform, texture);
    this.define('DIFFUSEMAP', texture !== null);
  }
}

/** A picture as it is, without any light. */
export class UnlitMaterial extends AlbedoMaterial {
  constructor() {
    super(Unlit);
    this.renderMode = MaterialMode.OPAQUE;
  }
}

/** Rings, beams and other glowing meshes, seen from both sides. */
export class EffectMaterial extends AlbedoMaterial {
  constructor() {
    super(Effect);
    this.renderMode = MaterialMode.ADDITIVE;
  }

  /**
   * The order matters: every render state culls back faces, so the mode sets the side to front
   * only, and both sides must be asked for after it.
   */
  override set renderMode(mode: number) {
    super.renderMode = mode;
    this.side = DoubleSide;
  }
}
