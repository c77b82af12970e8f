import type { DisplayNode } from '../../platform/node';
import type { ReplayObject } from './replayObject';

/** What the replay entries of `fights.handler` take. */
export interface ReplayArguments {
  replay: ReplayObject;
  /** The `othersData` of the result, where the replay opens its result window itself. */
  outParam?: unknown;
  /** Called once: at the end or on leaving; by a replay that opens its own result, when it is deleted. */
  onFinish?: (() => void) | null;
  /** The scene has loaded. Callers close all windows here. */
  onLoaded?: (() => void) | null;
  /** A report: the wait has a text, and anybody may skip. A fresh fight is skipped by the arenas' rules. */
  showsLoading: boolean;
  canLeave: boolean;
}

export interface OceanReplayArguments extends ReplayArguments {
  enemyName: string;
}

export interface StatueReplayArguments extends ReplayArguments {
  title: string;
  /** The guardians' promotion, for a record that doesn't tell it. Below 1 the enemy is a player. */
  strengthen?: number;
}

/** The end of a fight, in a small view of a page. */
export interface MiniReplayArguments extends Omit<ReplayArguments, 'showsLoading' | 'canLeave'> {
  target: { displayObject: DisplayNode; x: number; y: number; width: number; height: number };
}

/** Several records in a row, as one fight. */
export interface SeriesArguments extends Pick<ReplayArguments, 'outParam' | 'onFinish' | 'onLoaded'> {
  replays: readonly ReplayObject[];
}
