import { q_god } from '../config/godTables';
import { q_monster_model } from '../config/monsterTables';
import type { EnemyInfo } from '../enemyInfo';

/** The first monster stands for all, under the name of the hero that it is. */
export function nameEnemies(enemies: EnemyInfo): EnemyInfo {
  const player = enemies.monsters.find(monster => monster && monster.modelId > 0);
  if (!player) return enemies;
  const god = q_god.find(q_monster_model.find(player.modelId)?.q_addgod);
  if (god) enemies.name = god.q_name;
  return Object.assign(enemies, { player });
}
