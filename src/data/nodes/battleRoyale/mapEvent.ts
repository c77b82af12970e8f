/** By these the model, the map, the head-up page and the dialogs talk to one another. */
export const MapEvent = {
  MAP_VIEW_SYNC: 'royale.sync',
  /** With the tile. */
  CLICK_TILE: 'royale.click',
  /** With the tile in the middle of the screen. */
  CENTRE_POS: 'royale.pos',
  /** With a tile's x and y, as are `SEARCH_POS` and `MINIMAP_LOCATION`. */
  LOCATION: 'royale.locate',
  SEARCH_POS: 'royale.searchPos',
  MINIMAP_LOCATION: 'royale.minimapLocate',
  /** With the stage's id. */
  NEXT_STAGE: 'royale.nextStage',
  /** With the id of a marching troop. */
  LOCATION_HERO: 'royale.locateHero',
  CLICK_NANO_MAP: 'royale.clickNanoMap',
  /** With the panel. */
  SHOW_MINI_MAP: 'royale.showMiniMap',
  HIDE_MINI_MAP: 'royale.hideMiniMap',
  /** With the highest area under the storm. */
  SAND_STORM: 'royale.sandStorm',
  HIDE_TEAM_INFO: 'royale.hideTeamInfo',
  /** With 1 for the lesson of a task. */
  RESET_GUIDE_CHECK: 'royale.resetGuideCheck',
  /** With the number by which the tutorial knows what the player did. */
  GUIDE_CLICK: 'royale.guideClick',
  SYNC_CITY: 'royale.city1',
  DELETE_CITY: 'royale.city2',
  /** With the castle and the tile that it has left. */
  MOVE_CITY: 'royale.city3',
  CREATE_CITY: 'royale.city4',
  /** With the mine, whose occupier has changed. */
  SYNC_MINE: 'royale.mine',
  SYNC_ROGUE: 'royale.rogue1',
  DELETE_ROGUE: 'royale.rogue2',
  SYNC_TROOP: 'royale.troop1',
  DELETE_TROOP: 'royale.troop2',
  /** With one of the player's teams. */
  SYNC_TASK: 'royale.task1',
  SYNC_FIGHT_RESULT: 'royale.fightResult',
  SYNC_FIGHT_RECORD: 'royale.fightRecord',
  /** With the record whose replay has ended. */
  END_MINI_FIGHT: 'royale.endMiniFight',
} as const;

/** What the model tells the head-up page. The first three carry a `BattleRoyaleLog`. */
export const InfoEvent = {
  BR_LOG_MSG: 'royale.log',
  BR_LOG2_MSG: 'royale.log2',
  BR_LOG_TIPS_MSG: 'royale.logTips',
  /** With the text. */
  BR_BROADCAST_MSG: 'royale.broadcast',
  BR_ADD_DEL_CASTLE_MSG: 'royale.castles',
  BR_WARMING_EFFECT_MSG: 'royale.warningEffect',
  /** With the signed change, as a number. */
  BR_RES_EFFECT_MSG: 'royale.resourceEffect',
  BR_NEW_FIGHT_RECORD_RP_MSG: 'royale.recordRedPoint',
  BR_ADD_BUFF_RP_MSG: 'royale.buffRedPoint',
} as const;
