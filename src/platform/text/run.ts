/** How letters look. Never changed in place: another look is another object. */
export interface TextStyle {
  readonly font: string;
  readonly fontSize: number;
  readonly color: string;
  readonly bold: boolean;
  readonly italic: boolean;
  readonly underline: boolean;
  /** Width of the outline; 0 for none. */
  readonly stroke: number;
  readonly strokeColor: string;
  /** Extra width after every character; may be negative. */
  readonly letterSpacing: number;
}

/**
 * A piece of a laid-out text: what a painter draws with one call, so that the browser's shaper sees
 * whole words of joined and right-to-left scripts. Its box is in the field's own units.
 */
export interface TextRun {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  /** The font size, or the height of the picture. */
  readonly height: number;
  readonly text: string;
  readonly style: TextStyle;
  /** Address of an inline picture that fills the box; `text` is empty then. */
  readonly picture?: string;
  /** Free for the painter. A run lives as long as its field's text and look stay the same. */
  raster?: unknown;
}

/** Where the letters of a run stand: this share of its height below its top. */
export const BASELINE = 0.86;

/** The style's font as the browser writes it; `scale` for drawing at device pixels. */
export function cssFont(style: TextStyle, scale = 1): string {
  const slant = style.italic ? 'italic ' : '';
  const weight = style.bold ? 'bold ' : '';
  return `${slant}${weight}${style.fontSize * scale}px ${quoted(style.font)}, sans-serif`;
}

function quoted(face: string): string {
  return /^[\w-]+$/.test(face) ? face : `"${face.replace(/["\\]/g, '')}"`;
}
