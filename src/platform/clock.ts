import { guarded, report } from './report';

type Callback = () => void;

/** So many rounds of deferred calls run in a frame. Two are usual; whoever goes on asking would stop the game. */
const MOST_ROUNDS = 20;
/** Milliseconds. What the game knows is on the screen so soon after. */
const BEAT = 100;

interface Task {
  owner: object;
  fn: Callback;
  /** Milliseconds or frames between two runs; 0 runs once. */
  every: number;
  due: number;
  inFrames: boolean;
  live: boolean;
  /** It brings the screen up to what the game knows, which a tap can't wait for. */
  catchesUp?: boolean;
}

/**
 * The one frame timer. Every callback belongs to an owner and goes with it; starting the same
 * (owner, function) pair again replaces the pending one, so whoever wants several side by side
 * passes a new closure each time. The browser steps the clock by animation frame, tests by hand.
 */
export class Clock {
  /** Milliseconds that the game has run. It stands still while the device lets the page sleep. */
  now = 0;
  /** Length of the last frame in milliseconds. */
  delta = 0;
  frame = 0;
  /** So many frames are shown in a second at most. */
  frameRate = 60;
  /** Milliseconds since 1970 on the device. Tests replace it. */
  wallTime: () => number = () => Date.now();

  private tasks: Task[] = [];
  private readonly byOwner = new Map<object, Map<Callback, Task>>();
  private later: Task[] = [];
  /** The last frame has left some of them to this one. */
  private isBehind = false;

  once(ms: number, owner: object, fn: Callback): void {
    this.add(owner, fn, 0, this.now + ms, false);
  }

  /** Shows what follows from a burst of messages, after the last of them. */
  afterBurst(owner: object, fn: Callback): void {
    this.add(owner, fn, 0, this.now + BEAT, false).catchesUp = true;
  }

  /** Shows again and again what may follow from anything. */
  everyBeat(owner: object, fn: Callback): void {
    this.add(owner, fn, BEAT, this.now + BEAT, false).catchesUp = true;
  }

  /**
   * Does at once what these two and deferred calls wait for: from then on the screen says what the game knows, but for what
   * is drawn only in the next frame.
   */
  catchUp(): void {
    // What is shown again and again follows from the rest.
    for (const isRepeated of [false, true]) {
      for (const task of this.tasks.filter(one => one.catchesUp && one.every > 0 === isRepeated)) {
        if (!task.live) continue;
        if (!isRepeated) this.drop(task);
        guarded('timer', task.fn, task.owner);
      }
      this.endFrame();
    }
  }

  loop(ms: number, owner: object, fn: Callback): void {
    this.add(owner, fn, Math.max(ms, 1), this.now + ms, false);
  }

  frameOnce(frames: number, owner: object, fn: Callback): void {
    this.add(owner, fn, 0, this.frame + Math.max(frames, 1), true);
  }

  frameLoop(frames: number, owner: object, fn: Callback): void {
    this.add(owner, fn, Math.max(frames, 1), this.frame + Math.max(frames, 1), true);
  }

  /** Runs at the end of the current frame's work, once however often it was asked for. */
  callLater(owner: object, fn: Callback): void {
    if (this.later.some(t => t.live && t.owner === owner && t.fn === fn)) return;
    this.later.push({ owner, fn, every: 0, due: 0, inFrames: true, live: true });
  }

  has(owner: object, fn: Callback): boolean {
    return (
      !!this.byOwner.get(owner)?.has(fn) || this.later.some(t => t.live && t.owner === owner && t.fn === fn)
    );
  }

  clear(owner: object, fn: Callback): void {
    const task = this.byOwner.get(owner)?.get(fn);
    if (task) this.drop(task);
    for (const t of this.later) if (t.owner === owner && t.fn === fn) t.live = false;
  }

  clearAll(owner: object): void {
    for (const task of this.byOwner.get(owner)?.values() ?? []) task.live = false;
    this.byOwner.delete(owner);
    for (const t of this.later) if (t.owner === owner) t.live = false;
  }

  /** One frame: what is due runs in the order in which it was asked for. */
  step(ms: number): void {
    this.delta = ms;
    this.now += ms;
    this.frame++;
    const { tasks, frame, now } = this;
    const count = tasks.length;
    for (let i = 0; i < count; i++) {
      const task = tasks[i];
      const time = task.inFrames ? frame : now;
      if (!task.live || time < task.due) continue;
      if (task.every) {
        // A loop keeps its beat, but a long frame doesn't make it catch up.
        task.due += task.every;
        if (task.due <= time) task.due = time + task.every;
      } else {
        this.drop(task);
      }
      guarded('timer', task.fn, task.owner);
    }
    this.forgetEnded();
    this.endFrame();
  }

  /** Callbacks that still wait, for tests that look for leaks. */
  get pending(): number {
    return this.tasks.reduce((n, t) => n + (t.live ? 1 : 0), 0);
  }

  reset(): void {
    this.tasks = [];
    this.later = [];
    this.byOwner.clear();
    this.now = this.delta = this.frame = 0;
  }

  private forgetEnded(): void {
    const { tasks } = this;
    let kept = 0;
    for (const task of tasks) if (task.live) tasks[kept++] = task;
    tasks.length = kept;
  }

  /** Runs the deferred calls. Those that they ask for follow in the same frame, unless there is no end to them. */
  endFrame(): void {
    for (let round = 0; round < MOST_ROUNDS; round++)
      // One of them may end the frame itself, and leave none.
      for (let left = this.later.length; left > 0; left--) this.runLater(this.later.shift());
    const next = this.later.find(t => t.live);
    if (next && !this.isBehind)
      report.error(
        `The deferred call ${next.owner.constructor.name}.${next.fn.name} asks for itself without end`,
      );
    this.isBehind = !!next;
  }

  private runLater(task: Task | undefined): void {
    if (!task?.live) return;
    task.live = false;
    guarded('deferred call', task.fn, task.owner);
  }

  private add(owner: object, fn: Callback, every: number, due: number, inFrames: boolean): Task {
    let own = this.byOwner.get(owner);
    if (!own) this.byOwner.set(owner, (own = new Map()));
    const old = own.get(fn);
    if (old) old.live = false;
    const task: Task = { owner, fn, every, due, inFrames, live: true };
    own.set(fn, task);
    this.tasks.push(task);
    return task;
  }

  private drop(task: Task): void {
    task.live = false;
    const own = this.byOwner.get(task.owner);
    if (own?.get(task.fn) !== task) return;
    own.delete(task.fn);
    if (!own.size) this.byOwner.delete(task.owner);
  }
}

export const clock = new Clock();
