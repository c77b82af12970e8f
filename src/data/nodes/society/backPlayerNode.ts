/*
 * Collects the gifts that the server sends and has a dialog announced for each.
 */
import { announce } from '../../../core/announcements';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { ResBackGiftMsg } from '../../../protocol/benefits';
import { DataNode } from '../dataNode';

/** The gifts that greet a player who comes back after a long time. */
export class BackPlayerNode extends DataNode {
  /**
   * Grows with each message, even where two gifts share one window.
   */
  private gifts: ResBackGiftMsg[] = [];

  init(): void {
    this.on(ResBackGiftMsg, gift => {
      H5Console.log('Player back desu……');
      this.gifts.push(gift);
      const { BackPlayerCmd } = DialogWindowType;
      // The dialog is opened by a callback, so `announce` decides when; the dialog's type goes
      // along as the last argument.
      announce('absence', () => services.openDialog(BackPlayerCmd, { args: gift }), BackPlayerCmd);
    });
  }

  override getData(): readonly ResBackGiftMsg[] {
    return this.gifts;
  }
}
