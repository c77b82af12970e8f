/*
 * Chooses the effects that go with a result and the height at which they stand; it returns names
 * and positions and plays nothing itself. The build-up depends on quality alone, while background
 * and burst depend on the kind of draw, the type of item and the element.
 */
import { q_god_debris } from '../../../../data/config/godLookTables';
import { q_god } from '../../../../data/config/godTables';
import { ItemType, q_item } from '../../../../data/config/itemTables';
import { clamp } from '../../../../platform/clamp';
import { isGod, qualityOf, type Result } from './results';

/** An effect, and how far down the window it stands, in design units. */
export type PlacedEffect = readonly [name: string, y: number];

/** By element, from 1. */
const bgEffect = [
  '',
  'UIEffect_Cost_11',
  'UIEffect_Cost_22',
  'UIEffect_Cost_32',
  'UIEffect_Cost_42',
  'UIEffect_Cost_52',
];
/**
 * Uses the same element index as `bgEffect`, but the numbers in the names run differently: element
 * 2 has UIEffect_Cost_22 behind it and bursts with UIEffect_Cost_51.
 */
const shakeEffect = [
  '',
  'UIEffect_Cost_12',
  'UIEffect_Cost_51',
  'UIEffect_Cost_31',
  'UIEffect_Cost_41',
  'UIEffect_Cost_21',
];
const LAST_ELEMENT = 5;
const BACKGROUND_Y = 500;
const SHAKE_Y = 300;
const EPIC = 4;
const BEST_DRAGON = 7;

/**
 * Gives ranks 1 to 4: quality 3 or 4 gives 1, quality 6 gives 3, and 9 is held at 7 and gives 4.
 */
const dragonRank = (quality: number) => clamp(quality, EPIC, BEST_DRAGON) - EPIC + 1;

export const dragonEffect = (quality: number) => `UIEffect_call_dragon${dragonRank(quality)}_01`;
const dragonEffect2 = (quality: number) => `UIEffect_call_dragon${dragonRank(quality)}_02`;

/** What builds up before a card turns. */
export const revealEffect = (quality: number): string =>
  quality < EPIC ? 'UIEffect_ChouKa1' : quality === EPIC ? 'UIEffect_ChouKa11' : 'UIEffect_ChouKa21';

/** What shines behind a result while it is shown, and what bursts as it comes. */
export function effectsOf(
  result: Result,
  isDragonDraw: boolean,
): { background: PlacedEffect; shake?: PlacedEffect } {
  if (!isGod(result)) {
    // Checked before the item's type, so in a dragon draw an arm gets the dragon's light and no
    // burst.
    if (isDragonDraw) return { background: [dragonEffect2(qualityOf(result)), BACKGROUND_Y] };
    if (q_item.find(result.id)?.q_type === ItemType.arm)
      return { background: ['UIEffect_Cost_63', 330], shake: ['UIEffect_Cost_62', 200] };
  }
  const index = elementOf(result);
  return { background: [bgEffect[index] ?? '', BACKGROUND_Y], shake: [shakeEffect[index] ?? '', SHAKE_Y] };
}

function elementOf(result: Result): number {
  if (isGod(result)) return q_god.find(result.id)?.q_troopId ?? 0;
  const shard = q_god_debris.find(result.id);
  // A shard without an element counts as 5. For other items the quality takes the element's place:
  // 0 is raised to 1 and 7 is lowered to 5.
  return shard ? shard.q_troopId || LAST_ELEMENT : clamp(qualityOf(result), 1, LAST_ELEMENT);
}
