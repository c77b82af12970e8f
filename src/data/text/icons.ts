import { ResPath } from '../../core/resPath';
import { fullVerPath } from '../../framework/utils/fileAddress';
import { GlobalConst } from '../../framework/utils/globalConst';
import { lang } from '../../framework/utils/lang';
import { UBB2HTML } from '../../framework/utils/markup';
import { rich } from '../../framework/utils/text';
import { emojiIcon } from '../config/chatTables';
import { DIAMONDS } from '../config/currencies';
import { ItemProtoManager } from '../config/itemProtoManager';
import type { Id } from '../config/table';

// Pictures inside texts, in bracket markup.

const picture = (address: string, size: number) =>
  `[img=${size},${size},0,middle]${fullVerPath(address)}[/img]`;

/** An item's or a currency's icon. */
export function getRichIcon(itemId: Id): string {
  const item = ItemProtoManager.Instance.getProto(itemId);
  return item ? picture(ResPath.getGoodsIcon(item.q_icon_id), 32) : '';
}

/** Asks whether to spend diamonds: the text gets their icon, the price and `more`. */
export const diamondQuestion = (key: string, price: number, ...more: readonly number[]): string =>
  UBB2HTML(lang(key, rich(getRichIcon(DIAMONDS)), price, ...more));

/** An icon for the placeholder of a text: what `getRichIcon` gave, or the address of a picture. */
export function getIconTxt(icon: string): string {
  return /^\[img/i.test(icon) ? icon : picture(icon, 32);
}

/** The icon before a price. */
export function TobuyBoxImg(address: string): string {
  return picture(address, 26);
}

/** Shows the emoji codes of a chat text as pictures. */
export function getFaceHtmlText(text: string): string {
  return text.replace(GlobalConst.emojiReg, code => {
    const icon = emojiIcon(code);
    return icon ? picture(ResPath.getEmoji(icon), 32) : code;
  });
}
