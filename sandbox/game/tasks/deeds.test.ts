/*
 * Checks how orders to the server turn into counted deeds. A table of cases sends real requests as
 * a veteran and compares the week's count before and after, so the whole way from request through
 * reply to the count is covered. A separate test moves the clock to see what new days and weeks do
 * to the tasks about bosses.
 */
import { expect, test } from 'vitest';
import { dailyCopyOf } from '../../../src/data/config/copies/dailyCopies';
import { HuntKind } from '../../../src/data/config/holyLand/treasureHuntProtoMgr';
import { q_sglzone_cfg } from '../../../src/data/config/zoneTables';
import { RewardState } from '../../../src/data/nodes/tasks/pointBoxes';
import { WeekState } from '../../../src/data/nodes/tasks/routineTasks';
import { WEEK } from '../../../src/framework/utils/durations';
import {
  ReqArenaChallengeMsg,
  ReqGetChallengeRankMsg,
  ResArenaChallengeRankInfoMsg,
} from '../../../src/protocol/arena';
import {
  ReqJoinWingFBMsg,
  ReqWingFBOnekeySweepMsg,
  ReqWingFBSweepMsg,
  ReqWinWingFBMsg,
} from '../../../src/protocol/copies';
import {
  ReqDailyActivitySimpleInfoMsg,
  ResDailyActivitySimpleInfoMsg,
} from '../../../src/protocol/dailyActivity';
import { ReqExpedOneKeyPassMsg } from '../../../src/protocol/expedition';
import { ReqDrawMsg } from '../../../src/protocol/luckyDraw';
import { ReqStarsMazeEnterFbMsg, ReqStarsMazeSweepMsg } from '../../../src/protocol/starsMaze';
import { ReqWeekTasksMsg, ResWeekTasksMsg } from '../../../src/protocol/tasks';
import { ReqHuntMsg } from '../../../src/protocol/treasureHunt';
import { ReqSvrFightSglZoneMsg } from '../../../src/protocol/zoneFight';
import { only, Visitor } from '../../../test/visitor';
import { FIRST_MAZE } from '../../content/starMaze';
import { type Deed, FIRST_DAILY } from '../../content/tasks';
import { zoneId } from '../../content/zones';
import { press } from '../buttons';
import { deedsOf } from './deeds';

const BOSSES_OF_WEEK = 3402;

function veteran() {
  const visitor = new Visitor();
  visitor.play('veteran');
  // Reads through `deedsOf`, so a week that has ended is replaced before the count is taken.
  const count = (deed: Deed) => deedsOf(visitor.player, visitor.world).week.deeds[deed] ?? 0;
  return { visitor, count };
}

/**
 * The number decides whether the server accepts: the cases below expect 1 and 15 to count in full,
 * and 7 to be refused and count nothing.
 */
const hunt = (count: number) => (visitor: Visitor) =>
  void visitor.ask(new ReqHuntMsg({ type: HuntKind.ordinary, count }));

test.each<[what: string, deed: Deed, times: number, act: (visitor: Visitor) => void]>([
  ['a summon of ten', 'summon', 10, visitor => void visitor.ask(new ReqDrawMsg({ type: 1, count: 10 }))],
  ['one hunt', 'hunt', 1, hunt(1)],
  ['fifteen hunts at once', 'hunt', 15, hunt(15)],
  ['hunts that are refused', 'hunt', 0, hunt(7)],
  ['a sweep of the last stages', 'boss', 5, visitor => void visitor.ask(new ReqExpedOneKeyPassMsg())],
  [
    'a fight and a sweep in each of the five daily dungeons',
    'copy',
    10,
    visitor => {
      for (const { q_zoneid } of q_sglzone_cfg.values()) {
        // The zone table holds other zones, too. The five that pass give one fight and one sweep
        // each, which makes the 10 expected.
        if (!dailyCopyOf(q_zoneid)) continue;
        visitor.ask(new ReqJoinWingFBMsg({ zoneId: q_zoneid, FBIndex: 1 }));
        visitor.ask(new ReqWinWingFBMsg({ zoneId: q_zoneid }));
        visitor.ask(new ReqWingFBSweepMsg({ zoneId: q_zoneid, nDiffId: 1 }));
      }
    },
  ],
  [
    'all entries of a dungeon',
    'copy',
    14,
    visitor => void visitor.ask(new ReqWingFBOnekeySweepMsg({ zoneId: zoneId('copyGold') })),
  ],
  [
    'a swept star maze',
    'stars',
    3,
    visitor => {
      const fbId = FIRST_MAZE;
      visitor.ask(new ReqStarsMazeEnterFbMsg({ fbId }));
      visitor.ask(new ReqStarsMazeSweepMsg({ fbId, diffId: 1 }));
    },
  ],
  [
    'a skipped arena fight',
    'arena',
    1,
    visitor => {
      // The opponent comes from the ranking that the server has just sent. The challenge and the
      // skipped fight are two requests but must count as one deed.
      const [{ entrysInfos }] = only(visitor.ask(new ReqGetChallengeRankMsg()), ResArenaChallengeRankInfoMsg);
      visitor.ask(new ReqArenaChallengeMsg({ challengeRoleId: entrysInfos[0].roleId }));
      visitor.ask(new ReqSvrFightSglZoneMsg());
    },
  ],
])('%s: "%s" counts %i times', (_, deed, times, act) => {
  const { visitor, count } = veteran();
  // A veteran starts with deeds already noted, such as 12 summons, so only the difference tells
  // what the act added.
  const before = count(deed);
  act(visitor);
  expect(count(deed) - before).toBe(times);
});

test('who has beaten every boss has done the tasks that ask him to face some, also in later weeks', () => {
  const { visitor } = veteran();
  // Asks for both lists anew each time and returns the day's state before the week's.
  const states = () => {
    const [day] = only(visitor.ask(new ReqDailyActivitySimpleInfoMsg()), ResDailyActivitySimpleInfoMsg);
    const [week] = only(visitor.ask(new ReqWeekTasksMsg()), ResWeekTasksMsg);
    return [
      day.activitySimpleList.find(({ activityId }) => activityId === FIRST_DAILY + 2)?.rewardsState,
      week.task.find(({ taskModelId }) => taskModelId === BOSSES_OF_WEEK)?.state,
    ];
  };
  press(visitor.world, 'The way to the last boss', visitor.player);
  // A week later both the day and the week are new, so the boss in the veteran's initial deeds no
  // longer counts and both tasks start from nothing.
  visitor.world.moveClock(WEEK);
  expect(states()).toEqual([RewardState.open, WeekState.running]);
  visitor.ask(new ReqExpedOneKeyPassMsg());
  expect(states()).toEqual([RewardState.claimable, WeekState.claimable]);
  // Nothing is fought after this move. The tasks are claimable again because `deedsOf` raises the
  // boss count of a new period to the number of bosses beaten.
  visitor.world.moveClock(WEEK);
  expect(states()).toEqual([RewardState.claimable, WeekState.claimable]);
});
