import { Period } from './campArenaModel';
import type { CampCity } from './campRecords';

/** The war as the player's camp sees it. */
export interface Front {
  myCamp: number;
  period: number;
  hasGuard(cityId: number): boolean;
  /** Whether the player has just sent a troop there. The server hears of it before it hears of an attack. */
  isStationing(cityId: number): boolean;
}

/** What is told between two wars. */
export const AT_PEACE = 115001;

export type Refusal = { prompt: number } | { tip: string };

const isMyHeart = (city: CampCity, { myCamp }: Front) => city.isHeart && city.campInit === myCamp;
const isEmptyEnemyHeart = (city: CampCity, front: Front) =>
  city.isHeart && !isMyHeart(city, front) && city.encampCount <= 0;

/** Why a tapped city doesn't open. Of several reasons the first is told. */
export function whyNoAttack(city: CampCity, front: Front): Refusal | undefined {
  const { myCamp } = front;
  if (city.camp === myCamp) return undefined;
  if (front.period === Period.none) return { prompt: AT_PEACE };
  if (front.period === Period.gathering) return { prompt: 115033 };
  if (isEmptyEnemyHeart(city, front)) return { prompt: 115034 };
  const own = city.links.filter(link => link.camp === myCamp);
  const isReached = isMyHeart(city, front) || city.links.some(link => front.hasGuard(link.id));
  if (!isReached && !own.length) return { tip: '115021' };
  const manned = own.filter(link => link.encampCount > 0 || front.isStationing(link.id));
  if (!isReached && !manned.length) return { prompt: 115031 };
  if (isProtected(city)) return { tip: '115022' };
  // Troops don't march out of a city that is under protection.
  if (!isReached && manned.every(isProtected)) return { prompt: 115035 };
  return undefined;
}

const isProtected = (city: CampCity) => city.protectCDTime > 0;

/** Whether the map marks a city as a target. It marks fewer than can be attacked. */
export function showsTarget(city: CampCity, front: Front): boolean {
  if (city.camp === front.myCamp || front.period < Period.war || isProtected(city)) return false;
  if (isMyHeart(city, front)) return true;
  if (isEmptyEnemyHeart(city, front)) return false;
  return city.links.some(
    link =>
      link.camp === front.myCamp && ((link.encampCount > 0 && !isProtected(link)) || front.hasGuard(link.id)),
  );
}
