import { groupBy, loc, num, type Row, table, txt } from '../table';

export const q_abyss_param = table('q_abyss_param', { q_id: num, q_param: txt });

/** The zones, in the order of the page's slots. */
export const q_abyss_element = table('q_abyss_element', {
  q_key: num,
  /** The zone. */
  q_id: num,
  q_name: loc,
  /** The function that opens it. */
  q_func: num,
  /** Fights a day, 0 for no limit. */
  q_challenge: num,
  q_bg: txt,
  /** The one element that may fight here, 0 for all. */
  q_element: num,
  /** Stands at the bottom of the formation window. */
  q_tips: txt,
  /** "day,day" with 0 for Sunday; empty for every day. */
  q_open_days: txt,
  q_open_desc: txt,
});

export const q_abyss_floor = table('q_abyss_floor', {
  q_key: num,
  q_zone: num,
  /** The floor. */
  q_id: num,
  /** "group,level,factor" */
  q_monster: txt,
  q_mon_pos: num,
  q_recommend_power: num,
  /** "buff,buff"; 0 stands for none. */
  q_buffid: txt,
  /** Drops: of the first win, and of every win or sweep. */
  q_first_reward: num,
  q_reward: num,
});

export const q_abyss_buff = table('q_abyss_buff', {
  q_id: num,
  q_targetType: num,
  /** The passive skill that its targets learn. */
  q_skills: num,
  q_icon: txt,
  q_desc: txt,
});

export const q_abyss_stage = table('q_abyss_stage', {
  q_key: num,
  q_zone: num,
  /** The floor that unlocks it. */
  q_id: num,
  /** The number by which it is claimed. */
  q_floor: num,
  q_stage_reward: num,
});

export type AbyssZone = Row<typeof q_abyss_element>;
export type AbyssFloor = Row<typeof q_abyss_floor>;
export type AbyssStage = Row<typeof q_abyss_stage>;

const floorsByZone = q_abyss_floor.derive(floors => groupBy(floors, floor => floor.q_zone));
const stagesByZone = q_abyss_stage.derive(stages => groupBy(stages, stage => stage.q_zone));

/** The zones of the abyss, their floors, and what waits there. */
export class AbyssProtoManager {
  static readonly Instance = new AbyssProtoManager();

  getParam(id: number): string | undefined {
    return q_abyss_param.get(id)?.q_param;
  }

  get_q_element_cfg(zoneId: number): AbyssZone | undefined {
    return q_abyss_element.values().find(zone => zone.q_id === zoneId);
  }

  getAbyssZoneProto(zoneId: number, floor: number): AbyssFloor | undefined {
    return floorsByZone()
      .get(zoneId)
      ?.find(row => row.q_id === floor);
  }

  getAbyssZoneProtos(zoneId: number): readonly AbyssFloor[] {
    return floorsByZone().get(zoneId) ?? [];
  }

  getMaxFloor(zoneId: number): number {
    return (
      floorsByZone()
        .get(zoneId)
        ?.reduce((top, row) => Math.max(top, row.q_id), 0) ?? 0
    );
  }

  getFirstReward(zoneId: number, floor: number): number {
    return this.getAbyssZoneProto(zoneId, floor)?.q_first_reward ?? 0;
  }

  getReward(zoneId: number, floor: number): number {
    return this.getAbyssZoneProto(zoneId, floor)?.q_reward ?? 0;
  }

  getStageRewards(zoneId: number): readonly AbyssStage[] {
    return stagesByZone().get(zoneId) ?? [];
  }
}
