/*
 * Turns one string into a notice with a title, a text and up to two buttons. `fill` splits the
 * string at its bars and places the parts, and `offer` sets up a button: its caption, whether it
 * is seen and what a press does. A press hides this dialog, closes the ones listed for that button
 * and then follows the link, if there is one.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { GameConfig } from '../../../core/gameConfig';
import { type DialogType, DialogWindowType } from '../../../framework/dialogTypes';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import type { View as ViewOf } from '../../../platform/kit/package';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { link_Click } from '../../framework/utils/links';
import { AppPreload } from '../../packages/AppPreload';
import { alignMessage } from '../messageMarkup';

const View = layout(AppPreload, 'ConfirmDialog', {
  frame: 'm_n43',
  content: 'm_contentTxt',
  left: 'm_QX',
  right: 'm_QD',
});
type Button = ViewOf<(typeof AppPreload)['components']['Button']>;

const X = { left: 86, right: 398, alone: 242 } as const;
/** The dialogs that each button closes with this one. */
const AlsoCloses = {
  left: [DialogWindowType.QuickFightBuy, DialogWindowType.QuickFightDialog],
  right: [DialogWindowType.ArenaFightWindow],
};

/** A notice of the server, with up to two buttons that lead somewhere. */
export class ServerPushDialog extends dialog(View) {
  override fill(notice: string) {
    const { content, left, right } = this.ui;
    // `|Look!||There,Tips_231900` has an empty title, a text and just the right button. The text
    // itself can't contain a bar.
    const [title, text, leftPart = '', rightPart = ''] = notice.split('|');
    // True if exactly one part is filled. Both buttons then move to the middle, where the empty
    // one is hidden.
    const isAlone = !leftPart !== !rightPart;
    this.title = title;
    content.html = UBB2HTML(text);
    // Comes after the text is set, as the alignment may depend on its width.
    alignMessage(content, GameConfig.IS_CN_TW);
    this.offer(left, leftPart, 'cancel', AlsoCloses.left);
    this.offer(right, rightPart, 'sure', AlsoCloses.right);
    left.x = isAlone ? X.alone : X.left;
    right.x = isAlone ? X.alone : X.right;
  }

  private offer(button: Button, part: string, otherwise: string, alsoCloses: readonly DialogType[]) {
    // `There,Tips_231900` gives a caption and a link. Without a comma there is no link, and a
    // press just closes dialogs.
    const [caption, link] = part.split(',');
    button.title = button.m_n1.text = part ? caption : lang(otherwise);
    button.m_type.selectedIndex = GameConfig.IS_CJK_LANGUAGE ? 0 : 1;
    button.visible = !!part;
    this.click(button, () => {
      this.onHideSelf();
      for (const type of alsoCloses) closeDialogByType(type);
      // Only now: the link may lead to one of them.
      if (link) link_Click(link);
    });
  }
}
