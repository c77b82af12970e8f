import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../clock';
import { stage } from '../node';
import { pointer } from '../pointer';
import { report } from '../report';
import { ResourceURL } from '../resources/url';
import { remeasure, textMeasurer, textSettings } from './measure';
import { TextField } from './textField';
import { TextInput } from './textInput';
import { WidthTable } from './widthTable';

/** Every character is half as wide as the font is high. */
const ruler = {
  font: '',
  measureText(text: string) {
    // Counts UTF-16 units, so an emoji or a letter with a separate accent is two characters wide.
    // A font string without a size in px would throw here.
    return { width: text.length * 0.5 * Number.parseFloat(/[\d.]+px/.exec(this.font)![0]) };
  },
};

beforeEach(() => {
  textMeasurer.context = ruler;
  // A field keeps its layout while the measuring version stays the same, so changing the ruler has
  // to be followed by this call.
  remeasure();
});
afterEach(() => {
  textMeasurer.context = new WidthTable();
  Object.assign(textSettings, { LayoutCHN: false, defaultFont: 'Arial' });
  ResourceURL.basePath = '';
  stage.removeChildren();
  clock.reset();
});

function field(set: Partial<TextField>, width = 0, height = 0): TextField {
  const made = new TextField();
  made.setSize(width, height);
  // The assignments run through the field's setters in order. The size is already there by then,
  // and a `fontSize` in `set` comes after the 10 and wins.
  return Object.assign(made, { fontSize: 10 }, set);
}
const places = (f: TextField) => f.runs.map(r => [r.text || r.picture, r.x, r.y, r.width]);

test('has its size in the tick in which the text was set', () => {
  const label = field({ text: 'abcd', autoSize: 'both' });
  // Reading a measure is what triggers the layout: 4 characters of 5 make 20, and one line is 10
  // high.
  expect([label.textWidth, label.width, label.height]).toEqual([20, 20, 10]);
  label.fontSize = 20;
  expect([label.width, label.height]).toEqual([40, 20]);
  const heard: number[] = [];
  // With a "resize" listener the field lays itself out within the setter. The new layout is stored
  // before the size changes, so reading `width` in here doesn't start another one.
  label.on('resize', () => heard.push(label.width));
  label.text = 'ab';
  expect(heard).toEqual([20]);
});

test.each([
  ['left', 'top', 0, 0],
  ['center', 'middle', 40, 15],
  ['right', 'bottom', 80, 30],
] as const)('stands %s and %s in its field', (align, valign, x, y) => {
  // The free space is 100 - 20 = 80 across and 40 - 10 = 30 down; the middle takes half of each,
  // 40 and 15.
  expect(places(field({ text: 'abcd', align, valign }, 100, 40))).toEqual([['abcd', x, y, 20]]);
  // Tagged text is laid out by another class than plain text, and both must give the same places.
  expect(places(field({ html: 'abcd', align, valign }, 100, 40))).toEqual([['abcd', x, y, 20]]);
});

test('grows down when wrapped, with space between the lines', () => {
  const text = 'aaaa bbbb cccc';
  for (const set of [{ text }, { html: text }]) {
    const f = field({ ...set, wordWrap: true, autoSize: 'height', leading: 4 }, 50);
    // Ten characters fill the width of 50, the space at the line's end included. Two lines of 10
    // with 4 between them make 24.
    expect([f.runs.map(r => r.text), f.height]).toEqual([['aaaa bbbb ', 'cccc'], 24]);
  }
});

test.each([
  ['gets a little smaller', { text: 'aaaaa bbbbb' }, 100, 60, ['aaaaa bbbbb'], 18],
  ['is broken where there is room', { text: 'aaaaaaa bbbbbbb' }, 100, 60, ['aaaaaaa ', 'bbbbbbb'], 20],
  ['is not broken within a word', { text: 'aaaaaaaaaaaa' }, 100, 60, ['aaaaaaaaaaaa'], 17],
  ['keeps all digits of a number', { text: 'VIP12345' }, 50, 20, ['VIP12345'], 13],
  ['keeps a number with its unit', { text: '12345\u00a0млн' }, 60, 60, ['12345\u00a0млн'], 13],
  ['ends in dots', { text: 'aaaaaaa bbbbbbb', align: 'center' }, 80, 20, ['aaaaaaa b…'], 16],
  ['ends in dots within its tags', { html: 'aaaaaaa<b>bbbbbbb</b>c' }, 80, 20, ['aaaaaaa', 'bb…'], 16],
  ['loses its last lines', { text: 'aaaa bbbb cccc', wordWrap: true }, 50, 34, ['aaaa ', 'bbbb…'], 16],
  [
    'is whole though its last line hardly fits',
    { text: 'aaaa bbbb', wordWrap: true },
    50,
    31.5,
    ['aaaa ', 'bbbb'],
    16,
  ],
] as const)('a text that is too long for its field %s', (_, set, width, height, pieces, size) => {
  const f = field({ ...set, fontSize: 20, autoSize: 'shrink' }, width, height);
  expect(f.runs.map(run => run.text)).toEqual(pieces);
  // The run already carries the shrunken size, often a fraction: 11 characters in a width of 100
  // give 100 / 5.5 = 18.18. Words stop at 16 here and then end in dots, while the number in a
  // width of 50 goes down to 50 / 4 = 12.5.
  expect(Math.round(f.runs[0].style.fontSize)).toBe(size);
  // The 0.01 leaves room for rounding, since scaled positions are fractions.
  for (const run of f.runs) expect(run.x >= 0 && run.x + run.width <= width + 0.01).toBe(true);
});

test.each([
  { text: 'W'.repeat(20_000) },
  { html: 'wide word '.repeat(2000) },
  { text: 'e\u0301'.repeat(10_000) },
])('cutting a text costs no more than its length', set => {
  // The spy sits on the very object that the measurer holds and still calls the real method, so
  // widths stay the same.
  const measure = vi.spyOn(ruler, 'measureText');
  const f = field({ ...set, fontSize: 20, autoSize: 'shrink' }, 80, 20);
  // The pattern takes an accent only together with its letter, so a cut between the two would
  // fail.
  expect(f.runs[0].text).toMatch(/^(W+|wide word|(e\u0301)+)…$/);
  // Adds up the characters of all measured strings. Each text is 20,000 long, so measuring ever
  // shorter copies of it would soon pass the limit.
  expect(measure.mock.calls.join('').length).toBeLessThan(5 * 20_000);
  measure.mockRestore();
});

test.each([
  ['light ones on violet stay', '#ffffff', '#40367a', '#ffffff'],
  ['red ones on violet get lighter', '#ff0000', '#40367a', '#ff8c8c'],
  ['grey ones on violet get lighter', '#7d7d7d', '#40367a', '#ababab'],
  ['green ones on gold get darker', '#00ff00', '#f0b848', '#005900'],
  ['a green that glares', '#00ff1e', '#40367a', '#8cff9a'],
])('letters can be read on their ground: %s', (_, color, ground, shown) => {
  // The hue is kept by mixing with white or black: in the red row the empty channels rise from 0
  // to 140, which is 8c, and the full one stays.
  expect(field({ text: 'a', color, ground }).runs[0].style.color).toBe(shown);
});

test.each([
  ['white letters in a dark one stay white on gold', '#ffffff', '#0c0620', '#f0b848', ['#ffffff', 4]],
  ['a pale one is no help on violet', '#7d7d7d', '#fff8e6', '#40367a', ['#ababab', 2]],
])('rims: %s', (_, color, strokeColor, ground, shown) => {
  const [{ style }] = field({ text: 'a', color, stroke: 2, strokeColor, ground }).runs;
  // Either part of the style may change: in the first row the rim grows from 2 to 4 and the
  // letters stay, in the second only the letters change.
  expect([style.color, style.stroke]).toEqual(shown);
});

test('keeps a text whole in a field made as wide as it', () => {
  const f = field({ html: 'abc<b>de</b><i>fgh</i>', fontSize: 11.3 });
  const { textWidth } = f;
  f.width = textWidth;
  f.wordWrap = true;
  // Eight characters of 5.65 make 45.2, which `textWidth` rounds up to 46. One line of 11.3 gives
  // 12; a broken text would give 23.
  expect(f.textHeight).toBe(12);
});

test('shows tags: colours, line breaks and pictures, whose place counts before they have come', () => {
  const f = field({ ubb: 'ab[color=#ff0000]cd[/color]\\n[img=30,20,0,middle]a.png[/img]e' });
  // The picture starts the second line at 10. The letter after it is centred on its height of 20,
  // so it stands at 10 + (20 - 10) / 2 = 15.
  expect(places(f)).toEqual([
    ['ab', 0, 0, 10],
    ['cd', 10, 0, 10],
    ['a.png', 0, 10, 30],
    ['e', 30, 15, 5],
  ]);
  expect(f.runs.map(r => r.style.color)).toEqual(['#000000', '#ff0000', '#000000', '#000000']);
  expect([f.textWidth, f.textHeight]).toEqual([35, 30]);
});

test('coloured words of Arabic stand from right to left, numbers among them do not', () => {
  const f = field({ html: 'بت <b>جح</b> <i>12</i><b>/34</b>', align: 'right' }, 100);
  expect(
    places(f)
      .sort((a, b) => Number(a[1]) - Number(b[1]))
      .map(([text]) => text),
  ).toEqual(['12', '/34', ' ', 'جح', 'بت ']);
  // Runs stay in the order of the text, whatever their place. The first one is 15 wide and ends at
  // the right edge, so it starts at 85; "12" at 45 and "/34" at 55 still read from left to right.
  expect(f.runs.map(r => r.x)).toEqual([85, 75, 70, 45, 55]);
});

test('a picture without a size gets its place when it has come', () => {
  const f = field({ html: '<img src="late.png"/>a' });
  expect(f.textWidth).toBe(5);
  clock.step(16);
  // The letter takes 5 of this, so the picture brought 64 with it.
  expect(f.textWidth).toBe(69);
});

test("players' texts load no pictures from elsewhere", () => {
  ResourceURL.basePath = 'https://cdn.game/';
  // The size is given in the tag, so a picture that is let through has its run at once, and a
  // refused one leaves none.
  const shown = (src: string) => field({ html: `<img src="${src}" width="9" height="9"/>` }).runs.length;
  const addresses = [
    'https://cdn.game/a.png',
    'res/a.png',
    'ui://Main/a',
    'https://spy.example/a.png',
    '//spy/a',
    'https://cdn.game.spy/a.png',
    'ht\ttps://spy.example/a.png',
  ];
  // Addresses below the base path, relative ones and those of the game's packages pass. The sixth
  // only begins like the base path's host, and the seventh hides its scheme behind a tab, which
  // URL parsers drop.
  expect(addresses.map(shown)).toEqual([1, 1, 1, 0, 0, 0, 0]);
  ResourceURL.basePath = '';
  expect(shown('https://cdn.game/a.png')).toBe(0);
});

test('a tap on a link tells its target, on each of its lines', () => {
  const f = stage.add(field({ html: 'aaaa <a href="go">bbbb cccc</a> dd', wordWrap: true }, 50, 40));
  stage.setSize(100, 100);
  const told: string[] = [];
  // Listening for "link" also makes the field touchable; the field then turns a click on the link
  // into this event.
  f.on('link', target => told.push(target));
  for (const [x, y] of [
    [10, 5],
    [30, 5],
    [5, 15],
    [40, 15],
  ]) {
    pointer.tap(x, y);
  }
  // The link covers 25 to 50 on the first line and 0 to 20 on the second, so only the second and
  // third taps hit it.
  expect(told).toEqual(['go', 'go']);
});

test('breaks rich text at characters when the language asks for it, from the next layout on', () => {
  const f = field({ html: 'aaaa bbbb', wordWrap: true }, 35);
  expect(f.runs.map(r => r.text)).toEqual(['aaaa ', 'bbbb']);
  textSettings.LayoutCHN = true;
  // The setting alone doesn't drop a kept layout; a changed property does. Seven characters then
  // fill the width of 35.
  f.leading = 1;
  expect(f.runs.map(r => r.text)).toEqual(['aaaa bb', 'bb']);
});

test('is measured anew when a font arrives, and keeps its runs until something changes', () => {
  const f = field({ text: 'ab' });
  const { runs } = f;
  f.text = 'ab';
  f.color = '#000000';
  // Setters given the value they already hold return early, so even the array is the same one.
  expect(f.runs).toBe(runs);
  textSettings.defaultFont = 'Late';
  remeasure();
  expect(f.runs[0].style.font).toBe('Late');
});

test('an input takes what the player writes, within its limits', () => {
  const input = stage.add(new TextInput());
  const told: string[] = [];
  for (const type of ['focus', 'change', 'blur'] as const) input.on(type, () => told.push(type + input.text));
  input.promptText = 'name';
  expect(input.runs[0].text).toBe('name');
  input.maxLength = 3;
  input.type('a😀\nbc');
  // The line break becomes a space first, then the limit counts code points, so the emoji is one
  // of the three.
  expect(input.text).toBe('a😀 ');
  input.password = true;
  // The input is still focused, but no device editor is set, so its runs are drawn. There is one
  // dot for each code point.
  expect(input.runs[0].text).toBe('●●●');
  input.text = 'set by code';
  // Leaving the stage blurs the input, which is where the last event comes from.
  stage.removeChildren();
  expect(told).toEqual(['focus', 'changea😀 ', 'blurset by code']);
});

test('an input may show a picture where a code is written', () => {
  const input = new TextInput('hi @1@');
  input.markup = 'ubb';
  // `dress` is a plain field and drops no layout; it works here because nothing has been laid out
  // yet. Only the drawn text changes, not `text`.
  input.dress = text => text.replace('@1@', '[img]smile.png[/img]');
  expect([input.text, input.runs.at(-1)?.picture]).toEqual(['hi @1@', 'smile.png']);
});

test('full-width punctuation is drawn narrow and counts in brackets stand apart, except where lines break as in Chinese', () => {
  // A new field each time, as one that was already laid out would not notice the changed setting.
  const drawn = () => new TextField('Time： 3（a、b）, free(2), x(y)').runs.map(run => run.text).join('');
  expect(drawn()).toBe('Time: 3 (a, b), free (2), x(y)');
  textSettings.LayoutCHN = true;
  expect(drawn()).toBe('Time： 3（a、b）, free(2), x(y)');
  textSettings.LayoutCHN = false;
});

test('shares and short numbers get a decimal comma in the languages that write one, and no other text does', () => {
  textSettings.hasDecimalComma = true;
  const text = '+22.5% 1.23к 1.2\u00a0млн 30.12 $9.99 v1.2.3%';
  const drawn = () => new TextField(text).runs.map(run => run.text).join('');
  expect(drawn()).toBe('+22,5% 1,23к 1,2\u00a0млн 30.12 $9.99 v1.2.3%');
  // The hook after each test doesn't restore this setting, so it is switched back here.
  textSettings.hasDecimalComma = false;
  expect(drawn()).toBe(text);
});

test('no line ends between a number and its unit, nor before a dash', () => {
  const lines = (set: Partial<TextField>) => {
    const { runs } = field({ wordWrap: true, ...set }, 50);
    // Runs with the same `y` count as one line. The set keeps the order in which they first
    // appear, so lines come from top to bottom.
    return [...new Set(runs.map(run => run.y))].map(y =>
      runs
        .filter(run => run.y === y)
        .map(run => run.text)
        .join('')
        .trim(),
    );
  };
  // "earn in 12" would just fill the width of 50, but the number is tied to its unit by a no-break
  // space and moves down with it.
  const broken = ['earn in', '12\u00a0min'];
  expect(lines({ text: 'earn in 12 min' })).toEqual(broken);
  expect(lines({ html: 'earn in <font color="#ff0000">12</font> min' })).toEqual(broken);
  expect(lines({ ubb: 'earn in [color=#ff0000]12[/color] min' })).toEqual(broken);
  expect(lines({ text: 'fuller bag — joy' })).toEqual(['fuller', 'bag\u00a0— joy']);
});

test('a text that nobody has is told to the log, and all else is drawn', () => {
  const error = vi.spyOn(report, 'error').mockImplementation(() => {});
  const field = new TextField('before');
  field.text = undefined as unknown as string;
  expect(() => field.runs).not.toThrow();
  // The setter puts an empty text in place of the missing one and reports it once; drawing adds no
  // second report.
  expect([field.text, error.mock.calls.length]).toEqual(['', 1]);
  error.mockRestore();
});
