import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { D3ProtoManager } from '../../../data/config/d3ProtoManager';
import type { TroopSlots } from '../../../data/troops/selectGodPageParam';
import { TroopGroup } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { services } from '../../../framework/services';
import { split } from '../../../framework/utils/text';
import { GodPictorialInfo } from '../../../protocol/godRecords';
import { GodTroopEdit } from '../../../protocol/troops';
import { enemyList } from '../../main/hook/enemyTeam';
import { ownGodsOf } from './powers';

// The teams of both sides at a stage whose boss takes several troops.

export interface BossTeam {
  /** The player's gods, or the stage's monsters. */
  readonly isOwn: boolean;
  readonly troopId: number;
  readonly gods: TroopSlots;
  readonly power: number;
}

export const nextStageId = (): number => services.data.getExpeditonData()?.nStageId ?? 0;

const stage = () => D3ProtoManager.Instance.getExpeditionMonBuildProto(nextStageId());

export const usedTroops = (): number[] => TroopGroup.hookBoss.slice(0, stage()?.q_troopNum ?? 0);

export const hasEmptyTroop = (): boolean =>
  usedTroops().some(troop => WarTeamMsg.Instance.isEmptyTeam(WarTeamMsg.Instance.getWarTeam(troop)));

export function enemyTeams(): BossTeam[] {
  const build = stage();
  if (!build) return [];
  const starCnt = D3ProtoManager.Instance.getQLvattrBaseProto(build.q_show_lv)?.q_Star ?? 0;
  const shown = { level: build.q_show_lv, starCnt, reincarnateLv: build.q_god_fire_lv };
  return split(build.q_mon_info, ';').map((_, index) => {
    const [models, level, factor] = enemyList(build, index);
    return {
      isOwn: false,
      troopId: TroopGroup.hookBoss[index] ?? 0,
      gods: models.map(modelId => (modelId > 0 ? new GodPictorialInfo({ modelId, ...shown }) : undefined)),
      power: models.reduce(
        (sum, model) => sum + CopyAllProtoManager.getMonsterPower(model, level, factor),
        0,
      ),
    };
  });
}

export function ownTeams(): BossTeam[] {
  const { WarTeamData } = services.data;
  return usedTroops()
    .filter(troop => WarTeamData.warTeams.some(({ index }) => index === troop))
    .map(troopId => ({
      isOwn: true,
      troopId,
      gods: ownGodsOf(WarTeamData.getWarTeam(troopId)),
      power: WarTeamData.getTeamPower([troopId], CopyTypeName.copyExped),
    }));
}

/** Two troops exchange their gods and hallows; the others are sent as they are. */
export function exchanged(a: number, b: number): GodTroopEdit[] {
  const { WarTeamData, HallowsNode } = services.data;
  const edit = (index: number, from: number) =>
    new GodTroopEdit({
      index,
      godIds: WarTeamData.getWarTeam(from),
      holyModelId: HallowsNode.GetTroopHolyId(from),
    });
  const others = usedTroops().filter(troop => troop !== a && troop !== b);
  return [edit(a, b), edit(b, a), ...others.map(troop => edit(troop, troop))];
}
