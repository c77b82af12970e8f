import type { ChatInfoBean } from '../../../protocol/chat';
import { ReqChatMsg } from '../../../protocol/chat';
import type { PersonalNoticeMsg } from '../../../protocol/notice';
import { AwaitedNode } from '../awaitedNode';

/** Lines of a channel that the player hasn't read; of private ones how many, by who wrote them. */
export interface ChatChannel {
  readonly unRead: readonly unknown[];
  readonly unReadprivate?: ReadonlyMap<string, number>;
}

/** The chat. */
export class ChatDataNode extends AwaitedNode {
  /** The lines that the main page shows one after another. */
  readonly littleChatDates: ChatInfoBean[] = [];
  readonly crossChannelSwitch: boolean = false;
  /** Files a prompt of the client's own among the lines of the chat. */
  PersonalNotice(_notice: PersonalNoticeMsg): void {}
  getChatData(_channel: number): ChatChannel | undefined {
    return undefined;
  }
  sendChatMsg(chattype: number, condition: string): void {
    this.send(new ReqChatMsg({ chattype, condition }));
  }
}
