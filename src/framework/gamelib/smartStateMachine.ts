import { type BaseEvent, EventStatus } from './machineEvents';

/** The functions that tell how time runs for the owner of a machine. */
export interface MachineTime {
  /** Milliseconds of this frame at the game's speed. */
  delta: () => number;
  /** Milliseconds of this frame at the reset speed. */
  resetDelta: () => number;
  /** 1 for the game's speed, 2 for the reset speed, 3 for a thousandth of the game's. Any other stands still. */
  speedMode: () => number;
}

/**
 * Runs a fighter's animations as actions with timed events. `P` is the parameter that an action is entered with
 * and hands to the handlers of its events.
 */
export class StateMachine<P = unknown> {
  private actions: MachineAction<P>[] = [];
  private current: MachineAction<P> | null = null;
  private time: MachineTime | null;

  /** The first argument is not used. */
  constructor(_owner: unknown, delta: () => number, resetDelta: () => number, speedMode: () => number) {
    this.time = { delta, resetDelta, speedMode };
  }

  createAction(name: string | number) {
    const action = new MachineAction<P>(name, this, this.time);
    this.actions.push(action);
    return action;
  }

  onUpdate() {
    this.current?.onUpdate();
  }

  setAction(action: MachineAction<P>) {
    this.current = action;
  }

  getAction() {
    return this.current;
  }

  getSpecifiedAction(name: string | number) {
    return this.actions.find(action => action.getName() === name) ?? null;
  }

  /** Raises a flag on the current action, which there must be. */
  trigger(flag: string | number, param?: P) {
    this.current!.trigger(flag, param);
  }

  /** Enters an action whatever runs. The remaining events of the current one are dropped. */
  enterForceAction(name: string | number) {
    this.force(name, true);
  }

  /** The same, but the remaining events fire first. */
  enterForceActionFSR(name: string | number) {
    this.force(name, false);
  }

  onDelete() {
    for (const action of this.actions) action.onDelete();
    this.actions = [];
    this.current = this.time = null;
  }

  private force(name: string | number, skipEvents: boolean) {
    const next = this.getSpecifiedAction(name);
    if (!next) return;
    this.current!.exit(skipEvents);
    next.enter();
  }
}

/** One animation: how long it has run, what happens when, and what follows it. */
export class MachineAction<P = unknown> {
  /** Flags for the users of the action. */
  canChangeAngle = true;
  underControl = false;
  funcOnEnter: ((param: P | undefined) => void) | null = null;
  onEvent: ((event: BaseEvent, param: P | undefined) => void) | null = null;

  private transitions: MachineActionTransition<P>[] = [];
  private triggerTransitions = new Map<string | number, TransitionTrigger<P>[]>();
  private delayTransition: TransitionDelay<P> | null = null;
  private readonly events: BaseEvent[] = [];
  private runningTime = 0;
  private param: P | undefined;
  private canUpdate = false;
  /** Changes whenever the action is entered or left. */
  private run = 0;

  constructor(
    private readonly name: string | number,
    private machine: StateMachine<P> | null,
    private time: MachineTime | null,
  ) {}

  getName() {
    return this.name;
  }

  addEvent(event: BaseEvent) {
    this.events.push(event);
  }

  /** An action has one delay transition, the last that was added. */
  addTransition(transition: TransitionDelay<P> | TransitionTrigger<P>) {
    this.transitions.push(transition);
    if (transition instanceof TransitionDelay) {
      this.delayTransition = transition;
      return;
    }
    const flag = transition.getTriggerFlag();
    this.triggerTransitions.set(flag, [...(this.triggerTransitions.get(flag) ?? []), transition]);
  }

  enter(param?: P) {
    this.run++;
    this.param = param;
    this.machine?.setAction(this);
    // it still sees the time and the events of the run before
    this.funcOnEnter?.(param);
    this.runningTime = 0;
    this.resetAllEventStatus();
    this.canUpdate = true;
  }

  /** Fires the remaining events, whatever their time, unless they are skipped. */
  exit(skipEvents = false) {
    if (!skipEvents) this.fire(Number.POSITIVE_INFINITY);
    this.run++;
    this.canUpdate = false;
  }

  knowsTrigger(flag: string | number): boolean {
    return this.triggerTransitions.has(flag);
  }

  /** Follows every transition of the flag whose protect time has passed. */
  trigger(flag: string | number, param?: P) {
    const { runningTime } = this;
    for (const transition of this.triggerTransitions.get(flag) ?? []) transition.trigger(runningTime, param);
  }

  /** The delay transition comes before the events that are due: they fire as the action ends. */
  onUpdate() {
    if (!this.canUpdate || !this.time) return;
    const { run } = this;
    this.runningTime += stepOf(this.time);
    this.delayTransition?.onUpdate(this.runningTime);
    // what an action that has just ended didn't fire was dropped
    if (this.run === run) this.tryTriggerEvent();
  }

  tryTriggerEvent() {
    this.fire(this.runningTime);
  }

  resetAllEventStatus() {
    for (const event of this.events) event.setStatus(EventStatus.NO_TRIGGER);
  }

  onDelete() {
    for (const transition of this.transitions) transition.onDelete();
    this.transitions = [];
    this.triggerTransitions = new Map();
    this.delayTransition = this.funcOnEnter = this.onEvent = this.machine = this.time = null;
  }

  private fire(until: number) {
    const { run } = this;
    for (const event of this.events) {
      if (event.getStatus() !== EventStatus.NO_TRIGGER || event.getStartTime() > until) continue;
      event.setStatus(EventStatus.TRIGGER_ED);
      this.onEvent?.(event, this.param);
      // the event itself may have forced the next action: what was still due is dropped
      if (this.run !== run) return;
    }
  }
}

function stepOf({ delta, resetDelta, speedMode }: MachineTime) {
  switch (speedMode()) {
    case 1:
      return delta();
    case 2:
      return resetDelta();
    case 3:
      return delta() * 0.001;
    default:
      return 0;
  }
}

/** Leads from one action to another. */
export abstract class MachineActionTransition<P = unknown> {
  private deleted = false;

  constructor(
    private source: MachineAction<P> | null,
    private target: MachineAction<P> | null,
  ) {}

  toNext(param?: P) {
    if (this.deleted) return;
    this.source?.exit();
    // an event of the exit may have ended the fight
    this.target?.enter(param);
  }

  onDelete() {
    this.deleted = true;
    this.source = this.target = null;
  }
}

/** Moves on when its action has run for a time. */
export class TransitionDelay<P = unknown> extends MachineActionTransition<P> {
  private delayTime = 0;

  setDelayTime(milliseconds: number) {
    this.delayTime = milliseconds;
  }

  onUpdate(runningTime: number) {
    if (runningTime >= this.delayTime) this.toNext();
  }
}

/** Moves on when its flag is raised, but not before the protect time has passed. */
export class TransitionTrigger<P = unknown> extends MachineActionTransition<P> {
  private flag: string | number = '';
  private protectTime = 0;

  /** Set it before the transition is added to its action. */
  setTriggerFlag(flag: string | number) {
    this.flag = flag;
  }

  getTriggerFlag() {
    return this.flag;
  }

  setTriggerProtectTime(milliseconds: number) {
    this.protectTime = milliseconds;
    return this;
  }

  trigger(runningTime: number, param?: P) {
    if (runningTime >= this.protectTime) this.toNext(param);
  }
}
