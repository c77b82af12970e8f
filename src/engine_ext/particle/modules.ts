/** One key of a gradient: a time of life from 0 to 1, and the values there. */
export type GradientKey = readonly [key: number, ...values: number[]];

const KEYS = 4;

/**
 * The form in which the shader reads a gradient: four keys, rising, the last one at 1. Shorter lists are
 * filled up with their end; of longer ones the shader would miss the rest, so the end stands in for it.
 */
export function packGradient(keys: readonly GradientKey[]): Float32Array {
  const last = keys[keys.length - 1];
  const used = keys.length > KEYS ? [...keys.slice(0, KEYS - 1), last] : keys;
  const end = [1, ...last.slice(1)];
  return Float32Array.from(Array.from({ length: KEYS }, (_, i) => used[i] ?? end).flat());
}

/** A number over a particle's life. */
export class NumberOverLifetime {
  readonly packed: Float32Array;

  constructor(keys: readonly GradientKey[]) {
    this.packed = packGradient(keys);
  }
}

export class ColorOverLifetime {
  readonly alphas: Float32Array;
  /** Key, red, green, blue. */
  readonly rgbs: Float32Array;

  constructor(alphas: readonly GradientKey[], rgbs: readonly GradientKey[]) {
    this.alphas = packGradient(alphas);
    this.rgbs = packGradient(rgbs);
  }
}

/** The frame that a texture sheet begins with. */
export interface StartFrame {
  /** 0 constant, 1 random between the minimum and the maximum. */
  type: number;
  constant: number;
  constantMin: number;
  constantMax: number;
}

/** A texture cut into cells that a particle steps through. */
export interface TextureSheetAnimation {
  enable: boolean;
  /** Cells across and down. */
  tiles: readonly [number, number];
  /** Width and height of a cell, as shares of the picture. */
  cellSize: readonly [number, number];
  /** 0 the whole sheet, 1 a single row. */
  type: number;
  randomRow: boolean;
  rowIndex: number;
  cycles: number;
  frame: NumberOverLifetime;
  startFrame: StartFrame;
}

export interface Burst {
  /** Seconds into the emission cycle. */
  time: number;
  min: number;
  max: number;
}

/** How many particles are born, and when. */
export class Emission {
  enbale = true;
  /** Births a second. */
  emissionRate = 10;
  /** By rising time. */
  bursts: readonly Burst[] = [];

  clone(): Emission {
    return Object.assign(new Emission(), this);
  }
}
