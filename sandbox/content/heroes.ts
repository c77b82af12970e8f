/*
 * Turns a list of heroes into rows of the tables for heroes, their levels, breakthroughs and
 * stars, as soon as the module is imported. A hero's role gives its factors and its brief text,
 * and its element gives its troop number and trial. The finished hero rows then serve a second
 * time, as the base of the monsters' rows. Levels, breakthroughs and stars are not listed by hand
 * but computed from the step's number, and they share the same limits, so that stars and
 * breakthroughs never allow a level without a row.
 */
import { q_godbrief_desc } from '../../src/data/config/gods/godGrowthTables';
import { q_god, q_god_break, q_god_lv, q_god_star } from '../../src/data/config/godTables';
import { rows, upTo } from './content';
import { trialOf } from './divineFire';
import { wayBackFrom } from './heroRecycling';
import { nextStarOf } from './heroStars';
import { BREAKTHROUGH_STONE, GOLD, HERO_EXPERIENCE } from './items';
import { monsterKinds } from './monsterKinds';
import { HIT_RATE, USUAL_HIT_RATE } from './properties';
import { say, sayLike } from './say';

/** Elements by their number. */
export const elements = { water: 1, fire: 2, wood: 3, shadow: 4, light: 5 };
/** What a hero is good at, as factors of attack, life and defence in per cent. */
const roles = {
  guardian: { job: 1, attack: 80, life: 140, defence: 130 },
  fighter: { job: 2, attack: 110, life: 105, defence: 100 },
  archer: { job: 3, attack: 130, life: 85, defence: 80 },
  mage: { job: 4, attack: 135, life: 80, defence: 75 },
  healer: { job: 5, attack: 90, life: 100, defence: 90 },
};

/** What is said of a hero who has just come. */
const briefs: Readonly<Record<keyof typeof roles, string>> = {
  guardian: say('Stands in front and takes the blows.', 'Стоит впереди и принимает удары.'),
  fighter: say('Strikes hard and can take a blow.', 'Бьёт крепко и умеет держать удар.'),
  archer: say('Strikes from afar, best behind a guardian.', 'Бьёт издалека, лучше всего из-за спины стража.'),
  mage: say('The strongest attack, and the thinnest skin.', 'Самая сильная атака и самая тонкая кожа.'),
  healer: say('Keeps the others on their feet.', 'Не даёт остальным упасть.'),
};

/**
 * Holds no fighting values: these come from the role, so two heroes of one role differ in element
 * and stars but not in their base numbers.
 */
interface Hero {
  /**
   * Must be unique, since the skill ids are made from it and a monster's `fightsAs` is matched
   * against it.
   */
  id: number;
  name: string;
  title: string;
  /**
   * A key of `elements`; the rows hold its number, so 'fire' becomes 2.
   */
  element: keyof typeof elements;
  role: keyof typeof roles;
  /**
   * Left out for men, which gives `q_sex` 1; with it the row has 2.
   */
  woman?: true;
  /**
   * Written both as the first star and as the first quality. From 5 on the hero also counts as
   * rare.
   */
  stars: number;
  /** The 3D model. */
  model: string;
  /** The portrait. */
  face: string;
  story: string;
}

/**
 * The order matters. A hero's index becomes its three sorting columns and picks its secret weapon,
 * 1 + index % 3: Ardan gets 1, Fenna 2, Borin 3 and Velia 1 again. A hero put in the middle would
 * shift all who follow, so add new ones at the end.
 */
export const heroes: readonly Hero[] = [
  {
    id: 1001,
    name: say('Ardan', 'Ардан'),
    title: say('The Boy with the Big Sword', 'Мальчик с большим мечом'),
    element: 'fire',
    role: 'fighter',
    stars: 3,
    model: 'M_knight_1',
    face: 'knight',
    story: say(
      'Found a sword in a pond and has been looking for its owner ever since. The sword is in no hurry.',
      'Нашёл в пруду меч и с тех пор ищет хозяина. Меч не торопится.',
    ),
  },
  {
    id: 1002,
    name: 'Fenna',
    title: say('Fox of the Green Wood', 'Лиса зелёного леса'),
    element: 'wood',
    role: 'archer',
    woman: true,
    stars: 3,
    model: 'M_archer_1',
    face: 'archer',
    story: say(
      'Hits an apple at two hundred steps, and eats it on the way home.',
      'Попадает в яблоко с двухсот шагов и съедает его по дороге домой.',
    ),
  },
  {
    id: 1003,
    name: say('Borin', 'Борин'),
    title: say('Keeper of the Last Keg', 'Хранитель последнего бочонка'),
    element: 'wood',
    role: 'guardian',
    stars: 3,
    model: 'M_dwarf_1',
    face: 'dwarf',
    story: say(
      'Nobody has ever moved him from a spot that he liked. He likes most spots.',
      'Никто ещё не сдвинул его с места, которое ему нравится. А нравятся ему почти все.',
    ),
  },
  {
    id: 1004,
    name: say('Velia', 'Велия'),
    title: say('Who Reads at Night', 'Та, что читает ночью'),
    element: 'water',
    role: 'mage',
    woman: true,
    stars: 4,
    model: 'M_mage_1',
    face: 'mage',
    story: say(
      'Has read every book of the tower but one. That one reads her.',
      'Прочла в башне все книги, кроме одной. Та читает её саму.',
    ),
  },
  {
    id: 1005,
    name: say('Kaito', 'Кайто'),
    title: say('Shadow with a Red Scarf', 'Тень с красным шарфом'),
    element: 'shadow',
    role: 'fighter',
    stars: 5,
    model: 'M_ninja_1',
    face: 'ninja',
    story: say(
      'Moves without a sound. The scarf was a present, and he would never hurt her feelings.',
      'Ходит бесшумно. Шарф подарила она, а её он ни за что не обидит.',
    ),
  },
  {
    id: 1006,
    name: say('Soluna', 'Солуна'),
    title: say('Small Sun in her Pocket', 'Маленькое солнце в кармане'),
    element: 'light',
    role: 'healer',
    woman: true,
    stars: 5,
    model: 'M_sunPriest_1',
    face: 'sunPriest',
    story: say(
      'The sun asked her to look after its youngest. It sleeps best in a warm hand.',
      'Солнце попросило её присмотреть за младшеньким. Лучше всего ему спится в тёплой ладони.',
    ),
  },
  {
    id: 1007,
    name: say('Master Bao', 'Мастер Бао'),
    title: say('Who Is Never Late for Lunch', 'Кто не опаздывает к обеду'),
    element: 'wood',
    role: 'guardian',
    stars: 5,
    model: 'M_panda_1',
    face: 'panda',
    story: say(
      'Teaches the art of the calm fist. The first lesson is a nap, and so is the second.',
      'Учит искусству спокойного кулака. На первом уроке спят. На втором тоже.',
    ),
  },
  {
    id: 1008,
    name: say('Rowan', 'Рован'),
    title: say('Captain of the Lost Patrol', 'Капитан пропавшего дозора'),
    element: 'light',
    role: 'guardian',
    stars: 3,
    model: 'M_rowan_1',
    face: 'rowan',
    story: say(
      'His patrol is not lost. It has simply not been found yet.',
      'Его дозор не пропал. Его просто ещё не нашли.',
    ),
  },
  {
    id: 1009,
    name: say('Mirabel', 'Мирабель'),
    title: say('Gardener of Clouds', 'Садовница облаков'),
    element: 'water',
    role: 'healer',
    woman: true,
    stars: 3,
    model: 'M_mirabel_1',
    face: 'mirabel',
    story: say(
      'Waters the clouds each morning, so that they can do the same for us.',
      'Каждое утро поливает облака, чтобы потом они полили нас.',
    ),
  },
  {
    id: 1010,
    name: say('Tamsin', 'Тамсин'),
    title: say('Arrow Without a Plan', 'Стрела без плана'),
    element: 'fire',
    role: 'archer',
    woman: true,
    stars: 4,
    model: 'M_tamsin_1',
    face: 'tamsin',
    story: say(
      'Shoots first and aims later. It works more often than it should.',
      'Сначала стреляет, потом целится. Выходит чаще, чем должно бы.',
    ),
  },
  {
    id: 1011,
    name: say('Old Grumm', 'Дед Грумм'),
    title: say('The Hill That Woke Up', 'Холм, который проснулся'),
    element: 'wood',
    role: 'guardian',
    stars: 5,
    model: 'X_golem_1',
    face: 'golem',
    story: say(
      'Slept for nine hundred years under a sheep meadow. He still misses the sheep.',
      'Девятьсот лет проспал под овечьим лугом. До сих пор скучает по овцам.',
    ),
  },
  {
    id: 1012,
    name: say('Ember', 'Искра'),
    title: say('Dragon of Modest Size', 'Дракон скромных размеров'),
    element: 'fire',
    role: 'mage',
    woman: true,
    stars: 5,
    model: 'L_ember_1',
    face: 'dragon',
    story: say(
      'Guards a treasure of three coins and a button. She is very proud of the button.',
      'Стережёт сокровище: три монеты и пуговицу. Пуговицей очень гордится.',
    ),
  },
];

/**
 * Both the limit written into the hero rows and the number of rows in the star table, so each star
 * a hero can reach has its row.
 */
const MAX_STARS = 15;
/** The action of heroes who are looked at. */
const SHOW_POSE = 999;
/**
 * Places of a hero's skills. Their count also decides how many breakthrough rows unlock a skill.
 */
const SKILLS = [1, 2, 3, 4];
/**
 * Hero 1004 has the skills 10041 to 10044. Heroes with different ids can't share a skill as long
 * as the places stay below 10.
 */
export const skillIdsOf = (heroId: number) => SKILLS.map(position => heroId * 10 + position);
/** Steps after which a hero must break through to grow on. */
const BREAKS = 12;
/**
 * The level limit of a hero who has not broken through yet.
 */
const FIRST_BREAK = 10;
/**
 * Times `BREAKS` it gives the highest level, 12 * 20 = 240.
 */
const LEVELS_BETWEEN = 20;

// Each step costs once more than the one before, and all that was paid comes back.
const levelPrice = (times: number) => `${GOLD},${100 * times};${HERO_EXPERIENCE},${20 * times}`;
/**
 * The third breakthrough costs 15000 gold and 30 stones. The price grows in proportion to `times`,
 * so passing a sum of steps gives the sum of their prices; the refunds rely on this.
 */
const breakPrice = (times: number) => `${GOLD},${5000 * times};${BREAKTHROUGH_STONE},${10 * times}`;
/**
 * Adds up 1 to n - 1: for 4 it is 1 + 2 + 3 = 6. For 1 it is 0, so the first refund names its
 * items with a count of 0.
 */
const sumBelow = (n: number) => (n * (n - 1)) / 2;

const LIFE = 2;
const ATTACK = 10;
const DEFENCE = 12;
/**
 * Takes life first, while `roles` lists attack first. All three are plain numbers, so the compiler
 * would not notice a swap. For 900, 90 and 30 it gives "2,900;10,90;12,30".
 */
const attributes = (life: number, attack: number, defence: number) =>
  `${LIFE},${life};${ATTACK},${attack};${DEFENCE},${defence}`;

/**
 * All heroes start from the same attributes, and the role shows in the factors alone. Per cent
 * times 100 makes 10000 stand for the plain value: a guardian has 14000 for life, 8000 for attack
 * and 13000 for defence.
 */
const gods = heroes.map(({ id, name, title, element, role, woman, stars, model, face }, i) => {
  const { job, life, attack, defence } = roles[role];
  return {
    q_id: id,
    q_name: name,
    q_title: title,
    q_icon: face,
    q_sex: woman ? 2 : 1,
    q_job: job,
    q_troopId: elements[element],
    q_initStar: stars,
    q_star_max: MAX_STARS,
    q_secret_weapon: 1 + (i % 3),
    q_initQuality: stars,
    q_rare: stars >= 5 ? 1 : 0,
    q_strategy_des: id,
    q_display: 1,
    q_isRdebris: 1,
    q_definition: title,
    q_is_godfire: 1,
    q_fire_fb: trialOf(elements[element]),
    q_skillId: skillIdsOf(id).join(';'),
    q_attrs: `${attributes(900, 90, 30)};${HIT_RATE},${USUAL_HIT_RATE}`,
    q_attr_factor: attributes(life * 100, attack * 100, defence * 100),
    q_startAnger: 0,
    q_maxAnger: 1000,
    q_angerSpeed: 100,
    q_attAnger: 110,
    q_hitAnger: 40,
    q_attAnger_target: 100,
    q_modelOut: model,
    q_showPose: SHOW_POSE,
    q_showEff: 'UIEffect_birth0',
    q_body_r: 1.3,
    q_t1: i,
    q_newOrder: i,
    q_tierOrder: i,
  };
});
rows(q_god, gods);
// A monster copies the row of the hero it fights as, with skills, attributes and factors, and then
// replaces what is seen of it. The copy has to come first, or it would overwrite the monster's own
// id and name. If no hero has the id in `fightsAs`, the spread adds nothing and the row has no
// fighting values.
rows(
  q_god,
  Object.entries(monsterKinds).map(([face, { god, name, model, fightsAs }]) => ({
    ...gods.find(({ q_id }) => q_id === fightsAs),
    q_id: god,
    q_name: name,
    q_title: '',
    q_definition: '',
    q_icon: face,
    q_modelOut: model,
    q_lock: 1,
    q_display: 0,
    q_isRdebris: 0,
  })),
);

// Heroes of one role share their text.
rows(
  q_godbrief_desc,
  heroes.map(({ id, role }) => ({ q_id: id, q_describe: briefs[role] })),
);

// One row for each of the 240 levels that breakthroughs can open.
rows(
  q_god_lv,
  Array.from({ length: BREAKS * LEVELS_BETWEEN }, (_, i) => {
    // The index starts at 0, levels at 1. A level 0 would cost nothing and give no attributes.
    const level = i + 1;
    // `q_cost` belongs to the step from this level to the next, and `q_refine` is what the rows
    // below have cost together. Level 4 costs 400 gold and refunds 600, which is 100 + 200 + 300.
    // Attributes are totals, not gains: level 10 has 1800 life. The reset price grows by 10 a
    // level and stays at 500 from level 50 on.
    return {
      q_id: level,
      q_attrs: attributes(180 * level, 14 * level, 5 * level),
      q_cost: levelPrice(level),
      q_refine: levelPrice(sumBelow(level)),
      q_reset_cost: `-2,${Math.min(10 * level, 500)}`,
      q_defend_param: `0,${500 + 60 * level}`,
    };
  }),
);

// Has 13 rows, as step 0 is the hero before any breakthrough. There 20 * 0 is 0, so `||` falls
// back to `FIRST_BREAK`; step 1 allows level 20 and step 12 level 240. The cost is that of the
// next step, the refund that of the steps done: at step 2 it is 5000 + 10000 gold. Steps 0 to 3
// unlock skills 1 to 4, later ones none.
rows(
  q_god_break,
  Array.from({ length: BREAKS + 1 }, (_, step) => ({
    q_id: step,
    q_attrs: attributes(1200 * step, 90 * step, 30 * step),
    q_maxLv: LEVELS_BETWEEN * step || FIRST_BREAK,
    q_cost: breakPrice(step + 1),
    q_refine: breakPrice(sumBelow(step + 1)),
    q_skillunlock: step < SKILLS.length ? String(step + 1) : '',
  })),
);

/** The quality that stars stand for, of heroes as of souls. In Russian it agrees with neither. */
const rarities = [
  say('Common', 'Обычное'),
  say('Good', 'Хорошее'),
  say('Rare', 'Редкое'),
  say('Epic', 'Эпическое'),
  say('Legendary', 'Легенда'),
  ...upTo(4).map(step => say(`Legendary +${step}`, `Легенда +${step}`)),
  say('Divine', 'Божество'),
];

rows(
  q_god_star,
  Array.from({ length: MAX_STARS }, (_, i) => {
    const star = i + 1;
    // Each star adds 15 per cent of the plain value, the same for life, attack and defence: star 1
    // has 10000, star 5 has 16000.
    const factor = 10000 + 1500 * i;
    // Level and breakthrough limits must move together: star 1 allows 3 breakthroughs and level 3
    // * 20 = 60, and both reach their ends, 12 and 240, at star 10. The spreads follow `q_refine`,
    // so a column of that name in them would win. Where the list of names ends, the name is made
    // from the star: 11 gives "Divine 1".
    return {
      q_id: star,
      q_maxLv: Math.min(60 + 20 * i, BREAKS * LEVELS_BETWEEN),
      q_breakcnt: Math.min(3 + i, BREAKS),
      q_attrs_factor: attributes(factor, factor, factor),
      q_refine: `${GOLD},${10000 * star}`,
      ...nextStarOf(star),
      ...wayBackFrom(star),
      q_quality_name: rarities[i] ?? `Divine ${star - 10}`,
    };
  }),
);

// Matches the names made above for stars 11 to 15. It takes a single digit, so star 20, "Divine
// 10", would need a wider pattern.
sayLike(/^Divine (\d)$/, 'Божество $1');
