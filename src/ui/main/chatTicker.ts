/*
 * Shows chat lines from a queue, moving them from a lower row to an upper one. Each step of
 * LITTLE_CHAT_Handler draws the line of the step before above, takes the next from
 * ChatNode.littleChatDates below, starts the movement and books the following step. _cacheMsg
 * carries a line from one step to the next, and _cachePrivateMsg holds the pinned one. start and
 * stop may alternate, since both fields outlast a stop.
 */
import { ResPath } from '../../core/resPath';
import { Channel } from '../../data/nodes/society/chatChannel';
import { withoutGuildButtons } from '../../data/nodes/society/chatWords';
import { RoleInfo } from '../../data/nodes/society/roleInfo';
import { getFaceHtmlText } from '../../data/text/icons';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import { GlobalConst } from '../../framework/utils/globalConst';
import { typedText, UBB2HTML } from '../../framework/utils/markup';
import { clock } from '../../platform/clock';
import type { ScrollPane } from '../../platform/kit/scrollPane';
import { stopTweens, tween } from '../../platform/tween';
import type { ChatInfoBean } from '../../protocol/chat';
import { drawRoleHead } from '../common/players/roleHead';
import { itemRoleHead } from '../framework/icons/portraits';
import type { MainView, TickerRowView } from './mainView';

const rowHeight = 54;
const time = GlobalConst.littleChatAnimTime;

const isPrivate = (message: ChatInfoBean | undefined) => message?.chattype === Channel.private;

/**
 * Lets the latest lines of the chat pass by in two rows. Lines rise and fade, one every two seconds; a private one
 * stays in the upper row until the next private one comes.
 */
export class ChatTicker {
  /** The line that rises, and the one that stays. */
  private _cacheMsg: ChatInfoBean | undefined;
  private _cachePrivateMsg: ChatInfoBean | undefined;
  private readonly pane: ScrollPane;
  private readonly _LittleText_1: TickerRowView;
  private readonly _LittleText_2: TickerRowView;

  constructor(view: MainView) {
    const { m_dialogueTips: ticker } = view;
    this._LittleText_1 = ticker.m_LittleText_1;
    this._LittleText_2 = ticker.m_LittleText_2;
    this.pane = ticker.scrollPane;
    // Three rows are needed, not two: below a pinned line the lower row starts at 2 * 54 = 108 and
    // ends at 162.
    this.pane.setContentSize(ticker.width, 3 * rowHeight);
    // stop leaves this listener in place, so a ticker at rest also forgets the lines of the former
    // account.
    MsgDispatcher.Instance.addListener(Message.CHANGE_ACCOUNT, this, () => {
      this._cacheMsg = this._cachePrivateMsg = undefined;
    });
  }

  /** Begins, unless it runs already. */
  start(): void {
    MsgDispatcher.Instance.addListener(Message.LITTLE_CHAT, this, this.unpin);
    // A booked step means that the ticker runs; a second chain would take lines from the queue
    // twice as fast.
    if (!clock.has(this, this.LITTLE_CHAT_Handler)) this.LITTLE_CHAT_Handler();
  }

  stop(): void {
    this.stopMoves();
    clock.clearAll(this);
    MsgDispatcher.Instance.removeListener(Message.LITTLE_CHAT, this, this.unpin);
  }

  private unpin(): void {
    // A private line just taken stands in both fields. Clearing only the pin would let the next
    // step draw it once more from here.
    if (isPrivate(this._cacheMsg)) this._cacheMsg = undefined;
    this._cachePrivateMsg = undefined;
  }

  /** One step. Each calls the next. */
  private LITTLE_CHAT_Handler(): void {
    // Old tweens have to end first, or they would go on changing the positions and the alpha that
    // move resets.
    this.stopMoves();
    // Read before a new private line is pinned below, since the movement depends on how this step
    // began.
    const wasPinned = !!this._cachePrivateMsg;
    this.chatTextRender(this._cachePrivateMsg ?? this._cacheMsg, this._LittleText_1);
    const next = this.takeNext();
    if (isPrivate(next) && wasPinned) {
      // Its place is taken: the pinned line goes first, and this one waits for the next turn.
      services.data.ChatNode.littleChatDates.unshift(next!);
      // With A pinned and B arriving, B goes back to the front and both fields are emptied. The
      // call below then finds nothing pinned, draws an empty upper row, takes B again and lets it
      // rise into place. So it calls itself just once.
      this._cachePrivateMsg = this._cacheMsg = undefined;
      this.LITTLE_CHAT_Handler();
      return;
    }
    if (isPrivate(next)) this._cachePrivateMsg = next;
    this.chatTextRender(next, this._LittleText_2);
    this.move(wasPinned, isPrivate(next));
    // The step and its tweens last equally long, so the next one begins when the rows have
    // arrived. It is booked even when the queue is empty.
    clock.once(time, this, this.LITTLE_CHAT_Handler);
  }

  private takeNext(): ChatInfoBean | undefined {
    // Takes the line out of the shared queue. An empty queue gives undefined, which clears the
    // upper row one step later.
    this._cacheMsg = services.data.ChatNode.littleChatDates.shift();
    return this._cacheMsg;
  }

  private move(isPinned: boolean, keepsColour: boolean): void {
    const { _LittleText_1: upper, _LittleText_2: lower, pane } = this;
    upper.alpha = lower.alpha = 1;
    pane.posY = 0;
    // Under a pinned line the pane stands still and the lower row alone climbs from 108 to 54.
    // Otherwise it starts at 54 and the whole pane scrolls by 54, which carries both rows.
    lower.m_n0.y = isPinned ? 2 * rowHeight : rowHeight;
    const isEmpty = !upper.m_n0.visible && !lower.m_n0.visible;
    if (isEmpty) return;
    if (isPinned) tween(lower.m_n0, { y: rowHeight }, time);
    else tween(pane, { posY: rowHeight }, time);
    // The line that passes fades: the lower one under a pin, else the upper one. When a private
    // line arrives, nothing fades.
    if (!keepsColour) tween(isPinned ? lower : upper, { alpha: 0 }, time);
  }

  private stopMoves(): void {
    const { _LittleText_1: upper, _LittleText_2: lower, pane } = this;
    // The alpha runs on the rows, the height on the inner part of the lower one and the scrolling
    // on the pane, so each has to be stopped.
    for (const target of [upper, lower, lower.m_n0, pane]) stopTweens(target);
  }

  private chatTextRender(message: ChatInfoBean | undefined, { m_n0: row }: TickerRowView): void {
    // move reads this to tell whether there is anything to show, so it must be set for an empty
    // row too.
    row.visible = !!message;
    if (!message) return;
    const { m_n1: head, m_n2: text, m_c1 } = row;
    const sender = message.sender[0];
    if (sender) {
      drawRoleHead(head, new RoleInfo(sender));
    } else {
      // A line without a sender first gets the plain head, then its own pictures over it; in the
      // other order they would be replaced.
      itemRoleHead(head, { avatar: 0, avatarFrame: 0 });
      head.m_icon.url = ResPath.getMainIcon('liaotian_bjse');
      head.m_frame.url = ResPath.getFrameIcon('liaotian_xhhtx');
    }
    text.color = isPrivate(message) ? GlobalConst.PURPLE : GlobalConst.WHITE;
    // Only what a player has typed goes through typedText; a line with a promptIndex or without a
    // sender has its guild buttons removed instead.
    const written =
      sender && !message.promptIndex ? typedText(message.condition) : withoutGuildButtons(message.condition);
    text.html = UBB2HTML(getFaceHtmlText(written.replaceAll('\f', '')));
    m_c1.selectedIndex = message.chattype === Channel.horn ? 1 : 0;
  }
}
