/*
 * Shows an item of the table and asks how many of it to handle. Both fill and refresh lead to the
 * same path: the offer is asked for anew, joined with the item's name, quality, icon and texts,
 * and passed to the inherited show.
 */
import { ResPath } from '../../../core/resPath';
import { held } from '../../../data/config/gods/costs';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { lang } from '../../../framework/utils/lang';
import type { ItemBatchHandleTipsArgs, Offered } from '../../framework/alerts';
import { ItemCountDialog } from './itemCountDialog';

/** For an item of the table, with one price or none. */
export class ItemBatchHandleTips extends ItemCountDialog {
  override fill(_args: Offered<ItemBatchHandleTipsArgs>) {
    this.refresh();
  }

  override refresh() {
    // On the first fill a maximum of 0 still shows the dialog; on a later refresh it closes it.
    const args = this.args.offer();
    // An earlier order may have taken all that was left.
    if (args.maxNum <= 0 && !this.isFirstFill) {
      this.onHideSelf();
      return;
    }
    // Without defaultTimes, curCount becomes 2 - 1 = 1.
    const { oneCount = 0, costId, content = '', defaultTimes = 2 } = args;
    const item = ItemProtoManager.Instance.getProto(args.itemRefID);
    // Without a rule of its own the item's last line moves up.
    const texts = ModeTextProtoManager.Instance;
    const use = texts.get_q_item_desc(item.q_use_descid, 1);
    const own = [args.subDesc1, args.subDesc2].filter(Boolean).join(' ');
    // The caller's own lines come first, then content, then the number held. If content moves up
    // to this place, subDesc3 stays empty so that the same text does not appear twice.
    const firstLine = own || content || lang('106305', held(args.itemRefID));
    this.show({
      title: args.title ?? undefined,
      name: item.q_name,
      quality: item.q_quality,
      icon: ResPath.getGoodsIcon(item.q_icon_id),
      num: args.itemNum,
      max: args.maxNum,
      curCount: defaultTimes - 1,
      subDesc1: firstLine,
      subDesc2: use || texts.get_q_item_desc(item.q_descid),
      subDesc3: firstLine === content ? '' : content,
      btnTitle: args.btnTitle ?? lang('sure'),
      sellTitle: args.subIconTitle ?? undefined,
      costId,
      prices: [oneCount],
      sureCb: args.call,
    });
    const { costTitle, costIcon, cost } = this.ui;
    if (oneCount <= 0) costTitle.visible = costIcon.visible = cost.visible = false;
  }
}
