/**
 * The numbers of the pages that code speaks of. One that is missing takes its name here first; `pages/pageTypes.ts`
 * has the numbers of all.
 */
export const PageUIType = {
  main: 0,
  /** Hosts all pages but the main page and the main city. */
  frame: 1,
  shop: 4,
  godInfo: 6,
  vip: 8,
  society: 9,
  holyLand: 12,
  altar: 14,
  guildWar: 15,
  campaignMap: 19,
  rank: 20,
  guild: 22,
  abyss: 39,
  mainCity: 45,
  peakArena: 64,
  sevenDays: 75,
  battleRoyale: 85,
} as const;
