import { neighbours } from '../../framework/neighbours';

/**
 * What screens know of the tutorial. They never import the tutorial itself: it writes its state here, and puts
 * itself into `neighbours.guide`.
 */
export const guideState = {
  /** Whether there is a tutorial for this player. */
  isOpenGuide: false,
  /** Whether one of its steps runs. */
  isGuiding: false,

  /** Tells it what the player did, by code: a step may wait for that. */
  trigger(code: number): void {
    neighbours.guide?.triggerGuideByCodeModel(code);
  },
};
