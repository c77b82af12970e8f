/*
 * Checks the lookups around a player's role and the pages he opens: portraits, levels, classes,
 * functions, art to load and trophies. Each test gives small tables and then asks the managers,
 * mostly with one key that has no row, to pin down what comes back in its place. Columns left out
 * of a row read as 0 or as empty text, and several cases build on that.
 */
import { beforeEach, expect, it } from 'vitest';
import { given, givenClient } from '../../../test/given';
import { EgoWallProtoManager, q_trophy } from './honourProtoManagers';
import { q_lang } from './langProtoMgr';
import { q_funcopen, q_funcopen_ProtoManger } from './qFuncopenProtoManger';
import { q_artres_preload, ResLoadProtoMgr } from './resLoadProtoMgr';
import {
  CharacterProtoManager,
  levelProgress,
  q_character,
  q_job_config,
  q_job_config_ProtoManger,
  q_portrait,
  SetHeadProtoManager,
} from './roleProtoManagers';

beforeEach(() => {
  givenClient();
});

it('keeps the plain frame under 0', () => {
  given(q_portrait, [
    { q_id: 1000, q_type: 1 },
    { q_id: 1003, q_type: 2 },
    { q_id: 9, q_type: 4 },
  ]);
  const heads = SetHeadProtoManager.Instance;
  // The row moves from 1000 to 0 both as key and as q_id, so nothing is left under 1000.
  expect([q_portrait.get(0)?.q_id, q_portrait.get(1000)]).toEqual([0, undefined]);
  expect([0, 1, 2].map(kind => heads.getArray(kind)?.map(head => head.q_id))).toEqual([[1003], [0], [9]]);
  expect([heads.getArray(3), heads.isCartoonHead(9)]).toEqual([undefined, true]);
  // Sex 1 with any class but 1 leads to portrait 1003. The rows given above still answer after the
  // client is set up anew.
  givenClient({ SetInfoData: { sex: 1, job: 2 } });
  expect(heads.m_portrait?.q_id).toBe(1003);
});

it('knows the top level whatever class is named', () => {
  given(q_character, [{ q_id: 1, q_exp: 10 }, { q_id: 2 }]);
  // Level 2 has no experience to gain, which marks the top. Level 3 has no row and so does not
  // count as the top.
  expect([1, 2, 3].map(level => CharacterProtoManager.Instance.isPlayerMaxLvl(9, level))).toEqual([
    false,
    true,
    false,
  ]);
  given(q_job_config, [{ q_id: 1, q_job_type: 3, q_sex: 1, q_job: 5 }]);
  // No row fits sex 2, so the class falls back to 1.
  expect([1, 2].map(sex => q_job_config_ProtoManger.Instance.getAvata(3, sex))).toEqual([5, 1]);
});

it('shows no progress to a player whose level the table lacks, and a full one at the top', () => {
  given(q_character, [{ q_id: 1, q_exp: 10 }, { q_id: 2 }]);
  // Tenths, rounded, spare the test a comparison of fractions: 5 of 10 gives 5.
  const share = (level: number) => Math.round(10 * levelProgress({ level, exp: 5n }));
  expect([1, 2, 3].map(share)).toEqual([5, 10, 0]);
});

it('finds the function of a page and its tab', () => {
  given(q_funcopen, [
    { q_id: 118, q_title: 'Gifts|First gifts?12' },
    { q_id: 119, q_title: 'Bag|Old bag' },
    { q_id: 200, q_ui_type: 4, q_page_foot: 5 },
    { q_id: 201, q_ui_type: 22, q_page_foot: 0 },
    { q_id: 202, q_ui_type: 22, q_page_foot: 1 },
    { q_id: 203, q_ui_type: 29, q_page_foot: 0 },
  ]);
  // Three menu entries make 3 - 2 = 1 the last tab with a function of its own. Tab 2 of page 22
  // therefore falls back to tab 0, and tab 4 is sent to page 4, tab 5.
  given(q_lang, [{ q_id: 'MenuPageGuild', q_text: 'a|b|c', q_isArr: 1 }]);
  const functions = q_funcopen_ProtoManger.Instance;
  const key = (page: number, tab?: number) => functions.getKeybyType(page, tab);
  expect([key(22, 4), key(22, 1), key(22, 2), key(29, 3), key(22), key(5)]).toEqual([
    200, 202, 201, 203, 201, 0,
  ]);

  // A function, because the same titles are read again once the client's answer has changed. Only
  // 118 ever takes its second title; 119 has one too and keeps the first.
  const titles = () => [118, 119, 120].map(id => functions.getTitleDates(id));
  givenClient({ refreshGiftWeekNode: { isNoviceGift: true } });
  expect(titles()).toEqual([
    { title: 'First gifts', helpkey: 12 },
    { title: 'Bag', helpkey: 0 },
    { title: '', helpkey: 0 },
  ]);
  givenClient({ refreshGiftWeekNode: { isNoviceGift: false } });
  expect(titles()[0].title).toBe('Gifts');
});

it('lists the art of a phase by its kind, and no row that names none', () => {
  given(q_artres_preload, [
    { q_id: 1, q_resaddr: 'PageBag' },
    { q_id: 2, q_resaddr: 'bag.png', q_file_type: 1 },
    { q_id: 3, q_resaddr: 'Later', q_load_type: 1 },
    { q_id: 4, q_resaddr: '' },
  ]);
  const art = ResLoadProtoMgr.Instance;
  expect(art.getResProto([0, 1], 0, [0])).toEqual(['res/uien/PageBag.fui', 'res/uien/bag.png']);
  expect([art.getFuiPkg(1, [0]), art.getFuiPkg(1, [1])]).toEqual([['Later'], []]);
});

it('groups trophies', () => {
  // The sorts are text but come in the order of numbers: as text, "10" would stand before "9".
  given(q_trophy, [
    { q_id: 1, q_sortName: '10' },
    { q_id: 2, q_sortName: '9' },
    { q_id: 3, q_sortName: '10' },
  ]);
  const wall = EgoWallProtoManager.Instance;
  expect([wall.mCupSorts, wall.maxCupNum, wall.q_trophy_proto_by_sort.get('10')?.length]).toEqual([
    ['9', '10'],
    3,
    2,
  ]);
});
