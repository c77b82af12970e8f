/*
 * Lets the player sponsor a creator by typing or pasting a pay code, or end a standing
 * sponsorship. Which of the two states shows depends on SIA_API.bindAnchor: draw reads it at each
 * display and each update message, and the button reads it anew when clicked. The click only calls
 * SIA_API; the page changes when the update message comes.
 */
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { MSG_UPDATE_BIND_ANCHOR, SIA_API } from '../../../data/nodes/welfare/siaApi';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { defString } from '../../../framework/utils/text';
import { innerPage } from '../../common/activities/innerActivityBasePage';
import { askFirst } from '../../common/askFirst';
import { copyText } from '../../common/copyText';
import { layout } from '../../framework/layout';
import { PageNewActivity } from '../../packages/PageNewActivity';
import { drawCreator, openChannel, SPONSORS_PICTURE } from './creatorCard';

const View = layout(PageNewActivity, 'SIABindPage', {
  picture: 'm_n2',
  details: 'm_n3',
  card: 'm_n4',
  paste: 'm_n7',
  button: 'm_n8',
  codeLabel: 'm_n10',
  input: 'm_n11',
  prompt: 'm_n12',
  code: 'm_n13',
  about: 'm_n14',
  state: 'm_bind',
});

/** Binds the player to a creator by his pay code, and ends that. */
export class SIA_Bind_Page extends innerPage(View) {
  override initLogic() {
    const { picture, details, card, paste, button, codeLabel, input, prompt, about } = this.ui;
    picture.url = SPONSORS_PICTURE;
    details.title = lang('230004');
    paste.title = lang('pasteText');
    prompt.text = lang('230007');
    codeLabel.text = lang('230008');
    about.text = lang('230009');
    input.on('focus', () => (prompt.alpha = 0));
    // Text left in the field keeps the prompt hidden: for 'OWL-7' the negation is false and alpha
    // becomes 0, for an empty field it becomes 1.
    input.on('blur', () => (prompt.alpha = Number(!input.text)));
    this.click(details, () => SDKOperate.OpenURL(SIA_API.siaUrl));
    this.click(paste, this.paste);
    this.click(button, this.bindOrEnd);
    this.click(card.m_n3, () => copyText(SIA_API.bindAnchor?.payCode));
    this.click(card.m_n4, openOwnChannel);
    this.listen(MSG_UPDATE_BIND_ANCHOR, this.draw);
  }

  /**
   * Without a creator draw leaves the field alone, so text from an earlier visit has to go here.
   */
  override onOpen() {
    this.emptyInput();
  }

  override onDisplay() {
    this.draw();
  }

  private draw() {
    const { state, button, code, card } = this.ui;
    const creator = SIA_API.bindAnchor;
    // Each login tells anew whom the player sponsors. While it is nobody, he may be typing a code.
    if (creator) this.emptyInput();
    state.selectedIndex = Number(!!creator);
    button.m_txt.text = creator ? lang('230005') : lang('230006');
    code.text = defString(creator?.payCode);
    if (creator) drawCreator(card, creator);
  }

  private emptyInput() {
    this.ui.input.text = '';
    this.ui.prompt.alpha = 1;
  }

  private paste() {
    SDKOperate.getClipboarTxt(text => {
      const [pasted, empty] = langList('100115');
      services.floatTip(text ? pasted : empty);
      // The text arrives in a callback, when the page may already be disposed of; then the tip
      // still shows but the field isn't touched.
      if (!text || this.isDispose) return;
      this.ui.input.text = text;
      this.ui.prompt.alpha = 0;
    });
  }

  /**
   * A standing binding goes first: the button then asks before ending it, whatever the field
   * holds. Otherwise a code is sent as typed, and an empty field brings only a tip.
   */
  private bindOrEnd() {
    const code = this.ui.input.text;
    if (SIA_API.bindAnchor) askFirst(lang('230010'), SIA_API.sponsor_canceled);
    else if (code) SIA_API.sponsor_create(code);
    else services.floatTip(lang('230014'));
  }
}

/** The record of a binding may lack the address that the list of creators has. */
function openOwnChannel(): void {
  const { bindAnchor: own, anchorList } = SIA_API;
  if (!own) return;
  // While there is no list yet, a record without an address leads to nothing; once there is one
  // that lacks the pay code, the error is logged.
  const creator = own.channelAddress ? own : anchorList?.find(({ payCode }) => payCode === own.payCode);
  if (creator) openChannel(creator);
  else if (anchorList) H5Console.error('no creator has the pay code', own.payCode);
}
