/*
 * Checks the shared list of clashes once the whole game is loaded: it must be empty, and a second
 * text and a second answer made on purpose must be listed without replacing the first ones.
 */
import { expect, test } from 'vitest';
import { q_lang } from '../src/data/config/langProtoMgr';
import { ReqMailListMsg } from '../src/protocol/mail';
import { clashes } from './clashes';
import { texts } from './content/texts';
import './game';
import { lessonFor, on } from './game/handlers';
import { openTables } from './game/tables';

test('nothing is defined twice; a text that several features use belongs in content/common.ts', () => {
  expect(clashes).toEqual([]);
});

test('of two definitions the first counts, and the second is told of', () => {
  // The list is never emptied, so only what comes after this length is compared. The two entries
  // stay in it, which is why the test for an empty list stands first.
  const before = clashes.length;
  const lesson = lessonFor(ReqMailListMsg.id);
  texts({ back: 'Backwards' });
  on(ReqMailListMsg, () => {});
  openTables();
  expect(clashes.slice(before)).toEqual([
    'q_lang has two rows back: Back, Backwards',
    'ReqMailListMsg has two answers',
  ]);
  expect(q_lang.get('back')?.q_text).toBe('Back');
  expect(lessonFor(ReqMailListMsg.id)).toBe(lesson);
});
