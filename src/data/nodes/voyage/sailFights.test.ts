/*
 * Checks that a plunder asks the server for the fight only after a `ResWarInfoMsg` of the plunder
 * kind, even when a preview of the same message class arrives first.
 */
import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ResWarInfoMsg, UWEventAttachBean, UWEventBean, WarshipFacadeBean } from '../../../protocol/voyage';
import { ReqSvrFightSglZoneMsg } from '../../../protocol/zoneFight';
import { ESailEventType, SailEvent, WarInfoKind } from './sailRecords';

test("a ship's preview that comes late doesn't stand for the consent to its plunder", () => {
  const { data, tell, asked } = givenPlayer();
  const type = ESailEventType.BATTLE_ROB;
  // The facade becomes the event's `info`; without a ship there `ReqSvrFight` would return before
  // sending anything.
  const attach = new UWEventAttachBean({ wsFacade: [new WarshipFacadeBean()] });
  data.sailRob.ReqSvrFight(new SailEvent().init(new UWEventBean({ eId: 1, type, attach })));
  tell(new ResWarInfoMsg({ flg: WarInfoKind.preview }));
  expect(asked(ReqSvrFightSglZoneMsg)).toHaveLength(0);
  tell(new ResWarInfoMsg({ flg: WarInfoKind.plunder }));
  expect(asked(ReqSvrFightSglZoneMsg)).toHaveLength(1);
});
