import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { MINUTE } from '../../../framework/utils/durations';
import { ReqCurResourcesMsg, ResCurResourcesMsg, ResourcesBean } from '../../../protocol/voyage';
import { q_voyage_main } from '../../config/voyage/sailRobProtoMgr';

test('the store is asked for again when it should be worth collecting', () => {
  given(q_voyage_main, [{ q_id: 1, q_red_dot: 5000 }]);
  const { data, tell, asked, pass } = givenPlayer();
  const model = data.sailRob.getData();
  model.maxStorePearls = 100;
  model.pearlProduce.unitOutput = 10;
  tell(new ResCurResourcesMsg({ resBean: new ResourcesBean({ resources: [0, 20] }) }));
  pass(3 * MINUTE - 1000);
  expect(asked(ReqCurResourcesMsg)).toHaveLength(0);
  pass(2000);
  expect(asked(ReqCurResourcesMsg)).toHaveLength(1);
});
