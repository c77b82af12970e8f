import { num, table, textTable, txt } from '../table';

/** A lower number is a higher job. */
export const GuildJob = { leader: 10, viceLeader: 20, elder: 30, elite: 40, member: 50 } as const;

/** The jobs, and what each may do to those below it: 1 allows. */
export const q_guildpower = table('q_guildpower', {
  q_id: num,
  q_name: txt,
  q_upjob: num,
  q_downjob: num,
  q_attorn_president: num,
  q_remove: num,
});

/** Settings of all guilds, by name. */
export const q_guildconfig = textTable('q_guildconfig', { q_key: txt, q_value: txt });

export class GuildPowerManager {
  static readonly Instance = new GuildPowerManager();
  readonly getProto = q_guildpower.find;
}

export class GuildConfigManager {
  static readonly Instance = new GuildConfigManager();
  readonly getProto = q_guildconfig.get;
}
