/*
 * Ties a view to the value last given to it and to a table of handlers by event name. A subclass
 * draws in `onUpdate` and cleans up in `onDestroy`; others subscribe with `on`, and `event` calls
 * their handlers in order of subscription. Once `destroy` has run, the view, the value and the
 * handlers are gone.
 */
import type { Component } from '../../../platform/kit/component';
import { guarded } from '../../../platform/report';

type Handler = (...args: never[]) => void;

/** Drives a component that stands in somebody else's view, and tells its listeners what happens there. */
export class BaseUI<View extends Component = Component, Param = unknown> {
  private _view: View | undefined;
  private _param: Param | undefined;
  private _destroyed = false;
  private readonly listeners = new Map<string, { owner: object; fn: Handler }[]>();

  constructor(view: View) {
    this._view = view;
  }

  get view(): View {
    return this._view!;
  }
  /** What `update` was given last. */
  get param(): Param | undefined {
    return this._param;
  }
  get destroyed(): boolean {
    return this._destroyed;
  }

  update(param: Param): void {
    this._param = param;
    this.onUpdate(param);
  }
  onUpdate(_param: Param): void {}

  on(event: string, owner: object, fn: Handler): void {
    // Taking the same pair off first keeps a handler from running twice for one event. Subscribing
    // again moves it to the end.
    this.off(event, owner, fn);
    this.listeners.set(event, [...(this.listeners.get(event) ?? []), { owner, fn }]);
  }

  off(event: string, owner: object, fn: Handler): void {
    // Here and in `on` a new array replaces the old one, so a handler that subscribes or leaves
    // while `event` is looping does not disturb that loop.
    const kept = this.listeners.get(event)?.filter(one => one.owner !== owner || one.fn !== fn);
    if (kept) this.listeners.set(event, kept);
  }

  event(name: string, ...args: unknown[]): void {
    for (const { owner, fn } of this.listeners.get(name) ?? []) {
      guarded(`handler of "${name}"`, () => fn.apply(owner, args as never[]));
    }
  }

  destroy(): void {
    if (this._destroyed) return;
    // The hook runs first because it may still need the view, the param and the listeners.
    this.onDestroy();
    this.listeners.clear();
    this._view = this._param = undefined;
    this._destroyed = true;
  }
  onDestroy(): void {}
}
