/*
 * Builds the gem arms of heroes out of one list of kinds, armKinds. Each kind is multiplied by its
 * levels and, for special arms, by the grades of enchantment; the flat result feeds both the item
 * definitions and the q_godemblem table. armId numbers every combination, so the two agree and an
 * enchanted arm can name its plain one. The remaining tables hold the costs of enchanting and
 * baptism, the slots and the bonuses for total levels, and share the same constants.
 */
import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_godemblem } from '../../src/data/config/godLookTables';
import {
  q_godemblem_baptism,
  q_godemblem_enchant,
  q_godemblem_level,
  q_godemblem_open,
} from '../../src/data/config/gods/godArmProtoMgr';
import { q_emblem_enchant_desc } from '../../src/data/config/modeTextTables';
import { rows } from './content';
import { GOLD, items } from './items';
import { say } from './say';

// The arms of heroes: gems of three colours, and special ones that can be enchanted.

const ARM = 22;
export const SPECIAL = 4;
/**
 * Has to stay below 10, since armId leaves the level one decimal digit. Type 4, kind 2, level 3,
 * grade 5 gives 1500804235, but level 11 of kind 1 would get the id of level 1 of kind 2.
 */
export const ARM_LEVELS = 4;
/** Each type has two kinds, between which a baptism chooses. */
export const ARM_KINDS = 2;
export const GEM_DUST = 1500610011;
export const GLOW_WORM = 1500610012;
/**
 * The level from which enchanted variants are generated, and also the one written into the
 * enchanting table, so the two can't drift apart.
 */
const FIRST_ENCHANTED_LEVEL = 2;

/** Types and kinds count from 1; the grade is 0 without an enchantment. */
export const armId = (type: number, kind: number, level: number, grade = 0) =>
  1500800000 + type * 1000 + kind * 100 + level * 10 + grade;

items({
  [GEM_DUST]: {
    name: say('Gem dust', 'Самоцветная пыль'),
    icon: 'bag-pink',
    quality: 3,
    about: say('All that is left of an arm.', 'Всё, что осталось от оружия.'),
    ways: ['gemDungeon', 'armSummon'],
  },
  [GLOW_WORM]: {
    name: say('Glow-worm', 'Светлячок'),
    icon: 'star-green',
    quality: 5,
    about: say('It likes to live in gems.', 'Любит жить в самоцветах.'),
    ways: ['smithsBag'],
  },
});

/** Type, kind, name, picture, and the attributes of its first level. */
export const armKinds = [
  [
    1,
    1,
    say('Ruby of Might', 'Рубин мощи'),
    'gem-red',
    [
      [10, 40],
      [114, 40],
    ],
  ],
  [
    1,
    2,
    say('Ruby of Luck', 'Рубин удачи'),
    'crystal-red',
    [
      [10, 30],
      [122, 60],
    ],
  ],
  [
    2,
    1,
    say('Sapphire of Walls', 'Сапфир стен'),
    'gem-blue',
    [
      [12, 25],
      [123, 50],
    ],
  ],
  [
    2,
    2,
    say('Sapphire of Mist', 'Сапфир тумана'),
    'crystal-blue',
    [
      [12, 20],
      [120, 50],
    ],
  ],
  [
    3,
    1,
    say('Topaz of Life', 'Топаз жизни'),
    'gem-gold',
    [
      [2, 400],
      [127, 60],
    ],
  ],
  [
    3,
    2,
    say('Topaz of Care', 'Топаз заботы'),
    'crystal-gold',
    [
      [2, 300],
      [126, 60],
    ],
  ],
  [SPECIAL, 1, say('Rune of Anger', 'Руна гнева'), 'rune-violet', [[124, 200]]],
  [SPECIAL, 2, say('Rune of Calm', 'Руна покоя'), 'rune-teal', [[150, 200]]],
] as const;
/**
 * Looked up with kind - 1 for the special type, so the order has to follow its kinds in armKinds.
 */
const skills = [
  say('Critical hits hurt more.', 'Критические удары больнее.'),
  say('The hero is harder to stun.', 'Героя труднее оглушить.'),
];
/** Grade, text, picture, and what it adds for each level of the arm. */
const enchantments = [
  [4, say('It glimmers: a little more life.', 'Мерцает: чуть больше здоровья.'), 'heart', [2, 200]],
  [5, say('It shines: more attack.', 'Сияет: больше атаки.'), 'sword', [10, 60]],
  [6, say('It blazes: much more damage.', 'Пылает: намного больше урона.'), 'flame', [114, 200]],
] as const;

const levels = Array.from({ length: ARM_LEVELS }, (_, i) => i + 1);
/**
 * Six ordinary kinds give 24 arms. Each of the two special kinds gives one arm at level 1 and four
 * at each of levels 2 to 4, which makes 26 more and 50 in all.
 */
const all = armKinds.flatMap(([type, kind, name, icon, gains]) =>
  levels.flatMap(level => {
    const enchanted = type === SPECIAL && level >= FIRST_ENCHANTED_LEVEL ? enchantments : [];
    // Grade 0 is the plain arm. Its entry has no gain, so it keeps the attributes of its kind; a
    // grade adds one more pair to them.
    return [[0] as const, ...enchanted].map(([grade, , , gain]) => ({
      id: armId(type, kind, level, grade),
      type,
      kind,
      level,
      grade,
      name,
      icon,
      gains: gain ? [...gains, gain] : gains,
    }));
  }),
);

const about = say('Heroes wear it among their arms.', 'Герои носят это как оружие.');
// Quality runs from 3 to 6 with the level. Special arms of level 1 name the jewel box as their
// source, higher ones the forge.
items(
  Object.fromEntries(
    all.map(({ id, type, name, icon, level }) => [
      id,
      {
        name,
        icon,
        quality: 2 + level,
        about,
        type: ARM,
        ways: [type !== SPECIAL ? 'armSummon' : level === 1 ? 'jewelBox' : 'forge'],
      },
    ]),
  ),
);
// Attribute values grow in step with the level, score and dust with its square. A Rune of Anger of
// level 2 and grade 5 gets score 850, attributes 124,400;10,120 and 20 dust. It is not displayed,
// and its q_related_emblem is the same arm with grade 0.
rows(
  q_godemblem,
  all.map(({ id, type, kind, level, grade, gains }) => ({
    q_Id: id,
    q_type: type,
    q_level: level,
    q_levelDesc: `+${level}`,
    q_score: 200 * level ** 2 + 10 * grade,
    q_attrC: gains.map(([attribute, value]) => `${attribute},${value * level}`).join(';'),
    q_enchant_cost: String(10 * level),
    q_god_fire_lv: level === ARM_LEVELS ? 1 : 0,
    q_god_quality: level === ARM_LEVELS ? 10 : 0,
    q_dec: `${GEM_DUST},${5 * level ** 2}`,
    q_display: grade ? 0 : 1,
    ...(type === SPECIAL && { q_onlyskill: kind, q_skilldesc1: skills[kind - 1] }),
    ...(type === SPECIAL &&
      kind === 2 && {
        q_troopId: 1,
        q_skilldesc2: say('Twice as much for heroes of water.', 'Вдвое сильнее для героев воды.'),
      }),
    ...(grade > 0 && {
      q_related_emblem: armId(type, kind, level),
      q_enchant_lv: grade,
      q_skilldesc3: String(grade),
    }),
  })),
);
rows(
  q_emblem_enchant_desc,
  enchantments.map(([q_id, q_desc, icon]) => ({ q_id, q_desc, q_icon: `${icon}.png` })),
);
rows(q_godemblem_enchant, [{ q_Id: 1, q_emblem_lv: FIRST_ENCHANTED_LEVEL, q_cost: `${GLOW_WORM},1` }]);

/**
 * The position here becomes the slot's id, and the number of slots sets the size of the next table
 * but one. Each of the four types has two slots.
 */
const slots = [
  [1, 40],
  [2, 40],
  [3, 60],
  [1, 80],
  [2, 100],
  [3, 200],
  [SPECIAL, 60],
  [SPECIAL, 140],
];
rows(
  q_godemblem_open,
  slots.map(([q_type, q_openLevel], i) => ({ q_Id: i + 1, q_type, q_openLevel })),
);
// One row for each possible sum of levels, from 0 to 32 (eight slots at level 4). The extra row is
// for the sum 0, whose bonuses are all 0; the last gives 10,256;2,2560;12,128.
rows(
  q_godemblem_level,
  Array.from({ length: slots.length * ARM_LEVELS + 1 }, (_, total) => ({
    q_Id: total,
    q_attr: `10,${8 * total};2,${80 * total};12,${4 * total}`,
  })),
);
// The id joins type and level, so special arms of level 3 are row 43: refining costs 30 dust and
// 6000 gold, q_synth is 30000 gold, and q_needEmblemLevel is 12. At level 1 that requirement is 0.
rows(
  q_godemblem_baptism,
  [1, 2, 3, SPECIAL].flatMap(type =>
    levels.map(level => ({
      q_Id: type * 10 + level,
      q_type: type,
      q_level: level,
      q_refining: `${GEM_DUST},${10 * level};${GOLD},${2000 * level}`,
      q_synth: `${GOLD},${10000 * level}`,
      q_needEmblemLevel: 6 * (level - 1),
    })),
  ),
);

// Each attribute number in armKinds and in the enchantments is in one of the first two lists. A
// new attribute has to be added here too if the tab is to list it.
rows(q_globalcfg, [
  // the attributes that the arms tab lists: basic ones, and those for fights
  { q_id: '1040008', q_val: '10,2,12' },
  { q_id: '1040009', q_val: '114,120,122,123,124,126,127,150' },
  { q_id: '1040010', q_val: String(ARM_LEVELS) },
  // the level and the stars from which a hero wears arms
  { q_id: '1040011', q_val: '40' },
  { q_id: '1040014', q_val: '5' },
]);
