import { Dictionary } from '../../../framework/dictionary';
import { GetNumArray, numberPairs } from '../../../framework/utils/text';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { CRYSTAL, GOLD } from '../currencies';
import { q_god, q_god_break, q_god_fire, q_god_lv, q_god_star } from '../godTables';
import type { Id, Table } from '../table';
import { type CostInfo, costsOf, held } from './costs';

// How far a god may grow by levels, breaches and divine fire, and what that costs.

export const BREACH_ITEM = 1500450020;

/** What both records of a god say about its growth. */
export type GodGrowth = Pick<
  GodPictorialInfo,
  'modelId' | 'starCnt' | 'level' | 'pantheonLv' | 'breakcnt' | 'keepLvl' | 'keepBreakcnt' | 'reincarnateLv'
>;

const highest = <R extends { q_id: number }>(table: Table<number, R>) =>
  table.derive(rows => Math.max(0, ...rows.map(row => row.q_id)));
export const maxima = {
  level: highest(q_god_lv),
  breach: highest(q_god_break),
  star: highest(q_god_star),
  fire: highest(q_god_fire),
};

/** The level that a god has earned itself: its record's level includes those that the pantheon adds. */
export const getGodRealLevel = (level: number, pantheonLv = 0): number => level - pantheonLv;

/** A god's own level and breaches, also while the pantheon lends it others. */
export function ownGrowth(god: GodGrowth): { level: number; breakcnt: number } {
  return god.keepLvl > 0
    ? { level: god.keepLvl, breakcnt: god.keepBreakcnt }
    : { level: getGodRealLevel(god.level, god.pantheonLv), breakcnt: god.breakcnt };
}

// caps

export const getGodCanMaxLvl = (star: Id): number => q_god_star.find(star)?.q_maxLv ?? 0;
export const getGodBreachMaxLvl = (star: Id): number => q_god_star.find(star)?.q_breakcnt ?? 0;
export const getGodMaxStar = (modelId: Id): number => q_god.find(modelId)?.q_star_max ?? 0;
export const isFullGodStar = (modelId: Id, star: number): boolean => star >= getGodMaxStar(modelId);

/** The level from which the next breach is due. */
export const getGodBreachCanUpLvl = (breach: number): number => q_god_break.get(breach)?.q_maxLv ?? 0;

/** The level that a god can reach as it is. */
export const getGodLevelMinLimit = (breach: number, star: number): number =>
  Math.min(getGodBreachCanUpLvl(breach), getGodCanMaxLvl(star));

export const isMaxBreachLvl = (breach: number, star: number, level: number): boolean =>
  breach >= getGodBreachMaxLvl(star) && level >= getGodCanMaxLvl(star);

export const isCanBreach = (breach: number): boolean => q_god_break.containsKey(breach + 1);

/** The level is at its cap, and no breach lifts that. */
export const isCannotUpGodLvl = (level: number, star: number, breach: number): boolean =>
  level >= getGodCanMaxLvl(star) ||
  (breach >= getGodBreachMaxLvl(star) && level >= getGodBreachCanUpLvl(breach));

/** The level of the pantheon that a god of this level needs to go on. */
export const getPanthonLimit = (level: number): number => q_god_lv.get(level)?.q_pantheon_lv ?? 0;

export const getBreachLvByLevel = (level: number): number =>
  q_god_break.values().find(row => row.q_maxLv >= level)?.q_id ?? maxima.breach();

// prices

export const getUpLvlNeedGold = (level: number, levels: number, fireLv = 0): number =>
  levelsCost(GOLD, level, levels, fireLv);

export const getUpLvlNeedCrystal = (level: number, levels: number, fireLv = 0): number =>
  levelsCost(CRYSTAL, level, levels, fireLv);

function levelsCost(item: number, from: number, levels: number, fireLv: number): number {
  let sum = 0;
  for (let level = from; level < from + levels; level++) {
    const row = q_god_lv.get(level);
    const price = (fireLv > 0 && row?.q_godfire_cost) || row?.q_cost;
    sum += costsOf(price).find(({ id }) => id === item)?.num ?? 0;
  }
  return sum;
}

/** [item, count] twice: gold, and the breach item. */
export const getBreachMates = (breach: number): number[][] => numberPairs(q_god_break.get(breach)?.q_cost);

export function getBreakCosts(from: number, to: number): Dictionary<number, number> {
  const costs = new Dictionary<number, number>();
  for (let breach = from; breach < to; breach++) {
    for (const [id, count] of getBreachMates(breach)) costs.set(id, (costs.get(id) ?? 0) + count);
  }
  return costs;
}

/** Whether the player can pay for all levels and breaches that the god's stars allow. */
export function canUpToMaxLvByCost(god: GodGrowth): boolean {
  const level = getGodRealLevel(god.level, god.pantheonLv);
  const levels = getGodCanMaxLvl(god.starCnt) - level;
  const breaches = getBreakCosts(god.breakcnt, getGodBreachMaxLvl(god.starCnt));
  return (
    getUpLvlNeedCrystal(level, levels, god.reincarnateLv) <= held(CRYSTAL) &&
    (breaches.get(BREACH_ITEM) ?? 0) <= held(BREACH_ITEM) &&
    getUpLvlNeedGold(level, levels, god.reincarnateLv) + (breaches.get(GOLD) ?? 0) <= held(GOLD)
  );
}

/** [item, count], or nothing where the next star is free of it. */
/** All that a hero with so many stars pays for the next, beside other heroes. */
export function priceOfNextStar(star: number): CostInfo[] {
  const row = q_god_star.get(star);
  return [...costsOf(row?.q_cost), ...costsOf(row?.q_cost2)];
}

export const getNeedUpStarCost = (star: number) => onePair(q_god_star.get(star)?.q_cost);
export const getNeedUpStarCost2 = (star: number) => onePair(q_god_star.get(star)?.q_cost2);

function onePair(text: string | undefined): [item: number, count: number] | undefined {
  const [item, count] = GetNumArray(text);
  return count === undefined ? undefined : [item, count];
}

// divine fire

/** A god with this fire must pass a trial when it has all its stars again. */
export const TRIAL_FIRE = 1;

export const isMaxGodFire = (god: Pick<GodGrowth, 'reincarnateLv'>): boolean =>
  god.reincarnateLv >= maxima.fire();

export function canFireGod(god: GodGrowth | null | undefined): boolean {
  if (!god || isMaxGodFire(god)) return false;
  const { level, breakcnt } = ownGrowth(god);
  return (
    q_god.get(god.modelId)?.q_is_godfire === 1 &&
    level >= maxima.level() &&
    isMaxBreachLvl(breakcnt, god.starCnt, level) &&
    isFullGodStar(god.modelId, god.starCnt)
  );
}
