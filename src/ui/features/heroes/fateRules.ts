/*
 * Tells which models a group's fates need, how many of a fate's models the player has, and whether
 * it is activated or could be. Results are worked out at each call from the config and the
 * player's data, so no state is kept here.
 */
import { type Fate, GodFateProtoMgr } from '../../../data/config/gods/godFateProtoMgr';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { services } from '../../../framework/services';
import { GetNumArray } from '../../../framework/utils/text';

export const fatesOf = (group: number): readonly Fate[] => GodFateProtoMgr.Instance.fatesDic.get(group) ?? [];

/** The models that a group's fates name, each once. */
export const godsOf = (group: number): number[] => [
  ...new Set(fatesOf(group).flatMap(fate => GetNumArray(fate.q_need_gods))),
];

export const isUnlocked = (modelId: number): boolean => GodDataCtrl.Instance.hasGods.includes(modelId);

export const ownedCount = (fate: Fate): number => GetNumArray(fate.q_need_gods).filter(isUnlocked).length;

export const isActivated = ({ q_id, q_fetters_group }: Fate): boolean =>
  services.data.GodFateDate.getData().some(
    ({ fetterGroup, doneFetterIds }) => fetterGroup === q_fetters_group && doneFetterIds.includes(q_id),
  );

/**
 * Not all models need to be there: if a fate names three and `q_need_num` is 2, two are enough.
 */
export const canActivate = (fate: Fate): boolean => !isActivated(fate) && ownedCount(fate) >= fate.q_need_num;
