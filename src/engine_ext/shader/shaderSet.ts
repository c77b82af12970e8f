import { DoubleSide, Mesh, PlaneGeometry, Skeleton, SkinnedMesh } from 'three';
import { graphics } from '../../platform/graphics';
import { materialKinds } from '../scene/kinds';
import type { BaseMaterial } from './baseMaterial';
import { JQALightMaterial } from './jqaLightMaterial';
import { BlinnPhongMaterial, EffectMaterial, UnlitMaterial } from './materials';
import { ShurikenParticleMaterial } from './shurikenParticleMaterial';

/** Every material of models, prefabs and effects, by the name of its shader. */
const SHADERS: Record<string, new () => BaseMaterial> = {
  BLINNPHONG: BlinnPhongMaterial,
  Unlit: UnlitMaterial,
  JQALight: JQALightMaterial,
  Effect: EffectMaterial,
  Particle: ShurikenParticleMaterial,
};

for (const [name, Kind] of Object.entries(SHADERS)) materialKinds.set(name, Kind);

/** The bits of the masks that ask for a variant. Other switches of the shaders need no variant of their own. */
const MATERIAL_DEFINES = { DIFFUSEMAP: 2, TINTCOLOR: 4, TILINGOFFSET: 16 };
const SPRITE_BONE = 1;

/**
 * Has a variant of a shader translated ahead of its first use. Every shader has a single sub-shader and
 * pass, and no variant for all shaders at once, so only the masks of sprite and material choose.
 */
export function compileShader(
  name: string,
  _subShader: number,
  _pass: number,
  _publicDefine: number,
  spriteDefine: number,
  materialDefine: number,
) {
  const Kind = SHADERS[name];
  if (!Kind) return;
  const material = new Kind();
  const source = material.vertexShader + material.fragmentShader;
  for (const [define, bit] of Object.entries(MATERIAL_DEFINES)) {
    if (materialDefine & bit && source.includes(`#ifdef ${define}`)) material.defines[define] = '';
  }
  const shape = new PlaneGeometry();
  const isModel = (spriteDefine & SPRITE_BONE) !== 0;
  // fighters and heroes are drawn from both sides
  if (isModel) material.side = DoubleSide;
  const drawn = isModel ? new SkinnedMesh(shape, material) : new Mesh(shape, material);
  if (drawn instanceof SkinnedMesh) drawn.bind(new Skeleton([]));
  graphics.prepare(drawn);
}
