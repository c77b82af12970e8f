import { changes } from '../changes';
import { clock } from '../clock';
import { cssFont, type TextStyle } from './run';
import { type MeasuringContext, WidthTable } from './widthTable';

/** What measures text. The browser puts a 2D drawing context here; without one a table answers. */
export const textMeasurer: { context: MeasuringContext } = { context: new WidthTable() };

/** What start-up decides for all texts. */
export const textSettings = {
  /** Break lines at characters (Chinese, Japanese, Korean) instead of at spaces. */
  LayoutCHN: false,
  /** Write 22,5% for 22.5%. */
  hasDecimalComma: false,
  defaultFont: 'Arial',
  defaultFontSize: 12,
};

/** Rises when measured widths have lost their worth. A field laid out under another number is laid out anew. */
export const textVersion = { count: 0 };

/** To be called when a font file has arrived or the default font has changed. */
export function remeasure(): void {
  RunMeasureText.fontMap.clear();
  RunMeasureText.clearAll();
  layOutAnew();
}

export function layOutAnew(): void {
  textVersion.count++;
  changes.everything = true;
}

let usedContext: MeasuringContext | undefined;
let usedStyle: TextStyle | undefined;
let usedFont = '';

/** Gives the measuring context the style's font and returns it. Browsers read it anew each time. */
export function useFont(style: TextStyle): string {
  const { context } = textMeasurer;
  if (usedStyle === style && usedContext === context) return usedFont;
  const font = cssFont(style);
  if (usedFont !== font || usedContext !== context) context.font = font;
  usedStyle = style;
  usedContext = context;
  return (usedFont = font);
}

interface MeasuredText {
  width: number;
  hitFrame: number;
}

/** Entries that were not used for so many frames are dropped by `GC`. */
const keptFrames = 1800;
const framesBetweenGC = 3600;
/** The cache begins anew beyond so many letters: texts that never come back may come faster than `GC`. */
const keptLetters = 1_000_000;

/** Widths of texts, measured once for each font. An ideograph is as wide as any other of its font. */
export class RunMeasureText {
  static readonly fontMap = new Map<string, number>();
  static readonly fontTxtMap = new Map<string, Map<string, MeasuredText> | undefined>();
  static readonly hanzi = /^[\u4e00-\u9fa5]*$/;
  /** Clock times change every second and would only fill the cache. */
  static readonly timeReg = /\d\d:\d\d/;
  private static cleanedFrame = 0;
  /** How many letters were put into the cache since it was last empty. */
  private static letters = 0;

  static run(text: string, fontKey: string, context: MeasuringContext, cached = true): number {
    const ideographs = RunMeasureText.hanzi.test(text);
    let widths: Map<string, MeasuredText> | undefined;
    if (ideographs) {
      const width = RunMeasureText.fontMap.get(fontKey);
      if (width) return width * text.length;
    } else {
      widths = RunMeasureText.fontTxtMap.get(fontKey);
      const known = widths?.get(text);
      if (known) {
        known.hitFrame = clock.frame;
        return known.width;
      }
      if (!widths && cached) RunMeasureText.fontTxtMap.set(fontKey, (widths = new Map()));
    }
    const measured = context.measureText(text);
    if (!measured) return 100;
    if (ideographs) RunMeasureText.fontMap.set(fontKey, text ? measured.width / text.length : 0);
    else if (cached && !RunMeasureText.timeReg.test(text)) {
      RunMeasureText.letters += text.length;
      if (RunMeasureText.letters > keptLetters) RunMeasureText.clearAll();
      else widths!.set(text, { width: measured.width, hitFrame: clock.frame });
      if (clock.frame - RunMeasureText.cleanedFrame > framesBetweenGC) RunMeasureText.GC();
    }
    return measured.width;
  }

  static GC(): void {
    RunMeasureText.cleanedFrame = clock.frame;
    for (const widths of RunMeasureText.fontTxtMap.values()) {
      for (const [text, entry] of widths ?? []) {
        if (clock.frame - entry.hitFrame > keptFrames) widths!.delete(text);
      }
    }
  }

  static clearAll(): void {
    RunMeasureText.fontTxtMap.clear();
    RunMeasureText.letters = 0;
  }

  static clearFont(fontKey: string): void {
    RunMeasureText.fontTxtMap.set(fontKey, undefined);
  }
}
