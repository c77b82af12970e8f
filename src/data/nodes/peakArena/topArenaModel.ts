export const SessionState = { inactive: -1, none: 0, running: 1, announced: 2 } as const;

/** The peak arena's state. So far only what the hall reads. */
export class TopArenaModel {
  static readonly MSG_UPDATE_ACTIVE = 'TopArena_updateActive';
  static readonly MSG_UPDATE_INFO = 'TopArena_updateInfo';
  static readonly MSG_UPDATE_TIMER = 'TopArena_updateTimer';
  static readonly MSG_NEXT_PERIOD = 'TopArena_nextPeriod';

  isActive = false;
  status = 0;
  period = 0;
  seasonCDTime = 0;
  redpoint = 0;
}
