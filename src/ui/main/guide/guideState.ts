/** How the tutorial stands, for whoever must not load its code. It is told of the game through `tutorial.guide`. */
export const guideState = {
  /** Whether there is a tutorial for this player. */
  isOpenGuide: false,
  /** Whether one of its steps runs. */
  isGuiding: false,
  /** The place of the formation that a step has marked, from 0; the window may come later than the step. */
  markedSlot: undefined as number | undefined,
};
