import { clock } from '../../platform/clock';
import { guarded } from '../../platform/report';
import { WSTimer } from './wsTimer';

interface Mortal {
  alive(): boolean;
}

/** A call after some milliseconds of frame time; with an owner only if that is still alive then. */
export class DelayTask {
  useGameSpeed = false;

  constructor(
    public delay: number | null,
    public func: (() => void) | null,
    public owner: Mortal | null = null,
  ) {}

  clear() {
    this.delay = this.func = this.owner = null;
    this.useGameSpeed = false;
  }
}

/** Counts in game time. */
export class GameDelayTaskOri extends DelayTask {
  override useGameSpeed = true;

  constructor(delay: number, func: () => void) {
    super(delay, func);
  }
}

/** Counts in game time a delay that is stretched by the normal speed: 1000 take 1562.5 ms at rest. */
export class GameDelayTask extends GameDelayTaskOri {
  constructor(delay: number, func: () => void) {
    super(delay / WSTimer.getResetSpeed(), func);
  }
}

/** Runs delayed calls. What falls due in the same frame runs newest first. */
export class DelayCore {
  private static instance: DelayCore | null = null;

  private readonly tasks: DelayTask[] = [];
  private at = -1;

  static get Instance(): DelayCore {
    if (!DelayCore.instance) {
      DelayCore.instance = new DelayCore();
      clock.frameLoop(1, DelayCore.instance, DelayCore.instance.step);
    }
    return DelayCore.instance;
  }

  /** Forgets all tasks, for a new run of the client. */
  static reset() {
    if (DelayCore.instance) clock.clearAll(DelayCore.instance);
    DelayCore.instance = null;
  }

  add(task: DelayTask) {
    this.tasks.push(task);
  }

  remove(task: DelayTask) {
    const index = this.tasks.indexOf(task);
    if (index < 0) return;
    this.tasks.splice(index, 1);
    if (index < this.at) this.at--;
  }

  toString() {
    return `length:${this.tasks.length}`;
  }

  private step() {
    if (!this.tasks.length) return;
    const real = clock.delta;
    const game = WSTimer.delta();
    for (this.at = this.tasks.length - 1; this.at >= 0; this.at--) {
      const task = this.tasks[this.at];
      task.delay! -= task.useGameSpeed ? game : real;
      if (task.delay! > 0) continue;
      this.tasks.splice(this.at, 1);
      const { func, owner } = task;
      if (func && (!owner || owner.alive())) guarded('delayed call', func);
      task.clear();
    }
  }
}
