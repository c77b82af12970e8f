/*
 * Derives the tables of three competitive modes from a few common lists. Grades and bands of
 * places supply the row numbers, and `prize`, `byBand` and `robot` turn those numbers into rewards
 * and opponents. The tables are filled as the module loads, so the constants and helpers must
 * stand above the calls that use them. A grade's number is both its key and the factor for its
 * threshold, so renumbering the grades shifts force, points and prizes as well.
 */
import * as arena from '../../src/data/config/arenas/crossArenaProtoManager';
import * as extra from '../../src/data/config/arenas/extraRankProtoMgr';
import * as ladder from '../../src/data/config/arenas/ladderProtoMgr';
import { q_ladder_bot, q_super_bot } from '../../src/data/config/botTables';
import { rows } from './content';
import { heroes } from './heroes';
import { DIAMONDS, GOLD, HONOUR, items } from './items';
import { portraitOf } from './robots';
import { say, sayLike } from './say';

// The rules, grades, prizes and robots of the cross arena, the ladder and the extra rank.

export const FORCE = -30;
const TICKET = 1500500701;
const LAST_PLACE = 1000;
const NUMERALS = ['1', '2', '3'];
const GROUPS = [
  say('Bronze', 'Бронза'),
  say('Silver', 'Серебро'),
  say('Golden', 'Золото'),
  say('Legend', 'Легенда'),
];
/** Every group has three grades, but for the last. */
const GRADES = Array.from({ length: 10 }, (_, i) => ({
  q_id: i + 1,
  q_biglevel: Math.floor(i / 3) + 1,
  q_level: NUMERALS[i % 3],
}));
/**
 * Both ends belong to a band, and each band begins right after the one before it. The order must
 * run from best to worst, since `byBand` takes a low q_id for a high place.
 */
const BANDS = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 50],
  [51, LAST_PLACE],
].map(([q_range_begin, q_range_end], i) => ({
  q_id: i + 1,
  q_range_begin,
  q_range_end,
}));
/**
 * `prize(3)` is 30 diamonds and 150 honour.
 */
const prize = (worth: number) => `${DIAMONDS},${10 * worth};${HONOUR},${50 * worth}`;
/**
 * Turns the bands around, so that the first place earns most: band 1 gives 6, band 6 gives 1. In
 * the ladder's daily table that makes `prize(12)` for the winner and `prize(2)` for places 51 to
 * 1000.
 */
const byBand = (id: number) => BANDS.length + 1 - id;

/** Different heroes for a troop of five, from a seed. */
export const troopModels = (seed: number) =>
  Array.from({ length: 5 }, (_, place) => heroes[(seed + 5 * place) % heroes.length].id);
/**
 * Columns count from 1 while the array counts from 0. Five models fill q_god_bot_id1 to 5; the
 * arena passes fifteen and fills up to 15.
 */
const godColumns = (models: readonly number[]) =>
  Object.fromEntries(models.map((id, i) => [`q_god_bot_id${i + 1}`, id]));
/**
 * The seed picks the name and the troop, the level the strength: at level 18 q_god_fightpower is
 * 1080. The look is that of the troop's first hero.
 */
const robot = (q_id: number, seed: number, level: number) => ({
  q_id,
  q_name_id: seed + 1,
  q_botlv_att_id: level,
  q_botlv: level,
  q_god_fightpower: 60 * level,
  q_facade_id: troopModels(seed)[0],
  ...godColumns(troopModels(seed)),
});

items({
  [FORCE]: {
    name: say('Force', 'Доблесть'),
    icon: 'flame',
    quality: 4,
    about: say('Piles up in the great arena.', 'Копится на большой арене.'),
  },
  [TICKET]: {
    name: say('Arena ticket', 'Билет арены'),
    icon: 'ticket',
    quality: 3,
    about: say('For one more fight.', 'Ещё один бой.'),
    use: say('Pays for a fight in the cross arena.', 'Оплачивает бой на арене миров.'),
  },
});

// the cross arena

/** So much force an hour lies between two grades. */
export const FORCE_STEP = 20;

rows(arena.q_troy, [
  {
    ...{ q_id: 1, q_cumuPoint_max: 3000, q_havePoint_max: 100_000, q_reward_reminder: 8000, q_refreshCd: 10 },
    ...{ q_free: 5, q_limit_lv: 14, q_break_fight_vip: 1, q_break_fight_times: 0, q_challengeItem: TICKET },
  },
]);
// The last grade is alone in its group, so its numeral is dropped; the override works because it
// comes after the spread. Thresholds run from 20 for grade 1 to 200 for grade 10.
rows(
  arena.q_troy_level,
  GRADES.map(grade => ({
    ...grade,
    q_level: grade.q_id === GRADES.length ? '' : grade.q_level,
    q_condition: FORCE_STEP * grade.q_id,
  })),
);
rows(
  arena.q_troy_levelaward,
  GROUPS.map((q_name, i) => ({
    q_id: i + 1,
    q_sort: -i,
    q_name,
    q_icon: String(i + 1),
    q_reward: prize(10 * (i + 1)),
  })),
);
// Only the three best bands get a picture and an avatar: band 1 has avatar 2003, band 3 has 2001.
rows(
  arena.q_troy_rankaward,
  BANDS.map(band => ({
    ...band,
    q_range_award: prize(20 * byBand(band.q_id)),
    q_reward_avatar: band.q_id <= 3 ? String(2004 - band.q_id) : '0',
    q_rank_img: band.q_id <= 3 ? `cross_place${band.q_id}` : '',
  })),
);
rows(arena.q_troy_battlereward, [
  { q_id: 1, q_reward_type: 0, q_cost: `${DIAMONDS},0`, q_reward: `${HONOUR},60` },
  { q_id: 2, q_reward_type: 1, q_cost: `${DIAMONDS},20`, q_reward: `${GOLD},20000` },
  { q_id: 3, q_reward_type: 1, q_cost: `${DIAMONDS},30`, q_reward: `${FORCE},300` },
]);
rows(
  arena.q_troy_robot,
  [0, 1, 2, 3].map(i => {
    const level = 10 + 10 * i;
    // Three troops of five in one flat list. Robot 0 takes the heroes at 0, 5, 10, 15, 20, then 1,
    // 6, 11 and so on, each index wrapped at the end of `heroes`.
    const models = [0, 1, 2].flatMap(troop => troopModels(i + troop));
    const powers = Object.fromEntries(models.map((_, place) => [`q_god${place + 1}_fightpower`, 60 * level]));
    // Uses the same formula as q_troy_level, so a robot stands exactly on the threshold of its
    // grade: the third has grade 3 and 60.
    const standing = { q_levelId: i + 1, q_condition: FORCE_STEP * (i + 1) };
    return {
      q_id: 7101 + i,
      q_name_id: 21 + i,
      q_facade_id: models[0],
      q_botlv_att_id: level,
      ...standing,
      ...godColumns(models),
      ...powers,
    };
  }),
);

// the ladder

rows(ladder.q_ladder_main, [{ q_id: 1, q_buy_price: '20,20,40,40,60', q_free_num: 5, q_refreshCd: 10 }]);
rows(
  ladder.q_ladder_rank_day_award,
  BANDS.map(band => ({ ...band, q_rank_day_awards: prize(2 * byBand(band.q_id)) })),
);
rows(
  ladder.q_ladder_rank_season_award,
  BANDS.map(band => ({ ...band, q_rank_season_awards: prize(20 * byBand(band.q_id)) })),
);
rows(
  ladder.q_ladder_lucky_rank,
  BANDS.map(band => ({ ...band, q_award: prize(3 * byBand(band.q_id)) })),
);
rows(
  ladder.q_ladder_task,
  [1, 3, 5].map(q_num => ({
    q_id: 7300 + q_num,
    q_num,
    q_desc: say('Challenges today: {0} ', 'Боёв за день: {0} '),
    q_award: prize(q_num),
  })),
);
// Levels fall as the ids rise, from 18 for 7301 to 4 for 7308. Seeds 0 to 7 are used here and 8 to
// 15 in the extra rank, which keeps the name ids apart.
rows(
  q_ladder_bot,
  Array.from({ length: 8 }, (_, i) => robot(7301 + i, i, 18 - 2 * i)),
);

// the extra rank

/** So many points lie between two grades. */
export const POINTS_STEP = 100;

rows(extra.q_super_main, [
  { q_id: 1, q_buy_price: '20,20,40,40,60', q_rank_show_cnt: 100, q_matchTime: '2,3', q_free_num: 5 },
]);
rows(
  extra.q_super_levelaward,
  GROUPS.map((q_name, i) => ({ q_id: i + 1, q_sort: i, q_name, q_icon: String(i + 1) })),
);
// Grade 4 becomes "Silver 1" with "From 300 points". These strings are put together here rather
// than passed through `say`, so the patterns below supply their Russian. Grade 10 keeps its
// numeral here and reads "Legend 1".
rows(
  extra.q_super_challenge_range,
  GRADES.map(grade => ({
    ...grade,
    q_name: `${GROUPS[grade.q_biglevel - 1]} ${grade.q_level}`,
    q_desc: `From ${POINTS_STEP * (grade.q_id - 1)} points`,
  })),
);
// Each pattern must match a composed string from start to end. A new group, or other wording
// above, needs its pattern changed along with it.
sayLike(/^From (\d+) points$/, 'От $1 очков');
sayLike(/^Bronze (\d)$/, 'Бронза $1');
sayLike(/^Silver (\d)$/, 'Серебро $1');
sayLike(/^Golden (\d)$/, 'Золото $1');
sayLike(/^Legend (\d)$/, 'Легенда $1');

/** What a mail with the prize of a grade says. */
export const gradeInWords = (mode: string, grade: string): string => `${mode}. Your grade: ${grade}.`;
sayLike(/^(.+)\. Your grade: (.+)\.$/, '$1. Ваш ранг: $2.');

/**
 * Each grade is a range of its own. The season pays ten times the day: grade 10 gets 100 diamonds
 * daily and 1000 for the season.
 */
const gradeAwards = GRADES.map(({ q_id }) => ({ q_id, q_range: q_id, q_sort: q_id }));
rows(
  extra.q_super_rank_day_award,
  gradeAwards.map(row => ({ ...row, q_rank_day_awards: prize(row.q_id) })),
);
rows(
  extra.q_super_rank_season_award,
  gradeAwards.map(row => ({ ...row, q_rank_season_awards: prize(10 * row.q_id) })),
);
// Their look is a portrait, and their "rank" stands where players have their id.
rows(
  q_super_bot,
  Array.from({ length: 8 }, (_, i) => {
    // The points agree with the grade: 7404 has 300 points and grade 4, which begins at 300. The
    // new look must follow `...row` below, or the model id from `robot` would win.
    const row = robot(7401 + i, 8 + i, 10 + 5 * i);
    const standing = { q_rank: row.q_id, q_levelId: i + 1, q_points: POINTS_STEP * i };
    return {
      ...row,
      ...standing,
      q_facade_id: portraitOf(row.q_facade_id),
      q_god_total_fightpower: 5 * row.q_god_fightpower,
    };
  }),
);
