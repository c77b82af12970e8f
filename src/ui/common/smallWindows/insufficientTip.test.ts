/*
 * Tests the dialog for missing items through its visible parts: text, rows, height and clicks.
 * Small tables are set up before each test, and `open` builds the dialog and returns handles for
 * it. Messages, callbacks and closing go into one shared log, so the tests check their order as
 * well as their presence.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { givenPlayer } from '../../../../test/givenPlayer';
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { GameConfig } from '../../../core/gameConfig';
import { q_globalcfg } from '../../../data/config/globalProto';
import { q_getways } from '../../../data/config/itemGetWayProtoManager';
import { q_item } from '../../../data/config/itemTables';
import { q_lang } from '../../../data/config/langProtoMgr';
import { q_funcopen } from '../../../data/config/qFuncopenProtoManger';
import * as weeklyPack from '../../../data/nodes/activities/devEveryWeekUtils';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import type { Component } from '../../../platform/kit/component';
import type { List } from '../../../platform/kit/list';
import type { TextField } from '../../../platform/text/textField';
import { neighbours } from '../../framework/neighbours';
import { InsufficientTip } from './insufficientTip';

let log: unknown[];
let tips: string[];

// The VIP level of 1 matters: below it the weekly pack is never requested.
beforeEach(() => {
  log = [];
  ({ tips } = givenPlayer({ vipLv: 1 }));
  given(q_lang, [
    { q_id: 'lacktips_5', q_text: ' is missing!!' },
    { q_id: '1301', q_text: 'After the fight' },
  ]);
  given(q_item, [
    { q_id: 5, q_name: 'Ore', q_quality: 1, q_dropid: '1,2' },
    { q_id: 6, q_name: 'Gem', q_quality: 2, q_dropid: '2' },
    { q_id: -99 },
  ]);
  given(q_getways, [
    { q_id: 1, q_typeId: '152_3' },
    { q_id: 2, q_typeId: '110' },
  ]);
  // Way 9 has no row on purpose; it must drop out of the VIP ways.
  given(q_globalcfg, [{ q_id: '1001800', q_val: '1|9|2' }]);
  given(q_funcopen, [
    { q_id: 152, q_ui_type: 7 },
    { q_id: 110, q_ui_type: 19 },
    { q_id: 9002, q_ui_type: 78 },
  ]);
  // Opened pages are logged by number, all other messages by their bare code.
  services.sendUIMsg = (...[code, page]) => log.push(code === UIMsgType.openPage ? `page ${page}` : code);
  for (const id of [110, 152, 9002]) services.data.FuncOpenData.funChange(id, 1);
  // Page 7 with tab 0 is in front, which is where function 152 leads.
  Object.assign(DisplayLayerManager.Instance, {
    pageUI_InShow: {},
    pageInShowUIType: 7,
    pageInShowUIFoot: 0,
  });
});

function open(args: string | number[], settings: object = {}) {
  const { part, dialog } = givenDialog(InsufficientTip, args, settings, () => log.push('closed'));
  const list = part<List>('list');
  return {
    dialog,
    text: part<TextField>('desp')
      .text.replace(/<[^>]*>/g, '')
      .replaceAll('&nbsp;', ' '),
    ways: list.items.map(way => (way as { q_id: number }).q_id),
    height: list.height,
    // Rows are pressed by their place in the list, not by the number of the way.
    press: (row: number) => list.children[row].emit('click', undefined as never),
    pressOffer: () =>
      part<Component>('rewardCom')
        .child('button')!
        .emit('click', undefined as never),
  };
}

test('names what is missing, and lists the ways to all of it', () => {
  // Way 2 comes twice since both items drop from it. Of the two exclamation marks in the text one
  // is removed.
  expect(open([5, 6])).toMatchObject({ text: 'Ore、Gem is missing!', ways: [1, 2, 2] });
  // Item 7 doesn't exist: its name is empty, but the separator after the first name stays.
  expect(open([5, 7])).toMatchObject({ text: 'Ore、 is missing!', ways: [1, 2] });
  // The given order is kept, and the unknown way 8 is left out.
  expect(open('2,8,1', { others: 1 }).ways).toEqual([2, 1]);
});

test('ways to a VIP level cost money, where there is payment', () => {
  expect(open('More for VIPs', { others: 'vip' })).toMatchObject({ text: 'More for VIPs', ways: [1, 2] });
  GameConfig.ios_pay_enabled = false;
  // With no ways the list keeps the height of one row, 56.
  expect(open('More for VIPs', { others: 'vip' })).toMatchObject({ ways: [], height: 56 });
});

test('a way leads to its page, over which no window stays, also if the player is there already', () => {
  const callback = () => log.push('told');
  open([5], { callback }).press(1);
  // Way 2 leads to page 19, which isn't in front, so it is opened. `splice(0)` also empties the
  // log for the next step.
  expect(log.splice(0)).toEqual(['told', UIMsgType.closeDialogs, 'page 19', 'closed']);
  open([5], { callback }).press(0);
  // Way 1 leads to the page already in front, so the windows close and no page is opened.
  expect(log.splice(0)).toEqual(['told', UIMsgType.closeDialogs, 'closed']);
  open([5], { callback: (way: { q_id: number }) => log.push(way.q_id), from: 'callback' }).press(1);
  // With `from` set to "callback" the way is the answer: the dialog closes first, then hands it
  // over, and goes nowhere.
  expect(log).toEqual(['closed', 2]);
});

test('from the main page, a way may lead to what has no page', () => {
  given(q_funcopen, [{ q_id: 152, q_ui_type: -1 }]);
  // Without a page in front the current page counts as -1, the same number the function has. That
  // must not pass for being there already.
  DisplayLayerManager.Instance.pageUI_InShow = null;
  neighbours.mainPage = { openWithoutPage: (id: number) => log.push(id) } as never;
  open([5]).press(0);
  expect(log).toEqual([13, 152, 'closed']);
});

test('nobody leaves a fight for an item, nor for the weekly pack', () => {
  services.engineState = () => GameConfig.StateBattleTemp;
  const { press, pressOffer } = open([5]);
  press(1);
  pressOffer();
  // Both clicks give the tip about the fight, and neither opens or closes anything.
  expect([log, tips]).toEqual([[], ['After the fight', 'After the fight']]);
});

test('the weekly pack offers what it holds, and only while it is spoken of', () => {
  const answers: (() => void)[] = [];
  vi.spyOn(services.data.FuncOpenData, 'funcHasOpen').mockReturnValue(true);
  const offer = { ctrlIndex: 1, rewards: [], discount: 8 };
  // Only item 5 is in the pack, so the request is made for it although 6 comes first.
  vi.spyOn(weeklyPack, 'isOnDevEveryWeekPack').mockImplementation(([id]) => id === 5);
  // Answers are held back, to be given after the dialog has changed its subject.
  vi.spyOn(weeklyPack, 'reqRewardsData').mockImplementation((_, done) => answers.push(() => done(offer)));
  const { dialog, pressOffer } = open([6, 5]);
  const shown = () => dialog.View!.controller('c1')!.selectedIndex;
  answers[0]();
  expect(shown()).toBe(1);
  dialog.fill([5]);
  dialog.fill([6]);
  // This answers the request for item 5, while the dialog now speaks of item 6, so the offer stays
  // hidden.
  answers[1]();
  expect(shown()).toBe(0);
  pressOffer();
  expect(log).toEqual([UIMsgType.closeDialogs, 'page 78']);
});
