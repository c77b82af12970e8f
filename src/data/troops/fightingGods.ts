import { H5Console } from '../../framework/h5Console';
import { services } from '../../framework/services';
import type { GodInfo, GodPictorialInfo } from '../../protocol/godRecords';
import { q_special_troop } from '../config/zoneTables';
import { changeGodInfo } from '../gods/godRecordCopies';
import { isCanFight } from '../gods/godRules';
import { GodWarChooseData } from '../gods/godWarChooseData';

// The gods behind the ids of a troop: the player's own, borrowed ones, and those that an adventure lends.

const ADVENTURE_TROOP = 121;

/** The gods of a troop for a fight. Slots that are empty, or whose god is found nowhere, are left out. */
export function warpChooseGodInfos(
  godIds: readonly (bigint | null | undefined)[],
  assistKey?: string | null,
): GodWarChooseData[] {
  return godIds.flatMap((godId, slot) => {
    if (!godId) return [];
    const god = detailsOf(godId, assistKey);
    if (!god) H5Console.error(`找不到天神数据 godId = ${godId}`);
    return god ? new GodWarChooseData(god, slot + 1) : [];
  });
}

function detailsOf(godId: bigint, assistKey?: string | null): GodInfo | undefined {
  const { GodData, AssisGodsNode, AdventureData } = services.data;
  const god = GodData.getGodInfo(godId) ?? (assistKey && AssisGodsNode.getAssisGodInfo(assistKey, godId));
  if (god) return god;
  const lent = AdventureData.getTempGod(godId);
  return lent && changeGodInfo(lent);
}

/** The own gods that suit a troop: of those that stand in it, or of all. */
export function get_canFight_Gods(troop: number, fromTroop = true): GodPictorialInfo[] {
  const { GodData, WarTeamData } = services.data;
  const gods = fromTroop
    ? WarTeamData.getWarTeam(troop).flatMap(godId => GodData.getGodPicInfo(godId) ?? [])
    : GodData.getPicData().values();
  return gods.filter(god => suits(god, troop));
}

/** Whether a god who stands in none of these troops could still join them: no model stands there twice. */
export function hasSpareGod(troops: readonly number[]): boolean {
  const { GodData, WarTeamData } = services.data;
  const standing = troops.flatMap(troop => WarTeamData.getWarTeam(troop));
  const models = standing.map(godId => GodData.getGodPicInfo(godId)?.modelId);
  return troops.some(troop =>
    get_canFight_Gods(troop, false).some(({ modelId }) => !models.includes(modelId)),
  );
}

/** One entry for each slot: null where it is empty, or where its god doesn't suit the troop. */
export function getCanFightTroop(
  troop: number,
  godIds?: readonly bigint[] | null,
): (GodPictorialInfo | null)[] {
  const { GodData, WarTeamData, AssisGodsNode, AdventureData } = services.data;
  return (godIds ?? WarTeamData.getWarTeam(troop)).map(godId => {
    const god =
      GodData.getGodPicInfo(godId) ??
      (troop === ADVENTURE_TROOP ? AdventureData.getTempGodPic(godId) : undefined) ??
      AssisGodsNode.getFightAssisGod(godId, troop);
    return god && suits(god, troop) ? god : null;
  });
}

function suits(god: GodPictorialInfo, troop: number): boolean {
  const rules = q_special_troop.get(troop);
  return !rules || isCanFight(god, rules.q_god_min_lv, rules.q_god_max_lv);
}
