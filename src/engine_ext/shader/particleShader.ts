/*
 * Computes a particle's place, size, turn and colour from its birth record and the clock alone, so
 * nothing is carried from frame to frame. Age divided by lifetime gives t; from t = 1 on, the
 * vertex is put beyond the far plane and the rest is skipped, which is why the varyings are filled
 * first. Otherwise u_renderMode picks a quad facing the camera (0), stretched along its way (1),
 * lying flat (2) or upright (3), or else a mesh. Gravity adds half of fall times age: with
 * u_GravityMdf 1 and age 2, -19.62 in height.
 */
import { Vector3, Vector4 } from 'three';
import type { ShaderSource } from './baseMaterial';

/**
 * Lays keys end to end, as uniform arrays expect them. A constant gradient of 2 becomes 0, 2, 1,
 * 2, 1, 2, 1, 2: four vec2 keys of time and value. At t = 0.5 the first stretch already covers the
 * time, so valueAt gives 2, and areaUpTo gives 0.5 * (2 + 2) * 0.5 = 1, which times a lifetime of
 * 4 is a turn of 4 radians. The repeated keys at time 1 have no width: areaUpTo skips them before
 * it would divide by zero, and valueAt divides by at least 1e-5.
 */
const flat = (...keys: number[][]) => Float32Array.from(keys.flat());

/** The same value for the whole life. */
export const constantGradient = (...values: number[]) =>
  flat([0, ...values], [1, ...values], [1, ...values], [1, ...values]);

/**
 * Moves every particle through its life from the record of its birth and the system's clock. A gradient
 * has four keys with rising times, the last at 1.
 */
export const Particle: ShaderSource = {
  vertexShader: /* glsl */ `
attribute vec4 a_CornerTextureCoordinate;
attribute vec3 a_MeshPosition;
attribute vec4 a_MeshColor;
attribute vec2 a_MeshTextureCoordinate;
attribute vec4 a_ShapePositionStartLifeTime;
attribute vec4 a_DirectionTime;
attribute vec4 a_StartColor;
attribute vec3 a_StartSize;
attribute vec3 a_StartRotation0;
attribute float a_StartSpeed;
attribute vec4 a_SimulationUV;
attribute vec3 a_SimulationWorldPostion;
attribute vec4 a_SimulationWorldRotation;

uniform float u_CurrentTime;
uniform float u_GravityMdf;
uniform int u_SimulationSpace;
uniform vec3 u_WorldPosition;
uniform vec4 u_WorldRotation;
uniform vec3 u_Scale;
uniform float u_StretchedBillboardLengthScale;
uniform int u_renderMode;
uniform bool u_EnableShape;
uniform vec3 u_VOLVelocityConst;
uniform vec4 u_ColorOverLifeGradientColors[4];
uniform vec2 u_ColorOverLifeGradientAlphas[4];
uniform vec2 u_SOLSizeGradient[4];
uniform vec2 u_ROLAngularVelocityGradient[4];
uniform float u_TSACycles;
uniform vec2 u_TSASubUVLength;
uniform vec2 u_TSAGradientUVs[4];
uniform vec4 u_TilingOffset;
uniform vec3 u_CameraPosition;
uniform vec3 u_CameraDirection;
uniform vec3 u_CameraUp;

varying vec4 v_Color;
varying vec4 v_MeshColor;
varying vec2 v_TextureCoordinate;
varying float v_Discard;

vec3 rotate(vec3 v, vec4 q) {
  return v + 2.0 * cross(q.xyz, cross(q.xyz, v) + q.w * v);
}

vec2 turn(vec2 v, float angle) {
  float c = cos(angle);
  float s = sin(angle);
  return vec2(v.x * c + v.y * s, -v.x * s + v.y * c);
}

float valueAt(vec2 gradient[4], float t) {
  for (int i = 1; i < 4; i++) {
    vec2 to = gradient[i];
    if (to.x >= t) {
      vec2 from = gradient[i - 1];
      return mix(from.y, to.y, clamp((t - from.x) / max(to.x - from.x, 1e-5), 0.0, 1.0));
    }
  }
  return gradient[3].y;
}

vec3 colorAt(vec4 gradient[4], float t) {
  for (int i = 1; i < 4; i++) {
    vec4 to = gradient[i];
    if (to.x >= t) {
      vec4 from = gradient[i - 1];
      return mix(from.yzw, to.yzw, clamp((t - from.x) / max(to.x - from.x, 1e-5), 0.0, 1.0));
    }
  }
  return gradient[3].yzw;
}

float areaUpTo(vec2 gradient[4], float t) {
  float area = gradient[0].y * min(gradient[0].x, t);
  for (int i = 1; i < 4; i++) {
    vec2 from = gradient[i - 1];
    vec2 to = gradient[i];
    float width = min(to.x, t) - from.x;
    if (width <= 0.0) continue;
    float end = mix(from.y, to.y, width / (to.x - from.x));
    area += 0.5 * (from.y + end) * width;
  }
  return area;
}

vec3 meshPlace(vec3 size, float angle, vec4 q) {
  vec3 p = a_MeshPosition * size;
  vec2 outwards = a_ShapePositionStartLifeTime.xy;
  if (outwards != vec2(0.0)) {
    vec3 axis = normalize(vec3(-outwards.y, outwards.x, 0.0));
    return rotate(rotate(u_Scale * p, vec4(axis * sin(0.5 * angle), cos(0.5 * angle))), q);
  }
  if (u_EnableShape) {
    float c = cos(angle);
    float s = sin(angle);
    return u_Scale.xzy * rotate(vec3(p.x * c - p.z * s, p.y, p.x * s + p.z * c), q);
  }
  if (u_SimulationSpace == 0) {
    vec3 scaled = u_Scale * p;
    return vec3(turn(scaled.xy, angle), scaled.z);
  }
  return rotate(u_Scale * vec3(turn(p.xy, angle), p.z), q);
}

void main() {
  float lifetime = a_ShapePositionStartLifeTime.w;
  float age = u_CurrentTime - a_DirectionTime.w;
  float t = age / lifetime;
  v_Color = v_MeshColor = vec4(1.0);
  v_TextureCoordinate = vec2(0.0);
  v_Discard = 1.0;
  gl_Position = vec4(0.0, 0.0, 2.0, 1.0);
  if (t >= 1.0) return;
  v_Discard = 0.0;

  vec3 velocity = a_DirectionTime.xyz * a_StartSpeed + u_VOLVelocityConst;
  float fall = -9.81 * u_GravityMdf * age;
  bool inWorld = u_SimulationSpace == 0;
  vec4 q = inWorld ? a_SimulationWorldRotation : u_WorldRotation;
  vec3 center = rotate(u_Scale * (a_ShapePositionStartLifeTime.xyz + velocity * age), q);
  center += inWorld ? a_SimulationWorldPostion : u_WorldPosition;
  center.y += 0.5 * fall * age;

  vec3 size = a_StartSize * valueAt(u_SOLSizeGradient, t);
  float angle = a_StartRotation0.x + areaUpTo(u_ROLAngularVelocityGradient, t) * lifetime;
  vec2 corner = a_CornerTextureCoordinate.xy;
  vec3 place = center;

  if (u_renderMode == 0) {
    vec2 span = turn(corner * size.xy, angle);
    vec3 side = normalize(cross(u_CameraDirection, u_CameraUp));
    vec3 up = normalize(cross(side, u_CameraDirection));
    place += u_Scale.xzy * (span.x * side + span.y * up);
  } else if (u_renderMode == 1) {
    vec3 way = rotate(u_Scale * velocity, q) + vec3(0.0, fall, 0.0);
    vec3 side = normalize(cross(center - u_CameraPosition, way));
    // the picture lies along the way; what would stand out in front folds onto the centre
    vec2 span = vec2(corner.y, min(-corner.x, 0.0) * 2.0) * size.xy;
    vec3 offset = span.x * side + span.y * u_StretchedBillboardLengthScale * normalize(way);
    place += sign(u_Scale.x) * u_Scale.xzy * offset;
  } else if (u_renderMode == 2) {
    vec2 span = turn(corner * 0.70710678, angle) * size.xy;
    place += u_Scale.xzy * vec3(-span.x, 0.0, span.y);
  } else if (u_renderMode == 3) {
    vec2 span = turn(corner * 0.70710678, angle) * size.xy;
    vec3 side = normalize(vec3(-u_CameraDirection.z, 0.0, u_CameraDirection.x));
    place += u_Scale.xzy * (span.x * side + vec3(0.0, span.y, 0.0));
  } else {
    place += meshPlace(size, angle, q);
    v_MeshColor = a_MeshColor;
  }
  gl_Position = projectionMatrix * viewMatrix * vec4(place, 1.0);

  v_Color = a_StartColor;
  v_Color.rgb *= colorAt(u_ColorOverLifeGradientColors, t);
  v_Color.a *= valueAt(u_ColorOverLifeGradientAlphas, t);

  #ifdef DIFFUSEMAP
    vec2 uv = u_renderMode == 4 ? a_MeshTextureCoordinate : a_CornerTextureCoordinate.zw;
    uv = a_SimulationUV.xy + uv * a_SimulationUV.zw;
    float frame = floor(valueAt(u_TSAGradientUVs, fract(t * u_TSACycles)));
    float cells = frame * u_TSASubUVLength.x;
    uv += vec2(fract(cells), floor(cells) * u_TSASubUVLength.y);
    #ifdef TILINGOFFSET
      uv = vec2(uv.x * u_TilingOffset.x + u_TilingOffset.z, (uv.y - 1.0) * u_TilingOffset.y - u_TilingOffset.w + 1.0);
    #endif
    v_TextureCoordinate = uv;
  #endif
}`,
  fragmentShader: /* glsl */ `
precision mediump float;
uniform sampler2D u_texture;
uniform vec4 u_Tintcolor;
varying vec4 v_Color;
varying vec4 v_MeshColor;
varying vec2 v_TextureCoordinate;
varying float v_Discard;
void main() {
  vec4 color = v_MeshColor;
  #ifdef DIFFUSEMAP
    if (v_Discard != 0.0) discard;
    color *= texture2D(u_texture, v_TextureCoordinate);
  #endif
  #ifdef TINTCOLOR
    color *= 2.0 * u_Tintcolor;
  #endif
  gl_FragColor = color * v_Color;
}`,
  material: {
    u_texture: null,
    u_Tintcolor: new Vector4(0.5, 0.5, 0.5, 0.5),
    u_TilingOffset: new Vector4(1, 1, 0, 0),
  },
  outside: {
    u_CurrentTime: 0,
    u_GravityMdf: 0,
    u_SimulationSpace: 1,
    u_WorldPosition: new Vector3(),
    u_WorldRotation: new Vector4(0, 0, 0, 1),
    u_Scale: new Vector3(1, 1, 1),
    u_StretchedBillboardLengthScale: 1,
    u_renderMode: 0,
    u_EnableShape: false,
    u_VOLVelocityConst: new Vector3(),
    u_ColorOverLifeGradientColors: constantGradient(1, 1, 1),
    u_ColorOverLifeGradientAlphas: constantGradient(1),
    u_SOLSizeGradient: constantGradient(1),
    u_ROLAngularVelocityGradient: constantGradient(0),
    u_TSACycles: 0,
    u_TSASubUVLength: flat([1, 1]),
    u_TSAGradientUVs: constantGradient(0),
    u_CameraPosition: new Vector3(),
    u_CameraDirection: new Vector3(0, 0, -1),
    u_CameraUp: new Vector3(0, 1, 0),
  },
};
