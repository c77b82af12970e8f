import type { GodPictorialInfo } from '../../../protocol/godRecords';

/**
 * What the tutorial asks of the player's heroes. Their screens come after the main page's and put the real answers
 * here; until then there are no heroes to speak of.
 */
export const guidedHeroes = {
  GodPicInfos: (): readonly GodPictorialInfo[] => [],
  /** One of the strongest heroes: a step's conditions and places count them by the same number. */
  getMaxPowerGod: (_choice: number): GodPictorialInfo | undefined => undefined,
  /** The place for which there is better gear in the bag; below 0 when there is none. */
  hasGodEquipCanWearOrReplace: (_equips: readonly number[], _rebirth: number): number => -1,
  /** The heroes of a troop by place, 0 for an empty one. */
  getWarTeam: (_troop: number): readonly bigint[] => [],

  /** The hero whose page is open. */
  shownGodId: (): bigint => 0n,
  /** Opens the page that introduces a hero, with the hand at one of its places, counted from 0. */
  openIntroduction(_god: GodPictorialInfo, _place: number): void {},
};
