import { ResPath } from '../../core/resPath';
import { services } from '../../framework/services';
import { lang, langList } from '../../framework/utils/lang';
import { outOf } from '../../framework/utils/text';
import { getGodBreachMaxLvl } from '../config/gods/godLevels';
import { GodSkinProtoMgr } from '../config/gods/godSkinProtoMgr';
import { q_god } from '../config/godTables';
import { PromptProtoMgr } from '../config/promptProtoMgr';
import type { Id } from '../config/table';
import { getRarityName } from '../text/godStars';

// What screens say about gods, and the orders in which they list models.

export const Element = { water: 1, fire: 2, wood: 3, dark: 4, light: 5 } as const;

const TEXTS: Readonly<Record<number, string>> = {
  0: 'quality',
  1: 'ideapower',
  2: 'idealv',
  4: '106039',
  5: '106040',
  6: '106041',
  7: '106038',
  8: '106042',
};
const ELEMENT_NAMES: Readonly<Record<number, string>> = {
  [Element.water]: '102073',
  [Element.fire]: '102074',
  [Element.wood]: '102075',
  [Element.dark]: '102077',
  [Element.light]: '102076',
};
/** The number of the text that tells why a god can't be used, by its state. */
const STATE_TEXTS: Readonly<Record<number, number>> = { 1: 7, 2: 6, 3: 4, 4: 5, 5: 8 };
const PROMPTED_STATE = 6;
const STATE_PROMPT = 100548;

export const getTxt = (number: number): string | undefined =>
  number in TEXTS ? lang(TEXTS[number]) : undefined;

export function lockStateTips(state: number): void {
  const text = getTxt(STATE_TEXTS[state]);
  if (text !== undefined) services.floatTip(text);
  else if (state === PROMPTED_STATE) PromptProtoMgr.ShowText(STATE_PROMPT);
}

export const getEleText = (element: number): string =>
  element in ELEMENT_NAMES ? lang(ELEMENT_NAMES[element]) : '';

/** The element's icon. */
export const getGodTroop = (element: number): string => ResPath.godTroopBg(element);

export const getGodJob = (job: number): string => langList('godJobs')[job - 1] ?? '';

export const getRarityNameGlobal = (star: number | string): string => getRarityName(Number(star));

/** "3/5": a god's breaches, of those that its stars allow. A picture has them all. */
export function getBreachDisplay(star: number, breach?: number | null): string {
  const most = getGodBreachMaxLvl(star);
  return outOf(breach ?? most, most);
}

// orders

/** Dark and light come before the common elements. */
export const getSortTroopId = (element: number): number =>
  element === Element.dark ? -1 : element === Element.light ? 0 : element;

export const getEleSortOrderByMid = (modelId: Id): number =>
  getSortTroopId(q_god.find(modelId)?.q_troopId ?? 0);

/** Compares models: the rarer first, then by element. */
export function sortByGodModelId(a: number, b: number): number {
  const starsOf = (modelId: number) => q_god.get(modelId)?.q_initStar ?? 0;
  return starsOf(b) - starsOf(a) || getEleSortOrderByMid(a) - getEleSortOrderByMid(b) || a - b;
}

/** Sorts models in place, those with the newest skins first. */
export function onGodIntroduceSort(modelIds: number[]): number[] {
  const skins = GodSkinProtoMgr.Instance;
  return modelIds.sort((first, second) => {
    const [a, b] = [q_god.get(first), q_god.get(second)];
    if (!a || !b) return first - second;
    return (
      skins.getNewGodSkinOrder(second) - skins.getNewGodSkinOrder(first) ||
      b.q_initStar - a.q_initStar ||
      a.q_t1 - b.q_t1 ||
      a.q_troopId - b.q_troopId ||
      first - second
    );
  });
}
