import { services } from '../../../framework/services';

/** The rankings. Those above 0 are the server's own, under these numbers. */
export const RankKind = {
  level: 1,
  power: 2,
  godPower: 3,
  abyss: 5,
  abyssElement: 7,
  expedition: 8,
  firstElement: 9,
  lastElement: 13,
  arena: -1,
  crossScore: -2,
  guildWar: -3,
  peak: -4,
  ladder: -5,
  extraRank: -6,
  crossGrade: -7,
} as const;

export const isElementRank = (kind: number): boolean =>
  kind >= RankKind.firstElement && kind <= RankKind.lastElement;

/** No list goes further. */
export const LAST_RANK = 100;

const PAGE_SIZE = 1001100;
const USUAL_PAGE_SIZE = 30;

/** How many ranks the server tells at once. Fewer come only at the end of a list. */
export const ranksOfPage = (): number => Number(services.globalValue(PAGE_SIZE)) || USUAL_PAGE_SIZE;
