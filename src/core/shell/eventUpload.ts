import { cfg } from '../../framework/cfg';

/** What outside analytics call the events. */
const KEYS: Readonly<Record<number, string>> = {
  1: 'login7Day',
  2: 'changeLevel',
  6: 'roleCreate',
  7: 'cdnDownload',
  8: 'firtCharge',
  9: 'changeVipLevel',
  11: 'completeStage',
  15: 'roleNick',
  16: 'herosGetFirst',
  17: 'equipWear',
  18: 'equipLevelUp',
  20: 'heropresence',
  21: 'dailyTaskGift',
  22: 'weeklyTaskGift',
  23: 'buyAddedGift',
  24: 'buyWeekCard',
  25: 'buyMonthCard',
  26: 'buyCard1',
  27: 'buyCard2',
  28: 'buyCard3',
  29: 'charge',
  31: 'herosCall',
  32: 'charge7DayReward',
  33: 'loginDaily30Sign',
  34: 'roleLogin',
};
/** These have one name, whatever their value. */
const WITHOUT_PARAMETER = [1, 8];
const ANY_VALUE = '-1';

/** Names the events that outside platforms count. The start-up settings say which, by key and value. */
export class EventUpload {
  static getEventKey(type: number): string | undefined {
    return KEYS[type];
  }

  static isNoParam(type: number, value: unknown): boolean {
    return WITHOUT_PARAMETER.includes(type) || !Number(value);
  }

  static getEventName(type: number, value: unknown): string | undefined {
    const names = (cfg.eventList as Record<string, Record<string, string>> | undefined)?.[KEYS[type]];
    return names?.[EventUpload.isNoParam(type, value) ? ANY_VALUE : String(value)];
  }
}
