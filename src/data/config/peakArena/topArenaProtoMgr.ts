import { ResPath } from '../../../core/resPath';
import { cfg } from '../../../framework/cfg';
import { numberPairs, toNumber } from '../../../framework/utils/text';
import { GodSlotBean } from '../../../protocol/godRecords';
import { q_globalcfg } from '../globalProto';
import { GodEquipProtoManager } from '../gods/godEquipProtoManager';
import { q_god } from '../godTables';
import { q_funcopen } from '../qFuncopenProtoManger';
import { q_portrait } from '../roleProtoManagers';
import { loc, num, type Row, table, txt } from '../table';

export const q_peakedness_config = table('q_peakedness_config', { q_id: num, q_value: txt });

/** By period. Its times are "day,hour,minute,second" of the week, which begins on Sunday. */
export const q_peakedness_timetable = table('q_peakedness_timetable', {
  q_id: num,
  q_desc: loc,
  q_startTime: txt,
  /** The pairings are published. */
  q_flushTime: txt,
  /** Preparation ends and betting begins. */
  q_endReadyTime: txt,
  q_fightTime: txt,
  q_endTime: txt,
});

export const q_peakedness_award = table('q_peakedness_award', {
  q_id: num,
  q_range_begin: num,
  q_range_end: num,
  q_reward: txt,
  /** A portrait's frame, 0 for none. */
  q_reward_avatar: num,
  q_rank_title: loc,
});
export type PeakAward = Row<typeof q_peakedness_award>;

export const q_peakedness_group = table('q_peakedness_group', { q_id: num });

/** The rows of `q_peakedness_config`. */
export const PeakSetting = {
  qualifyingRank: 1001,
  /** "count,star" */
  qualifyingGods: 1002,
  godQua: 1003,
  godLv: 1004,
  /** "job,equipment,equipment;job,..." */
  equips: 1005,
  betLevel: 1007,
  lickIndex: 1013,
  /** In ten-thousandths. */
  subscriptionRatio: 1014,
  maxLickCnt: 1015,
  freeChip: 1019,
  bulletCost: 1020,
  bulletCd: 1021,
  bulletColors: 1022,
  bulletSpeeds: 1023,
  bulletDelays: 1024,
  readDelay: 1025,
  readCount: 1026,
  bulletRows: 1027,
  upgradeLv: 1028,
  starLv: 1029,
} as const;

/** What bets are made in, and what they are changed into. */
export const CHIP = -45;
export const PEAK_COIN = -44;

const CROSS_ARENA = 701;
const USUAL_BULLET_LENGTH = 20;
/** The global value with the longest comment, by language. */
const BULLET_LENGTHS: Readonly<Record<string, number>> = {
  cn: 1370001,
  tw: 1370002,
  tw2: 1370002,
  idn: 1370003,
  en: 1370004,
  ko: 1370005,
  vn: 1370006,
  th: 1370007,
  ru: 1370008,
  de: 1370009,
  pl: 1370010,
  fr: 1370011,
  cs: 1370012,
  it: 1370013,
};

const setting = (id: number) => toNumber(q_peakedness_config.get(id)?.q_value);

/** The timetable, rewards and settings of the peak arena. */
export class TopArenaProtoMgr {
  static readonly Instance = new TopArenaProtoMgr();

  /** What a chip is worth. */
  get subscriptionRatio(): number {
    return setting(PeakSetting.subscriptionRatio) / 10000;
  }
  get freeChip(): number {
    return setting(PeakSetting.freeChip);
  }
  get bulletCost(): number {
    return setting(PeakSetting.bulletCost);
  }
  get bulletCd(): number {
    return setting(PeakSetting.bulletCd);
  }
  /** How many places of the honour hall can be liked. */
  get lickIndex(): number {
    return setting(PeakSetting.lickIndex);
  }
  get maxLickCnt(): number {
    return setting(PeakSetting.maxLickCnt);
  }
  /** The stars that a god needs to fight here. */
  get godQua(): number {
    return setting(PeakSetting.godQua);
  }
  get godLv(): number {
    return setting(PeakSetting.godLv);
  }
  get upgradeLv(): number {
    return setting(PeakSetting.upgradeLv);
  }
  get starLv(): number {
    return setting(PeakSetting.starLv);
  }
  get joinLevel(): number {
    return q_funcopen.get(CROSS_ARENA)?.q_needlv ?? 0;
  }

  get bulletMaxLen(): number {
    const row = q_globalcfg.find(BULLET_LENGTHS[cfg.language ?? ''] ?? 0);
    return row ? Number(row.q_val) : USUAL_BULLET_LENGTH;
  }

  get maxSlots(): GodSlotBean[] {
    const level = this.upgradeLv;
    return GodEquipProtoManager.Instance.getGodEquipSlots().map(slotId => new GodSlotBean({ slotId, level }));
  }

  /** What a god wears here: the standard of his job, and his own artifact. */
  getEquips(modelId: number, own: readonly number[]): number[] {
    const artifact = own.find(id => GodEquipProtoManager.Instance.getGodArtifact(id)) ?? 0;
    const job = q_god.get(modelId)?.q_job;
    const standards = numberPairs(q_peakedness_config.get(PeakSetting.equips)?.q_value);
    const standard = standards.find(([forJob]) => forJob === job)?.slice(1);
    if (!standard) return [];
    return artifact > 0 ? [...standard, artifact] : standard;
  }

  getFrameIcon(frameId: number): string | null {
    const row = q_portrait.get(frameId);
    return row ? ResPath.getFrameIcon(row.q_icon_id) : null;
  }
}
