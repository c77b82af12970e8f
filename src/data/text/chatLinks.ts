import { GameConfig } from '../../core/gameConfig';
import { ofPlayer } from '../../framework/ofPlayer';
import { services } from '../../framework/services';
import { UIMsgType } from '../../framework/uiMsgType';
import { GlobalConst } from '../../framework/utils/globalConst';
import { lang, langList } from '../../framework/utils/lang';
import { removeLinksAndColors } from '../../framework/utils/markup';
import { rich, warpWords } from '../../framework/utils/text';
import type { ChatInfoBean, GoodsInfoRes } from '../../protocol/chat';
import { emojiIcon } from '../config/chatTables';
import { q_god } from '../config/godTables';
import { q_item } from '../config/itemTables';
import { getQualityColor } from './godStars';

/** What chat links show, by their targets. */
export const chatItemList = ofPlayer(new Map<string, GoodsInfoRes>());

/** Stands for an emoji where a text can't show pictures. */
export const replaceChar = '☺';

const ITEM = 0;
const GOD = 1;
const CLOSE_CHAT = { type: 0, data: false };

const knownEmojis = (text: string, by: string) =>
  text.replace(GlobalConst.emojiReg, code => (emojiIcon(code) === undefined ? code : by));

/** A text without links and colours, for fields that show no markup. */
export function removeUBB(text: string | null | undefined): string {
  return knownEmojis(removeLinksAndColors(text), replaceChar);
}

/** What is left to translate of a chat text: nothing when it holds only emojis and spaces. */
export function removeEmoji2Space(text: string): string {
  return text.replace(GlobalConst.emojiReg, '').replace(/\s/g, '');
}

/**
 * Whether a chat text holds links. Items and heroes that its sender shows become links in the text, and so do
 * plain references to items.
 */
export function CheckURLFormat(chat: Pick<ChatInfoBean, 'condition' | 'other' | 'sender'>): boolean {
  if (!chat.condition) return false;
  const [sender] = chat.sender ?? [];
  if (sender && chat.other?.length) {
    const links = chat.other
      .map(shown => linkTo(shown, String(sender.roleId)))
      .filter(link => link !== undefined);
    for (const { name, link, target, shown } of links) {
      // a text is prepared anew whenever it is shown
      if (!chat.condition.includes(link)) chat.condition = withLink(chat.condition, name, link);
      chatItemList.set(target, shown);
    }
    return links.length > 0;
  }
  let named = false;
  chat.condition = chat.condition.replace(/\[url=(ChatItem_(\d+))\]\[\/url\]/g, (reference, target, id) => {
    const item = q_item.find(id);
    if (!item) return reference;
    named = true;
    return colored(GlobalConst.EquiptColor[item.q_quality], target, item.q_name);
  });
  return named || hasLink(chat.condition);
}

/** Opens what a chat link points to. */
export function chat_link_Click(link: string): void {
  if (services.engineState() === GameConfig.StateBattleTemp) {
    services.floatTip(lang('1301'));
  } else if (link.includes('Itemshow')) {
    services.openLink(link, chatItemList);
  } else {
    services.openLink(link);
    if (/panel_/i.test(link)) services.sendUIMsg(UIMsgType.notifyPage, CLOSE_CHAT);
  }
}

function linkTo(shown: GoodsInfoRes, sender: string) {
  if (shown.queryType === ITEM) {
    const item = q_item.get(shown.ItemInfo.itemModelId);
    if (!item) return undefined;
    const target = `Itemshow_${sender}_${shown.ItemInfo.itemId}_${shown.index}`;
    const link = colored(GlobalConst.EquiptColor[item.q_quality], target, item.q_name);
    return { name: item.q_name, link, target, shown };
  }
  const god = shown.queryType === GOD ? q_god.get(shown.godInfo.modelId) : undefined;
  if (!god) return undefined;
  const target = `Itemshow_${sender}_${shown.godInfo.godId}_${shown.index}`;
  const link = colored(getQualityColor(shown.godInfo.starCnt), target, god.q_name);
  return { name: god.q_name, link: warpWords(langList('106903')[0] ?? '{0}', rich(link)), target, shown };
}

/** Puts a link in the place of a name, the first one that isn't part of a link already. */
function withLink(text: string, name: string, link: string): string {
  const parts = text.replace(/\f/g, '').split(/(\[url=.*?\[\/url\])/);
  const place = parts.findIndex((part, i) => i % 2 === 0 && part.includes(name));
  return parts.map((part, i) => (i === place ? part.replace(name, () => link) : part)).join('');
}

const colored = (color: string, target: string, name: string) =>
  `[color=${color}][url=${target}]${name}[/url][/color]`;

function hasLink(text: string): boolean {
  const linked = text.includes('[url=') && text.includes('[/url]') && !text.includes('[url=guildBtn,');
  return linked || /\[img=[^\],]*(?:,[^\],]*){4}\]/i.test(text);
}
