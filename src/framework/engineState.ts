import type { Engine, System } from './engine';

export interface SystemProvider {
  getSystem(): System;
}

/** Gives a system that was made beforehand. */
export class SystemInstanceProvider implements SystemProvider {
  constructor(readonly instance: System) {}

  getSystem() {
    return this.instance;
  }
}

/** Makes its system when it is first asked, and gives the same one ever after. */
export class SystemSingletonProvider implements SystemProvider {
  instance: System | null = null;

  constructor(readonly systemType: new () => System) {}

  getSystem() {
    return (this.instance ??= new this.systemType());
  }
}

/** Names the systems that run while the client is in one state. */
export class EngineState {
  /** One for each class in the whole client: states that name a class share its system. */
  static readonly singletons: SystemSingletonProvider[] = [];

  name = '';
  readonly providers: SystemProvider[] = [];

  static getSingleton(type: new () => System) {
    let provider = EngineState.singletons.find(known => known.systemType === type);
    if (!provider) EngineState.singletons.push((provider = new SystemSingletonProvider(type)));
    return provider;
  }

  addInstance(system: System) {
    this.addProvider(new SystemInstanceProvider(system));
  }

  addSingleton(type: new () => System) {
    this.addProvider(EngineState.getSingleton(type));
  }

  addProvider(provider: SystemProvider) {
    this.providers.push(provider);
  }
}

/** Leads the engine from state to state. */
export class EngineStateMachine {
  private readonly states = new Map<string, EngineState>();
  private current: EngineState | null = null;
  private wanted: EngineState | null = null;
  private changing = false;

  constructor(readonly engine: Engine) {}

  /** The name of the current state, empty before the first change. */
  get state() {
    return this.current?.name ?? '';
  }

  addState(name: string, state: EngineState) {
    state.name = name;
    this.states.set(name, state);
    return this;
  }

  createState(name: string) {
    const state = new EngineState();
    this.addState(name, state);
    return state;
  }

  /**
   * Detaches the systems that the new state lacks, then attaches its own. A system of both states is told nothing
   * and moves to the end. Fails for a name that no state has. A system that asks for another state while it is
   * attached or detached gets it after this change.
   */
  changeState(name: string) {
    const state = this.states.get(name);
    if (!state) throw new Error(`Engine state ${name} doesn't exist`);
    this.wanted = state;
    if (this.changing) return;
    this.changing = true;
    try {
      while (this.wanted !== this.current) this.enter(this.wanted);
    } finally {
      this.changing = false;
    }
  }

  private enter(next: EngineState) {
    const systems = next.providers.map(provider => provider.getSystem());
    const former = this.current?.providers.map(provider => provider.getSystem()) ?? [];
    for (const system of former) if (!systems.includes(system)) this.engine.removeSystem(system);
    for (const system of systems) this.engine.addSystem(system);
    this.current = next;
  }
}
