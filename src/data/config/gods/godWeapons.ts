/*
 * Works out from the config tables whether a god shows its magic and secret weapons, whether they
 * can be activated or raised, and what those steps cost or bring. A magic weapon is known by the
 * id of its current level's row, and `q_nextId` links that row to the next level, so costs and
 * limits are looked up from the present row. The secret weapon takes its conditions from one
 * settings row instead. Nothing is cached here: each call reads the tables again.
 */
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { numberPairs, split } from '../../../framework/utils/text';
import { AffixAttribute, type GodInfo, MagicweaponBean } from '../../../protocol/godRecords';
import type { SimpleItem } from '../../../protocol/itemRecords';
import { getSimpleItems } from '../../text/simpleItems';
import { q_magic_weapon, q_secret_weapon_lv } from '../godLookTables';
import { q_god } from '../godTables';
import type { Id } from '../table';
import { type CostInfo, costsOf, holdsAll } from './costs';
import { q_affix, q_secret_weapon_cfg } from './godEquipTables';

const { creationStar } = GlobalConst.GodConst;

// the magic weapon, which created gods carry

export const isShowMagicWeapon = (modelId: Id): boolean =>
  (q_god.find(modelId)?.q_star_max ?? 0) >= creationStar;

/** Divine fire takes a god's stars, which it had all; what they opened stays open. */
export const canAtcMagicWeapon = (god: Pick<GodInfo, 'starCnt' | 'reincarnateLv'>): boolean =>
  god.reincarnateLv > 0 || god.starCnt >= creationStar;

/**
 * An unknown id gives undefined, not 0, so it counts as not full.
 */
export const magicWeaponIsFull = (weaponId: number): boolean => q_magic_weapon.get(weaponId)?.q_nextId === 0;
export const canMagicReset = (weaponId: number): boolean => !!q_magic_weapon.get(weaponId)?.q_reset_material;

/**
 * A `q_nextId` of 0 ends the chain, so the top level is refused before any cost is looked at.
 */
export const canUpMagicWeapon = (weaponId: number): boolean =>
  !!q_magic_weapon.get(weaponId)?.q_nextId && holdsAll(getUpgradeCost(weaponId));

/** The divine fire that the weapon's next level needs. */
export const getMagicWeaponNeedFireLv = (weaponId: number): number =>
  q_magic_weapon.find(q_magic_weapon.get(weaponId)?.q_nextId)?.q_godfire_lv ?? 0;

/**
 * A god that isn't found counts as level 0. At the top level the need is 0, so nothing is limited
 * there.
 */
export const isLimitGodFireUpMagicWeapon = (weaponId: number, godId: bigint): boolean =>
  (services.data.GodData.getGodPicInfo(godId)?.reincarnateLv ?? 0) < getMagicWeaponNeedFireLv(weaponId);

export const getChangeCost = (weaponId: number) => costsOf(q_magic_weapon.get(weaponId)?.q_change_cost);
export const getUpgradeCost = (weaponId: number) => costsOf(q_magic_weapon.get(weaponId)?.q_upgrade_cost);
export const getLockCost = (weaponId: number): CostInfo | undefined =>
  costsOf(q_magic_weapon.get(weaponId)?.q_lock_cost)[0];

/** What the next level makes of a weapon whose affixes are locked. Its values stand in `notSaveAttrs`. */
export function getLockMagicWeapon(weapon: MagicweaponBean): MagicweaponBean | undefined {
  const row = q_magic_weapon.get(weapon.modelId);
  const next = q_affix.find(q_affix.get(weapon.affixId)?.q_nextId);
  // The weapon and its affix climb separate chains; without a next affix there is nothing to
  // preview.
  if (!row || !next) return undefined;
  // With 1 the present affixes grow by the gains; otherwise the next row's own values replace
  // them.
  const notSaveAttrs =
    next.q_random_attr === 1 ? raised(weapon.attrs, next.q_levelUp_affix) : affixesOf(next.q_affix_range);
  return new MagicweaponBean({ modelId: row.q_nextId, affixId: next.q_id, notSaveAttrs });
}

const affixesOf = (text: string) =>
  numberPairs(text).map(([type, value]) => new AffixAttribute({ type, value }));

function raised(affixes: readonly AffixAttribute[], gains: string): AffixAttribute[] {
  // Copies come first, because the sums below would otherwise change the weapon's own affixes.
  const result = affixes.map(({ type, value }) => new AffixAttribute({ type, value }));
  for (const gain of affixesOf(gains)) {
    // Affixes 10:100 and 2:5 with gains 10:20 and 3:7 become 10:120, 2:5 and 3:7.
    const same = result.find(({ type }) => type === gain.type);
    if (same) same.value += gain.value;
    else result.push(gain);
  }
  return result;
}

// the secret weapon

const usualSettings = { q_godfire_lv: 1, q_god_star: creationStar, q_skill_steps: '' };
export const secretWeaponSettings = () => q_secret_weapon_cfg.get(1) ?? usualSettings;

/** "step,level" for each step of the weapon's skill. */
export const secretWeaponSteps = (): string[] =>
  split(secretWeaponSettings().q_skill_steps, ';').filter(Boolean);

export const isShowSecretWeapon = (modelId: Id): boolean => (q_god.find(modelId)?.q_secret_weapon ?? 0) > 0;

/** 0 when the weapon can be activated, 1 when the god lacks divine fire, 2 when it lacks stars. */
export function canAtcSecretWeapon(reincarnateLv: number, starCnt: number): 0 | 1 | 2 {
  const { q_godfire_lv, q_god_star } = secretWeaponSettings();
  if (reincarnateLv < q_godfire_lv) return 1;
  // Stars count only at exactly the required fire level. If that is 1, level 2 passes with any
  // stars, while level 1 still needs `q_god_star`.
  return reincarnateLv > q_godfire_lv || starCnt >= q_god_star ? 0 : 2;
}

export const get_secret_weapon_reset_back_item = (lvId: number): SimpleItem[] =>
  getSimpleItems(q_secret_weapon_lv.get(lvId)?.q_reset_material);
