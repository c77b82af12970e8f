/*
 * Pins down how texts of the global value table become numbers, limits and yes-or-no answers. Each
 * test starts from the same small table and client; some then replace one of them, so derived
 * values must follow the new table.
 */
import { beforeEach, expect, it } from 'vitest';
import { given, givenClient } from '../../../test/given';
import { ResExpedGetStageIdMsg } from '../../protocol/expedition';
import { GlobalProto, q_globalcfg } from './globalProto';

const values = GlobalProto.Instance;

beforeEach(() => {
  givenClient();
  given(q_globalcfg, [
    { q_id: '0', q_val: 'nobody finds this' },
    { q_id: '1020001', q_val: 'any,16,200,400' },
    { q_id: '1020002', q_val: 'any,8,0,0' },
    { q_id: '1020003', q_val: 'any,18,400,800' },
    { q_id: '1001402', q_val: '20,10;50,60' },
    { q_id: '1018005', q_val: '4,12' },
    { q_id: '1060001', q_val: '1,1,60;2,2;3,1,90' },
    { q_id: '1002101', q_val: '15' },
    { q_id: '1034001', q_val: '30' },
  ]);
});

// Key '0' stays a text, so the number 0 misses it; an absent id reads as 0.
it('finds values by number, however it is written', () => {
  expect(q_globalcfg.find('1020001')).toBe(q_globalcfg.find(1020001));
  expect([q_globalcfg.find(0), values.getValueByNumber(1), values.getValueByNumber(1002101)]).toEqual([
    undefined,
    0,
    15,
  ]);
});

// The rows are given unsorted, and a limit excludes its own age: 8 already falls under 16.
it.each([
  [7, 8],
  [8, 16],
  [15, 16],
  [16, 18],
  [18, Number.MAX_VALUE],
])('limits what players of %i pay by the row for ages below %i', (age, below) => {
  expect(values._getPayLimitArr(age).Age).toBe(below);
});

// A weekly 200 becomes 20000, and the icon entry "2,2" is dropped for lacking a third number.
it('reads ready-made limits, and does without those that the table lacks', () => {
  expect(values._getPayLimitArr(10)).toEqual({ Age: 16, limitWeek: 20000, limitMonth: 40000 });
  expect([values.minCharLen, values.maxCharLen, values.longestTime]).toEqual([4, 12, 90]);
  given(q_globalcfg, []);
  expect([values.minCharLen, values.maxCharLen, values.longestTime, values.limitIcons]).toEqual([
    4,
    14,
    0,
    [],
  ]);
});

// Both ends are excluded, and "20,10" works like "10,20".
it.each([
  [9, false],
  [10, false],
  [11, true],
  [20, false],
  [55, true],
])('guides through the chapter at stage %i: %s', (nStageId, guided) => {
  givenClient({ getExpeditonData: () => new ResExpedGetStageIdMsg({ nStageId }) });
  expect(values.isShowChapterGuide()).toBe(guided);
});

// Channel 5 has no value assigned, hence 0. The strict setting reads 1034001 instead of 1002101,
// and an absent value demands no level.
it('asks a level for each chat channel', () => {
  expect([values.chatLvlLimit(0), values.chatLvlLimit(100), values.chatLvlLimit(5)]).toEqual([15, 15, 0]);
  givenClient({}, { language: 'en', chatLimitChannel: 1 });
  expect(values.chatLvlLimit(0)).toBe(30);
  expect(values.isRpLevel(999)).toBe(true);
});
