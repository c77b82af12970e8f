/*
 * Shows that values put into a template stay text unless they are marked rich, and that words
 * follow their number. The helper `shown` lets a real text field parse the markup, then strips the
 * invisible characters from the joined runs. It also counts the different styles: 1 means that no
 * tag took effect.
 */
import { expect, test } from 'vitest';
import { CutName } from '../../core/playerName';
import { TextField } from '../../platform/text/textField';
import { warpColorStr } from './markup';
import { rich, warpWords } from './text';

function shown(markup: 'html' | 'ubb', text: string) {
  const { runs } = Object.assign(new TextField(), { [markup]: text });
  return {
    text: runs
      .map(run => run.text)
      .join('')
      .replace(/[\u200b\f]/g, ''),
    looks: new Set(runs.map(run => JSON.stringify(run.style))).size,
  };
}

test.each([
  '[size=90]big[/size]',
  '[img]a.png[/img]',
  '[url=Panel_120]go[/url]',
  '<font size="90">big</font><br>',
  '&lt;b&gt;',
  'a\\nb',
])('the value %s stays what it is in every kind of text', value => {
  for (const markup of ['html', 'ubb'] as const) {
    expect(shown(markup, warpWords('Hi,{0}!', value))).toEqual({ text: `Hi,${value}!`, looks: 1 });
  }
  expect(shown('html', warpColorStr('#ff0000', value)).text).toBe(value);
});

// Here the pieces look harmless apart: a form feed, a second value or a cut name separates the
// bracket from the rest of the tag.
test.each([
  [warpWords('a{0}', '[\fsize=90]b')],
  [warpWords('a{0}{1}', '[', 'size=90]b')],
  [`a${CutName('[[1001]size=90]b')}`],
])('a tag that would only join later stays text: %j', text => {
  expect(shown('ubb', text)).toEqual({ text: 'a[size=90]b', looks: 1 });
});

test('a rich value keeps its tags', () => {
  expect(shown('ubb', warpWords('a{0}', rich('[size=90]b[/size]')))).toEqual({ text: 'ab', looks: 2 });
});

// Russian picks among three forms: 21 goes like 1, but 11 like 5. "1,022" counts as 1022, and
// "1.2K" takes the last form.
test.each([
  ['{0} {0/star/stars}', [1, 2, '21'], ['1 star', '2 stars', '21 stars']],
  [
    '{0} {0/звезда/звезды/звёзд}',
    [1, 3, 11, 21, '1,022', rich('[b]5[/b]'), '1.2K'],
    ['1 звезда', '3 звезды', '11 звёзд', '21 звезда', '1,022 звезды', '[b]5[/b] звёзд', '1.2K звёзд'],
  ],
])('words go with their number: %s', (template, counts, told) => {
  expect(counts.map(count => warpWords(template, count))).toEqual(told);
});
