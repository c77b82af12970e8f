import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { orders } from '../../../core/orders';
import { playSound, SoundType } from '../../../core/soundType';
import { DialogWindowType, dialogName } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { sayWhy } from '../../../framework/sayWhy';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import { pointer } from '../../../platform/pointer';
import { guarded } from '../../../platform/report';
import type { UIWndBase } from '../dialog';
import type { DialogWindowVO } from '../dialogVo';
import { neighbours } from '../neighbours';
import { TweenUpWindowD } from '../utils/openingMotion';
import { DialogKeyToCMD } from './dialogKeyToCMD';
import { DialogView } from './dialogView';

/** The sorting order of the newest dialog. Those below it get lower ones. */
const newestOrder = 11111;
/** Milliseconds. */
const JUST_NOW = 300;
const CALLED = 'another part of the game has closed it';
let tappedIn = -1;
// What can be held acts when the finger is lifted, before the click.
pointer.watchers.add(type => {
  if (type === 'release' || type === 'click') tappedIn = clock.frame;
});

/** Whether the player has tapped in this frame: what opens or closes then doesn't do so by itself. */
export const hasTapped = () => tappedIn === clock.frame;

const { WarResultCmd, DrawResultDlg, SkillInfoPanel, ConfirmDialog } = DialogWindowType;

type OnClosed = (closed: DialogView, skip: boolean) => void;

/** The shown dialogs, in the order in which they opened. */
export class DialogWindow {
  /** The last one is the top dialog. */
  readonly _showingWindowArr: DialogView[] = [];
  private readonly commands = new DialogKeyToCMD();

  /** `onClosed` runs when a dialog has left the list and the screen. */
  constructor(private readonly onClosed: OnClosed = () => {}) {
    this.onResize();
  }

  get MsgDispatcher(): MsgDispatcher {
    return MsgDispatcher.Instance;
  }

  /** Shows an opening. A dialog that is shown already is filled anew, and comes to the front: nobody would see it there. */
  performDisplay(vo: DialogWindowVO): void {
    H5Console.log('弹窗类型：', vo.type, dialogName(vo.type));
    if (vo.isCloseOther === 1) this.Hide();
    else if (vo.isCloseOther === 2) this.HideAll();

    this.endOpening(vo.type);
    let view = this.viewOf(vo.type);
    const command = view?.getDialog() ?? this.commands.getCmdByType(vo);
    if (!command?.View) {
      H5Console.error(`curDialog == null! type = ${vo.type}`, dialogName(vo.type));
      return;
    }
    command.dataVO = vo;
    if (vo.upTween) vo.lucency ??= true;
    vo.scaleTween = false;
    if (view) {
      this.putInFront(view);
      command.reopen();
    } else view = this.open(vo, command);
    // What was asked before it opens may still change what it shows.
    neighbours.followAnswers?.(() => this.viewOf(vo.type)?.showAnew());
    view.display(vo);
    if (vo.upTween) clock.callLater(view, () => TweenUpWindowD(command.View!));
    this.arrange();
    vo.displayCall?.(view.window.sortingOrder);
  }

  /** Closes the top dialog. */
  Hide(): void {
    const top = this._showingWindowArr.at(-1);
    if (top) this.close(top, CALLED);
  }

  HideAll(): void {
    this.HideSome([]);
  }

  HideSome(typesToKeep: readonly number[] = []): void {
    if (!this._showingWindowArr.length) return;
    this.playClose();
    for (const view of [...this._showingWindowArr].reverse()) {
      if (!typesToKeep.includes(view.dialogType)) this.close(view, CALLED);
    }
  }

  HideByDialogWindowType(type: number): void {
    const view = this.viewOf(type);
    if (!view) return;
    this.close(view, CALLED);
    this.playClose();
  }

  /** The next opening of the type makes a new object. */
  RemoveDicByDialogWindowType(type: number): void {
    this.commands.removeCmdByType(type);
  }

  /**
   * Until the server has answered, the next player would see in the dialogs what the last one had. What that one was asked
   * is asked no more: only a word that nobody can wave away stays.
   */
  forgetPlayer(): void {
    for (const view of [...this._showingWindowArr]) {
      if (view.getDialog()?.renewal !== 'goesOn') this.close(view, 'its player leaves');
    }
    this.commands.forgetAll();
  }

  hasShowingByWindowType(type: number): boolean {
    return !!this.viewOf(type);
  }

  getShowingCmdByType(type: number): UIWndBase | undefined {
    return this.viewOf(type)?.getDialog();
  }

  openingOf(type: number): DialogWindowVO | undefined {
    return this.viewOf(type)?.dialogVo;
  }

  viewOf(type: number): DialogView | undefined {
    return this._showingWindowArr.find(view => view.dialogType === type);
  }

  onResize(): void {
    for (const view of this._showingWindowArr) view.resize();
  }

  private open(vo: DialogWindowVO, command: UIWndBase): DialogView {
    const view = new DialogView(vo.type, vo, newestOrder);
    this.putInFront(view);
    command.onHideByType = (type, skip) => {
      const own = this.viewOf(type);
      if (own) this.close(own, command.closingRule ?? 'its own code says so', skip);
    };
    view.setDialog(command);
    return view;
  }

  private putInFront(view: DialogView): void {
    const shown = this._showingWindowArr;
    if (shown.at(-1) === view) return;
    const index = shown.indexOf(view);
    if (index >= 0) shown.splice(index, 1);
    shown.push(view);
    view.window.sortingOrder = newestOrder;
    shown.forEach((below, k) => {
      if (below !== view) below.window.sortingOrder = newestOrder - (shown.length - k);
    });
  }

  private close(view: DialogView, rule: string, skip = false): void {
    const index = this._showingWindowArr.indexOf(view);
    if (index < 0) return;
    if (!hasTapped()) sayWhy(view.dialogType, `${rule}, ${orders.occasion}`);
    this._showingWindowArr.splice(index, 1);
    if (view.isQuestion) this.endWithItsPayment(view.dialogVo.copy());
    clock.clearAll(view);
    view.removeDialogView();
    // The next result may be that of another kind of fight, which has a window of its own.
    if (view.dialogType === WarResultCmd) this.RemoveDicByDialogWindowType(view.dialogType);
    guarded(`closing dialog ${view.dialogType}`, () => this.onClosed(view, skip));
    const command = view.getDialog();
    if (command && !this.commands.keeps(command)) command.dispose();
  }

  /**
   * On a slow line the player may be asked the same again before he sees what his yes has done. That question closes with
   * the answer: it would offer once more what has been done, perhaps for another price.
   */
  private endWithItsPayment(question: DialogWindowVO): void {
    const since = clock.now;
    clock.frameOnce(1, {}, () => {
      if (orders.paymentsSince(since) !== 'onTheirWay') return;
      orders.afterAnswers(() => {
        const again = this.viewOf(question.type);
        // One that has just opened may be asked because of the answer.
        if (again?.dialogVo.isLike(question) && clock.now - again.openedAt > JUST_NOW)
          this.close(again, 'the same was answered before');
      });
    });
  }

  /** A new opening takes over a shown dialog: a handler that must run in any case runs now. It may close the dialog. */
  private endOpening(type: number): void {
    const view = this.viewOf(type);
    if (!view) return;
    view.leaveLists();
    const { dialogVo } = view;
    const { hideHandler, forceRunHandler } = dialogVo;
    dialogVo.hideHandler = null;
    if (forceRunHandler) guarded(`taking over dialog ${type}`, () => hideHandler?.(false));
  }

  /** Lifts dialogs that belong above others, whatever their order of opening. */
  private arrange(): void {
    const shown = this._showingWindowArr;
    const guiding = services.isGuiding();
    if (shown.length < 2 && !guiding) return;
    const top = shown.findLast(view => view.isTop)?.window;
    if (top) {
      const target = guiding
        ? DisplayLayerManager.Instance.layer_Popup.sortingOrder + 1
        : Math.max(...shown.map(view => view.window.sortingOrder)) + 1;
      top.sortingOrder = Math.max(top.sortingOrder, target);
    }
    const last = (type: number) => shown.findLast(view => view.dialogType === type);
    const result = last(DrawResultDlg)?.window;
    const question = last(ConfirmDialog);
    const skill = last(SkillInfoPanel)?.window;
    if (result && question?.dialogVo.others === 'GodStar') {
      result.sortingOrder = question.window.sortingOrder + 1;
    }
    if (result && skill) skill.sortingOrder = result.sortingOrder + 1;
  }

  private playClose(): void {
    playSound(SoundType.CLOSE);
  }
}
