/*
 * Builds the config rows for titles, card frames, trophies, offices and marks out of short lists,
 * at the moment the module loads. Ids come from the position in a list, counted from 1, and a row
 * and its description find each other by that shared number, so reordering a list renumbers what
 * it describes. Offices take their stage ids from `stages`, which therefore has to be filled
 * first. The English texts that are pieced together here get their Russian ones at the end, where
 * the spelling must match.
 */
import { q_imprint, q_imprintlevel, q_office } from '../../src/data/config/achieveProtoManager';
import { q_card_frame, q_title, q_trophy, q_trophy_reward } from '../../src/data/config/honourProtoManagers';
import { q_getways } from '../../src/data/config/itemGetWayProtoManager';
import { q_getways_desc, q_title_desc, q_trophy_desc } from '../../src/data/config/modeTextTables';
import { rows } from './content';
import { BREAKTHROUGH_STONE } from './items';
import { say, sayAll, sayLike } from './say';
import { stages } from './stages';
import type { Deed } from './tasks';

// What a player shows of himself: titles and card frames, and his office with its marks.

const titles = [
  [
    say('Friend of the Goblins', 'Друг гоблинов'),
    'flag-green',
    say('For whoever shared his lunch.', 'Для тех, кто поделился обедом.'),
  ],
  [
    say('First through the Gate', 'Первый за воротами'),
    'cup',
    say('Somebody had to go.', 'Кто-то же должен был войти.'),
  ],
  [
    say('Keeper of Old Maps', 'Хранитель старых карт'),
    'map',
    say('Knows the way, more or less.', 'Знает дорогу. Более или менее.'),
  ],
] as const;

// The bonus on attribute 10, attack, grows by 20 with each title: the three give 20, 40 and 60.
// `q_order` counts from 0, `q_id` from 1.
rows(
  q_title,
  titles.map(([q_name, icon], i) => ({
    q_id: i + 1,
    q_name,
    q_icon_id: `${icon}.png`,
    q_order: i,
    q_attr: `10,${20 * (i + 1)}`,
    q_unlock_descid: i + 1,
  })),
);
// These ids have to equal `q_unlock_descid` above, so both maps count `i + 1` over the same list.
rows(
  q_title_desc,
  titles.map(([, , q_desc], i) => ({ q_id: i + 1, q_desc })),
);

// The lower-case name serves as the icon and ends the description. That sentence is put together
// here, so a new frame also needs its finished sentence in `sayAll` below.
rows(
  q_card_frame,
  [say('Clover', 'Клевер'), say('Sunrise', 'Рассвет'), say('Starlight', 'Звёздный свет')].map(
    (q_frame_name, i) => ({
      q_id: i + 1,
      q_sort: i,
      q_frame_name,
      q_frame_icon: q_frame_name.toLowerCase(),
      q_frame_description: `A frame that looks like ${q_frame_name.toLowerCase()}.`,
    }),
  ),
);

/**
 * One entry feeds five tables: the trophy, its description, its reward, the way to it and the text
 * of that way.
 */
interface Trophy {
  name: string;
  /**
   * Stored as `q_name` in the description table; the trophy's own row holds only a number there.
   */
  about: string;
  /** It is earned by doing this so often. */
  deed: Deed;
  /**
   * Has to agree with the number written out in `way`, since nothing derives one from the other.
   */
  times: number;
  /** Says so, and leads to the function where it is done. */
  way: string;
  /**
   * Id of a function, which the table of ways wants as text.
   */
  wayTo: number;
  wayIcon: string;
}

export const trophies: readonly Trophy[] = [
  {
    name: say('Spring Cleaning', 'Большая уборка'),
    about: say('The cave had not been swept for years.', 'Пещеру не подметали много лет.'),
    deed: 'copy',
    times: 30,
    way: say('Fight 30 times in daily dungeons', 'Проведите 30 боёв на вылазках'),
    wayTo: 149,
    wayIcon: 'key',
  },
  {
    name: say('Giant’s Tooth', 'Зуб великана'),
    about: say('He had asked for it to be pulled.', 'Он сам просил его вырвать.'),
    deed: 'worldBoss',
    times: 10,
    way: say('Face 10 world bosses', 'Сразитесь с 10 мировыми боссами'),
    wayTo: 1013,
    wayIcon: 'swords',
  },
  {
    name: say('Golden Ladle', 'Золотой половник'),
    about: say('The soup was for two hundred.', 'Суп был на двести персон.'),
    deed: 'summon',
    times: 200,
    way: say('Summon 200 times', 'Призовите 200 раз'),
    wayTo: 101,
    wayIcon: 'zjm_icon_baozang',
  },
];
/**
 * The ways of trophies take consecutive ids from here, the third being 9703. Each id is used for
 * the way and for its text, so other ways must keep out of this range.
 */
const FIRST_WAY = 9701;

// Only the second trophy is filed under deeds of arms, and that goes by position: putting another
// before it would move the heading to the wrong one.
rows(
  q_trophy,
  trophies.map((_, i) => ({
    q_id: i + 1,
    q_sortName: i === 1 ? say('Deeds of arms', 'Ратные дела') : say('About the house', 'По хозяйству'),
    q_name: i + 1,
    q_desc: i + 1,
    q_icon: 'cup',
    q_exp: 10,
    q_getway: String(FIRST_WAY + i),
  })),
);
rows(
  q_getways,
  trophies.map(({ wayTo, wayIcon }, i) => ({
    q_id: FIRST_WAY + i,
    q_typeId: String(wayTo),
    q_descid: FIRST_WAY + i,
    q_Icon: wayIcon,
  })),
);
rows(
  q_getways_desc,
  trophies.map(({ way }, i) => ({ q_id: FIRST_WAY + i, q_desc: way })),
);
// `q_name` and `q_desc` of a trophy both point to the one row here with its number.
rows(
  q_trophy_desc,
  trophies.map(({ name, about }, i) => ({ q_id: i + 1, q_name: name, q_desc: about })),
);

// Experience rises 10, 20, 30 and the amount of item -2 rises 50, 100, 150.
rows(
  q_trophy_reward,
  trophies.map((_, i) => ({ q_id: i + 1, q_exp: 10 * (i + 1), q_reward: `-2,${50 * (i + 1)}` })),
);

/** Every so many stages of the campaign bring a higher office. */
const STAGES_EACH = 3;
/**
 * Office n needs stage 3n of the campaign: Page reads `stages[2]`, Duke `stages[23]`. With fewer
 * than 24 stages the lookup would find nothing and reading `id` would throw while loading.
 */
const offices = [
  say('Page', 'Паж'),
  say('Scout', 'Разведчик'),
  say('Squire', 'Оруженосец'),
  say('Knight', 'Рыцарь'),
  say('Captain', 'Капитан'),
  say('Warden', 'Смотритель'),
  say('Count', 'Граф'),
  say('Duke', 'Герцог'),
];

// Offices and marks have no power of their own: some screens would count it, and others not, and the player would see
// two numbers. What they give is in the power of his heroes.
rows(
  q_office,
  offices.map((name, i) => ({
    q_id: i + 1,
    name,
    q_stage: stages[STAGES_EACH * (i + 1) - 1].id,
    q_attrs: `10,${30 * (i + 1)};2,${400 * (i + 1)}`,
    q_icon: `office${i + 1}`,
  })),
);

/**
 * Also the number of rows in the table of mark levels, one for each level from 1.
 */
export const HIGHEST_MARK = 20;
/**
 * Runs parallel to `attributes`: the Sword raises 10, the Shield 12, the Heart 2, the Star 122. A
 * new mark needs an entry in both.
 */
const marks = ['Sword', 'Shield', 'Heart', 'Star'];
/** Attack, defence, life and critical hits. */
const attributes = [10, 12, 2, 122];

// `q_open` comes out as 1, 3, 5, 7 and `q_quality` as 2 to 5.
rows(
  q_imprint,
  marks.map((mark, i) => ({
    q_id: i + 1,
    q_open: 2 * i + 1,
    q_quality: 2 + i,
    q_icon_id: mark.toLowerCase(),
    q_name: `Mark of the ${mark}`,
  })),
);
// A level is one row with a pair of columns for each mark, numbered from 1. Level 1 has `q_attrs1`
// of `10,50` and costs 5 stones in `q_upgrate1`; level 20 has `10,1000` and costs 100.
rows(
  q_imprintlevel,
  Array.from({ length: HIGHEST_MARK }, (_, i) => ({
    q_id: i + 1,
    ...Object.fromEntries(
      marks.flatMap((_, mark) => [
        [`q_attrs${mark + 1}`, `${attributes[mark]},${50 * (i + 1)}`],
        [`q_upgrate${mark + 1}`, `${BREAKTHROUGH_STONE},${5 * (i + 1)}`],
      ]),
    ),
  })),
);

sayLike(/^Camp (\d+)$/, 'Лагерь $1');

// The keys must equal the assembled sentences letter for letter, or the translation isn't found.
sayAll({
  'A frame that looks like clover.': 'С узором из листочков клевера.',
  'A frame that looks like sunrise.': 'В цветах рассвета.',
  'A frame that looks like starlight.': 'Мерцает, как звёзды.',
  'Mark of the Sword': 'Знак меча',
  'Mark of the Shield': 'Знак щита',
  'Mark of the Heart': 'Знак сердца',
  'Mark of the Star': 'Знак звезды',
});
