import { type CostInfo, sumCosts } from '../../../../data/config/gods/costs';
import { priceOfNextStar } from '../../../../data/config/gods/godLevels';
import { CostType, getUpStarConds } from '../../../../data/config/gods/godStarRise';
import { type God, q_god } from '../../../../data/config/godTables';
import { GatherSoulCounter, isSpare, materialTest } from '../../../../data/gods/gatherSoulCounter';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { hasGodRp } from '../../../../data/gods/godRules';
import { hasHeroesForStar } from '../../../../data/gods/growthRedPoints';
import { leastMissed, lostWithHeroes } from '../../../../data/gods/precious';
import type { GodPictorialInfo } from '../../../../protocol/godRecords';

// What the statue can make of the player's heroes.

/** A model at a star that it can be raised to. */
export interface StatueCard {
  cfg: God;
  star: number;
  canComp: 0 | 1;
}

/** A hero to be raised, and those that it uses up, by condition. */
export interface Recipe {
  main: GodPictorialInfo;
  slots: { type: number; gods: GodPictorialInfo[] }[];
}

const STARS = [4, 5, 6];
/** Higher stars cost too much to be left to one tap. */
const ONE_KEY_STARS = [4, 5];

/** By star, then by model. */
export function getAllGodList(): StatueCard[] {
  const models = q_god
    .values()
    .filter(model => model.q_display !== 0)
    .sort((a, b) => a.q_id - b.q_id);
  return STARS.flatMap(star =>
    models
      .filter(model => model.q_initStar < star && model.q_star_max >= star)
      .map((model): StatueCard => ({ cfg: model, star, canComp: 0 })),
  );
}

/** What it costs to raise a hero to each of these stars. */
export const pricesOfStars = (stars: readonly number[]): CostInfo[] =>
  sumCosts(stars.flatMap(star => priceOfNextStar(star - 1)));

/** The spare copies that could be raised to the card's star, the highest level first. */
export function mainGodsOf(card: StatueCard): GodPictorialInfo[] {
  return GodDataCtrl.Instance.GodPicInfos.filter(
    god => god.modelId === card.cfg.q_id && god.starCnt === card.star - 1 && isSpare(god),
  ).sort((a, b) => b.level - a.level);
}

/**
 * All that can be composed at once. Only spare heroes of level 1 with whom nothing else is lost are used up, rare ones only
 * as copies, and none whom the next star of one of the best heroes takes, if all for that are there.
 */
export function findRecipes(): Recipe[] {
  const kept = keptForStars();
  const left = new Set(GodDataCtrl.Instance.GodPicInfos.filter(god => isSpare(god) && !kept.has(god)));
  const recipes: Recipe[] = [];
  for (const card of getAllGodList().filter(({ star }) => ONE_KEY_STARS.includes(star))) {
    for (const main of mainGodsOf(card)) {
      const used = recipes.flatMap(usedBy);
      const recipe = left.has(main) && recipeFor(card, main, [...left], used);
      if (!recipe) continue;
      recipes.push(recipe);
      for (const god of godsOfRecipe(recipe)) left.delete(god);
    }
  }
  return recipes;
}

/** A star for which the best heroes have all but its price stays possible: that may come tomorrow. */
function keptForStars(): Set<GodPictorialInfo> {
  const kept = new Set<GodPictorialInfo>();
  for (const god of GodDataCtrl.Instance.GodPicInfos)
    if (hasGodRp(god.godId) && hasHeroesForStar(god.godId)) new GatherSoulCounter().keepForUpStar(god, kept);
  return kept;
}

export const godsOfRecipe = ({ main, slots }: Recipe): GodPictorialInfo[] => [
  main,
  ...slots.flatMap(slot => slot.gods),
];

const usedBy = ({ slots }: Recipe): bigint[] => slots.flatMap(({ gods }) => gods.map(({ godId }) => godId));

function recipeFor(
  card: StatueCard,
  main: GodPictorialInfo,
  spare: readonly GodPictorialInfo[],
  used: readonly bigint[],
): Recipe | undefined {
  const recipe: Recipe = { main, slots: [] };
  for (const [type, star, count] of getUpStarConds(card.star - 1)) {
    const fits = materialTest(type, card.cfg, star, card.star);
    const isNamed = type === CostType.sameModel || type === CostType.specified;
    const taken = godsOfRecipe(recipe);
    const usable = spare
      .filter(god => fits(god) && god.level === 1 && !taken.includes(god))
      .filter(god => isNamed || q_god.get(god.modelId)?.q_rare !== 1);
    if (usable.length < count) return undefined;
    recipe.slots.push({ type, gods: leastMissed(usable, count, [...used, ...usedBy(recipe)]) });
  }
  const isMissed = lostWithHeroes([...used, ...usedBy(recipe)]).length > 0;
  return recipe.slots.length && !isMissed ? recipe : undefined;
}
