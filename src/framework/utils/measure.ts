/** What measuring needs of a text field. */
export interface MeasuredField {
  html: string;
  wordWrap: boolean;
  width: number;
  letterSpacing: number;
  leading: number;
  readonly autoSize?: string;
  readonly textWidth: number;
  readonly textHeight: number;
  readonly unshrunkHeight: number;
}

/** The widths that fields had before they were made as narrow as a text. */
const rooms = new WeakMap<MeasuredField, number>();

/**
 * Puts a text into the field and gives the width that shows it whole. Where letters shrink with the room, they have
 * that of the layout each time, and not that of the text before.
 */
export function getWidth(
  field: MeasuredField,
  html: string,
  letterSpacing?: number,
  leading?: number,
): number {
  if (field.autoSize === 'shrink') {
    const room = rooms.get(field) ?? field.width;
    rooms.set(field, room);
    field.width = room;
  }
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
  return field.unshrunkHeight;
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
