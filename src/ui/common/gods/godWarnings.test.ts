/*
 * Drives the dialogs about room for gods and about gods in troops with server messages and small
 * config tables, then reads back what was opened or answered. `givenScreens` starts a player with
 * two gods and replaces `services.sendUIMsg`, so that dialogs land in a list instead of on the
 * screen.
 */
import { expect, it, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenGods } from '../../../../test/givenGods';
import { q_globalcfg } from '../../../data/config/globalProto';
import { q_vip } from '../../../data/config/vipProtoManager';
import { q_special_troop } from '../../../data/config/zoneTables';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { ResGodPackMsg } from '../../../protocol/gods';
import { ResGoldChangeMsg } from '../../../protocol/player';
import { ResEditGodTroopMsg } from '../../../protocol/troops';
import type { Alert4Param } from '../../framework/alerts';
import type { DialogWindowVO } from '../../framework/dialogVo';
import type { Question } from '../confirmDialog';
import * as GodUtils from './godUtils';

function givenScreens() {
  const player = givenGods([{}, {}]);
  const dialogs: DialogWindowVO[] = [];
  services.sendUIMsg = (...[code, vo]) =>
    code === UIMsgType.openDialog && dialogs.push((vo as DialogWindowVO).copy());
  return { ...player, dialogs };
}

// With VIP gifts of 5 now and 25 at the top level, 20 places are still to come, so 100 - 50 - 20
// leaves 30 for sale. At 10 diamonds a place, 125 diamonds pay for 12, and 5 diamonds pay for
// none, which is raised to 1. With 80 places nothing is left: a tip floats and no dialog opens.
it.each([
  [50, 1000, 30],
  [50, 125, 12],
  [50, 5, 1],
  [80, 1000, undefined],
])('with room for %i gods and %i diamonds, %s more are offered', (godBagMax, diamond, offer) => {
  const { tell, dialogs, tips } = givenScreens();
  given(q_globalcfg, [
    { q_id: '1000112', q_val: '100' },
    { q_id: '1000114', q_val: '10' },
  ]);
  given(q_vip, [
    { q_id: 0, q_godbag_add: 5 },
    { q_id: 1, q_godbag_add: 25 },
  ]);
  tell(new ResGodPackMsg({ godBagMax }), new ResGoldChangeMsg({ diamond }));
  GodUtils.openBuyGodBagDlg();
  expect([(dialogs[0]?.args as { maxNum: number })?.maxNum, tips.length]).toEqual([offer, offer ? 0 : 1]);
});

it('gods that do not fit are not added, and room is offered while there is some for sale', () => {
  const { tell, dialogs } = givenScreens();
  const add = vi.fn();
  // Two gods held and two more make 4, over the 3 places, so both rounds open the dialog. Only the
  // limit of 4 leaves a place to sell, hence the right button in the first dialog alone.
  for (const godBagLimit of [4, 3]) {
    tell(new ResGodPackMsg({ godBagMax: 3, godBagLimit }));
    GodUtils.openGodBagFullTips(2, add);
  }
  expect([add.mock.calls, dialogs.map(({ others }) => 'bt_right' in (others as Question))]).toEqual([
    [],
    [true, false],
  ]);
  GodUtils.openGodBagFullTips(1, add);
  expect(add).toHaveBeenCalledOnce();
});

it('a god in a troop is given up only after a question that names the troop', () => {
  const { tell, dialogs } = givenScreens();
  given(q_special_troop, [{ q_id: 132, q_name: 'Guard' }]);
  tell(new ResEditGodTroopMsg({ index: 13200001, godIds: [1n, 0n] }));
  const answer = vi.fn();
  // Only god 1 is asked about. God 2 is in no troop, and the id 0, though it stands in the troop's
  // list, counts as no god; both are answered with -1 at once.
  for (const godId of [1n, 2n, 0n]) GodUtils.openGodInTeamsTips(godId, answer);
  expect(answer.mock.calls).toEqual([[-1], [-1]]);
  expect((dialogs[0].args as Alert4Param[])[0].content).toContain('\n[color=#00FF00]Guard[/color]\n');
});
