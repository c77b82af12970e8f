/*
 * Turns the raw pointer events of display nodes into hovers, clicks, long presses and repeats. The
 * three long press classes listen for `press` on their items, hand the pressed item to a `Press`,
 * and start timers on the shared clock under their own name. `Press` reports back through one of
 * two callbacks, and these must end it and clear the timers. Listeners and timers are registered
 * with an owner, so that one call removes them together.
 */
import { clock } from '../../../platform/clock';
import type { PointerNotice } from '../../../platform/events';
import type { DisplayNode } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';

type Call = (() => void) | null;

/** Follows one press of an item: `up` when it is released there, `out` when it ends otherwise. */
class Press {
  private item: DisplayNode | undefined;

  constructor(
    private readonly up: () => void,
    private readonly out: () => void,
  ) {}

  begin(item: DisplayNode): void {
    // A new press replaces one that is still followed, so listeners never stay behind on an
    // earlier item.
    this.end();
    this.item = item;
    item.on('release', this.released, this);
    item.on('leave', this.out, this);
    item.on('offStage', this.out, this);
  }

  /**
   * Not called by `Press` itself when the press is over: both callbacks of its user have to do it,
   * or a `leave` would still be followed by a `release`. Calling it twice does no harm.
   */
  end(): void {
    this.item?.offOwner(this);
    this.item = undefined;
  }

  /**
   * A release counts as `up` only if it was neither cancelled nor marked as dropped by the
   * pointer.
   */
  private readonly released = ({ isCancelled }: PointerNotice) =>
    isCancelled || pointer.dropped ? this.out() : this.up();
}

/** Tells when the pointer has rested on something, and when it goes. */
export class HoverEvent {
  delay = 500;
  hoverEvt: Call = null;
  changeEvt: Call = null;

  private isOver = false;

  /**
   * The target is set here and nowhere else, so after `clearEvent` a new object is needed. A press
   * also counts as a change: it stops the waiting hover but leaves `isOver` set, so the hover
   * can't come until the pointer has gone and entered again.
   */
  constructor(private target: DisplayNode | undefined) {
    target?.on('enter', this.entered, this);
    target?.on('leave', this.gone, this);
    target?.on('offStage', this.gone, this);
    target?.on('press', this.changed, this);
  }

  get hasTarget(): boolean {
    return !!this.target && !this.target.disposed;
  }

  clearEvent(): void {
    this.target?.offOwner(this);
    clock.clearAll(this);
    this.target = undefined;
    this.hoverEvt = this.changeEvt = null;
  }

  private entered(): void {
    // A further `enter` without a `leave` between them must not start the delay anew.
    if (this.isOver) return;
    this.isOver = true;
    clock.once(this.delay, this, this.hovered);
  }
  private gone(): void {
    this.isOver = false;
    this.changed();
  }
  private hovered(): void {
    this.hoverEvt?.();
  }
  /**
   * The change is told even if no hover came before it, as when the pointer leaves after 300 of
   * the 500 ms.
   */
  private changed(): void {
    clock.clear(this, this.hovered);
    this.changeEvt?.();
  }
}

/** A button that repeats while it is held. Each release on it calls the single callback as well. */
export class LongPressEvent {
  private bounce: Call = null;
  private readonly press = new Press(
    () => {
      // The press is ended before the callbacks run, so they find no timer or listener of it left,
      // and may remove the event themselves.
      this.endPress();
      this.single?.();
      this.bounce?.();
    },
    () => this.stop(),
  );

  constructor(
    private button: DisplayNode | undefined,
    private readonly interval: number,
    private readonly startDelay: number,
    private single: Call,
    private long: Call,
  ) {
    button?.on('press', this.down, this);
  }

  /** Called at the end of every press, however it ends. */
  addBounceCb(callback: Call): void {
    this.bounce = callback;
  }

  /**
   * Calls the bounce callback whether or not a press was under way; `removeEvent` goes through
   * here too, and clears the callbacks only afterwards so that this last call is still heard.
   */
  stop(): void {
    this.endPress();
    this.bounce?.();
  }

  removeEvent(): void {
    this.button?.off('press', this.down, this);
    this.stop();
    this.button = undefined;
    this.single = this.long = this.bounce = null;
  }

  /**
   * An arrow function held in a field, so `on` and `off` get the very same function.
   */
  private readonly down = () => {
    if (!this.button) return;
    this.press.begin(this.button);
    clock.once(this.startDelay, this, this.repeat);
  };
  /**
   * The loop starts when the delay is over, and its first call comes one interval later: with 300
   * and 100 at 400, 500 and so on.
   */
  private repeat(): void {
    clock.loop(this.interval, this, this.again);
  }
  private again(): void {
    this.long?.();
  }
  private endPress(): void {
    this.press.end();
    clock.clearAll(this);
  }
}

interface Pressed<T> {
  argument: T;
  click: ((argument: T) => void) | null;
  long: ((argument: T) => void) | null;
}

/** For many items: a click, and a long press besides. A click follows a long press too. */
export class LongPressEvent2<T = unknown> {
  private readonly longTime = 1000;
  private readonly items = new Set<DisplayNode>();
  /**
   * Stays set after the press has ended, since the click reads it after `endPress`. One record is
   * enough because one press is followed at a time.
   */
  private current: Pressed<T> | undefined;
  private readonly press = new Press(
    () => {
      this.endPress();
      this.current?.click?.(this.current.argument);
    },
    () => this.endPress(),
  );

  onAddEvent(
    item: DisplayNode,
    click: ((argument: T) => void) | null,
    long: ((argument: T) => void) | null,
    argument: T,
  ): void {
    this.items.add(item);
    // Adding an item again replaces its callbacks instead of doubling them. A press under way goes
    // on with its old record, because `Press` listens under its own name, not this one.
    item.offOwner(this);
    item.on(
      'press',
      () => {
        this.current = { argument, click, long };
        this.press.begin(item);
        clock.once(this.longTime, this, this.pressedLong);
      },
      this,
    );
  }

  removeEvent(): void {
    this.endPress();
    for (const item of this.items) item.offOwner(this);
    this.items.clear();
    this.current = undefined;
  }

  private pressedLong(): void {
    this.current?.long?.(this.current.argument);
  }
  private endPress(): void {
    this.press.end();
    clock.clearAll(this);
  }
}

type ItemCall<T> = ((argument: T, item: DisplayNode) => void) | null;

/** For many items: a click, a long press, and something that repeats meanwhile. A press that repeated is no click. */
export class LongPressEvent3<T = unknown> {
  private longTime = 1000;
  private repeatStart = 300;
  private interval = 100;
  private click: ItemCall<T> = null;
  private long: ItemCall<T> = null;
  private repeat: ItemCall<T> = null;
  private readonly items = new Set<DisplayNode>();
  private current: [argument: T, item: DisplayNode] | undefined;
  private hasRepeated = false;
  /**
   * `hasRepeated` is asked after the timers are cleared, and keeps its value until the next press
   * begins.
   */
  private readonly press = new Press(
    () => {
      this.stopLongPress();
      if (!this.hasRepeated) this.call(this.click);
    },
    () => this.stopLongPress(),
  );

  /**
   * The two delays are read when a press begins and the interval when repeating starts, so a
   * change in the middle of a press may come too late for it.
   */
  setAfterTime(ms: number): void {
    this.longTime = ms;
  }
  setAfterTimeLoop(ms: number): void {
    this.repeatStart = ms;
  }
  setLoopTime(ms: number): void {
    this.interval = ms;
  }
  addOnceCall(callback: ItemCall<T>): void {
    this.click = callback;
  }
  addLongOnceCall(callback: ItemCall<T>): void {
    this.long = callback;
  }
  addLoopCall(callback: ItemCall<T>): void {
    this.repeat = callback;
  }

  /**
   * The callbacks are shared by the items and looked up when they are called; just the argument
   * belongs to the item.
   */
  onAddEvent(item: DisplayNode, argument: T): void {
    this.items.add(item);
    item.offOwner(this);
    item.on(
      'press',
      () => {
        this.current = [argument, item];
        this.hasRepeated = false;
        this.press.begin(item);
        clock.once(this.longTime, this, this.pressedLong);
        clock.once(this.repeatStart, this, this.startRepeating);
      },
      this,
    );
  }

  /** Ends the press without a word, as when the player can't pay for more. */
  stopLongPress(): void {
    // The listeners for the release go as well, so letting go afterwards makes no click.
    this.press.end();
    clock.clearAll(this);
  }

  removeEvent(): void {
    this.stopLongPress();
    for (const item of this.items) item.offOwner(this);
    this.items.clear();
    this.current = undefined;
    this.click = this.long = this.repeat = null;
  }

  private pressedLong(): void {
    this.call(this.long);
  }
  private startRepeating(): void {
    // Set when the delay ends, not at the first repeat, and also without a repeat callback. With
    // the default times a press held for 300 ms or longer is therefore no click.
    this.hasRepeated = true;
    clock.loop(this.interval, this, this.again);
  }
  private again(): void {
    this.call(this.repeat);
  }
  private call(callback: ItemCall<T>): void {
    if (this.current) callback?.(...this.current);
  }
}
