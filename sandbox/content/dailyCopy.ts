/*
 * Builds five daily copies from one list and one scale of difficulties. For each copy the loop
 * fills its stages, the drops these point to, its description and the entry that opens it at a
 * given level. Numbers that have to agree between tables come from `dropOf` and `group`, computed
 * once for each copy. Because groups and drops follow a copy's place in the list, a new copy
 * belongs at the end.
 */
import { q_sgl_zone_drop } from '../../src/data/config/copies/dropOutManager';
import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_cfgzone_desc } from '../../src/data/config/modeTextTables';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import {
  q_arm_sglzone,
  q_evolution_sglzone,
  q_exp_sglzone,
  q_gold_sglzone,
  q_wing_sglzone,
} from '../../src/data/config/zoneTables';
import { PageUIType } from '../../src/framework/pageUIType';
import { GEM_DUST } from './arms';
import { rows } from './content';
import { WHETSTONE } from './gearGrowth';
import { BREAKTHROUGH_STONE, GOLD, HERO_EXPERIENCE } from './items';
import { STORY_POINT } from './road';
import { say } from './say';
import { texts } from './texts';
import { descriptionOf, zoneId } from './zones';

/** Each copy: its table, its function, the level that opens it, what it pays for each step of difficulty, and a word. */
const copies = [
  ['copyGold', q_gold_sglzone, 152, 6, [GOLD, 20_000], say('Gold by the cartload', 'Золото возами')],
  [
    'copyEXP',
    q_exp_sglzone,
    165,
    8,
    [HERO_EXPERIENCE, 8000],
    say('Experience for heroes', 'Опыт для героев'),
  ],
  [
    'copyWing',
    q_wing_sglzone,
    154,
    7,
    [BREAKTHROUGH_STONE, 20],
    say('Stones to break through', 'Камни для прорыва'),
  ],
  ['copyGem', q_evolution_sglzone, 150, 16, [GEM_DUST, 30], say('Dust of gems', 'Самоцветная пыль')],
  ['copyArm', q_arm_sglzone, 172, 22, [WHETSTONE, 15], say('Whetstones for gear', 'Точила для снаряжения')],
] as const;

/** The power that each difficulty asks for, and its monsters' level. */
const difficulties = [
  [500, 4],
  [5000, 12],
  [15_000, 25],
  [30_000, 40],
  [60_000, 60],
  [3_000_000, 200],
] as const;
/** The gold mine ends earlier, so that the veteran has passed one copy to its end. */
export const GOLD_DIFFICULTIES = 4;
const BOSS_GROUPS = 100;

for (const [index, [zone, table, q_id, q_needlv, [item, count], about]] of copies.entries()) {
  // An undefined end makes `slice` keep the whole list, so the gold copy has four steps and the
  // others six.
  const steps = difficulties.slice(0, zone === 'copyGold' ? GOLD_DIFFICULTIES : undefined);
  // The third copy's fourth step has drop 710203. Each copy has room for a hundred steps before it
  // would run into the next one's numbers.
  const dropOf = (step: number) => 710_000 + 100 * index + step;
  const group = index + 1;
  // Ids count steps from 0, difficulties from 1. The two parts of q_mon_info fit the two waves:
  // the third copy's second step has `3,12,1;103,12,1`, a group and its boss at the same level.
  rows(
    table,
    steps.map(([q_limit_power, level], step) => ({
      q_id: 100 * zoneId(zone) + step,
      q_difficulty: step + 1,
      q_limit_power,
      q_des: about,
      q_win_id: dropOf(step),
      q_mon_info: `${group},${level},1;${BOSS_GROUPS + group},${level},1`,
      q_mon_pos: STORY_POINT,
      q_limit_time: 60,
      q_max_wave: 2,
    })),
  );
  // Walks the same `steps`, so every q_win_id above finds its row. Rewards grow evenly: the gold
  // copy shows 20000, 40000, 60000 and 80000.
  rows(
    q_sgl_zone_drop,
    steps.map((_, step) => ({ q_id: dropOf(step), q_show: `${item},${count * (step + 1)}` })),
  );
  rows(q_cfgzone_desc, [{ q_id: descriptionOf(zone), q_desc: about }]);
  // q_id and q_needlv come straight from the tuple, whose parts are named after these columns in
  // the loop's head.
  rows(q_funcopen, [{ q_id, q_title: about, q_needlv, q_ui_type: PageUIType.dailyCopy }]);
}

// Everybody may sweep from this level on.
rows(q_globalcfg, [{ q_id: '1005009', q_val: '20' }]);

/**
 * Gives both languages the same look, as in "Easy_1_9be58a". Underscores part the fields, so the
 * words themselves must not contain one.
 */
const difficulty = (english: string, russian: string, look: string) =>
  say(`${english}_${look}`, `${russian}_${look}`);

// The "_" that opens 106009 takes index 0, so each name stands at its q_difficulty: Easy at 1,
// Doom at 6. A seventh difficulty needs a name here too.
texts({
  106002: say('Entries:', 'Попытки:'),
  106009: [
    '_',
    difficulty('Easy', 'Лёгкий', '1_9be58a'),
    difficulty('Normal', 'Обычный', '2_8ad0ff'),
    difficulty('Hard', 'Трудный', '3_d9b3ff'),
    difficulty('Nightmare', 'Кошмар', '4_ffd76a'),
    difficulty('Hell', 'Ад', '5_ffab7a'),
    difficulty('Doom', 'Погибель', '6_ff8a8a'),
  ],
  106010: say('Recommended', 'Рекомендуем'),
  106014: say('This takes a power of {0}.', 'Нужна мощь {0}.'),
  106051: say('Pass the difficulty before it first.', 'Сначала пройдите предыдущую сложность.'),
  106052: say('My power', 'Ваша мощь'),
  106053: say('Sweep all', 'Зачистить всё'),
  106054: say(
    'Use your free entries ({0}), and buy and use {1} more for {2} diamonds?',
    'Потратить бесплатные попытки ({0}) и купить ещё {1} за {2} {2/алмаз/алмаза/алмазов}?',
  ),
  102221: say(
    'No entries are left. A higher VIP level buys more.',
    'Попыток не осталось. С новым уровнем VIP можно купить ещё.',
  ),
  100105: say('Your best place:', 'Ваше лучшее место:'),
  funcopen_2: say('Locked', 'Закрыто'),
});
