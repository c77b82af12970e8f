/*
 * Builds the expeditions from one list of missions, ordered from easy to hard. A mission's place
 * in the list becomes its quality, and from that number follow its ids in the condition, cost and
 * reward tables as well as its price. The two id helpers are exported with the count of qualities,
 * so other modules can find the rows without repeating the sums. The items, the cards and the
 * texts around the expeditions are set up here too.
 */
import { EXPEDITION_SCROLLS } from '../../src/data/config/currencies';
import {
  q_godexped_cond,
  q_godexped_cost,
  q_godexped_main,
  q_godexped_reward,
} from '../../src/data/config/gods/godExpeditionTables';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { HOUR_SECONDS } from '../../src/framework/utils/durations';
import { rows } from './content';
import { DIVINE_EMBER } from './divineFire';
import { TURNING_GLASS } from './heroRecycling';
import { BREAKTHROUGH_STONE, DIAMONDS, GOLD, HERO_EXPERIENCE, items } from './items';
import { say } from './say';
import { texts } from './texts';

/**
 * Must stay above the items and the missions: both read it while the module loads, and a const
 * read before its line throws.
 */
export const FAIR_WIND = 1500500100;

items({
  [EXPEDITION_SCROLLS]: {
    name: say('Travel papers', 'Подорожные'),
    icon: 'letter',
    quality: 3,
    about: say('No hero goes on an expedition without them.', 'Без них герои не ходят в экспедиции.'),
    ways: ['campaign'],
  },
  [FAIR_WIND]: {
    name: say('Fair wind', 'Попутный ветер'),
    icon: 'feather-blue',
    quality: 3,
    about: say('Blows other expeditions into the harbour.', 'Приносит в гавань другие экспедиции.'),
    ways: ['shop'],
  },
});

/** Each card's number, what part of the way its holder's heroes are spared, and what is said of that. */
export const SCOUT_CARD = {
  id: 1003,
  spared: 0.2,
  gives: say(
    'Heroes come home from expeditions a fifth sooner.',
    'Герои возвращаются из экспедиций на 20% быстрее.',
  ),
};
/**
 * The share is time saved, not time left: 0.5 turns 8 hours into 4, while the 0.2 of the other
 * card leaves 6.4. The sentence is not worked out from the number, so change them together.
 */
export const QUICK_CARD = {
  id: 1004,
  spared: 0.5,
  gives: say(
    'Heroes come home from expeditions in half the time.',
    'Герои возвращаются из экспедиций вдвое быстрее.',
  ),
};

/** From the easiest on: name, stars, elements, hours, reward. */
const missions = [
  [say('Find the lost goat', 'Найти пропавшую козу'), 3, '', 1, `${GOLD},8000`],
  [say('Guard the honey cart', 'Охранять воз с мёдом'), 3, '3', 2, `${GOLD},12000;${HERO_EXPERIENCE},2000`],
  [
    say('Chart the misty coast', 'Разведать туманный берег'),
    4,
    '1;2',
    3,
    `${HERO_EXPERIENCE},6000;${BREAKTHROUGH_STONE},20`,
  ],
  [
    say('Wake the old lighthouse', 'Разбудить старый маяк'),
    5,
    '5;3',
    4,
    `${DIAMONDS},40;${BREAKTHROUGH_STONE},40;${FAIR_WIND},1`,
  ],
  [
    say('Parley with the kraken', 'Договориться с кракеном'),
    6,
    '1;4',
    6,
    `${DIAMONDS},80;${TURNING_GLASS},2;${FAIR_WIND},1`,
  ],
  [
    say('Steal a spark of the sun', 'Украсть искру солнца'),
    9,
    '2;4;5',
    8,
    `${DIAMONDS},150;${TURNING_GLASS},3;${DIVINE_EMBER},2`,
  ],
] as const;

/**
 * Qualities run from 1 to this number, now 6. The grades in texts 701 to 706 are also six, so a
 * longer list of missions calls for another name there.
 */
export const QUALITIES = missions.length;
/**
 * Gives 11 to 16 for the present missions.
 */
export const conditionOf = (quality: number) => 10 + quality;
/**
 * Gives 101 to 106; the rows below use these helpers too, so a changed offset reaches both sides.
 */
export const rewardOf = (quality: number) => 100 + quality;

missions.forEach(([q_name, q_star, q_need_element, hours, q_reward], i) => {
  // The index starts at 0 but qualities start at 1, so reordering the missions changes their ids
  // and prices.
  const q_quality = i + 1;
  rows(q_godexped_cond, [{ q_id: conditionOf(q_quality), q_quality, q_star, q_need_element }]);
  // The id is the bare quality, without an offset. The sixth mission costs 600 papers and takes 8
  // * HOUR_SECONDS; the list is written in hours and converted only here.
  rows(q_godexped_cost, [
    { q_id: q_quality, q_cost: `${EXPEDITION_SCROLLS},${100 * q_quality}`, q_time: hours * HOUR_SECONDS },
  ]);
  rows(q_godexped_reward, [{ q_id: rewardOf(q_quality), q_name, q_reward }]);
});

// These settings hold for the expeditions as a whole, not for one quality. q_refresh_cost is an
// item and a count in one string, while q_refresh_diamond is a plain number.
rows(q_godexped_main, [
  {
    q_id: 1,
    q_speedup: 10,
    q_free_refresh: 2,
    q_refresh_cost: `${FAIR_WIND},1`,
    q_refresh_diamond: 20,
    q_max_tasks: 4,
  },
]);

rows(q_prompt_def, [
  {
    q_id: 36102,
    q_text: say('Your heroes at home do not meet the conditions.', 'Оставшиеся герои не подходят.'),
  },
]);

// 729 and 731 take the cards' own sentences, so this window and whatever else shows a card's gives
// cannot drift apart.
texts({
  701: say('Very easy', 'Очень лёгкая'),
  702: say('Easy', 'Лёгкая'),
  703: say('Fair', 'Средняя'),
  704: say('Hard', 'Трудная'),
  705: say('Heroic', 'Героическая'),
  706: say('Mythic', 'Мифическая'),
  712: say('No more than three can go.', 'Пойти могут не больше трёх.'),
  716: say('Send', 'Отправить'),
  718: say('Free: {0}', 'Бесплатно: {0}'),
  720: say('Speed up', 'Ускорить'),
  722: say('Choose for me', 'Подобрать'),
  724: say('Who is to go?', 'Кто пойдёт?'),
  725: say('The party needs', 'Отряду нужны'),
  726: say('Privileges', 'Льготы'),
  728: say("Scout's licence: {0}", 'Грамота разведчика: {0}'),
  729: SCOUT_CARD.gives,
  730: say('Quick hands: {0}', 'Ловкие руки: {0}'),
  731: QUICK_CARD.gives,
  732: say('not yours', 'нет'),
  733: say('yours', 'есть'),
  734: say('One hero must be {0} or better.', 'Нужен герой качества «{0}» или выше.'),
  735: say('A hero of this element is needed: {0}.', 'Нужен герой стихии «{0}».'),
  737: say('Nobody is back yet.', 'Ещё никто не вернулся.'),
  738: say('New expeditions come tomorrow.', 'Новые экспедиции будут завтра.'),
  740: say('Away', 'В пути'),
  741: say('To the cards', 'К картам'),
  expeditionReellack: say('You have too few travel papers.', 'Не хватает подорожных.'),
});
