/*
 * Checks the line about a draw's odds against real texts: the shares of shown heroes, other heroes
 * and goods, and the cases where the line stays empty.
 */
import { afterEach, beforeAll, expect, test } from 'vitest';
import { LangProtoMgr } from '../../../data/config/langProtoMgr';
import { offerTexts } from '../../../data/ownTexts/offers';
import { cfg } from '../../../framework/cfg';
import { services } from '../../../framework/services';
import { prizesOf, whatComes } from './whatComes';

/**
 * Entries read type, id, count, rate; type 2 is a hero, and the goods below have type 1.
 */
const hero = (id: number, rate: number) => `2,${id},1,${rate}`;
const goods = (rate: number) => `1,-1,5000,${rate}`;
const say = (shown: readonly number[], ...entries: string[]) => whatComes(prizesOf(entries), shown);

beforeAll(() => {
  services.texts = LangProtoMgr.Instance;
  services.texts.bringAlong(offerTexts);
});

afterEach(() => {
  // `cfg` is shared, so the switch is reset for the next test.
  cfg.enableDrawRate = undefined;
});

test('a draw says how often its hero comes, and how often goods do', () => {
  cfg.enableDrawRate = 1;
  // The rates add up to 10000, so 200 is 2%, the other two heroes make 14%, and 8400 is 84%.
  const feast = [hero(1012, 200), hero(1004, 700), hero(1010, 700), goods(8400)];
  expect(say([1012], ...feast)).toBe('This hero 2%, others 14%, goods 84%');
  expect(say([1012, 1004], ...feast)).toBe('These heroes 9%, others 7%, goods 84%');
  // No hero has id 0, so none counts as shown and the wording for all heroes is used.
  expect(say([0], ...feast)).toBe('Heroes 16%, goods 84%');
  // Rates come in hundredths of a percent.
  expect(say([1012], hero(1012, 4), goods(9996))).toBe('This hero 0.04%, others 0%, goods 99.96%');
});

test('nothing is said of a draw that brings heroes alone, or whose odds are unknown or secret', () => {
  cfg.enableDrawRate = 1;
  // In order: heroes alone, entries without a rate, whose total is 0, and no entries at all.
  expect([say([], hero(1012, 1)), say([], '2,1012,1', '1,-1,5'), say([])]).toEqual(['', '', '']);
  cfg.enableDrawRate = 0;
  expect(say([], hero(1012, 1), goods(1))).toBe('');
});
