/*
 * Shows one mail and lets the player claim what it brings or delete it. `fill` draws the words and
 * items from the `MailDetail`, while the state of the attachment is read through `mail`, which
 * looks in the node each time. After a claim, a deletion or a new list, `takeNews` either closes
 * the dialog, if the node has lost the mail, or redraws the action button.
 */
import { Attachment } from '../../../data/nodes/society/mailDataNode';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { timestampFormat } from '../../../framework/utils/times';
import {
  type AttachmentItem,
  type MailDetail,
  type MailSimple,
  ResMailDeleteStatusMsg,
  ResMailItemStatusMsg,
  ResMailSimpleListMsg,
} from '../../../protocol/mail';
import { setFittingTitle } from '../../common/buttonTitle';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { itemUIType, showItem } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { PageSociety } from '../../packages/PageSociety';
import { deletion } from './mailButtons';
import { Template, wordsOf } from './mailTexts';

const View = layout(PageSociety, 'EmailDialog', {
  frame: 'm_n0',
  subject: 'm_n10',
  time: 'm_n9',
  body: 'm_n3',
  items: 'm_n7',
  remove: 'm_n4',
  action: 'm_n5',
  buttons: 'm_buttonType',
  hasItems: 'm_reward',
});

const LEADING = 8;

/** The button's colour and text. */
type Action = readonly [color: 'gold' | 'grey', title: string];

/** By `isAttachment`. */
const actions: Readonly<Record<number, Action>> = {
  [Attachment.waiting]: ['gold', '132'],
  [Attachment.claimed]: ['grey', '136'],
};

/** One mail: its text, and what it brings. */
export class EmailItemDialog extends dialog(View) {
  override initLogic() {
    const { items, remove, action, body } = this.ui;
    this.title = lang('102239');
    body.m_n0.leading = LEADING;
    setFittingTitle(remove, lang('102234'));
    items.rows<AttachmentItem>(({ itemModelId, num }, icon) => {
      showItem(icon, itemModelId, num, ItemClick.tipsAndWays);
      itemUIType(icon, 0);
    });
    // The state is read inside the function, so once the items are claimed the question changes
    // from text 102231 to 102232.
    this.offers(remove, () => {
      const { mailId, isAttachment } = this.mail;
      return deletion(isAttachment === Attachment.waiting ? '102231' : '102232', [mailId]);
    });
    this.click(action, this.onClickHandler);
    // The frame in between lets the node take in the message before its data is read, whichever
    // listener is called first.
    for (const news of [ResMailItemStatusMsg, ResMailDeleteStatusMsg, ResMailSimpleListMsg])
      this.listen(news, () => this.nextFrame(this.takeNews));
  }

  /**
   * `mail` falls back to the summary handed over, so the id is still known when the node has
   * dropped the mail.
   */
  override hasGone() {
    return !services.data.MailNode.find(this.mail.mailId);
  }

  override fill(detail: MailDetail) {
    const { subject, time, body, items, buttons, hasItems } = this.ui;
    const { title, text } = wordsOf(detail);
    subject.text = title;
    time.text = timestampFormat(detail.sendTime);
    buttons.selectedPage = this.isOfficeNews ? 'one' : 'two';
    hasItems.selectedIndex = detail.items.length ? 1 : 0;
    body.m_n0.html = this.isOfficeNews ? UBB2HTML(text) : `${lang('102235')}<br>${UBB2HTML(text)}`;
    // Needs the height of the new text, so it comes after the html. A text of 500 in a body of 300
    // can be dragged, one of 200 can't.
    body.scrollPane.touch = body.m_n0.height > body.height;
    body.scrollPane.scrollToStart();
    items.items = detail.items;
    this.showAction();
  }

  /** The node's newest summary: a list that came while the dialog is open has replaced the one handed over. */
  private get mail(): MailSimple {
    const handed = this.dataVO?.others as MailSimple;
    return services.data.MailNode.find(handed.mailId) ?? handed;
  }

  private get isOfficeNews(): boolean {
    return this.mail.tempId === Template.officeNews;
  }

  private takeNews() {
    if (this.hasGone()) this.onHideSelf();
    else this.showAction();
  }

  private showAction() {
    const { action } = this.ui;
    const closes: Action = ['gold', 'sure'];
    // Office news gets the closing button whatever its attachment says, and so does a state
    // without an entry in `actions`, such as `Attachment.none`. A claimed one is grey and can't be
    // pressed.
    const [color, title] = (!this.isOfficeNews && actions[this.mail.isAttachment]) || closes;
    action.m_color.selectedPage = color;
    action.touchable = color !== 'grey';
    setFittingTitle(action, lang(title));
  }

  /**
   * Has to agree with `showAction`: where the button reads `sure` for office news or a mail
   * without attachment, it closes. A claim leaves the button as it is; it turns grey when the
   * answer reaches `takeNews`.
   */
  private onClickHandler() {
    const { mailId, isAttachment } = this.mail;
    if (this.isOfficeNews || isAttachment === Attachment.none) this.onHideSelf();
    else if (isAttachment !== Attachment.claimed) services.data.MailNode.ReqGetMailItems([mailId]);
  }
}
