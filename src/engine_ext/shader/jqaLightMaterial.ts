/*
 * Gives the JQALight shader named properties that read and write its uniforms directly, so the
 * material keeps no second copy of a value. The weights share one reader for numbers. Single
 * components of colour and tiling are changed on a copy of the vector, which is then assigned back
 * whole, so the change passes through the same setter as a full assignment. The lists returned by
 * described and textureNames tell the base class which plain values and which textures a
 * description may fill in.
 */
import type { Vector4 } from 'three';
import type { Texture2D } from '../scene/texture2D';
import { AlbedoMaterial } from './albedoMaterial';
import { JQALight } from './meshShaders';
import { MaterialMode, RENDER_STATES } from './renderState';

type Axis = 'x' | 'y' | 'z' | 'w';

/**
 * A hero's skin under the game's own light. The weights say how much of each light there is; colour,
 * intensity, tiling and the alpha test are kept, but the shader takes no notice of them.
 */
export class JQALightMaterial extends AlbedoMaterial {
  /**
   * Goes through the renderMode setter below, so a new material starts in queue 2000, writes depth
   * and has no alpha test.
   */
  constructor() {
    super(JQALight);
    this.renderMode = MaterialMode.OPAQUE;
  }

  /** The share of the picture that glows by itself. */
  get albedoNum() {
    return this.number('u_AlbedoNum');
  }
  set albedoNum(weight: number) {
    this.set('u_AlbedoNum', weight);
  }

  /**
   * The weight of the highlight. The shader adds it to red, green and blue alike, after the
   * picture's glow and soft light, so it isn't tinted by the picture.
   */
  get specularNum() {
    return this.number('u_SpecularNum');
  }
  set specularNum(weight: number) {
    this.set('u_SpecularNum', weight);
  }

  /** The share of both soft lights together; the next two weigh them against each other. */
  get lightNum() {
    return this.number('u_LightNum');
  }
  set lightNum(weight: number) {
    this.set('u_LightNum', weight);
  }

  /**
   * The soft light by the mesh's own normal. The shader maps the angle to 0 facing away, 0.5
   * sideways and 1 facing the light, then multiplies by this and by lightNum: with the defaults,
   * 1.1 * 0.5 gives at most 0.55 of the picture's colour.
   */
  get lambertNormalNum() {
    return this.number('u_LambertNormalNum');
  }
  set lambertNormalNum(weight: number) {
    this.set('u_LambertNormalNum', weight);
  }

  /**
   * The same soft light, but by the direction read from normalTexture.
   */
  get lambertNormalMapNum() {
    return this.number('u_LambertNormalMapNum');
  }
  set lambertNormalMapNum(weight: number) {
    this.set('u_LambertNormalMapNum', weight);
  }

  /** The higher, the smaller the highlight. */
  get gloss() {
    return this.number('u_Gloss');
  }
  set gloss(power: number) {
    this.set('u_Gloss', power);
  }

  /**
   * The shader takes x from red times alpha and y from green; z is worked out from the mesh's
   * normal and not from this picture.
   */
  get normalTexture(): Texture2D | null {
    return this.getTexture('u_NormalTexture');
  }
  set normalTexture(texture: Texture2D | null) {
    this.setTexture('u_NormalTexture', texture);
  }

  /** Its red says where the skin shines. */
  get specularTexture(): Texture2D | null {
    return this.getTexture('u_SpecularTexture');
  }
  set specularTexture(texture: Texture2D | null) {
    this.setTexture('u_SpecularTexture', texture);
  }

  /**
   * The setter assigns a whole new vector, so albedoColor's own setter runs and the intensity is
   * counted in. With intensity 2 and the colour (1, 0, 0, 1), setting G to 1 makes the uniform (2,
   * 2, 0, 2).
   */
  get albedoColorR() {
    return this.albedoColor.x;
  }
  set albedoColorR(value: number) {
    this.albedoColor = changed(this.albedoColor, 'x', value);
  }
  get albedoColorG() {
    return this.albedoColor.y;
  }
  set albedoColorG(value: number) {
    this.albedoColor = changed(this.albedoColor, 'y', value);
  }
  get albedoColorB() {
    return this.albedoColor.z;
  }
  set albedoColorB(value: number) {
    this.albedoColor = changed(this.albedoColor, 'z', value);
  }
  get albedoColorA() {
    return this.albedoColor.w;
  }
  set albedoColorA(value: number) {
    this.albedoColor = changed(this.albedoColor, 'w', value);
  }

  /**
   * X and Y scale the picture's coordinates, Z and W shift them. As with the colour, each setter
   * replaces the whole vector.
   */
  get tilingOffsetX() {
    return this.tilingOffset.x;
  }
  set tilingOffsetX(value: number) {
    this.tilingOffset = changed(this.tilingOffset, 'x', value);
  }
  get tilingOffsetY() {
    return this.tilingOffset.y;
  }
  set tilingOffsetY(value: number) {
    this.tilingOffset = changed(this.tilingOffset, 'y', value);
  }
  get tilingOffsetZ() {
    return this.tilingOffset.z;
  }
  set tilingOffsetZ(value: number) {
    this.tilingOffset = changed(this.tilingOffset, 'z', value);
  }
  get tilingOffsetW() {
    return this.tilingOffset.w;
  }
  set tilingOffsetW(value: number) {
    this.tilingOffset = changed(this.tilingOffset, 'w', value);
  }

  /**
   * Takes modes 0 to 2. ADDITIVE and unknown numbers throw before setState is reached, so a
   * refused mode leaves the earlier state as it was.
   */
  override set renderMode(mode: number) {
    if (mode !== MaterialMode.OPAQUE && mode !== MaterialMode.CUTOUT && mode !== MaterialMode.TRANSPARENT) {
      throw new Error('JQALightMaterial : renderMode value error.');
    }
    this.setState(RENDER_STATES[mode]);
  }

  /**
   * WEIGHTS is declared below the class, which works because it is read only when this method
   * runs, after the module has loaded.
   */
  protected override described() {
    return [...super.described(), ...WEIGHTS];
  }

  /**
   * Property names to uniform names. The base's list is replaced and not extended, so
   * albedoTexture has to be named here too.
   */
  protected override textureNames() {
    return {
      albedoTexture: 'u_AlbedoTexture',
      normalTexture: 'u_NormalTexture',
      specularTexture: 'u_SpecularTexture',
    };
  }

  /**
   * The cast isn't checked at run time: the name must be that of a uniform which holds a number.
   */
  private number(uniform: string) {
    return this.get(uniform) as number;
  }
}

/**
 * Names of properties, not of uniforms: each must match an accessor of the class above.
 */
const WEIGHTS = [
  'albedoNum',
  'specularNum',
  'lightNum',
  'lambertNormalNum',
  'lambertNormalMapNum',
  'gloss',
] as const;

/**
 * Leaves the given vector untouched, as others may hold it. From (1, 0, 0, 1) with axis y and
 * value 1 comes a new (1, 1, 0, 1).
 */
const changed = (from: Vector4, axis: Axis, value: number) => {
  const to = from.clone();
  to[axis] = value;
  return to;
};
