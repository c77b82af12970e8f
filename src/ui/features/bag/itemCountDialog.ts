/*
 * Gives dialogs about one item their common layout, item display and count slider. A subclass
 * first runs `initLogic`, which ties the slider to its bar, and then draws with `showItem` and
 * `askCount`; upon confirming it reads the count from the slider.
 */
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { itemUI, itemUICnt, textQuality } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { Slider3Com } from '../../framework/widgets/slider3Com';
import { PageBag } from '../../packages/PageBag';

const View = layout(PageBag, 'ItemCountDlg', {
  frame: 'm_bg',
  icon: 'm_item',
  name: 'm_name',
  held: 'm_held',
  rule: 'm_rule',
  about: 'm_about',
  countBar: 'm_count',
  cost: 'm_cost',
  left: 'm_left',
  right: 'm_right',
  buttons: 'm_buttons',
});

/** Shows an item, and lets the player choose how many of it he means. */
export abstract class ItemCountDialog extends dialog(View) {
  protected readonly slider = new Slider3Com();

  initLogic() {
    this.slider.setCom(this.ui.countBar);
    this.slider.addListen();
  }

  /**
   * `count` is the number on the icon, whereas the number held is looked up in the bag. The item's
   * config row is returned for the subclass to read more from it.
   */
  protected showItem(modelId: number, count = 0) {
    const item = ItemProtoManager.Instance.getProto(modelId);
    itemUI(this.ui.icon, modelId, null, ItemClick.none);
    itemUICnt(this.ui.icon, count);
    this.ui.name.ubb = textQuality(item.q_quality, item.q_name);
    this.ui.held.text = lang('106305', ItemProtoManager.Instance.getBagNumByMid(modelId));
    return item;
  }

  /** Lets the player choose up to `max`, and tells every choice. */
  protected askCount(max: number, start: number, changed: (count: number) => void) {
    // With a maximum of 1 there is nothing to choose. The slider is still asked, since its count
    // is read later.
    this.ui.countBar.visible = max > 1;
    this.slider.ask(max, start, changed);
  }
}
