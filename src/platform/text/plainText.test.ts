/*
 * Checks where plain text is broken into lines and when measured widths are kept, dropped or asked
 * for again. Letters get fixed widths from a ruler that takes the place of the shared measuring
 * context, so every expected break can be added up by hand. Context, settings, clock and width
 * caches are shared by all tests, so hooks set them up before each one and put them back after it.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { clock } from '../clock';
import { RunMeasureText, remeasure, textMeasurer, textSettings } from './measure';
import { PlainText } from './plainText';
import type { TextStyle } from './run';
import { WidthTable } from './widthTable';

const style = { font: 'Arial', fontSize: 10, stroke: 0, letterSpacing: 0 } as TextStyle;

/** At size 10: ideographs 10 wide, spaces 3, "|" 2, all else 6. Counts how often it was asked. */
const ruler = {
  font: '',
  asked: 0,
  measureText(text: string) {
    this.asked++;
    const widths = [...text].map(c => (c === ' ' ? 3 : c === '|' ? 2 : /[\u3000-\u9fff]/.test(c) ? 10 : 6));
    return { width: widths.reduce<number>((sum, w) => sum + w, 0) };
  },
};

// Widths are kept by font and text, not by context, so those taken with another context would
// still be answered if the caches were not emptied.
beforeEach(() => {
  textMeasurer.context = ruler;
  remeasure();
});
afterEach(() => {
  textMeasurer.context = new WidthTable();
  textSettings.LayoutCHN = false;
  clock.reset();
});

/**
 * The text is made in here because it picks its way of breaking when constructed: LayoutCHN has to
 * be set before this call.
 */
function linesOf(text: string, width: number, set: Partial<PlainText> = {}): string[] {
  const plain = Object.assign(new PlainText(), { text, width, wordWrap: true }, set);
  plain.layOut(style);
  return [...plain.lines];
}

// In the first case ten characters are 92 wide, "c" makes 98 and "1" would make 104, so the line
// is cut there and "abc" goes back to stay with "123".
test.each([
  [
    'a Latin word at the end moves on whole',
    '一二三四五六七八abc123九十',
    100,
    ['一二三四五六七八', 'abc123九十'],
  ],
  ['so does one with a hyphen', '一二三四五六七abc-def', 100, ['一二三四五六七', 'abc-def']],
  [
    'a word as long as the line is cut',
    'abcdefghijklmnopqrstuvwxyz',
    50,
    ['abcdefgh', 'ijklmnop', 'qrstuvwx', 'yz'],
  ],
  ['an accented letter ends no word', '一二三四五六七é八九十', 80, ['一二三四五六七é', '八九十']],
  ['ideographs', '一二三四五六七八九十甲乙', 50, ['一二三四五', '六七八九十', '甲乙']],
  ['line feeds', 'ab\r\ncd\n\nef', 50, ['ab', 'cd', '', 'ef']],
  ['a letter keeps its accents', 'e\u0301e\u0301e\u0301', 14, ['e\u0301', 'e\u0301', 'e\u0301']],
])('breaks at characters: %s', (_, text, width, lines) => {
  textSettings.LayoutCHN = true;
  expect(linesOf(text, width)).toEqual(lines);
});

// With "aaaa | bb" the word takes 24 and its space would make 27, over 26. The "|" alone would end
// at exactly 26, yet it starts a new line because the space before it was dropped.
test.each([
  ['spaces stay at the end', 'hello world this is a test', 60, ['hello ', 'world this ', 'is a test']],
  ['a word that fills the line is cut', 'ab abcdefghijkl cd', 50, ['ab ', 'abcdefgh', 'ijkl cd']],
  ['a space that no longer fits is left out', 'aaaa bbbb', 25, ['aaaa', 'bbbb']],
  ['no word moves up into its place', 'aaaa | bb', 26, ['aaaa', '| bb']],
  ['nor does the last', 'aaaa |', 26, ['aaaa', '|']],
  ['a second space begins no line', 'aaaa  bbbb', 26, ['aaaa', 'bbbb']],
])('breaks at spaces: %s', (_, text, width, lines) => {
  expect(linesOf(text, width)).toEqual(lines);
});

test('only a wrapped text has several lines, and a hidden overflow never breaks one', () => {
  expect(linesOf('a\nb\r\nc', 50, { wordWrap: false })).toEqual(['a\nbc']);
  expect(linesOf('hello world\nagain', 20, { overflow: 'hidden' })).toEqual(['hello world', 'again']);
});

test('measures a text once, clock times each time, and ideographs by their number', () => {
  const asked = (text: string, cached?: boolean) => {
    const before = ruler.asked;
    const width = RunMeasureText.run(text, '10px Arial', ruler, cached);
    return [width, ruler.asked - before];
  };
  expect(asked('09-30')).toEqual([30, 1]);
  // Passing false only prevents storing; a width that is already kept is still used.
  expect(asked('09-30', false)).toEqual([30, 0]);
  expect(asked('09:30')).toEqual([30, 1]);
  expect(asked('09:30')).toEqual([30, 1]);
  expect(asked('new', false)).toEqual([18, 1]);
  expect(asked('new', false)).toEqual([18, 1]);
  // The empty text counts as ideographs and stores a width of 0, which is taken as not yet known,
  // so the next line still measures.
  expect(asked('')).toEqual([0, 1]);
  // The width of one ideograph, 20 / 2 = 10, is stored even with false, hence three others give 30
  // unasked.
  expect(asked('一二', false)).toEqual([20, 1]);
  expect(asked('三四五')).toEqual([30, 0]);
  expect(asked('constructor')).toEqual([66, 1]);
  expect(RunMeasureText.run('lost', '10px Arial', { font: '', measureText: () => null })).toBe(100);
});

test('drops widths that nobody asked for in 1800 frames', () => {
  clock.frame = 100;
  RunMeasureText.run('old', '10px Arial', ruler);
  // Looks into the map directly, as run would renew the entry's frame.
  const kept = () => RunMeasureText.fontTxtMap.get('10px Arial')?.has('old');
  clock.frame = 1900;
  RunMeasureText.GC();
  expect(kept()).toBe(true);
  clock.frame = 1901;
  RunMeasureText.GC();
  expect(kept()).toBe(false);
});

test('keeps no more widths than it has room for, however fast new texts come', () => {
  const quick = { font: '', measureText: () => ({ width: 1 }) };
  // Fifty texts make exactly 1,000,000 letters; the next one empties the cache without being
  // stored, and the last nine remain.
  for (let i = 0; i < 60; i++) RunMeasureText.run(`${i}`.padEnd(20_000, 'x'), '10px Arial', quick);
  expect(RunMeasureText.fontTxtMap.get('10px Arial')?.size).toBeLessThan(50);
});

test('a text that was measured plain is measured anew in bold', () => {
  const plain = Object.assign(new PlainText(), { text: 'Fennick' });
  plain.layOut(style);
  const { asked } = ruler;
  plain.layOut({ ...style, bold: true });
  expect(ruler.asked).toBe(asked + 1);
});

test('a space that only the drawing asks for is measured in the font of its own text', () => {
  textMeasurer.context = new WidthTable();
  const spaceAfter = (between: () => void) => {
    remeasure();
    const plain = Object.assign(new PlainText(), { text: 'a \nb', width: 50, wordWrap: true });
    plain.layOut(style);
    // Runs after the lines are laid out but before render first needs the lone space, so another
    // text can change the context's font in between.
    between();
    plain.render(0);
    return plain._getTextWidth(' ');
  };
  const alone = spaceAfter(() => {});
  expect(spaceAfter(() => new PlainText().layOut({ ...style, fontSize: 40 }))).toBe(alone);
});
