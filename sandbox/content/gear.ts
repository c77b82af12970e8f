/*
 * Builds the gear of heroes and the pieces from which heroes are made, as items and as rows of the
 * gear tables. Parts and makes are crossed to give 25 plain items, whose numbers come from gearId;
 * rows, suits and links between makes are all computed from the same two positions. Two swords for
 * one job are written by hand beside them. Names put together from English words get their Russian
 * at the end, by exact match.
 */
import { q_god_debris } from '../../src/data/config/godLookTables';
import {
  q_godequip,
  q_godequip_desc,
  q_godequip_part,
  q_godequip_suit,
} from '../../src/data/config/gods/godEquipTables';
import { rows } from './content';
import { elements, heroes } from './heroes';
import { items } from './items';
import { say, sayAll } from './say';

// What heroes wear, and the pieces from which they are made whole.

export const GEAR = 17;
/** The part in which artifacts are worn. */
export const AMULET = 5;
const HERO_PIECES = 15;

/** The five parts of gear: what each is called, and what it looks like. */
const parts = [
  ['Sword', 'sword'],
  ['Helmet', 'helmet'],
  ['Armour', 'armor'],
  ['Boots', 'boots'],
  ['Amulet', 'amulet'],
] as const;
/**
 * The position is the make: it goes into the item number, the quality and the description number,
 * so reordering this list changes what existing numbers mean.
 */
const makes = [
  ['Tin', 'silver', say('It keeps the rain off.', 'Защищает от дождя.')],
  ['Forest', 'green', say('It smells of pine needles.', 'Пахнет хвоей.')],
  ['River', 'blue', say('It is never quite dry.', 'Никогда не просыхает до конца.')],
  ['Thunder', 'violet', say('It crackles when somebody lies.', 'Потрескивает, когда кто-то врёт.')],
  ['Sunrise', 'gold', say('It wakes before you do.', 'Просыпается раньше вас.')],
] as const;

/** Gear by its part, from 1 to 5, and its make, from 1 to 5. */
export const gearId = (part: number, make: number) => 1500600000 + part * 100 + make;
/**
 * Both indexes count from 0 and the numbers from 1, hence the + 1. Armour of the second make
 * becomes 1500600302, "Forest Armour", with the icon armor-green. Only amulets get stars.
 */
const allGear = parts.flatMap(([name, icon], part) =>
  makes.map(([make, color, about], i) => ({
    id: gearId(part + 1, i + 1),
    make: i + 1,
    item: {
      name: `${make} ${name}`,
      icon: `${icon}-${color}`,
      quality: i + 1,
      about,
      type: GEAR,
      part: part + 1,
      stars: part + 1 === AMULET ? i + 1 : 0,
      ways: ['campaign'] as const,
    },
  })),
);
items(Object.fromEntries(allGear.map(({ id, item }) => [id, item])));

/** What each of the first four parts gives, for the poorest make: attribute and value. */
export const partGains = [
  [10, 20],
  [2, 150],
  [12, 10],
  [2, 100],
] as const;
const CRITICAL_HITS = 122;
/** From this make on, pieces belong to a suit. */
const FIRST_SUIT = 3;

// Amulets are left out because partGains has four entries, and taking a fifth apart would throw.
// Their growth is in q_godartifact, filled by gearGrowth.ts.
rows(
  q_godequip,
  allGear
    .filter(({ item }) => item.part !== AMULET)
    .map(({ id, make, item }) => {
      const [attribute, value] = partGains[item.part - 1];
      // Main values grow with the square of the make, critical hits evenly. The River Sword, make
      // 3, gets grade 900, '10,180;122,75', suit 3 and a price of 9000 gold. A 0 in q_previous or
      // q_nextId ends the chain.
      return {
        q_Id: id,
        q_previous: make > 1 ? id - 1 : 0,
        q_nextId: make < makes.length ? id + 1 : 0,
        q_quality: make,
        q_grade: 100 * make ** 2,
        q_attr: `${attribute},${value * make ** 2};${CRITICAL_HITS},${25 * make}`,
        q_suitId: make >= FIRST_SUIT ? make : 0,
        q_desc_id: make,
        q_alloy_costSelf: 3,
        q_alloy_costGold: 1000 * make ** 2,
      };
    }),
);
rows(
  q_godequip_desc,
  makes.map(([, , q_describe], i) => ({ q_id: i + 1, q_describe })),
);
/**
 * In the order of the makes from FIRST_SUIT on: 3, 4 and 5. A new make at the end needs a name
 * here, or its pieces point to a suit without a row.
 */
const suitNames = [
  say('River suit', 'Речной комплект'),
  say('Thunder suit', 'Громовой комплект'),
  say('Sunrise suit', 'Рассветный комплект'),
];
rows(
  q_godequip_suit,
  suitNames.map((q_suitName, i) => ({
    q_suitId: FIRST_SUIT + i,
    q_suitName,
    q_suitAttr2: `2,${800 * (i + 1)}`,
    q_suitAttr3: `10,${120 * (i + 1)}`,
    q_suitAttr4: `114,${250 * (i + 1)}`,
  })),
);

/** A sword for one job, which takes divine fire. */
export const JOB_SWORD = gearId(1, 11);
const GREAT_JOB_SWORD = gearId(1, 12);
const aboutJobSword = say('It salutes by itself.', 'Сам отдаёт честь.');
items({
  [GREAT_JOB_SWORD]: {
    name: say("Major's Blade", 'Клинок майора'),
    icon: 'sword-pink',
    quality: 7,
    about: aboutJobSword,
    type: GEAR,
    part: 1,
  },
  [JOB_SWORD]: {
    name: say("Captain's Blade", 'Клинок капитана'),
    icon: 'sword-red',
    quality: 6,
    about: aboutJobSword,
    type: GEAR,
    part: 1,
  },
});
// The numbers continue the formulas for plain gear by hand: makes 6 and 7 give grades 3600 and
// 4900, main values 20 * 36 = 720 and 20 * 49 = 980, and 150 and 175 critical hits. Change them
// together with those formulas.
rows(q_godequip, [
  {
    q_Id: JOB_SWORD,
    q_previous: gearId(1, makes.length),
    q_nextId: GREAT_JOB_SWORD,
    q_alloy_rate: 6000,
    q_alloy_costSelf: 2,
    q_alloy_costGold: 50_000,
    q_quality: 6,
    q_grade: 3600,
    q_attr: '10,720;122,150',
    q_jobAttr: '1|110,300;114,150;2,900',
    q_desc_id: 11,
    q_godfire_lv: 1,
  },
  {
    q_Id: GREAT_JOB_SWORD,
    q_previous: JOB_SWORD,
    q_alloy_rate: 4000,
    q_quality: 7,
    q_grade: 4900,
    q_attr: '10,980;122,175',
    q_jobAttr: '1|110,400;114,200;2,1200',
    q_desc_id: 11,
    q_godfire_lv: 1,
  },
]);
rows(q_godequip_desc, [{ q_id: 11, q_describe: aboutJobSword }]);

// The first five follow the order of parts; the last two are places beyond them.
rows(
  q_godequip_part,
  [
    say('Sword', 'Меч'),
    say('Helmet', 'Шлем'),
    say('Armour', 'Доспех'),
    say('Boots', 'Сапоги'),
    say('Artifact', 'Артефакт'),
    say('Magic weapon', 'Чудо-оружие'),
    say('Secret weapon', 'Тайное оружие'),
  ].map((q_name, i) => ({ q_id: i + 1, q_name })),
);

/** So many pieces make a hero. */
const PIECES = 30;

/** The pieces of a hero. */
export const piecesOf = (hero: number) => 1500700000 + hero;
items(
  Object.fromEntries(
    heroes.map(({ id, name, face, stars, story }) => [
      piecesOf(id),
      {
        name: `Pieces of ${name}`,
        icon: face,
        quality: stars,
        about: story,
        type: HERO_PIECES,
      },
    ]),
  ),
);
// Every hero takes the same 30 pieces, whatever the stars.
rows(
  q_god_debris,
  heroes.map(({ id, element, stars }) => ({
    q_id: piecesOf(id),
    q_troopId: elements[element],
    q_quality: stars,
    q_needDebrisNum: PIECES,
    q_godId: id,
    q_godstar: stars,
  })),
);

// The Russian of the names that are put together above.

const russianGear = { Sword: 'меч', Helmet: 'шлем', Armour: 'доспех', Boots: 'сапоги', Amulet: 'амулет' };
/** For one thing, and for a pair. */
const russianMakes = {
  Tin: ['Жестяной', 'Жестяные'],
  Forest: ['Лесной', 'Лесные'],
  River: ['Речной', 'Речные'],
  Thunder: ['Громовой', 'Громовые'],
  Sunrise: ['Рассветный', 'Рассветные'],
};
/** As in "pieces of". */
const russianOwners = {
  Ardan: 'Ардана',
  Fenna: 'Фенны',
  Borin: 'Борина',
  Velia: 'Велии',
  Kaito: 'Кайто',
  Soluna: 'Солуны',
  'Master Bao': 'Мастера Бао',
  Rowan: 'Рована',
  Mirabel: 'Мирабель',
  Tamsin: 'Тамсин',
  'Old Grumm': 'Деда Грумма',
  Ember: 'Искры',
};

/**
 * Boots take the plural: "Tin Boots" becomes "Жестяные сапоги", but "Tin Sword" becomes "Жестяной
 * меч".
 */
const russianNames = Object.entries(russianMakes).flatMap(([make, [one, pair]]) =>
  Object.entries(russianGear).map(([part, name]) => [
    `${make} ${part}`,
    `${part === 'Boots' ? pair : one} ${name}`,
  ]),
);

// The keys have to equal the names built above letter for letter. A new hero, part or make
// therefore needs its word in these lists as well.
sayAll({
  ...Object.fromEntries(russianNames),
  ...Object.fromEntries(
    Object.entries(russianOwners).map(([name, of]) => [`Pieces of ${name}`, `Осколки ${of}`]),
  ),
});
