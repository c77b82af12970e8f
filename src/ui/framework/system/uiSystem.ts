import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { GameConfig } from '../../../core/gameConfig';
import { LoadingManager } from '../../../core/loadingManager';
import { orders } from '../../../core/orders';
import { tutorial } from '../../../core/tutorial';
import { DialogWindowType, dialogName } from '../../../framework/dialogTypes';
import { System } from '../../../framework/engine';
import { H5Console } from '../../../framework/h5Console';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import type { PageType } from '../../../framework/pageUIType';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import type { UIMessage } from '../../../framework/uiMsgType';
import { UIMsgType } from '../../../framework/uiMsgType';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';
import { guarded } from '../../../platform/report';
import { BackgroundCmd } from '../backgrounds/backgroundCmd';
import { createCommand } from '../composite';
import { DialogKeyToCMD } from '../dialogs/dialogKeyToCMD';
import type { DialogView } from '../dialogs/dialogView';
import { DialogWindow, hasTapped } from '../dialogs/dialogWindow';
import { hasBanUIDialogsOnGuide } from '../dialogs/guideBan';
import { joinRewards } from '../dialogs/joinedRewards';
import { type Shown, WaitQueue } from '../dialogs/waitQueue';
import type { DialogWindowVO } from '../dialogVo';
import { neighbours } from '../neighbours';
import type { PageArgsVO } from '../pageArgs';
import { PageOpenings } from '../pages/pageOpenings';
import { PageSlots } from '../pages/pageSlots';
import { afterLoad, dialogs } from '../registry';
import { confirmDialog, LEAVING } from '../utils/confirmations';
import { uiState } from '../utils/uiState';
import { BackButtonHandler } from './backButtonHandler';
import { FightResults } from './fightResults';
import { MaskCmd } from './maskCmd';
import type { MaskVO } from './maskVo';
import { UI3dModelCmd } from './ui3dModelCmd';

const hub = MsgDispatcher.Instance;
const { WarResultCmd, FirstRe, GiftPackWindow, ActGiftPack } = DialogWindowType;
/** So often the queue asks whether its first dialog may open. */
const checkTime = 500;
/** Dialogs that sell something. */
const payDialogs: readonly number[] = [FirstRe, GiftPackWindow, ActGiftPack];

/** Carries out what screens ask for: pages, dialogs, the cover over the screen. It lives as long as the client. */
export class UISystem extends System {
  static readonly RESET_CHECK_OPEN_TIME = Message.RESET_CHECK_OPEN_TIME;
  static readonly OPEN_WAIT_DLG = Message.OPEN_WAIT_DLG;
  static readonly CLOSE_DIALOG_WINDOW_MSG = 'CLOSE_DIALOG_WINDOW_MSG';

  readonly backButtonHandler = new BackButtonHandler(this);

  private readonly slots = new PageSlots();
  private readonly pages = new PageOpenings((type, args) => this.addComponent(type, args));
  private readonly queue = new WaitQueue();
  private readonly results = new FightResults(this);
  /** Openings whose files are being loaded, or that come with the next frame, and when they were asked for. */
  private readonly opening = new Map<DialogWindowVO, number>();
  private loads = 0;
  private lastLoad: Promise<unknown> = Promise.resolve();
  private stack: DialogWindow | undefined;
  private mask: MaskCmd | undefined;
  private background: BackgroundCmd | undefined;
  private models: UI3dModelCmd | undefined;

  constructor() {
    super();
    hub.addListener(UISystem.RESET_CHECK_OPEN_TIME, this, this.startCheck);
    hub.addListener(Message.STAGE_RESIZE, this, this.onResize);
    hub.addListener(Message.CHANGE_ACCOUNT, this, () => {
      this.stack?.forgetPlayer();
      this.queue.clear();
      this.pages.forgetPlayer();
    });
  }

  /** Carries out a message of `sendUIMsg`. */
  notifyView(...[code, first, second]: UIMessage): void {
    switch (code) {
      case UIMsgType.openPanel:
        this.pages.load(first, null);
        break;
      case UIMsgType.openPage:
      case UIMsgType.openOtherPage:
        this.openPage(first, second);
        break;
      case UIMsgType.closePage:
        this.removeComponent(first ?? PageUIType.frame);
        break;
      case UIMsgType.openDialog:
        this.openDialog(first);
        break;
      case UIMsgType.closeDialog:
        if (first === 'HideAll') this.closeDialogs([]);
        else this.closeDialog(first);
        break;
      case UIMsgType.mask:
        this.showMask(first);
        break;
      case UIMsgType.background:
        this.background ??= createCommand(BackgroundCmd);
        this.background.performDisplay(first, second);
        break;
      case UIMsgType.model:
        this.models ??= createCommand(UI3dModelCmd);
        this.models.performDisplay(first);
        break;
      case UIMsgType.notifyPage: {
        this.slots.notify(first.type, first.data);
        break;
      }
      case UIMsgType.closeAll:
        this.closeDialogs([]);
        this.removeComponent(PageUIType.frame);
        neighbours.closeNotices?.();
        break;
      case UIMsgType.closeDialogs:
        this.closeDialogs(first ?? []);
        break;
    }
  }

  // ---- pages

  openPage(type: PageType, args?: PageArgsVO | null): void {
    this.pages.open(type, args);
  }

  addComponent(type: PageType, args: PageArgsVO | null): void {
    this.slots.addComponent(type, args);
  }

  removeComponent(type: number): void {
    if (type !== PageUIType.main && type !== PageUIType.mainCity) this.pages.withdraw();
    this.slots.removeComponent(type);
  }

  // ---- dialogs

  /** Opens a dialog as soon as it is its turn. The descriptor may be filled anew at once: this keeps a copy. */
  private openDialog(asked: DialogWindowVO): void {
    if (asked.type === WarResultCmd && services.loginScreen.current) return;
    if (!GameConfig.ios_pay_enabled && payDialogs.includes(asked.type)) {
      confirmDialog(uiState.canNotChargeTip);
      return;
    }
    if (!dialogs.has(asked.type)) {
      H5Console.error(`${dialogName(asked.type)} can't open: no feature registers it`);
      return;
    }
    if (!hasTapped()) H5Console.info(`${dialogName(asked.type)} opens by itself ${orders.occasion}`);
    const vo = asked.copy();
    this.opening.set(vo, clock.now);
    if (vo.type === WarResultCmd) this.inCopyResuiting = true;
    const files = neighbours.dialogFiles?.get(vo.type);
    const open = () => this.onOpenDialogWindow(vo);
    const loadCode = () => this.loadCode(vo, open);
    if (files) LoadingManager.Instance.onLoadPegeUI(files, loadCode, () => this.giveUp(vo));
    else loadCode();
  }

  /** Code that comes late doesn't change the order in which dialogs were asked for, but for one above all others. */
  private loadCode(vo: DialogWindowVO, open: () => void): void {
    if (DialogKeyToCMD.isLoaded(vo) && (!this.loads || vo.sortingTop)) {
      open();
      return;
    }
    this.loads++;
    const code = DialogKeyToCMD.load(vo);
    // It may fail before its turn comes.
    code.catch(() => {});
    const turn = this.lastLoad.then(() => code).finally(() => this.loads--);
    this.lastLoad = turn.catch(() => this.giveUp(vo));
    afterLoad(turn, `dialog ${vo.type}`, open);
  }

  private onOpenDialogWindow(vo: DialogWindowVO): void {
    // It was closed before it was there.
    if (!this.opening.has(vo)) return;
    if (vo.type === WarResultCmd) this.closeDialog(DialogWindowType.PlayerInfoDlg);
    if (WaitQueue.needWait(vo)) {
      this.opening.delete(vo);
      const replaced = this.queue.add(vo);
      if (replaced && !joinRewards(replaced, vo)) this.miss(replaced);
      this.startCheck();
      return;
    }
    const askedAt = clock.frame;
    // The link that closes a window may lead to its page a moment later.
    clock.frameOnce(vo.leadsBack ? 2 : 1, this, () => {
      if (!this.opening.delete(vo)) return;
      if (vo.leadsBack && this.pages.askedAt >= askedAt) this.miss(vo);
      else this.openDwindow(vo);
    });
  }

  private startCheck(): void {
    if (this.queue.wList.length) clock.loop(checkTime, this, this.waitOpenDwindow);
  }

  /** Opens the first dialog of the queue, if it may open now. */
  waitOpenDwindow(): void {
    const vo = this.queue.next(this.shown);
    if (!this.queue.wList.length) clock.clear(this, this.waitOpenDwindow);
    if (!vo) return;
    this.openDwindow(vo);
    hub.sendEvent(UISystem.OPEN_WAIT_DLG);
  }

  private get shown(): Shown {
    return {
      topDialog: this.getOpeningDialogs().at(-1)?.dialogType,
      isPageOpen: !!this.slots.shownPage,
      isMapOpen: this.hasOpeningPage(PageUIType.campaignMap),
      rewards: this.getDlgViewByType(DialogWindowType.GetGiftTip)?.dialogVo,
    };
  }

  /** Whether a page or a dialog is on its way that was asked for since then. */
  isBringing(since: number): boolean {
    const askedAt = [...this.opening.values(), ...this.pages.times];
    return askedAt.some(time => time >= since) || this.queue.isNextDue(this.shown);
  }

  openDwindow(vo: DialogWindowVO): void {
    if (hasBanUIDialogsOnGuide(vo.type)) {
      H5Console.log(`引导中 阻止 ${vo.type} 弹窗弹出`);
      this.miss(vo);
      return;
    }
    const shown = this.getDlgViewByType(vo.type)?.dialogVo;
    if (shown) joinRewards(shown, vo);
    this.stack ??= GameUtils.dialogWindow = new DialogWindow((view, skip) => this.dialogClosed(view, skip));
    this.stack.performDisplay(vo);
    // Only now: without a result there, the windows after the fight would be over with that question.
    if (vo.type === WarResultCmd) this.withdrawLeaving();
    if (this.inCopyResuiting && !this.isOnResult) this.results.lookAfterConnection();
    tutorial.guide?.onOpenDialogTrigger(vo.type);
    this.refreshHints();
  }

  /** What the main page hides while a dialog is open. */
  private refreshHints(): void {
    neighbours.mainPage?.changeKFButton_TTGAME();
    neighbours.mainPage?.changeBossGuideActivity();
    neighbours.mainPage?.changeBoxGuideActivity();
    neighbours.mainPage?.chageMainCityAttackGuide();
  }

  private dialogClosed({ dialogVo }: DialogView, skip: boolean): void {
    const { hideHandler, forceRunHandler } = dialogVo;
    dialogVo.hideHandler = null;
    this.results.afterClosing(() => {
      if (!skip || forceRunHandler) hideHandler?.(skip);
    });
    hub.sendEvent(UISystem.CLOSE_DIALOG_WINDOW_MSG);
    this.refreshHints();
  }

  get inCopyResuiting(): boolean {
    return this.results.areOpen;
  }
  set inCopyResuiting(areOpen: boolean) {
    this.results.areOpen = areOpen;
  }

  get isOnResult(): boolean {
    return this.results.areInFront;
  }

  leaveResults(): void {
    this.results.leave();
  }

  private closeDialog(type: number): void {
    if (this.stack?.hasShowingByWindowType(type)) this.stack.HideByDialogWindowType(type);
    else this.cancelOpenings(vo => vo.type === type);
  }

  /** Whether to leave is no question once the fight is over, also if it is still on its way. */
  withdrawLeaving(): void {
    const { ConfirmDialog } = DialogWindowType;
    this.cancelOpenings(({ others }) => others === LEAVING);
    if (this.getDlgViewByType(ConfirmDialog)?.dialogVo.others === LEAVING) this.closeDialog(ConfirmDialog);
  }

  private closeDialogs(typesToKeep: readonly number[]): void {
    this.cancelOpenings(vo => !typesToKeep.includes(vo.type));
    this.stack?.HideSome(typesToKeep);
  }

  /** A dialog that never shows has closed, for an opener who must hear of that in any case, and for a fight that is over. */
  private miss(vo: DialogWindowVO): void {
    this.opening.delete(vo);
    this.results.afterClosing(() => {
      if (vo.forceRunHandler) guarded(`missing dialog ${vo.type}`, () => vo.hideHandler?.(false));
    });
  }

  /** Its files or its code don't come. It may have been closed meanwhile. */
  private giveUp(vo: DialogWindowVO): void {
    if (this.opening.has(vo)) this.miss(vo);
  }

  private cancelOpenings(which: (vo: DialogWindowVO) => boolean): void {
    for (const vo of [...this.opening.keys()].filter(which)) this.miss(vo);
  }

  // ---- the cover over the screen

  showMask(vo: MaskVO): void {
    this.mask ??= createCommand(MaskCmd);
    const highest = Math.max(
      0,
      ...this.getOpeningDialogs()
        .filter(view => !view.isTop)
        .map(view => view.window.sortingOrder),
    );
    const layer = DisplayLayerManager.Instance.layer_Popup;
    if (vo.show && highest > layer.sortingOrder) layer.sortingOrder = highest + 1;
    this.mask.performDisplay(vo);
  }

  get maskUIisShow(): boolean {
    return !!this.mask?.hasParent;
  }

  // ---- what is shown

  getDialogWindow(): DialogWindow | undefined {
    return this.stack;
  }

  /** The shown dialogs, the top one last. */
  getOpeningDialogs(): readonly DialogView[] {
    return this.stack?._showingWindowArr ?? [];
  }

  /** Those whose lists may be empty. Results and celebrations need not bring anything, and a covered screen asks later. */
  get listingScreens(): DisplayNode[] {
    if (this.maskUIisShow) return [];
    const dialogs = this.getOpeningDialogs().filter(view => view.getDialog()?.renewal !== 'goesOn');
    return [DisplayLayerManager.Instance.layer_PageUI, ...dialogs.map(view => view.window)];
  }

  getDlgViewByType(type: number): DialogView | undefined {
    return this.stack?.viewOf(type);
  }

  /** Whether a dialog is shown or about to be; of any type, when none is named. */
  hasDialogOpening(type?: number): boolean {
    const fits = (other: number) => type === undefined || other === type;
    return (
      this.getOpeningDialogs().some(view => fits(view.dialogType)) ||
      [...this.opening.keys()].some(vo => fits(vo.type))
    );
  }

  /** Whether the common frame shows this page, or any. */
  hasOpeningPage(type?: number): boolean {
    const shown = this.slots.shownPage && DisplayLayerManager.Instance.pageInShowUIType;
    return shown !== undefined && (type === undefined || type === shown);
  }

  hasWait(type?: number): boolean {
    return type === undefined ? this.wListLength > 0 : this.queue.has(type);
  }

  get wList(): readonly DialogWindowVO[] {
    return this.queue.wList;
  }

  get wListLength(): number {
    return this.queue.wList.length;
  }

  private onResize(): void {
    this.stack?.onResize();
    this.slots.placeCity();
    this.slots.notify(3);
  }
}
