import { closeDialogByType } from '../../core/dialogs';
import { ScreenConfig } from '../../core/screenConfig';
import type { DialogType } from '../../framework/dialogTypes';
import { sayWhy } from '../../framework/sayWhy';
import { GameUtils } from '../../framework/utils/gameUtils';
import { lang } from '../../framework/utils/lang';
import { Component } from '../../platform/kit/component';
import { textOf } from '../../platform/kit/look';
import { DisplayNode } from '../../platform/node';
import { pointer } from '../../platform/pointer';
import { guarded } from '../../platform/report';
import type { TextField } from '../../platform/text/textField';
import { takerOf, tap } from './buttonEffects';
import { Composite } from './composite';
import type { FittedHeight } from './dialogs/fittedHeight';
import { HintGround } from './dialogs/hintGround';
import { DialogWindowVO } from './dialogVo';
import { refreshByMeans } from './drawnByMeans';
import type { Layout } from './layout';
import { neighbours } from './neighbours';
import type { News } from './showing';

/**
 * A dialog. There is one object for each type and player: it is filled anew at every opening, also while it is
 * shown, so `fill` or `refresh` sets every text and state that may differ.
 */
export abstract class UIWndBase<Ui = unknown> extends Composite<Ui> {
  dialogType = -1;
  /** The rule that closes it just now. */
  closingRule?: string;
  /** The opening that is shown. */
  dataVO: DialogWindowVO | null = null;
  /** What `answer` calls: the opener's callback, unless `fill` sets another. */
  callback: ((...answer: never[]) => void) | null = null;
  /** Closes the shown dialog of a type; the dialog stack sets it. */
  onHideByType: ((type: number, skip: boolean) => void) | null = null;
  /** What a tap beside it does. A dialog without a button that closes it needs this, or `closesAnywhere`. */
  onTapBeside: (() => void) | null = null;
  /** How far down it tells something, if it has no panel: a gain of fight power stands below. */
  contentHeight?: number;
  /** What is left, and its price, may follow from an earlier order: then `refresh` comes with its answer. */
  readonly asksHowMany: boolean = false;
  /** Whether `answer` tells the opener before it closes the dialog. */
  protected answersFirst = false;
  private fittedHeight: FittedHeight | undefined;

  constructor() {
    super();
    refreshByMeans(this);
  }

  override init(): void {}

  /** What the opener handed to `fill`. */
  protected get args(): Parameters<this['fill']>[0] {
    return this.dataVO?.args as never;
  }

  /**
   * Shows what the opener handed over. Isn't called without arguments, unless they have a default
   * value: `fill(tab = 0)`.
   */
  fill(_args?: unknown): void {
    this.refresh();
  }
  /** Draws what the data say. Comes again when the player holds more or less of what it has asked about. */
  refresh(): void {}

  /** For news that take the place of what the opener handed over, also when the dialog is shown anew. */
  protected refill(args: Parameters<this['fill']>[0]): void {
    if (this.dataVO) this.dataVO.args = args;
    this.fill(args);
  }

  /**
   * Whether what the dialog was opened for has been done, or has gone. Then it closes in place of being shown anew: the
   * answer that should have closed it may be lost with the connection.
   */
  hasGone(): boolean {
    return false;
  }

  /**
   * The own hero whom it is about, if it opens with his id alone; one whose record it opens with is known. It closes when he
   * has been given up, and `hasGone` is asked at each change of the heroes. Another player's hero doesn't matter here.
   */
  get heroId(): bigint | undefined {
    return undefined;
  }

  /** Lets these news close it, too, when it `hasGone`. */
  protected closeWhenGone<A extends unknown[]>(...news: News<A>[]): void {
    for (const one of news)
      this.listen(one, () => this.hasGone() && this.closeBecause('what it was opened for has gone'));
  }

  override performDisplay(vo?: unknown): void {
    if (this.isDispose || !(vo instanceof DialogWindowVO)) return;
    this.dataVO = vo;
    this.display = vo.args;
    if (this.isFirstFill) this.fittedHeight?.begin();
    const args = vo.args ?? undefined;
    // What stays on the screen keeps its callback.
    if (args === undefined && takesArguments(this.fill)) return;
    this.callback = vo.callback;
    this.fill(args);
    this.isFirstFill = false;
  }

  /** Answers the opener, once for each opening, and closes. */
  protected answer(...values: unknown[]): void {
    const { callback } = this;
    this.callback = null;
    const tell = () =>
      guarded(`answer of dialog ${this.dialogType}`, () => callback?.(...(values as never[])));
    if (this.answersFirst) tell();
    this.onHideSelf();
    if (!this.answersFirst) tell();
  }

  /** Writes that a tap anywhere closes it. That is true while it can be read. */
  protected closesAnywhere(hint: TextField, text = lang('409'), close = () => this.onHideSelf()): void {
    hint.text = text;
    new HintGround(hint);
    this.tapAnywhere(() => {
      if (!hint.isShown) {
        sayWhy('tap', 'no tap anywhere closes its window just now');
        return;
      }
      this.playBtnSound();
      this.unlessLocked(close);
    });
  }

  /** Lets each tap do this, on the dialog and beside it, but those that a button, a row or an icon takes. */
  protected tapAnywhere(fn: () => void): void {
    const view = this.View!;
    const act = () => tap(view, fn);
    this.onTapBeside = act;
    view.on('click', ({ target }) => takerOf(target) === view && act());
  }

  /** Closes it without a tap, and tells the log which rule does so. */
  closeBecause(rule: string): void {
    this.closingRule = rule;
    this.onHideSelf();
    this.closingRule = undefined;
  }

  /** Closes the dialog. With `skip`, as when it leaves for another screen, the opener isn't told. */
  onHideSelf(skip: unknown = false): void {
    this.onHideByType?.(this.dialogType, skip === true);
  }

  /** What closes this opening when a reply comes. */
  get closesThis(): () => void {
    return this.ifStillThis(() => this.closeBecause('its order has been answered'));
  }

  /**
   * For a reply to this opening: it does nothing when the dialog has closed meanwhile, or shows something else. One that
   * was opened anew about the same hears it too, since it would offer once more what has been done.
   */
  protected ifStillThis<A extends unknown[]>(fn: (...reply: A) => void): (...reply: A) => void {
    const { dataVO } = this;
    return (...reply) => {
      if (this.hasParent && this.dataVO?.isLike(dataVO)) fn(...reply);
    };
  }

  /**
   * The device's back button does what the dialog's close button does. Where none is to be seen, it does what a tap beside
   * the dialog does, which may have to wait. While a close button is hidden and such a tap does nothing, the player has to
   * answer.
   */
  goBack(): void {
    const { closeButton } = this;
    if (closeButton?.visible) pointer.click(closeButton);
    else if (closeButton || this.onTapBeside) this.onTapBeside?.();
    else closeDialogByType(this.dialogType as DialogType);
  }

  get isShowing(): boolean {
    return !!GameUtils.dialogWindow?.hasShowingByWindowType(this.dialogType);
  }

  /** The title of the part that the layout calls `frame`. Without a text it says "Tips". */
  protected set title(text: string | null | undefined) {
    const part = this.framePart('title');
    const title = part && textOf(part);
    if (title) title.text = text || lang('201');
  }

  /** Gives the dialog another height, about its middle. */
  protected growTo(height: number): void {
    const view = this.View!;
    view.y -= (height - view.height) / 2;
    view.height = height;
  }

  /** Lets a dialog that is a whole screen reach from the notch down to the lower edge. Belongs into `onResize`. */
  protected fillScreen(): void {
    const view = this.View!;
    view.y = 0;
    view.height = ScreenConfig.WINDOW_HIGHT - ScreenConfig.UIPosY;
  }

  /**
   * Gives a part that stretches with the dialog this height, and the dialog what that takes. No dialog gets higher than
   * the screen, where its buttons would be out of reach.
   */
  protected stretch(part: DisplayNode, height: number): void {
    const around = this.View!.height - part.height;
    const room = ScreenConfig.WINDOW_HIGHT - ScreenConfig.UIPosY - around;
    this.growTo(around + Math.min(height, room));
  }

  /** The same for a text: it gets the height that it needs, with room for what stands `below` it, or the least one. */
  protected stretchToText(text: TextField, leastHeight = 0, below = 0): void {
    this.stretch(text, Math.max(text.unshrunkHeight + below, leastHeight));
  }

  override onDispose(): void {
    this.dialogType = -1;
    this.dataVO = null;
    this.callback = null;
  }

  /** Builds the view, and lets its part `close`, or the button of its `frame`, close the dialog. */
  protected override build(view: Layout<Ui>): void {
    const built = view.create();
    this.ui = view.parts(built);
    this.fittedHeight = neighbours.fitHeight?.(built);
    const close = this.closeButton;
    if (close) this.click(close, () => this.onHideSelf());
    if (this.part('frame')) this.title = '';
    this.setView(built);
  }

  private get closeButton(): DisplayNode | undefined {
    return this.part('close') ?? this.framePart('closeBtn');
  }

  private part(name: string): DisplayNode | undefined {
    const part = (this.ui as Record<string, unknown> | undefined)?.[name];
    return part instanceof DisplayNode ? part : undefined;
  }

  private framePart(name: string): DisplayNode | undefined {
    const frame = this.part('frame');
    return frame instanceof Component ? frame.child(name) : undefined;
  }
}

function takesArguments(fill: (...args: never[]) => void): boolean {
  return fill !== UIWndBase.prototype.fill && fill.length > 0;
}

/** The base of a dialog that shows this layout. */
export function dialog<Ui>(view: Layout<Ui>): abstract new () => UIWndBase<Ui> {
  return class extends UIWndBase<Ui> {
    override init(): void {
      this.build(view);
    }
  };
}
