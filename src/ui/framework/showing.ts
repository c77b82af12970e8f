import { orders } from '../../core/orders';
import { Message } from '../../framework/message';
import { type MessageClass, MsgDispatcher } from '../../framework/msgDispatcher';
import type { SignalBase } from '../../framework/signal';
import { clock } from '../../platform/clock';
import type { Component } from '../../platform/kit/component';
import { pointer } from '../../platform/pointer';
import { afterCountdown } from './afterCountdown';
import { afterEffect } from './guardTaps';
import { keepPlaces, keepRows, rewindFilms } from './keptPlaces';
import { ReplyGuard } from './replyGuard';

/** Milliseconds. A countdown may be told in its last second. */
const LOOK = 200;

/** What an owner ends when its view leaves. */
interface Disposable {
  dispose(): void;
}

type End = () => void;

/** A data node's signal, a server message or a named event. */
export type News<A extends unknown[]> = SignalBase<A> | MessageClass | string;

/** What a screen does when whatever it shows may have changed behind its back, see `Showing.renewal`. */
export type Renewal = 'showsAnew' | 'closes' | 'goesOn';

/** While a screen is being shown anew: those that have left for it so far. */
let left: Set<Showing> | undefined;
/** What `pointer.lastTouch` was when a screen was last shown anew. */
let touchBeforeRenewal = Number.NaN;

/** While the player comes back to a page: the frame in which he had left it. */
let cameBackFrom = Number.NaN;

/** Whether the player has touched nothing since a screen was shown anew: what comes up with that needs no entrance. */
export const isLeftAlone = () => pointer.lastTouch === touchBeforeRenewal;

/**
 * The life of a view. What a showing begins ends with it: timers, waits for replies, what `listen` hears, what `own` was given.
 * Said in `initLogic`, the same holds for every showing, so that most screens need neither `onDisplay` nor `onRemove`.
 *
 * One opening may have several showings: when the server has told more (`system/screenNews.ts`), a screen is shown anew from
 * the data nodes, with the tab, the place in a list and the words that the player left there. So `onDisplay` asks for what
 * a login doesn't bring, and what the player chooses begins in `onOpen`.
 */
export abstract class Showing {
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

  private view: Component | undefined;
  private prepared = false;
  private preparing = false;
  private isVisited = false;
  /** Owns the timers that end when the player leaves. */
  private readonly visit = {};
  private hasBegun = false;
  /** The frame in which the player left it last. */
  private leftAt?: number;
  /** The `newsCount` when the player came, and when he had last touched anything. */
  protected cameAt = 0;
  private touchedBefore = Number.NaN;
  private readonly everyShowing: (() => End)[] = [];
  private readonly endings: End[] = [];
  private readonly possessions: Disposable[] = [];
  /** Keeps what the player does here from crossing what he has just ordered. */
  protected readonly replyGuard = new ReplyGuard();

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

  // ---- what ends with a showing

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

  /** Begins something with the showing, or with each of them when it is said in `initLogic`. */
  protected whileShown(start: () => End): void {
    if (this.preparing) this.everyShowing.push(start);
    else this.endings.push(start());
  }

  // ---- its life

  get MsgDispatcher(): MsgDispatcher {
    return MsgDispatcher.Instance;
  }

  get View(): Component | undefined {
    return this.view;
  }

  get hasParent(): boolean {
    return !!this.view?.parent;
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
      this.initLogic();
    } finally {
      this.preparing = false;
    }
  }

  /** Ends the showing and begins another in its place. `fill` hands over what to show. */
  renew(fill: () => void): void {
    const { view } = this;
    const place = view?.parent;
    if (!view || !place || left) return;
    keepRows(view);
    // Who has touched nothing has no place there: the screen may find a better one.
    const giveBack = pointer.lastTouch === this.touchedBefore ? () => {} : keepPlaces(view);
    left = new Set();
    touchBeforeRenewal = pointer.lastTouch;
    try {
      const index = place.children.indexOf(view);
      view.removeSelf();
      place.add(view, index);
      fill();
    } finally {
      const gone = [...left].filter(screen => !screen.view?.isOnStage);
      left = undefined;
      for (const screen of gone) {
        orders.leave(screen);
        screen.endVisit();
      }
      giveBack();
    }
  }

  /**
   * For the player who goes on to another page. What this gives shows the page as he has left it: with his choices and his
   * places in its lists, and without another greeting. What has been opened for something else since begins anew.
   */
  keepVisit(): (show: () => void) => void {
    const now = clock.frame;
    const giveBack = this.view ? keepPlaces(this.view) : () => {};
    return show => {
      const isAsLeft = this.leftAt === now;
      cameBackFrom = now;
      try {
        show();
      } finally {
        cameBackFrom = Number.NaN;
      }
      if (isAsLeft) giveBack();
    };
  }

  private beginShowing(): void {
    // The set-up of a late view is still due when the view left before its first frame.
    this.prepare();
    // A view that left with a container above it was not told; what it began then would run twice.
    if (left && this.hasBegun) this.endShowing();
    else this.endAll();
    this.hasBegun = true;
    const isShownAnew = !!left && this.isVisited;
    if (!isShownAnew) this.come();
    this.isFirstFill = !isShownAnew && this.leftAt !== cameBackFrom;
    this.listen(Message.STAGE_RESIZE, this.onResize);
    for (const start of this.everyShowing) this.endings.push(start());
    this.onResize();
    if (this.isFirstFill) this.onOpen();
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
    this.come();
    this.onOpen();
  }

  private come(): void {
    this.isVisited = this.isFirstFill = true;
    this.cameAt = orders.newsCount;
    this.touchedBefore = pointer.lastTouch;
    this.replyGuard.end();
  }

  private endVisit(): void {
    this.isVisited = false;
    this.leftAt = clock.frame;
    clock.clearAll(this.visit);
    this.onLeave();
    const { view } = this;
    if (view && !view.isOnStage) rewindFilms(view);
  }

  private endAll(): void {
    for (const end of this.endings.splice(0)) end();
  }
}
