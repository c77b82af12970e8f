import { q_d3_preload, q_d3_wxcache_map, q_guide_bubble, q_lvattr_base, q_stand_pos } from './monsterTables';
import { q_lvpre } from './skillTables';
import type { Id } from './table';

/** What fights and their 3D show read from tables. */
export class D3ProtoManager {
  static readonly Instance = new D3ProtoManager();

  // monsters, maps and places
  readonly getQInstanceSmartTextProtos = () => q_guide_bubble;

  // skills and buffs
  readonly getQLvpreProtos = () => q_lvpre;

  // how it looks
  readonly getq_d3_preloadProtos = () => q_d3_preload;
  readonly getq_d3_wxcache_mapProtos = () => q_d3_wxcache_map;
  readonly getq_d3_wxcache_mapProtosValues = () => q_d3_wxcache_map.values();

  getQStandPosByPeopleNum(count: number) {
    return q_stand_pos.values().find(row => row.q_people_num === count);
  }

  getMonsterStars(level: Id): number | undefined {
    return q_lvattr_base.find(level)?.q_Star;
  }
}
