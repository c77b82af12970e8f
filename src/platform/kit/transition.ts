import { clamp } from '../clamp';
import { clock } from '../clock';
import type { DisplayNode } from '../node';
import { guarded } from '../report';
import { ease } from '../tween';
import type { Component } from './component';

const movable = ['x', 'y', 'width', 'height', 'alpha', 'rotation', 'scale'] as const;
type Movable = (typeof movable)[number];
const PLACE: ReadonlySet<Movable> = new Set(['x', 'y', 'width', 'height']);
/** From and to, or only where to. */
type Way = readonly [from: number, to: number] | number;

/** One movement of a transition. Times are milliseconds. */
export interface TransitionStep extends Partial<Record<Movable, Way>> {
  /** After the start. */
  at?: number;
  /** 0 sets the values at once. */
  ms?: number;
  ease?: keyof typeof ease;
  /** Who moves; the component itself when left out. */
  child?: string;
  /** Lets code change this step. */
  label?: string;
}

export interface TransitionSteps {
  steps?: readonly TransitionStep[];
  /** Named moments, in milliseconds after the start. A step's label is one too. */
  labels?: Readonly<Record<string, number>>;
  /** Plays whenever the component comes onto the stage, this many times. */
  auto?: number;
}

export interface PlayOptions {
  /** `Infinity` never ends. */
  times?: number;
  /** Milliseconds before it starts. */
  delay?: number;
  /** Milliseconds into the transition at which the first round starts. */
  from?: number;
  backwards?: boolean;
  end?: () => void;
  /** The component passes with its film: it is disposed of at the end, or when its screen closes before. */
  passes?: boolean;
}

/** How long a transition takes that has no steps: hooks and ends are waited for all the same. */
const emptyLength = 300;

/**
 * A small film of a component's children, driven by the clock. Its hooks and its end always come,
 * also when the package has no steps for it or the component has left the stage.
 */
export class Transition {
  /** Whether it plays by itself when the component comes onto the stage. */
  autoPlay: boolean;
  /** Called whenever it has played to its end, whoever started it. */
  onEnd: (() => void) | undefined;

  /** 2 plays twice as fast. */
  timeScale = 1;

  private readonly autoTimes: number;
  private steps: TransitionStep[];
  private readonly labels: Readonly<Record<string, number>>;
  private readonly hooks = new Map<string, () => void>();
  /** Where steps began that only say where to go. */
  private readonly starts = new Map<string, number>();
  /** Puts back what it has moved since it was last rewound. */
  private readonly undo = new Map<string, () => void>();
  private options: PlayOptions | undefined;
  private roundsLeft = 0;
  private wait = 0;
  private time = 0;
  /** Hooks up to here have been called in this round. */
  private told = -1;

  constructor(
    readonly owner: Component,
    readonly name: string,
    source: TransitionSteps = {},
  ) {
    this.steps = inOrder(source.steps ?? []);
    this.labels = source.labels ?? {};
    this.autoPlay = !!source.auto;
    this.autoTimes = source.auto ?? 1;
  }

  get playing(): boolean {
    return !!this.options;
  }

  /** Milliseconds of one round. */
  get length(): number {
    let end = 0;
    for (const { at = 0, ms = 0 } of this.steps) end = Math.max(end, at + ms);
    for (const label in this.labels) end = Math.max(end, this.labels[label]);
    return end || emptyLength;
  }

  /** Starts from the beginning, also while it plays; the end function of the play before is dropped. */
  play(options: PlayOptions | (() => void) = {}): void {
    const play = typeof options === 'function' ? { end: options } : options;
    this.options = play;
    this.roundsLeft = play.times ?? 1;
    this.wait = play.delay ?? 0;
    this.time = Math.min(play.from ?? 0, this.length);
    this.told = -1;
    this.starts.clear();
    this.remember();
    if (!this.wait) this.show(this.time);
    clock.frameLoop(1, this, this.step);
  }

  /** Stops where it is, or at its end. The end function is not called. */
  stop(atEnd = false): void {
    if (!this.options) return;
    if (atEnd) this.show(this.length);
    this.options = undefined;
    clock.clear(this, this.step);
  }

  /** Stops, and puts its parts back to where they were before it first played. */
  rewind(): void {
    const passes = this.options?.passes;
    this.stop();
    if (passes) this.owner.dispose();
    for (const putBack of this.undo.values()) putBack();
    this.undo.clear();
  }

  /** Calls back whenever a labelled moment is reached; one that no step knows comes half way. */
  setHook(label: string, fn: (() => void) | undefined): void {
    if (fn) this.hooks.set(label, fn);
    else this.hooks.delete(label);
  }

  /** Gives the steps of a label other values or another duration; adds a step when there is none. */
  change(label: string, values: Omit<TransitionStep, 'label'>): void {
    const known = this.steps.some(s => s.label === label);
    this.steps = inOrder(
      known
        ? this.steps.map(s => (s.label === label ? { ...s, ...values } : s))
        : [...this.steps, { ...values, label }],
    );
  }

  /** The component came onto the stage. */
  arrive(): void {
    if (this.options) clock.frameLoop(1, this, this.step);
    else if (this.autoPlay) this.play({ times: this.autoTimes });
  }

  private step(): void {
    // An endless film rests while nobody can see it. On its way back to the stage it is started again.
    if (this.roundsLeft === Infinity && !this.owner.isShown) {
      if (!this.owner.isOnStage) clock.clear(this, this.step);
      return;
    }
    const waited = Math.min(this.wait, clock.delta);
    this.wait -= waited;
    if (this.wait > 0) return;
    this.time += (clock.delta - waited) * this.timeScale;
    this.advance();
  }

  private advance(): void {
    const play = this.options;
    while (play && this.options === play) {
      const length = this.length;
      const now = Math.min(this.time, length);
      this.show(now);
      this.callHooks(now, length);
      if (this.options !== play || now < length) return;
      if (--this.roundsLeft <= 0) {
        this.finish();
        return;
      }
      this.time = this.roundsLeft === Infinity ? this.time % length : this.time - length;
      this.told = -1;
    }
  }

  private finish(): void {
    const { end, passes } = this.options ?? {};
    this.stop();
    if (end) guarded(`end of transition "${this.name}"`, end);
    if (passes) this.owner.dispose();
    if (this.onEnd) guarded(`end of transition "${this.name}"`, this.onEnd);
  }

  private callHooks(now: number, length: number): void {
    const play = this.options;
    const since = this.told;
    this.told = now;
    for (const [label, fn] of this.hooks) {
      const moment = this.momentOf(label, length);
      const due = play?.backwards ? length - moment : moment;
      if (due > since && due <= now) guarded(`hook "${label}" of transition "${this.name}"`, fn);
      if (this.options !== play) return;
    }
  }

  private momentOf(label: string, length: number): number {
    return this.labels[label] ?? this.steps.find(s => s.label === label)?.at ?? length / 2;
  }

  /** Puts the children where they are after `played` milliseconds of a round. */
  private show(played: number): void {
    if (!this.options?.backwards) {
      for (const step of this.steps) if (played >= (step.at ?? 0)) this.apply(step, played);
      return;
    }
    const time = this.length - played;
    for (const step of this.steps.toReversed()) if (time < (step.at ?? 0)) this.apply(step, time);
    for (const step of this.steps) if (time >= (step.at ?? 0)) this.apply(step, time);
  }

  private remember(): void {
    if (this.undo.size) return;
    for (const step of this.steps) {
      const node = this.movedBy(step);
      if (!node) continue;
      for (const key of movable) {
        // Where the component itself stands is up to whoever holds it.
        if (step[key] === undefined || (node === this.owner && PLACE.has(key))) continue;
        const id = `${step.child ?? ''} ${key}`;
        const value = read(node, key);
        if (!this.undo.has(id)) this.undo.set(id, () => write(node, key, value));
      }
    }
  }

  private movedBy({ child }: TransitionStep): DisplayNode | undefined {
    return child ? this.owner.part(child) : this.owner;
  }

  private apply(step: TransitionStep, time: number): void {
    const node = this.movedBy(step);
    if (!node) return;
    const share = step.ms ? clamp((time - (step.at ?? 0)) / step.ms, 0, 1) : 1;
    const way = ease[step.ease ?? 'linear'](share);
    for (const key of movable) {
      const value = step[key];
      if (value === undefined) continue;
      const from = typeof value === 'number' ? this.startOf(step, node, key) : value[0];
      const to = typeof value === 'number' ? value : value[1];
      write(node, key, share === 1 ? to : from + (to - from) * way);
    }
  }

  private startOf(step: TransitionStep, node: DisplayNode, key: Movable): number {
    const id = `${step.child ?? ''} ${key} ${step.at ?? 0}`;
    const start = this.starts.get(id) ?? read(node, key);
    this.starts.set(id, start);
    return start;
  }
}

const read = (node: DisplayNode, key: Movable): number => (key === 'scale' ? node.scaleX : node[key]);

function write(node: DisplayNode, key: Movable, value: number): void {
  if (key === 'scale') node.setScale(value);
  else node[key] = value;
}

function inOrder(steps: readonly TransitionStep[]): TransitionStep[] {
  return steps.toSorted((a, b) => (a.at ?? 0) - (b.at ?? 0));
}
