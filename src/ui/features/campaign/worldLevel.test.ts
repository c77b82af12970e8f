import { expect, test } from 'vitest';
import { given, givenClient } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { q_lang } from '../../../data/config/langProtoMgr';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import type { TextField } from '../../../platform/text/textField';
import { PushWorldLvMsg } from '../../../protocol/worldBoss';
import { WorldLevel } from './worldLevel';

test('follows the level of the world while it is shown', () => {
  const MainData = { worldLv: 30 };
  givenClient({ MainData });
  given(q_lang, [{ q_id: 'worldLv3', q_text: 'Level {0}' }]);
  const { part, tap } = givenDialog(WorldLevel);
  const rise = () => {
    MainData.worldLv++;
    MsgDispatcher.Instance.dispatchNet(PushWorldLvMsg.id, new PushWorldLvMsg());
    return part<TextField>('n3').text;
  };
  expect(rise()).toContain('Level 31');
  tap('n1');
  expect(rise()).toContain('Level 31');
});
