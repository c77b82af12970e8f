/** The names of the events that several subsystems share. Events of one module stand beside that module. */
export const Message = {
  // requests and shared state
  SEND_NET_DATA: 'SEND_NET_DATA',
  GodAttr_PANEL_OPEN: 'GodAttr_PANEL_OPEN',
  BAG_ITEM_CHANGE: 'BAG_ITEM_CHANGE',
  Dynamic_UIModel_Show: 'UIModel_Show',
  Dynamic_UIModel_Delete: 'UIModel_Delete',

  // fight starts by mode
  Hook_Fight_Boss: 'Hook_Fight_Boss',
  Gem_COPY_FIGHT: 'Gem_COPY_FIGHT',
  Wing_COPY_FIGHT: 'Wing_COPY_FIGHT',
  Gold_COPY_FIGHT: 'Gold_COPY_FIGHT',
  Exp_COPY_FIGHT: 'Exp_COPY_FIGHT',
  Equip_COPY_FIGHT: 'Equip_COPY_FIGHT',
  Abyss_COPY_FIGHT: 'Abyss_COPY_FIGHT',
  Star_COPY_FIGHT: 'Star_COPY_FIGHT',
  Arena_COPY_FIGHT: 'Arena_COPY_FIGHT',
  Cross_Arena_COPY_FIGHT: 'Cross_Arena_COPY_FIGHT',
  Compare_COPY_FIGHT: 'Compare_COPY_FIGHT',
  Test_FIGHT: 'Test_FIGHT',

  // copy and zone notices
  Copy_Reward_Panel_Close: 'Copy_Reward_Panel_Close',
  /** Something has changed for which windows wait that open by themselves. They begin their wait anew. */
  RESET_CHECK_OPEN_TIME: 'RESET_CHECK_OPEN_TIME',
  /** A dialog that had to wait has opened. */
  OPEN_WAIT_DLG: 'OPEN_WAIT_DLG',
  Guild_Boss_Server_Over: 'Guild_Boss_Server_Over',
  Server_ResLeaveSglZoneMsg: 'Server_ResLeaveSglZoneMessage',
  Server_ResSglMeetNtfyMsg: 'Server_ResSglMeetNtfyMessage',
  Server_ResSglByeNtfyMsg: 'Server_ResSglByeNtfyMessage',

  // fight controls
  HERO_LEVELUP: 'HERO_LEVELUP',
  CHANGE_AUTO_FIGHT: 'CHANGE_AUTO_FIGHT',
  USE_GOD_SKILL: 'USE_GOD_SKILL',

  // copy time-outs
  Wing_COPY_TIME_OVER: 'Wing_COPY_TIME_OVER',
  Exp_COPY_TIME_OVER: 'Exp_COPY_TIME_OVER',
  Gold_COPY_TIME_OVER: 'Gold_COPY_TIME_OVER',
  Gem_COPY_TIME_OVER: 'Gem_COPY_TIME_OVER',
  Equip_COPY_TIME_OVER: 'Equip_COPY_TIME_OVER',

  // rewards and boss fights
  Copy_ExtraReward: 'Copy_ExtraReward',
  WorldBoss_COPY_FIGHT: 'WorldBoss_COPY_FIGHT',
  GuildBoss_COPY_FIGHT: 'GuildBoss_COPY_FIGHT',
  DevilBoss_COPY_FIGHT: 'DevilBoss_COPY_FIGHT',
  Copy_Reward: 'Copy_Reward',

  // fight debugging and display
  Fight_DebugOperate: 'Fight_DebugOperate',
  Fight_ChangePetInfo: 'Fight_ChangePetInfo',
  Fight_ChangeMainCharName: 'Fight_ChangeMainCharName',

  // effects and sound
  Play_UIGoldEffect: 'Play_UIGoldEffect',
  HookRewardRefresh: 'HookRewardRefresh',
  Play_UIDropItemEffect: 'MessagePlay_UIDropItemEffect',
  Play_PKBeginEffect: 'Play_PKBeginEffect',
  Play_FightBeginEffect: 'Play_FightBeginEffect',
  Play_BossArriveEffect: 'Play_BossArriveEffect',
  Play_DevilBossArriveEffect: 'Play_DevilBossArriveEffect',
  Show_HookTips: 'Show_HookTips',
  Play_LoadModelProgress: 'Play_LoadModelProgress',
  Delete_LoadModelProgress: 'Delete_LoadModelProgress',
  Play_BigSkillEffect: 'Play_BigSkillEffect',
  Play_UIEffect: 'Play_UIEffect',
  Delete_UIEffect: 'Delete_UIEffect',
  Play_Sound: 'Play_Sound',

  // purchases and social
  BuySourceData: 'BuySourceData',
  sociAddNull: 'sociAddNull',
  Auction_Message: 'Auction_Message',

  // connection
  SOCKET_CLOSED: 'SOCKET_CLOSED',
  /** The player is back after a lost connection, and the login has told all that it tells. */
  RECONNECT_SOCKET: 'RECONNECT_SOCKET',
  /** The server has begun another day. */
  NEW_DAY: 'NEW_DAY',
  /** The server has passed over a question whose answer somebody has missed: he need not wait for it any more. */
  PASSED_OVER: 'PASSED_OVER',
  /** The server has answered all that the functions of the game ask at a login, and on each new day. */
  FIRST_ANSWERS: 'FIRST_ANSWERS',

  // bosses, guild and scenes
  WroldBoss_Revive: 'WroldBoss_Revive',
  WorldBoss_RefreshData: 'WorldBoss_RefreshData',
  LOCAL_Change_UIFootBtnList: 'LOCAL_Change_UIFootBtnList',
  GuildInspire: 'Guild_Inspire',
  TITAN_SCENE_FRESH_PLAYER: 'TITAN_SCENE_FRESH_PLAYER',

  // login and screen
  SELECT_SERVER: 'SELECT_SERVER',
  CHANGE_ACCOUNT: 'CHANGE_ACCOUNT',
  /** Everything still stands where it did. */
  BEFORE_STAGE_RESIZE: 'BEFORE_STAGE_RESIZE',
  STAGE_RESIZE: 'STAGE_RESIZE',

  // talks and adverts
  START_TALK: 'START_TALK',
  START_TALK_DIRECT: 'START_TALK_DIRECT',
  AD_OPEN: 'AD_OPEN',

  // activity refreshes
  Activity_GreateGift_Refresh: 'Activity_GreateGift_Refresh',
  Activity_Points_Refresh: 'Activity_Points_Refresh',
  GOD_SHIP_STATE_CHANGE: 'GOD_SHIP_STATE_CHANGE',

  // guide
  GUIDE_TRIGGER_MSG: 'GUIDE_TRIGGER_MSG',
  MAIN_GUIDE_TRIGGER_MSG: 'MAIN_GUIDE_TRIGGER_MSG',
  PLAYERLVL_GUIDE_TRGGER_MSG: 'PLAYERLVL_GUIDE_TRGGER_MSG',
  PAUSE_GUIDE_MSG: 'PAUSE_GUIDE_MSG',
  STOP_GUIDE_MSG: 'STOP_GUIDE_MSG',
  BACK_MAIN_PAGE: 'BACK_MAIN_PAGE',
  SHOW_HIDE_GUIDE_EFFECT: 'SHOW_HIDE_GUIDE_EFFECT',
  DESTROY_GUIDE: 'DESTROY_GUIDE',

  // chat
  WORLD_CHAT_CD: 'WORLD_CHAT_CD',
  /** The ticker shall let go of the private line that it keeps in view. */
  LITTLE_CHAT: 'LITTLE_CHAT',

  // activity list
  NewActivity_Refresh: 'NewActivity_Refresh',
  NewActivity_RedPoint: 'NewActivity_RedPoint',
  NewActivity_AddActivity: 'NewActivity_AddActivity',
  NewActivity_CloseActivity: 'NewActivity_CloseActivity',

  // later additions
  Complete_Get_Guide_Info: 'Complete_Get_Guide_Info',
  Player_SkillInfo_Change: 'Player_SkillInfo_Change',
  RES_SUBSTITUTE: 'RES_SUBSTITUTE',
  GOD_ATTRIBUTE_CHANGE: 'GOD_ATTRIBUTE_CHANGE',
  Res_Back_Resource: 'Res_Back_Resource',
  DEVIL_SHOP_ROUNDINFO: 'DEVIL_SHOP_ROUNDINFO',
  DEVIL_SHOP_NORMALINFO: 'DEVIL_SHOP_NORMALINFO',
  BACK_LONGIN_PAGE: 'BACK_LONGIN_PAGE',
  DEVIL_FRIEND_CALL: 'DEVIL_FRIEND_CALL',
  FRESH_ONLINE_GIFT_STATE: 'FRESH_ONLINE_GIFT_STATE',
  CALL_SDKOPERATE: 'CALL_SDKOPERATE',
  GUILD_REDPKG_UPDATE: 'GUILD_REDPKG_UPDATE',
} as const;
