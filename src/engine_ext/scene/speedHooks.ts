/**
 * Functions that the owner of a model or an effect puts on its animators and particle systems, so that
 * they run, slow down and stand still with it. None is set at first: everything runs in real time.
 */
export interface SpeedHooks {
  /** The owner's mode: 1 the game's speed, 2 the normal speed while the game is slowed, 3 half speed. */
  _jqGetNowSpeedMode: (() => number) | null;
  /** The time factor of each mode. */
  _jqSpeedFunc1: (() => number) | null;
  _jqSpeedFunc2: (() => number) | null;
  _jqSpeedFunc3: (() => number) | null;
}

export const noSpeedHooks = (): SpeedHooks => ({
  _jqGetNowSpeedMode: null,
  _jqSpeedFunc1: null,
  _jqSpeedFunc2: null,
  _jqSpeedFunc3: null,
});

/** The seconds by which something with these hooks moves on; an unknown mode or a missing factor changes nothing. */
export function scaledStep(hooks: SpeedHooks, seconds: number): number {
  const factors = [hooks._jqSpeedFunc1, hooks._jqSpeedFunc2, hooks._jqSpeedFunc3];
  const mode = hooks._jqGetNowSpeedMode?.() ?? 1;
  return seconds * (factors[mode - 1]?.() ?? 1);
}
