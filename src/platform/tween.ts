import { clock } from './clock';
import { guarded } from './report';

export type Easing = (share: number) => number;

/** Share of the way for a share of the time. */
export const ease = {
  linear: (t: number) => t,
  sineOut: (t: number) => Math.sin((t * Math.PI) / 2),
  sineInOut: (t: number) => (1 - Math.cos(t * Math.PI)) / 2,
  quadIn: (t: number) => t * t,
  quadOut: (t: number) => t * (2 - t),
  cubicIn: (t: number) => t ** 3,
  quartIn: (t: number) => t ** 4,
  cubicOut: (t: number) => 1 - (1 - t) ** 3,
  backOut: (t: number) => 1 + (t - 1) ** 2 * (2.70158 * (t - 1) + 1.70158),
  elasticOut: (t: number) =>
    t === 0 || t === 1 ? t : 2 ** (-10 * t) * Math.sin((t - 0.075) * ((2 * Math.PI) / 0.3)) + 1,
  bounceOut: (t: number) => {
    if (t < 1 / 2.75) return 7.5625 * t * t;
    if (t < 2 / 2.75) return 7.5625 * (t - 1.5 / 2.75) ** 2 + 0.75;
    if (t < 2.5 / 2.75) return 7.5625 * (t - 2.25 / 2.75) ** 2 + 0.9375;
    return 7.5625 * (t - 2.625 / 2.75) ** 2 + 0.984375;
  },
} satisfies Record<string, Easing>;

export interface TweenOptions {
  delay?: number;
  ease?: Easing;
  /** How often the way is gone; `Infinity` never ends. */
  repeat?: number;
  /** The target comes in: what is put over it goes to where it will stand, see `wayLeft`. */
  arrives?: boolean;
  update?: () => void;
  complete?: () => void;
}

type Numbers<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };

interface Tween {
  target: Record<string, number>;
  to: Record<string, number>;
  from: Record<string, number> | undefined;
  start: number;
  ms: number;
  options: TweenOptions;
  live: boolean;
}

let tweens: Tween[] = [];

/**
 * Moves numeric properties of any object to new values. Several tweens may run on one target; the
 * starting values are read when the delay is over.
 */
export function tween<T extends object>(
  target: T,
  to: Numbers<T>,
  ms: number,
  options: TweenOptions = {},
): void {
  if (!clock.has(tween, stepTweens)) {
    // the clock was reset, or all have ended
    tweens = [];
    clock.frameLoop(1, tween, stepTweens);
  }
  tweens.push({
    target: target as Record<string, number>,
    to: to as Record<string, number>,
    from: undefined,
    start: clock.now + (options.delay ?? 0),
    ms,
    options,
    live: true,
  });
}

/** Stops all tweens of a target where they are; their `complete` is not called. */
export function stopTweens(target: object): void {
  for (const t of tweens) if (t.target === target) t.live = false;
}

/** Puts all that comes in into its place at once. Before the screen changes, as the places follow it from there. */
export function endArrivals(): void {
  for (const t of tweens) {
    if (!t.live || !t.options.arrives) continue;
    t.ms = 0;
    advance(t);
  }
}

/** How far a target that comes in still has to go. */
export function wayLeft<T extends object>(target: T, key: keyof Numbers<T> & string): number {
  const arrival = tweens.findLast(t => t.live && t.options.arrives && t.target === target && key in t.to);
  return arrival ? arrival.to[key] - arrival.target[key] : 0;
}

/** What is being moved, for tests that look for leaks. */
export const tweenTargets = (): object[] => tweens.filter(t => t.live).map(t => t.target);

function stepTweens(): void {
  const running = tweens;
  for (const t of running) if (t.live && clock.now >= t.start) advance(t);
  tweens = tweens.filter(t => t.live);
  if (!tweens.length) clock.clear(tween, stepTweens);
}

function advance(t: Tween): void {
  t.from ??= Object.fromEntries(Object.keys(t.to).map(key => [key, t.target[key]]));
  const share = t.ms > 0 ? Math.min((clock.now - t.start) / t.ms, 1) : 1;
  const way = (t.options.ease ?? ease.linear)(share);
  for (const key in t.to)
    t.target[key] = share === 1 ? t.to[key] : t.from[key] + (t.to[key] - t.from[key]) * way;
  if (t.options.update) guarded('tween step', t.options.update);
  if (share < 1 || !t.live) return;
  if ((t.options.repeat ?? 1) > 1) {
    t.options = { ...t.options, repeat: (t.options.repeat ?? 1) - 1 };
    t.start = clock.now;
    return;
  }
  t.live = false;
  if (t.options.complete) guarded('tween end', t.options.complete);
}
