import { askServer, hasTold } from '../../core/orders';
import { playButtonSound } from '../../core/soundType';
import { Message } from '../../framework/message';
import type { MessageClass } from '../../framework/msgDispatcher';
import type { PageType } from '../../framework/pageUIType';
import { sayWhy } from '../../framework/sayWhy';
import { services } from '../../framework/services';
import type { UIMessage } from '../../framework/uiMsgType';
import { UIMsgType } from '../../framework/uiMsgType';
import type { Loader } from '../../platform/kit/loader';
import type { DisplayNode } from '../../platform/node';
import type { WireMessage } from '../../protocol/wire';
import { addButtonEffects, onTap } from './buttonEffects';
import { getDialogPosition, getDialogWindowVO, getPageArgsVO, getWarResultVO } from './descriptors';
import type { Layout } from './layout';
import { neighbours } from './neighbours';
import type { Offer } from './offers';
import { Showing } from './showing';

/**
 * A screen or a part of one. Subclasses say what they show and what their buttons do.
 *
 * Make one with `createCommand`, never with `new`: `init` must run after the fields stand.
 */
export abstract class Composite<Ui = unknown> extends Showing {
  protected ui!: Ui;
  protected display: unknown;

  /** A caller hands over what to show. */
  performDisplay(..._handed: unknown[]): void {}
  onNotify(_type: number, _source: unknown, _data: unknown): void {}
  /** While true, buttons make their sound and do nothing. */
  protected get locked(): boolean {
    return false;
  }

  // ---- its buttons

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

  // ---- what the server tells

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
    // Not `visible`, by which screens say what else a node depends on.
    const show = () => {
      for (const node of nodes) node.alpha = Number(isKnown());
    };
    this.whileShown(() => {
      show();
      return () => {};
    });
    this.listen(answer, show);
    this.listen(Message.PASSED_OVER, show);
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

  /**
   * Whether the server has told this since the player came. Before it has answered what the screen asks for then, a list
   * without rows may not say that there is nothing.
   */
  protected hasHeard(answer: MessageClass): boolean {
    return hasTold(answer, this.cameAt);
  }

  // ---- the rest of the client

  get DispalyData(): unknown {
    return this.display;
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
  const command = new type();
  command.init();
  return command;
}
