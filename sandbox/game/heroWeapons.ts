/*
 * Lets heroes gain, improve and reset a magic and a secret weapon. Both live in the hero's gear:
 * the magic one as a model, an affix and a pending affix, the secret one as a bare level, where 0
 * means none. Each handler checks the request, pays last, changes the gear and returns a reply
 * built from the new state, or undefined when the request can't be met. Only the time of the last
 * magic reset belongs to the player, so all his heroes share that wait.
 */
import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_magic_weapon, q_secret_weapon_lv } from '../../src/data/config/godLookTables';
import { q_affix } from '../../src/data/config/gods/godEquipTables';
import { canAtcMagicWeapon, canAtcSecretWeapon } from '../../src/data/config/gods/godWeapons';
import { q_god } from '../../src/data/config/godTables';
import * as wire from '../../src/protocol/godEquip';
import {
  AFFIX_KINDS,
  affixOf,
  FIRST_MAGIC_WEAPON,
  MAGIC_DUST,
  SEALING_WAX,
  SECRET_SCROLL,
} from '../content/gearGrowth';
import { playerButton } from './buttons';
import type { Turn } from './handlers';
import type { Hero } from './heroes';
import { camp } from './heroes';
import { gearOf, handBack, magicWeaponOf, onGear, secretWeaponOf } from './heroGear';
import { keep, passedSince } from './player';
import { inRecord } from './record';
import { forVeteran } from './veteran';
import { pay, stock } from './wallet';

// The magic and the secret weapon of heroes.

const RESET_COOL_DOWN = 1022004;

const resets = keep('magicResets', () => ({ lastSecond: 0 }));
inRecord(player => ({ magicWeaponResetTime: resets(player).lastSecond }));

/**
 * The roll picks one of the kinds, and affixOf turns it into the affix for this very weapon.
 */
const drawAffix = ({ world }: Turn, weapon: number) => affixOf(weapon, world.roll(AFFIX_KINDS));
/**
 * A function, so that every hero gets an object of his own: a transform writes to pending in
 * place. The affix is always kind 0, without a roll.
 */
const firstWeapon = () => ({ model: FIRST_MAGIC_WEAPON, affix: affixOf(FIRST_MAGIC_WEAPON, 0), pending: 0 });
/**
 * Gives no row for a hero without a magic weapon, which the handlers use as the test for having
 * one.
 */
const magicRow = (hero: Hero) => q_magic_weapon.get(gearOf(hero).magic.model);
const magic = (hero: Hero) => ({ godId: hero.id, magicweapon: magicWeaponOf(hero) });
const secret = (hero: Hero) => ({ godId: hero.id, secretweapon: secretWeaponOf(hero) });

onGear(wire.ReqGodMagicActivateMsg, (_, hero) => {
  const growth = { starCnt: hero.stars, reincarnateLv: hero.fire ?? 0 };
  if (magicRow(hero) || !canAtcMagicWeapon(growth)) return undefined;
  gearOf(hero).magic = firstWeapon();
  return new wire.ResGodMagicActivateMsg(magic(hero));
});

onGear(wire.ReqGodMagicUpgradeMsg, (turn, hero, { lock }) => {
  const row = magicRow(hero);
  const next = q_magic_weapon.find(row?.q_nextId);
  // The last weapon has no next one, and a better one may ask for more divine fire than the hero
  // has.
  if (!row || !next || next.q_godfire_lv > (hero.fire ?? 0)) return undefined;
  // A lock adds its own price to that of the upgrade, and both are paid in one go.
  if (!pay(turn, lock ? `${row.q_upgrade_cost};${row.q_lock_cost}` : row.q_upgrade_cost)) return undefined;
  // A locked affix becomes its successor for the next weapon. Without a lock, or where there is no
  // successor, the affix is drawn anew.
  const kept = lock && q_affix.get(gearOf(hero).magic.affix)?.q_nextId;
  // A pending affix that wasn't saved is dropped, as it was drawn for the old weapon.
  gearOf(hero).magic = { model: next.q_id, affix: kept || drawAffix(turn, next.q_id), pending: 0 };
  return new wire.ResGodMagicUpgradeMsg(magic(hero));
});

onGear(wire.ReqGodMagicTransformMsg, (turn, hero) => {
  const row = magicRow(hero);
  if (!row || !pay(turn, row.q_change_cost)) return undefined;
  // The current affix stays in force until the player saves the new one. Transforming again
  // overwrites what is pending.
  gearOf(hero).magic.pending = drawAffix(turn, row.q_id);
  return new wire.ResGodMagicTransformMsg(magic(hero));
});

onGear(wire.ReqGodMagicSaveMsg, (_, hero) => {
  const { model, pending } = gearOf(hero).magic;
  // 0 means that nothing waits to be saved, so saving twice has no effect.
  if (!pending) return undefined;
  gearOf(hero).magic = { model, affix: pending, pending: 0 };
  return new wire.ResGodMagicSaveMsg(magic(hero));
});

onGear(wire.ReqGodMagicResetMsg, (turn, hero) => {
  const row = magicRow(hero);
  // The world's clock counts milliseconds, while the cool-down and the record use seconds.
  const now = Math.floor(turn.world.now() / 1000);
  const rest = Number(q_globalcfg.find(RESET_COOL_DOWN)?.q_val);
  const isCool = passedSince(resets(turn.player), 'lastSecond', now) >= rest;
  // A weapon without reset material has nothing to give back. Paying comes after the cool-down, so
  // a reset that is too early is free.
  if (!row?.q_reset_material || !isCool || !pay(turn, row.q_reset_cost)) return undefined;
  resets(turn.player).lastSecond = now;
  gearOf(hero).magic = firstWeapon();
  // The row was read before the weapon was replaced, so this is the old weapon's material and not
  // the first one's.
  const items = handBack(turn, row.q_reset_material, { shownBy: wire.ResGodMagicResetMsg });
  return new wire.ResGodMagicResetMsg({ ...magic(hero), items });
});

onGear(wire.ReqGodSecretActivateMsg, (_, hero) => {
  // Here 0 is the answer that allows it; any other number is a reason against.
  if (gearOf(hero).secretLevel || canAtcSecretWeapon(hero.fire ?? 0, hero.stars) !== 0) return undefined;
  gearOf(hero).secretLevel = 1;
  return new wire.ResGodSecretActivateMsg(secret(hero));
});

onGear(wire.ReqGodSecretUpgradeMsg, (turn, hero) => {
  const row = q_secret_weapon_lv.get(gearOf(hero).secretLevel);
  // Rows are numbered by level, so a missing row at level + 1 means that the highest is reached.
  if (!row || !q_secret_weapon_lv.get(row.q_id + 1) || !pay(turn, row.q_upgrade_cost)) return undefined;
  gearOf(hero).secretLevel++;
  return new wire.ResGodSecretUpgradeMsg(secret(hero));
});

onGear(wire.ReqGodSecretResetMsg, (turn, hero) => {
  const row = q_secret_weapon_lv.get(gearOf(hero).secretLevel);
  if (!row?.q_reset_material || !pay(turn, row.q_reset_cost)) return undefined;
  // Back to the first level, not to 0: the hero keeps the weapon and needn't activate it again.
  gearOf(hero).secretLevel = 1;
  const items = handBack(turn, row.q_reset_material, { shownBy: wire.ResGodSecretResetMsg });
  return new wire.ResGodSecretResetMsg({ ...secret(hero), items });
});

const supplies = `${MAGIC_DUST},400;${SEALING_WAX},12;${SECRET_SCROLL},40`;
playerButton('Give', 'Supplies for weapons', turn => stock(turn, supplies));

/** The veteran's second and third hero have divine fire; the second has its weapons already. */
forVeteran(turn => {
  // The first hero is skipped and stays without divine fire.
  const [, armed, ready] = camp(turn.player).heroes;
  const model = FIRST_MAGIC_WEAPON + 1;
  stock(turn, supplies);
  for (const hero of [armed, ready])
    Object.assign(hero, { stars: q_god.get(hero.model)?.q_star_max, fire: 1 });
  // The affix is made for the same model as the weapon, since affixOf depends on both.
  Object.assign(gearOf(armed), { magic: { model, affix: affixOf(model, 2), pending: 0 }, secretLevel: 3 });
});
