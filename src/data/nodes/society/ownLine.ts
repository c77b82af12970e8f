import { SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { type ReqChatMsg, ResChatMsg, type ResGetChatRecordsMsg } from '../../../protocol/chat';
import { Channel } from './chatChannel';
import { isOwnLine } from './privateChats';

/** Seconds by which the server may date a line before the client has sent it. */
const TOLERANCE = 60;

type Told = (reply: ResChatMsg) => void;

/** What the player has said last, until the chat has it. Words that are lost with the connection come back to him. */
export class OwnLine {
  private line: ReqChatMsg | null = null;
  private saidAt = 0;
  private told: Told | undefined;
  private state: 'sent' | 'doubtful' | 'lost' = 'sent';

  say(line: ReqChatMsg, told?: Told): void {
    this.line = line;
    this.told = told;
    this.state = 'sent';
    this.saidAt = GameUtils.ServerTime / SECOND;
  }

  /** On a new connection its answer comes no more. Whether the chat has it, the records tell. */
  doubt(): void {
    this.told = undefined;
    this.state = 'doubtful';
  }

  forget(): void {
    this.line = null;
    this.told = undefined;
  }

  hear(message: ResChatMsg | ResGetChatRecordsMsg): void {
    const own = message.chatInfos.filter(isOwnLine);
    if (message instanceof ResChatMsg) {
      if (!own.length) return;
      const { told } = this;
      this.forget();
      told?.(message);
    } else if (this.state === 'doubtful' && message.chattype === this.line?.chattype) {
      const { condition } = this.line;
      const isThere = own.some(one => one.condition === condition && one.time > this.saidAt - TOLERANCE);
      if (isThere) this.forget();
      else this.state = 'lost';
    }
  }

  /** Gives the words that a player has written there and that were lost, once. */
  takeLost(channel: number, target = 0n): string {
    const { line } = this;
    if (this.state !== 'lost' || line?.chattype !== channel || line.targetId !== target) return '';
    this.forget();
    const isWritten = channel !== Channel.horn && !line.shorcutId && !line.other.length;
    return isWritten ? line.condition : '';
  }
}
