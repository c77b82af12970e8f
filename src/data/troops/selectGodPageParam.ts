import type { CrossArenaGodTroop } from '../../protocol/crossArena';
import type { GodPictorialInfo } from '../../protocol/godRecords';
import type { SglZoneDragonBean } from '../../protocol/zoneRecords';
import type { EnemyInfo } from '../enemyInfo';
import type { BossInfo } from './bossInfo';
import { localTroopIndex } from './troopIndex';

/** The gods of a troop by slot; nothing for an empty one. */
export type TroopSlots = readonly (GodPictorialInfo | null | undefined)[];
/** The other side, by the troop that meets it. */
export type EnemyTeams = Map<number, EnemyInfo>;

/** The list from which the enemy was picked. */
const CROSS_ARENA = 4;

/** What a mode adds to an opening of the formation window. */
export class SelectGodPageParam {
  /** Offers the switch that skips the fight. */
  showSwich = false;
  /** The fight follows the last of several troops, which are only saved otherwise. */
  beginsFight = false;
  boss?: BossInfo;
  devilId?: bigint;
  enemyTeam?: EnemyInfo;
  enemys?: EnemyTeams;
  /** 1 for each troop whose enemy is hidden. */
  teamHide?: Map<number, number>;
  enemyPlayerId?: bigint;
  enemyServerId?: number;
  enemyReqType?: number;
  /** Shown in place of the stored troop. */
  gods?: TroopSlots;
  enemyDragons?: readonly (SglZoneDragonBean | null | undefined)[];
  /** The matched player of the super ranking. */
  extra?: unknown;
  /** The god who must fight in the trial of the divine fire. */
  mustGodId?: bigint;
  /** The activity that lends the trial gods. */
  activityId?: bigint;

  constructor(options?: Partial<SelectGodPageParam>) {
    Object.assign(this, options);
  }

  static buildDefault(): SelectGodPageParam {
    return new SelectGodPageParam();
  }

  static buildBoss(boss: BossInfo): SelectGodPageParam {
    return new SelectGodPageParam({ boss });
  }

  static buildDevil(boss: BossInfo, devilId: bigint): SelectGodPageParam {
    return new SelectGodPageParam({ boss, devilId, showSwich: true });
  }

  static buildEnemyInfo(enemyTeam: EnemyInfo | undefined): SelectGodPageParam {
    return new SelectGodPageParam({ enemyTeam });
  }

  static buildHookBossMulTeam(enemys: EnemyTeams): SelectGodPageParam {
    return new SelectGodPageParam({ enemys });
  }

  static buildCrossArenaTeam(
    troops: readonly (CrossArenaGodTroop | null | undefined)[],
    enemyPlayerId: bigint,
    enemyServerId: number,
  ): SelectGodPageParam {
    const teamHide = new Map<number, number>();
    for (const troop of troops) if (troop) teamHide.set(localTroopIndex(troop.index), troop.hide);
    return new SelectGodPageParam({ teamHide, enemyPlayerId, enemyServerId, enemyReqType: CROSS_ARENA });
  }
}
