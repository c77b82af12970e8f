/*
 * Gathers the lookups and rules of gods' gear into one object, so that callers need a single
 * import. Functions of the other modules are spread in, rows are reached through each table's own
 * find, and the getters compute their value when read.
 */
import { q_magic_weapon, q_secret_weapon_lv, q_secret_weapon_skill } from '../godLookTables';
import { getProperty } from './attributeTexts';
import * as composing from './equipComposing';
import * as strength from './equipStrength';
import * as texts from './equipTexts';
import * as wearing from './equipWearing';
import * as tables from './godEquipTables';
import * as weapons from './godWeapons';

/**
 * Each level is a row of its own and q_nextId leads to the next, so a row with 0 there ends its
 * chain.
 */
const highestArtifacts = tables.q_godartifact.derive(all => all.filter(artifact => !artifact.q_nextId));

/** The tables of the gods' gear and what follows from them, under one name. */
export const GodEquipProtoManager = {
  Instance: {
    ...texts,
    ...wearing,
    ...strength,
    ...composing,
    ...weapons,
    getProperty,

    getGodEquip: tables.q_godequip.find,
    getGodEquipSuit: tables.q_godequip_suit.find,
    getGodEquipPart: tables.q_godequip_part.find,
    getGodArtifact: tables.q_godartifact.find,
    getGodArtifactDebris: tables.q_godartifact_debris.find,
    getMagicWeapon: q_magic_weapon.find,
    getMwAffix: tables.q_affix.find,
    getEquipStrength: tables.q_equip_streng.find,
    getEquipResonance: tables.q_streng_resonate.find,
    get_q_secret_weapon_lv: q_secret_weapon_lv.find,
    get_q_secret_weapon_skill: q_secret_weapon_skill.find,

    /** One for each slot of a god's page. */
    get godEquipParts() {
      return tables.q_godequip_part.keys();
    },
    /** Each artifact at its highest level, for the gallery. */
    get godArtifactPicInfos(): readonly tables.Artifact[] {
      return highestArtifacts();
    },
    // Being a getter, it asks again on each read; a plain property would keep the value from the
    // time this module loads.
    get secret_weapon_skills() {
      return weapons.secretWeaponSteps();
    },
    get secret_weapon_lv_limit() {
      return weapons.secretWeaponSettings().q_godfire_lv;
    },
  },
};
