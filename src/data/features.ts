/**
 * What the player's data asks and tells features that stand above it. Their modules put the real answers here at
 * start-up, however late their screens are loaded; without them there is nothing to show.
 */
export const features = {
  // red points that they work out themselves

  /** A new office icon that the player hasn't seen. */
  getNewGMIcon: (): boolean => false,
  hasArmCompoundRp: (): boolean => false,

  // what is open

  isArmCompoundPageOpen: (): boolean => false,

  // what they want to hear

  /** The first line of a horn has come. */
  makeHornBanner(): void {},
  /** A notice announces a player with his title. */
  floatTitle(_notice: { promptIndex: number; values: readonly string[] }): void {},
  /** The player looks at his office. */
  seeNewGMIcon(): void {},
  /** The bag has changed: red points of the smelting page. */
  setSmeltRP(): void {},
  /** The player's record has come: pages of the login before are closed. */
  forgetArmCompoundPage(): void {},
};
