/*
 * Keeps the colour and its strength in fields of their own, while the uniform holds their product,
 * so that either can change without losing the other. Both setters lead to `applyColor`; textures
 * go through `setTexture`, which keeps the shader's flag in step.
 */
import { Vector4 } from 'three';
import type { Texture2D } from '../scene/texture2D';
import { BaseMaterial } from './baseMaterial';

/** A material with a colour, its strength and a picture. */
export abstract class AlbedoMaterial extends BaseMaterial {
  private readonly color = new Vector4(1, 1, 1, 1);
  private intensity = 1;

  /** Parts above 1 make things brighter than their picture. To change one part, assign the whole again. */
  get albedoColor(): Vector4 {
    return this.color;
  }
  set albedoColor(color: Vector4) {
    this.color.copy(color);
    this.applyColor();
  }

  get albedoIntensity(): number {
    return this.intensity;
  }
  set albedoIntensity(intensity: number) {
    this._AlbedoIntensity = intensity;
  }

  get _AlbedoIntensity(): number {
    return this.intensity;
  }
  set _AlbedoIntensity(intensity: number) {
    if (intensity === this.intensity) return;
    this.intensity = intensity;
    this.applyColor();
  }

  get albedoTexture(): Texture2D | null {
    return this.getTexture('u_AlbedoTexture');
  }
  set albedoTexture(texture: Texture2D | null) {
    this.setTexture('u_AlbedoTexture', texture);
  }

  override cloneTo(to: BaseMaterial) {
    super.cloneTo(to);
    if (!(to instanceof AlbedoMaterial)) return;
    // Goes straight into the field, before the colour: the colour's setter multiplies by it and
    // writes the uniform.
    to.intensity = this.intensity;
    to.albedoColor = this.color;
  }

  protected override described() {
    return [...super.described(), 'albedoColor', 'albedoIntensity'];
  }

  protected override textureNames(): Readonly<Record<string, string>> {
    return { albedoTexture: 'u_AlbedoTexture' };
  }

  protected override setTexture(uniform: string, texture: Texture2D | null) {
    super.setTexture(uniform, texture);
    // `destroy` passes null through here as well, which turns the flag off.
    if (uniform === 'u_AlbedoTexture') this.set('u_HasAlbedoTexture', texture !== null);
  }

  /**
   * Colour (1, 0.5, 0, 1) at strength 2 gives (2, 1, 0, 2), so alpha is scaled too. The shader
   * source must supply `u_AlbedoColor` as a Vector4.
   */
  private applyColor() {
    (this.get('u_AlbedoColor') as Vector4).copy(this.color).multiplyScalar(this.intensity);
  }
}
