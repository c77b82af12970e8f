import { WMap } from './wMap';

export interface StateHandler {
  onHandle(): void;
}

/** A base for handlers that need one. */
export class BaseState {}

/** Calls the handler of a state. */
export class StateCollection<K> {
  private readonly states = new WMap<K, StateHandler>();

  addState(key: K, handler: StateHandler) {
    this.states.set(key, handler);
  }

  /** A state without a handler does nothing. */
  handleState(key: K) {
    this.states.get(key)?.onHandle();
  }
}
