/*
 * Checks where lines break, how high they are, where long texts are cut and where links can be
 * tapped. Markup takes the whole way through parsing, inheriting, layout and drawing. A ruler with
 * fixed widths stands in for the shared measurer, so positions can be worked out by hand. Ruler
 * and break setting are shared state, put back after each test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { HTMLDivElement } from './htmlDivElement';
import { remeasure, textMeasurer, textSettings } from './measure';
import type { TextStyle } from './run';
import { WidthTable } from './widthTable';

/**
 * Letter spacing can't be left out: `measure` multiplies by it, and undefined would turn widths
 * into NaN.
 */
const style = { font: 'Arial', fontSize: 10, stroke: 0, letterSpacing: 0 } as TextStyle;

/** At size 10: ideographs 10 wide, spaces 3, "|" 2, all else 6. */
const ruler = {
  font: '',
  measureText(text: string) {
    const widths = [...text].map(c => (c === ' ' ? 3 : c === '|' ? 2 : /[\u3000-\u9fff]/.test(c) ? 10 : 6));
    return { width: widths.reduce<number>((sum, w) => sum + w, 0) };
  },
};

beforeEach(() => {
  textMeasurer.context = ruler;
  remeasure();
});
afterEach(() => {
  textMeasurer.context = new WidthTable();
  // Tests that don't choose a setting, such as the one for links, count on breaks at spaces.
  textSettings.LayoutCHN = false;
});

/**
 * A width of 0 turns wrapping off; `set` comes last and can override both.
 */
function layOut(html: string, width: number, set: Partial<HTMLDivElement> = {}) {
  const div = Object.assign(new HTMLDivElement(), { width, wordWrap: width > 0 }, set);
  div.innerHTML = html;
  const size = div.layOut(style);
  // The order of the keys counts: `render` replaces `_recList`, so the links must be read after
  // it.
  return { size, pieces: div.render(0).map(run => [run.text, run.x, run.y]), links: div._recList };
}

// With words, "(" alone would fit behind "abcd " (27 + 6), but "(3/5)" needs 30 and moves down
// whole. "cdefghij" needs 48, more than a line of 45, so only its own part counts: "cdef" stays,
// ending at 39, and "ghij" moves.
test.each([
  [
    'characters, a run going on behind another',
    'ab<b>一二三四五六</b>',
    true,
    [
      ['ab', 0, 0],
      ['一二三', 12, 0],
      ['四五六', 0, 10],
    ],
  ],
  [
    'a new line where not even one character fits',
    '一二三四<b>五六七八九</b>',
    true,
    [
      ['一二三四', 0, 0],
      ['五六七八', 0, 10],
      ['九', 0, 20],
    ],
  ],
  [
    'words, a run going on behind another',
    'ab <b>cd ef gh</b>',
    false,
    [
      ['ab ', 0, 0],
      ['cd ef ', 15, 0],
      ['gh', 0, 10],
    ],
  ],
  [
    'a word longer than a line, on lines of its own',
    'ab <b>cdefghijkl m</b>',
    false,
    [
      ['ab ', 0, 0],
      ['cdefghi', 0, 10],
      ['jkl ', 0, 20],
      ['m', 21, 20],
    ],
  ],
  [
    'no word that has several looks',
    'abcd (<b>3</b>/5)',
    false,
    [
      ['abcd ', 0, 0],
      ['(', 0, 10],
      ['3', 6, 10],
      ['/5)', 12, 10],
    ],
  ],
  [
    'a word in several looks that no line holds where the next look begins',
    'ab cdef<b>ghij</b>',
    false,
    [
      ['ab cdef', 0, 0],
      ['ghij', 0, 10],
    ],
  ],
])('breaks %s', (_, html, LayoutCHN, pieces) => {
  textSettings.LayoutCHN = LayoutCHN;
  expect(layOut(html, 45).pieces).toEqual(pieces);
});

// "abcdefg" is 42 wide. A space would end at 45, past 44, but the "|" at exactly 44: without
// `isFull` it would stick to the word. The second text checks that the mark outlasts the run.
test.each(['abcdefg | hi', 'abcdefg <b>| hi</b>'])('never joins two words for want of a space: %s', html => {
  expect(layOut(html, 44).pieces).toEqual([
    ['abcdefg', 0, 0],
    ['| hi', 0, 10],
  ]);
});

// Leading counts between lines only: 3 × 10 + 2 × 4 = 38. Without any break the first line keeps
// its height of 0.
test('empty lines are as high as the letters, or as high as all lines are to be', () => {
  expect(layOut('a<br><br>b', 45).size).toEqual([6, 30]);
  expect(layOut('a<br><br>b', 45, { leading: 4 }).size).toEqual([6, 38]);
  expect(layOut('a<br><br>b', 45, { lineHeight: 20 }).size).toEqual([6, 60]);
  expect(layOut('', 45).size).toEqual([0, 0]);
});

test('a piece is drawn whole up to 1000 units and cut beyond', () => {
  textSettings.LayoutCHN = true;
  expect(layOut('一'.repeat(80), 0).pieces).toHaveLength(1);
  // 100 characters of 10 reach the limit exactly, so the first piece ends there. Cuts start no
  // line and lose no character: the size stays 1500 by 10.
  const long = layOut('一'.repeat(150), 0);
  expect(long.pieces[0][0]).toHaveLength(100);
  expect(long.pieces.map(([text]) => text).join('')).toHaveLength(150);
  expect(long.size).toEqual([1500, 10]);
});

test('a link has one place to tap on each of its lines, a linked picture its box', () => {
  const { links } = layOut(
    'ab <a href="x">cd ef gh</a><br><img src="a.png" width="20" height="12" href="y"/>',
    45,
  );
  // The space behind "ef" belongs to the first place: 12 + 3 + 12 + 3 = 30. The picture's box
  // comes from its tag, so nothing has to load.
  expect(links).toEqual([
    { rec: { x: 15, y: 0, width: 30, height: 10 }, href: 'x' },
    { rec: { x: 0, y: 10, width: 12, height: 10 }, href: 'x' },
    { rec: { x: 0, y: 20, width: 20, height: 12 }, href: 'y' },
  ]);
});
