import { isIdleOnMainPage } from '../../../../data/nodes/activities/openPageHandler';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { Message } from '../../../../framework/message';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import { SECOND } from '../../../../framework/utils/durations';
import { clock } from '../../../../platform/clock';
import { openDialog } from '../../../framework/openDialog';
import { UISystem } from '../../../framework/system/uiSystem';

/** Keeps dialogs that lead to an offer until the player is idle on the main page. */
export class OnlineGuideCtrl {
  private static only: OnlineGuideCtrl | undefined;
  private queue: number[] = [];

  static get Inst(): OnlineGuideCtrl {
    OnlineGuideCtrl.only ??= new OnlineGuideCtrl();
    return OnlineGuideCtrl.only;
  }

  private constructor() {
    MsgDispatcher.Instance.addListener(UISystem.RESET_CHECK_OPEN_TIME, this, this.restart);
    MsgDispatcher.Instance.addListener(Message.CHANGE_ACCOUNT, this, () => {
      this.queue = [];
      this.restart();
    });
  }

  addTopInfo(dialogType: number): void {
    this.queue.push(dialogType);
    this.restart();
  }

  private restart(): void {
    clock.clear(this, this.check);
    if (this.queue.length) clock.loop(SECOND, this, this.check);
  }

  private check(): void {
    if (!isIdleOnMainPage()) return;
    const type = this.queue.shift();
    if (!this.queue.length) clock.clear(this, this.check);
    if (type === DialogWindowType.OnlineGuideDlg) openDialog(type, null, { isModal: true });
  }
}
