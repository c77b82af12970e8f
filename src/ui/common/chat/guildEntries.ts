/*
 * Draws the card under a line of guild chat and handles what the player does with it. guildCardOf
 * picks the card by the line's subtype, creates it once per row and line, and redraws it on later
 * calls; the WeakMap remembers which card belongs to which row. The state of requests and packets
 * is read from the data nodes again at each draw and tap, since other members change it meanwhile.
 * Answers to notices go to the server first, and the notice is removed when the reply arrives.
 */
import { hasTold } from '../../../core/orders';
import { CutName } from '../../../core/playerName';
import { playButtonSound } from '../../../core/soundType';
import {
  GuildPkgManager,
  type PacketModel,
  q_red_envelopes,
} from '../../../data/config/guild/guildPkgManager';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { HelpPrompt } from '../../../data/nodes/guild/guildHelpData';
import { PacketPrompt } from '../../../data/nodes/guild/guildPackets';
import {
  Channel,
  type ChatChannel,
  type ChatEntry,
  ChatSubtype,
} from '../../../data/nodes/society/chatChannel';
import { RelationType } from '../../../data/nodes/society/relationInfo';
import type { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { toLong } from '../../../framework/long';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { toNumber } from '../../../framework/utils/text';
import { secondToTimeStr } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import type { Component } from '../../../platform/kit/component';
import { List } from '../../../platform/kit/list';
import type { View } from '../../../platform/kit/package';
import { type GuildHelpBean, ResGuildHelpPersonalInfoMsg } from '../../../protocol/guildHelp';
import { SimpleItem } from '../../../protocol/itemRecords';
import { onTap } from '../../framework/buttonEffects';
import { ItemClick } from '../../framework/icons/clicks';
import { itemUI } from '../../framework/icons/itemIcon';
import { type Offer, onOffer } from '../../framework/offers';
import { isKeptByFight, link_Click } from '../../framework/utils/links';
import { CommonCom } from '../../packages/CommonCom';
import { openGuildHelpOtherDlg } from './helpParams';

// What lines of the guild's chat do beyond their words: requests for pieces, red packets, notices with answers.

type Card<Name extends keyof (typeof CommonCom)['components']> = View<(typeof CommonCom)['components'][Name]>;

const BEFRIENDS = '3';
const ANSWERS = ['0', '1', '2'];
/**
 * Takes the last of exactly five fields: `[img=a,b,c,d,e]` gives `e`, while a tag with four or six
 * fields doesn't match.
 */
const LOG_LINK = /\[img=(?:[^,\]]*,){4}([^,\]]*)\]/i;

/** The card that a row shows at present, for which line. */
const cards = new WeakMap<Component, { entry: ChatEntry; card: Component }>();

/** Gives a row the card of its line, if it has one, in place of an earlier one. */
export function guildCardOf(
  row: Component,
  entry: ChatEntry,
  { subData }: ChatChannel,
): Component | undefined {
  // Rows may be given another line. The old card is then disposed, which also ends the countdown
  // of a help card at its next tick.
  const known = cards.get(row);
  if (known && known.entry !== entry) {
    known.card.dispose();
    cards.delete(row);
  }
  // Creates a card only if the row has none, so redrawing the same line keeps its card. The cast
  // holds because a card stays only with the entry it was made for.
  const cardFor = <C extends Component>(make: () => C): C => {
    if (!cards.has(row)) cards.set(row, { entry, card: row.add(make()) });
    return cards.get(row)!.card as C;
  };
  const help = entry.subtype === ChatSubtype.guildHelp ? subData.get(entry.cid) : undefined;
  if (help && 'helpId' in help)
    drawHelp(
      cardFor(() => createView(CommonCom, 'GuildHelpItem')),
      help,
      entry.Sender,
    );
  else if (entry.subtype === ChatSubtype.redPacket)
    drawPacket(
      cardFor(() => createView(CommonCom, 'ChatPacket')),
      entry,
    );
  else if (entry.subtype === ChatSubtype.guildNotice)
    drawAnswers(
      cardFor(() => createView(CommonCom, 'ChatAnswers')),
      entry,
      row,
    );
  // drawAnswers hides its card when no buttons are left; the caller then gets undefined, as for a
  // line without a card.
  const card = cards.get(row)?.card;
  return card?.visible ? card : undefined;
}

export function onGuildLogClick({ condition }: ChatEntry): void {
  const link = LOG_LINK.exec(condition)?.[1];
  if (link && !isKeptByFight()) link_Click(link);
}

// requests for pieces

const greyed = (key: string) => `[color=#7D7D7D]${lang(key)}[/color]`;

/** Why nothing can be given any more: the prompt and the text that say so. */
function endOf({
  helpId,
  nowNum,
  itemNum,
  closeTime,
}: GuildHelpBean): { prompt: number; text: string } | undefined {
  // The order decides what is told: a request with 5 of 5 pieces counts as complete even if it is
  // closed or its time is over.
  if (nowNum >= itemNum) return { prompt: HelpPrompt.complete, text: lang('108206') };
  if (services.data.GuildNode.helpData.helpDic.get(helpId)?.status)
    return { prompt: HelpPrompt.closed, text: greyed('108208') };
  if (closeTime <= GameUtils.ServerTime) return { prompt: HelpPrompt.expired, text: greyed('108201') };
  return undefined;
}

function drawHelp(card: Card<'GuildHelpItem'>, help: GuildHelpBean, asker: RoleInfo | undefined): void {
  itemUI(card.m_item, help.itemId, { click: ItemClick.tips });
  card.m_count.text = `${help.nowNum}/${help.itemNum}`;
  card.m_give.title = lang('107189');
  onOffer(card.m_give, () => helpOffer(help));
  updateHelpCd(card, help, asker);
}

/**
 * Draws the remaining time and calls itself again a second later until the request has ended. The
 * check for a disposed card stops the chain when the row has moved on.
 */
export function updateHelpCd(
  card: Card<'GuildHelpItem'>,
  help: GuildHelpBean,
  asker: RoleInfo | undefined,
): void {
  if (card.disposed) return;
  const end = endOf(help);
  card.m_n5.visible = card.m_n6.visible = !end;
  // Milliseconds are rounded up to whole seconds: 90500 left shows 91, so 0 isn't shown while the
  // request is still open.
  card.m_n6.text = end
    ? ''
    : secondToTimeStr(Math.ceil((Number(help.closeTime) - GameUtils.ServerTime) / 1000));
  card.m_n7.html = `${UBB2HTML(CutName(asker?.name))}<br>${UBB2HTML(end?.text ?? lang('108202'))}`;
  // Each redraw comes through here too. Without clearing, it would add a second chain of timers to
  // the running one.
  clock.clearAll(card);
  if (!end) clock.once(1000, card, () => updateHelpCd(card, help, asker));
}

function helpOffer(help: GuildHelpBean): Offer {
  const { roleId, itemId, itemNum, nowNum } = help;
  const { CharactorInfo, GuildNode } = services.data;
  const held = ItemProtoManager.Instance.getBagNumByMid(itemId);
  const { giveLeftCnt, giveHelpCd } = GuildNode.helpData;
  // The count of gifts left means something only after the server's message with it has come;
  // until then it doesn't block.
  const isGenerous = hasTold(ResGuildHelpPersonalInfoMsg) && giveLeftCnt <= 0;
  // The first reason that applies wins, so an ended request is reported before a lack of pieces. A
  // reason is either a prompt's number or a finished text.
  return {
    whyNot:
      endOf(help)?.prompt ||
      (roleId === CharactorInfo.personId && HelpPrompt.own) ||
      (held < 1 && HelpPrompt.noPieces) ||
      (isGenerous && lang('noMoreToday')) ||
      (giveHelpCd > 0 && lang('guildGiveWait', secondToTimeStr(giveHelpCd))),
    // The most that can be given is the smaller of stock and need: with 3 held and 8 of 10 given
    // it is 2.
    does: () =>
      openGuildHelpOtherDlg(
        Math.min(held, itemNum - nowNum),
        [new SimpleItem({ itemModelId: itemId })],
        count => giveHelp(help, count),
      ),
  };
}

/** Others may have given while the player chose how many. */
function giveHelp(help: GuildHelpBean, count: number): void {
  // Read again after the dialog. If the player chose 3 but only 2 are still needed, 2 are sent; if
  // the request has ended, the prompt says why and nothing is sent.
  const { helpId, itemId, itemNum, nowNum } = help;
  const end = endOf(help);
  if (end) services.showPrompt(end.prompt);
  else services.data.GuildNode.ReqGiveGuildHelp(helpId, itemId, Math.min(count, itemNum - nowNum));
}

// red packets

function modelOf({ reds: [red] }: ChatEntry): PacketModel | undefined {
  // A packet with a task id finds its model through the task, others by their own model id. A line
  // without a packet has no model.
  const packets = GuildPkgManager.Instance;
  return red && q_red_envelopes.get(red.taskId > 0 ? packets.taskId2ModelId(red.taskId) : red.modelId);
}

function drawPacket(card: Card<'ChatPacket'>, entry: ChatEntry): void {
  card.m_name.text = modelOf(entry)?.q_name ?? '';
  const hint = canBeGrabbed(entry) ? 'guildGrab' : 'guildGrabbed';
  // Expiry outweighs the other two hints, so an untouched packet past its time reads as expired.
  card.m_hint.text = lang(isExpired(entry) ? 'guildPacketExpired' : hint);
  onTap(card, () => onRedPkgClick(entry));
}

/** Also one that the server hasn't told yet. */
function canBeGrabbed(entry: ChatEntry): boolean {
  const { GuildNode } = services.data;
  const packet = GuildNode.GetPkg(redIdOf(entry));
  return !packet || (!GuildNode.pkgIsGeted(packet.redId) && GuildNode.hasLeftCnt(packet));
}

function isExpired(entry: ChatEntry): boolean {
  const model = modelOf(entry);
  // The entry's time and the model's duration are in seconds, the server's time in milliseconds.
  // Sent at 1000 with a duration of 60, a packet expires once the server's time passes 1060000.
  // Without a model it doesn't expire.
  return !!model && 1000 * (entry.time + model.q_time) < GameUtils.ServerTime;
}

/**
 * Falls back to the id kept as text when the line carries no packet or one without an id.
 */
const redIdOf = ({ reds, redPeaketIdStr }: ChatEntry) => reds[0]?.redId || toLong(redPeaketIdStr);

export function onRedPkgClick(entry: ChatEntry): void {
  const redId = redIdOf(entry);
  if (isExpired(entry)) services.showPrompt(PacketPrompt.expired);
  else if (redId) services.data.GuildNode.GrabRedPkg(redId);
}

// notices

function drawAnswers(card: Card<'ChatAnswers'>, notice: ChatEntry, row: Component): void {
  const { ChatNode } = services.data;
  // Looks up the list when the answer arrives, as the row may have left it by then; in that case
  // nothing is redrawn.
  const redraw = () => row.parent instanceof List && row.parent.redraw();
  card.m_list.rows<string[]>((fields, button) => {
    button.height = card.height;
    button.title = lang(fields[0] === BEFRIENDS ? '415' : 'guildGreet');
    onTap(button, () => onGuildBtnClick(notice, fields, redraw));
  });
  card.m_list.items = ChatNode.getGuildBtnDatas(notice).map(ChatNode.formatGuildBtn);
  // guildCardOf reads this to decide whether the row has a card at all.
  card.visible = card.m_list.numItems > 0;
}

export function onGuildBtnClick(
  notice: ChatEntry,
  [kind, key, ...values]: readonly string[],
  redraw: () => void,
): void {
  const { ChatNode, SociData } = services.data;
  // Runs from the replies below, so a notice keeps its buttons if the request fails. It redraws
  // only if a message was really removed.
  const answered = () => ChatNode.removeGuildMsg(notice) && redraw();
  playButtonSound();
  if (ANSWERS.includes(kind)) {
    // The text may itself contain commas that split it into fields, so they are joined again. The
    // fields 1, 12, hello, there send "hello,there" with -12.
    ChatNode.sendChatMsg(Channel.guild, values.join(','), 0n, [], -toNumber(key), [], answered);
  } else if (kind === BEFRIENDS) {
    services.floatTip(lang(key));
    SociData.ReqAddRelation(
      RelationType.apply,
      [toLong(values[1])],
      ({ type }) => type === RelationType.apply && answered(),
    );
  }
}
