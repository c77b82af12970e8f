/*
 * Checks how the node follows the pearl store and joins pages of reports, by feeding it server
 * messages and then reading its requests and its model.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { MINUTE } from '../../../framework/utils/durations';
import {
  ReqCurResourcesMsg,
  ResCurResourcesMsg,
  ResourcesBean,
  ResShipPartMsg,
  ResUWReportsMsg,
  ShipPartAttBean,
  UWReportBean,
} from '../../../protocol/voyage';
import { EShipPartType, q_voyage_main, q_voyage_ship } from '../../config/voyage/sailRobProtoMgr';

test('the store is asked for again when it should be worth collecting', () => {
  // 5000 stands for half of the store, so with room for 100 pearls collecting becomes worthwhile
  // at 50.
  given(q_voyage_main, [{ q_id: 1, q_red_dot: 5000 }]);
  const { data, tell, asked, pass } = givenPlayer();
  const model = data.sailRob.getData();
  model.maxStorePearls = 100;
  model.pearlProduce.unitOutput = 10;
  tell(new ResCurResourcesMsg({ resBean: new ResourcesBean({ resources: [0, 20] }) }));
  // From 20 pearls, 30 more at 10 a minute take three minutes. One second before that nothing may
  // have been asked; the next two seconds pass the mark.
  pass(3 * MINUTE - 1000);
  expect(asked(ReqCurResourcesMsg)).toHaveLength(0);
  pass(2000);
  expect(asked(ReqCurResourcesMsg)).toHaveLength(1);
});

test('a store that is worth collecting is no longer, once it has become larger', () => {
  given(q_voyage_main, [{ q_id: 1, q_red_dot: 5000 }]);
  const depot = (q_level: number, q_param1: string) => ({
    q_id: q_level,
    q_type: EShipPartType.DEPOT,
    q_level,
    q_param1,
  });
  // The mark moves with the level: 60 pearls exceed half of 100 but fall short of half of 1000.
  given(q_voyage_ship, [depot(1, '100;100'), depot(2, '1000;1000')]);
  const { data, tell } = givenPlayer();
  const upgrade = (lv: number) =>
    tell(new ResShipPartMsg({ shipPart: new ShipPartAttBean({ type: EShipPartType.DEPOT, lv }) }));
  upgrade(1);
  tell(new ResCurResourcesMsg({ resBean: new ResourcesBean({ resources: [0, 60] }) }));
  expect(data.sailRob.getData().hasHarvestRp).toBe(true);
  upgrade(2);
  expect(data.sailRob.getData().hasHarvestRp).toBe(false);
});

test('a report that moves on to the next page, as a newer one has come, is shown once', () => {
  const { data, tell } = givenPlayer();
  const page = (from: number, ...ids: bigint[]) =>
    tell(new ResUWReportsMsg({ from, reports: ids.map(reportId => new UWReportBean({ reportId })) }));
  page(0, 3n, 2n);
  // The second page begins at 2, so both known reports are kept, and report 2 comes again.
  page(2, 2n, 1n);
  expect(data.sailRob.getData().robReports.map(({ reportId }) => reportId)).toEqual([3n, 2n, 1n]);
});
