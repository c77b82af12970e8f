/*
 * Makes the soul cards and writes them to the tables of both the ruins and the dungeon on import.
 * A card is described once, with words and row together; the map after the list gives it a number
 * and common values, and three calls then spread it over the tables. attackUp and lessDamage are
 * also used for the totems in things.ts. They must stand above the list, since it calls them while
 * the module loads.
 */
import { q_god_adventure } from '../../../src/data/config/adventure/advTables';
import { q_dungeon_buff } from '../../../src/data/config/adventure/dgaProtoMgr';
import { SoulTarget } from '../../../src/data/config/adventure/soulColumns';
import { q_god_adventure_desc } from '../../../src/data/config/modeTextTables';
import { rows } from '../content';
import { passiveSkill } from '../fight/outcomeRows';
import { elements } from '../heroes';
import { say } from '../say';

/**
 * The values paired with these count 100 to the percent: 800 goes with the +8% in a card's words,
 * 2500 with +25%.
 */
const STATUS = { dodge: 308, critRate: 309, lessDamage: 313, drain: 320, attackUp: 330 };
const AT_THE_START = 13;
const FIRST_SOUL = 4101;
/** The skill list that each of the player's gods learns. */
export const EACH_GOD = 1;

export const attackUp = (value: number) => passiveSkill({ status: [STATUS.attackUp, value] });
export const lessDamage = (value: number) =>
  passiveSkill({ when: AT_THE_START, status: [STATUS.lessDamage, value] });

/**
 * Order matters: Oak Skin names its partner as FIRST_SOUL, which is Keen Edge only while that card
 * stays first. The 2 in q_numSkills is the number of cards that its words ask for. Words and
 * values are written separately, so change them together.
 */
const cards = [
  {
    name: say('Keen Edge', 'Острое лезвие'),
    does: say('Attack +8%', 'Атака +8%'),
    more: say('Two of these cards add another 4%.', 'Две такие карты дают ещё 4%.'),
    row: {
      q_buffQuality: 2,
      q_buffIcon: 'sword',
      q_skills: attackUp(800),
      q_numSkills: `2,${attackUp(400)}`,
    },
  },
  {
    name: say('Oak Skin', 'Дубовая кожа'),
    does: say('Damage taken -10%', 'Получаемый урон -10%'),
    more: say('Together with Keen Edge: another 5%.', 'Вместе с картой «Острое лезвие»: ещё 5%.'),
    row: {
      q_buffQuality: 3,
      q_buffIcon: 'shield',
      q_skills: lessDamage(1000),
      q_togeSkills: `${FIRST_SOUL},${lessDamage(500)}`,
    },
  },
  {
    name: say('Red Thirst', 'Алая жажда'),
    does: say('Blows heal by 20% of their damage', 'Удары лечат на 20% урона'),
    more: say('In the ruins, springs heal more as well.', 'В руинах и родники лечат сильнее.'),
    row: { q_buffQuality: 5, q_buffIcon: 'heart', q_skills: passiveSkill({ status: [STATUS.drain, 2000] }) },
    blesses: true,
  },
  {
    name: say('Light Step', 'Лёгкий шаг'),
    does: say('Dodge +8%', 'Уклонение +8%'),
    row: { q_buffQuality: 2, q_buffIcon: 'feather', q_skills: passiveSkill({ status: [STATUS.dodge, 800] }) },
  },
  {
    name: say('Ember Heart', 'Сердце углей'),
    does: say('Attack +10%, led by fire', 'Атака +10% с лидером огня'),
    row: {
      q_buffQuality: 3,
      q_buffIcon: 'flame',
      q_skills: attackUp(1000),
      q_bufftype: SoulTarget.element,
      q_param: elements.fire,
    },
  },
  {
    name: say('Lucky Star', 'Звезда удачи'),
    does: say('Critical hits +25%', 'Критические удары +25%'),
    row: {
      q_buffQuality: 5,
      q_buffIcon: 'star',
      q_skills: passiveSkill({ status: [STATUS.critRate, 2500] }),
    },
  },
].map(({ row, ...card }, i) => ({
  ...card,
  row: {
    q_id: FIRST_SOUL + i,
    q_bufftype: SoulTarget.all,
    q_targetType: EACH_GOD,
    q_powerAdd: 200 * row.q_buffQuality,
    ...row,
  },
}));

/** The adventure and the dungeon have the same cards. */
export const SOULS = cards.map(({ row }) => row.q_id);

// blesses becomes q_advSkills here alone, because only the ruins have the springs that its words
// speak of. The common row is spread last when cards are made, so Ember Heart's element target
// replaces the default; q_powerAdd is 200 per quality, thus 1000 for quality 5.
rows(
  q_god_adventure,
  cards.map(({ row, blesses }) => ({ ...row, q_advSkills: blesses ? 1 : 0 })),
);
rows(
  q_dungeon_buff,
  cards.map(({ row }) => row),
);
rows(
  q_god_adventure_desc,
  cards.map(({ row, name, does, more = '' }) => ({
    q_id: row.q_id,
    q_buffName: name,
    q_buffDesc: does,
    q_buffDescadd: more,
  })),
);
