/*
 * Gathers the figures under their model names and adds dyed copies of them as skins. A skin takes
 * its base figure's bones, motions and other fields as they are and gets only new parts.
 */
import { dye, dyes } from '../dye';
import { archer } from './archer';
import type { Figure } from './base';
import { dragon } from './dragon';
import { dwarf } from './dwarf';
import { goblin } from './goblin';
import { golem } from './golem';
import { knight } from './knight';
import { mage } from './mage';
import { mirabel } from './mirabel';
import { mushroom } from './mushroom';
import { ninja } from './ninja';
import { panda } from './panda';
import { rowan } from './rowan';
import { slime } from './slime';
import { sunPriest } from './sunPriest';
import { tamsin } from './tamsin';

const undyed: Readonly<Record<string, Figure>> = {
  M_knight_1: knight,
  M_mage_1: mage,
  M_archer_1: archer,
  M_dwarf_1: dwarf,
  M_sunPriest_1: sunPriest,
  M_panda_1: panda,
  M_ninja_1: ninja,
  M_rowan_1: rowan,
  M_mirabel_1: mirabel,
  M_tamsin_1: tamsin,
  X_slime_1: slime,
  X_mushroom_1: mushroom,
  X_goblin_1: goblin,
  X_golem_1: golem,
  L_ember_1: dragon,
};

const skins = Object.entries(dyes).map(([name, { of, turn }]) => {
  // Going through JSON lets dye recolour the parts as text and yields fresh objects, so the base
  // keeps its colours. Parts must be plain data for this, and an unknown base name throws on
  // import.
  const parts: Figure['parts'] = JSON.parse(dye(JSON.stringify(undyed[of].parts), turn));
  return [name, { ...undyed[of], parts }] as const;
});

/** Everyone who fights: heroes and their skins, monsters and the dragon, by the model's name in the tables. */
export const figures: Readonly<Record<string, Figure>> = { ...undyed, ...Object.fromEntries(skins) };
