/** The part of a 2D drawing context that measures text. No answer is possible: a context may be lost. */
export interface MeasuringContext {
  /** As the browser writes it: "italic bold 24px Arial". */
  font: string;
  measureText(text: string): { readonly width: number } | null | undefined;
}

/** Widths of the printable ASCII characters in hundredths of the font size, grouped by width. */
const latin: readonly (readonly [number, string])[] = [
  [22, "ijl'|"],
  [28, ' !,./:;\\ft[]I`'],
  [34, '()-r{}"'],
  [50, 'ckstvxyzJ*^'],
  [67, 'ABEKPSVXYTFZ&'],
  [72, 'CDHNRUw'],
  [78, 'GOQ'],
  [83, 'Mm'],
  [92, 'W%@'],
];
const ascii = new Float64Array(128).fill(0.56);
for (const [width, characters] of latin) for (const c of characters) ascii[c.charCodeAt(0)] = width / 100;

/** Last code point of a range of characters, and their width as a share of the font size. */
const ranges: readonly (readonly [number, number])[] = [
  [0x24f, 0.56], // Latin with accents
  [0x40f, 0.62], // Greek, first Cyrillic capitals
  [0x42f, 0.7], // Cyrillic capitals
  [0x52f, 0.58], // Cyrillic
  [0x5ff, 0.56], // Armenian, Hebrew
  [0x8ff, 0.46], // Arabic, joined
  [0xdff, 0.62], // scripts of India
  [0xeff, 0.54], // Thai, Lao
  [0x10ff, 0.6],
  [0x11ff, 1], // Hangul letters
  [0x2e7f, 0.6], // punctuation and signs
  [0xd7ff, 1], // ideographs, kana, Hangul
  [0xf8ff, 1],
  [0xfaff, 1],
  [0xfeff, 0.46], // Arabic forms
  [0xff60, 1], // full-width forms
  [0xffdc, 0.5], // half-width forms
  [0x10ffff, 1.2], // emoji and rare ideographs
];
const invisible = /^[\p{M}\p{Cf}\p{Cc}]$/u;

function widthOf(character: string): number {
  const code = character.codePointAt(0)!;
  if (code >= 32 && code < 127) return ascii[code];
  if (invisible.test(character)) return 0;
  return ranges.find(([last]) => code <= last)![1];
}

/** Measures without a browser: near enough for layouts, and the same on every machine. */
export class WidthTable implements MeasuringContext {
  font = '';

  measureText(text: string): { width: number } {
    const size = Number(/([\d.]+)px/.exec(this.font)?.[1] ?? 12);
    const weight = this.font.includes('bold ') ? 1.06 : 1;
    let ems = 0;
    for (const character of text) {
      const width = widthOf(character);
      ems += width < 1 ? width * weight : width;
    }
    return { width: ems * size };
  }
}
