/*
 * Reads the text of a stage's monster build, where ";" parts the troops. enemyList returns what
 * one troop's numbers say, while getEnemyInfo looks up the player's own stage and stamps its
 * display level on the monsters.
 */
import { CopyAllProtoManager, monstersOf } from '../../../data/config/copyAllProtoManager';
import { q_expedition_mon_build } from '../../../data/config/monsterTables';
import type { EnemyInfo } from '../../../data/enemyInfo';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { GetNumArray, split } from '../../../framework/utils/text';
import type { EnemyTeam } from '../mainPageApi';

interface Build {
  /** "group,level,factor;..." by troop */
  readonly q_mon_info: string;
}

const troopOf = ({ q_mon_info }: Build, index: number) => split(q_mon_info, ';')[index] ?? '';

/** The monsters of a troop, with what their fight power follows from. */
export function enemyList(build: Build, troopIndex: number): EnemyTeam {
  // For "1,10,1;2,20,2", index 1 reads group 2, level 20, factor 2. Numbers that are absent become
  // 0.
  const [group = 0, level = 0, factor = 0] = GetNumArray(troopOf(build, troopIndex));
  return [monstersOf(group), level, factor];
}

/** Who waits in the next stage of the campaign. */
export function getEnemyInfo(troopIndex: number): EnemyInfo | undefined {
  const stageId = services.data.getExpeditonData()?.nStageId;
  if (!stageId) {
    H5Console.error('关卡id为空！');
    return undefined;
  }
  const build = q_expedition_mon_build.find(stageId);
  if (!build) return undefined;
  const enemies = CopyAllProtoManager.Instance.getEnemys(troopOf(build, troopIndex));
  const shown = { level: build.q_show_lv, reincarnateLv: build.q_god_fire_lv };
  // Empty places hold undefined; they are skipped here, not removed, so the others keep their
  // positions.
  for (const monster of enemies.monsters) if (monster) Object.assign(monster, shown);
  return enemies;
}
