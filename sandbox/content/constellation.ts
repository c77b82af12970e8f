/*
 * Defines the three items that constellations consume and fills the tables by which they are lit,
 * levelled and broken through. Charts light a sign, dust raises its level, and shards open the
 * next stage, which allows five more levels. All signs share the same costs for levels and stages,
 * and differ in their attributes, skill and the charts they ask for. Signs are known by their
 * place from 1, which also names their columns in the tables, so the order of the list mustn't
 * change.
 */
import * as tables from '../../src/data/config/holyLand/constellationTables';
import { rows, upTo } from './content';
import { DIAMONDS, items } from './items';
import { say } from './say';
import { texts } from './texts';

export const STAR_CHART = 1500630041;
export const STARDUST = 1500630042;
export const COMET_SHARD = 1500630043;

/**
 * All three items are found in the same way, so each spreads this in.
 */
const found = { ways: ['campaign'] } as const;
items({
  [STAR_CHART]: {
    name: say('Star chart', 'Звёздная карта'),
    icon: 'map',
    quality: 5,
    about: say('Shows the way to a constellation.', 'Указывает путь к созвездию.'),
    ...found,
  },
  [STARDUST]: {
    name: say('Sky dust', 'Небесная пыль'),
    icon: 'star',
    quality: 3,
    about: say('Raises the level of a constellation.', 'Повышает уровень созвездия.'),
    ...found,
  },
  [COMET_SHARD]: {
    name: say('Comet shard', 'Осколок кометы'),
    icon: 'shard',
    quality: 4,
    about: say('Takes a constellation to its next stage.', 'Ведёт созвездие на новую ступень.'),
    ...found,
  },
});

texts({
  126001: say('Bound hero', 'Герой созвездия'),
  126002: say('Brighten', 'Разжечь'),
  126003: say('Break through', 'Прорваться'),
  126004: say('It must break through to grow further.', 'Для роста нужен прорыв.'),
  126005: say('What it gives', 'Что оно даёт'),
  126006: say('Its skill', 'Его навык'),
  126007: say('The skill comes with stage {0}.', 'Навык откроется на ступени {0}.'),
  126008: say('Light it', 'Зажечь'),
  126011: say('at stage {0}', 'на ступени {0}'),
  126012: say('The skill rises', 'Навык усилится'),
  126013: say('A skill opens', 'Откроется навык'),
  126014: say(
    'The hero who is bound to a constellation gains its attributes and its skill.',
    'Герой созвездия получает его свойства и навык.',
  ),
});

/** Each is drawn after a thing. */
const signs = [
  [say('The Sword', 'Меч'), 'sword'],
  [say('The Bow', 'Лук'), 'bow'],
  [say('The Shield', 'Щит'), 'shield'],
  [say('The Hammer', 'Молот'), 'hammer'],
  [say('The Feather', 'Перо'), 'feather'],
  [say('The Fish', 'Рыба'), 'fish'],
  [say('The Key', 'Ключ'), 'key'],
  [say('The Crown', 'Корона'), 'crown'],
  [say('The Bell', 'Колокол'), 'bell'],
  [say('The Paw', 'Лапа'), 'paw'],
  [say('The Cup', 'Чаша'), 'cup'],
  [say('The Flame', 'Пламя'), 'flame'],
  [say('The Horn', 'Рог'), 'horn'],
  [say('The Heart', 'Сердце'), 'heart'],
  [say('The Hourglass', 'Часы'), 'hourglass'],
];
/** The last number is the attribute that the skill raises. */
const skills = [
  [say('Rising Star', 'Восходящая звезда'), say('Attack rises by {0}.', 'Атака растёт на {0}.'), 110],
  [say('Fixed Star', 'Неподвижная звезда'), say('Defence rises by {0}.', 'Защита растёт на {0}.'), 112],
  [say('Lucky Star', 'Счастливая звезда'), say('Life rises by {0}.', 'Здоровье растёт на {0}.'), 102],
] as const;
/** What the skill of a sign raises. */
export const skillAttribute = (sign: number) => skills[(sign - 1) % skills.length][2];

/**
 * A stage is the number of breakthroughs made, so a sign starts at 0. The length of the list also
 * sets the number of levels: 4 × 5 = 20.
 */
const STAGES = [0, 1, 2, 3];
const LEVELS_A_STAGE = 5;
/**
 * Multiplied by the level: leaving level 1 takes 4 dust, level 2 takes 8.
 */
const DUST_A_LEVEL = 4;

/**
 * The tables have a column for every sign instead of a row. This makes them all, from q_attrs1 to
 * q_attrs15, with the cell worked out from the sign's number. A sixteenth sign needs new columns
 * in both tables that use it.
 */
const forEachSign = (column: string, cell: (id: number) => string) =>
  Object.fromEntries(upTo(signs.length).map(id => [column + id, cell(id)]));

// The 1 agrees with q_sign_break below, where stage 1 is the first with a value for the skill.
rows(tables.q_sign_main, [{ q_id: 1, q_openskill: 1 }]);
// Lighting takes 1, 2 or 3 charts in turn: the Sword 1, the Bow 2, the Shield 3, the Hammer 1
// again. Skills go round in threes as well, by the same count as in skillAttribute, so the text
// and the attribute belong together.
rows(
  tables.q_sign_type,
  signs.map(([q_name, thing], i) => ({
    q_id: i + 1,
    q_name,
    q_sign_icon: `sign_${thing}`,
    q_unlock: `${STAR_CHART},${1 + (i % 3)}`,
    q_item_id: STARDUST,
    q_skill_name: skills[i % skills.length][0],
    q_skill_icon: thing,
    q_skill_desc: skills[i % skills.length][1],
  })),
);
// q_reset is the dust spent on the way to a level. At level 5 it is 4 × 5 × 4 / 2 = 40, which is 4
// + 8 + 12 + 16, and at level 1 it is 0. If the cost of a level changes its shape, this sum must
// change too. Odd signs raise attribute 10 and even ones 12: at level 5 the first sign has 10,105
// and the second 12,110.
rows(
  tables.q_sign_lv,
  upTo(LEVELS_A_STAGE * STAGES.length).map(level => ({
    q_id: level,
    q_upgrade: DUST_A_LEVEL * level,
    q_reset: (DUST_A_LEVEL * level * (level - 1)) / 2,
    ...forEachSign(
      'q_attrs',
      id => `${id % 2 ? 10 : 12},${(20 + id) * level};2,${300 * level};122,${25 * level}`,
    ),
  })),
);
// Stages end at levels 5, 10, 15 and 20. Breaking through costs 2, 4 and 6 shards, and the last
// stage has no price, for nothing follows it. q_reset is again the sum spent so far: 2, then 6,
// then 12. Stage 0 leaves the reset cells and the skill empty, since nothing has been paid and no
// skill is open. The skill's value, 250 a stage, is the same for every sign.
rows(
  tables.q_sign_break,
  STAGES.map(stage => ({
    q_id: stage,
    q_maxLv: LEVELS_A_STAGE * (stage + 1),
    q_costcnt: stage < STAGES.length - 1 ? `${COMET_SHARD},${2 * (stage + 1)}` : '',
    q_reset: stage ? `${COMET_SHARD},${stage * (stage + 1)}` : '',
    q_reset_consume: stage ? `${DIAMONDS},${20 * stage}` : '',
    ...forEachSign('q_skill_attr', () => (stage ? String(250 * stage) : '')),
  })),
);
