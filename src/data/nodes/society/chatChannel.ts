import { Queue } from '../../../framework/queue';
import type { ChatInfoBean } from '../../../protocol/chat';
import type { GuildHelpBean, GuildRedPacketBean } from '../../../protocol/guildHelp';
import { GlobalProto } from '../../config/globalProto';
import type { RoleInfo } from './roleInfo';

/** `all` is only a view of the panel. */
export const Channel = {
  world: 0,
  cross: 1,
  guild: 2,
  private: 3,
  city: 4,
  horn: 5,
  system: 99,
  all: 100,
} as const;

export const ChatSubtype = { plain: 0, redPacket: 2, guildNotice: 3, guildLog: 4, guildHelp: 5 } as const;

/** A line of the chat, with the views of those who wrote and got it. */
export type ChatEntry = ChatInfoBean & { Sender?: RoleInfo; Receiver?: RoleInfo };

/** `reqHelp` is set once the guild was asked how the request stands: it may know nothing of an old one. */
export type HelpLine = GuildHelpBean & { reqHelp?: boolean };
export type EmbeddedRecord = GuildRedPacketBean | HelpLine;

/** Global values with the number of lines that a channel keeps. */
const capacities: Readonly<Record<number, number>> = {
  [Channel.world]: 1002115,
  [Channel.cross]: 1002111,
  [Channel.city]: 1002112,
};
/** A client may run for weeks, so the other channels have an end, too. */
const MOST_LINES = 500;
const MOST_UNREAD = 5000;

export const byTime = (a: ChatEntry, b: ChatEntry): number => a.time - b.time;

/** Adds to a list that keeps only its newest elements. */
export function pushBounded<T>(list: T[], element: T, most: number): void {
  if (list.push(element) > most) list.shift();
}

/** What was said in one channel. */
export class ChatChannel {
  /** The times of the lines that the player hasn't seen. */
  readonly unRead: number[] = [];
  readonly chatList: Queue<ChatEntry>;
  /** Private lines, and how many of them are unread, by the id of the other player. */
  readonly privateList = new Map<string, Queue<ChatEntry>>();
  readonly unReadprivate = new Map<string, number>();
  /** The red packet or the request for help that a line carries, by the line's id. */
  readonly subData = new Map<bigint, EmbeddedRecord>();

  private readonly capacity: number;
  /** Older lines have come after newer ones. */
  private isMixed = false;

  constructor(channel: number) {
    const setting = channel in capacities ? GlobalProto.Instance.getValueByNumber(capacities[channel]) : 0;
    this.capacity = setting > 0 ? setting : MOST_LINES;
    this.chatList = new Queue(this.capacity);
  }

  has(cid: bigint): boolean {
    return this.chatList.toArray().some(line => line.cid === cid);
  }

  /** A full channel loses its oldest line: a page of old records must not push the newest lines out. */
  add(entry: ChatEntry): void {
    const { chatList } = this;
    this.isMixed ||= entry.time < (chatList.last()?.time ?? 0);
    if (chatList.size() < this.capacity || !this.isMixed) {
      this.append(entry);
      return;
    }
    const lines = [...chatList.toArray(), entry].sort(byTime);
    chatList.clear();
    for (const line of lines) this.append(line);
    this.isMixed = false;
  }

  markUnread(entry: ChatEntry): void {
    pushBounded(this.unRead, entry.time, MOST_UNREAD);
  }

  private append(entry: ChatEntry): void {
    if (this.chatList.size() >= this.capacity) this.subData.delete(this.chatList.first()!.cid);
    this.chatList.enqueue(entry);
  }
}
