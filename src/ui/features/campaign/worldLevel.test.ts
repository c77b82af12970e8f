/*
 * Drives the dialog with a level of 30 and a pushed message, checking that the text is hidden at
 * first, then told, and no longer changed after closing.
 */
import { expect, test } from 'vitest';
import { given, givenClient } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { orders } from '../../../core/orders';
import { q_lang } from '../../../data/config/langProtoMgr';
import type { TextField } from '../../../platform/text/textField';
import { PushWorldLvMsg } from '../../../protocol/worldBoss';
import { WorldLevel } from './worldLevel';

test('tells the level of the world once the server has, and follows it while it is shown', () => {
  const MainData = { worldLv: 30 };
  givenClient({ MainData });
  given(q_lang, [{ q_id: 'worldLv3', q_text: 'Level {0}' }]);
  const { part, tap } = givenDialog(WorldLevel);
  const isTold = () => part<TextField>('n3').alpha > 0;
  expect(isTold()).toBe(false);
  const rise = () => {
    // The level rises before the message is delivered, because the dialog reads it from `MainData`
    // when the message comes.
    MainData.worldLv++;
    orders.deliver(new PushWorldLvMsg());
    return part<TextField>('n3').text;
  };
  expect(rise()).toContain('Level 31');
  expect(isTold()).toBe(true);
  tap('n1');
  // The level is 32 by now, yet the closed dialog keeps its old text.
  expect(rise()).toContain('Level 31');
});
