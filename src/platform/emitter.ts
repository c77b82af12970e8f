import { guarded } from './report';

interface Binding {
  fn: (event: never) => void;
  owner: object | undefined;
  once: boolean;
  live: boolean;
}

/**
 * Typed events of one object. A binding is known by handler and owner: binding the same pair again
 * replaces it, and a whole type can be dropped at once, as reused list cells need.
 */
export class Emitter<Events> {
  private bindings: Map<keyof Events, Binding[]> | undefined;

  on<K extends keyof Events>(type: K, fn: (event: Events[K]) => void, owner?: object): void {
    this.off(type, fn, owner);
    this.bindings ??= new Map();
    const list = this.bindings.get(type) ?? [];
    this.bindings.set(type, [...list, { fn, owner, once: false, live: true }]);
  }

  once<K extends keyof Events>(type: K, fn: (event: Events[K]) => void, owner?: object): void {
    this.on(type, fn, owner);
    this.bindings!.get(type)!.at(-1)!.once = true;
  }

  /** Without `fn` all handlers of the type go; with `fn` the one bound with this owner. */
  off<K extends keyof Events>(type: K, fn?: (event: Events[K]) => void, owner?: object): void {
    const list = this.bindings?.get(type);
    if (!list) return;
    const kept = list.filter(b => !drop(b, !fn || (b.fn === fn && b.owner === owner)));
    if (kept.length) this.bindings!.set(type, kept);
    else this.bindings!.delete(type);
  }

  offOwner(owner: object): void {
    for (const [type, list] of this.bindings ?? []) {
      this.bindings!.set(
        type,
        list.filter(b => !drop(b, b.owner === owner)),
      );
    }
  }

  has(type: keyof Events): boolean {
    return !!this.bindings?.get(type)?.length;
  }

  /** Handlers added meanwhile wait for the next event; those removed meanwhile don't run any more. */
  emit<K extends keyof Events>(type: K, event: Events[K]): void {
    const list = this.bindings?.get(type);
    if (!list) return;
    for (const binding of list) {
      if (!binding.live) continue;
      const { owner } = binding;
      const fn = binding.fn as (event: Events[K]) => void;
      if (binding.once) this.off(type, fn, owner);
      guarded(`handler of "${String(type)}"`, () => fn.call(owner, event));
    }
  }
}

function drop(binding: Binding, gone: boolean): boolean {
  if (gone) binding.live = false;
  return gone;
}
