/*
 * Sends the same gift twice before any time passes, then lets five seconds go by and counts the
 * windows of that type, leaving other dialogs aside.
 */
import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { ResBackGiftMsg } from '../../../protocol/benefits';

test('a gift that the server offers at each login opens one window', () => {
  const { tell, pass, opened } = givenPlayer();
  tell(new ResBackGiftMsg({ offlineDays: 9 }), new ResBackGiftMsg({ offlineDays: 9 }));
  pass(5000);
  expect(opened.filter(([what]) => what === DialogWindowType.BackPlayerCmd)).toHaveLength(1);
});
