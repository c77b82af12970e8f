/*
 * Sets out how gear grows beyond its make: the materials, the levels of strengthening, the
 * artifacts, and the magic and secret weapons. Each kind has a table with one row per level,
 * computed from the level or position, in which prices are written as "item,count" and gains as
 * "attribute,value", joined by semicolons. Reset columns add up what earlier levels cost, so
 * prices and refunds have to be changed together. Numbers of gear and the gains of the first four
 * parts come from gear.ts.
 */
import { q_globalcfg } from '../../src/data/config/globalProto';
import {
  q_magic_weapon,
  q_secret_weapon_lv,
  q_secret_weapon_skill,
} from '../../src/data/config/godLookTables';
import {
  q_affix,
  q_equip_streng,
  q_godartifact,
  q_godartifact_desc,
  q_secret_weapon_cfg,
  q_streng_resonate,
} from '../../src/data/config/gods/godEquipTables';
import { q_getways } from '../../src/data/config/itemGetWayProtoManager';
import { q_secret_weapon_desc } from '../../src/data/config/modeTextTables';
import { rows, upTo } from './content';
import { passiveSkill } from './fight/outcomeRows';
import { AMULET, GEAR, gearId, partGains } from './gear';
import { USE_BUTTON } from './itemKinds';
import { DIAMONDS, GOLD, items } from './items';
import { say } from './say';
import { ways } from './ways';

// How gear grows: strengthening, artifacts, and the magic and secret weapons of heroes.

export const WHETSTONE = 1500610001;
export const MAGIC_DUST = 1500610002;
export const SEALING_WAX = 1500610003;
export const SECRET_SCROLL = 1500610004;

/**
 * Shared defaults. They are spread first in each item, so that what follows can replace them, as
 * the whetstone does with its quality and ways.
 */
const found = { quality: 4, ways: ['smithsBag'] } as const;
items({
  [WHETSTONE]: {
    ...found,
    quality: 2,
    ways: ['gearDungeon', 'smithsBag'],
    name: say('Whetstone', 'Точило'),
    icon: 'whetstone',
    about: say('Good even for boots.', 'Годится даже для сапог.'),
    columns: { q_useButton: USE_BUTTON, q_useways: 'godequip' },
  },
  [MAGIC_DUST]: {
    ...found,
    name: say('Magic dust', 'Волшебная пыль'),
    icon: 'bag-violet',
    about: say('Do not sneeze.', 'Не чихать.'),
  },
  [SEALING_WAX]: {
    ...found,
    name: say('Sealing wax', 'Сургуч'),
    icon: 'drop-red',
    about: say('What it seals stays as it is.', 'Что запечатано, то не изменится.'),
  },
  [SECRET_SCROLL]: {
    ...found,
    name: say('Secret scroll', 'Тайный свиток'),
    icon: 'scroll-teal',
    about: say('Nobody may know what it says.', 'Никто не должен знать, что в нём.'),
  },
});

/** 1 + 2 + ... + n */
const sumTo = (n: number) => (n * (n + 1)) / 2;

rows(q_globalcfg, [
  { q_id: '1310001', q_val: `${DIAMONDS},50` }, // takes the strengthening back
  { q_id: '1022004', q_val: '3600' }, // seconds between two resets of magic weapons
]);

// strengthening

rows(
  q_equip_streng,
  upTo(30).map(level => ({
    q_id: level,
    q_cost: `${WHETSTONE},${2 * level};${GOLD},${500 * level}`,
    q_god_star: level > 20 ? 10 : level > 10 ? 6 : 0,
    q_godfire_lv: level > 25 ? 1 : 0,
    q_reset_material: `${WHETSTONE},${2 * sumTo(level)};${GOLD},${500 * sumTo(level)}`,
    ...Object.fromEntries(
      partGains.map(([attribute, value], i) => [
        `q_attr${i + 1}`,
        `${attribute},${value * level};121,${10 * level}`,
      ]),
    ),
  })),
);
// The sixth step asks for 30, the highest level of strengthening above. If that limit falls, the
// last steps are out of reach.
rows(
  q_streng_resonate,
  upTo(6).map(level => ({
    q_id: level,
    q_lv1: 5 * level,
    q_attr: `10,${60 * level};2,${600 * level};114,${50 * level}`,
  })),
);

// artifacts

/** An artifact of three levels that serves heroes of water best. */
export const lanternId = (level: number) => gearId(AMULET, 20 + level);
const aboutLantern = say('It shines best under water.', 'Лучше всего светит под водой.');
// Lanterns take the numbers 1500600521 to 1500600523, clear of the five plain amulets, which end
// in 501 to 505.
items(
  Object.fromEntries(
    upTo(3).map(level => [
      lanternId(level),
      {
        name: say('Tide Lantern', 'Фонарь прилива'),
        icon: 'lantern-blue',
        quality: 3 + level,
        stars: level,
        about: aboutLantern,
        type: GEAR,
        part: AMULET,
      },
    ]),
  ),
);
// The first five rows belong to the amulets that gear.ts makes, so their count has to follow its
// makes. Both experience columns triple with each level: 20, 60, 180, 540, 1620 for q_upExp, and
// half of that for q_toExp. The last level of each chain has 0 as its next.
rows(q_godartifact, [
  ...upTo(5).map(level => ({
    q_Id: gearId(AMULET, level),
    q_nextId: level < 5 ? gearId(AMULET, level + 1) : 0,
    q_upExp: 20 * 3 ** (level - 1),
    q_toExp: 10 * 3 ** (level - 1),
    q_count: 1,
    q_attr: `10,${15 * level ** 2};2,${120 * level ** 2}`,
    q_describe: 1,
  })),
  ...upTo(3).map(level => ({
    q_Id: lanternId(level),
    q_nextId: level < 3 ? lanternId(level + 1) : 0,
    q_upExp: 300 * level,
    q_toExp: 200 * level,
    q_count: 2,
    q_attr: `10,${200 * level};114,${100 * level}`,
    q_troopAttr: `1|124,${300 * level}`,
    q_describe: 2,
    q_godfire_lv: level === 3 ? 1 : 0,
  })),
]);
rows(q_godartifact_desc, [
  { q_id: 1, q_describe: say('It grows by eating its like.', 'Растёт, поедая себе подобных.') },
  { q_id: 2, q_describe: aboutLantern },
]);

// An empty place for an artifact points to this way, and to the smith's bag.
rows(q_getways, [{ q_id: 1202, q_typeId: '110', q_descid: ways.campaign, q_Icon: 'zjm_icon_guajidw' }]);

// the magic weapon

const weaponNames = [
  say('Pebble Wand', 'Галечный жезл'),
  say('Amber Wand', 'Янтарный жезл'),
  say('Comet Wand', 'Кометный жезл'),
  say('Wand of the Dawn', 'Жезл зари'),
];
export const FIRST_MAGIC_WEAPON = 6001;
/** The kinds of affixes, by what they give on the first level. The last is prized. */
const affixKinds = [
  [
    [10, 80],
    [2, 600],
  ],
  [
    [12, 50],
    [120, 100],
  ],
  [
    [10, 60],
    [122, 120],
    [124, 200],
  ],
  [
    [10, 90],
    [2, 700],
    [114, 150],
    [122, 150],
  ],
] as const;
/**
 * Counted from the list, so that the last kind stays the prized one when kinds are added. affixOf
 * leaves room for ten: kind 10 of weapon 6001 would get 60020, which is kind 0 of weapon 6002.
 */
export const AFFIX_KINDS = affixKinds.length;
/** Kinds count from 0. */
export const affixOf = (weapon: number, kind: number) => weapon * 10 + kind;

// The reset gives back the dust of all upgrades so far, but no gold. The third wand, 6003, has
// cost 20 + 40 dust, and 20 * sumTo(2) is 60. The first has cost nothing yet, hence the empty
// string.
rows(
  q_magic_weapon,
  weaponNames.map((q_name, i) => ({
    q_id: FIRST_MAGIC_WEAPON + i,
    q_nextId: i + 1 < weaponNames.length ? FIRST_MAGIC_WEAPON + i + 1 : 0,
    q_name,
    q_quality: 4 + i,
    q_star: i + 1,
    q_godfire_lv: i + 1 === weaponNames.length ? 1 : 0,
    q_change_cost: `${MAGIC_DUST},5;${GOLD},10000`,
    q_upgrade_cost: `${MAGIC_DUST},${20 * (i + 1)};${GOLD},${50000 * (i + 1)}`,
    q_lock_cost: `${SEALING_WAX},${i + 1}`,
    q_reset_cost: `${DIAMONDS},100`,
    q_reset_material: i ? `${MAGIC_DUST},${20 * sumTo(i)}` : '',
  })),
);
// A pair inside gains turns into "10,80" by itself when the outer list is joined, which gives
// "10,80;2,600". The range multiplies each value by the place of the weapon: for the third,
// "10,240;2,1800". An affix leads to the same kind on the next weapon.
rows(
  q_affix,
  weaponNames.flatMap((_, i) =>
    affixKinds.map((gains, kind) => ({
      q_id: affixOf(FIRST_MAGIC_WEAPON + i, kind),
      q_nextId: i + 1 < weaponNames.length ? affixOf(FIRST_MAGIC_WEAPON + i + 1, kind) : 0,
      q_random_attr: 1,
      q_levelUp_affix: gains.join(';'),
      q_affix_range: gains.map(([type, value]) => `${type},${value * (i + 1)}`).join(';'),
      q_is_confirm: kind === AFFIX_KINDS - 1 ? 1 : 0,
    })),
  ),
);

// the secret weapon

const secrets = [
  [say('Hidden Horn', 'Скрытый рог'), 'horn-gold'],
  [say('Silent Bell', 'Немой колокол'), 'bell-teal'],
  [say('Last Key', 'Последний ключ'), 'key-violet'],
] as const;
/**
 * Numbers of the statuses that the skill steps below put on the hero. The third step uses two of
 * them at once.
 */
const STATUS = { moreDamage: 312, throughArmour: 327, skillsThroughArmour: 331 };
/** What its skill does in fights: each step adds its own. */
export const secretSteps = [
  [passiveSkill({ status: [STATUS.moreDamage, 500] })],
  [passiveSkill({ status: [STATUS.moreDamage, 1000] })],
  [STATUS.throughArmour, STATUS.skillsThroughArmour].map(id => passiveSkill({ status: [id, 5000] })),
];
// Three pairs in q_skill_steps, one for each entry of secretSteps; their second numbers, 1, 3 and
// 6, lie within the six levels below.
rows(q_secret_weapon_cfg, [{ q_id: 1, q_godfire_lv: 1, q_god_star: 10, q_skill_steps: '1,1;2,3;3,6' }]);
// The price in a row is for leaving that level, so the refund stops one level earlier: level 3
// returns 1 + 2 = 3 scrolls. Strengthening differs, as its refund includes the row's own price.
// Quality rises at every even level: 4, 5, 5, 6, 6, 7.
rows(
  q_secret_weapon_lv,
  upTo(6).map(level => ({
    q_id: level,
    q_quality: 4 + Math.floor(level / 2),
    q_affix: `10,${100 * level};2,${900 * level};114,${50 * level}`,
    q_upgrade_cost: `${SECRET_SCROLL},${level};${GOLD},${20000 * level}`,
    q_reset_cost: `${DIAMONDS},80`,
    q_reset_material: level > 1 ? `${SECRET_SCROLL},${sumTo(level - 1)}` : '',
  })),
);
// Names and descriptions are numbers here. They point to the rows of q_secret_weapon_desc, which
// count the same list from 1.
rows(
  q_secret_weapon_skill,
  secrets.map(([, q_icon], i) => ({
    q_id: i + 1,
    q_name: i + 1,
    q_desc: i + 1,
    q_icon,
    q_skill_desc1: i + 1,
    q_skill_desc2: i + 1,
    q_skill_desc3: i + 1,
  })),
);
// The three skill texts follow the order of secretSteps and are the same for every secret weapon.
// Each begins with a space, so that it can be set behind other text.
rows(
  q_secret_weapon_desc,
  secrets.map(([q_name], i) => ({
    q_id: i + 1,
    q_name,
    q_desc: say('Its owner has never shown it to anybody.', 'Хозяин никому его не показывал.'),
    q_skill_desc1: say(' The hero deals more damage.', ' Герой наносит больше урона.'),
    q_skill_desc2: say(' The hero deals much more damage.', ' Герой наносит намного больше урона.'),
    q_skill_desc3: say(' No armour is a match for the hero.', ' Перед героем не устоит ни один доспех.'),
  })),
);
