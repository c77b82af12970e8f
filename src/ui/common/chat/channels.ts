import { GlobalProto, q_globalcfg } from '../../../data/config/globalProto';
import { byTime, Channel, type ChatEntry, ChatSubtype } from '../../../data/nodes/society/chatChannel';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { split, toNumber } from '../../../framework/utils/text';

// Which channels the panel offers, what it shows of each, and who may write there.

export interface ChannelTab {
  title: string;
  icon: string;
  channel: number;
}

export type DisplayKind = 'World' | 'System' | 'Union' | 'Private';

const PRIVATE_CHAT_VIP = 1002103;

export function displayKind(channel: number): DisplayKind {
  if (channel === Channel.world || channel === Channel.all) return 'World';
  if (channel === Channel.system) return 'System';
  return channel === Channel.private ? 'Private' : 'Union';
}

/** The tabs that the player has now, and the channel with which the panel begins. */
export function channelTable(): { tabs: ChannelTab[]; first: number } {
  const { ChatNode, CharactorInfo } = services.data;
  const [entries, first] = split(lang('102089'), '|');
  const tabs = split(entries, ';')
    .map(entry => split(entry, ','))
    .map(([title, icon, channel]) => ({ title, icon, channel: toNumber(channel) }))
    .filter(({ channel }) => channel !== Channel.cross || ChatNode.crossChannelSwitch)
    .filter(({ channel }) => channel !== Channel.guild || CharactorInfo.guildName);
  return { tabs, first: toNumber(first) };
}

export function hasUnread(channel: number): boolean {
  const { unRead, unReadprivate } = services.data.ChatNode.getChatData(channel);
  return channel === Channel.private
    ? [...unReadprivate.values()].some(count => count > 0)
    : unRead.length > 0;
}

/** The level from which a tab opens. */
export const levelToRead = (channel: number): number =>
  channel === Channel.cross || channel === Channel.city ? GlobalProto.Instance.chatLvlLimit(channel) : 0;

/** The lines of a public tab with those of the horn, the oldest first. They count as read from now on. */
export function readLines(channel: number, tabs: readonly ChannelTab[]): ChatEntry[] {
  const apart: readonly number[] = [Channel.private, Channel.all, Channel.guild];
  const shown =
    channel === Channel.all ? tabs.map(tab => tab.channel).filter(one => !apart.includes(one)) : [channel];
  const records = [...shown, Channel.horn].map(one => services.data.ChatNode.getChatData(one));
  for (const { unRead } of records) unRead.length = 0;
  const sources = new Map<string, string>();
  return records
    .flatMap(({ chatList }) => chatList.toArray())
    .sort(byTime)
    .filter(({ sender, time, condition, chattype, isRecord }) => {
      if (sender.length) return true;
      // The server may put a notice into several channels. What one of them tells twice has happened twice.
      const notice = `${time} ${condition}`;
      const source = `${chattype} ${isRecord}`;
      if (!sources.has(notice)) sources.set(notice, source);
      return sources.get(notice) === source;
    });
}

/** The requests for help in a channel of which the guild hasn't told yet. */
export function unknownHelpIds(channel: number): bigint[] {
  if (displayKind(channel) !== 'Union') return [];
  const { chatList, subData } = services.data.ChatNode.getChatData(channel);
  return chatList.toArray().flatMap(({ subtype, cid }) => {
    const help = subtype === ChatSubtype.guildHelp ? subData.get(cid) : undefined;
    return help && 'helpId' in help && !help.reqHelp ? [help.helpId] : [];
  });
}

/** The VIP level that opens private lines before the player's own does. Not every server has one. */
const PrivateChatVIPLimit = () =>
  q_globalcfg.find(PRIVATE_CHAT_VIP) ? GlobalProto.Instance.getValueByNumber(PRIVATE_CHAT_VIP) : Infinity;

export function mayWrite(channel: number): boolean {
  const { level, vipLv } = services.data.CharactorInfo;
  if (level >= GlobalProto.Instance.chatLvlLimit(channel)) return true;
  return channel === Channel.private && vipLv >= PrivateChatVIPLimit();
}

/** What stands in the input while the player may not write. */
export function chatLvlLimitDesp(channel: number): string {
  const level = GlobalProto.Instance.chatLvlLimit(channel);
  const vip = PrivateChatVIPLimit();
  if (channel === Channel.private && vip < Infinity) return lang('102137', level, vip);
  const isGated = channel !== Channel.horn && channel !== Channel.system;
  return isGated ? lang('102135', level) : '';
}

/** Where a line goes. Of those written among all channels, answers to the guild's notices go to the guild. */
export function channelToSend(shown: number, shortcut: number): number {
  if (shown !== Channel.all) return shown;
  return shortcut < 0 ? Channel.guild : Channel.world;
}
