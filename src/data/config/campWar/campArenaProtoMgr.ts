import { type Id, loc, num, type Row, table, txt } from '../table';

/** The rows of `q_camparena_main`. */
export const CampSetting = {
  mostTroops: 4,
  revivedHp: 15,
  /** "price,price": diamonds for a revival, by how many the god has had. */
  revivePrices: 16,
  floodPassRatio: 19,
  passRatio: 20,
  /** Seconds before a reward in which a city shows it. */
  rewardIconTime: 28,
  /** "kind,icon;kind,icon" */
  buffIcons: 29,
  headFrame: 30,
  mostEnergy: 33,
  counterBuff: 38,
  /** "price,price" */
  energyPrices: 39,
} as const;
export const q_camparena_main = table('q_camparena_main', { q_id: num, q_param: txt });

/** The cities of the map. */
export const q_camparena_node = table('q_camparena_node', {
  q_id: num,
  /** Who holds it at the start. */
  q_camp: num,
  /** Its kind: 1 for a home base. */
  q_isheart: num,
  /** "x,y" on the map, and on the small one */
  q_pos: txt,
  q_smallpos: txt,
  /** "city,city" */
  q_connect: txt,
  q_name: loc,
  q_name2: loc,
  q_teamnum: num,
  /** "item,count" for a troop, every so many seconds: outside the last period, and in it. */
  q_defprofit1: txt,
  q_defprofit2: txt,
  q_defprofitCd: num,
  q_battleDefprofitCd: num,
  /** Keys of texts. */
  q_citydesc: txt,
  q_buffdesc: txt,
});
export type CityRow = Row<typeof q_camparena_node>;

export const q_camparena_task = table('q_camparena_task', {
  q_id: num,
  /** Its chain, and its place there. */
  q_type: num,
  q_sort: num,
  q_num: num,
  q_desc: loc,
  q_awards: txt,
});
export type CampTaskRow = Row<typeof q_camparena_task>;

const forPlaces = { q_id: num, q_begin: num, q_end: num, q_awards: txt };
export const q_camparena_score_award = table('q_camparena_score_award', forPlaces);
export const q_camparena_kill_award = table('q_camparena_kill_award', forPlaces);
export const q_camparena_season_award = table('q_camparena_season_award', { q_id: num, q_awards: txt });
export const q_camparena_score_comment = table('q_camparena_score_comment', {
  q_id: num,
  q_begin: num,
  q_end: num,
  q_comment: txt,
});

/** The periods of the war's week. Times are "day,hour,minute,second". */
export const q_camparena_timetable = table('q_camparena_timetable', {
  q_id: num,
  q_startTime: txt,
  q_endTime: txt,
});

/** Where the guard of each camp stands in a stage, until "hour,minute,second". */
export const q_camparena_patrol = table('q_camparena_patrol', {
  q_id: num,
  q_endTime: txt,
  q_city_id1: num,
  q_city_id2: num,
  q_city_id3: num,
});

/** The war of the three camps. */
export class CampArenaProtoMgr {
  static readonly Instance = new CampArenaProtoMgr();

  score_comment(score: number) {
    return q_camparena_score_comment.values().find(row => row.q_begin <= score && score <= row.q_end);
  }

  /** 0 where there is none. */
  getPatrolCampCityId(stage: Id, camp: number): number {
    const row = q_camparena_patrol.find(stage);
    return (row && [row.q_city_id1, row.q_city_id2, row.q_city_id3][camp - 1]) ?? 0;
  }
}
