/*
 * Fills the tables of dragons when it is imported: first what all share, such as foods, stars and
 * settings, then one pass for each kind with its shell, levels, stars, looks in a fight, skills
 * and training. A dragon's id is its place in `dragonKinds` plus one, and nearly all other numbers
 * are computed from it. So the order of the kinds must stay, or ids would move to other dragons.
 * Skills come ready from `dragonSkills.ts` and get their own numbers and levels here.
 */
import * as tables from '../../src/data/config/holyLand/dragonTables';
import { ItemType } from '../../src/data/config/itemTables';
import { q_dragon_fight } from '../../src/data/config/skillTables';
import { rows, upTo } from './content';
import { DRAGON_AGES, type DragonKind, dragonKinds, dragonModel } from './dragonKinds';
import { mainSkills, passiveSkills } from './dragonSkills';
import { DIAMONDS, GOLD, items } from './items';
import { say, sayAll } from './say';
import { texts } from './texts';

/**
 * Experience by the id of the food. `q_dragon_feed` gets its rows from this, and the items below
 * take their ids from its keys.
 */
export const DRAGON_FOODS = { 1500630011: 100, 1500630012: 500, 1500630013: 2000 };
export const DRAGON_SCALE = 1500630014;
/**
 * Ids begin at 1, so the shells are 1500630021 to 1500630028, clear of the foods and the scale.
 */
export const pieceOfDragon = (id: number) => 1500630020 + id;

/**
 * JavaScript lists integer keys in rising order, however they are written, so the smallest id is
 * the fish. A fourth food would also need a name here and an item below.
 */
const [FISH, APPLE, CAKE] = Object.keys(DRAGON_FOODS).map(Number);
const food = {
  about: say('Dragons grow on it.', 'Драконы от этого растут.'),
  ways: ['dragonSummon'],
} as const;
items({
  [FISH]: { name: say('Smoked fish', 'Копчёная рыба'), icon: 'fish', quality: 2, ...food },
  [APPLE]: { name: say('Fire apple', 'Огненное яблоко'), icon: 'apple', quality: 3, ...food },
  [CAKE]: { name: say('Coal cake', 'Угольный пирог'), icon: 'bread', quality: 4, ...food },
  [DRAGON_SCALE]: {
    name: say('Elder scale', 'Чешуя старейшины'),
    icon: 'rune',
    quality: 4,
    about: say('Teaches dragons their skills.', 'Учит драконов навыкам.'),
    ways: ['dragonSummon'],
  },
});

texts({
  128021: say('Open this place for {0}?', 'Открыть это место за {0}?'),
});

/**
 * The first name is also the beginning of the shell's name, so whoever renames a dragon must
 * change its line in `sayAll` too.
 */
const names: Readonly<Record<DragonKind, readonly [name: string, title: string]>> = {
  fire: [say('Cinder', 'Уголёк'), say('Fire dragon', 'Огненный дракон')],
  frost: [say('Icicle', 'Сосулька'), say('Frost dragon', 'Ледяной дракон')],
  moss: [say('Bramble', 'Репейник'), say('Forest dragon', 'Лесной дракон')],
  storm: [say('Rumble', 'Громобой'), say('Storm dragon', 'Грозовой дракон')],
  amethyst: [say('Violet', 'Фиалка'), say('Amethyst dragon', 'Аметистовый дракон')],
  night: [say('Midnight', 'Полночь'), say('Night dragon', 'Ночной дракон')],
  gold: [say('Nugget', 'Самородок'), say('Golden dragon', 'Золотой дракон')],
  pearl: [say('Dewdrop', 'Росинка'), say('Pearl dragon', 'Жемчужный дракон')],
};
const ages = [say('Hatchling', 'Малыш'), say('Youngster', 'Подросток'), say('Elder', 'Старейшина')];
/**
 * The second item is an attribute and its amount, in the same form as `q_attrs` of levels and
 * stars. All dragons share these three slots.
 */
const slots = [
  [say('Claws', 'Когти'), '10,150'],
  [say('Heart', 'Сердце'), '2,1500'],
  [say('Breath', 'Дыхание'), '110,500'],
];
// The names of shells are put together in English, as in "Cinder shell". Russian needs the
// dragon's name in another case, "Уголька" and not "Уголёк", so it can't be joined the same way
// and is written out whole.
sayAll({
  'Cinder shell': 'Скорлупа Уголька',
  'Icicle shell': 'Скорлупа Сосульки',
  'Bramble shell': 'Скорлупа Репейника',
  'Rumble shell': 'Скорлупа Громобоя',
  'Violet shell': 'Скорлупа Фиалки',
  'Midnight shell': 'Скорлупа Полночи',
  'Nugget shell': 'Скорлупа Самородка',
  'Dewdrop shell': 'Скорлупа Росинки',
});

const STARS = 5;
/**
 * With 5 stars this makes 50 levels, and both the ranges of stars and the rows of levels follow
 * from it.
 */
const LEVELS_A_STAR = 10;
const SKILL_LEVELS = 5;
const PIECES = 30;
/** The stars with which each age begins. */
const AGE_FROM = [1, 2, 4];
/** The levels of the main skill that open the passive ones. */
const PASSIVES_FROM = [2, 4];
const HUNDREDTHS = '2';

rows(tables.q_dragon_cfg, [
  { q_id: 1, q_param: '2' },
  { q_id: 2, q_param: '3' },
  { q_id: 3, q_param: '1,3,10;5,5,20;6,6,40;10,10,80' },
]);
rows(
  tables.q_dragon_feed,
  Object.entries(DRAGON_FOODS).map(([item, q_exp], i) => ({ q_id: i + 1, q_goods_id: Number(item), q_exp })),
);
// Neighbouring ranges share their border: star 1 covers levels 1 to 10, star 2 covers 10 to 20.
// `Math.max` is for the first star, which would otherwise begin at 0.
rows(
  tables.q_dragon_stars,
  upTo(STARS).map(stars => ({
    q_id: stars,
    q_minLv: Math.max(1, LEVELS_A_STAR * (stars - 1)),
    q_maxLv: LEVELS_A_STAR * stars,
  })),
);

(Object.keys(dragonKinds) as DragonKind[]).forEach((kind, i) => {
  // The id counts from 1, while `i` counts from 0 to choose two neighbouring passive skills,
  // starting again after the fifth. Amethyst, at 4, gets the last and the first. Pearl, at 7, gets
  // those at 2 and 3, and its skills are 801, 802 and 803.
  const id = i + 1;
  // Two dragons share each quality: ids 1 and 2 have 1, ids 7 and 8 have 4. Their shells are two
  // steps higher, from 3 to 6.
  const quality = Math.ceil(id / 2);
  const [name, title] = names[kind];
  const piece = pieceOfDragon(id);
  // the last digit of a skill is its column of `q_dragon_skill_effect`
  const skills = [mainSkills[kind], ...[i, i + 1].map(at => passiveSkills[at % passiveSkills.length])].map(
    (skill, at) => ({ ...skill, q_id: 100 * id + at + 1 }),
  );

  items({
    [piece]: {
      name: `${name} shell`,
      icon: `egg-${kind}`,
      quality: quality + 2,
      type: ItemType.dragon,
      about: say('Enough of them make a whole egg.', 'Из них складывается целое яйцо.'),
      ways: ['dragonSummon'],
    },
  });
  rows(tables.q_dragon_main, [
    {
      q_id: id,
      q_name: name,
      q_sub_name: title,
      q_quality: quality,
      q_compose: `${piece},${PIECES}`,
      q_active_skills: skills[0].q_id,
      q_passive_skills: skills
        .slice(1)
        .map(skill => skill.q_id)
        .join(','),
    },
  ]);
  // The golden dragon, id 7 of quality 4, has at level 10 the row 7010 with 5500 experience, 100 +
  // 36 × 10 = 460 of attribute 10 and 3500 of attribute 2. Quality changes only the first of these
  // attributes.
  rows(
    tables.q_dragon_level,
    upTo(STARS * LEVELS_A_STAR).map(level => ({
      q_id: 1000 * id + level,
      q_exp: 50 * level * (level + 1),
      q_attrs: `10,${100 + (20 + 4 * quality) * level};2,${1000 + 250 * level}`,
    })),
  );
  rows(
    tables.q_dragon_stars_up,
    upTo(STARS).map(stars => {
      // Stars 1, 2 and 4 give the ages 1, 2 and 3. For 3 and 5 `indexOf` gives -1, so the age is
      // 0, and spreading 0 below adds no cells: a look is told only where it changes.
      const age = AGE_FROM.indexOf(stars) + 1;
      return {
        q_id: 100 * id + stars,
        q_dragon_id: id,
        q_stars: stars,
        q_cost: stars < STARS ? `${piece},${10 * stars};${GOLD},${20_000 * stars}` : '',
        q_attrs: `10,${150 * (stars - 1)};2,${1500 * (stars - 1)}`,
        ...(age && {
          q_name: ages[age - 1],
          q_icon: `dragon_${kind}_${age}`,
          q_mod: dragonModel(kind, age),
          q_scale: 85 - 15 * age,
          q_y: -7,
          q_angle: 25,
        }),
      };
    }),
  );
  // The last digit is the age, so each age has its own row. The youngest has no trail.
  rows(
    q_dragon_fight,
    DRAGON_AGES.map(age => ({
      q_id: 100 * id + age,
      q_showVoice: 'dragon_roar',
      q_main_effect: `dragon_${kind}_breath`,
      q_run_effect: age > 1 ? `dragon_${kind}_trail` : '',
      q_pos: 'BodyPoint',
      q_fly_y: 10,
    })),
  );

  // The main skill stands first in `skills`, so `at` is 0 for it: it gets type 1 and is open from
  // the start. The other two wait for levels 2 and 4 of the main one.
  rows(
    tables.q_dragon_skill,
    skills.map(({ q_id, skill, icon, about }, at) => ({
      q_id,
      q_type: at ? 0 : 1,
      q_skill_id: skill,
      q_skill_icon: icon,
      q_open_lv: at ? PASSIVES_FROM[at - 1] : 0,
      q_skill_desc: about,
      q_skill_param_type: HUNDREDTHS,
    })),
  );
  for (const level of upTo(SKILL_LEVELS)) {
    // One column for each skill, in the order of their last digits. The fire dragon's main skill
    // at level 3 gives "101|14000", which is 140 per cent in hundredths.
    const cells = skills.map(({ q_id, percent }, at) => [
      `q_skill_des${at + 1}`,
      `${q_id}|${percent * (80 + 20 * level)}`,
    ]);
    rows(tables.q_dragon_skill_effect, [{ q_id: 100 * id + level, ...Object.fromEntries(cells) }]);
    // The cost is that of leaving the level, so the last one has none. Row 10101 is level 1 of
    // skill 101 and takes 5 scales.
    rows(
      tables.q_dragon_skill_up,
      skills.map(({ q_id }) => ({
        q_id: 100 * q_id + level,
        q_skill: q_id,
        q_level: level,
        q_cost: level < SKILL_LEVELS ? `${DRAGON_SCALE},${5 * level}` : '',
      })),
    );
  }

  // The first slot is free, the others take 200 and 400 diamonds.
  rows(
    tables.q_dragon_train,
    slots.map(([q_name, q_attrs], at) => ({
      q_id: 10 * id + at + 1,
      q_dragon: id,
      q_pos: at + 1,
      q_name,
      q_attrs,
      q_cost: at ? `${DIAMONDS},${200 * at}` : '',
    })),
  );
});
