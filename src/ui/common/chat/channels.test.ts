/*
 * Compares the right to write in private with the text shown in the input, once with a VIP limit
 * in the global table and once without.
 */
import { expect, it } from 'vitest';
import { given, givenClient } from '../../../../test/given';
import { q_globalcfg } from '../../../data/config/globalProto';
import { q_lang } from '../../../data/config/langProtoMgr';
import { Channel } from '../../../data/nodes/society/chatChannel';
import { chatLvlLimitDesp, mayWrite } from './channels';

it('a VIP level opens private lines early, but only where the server has one', () => {
  // The player's level 5 is below 20, so only the VIP level can open the channel.
  const level = { q_id: '1002102', q_val: '20' };
  givenClient({ CharactorInfo: { level: 5, vipLv: 3 } });
  given(q_lang, [
    { q_id: '102135', q_text: 'Level {0}' },
    { q_id: '102137', q_text: 'Level {0} or VIP {1}' },
  ]);
  const cases = [[level, { q_id: '1002103', q_val: '1' }], [level]].map(rows => {
    // Without its row the limit is Infinity, which VIP 3 never reaches.
    given(q_globalcfg, rows);
    return [mayWrite(Channel.private), chatLvlLimitDesp(Channel.private)];
  });
  expect(cases).toEqual([
    [true, 'Level 20 or VIP 1'],
    [false, 'Level 20'],
  ]);
});
