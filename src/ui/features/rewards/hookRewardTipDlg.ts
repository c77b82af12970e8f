import { ResPath } from '../../../core/resPath';
import { showPureTxt } from '../../common/messageMarkup';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'HookRewardTip', {
  frame: 'm_n0',
  picture: 'm_n3',
  button: 'm_n4',
  text: 'm_n5',
});

/** Comes as the `others` of the opening. */
export interface HookRewardTip {
  content: string;
  bt_right: { title: string };
}

/** A word about the idle fight's rewards. Only its button runs the opener's callback. */
export class HookRewardTipDlg extends dialog(View) {
  protected override answersFirst = true;

  override initLogic() {
    this.ui.picture.url = `${ResPath.UIPath}gj_xhh_title.png`;
    this.click(this.ui.button, () => this.answer());
  }

  override refresh() {
    const tip = this.dataVO?.others as HookRewardTip | null | undefined;
    const { button, text } = this.ui;
    button.title = tip?.bt_right.title ?? '';
    showPureTxt(text, tip?.content ?? '');
  }
}
