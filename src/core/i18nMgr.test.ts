/*
 * Tests how texts are made ready for the player: markers, JSON with several languages, price tags,
 * tags taken off before translation, and player names. The cases run against a table of two
 * translations that is set anew before each test, and against settings that they write into the
 * shared cfg. Messages go through the real dispatcher, while network requests meet a stubbed
 * fetch.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { givenClient } from '../../test/given';
import { cfg } from '../framework/cfg';
import { loadedTables } from '../framework/loadedTables';
import { MsgDispatcher } from '../framework/msgDispatcher';
import { services } from '../framework/services';
import { ActivityDetailInfo, ResActivityDetailInfoMsg, WidgetInfo } from '../protocol/activities';
import { PersonalNoticeMsg } from '../protocol/notice';
import { I18nMgr } from './i18nMgr';
import { CutName, filterName } from './playerName';
import { translateMessages } from './translateMessages';

const i18n = I18nMgr.Instance;
// Called once for all tests. The message test below relies on it.
translateMessages();

beforeEach(() => {
  givenClient();
  // The second value is a trap: "$&" has a special meaning in a replacement string, and the marker
  // inside it must not be translated in its turn.
  loadedTables.set('q_translate', { 1: { q_value: 'Sword' }, 2: { q_value: '$& of [$loc=1]' } });
});

describe('markers', () => {
  // A name becomes the translation of its first marker and loses the text around it, so "[$loc=9]
  // x" shrinks to the marker even though key 9 is unknown. The key "constructor" shows that only
  // the table's own keys count, not those that every object inherits. A marker without its closing
  // bracket stays as it is.
  it.each([
    ['[$loc=1]', 'Sword', 'Sword'],
    ['a [$loc=1] and [$loc=2]!', 'Sword', 'a Sword and $& of [$loc=1]!'],
    ['[$loc=9] x', '[$loc=9]', '[$loc=9] x'],
    ['[$loc=constructor]', '[$loc=constructor]', '[$loc=constructor]'],
    ['[$loc=1', '[$loc=1', '[$loc=1'],
    ['plain]', 'plain]', 'plain]'],
    ['', '', ''],
  ])('%j as a name %j, as a text %j', (text, name, whole) => {
    expect([i18n.parseLocName(text), i18n.parseLocString(text)]).toEqual([name, whole]);
  });

  // The player's language is tried first, then "en" because overseasPkg is "1", then the languages
  // on offer. So the first row gives "Sword" although it has a Chinese text too, and "de" is found
  // through languageList. Without a match, or with broken JSON, the whole text comes back.
  it.each([
    ['{"cn":"剑","en":"Sword"}', 'fr', 'Sword'],
    ['{"cn":"剑","fr":"Épée"}', 'fr', 'Épée'],
    ['{"de":"Schwert"}', 'fr', 'Schwert'],
    ['{"xx":"?"}', 'fr', '{"xx":"?"}'],
    ['{broken}', 'fr', '{broken}'],
  ])('%s for %s is %s', (json, language, text) => {
    Object.assign(cfg, { language, overseasPkg: '1', languageList: ['de'] });
    expect(i18n.parseLocJson(json)).toBe(text);
  });
});

describe('prices', () => {
  // A coin tag gets the currency's sign, before or after the number, or its code, as with IDR. A
  // mult tag gives the bare amount for the currency and stays where there is none. String.raw
  // keeps the backslashes, so that row holds JSON within a JSON string. In the last row the coin
  // tag is written and the mult tag stays.
  it.each([
    ['USD', '[coin]6[/coin] or [coin]30[/coin]', '$6 or $30'],
    ['SUR', '[coin]99[/coin]', '99₽'],
    ['IDR', '[coin]5[/coin]', 'IDR5'],
    ['USD', '[mult]{"USD":5,"CNY":30}[/mult]!', '5!'],
    ['USD', String.raw`[mult]"{\"USD\":{\"USD\":7}}"[/mult]`, '7'],
    ['USD', '[mult]{"CNY":30}[/mult]', '[mult]{"CNY":30}[/mult]'],
    ['USD', '[coin]1[/coin][mult]{"USD":5}[/mult]', '$1[mult]{"USD":5}[/mult]'],
  ])('in %s %s is %s', (moneyType, text, price) => {
    cfg.moneyType = moneyType;
    expect(i18n.getMoneyTxt(text)).toBe(price);
  });

  it('are written as the Russian shop does', () => {
    cfg.moneyType = 'SUR';
    // Only the shop "vk" has a sign of its own here, so "votes" proves that the stubbed
    // ruSubChannel was asked.
    services.roubleSign = shop => (shop === 'vk' ? 'votes' : undefined);
    vi.stubGlobal('ruSubChannel', 'vk');
    expect(i18n.getMoneyTxt('[coin]99[/coin]')).toBe('99votes');
    vi.unstubAllGlobals();
  });
});

it('translates messages before others see them', () => {
  const notice = new PersonalNoticeMsg();
  notice.promptIndex = 300001;
  // The first value takes two steps: out of the JSON comes "[$loc=1]", and out of that "Sword".
  notice.values = ['{"en":"[$loc=1]"}', 'x'];
  MsgDispatcher.Instance.dispatchNet(notice._id, notice);
  expect(notice.values).toEqual(['Sword', 'x']);

  cfg.moneyType = 'USD';
  const activity = new ResActivityDetailInfoMsg();
  activity.detail = new ActivityDetailInfo();
  activity.detail.activityWidgets = [Object.assign(new WidgetInfo(), { params: ['[coin]6[/coin]'] })];
  MsgDispatcher.Instance.dispatchNet(activity._id, activity);
  expect(activity.detail.activityWidgets[0].params).toEqual(['$6']);
});

it('takes tags off a text and sends it to the translation service', async () => {
  cfg.transHost = 'http://there';
  const fetched: string[] = [];
  vi.stubGlobal('fetch', async (url: string) => {
    fetched.push(url);
    // The first request succeeds and later ones fail, so the order of the questions below matters.
    return new Response(fetched.length === 1 ? '{"code":1,"text":"Hallo"}' : '{"code":3,"msg":"busy"}');
  });
  const ask = (text: string) =>
    new Promise(answer => {
      // Both callbacks settle the promise, so a failure arrives as a value with an error in it.
      i18n.reqTranslate(text, 'tw', null, answer, answer, 7);
    });
  // The image pattern reaches from the first opening tag to the last closing one, which leaves "Hi
  // all". The answer names the language "tw", as the game does, though the service was asked for
  // "zh-TW".
  expect(await ask('[color=#ff0000]Hi[/color] [img]x[/img][img=1,2]y[/img]all')).toEqual({
    text: 'Hallo',
    lang: 'tw',
    params: 7,
  });
  expect(await ask('Hi')).toEqual({ error: 'busy', params: 7 });
  expect(await ask('')).toEqual({ error: 'translate text is empty', params: 7 });
  // Two addresses for three questions: the empty text was refused without a request.
  expect(fetched).toEqual([
    'http://there/translate?tl=zh-TW&q=Hi%20all',
    'http://there/translate?tl=zh-TW&q=Hi',
  ]);
  vi.unstubAllGlobals();
});

it('shows names without their server, or with its short number, and not too long', () => {
  expect([CutName('[1001]Bob'), CutName('[12a][$loc=1]'), CutName(''), CutName(undefined)]).toEqual([
    'Bob',
    'Sword',
    '',
    '',
  ]);
  // The limit of 3 leaves five letters and an ellipsis here, but the whole name once the language
  // is "cn".
  expect([CutName('[1001]Bob', true), CutName('Maximilian', false, 3)]).toEqual(['[S1001]Bob', 'Maxim…']);
  cfg.language = 'cn';
  expect(CutName('Maximilian', false, 3)).toBe('Maximilian');
  const values = ['[1001]Bob', '[5]', 'x'];
  // Changes the array in place. "[5]" has no name behind the number and stays.
  filterName(values);
  expect(values).toEqual(['Bob', '[5]', 'x']);
});
