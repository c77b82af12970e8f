/*
 * Holds the GLSL of four mesh shaders along with starting values for their uniforms. Values under
 * material belong to the material; those under outside apply until a sprite or scene brings its
 * own for a draw. Shared pieces of GLSL are pasted in as the strings are built, so they must stand
 * above the shaders. The variable transformed must keep its name, because three's skinning chunk
 * writes to it, and skinbase_vertex must come before that chunk. Light maps add colour times alpha
 * times 5: 0.4 with alpha 0.5 adds 1.0.
 */
import { Vector3, Vector4 } from 'three';
import type { ShaderSource } from './baseMaterial';

/**
 * Scales and shifts texture coordinates. Height is measured from y = 1, so that edge stays in
 * place when only the scale changes. With (2, 2, 0.1, 0.2) the point (0.5, 0.25) goes to x = 0.5 *
 * 2 + 0.1 = 1.1 and y = -0.75 * 2 - 0.2 + 1 = -0.7. While u_HasTilingOffset is false the vector is
 * ignored, whatever it holds.
 */
const TILING = /* glsl */ `
uniform bool u_HasTilingOffset;
uniform vec4 u_TilingOffset;
vec2 tile(vec2 uv) {
  if (!u_HasTilingOffset) return uv;
  return vec2(uv.x * u_TilingOffset.x + u_TilingOffset.z, (uv.y - 1.0) * u_TilingOffset.y - u_TilingOffset.w + 1.0);
}
`;

/** Sets `gl_Position`: skinned, and with a matrix of its own for each instance. */
const PLACE = /* glsl */ `
  #include <skinbase_vertex>
  vec3 transformed = position;
  #include <skinning_vertex>
  vec4 place = vec4(transformed, 1.0);
  #ifdef USE_INSTANCING
    place = instanceMatrix * place;
  #endif
  gl_Position = projectionMatrix * modelViewMatrix * place;
`;

/**
 * Drops a pixel whose alpha is below the limit; one exactly at it stays, so at 0.5 an alpha of
 * 0.49 goes and 0.5 is drawn. Callers pass alpha after colour and picture have been multiplied.
 * Only BLINNPHONG and Unlit paste this in; the other two shaders carry the uniforms from common
 * but don't read them.
 */
const ALPHA_TEST = /* glsl */ `
uniform bool u_HasAlphaTest;
uniform float u_AlphaTestValue;
void testAlpha(float alpha) {
  if (u_HasAlphaTest && alpha < u_AlphaTestValue) discard;
}
`;

/**
 * A function and not a constant, so that each shader's defaults get a tiling vector of their own
 * and a change to one can't reach another. The tiling (1, 1, 0, 0) leaves coordinates as they are,
 * and the limit of 0.5 counts only once u_HasAlphaTest is on.
 */
const common = () => ({
  u_HasTilingOffset: false,
  u_TilingOffset: new Vector4(1, 1, 0, 0),
  u_HasAlphaTest: false,
  u_AlphaTestValue: 0.5,
});

/** Ambient light and light maps, no direct light. */
export const BLINNPHONG: ShaderSource = {
  vertexShader: /* glsl */ `
#include <skinning_pars_vertex>
${TILING}
attribute vec2 uv1;
uniform bool u_HasUV1;
uniform bool u_HasScaleOffsetLightingMapUV;
uniform vec4 u_LightmapScaleOffset;
varying vec2 v_Texcoord0;
varying vec2 v_LightMapUV;
void main() {
  ${PLACE}
  #ifdef DIFFUSEMAP
    v_Texcoord0 = tile(uv);
  #endif
  v_LightMapUV = u_HasUV1 ? uv1 : uv;
  if (u_HasScaleOffsetLightingMapUV) {
    v_LightMapUV = vec2(v_LightMapUV.x, 1.0 - v_LightMapUV.y) * u_LightmapScaleOffset.xy + u_LightmapScaleOffset.zw;
    v_LightMapUV.y = 1.0 - v_LightMapUV.y;
  }
}`,
  fragmentShader: /* glsl */ `
precision mediump float;
${ALPHA_TEST}
uniform vec4 u_DiffuseColor;
uniform sampler2D u_DiffuseTexture;
uniform vec3 u_AmbientColor;
uniform bool u_HasLightMap;
uniform sampler2D u_LightMap;
varying vec2 v_Texcoord0;
varying vec2 v_LightMapUV;
void main() {
  vec4 base = u_DiffuseColor;
  #ifdef DIFFUSEMAP
    base *= texture2D(u_DiffuseTexture, v_Texcoord0);
  #endif
  testAlpha(base.a);
  vec3 light = u_AmbientColor;
  if (u_HasLightMap) {
    vec4 lightMap = texture2D(u_LightMap, v_LightMapUV);
    light += lightMap.rgb * lightMap.a * 5.0;
  }
  gl_FragColor = vec4(base.rgb * light, base.a);
}`,
  material: {
    ...common(),
    u_DiffuseTexture: null,
    u_DiffuseColor: new Vector4(1, 1, 1, 1),
    u_MaterialSpecular: new Vector4(1, 1, 1, 1),
  },
  outside: {
    u_HasUV1: false,
    u_HasLightMap: false,
    u_LightMap: null,
    u_HasScaleOffsetLightingMapUV: false,
    u_LightmapScaleOffset: new Vector4(1, 1, 0, 0),
    u_AmbientColor: new Vector3(1, 1, 1),
  },
};

/**
 * Colour times picture, alpha included: a colour with alpha 0.5 over a texel with 0.8 gives 0.4,
 * which the alpha test drops at its usual limit. Whether there is a picture is asked of a uniform
 * and not of a define, so adding or removing one needs no other variant. Nothing is taken from
 * scene or sprite.
 */
export const Unlit: ShaderSource = {
  vertexShader: /* glsl */ `
#include <skinning_pars_vertex>
${TILING}
varying vec2 v_Texcoord0;
void main() {
  ${PLACE}
  v_Texcoord0 = tile(uv);
}`,
  fragmentShader: /* glsl */ `
precision mediump float;
${ALPHA_TEST}
uniform vec4 u_AlbedoColor;
uniform bool u_HasAlbedoTexture;
uniform sampler2D u_AlbedoTexture;
varying vec2 v_Texcoord0;
void main() {
  vec4 color = u_AlbedoColor;
  if (u_HasAlbedoTexture) color *= texture2D(u_AlbedoTexture, v_Texcoord0);
  testAlpha(color.a);
  gl_FragColor = color;
}`,
  material: {
    ...common(),
    u_AlbedoTexture: null,
    u_HasAlbedoTexture: false,
    u_AlbedoColor: new Vector4(1, 1, 1, 1),
  },
  outside: {},
};

/** Glowing things: colours count twice, and vertices may have one of their own. */
export const Effect: ShaderSource = {
  vertexShader: /* glsl */ `
#include <skinning_pars_vertex>
${TILING}
attribute vec4 color;
varying vec4 v_Color;
varying vec2 v_Texcoord0;
void main() {
  ${PLACE}
  v_Texcoord0 = tile(uv);
  v_Color = color;
}`,
  fragmentShader: /* glsl */ `
uniform vec4 u_AlbedoColor;
uniform bool u_HasVertexColor;
uniform bool u_HasAlbedoTexture;
uniform sampler2D u_AlbedoTexture;
varying vec4 v_Color;
varying vec2 v_Texcoord0;
void main() {
  vec4 color = 2.0 * u_AlbedoColor;
  if (u_HasVertexColor) color *= v_Color;
  if (u_HasAlbedoTexture) color *= texture2D(u_AlbedoTexture, v_Texcoord0);
  gl_FragColor = color;
}`,
  material: {
    ...common(),
    u_AlbedoTexture: null,
    u_HasAlbedoTexture: false,
    u_AlbedoColor: new Vector4(1, 1, 1, 1),
  },
  outside: { u_HasVertexColor: false },
};

/** The game's own light: parts of the texture as glow, of two soft lights and of a highlight. */
export const JQALight: ShaderSource = {
  vertexShader: /* glsl */ `
#include <skinning_pars_vertex>
varying vec2 v_Texcoord0;
varying vec3 v_Normal;
void main() {
  #include <skinbase_vertex>
  vec3 transformed = position;
  vec3 objectNormal = normal;
  mat3 turn = mat3(modelMatrix);
  #include <skinnormal_vertex>
  #include <skinning_vertex>
  #ifdef USE_SKINNING
    turn *= mat3(skinMatrix);
  #endif
  gl_Position = projectionMatrix * modelViewMatrix * vec4(transformed, 1.0);
  v_Normal = normalize(normal * inverse(turn));
  v_Texcoord0 = uv;
}`,
  fragmentShader: /* glsl */ `
precision mediump float;
uniform sampler2D u_AlbedoTexture;
uniform sampler2D u_NormalTexture;
uniform sampler2D u_SpecularTexture;
uniform vec3 u_DirectionLightDirection;
uniform float u_AlbedoNum;
uniform float u_SpecularNum;
uniform float u_LightNum;
uniform float u_LambertNormalNum;
uniform float u_LambertNormalMapNum;
uniform float u_Gloss;
varying vec2 v_Texcoord0;
varying vec3 v_Normal;

const vec3 HIGHLIGHT = vec3(0.45, 0.8, 1.0);
const vec3 VIEW = vec3(0.0, 0.0, 1.0);

float halfLambert(vec3 normal, vec3 light) {
  return 0.5 * dot(normal, light) + 0.5;
}

void main() {
  vec3 albedo = texture2D(u_AlbedoTexture, v_Texcoord0).rgb;
  vec3 light = normalize(u_DirectionLightDirection);

  vec4 texel = texture2D(u_NormalTexture, v_Texcoord0);
  vec3 bump = vec3(vec2(texel.r * texel.a, texel.g) * 2.0 - 1.0, 0.0);
  bump.z = sqrt(1.0 - clamp(dot(v_Normal.xy, v_Normal.xy), 0.0, 1.0));

  vec3 lit = albedo * halfLambert(v_Normal, light) * u_LambertNormalNum
    + albedo * halfLambert(bump, light) * u_LambertNormalMapNum;

  vec3 reflected = normalize(reflect(-HIGHLIGHT, v_Normal));
  float shine = clamp(dot(reflected, normalize(HIGHLIGHT + VIEW)), 0.0, 1.0);
  float highlight = pow(shine, u_Gloss) * texture2D(u_SpecularTexture, v_Texcoord0).r;

  gl_FragColor = vec4(albedo * u_AlbedoNum + lit * u_LightNum + highlight * u_SpecularNum, 1.0);
}`,
  material: {
    ...common(),
    u_AlbedoTexture: null,
    u_NormalTexture: null,
    u_SpecularTexture: null,
    u_HasAlbedoTexture: false,
    u_AlbedoColor: new Vector4(1, 1, 1, 1),
    u_AlbedoNum: 0.05,
    u_SpecularNum: 0.08,
    u_LightNum: 1.1,
    u_LambertNormalNum: 0.5,
    u_LambertNormalMapNum: 0.5,
    u_Gloss: 7,
  },
  // A scene without the light shows its models by the same direction.
  outside: { u_DirectionLightDirection: new Vector3(0.48, 1, 1) },
};
