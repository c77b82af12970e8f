import { Clock } from '../../../../platform/clock';
import { createView } from '../../../../platform/kit/build';
import type { View } from '../../../../platform/kit/package';
import { MGBreakThrough } from '../../../packages/MGBreakThrough';

type Components = (typeof MGBreakThrough)['components'];
export type RunPart<Name extends keyof Components> = View<Components[Name]>;
export type Scene = RunPart<'BreakThroughScene'>;

/** The time of a run. Its fight steps it, so a pause holds every timer where it is. */
export const runClock = new Clock();

/** So long a blow is seen before it counts. */
export const HIT_TIME = 800;

export const make = <Name extends keyof Components>(name: Name) => createView(MGBreakThrough, name);
