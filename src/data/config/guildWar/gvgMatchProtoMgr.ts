import { GetNumArray, split } from '../../../framework/utils/text';
import { num, table, txt } from '../table';

/** The functions of the guild war and of its tabs, which are the numbers of their red points, too. */
export const GuildWar = { war: 1701, mainTab: 8001, knockoutTab: 8002 } as const;

export const q_gvg_main = table('q_gvg_main', {
  q_id: num,
  /** Days after the server's opening */
  q_openDay: num,
  /** Level of the guild */
  q_openGlevel: num,
  q_teamMin: num,
  /** So many troops of a guild fight at most */
  q_teamMax: num,
  q_powerConsume: num,
  /** The limit of vitality */
  q_powerMax: num,
  q_attackCd: num,
  q_matchCd: num,
  q_remindCd: num,
  /** "hour:minute" */
  q_cheerCd: txt,
  q_cheerPrice: txt,
  q_championIcon_default: txt,
  q_reportDelay: num,
  /** "post,post" */
  q_rightPost: txt,
  /** "type,type", and their effects in the same order */
  q_cheerType: txt,
  q_cheerEffect: txt,
  /** "text,text": what the journal's entries say, from entry 1 on */
  q_journalId: txt,
});

/** The periods of the war's week. */
export const q_gvg_timetable = table('q_gvg_timetable', {
  q_id: num,
  q_bg: txt,
  q_desc: txt,
  q_icon: txt,
  /** "day,hour,minute,second" of the week */
  q_startTime: txt,
  q_endTime: txt,
  q_openDesc: txt,
  q_closeDesc: txt,
});

export const q_gvg_award = table('q_gvg_award', {
  q_id: num,
  q_range_begin: num,
  q_range_end: num,
  q_rank_day_awards: txt,
  q_awards_avatar: txt,
});

export const q_gvg_challrange = table('q_gvg_challrange', { q_id: num });

const cheerEffects = q_gvg_main.derive(() => {
  const row = q_gvg_main.get(1);
  const effects = GetNumArray(row?.q_cheerEffect);
  return new Map(GetNumArray(row?.q_cheerType).map((type, i) => [type, effects[i]]));
});
const journal = q_gvg_main.derive(
  () => new Map(split(q_gvg_main.get(1)?.q_journalId, ',').map((text, i) => [i + 1, text])),
);

/** The guild war between servers. */
export class GVGMatchProtoMgr {
  static readonly Instance = new GVGMatchProtoMgr();

  main_proto() {
    return q_gvg_main.get(1);
  }
  get q_gvg_main() {
    return this.main_proto();
  }
  get q_openDay(): number {
    return this.main_proto()?.q_openDay ?? 7;
  }
  get q_openGlevel(): number {
    return this.main_proto()?.q_openGlevel ?? 3;
  }
  get q_teamMin() {
    return this.main_proto()?.q_teamMin;
  }
  get q_remindCd() {
    return this.main_proto()?.q_remindCd;
  }
  get q_cheerCd() {
    return this.main_proto()?.q_cheerCd;
  }
  get q_cheerPrice() {
    return this.main_proto()?.q_cheerPrice;
  }

  get cheerParam(): ReadonlyMap<number, number> {
    return cheerEffects();
  }
  get logEvents(): ReadonlyMap<number, string> {
    return journal();
  }

  /** The posts of a guild that may act in the war. */
  get rightPostIds(): number[] {
    return GetNumArray(this.main_proto()?.q_rightPost ?? '10,20,30');
  }
  checkPermission(post: number): boolean {
    return this.rightPostIds.includes(post);
  }
}
