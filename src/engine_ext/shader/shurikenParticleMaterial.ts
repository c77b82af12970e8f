/*
 * Binds the particle shader to a picture, a tint and a tiling, each of which switches a define, so
 * a variant computes only what its material uses. The setters have to be used for that: changing a
 * vector in place leaves the define as it was. One plain material is made on demand and shared.
 */
import { DoubleSide, Vector4 } from 'three';
import type { Texture2D } from '../scene/texture2D';
import { BaseMaterial } from './baseMaterial';
import { Particle } from './particleShader';
import { MaterialMode } from './renderState';

/** What particles are drawn with: a picture, and a tint that counts twice. They glow unless told otherwise. */
export class ShurikenParticleMaterial extends BaseMaterial {
  constructor() {
    super(Particle);
    this.renderMode = MaterialMode.ADDITIVE;
  }

  get texture(): Texture2D | null {
    return this.getTexture('u_texture');
  }
  set texture(texture: Texture2D | null) {
    this.setTexture('u_texture', texture);
  }

  get tintColor(): Vector4 {
    return this.get('u_Tintcolor') as Vector4;
  }
  /**
   * The define stays on from here, even for the neutral tint of 0.5, which the shader doubles to 1
   * and which therefore changes nothing.
   */
  set tintColor(color: Vector4) {
    this.tintColor.copy(color);
    this.define('TINTCOLOR', true);
  }

  override get tilingOffset(): Vector4 {
    return super.tilingOffset;
  }
  /**
   * The neutral tiling takes the define away again, as the shader's sum would give the same
   * coordinates back.
   */
  override set tilingOffset(value: Vector4) {
    super.tilingOffset = value;
    this.define('TILINGOFFSET', !value.equals(new Vector4(1, 1, 0, 0)));
  }

  /**
   * Both sides must be asked for after the mode, since each render state sets the front side only.
   */
  override set renderMode(mode: number) {
    super.renderMode = mode;
    this.side = DoubleSide;
  }

  protected override described() {
    return [...super.described(), 'tintColor'];
  }

  protected override textureNames() {
    return { texture: 'u_texture' };
  }

  /**
   * Without a picture the variant samples nothing, and particles are drawn in their plain colours.
   */
  protected override setTexture(uniform: string, texture: Texture2D | null) {
    super.setTexture(uniform, texture);
    this.define('DIFFUSEMAP', texture !== null);
  }
}

/**
 * Made at the first call and then handed to everyone who asks, so a change made to it shows on all
 * particles that use it.
 */
let plain: ShurikenParticleMaterial | undefined;

/** For particles whose file names no material. */
export function defaultParticleMaterial(): ShurikenParticleMaterial {
  plain ??= new ShurikenParticleMaterial();
  return plain;
}
