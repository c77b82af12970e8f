/*
 * Lets the player write a line and send it to the horn channel for one horn. Opening forgets any
 * earlier sending, refresh reads how many horns are held, and sending notes how many should then
 * be left. Success shows either by the chat's answer or by a refresh that finds that number; both
 * end in the same method, which prompts only once for a sending. The buy button leaves the dialog
 * for another panel.
 */
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { GameConfig } from '../../../core/gameConfig';
import { held } from '../../../data/config/gods/costs';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { Channel } from '../../../data/nodes/society/chatChannel';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { fullVerPath } from '../../../framework/utils/fileAddress';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { getWidth } from '../../../framework/utils/measure';
import { getSpaces } from '../../../framework/utils/text';
import { ChatInput, useLengthOfLanguage, wordsToSend } from '../../common/chat/chatInput';
import { showEmojiPanel } from '../../common/chat/emojiPanel';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { link_Click } from '../../framework/utils/links';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'HornChatWind', {
  frame: 'm_n0',
  input: 'm_n1',
  counter: 'm_n2',
  emoji: 'm_n3',
  send: 'm_n4',
});

const HORN = 1500450090;
const SENT = 101015;
const EMOJIS_X = 87;

/** Where the player writes what a horn shall tell everybody. */
export class HornChatDlg extends dialog(View) {
  private hornNum = 0;
  /** How many horns are left once the words are out; nothing while none are on their way. */
  private leftAfterwards: number | undefined;
  private input!: ChatInput;

  override initLogic() {
    const { input, counter, emoji, send } = this.ui;
    useLengthOfLanguage();
    this.input = new ChatInput(input);
    this.title = lang('speakerchat1');
    const icon = itemIconUrl(HORN);
    counter.m_n1.url = icon;
    const label = `[img=40,40,0,middle]${fullVerPath(icon)}[/img]1${getSpaces(2)}${lang('65')}`;
    // The width comes from the measured markup and has to be set before the centring below, which
    // uses it: a label 120 wide in a button 200 wide lands at x = 40.
    send.m_n2.width = getWidth(send.m_n2, UBB2HTML(label));
    send.m_n2.x = (send.width - send.m_n2.width) / 2;
    this.click(emoji, () =>
      showEmojiPanel(this, cell => this.emojiHandler(cell.data), emoji, false, EMOJIS_X),
    );
    this.offers(send, () => ({
      costs: [{ id: HORN, num: 1 }],
      priceField: send.m_n2,
      does: () => this.onSendClick(),
    }));
    this.click(counter, () => this.onBuyClick());
  }

  override onOpen() {
    // A number kept from an earlier opening could match the count of a later refresh and announce
    // a sending that is long past.
    this.leftAfterwards = undefined;
  }

  override refresh() {
    this.hornNum = held(HORN);
    this.ui.counter.m_n3.text = String(this.hornNum);
    // The answer may have been lost with the connection, but the horn tells.
    if (this.hornNum === this.leftAfterwards) this.tellSent();
  }

  private emojiHandler(code: unknown): void {
    this.playBtnSound();
    this.input.addEmoji(code);
  }

  private onSendClick(): void {
    const words = wordsToSend(this.input.text, GameConfig.IS_CN_TW);
    // Without words nothing is sent and no horn is expected to go, so leftAfterwards stays as it
    // is.
    if (!words) services.floatTip(lang('66'));
    else {
      // Set before the message goes out, so that an answer finds it. With 5 horns held it becomes
      // 4: a refresh that still counts 5 stays silent, one that counts 4 reports success.
      this.leftAfterwards = this.hornNum - 1;
      services.data.ChatNode.sendChatMsg(Channel.horn, words, 0n, [], 0, [], ({ chattype }) => {
        if (chattype === Channel.horn) this.tellSent();
      });
    }
  }

  private tellSent(): void {
    // Of the answer and the refresh, the second to come finds the number already taken and leaves,
    // which keeps the prompt from showing twice.
    if (this.leftAfterwards === undefined) return;
    this.leftAfterwards = undefined;
    services.showPrompt(SENT);
  }

  private onBuyClick(): void {
    this.closeHandler();
    link_Click('Panel_127');
  }

  /** Makes way for the place where horns are to be had. */
  private closeHandler(): void {
    this.onHideSelf();
    // The dialog hides in either case; the state of the page in the layers is reset, and the page
    // notified, only while ChatShow is set.
    if (!GameUtils.ChatShow) return;
    const layers = DisplayLayerManager.Instance;
    layers.pageInShowUIType = -1;
    layers.pageInShowUIFoot = 0;
    this.sendUIMsg(UIMsgType.notifyPage, { type: 0, data: false });
  }
}
