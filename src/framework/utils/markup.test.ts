import { afterEach, describe, expect, it } from 'vitest';
import { givenCfg } from '../../../test/given';
import { services } from '../services';
import { fullVerPath } from './fileAddress';
import { UBB2HTML, warpColorLineFeed, warpCompareShowNumStr } from './markup';

afterEach(() => givenCfg({}));

describe('bracket markup for rich text fields', () => {
  it.each([
    ['a b', 'a&nbsp;b'],
    ['x<y & z>', 'x&lt;y&nbsp;&amp;&nbsp;z&gt;'],
    ['a\r\nb\nc\\nd\re\f\u3000', 'a<br>b<br/>c<br/>d&nbsp;&nbsp;&nbsp;&nbsp;e&nbsp;&nbsp;'],
    ['[Color=#f00]red[/COLOR]', '<font color="#f00">red</font>'],
    ['[size=20][b]big[/b][/size]', '<font size="20"><b>big</b></font>'],
    ['[img]res/a.png[/img]', '<img src="res/a.png" border="0"/>'],
    ['[img=4,5,0,middle]a.png[/img]', '<img src="a.png" width="4" height="5" border="0" align="middle"/>'],
    [
      '[img=4,5,0,middle,Go]a.png[/img]',
      '<img src="a.png" width="4" height="5" border="0" align="middle" link="Go"/>',
    ],
    ['[url=Panel_1][color=#f00]Go[/color][/url]', '<a href="Panel_1"><font color="#f00">Go</font></a>'],
    ['[url]Panel_1[/url][url=x][/url]', '<a href="Panel_1">Panel_1</a><a href="x"></a>'],
    ['', ''],
    [undefined, ''],
  ])('%j becomes %j', (text, html) => {
    expect(UBB2HTML(text)).toBe(html);
  });

  it('lets players write neither tags of their own nor pictures from elsewhere', () => {
    expect(UBB2HTML('<img src=x>')).toBe('&lt;img&nbsp;src=x&gt;');
    expect(UBB2HTML('[color=#f00" onclick="x]a[/color]')).toBe(
      '<font color="#f00&quot;&nbsp;onclick=&quot;x">a</font>',
    );
    const pictures = [
      'http://evil/a.png',
      '//evil/a.png',
      'javascript:x',
      '\\\\evil/a',
      'http://cdn/res/a.png',
    ];
    givenCfg({ resCdn: 'http://cdn' });
    expect(pictures.map(address => UBB2HTML(`[img]${address}[/img]`) !== '')).toEqual([
      false,
      false,
      false,
      false,
      true,
    ]);
  });
});

it('colours line by line', () => {
  const red = (text: string) => `<font color ='red'>${text}</font>`;
  expect([warpColorLineFeed('red', ''), warpColorLineFeed('red', 'a')]).toEqual(['', red('a')]);
  expect(warpColorLineFeed('red', 'a<br>b')).toBe(`${red('a')}<br>${red('b')}`);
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

it.each([
  ['', '\\res//a/b.png', 'res/a/b.png'],
  ['http://cdn', '/res/a/b.png', 'http://cdn/res/a/b-12ab.png'],
  ['http://cdn', 'res/a/other.png', 'http://cdn/res/a/other.png'],
  ['http://cdn', 'res/constructor', 'http://cdn/res/constructor'],
])('with the CDN %j the file %j lies at %j', (resCdn, path, address) => {
  givenCfg({ resCdn });
  services.fileVersions = () => ({ 'a/b.png': '12ab' });
  expect(fullVerPath(path)).toBe(address);
});
