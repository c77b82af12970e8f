import { closeDialogByType } from '../../../core/dialogs';
import { fights } from '../../../core/fights';
import { GameConfig } from '../../../core/gameConfig';
import { running } from '../../../core/running';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { tutorial } from '../../../core/tutorial';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import { ReqPanelOpenReportMsg, ResCloseServerMsg, ResDiscardMsgMsg } from '../../../protocol/connection';
import { ResOpenFunPanelMsg } from '../../../protocol/functionOpen';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { DataNode } from '../dataNode';
import { GuessNotice } from '../peakArena/topGuessModel';

/** Panels that open only where the player may pay. */
const PAID_PANELS = [117, 1170];
const CHANNEL_GROUP = 14005;
/** Without payment these aren't even looked for. */
const HIDDEN_WITHOUT_PAYMENT = [...PAID_PANELS, 159, 61];

/** The end that a server has announced. Whoever leaves his account may come back before it. */
const closing = { isNear: false, /** In server time. */ time: 0, server: undefined as number | undefined };

/** What the server does to the client: it closes, drops a request, opens a panel. */
export class ServerDataNode extends DataNode {
  /** What opens panels that wait until nothing holds the player. */
  private panels: (() => void)[] = [];

  init(): void {
    this.on(ResCloseServerMsg, ({ time }) => this.announceClosing(time));
    this.onQuietly(ResMyPlayerInfoMsg, () => this.arrive());
    this.on(ResDiscardMsgMsg, ({ msgid, msgcont }) => {
      H5Console.error('the server drops a request', msgid, msgcont);
      services.modalWait(false);
    });
    this.onQuietly(ResOpenFunPanelMsg, message => this.openPanel(message));
  }

  /** When the server closes, 0 while that isn't announced. */
  override getData(): number {
    return closing.time;
  }

  get willCloseServer(): boolean {
    return closing.isNear;
  }

  dispatch(): void {
    this.notify();
  }

  /** Tells that a panel was opened. */
  reqPanelOpened(funId: number, panelFlg: number): void {
    this.send(new ReqPanelOpenReportMsg({ funId, panelFlg }));
  }

  // the end of the server

  private announceClosing(seconds: number): void {
    H5Console.error('the server closes in seconds:', seconds);
    closing.isNear = true;
    closing.time = GameUtils.ServerTime + 1000 * seconds;
    closing.server = GameConfig.Server?.serverID;
    running.process.connectSystem.stopReConnect = true;
    clock.loop(1000, closing, this.checkClosing);
    if (seconds <= 0) this.checkClosing();
  }

  /** Who goes on at another server, or comes back when this one has opened again, isn't sent away from there. */
  private arrive(): void {
    if (!closing.isNear) return;
    if (GameConfig.Server?.serverID === closing.server && this.secondsLeft > 0) {
      running.process.connectSystem.stopReConnect = true;
      return;
    }
    closing.isNear = false;
    closing.time = 0;
    clock.clearAll(closing);
  }

  private get secondsLeft(): number {
    return Math.floor((closing.time - GameUtils.ServerTime) / 1000);
  }

  private readonly checkClosing = (): void => {
    if (this.secondsLeft > 0) return;
    clock.clearAll(closing);
    fights.handler?.onResKickedReason();
    tutorial.guide?.forceCloseGuide();
    services.openDialog(DialogWindowType.ConfirmDialog, {
      others: {
        title: lang('201'),
        content: lang('ReLink_5'),
        hideClose: true,
        bt_right: { title: lang('469') },
      },
      isModal: true,
      sortingTop: true,
      callback: () => {
        closeDialogByType(DialogWindowType.ConfirmDialog);
        SDKOperate.exitGame();
      },
    });
  };

  // panels that the server opens

  private openPanel(message: ResOpenFunPanelMsg): void {
    const { funId, addParam, panelFlg } = message;
    if (Object.values<number>(GuessNotice).includes(funId)) return;
    H5Console.error('the server opens a panel', funId, addParam, panelFlg);
    const mayPay = GameConfig.ios_pay_enabled;
    if (panelFlg === 1 || funId === CHANNEL_GROUP || (PAID_PANELS.includes(funId) && mayPay)) {
      this.whenFree(() => services.windows.serverOpenPanel(message));
    } else if (panelFlg === 0) {
      if (HIDDEN_WITHOUT_PAYMENT.includes(funId) && !mayPay) return;
      if (funId === 604 && addParam === '330') {
        this.whenFree(() => services.openDialog(DialogWindowType.GodTempleTipDlg, { isModal: true }));
        return;
      }
      this.whenFree(() => services.openLink(`Panel_${funId}_${addParam}`));
    }
    this.notify();
  }

  /** For what the server wants the player to see: no fight and no lesson is left for it. */
  whenFree(open: () => void): void {
    if (!isBusy()) {
      open();
      return;
    }
    this.panels.push(open);
    if (!clock.has(this, this.openWaiting)) clock.loop(500, this, this.openWaiting);
  }

  /** The last one opens first: the first one ends up on top. */
  private openWaiting(): void {
    if (isBusy()) return;
    clock.clear(this, this.openWaiting);
    const waiting = this.panels.reverse();
    this.panels = [];
    for (const open of waiting) open();
  }
}

const isBusy = () =>
  services.engineState() === GameConfig.StateBattleTemp ||
  !services.uiState.mainSceneIsInited ||
  services.isGuiding();
