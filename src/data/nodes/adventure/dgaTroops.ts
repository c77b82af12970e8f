import { services } from '../../../framework/services';
import { GetNumArray } from '../../../framework/utils/text';
import { type DgaStage, getBossGroup } from '../../config/adventure/dgaProtoMgr';
import { monstersOf } from '../../config/copyAllProtoManager';
import type { WaitingMonster } from '../../troops/health';
import { TroopIndex } from '../../troops/troopIndex';

// Who fights in the dungeon, on both sides.

/** One enemy of a boss fight. */
export interface DgaMonsterInfo extends WaitingMonster {
  readonly factor: number;
  /** Its slot, from 1 on. */
  readonly pos: number;
  readonly bossPos: number;
}

const godsOf = (troop: number) => services.data.WarTeamData.getWarTeam(troop).filter(Boolean);

/** The gods who may take part. */
export const dgaTeam = (): bigint[] => godsOf(TroopIndex.dungeonTeam);
/** The one of them who walks and fights, or 0. */
export const dgaFightGodId = (): bigint => godsOf(TroopIndex.dungeonGod)[0] ?? 0n;

/** The first wave of a boss; its monsters by slot. */
export function bossTroopOf(stage: DgaStage | undefined, bossPos: number) {
  const [wave = ''] = getBossGroup(stage, bossPos).split(';');
  const [group = 0, level = 0, factor = 0] = GetNumArray(wave);
  return { monsterIds: monstersOf(group), level, factor };
}
