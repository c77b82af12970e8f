import { SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import {
  type ChatInfoBean,
  type ReqChatMsg,
  ResChatMsg,
  type ResGetChatRecordsMsg,
} from '../../../protocol/chat';
import { Channel } from './chatChannel';
import { isOwnLine } from './privateChats';

/** Seconds by which the server may date a line before the client has sent it. */
const TOLERANCE = 60;
/** Those that the server refuses would pile up. */
const MOST_LINES = 5;

interface Said {
  readonly line: ReqChatMsg;
  readonly at: number;
  state: 'sent' | 'doubtful' | 'lost';
}

/** What the player has said, until the chat has it. Words that are lost with the connection come back to him. */
export class OwnLines {
  private said: Said[] = [];

  say(line: ReqChatMsg): void {
    this.said.push({ line, at: GameUtils.ServerTime / SECOND, state: 'sent' });
    this.said = this.said.slice(-MOST_LINES);
  }

  /** On a new connection their answers come no more. Whether the chat has them, the records tell. */
  doubt(): void {
    for (const one of this.said) one.state = 'doubtful';
  }

  forget(): void {
    this.said = [];
  }

  hear(message: ResChatMsg | ResGetChatRecordsMsg): void {
    const { chattype, chatInfos } = message;
    const own = chatInfos.filter(isOwnLine);
    if (message instanceof ResChatMsg) for (const entry of own) this.answer(chattype, entry);
    else this.lookFor(chattype, own);
  }

  /** The server may have changed the words. What was said before and hasn't come was refused. */
  private answer(chattype: number, { condition }: ChatInfoBean): void {
    const waiting = this.in(chattype, 'sent');
    const heard = waiting.findIndex(({ line }) => line.condition === condition);
    this.drop(waiting.slice(0, Math.max(heard, 0) + 1));
  }

  private lookFor(chattype: number, own: readonly ChatInfoBean[]): void {
    for (const one of this.in(chattype, 'doubtful')) {
      const { line, at } = one;
      const isThere = own.some(
        ({ condition, time }) => condition === line.condition && time > at - TOLERANCE,
      );
      if (isThere) this.drop([one]);
      else one.state = 'lost';
    }
  }

  /** Gives the words that a player has written there and that were lost, one line at a time. */
  takeLost(channel: number, target = 0n): string {
    const lost = this.in(channel, 'lost').filter(({ line }) => line.targetId === target);
    const isWritten = ({ line }: Said) => channel !== Channel.horn && !line.shorcutId && !line.other.length;
    const first = lost.findIndex(isWritten);
    this.drop(first < 0 ? lost : lost.slice(0, first + 1));
    return lost[first]?.line.condition ?? '';
  }

  private in(channel: number, state: Said['state']): Said[] {
    return this.said.filter(one => one.state === state && one.line.chattype === channel);
  }

  private drop(lines: readonly Said[]): void {
    this.said = this.said.filter(one => !lines.includes(one));
  }
}
