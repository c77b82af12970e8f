import { H5Console } from './h5Console';
import { Message } from './message';

/** A message class. A class whose objects have no `_id` is a nested record, and nothing can wait for it. */
export type MessageClass = new () => object;
type MessageOf<C extends readonly MessageClass[]> = InstanceType<C[number]>;

type Owner = object | null | undefined;
type Handler = (...args: never[]) => unknown;

interface Registration {
  caller: Owner;
  handler: Handler;
  once: boolean;
  removed: boolean;
}

/** One handler bound to a message id. An empty one is spare. */
export class MsgBindVO {
  m_caller: Owner = null;
  m_cb: Handler | null = null;

  clear() {
    this.m_caller = null;
    this.m_cb = null;
  }
}

/** The event hub: local events by name, handlers by message id, and the way out for requests. */
export class MsgDispatcher {
  static readonly SEND_NET_DATA = Message.SEND_NET_DATA;

  private static instance?: MsgDispatcher;
  static get Instance() {
    return (MsgDispatcher.instance ??= new MsgDispatcher());
  }

  /** The registrations of each event name, in their order. The lists are replaced, never changed. */
  readonly dispatcher = new Map<string, readonly Registration[]>();

  private m_netEventDict = new Map<number, MsgBindVO[]>();
  private m_netOneEventDict = new Map<number, MsgBindVO>();
  private readonly m_msgBindVOs: MsgBindVO[] = [];
  /** Records dropped during a dispatch: its walk may still come across them. */
  private readonly droppedInDispatch: MsgBindVO[] = [];
  private dispatchDepth = 0;

  // ---- local events

  /** Registers a standing handler. The same pair of caller and handler is held once and moves to the end. */
  addListener<A extends unknown[]>(name: string, caller: Owner, handler: (...args: A) => unknown) {
    this.drop(name, r => r.caller === caller && r.handler === handler);
    this.register(name, caller, handler, false);
  }

  /** Registers a handler for the next event only. It may stand beside a standing one of the same pair. */
  addListenerOnce<A extends unknown[]>(name: string, caller: Owner, handler: (...args: A) => unknown) {
    this.drop(name, r => r.once && r.caller === caller && r.handler === handler);
    this.register(name, caller, handler, true);
  }

  /** Removes registrations of a name. An absent caller or handler stands for any. */
  removeListener(name: string, caller?: Owner, handler?: Handler | null) {
    this.drop(name, r => (!caller || r.caller === caller) && (!handler || r.handler === handler));
  }

  removeListnerAll(name: string | null | undefined) {
    if (name) this.drop(name, () => true);
  }

  /**
   * Calls the handlers of a name, before it returns. A single list is spread into their arguments:
   * a list that is meant as one argument goes in a list of its own, `sendEvent(name, [items])`.
   */
  sendEvent(name: string, ...payload: unknown[]) {
    const listeners = this.dispatcher.get(name);
    if (!listeners) return;
    const args = argumentsOf(payload);
    for (const listener of listeners) {
      if (listener.removed) continue;
      if (listener.once) this.drop(name, r => r === listener);
      run(listener.caller, listener.handler, args, name);
    }
  }

  private register(name: string, caller: Owner, handler: Handler, once: boolean) {
    const listener = { caller, handler, once, removed: false };
    this.dispatcher.set(name, [...(this.dispatcher.get(name) ?? []), listener]);
  }

  private drop(name: string, matches: (r: Registration) => boolean) {
    const listeners = this.dispatcher.get(name);
    if (!listeners) return;
    const kept = listeners.filter(r => !(r.removed = matches(r)));
    if (kept.length) this.dispatcher.set(name, kept);
    else this.dispatcher.delete(name);
  }

  // ---- messages of the game server

  /** Hands a request to the connection. */
  sendNetData(message: object) {
    this.sendEvent(Message.SEND_NET_DATA, message);
  }

  /**
   * Sends a request and waits for one reply of each class that follows it. A message id has one such wait in
   * the whole client: a later one replaces the earlier, whose handler is then never called. So the client itself asks by
   * `askServer`, where each hears his own answer.
   */
  sendNetDataCallback<C extends MessageClass[]>(
    caller: Owner,
    handler: (message: MessageOf<C>) => unknown,
    request: object,
    ...replies: C
  ) {
    this.addNetListenOnce(caller, handler, ...replies);
    this.sendNetData(request);
  }

  /** Calls the handler for every message of these classes until it is removed. */
  addNetListen<C extends MessageClass[]>(
    caller: Owner,
    handler: (message: MessageOf<C>) => unknown,
    ...classes: C
  ) {
    for (const id of idsOf(classes)) {
      let bindings = this.m_netEventDict.get(id);
      if (!bindings) this.m_netEventDict.set(id, (bindings = []));
      if (bindings.some(b => b.m_caller === caller && b.m_cb === handler)) continue;
      bindings.push(this.bind(this.takeRecord(), caller, handler));
    }
  }

  /** Calls the handler for the next message of each of these classes, in place of whoever waited for it. */
  addNetListenOnce<C extends MessageClass[]>(
    caller: Owner,
    handler: (message: MessageOf<C>) => unknown,
    ...classes: C
  ) {
    for (const id of idsOf(classes)) {
      const binding = this.m_netOneEventDict.get(id) ?? this.takeRecord();
      this.m_netOneEventDict.set(id, this.bind(binding, caller, handler));
    }
  }

  /** Removes the caller's standing bindings, or only those with this handler. */
  removeNetListen(caller: Owner, handler?: Handler | null) {
    for (const bindings of this.m_netEventDict.values()) {
      for (let i = bindings.length - 1; i >= 0; i--) {
        const binding = bindings[i];
        if (!belongsTo(binding, caller, handler)) continue;
        bindings.splice(i, 1);
        this.freeRecord(binding);
      }
    }
  }

  /** Ends the caller's waits for replies, or only those with this handler. */
  removeNetListenOnce(caller: Owner, handler?: Handler | null) {
    for (const [id, binding] of this.m_netOneEventDict) {
      if (belongsTo(binding, caller, handler)) this.removeWait(id, binding);
    }
  }

  /** Ends the caller's waits for replies of these classes. */
  removeNetListenOnce1(caller: Owner, ...classes: MessageClass[]) {
    for (const id of idsOf(classes)) {
      const binding = this.m_netOneEventDict.get(id);
      if (binding && belongsTo(binding, caller)) this.removeWait(id, binding);
    }
  }

  /** Ends every wait for a reply. */
  removeAllNetListenOnce() {
    for (const [id, binding] of this.m_netOneEventDict) this.removeWait(id, binding);
  }

  /** Drops everything that is bound to messages. Local events stay. */
  removeAllListener() {
    // a dispatch under way must not call them any more
    for (const binding of [...this.m_netEventDict.values()].flat()) binding.clear();
    this.m_netEventDict = new Map();
    this.m_netOneEventDict = new Map();
  }

  /** Calls the standing handlers of a message id. */
  dispatchNet(id: number, message: object) {
    const bindings = this.m_netEventDict.get(id);
    if (!bindings) return;
    this.dispatchDepth++;
    for (const binding of [...bindings]) run(binding.m_caller, binding.m_cb, [message], id);
    if (--this.dispatchDepth === 0) this.m_msgBindVOs.push(...this.droppedInDispatch.splice(0));
  }

  /** Calls the handler that waits for a message id, and ends its wait. */
  dispatchNetOnce(id: number, message: object) {
    const binding = this.m_netOneEventDict.get(id);
    if (!binding) return;
    // removed first, so that the handler can wait for the next reply
    this.m_netOneEventDict.delete(id);
    run(binding.m_caller, binding.m_cb, [message], id);
    this.freeRecord(binding);
  }

  private removeWait(id: number, binding: MsgBindVO) {
    this.m_netOneEventDict.delete(id);
    this.freeRecord(binding);
  }

  private takeRecord() {
    return this.m_msgBindVOs.pop() ?? new MsgBindVO();
  }

  private freeRecord(binding: MsgBindVO) {
    binding.clear();
    (this.dispatchDepth ? this.droppedInDispatch : this.m_msgBindVOs).push(binding);
  }

  private bind(binding: MsgBindVO, caller: Owner, handler: Handler) {
    binding.m_caller = caller;
    binding.m_cb = handler;
    return binding;
  }
}

function belongsTo(binding: MsgBindVO, caller: Owner, handler?: Handler | null) {
  return binding.m_caller === caller && (!handler || binding.m_cb === handler);
}

function argumentsOf(payload: unknown[]): unknown[] {
  if (payload.length !== 1) return payload;
  const [only] = payload;
  if (Array.isArray(only)) return only;
  return only === null || only === undefined ? [] : payload;
}

/** The ids of message classes, without the classes that have none. */
function idsOf(classes: MessageClass[]) {
  return classes.map(type => (new type() as { _id?: number })._id ?? 0).filter(id => id > 0);
}

/** Calls a handler, if it is still bound. One that fails is logged and keeps nothing from the others. */
function run(caller: Owner, handler: Handler | null, args: unknown[], what: string | number) {
  try {
    handler?.apply(caller, args as never[]);
  } catch (error) {
    H5Console.error('handler failed for', what, error);
  }
}
