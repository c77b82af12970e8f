/*
 * Bundles the shared effects, the soul skill rules and the health helpers for the adventure's
 * scenes, and sends off what a fight has left of both sides.
 */
import { q_god_adventure } from '../../../data/config/adventure/advTables';
import { isRelationFinished } from '../../../data/nodes/adventure/relations';
import { services } from '../../../framework/services';
import { GodAdventureMonAbility } from '../../../protocol/godAdventure';
import { setPlayersHp } from '../../zone/savedHealth';
import type { Wounds } from '../exploreScene';
import * as effects from '../sceneEffects';
import { parseSkillImpl, soulSkillRules } from '../soulSkills';

/** What all scenes that are explored can do, over the adventure's tables. */
export const AdvSceneUtil = {
  ...effects,
  ...soulSkillRules(q_god_adventure.find),
  parseSkillImpl,
  setPlayersHp,
  isRelationFinished,

  uploadGodHpInfo(zoneModelId: number, { gods, monsters }: Wounds) {
    // Only the monsters need wrapping in a message type of the adventure; the gods are passed on
    // as they are.
    const saved = monsters.map(monster => new GodAdventureMonAbility(monster));
    services.data.AdventureData.reqSaveAbility(zoneModelId, gods, saved);
  },
};
