/*
 * Works out what heroes give back and what changing them costs, and registers the item, prompts
 * and texts that go with it. The refund is not a list of its own: spentOnStars replays the rises
 * from nextStarOf and adds up their costs, so a new price for a star changes the refund as well.
 * wayBackFrom turns those sums into columns for a star's row. The transfer table for higher stars
 * stands apart and follows a plain formula.
 */
import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_god_high_transfer } from '../../src/data/config/gods/godGrowthTables';
import { CostType } from '../../src/data/config/gods/godStarRise';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { sumItems } from '../../src/data/config/welfare/itemSums';
import { COPY_STAR } from '../../src/data/gods/godBackRewards';
import { sum } from '../../src/framework/mathUtils';
import { numberPairs } from '../../src/framework/utils/text';
import { rows, upTo } from './content';
import { nextStarOf } from './heroStars';
import { items } from './items';
import { say } from './say';
import { texts } from './texts';

// Dismissing, resetting, returning and changing heroes, and the statue.

export const TURNING_GLASS = 1500486001;

// Returns, changes and the transfer table below are all paid for with this item. The shop is its
// listed way, and the last two expeditions also bring some.
items({
  [TURNING_GLASS]: {
    name: say('Turning glass', 'Часы возврата'),
    icon: 'hourglass',
    quality: 5,
    about: say(
      'Its sand runs upwards. Heroes return or change by it.',
      'Песок в них бежит вверх. С ними героев возвращают и меняют.',
    ),
    ways: ['shop'],
  },
});

/**
 * Below this star wayBackFrom gives no columns. Text 112022 names the same 6 stars in words, so
 * the two must change together.
 */
const FIRST_RETURN = 6;
/**
 * Serves as both the lowest star of the transfer table and the base of its ids.
 */
const FIRST_INHERITANCE = 10;
/** Who comes back beside a hero of water, fire, wood, shadow and light. */
const [water, fire, wood, shadow, light] = [1009, 1001, 1002, 1008, 1008];

/** All that has gone into a hero since he had the stars of the copies that he turns back into. */
function spentOnStars(star: number) {
  // Each entry is the star that a rise starts from. A hero of 8 stars paid last for the rise from
  // 7, so the count stops one short of his own star. Rises from below COPY_STAR are left out, as
  // the copies handed back already have those stars.
  const rises = upTo(star - 1)
    .filter(from => from >= COPY_STAR)
    .map(nextStarOf);
  // Despite the name numberPairs, each entry here holds three numbers: kind, stars and count.
  const heroes = rises.flatMap(({ q_cost_gods }) => numberPairs(q_cost_gods));
  // filter keeps the very same arrays, and the includes below relies on that, as it compares by
  // identity; parsing the costs a second time would make each hero count as a copy. The 1 added to
  // the copies is the hero himself. Rises from 5 and 6, for instance, use one copy, which makes 2,
  // and send '3,2', '3,2' and '4,1' to sumItems as stars and counts.
  const others = heroes.filter(([kind]) => kind !== CostType.sameModel);
  return {
    copies: 1 + sum(heroes.filter(hero => !others.includes(hero)).map(([, , count]) => count)),
    others: sumItems(others.map(([, stars, count]) => `${stars},${count}`)),
    goods: sumItems(rises.flatMap(({ q_cost, q_cost2 }) => [q_cost, q_cost2])).join(';'),
  };
}

/** The columns of a star's row that a return and a transfer need. */
export function wayBackFrom(star: number) {
  // Also the number of glasses: 1 at 6 stars, 3 at 8. At 5 or fewer it drops below 1 and the
  // result is an empty object, which adds nothing when spread into a row. Columns 21 to 25 repeat
  // the same stars and counts under the models for water, fire, wood, shadow and light, in that
  // order; the last two are both 1008 now, so swapping them would not show.
  const steps = star - FIRST_RETURN + 1;
  if (steps < 1) return {};
  const { copies, others, goods } = spentOnStars(star);
  const asOthers = (model: number) => others.map(([stars, count]) => `${model},${stars},${count}`).join(';');
  return {
    q_returnCost: `${TURNING_GLASS},${steps}`,
    q_returnItem: goods,
    q_returnItem1: copies,
    q_returnItem21: asOthers(water),
    q_returnItem22: asOthers(fire),
    q_returnItem23: asOthers(wood),
    q_returnItem24: asOthers(shadow),
    q_returnItem25: asOthers(light),
    q_transferCost1: copies,
    q_transferCost2: `${TURNING_GLASS},${steps}`,
  };
}

// Makes 24 rows, for 10 to 15 stars at each of four levels of q_godfire_lv. Level 2 at step 3 gets
// id 213, 13 stars, 8 + 3 + 10 = 21 glasses and 4 heroes. Ids stay apart because a step adds far
// less than the 100 between levels.
rows(
  q_god_high_transfer,
  [0, 1, 2, 3].flatMap(q_godfire_lv =>
    [0, 1, 2, 3, 4, 5].map(step => ({
      q_id: 100 * q_godfire_lv + FIRST_INHERITANCE + step,
      q_godfire_lv,
      q_star: FIRST_INHERITANCE + step,
      q_cost: `${TURNING_GLASS},${8 + step + 5 * q_godfire_lv}`,
      q_cost_god_num: 2 + q_godfire_lv,
    })),
  ),
);

rows(q_globalcfg, [{ q_id: '1040015', q_val: `${TURNING_GLASS},1` }]);

// In 112001 and 112006, {0} is the hero who disappears and {1} the one who gains, so swapped
// values would turn the warning round.
rows(q_prompt_def, [
  { q_id: 100554, q_text: say('Choose who the hero is to become.', 'Выберите, кем станет герой.') },
  {
    q_id: 112001,
    q_text: say(
      '{0} will be gone: {1} gets the level and the stars. What the change takes is used up. Go on?',
      '{0} исчезнет: уровень и звёзды получит {1}. Всё нужное для замены будет потрачено. Продолжить?',
    ),
  },
  {
    q_id: 112004,
    q_text: say('More copies of the new hero are needed.', 'Нужно больше копий нового героя.'),
  },
  {
    q_id: 112006,
    q_text: say(
      '{0} will be gone: {1} gets the level and the stars. The copies and the glasses are used up. Go on?',
      '{0} исчезнет: уровень и звёзды получит {1}. Копии и часы будут потрачены. Продолжить?',
    ),
  },
]);

// Some ids, such as 112004 and 112006, are also prompts above with other words; the tables are
// separate, so they don't clash. Limits like 3 stars or 5 heroes are written out in the sentences
// and won't follow a changed rule. The Russian of 106803 lists three forms of the noun to suit the
// number in {0}.
texts({
  103023: say('Dismissed heroes are gone for good.', 'Отпущенные герои уходят навсегда.'),
  103026: say('No free hero has fewer than 3 stars.', 'Нет свободных героев ниже 3 звёзд.'),
  103027: say('What they wear goes back into your bag.', 'Их снаряжение вернётся в сумку.'),
  103028: say('At least 5 heroes must stay with you.', 'С вами должны остаться хотя бы 5 героев.'),
  103029: say('Dismiss heroes below 3★ as they are summoned', 'Отпускать героев ниже 3★ сразу при призыве'),
  103035: say('No such hero is with you.', 'Таких героев у вас нет.'),

  103031: say(
    'The hero goes back to level 1, and you get all this.',
    'Герой станет первого уровня, а всё это вернётся к вам.',
  ),
  106801: say(
    'Trained the wrong one? I take a hero back to level 1, and you get back what you spent.',
    'Развивали не того? Верну героя на уровень 1, а вам — всё потраченное.',
  ),
  106802: say('Choose a hero first.', 'Сначала выберите героя.'),
  106803: say('Reset this hero for {0} diamonds?', 'Сбросить героя за {0} {0/алмаз/алмаза/алмазов}?'),
  106804: say('Choose a hero below.', 'Выберите героя внизу.'),
  106805: say('You get back', 'Вы получите'),
  106806: say('Heroes who can be reset:', 'Можно сбросить:'),
  106807: say('Back to level 1', 'Сброс героя'),
  106813: say('No resets are left today.', 'На сегодня сбросов не осталось.'),

  112004: say('Change or return', 'Замена и возврат'),
  112006: say('Change hero', 'Заменить'),
  112007: say('Return hero', 'Вернуть'),
  112020: say('Give this hero up for all that went into it?', 'Отдать героя за всё, что в него вложено?'),
  112021: say(
    'A hero becomes another one, with its level and stars. Tap the empty card to see who it can be.',
    'Герой превратится в другого, сохранив уровень и звёзды. Коснитесь пустой карты, чтобы увидеть, в кого.',
  ),
  112022: say(
    'A hero of 6 stars or more turns back into the heroes and items that went into it.',
    'Герой от 6 звёзд снова станет героями и предметами, вложенными в него.',
  ),
  112024: say('It takes', 'Нужно'),
  112025: say('Transfer', 'Заменить'),
  112026: say('Return hero', 'Вернуть'),
  112027: say('Hand on', 'Передать'),

  103036: say('You know no such hero yet.', 'Таких героев вы ещё не знаете.'),
});
