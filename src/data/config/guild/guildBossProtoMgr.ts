import { GetNumArray, split } from '../../../framework/utils/text';
import { num, table, txt } from '../table';

/** Only row 1 is read. */
export const q_guildboss_cfg = table('q_guildboss_cfg', {
  q_id: num,
  q_daily_num: num,
  /** Seconds that a new member must wait before he may fight. */
  q_newmenber_cd: num,
  /** "item,count" */
  q_cheer_cost: txt,
  /** 1 when the members have a season's ranking of their own. */
  q_isperson_rank: num,
  /** "hours:minutes:seconds" */
  q_season_start_time: txt,
});

export const q_guildboss = table('q_guildboss', {
  q_id: num,
  /** Its monster group. */
  q_boss_id: num,
  q_scale: num,
  q_offsetY: num,
  q_angleY: num,
});

export const q_guildboss_lv = table('q_guildboss_lv', {
  q_id: num,
  /** "level,factor" */
  q_mon_factor: txt,
  /** "item,count;item,count" */
  q_kill_reward: txt,
});

const seasonReward = {
  q_id: num,
  /** "first,last", or one rank */
  q_rank: txt,
  q_reward: txt,
};
export const q_season_person = table('q_season_person', seasonReward);
export const q_season_guild = table('q_season_guild', seasonReward);
export const q_guild_master_reward = table('q_guild_master_reward', { q_id: num, q_reward: txt });

const settings = () => q_guildboss_cfg.get(1);

/** The boss whom a guild fights through a season. */
export class GuildBossProtoMgr {
  static readonly Instance = new GuildBossProtoMgr();

  get dailyCount(): number {
    return settings()?.q_daily_num ?? 0;
  }

  get memberCd(): number {
    return settings()?.q_newmenber_cd ?? 0;
  }

  get cheerCost(): [itemId: number, count: number] {
    const [itemId = 0, count = 0] = GetNumArray(settings()?.q_cheer_cost ?? '');
    return [itemId, count];
  }

  get showPersonal(): boolean {
    return settings()?.q_isperson_rank === 1;
  }

  get startHMS(): [hours: number, minutes: number, seconds: number] {
    const [hours = 0, minutes = 0, seconds = 0] = split(settings()?.q_season_start_time, ':').map(Number);
    return [hours, minutes, seconds];
  }
}
