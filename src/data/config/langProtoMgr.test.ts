/*
 * Checks the text managers against small made-up tables. Before each test the tables and the
 * client are filled afresh, and a test that needs other rows or another language sets them on top
 * of that. Messages that float up land in the shared `tips`, so a test can tell a text that was
 * shown from one that was only returned. Managers are reached through their `Instance`, except
 * where a test needs one that has not read its sheet yet.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { given, givenClient } from '../../../test/given';
import { setRandom } from '../../framework/random';
import { lang, langList } from '../../framework/utils/lang';
import { HelpProtoManager, q_help_content } from './helpProtoManager';
import { LangProtoMgr, q_lang, q_login_desc, q_replacestr } from './langProtoMgr';
import { LoadingProtoManager, q_loading_tips } from './loadingProtoManager';
import { ModeTextProtoManager } from './modeTextProtoManager';
import { q_item_desc, q_trophy_desc } from './modeTextTables';
import { PromptProtoMgr, q_prompt_def } from './promptProtoMgr';
import { q_shop_desc } from './shopPages';

/**
 * Keys such as "canbuy" are only in `q_lang`, so tests through this instance rely on its sheet
 * counting as read; a new `LangProtoMgr` starts without it.
 */
const texts = LangProtoMgr.Instance;
let tips: string[];

// "sure" is in both tables with different texts, so that the result shows which table won. "week"
// ends with a bar to give an empty last entry, and "537" has one letter for each name so that
// skipped ones stand out.
beforeEach(() => {
  tips = givenClient();
  given(q_login_desc, [{ q_id: 'sure', q_text: 'OK' }]);
  given(q_lang, [
    { q_id: 'sure', q_text: 'Certainly' },
    { q_id: 'canbuy', q_text: 'Left:' },
    { q_id: 'funcopen_3', q_text: ' open' },
    { q_id: 'week', q_text: 'Mon|Tue|', q_isArr: 1 },
    { q_id: 'hello', q_text: 'Hello {0}, {1} and {0}' },
    { q_id: '537', q_text: 'a|b|c|d|e|f|g|h', q_isArr: 1 },
    { q_id: 'promptTips', q_text: 'No prompt {0}' },
  ]);
});

describe('language texts', () => {
  it('are those of the login screen until the sheet is there, and those stay', () => {
    // A fresh manager ignores `q_lang` until `read_q_lang` is called, hence "canbuy" is unknown
    // here although its row exists.
    const early = new LangProtoMgr();
    expect([early.getLangText('sure'), early.getLangText('canbuy')]).toEqual(['OK', 'undefine:canbuy']);
    early.read_q_lang();
    expect([early.getLangText('sure'), early.getLangText('hello')]).toEqual(['OK', 'Hello {0}, {1} and {0}']);
  });

  it('fill their placeholders, come as lists, and name a missing key', () => {
    expect(lang('hello', 'Ann', 'Bob')).toBe('Hello Ann, Bob and Ann');
    // An array in place of single values is spread over the placeholders, and a placeholder
    // without a value becomes "?".
    expect(lang('hello', ['Ann'])).toBe('Hello Ann, ? and Ann');
    expect(langList('week')).toEqual(['Mon', 'Tue', '']);
    // Plain objects inherit "constructor", so this fails if the lookup in the brought texts stops
    // asking for own keys only.
    expect(lang('constructor')).toBe('undefine:constructor');
    // Text "106413" has no row, which gives an empty list and so "" for whatever index.
    expect(texts.getGodTroopTxt(3)).toBe('');
  });

  it('are brought along where the tables have none', () => {
    const own = new LangProtoMgr();
    own.bringAlong({
      sure: { en: 'Yes', ru: 'Да' },
      hello: { en: 'Hi', ru: 'Привет' },
      later: { en: ['soon', 'later'], ru: ['скоро', 'потом'] },
    });
    // Without this call "hello" would come from the brought texts instead of `q_lang`.
    own.read_q_lang();
    expect([own.getLangText('sure'), own.wrapTexts('hello', 'Ann', 'Bob')]).toEqual([
      'OK',
      'Hello Ann, Bob and Ann',
    ]);
    // Languages other than "ru" fall back to the English words, as "cn" does here. Lists are
    // joined with bars and split again on the way out.
    const spoken = ['en', 'ru', 'cn'].map(language => {
      givenClient({}, { language });
      return own.getLangText('later');
    });
    expect(spoken).toEqual([
      ['soon', 'later'],
      ['скоро', 'потом'],
      ['soon', 'later'],
    ]);
  });

  // "Left:" gains a blank at its end, while " open" already starts with one and must not get a
  // second.
  it.each([
    ['en', 'Left: ', ' open'],
    ['cn', 'Left:', ' open'],
  ])('keep a blank where another word follows, except in Chinese (%s)', (language, canbuy, funcopen) => {
    givenClient({}, { language });
    expect([texts.getLangText('canbuy'), texts.getLangText('funcopen_3')]).toEqual([canbuy, funcopen]);
  });

  it('name the server states, of which two pass over an entry', () => {
    // State 5 takes entry 6 and state 6 takes entry 7, so "f" at index 5 is never used.
    expect(texts.allServerState.map(state => state.font).join('')).toBe('abcdegh');
    expect(texts.ServerState.map(state => state.state)).toEqual([4, 3, 1]);
  });

  it('float up, unless the key is missing', () => {
    // `undefined` means that the text was shown; the unknown key below is handed back and leaves
    // no tip.
    expect(texts.ShowText('hello', 1, 2)).toBeUndefined();
    expect(texts.ShowText('nothing')).toBe('undefine:nothing');
    expect(tips).toEqual(['Hello 1, 2 and 1']);
  });

  it('lose the first of each word that a market forbids', () => {
    // As a plain replacement string "$&" would insert the matched word again; the test wants it
    // taken literally.
    given(q_replacestr, [
      { q_string: 'gods', q_replace: '$&' },
      { q_string: 'war', q_replace: 'peace' },
    ]);
    // Replacements wait for the sheet too, so a new manager leaves the text alone.
    expect(new LangProtoMgr().replaceLangStr('gods')).toBe('gods');
    expect(texts.replaceLangStr('gods, gods and war')).toBe('$&, gods and peace');
  });
});

describe('prompts', () => {
  it('show their button as a picture, and a missing one tells its number', () => {
    given(q_prompt_def, [
      { q_id: 5, q_text: '[img=Panel_1]go[/img] or [img=Panel_2]GO[/img] {0}' },
      { q_id: 6, q_type: '1,3' },
    ]);
    const prompts = PromptProtoMgr.Instance;
    // The picture keeps the panel named in the original tag, while the words between the tags are
    // dropped.
    const go = (target: string) => `[img=42,42,0,middle,${target}]res/comui/ubb/liaotian_go.png[/img]`;
    expect(prompts.wrapText('5', 'now')).toBe(`${go('Panel_1')} or ${go('Panel_2')} now`);
    // Row 5 has no type and counts as "2"; number 7 has no row, gives 0 and floats the
    // "promptTips" message.
    expect([prompts.getShowType(5), prompts.getShowType(6), prompts.getShowType(7)]).toEqual(['2', '1,3', 0]);
    expect(tips).toEqual(['No prompt 7']);
  });

  it('reach the player through the node of notices', () => {
    const notices: unknown[] = [];
    givenClient({ NotifyDataNode: { PersonalNotice: notice => notices.push(notice) } });
    PromptProtoMgr.ShowText(33, [7, 'x']);
    expect(notices).toMatchObject([{ promptIndex: 33, values: ['7', 'x'] }]);
  });
});

describe('other texts', () => {
  it('have tips for the loading screen, the first and last of which come up less', () => {
    // A function, because the getter must draw again after each change of the table or of the
    // random source.
    const tip = () => LoadingProtoManager.Instance.loadingTips;
    given(q_loading_tips, []);
    expect(tip()).toBe('');
    given(q_loading_tips, [
      { q_id: 1, q_text: 'a' },
      { q_id: 2 },
      { q_id: 3, q_text: 'b' },
      { q_id: 4, q_text: 'c' },
    ]);
    // Row 2 has no text and is left out, so three tips remain and the index is the share times 2,
    // rounded: 0.24 gives 0, 0.26 gives 1, 0.74 gives 1 and 0.76 gives 2.
    const drawn = [0, 0.24, 0.26, 0.74, 0.76].map(share => {
      setRandom(() => share);
      return tip();
    });
    setRandom();
    expect(drawn.join('')).toBe('aabbc');
  });

  it('take a column by its number', () => {
    given(q_item_desc, [{ q_id: 9, q_desc: 'A potion', q_use_desc: 'Drink it', q_button: 'Use' }]);
    given(q_trophy_desc, [{ q_id: 1, q_name: 'Cup', q_desc: 'Won' }]);
    given(q_help_content, [{ q_id: '12', q_title: 'Rules' }]);
    const { Instance } = ModeTextProtoManager;
    // Leaving the column out and passing 0 are different requests, so a check for truthiness would
    // mix up the description and the button.
    expect([undefined, 1, 0].map(column => Instance.get_q_item_desc(9, column as 0 | 1))).toEqual([
      'A potion',
      'Drink it',
      'Use',
    ]);
    expect([Instance.get_q_trophy_desc(1), Instance.get_q_trophy_desc(1, 1)]).toEqual(['Cup', 'Won']);
    // For a missing row the text methods give "", while those that hand out whole rows give
    // `undefined`.
    expect([Instance.get_q_item_desc(8), Instance.getGodSkinDesc(8)]).toEqual(['', undefined]);
    expect(HelpProtoManager.Instance.getContentProto(12)?.q_title).toBe('Rules');
  });

  it('lay out the pages of the shop', () => {
    given(q_shop_desc, [{ q_id: 1, q_desc: 'Gold,g,Shop,5,8,201|Gems,d,Shop,6,9,202' }]);
    givenClient({ FuncOpenData: { funcHasOpen: id => id === 202, isZRShield: false, zandroShieldIds: [] } });
    const { Instance } = ModeTextProtoManager;
    // The last part of each entry is its function key, and row 1 is page 0. Page 1 has no row and
    // so no tabs.
    expect([Instance.shopPageKeys(0), Instance.shopPageKeys(1)]).toEqual([[201, 202], []]);
    expect(Instance.get_shop_page_tag(9)).toEqual({ page: 0, tagIndex: 1 });
    // One open function is enough: 201 is closed, but 202 opens the page.
    expect([Instance.isShopOpen(0), Instance.isShopOpen(1)]).toEqual([true, false]);
  });
});
