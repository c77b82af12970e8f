/*
 * Draws a chat line into a row that may have shown another line before. `renderChatListItem` sets
 * the texts and handlers, turns the words into markup, lets `place` measure and arrange the parts,
 * and adds a card last. Translations are kept by entry and not by row, so a redraw finds them
 * wherever the line then stands. Taps on links and on the translate button come back to the entry
 * that was drawn.
 */
import { I18nMgr } from '../../../core/i18nMgr';
import { CutName } from '../../../core/playerName';
import type { ChatChannel, ChatEntry } from '../../../data/nodes/society/chatChannel';
import { ChatSubtype } from '../../../data/nodes/society/chatChannel';
import { withoutGuildButtons } from '../../../data/nodes/society/chatWords';
import { isOwnLine } from '../../../data/nodes/society/privateChats';
import { CheckURLFormat, chat_link_Click, chatItemList } from '../../../data/text/chatLinks';
import { getFaceHtmlText } from '../../../data/text/icons';
import { cfg } from '../../../framework/cfg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { ownDayBegin } from '../../../framework/utils/calendar';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { typedText, UBB2HTML } from '../../../framework/utils/markup';
import { getHeight } from '../../../framework/utils/measure';
import { Date2String, formatTimes } from '../../../framework/utils/times';
import type { Component } from '../../../platform/kit/component';
import { List } from '../../../platform/kit/list';
import type { View } from '../../../platform/kit/package';
import { onTap } from '../../framework/buttonEffects';
import { openDialog } from '../../framework/openDialog';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import type { PageMain } from '../../packages/PageMain';
import { drawRoleHead } from '../players/roleHead';
import { guildCardOf, onGuildLogClick } from './guildEntries';

// The rows of a chat: the panel's, and those of any page that shows a channel.

export type ChatRow = View<(typeof PageMain)['components']['chatItem']>;

/** The origin with which the chat opens a player's card. */
export const FROM_CHAT = 3;

const TROPHY = { queryType: 2, link: 'Trophy', color: '#ffd97a' } as const;
/**
 * The list of linked things is emptied when it has grown beyond this.
 */
const MOST_LINKS = 200;
/** Room for the head on one side of a bubble, and for the button that translates on the other. */
const Room = { head: 116, button: 66, name: 36, padding: 16, notice: 4 } as const;
/**
 * A player's row is at least this high, however short his words are.
 */
const LOWEST_ROW = 112;

/** Translations that have come, and whether they are shown. */
const translations = new WeakMap<ChatEntry, { text: string; isShown: boolean }>();

/** Fills a row, which takes the width of its list and the height of its words. */
export function renderChatListItem(
  channel: ChatChannel,
  lines: readonly ChatEntry[],
  index: number,
  row: ChatRow,
  width = row.width,
): void {
  const entry = lines[index];
  const { Sender: sender } = entry;
  // A line without a sender is a notice; the player's own lines stand on the right.
  const mode = !sender ? 'system' : isOwnLine(entry) ? 'right' : 'left';
  row.m_chatMode.selectedPage = mode;
  row.m_name.text = sender ? CutName(sender.name) : lang('chatNotice');
  row.m_time.text = timeOf(entry);
  row.m_tranBtn.visible = entry.tranFlag === 1;
  if (sender) {
    drawRoleHead(row.m_head, sender);
    for (const part of [row.m_head, row.m_name]) {
      part.touchable = true;
      onTap(part, () => CheckPlayer(sender.id, FROM_CHAT, { serverId: sender.serverId }));
    }
  } else {
    // The row may have shown a player before, whose card a tap on the name would still open.
    row.m_name.off('click');
  }
  onTap(row.m_tranBtn, () => translate(entry, row));
  // Handlers of the line shown before must go first, or one tap would follow the links of both.
  row.m_content.off('link');
  row.m_content.on('link', link => follow(link, entry));
  row.m_content.off('click');
  if (entry.subtype === ChatSubtype.guildLog) onTap(row.m_content, () => onGuildLogClick(entry));
  // Has to come before `placeCard`, which reads the position of the bubble and the height of the
  // row and then changes that height.
  place(row, mode, UBB2HTML(markupOf(entry)), width);
  placeCard(row, mode, guildCardOf(row, entry, channel));
}

/** Of what a player has written, only colours, emojis and the things that the server vouches for become markup. */
function markupOf(entry: ChatEntry): string {
  const { sender, other } = entry;
  const translation = translations.get(entry);
  const words = translation?.isShown ? translation.text : entry.condition;
  // Words of a player pass through `typedText`, those of a notice only lose their guild buttons. A
  // shown translation is treated like the words it replaces.
  const shown = { sender, other, condition: sender.length ? typedText(words) : withoutGuildButtons(words) };
  if (chatItemList.size > MOST_LINKS) chatItemList.clear();
  // Works on the copy made above, so the words of the entry stay as they came and can be processed
  // again.
  CheckURLFormat(shown);
  const text = getFaceHtmlText(shown.condition.replaceAll('\f', ''));
  // With a trophy the whole line becomes one link, which `follow` recognises by its name.
  return trophyOf(entry) ? `[color=${TROPHY.color}][url=${TROPHY.link}]${text}[/url][/color]` : text;
}

const trophyOf = ({ other }: ChatEntry) => other.find(({ queryType }) => queryType === TROPHY.queryType);

function follow(link: string, entry: ChatEntry): void {
  const trophy = link === TROPHY.link && trophyOf(entry);
  if (trophy) {
    openDialog(
      DialogWindowType.EgoCup,
      { roleId: entry.sender[0].roleId, cupId: trophy.cupId },
      { isModal: true },
    );
    return;
  }
  // What the line shows may have been forgotten since it was drawn.
  markupOf(entry);
  // `markupOf` was called just before for its effect on the linked things; its text isn't needed.
  chat_link_Click(link);
}

/**
 * The list is taken from the row at the tap, since the row may have moved on when the answer
 * comes.
 */
function translate(entry: ChatEntry, { parent: list }: ChatRow): void {
  const show = (text: string, isShown: boolean) => {
    translations.set(entry, { text, isShown });
    // The list may be gone by the time of the answer. The translation is stored all the same.
    if (list instanceof List && !list.disposed) list.redraw();
  };
  const known = translations.get(entry);
  if (known) {
    // A further tap only switches between the two texts, without a new request.
    show(known.text, !known.isShown);
    return;
  }
  I18nMgr.Instance.reqTranslate(
    entry.condition,
    cfg.oslang || cfg.language || '',
    null,
    ({ text }) => {
      // Equal words aren't stored, so the next tap asks again.
      if (text === entry.condition) services.floatTip(lang('chatSameWords'));
      else show(String(text), true);
    },
    () => services.floatTip(lang('chatNoTranslation')),
  );
}

/** Lines of another day say so. */
function timeOf(entry: ChatEntry): string {
  // The entry counts in seconds, the functions for days and times in milliseconds.
  const time = entry.time * 1000;
  return ownDayBegin(time) === ownDayBegin(GameUtils.ServerTime) ? formatTimes(time) : Date2String(time, '-');
}

/** A player's card stands in place of his words, the buttons of a notice below them. */
function placeCard(row: ChatRow, mode: 'left' | 'right' | 'system', card: Component | undefined): void {
  const { m_bubble: bubble, m_content: content } = row;
  bubble.visible = content.visible = !card || mode === 'system';
  if (!card) return;
  // `place` has ended the row at the bubble, so the card begins 8 below it.
  if (mode === 'system') card.setPosition(bubble.x, row.height + Room.padding / 2);
  else card.setPosition(mode === 'right' ? row.width - Room.head - card.width : Room.head, bubble.y);
  // The row ends where its card does, also when the hidden bubble was higher.
  row.height = card.y + card.height;
}

function place(row: ChatRow, mode: 'left' | 'right' | 'system', html: string, width: number): void {
  const { m_head: head, m_name: name, m_time: time, m_bubble: bubble, m_content: content } = row;
  const { padding } = Room;
  const margin = mode === 'system' ? Room.notice : Room.head;
  // In a row 600 wide a player's bubble gets at most 600 - 116 - 66 = 418, and a notice 600 - 4 -
  // 4 = 592.
  const widest = width - margin - (mode === 'system' ? Room.notice : Room.button);
  // This call is also what brings the words into the field, so it must stay ahead of the line that
  // reads `textWidth`.
  const textHeight = getHeight(content, html, widest - 2 * padding);
  // A player's bubble shrinks to its words while a notice keeps the full width. The height adds
  // 24, of which 12 stand above the words and 12 below.
  bubble.setSize(mode === 'system' ? widest : content.textWidth + 2 * padding, textHeight + 1.5 * padding);
  /** Own lines stand as in a mirror. */
  const at = (x: number, partWidth: number) => (mode === 'right' ? width - x - partWidth : x);
  // In a row 600 wide, a head 100 wide stands at 8 on the left, or at 600 - 8 - 100 = 492 when
  // mirrored.
  head.x = at(8, head.width * head.scaleX);
  bubble.setPosition(at(margin, bubble.width), Room.name);
  content.setPosition(bubble.x + padding, bubble.y + 0.75 * padding);
  // The name first gets all the room that the time leaves, so that it isn't measured in the narrow
  // width of an earlier line. Then it shrinks to its text.
  name.width = widest - time.width;
  name.width = Math.min(name.width, name.textWidth + padding);
  name.x = at(margin + 4, name.width);
  // Needs the final width of the name, which it follows.
  time.x = at(margin + 4 + name.width, time.width);
  name.align = time.align = mode === 'right' ? 'right' : 'left';
  row.m_tranBtn.setPosition(bubble.x + bubble.width + 8, bubble.y + 4);
  // Words 20 high end at 36 + 20 + 24 = 80, so a player's row is raised to 112, while a notice
  // stays at the end of its bubble.
  row.setSize(width, Math.max(bubble.y + bubble.height, mode === 'system' ? 0 : LOWEST_ROW));
}
