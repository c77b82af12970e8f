/*
 * Keeps one current state and passes updates, pauses and events to it. An event is looked up among
 * the current state's transitions; a hit runs the old action's onExit and then the new one's
 * onEnter, a miss changes nothing. States, actions and transitions are put in place first, then
 * start makes one state current; until then updates and events have no effect.
 */
import { H5Console } from '../../../framework/h5Console';
import { JQ_Map } from '../../../framework/jqMap';

/** A machine of named states, each with one action, that events lead from one to the other. */
export class FSM {
  private currentState: FSMState | null = null;
  private readonly stateMap = new JQ_Map<string, FSMState>();

  constructor(private name: string) {}

  getName(): string {
    return this.name;
  }

  getCurrentStateName(): string | null {
    return this.currentState?.getName() ?? null;
  }

  /** Null for a name that it has already. */
  addState(name: string): FSMState | null {
    // The first state of a name stays, because transitions may already point to it.
    if (this.stateMap.has(name)) {
      H5Console.warn(`The FSM already contains: ${name}`);
      return null;
    }
    const state = new FSMState(name, this);
    this.stateMap.set(name, state);
    return state;
  }

  start(name: string) {
    const state = this.stateMap.get(name);
    // An unknown name is ignored and leaves the machine as it was.
    if (state) this.changeToState(state);
  }

  changeToState(state: FSMState) {
    this.currentState?.getAction()?.onExit();
    // Set before onEnter, so an event sent from there is looked up in the new state. A transition
    // to the same state also exits and enters again.
    this.currentState = state;
    state.getAction()?.onEnter();
  }

  sendEvent(event: string) {
    const next = this.currentState?.getTransition(event);
    if (next) this.changeToState(next);
  }

  pauseState() {
    this.currentState?.getAction()?.onPause();
  }

  resumeState() {
    this.currentState?.getAction()?.onResume();
  }

  update(delta: number) {
    // If the action changes the state in its update, the new one is entered at once but gets its
    // first update with the next call.
    this.currentState?.getAction()?.onUpdate(delta);
  }

  /** The actions are their owner's to delete. */
  onDelete() {
    // No onExit runs here.
    this.currentState = null;
    this.stateMap.clear();
    this.name = '';
  }
}

export class FSMState {
  static readonly NAME_IDLE = 'IdleState';
  static readonly NAME_ATTACK = 'AttackState';
  static readonly TO_IDLE = 'ToIdle';
  static readonly TO_ATTACK = 'ToAttack';

  private readonly transitionMap = new JQ_Map<string, FSMState>();
  private action: FSMAction | null = null;

  constructor(
    private readonly name: string,
    private readonly owner: FSM,
  ) {}

  getName(): string {
    return this.name;
  }

  addTransition(event: string, target: FSMState) {
    // The first target for an event is kept; the second is only reported.
    if (this.transitionMap.has(event))
      H5Console.error(`state ${this.name} already contains transition for ${event}`);
    else this.transitionMap.set(event, target);
  }

  getTransition(event: string): FSMState | undefined {
    return this.transitionMap.get(event);
  }

  addAction(action: FSMAction) {
    this.action = action;
  }

  getAction(): FSMAction | null {
    return this.action;
  }

  sendEvent(event: string) {
    // The machine looks the event up in its current state, which needn't be this one.
    this.owner.sendEvent(event);
  }
}

/** What a state does. */
export abstract class FSMAction {
  private owner: FSMState | null;

  constructor(state: FSMState) {
    this.owner = state;
    // An action attaches itself, so creating a second one for a state replaces the first.
    state.addAction(this);
  }

  abstract onEnter(): void;
  abstract onUpdate(delta: number): void;
  onExit() {}
  onPause() {}
  onResume() {}

  getOwner(): FSMState | null {
    return this.owner;
  }

  onDelete() {
    // The state still holds the action, so code that runs later must expect a null owner.
    this.owner = null;
  }
}
