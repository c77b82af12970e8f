/*
 * Takes everything the item count dialog shows from the opener's offer, read again on each
 * refresh, and tells a running guide of the confirming tap before the answer goes out.
 */
import { tutorial } from '../../../core/tutorial';
import type { BatchTips4Param, Offered } from '../../framework/alerts';
import { ItemCountDialog } from './itemCountDialog';

const GUIDE_CONFIRM = 100073;

/** For whatever the opener describes. */
export class ItemBatchHandleTips4 extends ItemCountDialog {
  override fill(_args: Offered<BatchTips4Param>) {
    this.refresh();
  }

  override refresh() {
    this.show(this.args.offer());
  }

  protected override _btnClick() {
    tutorial.guide?.triggerGuideByCodeModel(GUIDE_CONFIRM);
    super._btnClick();
  }
}
