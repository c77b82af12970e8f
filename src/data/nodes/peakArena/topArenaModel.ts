import { GameUtils } from '../../../framework/utils/gameUtils';
import type { TopArenaZone } from '../../../protocol/topArena';
import { type BracketGroup, MATCHES, RiseState, type TopRiseLine } from './bracket';
import type { TopScheduleInfo } from './topSchedule';

export const MatchStage = { none: 0, prepare: 1, guess: 2, fight: 3 } as const;
export const SessionState = { inactive: -1, none: 0, running: 1, announced: 2 } as const;

/** All that changes with the account. Times are seconds of the cross-server clock. */
class SeasonState {
  isActive = true;
  crossServerTime = GameUtils.timeToSrvZone(GameUtils.ServerUnix);
  /** The device's seconds minus the cross server's. Agreed for others: the node itself goes by its `week`. */
  crossDiffTime = 0;
  status = 0;
  /** 1 to 3 in the groups, 4 to 6 in the final group; 0 before them and 7 after. */
  period = 0;
  periodStartTime = 0;
  periodEndTime = 0;
  periodCDTime = 0;
  seasonStartTime = 0;
  seasonEndTime = 0;
  seasonCDTime = 0;
  inSeasonTime = false;
  scheduleList: readonly TopScheduleInfo[] = [];
  currOriginTime = 0;
  nextOriginTime = 0;

  myRank = 0;
  myBestRank = 0;
  seasonCount = 0;
  myZone = 0;
  showZone = 0;
  /** The group that the bracket shows, -1 until one is chosen. */
  showIndex = -1;
  zoneList: readonly TopArenaZone[] = [];
  groupList: readonly BracketGroup[] = [];
  zoneGroupDict = new Map<number, readonly BracketGroup[]>();
  /** On whom the player has bet in this period. */
  guessPlayerId = 0n;

  // 1 once the player has looked at it in this period
  clickFight = 0;
  clickGuess = 0;
  clickTeam = 0;
  autoJoinMyFight = 0;
  autoFightTags = [false, true, true, true, true, true, true];
  /** A period whose result the page has yet to announce. */
  lastFightPeriod = 0;
  redpoint = 0;
  redpoint_guess = 0;
  redpoint_team = 0;
}

export class TopArenaModel extends SeasonState {
  static readonly MSG_UPDATE_ACTIVE = 'TopArena_updateActive';
  static readonly MSG_UPDATE_INFO = 'TopArena_updateInfo';
  static readonly MSG_UPDATE_TIMER = 'TopArena_updateTimer';
  static readonly MSG_UPDATE_GROUP = 'TopArena_updateGroup';
  static readonly MSG_NEXT_PERIOD = 'TopArena_nextPeriod';

  readonly riseLines: readonly TopRiseLine[] = Array.from({ length: MATCHES }, (_, index) => ({
    index,
    state: RiseState.none,
  }));

  init(): this {
    return Object.assign(this, new SeasonState());
  }
}
