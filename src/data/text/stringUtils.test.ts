/*
 * Checks the text functions through the merged `StringUtils` object, so a name lost in the merge
 * fails here, too. Tables are filled by `given`, and the functions look their rows up when called.
 * Chat cases build a message, let `CheckURLFormat` rewrite its `condition` in place, and then read
 * that field. Clicks and prices depend on shared state, `services` and `cfg`, which a case sets
 * just before the call.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { given, givenClient } from '../../../test/given';
import { cfg } from '../../framework/cfg';
import { services } from '../../framework/services';
import { TextField } from '../../platform/text/textField';
import { ChatInfoBean, GoodsInfoRes } from '../../protocol/chat';
import { RoleSimpleBean } from '../../protocol/roleRecords';
import { q_emoji } from '../config/chatTables';
import { q_god } from '../config/godTables';
import { q_item } from '../config/itemTables';
import { q_lang } from '../config/langProtoMgr';
import { q_recharge, q_rub_recharge, type Recharge } from '../config/moneyTables';
import { StringUtils } from './stringUtils';

beforeEach(() => {
  givenClient();
  // Ruby is found both by its id 5 and by its name, and its colour in the cases below is #00AEFF.
  given(q_item, [
    { q_id: -99, q_name: 'none' },
    { q_id: 5, q_name: 'Ruby', q_quality: 3, q_icon_id: 'r' },
  ]);
  given(q_emoji, [{ q_id: 1, q_flag: '@12@', q_icon: 'smile' }]);
});

describe('placeholders', () => {
  // Mode 0 hands out the values in the order in which placeholders occur, whatever their numbers;
  // mode 1 goes by the number. So '{1}-{0}' with a and b gives 'a-b' or 'b-a'. A placeholder
  // without a value stays as it is, unless the last value is to be repeated, which needs at least
  // one value. An inserted '{1}' is left alone. For [color=?] the item is found by id or by name.
  it.each([
    ['{1}-{0}', ['a', 'b'], 0, false, 'a-b'],
    ['{1}-{0}', ['a', 'b'], 1, false, 'b-a'],
    ['{0}{0}{0}', ['a', 'b'], 0, false, 'ab{0}'],
    ['{0}{1}', ['a'], 0, true, 'aa'],
    ['{0}{1}', [], 0, true, '{0}{1}'],
    ['{0}', ['{1}'], 1, false, '{1}'],
    ['[color=?]{0}[/color]', [5], 0, false, '[color=#00AEFF]Ruby[/color]'],
    ['[color=?]Ruby[/color]', [], 0, false, '[color=#00AEFF]Ruby[/color]'],
  ])('%s with %j in mode %i: %s %s', (template, values, mode, repeatLast, filled) => {
    expect(StringUtils.warpWords3(template, values, mode, repeatLast)).toBe(filled);
  });

  it('of system mails hold a name, an office and a date', () => {
    // Months count from 0, so this is 2 January in local time.
    const time = new Date(2024, 0, 2).getTime();
    const mail = '{0} {1} {2} {3}';
    expect(StringUtils.warpGMEDesp(mail)).toBe(mail);
    // A single string fills only the first placeholder, and its bracketed number is cut off.
    expect(StringUtils.warpGMEDesp(mail, '[7]Bob')).toBe('Bob {1} {2} {3}');
    // The position decides how a value is read: the second becomes the icon path of an office, the
    // third, milliseconds as text, a date.
    expect(StringUtils.warpGMEDesp(mail, ['Bob', 4, String(time), 'x'])).toBe(
      'Bob res/icon/officer/gzz4_icon_gz.png 2024-01-02 x',
    );
  });
});

describe('chat', () => {
  const chat = (condition: string, ...other: GoodsInfoRes[]) => {
    const sender = Object.assign(new RoleSimpleBean(), { roleId: 77n });
    return Object.assign(new ChatInfoBean(), { condition, other, sender: [sender] });
  };
  // The link is built from these numbers: sender 77, item 9 and index 2 give 'Itemshow_77_9_2'.
  const shownItem = (itemId = 9n) => {
    const shown = new GoodsInfoRes();
    shown.index = 2;
    Object.assign(shown.ItemInfo, { itemId, itemModelId: 5 });
    return shown;
  };

  it('turns a shown item into a link that a click finds again', () => {
    // The form feed marks the name to be replaced and vanishes with it; the text around it stays.
    const message = chat('Look: \fRuby!', shownItem());
    expect(StringUtils.CheckURLFormat(message)).toBe(true);
    expect(message.condition).toBe('Look: [color=#00AEFF][url=Itemshow_77_9_2]Ruby[/url][/color]!');

    const opened: unknown[] = [];
    services.engineState = () => 'StateGameing';
    services.openLink = (...link) => opened.push(link);
    StringUtils.chat_link_Click('Itemshow_77_9_2');
    expect(opened).toEqual([['Itemshow_77_9_2', StringUtils.chatItemList]]);
    // `toBe` asks for the very record of the message, not for a copy with equal fields.
    expect(StringUtils.chatItemList.get('Itemshow_77_9_2')).toBe(message.other[0]);
  });

  // Each shown item takes the next place where its name occurs: 9 the first Ruby, 10 the second,
  // although only the first has a form feed. The second round must find the links already made and
  // not wrap them again.
  it('links items of one name one by one, however often the text is prepared', () => {
    const message = chat('\fRuby or Ruby?', shownItem(), shownItem(10n));
    const link = (id: number) => `[color=#00AEFF][url=Itemshow_77_${id}_2]Ruby[/url][/color]`;
    for (let shown = 0; shown < 2; shown++) {
      StringUtils.CheckURLFormat(message);
      expect(message.condition).toBe(`${link(9)} or ${link(10)}?`);
    }
  });

  it('turns a shown hero into a link in the colour of its stars', () => {
    given(q_god, [{ q_id: 31, q_name: 'Freya' }]);
    given(q_lang, [{ q_id: '106903', q_text: 'the hero {0}|', q_isArr: 1 }]);
    // With `queryType` 1 the record shows a hero: the link takes its id 8 from `godInfo` and its
    // name from the row of model 31.
    const shown = new GoodsInfoRes({ queryType: 1, index: 1 });
    Object.assign(shown.godInfo, { godId: 8n, modelId: 31, starCnt: 5 });
    const message = chat('Meet Freya', shown);
    expect(StringUtils.CheckURLFormat(message)).toBe(true);
    expect(message.condition).toBe('Meet the hero [color=#F17700][url=Itemshow_77_8_1]Freya[/url][/color]');
  });

  // The result tells whether the text holds a link for the chat, not whether it was changed. Item
  // 6 has no row, so its link stays empty but still counts. An image counts only with a fifth
  // value, here 'Go'.
  it.each([
    ['[url=ChatItem_5][/url]', true, '[color=#00AEFF][url=ChatItem_5]Ruby[/url][/color]'],
    ['[url=ChatItem_6][/url]', true, '[url=ChatItem_6][/url]'],
    ['[url=guildBtn,1]x[/url]', false, '[url=guildBtn,1]x[/url]'],
    ['[img=1,2,3,4,Go]x[/img]', true, '[img=1,2,3,4,Go]x[/img]'],
    ['[img=1,2,3,4]x[/img]', false, '[img=1,2,3,4]x[/img]'],
    ['', false, ''],
  ])('%j holds a link: %s', (text, linked, after) => {
    const message = chat(text);
    expect([StringUtils.CheckURLFormat(message), message.condition]).toEqual([linked, after]);
  });

  // Both clicks write to one list, so it shows the order as well: the first leaves just the tip,
  // the second opens the link and then sends message 12.
  it('opens no link over a short battle, and closes the chat for a panel', () => {
    const done: unknown[] = [];
    givenClient();
    given(q_lang, [{ q_id: '1301', q_text: 'Not now' }]);
    services.floatTip = text => done.push(text);
    services.openLink = link => done.push(link);
    services.sendUIMsg = (...message) => done.push(message);
    services.engineState = () => 'StateBattleTemp';
    StringUtils.chat_link_Click('Panel_1');
    services.engineState = () => 'StateGameing';
    StringUtils.chat_link_Click('Panel_1');
    expect(done).toEqual(['Not now', 'Panel_1', [12, { type: 0, data: false }]]);
  });

  it('shows emojis that it knows, and loses markup where none is shown', () => {
    expect(StringUtils.getFaceHtmlText('@12@@13@')).toBe(
      '[img=32,32,0,middle]res/icon/emoji/smile.png[/img]@13@',
    );
    // A link with a target keeps its label 'Go', while a bare [url] goes together with its 'x'.
    // The known emoji becomes a sign, the unknown one stays as text.
    expect(StringUtils.removeUBB('[color=#00FF00][url=Panel_1]Go[/url][/color]@12@@13@[url]x[/url]')).toBe(
      'Go☺@13@',
    );
    // Here the unknown emoji goes as well, and so do the spaces.
    expect(StringUtils.removeEmoji2Space(' @12@ @13@')).toBe('');
  });
});

describe('prices', () => {
  const product = {
    q_id: 1,
    q_cost: 600,
    q_cost_dollar: 99,
    q_cost_idr: 15000,
    q_cost_krw: 5500,
    q_cost_sur: 1234.5,
  } as Recharge;

  // Yuan and dollar costs are kept in hundredths, 600 for 6 and 99 for 0.99; the other three are
  // whole units. Thousands are parted by a dot for IDR and by a comma for KRW and SUR.
  it.each([
    ['CNY', '￥6'],
    ['USD', '$0.99'],
    ['IDR', 'IDR 15.000'],
    ['KRW', '₩5,500'],
    ['SUR', '1,234.50₽'],
  ])('in %s: %s', (moneyType, price) => {
    Object.assign(cfg, { moneyType });
    expect(StringUtils.showMoneyTxt(product)).toBe(price);
  });

  it('fill templates, and differ by shop', () => {
    // The first template takes the amount alone, the second the amount and its unit.
    given(q_lang, [
      { q_id: '107147', q_text: 'Pay {0}' },
      { q_id: '107154', q_text: 'Pay {0} {1}' },
    ]);
    cfg.moneyType = 'CNY';
    expect([StringUtils.showMoneyTxt(product, '{0} yuan'), StringUtils.sendRedPkgBtnTxt(product)]).toEqual([
      '6 yuan',
      'Pay 6',
    ]);
    cfg.moneyType = 'SUR';
    // The global names the column of the rouble table to read. Row -1 of that column holds the
    // unit, row 1 the price of product 1, which replaces the 1234.5 of the product itself.
    vi.stubGlobal('ruSubChannel', 'vk');
    given(q_rub_recharge, [
      { q_id: -1, vk: 'votes' },
      { q_id: 1, vk: '12' },
    ] as object[]);
    given(q_recharge, [product]);
    expect([StringUtils.showMoneyTxtById(1), StringUtils.sendRedPkgBtnTxt(product)]).toEqual([
      '12 votes',
      'Pay 12 votes',
    ]);
    // The stub would otherwise outlive this case.
    vi.unstubAllGlobals();
  });
});

it('measures a text in the field that shows it', () => {
  const field = new TextField();
  field.fontSize = 20;
  // A width that just fits the whole text gives one line, as high as the font size. At half of it
  // the text must wrap, and the height has to exceed two bare lines, 2 × 20 = 40.
  const whole = StringUtils.getWidth(field, 'one two three four', 0, 4);
  expect(StringUtils.getHeight(field, 'one two three four', whole)).toBe(20);
  expect(StringUtils.getHeight(field, 'one two three four', whole / 2, 0, 4)).toBeGreaterThan(40);
});

it('reads items of configuration rows', () => {
  // `toMatchObject` compares the length of arrays, too, so an item made from the part after the
  // last semicolon would fail. The big count lies above 2^53, where a detour over a number would
  // round it.
  expect(StringUtils.getSimpleItems('5,10;-1,9007199254740993;')).toMatchObject([
    { itemModelId: 5, num: 10n },
    { itemModelId: -1, num: 9007199254740993n },
  ]);
  expect(StringUtils.getSimpleItems('')).toEqual([]);
});
