/*
 * Works out, for the stage that comes next, which of the player's troops meet its boss and whom
 * each of them faces. It all starts from one config row that is looked up afresh on each call, so
 * nothing is kept between calls, and a stage without a row has no troops and no enemies. Both
 * sides are matched by position: enemy team 0 meets the first troop of the boss group.
 */
import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { q_expedition_mon_build, q_lvattr_base } from '../../../data/config/monsterTables';
import type { TroopSlots } from '../../../data/troops/selectGodPageParam';
import { TroopGroup } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { services } from '../../../framework/services';
import { split } from '../../../framework/utils/text';
import { GodPictorialInfo } from '../../../protocol/godRecords';
import { enemyList } from '../../main/hook/enemyTeam';

// Both sides at a stage whose boss takes several troops.

export interface BossTeam {
  /** The player's troop that meets it. */
  readonly troopId: number;
  readonly gods: TroopSlots;
  readonly power: number;
}

export const nextStageId = (): number => services.data.getExpeditonData()?.nStageId ?? 0;

const stage = () => q_expedition_mon_build.find(nextStageId());

/**
 * A row that asks for 2 troops gives the first two of the group.
 */
export const usedTroops = (): number[] => TroopGroup.hookBoss.slice(0, stage()?.q_troopNum ?? 0);

export const hasEmptyTroop = (): boolean =>
  usedTroops().some(troop => WarTeamMsg.Instance.isEmptyTeam(WarTeamMsg.Instance.getWarTeam(troop)));

export function enemyTeams(): BossTeam[] {
  const build = stage();
  if (!build) return [];
  const starCnt = q_lvattr_base.find(build.q_show_lv)?.q_Star ?? 0;
  const shown = { level: build.q_show_lv, starCnt, reincarnateLv: build.q_god_fire_lv };
  // The parts are just counted here; enemyList picks its team by the index.
  return split(build.q_mon_info, ';').map((_, index) => {
    const [models, level, factor] = enemyList(build, index);
    // A model of 0 keeps its slot as undefined, so models [7, 0, 9] leave the middle slot empty.
    return {
      troopId: TroopGroup.hookBoss[index] ?? 0,
      gods: models.map(modelId => (modelId > 0 ? new GodPictorialInfo({ modelId, ...shown }) : undefined)),
      power: models.reduce(
        (sum, model) => sum + CopyAllProtoManager.getMonsterPower(model, level, factor),
        0,
      ),
    };
  });
}

/** Those of them that the player has. */
export const ownTroops = (): number[] =>
  usedTroops().filter(troop => services.data.WarTeamData.warTeams.some(({ index }) => index === troop));
