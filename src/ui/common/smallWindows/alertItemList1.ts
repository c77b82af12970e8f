/*
 * Lists items under a line of text, and can close itself after a given time. The rows are set up
 * once and read the pairs that each filling hands to the list.
 */
import { clock } from '../../../platform/clock';
import type { ItemListArgs } from '../../framework/alerts';
import { dialog } from '../../framework/dialog';
import { itemUI, itemUICnt, itemUIType } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'AlertItemList1', { frame: 'm_frame', tip: 'm_tipsTxt', list: 'm_list' });

const ALL_PARTS = 0;
const LEAST_HEIGHT = 60;

/** Shows items with their names. It may close by itself; the opener only hears of the close button. */
export class AlertItemList1 extends dialog(View) {
  protected override answersFirst = true;

  override initLogic() {
    this.click(this.ui.frame.m_closeBtn, () => this.answer());
    this.ui.list.rows<readonly [number, number]>(([id, count], icon) => {
      itemUI(icon, id);
      itemUIType(icon, ALL_PARTS);
      itemUICnt(icon, count, id);
    });
  }

  override fill({ title, subDesc, call = null, autoCloseSec = 0, itemDatas }: ItemListArgs) {
    this.title = title;
    const { tip } = this.ui;
    tip.text = subDesc ?? '';
    this.stretchToText(tip, LEAST_HEIGHT);
    this.callback = call;
    // A timer from an earlier filling would close the dialog in the middle of the new one.
    clock.clearAll(this);
    // Part of a second counts as a whole one: 2.5 becomes 3000 ms, while 0 means that it stays
    // open. This way out skips the answer.
    if (autoCloseSec > 0) this.later(1000 * Math.ceil(autoCloseSec), () => this.onHideSelf());
    this.ui.list.items = itemDatas ?? [];
  }
}
