/*
 * Lets the player write a comment, checks it and sends it for gold. Leaving the input field cuts
 * an overlong text, and the send button checks cooldown, content, length and gold once more before
 * the request goes out. The dialog closes through the arriving answer, while hasGone compares the
 * player's gold with the amount expected after payment. The cooldown comes from the guess data and
 * is shown anew with each update message.
 */
import { GameConfig } from '../../../core/gameConfig';
import { GOLD } from '../../../data/config/currencies';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { TopArenaProtoMgr } from '../../../data/config/peakArena/topArenaProtoMgr';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { TopGuessModel } from '../../../data/nodes/peakArena/topGuessModel';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { specailStrLenth } from '../../../framework/utils/text';
import { ResSendBCChannelMsg } from '../../../protocol/chat';
import { alertOK } from '../../framework/alerts';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { showPriceNumber } from '../../framework/utils/itemTexts';
import { PagePeakArena } from '../../packages/PagePeakArena';

const View = layout(PagePeakArena, 'SendBulletDlg', {
  frame: 'm_n0',
  input: 'm_n2',
  placeholder: 'm_n3',
  send: 'm_n4',
  gold: 'm_n5',
  price: 'm_n6',
});

const Prompt = { tooLong: 27027, tooLittleGold: 103113 } as const;
const settings = TopArenaProtoMgr.Instance;

/** Writes a comment that flies over the matches. */
export class SendBulletDlg extends dialog(View) {
  /** The gold that is left when the comment is out; nothing before it was sent. */
  private goldAfterwards?: number;
  /** Once a comment has arrived. By then the next may be half written in the same dialog. */
  private closeSent = () => {};

  override initLogic() {
    const { input, placeholder, send } = this.ui;
    const hidePlaceholder = () => {
      placeholder.visible = false;
    };
    this.title = lang('113052');
    placeholder.text = lang('113042', settings.bulletMaxLen);
    input.on('focus', hidePlaceholder);
    input.on('change', hidePlaceholder);
    input.on('blur', () => {
      // The cut comes first, so the placeholder is decided by the text that is really left.
      this.limitLength();
      placeholder.visible = !input.text;
    });
    this.click(send, this.send);
    this.listen(TopGuessModel.MSG_UPDATE_SENDBULLET_CD, this.showCooldown);
    this.listen(TopGuessModel.MSG_PUSH_BULLET, (answer: unknown) => {
      // Other answers arrive under the same message too; only this type counts as the sent
      // comment.
      if (answer instanceof ResSendBCChannelMsg) this.closeSent();
    });
  }

  override onOpen() {
    // Clears the sum of an earlier sending, which the player's gold might happen to equal.
    this.goldAfterwards = undefined;
  }

  override hasGone() {
    // With 500 gold and a price of 50, sending notes 450, and this turns true once the gold is
    // 450. Before any sending the note is undefined, which equals no amount.
    return services.data.CharactorInfo.gold === this.goldAfterwards;
  }

  override onDisplay() {
    const { input, placeholder, gold, price } = this.ui;
    input.text = '';
    placeholder.visible = true;
    showPriceNumber(price, { id: GOLD, num: settings.bulletCost });
    gold.url = itemIconUrl(GOLD);
    this.showCooldown();
  }

  private showCooldown() {
    const { send } = this.ui;
    const { sendCdTime } = services.data.topGuess.getData();
    send.title = lang('113044') + (sendCdTime > 0 ? `(${lang('seconds', sendCdTime)})` : '');
    send.m_look.selectedPage = sendCdTime > 0 ? 'grey' : 'gold';
    send.touchable = sendCdTime <= 0;
  }

  private send() {
    const { topGuess, CharactorInfo } = services.data;
    const written = this.ui.input.text;
    // In these languages spaces are dropped before the checks, so they don't count towards the
    // length and aren't sent.
    const text = GameConfig.IS_CJK_LANGUAGE ? written.replaceAll(' ', '') : written;
    if (topGuess.getData().sendCdTime > 0) return;
    // Matches the empty text as well as one made only of plain or full-width spaces.
    if (/^[ \u3000]*$/.test(text)) services.floatTip(lang('66'));
    else if (specailStrLenth(text) > settings.bulletMaxLen)
      services.floatTip(lang('113043', settings.bulletMaxLen));
    else if (CharactorInfo.gold < settings.bulletCost) services.showPrompt(Prompt.tooLittleGold);
    else {
      // Both notes are set before the request, so they are in place whenever the answer comes.
      this.goldAfterwards = CharactorInfo.gold - settings.bulletCost;
      this.closeSent = this.closesThis;
      topGuess.reqSendBullet(text);
    }
  }

  private limitLength() {
    const { input } = this.ui;
    const { bulletMaxLen } = settings;
    let length = 0;
    // The length keeps growing past the limit, so whatever follows the first character that
    // doesn't fit is dropped too. With a limit of 5 and lengths 2, 2, 2, 1 the sums are 2, 4, 6,
    // 7, and two characters stay. Spreading the string keeps surrogate pairs whole.
    const fitting = [...input.text].filter(character => {
      length += specailStrLenth(character);
      return length <= bulletMaxLen;
    });
    if (length <= bulletMaxLen) return;
    input.text = fitting.join('');
    // The limit is told in characters: a limit of 40 reads as 20 in these languages, and as 40
    // elsewhere.
    const characters = GameConfig.IS_CJK_LANGUAGE ? bulletMaxLen / 2 : bulletMaxLen;
    const text = PromptProtoMgr.Instance.wrapText(Prompt.tooLong, characters);
    alertOK(text, null, { okTitle: lang('sure'), isModal: false, showClose: false });
  }
}
