import { askServer, hasTold, orders } from '../../core/orders';
import { playButtonSound } from '../../core/soundType';
import { Message } from '../../framework/message';
import { type MessageClass, MsgDispatcher } from '../../framework/msgDispatcher';
import type { PageType } from '../../framework/pageUIType';
import { sayWhy } from '../../framework/sayWhy';
import { services } from '../../framework/services';
import type { SignalBase } from '../../framework/signal';
import type { UIMessage } from '../../framework/uiMsgType';
import { UIMsgType } from '../../framework/uiMsgType';
import { clock } from '../../platform/clock';
import type { Component } from '../../platform/kit/component';
import type { Loader } from '../../platform/kit/loader';
import type { DisplayNode } from '../../platform/node';
import { pointer } from '../../platform/pointer';
import type { WireMessage } from '../../protocol/wire';
import { afterCountdown } from './afterCountdown';
import { addButtonEffects, onTap } from './buttonEffects';
import { getDialogPosition, getDialogWindowVO, getPageArgsVO, getWarResultVO } from './descriptors';
import { afterEffect } from './guardTaps';
import { FILLED, keepPlaces, keepRows, rewindFilms } from './keptPlaces';
import type { Layout } from './layout';
import { neighbours } from './neighbours';
import type { Offer } from './offers';
import { guardsMadeBy, type ReplyGuard } from './replyGuard';

/** Milliseconds. A countdown may be told in its last second. */
const LOOK = 200;

/** What an owner ends when its view leaves. */
interface Disposable {
  dispose(): void;
}

type End = () => void;

/** A data node's signal, a server message or a named event. */
export type News<A extends unknown[]> = SignalBase<A> | MessageClass | string;

/** What a screen does when whatever it shows may have changed behind its back, see `Composite.renewal`. */
export type Renewal = 'showsAnew' | 'closes' | 'goesOn';

/** The screen that is being shown anew, with what belongs to it; those that have left for it so far. */
let left: Set<Composite> | undefined;
/** Whether what is chosen there begins anew with it. Nobody has left for that. */
let isStartingOver = false;
/** The frame in which that last began. */
let renewedAt = -Infinity;

/** When the player had last touched anything by then. */
let touchedBefore = Number.NaN;

/** Whether any screens come up just now that the player never left. */
export const areShownAnew = () => clock.frame >= renewedAt && clock.frame <= renewedAt + FILLED;

/** Whether the player has touched nothing since: what the server answers to those screens needs no entrance either. */
export const isLeftAlone = () => pointer.lastTouch === touchedBefore;

/**
 * A screen or a part of one: it owns a view and lives through showings. Subclasses say what they show
 * and what their buttons do.
 *
 * What a showing begins ends with it: timers, waits for replies, what `listen` hears, what `own` was
 * given. Said in `initLogic`, the same holds for every showing, so that most screens need neither
 * `onDisplay` nor `onRemove`.
 *
 * One opening may have several showings: when the server has told more (`system/screenNews.ts`), a screen is shown anew from
 * the data nodes, with the tab, the place in a list and the words that the player left there. So `onDisplay` asks for what
 * a login doesn't bring, and what the player chooses begins in `onOpen`.
 *
 * Make one with `createCommand`, never with `new`: `init` must run after the fields stand.
 */
export abstract class Composite<Ui = unknown> {
  isDispose = true;
  /** Puts the set-up and the display off by a frame, for heavy views. */
  delayInitLogic = false;
  /**
   * For screens that must not be shown anew: a question whose premises may have changed `closes`, a celebration, a
   * lesson or a running game `goesOn`. A dialog with a callback is taken for a question, unless it says `showsAnew`. So
   * does one that closes with an answer, and stays true without it; see also `hasGone` of dialogs.
   */
  renewal?: Renewal;
  /**
   * Whether the player has just come, or tapped a tab in the page's foot. Only then does the opener's wish, as for a tab
   * or a row, win over what the player has chosen: later fills hand over the same wish again.
   */
  isFirstFill = false;
  /** Whether this showing follows another one that the player never left. */
  protected isShownAnew = false;
  protected ui!: Ui;
  protected display: unknown;

  private view: Component | undefined;
  private prepared = false;
  private preparing = false;
  private isVisited = false;
  /** Owns the timers that end when the player leaves. */
  private readonly visit = {};
  private hasBegun = false;
  /** The `newsCount` when the player came. */
  protected cameAt = 0;
  private readonly everyShowing: (() => End)[] = [];
  private readonly endings: End[] = [];
  private readonly possessions: Disposable[] = [];
  /** Its own, and those of its parts. */
  readonly guards: ReplyGuard[] = [];

  // ---- what subclasses say

  /** Builds the view. Screens made with `dialog(View)` or `page(View)` have it. */
  abstract init(): void;
  /** Once for each view: texts that never change, buttons, row renderers, what to listen to. */
  initLogic(): void {}
  /** The player comes, before `onDisplay`: what he may choose here begins, as does what greets him. */
  onOpen(): void {}
  /** The view came onto the stage. */
  onDisplay(): void {}
  /** The view was taken away; what the showing began has ended by itself. */
  onRemove(): void {}
  /** The player has left, after `onRemove`: others may hear of it. */
  onLeave(): void {}
  onDispose(): void {}
  /** Lays the view out for the screen: before each showing, and when the screen changes. */
  onResize(): void {}
  /** A caller hands over what to show. */
  performDisplay(..._handed: unknown[]): void {}
  onNotify(_type: number, _source: unknown, _data: unknown): void {}
  /** While true, buttons make their sound and do nothing. */
  protected get locked(): boolean {
    return false;
  }

  // ---- the showing

  /** Binds a tap, in place of an earlier one on the same node, with the press look and its sound. */
  protected click(node: DisplayNode, fn: () => void): void {
    neighbours.offering?.endOffer(node);
    addButtonEffects(node);
    onTap(node, () => {
      this.playBtnSound();
      this.unlessLocked(fn);
    });
  }

  /**
   * The same for a button that may have to refuse, or that takes something: `terms` say why it can't be had now, what it
   * costs and what the game asks first. They are asked for the button's look as well as for its tap, so they do nothing.
   * `face` is the part that shows it, such as the "+" beside a count.
   */
  protected offers(button: DisplayNode, terms: () => Offer, face = button): void {
    this.click(button, () => neighbours.offering?.takeUp(terms));
    neighbours.offering?.drawOffer(face, terms);
  }

  /** The same for a tap whose handler plays a sound of its own. */
  protected clickSilently(node: DisplayNode, fn: () => void): void {
    addButtonEffects(node);
    onTap(node, () => this.unlessLocked(fn));
  }

  protected unlessLocked(fn: () => void): void {
    if (this.locked) sayWhy('tap', 'its screen is locked');
    else fn.call(this);
  }

  /** Hears news while the view is shown. */
  protected listen<A extends unknown[]>(signal: SignalBase<A>, fn: (...args: A) => void): void;
  protected listen<C extends MessageClass>(message: C, fn: (message: InstanceType<C>) => void): void;
  protected listen<A extends unknown[]>(event: string, fn: (...args: A) => void): void;
  protected listen<A extends unknown[]>(source: News<A>, fn: () => void): void;
  protected listen(source: News<never[]>, fn: (...args: never[]) => void): void {
    const hub = this.MsgDispatcher;
    this.whileShown(() => {
      if (typeof source === 'string') {
        hub.addListener(source, this, fn);
        return () => hub.removeListener(source, this, fn);
      }
      if (typeof source === 'function') {
        hub.addNetListen(this, fn as (message: object) => void, source);
        return () => hub.removeNetListen(this, fn);
      }
      source.add(this, fn);
      return () => source.remove(this, fn);
    });
  }

  /**
   * Hides what nobody knows before the server has told it: a count, a time, a button that pays a price. Said in
   * `initLogic`, it holds for every showing.
   */
  protected hideUntilTold(answer: MessageClass, ...nodes: readonly DisplayNode[]): void {
    this.showWhen(() => hasTold(answer), answer, nodes);
  }

  /** The same for what is asked at each visit, since it may have changed: what was told before doesn't count. */
  protected hideUntilHeard(answer: MessageClass, ...nodes: readonly DisplayNode[]): void {
    this.showWhen(() => this.hasHeard(answer), answer, nodes);
  }

  private showWhen(isKnown: () => boolean, answer: MessageClass, nodes: readonly DisplayNode[]): void {
    const hub = this.MsgDispatcher;
    this.whileShown(() => {
      // Not `visible`, by which screens say what else a node depends on.
      const show = () => {
        for (const node of nodes) node.alpha = Number(isKnown());
      };
      show();
      hub.addNetListen(this, show, answer);
      hub.addListener(Message.PASSED_OVER, this, show);
      return () => {
        hub.removeNetListen(this, show);
        hub.removeListener(Message.PASSED_OVER, this, show);
      };
    });
  }

  /**
   * Asks the server; `fn` gets the reply if the view is still shown, or the first of several kinds. `isMine` passes
   * over replies to somebody else's question.
   */
  protected request<C extends MessageClass>(
    message: WireMessage,
    replies: C | readonly C[],
    fn: (reply: InstanceType<C>) => void = () => {},
    isMine?: (reply: InstanceType<C>) => boolean,
  ): void {
    askServer(this, message, replies, fn, isMine);
  }

  /** The same for an order that brings the player something: he sees what, though he has left the screen meanwhile. */
  protected order<C extends MessageClass>(
    message: WireMessage,
    replies: C | readonly C[],
    fn: (reply: InstanceType<C>) => void,
  ): void {
    askServer({}, message, replies, fn);
  }

  protected later(ms: number, fn: () => void): void {
    clock.once(ms, this, fn);
  }

  /**
   * The same for what the player has ordered, while its effect plays: it is sent though the screen is shown anew
   * meanwhile, but not if he leaves.
   */
  protected afterEffect(ms: number, fn: () => void): void {
    afterEffect(ms, this.visit, fn);
  }

  protected every(ms: number, fn: () => void): void {
    this.whileShown(() => {
      clock.loop(ms, this, fn);
      return () => clock.clear(this, fn);
    });
  }

  /**
   * Asks for what follows a countdown when it ends or begins anew, since no server tells it unasked: a second later, when
   * it surely knows, and after ever longer pauses while its answer brings no new time.
   */
  protected whenOver(secondsLeft: () => number, ask: () => void): void {
    this.whileShown(() => {
      const look = afterCountdown(secondsLeft, () => ask.call(this));
      clock.loop(LOOK, this, look);
      return () => clock.clear(this, look);
    });
  }

  protected nextFrame(fn: () => void): void {
    clock.frameOnce(1, this, fn);
  }

  /** Disposes of `thing` with the showing, or with the view when it was given in `initLogic`. */
  protected own<T extends Disposable>(thing: T): T {
    if (this.preparing) this.possessions.push(thing);
    else this.endings.push(() => thing.dispose());
    return thing;
  }

  private whileShown(start: () => End): void {
    if (this.preparing) this.everyShowing.push(start);
    else this.endings.push(start());
  }

  // ---- the view's life

  get View(): Component | undefined {
    return this.view;
  }

  get DispalyData(): unknown {
    return this.display;
  }

  /**
   * Whether the server has told this since the player came. Before it has answered what the screen asks for then, a list
   * without rows may not say that there is nothing.
   */
  protected hasHeard(answer: MessageClass): boolean {
    return hasTold(answer, this.cameAt);
  }

  get hasParent(): boolean {
    return !!this.view?.parent;
  }

  /** Extra height that a page needs below the design area. */
  get downOffset(): number {
    return 0;
  }

  /** Makes the view of a layout, with its parts in `ui`. */
  protected build(view: Layout<Ui>): void {
    const built = view.create();
    this.ui = view.parts(built);
    this.setView(built);
  }

  setView(view: Component, delayInitLogic = false): void {
    this.view = view;
    this.isDispose = false;
    this.delayInitLogic = delayInitLogic;
    this.prepared = false;
    this.soon(() => this.prepare());
    view.on('onStage', () => this.soon(() => this.beginShowing()), this);
    view.on('removed', () => this.endShowing(), this);
  }

  dispose(): void {
    this.onDispose();
    clock.clearAll(this);
    const view = this.view;
    view?.removeSelf();
    view?.offOwner(this);
    view?.dispose();
    for (const thing of this.possessions.splice(0)) thing.dispose();
    this.everyShowing.length = 0;
    this.view = undefined;
    this.display = undefined;
    this.isDispose = true;
  }

  /** Runs at once, or a frame later for views that are set up late. */
  private soon(fn: () => void): void {
    if (this.delayInitLogic) this.nextFrame(fn);
    else fn();
  }

  private prepare(): void {
    if (this.prepared) return;
    this.prepared = true;
    this.preparing = true;
    try {
      this.guards.push(...guardsMadeBy(() => this.initLogic()));
    } finally {
      this.preparing = false;
    }
  }

  /**
   * Ends the showing and begins another in its place. `fill` hands over what to show. What the player has chosen and
   * written stays, unless it `startsOver`, as if he had just come.
   */
  renew(fill: () => void, startsOver = false): void {
    const { view } = this;
    const place = view?.parent;
    if (!view || !place || left) return;
    keepRows(view);
    const giveBack = startsOver ? () => {} : keepPlaces(view);
    left = new Set();
    isStartingOver = startsOver;
    renewedAt = clock.frame;
    touchedBefore = pointer.lastTouch;
    try {
      const index = place.children.indexOf(view);
      view.removeSelf();
      place.add(view, index);
      fill();
    } finally {
      const gone = [...left].filter(screen => !screen.view?.isOnStage);
      left = undefined;
      isStartingOver = false;
      for (const screen of gone) {
        orders.leave(screen);
        screen.endVisit();
      }
      giveBack();
    }
  }

  private beginShowing(): void {
    // The set-up of a late view is still due when the view left before its first frame.
    this.prepare();
    // A view that left with a container above it was not told; what it began then would run twice.
    if (left && this.hasBegun) this.endShowing();
    else this.endAll();
    this.hasBegun = true;
    this.isShownAnew = !!left && this.isVisited;
    const isVisit = !this.isShownAnew || isStartingOver;
    if (isVisit) this.cameAt = orders.newsCount;
    this.listen(Message.STAGE_RESIZE, this.onResize);
    for (const start of this.everyShowing) this.endings.push(start());
    this.onResize();
    if (!this.isShownAnew) this.endWaits();
    if (isVisit) this.beginVisit();
    else this.isFirstFill = false;
    this.onDisplay();
  }

  private endShowing(): void {
    this.hasBegun = false;
    clock.clearAll(this);
    if (!left) orders.leave(this);
    this.endAll();
    this.onRemove();
    if (left) left.add(this);
    else this.endVisit();
  }

  /** Another opening takes over what is shown. */
  reopen(): void {
    this.endVisit();
    this.endWaits();
    this.isShownAnew = false;
    this.beginVisit();
  }

  private beginVisit(): void {
    this.isVisited = this.isFirstFill = true;
    this.cameAt = orders.newsCount;
    this.onOpen();
  }

  private endVisit(): void {
    this.isVisited = false;
    clock.clearAll(this.visit);
    this.onLeave();
    const { view } = this;
    if (view && !view.isOnStage) rewindFilms(view);
  }

  private endWaits(): void {
    for (const guard of this.guards) guard.end();
  }

  private endAll(): void {
    for (const end of this.endings.splice(0)) end();
  }

  // ---- the rest of the client

  get MsgDispatcher(): MsgDispatcher {
    return MsgDispatcher.Instance;
  }

  sendUIMsg(...message: UIMessage): void {
    services.sendUIMsg(...message);
  }

  onClose(page?: PageType): void {
    this.sendUIMsg(UIMsgType.closePage, page);
  }

  // The shared records with which screens are opened.
  readonly getDialogWindowVO = getDialogWindowVO;
  readonly getDialogPositon = getDialogPosition;
  readonly getPageArgsVO = getPageArgsVO;
  readonly getWarResultVO = getWarResultVO;

  loadURL(loader: Loader | null | undefined, url: string): void {
    if (loader) loader.url = url.endsWith('/') ? '' : url;
  }

  playBtnSound(): void {
    playButtonSound();
  }
}

/** The one way to make a screen: its fields stand before `init` builds the view. */
export function createCommand<T extends { init(): void }>(type: new () => T): T {
  let command!: T;
  const guards = guardsMadeBy(() => {
    command = new type();
  });
  if (command instanceof Composite) command.guards.push(...guards);
  command.init();
  return command;
}
