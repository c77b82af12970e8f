import { closeSome } from '../../core/dialogs';
import { DisplayLayerManager } from '../../core/displayLayerManager';
import { services } from '../../framework/services';
import { UIMsgType } from '../../framework/uiMsgType';
import { GameUtils } from '../../framework/utils/gameUtils';
import { type Composite, createCommand } from '../framework/composite';
import { DialogWindowVO } from '../framework/dialogVo';
import { afterLoad, tabPages } from '../framework/registry';
import { borrowers, type ChatRequest } from './mainPageApi';

/** What the main page asks of the chat panel. Its feature registers the class as the tab page "ChatCmd". */
export interface ChatPanel extends Composite {
  channel: number;
  privateChat(player: unknown): void;
  ChatItemShow(entry: unknown): void;
}

/** Shows the chat over whatever the player does, and gives back what it covered. */
export class ChatHost {
  private _chatPanel: ChatPanel | undefined;
  private _closeChatOpenDialogVo: DialogWindowVO | null = null;

  /** `changed` brings up to date what looks different beside the chat. */
  constructor(private readonly changed: () => void) {}

  /** `then` gets the panel once it is there. */
  showChatPanel(request: boolean | ChatRequest | null | undefined, then?: (panel: ChatPanel) => void): void {
    const wanted: ChatRequest = typeof request === 'boolean' ? { show: request } : (request ?? {});
    if (wanted.show === true) this.show(wanted, then);
    else this.hide();
    this.changed();
  }

  showAnew(): void {
    const panel = this._chatPanel;
    panel?.renew(() => panel.performDisplay());
  }

  /** Windows would cover the chat, such as the list in which the player was found. */
  openPrivateChat(player: unknown): void {
    closeSome([]);
    this.showChatPanel(true, panel => panel.privateChat(player));
  }
  openEntry(entry: unknown): void {
    this.showChatPanel(true, panel => panel.ChatItemShow(entry));
  }

  private show(request: ChatRequest, then?: (panel: ChatPanel) => void): void {
    const { sortingOrder, closeOpenDialogVo, channel } = request;
    DisplayLayerManager.Instance.layer_TopUI.sortingOrder =
      typeof sortingOrder === 'number' ? sortingOrder : 0;
    this._closeChatOpenDialogVo =
      closeOpenDialogVo instanceof DialogWindowVO ? closeOpenDialogVo.copy() : null;
    GameUtils.ChatShow = true;
    const loading = tabPages.load('ChatCmd');
    // Whoever gives it up finds its icon again.
    loading.catch(() => this.showChatPanel(false));
    afterLoad(loading, 'the chat', () => {
      if (!GameUtils.ChatShow) return;
      const panel = (this._chatPanel ??= createCommand(tabPages.get('ChatCmd')!) as ChatPanel);
      if (!panel.View!.isOnStage) chatLayer().add(panel.View!);
      if (channel !== undefined) panel.channel = channel;
      panel.performDisplay();
      then?.(panel);
    });
  }

  private hide(): void {
    GameUtils.ChatShow = false;
    this._chatPanel?.View?.removeSelf();
    const dialog = this._closeChatOpenDialogVo;
    this._closeChatOpenDialogVo = null;
    if (dialog) services.sendUIMsg(UIMsgType.openDialog, dialog);
  }

  onResize(): void {
    this._chatPanel?.onResize();
  }

  dispose(): void {
    GameUtils.ChatShow = false;
    this._closeChatOpenDialogVo = null;
    this._chatPanel?.dispose();
    this._chatPanel = undefined;
  }
}

const chatLayer = () =>
  borrowers.find(borrower => borrower.isShown && borrower.chatWindow)?.chatWindow ??
  DisplayLayerManager.Instance.layer_TopUI;
