/*
 * Fills the shared count dialog with one item, its texts and a running price, and hands the chosen
 * count to the caller. `fill` draws the fixed parts and then asks for the count; the slider's
 * choices come back to `showPrice`, while the right button reads the slider itself. A price beyond
 * what the player holds is only shown in red and doesn't bar confirming.
 */
import { ResPath } from '../../../core/resPath';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { ItemCountDialog } from './itemCountDialog';

/** What `batchHandleTips00` hands over. */
export interface ItemBatchHandleTipsArgs {
  itemRefID: number;
  itemNum: number;
  maxNum: number;
  call: (count: number) => void;
  /** The price of one, and whether the price follows the count. */
  oneCount: number;
  isChangeCount: boolean;
  /**
   * The item in which the price is paid; null hides the price.
   */
  costId: number | null;
  defaultTimes: number;
  title: string | null;
  subDesc1: string | null;
  subDesc2: string | null;
  btnTitle: string | null;
  content: string;
}

/** Asks how often something is to be bought or used. */
export class ItemBatchHandleTips extends ItemCountDialog {
  initLogic() {
    super.initLogic();
    this.ui.left.title = lang('cancel');
    this.click(this.ui.left, () => this.onHideSelf());
    this.click(this.ui.right, () => this.confirm());
  }

  fill(args: ItemBatchHandleTipsArgs) {
    const { about, rule, right } = this.ui;
    const item = this.showItem(args.itemRefID, args.itemNum);
    this.title = args.title;
    about.text = ModeTextProtoManager.Instance.get_q_item_desc(item.q_descid);
    // Descriptions that are null or empty drop out, so they leave no stray space.
    rule.html = UBB2HTML([args.subDesc1, args.subDesc2].filter(Boolean).join(' '));
    right.title = args.btnTitle ?? lang('sure');
    this.askCount(args.maxNum, args.defaultTimes, count => this.showPrice(count));
  }

  private showPrice(count: number) {
    const { costId, oneCount, isChangeCount } = this.args;
    const { cost } = this.ui;
    cost.visible = costId !== null && oneCount > 0;
    if (costId === null) return;
    cost.m_icon.url = ResPath.getGoodsIcon(ItemProtoManager.Instance.getProto(costId).q_icon_id);
    // With `oneCount` 50 and a count of 3 the price is 150 if it follows the count, and 50 if not.
    const price = isChangeCount ? oneCount * count : oneCount;
    cost.m_txt.text = shortNumberByUnit(price);
    cost.m_txt.color =
      ItemProtoManager.Instance.getBagNumByMid(costId) < price ? GlobalConst.RED : GlobalConst.WHITE;
  }

  private confirm() {
    const { call } = this.args;
    // The count is taken before the dialog hides, so `call` gets the player's choice whatever
    // hiding does to the slider.
    const { count } = this.slider;
    this.onHideSelf();
    call(count);
  }
}
