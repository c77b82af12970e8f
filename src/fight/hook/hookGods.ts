import { D3WXCache } from '../../d3/res/d3WXCache';
import type { GodWarChooseData } from '../../data/gods/godWarChooseData';
import { warpChooseGodInfos } from '../../data/troops/fightingGods';
import { BaseFightAdapter } from '../entry/baseFightAdapter';
import { DisplayEffect } from '../entry/godPlacing';
import { HookDataCtrl } from './hookDataCtrl';
import type { HookFight } from './hookFight';
import { MainHook } from './mainHook';

// How gods come onto the road. Those who stood there go.

export function chooseHookGods(): GodWarChooseData[] {
  return warpChooseGodInfos(HookDataCtrl.Instance.getFightGods(() => MainHook.Instance.onReSelectGods()));
}

export function cacheClothOf(chosen: readonly GodWarChooseData[]) {
  D3WXCache.updateHookGodClothResUrlToCache(chosen.map(({ godInfo }) => godInfo.modelId));
}

export function enterHook(
  fight: HookFight,
  chosen: readonly GodWarChooseData[],
  quick: boolean,
  displayEffect: number,
  troopIndex: number,
) {
  fight.m_openEntries++;
  return BaseFightAdapter.godEnterHook(fight, chosen, quick, displayEffect, troopIndex);
}

/** The player has chosen others. Before the fight has begun and during a boss they come with the next entry. */
export function reloadGodWhenReselectHookGod(fight: HookFight) {
  if (!fight.m_begined || fight.m_fightingBoss) return;
  fight.gods.clearGod();
  const chosen = chooseHookGods();
  cacheClothOf(chosen);
  enterHook(fight, chosen, true, DisplayEffect.inTurn, 0);
  fight.camera.setCameraDefaultPos();
}

/** Without records, the troop of the road comes. */
export function reloadGodWithChooseDatas(
  fight: HookFight,
  chosen: readonly GodWarChooseData[] | null | undefined,
  displayEffect: number,
  troopIndex: number,
) {
  if (!chosen) HookDataCtrl.Instance.takeStoredTroop();
  fight.gods.clearGod();
  fight.rounds.addHookBossAttr(
    enterHook(fight, chosen ?? chooseHookGods(), false, displayEffect, troopIndex),
  );
  fight.camera.setCameraDefaultPos();
}
