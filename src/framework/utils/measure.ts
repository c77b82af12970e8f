/** What measuring needs of a text field. */
export interface MeasuredField {
  html: string;
  wordWrap: boolean;
  width: number;
  letterSpacing: number;
  leading: number;
  readonly textWidth: number;
  readonly textHeight: number;
}

/** Puts a text into the field and gives the width that shows it whole. */
export function getWidth(
  field: MeasuredField,
  html: string,
  letterSpacing?: number,
  leading?: number,
): number {
  field.wordWrap = false;
  write(field, html, letterSpacing, leading);
  return field.textWidth;
}

/** Puts a text into the field and gives the height that it needs at a width. */
export function getHeight(
  field: MeasuredField,
  html: string,
  width: number,
  letterSpacing?: number,
  leading?: number,
): number {
  field.wordWrap = true;
  field.width = width;
  write(field, html, letterSpacing, leading);
  return field.textHeight;
}

/** The height of what a field shows now. */
export function getRealHeight(field: Pick<MeasuredField, 'textHeight'>): number {
  return field.textHeight;
}

function write(field: MeasuredField, html: string, letterSpacing?: number, leading?: number) {
  if (letterSpacing !== undefined) field.letterSpacing = letterSpacing;
  if (leading !== undefined) field.leading = leading;
  field.html = html;
}
