import { ResPath } from '../../../core/resPath';
import { UBB2HTML } from '../../../framework/utils/markup';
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
    const content = (tip?.content ?? '')
      .replace('[[', '[')
      .replace(']]', ']')
      .replace('<br/>', '\n')
      .replace('<br>', '\n');
    text.html = UBB2HTML(content);
  }
}
