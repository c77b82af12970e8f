import { ResPath } from '../../../core/resPath';
import type { BitmapFont } from '../../../platform/text/plainText';
import type { TextField } from '../../../platform/text/textField';

/** Draws the numbers of elements as their pictures. */
const elementFont: BitmapFont = {
  maxWidth: 28,
  maxHeight: 28,
  glyph: element => ({ picture: ResPath.godTroopBg(element), width: 28, height: 28 }),
};

/** Writes the number of an element, or nothing; the field shows its picture. */
export function writeElement(field: TextField | undefined, element?: number | null): void {
  if (!field) return;
  field.bitmapFont = elementFont;
  field.text = element ? String(element) : '';
}
