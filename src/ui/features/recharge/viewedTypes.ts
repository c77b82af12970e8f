import { ofPlayer } from '../../../framework/ofPlayer';

/** The types of first-recharge reward that the player has looked at since he chose his account. */
export const viewedTypes = ofPlayer(new Set<number>());
