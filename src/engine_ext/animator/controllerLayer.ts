import type { Quaternion, Vector3 } from 'three';
import type { AnimationClip, TrackType } from './animationClip';
import { AnimatorPlayState } from './playState';

/** What a clip moves: a bone, a sprite, or a member of one that holds numbers. */
export interface AnimatedObject {
  localPosition: Vector3;
  localRotation: Quaternion;
  localScale: Vector3;
}

export interface StateScript {
  onStateEnter?(): void;
}

/** A clip that a layer can play, with the object that each of its tracks moves. */
export class AnimatorState {
  _nodeOwners: (AnimatedObject | null)[] = [];
  readonly scripts: StateScript[] = [];

  constructor(
    readonly name: string,
    readonly clip: AnimationClip,
  ) {
    clip._addReference();
  }

  enter() {
    for (const script of this.scripts) script.onStateEnter?.();
  }

  destroy() {
    this._nodeOwners = [];
    this.clip._removeReference();
  }
}

export const PlayType = { none: -1, playing: 0, crossFading: 1, fixedCrossFading: 2 } as const;

export type FixedValue =
  | { type: typeof TrackType.position; value: Vector3 }
  | { type: typeof TrackType.rotation; value: Quaternion }
  | { type: number; value?: undefined };

/** A set of states, of which one plays and one may be faded to. */
export class AnimatorControllerLayer {
  playOnWake = true;
  defaultState: AnimatorState | null = null;
  readonly states = new Map<string, AnimatorState>();

  _playType: number = PlayType.none;
  _currentState: AnimatorState | null = null;
  readonly _currentPlayState = new AnimatorPlayState();
  _crossState: AnimatorState | null = null;
  readonly _crossPlayState = new AnimatorPlayState();
  /** Seconds that the fade lasts. */
  _crossDuration = 0;

  /** The crossing slots, one for each value that either clip moves. */
  _crossNodesOwners: AnimatedObject[] = [];
  /** Its track in the clip that fades out and in the one that fades in; -1 for none. */
  _crossNodesIndices: [from: number, to: number][] = [];
  /** Its name, by which it is found again in a further clip. */
  _crossNodesNames: string[] = [];
  _crossFixedValues: FixedValue[] = [];

  constructor(readonly name: string) {}

  addState(state: AnimatorState) {
    this.states.get(state.name)?.destroy();
    this.states.set(state.name, state);
  }

  destroy() {
    for (const state of this.states.values()) state.destroy();
    this.states.clear();
    this.defaultState = this._currentState = this._crossState = null;
    this._currentPlayState._finishCB = null;
    this._playType = PlayType.none;
  }
}
