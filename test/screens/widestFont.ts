/*
 * Measures text by adding up fixed widths instead of asking a real font. The caller sets `font`
 * first; `measureText` reads weight and size from it at each call, so one object serves all fonts
 * in turn. Kerning is not counted.
 */
import type { MeasuringContext } from '../../src/platform/text/widthTable';

/*
 * Machines that lack the game's font draw another one. This is the widest of those that are met: what fits in it fits
 * everywhere.
 */

const LETTERS =
  ' !"#$%&\'()*+,-./0123456789:;<=>?@ABCDEFGHIJKLMNOPQRSTUVWXYZ[\\]^_`abcdefghijklmnopqrstuvwxyz{|}~' +
  'АБВГДЕЖЗИЙКЛМНОПРСТУФХЦЧШЩЪЫЬЭЮЯабвгдежзийклмнопрстуфхцчшщъыьэюяёЁ«»“”„–—…№×’•';
/** Of each letter, in hundredths of the font size. */
const plain =
  '32 40 46 84 64 95 78 27 39 39 50 84 32 36 32 34 64 64 64 64 64 64 64 64 64 64 34 34 84 84 84 53 ' +
  '100 68 69 70 77 63 58 77 75 29 29 66 56 86 75 79 60 79 69 63 61 73 68 99 69 61 69 39 34 39 84 50 ' +
  '50 61 63 55 63 62 35 63 63 28 28 58 28 97 63 61 63 63 41 52 39 63 59 82 59 59 52 64 34 64 84 68 ' +
  '69 69 61 78 63 108 64 75 75 71 75 86 75 79 75 60 70 61 61 86 69 78 69 107 109 83 88 69 70 108 69 ' +
  '61 62 59 53 69 62 90 53 65 65 60 64 75 65 61 65 63 55 58 59 85 59 68 59 92 94 71 79 59 55 84 60 ' +
  '62 63 61 61 52 52 52 50 100 100 104 84 32 59';
const bold =
  '35 46 52 84 70 100 87 31 46 46 52 84 38 42 38 37 70 70 70 70 70 70 70 70 70 70 40 40 84 84 84 58 ' +
  '100 77 76 73 83 68 68 82 84 37 37 77 64 100 84 85 73 85 77 72 68 81 77 110 77 72 73 46 37 46 84 ' +
  '50 50 67 72 59 72 68 44 72 71 34 34 67 34 104 71 69 72 72 49 60 48 71 65 92 65 65 58 71 37 71 84 ' +
  '77 76 76 64 89 68 122 71 84 84 82 83 100 84 85 84 73 73 68 77 99 77 93 81 124 133 94 104 76 73 ' +
  '117 77 67 70 63 52 81 68 100 58 70 70 68 73 82 69 69 69 72 59 58 65 99 65 74 69 106 111 75 90 63 ' +
  '59 97 64 68 68 65 65 66 66 66 50 100 100 120 84 38 64';
const OTHERS = 70;

/**
 * Widths belong to letters by position alone: a letter put into `LETTERS` needs its number at the
 * same place in both lists, or all later ones shift.
 */
const tableOf = (widths: string) => {
  const all = widths.split(' ').map(Number);
  return new Map(Array.from(LETTERS, (letter, i) => [letter, all[i]]));
};
const tables = { plain: tableOf(plain), bold: tableOf(bold) };

export class WidestFont implements MeasuringContext {
  font = '';

  measureText(text: string): { width: number } {
    // Without a size in px, as with the empty `font` at the start, 12 is taken. A weight given as
    // 700 counts as plain.
    const size = Number(/([\d.]+)px/.exec(this.font)?.[1] ?? 12);
    const table = this.font.includes('bold ') ? tables.bold : tables.plain;
    let width = 0;
    // A no-break space would otherwise count 70, not 32 or 35.
    for (const letter of text.replaceAll('\u00a0', ' ')) width += table.get(letter) ?? OTHERS;
    // `AB` in `bold 20px` gives (77 + 76) * 20 / 100 = 30.6, in plain 27.4.
    return { width: (width * size) / 100 };
  }
}
