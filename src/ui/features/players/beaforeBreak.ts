import { lang } from '../../../framework/utils/lang';
import { LocalStorge } from '../../../framework/utils/localStorge';
import { UBB2HTML } from '../../../framework/utils/markup';
import { getWidth } from '../../../framework/utils/measure';
import { onTap } from '../../framework/buttonEffects';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'CheckConfirmDialogCom', {
  frame: 'm_n43',
  line: 'm_content',
  box: 'm_CheckBox1',
  tick: 'm_Check',
  label: 'm_n32',
  cancel: 'm_QX',
  sure: 'm_QD',
});

/** The question, the item that it is about, and how many of it. The answer has the tick in place of the question. */
export interface BeaforeBreakArgs {
  a: string;
  b: bigint | number;
  c?: number;
}

const LEADING = 10;

/** Asks before something is done to an item. What "don't ask again" means is up to the opener. */
export class BeaforeBreak extends dialog(View) {
  override readonly renewal = 'closes';
  protected override answersFirst = true;

  override initLogic() {
    const { box, tick, label, cancel, sure } = this.ui;
    label.text = lang('102159');
    cancel.title = lang('468');
    sure.title = lang('469');
    box.touchable = true;
    onTap(box, () => {
      tick.visible = !tick.visible;
    });
    this.click(cancel, () => this.onHideSelf(true));
    this.click(sure, () => this.answer({ a: tick.visible, b: this.args.b, c: this.args.c }));
  }

  override fill({ a: question }: BeaforeBreakArgs) {
    const { line, tick } = this.ui;
    line.width = line.m_n2.width = getWidth(line.m_n2, UBB2HTML(question), 0, LEADING);
    line.x = (this.View!.width - line.width) / 2;
    tick.visible = LocalStorge.NoticeState;
  }
}
