/*
 * Lists items under a line of text, with a button whose title the opener may choose. The handlers
 * and rows are set up once, and each filling replaces the texts, the callback and the items.
 */
import { lang } from '../../../framework/utils/lang';
import type { ItemListArgs2 } from '../../framework/alerts';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { showItem } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'AlertItemList2', {
  frame: 'm_frame',
  subTitle: 'm_subTitleTxt',
  list: 'm_list',
  sure: 'm_sureBtn',
});

const LEAST_HEIGHT = 60;

/** Shows items to be confirmed. The opener hears of either button. */
export class AlertItemList2 extends dialog(View) {
  protected override answersFirst = true;

  override initLogic() {
    this.click(this.ui.frame.m_closeBtn, () => this.answer());
    // Both buttons answer without a value, so the opener can't tell from it which one was pressed.
    this.click(this.ui.sure, () => this.answer());
    this.ui.list.rows<readonly [number, number]>(([id, count], icon) => {
      showItem(icon, id, count, ItemClick.tipsAndWays);
    });
  }

  override fill({ title, subTitle, call = null, okTitle, itemDatas }: ItemListArgs2) {
    this.title = title;
    const { subTitle: text } = this.ui;
    text.text = subTitle ?? '';
    this.stretchToText(text, LEAST_HEIGHT);
    // An empty title falls back to the usual word too, not only a missing one.
    this.ui.sure.title = okTitle || lang('sure');
    this.callback = call;
    this.ui.list.items = itemDatas ?? [];
  }
}
