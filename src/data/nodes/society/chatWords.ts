import { filterName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { cfg } from '../../../framework/cfg';
import { fullVerPath } from '../../../framework/utils/fileAddress';
import { rich, split } from '../../../framework/utils/text';
import type { ChatInfoBean } from '../../../protocol/chat';
import { q_chatquick_text } from '../../config/chatTables';
import { q_item } from '../../config/itemTables';
import { PromptProtoMgr, q_prompt_def } from '../../config/promptProtoMgr';
import { removeEmoji2Space } from '../../text/chatLinks';

// The words of lines that come as numbers: quick phrases and prompts.

const prompts = PromptProtoMgr.Instance;
/** Its values name items, which are shown as pictures. */
const ITEMS_PROMPT = 241007;
/** A name among its fields may have brackets, but no closing tag: values are plain. */
const GUILD_BUTTON = /\[url=guildBtn,(.*?)\]\[\/url\]/gi;

/** What a player's line says; nothing when it names a phrase or a prompt that there isn't. */
export function wordsOf({ shorcutId, condition, values }: ChatInfoBean): string | undefined {
  if (shorcutId === 0) return condition;
  if (shorcutId > 0) return q_chatquick_text.find(shorcutId)?.q_text || undefined;
  const filling = values.length ? values : split(condition, ',');
  if (!filling.length) return '';
  // The sender chooses the number, and shall not make everybody's client complain about it.
  return q_prompt_def.find(-shorcutId) && prompts.wrapText(-shorcutId, ...filling);
}

export function noticeText(promptIndex: number, values: readonly string[]): string {
  const names = [...values];
  filterName(names);
  return prompts.wrapText(promptIndex, ...(promptIndex === ITEMS_PROMPT ? names.map(itemPicture) : names));
}

function itemPicture(value: string) {
  const icon = Number(value) > 0 && q_item.find(Number(value))?.q_icon_id;
  return icon ? rich(`[img=40,40,0,bottom]${fullVerPath(ResPath.getGoodsIcon(icon))}[/img]`) : value;
}

export const canBeTranslated = ({ shorcutId, other, condition }: ChatInfoBean): boolean =>
  !!Number(cfg.translate) && shorcutId === 0 && !other.length && removeEmoji2Space(condition) !== '';

/** The tags by which a notice offers buttons. */
export const guildButtonsIn = (text: string): string[] => text.match(GUILD_BUTTON) ?? [];

/** They are drawn apart, and a name in them could end the tag early. */
export const withoutGuildButtons = (text: string): string => text.replace(GUILD_BUTTON, '');

export const guildButtonFields = (tag: string): string[] => tag.replace(GUILD_BUTTON, '$1').split(',');

/** Answers to an application, which mean nothing to somebody who has a guild by now. */
const PROMPTS_FOR_THE_GUILDLESS = [27017, 27062];

export const isOutdated = (
  { promptIndex = 0 }: { promptIndex?: number },
  guild: bigint | undefined,
): boolean => PROMPTS_FOR_THE_GUILDLESS.includes(promptIndex) && !!guild;
