/*
 * Draws a material on a square, or a single particle, with WebGL and reads back the colours of
 * chosen pixels. `material` and `particle` each build a sprite and hand it to `colours`, which
 * puts it in a fresh scene, lets time pass, paints and reads. The renderer and the camera are
 * shared by all calls. Both functions are put on the global object at the end, where a test can
 * call them from outside the page.
 */
import {
  ColorManagement,
  DataTexture,
  LinearSRGBColorSpace,
  OrthographicCamera,
  type Scene,
  Vector4,
  WebGLRenderer,
} from 'three';
import { WSUnlitMaterial } from '../../src/engine_ext/gamelib/wsUnlitMaterial';
import { Mesh } from '../../src/engine_ext/model/mesh';
import { VertexMesh } from '../../src/engine_ext/model/vertexMesh';
import { ShuriKenParticle3D } from '../../src/engine_ext/particle/shuriKenParticle3D';
import type { JsonObject } from '../../src/engine_ext/scene/kinds';
import { MeshSprite3D } from '../../src/engine_ext/scene/meshSprite3D';
import { Scene3D } from '../../src/engine_ext/scene/scene3D';
import type { Sprite3D } from '../../src/engine_ext/scene/sprite3D';
import { Texture2D } from '../../src/engine_ext/scene/texture2D';
import type { BaseMaterial } from '../../src/engine_ext/shader/baseMaterial';
import { JQALightMaterial } from '../../src/engine_ext/shader/jqaLightMaterial';
import { BlinnPhongMaterial, EffectMaterial, UnlitMaterial } from '../../src/engine_ext/shader/materials';
import { ShurikenParticleMaterial } from '../../src/engine_ext/shader/shurikenParticleMaterial';
import { clock } from '../../src/platform/clock';

// Draws one thing at a time, 32 units wide and high, and tells the colour of single points.

type Point = readonly [x: number, y: number];

// Together with the linear output below, this keeps three from converting colours: a half stays 80
// in the picture and isn't brightened for sRGB.
ColorManagement.enabled = false;
/**
 * The drawing buffer is preserved so that its pixels can still be read after painting.
 */
const renderer = new WebGLRenderer({
  canvas: document.querySelector('canvas')!,
  preserveDrawingBuffer: true,
});
renderer.outputColorSpace = LinearSRGBColorSpace;
const camera = new OrthographicCamera(-16, 16, 16, -16, 0.1, 100);
camera.position.z = 50;

function colours(sprite: Sprite3D, seconds: number, points: readonly Point[]): string[] {
  const scene = new Scene3D();
  scene.shaderValues.u_AmbientColor = { x: 0.5, y: 1, z: 1 };
  scene._enableJQALight = true;
  scene.add(sprite);
  // Ten times 0.1 adds up to slightly less than 1, so without the small allowance one second would
  // take eleven steps. Zero seconds take none.
  for (let at = 0; at < seconds - 0.001; at += 0.1) {
    // The clock counts in milliseconds and the scene in seconds; both have to advance by the same
    // tenth.
    clock.step(100);
    scene.update(0.1);
  }
  renderer.render(scene as unknown as Scene, camera);
  const gl = renderer.getContext();
  // One buffer serves all points, so each colour is made into text before the next is read.
  const pixel = new Uint8Array(4);
  return points.map(([x, y]) => {
    // Two pixels make a unit, and both WebGL and the scene count y upwards: the point 0,-9.6 is
    // read at pixel 32,12.
    gl.readPixels(Math.floor((x + 16) * 2), Math.floor((y + 16) * 2), 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
    return [...pixel.subarray(0, 3)].map(part => part.toString(16).padStart(2, '0')).join('');
  });
}

/**
 * A single pixel gives the same colour wherever the texture is read, so texture coordinates don't
 * matter to the results.
 */
const white = new Texture2D(new DataTexture(Uint8Array.of(255, 255, 255, 255), 1, 1), 1, 1);
const orange = new Texture2D(new DataTexture(Uint8Array.of(128, 64, 0, 255), 1, 1), 1, 1);

/** Squares behind one another, which are drawn in this order. */
const squares = (...depths: readonly number[]) =>
  Mesh.fromCode(
    VertexMesh.getVertexDeclaration('POSITION,NORMAL,UV'),
    Float32Array.from(
      depths.flatMap(z =>
        [
          [-8, -8],
          [8, -8],
          [8, 8],
          [-8, 8],
        ].flatMap(([x, y]) => [x, y, z, 0, 0, 1, x > 0 ? 1 : 0, y > 0 ? 0 : 1]),
      ),
    ),
    Uint16Array.from(depths.flatMap((_, i) => [0, 1, 2, 0, 2, 3].map(corner => 4 * i + corner))),
  );
const square = squares(0);
/**
 * The farther square comes first in the index list. White at half opacity over black gives 80; if
 * both squares were blended, the second would raise it to c0.
 */
const body = squares(-2, 0);

/**
 * Functions, so that each drawing gets a material of its own and nothing set on one carries over.
 */
const materials: Record<string, () => BaseMaterial> = {
  BLINNPHONG: () => Object.assign(new BlinnPhongMaterial(), { albedoTexture: orange }),
  Unlit: () =>
    Object.assign(new UnlitMaterial(), { albedoTexture: orange, albedoColor: new Vector4(1, 2, 1, 1) }),
  'Unlit without alpha test': () =>
    Object.assign(new UnlitMaterial(), { albedoColor: new Vector4(1, 0, 0, 0) }),
  'Unlit with alpha test': () =>
    Object.assign(new UnlitMaterial(), { renderMode: 1, albedoColor: new Vector4(1, 0, 0, 0) }),
  'a body that fades': () =>
    Object.assign(new WSUnlitMaterial(), {
      renderMode: WSUnlitMaterial.RENDERMODE_TRANSPARENT_DEPTHWRITE,
      albedoColor: new Vector4(1, 1, 1, 0.5),
    }),
  Effect: () => Object.assign(new EffectMaterial(), { albedoTexture: orange }),
  'JQALight that only glows': () =>
    Object.assign(new JQALightMaterial(), {
      albedoTexture: orange,
      albedoNum: 1,
      lightNum: 0,
      specularNum: 0,
    }),
  'JQALight from its side': () =>
    Object.assign(new JQALightMaterial(), {
      ...{ albedoTexture: orange, albedoNum: 0, specularNum: 0 },
      ...{ lightNum: 1, lambertNormalNum: 1, lambertNormalMapNum: 0 },
    }),
};

/** The colour in the middle of a square in this material. */
function material(name: string): string {
  const sprite = new MeshSprite3D();
  // The name of the material also picks its mesh: only one with "body" in it gets the two squares.
  sprite.meshFilter.sharedMesh = name.includes('body') ? body : square;
  sprite.meshRenderer.sharedMaterial = materials[name]();
  return colours(sprite, 0, [[0, 0]])[0];
}

/** What one white particle of size 4, born at the origin, covers after some seconds. */
function particle(props: JsonObject, seconds: number, points: readonly Point[]): boolean[] {
  const pattern = new ShuriKenParticle3D();
  const usual: JsonObject = {
    maxParticles: 1,
    renderMode: 0,
    startSizeConstant: 4,
    startSpeedConstant: 0,
    startLifetimeConstant: 10,
    emission: { enable: true, emissionRate: 0, bursts: [{ time: 0, min: 1, max: 1 }] },
  };
  // What a test sets replaces the usual value as a whole: another `emission` would have to bring
  // its own burst, or no particle is born.
  pattern._parse({ ...usual, ...props }, { find: () => undefined, isScene: false });
  // With a white texture on a black background, a covered point is one that isn't black.
  pattern.particleRenderer.sharedMaterial = Object.assign(new ShurikenParticleMaterial(), { texture: white });
  // A clone is drawn instead of the pattern, so the settings must also survive cloning.
  return colours(pattern.clone(), seconds, points).map(colour => colour !== '000000');
}

Object.assign(globalThis, { shaders: { material, particle } });
