/*
 * Fills a confirm dialog with a question and runs the caller's `cb` only when the sure button is
 * tapped. The fixed texts and the handlers are set in `initLogic`, and what changes with the
 * arguments in `fill`. The tick's visibility is itself the state of the check box: the box flips
 * it, the sure button reads it.
 */
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { type Spending, setSpendDiamondConfirm } from '../../framework/utils/confirmations';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'CheckConfirmDialogCom', {
  frame: 'm_n43',
  question: 'm_n47',
  box: 'm_CheckBox1',
  tick: 'm_Check',
  label: 'm_n32',
  cancel: 'm_QX',
  sure: 'm_QD',
  kind: 'm_type',
});

export interface SpendDiamondConfirmArgs {
  type: Spending;
  cost: number;
  msg: string;
  cb: () => void;
}

/** Asks before diamonds are spent, until the player wants no more questions of this kind. */
export class SpendDiamondConfirm extends dialog(View) {
  override readonly renewal = 'closes';

  override initLogic() {
    const { kind, label, cancel, sure, box, tick } = this.ui;
    kind.selectedIndex = 1;
    label.text = lang('102159');
    cancel.title = lang('468');
    sure.title = lang('469');
    this.click(cancel, () => this.onHideSelf());
    this.click(sure, () => {
      // Read at the tap and taken out before the dialog hides, so that `cb` does not depend on
      // what hiding does to the arguments.
      const { type, cost, cb } = this.args;
      // Who cancels still wants to be asked.
      if (tick.visible) setSpendDiamondConfirm(false, type, cost);
      // Hiding comes before `cb`, so a dialog that `cb` opens is not requested while this one is
      // still to be hidden.
      this.onHideSelf();
      cb();
    });
    this.click(box, () => {
      tick.visible = !tick.visible;
    });
  }

  override fill(args: SpendDiamondConfirmArgs) {
    this.title = lang('201');
    this.ui.question.html = args.msg ?? '';
    // A tick from an earlier filling must not count for this question, so each one starts without
    // it.
    this.ui.tick.visible = false;
  }
}
