import { ReqCrossArenaInfoMsg, ReqCrossSocreRankMsg } from '../../../src/protocol/crossArena';
import { ReqCrossLadderInfoMsg, ReqCrossLadderPanelInfoMsg } from '../../../src/protocol/crossLadder';
import { ReqExtraSeasonInfoMsg, ReqMyGradeInfoMsg } from '../../../src/protocol/superRank';
import { onUntilTaught } from '../handlers';

// The halls and the rank page ask every mode. One that the server doesn't run says nothing.

for (const request of [
  ReqCrossArenaInfoMsg,
  ReqCrossSocreRankMsg,
  ReqCrossLadderInfoMsg,
  ReqCrossLadderPanelInfoMsg,
  ReqExtraSeasonInfoMsg,
  ReqMyGradeInfoMsg,
])
  onUntilTaught<InstanceType<typeof request>>(request, () => {});
