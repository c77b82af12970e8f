/*
 * Describes an item and, if it was opened from the bag, offers to sell or use it. `recordOf` turns
 * the three forms of arguments into one `ItemInfo`, which `fill` keeps in `item`; both buttons
 * later combine that record with the slider's count. Selling sends a message from here, while
 * using only answers whoever opened the dialog.
 */
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ItemInfo } from '../../../protocol/itemRecords';
import { ItemOrigin, type ItemUse } from '../../framework/utils/itemDialogs';
import { ItemCountDialog } from './itemCountDialog';

/** A record, an item's model, or a list with one of them: each kind of items has its own form. */
export type ItemTipsArgs = ItemInfo | number | readonly unknown[];

/** Tells what an item is. From the bag, it can be used and sold. */
export class ItemTips extends ItemCountDialog {
  private item = new ItemInfo();

  initLogic() {
    super.initLogic();
    this.ui.left.title = lang('sellItem');
    this.click(this.ui.left, () => {
      services.data.BagData.sendSellItemMsg(this.item.itemId, this.slider.count);
      this.onHideSelf();
    });
    this.click(this.ui.right, () => this.use());
  }

  fill(args: ItemTipsArgs) {
    const { about, buttons, right, cost, rule } = this.ui;
    this.item = recordOf(args);
    const { itemModelId, num, itemId } = this.item;
    const row = this.showItem(itemModelId);
    // A record made from a bare model may have no id of its own, so the origin alone isn't enough.
    const inBag = this.dataVO?.others === ItemOrigin.bag && itemId > 0n;
    this.title = lang('itemInfo');
    rule.text = '';
    cost.visible = false;
    about.text = ModeTextProtoManager.Instance.get_q_item_desc(row.q_descid);
    // Page 0 of the buttons needs both an item in the bag and a `q_manualsell` of 1.
    buttons.selectedIndex = inBag && row.q_manualsell === 1 ? 0 : 1;
    right.title = lang(inBag && this.callback ? 'Use' : 'sure');
    // Outside the bag the maximum is 1, which hides the count bar.
    this.askCount(inBag ? num : 1, 1, () => {});
  }

  private use() {
    const { itemId, itemModelId } = this.item;
    const use: ItemUse = { num: this.slider.count, itemId, itemMid: itemModelId };
    this.answer(use);
  }
}

function recordOf(args: ItemTipsArgs): ItemInfo {
  // In a list the first `ItemInfo` wins. Without one `known` is undefined, and the third entry is
  // read as the model: [0, 0, 1006] gives 1006.
  const known = Array.isArray(args) ? args.find(one => one instanceof ItemInfo) : args;
  if (known instanceof ItemInfo) return known;
  const itemModelId = typeof known === 'number' ? known : Number((args as readonly unknown[])[2]);
  const held = ItemProtoManager.Instance.getItemByMId(itemModelId).item_s;
  // The model is written last, so it holds whatever the spread record contains.
  return new ItemInfo({ ...held, itemModelId });
}
