import type { TextField } from '../../../../platform/text/textField';

/** Makes a field as high as its text. */
export function fitHeight(field: TextField): void {
  field.height = field.textHeight + field.leading;
}
