/*
 * Decides when a hero gets a red point for growing: level, breakthrough, stars, skins, talents,
 * introduction and divine fire. Each exported rule is wrapped by `ownGodRule`, so callers pass a
 * god's id, the record is looked up on every call, and a god who isn't the player's gets no mark.
 * Rules that lean on one another pass the id on, not the record. They only read tables and player
 * data and keep no state of their own.
 */
import { services } from '../../framework/services';
import { CopyTypeName } from '../config/copyTypeName';
import { costsOf, held, holdsAll } from '../config/gods/costs';
import { priceOfNextStar } from '../config/gods/godLevels';
import { GodProtoManager } from '../config/gods/godProtoManager';
import { GodSkinProtoMgr } from '../config/gods/godSkinProtoMgr';
import { q_sglzone_cfg } from '../config/zoneTables';
import { GatherSoulCounter } from './gatherSoulCounter';
import { isCanUpGodLevel, isCreation, isOnPanthon, isPanthonLimit, isStarOpen } from './godRules';
import { ownGodRule } from './ownGodRule';

// Where something can be done about a god itself.

const protos = GodProtoManager.Instance;
const TALENTS = 1609;

export const getGodGrowUpTagRedPoint = ownGodRule(god => {
  const level = protos.getGodRealLevel(god.level, god.pantheonLv);
  if (isOnPanthon(god) || protos.isMaxBreachLvl(god.breakcnt, god.starCnt, level)) return false;
  if (isPanthonLimit(god.level)) return false;
  // From the level at which the breakthrough is due, the mark depends on that alone, so a god who
  // is short of its materials shows nothing here even if he could pay for a level.
  const isBreachDue = level >= protos.getGodBreachCanUpLvl(god.breakcnt);
  return isBreachDue ? getGodBreachRedPoint(god.godId) : getGodUpLevelRedPoint(god.godId);
});

export const getGodUpLevelRedPoint = ownGodRule(god => {
  const level = protos.getGodRealLevel(god.level, god.pantheonLv);
  return !isOnPanthon(god) && isCanUpGodLevel(god.godId, level, god.starCnt, god.breakcnt);
});

/**
 * Every entry of the list must be held in full. An empty list passes, so then `isCanBreach` alone
 * decides.
 */
export const getGodBreachRedPoint = ownGodRule(
  god =>
    !isOnPanthon(god) &&
    protos.isCanBreach(god.breakcnt) &&
    protos.getBreachMates(god.breakcnt).every(([id, count]) => held(id) >= count),
);

export const getGodUpStarTagRedPoint = ownGodRule(
  ({ godId, starCnt }) => holdsAll(priceOfNextStar(starCnt)) && hasHeroesForStar(godId),
);

/** Whether the player has the heroes for his next star, be its price there or not. */
export const hasHeroesForStar = ownGodRule(god => {
  const { godId, modelId, starCnt } = god;
  const model = protos.getProto_god(modelId);
  if (!model || protos.isFullGodStar(modelId, starCnt)) return false;
  if (isCreation(starCnt) && !isStarOpen(god, starCnt + 1)) return false;
  // The heroes are counted for the star after the present one, so 4 stars ask for the fifth. With
  // `max` 0 the comparison 0 >= 0 would hold, hence the check that anything is wanted at all: 2 of
  // 3 is no, 3 of 3 is yes.
  const { now, max } = new GatherSoulCounter().countForUpStar(model, starCnt + 1, godId);
  return max > 0 && now >= max;
});

/**
 * A god who wears a skin gets no mark, however many others the player has for him.
 */
export const hasSkinTargetRp = ownGodRule(
  ({ modelId, skinModelId }) =>
    !skinModelId &&
    GodSkinProtoMgr.Instance.getGodSkins(modelId).some(skin => services.data.SkinData.hasSkin(skin.q_id)),
);

export const hasGodTalentRp = ownGodRule(({ godId, talents }) => {
  const { FuncOpenData, potenNode } = services.data;
  return (
    FuncOpenData.funcHasOpen(TALENTS) &&
    talents.some(({ slotId }) => potenNode.hasRp(godId, slotId) || potenNode.hasSkillRp(godId, slotId))
  );
});

/** Whether the player hasn't opened the introduction of a model. */
export const isNewModel = (modelId: number): boolean =>
  services.data.GodData.openedGodModelIds?.includes(modelId) === false;

/**
 * Before the list of opened models is there, `includes` gives undefined, which isn't false, so
 * nothing is marked as new.
 */
export const hasGodIntroduceRp = ownGodRule(({ modelId }) => isNewModel(modelId));

/** Divine fire, or the trial before it. */
export const hasCanGodFireRp = ownGodRule(god => {
  const { GodData, CharactorInfo } = services.data;
  if (!GodData.isNeedAndPassGodFireCopy(god.godId) && protos.isFullGodStar(god.modelId, god.starCnt)) {
    const trial = q_sglzone_cfg.find(CopyTypeName.copyGodFire);
    // A trial without a row in the table sets no limit. With a limit of 60, a player of level 59
    // gets no mark.
    if (trial && trial.q_limit_level > CharactorInfo.level) return false;
    return protos.isMaxBreachLvl(god.breakcnt, god.starCnt, protos.ownGrowth(god).level);
  }
  // The fire after the present one is priced: at `reincarnateLv` 2 it is row 3. After the last row
  // there is none, and the answer is no.
  const next = protos.canFireGod(god) && protos.getGodFire(god.reincarnateLv + 1);
  return !!next && holdsAll(costsOf(next.q_godfire_cost));
});
