/** The numbers under which the server keeps the player's troops. Modes with several name them in their order. */
export const TroopIndex = {
  /** No stored troop: an arrangement that is only handed back. */
  free: 0,
  arenaDefence: 100,
  hook: 101,
  twelveStars: 102,
  arenaAttack: 105,
  devil: 107,
  adventure: 121,
  dungeonGod: 129,
  dungeonTeam: 130,
  campAttack: 131,
  campGarrison: 132,
  seaBoss: 146,
  starMaze: 147,
  ladderAttack: 148,
  ladderDefence: 149,
  superRank: 150,
  otherDefence: 151,
  godTrial: 152,
  godTrialActivity: 153,
  godFire: 170,
} as const;

export const TroopGroup = {
  /** Against bosses whose level and health stay hidden. */
  unknownBoss: [104, 138],
  boss: [106, 146],
  crossArenaAttack: [115, 116, 117],
  crossArenaDefence: [118, 119, 120],
  guildWar: [122, 123, 124],
  peakArena: [125, 126, 127],
  hookBoss: [135, 136, 137],
  voyageAttack: [140, 141, 142],
  voyageDefence: [143, 144, 145],
  battleRoyale: [154, 155, 156, 157, 158],
};

export const TROOP_SIZE = 5;

/** A selector names the troops of the other side; these are the player's own that meet them. */
export const troopIndexDic: ReadonlyMap<number, number> = new Map([
  [100, 105],
  [118, 115],
  [119, 116],
  [120, 117],
]);

export const localTroopIndex = (index: number): number => troopIndexDic.get(index) ?? index;
