/*
 * Fills the tables of the peak arena: who may enter, its two currencies, its settings, the week's
 * timetable and the awards. Settings and level are exported so that other code can run the contest
 * by the numbers the client is given. The timetable has six knockout rounds, enough to bring the
 * 64 of qualifyingRank down to one, and the awards cover the same 64 places.
 */
import { q_globalcfg } from '../../src/data/config/globalProto';
import {
  CHIP,
  PEAK_COIN,
  PeakSetting,
  q_peakedness_award,
  q_peakedness_config,
  q_peakedness_timetable,
} from '../../src/data/config/peakArena/topArenaProtoMgr';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { PageUIType } from '../../src/framework/pageUIType';
import { rows } from './content';
import { gearId } from './gear';
import { DIAMONDS, GOLD, items } from './items';
import { say } from './say';

/**
 * Opens all three functions and also serves as the betting level, so betting never asks for more
 * than entry does.
 */
export const PEAK_LEVEL = 30;

rows(q_funcopen, [
  {
    q_id: 1705,
    q_title: say('Peak arena', 'Арена вершины'),
    q_needlv: PEAK_LEVEL,
    q_ui_type: PageUIType.peakArena,
  },
  { q_id: 1706, q_title: say('Peak arena', 'Арена вершины'), q_needlv: PEAK_LEVEL },
  {
    q_id: 1707,
    q_title: say('Peak matches', 'Арена вершины'),
    q_needlv: PEAK_LEVEL,
    q_ui_type: PageUIType.peakArena,
    q_page_foot: 1,
  },
]);

items({
  [CHIP]: {
    name: say('Chips', 'Фишки'),
    icon: 'coin-red',
    quality: 3,
    about: say('For bets in the peak arena.', 'Для ставок на арене вершины.'),
    use: say('They become peak crystals when a season ends.', 'В конце сезона станут кристаллами вершины.'),
  },
  [PEAK_COIN]: {
    name: say('Peak crystals', 'Кристаллы вершины'),
    icon: 'crystal-blue',
    quality: 4,
    about: say('The shop of the peak arena takes them.', 'Их принимает лавка арены вершины.'),
  },
});

export const standardGear = [1, 2, 3, 4].map(part => gearId(part, 4));

/**
 * `satisfies` demands exactly the keys of PeakSetting without widening the values. In `equips`
 * each job's number is followed by the four standard pieces, with semicolons between the jobs.
 */
export const peakSettings = {
  qualifyingRank: 64,
  qualifyingGods: '3,3',
  godQua: 3,
  godLv: 100,
  equips: [1, 2, 3, 4, 5].map(job => [job, ...standardGear].join(',')).join(';'),
  betLevel: PEAK_LEVEL,
  lickIndex: 3,
  subscriptionRatio: 5000,
  maxLickCnt: 3,
  freeChip: 300,
  bulletCost: 100,
  bulletCd: 10,
  bulletColors: '#ffffff,#ffe08a,#a0e0ff,#b8ff9a',
  bulletSpeeds: '3,6',
  bulletDelays: '500,1000',
  readDelay: 10000,
  readCount: 30,
  bulletRows: 6,
  upgradeLv: 20,
  starLv: 5,
} satisfies Record<keyof typeof PeakSetting, number | string>;

// The column holds text, so numbers are converted; the key links each value to its id.
rows(
  q_peakedness_config,
  Object.entries(PeakSetting).map(([name, q_id]) => ({
    q_id,
    q_value: String(peakSettings[name as keyof typeof PeakSetting]),
  })),
);

/** The longest comment in English and in Russian. */
export const COMMENT_LENGTH = 40;
rows(
  q_globalcfg,
  ['1370004', '1370008'].map(q_id => ({ q_id, q_val: String(COMMENT_LENGTH) })),
);

/** A period for each day from Monday to Saturday: hours after that day's midnight. */
export const peakHours = { start: -2, flush: -1, guess: 2, fight: 20, end: 22 } as const;
/**
 * Writes 'day,hour,0,0' and lets hours reach into the neighbouring day. On day 1, hour -2 gives
 * day 0 and hour 22, the evening before; hour 20 stays '1,20,0,0'. Hours below -24 would come out
 * negative.
 */
const at = (day: number, hour: number) => `${day + Math.floor(hour / 24)},${(hour + 24) % 24},0,0`;

// The position in the list is the day, so the final falls on day 6. A round starts at 22 on the
// eve, just when the previous one ends.
rows(
  q_peakedness_timetable,
  [
    say('Round of 64', '1/32 финала'),
    say('Round of 32', '1/16 финала'),
    say('Round of 16', '1/8 финала'),
    say('Quarter-final', 'Четвертьфинал'),
    say('Semi-final', 'Полуфинал'),
    say('The final', 'Финал'),
  ].map((q_desc, i) => ({
    q_id: i + 1,
    q_desc,
    q_startTime: at(i + 1, peakHours.start),
    q_flushTime: at(i + 1, peakHours.flush),
    q_endReadyTime: at(i + 1, peakHours.guess),
    q_fightTime: at(i + 1, peakHours.fight),
    q_endTime: at(i + 1, peakHours.end),
  })),
);

// Ranges double: 1, 2, 3 to 4, 5 to 8, up to 33 to 64. Math.floor matters for the champion, where
// 2 ** -1 would give 1.5 as the beginning. Rewards fall evenly, from 2100 diamonds to 300; an
// eighth row would get nothing. Only the first two ranks have an avatar, the rest get 0.
rows(
  q_peakedness_award,
  [
    say('Champion', 'Чемпион'),
    say('Runner-up', 'Финалист'),
    say('Top 4', 'Топ-4'),
    say('Top 8', 'Топ-8'),
    say('Top 16', 'Топ-16'),
    say('Top 32', 'Топ-32'),
    say('Top 64', 'Топ-64'),
  ].map((q_rank_title, i) => ({
    q_id: i + 1,
    q_rank_title,
    q_range_begin: Math.floor(2 ** (i - 1)) + 1,
    q_range_end: 2 ** i,
    q_reward: `${DIAMONDS},${2100 - 300 * i};${PEAK_COIN},${1400 - 200 * i};${GOLD},${70000 - 10000 * i}`,
    q_reward_avatar: [2003, 2002][i] ?? 0,
  })),
);
