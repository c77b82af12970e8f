import { q_god_rune } from '../../src/data/config/gods/godGrowthTables';
import { CostType } from '../../src/data/config/gods/godStarRise';
import { q_godrune_desc } from '../../src/data/config/modeTextTables';
import { rows } from './content';
import { BREAKTHROUGH_STONE, GOLD } from './items';
import { say } from './say';

// What stars cost and bring, and the runes of those from 11 on.

const { sameModel, sameElement, any } = CostType;
const FIRST_AWAKENING = 11;

/** Kind, stars and number of the heroes that a rise from a star uses up. */
function materials(star: number): number[][] {
  if (star <= 3)
    return [
      [sameModel, star, 1],
      [sameElement, 3, 1],
    ];
  if (star <= 5)
    return [
      [sameModel, star, 1],
      [any, 3, 2],
    ];
  return [
    [any, 3, 2],
    [any, star < 10 ? 4 : 5, 1],
  ];
}

/** The levels of a hero's four skills, from these stars on. */
const skillLevels = [
  [12, '3,3,3,3'],
  [8, '2,3,2,2'],
  [6, '1,2,2,2'],
  [4, '1,2,1,1'],
  [0, '1,1,1,1'],
] as const;

/** The columns of a star's row that its page needs. */
export function nextStarOf(star: number) {
  const awakenings = star - FIRST_AWAKENING + 1;
  return {
    q_cost_gods: materials(star).join(';'),
    q_cost: `${GOLD},${5000 * star}`,
    q_cost2: star >= 6 ? `${BREAKTHROUGH_STONE},${10 * star}` : '',
    q_skill_lv: skillLevels.find(([from]) => star >= from)![1],
    q_random_icon: 'stranger',
    q_needlv: Math.max(10 * awakenings, 0),
    q_needworldlv: Math.max(100 * awakenings, 0),
  };
}

/** What a rune adds to its attribute, in hundredths of a per cent. */
const RUNE_BONUS = 500;
const bonus = `+${RUNE_BONUS / 100}%`;

/** Three to choose from at each star. */
export const runes = [
  {
    name: say('Heart', 'Сердце'),
    icon: 'heart',
    about: say(
      `Life ${bonus}. For a hero who wants to live long.`,
      `Здоровье ${bonus}. Для героя, который хочет жить долго.`,
    ),
    attribute: 102,
  },
  {
    name: say('Blade', 'Клинок'),
    icon: 'sword',
    about: say(
      `Attack ${bonus}. For a hero who strikes first.`,
      `Атака ${bonus}. Для героя, который бьёт первым.`,
    ),
    attribute: 110,
  },
  {
    name: say('Wall', 'Стена'),
    icon: 'shield',
    about: say(
      `Defence ${bonus}. For a hero who stands in front.`,
      `Защита ${bonus}. Для героя, который стоит впереди.`,
    ),
    attribute: 112,
  },
] as const;

const all = [0, 1, 2, 3, 4].flatMap(step =>
  runes.map(({ attribute }, i) => ({
    id: step * runes.length + i + 1,
    star: FIRST_AWAKENING + step,
    textId: i + 1,
    attribute,
  })),
);

/** What a rune gives to its hero. */
export const runeAttributes = new Map(all.map(({ id, attribute }) => [id, `${attribute},${RUNE_BONUS}`]));

rows(
  q_god_rune,
  all.map(({ id, star, textId }) => ({ q_id: id, q_star: star, q_textID: textId })),
);
rows(
  q_godrune_desc,
  runes.map(({ name, about }, i) => ({ q_id: i + 1, q_runeName: name, q_runeDesc: about })),
);
