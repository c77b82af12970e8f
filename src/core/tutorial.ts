/** What screens and fights tell the tutorial, and ask of it. */
export interface Guide {
  /** Begins with the step at which the player is. */
  startGuide(): void;
  /** The setting `q_onSpecificUI` of the step that runs: "1," and the dialog that it opens itself. */
  readonly onSpecificUI: string;
  onOpenDialogTrigger(dialogType: number): void;
  /** Goes on after the campaign map has shown its new chapter. */
  resume(): void;
  /** The picture of a hero that the tutorial has shown is gone. */
  checkCloseGodShow(showType: number): void;
  /** A point of the game that steps wait for, by its code. */
  triggerGuideByCodeModel(code: number): void;

  // back on the idle fight, in this order
  fightCompleteStartGuide(): void;
  /** 1 with the return from a boss, 2 when a new troop has been announced. */
  onExpedTrigger(kind: number): void;
  onGuideByLevel(fromHook?: boolean): void;
  onOutWarGoBackToGuide(): void;
  /** Out of sight while the scene changes. */
  hideGuideCom(): void;
  showGuideCom(): void;

  // in a fight
  checkEnterExpedFightGuide(): void;
  onHookBossRefresh(): void;
  checkEnterTryGodFight(configId: number): void;
  /**
   * A hero may use the great skill. While the answer is true the fight stands still for the tutorial, which calls
   * `release` when it may go on.
   */
  checkIsTriggerGodEnergy(
    copyType: number,
    chapter: number,
    godModelId: number,
    release: () => void,
  ): boolean;
  forceCloseGuide(): void;

  // after it, when the result is shown
  checkServerTrigger(kind: number): void;
  checkAbyssFloor(): void;
  /** And when the abyss's page is shown again. */
  onAbyssTrigger(): void;
}

/** Story talks, as far as the idle fight plays them. */
export interface HookTalks {
  /** Whether somebody talks, in any of the stories. */
  readonly isTalking: boolean;
  startHookTalk(talkId: number, extra: unknown, done: () => void): void;
}

/**
 * The tutorial and the story talks, for all that must not import them. They put themselves here when a player enters
 * the game.
 */
export const tutorial = {
  /** It does nothing for one who has no tutorial. */
  guide: null as Guide | null,
  talks: null as HookTalks | null,
  /** Whether a lesson waits for the player's return from a fight, which then doesn't lead on to the next one. */
  lessons: null as { isTrigLevel(): boolean; isExpedTrigger(): boolean } | null,
  /** Whether the main city has been shown since the login screen; the first showing starts the tutorial. */
  isCreatedMainCity: false,
};
