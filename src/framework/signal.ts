import { H5Console } from './h5Console';

type Listener<A extends unknown[]> = (...args: A) => unknown;

/** A link in a signal's list of listeners, or a spare one in its pool. */
export class ListenerNode<A extends unknown[] = unknown[]> {
  previous: ListenerNode<A> | null = null;
  next: ListenerNode<A> | null = null;
  listener: Listener<A> | null = null;
  scope: object | null = null;
  once = false;
}

/** Spare nodes. Those removed during a dispatch wait apart, because the dispatch still follows their links. */
export class ListenerNodePool<A extends unknown[] = unknown[]> {
  private free: ListenerNode<A> | null = null;
  private cached: ListenerNode<A> | null = null;

  get(): ListenerNode<A> {
    const node = this.free;
    if (!node) return new ListenerNode<A>();
    this.free = node.previous;
    node.previous = null;
    return node;
  }

  dispose(node: ListenerNode<A>) {
    empty(node);
    node.next = null;
    node.previous = this.free;
    this.free = node;
  }

  /** Keeps the node's link to the next one until `releaseCache`. */
  cache(node: ListenerNode<A>) {
    empty(node);
    node.previous = this.cached;
    this.cached = node;
  }

  releaseCache() {
    for (let node = this.cached; node; node = this.cached) {
      this.cached = node.previous;
      node.next = null;
      node.previous = this.free;
      this.free = node;
    }
  }
}

function empty<A extends unknown[]>(node: ListenerNode<A>) {
  node.scope = null;
  node.listener = null;
  node.once = false;
}

/**
 * A change notice that belongs to one object. A listener is a pair of scope and function. Listeners may be added
 * and removed while the signal dispatches; those added then are called from the next dispatch on.
 */
export abstract class SignalBase<A extends unknown[]> {
  head: ListenerNode<A> | null = null;
  tail: ListenerNode<A> | null = null;
  protected toAddHead: ListenerNode<A> | null = null;
  protected toAddTail: ListenerNode<A> | null = null;
  protected readonly listenerNodePool = new ListenerNodePool<A>();
  /** How many dispatches run within one another. */
  private dispatching = 0;

  /** The number of listeners, without those added during the dispatch that runs. */
  get numListeners() {
    let count = 0;
    for (let node = this.head; node; node = node.next) count++;
    return count;
  }

  /** A pair that listens already keeps its place and takes the new `once`. */
  add(scope: object | null, listener: Listener<A>, once = false) {
    let node = this.find(scope, listener);
    if (!node) {
      node = this.listenerNodePool.get();
      node.scope = scope;
      node.listener = listener;
      this.append(node);
    }
    node.once = once;
    return true;
  }

  remove(scope: object | null, listener: Listener<A>) {
    const node = this.find(scope, listener);
    if (node) this.unlink(node);
  }

  removeAll() {
    while (this.head) this.unlink(this.head);
    while (this.toAddHead) this.unlink(this.toAddHead);
  }

  protected call(...args: A) {
    this.dispatching++;
    for (let node = this.head; node; node = node.next) {
      const { scope, listener } = node;
      // a removed node stays on the way only for its link
      if (!listener) continue;
      try {
        listener.apply(scope, args);
      } catch (error) {
        H5Console.error('signal listener failed', error);
      }
      if (node.once) this.remove(scope, listener);
    }
    if (--this.dispatching === 0) this.endDispatch();
  }

  private endDispatch() {
    if (this.toAddHead) {
      this.toAddHead.previous = this.tail;
      if (this.tail) this.tail.next = this.toAddHead;
      else this.head = this.toAddHead;
      this.tail = this.toAddTail;
      this.toAddHead = this.toAddTail = null;
    }
    this.listenerNodePool.releaseCache();
  }

  private find(scope: object | null, listener: Listener<A>) {
    for (const head of [this.head, this.toAddHead]) {
      for (let node = head; node; node = node.next) {
        if (node.scope === scope && node.listener === listener) return node;
      }
    }
    return null;
  }

  private append(node: ListenerNode<A>) {
    const tail = this.dispatching ? this.toAddTail : this.tail;
    node.previous = tail;
    if (tail) tail.next = node;
    if (this.dispatching) {
      this.toAddTail = node;
      this.toAddHead ??= node;
    } else {
      this.tail = node;
      this.head ??= node;
    }
  }

  private unlink(node: ListenerNode<A>) {
    const { previous, next } = node;
    if (previous) previous.next = next;
    if (next) next.previous = previous;
    if (this.head === node) this.head = next;
    if (this.tail === node) this.tail = previous;
    if (this.toAddHead === node) this.toAddHead = next;
    if (this.toAddTail === node) this.toAddTail = previous;
    if (this.dispatching) this.listenerNodePool.cache(node);
    else this.listenerNodePool.dispose(node);
  }
}

/** A signal without a value. */
export class Signal extends SignalBase<[]> {
  dispatch() {
    this.call();
  }
}

/** A signal that hands one value to its listeners. */
export class Signal1<T> extends SignalBase<[value: T]> {
  /** Takes a note of what the value is, which only readers of the code need. */
  constructor(readonly type?: unknown) {
    super();
  }

  dispatch(value: T) {
    this.call(value);
  }
}
