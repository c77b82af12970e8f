/** The switches of a fight: what its mode shows, allows and counts. */
export class FightRules {
  // what is shown, and what the player may do
  /** Against the game, not against another player's troop. */
  isPVEFight = false;
  /** Quick speeds don't count while this fight is shown. */
  isLockGameSpeed = false;
  showName = false;
  playSound = true;
  /** A touch on the ground is an order to walk there. */
  canClickOperate = false;
  canUseBigSkill = true;
  usesHallows = true;
  enableUIClickBigSkill = true;
  showAutoUseBigSkillUIButton = true;
  /** The player can free the camera, so that it stays where he has swung it. */
  canFreeCamera = true;
  /** The enemy's big skills are shown as the player's are. */
  team2BigSkillSpShow = false;
  enableUpdateElementUI = true;

  // what counts
  needDieRecord = true;
  needHpRecord = true;
  /** What `onIsDyMapCollider` names stands in the way like the map's own blocks. */
  needCheckDyMapPointBlock = false;
  recordFightInjure = true;
  enableLvRestrain = true;
  enableAccountLvRestrain = false;
  enableKillAddSp = true;
  enableCutHpPer = true;
  pauseAddDragonTime = false;
  fightEndNoCure = false;
  fightLimitAddSpTeam1 = false;
  /** Modes set it, but no rule asks: the enemy always casts when he can. */
  team2ForceSkill = true;
  team2ElementTroop = false;
  team2IgnorePerInjure = false;
  team2IgnoreBeCopyPhantom = false;
  team2IgnoreDragonKill = false;

  // how it begins
  /** The gods' entry doesn't call `onStandardInitFSM`. */
  disableAutoFSM = false;
  /** The gods' entry doesn't let team 1 begin. */
  disableTeam1FSM = false;
  /** The fight's own `onStandardInitFSM` starts the opening skills. */
  m_cancelInitGodSkill = false;
}
