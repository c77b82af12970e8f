import { DialogWindowType } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import { ResBackGiftMsg } from '../../../protocol/benefits';
import { DataNode } from '../dataNode';

const LOOK_EVERY = 100;

/** The gifts that greet a player who comes back after a long time. */
export class BackPlayerNode extends DataNode {
  private gifts: ResBackGiftMsg[] = [];

  init(): void {
    this.on(ResBackGiftMsg, gift => {
      H5Console.log('Player back desu……');
      this.gifts.push(gift);
      this.showInGame(gift);
    });
    this.onChangeAccount(() => {
      this.gifts = [];
      clock.clearAll(this);
    });
  }

  override getData(): readonly ResBackGiftMsg[] {
    return this.gifts;
  }

  private showInGame(gift: ResBackGiftMsg): void {
    clock.once(LOOK_EVERY, this, () => {
      if (GameUtils.inGaming) services.openDialog(DialogWindowType.BackPlayerCmd, { args: gift });
      else this.showInGame(gift);
    });
  }
}
