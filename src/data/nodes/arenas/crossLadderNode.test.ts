/*
 * Checks two rules of the ladder node by telling it server messages: an answer about one opponent
 * must not be used for another, and a reward must not show as due before the server has told which
 * ones were taken.
 */
import { expect, test, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import {
  CrossLadderPlayerSimple,
  ResCrossLadderFightInfoMsg,
  ResCrossLadderPanelInfoMsg,
  ResCrossLadderTaskInfoMsg,
} from '../../../protocol/crossLadder';
import { RoleSimpleBean } from '../../../protocol/roleRecords';
import { SglZoneGodElfGroup, SglZoneGodElfInfo } from '../../../protocol/zoneRecords';
import { q_ladder_main, q_ladder_task } from '../../config/arenas/ladderProtoMgr';
import { TroopIndex } from '../../troops/troopIndex';
import { WarTeamMsg } from '../../troops/warTeamMsg';

test("the troop of an opponent who was left for another doesn't stand for the other's", () => {
  const { data, tell } = givenPlayer();
  // The page is kept from opening, and its arguments are recorded for the check below.
  const open = vi.spyOn(WarTeamMsg.Instance, 'OpenSelectGodPage').mockReturnValue();
  given(q_ladder_main, [{ q_id: 1, q_free_num: 5 }]);
  // Ranks 11 and 12 lie below the top three, so both entries stay among the opponents and can be
  // challenged without a rank of one's own.
  const challPlayers = [11n, 12n].map(
    roleId =>
      new CrossLadderPlayerSimple({ rank: Number(roleId), roleSimple: new RoleSimpleBean({ roleId }) }),
  );
  tell(new ResCrossLadderPanelInfoMsg({ challPlayers }));
  for (const player of data.LadderNode.Players) data.LadderNode.ReqCrossLadderChallenge(player);
  // Model 1 answers the challenge to player 11, which the second one has replaced, and model 2 the
  // challenge to player 12. One page must open, with the latter pair.
  for (const modelId of [1, 2]) {
    const groupInfo = new SglZoneGodElfGroup({ godElfs: [new SglZoneGodElfInfo({ modelId })] });
    tell(new ResCrossLadderFightInfoMsg({ groupInfo }));
  }
  const enemies = open.mock.calls.map(([, , , , page]) => page?.enemys?.get(TroopIndex.ladderAttack));
  expect(enemies).toMatchObject([{ player: { id: 12n }, gods: [{ elfInfo: { modelId: 2 } }] }]);
});

test('a reward is due once the server has told which were taken', () => {
  const { data, tell } = givenPlayer();
  given(q_ladder_task, [{ q_id: 1, q_num: 2 }]);
  // The messages build on each other. The 2 challenges reach the task's goal at once, but the
  // taken rewards are still unknown; then task 1 is named as taken; then the list is empty and the
  // reward is due.
  const isDue = [
    new ResCrossLadderPanelInfoMsg({ challCnt: 2 }),
    new ResCrossLadderTaskInfoMsg({ finishIds: [1] }),
    new ResCrossLadderTaskInfoMsg(),
  ].map(message => {
    tell(message);
    return data.LadderNode.canGetReward;
  });
  expect(isDue).toEqual([false, false, true]);
});
