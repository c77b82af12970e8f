/*
 * Pins down how markup becomes a flat list of texts, pictures and line breaks. One table rewrites
 * bracket tags as angle-bracket markup, a second reads such markup into items, a third reads
 * single bracket tags. The text type is static state of the parser: the last test sets it to 1, so
 * that brackets are read without rewriting.
 */
import { afterEach, expect, test } from 'vitest';
import { HTMLParse } from './htmlParse';
import { StringParser } from './stringParser';

// Runs after a failed test too, so bracket reading can't leak into tests that expect angle
// brackets.
afterEach(() => StringParser.setTextType(0));

test.each([
  ['', ''],
  ['a b', 'a&nbsp;b'],
  ['<b> & "x"', '&lt;b&gt;&nbsp;&amp;&nbsp;"x"'],
  ['a\fb\r\nc\\nd\u3000e', 'ab&nbsp;&nbsp;&nbsp;&nbsp;<br/>c<br/>d&nbsp;&nbsp;e'],
  ['[b]x[/B]', '<b>x</B>'],
  ['[color=#ff0000]x[/color]', '<font color="#ff0000">x</font>'],
  ['[size=20][font=Arial]x[/font][/size]', '<font size="20"><font face="Arial">x</font></font>'],
  ['[img]a/b.png[/img]', '<img src="a/b.png" border="0"/>'],
  ['[img=4,5,0,middle]a.png[/img]', '<img src="a.png" width="4" height="5" border="0" align="middle"/>'],
  [
    '[img=4,5,0,left,go]a.png[/img]',
    '<img src="a.png" width="4" height="5" border="0" align="left" href="go"/>',
  ],
  ['[url=go][/url][url=go]x[/url][url]go[/url]', '<a href="go"></a><a href="go">x</a><a href="go">go</a>'],
  ['[url=a" size="99]x[/url]', '<a href="a&quot;&nbsp;size=&quot;99">x</a>'],
  ['[1001]Bob', '[1001]Bob'],
  ['[url=go][S1]Bo[\u200bb][/url]', '<a href="go">[S1]Bo[\u200bb]</a>'],
])('turns %j into tags', (ubb, html) => {
  expect(HTMLParse.UBB2HTML(ubb)).toBe(html);
});

/**
 * A text outside of any tag has no style, one in an unknown tag an empty one. `{}` is truthy, so
 * the key is kept, and toEqual tells the two apart.
 */
const text = (value: string, style?: object) => ({ type: 'a', text: value, ...(style && { style }) });

// Entities are decoded once: `&amp;lt;` ends as `&lt;`, not as a bracket. Tags that enclose a text
// add up, so the inner "b" is red, 18 and bold.
test.each([
  ['plain  &lt;text&gt; &amp;lt;', [text('plain <text> &lt;')]],
  ["<font color ='#8cff50'>a</font>b", [text('a', { color: '#8cff50' }), text('b')]],
  [
    '<font color="red" size=18>a<b>b</b></font>',
    [text('a', { color: 'red', size: 18 }), text('b', { color: 'red', size: 18, bold: true })],
  ],
  ['a<br>b<BR/>c', [text('a'), { type: 'br' }, text('b'), { type: 'br' }, text('c')]],
  ['<a href="x&amp;y">go</a>', [text('go', { href: 'x&y' })]],
  ['<a href=http://a.b/>go</a>', [text('go', { href: 'http://a.b/' })]],
  ['<img src=a.png/><font size="9"/>a', [{ type: 'img', attributes: { src: 'a.png' } }, text('a')]],
  [
    "<img src='a.png' width='4' height='5'/>a",
    [{ type: 'img', attributes: { src: 'a.png', width: 4, height: 5 } }, text('a')],
  ],
  ['<script>x</script></font>y', [text('x', {}), text('y')]],
  ['1 < 2 <3', [text('1 '), text('< 2 '), text('<3')]],
])('reads %j', (markup, items) => {
  expect(StringParser.parse(markup)).toEqual(items);
});

// Only the keys that a row names are compared. Width and height become numbers, while the border
// stays a string.
test.each([
  ['img=20,20,0,left,go', { attributes: { width: 20, height: 20, border: '0', align: 'left', href: 'go' } }],
  ['url=a=b', { style: { href: 'a' } }],
  ['abbr', { type: 'br' }],
  ['B', { style: {} }],
  ['bOLD', { style: { bold: true } }],
  ['size=12', { style: { size: 12 } }],
  ['anything=1', { style: {} }],
])('reads the tag [%s]', (tag, result) => {
  expect(StringParser.changeStringToObjectUBB(tag)).toMatchObject(result);
});

test('reads [tags] directly when told so', () => {
  // Closing tags must undo just their own change: "c" is red and bold, "d" has no style left.
  StringParser.setTextType(1);
  expect(StringParser.parse('[color=red]a[img=4,5]b.png[/img][b]c[/b][/color]d')).toEqual([
    text('a', { color: 'red' }),
    { type: 'img', attributes: { width: 4, height: 5, src: 'b.png' } },
    text('c', { color: 'red', bold: true }),
    text('d'),
  ]);
});
