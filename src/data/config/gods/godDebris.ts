/*
 * Tells whether the player holds enough pieces to make a god, and which models universal pieces
 * can become. The checks compare the held count with the row's need; the models are gathered by
 * the row's type and then ordered by element.
 */
import { services } from '../../../framework/services';
import { GetNumArray } from '../../../framework/utils/text';
import { q_god_debris } from '../godLookTables';
import { type God, q_god } from '../godTables';
import type { Id } from '../table';
import { held } from './costs';
import { q_god_rdebris, type UniversalDebris } from './godGrowthTables';

// The pieces of which gods are made.

const BY_CONDITION = 1;
const FROM_LIST = 2;

export const isGodRdebris = (itemId: Id): boolean => !!q_god_rdebris.find(itemId);

export const isCanCompositeGodDebris = (itemId: Id): boolean => hasEnough(q_god_debris.find(itemId));
export const isComposeGodRdebris = (itemId: Id): boolean => hasEnough(q_god_rdebris.find(itemId));

const hasEnough = (debris: { q_id: number; q_needDebrisNum: number } | undefined) =>
  !!debris && held(debris.q_id) >= debris.q_needDebrisNum;

/** The models that universal pieces can become, by element. */
export function getRdebrisCanComposeGods(debris: UniversalDebris): number[] {
  // A model without a row counts as element 0 and so comes first.
  const elementOf = (modelId: number) => q_god.get(modelId)?.q_troopId ?? 0;
  return offeredBy(debris).sort((a, b) => elementOf(a) - elementOf(b));
}

function offeredBy(debris: UniversalDebris): number[] {
  if (debris.q_compondType === FROM_LIST) return GetNumArray(debris.q_compondGodIds);
  if (debris.q_compondType !== BY_CONDITION) return [];
  const models = debris.q_isOwn === 1 ? services.data.GodData.hasGodModelIds : q_god.keys();
  // The filter builds a new array, so the caller's sort in place leaves the player's own list in
  // its order.
  return models.filter(modelId => hasCond(q_god.get(modelId), debris));
}

/**
 * Empty conditions let any element or star through: "1,2" with star 0 takes elements 1 and 2 at
 * any first star, provided q_isRdebris is 1.
 */
export function hasCond(god: God | undefined, { q_troopIds, q_godstar }: UniversalDebris): boolean {
  return (
    god?.q_isRdebris === 1 &&
    (!q_troopIds || GetNumArray(q_troopIds).includes(god.q_troopId)) &&
    (!q_godstar || q_godstar === god.q_initStar)
  );
}
