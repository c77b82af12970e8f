/*
 * Runs the markup helpers and the file address builder on literal input and compares the exact
 * strings that come out. Most tables pair an input with its result, so a changed space or quote in
 * a tag fails a row. After each test givenCfg gets an empty object, because the address cases set
 * a CDN.
 */
import { afterEach, expect, it } from 'vitest';
import { givenCfg } from '../../../test/given';
import { services } from '../services';
import { fullVerPath } from './fileAddress';
import {
  removeLinksAndColors,
  typedText,
  UBB2HTML,
  warpColorLineFeed,
  warpCompareShowNumStr,
} from './markup';

afterEach(() => givenCfg({}));

// A "\r\n" comes out as "<br>" and a lone "\n" as "<br/>". The difference matters because
// warpColorLineFeed splits at "<br>" only.
it.each([
  ['a b', 'a&nbsp;b'],
  ['x<y', 'x&lt;y'],
  ['a\r\nb\nc', 'a<br>b<br/>c'],
  ['[url=Panel_1][color=#f00]Go\r\n[/color][/url]', '<a href="Panel_1"><font color="#f00">Go<br></font></a>'],
  [
    '<img src=x>[color=#f00" x="]a[/color]',
    '&lt;img&nbsp;src=x&gt;<font color="#f00&quot;&nbsp;x=&quot;">a</font>',
  ],
  ['', ''],
  [undefined, ''],
])('rich text fields read %j as %j', (text, html) => {
  expect(UBB2HTML(text)).toBe(html);
});

it('a player’s text has colours, but neither pictures nor links', () => {
  const html = UBB2HTML(
    typedText('[color=#f00]hi[/color][img]http://x/y.png[/img][url=Panel_1]here[/url] [x]'),
  );
  expect(html).toContain('<font color="#f00">hi</font>');
  expect(html).not.toMatch(/<(?:img|a) /);
  expect(html).toContain('here');
  // The client sends names on, as in a welcome.
  expect(typedText(typedText('[img]'))).toBe(typedText('[img]'));
});

// In the second row "[S12]" survives inside the colour because a bracket before S and a digit
// opens no tag. A link without a target goes together with its words.
it.each([
  ['[url=Panel_1][color=#f00]Go[/color][/url] [url=a][/url]or [url=b]stay[/url]', 'Go or stay'],
  ['[color=#f00][S12]Bob[/color][color=#f00][/color] [url]x[/url]left', '[S12]Bob left'],
])('fields without markup read %j as %j', (text, plain) => {
  expect(removeLinksAndColors(text)).toBe(plain);
});

it('colours line by line', () => {
  const red = (text: string) => `<font color ='red'>${text}</font>`;
  expect([warpColorLineFeed('red', ''), warpColorLineFeed('red', 'a')]).toEqual(['', red('a')]);
  expect(warpColorLineFeed('red', 'a<br>b')).toBe(`${red('a')}<br>${red('b')}`);
  // Splitting gives an empty line and "b": the first gets a break for being empty, the second for
  // not being first.
  expect(warpColorLineFeed('red', '<br>b')).toBe(`<br>${red('')}<br>${red('b')}`);
});

it.each([
  [3, 2, "<font color ='#8cff50'>3</font><font color='#ffffff'>/2</font>", "<font color ='#8cff50'>2</font>"],
  [2, 2, "<font color ='#ffffff'>2/2</font>", "<font color ='#ffffff'>2</font>"],
  [1, 2, "<font color ='#ff6464'>1</font><font color='#ffffff'>/2</font>", "<font color ='#ff6464'>2</font>"],
])('shows %i of %i', (have, need, both, needOnly) => {
  expect([warpCompareShowNumStr(have, need), warpCompareShowNumStr(have, need, true)]).toEqual([
    both,
    needOnly,
  ]);
});

// The last row guards the version lookup: "constructor" isn't in the table, but every plain object
// inherits a property of that name.
it.each([
  ['', '\\res//a/b.png', 'res/a/b.png'],
  ['http://cdn', '/res/a/b.png', 'http://cdn/res/a/b-12ab.png'],
  ['http://cdn/', 'res/a/other.png', 'http://cdn/res/a/other.png'],
  ['http://cdn', 'res/constructor', 'http://cdn/res/constructor'],
])('with the CDN %j the file %j lies at %j', (resCdn, path, address) => {
  givenCfg({ resCdn });
  services.fileVersions = () => ({ 'a/b.png': '12ab' });
  expect(fullVerPath(path)).toBe(address);
});
