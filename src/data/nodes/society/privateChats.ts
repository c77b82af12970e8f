import { H5Console } from '../../../framework/h5Console';
import { Queue } from '../../../framework/queue';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { byTime, Channel, type ChatChannel, type ChatEntry } from './chatChannel';
import { readHistory, writeHistory } from './privateHistory';

export const MAX_PRIVATE_LINES = 50;
/** With one more, the conversation that has been silent longest goes. */
export const MAX_PEERS = 30;

export const isOwnLine = (line: Pick<ChatEntry, 'sender'>): boolean =>
  line.sender.length > 0 && line.sender[0].roleId === services.data.CharactorInfo?.personId;

const lastHeard = (queue: Queue<ChatEntry>): number => queue.last()?.time ?? 0;

const isBefore = (a: ChatEntry, b: ChatEntry): boolean =>
  a.time < b.time || (a.time === b.time && a.cid < b.cid);

/** The private conversations of one player. The device keeps just what their queues hold. */
export class PrivateChats {
  /** The line that was made up to stand for somebody who hasn't written yet. */
  readonly chatInfoDic = new Map<string, ChatEntry>();
  /** Up to which line each conversation was deleted: records may tell of it again. */
  private readonly deleted = new Map<string, bigint>();
  private hasChanged = false;
  /** Where the player may be writing. */
  private chosen = '';

  constructor(
    private readonly channel: ChatChannel,
    readonly saveKey: string,
  ) {}

  choose(peer: string): void {
    this.chosen = peer;
    this.open(peer);
  }

  /** The conversation with somebody, which begins if there is none. */
  private open(peer: string): Queue<ChatEntry> {
    const { privateList } = this.channel;
    let queue = privateList.get(peer);
    if (!queue) {
      if (privateList.size >= MAX_PEERS) this.drop(this.longestSilent()[0]);
      privateList.set(peer, (queue = new Queue(MAX_PRIVATE_LINES)));
    }
    return queue;
  }

  /** Tells whether the line was new. One from before all that a full conversation keeps is none. */
  add(line: ChatEntry): boolean {
    const peer = (isOwnLine(line) ? line.Receiver : line.Sender)?.idStr;
    if (!peer) {
      H5Console.log('无法获取私聊对方roleId');
      return false;
    }
    if (line.cid <= (this.deleted.get(peer) ?? -1n)) return false;
    // Records tell of conversations that have made room for others since.
    const { privateList } = this.channel;
    const isGone = !privateList.has(peer) && privateList.size >= MAX_PEERS;
    if (isGone && line.time < lastHeard(this.longestSilent()[1])) return false;
    const queue = this.open(peer);
    const lines = queue.toArray();
    const isTooOld = lines.length >= MAX_PRIVATE_LINES && isBefore(line, lines[0]);
    if (isTooOld || lines.some(({ cid }) => cid === line.cid)) return false;
    line.chattype = Channel.private;
    this.sortPrivateList(queue, [...lines, line]);
    this.hasChanged = true;
    return true;
  }

  delete(peer: string): void {
    const last = this.channel.privateList.get(peer)?.last();
    if (last) this.deleted.set(peer, last.cid);
    this.drop(peer);
  }

  private drop(peer: string): void {
    if (this.channel.privateList.delete(peer)) this.hasChanged = true;
    this.channel.unReadprivate.delete(peer);
    this.chatInfoDic.delete(peer);
  }

  initLocalStorageMsg(): void {
    if (GlobalConst.saveChatData) for (const line of readHistory(this.saveKey)) this.add(line);
    this.hasChanged = false;
  }

  /** Writes down what has changed. */
  LocalStorageMsg(): void {
    if (!this.hasChanged || !GlobalConst.saveChatData) return;
    this.hasChanged = false;
    const lines = [...this.channel.privateList.values()].flatMap(queue => queue.toArray());
    writeHistory(this.saveKey, lines.sort(byTime));
  }

  /** Lines of the same second stay in the order of their arrival. */
  private sortPrivateList(queue: Queue<ChatEntry>, lines: ChatEntry[]): void {
    queue.clear();
    for (const line of lines.sort(byTime)) queue.enqueue(line);
  }

  private longestSilent(): [peer: string, lines: Queue<ChatEntry>] {
    const others = [...this.channel.privateList].filter(([peer]) => peer !== this.chosen);
    return others.sort(([, a], [, b]) => lastHeard(a) - lastHeard(b))[0];
  }
}
