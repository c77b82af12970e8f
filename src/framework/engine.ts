/** Something that is told about events. */
export interface Observer {
  onNotify(event: unknown, source: unknown, data?: unknown): void;
}

export class Observable<T extends Observer = Observer> {
  protected observers: T[] = [];

  /** Appends an observer. One that is there already moves to the end and gives false. */
  attach(observer: T | null | undefined) {
    if (!observer) return false;
    const isNew = !this.detach(observer);
    this.observers.push(observer);
    return isNew;
  }

  detach(observer: T | null | undefined) {
    const index = observer ? this.observers.indexOf(observer) : -1;
    if (index >= 0) this.observers.splice(index, 1);
    return index >= 0;
  }

  removeObservers() {
    this.observers = [];
  }

  notify(event: unknown, data?: unknown) {
    for (const observer of [...this.observers]) observer.onNotify(event, this, data);
  }
}

/** One of the client's long-lived services. It sets itself up when it is attached and ends when it is detached. */
export class System implements Observer {
  addToEngine(_engine: Engine) {}
  removeFromEngine(_engine: Engine) {}
  update(_time: number) {}
  onNotify(_event: unknown, _source: unknown, _data?: unknown) {}
}

/** Holds the systems that run now, in the order in which they were attached. */
export class Engine extends Observable<System> {
  updating = false;

  get systems(): readonly System[] {
    return this.observers;
  }

  addSystem(system: System) {
    if (this.attach(system)) system.addToEngine(this);
  }

  removeSystem(system: System) {
    if (this.detach(system)) system.removeFromEngine(this);
  }

  removeAllSystems() {
    for (const system of [...this.observers]) system.removeFromEngine(this);
    this.removeObservers();
  }

  /** The first system of a class or of one derived from it. */
  getSystem<T extends System>(type: abstract new (...args: never[]) => T): T | null {
    return (this.observers.find(system => system instanceof type) as T | undefined) ?? null;
  }

  update(time: number) {
    this.updating = true;
    for (const system of [...this.observers]) system.update(time);
    this.updating = false;
  }
}
