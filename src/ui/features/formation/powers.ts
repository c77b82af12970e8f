import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GodTroop } from '../../../fight/entry/godTroop';
import { services } from '../../../framework/services';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { honoursFor } from '../../common/ownTroops/ownTroops';
import { elementOf, type Opening } from './opening';

/** The zone under which the server adjusts gods for the peak arena. */
export const PEAK_ARENA = 1705;

/** The node of a mode in which collected souls make the gods stronger. */
export function soulsOf({ mode }: Opening) {
  if (mode.isAdventure) return services.data.AdventureData;
  return mode.isDungeon ? services.data.DgaData : undefined;
}

export function troopPower(opening: Opening): number {
  const gods = opening.slots.filter(god => !!god);
  const soulBonus = soulsOf(opening)?.getGodsPlus(opening.slots) ?? 0;
  const hallow = services.data.HallowsNode.getHolyPower(ownHallow(opening) ?? 0, true, opening.mode.isPeak);
  return Math.floor(powerOfGods(opening, gods) * (1 + soulBonus) + hallow + honoursFor(gods.length));
}

export function presetPower(opening: Opening, godIds: readonly bigint[]): number {
  const gods = ownGodsOf(godIds).filter(god => !!god);
  return powerOfGods(opening, gods) + honoursFor(gods.length);
}

/** The hallow of the shown troop: 0 for none, nothing where the player has no choice of one. */
export function ownHallow({ mode, troop }: Opening): number | undefined {
  const { HallowsNode } = services.data;
  return mode.hasHelpers && HallowsNode.anyHolyunLock ? HallowsNode.GetTroopHolyId(troop) : undefined;
}

/** By slot; nothing for an empty one, and for a god whom the player has no more. */
export const ownGodsOf = (godIds: readonly bigint[]) =>
  godIds.map(godId => GodDataCtrl.Instance.getGodPicByGodId(godId));

/** How many of these god models have each element, and the picture of the bonus that they earn by it. */
export function elementBonus(modelIds: readonly (number | undefined)[]) {
  const counts = new Map<number, number>();
  for (const element of modelIds.map(elementOf))
    if (element > 0) counts.set(element, (counts.get(element) ?? 0) + 1);
  return { counts, icon: GodTroop.iconOf(counts) };
}

function powerOfGods({ mode, zone }: Opening, gods: readonly GodPictorialInfo[]): number {
  const powerOf = (god: GodPictorialInfo) => {
    const adjusted = mode.isPeak
      ? services.data.GodData.GetGodAdjustAbility(PEAK_ARENA, god.godId)
      : undefined;
    return adjusted?.fightPower ?? CopyAllProtoManager.Instance.getFightPower(zone, god);
  };
  return gods.reduce((sum, god) => sum + powerOf(god), 0);
}
