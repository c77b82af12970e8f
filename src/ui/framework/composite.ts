import { MsgDispatcher, type MessageClass } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import type { SignalBase } from '../../framework/signal';
import { clock } from '../../platform/clock';
import type { Component } from '../../platform/kit/component';
import type { Loader } from '../../platform/kit/loader';
import type { DisplayNode } from '../../platform/node';
import { addButtonEffects } from './buttonEffects';
import { type DialogWindowVO, DialogPosition } from './dialogVo';
import type { Layout } from './layout';
import type { PageArgsVO } from './pageArgs';
import { descriptors } from './descriptors';

/** What an owner must end when its view leaves. */
interface Disposable {
  dispose(): void;
}

/**
 * A screen or a part of one: it owns a view and lives through showings. Subclasses say what they
 * show and what their buttons do. All that one showing began (timers, waits for replies,
 * subscriptions made with `listen`, objects given to `own`) ends when the view is taken away.
 *
 * Make one with `createCommand`, never with `new`: `init` must run after the fields stand.
 */
export abstract class Composite<Ui = unknown> {
  isDispose = true;
  /** Puts the set-up and the display off by a frame, for heavy views. */
  delayInitLogic = false;
  protected ui!: Ui;
  protected display: unknown;

  private view: Component | undefined;
  private endings: (() => void)[] = [];

  // ---- what subclasses say

  /** Builds the view. Screens made with `dialog(View)` or `page(View)` have it. */
  abstract init(): void;
  /** Once for each view: texts that never change, buttons, row renderers. */
  initLogic(): void {}
  /** The view came onto the stage. */
  onDisplay(): void {}
  /** The view was taken away; what the showing began has ended by itself. */
  onRemove(): void {}
  onDispose(): void {}
  onResize(): void {}
  /** A caller hands over what to show. */
  performDisplay(_first?: unknown, _second?: unknown, _third?: unknown): void {}
  onNotify(_type: number, _source: unknown, _data: unknown): void {}
  /** While true, buttons make their sound and do nothing. */
  protected get locked(): boolean {
    return false;
  }

  // ---- the showing

  /** Binds a tap, in place of an earlier one on the same node, with the press look and its sound. */
  protected click(node: DisplayNode, fn: () => void): void {
    addButtonEffects(node, () => {
      if (!this.locked) fn.call(this);
    });
  }

  /** Hears a data node's signal, a server message or a named event, until the view leaves. */
  protected listen<A extends unknown[]>(signal: SignalBase<A>, fn: (...args: A) => void): void;
  protected listen<C extends MessageClass>(message: C, fn: (message: InstanceType<C>) => void): void;
  protected listen<A extends unknown[]>(event: string, fn: (...args: A) => void): void;
  protected listen(source: SignalBase<never[]> | MessageClass | string, fn: (...args: never[]) => void): void {
    const hub = this.MsgDispatcher;
    if (typeof source === 'string') {
      hub.addListener(source, this, fn);
      this.endings.push(() => hub.removeListener(source, this, fn));
    } else if (typeof source === 'function') {
      hub.addNetListen(this, fn as (message: object) => void, source);
      this.endings.push(() => hub.removeNetListen(this, fn));
    } else {
      source.add(this, fn);
      this.endings.push(() => source.remove(this, fn));
    }
  }

  /** Asks the server; `fn` gets the reply if the view is still there. */
  protected request<C extends MessageClass>(
    message: object,
    reply: C,
    fn: (message: InstanceType<C>) => void,
  ): void {
    this.MsgDispatcher.sendNetDataCallback(this, fn, message, reply);
  }

  protected later(ms: number, fn: () => void): void {
    clock.once(ms, this, fn);
  }

  protected every(ms: number, fn: () => void): void {
    clock.loop(ms, this, fn);
  }

  protected nextFrame(fn: () => void): void {
    clock.frameOnce(1, this, fn);
  }

  /** Ends `thing` with the showing. */
  protected own<T extends Disposable>(thing: T): T {
    this.endings.push(() => thing.dispose());
    return thing;
  }

  // ---- the view's life

  get View(): Component | undefined {
    return this.view;
  }

  get DispalyData(): unknown {
    return this.display;
  }

  get hasParent(): boolean {
    return !!this.view?.parent;
  }

  /** Extra height that a page needs below the design area. */
  get downOffset(): number {
    return 0;
  }

  setView(view: Component, delayInitLogic = false): void {
    this.view = view;
    this.isDispose = false;
    this.delayInitLogic = delayInitLogic;
    this.now(() => this.initLogic());
    view.on('onStage', () => this.now(() => this.onDisplay()), this);
    view.on('removed', () => this.endShowing(), this);
  }

  dispose(): void {
    this.onDispose();
    clock.clearAll(this);
    const view = this.view;
    view?.removeSelf();
    view?.offOwner(this);
    view?.dispose();
    this.view = undefined;
    this.display = undefined;
    this.isDispose = true;
  }

  /** Runs at once, or a frame later for views that are set up late. */
  private now(fn: () => void): void {
    if (this.delayInitLogic) this.nextFrame(fn);
    else fn();
  }

  private endShowing(): void {
    clock.clearAll(this);
    this.MsgDispatcher.removeNetListenOnce(this);
    for (const end of this.endings.splice(0)) end();
    this.onRemove();
  }

  // ---- the rest of the client

  get MsgDispatcher(): MsgDispatcher {
    return MsgDispatcher.Instance;
  }

  sendUIMsg(code: number, first?: unknown, second?: unknown): void {
    services.sendUIMsg(code, first, second);
  }

  onClose(page?: number): void {
    this.sendUIMsg(3, page);
  }

  getDialogWindowVO(type: number): DialogWindowVO {
    return descriptors.dialog(type);
  }

  getDialogPositon(x: number, y: number): DialogPosition {
    return new DialogPosition(x, y);
  }

  getPageArgsVO(
    isCloseAndOpenOtherPage = false,
    openFootIndex = 0,
    openDialogVo: DialogWindowVO | null = null,
    targetPageArgsVO: PageArgsVO | null = null,
  ): PageArgsVO {
    return descriptors.page(isCloseAndOpenOtherPage, openFootIndex, openDialogVo, targetPageArgsVO);
  }

  loadURL(loader: Loader | undefined, url: string): void {
    if (loader) loader.url = url.endsWith('/') ? '' : url;
  }

  playBtnSound(): void {
    this.MsgDispatcher.sendEvent('Play_Sound', 'BUTTON');
  }
}

/** The one way to make a screen: its fields stand before `init` builds the view. */
export function createCommand<T extends { init(): void }>(type: new () => T): T {
  const command = new type();
  command.init();
  return command;
}

export type { Layout };
