/*
 * Builds a complete `GodInfo` from the little that a screen knows, taking stars, skills and
 * attributes from the god's configured row where they are missing.
 */
import { numberPairs } from '../../../framework/utils/text';
import { GodInfo, SkillInfo } from '../../../protocol/godRecords';
import { PlayerAbilityInfo } from '../../../protocol/roleRecords';
import { q_god } from '../../config/godTables';
import { PropertyProtoManager } from '../../config/propertyProtoManager';

/** What is known of a god that a screen shows. The god's own row fills the rest. */
export type KnownOfGod = Partial<
  Pick<
    GodInfo,
    | 'godId'
    | 'level'
    | 'starCnt'
    | 'breakcnt'
    | 'abilityInfo'
    | 'abilityInfoPve'
    | 'equips'
    | 'skills'
    | 'magicweapon'
    | 'skinModelId'
    | 'arms'
    | 'slots'
    | 'reincarnateLv'
    | 'secretweapon'
  >
> & { fightPower?: number };

/**
 * An unknown `modelId` is no error: the row's values are then simply missing.
 */
export function godForShow(modelId: number, { fightPower, ...known }: KnownOfGod): GodInfo {
  const row = q_god.get(modelId);
  const god = new GodInfo({
    ...known,
    modelId,
    level: known.level || 1,
    starCnt: known.starCnt ?? row?.q_initStar,
    skills: known.skills ?? skillsOf(row?.q_skillId),
    abilityInfo: known.abilityInfo ?? new PlayerAbilityInfo(),
  });
  // Known abilities are left as they are; the row's attributes fill only the empty set made above.
  if (!known.abilityInfo) {
    for (const [id, value] of numberPairs(row?.q_godAttrId))
      PropertyProtoManager.setServerValue(god.abilityInfo, id, value);
  }
  // Written last, over any power that `abilityInfo` brought along. A caller who leaves out
  // `fightPower` gets 0.
  god.abilityInfo.fightPower = fightPower ?? 0;
  return god;
}

/** The skills that a god's row lists, as they begin. */
export const skillsOf = (skills: string | undefined) =>
  numberPairs(skills).map(([mid]) => new SkillInfo({ mid, level: 1 }));
