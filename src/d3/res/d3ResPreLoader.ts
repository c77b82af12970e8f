/*
 * Collects names of prefabs in two queues without duplicates and then loads both queues at the
 * same time. Within a queue the next fetch starts when the one before reports that it is done,
 * whether it succeeded or not. Both queues share one counter, which yields the progress and
 * decides when the whole run is finished.
 */
import { JQ_Set } from '../core/jqSet';
import { Other3DResLoader } from './other3DResLoader';
import type { Progress } from './prefabs';
import { SkillLoader } from './skillLoader';

export class D3ResPreloadTask {
  loaded = false;

  constructor(readonly resName: string) {}
}

type Failed = (address?: string, name?: string) => void;
type Fetch = (name: string, done: () => void, progress: Progress, failed: Failed) => void;

class Chain {
  readonly tasks: D3ResPreloadTask[] = [];
  private readonly queued = new JQ_Set<string>();

  /**
   * `fetch` must call `done` exactly once per name: without it the queue stops, and a second call
   * would count the task twice.
   */
  constructor(readonly fetch: Fetch) {}

  add(name: string) {
    if (this.queued.has(name)) return;
    this.queued.add(name);
    this.tasks.push(new D3ResPreloadTask(name));
  }
}

/** Loads prefabs ahead of their use: skill effects and others side by side, each one after another. */
export class D3ResPreLoader {
  private readonly skills = new Chain((name, done, progress, failed) =>
    SkillLoader.Instance.preCreateRes(name, done, progress, failed),
  );
  private readonly models = new Chain((name, done, progress, failed) =>
    Other3DResLoader.Instance.justLoad(name, done, progress, failed),
  );
  private taskCount = 0;
  private finished = 0;

  addSkillTask(name: string) {
    this.skills.add(name);
  }

  /** Passes over skills without an effect. */
  addSkillTaskSP(name: string) {
    if (name) this.skills.add(name);
  }

  /**
   * An empty name must stay out, because justLoad ignores it without calling `done`, and the
   * models behind it would never load.
   */
  addModelTask(name: string) {
    if (name) this.models.add(name);
  }

  /**
   * Stays 0 until beginTask has counted the queues.
   */
  getTaskCnt(): number {
    return this.taskCount;
  }

  /** `progress` hears the share of finished tasks, `fileProgress` how far a file is. A failed task counts as finished. */
  beginTask(finish?: () => void, progress?: Progress, fileProgress?: Progress, failed?: Failed) {
    const chains = [this.skills, this.models];
    this.finished = 0;
    // Summed before the first fetch, since a prefab known to be missing is answered at once and
    // the share needs its divisor.
    this.taskCount = chains.reduce((sum, chain) => sum + chain.tasks.length, 0);
    if (!this.taskCount) {
      finish?.();
      return;
    }
    for (const { tasks, fetch } of chains) {
      const next = (at: number) => {
        const task = tasks[at];
        if (!task) return;
        // With five tasks the first one done reports 1 / 5 = 0.2, and the fifth reports 1 and
        // calls `finish`.
        const done = () => {
          task.loaded = true;
          this.finished++;
          progress?.(this.finished / this.taskCount);
          if (this.finished === this.taskCount) finish?.();
          next(at + 1);
        };
        fetch(
          task.resName,
          done,
          share => fileProgress?.(share),
          (...about) => failed?.(...about),
        );
      };
      next(0);
    }
  }
}
