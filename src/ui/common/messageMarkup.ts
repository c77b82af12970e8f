import { ResPath } from '../../core/resPath';
import { q_item } from '../../data/config/itemTables';
import { fullVerPath } from '../../framework/utils/fileAddress';
import { UBB2HTML } from '../../framework/utils/markup';
import type { TextField } from '../../platform/text/textField';

/** Messages this wide are aligned left: centred, their last line would look lost. */
const wide = 600;

/** Not where it stands in a player's words, see `plain`. */
const BETWEEN_PARTS = /\|(?!\u200b)/;

/** Shows a message with item icons: "Pay |##-2| 100" has the icon of item -2 in its middle. */
export function showOneTxt(field: TextField, message: string): void {
  const parts = message.split(BETWEEN_PARTS).map(part => (part.includes('##') ? getSmallIcon(part) : part));
  showPureTxt(field, parts.join(''));
}

export function getSmallIcon(part: string): string {
  const icon = q_item.find(part.replaceAll('##', ''))?.q_icon_id ?? '';
  return `[img=40,40,0,bottom]${fullVerPath(ResPath.getGoodsIcon(icon))}[/img]`;
}

/** Shows a message without icons. Of doubled brackets and line breaks only the first of each counts. */
export function showPureTxt(field: TextField, text: string): void {
  const plain = text.replace('[[', '[').replace(']]', ']').replace('<br/>', '\n').replace('<br>', '\n');
  field.html = UBB2HTML(plain);
}

/** Short messages stand in the middle, in languages that are written so. */
export function alignMessage(field: TextField, centresShort: boolean): void {
  field.align = centresShort && field.unbrokenWidth < wide ? 'center' : 'left';
}
