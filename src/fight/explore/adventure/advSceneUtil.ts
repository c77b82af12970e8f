import { AdvProtoMgr } from '../../../data/config/adventure/advProtoMgr';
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
  ...soulSkillRules(AdvProtoMgr.Instance.getAdvBuff),
  parseSkillImpl,
  setPlayersHp,
  isRelationFinished,

  uploadGodHpInfo(zoneModelId: number, { gods, monsters }: Wounds) {
    const saved = monsters.map(monster => new GodAdventureMonAbility(monster));
    services.data.AdventureData.reqSaveAbility(zoneModelId, gods, saved);
  },
};
