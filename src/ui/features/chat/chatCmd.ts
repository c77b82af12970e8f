/*
 * Draws the chat panel and sends what is written in it. Changes of the lines, the channel or the
 * guild end in performDisplay, which picks the entries, decides which parts are visible, swaps
 * drafts and hands the entries to setList, where the scrolling is settled. turnTo changes the
 * channel and asks for its newest page but draws nothing. Words go from onSendChat through
 * onSendMsgChat to sendMessage, which empties the input without waiting for the reply. _channel
 * and _privateRoleid decide both what is shown and who gets the words, so they must be right
 * before drafts are touched.
 */
import { GameConfig } from '../../../core/gameConfig';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { q_item } from '../../../data/config/itemTables';
import { GuildHelpData } from '../../../data/nodes/guild/guildHelpData';
import { Channel, type ChatEntry } from '../../../data/nodes/society/chatChannel';
import { isOwnLine } from '../../../data/nodes/society/privateChats';
import { cfg, isOn } from '../../../framework/cfg';
import { H5Console } from '../../../framework/h5Console';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { getHeight } from '../../../framework/utils/measure';
import { clock } from '../../../platform/clock';
import type { PointerNotice } from '../../../platform/events';
import type { View as ViewOf } from '../../../platform/kit/package';
import { pointer } from '../../../platform/pointer';
import { GoodsInfoReq, ResCrossChatSwitchStateMsg } from '../../../protocol/chat';
import { ResGuildIdAndNameMsg } from '../../../protocol/guild';
import { ItemInfo } from '../../../protocol/itemRecords';
import { ResMyPlayerInfoMsg, ResPlayerLevelUpMsg } from '../../../protocol/player';
import * as channels from '../../common/chat/channels';
import { ChatInput, useLengthOfLanguage, wordsToSend } from '../../common/chat/chatInput';
import { renderChatListItem } from '../../common/chat/chatRows';
import { showEmojiPanel } from '../../common/chat/emojiPanel';
import { drawRoleHead } from '../../common/players/roleHead';
import { onTap } from '../../framework/buttonEffects';
import { Composite } from '../../framework/composite';
import { itemRoleHeadnil } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { neighbours } from '../../framework/neighbours';
import { getEmpyListTip } from '../../framework/utils/itemTexts';
import { hasGuild } from '../../framework/utils/playerState';
import { openHornChatDlg, showGuildPkgWind } from '../../framework/utils/uiOpeners';
import type { ChatPanel } from '../../main/chatHost';
import { PageMain } from '../../packages/PageMain';
import { QuickPhrases } from './quickPhrases';

const View = layout(PageMain, 'ChatCom', {
  shade: 'm_bg',
  bar: 'm_channel',
  lines: 'm_chatContent',
  peers: 'm_privateList',
  noLines: 'm_empty',
  noPeers: 'm_n54',
  input: 'm_input',
  quick: 'm_quick_bt',
  emoji: 'm_emojiBtn',
  send: 'm_sendBtn',
  readOnly: 'm_readOnly',
  horn: 'm_hornBtn',
  packets: 'm_pkgbtn',
  news: 'm_tipsBtn',
  helpButton: 'm_helpBtn',
  help: 'm_tips',
  kind: 'm_type',
  state: 'm_state',
});
type Rows = (typeof PageMain)['components'];

const LEVEL_TOO_LOW = 27064;
/** What the buttons leave of the panel's width, and where the input ends before its right edge. */
const InputRoom = { world: 357, others: 251, right: 235 } as const;
const LinesLeft = { usual: 12, besidePeers: 142 } as const;
const SHADE_BEYOND = 10000;
/** So near to the list's end the player counts as following the talk. */
const NEAR_THE_END = 20;

/** The chat's panel: one channel at a time, and where the player writes to it. */
export class ChatCmd extends Composite<ReturnType<typeof View.parts>> implements ChatPanel {
  /**
   * Set by init and cleared by onDispose, so whoever uses it must allow for there being no panel.
   */
  static Instance: ChatCmd | undefined;

  private _channel: number = Channel.world;
  private titles: channels.ChannelTab[] = [];
  /**
   * The peer whose conversation is shown, as a string like the keys of privateList; empty if there
   * is none.
   */
  private _privateRoleid = '';
  /**
   * The peers as performDisplay last counted them. Rows find their peer by index in this copy, so
   * the order can't shift under them between two displays.
   */
  private _targetIds: string[] = [];
  /** Whom the words in the input are for, and what waits half written for others. */
  private addressee = '';
  private readonly drafts = new Map<string, string>();
  /**
   * The entries of the last filling. setList compares the new ones with these by identity to tell
   * news from older lines.
   */
  private _displayData: readonly ChatEntry[] = [];
  /** The items that travel with the next line. */
  private _showItemInfo: GoodsInfoReq[] = [];
  /** The list follows new lines. */
  private autoTop = true;
  /**
   * Sends the next setList to the newest line, wherever the player was reading; setList clears it.
   */
  private changeChannel = true;
  /** The private channel offers quick phrases if the one before it did. */
  private offersPhrases = true;
  /** The list is being moved by the panel, not by the player. */
  private isFilling = false;
  private input!: ChatInput;
  private phrases!: QuickPhrases;

  init(): void {
    ChatCmd.Instance = this;
    this.build(View);
  }

  override initLogic(): void {
    this.View!.name = 'ChatCom';
    const { bar, lines, peers, input, quick, emoji, send, readOnly, horn, packets, news, help } = this.ui;
    useLengthOfLanguage();
    this.input = new ChatInput(input);
    // The phrases have two openers: the usual button, and the mask that covers the input while the
    // player may not write.
    const openers = [quick, input.m_mask_bt];
    this.phrases = new QuickPhrases(this.View!, openers, quick.m_n2, key => this.onSendMsgChat(key));
    for (const opener of openers) this.click(opener, () => this.phrases.toggle());

    bar.m_n0.rows<channels.ChannelTab>((tab, button) => this.renderChannelItem(tab, button));
    // Without conversations one row is drawn all the same. It finds no peer here, and a tap on it
    // explains how to begin a private talk.
    peers.itemRenderer = (index, row) => this._privateTargetRender(this._targetIds[index], row);
    lines.scrollsToTapped = false;
    lines.itemRenderer = (index, row) =>
      renderChatListItem(this._channelData, this._displayData, index, row, lines.width);
    lines.on('scroll', () => this.onScroll());
    lines.on('scrollEnd', () => this.onScrollEnd());

    news.m_n32.text = lang('53');
    readOnly.m_title.text = lang('chatReadOnly');
    this.click(bar.m_closeBtn, () => neighbours.mainPage?.showChatPanel(false));
    this.click(emoji, () => showEmojiPanel(this, cell => this.input.addEmoji(cell.data), emoji, false, 150));
    this.clickSilently(send, () => this.onSendChat());
    this.click(packets, () => showGuildPkgWind(0));
    this.click(horn, openHornChatDlg);
    this.click(news, () => this.onClickTipMessage());
    for (const part of [this.ui.helpButton, help]) {
      this.click(part, () => {
        help.visible = !help.visible;
      });
    }
    if (GameConfig.ADAPT_MINI_GAME) {
      bar.m_closeBtn.relation = undefined;
      bar.m_closeBtn.setPosition(0, -80);
    }

    const { onChangeChat, onChangeCharactorInfo2 } = services.data;
    // The drawing is put off and not done inside the notice. The panel may be gone by then, which
    // is why performDisplay checks isDispose first.
    this.listen(onChangeChat, () => clock.callLater(this, this.performDisplay));
    this.listen(onChangeCharactorInfo2, changed => {
      this.setInputState(changed);
      // A guild that is joined or left changes the tabs, so they are rebuilt before the display.
      // Other news of the player touches no more than the input.
      if (!(changed instanceof ResGuildIdAndNameMsg)) return;
      this.initChannel();
      this.performDisplay();
    });
    this.listen(ResCrossChatSwitchStateMsg, () => this.initChannel());
    this.listen(Message.WORLD_CHAT_CD, () => this.setSendBt());
    // Also while the panel is closed: it remembers with whom the player talked last.
    this.MsgDispatcher.addListener(Message.CHANGE_ACCOUNT, this, this.ON_CHANGE_ACCOUNT);
    for (const news of [GuildHelpData.GUILD_HELP_UPDATE, Message.GUILD_REDPKG_UPDATE])
      this.listen(news, () => lines.redraw());
  }

  override onOpen(): void {
    this.ui.help.visible = false;
    this.autoTop = this.changeChannel = true;
    // The world gives way to whichever tab stands first in the table; another channel is kept from
    // the last time.
    if (this._channel === Channel.world) this._channel = channels.channelTable().first;
  }

  override onLeave(): void {
    this.phrases.close();
  }

  override onDisplay(): void {
    const { horn, help } = this.ui;
    const { ChatNode } = services.data;
    this.initChannel();
    this.setSendBt();
    horn.visible = false;
    if (this._channel === Channel.private) ChatNode.clearLittlePrivateChat();
    const { m_context: words } = help.m_panel;
    // The height follows the text at its fixed width, with the text's own offset as the margin
    // above and below: a text 100 high at y 10 gives 120.
    help.height = help.m_panel.height =
      getHeight(words, UBB2HTML(lang('qd0047_ko')), words.width) + 2 * words.y;
    ChatNode.ReqQuickRemainTime(() => this.phrases.setQuickEnable());
    this.ReqChatRecords();

    const watch = (type: string, { target }: PointerNotice) => {
      // Handled a frame later, when the tapped part has dealt with the click itself, so an
      // opener's toggle has already taken effect.
      if (type === 'click') this.nextFrame(() => this.phrases._stageClickHandler(target));
    };
    pointer.watchers.add(watch);
    // Each display adds a watcher to the shared pointer, so its removal is handed over along with
    // it; otherwise they would pile up.
    this.own({ dispose: () => pointer.watchers.delete(watch) });
  }

  override onRemove(): void {
    const { ChatNode } = services.data;
    ChatNode.reqEnd = false;
    ChatNode.quickTimecallback = null;
    this.ui.lines.scrollPane.cancelDrag();
  }

  override onDispose(): void {
    ChatCmd.Instance = undefined;
    // This listener was added directly and not through listen, so it has to be taken off by hand.
    this.MsgDispatcher.removeListener(Message.CHANGE_ACCOUNT, this);
  }

  override onResize(): void {
    const { WINDOW_WIDTH, WINDOW_HIGHT, UIPosX } = ScreenConfig;
    const view = this.View!;
    const { panel } = this.phrases;
    view.width = WINDOW_WIDTH;
    // Centred in height and raised by 6: a view 1400 high in a window of 1600 stands at 94.
    view.setPosition(-UIPosX, (WINDOW_HIGHT - view.height) / 2 - 6);
    this.ui.shade.setSize(WINDOW_WIDTH + SHADE_BEYOND, WINDOW_HIGHT + SHADE_BEYOND);
    panel.setPosition(
      (view.width - ScreenConfig.WINDOW_DESIGN_WIDTH) / 2,
      this.ui.input.y - panel.height - 7,
    );
    // The input and the lines depend on the view's width, and the rows are rendered for the width
    // of the list, so the order is view, parts, rows.
    this.fitToKind();
    this.ui.lines.redraw();
  }

  // channels

  get channel(): number {
    return this._channel;
  }
  set channel(channel: number) {
    if (channel === Channel.private) services.data.ChatNode.clearLittlePrivateChat();
    // A tap on the tab that is already shown asks for no records, but it still leads to the newest
    // line.
    if (channel !== this._channel) this.turnTo(channel);
    this.changeChannel = true;
    this.performDisplay();
  }

  /**
   * Leaves the drawing to the caller, because performDisplay itself comes through here when the
   * guild is lost, and drawing from here would start it over.
   */
  private turnTo(channel: number): void {
    this._channel = channel;
    this.changeChannel = true;
    this.ReqChatRecords();
  }

  private get _channelData() {
    return services.data.ChatNode.getChatData(this._channel);
  }

  private initChannel(): void {
    const { tabs, first } = channels.channelTable();
    const isClosed = this._channel === Channel.cross && !services.data.ChatNode.crossChannelSwitch;
    this.titles = tabs;
    // A channel that was switched off must be left before the tabs are filled, since each button
    // compares itself with _channel to look chosen.
    if (isClosed) this.turnTo(first);
    this.ui.bar.m_n0.items = tabs;
  }

  private renderChannelItem(
    { title, icon, channel }: channels.ChannelTab,
    button: ViewOf<Rows['Toggle']>,
  ): void {
    button.title = title;
    button.m_icon.url = ResPath.sysUrl + icon;
    button.m_chosen.selectedIndex = Number(channel === this._channel);
    button.m_rp.visible = channels.hasUnread(channel);
    this.click(button, () => this.onChannelClick(channel));
  }

  private onChannelClick(channel: number): void {
    // A channel above the player's level keeps its tab; the tap then names the level it needs.
    const level = channels.levelToRead(channel);
    if (services.data.CharactorInfo.level < level) services.showPrompt(LEVEL_TOO_LOW, [String(level)]);
    else this.channel = channel;
  }

  /** Until its lines have come nobody knows whether there are any. */
  private get isTold(): boolean {
    return !services.data.ChatNode.awaitsRecords(channels.channelToSend(this._channel, 0));
  }

  /** Asks for the newest page. What the node knows of the pages was about another channel, or another connection. */
  private ReqChatRecords(): void {
    services.data.ChatNode.reqEnd = false;
    services.data.ChatNode.ReqGetChatRecords(channels.channelToSend(this._channel, 0));
  }

  // the list

  override performDisplay(): void {
    if (this.isDispose) return;
    // The guild can be lost while its tab is shown. This comes first because all that follows
    // reads _channel.
    if (this._channel === Channel.guild && !hasGuild()) this.turnTo(Channel.world);
    const { bar, noPeers, packets, quick, input, emoji, send, readOnly } = this.ui;
    const kind = channels.displayKind(this._channel);
    const isPrivate = kind === 'Private';
    // Must be filled before readConversation, which falls back to the first of these peers.
    this._targetIds = isPrivate ? [...this._channelData.privateList.keys()] : [];
    noPeers.text = isPrivate && !this._targetIds.length && this.isTold ? lang('1001') : '';
    const shown = isPrivate ? this.readConversation() : channels.readLines(this._channel, this.titles);
    services.data.GuildNode.askAboutHelpSoon(channels.unknownHelpIds(this._channel));

    // The widths change and the phrases close only with the kind. A new line in the same channel
    // must not shut the list while the player is choosing from it.
    if (this.ui.kind.selectedPage !== kind) {
      this.ui.kind.selectedPage = kind;
      this.fitToKind();
      this.phrases.close();
    }
    packets.visible = kind === 'Union';
    // The kinds Private and System leave the flag alone: a private talk has phrases when the
    // player comes from the world, and none when he comes from the guild.
    if (packets.visible) this.offersPhrases = false;
    else if (kind === 'World') this.offersPhrases = true;
    readOnly.visible = kind === 'System';
    input.visible = emoji.visible = send.visible = !isOn(cfg.forbidChat) && !readOnly.visible;
    quick.visible = this.offersPhrases && input.visible;

    // The drafts are swapped before lost words are looked for, so that these fill only an input
    // that is empty for the present addressee. The other way round they could land on a text that
    // belongs to someone else.
    this.takeDraft();
    // While something is written takeLost isn't even called, so the lost words stay where they are
    // until there is room.
    this.Input ||= services.data.ChatNode.ownLines.takeLost(
      channels.channelToSend(this._channel, 0),
      this.target,
    );
    this.setList(shown, isPrivate ? Math.max(this._targetIds.length, 1) : 0);
    // Comes after the input has got its text, because the prompt is shown only over an empty one.
    this.setInputState();
    this.setSendBt();
    bar.m_n0.redraw();
    neighbours.mainPage?.FreshLittleIcons();
    bar.m_n39.text = this.titles.find(tab => tab.channel === this._channel)?.title ?? '';
  }

  private fitToKind(): void {
    const { input, lines, kind } = this.ui;
    const { width } = this.View!;
    // In a view 750 wide the input of the world is 393 wide and starts at 122, that of the others
    // is 499 wide and starts at 16. Both end 235 before the right edge.
    input.width = width - (kind.selectedPage === 'World' ? InputRoom.world : InputRoom.others);
    input.x = width - InputRoom.right - input.width;
    lines.x = kind.selectedPage === 'Private' ? LinesLeft.besidePeers : LinesLeft.usual;
    // A view 750 wide leaves the list 726, or 596 beside the peers, with the same 12 free at the
    // right.
    lines.width = width - lines.x - LinesLeft.usual;
  }

  private setList(shown: readonly ChatEntry[], privateRows: number): void {
    const { lines, peers, noLines, noPeers } = this.ui;
    const newest = shown.at(-1);
    // A full channel doesn't grow with a new line, and one that gets older lines has nothing new.
    const hasNews = !!newest && newest !== this._displayData.at(-1);
    // Where the line that used to be first stands now: 100 after a page of a hundred came above
    // it, 0 if nothing did, and -1 if it is gone or there was none.
    const addedAbove = shown.indexOf(this._displayData[0]);
    this._displayData = shown;
    // Filling and scrolling can raise scroll events. Without the flag onScroll would take them for
    // the player's own and change autoTop.
    this.isFilling = true;
    lines.numItems = shown.length;
    // Only one of the two texts about emptiness is shown, and none before the server has answered.
    noLines.text = noPeers.text || !this.isTold ? '' : getEmpyListTip(shown.length);
    peers.numItems = privateRows;
    // The player's own line takes him to the end even from far up, while somebody else's only
    // raises the tip if he is reading older ones. When a page came above, the list goes to the
    // line that used to be first, so his place is kept.
    if (this.changeChannel || this.autoTop || (hasNews && isOwnLine(newest))) this.onClickTipMessage();
    else if (hasNews) this.showNewsTip(true);
    else if (addedAbove > 0) lines.scrollTo(addedAbove, { first: true });
    this.isFilling = this.changeChannel = false;
  }

  /**
   * Serves the tap on the tip and setList alike, so that whenever the list goes to its end the tip
   * disappears and following starts again.
   */
  private onClickTipMessage(): void {
    const { lines } = this.ui;
    lines.scrollTo(lines.numItems - 1);
    this.autoTop = true;
    this.showNewsTip(false);
  }

  private showNewsTip(isShown: boolean): void {
    this.ui.news.m_c1.selectedIndex = Number(isShown);
    this.ui.news.visible = isShown;
  }

  private onScroll(): void {
    if (this.isFilling) return;
    const { posY, maxY } = this.ui.lines.scrollPane;
    // With maxY at 500 the player follows the talk from 480 on; at 479 a new line raises the tip
    // instead of moving the list.
    this.autoTop = posY >= maxY - NEAR_THE_END;
    if (this.autoTop) this.showNewsTip(false);
  }

  /** At the top of the world's lines the player wants older ones. */
  private onScrollEnd(): void {
    const { ChatNode } = services.data;
    const isAtTop = this.ui.lines.scrollPane.posY <= 0;
    // A list that is being filled may stand at the top for a moment, which must not fetch another
    // page.
    if (this.isFilling || !isAtTop || this.ui.kind.selectedPage !== 'World') return;
    ChatNode.ReqGetChatRecords(Channel.world, ChatNode.reqPage + 1);
  }

  // private conversations

  privateChat(player: unknown): void {
    this._privateRoleid = String(player);
    // The conversation is opened before the channel is set, because the setter draws at once and
    // readConversation gives up a peer that isn't in privateList.
    services.data.ChatNode.openPrivateChat(this._privateRoleid);
    this.channel = Channel.private;
  }

  /**
   * Returns the lines of the chosen peer and puts the choice right on the way: if his conversation
   * is gone, the first one takes its place, or none. Being shown counts as being read, so the
   * unread count is set to 0.
   */
  private readConversation(): ChatEntry[] {
    const { privateList, unReadprivate } = this._channelData;
    if (!privateList.has(this._privateRoleid)) {
      this._privateRoleid = this._targetIds[0] ?? '';
      this.changeChannel = true;
    }
    if (this._privateRoleid) unReadprivate.set(this._privateRoleid, 0);
    return privateList.get(this._privateRoleid)?.toArray() ?? [];
  }

  private _privateTargetRender(peer: string | undefined, row: ViewOf<Rows['PrivateItem']>): void {
    const { ChatNode } = services.data;
    const role = peer ? ChatNode.getRoleInfo(ChatNode.getChatInfoBean(peer)) : undefined;
    row.m_selected.selectedPage = !peer ? 'None' : peer === this._privateRoleid ? 'Selected' : 'unSelected';
    row.m_n3.visible = !!peer && !!this._channelData.unReadprivate.get(peer);
    row.m_n2.text = CutName(role?.name);
    if (role) drawRoleHead(row.m_n1, role);
    else itemRoleHeadnil(row.m_n1);
    row.m_n0.touchable = true;
    onTap(row.m_n0, () => this.Private_Click(peer));
    this.click(row.m_n4, () => peer && ChatNode.deletePrivateChat(peer));
  }

  private Private_Click(peer?: string): void {
    this.playBtnSound();
    if (peer) this.privateChat(peer);
    else services.floatTip(lang('chatHowPrivate'));
  }

  // writing

  get Input(): string {
    return this.input.text;
  }
  set Input(text: string) {
    this.input.text = text;
  }

  limitLength(): void {
    this.input.limitLength();
  }

  ChatItemShow(item: unknown): void {
    if (!(item instanceof ItemInfo)) {
      H5Console.log('只能展示装备、道具类物品！参数类型<ItemInfo>');
      return;
    }
    this._showItemInfo.push(new GoodsInfoReq({ itemId: item.itemId, index: item.gridId }));
    const row = q_item.find(item.itemModelId);
    // The channel has to come before the text. Its setter swaps the drafts, and a name written
    // earlier would be put away with the words for the old addressee.
    this.channel = Channel.world;
    if (row) this.Input = `\f${row.q_name}`;
  }

  /** What is written to somebody, or to a guild, is for nobody else. */
  private takeDraft(): void {
    // What counts is where the words would go, not which tab is shown, so tabs that send to the
    // same channel share a draft. Private talks are told apart by the peer and guilds by their id.
    const channel = channels.channelToSend(this._channel, 0);
    const addressees: Readonly<Record<number, string>> = {
      [Channel.private]: this._privateRoleid,
      [Channel.guild]: `guild ${services.data.CharactorInfo.guild}`,
    };
    const addressee = addressees[channel] ?? String(channel);
    if (addressee === this.addressee) return;
    // An empty input is stored as well. Otherwise an older draft would return after its words had
    // been sent.
    this.drafts.set(this.addressee, this.Input);
    this.Input = this.drafts.get(addressee) ?? '';
    this.addressee = addressee;
  }

  setInputState(changed?: unknown): void {
    // Of the notices only the player's full info and a new level lead on; a call without one goes
    // straight through.
    if (changed && !(changed instanceof ResMyPlayerInfoMsg || changed instanceof ResPlayerLevelUpMsg)) return;
    const { state, input, emoji } = this.ui;
    const mayWrite = channels.mayWrite(this._channel);
    state.selectedPage = mayWrite ? 'Beable' : 'Unable';
    input.m_mask_bt.visible = !mayWrite;
    input.m_Text.visible = emoji.enabled = mayWrite;
    // The prompt also makes way for a focused field in which nothing is written yet.
    input.m_prompt.visible = mayWrite && !this.Input && !input.m_Text.focused;
    input.m_mask_bt.m_n1.text = channels.chatLvlLimitDesp(this._channel);
  }

  /** To whom the line goes; 0 for a whole channel. */
  private get target(): bigint {
    return this._channel === Channel.private ? BigInt(this._privateRoleid) : 0n;
  }

  /** Seconds until the next line may go to the channel that is shown. */
  private get wait(): number {
    return channels.displayKind(this._channel) === 'World' ? GlobalConst.chatCoolTime : 0;
  }

  /**
   * Runs at each WORLD_CHAT_CD notice as well as at each display, so the button follows the wait:
   * a grey 5 with five seconds left, the usual word in gold at 0.
   */
  private setSendBt(): void {
    const { send } = this.ui;
    send.title = this.wait > 0 ? String(this.wait) : lang('65');
    send.m_color.selectedPage = this.wait > 0 ? 'grey' : 'gold';
  }

  /**
   * The level and the wait are checked here alone. Quick phrases enter at onSendMsgChat and pass
   * by both.
   */
  private onSendChat(): void {
    if (!channels.mayWrite(this._channel)) services.floatTip(channels.chatLvlLimitDesp(this._channel));
    else if (this.wait > 0) services.floatTip(lang('chatWait', this.wait));
    else this.onSendMsgChat(0, this.Input);
  }

  /** A positive shortcut is a quick phrase; a negative one answers `notice` with a prompt. */
  onSendMsgChat(shortcut = 0, text = '', notice: ChatEntry | null = null): void {
    this.playBtnSound();
    const words = wordsToSend(text, cfg.language === 'cn');
    // The check is made on what wordsToSend leaves of the text. Empty words pass only along with a
    // shortcut, positive or negative.
    if (!words && !shortcut) services.floatTip(lang('66'));
    else if (this._channel === Channel.private && !this._privateRoleid) services.floatTip(lang('67'));
    else this.sendMessage(words, shortcut, notice);
  }

  sendMessage(text: string, shortcut = 0, notice: ChatEntry | null = null): void {
    const { ChatNode } = services.data;
    // The shortcut has a say in the channel, so a phrase need not go where written words would.
    const channel = channels.channelToSend(this._channel, shortcut);
    ChatNode.sendChatMsg(
      channel,
      shortcut > 0 ? '' : text,
      this.target,
      this._showItemInfo,
      shortcut,
      [],
      reply => {
        // The reply may come after the panel has been disposed of, and there is nothing left to
        // update then.
        if (this.isDispose) return;
        if (shortcut > 0 && reply.chattype === Channel.world) this.phrases.setQuickEnable();
        if (ChatNode.removeGuildMsg(notice)) this.performDisplay();
      },
    );
    // Emptied at once and not at the reply, so a second tap has nothing to send twice. Words that
    // get lost come back through performDisplay.
    this.Input = '';
    // A new array and not an emptied one, since the old one has been handed to sendChatMsg.
    this._showItemInfo = [];
  }

  private ON_CHANGE_ACCOUNT(): void {
    this._channel = Channel.world;
    // The addressee is emptied together with the input, so the next swap of drafts has none of the
    // former account's words to store under a channel that the new one uses too.
    this._privateRoleid = this.addressee = this.Input = '';
    this.drafts.clear();
    this._showItemInfo = [];
    neighbours.mainPage?.showChatPanel(false);
  }
}
