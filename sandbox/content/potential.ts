/*
 * Defines the potential of heroes: talent skills with their books, the levels of a slot with costs
 * and caps, and the texts around them. `talentSkills` is the source from which the book items, the
 * skill table and the skills offered at each level are derived. Its order matters, because ids,
 * rarity and the level at which a skill is first offered all follow from the position.
 */
import { q_talent_main, q_talent_potential, q_talent_skill } from '../../src/data/config/gods/potenProtoMgr';
import { BEADS, GOLDEN_BEADS } from '../../src/data/config/holyLand/sacrificeProtoMgr';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { rows } from './content';
import { DIAMONDS, GOLD, items } from './items';
import { say, sayLike } from './say';
import { texts } from './texts';

/**
 * Books and skills count up side by side from these two: Keen Edge is skill 9101 with book
 * 1500480101, and Inner Fire, sixth in the list, is 9106 with 1500480106.
 */
const FIRST_BOOK = 1500480101;
const FIRST_SKILL = 9101;

/** Each with its picture, what it is and the attribute that it raises. The last ones are rare. */
export const talentSkills = (
  [
    [say('Keen Edge', 'Остриё'), 'sword', say('Blows cut deeper.', 'Удары ранят глубже.'), 114],
    [say('Thick Skin', 'Броня'), 'shield', say('Blows hurt less.', 'Удары ранят слабее.'), 115],
    [
      say('Big Heart', 'Сердце'),
      'heart',
      say('There is more life to lose.', 'Здоровья становится больше.'),
      102,
    ],
    [say('Light Feet', 'Лёгкость'), 'feather', say('Some blows miss.', 'Иные удары проходят мимо.'), 120],
    [say('Hawk Eye', 'Зоркость'), 'bow', say('Few blows miss.', 'Промахи становятся редки.'), 121],
    [say('Inner Fire', 'Огонь'), 'flame', say('Critical hits burn.', 'Криты обжигают.'), 124],
    [say('Lucky Star', 'Удача'), 'star', say('More blows are critical.', 'Больше критических ударов.'), 122],
    [say('New Dawn', 'Рассвет'), 'sun', say('Healing does more good.', 'Лечение помогает лучше.'), 127],
  ] as const
).map(([name, icon, about, attribute], i) => ({
  id: FIRST_SKILL + i,
  book: FIRST_BOOK + i,
  name,
  icon,
  about,
  isRare: i >= 5,
  attributes: `${attribute},${i >= 5 ? 800 : 500}`,
}));

items({
  ...Object.fromEntries(
    talentSkills.map(({ book, name, about, isRare }) => [
      book,
      { name: `Book: ${name}`, icon: isRare ? 'book-gold' : 'book-blue', quality: isRare ? 5 : 4, about },
    ]),
  ),
});
// Book names are put together from a prefix and a skill name, so they have no pair of their own in
// `say`. The pattern has to match the prefix used in `items` above.
sayLike(/^Book: (.+)$/, 'Книга: $1');

// Costs are pairs of item and amount joined by semicolons: `q_trans` names 10 `BEADS` and 2000
// `GOLD`.
rows(q_talent_main, [
  {
    q_id: 1,
    q_openlv: '0;2;3',
    q_time: 1500,
    q_lv: 3,
    q_trans: `${BEADS},10;${GOLD},2000`,
    q_decompose: `${DIAMONDS},50`,
    q_reset: `${DIAMONDS},100`,
    q_attr: '10,2,114,122',
  },
]);

/** So many charges fill a level. */
export const CHARGES = 10;
/** How many skills each level offers. */
const offered = [0, 3, 5, 7, 8, 8];

/** Both kinds of charge cost the same, as a reset gives back the price of the first for each. */
const chargePrice = (level: number) => `${BEADS},${2 + level};${GOLD},${500 * (level + 1)}`;

// The index in `offered` is the level, from 0 to 5. Level 0 needs 10 charges at 2 beads and 500
// gold each; level 5 needs 60 at 7 beads and 3000 gold. Skills are taken from the front of the
// list, so level 1 offers 9101 to 9103, and rare ones first appear at level 3, with 9106 and 9107.
// The last level has no price for a breakthrough, since no level follows it.
rows(
  q_talent_potential,
  offered.map((skills, level) => ({
    q_id: level,
    q_head: CHARGES * (level + 1),
    q_charging1: chargePrice(level),
    q_charging2: chargePrice(level),
    q_advance: level + 1 < offered.length ? `${GOLDEN_BEADS},${level + 1};${GOLD},5000` : '',
    q_skill: talentSkills
      .slice(0, skills)
      .map(({ id }) => id)
      .join(','),
    q_attr_max1: 100 * (level + 1),
    q_attr_max2: 1500 * (level + 1),
    q_attr_max3: 100 * (level + 1),
    q_attr_max5: 100 * (level + 1),
  })),
);

// `q_book_id` ties each skill to the book item made above from the same entry.
rows(
  q_talent_skill,
  talentSkills.map(({ id, name, book, isRare }) => ({
    q_id: id,
    q_skill_name: name,
    q_book_id: book,
    q_auto_tran: isRare ? 1 : 0,
  })),
);

// `233002` speaks of a single attribute and `233005` of all, which fits the two ways of charging:
// on a chosen attribute or on every one.
rows(q_prompt_def, [
  { q_id: 233001, q_text: say('Choose an attribute first.', 'Сначала выберите свойство.') },
  { q_id: 233002, q_text: say('This attribute is at its cap.', 'Это свойство достигло предела.') },
  { q_id: 233004, q_text: say('The slot is full. Break through!', 'Ячейка полна. Совершите прорыв!') },
  { q_id: 233005, q_text: say('All attributes are at their caps.', 'Все свойства достигли предела.') },
  { q_id: 233006, q_text: say('Choose at least one skill.', 'Выберите хотя бы один навык.') },
  {
    q_id: 233007,
    q_text: say('Opens when a slot reaches level {0}.', 'Откроется, когда ячейка достигнет уровня {0}.'),
  },
]);

texts({
  124001: say('Lv.{0}', 'Ур.\u00a0{0}'),
  124006: say('A charge raises every attribute a little.', 'Заряд немного повышает все свойства.'),
  124007: say('The chosen attribute gets all of a charge.', 'Весь заряд получает выбранное свойство.'),
  124008: say('Charge a slot until it is full, then break through.', 'Зарядите ячейку и совершите прорыв.'),
  124009: say('Break through to find skills', 'Навыки откроются после прорыва'),
  124010: say('Active', 'Активен'),
  124011: say('Transform', 'Превратить'),
  124012: say('Break through', 'Прорыв'),
  124013: say(
    'One skill in all three slots makes the hero shine.',
    'Один навык во всех трёх ячейках — и герой засияет.',
  ),
  124015: say('Free skill', 'Бесплатный навык'),
  124016: say('Unlearn', 'Забыть'),
  124017: say(
    'Pay {0}{1} to turn {2} back into its book?',
    'Заплатить {0}{1} и вернуть навык «{2}» в книгу?',
  ),
  124018: say('Reset the slot', 'Сброс ячейки'),
  124019: say('The slot begins anew, and you get this back:', 'Ячейка начнёт заново, а вам вернётся:'),
  124020: say('Level up!', 'Новый уровень!'),
  124021: say('Higher caps', 'Новые пределы'),
  124022: say('Skills of this level', 'Навыки этого уровня'),
  124027: say('Skill awakened', 'Навык пробуждён'),
  124028: say('Auto', 'Авто'),
  124029: say(
    'Transforms go on, each for this price, until one of the ticked skills comes.',
    'Навык будет меняться за эту цену, пока не выпадет один из отмеченных.',
  ),
  124033: say('Charge', 'Зарядить'),
  124034: say('Each hero has a potential of its own.', 'У каждого героя свой потенциал.'),
  124040: say('Potential', 'Потенциал'),
  124041: say('Skills', 'Навыки'),
});
