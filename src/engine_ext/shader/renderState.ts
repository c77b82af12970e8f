import {
  AlwaysDepth,
  type BlendingDstFactor,
  type BlendingSrcFactor,
  CustomBlending,
  DoubleSide,
  FrontSide,
  LessDepth,
  type Material,
  NoBlending,
  OneFactor,
  OneMinusSrcAlphaFactor,
  SrcAlphaFactor,
  ZeroFactor,
} from 'three';

/** The order of drawing. From TRANSPARENT on, things are drawn after all opaque ones. */
export const RenderQueue = { OPAQUE: 2000, ALPHATEST: 2450, TRANSPARENT: 3000 } as const;

export type Blend = readonly [source: BlendingSrcFactor, destination: BlendingDstFactor];

export const ALPHA_BLEND: Blend = [SrcAlphaFactor, OneMinusSrcAlphaFactor];
export const ADDITIVE: Blend = [SrcAlphaFactor, OneFactor];

export interface RenderState {
  queue: number;
  alphaTest: boolean;
  depthWrite: boolean;
  /** Leaves the back faces out. */
  cullBack: boolean;
  blend: Blend | null;
  /** Off: drawn also behind what is there. */
  depthTest: boolean;
}

const opaque: RenderState = {
  queue: RenderQueue.OPAQUE,
  alphaTest: false,
  depthWrite: true,
  cullBack: true,
  blend: null,
  depthTest: true,
};
const cutout: RenderState = { ...opaque, queue: RenderQueue.ALPHATEST, alphaTest: true };
const transparent: RenderState = {
  ...opaque,
  queue: RenderQueue.TRANSPARENT,
  depthWrite: false,
  blend: ALPHA_BLEND,
};
const additive: RenderState = { ...transparent, blend: ADDITIVE };

/** The render modes of material descriptions. */
export const MaterialMode = { OPAQUE: 0, CUTOUT: 1, TRANSPARENT: 2, ADDITIVE: 3 } as const;

/** By render mode. */
export const RENDER_STATES: readonly RenderState[] = [opaque, cutout, transparent, additive];

export function applyBlend(material: Material, blend: Blend | null) {
  material.blending = blend ? CustomBlending : NoBlending;
  if (!blend) return;
  const [source, destination] = blend;
  material.blendSrc = source;
  material.blendDst = destination;
  // What adds light covers nothing: in a view with a layer of its own the alpha there must stay.
  const adds = destination === OneFactor;
  material.blendSrcAlpha = adds ? ZeroFactor : OneFactor;
  material.blendDstAlpha = adds ? OneFactor : OneMinusSrcAlphaFactor;
}

export function applyRenderState(material: Material, state: RenderState) {
  material.depthWrite = state.depthWrite;
  material.depthFunc = state.depthTest ? LessDepth : AlwaysDepth;
  material.side = state.cullBack ? FrontSide : DoubleSide;
  applyBlend(material, state.blend);
}
