/*
 * Prepares the formation window for two uses: `against` builds the parameters that put an
 * opponent's troop on show, and `editDefence` opens the window for the player's own defence.
 */
import { GodTroopShowInfo, ResSelectZoneDefendGodsMsg } from '../../../protocol/troops';
import type { SglZoneGodElfGroup } from '../../../protocol/zoneRecords';
import { EnemyInfo } from '../../enemyInfo';
import { SelectGodPageParam } from '../../troops/selectGodPageParam';
import { OpeningType } from '../../troops/selectGodParam';
import { WarTeamMsg } from '../../troops/warTeamMsg';
import type { RoleInfo } from '../society/roleInfo';

// The formation window, as the ladder and the extra rank open it.

/** Shows an opponent and his troop across from one of the player's. */
export function against(
  troopIndex: number,
  player?: RoleInfo,
  group?: SglZoneGodElfGroup,
): SelectGodPageParam {
  // Without a group the opponent simply has no gods. Each god stands at the position given by its
  // `index`, not by its place in the array.
  const gods = (group?.godElfs ?? []).map(elfInfo => new GodTroopShowInfo({ elfInfo, pos: elfInfo.index }));
  const enemy = Object.assign(new EnemyInfo(), { player, name: player?.name ?? '', gods });
  return new SelectGodPageParam({
    enemys: new Map([[troopIndex, enemy]]),
    enemyDragons: group?.affectAttInfo.dragons,
  });
}

/**
 * The window closes once the server has answered with `ResSelectZoneDefendGodsMsg`; another answer
 * leaves it open.
 */
export function editDefence(zoneModelId: number, troopIndex: number): void {
  const onAnswer = (answer: unknown) => {
    if (answer instanceof ResSelectZoneDefendGodsMsg) WarTeamMsg.Instance.closeFormation();
  };
  WarTeamMsg.Instance.OpenSelectGodPage({ zoneModelId, troopIndex }, null, onAnswer, OpeningType.defend);
}
