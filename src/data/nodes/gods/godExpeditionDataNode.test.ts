/*
 * Checks how the expedition node behaves when server messages, a new day or a fresh login arrive
 * in different orders. The tests feed messages in with `tell`, then look at the red point, the
 * choice of gods or the requests that `asked` has collected.
 */
import { expect, it } from 'vitest';
import { givenGods } from '../../../../test/givenGods';
import { givenPlayer } from '../../../../test/givenPlayer';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import {
  GodExpedTask,
  ReqGodExpedInfoMsg,
  ResGodExpedInfoMsg,
  ResGodExpedRewardMsg,
  ResGodExpedStateChangeMsg,
} from '../../../protocol/godExpedition';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { ResRedPointInfoMsg } from '../../../protocol/redPoint';
import { RedPointInfo } from '../../../protocol/roleRecords';
import { GodExpeditionProtoManager } from '../../config/gods/godExpeditionProtoManager';
import { EXPEDITION_BUTTONS, MissionState } from '../../config/gods/godExpeditionTables';

it('heroes who came home while the player was away are still told of when others follow', () => {
  const { data, tell } = givenPlayer();
  const [button] = EXPEDITION_BUTTONS;
  const count = () => data.RPData.getData().get(button);
  // The server's own count comes first, while the missions are still unknown.
  tell(new ResRedPointInfoMsg({ redPoint: new RedPointInfo({ funcId: button, num: 1 }) }));
  tell(new ResGodExpedStateChangeMsg({ taskId: 2n }));
  // The node does not know mission 2 and has not been told the list, so it must leave the server's
  // 1 alone instead of setting 0.
  expect(count()).toBe(1);

  // From here on the node counts for itself: mission 1 is done, and collecting its reward leaves
  // none.
  const tasks = [new GodExpedTask({ taskId: 1n, state: MissionState.done })];
  tell(new ResGodExpedInfoMsg({ tasks }));
  tell(new ResGodExpedRewardMsg({ taskId: 1n }));
  expect(count()).toBe(0);
});

it('whoever was just sent off isn’t chosen for the next mission, though the server hasn’t answered yet', () => {
  const { data } = givenGods([{}, {}]);
  const choose = () => GodExpeditionProtoManager.Instance.randomGodByConds(1, []).map(god => god.godId);
  const [first] = choose();
  data.GodExpeditionDataNode.reqGodExpedStart(1n, [first]);
  // The gods' ids are 1 and 2, so 3 minus the first gives the other: 3 - 1 = 2. No reply was told,
  // so only the note made on sending can keep the first god out.
  expect(choose()).toEqual([3n - first]);
});

it('a new day asks for its missions, if any were known', () => {
  const { tell, asked } = givenPlayer();
  const begins = () => MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  begins();
  // With an empty mission list the new day sends nothing.
  expect(asked(ReqGodExpedInfoMsg)).toHaveLength(0);
  tell(new ResGodExpedInfoMsg({ tasks: [new GodExpedTask({ taskId: 1n })] }));
  begins();
  expect(asked(ReqGodExpedInfoMsg)).toHaveLength(1);
});

it('missions go on over a lost connection: their gods stay away, and each login asks how they stand', () => {
  const { data, tell, asked } = givenPlayer();
  const tasks = [new GodExpedTask({ taskId: 1n, state: MissionState.running, godIds: [5n] })];
  tell(new ResMyPlayerInfoMsg());
  expect(asked(ReqGodExpedInfoMsg)).toHaveLength(0);
  // One mission is known when the two logins follow, so each sends a request, which makes 2.
  // Neither login clears anything: god 5 is still out and the refresh count is still 2.
  tell(new ResGodExpedInfoMsg({ tasks, refreshCnt: 2 }), new ResMyPlayerInfoMsg(), new ResMyPlayerInfoMsg());
  const node = data.GodExpeditionDataNode;
  expect([node.isGodGoout(5n), node.curRefresh, asked(ReqGodExpedInfoMsg).length]).toEqual([true, 2, 2]);
});
