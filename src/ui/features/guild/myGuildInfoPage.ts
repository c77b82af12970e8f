/*
 * Fills the home screen of the guild from the shared data nodes and runs the guild chat within it.
 * `initLogic` wires buttons, list and listeners; `onDisplay` draws the known lines and sends the
 * requests, whose results come in through events. `_displayData` is the sorted state from which
 * the list draws its rows, so it has to be replaced before the number of rows changes. `autoTop`
 * tells whether the list sticks to its end, and `isFilling` keeps the scroll handlers from taking
 * a filling for a move of the player.
 */
import { GameConfig } from '../../../core/gameConfig';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { GuildConfigManager } from '../../../data/config/guild/guildRights';
import { GUILD_ACTIVITY, GUILD_MONEY, GuildInfoManager } from '../../../data/config/guild/guildTables';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { GuildRedPoint } from '../../../data/nodes/guild/guildDataModel';
import { GuildHelpData } from '../../../data/nodes/guild/guildHelpData';
import { byTime, Channel, type ChatChannel, type ChatEntry } from '../../../data/nodes/society/chatChannel';
import { isOwnLine } from '../../../data/nodes/society/privateChats';
import { cfg, isOn } from '../../../framework/cfg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { LvStr, shortNumberByUnit } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { chatLvlLimitDesp, mayWrite, unknownHelpIds } from '../../common/chat/channels';
import { ChatInput, cutToWeight, useLengthOfLanguage, wordsToSend } from '../../common/chat/chatInput';
import { type ChatRow, renderChatListItem } from '../../common/chat/chatRows';
import { showEmojiPanel } from '../../common/chat/emojiPanel';
import { layout } from '../../framework/layout';
import { neighbours } from '../../framework/neighbours';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { page } from '../../framework/page';
import { setTextScale } from '../../framework/utils/styling';
import { showGuildPkgWind, showGuildTreeDialog } from '../../framework/utils/uiOpeners';
import { PageGuild } from '../../packages/PageGuild';
import { pieceRequest } from './help/askForPieces';
import { drawHomeButton, leaderLine, membersText, ownGuild } from './parts';
import '../../packages/PageMain';

const View = layout(PageGuild, 'GuildHome', {
  top: 'm_n0',
  notice: 'm_n1',
  lines: 'm_n2',
  pieces: 'm_n3',
  tribute: 'm_n4',
  packets: 'm_n5',
  journal: 'm_journal',
  talk: 'm_n6',
  war: 'm_war',
  chat: 'm_n9',
});

const modal = { isModal: true };
const RED_POINT_SCALE = 1.25;
/** So near to the list's end the player counts as following the talk. */
const NEAR_THE_END = 20;

/** The home of the player's guild: its head, its notice, its chat, and the ways to all else. */
export class MyGuildInfoPage extends page(View) {
  private input!: ChatInput;
  /**
   * The lines as last shown, sorted by time. The renderer finds them by index, and `_updateChat`
   * compares them with the new ones to see what was added.
   */
  private _displayData: ChatEntry[] = [];
  /** The list follows new lines. */
  private autoTop = true;
  /**
   * True only while `_updateChat` fills and scrolls the list; both scroll handlers ignore what
   * happens then.
   */
  private isFilling = false;

  override initLogic() {
    const { top, lines, pieces, tribute, packets, journal, talk, war, chat } = this.ui;
    const { onChangeChat, onRPDataChange } = services.data;
    // Each entry holds button, title, icon name and action. `as const` keeps them as tuples, so
    // the loop below gets every part with its own type.
    const ways = [
      [top.m_n7, langList('506')[2], 'guild_members', this.onDetailClick],
      [tribute, lang('581'), 'guild_tribute', () => showGuildTreeDialog()],
      [packets, lang('107130'), 'guild_packets', () => showGuildPkgWind()],
      [
        journal,
        lang('107117'),
        'guild_journal',
        () => openDialog(DialogWindowType.GuildJournalDlg, null, modal),
      ],
      [
        talk,
        lang('guildTalk'),
        'guild_talk',
        () => neighbours.mainPage?.showChatPanel({ show: true, channel: Channel.guild }),
      ],
      [war, langList('111002')[0], 'gvg_home', () => openPage(PageUIType.guildWar)],
    ] as const;
    for (const [button, title, icon, open] of ways) {
      drawHomeButton(button, title, icon);
      this.click(button, open);
    }
    drawHomeButton(pieces, lang('107195'), 'guild_pieces');
    // Not among the ways above, because this button goes through `offers` with `pieceRequest` and
    // not through a plain click.
    this.offers(pieces, pieceRequest);
    for (const button of [packets, talk]) button.m_rp.setScale(RED_POINT_SCALE);
    top.m_n0.url = `${ResPath.CommonUIPath}zhanmeng_bg_di.png`;
    top.m_n4.url = itemIconUrl(GUILD_MONEY);
    top.m_n5.url = itemIconUrl(GUILD_ACTIVITY);
    this.click(top.m_n14, this.onDetailClick);
    this.click(top.m_n6, () => openDialog(DialogWindowType.GuildRuleDlg, null, modal));

    useLengthOfLanguage();
    this.input = new ChatInput(chat.m_input);
    chat.m_sendBtn.title = lang('65');
    this.click(chat.m_sendBtn, this.onSendClick);
    this.click(chat.m_emojiBtn, () =>
      showEmojiPanel(this, cell => this.input.addEmoji(cell.data), chat.m_emojiBtn),
    );
    lines.scrollsToTapped = false;
    // Reads `_displayData` at each call, so the renderer follows when `_updateChat` puts a new
    // array in its place.
    lines.itemRenderer = (index, row) =>
      renderChatListItem(this.data, this._displayData, index, row as ChatRow, lines.width);
    lines.on('scroll', () => this.SCROLL());
    lines.on('scrollEnd', () => this.SCROLL_END());

    this.listen(onChangeChat, () => clock.callLater(this, this._updateChat));
    this.listen(onRPDataChange, this.onRPDataChange);
    // Help and red packets can change after their line was written. The lines stay the same, so a
    // redraw is enough and nothing is sorted or scrolled.
    for (const news of [GuildHelpData.GUILD_HELP_UPDATE, Message.GUILD_REDPKG_UPDATE])
      this.listen(news, () => lines.redraw());
  }

  override onOpen() {
    // Each opening starts at the newest line, even if the player had scrolled up the last time.
    this.autoTop = true;
  }

  override onDisplay() {
    const { talk, chat } = this.ui;
    const enoughLv2Talk = mayWrite(Channel.guild);
    // Shows at once the lines that are already held; the records requested further down lead to
    // another update when the chat changes.
    this._updateChat();
    const { GuildNode, GuildData } = services.data;
    GuildNode.ReqGuildHelpPersonalInfo();
    GuildNode.ReqGuildNoSendRedPacket();
    GuildData.reqData();
    this.ReqChatRecords();
    talk.visible = chat.visible = !isOn(cfg.forbidChat);
    // A player who may not write yet can still read the chat: only the input and the emoji button
    // are locked, and the mask over the input says why.
    chat.m_input.m_state.selectedPage = enoughLv2Talk ? 'open' : 'locked';
    chat.m_input.touchable = chat.m_emojiBtn.enabled = enoughLv2Talk;
    chat.m_input.m_mask_bt.m_n1.text = chatLvlLimitDesp(Channel.guild);
  }

  override onRemove() {
    // Comes before the array is emptied, so that no row is left to be drawn from an index that
    // `_displayData` no longer has.
    this.ui.lines.numItems = 0;
    this._displayData = [];
    services.data.ChatNode.reqEnd = false;
  }

  override refresh() {
    this.updateGuildInfo();
    this.onRPDataChange();
  }

  private updateGuildInfo() {
    const { top, notice } = this.ui;
    const guild = services.data.GuildData.mGuildData;
    // Can happen while the answer to `reqData` is still on its way; the head then stays as it is.
    if (!guild) return;
    const info = guild.simpleInfo;
    top.m_n2.url = ResPath.getMedal(info.badgeQid);
    top.m_n8.text = CutName(info.guildName);
    top.m_n9.text = leaderLine(info);
    // The room for the leader's line ends 8 before the money icon: with the line at 100 and the
    // icon at 300 it is 192.
    setTextScale(top.m_n9, top.m_n4.x - top.m_n9.x - 8);
    top.m_n10.text = LvStr + info.guildLevel;
    top.m_n11.text = membersText(info);
    top.m_n12.text = shortNumberByUnit(info.guildMoney);
    top.m_n13.text = shortNumberByUnit(info.guildBossActivity);
    // An empty notice is replaced by a standard text; a long one is cut to the configured weight.
    notice.m_title.text = guild.guildBulletin
      ? cutToWeight(guild.guildBulletin, GuildConfigManager.Instance.maxNoticeLen)
      : lang('92');
    notice.m_title.leading = GameConfig.IS_CJK_LANGUAGE ? 4 : 0;
  }

  private onRPDataChange() {
    const { top, tribute, packets, war } = this.ui;
    const { GuildData, RPData } = services.data;
    const levels = GuildInfoManager.Instance;
    const info = ownGuild();
    // The guild can rise if it is below the highest level and its money covers the cost of the
    // present one. The order matters: without a guild the test stops before the fields are read,
    // and at the highest level no cost is looked up.
    const canRise =
      !!info && info.guildLevel < levels.maxLevel && info.guildMoney >= levels.lvUpNeedGold(info.guildLevel);
    tribute.m_rp.visible = GuildData.hasWaterRp;
    packets.m_rp.visible = RPData.hasRP(GuildRedPoint.packets);
    war.m_rp.visible = RPData.hasRP(GuildRedPoint.war);
    // Either reason is enough, but each is tied to a right. A member without 'q_guildup' sees no
    // mark for a possible rise, and one without 'q_auditing' none for waiting applications.
    top.m_n7.m_rp.visible =
      (GuildData.may('q_guildup') && canRise) ||
      (GuildData.may('q_auditing') && GuildData.ApplyList.length > 0);
  }

  private onDetailClick() {
    openDialog(DialogWindowType.GuildDetailDlg, null, modal);
  }

  // the chat

  private get data(): ChatChannel {
    return services.data.ChatNode.getChatData(Channel.guild);
  }

  private ReqChatRecords() {
    services.data.ChatNode.reqEnd = false;
    services.data.ChatNode.ReqGetChatRecords(Channel.guild);
  }

  private _updateChat() {
    const { lines } = this.ui;
    // The chat event runs this through the clock, so the page may have been taken away in the
    // meantime. Returning here also leaves the unread lines unread.
    if (!this.hasParent) return;
    const before = this._displayData;
    // Empties the array in place, so whoever else holds it sees that the lines have been read.
    this.data.unRead.length = 0;
    this._displayData = this.data.chatList.toArray().sort(byTime);
    // Brings back words that were lost, but only into an empty input. `||=` does not even call
    // `takeLost` while the player has something written, so his text is not replaced.
    this.input.text ||= services.data.ChatNode.ownLines.takeLost(Channel.guild);
    const newest = this._displayData.at(-1);
    // The new place of the line that was first before. If 20 older lines came in above it, this is
    // 20; with nothing shown before, or with that line gone, it is -1. The search goes by
    // identity, so it needs the same entry objects in both arrays.
    const addedAbove = this._displayData.indexOf(before[0]);
    this.isFilling = true;
    lines.numItems = this._displayData.length;
    // Goes to the end if the list follows the talk, or if the newest line is new and the player's
    // own, so that he sees what he sent even after scrolling up. Otherwise, when older lines were
    // put above, the line that was first is brought to the top again and the player keeps his
    // place.
    if (newest && (this.autoTop || (newest !== before.at(-1) && isOwnLine(newest))))
      lines.scrollTo(lines.numItems - 1);
    else if (addedAbove > 0) lines.scrollTo(addedAbove, { first: true });
    this.isFilling = false;
    services.data.GuildNode.askAboutHelpSoon(unknownHelpIds(Channel.guild));
  }

  private SCROLL() {
    const { posY, maxY } = this.ui.lines.scrollPane;
    // With a `maxY` of 500, a position of 480 still follows the talk and 479 does not. Scrolling
    // back down turns the following on again.
    if (!this.isFilling) this.autoTop = posY >= maxY - NEAR_THE_END;
  }

  /** At the top the player wants older lines. */
  private SCROLL_END() {
    const { ChatNode } = services.data;
    // Asks for the page after `reqPage`, so with 1 reached it requests 2. The test of `isFilling`
    // prevents a short or freshly filled list from asking for more by itself.
    if (!this.isFilling && this.ui.lines.scrollPane.posY <= 0)
      ChatNode.ReqGetChatRecords(Channel.guild, ChatNode.reqPage + 1);
  }

  private onSendClick() {
    // If nothing is left to send, the player gets a tip and the input stays as it is; it is
    // cleared only after the words have been handed over.
    const words = wordsToSend(this.input.text, cfg.language === 'cn');
    if (!words) return services.floatTip(lang('66'));
    services.data.ChatNode.sendChatMsg(Channel.guild, words);
    this.input.text = '';
  }
}
