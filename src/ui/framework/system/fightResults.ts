import { running } from '../../../core/running';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import type { UISystem } from './uiSystem';

const { WarResultCmd, WarResultHurtRcdWind, LevelUp, GetGiftTip } = DialogWindowType;
const _windowList: readonly number[] = [WarResultCmd, WarResultHurtRcdWind, LevelUp, GetGiftTip];

/** The windows after a fight: its result, the records, the rewards. Whoever waits for the last hears `Copy_Reward_Panel_Close`. */
export class FightResults {
  /** From the moment when the result is asked for. */
  areOpen = false;

  constructor(private readonly ui: UISystem) {}

  /** Whether the player looks at them. A connection that breaks then is left alone. */
  get areInFront(): boolean {
    const top = this.ui.getOpeningDialogs().at(-1);
    return this.areOpen && (!top || _windowList.includes(top.dialogType));
  }

  /** A dialog has closed, or will never come. `tell` its opener, who may ask for the next of them. */
  afterClosing(tell: () => void): void {
    const isLast =
      this.areOpen && !_windowList.some(type => this.ui.hasWait(type) || this.ui.hasDialogOpening(type));
    if (isLast) this.leave();
    tell();
    if (isLast) MsgDispatcher.Instance.sendEvent(Message.Copy_Reward_Panel_Close);
  }

  /** They have closed, or make way for the fight's replay. */
  leave(): void {
    if (!this.areOpen) return;
    this.areOpen = false;
    this.lookAfterConnection();
  }

  lookAfterConnection(): void {
    const connection = running.process?.connectSystem;
    if (!connection || connection.IS_SERVER_CONNECT) return;
    connection.stopReConnect = false;
    connection.handleHeartOff();
  }
}
