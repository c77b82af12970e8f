/*
 * Asks for a yes or no about an item and shows the item's icon with the number in the player's
 * bag. The close button is hidden, so the two buttons below are the ways to answer. `answersFirst`
 * is not set here as it is in the other alert dialogs, so the base class decides the order of
 * answering and closing.
 */
import { inBag, itemIconUrl } from '../../data/config/itemProtoManager';
import { lang } from '../../framework/utils/lang';
import { shortNumberByUnit } from '../../framework/utils/text';
import type { Answer } from '../framework/alerts';
import { dialog } from '../framework/dialog';
import { drawByMeans } from '../framework/drawnByMeans';
import { layout } from '../framework/layout';
import { setObjPos } from '../framework/utils/placing';
import { AppPreload } from '../packages/AppPreload';
import { showOneTxt } from './messageMarkup';

const View = layout(AppPreload, 'AlertOKDialog2', {
  frame: 'm_n0',
  content: 'm_contentTxt',
  icon: 'm_icon',
  label: 'm_curTxt',
  held: 'm_curNum',
  cancel: 'm_QX',
  ok: 'm_QD',
});

const leastHeight = 166;

/**
 * Arguments go by position. A null button title takes the usual text, a null message shows as
 * empty.
 */
export type AlertOKDialog2Args = [
  itemId: number,
  title: string | null,
  msg: string | null,
  cancelTitle: string | null,
  okTitle: string | null,
  call?: Answer | null,
];

/** Asks about an item, of which it shows how many the player has. Answers 0 for cancel and 1 for OK. */
export class AlertOKDialog2 extends dialog(View) {
  override initLogic() {
    const { frame, label, cancel, ok } = this.ui;
    frame.m_closeBtn.visible = false;
    label.text = lang('107222');
    this.click(cancel, () => this.answer(0));
    this.click(ok, () => this.answer(1));
  }

  override fill([itemId, title, msg, cancelTitle, okTitle, call = null]: AlertOKDialog2Args) {
    const { content, icon, label, held, cancel, ok } = this.ui;
    this.callback = call;
    this.title = title;
    // Only null or undefined takes the usual text: an empty title stays empty, unlike in
    // `AlertDialog`.
    cancel.title = cancelTitle ?? lang('cancel');
    ok.title = okTitle ?? lang('sure');
    showOneTxt(content, msg ?? '');
    this.stretchToText(content, leastHeight);
    icon.url = itemIconUrl(itemId);
    drawByMeans(held, () => {
      held.text = shortNumberByUnit(inBag(itemId));
    });
    setObjPos([label, icon], 322, -21);
  }
}
