/*
 * Checks how materials turn modes, descriptions and scene values into render state and uniforms,
 * and that variants prepared ahead match those drawn later. The materials are real; drawing is
 * imitated by calling onBeforeRender directly, and graphics.prepare is replaced by a check.
 */
import { DataTexture, FrontSide, LessDepth, type Mesh, Vector4 } from 'three';
import { expect, test } from 'vitest';
import { graphics } from '../../platform/graphics';
import { WSUnlitMaterial } from '../gamelib/wsUnlitMaterial';
import { Scene3D } from '../scene/scene3D';
import { Texture2D } from '../scene/texture2D';
import { JQALightMaterial } from './jqaLightMaterial';
import { BlinnPhongMaterial, UnlitMaterial } from './materials';
import { compileShader } from './shaderSet';

// Mode, queue, alpha test and depth writing, as the render states list them.
test.each([
  [0, 2000, false, true],
  [1, 2450, true, true],
  [2, 3000, false, false],
])('the light material in mode %i', (mode, renderQueue, hasAlphaTest, depthWrite) => {
  const material = new JQALightMaterial();
  material.renderMode = mode;
  const state = { renderQueue, hasAlphaTest, depthWrite, side: FrontSide, depthFunc: LessDepth };
  expect(material).toMatchObject(state);
  // Mode 3 is additive, which this material refuses; the state compared before and after must be
  // the same.
  expect(() => (material.renderMode = 3)).toThrow('JQALightMaterial : renderMode value error.');
  expect(material).toMatchObject(state);
});

test('a description sets what its material knows, and counts its texture', () => {
  const texture = new Texture2D(new DataTexture(), 1, 1);
  const material = new JQALightMaterial();
  // The key destroy names a method of the material. It isn't among the described values, so it
  // must be passed over, or the call of destroy below would meet a number.
  const props = { renderMode: 1, gloss: 3, albedoColor: [1, 0, 0, 1], albedoIntensity: 2, destroy: 1 };
  material._parse(props, new Map([['albedoTexture', texture]]));
  expect(material).toMatchObject({ gloss: 3, albedoColor: new Vector4(1, 0, 0, 1), albedoTexture: texture });
  // The uniform holds colour times intensity, alpha included, while albedoColor itself still reads
  // (1, 0, 0, 1).
  expect(material.uniforms.u_AlbedoColor.value).toEqual(new Vector4(2, 0, 0, 2));
  material.albedoColorG = 1;
  expect(material.uniforms.u_AlbedoColor.value).toEqual(new Vector4(2, 2, 0, 2));
  material.destroy();
  // The material gives back the reference it took, which leaves the texture without users.
  expect(texture.referenceCount).toBe(0);
});

test("a sprite's and a scene's values reach a shared material, and don't stay there", () => {
  const material = new JQALightMaterial();
  const scene = new Scene3D();
  scene.shaderValues.u_DirectionLightDirection = 'from the scene';
  // Only the scene matters to this draw, so the other arguments are null or empty.
  const draw = (from: Scene3D) =>
    material.onBeforeRender(null as never, from as never, null as never, null as never, {} as never);
  const usual = material.uniforms.u_DirectionLightDirection.value;
  draw(scene);
  expect(material.uniforms.u_DirectionLightDirection.value).toBe('from the scene');
  // The second scene has no value of its own, so the shader's default has to come back instead of
  // what the first scene left.
  draw(new Scene3D());
  expect(material.uniforms.u_DirectionLightDirection.value).toBe(usual);
  expect(new UnlitMaterial().uniforms.u_AlbedoColor.value).toEqual(new Vector4(1, 1, 1, 1));
});

test('shaders are translated ahead in the variants that are drawn later', () => {
  const scenery = new BlinnPhongMaterial();
  scenery.albedoTexture = new Texture2D(new DataTexture(), 1, 1);
  const later = { Unlit: new WSUnlitMaterial(), BLINNPHONG: scenery };
  for (const [name, { defines, side }] of Object.entries(later)) {
    graphics.prepare = drawn => {
      const ahead = (drawn as Mesh).material as UnlitMaterial;
      expect([ahead.defines, ahead.side]).toEqual([defines, side]);
    };
    // The mask 2 + 16 asks for DIFFUSEMAP and TILINGOFFSET, but a define is set only where the
    // shader has an #ifdef for it: BLINNPHONG gets the first, Unlit neither. Sprite bit 1 makes
    // Unlit skinned and double-sided.
    compileShader(name, 0, 0, 0, name === 'Unlit' ? 1 : 0, 2 + 16);
  }
  // Without this the test would also pass if prepare were never called; one check for each shader
  // makes two.
  expect.assertions(2);
});
