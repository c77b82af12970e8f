import type { GodPictorialInfo } from '../../../protocol/godRecords';

/** What the tutorial asks of the heroes' page, which comes after the main page and puts the real answers here. */
export const guidedHeroes = {
  /** The hero whose page is open. */
  shownGodId: (): bigint => 0n,
  /** Opens the page that introduces a hero, with the hand at one of its places, counted from 0. */
  openIntroduction(_god: GodPictorialInfo, _place: number): void {},
};
