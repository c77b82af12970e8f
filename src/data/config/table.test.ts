/*
 * Pins down how a table turns loaded sheets into rows: their order, keys, missing cells,
 * translation and what is derived from them. Tests put rows into `loadedTables`, directly or with
 * `given`, and then ask the table. That order matters because a table reads once, at the first
 * question; one test turns it round to show that the table then stays empty.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { given } from '../../../test/given';
import { loadedTables } from '../../framework/loadedTables';
import { loc, num, numbered, resetTables, table, textTable, txt } from './table';

/**
 * `numbered` stands for q_power1, q_power2 and so on, as far as the first row has them.
 */
const q_sword = table('q_sword', {
  q_id: num,
  q_name: loc,
  q_price: num,
  q_ways: txt,
  q_power: numbered(num),
});

beforeEach(() => {
  loadedTables.clear();
  // Clearing the sheets alone isn't enough: a table that has read keeps its rows until it is told
  // to forget them.
  resetTables();
});

describe('a table', () => {
  it('lists whole-number keys first and rising, then the others as in the sheet', () => {
    loadedTables.set('q_sword', { 10: {}, 2: {}, '-99': {}, b: {} });
    // -99 is no array index to JavaScript, so it keeps its place behind 2 and 10. "b" becomes NaN,
    // which a Map would find, but `get` refuses it.
    expect(q_sword.keys()).toEqual([2, 10, -99, Number.NaN]);
    expect(q_sword.find('b')).toBeUndefined();
  });

  it('tells a number from its text, unless asked by number', () => {
    given(q_sword, [{ q_id: 7, q_price: 3 }]);
    expect(q_sword.get(7)?.q_price).toBe(3);
    expect(q_sword.get('7' as never)).toBeUndefined();
    // `find` turns the id into a number first, so text and bigint lead to the very same row
    // object.
    expect(q_sword.find('7')).toBe(q_sword.get(7));
    expect(q_sword.find(7n)).toBe(q_sword.get(7));
  });

  it('gives whoever has risen above its last level what that grants, and nothing for other unknown ids', () => {
    const q_rank = table('q_rank', { q_id: num, q_pay: num }, { levels: true });
    given(q_rank, [
      { q_id: 1, q_pay: 10 },
      { q_id: 2, q_pay: 20 },
    ]);
    given(q_sword, [{ q_id: 1 }]);
    // Rank 3 is above the last level, 2, and gets its row. Rank 0 is unknown too, but not above
    // it.
    expect([0, 1, 2, 3].map(rank => q_rank.find(rank)?.q_pay)).toEqual([undefined, 10, 20, 20]);
    expect([q_rank.get(3), q_sword.find(3)]).toEqual([undefined, undefined]);
  });

  it('gives who draws an unknown id a row that says nothing', () => {
    given(q_sword, [{ q_id: 1, q_name: 'Excalibur', q_price: 5, q_power1: 9 }]);
    expect(q_sword.drawn(1).q_name).toBe('Excalibur');
    // The cell q_power1 is known only from the row that exists, as the declaration just says
    // q_power.
    expect(q_sword.drawn(2)).toEqual({ q_id: 0, q_name: '', q_price: 0, q_ways: '', q_power1: 0 });
  });

  it('keeps the later of two rows with one key', () => {
    given(q_sword, [
      { q_id: 1, q_price: 5 },
      { q_id: 1, q_price: 6 },
    ]);
    expect(q_sword.values().map(row => row.q_price)).toEqual([6]);
  });

  it('holds what its columns say, whatever the sheet flags or leaves out', () => {
    loadedTables.addSheets('q_sword`q_id`\vq_id`q_price`q_ways`q_power1\v1`0`1`0\v\v4`250`17`9');
    // The sheet has no q_name, which gives an empty text, and 17 stays a text because its column
    // is `txt`.
    expect(q_sword.get(4)).toEqual({ q_id: 4, q_name: '', q_price: 250, q_ways: '17', q_power1: 9 });
  });

  it('loses no more than a row that is cut off or broken', () => {
    const q_bow = table('q_bow', { q_id: num, q_ways: txt }, { each: row => row.q_ways.split(',') });
    loadedTables.addSheets('q_bow`q_id`\vq_id`q_ways\v1`0\v\v1`a\v2\v3`c\v1');
    // The last row, cut off after its key 1, would have taken the place of "a" had it been stored.
    expect(q_bow.values().map(row => row.q_ways)).toEqual(['a', 'c']);
  });

  it('translates names while reading', () => {
    loadedTables.set('q_translate', { 12: { q_value: 'Excalibur' } });
    given(q_sword, [
      { q_id: 1, q_name: '[$loc=12]' },
      { q_id: 2, q_name: '[$loc=13]' },
    ]);
    // A marker without a translation stays as it is.
    expect(q_sword.values().map(row => row.q_name)).toEqual(['Excalibur', '[$loc=13]']);
  });

  it('stays empty when it was asked for before it was loaded, and is read by one reader only', () => {
    // This question makes the table read, so the rows set next come too late.
    expect(q_sword.get(1)).toBeUndefined();
    loadedTables.set('q_sword', { 1: { q_price: 1 } });
    expect(q_sword.size()).toBe(0);

    const first = textTable('q_shield', { q_id: txt });
    const second = textTable('q_shield', { q_id: txt });
    loadedTables.set('q_shield', { round: {} });
    // The first to ask takes the sheet away, and the second finds nothing.
    expect([first.size(), second.size()]).toEqual([1, 0]);
  });

  it('works out what follows from its rows once', () => {
    given(q_sword, [
      { q_id: 1, q_price: 5 },
      { q_id: 2, q_price: 9 },
    ]);
    let runs = 0;
    const dearest = q_sword.derive(rows => {
      runs++;
      return Math.max(...rows.map(row => row.q_price));
    });
    // `runs` stands last so that it is read after both calls.
    expect([dearest(), dearest(), runs]).toEqual([9, 9, 1]);
    given(q_sword, [{ q_id: 1, q_price: 4 }]);
    // New rows make a new list, and that is what sets off the work again.
    expect(dearest()).toBe(4);
  });
});
