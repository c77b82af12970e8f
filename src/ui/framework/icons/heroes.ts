import { type God, q_god } from '../../../data/config/godTables';
import type { Id } from '../../../data/config/table';
import { services } from '../../../framework/services';
import type { GodInfo, GodPictorialInfo } from '../../../protocol/godRecords';

/** What icons show of a hero. */
export interface ShownHero {
  row: God | undefined;
  star: number | null;
  level: number | null;
  /** The level of a god that has been set back, and keeps its level for its place. */
  isLevelKept: boolean;
  skin: number;
  reincarnation: number;
}

/** A hero that the player has, one that another player has shown, or any of its model. */
export function findHero(modelId: Id | null, godId: bigint | null, ownerId: bigint | null): ShownHero {
  const record = godId ? recordOf(godId, ownerId) : undefined;
  const row = q_god.find(record?.modelId) ?? (modelId === null ? undefined : q_god.find(modelId));
  return {
    row,
    star: record?.starCnt ?? null,
    level: record?.level ?? null,
    isLevelKept: (record?.keepLvl ?? 0) > 0,
    skin: record?.skinModelId ?? 0,
    reincarnation: record?.reincarnateLv ?? 0,
  };
}

/** The player's own hero. */
function ownHero(godId: bigint): GodPictorialInfo | undefined {
  return services.data.GodData?.getGodPicInfo(godId);
}

function recordOf(godId: bigint, ownerId: bigint | null): GodPictorialInfo | GodInfo | undefined {
  const { CharactorAllInfo, CharactorNode } = services.data;
  if (ownerId === null || ownerId === CharactorAllInfo?.personId) return ownHero(godId);
  const shown = CharactorNode?.getPlayerInfo(ownerId)?.arenaGods;
  return shown?.find(({ godDetailInfo }) => godDetailInfo?.godId === godId)?.godDetailInfo;
}
