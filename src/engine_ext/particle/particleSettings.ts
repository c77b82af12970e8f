import type { ColorOverLifetime, NumberOverLifetime, TextureSheetAnimation } from './modules';
import { Emission } from './modules';
import { BaseShape } from './shapes';

/** Where particles live: in the world, where they were born, or with their emitter. */
export const SimulationSpace = { WORLD: 0, LOCAL: 1 } as const;

/**
 * What an effect's author chose for a particle system. A start property is constant (type 0, the value in
 * the field that ends in Max) or drawn between its minimum and maximum (type 2; for the start delay 1).
 */
export class ParticleSettings {
  /** Seconds of one emission cycle. */
  duration = 5;
  looping = true;

  /** Start delay in seconds. */
  sDType = 0;
  sDMin = 0;
  sDMax = 0;

  /** Start lifetime in seconds. */
  sLType = 0;
  sLCMin = 0;
  sLCMax = 5;
  _maxStartLifetime = 5;

  /** Start speed. */
  sSpType = 0;
  sSpCMin = 0;
  sSpCMax = 5;

  /** Start size, one for all axes or one for each. */
  threeDStartSize = false;
  sSType = 0;
  sSCMin = 0;
  sSCMax = 1;
  sSCMinSeparate = [0, 0, 0];
  sSCMaxSeparate = [1, 1, 1];

  /** Start rotation in radians. */
  sRType = 0;
  sRCMin = 0;
  sRCMax = 0;
  /** The share of particles that turn the other way. */
  randomizeRotationDirection = 0;

  /** Start colour: red, green, blue, alpha. */
  sCType = 0;
  sCCMin = [1, 1, 1, 1];
  sCCMax = [1, 1, 1, 1];

  gravityModifier = 0;
  simulationSpace: number = SimulationSpace.LOCAL;
  playOnAwake = true;

  emission = new Emission();
  shape: BaseShape | null = null;
  /** Added to the speed of every particle. */
  velocityOverLifetime: number[] | null = null;
  colorOverLifetime: ColorOverLifetime | null = null;
  sizeOverLifetime: NumberOverLifetime | null = null;
  rotationOverLifetime: NumberOverLifetime | null = null;
  textureSheetAnimation: TextureSheetAnimation | null = null;

  /** Gives another system the same settings, with vectors and emission of its own. */
  copySettingsTo(to: ParticleSettings) {
    for (const key of SETTINGS) Object.assign(to, { [key]: copyOf(this[key]) });
  }
}

const SETTINGS = Object.keys(new ParticleSettings()) as (keyof ParticleSettings)[];

function copyOf(value: unknown): unknown {
  if (Array.isArray(value)) return [...value];
  return value instanceof Emission || value instanceof BaseShape ? value.clone() : value;
}
