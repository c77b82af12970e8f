/** What the camp war's node raises. Its model has these names too. */
export class CampEvents {
  static readonly MSG_UPDATE_INFO = 'CampArena_updateInfo';
  static readonly MSG_UPDATE_NODE = 'CampArena_updateNode';
  static readonly MSG_UPDATE_NODE_PROTECT_TIME = 'CampArena_updateNodeProtectTime';
  static readonly MSG_UPDATE_TIMER = 'CampArena_updateTimer';
  static readonly MSG_NEXT_PERIOD = 'CampArena_nextPeriod';
  static readonly MSG_WANT_REVIVE_GODS = 'CampArena_wantReviveGods';
  /**
   * Sent with the team and the changed list entries once the server has confirmed a revival. A
   * confirmed healing sends MSG_RECOVER_GOD with the same arguments.
   */
  static readonly MSG_RELIFE_GOD = 'CampArena_relifeGod';
  static readonly MSG_RECOVER_GOD = 'CampArena_recoverGod';
  static readonly MSG_UPDATE_TASK_LIST = 'CampArena_updateTaskList';
  static readonly MSG_SET_PASS_RATIO = 'CampArena_setPassRatio';
  static readonly MSG_ENCAMP_TEAM = 'CampArena_encampTeam';
  static readonly MSG_DECAMP_TEAM = 'CampArena_decampTeam';
  static readonly MSG_UPDATE_MY_TEAMS = 'CampArena_updateMyTeams';
  static readonly MSG_CAMP_BASEINFO = 'CampArena_baseInfo';
  /**
   * Sent at each step that lowers a god's remaining wait; MSG_RELIFE_GOD_CD_STATE_CHANGE follows
   * only at the step that reaches zero. With 3 seconds left and 5 passed, the wait stops at 0 and
   * both go out, this one first.
   */
  static readonly MSG_RELIFE_GOD_CD_CHANGE = 'CampArena_relifeGodCdChange';
  static readonly MSG_RELIFE_GOD_CD_STATE_CHANGE = 'CampArena_relifeGodCdStateChange';
  /**
   * Covers the full list as well as a partial change, so a listener has to reread atkTeamInfo as a
   * whole.
   */
  static readonly MSG_ATK_TEAM_HP_CHANGE = 'CampArena_atkTeamHpChange';
  static readonly MSG_DEF_TEAM_HP_CHANGE = 'CampArena_defTeamHpChange';
  static readonly MSG_KILL_RANK_CHANGE = 'CampArena_killRankChange';
  /**
   * Sent for one city at a time, and only while its encampCount is above zero; otherwise its
   * reward time stands still.
   */
  static readonly MSG_UPDATE_REWARD_CD = 'CampArena_updateRewardCD';
  static readonly MSG_UPDATE_ALL_LOG = 'CampArena_updateAllLog';
  static readonly MSG_UPDATE_PUSH_LOG = 'CampArena_updatePUshLog';
  static readonly MSG_UPDATE_PERIOD = 'CampArena_updatePeriod';
  static readonly MSG_UPDATE_GET_DEF_REWARD = 'CampArena_updateGetDefReward';
  static readonly MSG_UPDATE_RED_POINT = 'CampArena_updateRedPoint';
  static readonly MSG_UPDATE_IS_ENTER_FIGHT = 'CampArena_updateIsEnterFight';
  static readonly MSG_UPDATE_FIGHT_COUNT = 'CampArena_updateFightCount';
  static readonly MSG_UPDATE_RESET_REVIVEN_CNT = 'CampArena_updateResetReviveCnt';
  static readonly MSG_UPDATE_TROOP_CHANGE = 'CampArena_updateTroopChange';
  static readonly MSG_UPDATE_BUFF_EVENT = 'CampArena_updateBuffEvent';
  /**
   * Shared by the full energy list, single energy changes and the number of purchases left,
   * without telling which of them changed.
   */
  static readonly MSG_UPDATE_BUY_PHYSICAL = 'CampArena_updateBuyPhysical';
  static readonly MSG_UPDATE_GUARD_INFO = 'CampArena_updateGuardInfo';
}
