import { GameConfig } from '../../../core/gameConfig';
import { cfg } from '../../../framework/cfg';
import { langList } from '../../../framework/utils/lang';
import { GetNumArray, split, toNumber } from '../../../framework/utils/text';
import { loc, num, type Row, table, textTable, txt } from '../table';

/** A lower number is a higher job. */
export const GuildJob = { leader: 10, viceLeader: 20, elder: 30, elite: 40, member: 50 } as const;

/** The jobs, and what each may do: 1 allows. The last four rights are over members with lower jobs only. */
export const q_guildpower = table('q_guildpower', {
  q_id: num,
  q_name: loc,
  q_rename: num,
  /** Notice, badge and join rule. */
  q_revise_bulletin: num,
  q_guildrecruit: num,
  q_guildup: num,
  q_auditing: num,
  q_change_boss: num,
  q_upjob: num,
  q_downjob: num,
  q_attorn_president: num,
  q_remove: num,
});
export type GuildRight = Exclude<keyof Row<typeof q_guildpower>, 'q_id' | 'q_name'>;

/** Settings of all guilds, by name. */
export const q_guildconfig = textTable('q_guildconfig', { q_key: txt, q_value: txt });

export const jobName = (job: number): string => q_guildpower.get(job)?.q_name ?? '';

/** A box on the bar of the guild's activity. */
export interface ActivityBox {
  id: number;
  need: number;
  dropId: number;
}

const USUAL_NOTICE_LENGTH = 50;
/** Their settings end in the language's code. */
const OWN_LENGTHS = ['idn', 'en', 'ko', 'vn', 'th', 'ru', 'de', 'pl', 'fr', 'cs', 'it'];
const OTHER_NOTICE_KEYS: Readonly<Record<string, string>> = {
  cn: 'NOTICE_MAX_LEN',
  tw: 'NOTICE_MAX_LEN_TW',
  tw2: 'NOTICE_MAX_LEN_TW',
};

const languageSuffix = () => OWN_LENGTHS.find(code => code === cfg.language)?.toUpperCase();

export class GuildConfigManager {
  static readonly Instance = new GuildConfigManager();

  /** A setting as a number. */
  number(key: string, missing = 0): number {
    const row = q_guildconfig.get(key);
    return row ? toNumber(row.q_value) : missing;
  }

  get ZMYB_LIMIT_APPLY_CNT(): number {
    return this.number('ZMYB_LIMIT_APPLY_CNT');
  }
  get ZMYB_LOAN_GOD_CNT(): number {
    return this.number('ZMYB_LOAN_GOD_CNT');
  }
  get ZM_DAILY_DONATE(): number {
    return this.number('ZM_DAILY_DONATE');
  }

  /** The types of tasks whose red packets are all listed, not only the next one. */
  get byPassPkgTypes(): number[] {
    return GetNumArray(q_guildconfig.get('ZM_RED_ALONE_TYPE')?.q_value ?? '');
  }

  get maxNoticeLen(): number {
    const suffix = languageSuffix();
    const key = suffix ? `NOTICE_MAX_LEN_${suffix}` : OTHER_NOTICE_KEYS[cfg.language ?? ''];
    return this.number(key ?? '', USUAL_NOTICE_LENGTH);
  }

  /** The least and the most that a guild's name may weigh. Without the setting, the server alone judges. */
  get nameLengths(): readonly [min: number, max: number] {
    const suffix = GameConfig.IS_TW ? 'TW' : (languageSuffix() ?? 'CN');
    const row = q_guildconfig.get(`ZM_NAME_${suffix}`);
    const [min = 0, max = Infinity] = row ? GetNumArray(row.q_value) : [];
    return [min, max];
  }

  get activityBoxes(): ActivityBox[] {
    return split(q_guildconfig.get('ACTIVATION_REWARD')?.q_value, ';')
      .filter(Boolean)
      .map(entry => GetNumArray(entry))
      .map(([id, need, dropId]) => ({ id, need, dropId }));
  }

  /** The entries in the foot of the guild's page. */
  get pageCount(): number {
    return langList('MenuPageGuild').length;
  }
}
