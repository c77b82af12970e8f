import { GameConfig } from '../core/gameConfig';
import type { ShowRecord } from '../fight/records';
import { GodPictorialInfo } from '../protocol/godRecords';
import type { GodTroopShowInfo } from '../protocol/troops';
import { q_monster_model } from './config/monsterTables';
import type { RoleInfo } from './nodes/society/roleInfo';

const MONSTER_TEAM = 1;

/** What the player sees of the other side before a fight. */
export class EnemyInfo {
  /** 0 a team of gods, 1 a team of monsters */
  type = 0;
  gods: GodTroopShowInfo[] = [];
  /** By place; nothing for an empty one. */
  monsters: (GodPictorialInfo | undefined)[] = [];
  /** Who stands for the side when the fight begins and ends. */
  player?: RoleInfo | GodPictorialInfo;
  name = '';
  /** 1 when the enemy hides its troop */
  isHide = 0;
}

/** Who stands for the enemy of a finished fight: the monster that is this god, or this monster, or the first. */
export function getEnemyByShowRecord(
  rows: readonly ShowRecord[],
  godModelId = 0,
  monsterId = 0,
): EnemyInfo & { player: GodPictorialInfo } {
  const modelOf = q_monster_model.find;
  const matches = ({ monsterID }: ShowRecord) =>
    godModelId > 0 ? modelOf(monsterID)?.q_addgod === godModelId : monsterId <= 0 || monsterID === monsterId;
  const row = rows.find(one => one.teamID === GameConfig.TEAM_ID_ENEMY && matches(one));
  const player = new GodPictorialInfo({ modelId: row?.monsterID ?? 0, level: row?.monsterLevel ?? 0 });
  const name = player.modelId > 0 ? (modelOf(player.modelId)?.q_name ?? '') : '';
  return Object.assign(new EnemyInfo(), { type: MONSTER_TEAM, name, player });
}
