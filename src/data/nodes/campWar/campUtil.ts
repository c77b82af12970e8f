/*
 * Turns camp numbers, city kinds and setting ids of the camp war into frame indexes, names, prices
 * and picture paths. Nothing is stored here: settings and price lists are parsed from q_param on
 * each call, and guards are looked up in the player's data. An unknown camp gets index 0 or an
 * empty name, so an index of 0 doesn't prove that the camp is valid.
 */
import { ResPath } from '../../../core/resPath';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { GetNumArray, toNumber } from '../../../framework/utils/text';
import { clamp } from '../../../platform/clamp';
import { device } from '../../../platform/device';
import { CampSetting, q_camparena_main } from '../../config/campWar/campArenaProtoMgr';
import { itemIconUrl } from '../../config/itemProtoManager';

export const HOME_BASE = 1;

/** The number of a city's icon, by its kind. */
const CITY_ICONS: Readonly<Record<number, number>> = { 2: 3, 3: 5, 4: 4, 5: 6 };
const DOOR_WORDS: Readonly<Record<string, string>> = { 3: '115065', 5: '115066' };
const MAP_EDGE = 50;

const isCamp = (camp: number) => camp >= 1 && camp <= 3;

/** What the screens of the camp war share. Camps count from 1. */
export const CampUtil = {
  getMainCfg: q_camparena_main.find,
  setting: (id: number): number => toNumber(CampUtil.getMainCfg(id)?.q_param),
  getGodMaxEnergy: (): number => CampUtil.setting(CampSetting.mostEnergy),

  /** The price after so many purchases. The last one repeats. */
  priceOf(settingId: number, bought: number): number {
    const prices = GetNumArray(CampUtil.getMainCfg(settingId)?.q_param);
    // With prices 10, 20, 50 and 7 bought, the index stops at 2 and gives 50. An empty list has no
    // entry to hit and gives 0.
    return prices[clamp(bought, 0, prices.length - 1)] ?? 0;
  },

  getCampName: (camp: number): string => langList('115046')[camp - 1] ?? '',
  getCampIndex: ({ camp }: { camp: number }): number => (isCamp(camp) ? camp - 1 : 0),
  // Two frames for each camp, the heart second: camp 2 gives 2, or 3 with its heart.
  getCampIndexMiniMap: ({ camp, isHeart }: { camp: number; isHeart: boolean }): number =>
    isCamp(camp) ? 2 * (camp - 1) + Number(isHeart) : 0,
  // The flags run backwards: camp 1 gives 2 and camp 3 gives 0, the same as an unknown camp.
  getCampFlagIndexByCampId: (camp: number): number => (isCamp(camp) ? 3 - camp : 0),
  getCampFlagIndex: ({ camp }: { camp: number }): number => CampUtil.getCampFlagIndexByCampId(camp),
  getIsGuardIndex: ({ id }: { id: number }): number => Number(services.data.campArena.hasGuard(id)),
  /** How much of the map's edges a small screen does without. */
  getMapBoundOffset: (): number => (device.onMobile ? MAP_EDGE : 0),
  getDoorWord: (count = ''): string => (Object.hasOwn(DOOR_WORDS, count) ? lang(DOOR_WORDS[count]) : ''),

  /** Of "item,count". */
  getCityRewardIcon(reward: string): string {
    return itemIconUrl(GetNumArray(reward)[0]);
  },

  // Kind 3 gives slz_gk_5; a kind that CITY_ICONS lacks falls back to slz_gk_1.
  getCityIcon: (kind: number): string =>
    kind === HOME_BASE ? '' : campPicture(`slz_gk_${CITY_ICONS[kind] ?? 1}`),
};

export const campPicture = (name: string): string => `${ResPath.UIPath}${name}${ResPath.FileType[0]}`;
