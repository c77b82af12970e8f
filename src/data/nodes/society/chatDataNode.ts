import { askServer } from '../../../core/orders';
import { translateNotice } from '../../../core/translateMessages';
import { H5Console } from '../../../framework/h5Console';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { PassedSeconds } from '../../../framework/utils/passedSeconds';
import { GetNumArray } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { chatBeans, decodeBean } from '../../../protocol/beanBytes';
import * as wire from '../../../protocol/chat';
import { ResGuildIdAndNameMsg } from '../../../protocol/guild';
import { PersonalNoticeMsg } from '../../../protocol/notice';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { RoleSimpleBean } from '../../../protocol/roleRecords';
import { endChatCD, setChatCD } from '../../chatCooldown';
import { PromptProtoMgr, q_prompt_def } from '../../config/promptProtoMgr';
import { DataNode } from '../dataNode';
import { GuildHelpData } from '../guild/guildHelpData';
import {
  byTime,
  Channel,
  ChatChannel,
  type ChatEntry,
  ChatSubtype,
  type EmbeddedRecord,
  pushBounded,
} from './chatChannel';
import {
  canBeTranslated,
  guildButtonFields,
  guildButtonsIn,
  isOutdated,
  noticeText,
  wordsOf,
} from './chatWords';
import { OwnLines } from './ownLines';
import { isOwnLine, MAX_PRIVATE_LINES, PrivateChats } from './privateChats';
import { RelationType } from './relationInfo';
import { RoleInfo } from './roleInfo';

/** Where a notice is shown. */
const ShowType = { guild: 3, world: 4, ticker: 7, system: 8, guildLog: 9 } as const;
const QUICK_PHRASE_REST = { setting: 1002127, usualSeconds: 300 } as const;
const RECORDS_OF_A_PAGE = 100;
/** Of horn lines that wait for the banner, and of notices that wait for an answer. */
const MOST_WAITING = 100;
const FRIEND_BUTTON = '3';

/** Where a notice has come from. */
interface Origin {
  promptIndex?: number;
  time?: number;
  cid?: bigint;
  isRecord?: boolean;
}

const nowInSeconds = () => Math.floor(GameUtils.ServerTime / SECOND);

/** The chat: what players say in its channels and to one another, and the notices that stand among their lines. */
export class ChatDataNode extends DataNode {
  static readonly MSG_HORNCHAT = 'MSG_HORNCHAT';
  readonly maxPriMsgLen = MAX_PRIVATE_LINES;

  /** Lines with a higher id were said after the login. */
  worldMaxCID = 0n;
  /** The newest line when the first page of records came. Older pages are counted from it. */
  maxCid = 0n;
  reqEnd = false;
  reqPage = 1;
  crossChannelSwitch = 0;
  /** Notices whose buttons wait for an answer. */
  readonly guildMsgs: ChatEntry[] = [];
  /** The banner and the main page's ticker take their lines from the front of these. */
  readonly hornChatMsgs: ChatEntry[] = [];
  readonly littleChatDates: ChatEntry[] = [];
  quickTimecallback: (() => void) | null = null;
  /** The horn's banner, once there has been something to show. It serves all players. */
  static cast: object | null = null;

  readonly ownLines = new OwnLines();
  private readonly channels = new Map<number, ChatChannel>();
  private privateChats = new PrivateChats(this.getChatData(Channel.private), '');
  /** The channel whose pages are counted. */
  private pagedChannel: number = Channel.world;
  /** A page of records is on its way. */
  private awaitsPage = false;
  /** Whose lines the guild's channel has. */
  private guildId = 0n;
  /** How long the quick phrases have. */
  private readonly rested = new PassedSeconds();

  init(): void {
    this.on(wire.ResChatMsg, wire.ResGetChatRecordsMsg, message => this.onUpdateChatInfo(message));
    this.on(PersonalNoticeMsg, ({ promptIndex, values }) => this.filePrompt(promptIndex, values, {}));
    this.on(wire.ResSystemNoticeMsg, ({ types, content }) => this.ResSystemNoticeHandler(types, content));
    this.onQuietly(wire.ResProhibitMsg, ({ proleId }) => H5Console.log('玩家', proleId, '已被禁言！'));
    this.on(wire.ResCrossChatSwitchStateMsg, ({ crossChatSwitchState }) => {
      this.crossChannelSwitch = crossChatSwitchState;
    });
    this.on(ResMyPlayerInfoMsg, record => this.beginFor(record));
    this.on(ResGuildIdAndNameMsg, ({ guildId }) => {
      if (guildId !== this.guildId) this.beginIn(guildId);
    });
  }

  getChatData(channel: number): ChatChannel {
    let record = this.channels.get(channel);
    if (!record) this.channels.set(channel, (record = new ChatChannel(channel)));
    return record;
  }

  // requests

  sendChatMsg(
    chattype: number,
    condition: string,
    targetId = 0n,
    other: wire.GoodsInfoReq[] = [],
    shorcutId = 0,
    values: string[] = [],
    callback?: (reply: wire.ResChatMsg) => void,
  ): void {
    this.reqChat(new wire.ReqChatMsg({ chattype, targetId, condition, shorcutId, values, other }), callback);
  }

  /** The callback gets the message that brings the player's line back, whoever speaks in between. */
  reqChat(request: wire.ReqChatMsg, callback?: (reply: wire.ResChatMsg) => void): void {
    const isMine = ({ chattype, chatInfos }: wire.ResChatMsg) =>
      chattype === request.chattype && chatInfos.some(isOwnLine);
    this.ownLines.say(request);
    this.ask(request, wire.ResChatMsg, callback, isMine);
  }

  /**
   * Page 1 is the newest. Which lines an older one has is known when that before it has come. Two lists may show two
   * channels: who comes back to his begins with its first page again.
   */
  ReqGetChatRecords(chattype: number, page = 1): void {
    if (chattype !== this.pagedChannel) {
      this.pagedChannel = chattype;
      this.reqEnd = false;
      page = 1;
    }
    if (this.reqEnd || (page > 1 && this.awaitsPage)) return;
    this.awaitsPage = true;
    this.reqPage = Math.max(page, 1);
    const isFirst = this.reqPage === 1;
    const size = BigInt(RECORDS_OF_A_PAGE);
    const toId = isFirst ? 0n : this.maxCid - size * BigInt(page - 1);
    const fromId = isFirst ? 0n : toId > size ? toId - size : 1n;
    const take = (reply: wire.ResGetChatRecordsMsg) => {
      if (chattype === this.pagedChannel) this.countPage(reply, isFirst);
      MsgDispatcher.Instance.sendEvent(GuildHelpData.GUILD_HELP_UPDATE, reply);
    };
    const request = new wire.ReqGetChatRecordsMsg({ chattype, fromId, toId });
    askServer(this, request, wire.ResGetChatRecordsMsg, take, reply => reply.chattype === chattype);
  }

  /** Whether lines of the channel are on their way. */
  awaitsRecords(chattype: number): boolean {
    return this.awaitsPage && chattype === this.pagedChannel;
  }

  private countPage({ chattype, chatInfos }: wire.ResGetChatRecordsMsg, isFirst: boolean): void {
    this.awaitsPage = false;
    this.reqEnd = chatInfos.length < RECORDS_OF_A_PAGE;
    if (!isFirst) return;
    this.maxCid = 0n;
    for (const { cid } of this.getChatData(chattype).chatList.toArray())
      if (cid > this.maxCid) this.maxCid = cid;
  }

  /** The callback runs now and then as the wait for the next quick phrase changes. */
  ReqQuickRemainTime(callback: () => void): void {
    this.quickTimecallback = callback;
    this.ask(new wire.ReqQuickRemainTimeMsg(), wire.ResQuickRemainTimeMsg, ({ remainTime }) =>
      this.restQuickPhrases(Number(remainTime)),
    );
  }

  // private conversations

  get saveKey(): string {
    return this.privateChats.saveKey;
  }

  get chatInfoDic(): Map<string, ChatEntry> {
    return this.privateChats.chatInfoDic;
  }

  /** Lists somebody among the conversations before anything has been said. */
  openPrivateChat(peer: string): void {
    this.privateChats.choose(peer);
  }

  deletePrivateChat(peer: string): void {
    this.privateChats.delete(peer);
    this.privateChats.LocalStorageMsg();
    this.notify();
  }

  /** The line that stands for somebody in the list of conversations: his last, or one without words. */
  getChatInfoBean(peer: string): ChatEntry | undefined {
    const last = this.getChatData(Channel.private).privateList.get(peer)?.last();
    if (last) return last;
    const standIn: ChatEntry = this.chatInfoDic.get(peer) ?? new wire.ChatInfoBean();
    const said = this.newestLineOf(peer);
    const known = services.data.CharactorNode.getPlayerInfo(BigInt(peer));
    if (said) {
      Object.assign(standIn, { cid: said.cid, sender: said.sender, time: said.time });
    } else if (known) {
      const { serverId, attributes } = known.roleInfo;
      standIn.sender[0] ??= new RoleSimpleBean({ roleId: known.playerId, serverId, attributes });
      Object.assign(standIn, { cid: 0n, time: nowInSeconds() });
    } else {
      H5Console.log('聊天框获取聊天信息异常！');
      return undefined;
    }
    standIn[isOwnLine(standIn) ? 'Receiver' : 'Sender'] = new RoleInfo(standIn.sender[0]);
    this.chatInfoDic.set(peer, standIn);
    return standIn;
  }

  /** The other party of a line. */
  getRoleInfo(entry: ChatEntry | undefined): RoleInfo | undefined {
    if (!entry?.sender.length) {
      H5Console.log(entry ? '聊天框获取发送人信息异常！' : '聊天框获取角色信息异常！');
      return undefined;
    }
    entry.Sender ??= new RoleInfo(entry.sender[0]);
    entry.Receiver ??= entry.receiver[0] && new RoleInfo(entry.receiver[0]);
    return (isOwnLine(entry) && entry.Receiver) || entry.Sender;
  }

  // buttons in the guild's notices

  /** The tags of a notice that waits for an answer, but for those that would befriend a friend. */
  getGuildBtnDatas(entry: ChatEntry): string[] {
    if (!this.guildMsgs.includes(entry)) return [];
    return guildButtonsIn(entry.condition).filter(tag => {
      const [kind, , , playerId] = this.formatGuildBtn(tag);
      return kind !== FRIEND_BUTTON || !services.data.SociData.isListed(RelationType.friends, playerId);
    });
  }

  /** Tells whether the notice was still waiting. */
  removeGuildMsg(entry: ChatEntry | null | undefined): boolean {
    const place = entry ? this.guildMsgs.indexOf(entry) : -1;
    if (place >= 0) this.guildMsgs.splice(place, 1);
    return place >= 0;
  }

  readonly formatGuildBtn = guildButtonFields;

  isGuildBtnMsg(text: string): boolean {
    return guildButtonsIn(text).length > 0;
  }

  // the main page's ticker

  /** When too many wait, the oldest public line goes. */
  littleChatHandler(_channel: number, entry: ChatEntry): void {
    const waiting = this.littleChatDates;
    if (waiting.push(entry) <= GlobalConst.maxLittleChatCnt) return;
    const oldest = waiting.findIndex(({ chattype }) => chattype !== Channel.private);
    waiting.splice(Math.max(oldest, 0), 1);
  }

  clearLittleChat(): void {
    this.littleChatDates.length = 0;
    this.clearLittlePrivateChat();
  }

  /** Also takes away the private line that the ticker keeps in view. */
  clearLittlePrivateChat(): void {
    const others = this.littleChatDates.filter(({ chattype }) => chattype !== Channel.private);
    this.littleChatDates.splice(0, Infinity, ...others);
    MsgDispatcher.Instance.sendEvent(Message.LITTLE_CHAT);
  }

  // what comes in

  /** Files a prompt among the lines, as far as it is one of the chat. */
  PersonalNotice({ promptIndex, values }: Pick<PersonalNoticeMsg, 'promptIndex' | 'values'>): void {
    this.filePrompt(promptIndex, values, {});
    this.notify();
  }

  private filePrompt(promptIndex: number, values: readonly string[], origin: Origin): void {
    // One that this client doesn't know is told as it comes, and not for each line that the server has kept.
    const types = q_prompt_def.find(promptIndex) && PromptProtoMgr.Instance.getShowType(promptIndex);
    if (!types) return;
    this.ResSystemNoticeHandler(GetNumArray(types), noticeText(promptIndex, values), {
      ...origin,
      promptIndex,
    });
  }

  private onUpdateChatInfo(message: wire.ResChatMsg | wire.ResGetChatRecordsMsg): void {
    const isRecord = message instanceof wire.ResGetChatRecordsMsg;
    // What the player said comes again with each page of records, and is no reason to let him wait again.
    const own = isRecord ? [] : message.chatInfos.filter(isOwnLine);
    const fresh = own.filter(({ cid }) => cid > this.worldMaxCID);
    if (fresh.some(({ shorcutId }) => shorcutId > 0)) {
      const { setting, usualSeconds } = QUICK_PHRASE_REST;
      this.restQuickPhrases(SECOND * Number(services.globalValue(setting) ?? usualSeconds));
    }
    for (const entry of message.chatInfos) {
      const { promptIndex, time, cid } = entry;
      if (promptIndex > 0) {
        translateNotice(entry);
        this.filePrompt(promptIndex, entry.values, { time, cid, isRecord });
      } else {
        this.ResChatHandler(message.chattype, entry, isRecord);
      }
    }
    this.privateChats.LocalStorageMsg();
    if (fresh.some(({ shorcutId }) => shorcutId <= 0)) setChatCD();
    this.ownLines.hear(message);
  }

  private ResChatHandler(chattype: number, entry: ChatEntry, isRecord = false): void {
    const [sender] = entry.sender;
    entry.chattype = chattype;
    if (sender && services.data.SociData.isListed(RelationType.blackList, sender.roleId)) {
      H5Console.log('黑名单', new RoleInfo(sender).name, '发来消息', entry.condition);
      return;
    }
    const channel = this.getChatData(chattype);
    const words = wordsOf(entry);
    // A line may stand among the records before it is told by itself.
    const isKnown = (isRecord || entry.cid !== 0n) && channel.has(entry.cid);
    if (words === undefined || isKnown) return;
    entry.condition = words;
    entry.isRecord = isRecord;
    if (sender) {
      entry.Sender = new RoleInfo(sender);
      if (!isOwnLine(entry) && canBeTranslated(entry)) entry.tranFlag = 1;
    }
    entry.Receiver = entry.receiver[0] && new RoleInfo(entry.receiver[0]);
    if (chattype === Channel.private) this.filePrivate(channel, entry);
    else this.filePublic(channel, entry);
  }

  private filePrivate({ unReadprivate }: ChatChannel, entry: ChatEntry): void {
    if (!this.privateChats.add(entry) || isOwnLine(entry)) return;
    const peer = entry.Sender!.idStr;
    unReadprivate.set(peer, (unReadprivate.get(peer) ?? 0) + 1);
    this.littleChatHandler(Channel.private, entry);
  }

  private filePublic(channel: ChatChannel, entry: ChatEntry): void {
    const { cid, chattype, subtype, beanBytes } = entry;
    const embedded = channel.subData.has(cid) ? undefined : decodeBean(beanBytes, chatBeans.get(subtype));
    if (embedded) channel.subData.set(cid, embedded as EmbeddedRecord);
    channel.add(entry);
    if (cid <= this.worldMaxCID) return;
    if (!isOwnLine(entry)) channel.markUnread(entry);
    if (chattype === Channel.world && !entry.isRecord) this.littleChatHandler(chattype, entry);
    if (chattype !== Channel.horn) return;
    pushBounded(this.hornChatMsgs, entry, MOST_WAITING);
    if (!ChatDataNode.cast) services.windows.makeHornBanner();
    MsgDispatcher.Instance.sendEvent(ChatDataNode.MSG_HORNCHAT);
  }

  private ResSystemNoticeHandler(types: readonly number[], text: string, origin: Origin = {}): void {
    const isLate = isOutdated(origin, services.data.CharactorInfo?.guild);
    types.forEach((type, i) => {
      if (type === ShowType.world && types.indexOf(type) === i) {
        this.addNotifyToChat(text, Channel.world, origin);
      } else if ((type === ShowType.guild || type === ShowType.guildLog) && !isLate) {
        const subtype = type === ShowType.guild ? ChatSubtype.guildNotice : ChatSubtype.guildLog;
        this.addNotifyToChat(text, Channel.guild, origin, subtype);
      } else if (type === ShowType.system) {
        this.addNotifyToChat(text, Channel.system, origin);
      } else if (type === ShowType.ticker && !origin.isRecord && !this.isGuildBtnMsg(text)) {
        const entry = new wire.ChatInfoBean({ condition: text, time: nowInSeconds() });
        entry.chattype = Channel.system;
        this.littleChatHandler(Channel.world, entry);
      }
    });
  }

  private addNotifyToChat(condition: string, chattype: number, origin: Origin, subtype = 0): void {
    const { cid = 0n, time, isRecord = false, promptIndex } = origin;
    const channel = this.getChatData(chattype);
    if (cid && channel.has(cid)) return;
    const entry = new wire.ChatInfoBean({
      condition,
      cid,
      subtype,
      promptIndex,
      time: time || nowInSeconds(),
    });
    Object.assign(entry, { chattype, isRecord });
    channel.add(entry);
    if (!isRecord && this.isGuildBtnMsg(condition)) {
      this.littleChatHandler(chattype, entry);
      pushBounded(this.guildMsgs, entry, MOST_WAITING);
    }
    if (chattype === Channel.guild) channel.markUnread(entry);
  }

  private newestLineOf(peer: string): ChatEntry | undefined {
    return [Channel.world, Channel.cross, Channel.guild, Channel.private, Channel.city, Channel.system]
      .flatMap(channel => this.getChatData(channel).chatList.toArray())
      .filter(({ Sender }) => Sender?.idStr === peer)
      .sort(byTime)
      .at(-1);
  }

  private restQuickPhrases(ms: number): void {
    this.rested.take();
    GlobalConst.shortCoolTime = ms;
    this.quickTimecallback?.();
    clock.clear(this, this.onShortCdLoop);
    if (ms > 0) clock.loop(SECOND, this, this.onShortCdLoop);
  }

  private onShortCdLoop(): void {
    GlobalConst.shortCoolTime = Math.max(GlobalConst.shortCoolTime - SECOND * this.rested.take(), 0);
    if (!GlobalConst.shortCoolTime) clock.clear(this, this.onShortCdLoop);
    this.quickTimecallback?.();
  }

  /** What was said in another guild stays there. */
  private beginIn(guildId: bigint): void {
    this.guildId = guildId;
    this.channels.delete(Channel.guild);
    for (const waiting of [this.guildMsgs, this.littleChatDates])
      waiting.splice(0, Infinity, ...waiting.filter(({ chattype }) => chattype !== Channel.guild));
  }

  private beginFor({ chatLastId, personId, guild }: ResMyPlayerInfoMsg): void {
    const saveKey = `privateChat_${personId}`;
    const isBack = saveKey === this.saveKey;
    const conversations = this.getChatData(Channel.private);
    const unanswered = isBack ? this.guildMsgs.filter(notice => !isOutdated(notice, guild)) : [];
    this.worldMaxCID = chatLastId;
    this.guildId = guild;
    this.guildMsgs.splice(0, Infinity, ...unanswered);
    this.hornChatMsgs.length = 0;
    this.channels.clear();
    // The device knows neither whom the player was about to write to, nor what he hasn't read.
    if (isBack) this.channels.set(Channel.private, conversations);
    for (const notice of unanswered) this.getChatData(notice.chattype ?? Channel.guild).add(notice);
    this.clearLittleChat();
    this.crossChannelSwitch = 0;
    if (isBack) this.ownLines.doubt();
    else this.ownLines.forget();
    this.restQuickPhrases(0);
    if (isBack) return;
    endChatCD();
    this.privateChats = new PrivateChats(this.getChatData(Channel.private), saveKey);
    this.privateChats.initLocalStorageMsg();
  }
}
