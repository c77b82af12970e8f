import type { CostInfo } from '../../../data/config/gods/costs';
import { ItemProtoManager, inBag, itemIconUrl } from '../../../data/config/itemProtoManager';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { inColor } from '../../../framework/utils/markup';
import { rich } from '../../../framework/utils/text';
import type { Loader } from '../../../platform/kit/loader';
import { CONFIRMED } from '../../common/askFirst';
import { alert } from '../../framework/alerts';
import { link_Click } from '../../framework/utils/links';

export function showPriceIcon(icon: Loader, price: CostInfo | undefined, scale: number): void {
  icon.url = price ? itemIconUrl(price.id) : '';
  icon.setPivot(0.5, 0.5);
  icon.setScale(scale);
}

/** A word in the colour of an item, in bracket markup; its name, when none is given. */
export function inColorOf(itemId: number, word?: number): string {
  const item = ItemProtoManager.Instance.getProto(itemId);
  return inColor(
    GlobalConst.EquiptColor[item?.q_quality ?? 0] ?? GlobalConst.WHITE,
    word ?? item?.q_name ?? '',
  );
}

const colored = (itemId: number, word?: number) => rich(inColorOf(itemId, word));

/** Offers to buy the missing tickets; `second` is the price of one. */
export function _openUseDiamondDialog(first: CostInfo, second: CostInfo, onYes: () => void): void {
  const missing = first.num - inBag(first.id);
  const cost = [colored(second.id, second.num * missing), colored(second.id)];
  const text = lang('lacktips_2', colored(first.id), ...cost, colored(first.id, missing), colored(first.id));
  alert(text, answer => answer === CONFIRMED && onYes());
}

/** Leads somebody who has neither price to the diamonds. */
export function _openCZDialog(first: CostInfo, second: CostInfo): void {
  const text = lang('lacktips_3', colored(first.id), colored(second.id));
  alert(text, answer => answer === CONFIRMED && link_Click('panel_127'));
}
