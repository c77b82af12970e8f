/*
 * Reads the abyss's limits, prices, enemies and rewards out of config tables and their packed
 * texts. Nothing is stored here, but the player's job and sex are read from services.data at each
 * call, so that must be filled before a reward text with marks is analyzed.
 */
import { services } from '../../../framework/services';
import { langList } from '../../../framework/utils/lang';
import { split } from '../../../framework/utils/text';
import { priceAt } from '../../config/arenas/ticketPrices';
import { monstersOf } from '../../config/copyAllProtoManager';
import { GlobalProto } from '../../config/globalProto';
import { q_sglzone_cfg } from '../../config/zoneTables';
import { buyPricesOf } from './gemCopyDataNode';

const ZONE_OF_FREE_TIMES = 1011;
const HIGHEST_FLOOR = 1000608;

/** The entries of the text "PageAbyssText". */
export const AbyssText = {
  go: 0,
  reach: 1,
  reachUnit: 2,
  progressOpen: 3,
  progressClose: 4,
  beforeFloor: 5,
  afterFloor: 6,
  recommended: 7,
  rewardsAhead: 9,
  floorRewards: 10,
  fight: 11,
  sweep: 12,
  stageRewards: 14,
  sweepsLeft: 15,
  rewardsPassed: 16,
  zoneEntry: 18,
  passRecords: 20,
} as const;

/** The small rules of the abyss. */
export const AbyssUtil = {
  getZoneCfg: (zoneId: number) => q_sglzone_cfg.find(zoneId),
  getFreeTimes: (): number => AbyssUtil.getSweepMax(ZONE_OF_FREE_TIMES),
  // A zone that is not in the table allows 0.
  getSweepMax: (zoneId: number): number => AbyssUtil.getZoneCfg(zoneId)?.q_enter_num ?? 0,
  getBuyPrices: buyPricesOf,
  /** The last price repeats. */
  getNowBuyPrice: (zoneId: number, bought: number): number => priceAt(buyPricesOf(zoneId), bought),
  getMaxLayer: (): number => GlobalProto.Instance.getValueByNumber(HIGHEST_FLOOR),
  getText: (index: number): string => langList('PageAbyssText')[index] ?? '',
  getJobParam: (): string => `&2_${services.data.CharactorInfo.job}`,
  getSexParam: (): string => `&3_${services.data.CharactorInfo.sex}`,

  /** From "group,level,star", of which the star may be missing. */
  enemyList(text: string): [models: number[], level: number, star: number | undefined] {
    // "4,80" gives the models of group 4, level 80 and an undefined star.
    const [group, level, star] = text.split(',').map(Number);
    return [monstersOf(group), level, star];
  },

  /** From "any,item,count,&marks;..." to "item,count;...". Where there are marks, only the player's own entries. */
  analyzeReward(text: string | null | undefined): string {
    if (!text) return '';
    // Without marks the list is empty, and every() then lets each entry pass. Once a single entry
    // has a mark, entries without marks drop out too. Job 1 and sex 2 look for "&2_1" and "&3_2".
    const marks = text.includes('&') ? [AbyssUtil.getJobParam(), AbyssUtil.getSexParam()] : [];
    // The closing semicolon is cut so that no empty entry follows the last reward.
    return split(text.replace(/;$/, ''), ';')
      .filter(entry => marks.every(mark => entry.includes(mark)))
      .map(entry => entry.split(',').slice(1, 3).join(','))
      .join(';');
  },
};
