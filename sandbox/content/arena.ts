/*
 * Sets up the arena on import: its rules, rewards by rank, robots to fight, and the wording of its
 * screens. The two reward tables are computed from one list of rank ranges, so they always agree
 * on the ranks. The robots are computed too, from their place in the order of strength, with
 * heroes and names taken in turn from lists elsewhere. MOST_BOUGHT and arenaPrompts are exported,
 * so that other code uses the same limit and prompt number as the tables.
 */
import {
  ARENA_RULES,
  q_arena,
  q_arena_rank_day_award,
  q_arena_rank_season_award,
  q_arena_season_box_award,
} from '../../src/data/config/arenas/arenaProtoManager';
import { q_arena_bot } from '../../src/data/config/botTables';
import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { rows } from './content';
import { heroes } from './heroes';
import { DIAMONDS, GOLD, HONOUR, items } from './items';
import { CHAMPION_LEVEL, CHAMPIONS, robotNames } from './robots';
import { say } from './say';
import { texts } from './texts';

// The arena of the own server.

export const arenaPrompts = { noAttempts: 103201 } as const;
/** At once, and as often as the player likes. */
export const MOST_BOUGHT = 5;

rows(q_arena, [
  {
    q_id: ARENA_RULES,
    q_free: 3,
    q_break_fight_vip: 2,
    q_break_fight_times: 0,
    q_report_max_cnt: 50,
    q_sglzone_limit_time: 90,
  },
]);

/** First and last rank, and by how much the reward is multiplied. */
const RANGES = [
  [1, 0, 10],
  [2, 0, 8],
  [3, 0, 7],
  [4, 10, 5],
  [11, 20, 4],
  [21, 50, 2],
  [51, 9999999, 1],
];
/**
 * Keeps the order of RANGES, because the rewards below find their factor by the same index. Ranges
 * must join without gaps: 4 to 10, then 11 to 20. The first three are single ranks and have 0 as
 * their end.
 */
const ranges = RANGES.map(([q_range_begin, q_range_end], i) => ({ q_id: i + 1, q_range_begin, q_range_end }));
/**
 * For first place the daily factor is 10: 200 diamonds, 1000 honour and 50000 gold. The season
 * gives five times the daily prize, so 1000, 5000 and 250000.
 */
const prize = (times: number) => `${DIAMONDS},${20 * times};${HONOUR},${100 * times};${GOLD},${5000 * times}`;

rows(
  q_arena_rank_day_award,
  ranges.map((range, i) => ({ ...range, q_rank_day_awards: prize(RANGES[i][2]) })),
);
rows(
  q_arena_rank_season_award,
  ranges.map((range, i) => ({ ...range, q_rank_season_awards: prize(5 * RANGES[i][2]) })),
);
rows(
  q_arena_season_box_award,
  [3, 7, 12, 20].map((q_activeValue, i) => ({ q_id: i + 1, q_activeValue })),
);

/**
 * Has to be more than 1, since the level formula divides by ROBOTS - 1.
 */
const ROBOTS = 60;
const FIRST_ROBOT = 7_100_001;
const LEVELS = { strongest: 120, weakest: 4 };

// The strongest first.
rows(
  q_arena_bot,
  Array.from({ length: ROBOTS }, (_, i) => {
    const { strongest, weakest } = LEVELS;
    // Squaring makes levels fall fast at the top and slowly at the bottom, so weak robots are
    // plentiful. For i = 30 the share is about 0.49, its square 0.24, and the level 32; a straight
    // line would give 61. The last robot gets exactly 4.
    const usual = Math.round(weakest + (strongest - weakest) * (1 - i / (ROBOTS - 1)) ** 2);
    // The first CHAMPIONS places ignore the curve and get one fixed level.
    const level = i < CHAMPIONS ? CHAMPION_LEVEL : usual;
    // Takes neighbours from the list of heroes and starts again at its end. The five of a robot
    // differ as long as there are at least five heroes; the step of 7 shifts the choice from robot
    // to robot.
    const hero = (place: number) => heroes[(i * 7 + place) % heroes.length].id;
    // Names count from 1 and repeat once they run out. The robot is shown as hero(1), the same
    // hero as the first of its troop.
    return {
      q_id: FIRST_ROBOT + i,
      q_name_id: 1 + (i % robotNames.length),
      q_botlv_att_id: level,
      q_botlv: level,
      q_god_fightpower: 60 * level,
      q_facade_id: hero(1),
      ...Object.fromEntries([1, 2, 3, 4, 5].map(place => [`q_god_bot_id${place}`, hero(place)])),
    };
  }),
);

items({
  1600010500: {
    name: say('Arena points', 'Очки арены'),
    icon: 'star',
    quality: 4,
    about: say('They decide your place in the arena.', 'От них зависит место на арене.'),
    use: say(
      'More points bring better rewards at the end of a season.',
      'Чем их больше, тем лучше награда в конце сезона.',
    ),
  },
});

rows(q_funcopen, [
  { q_id: 1551, q_title: say('Records', 'Записи'), q_needlv: 8, q_ui_type: -1 },
  { q_id: 122, q_title: say('Honour shop', 'Лавка арены'), q_needlv: 8, q_ui_type: -1 },
]);

// Values are text in this table, so the limit on purchases is converted from the exported constant
// and not written a second time.
rows(q_globalcfg, [
  { q_id: '1005010', q_val: '30' }, // the level from which fights may be skipped, here and between servers
  { q_id: '1005011', q_val: '40' },
  { q_id: '1001200', q_val: String(MOST_BOUGHT) },
]);

rows(q_prompt_def, [
  { q_id: 103200, q_text: say('New opponents in {0} s.', 'Новые соперники через {0} с.') },
  { q_id: arenaPrompts.noAttempts, q_text: say('No attempts are left.', 'Попытки закончились.') },
]);

// atkresult is read by place: counted from 0, even entries are attacks and odd ones defences, with
// the successes in the first two. In 106998 the Russian noun has three forms to suit the number.
texts({
  '3309': say('Skipping needs floor {0} or VIP {1}.', 'Для пропуска нужен этаж {0} или VIP {1}.'),
  '106992': say('Others', 'Другие'),
  '106998': say('It opens after {0} fights in a season.', 'Откроется после {0} {0/боя/боёв/боёв} за сезон.'),
  // With a countdown behind it, or alone when it has passed
  '107003': say('End of the season', 'До конца сезона'),
  '107006': say('This season', 'За сезон'),
  '107014': say(
    'Who has fought this season gets it by mail each day at [color=#00FF00]{0}[/color].',
    'Кто сражался в сезоне, получает её по почте каждый день в [color=#00FF00]{0}[/color].',
  ),
  '107015': say('The season ends in', 'До конца сезона'),
  '107017': say('Fights: {0}', 'Боёв: {0}'),
  '107019': say('Records', 'Записи'),
  '107020': say('Daily', 'За день'),
  '107021': say('Season', 'За сезон'),
  '107024': say('Your rank', 'Ваше место'),
  '107026': say('Rewards', 'Награды'),
  '107027': say('Your rank earns', 'Награда за место'),
  '107028': say('Points', 'Очки'),
  '107029': say('Points', 'Очки'),
  atktimes: say('Attempts: {0}', 'Попыток: {0}'),
  atkresult: [
    say('Attack won', 'Атака удалась'),
    say('Defence held', 'Оборона устояла'),
    say('Attack lost', 'Атака отбита'),
    say('Defence broken', 'Оборона пала'),
  ],
  deftroop: say('Defence', 'Оборона'),
});
