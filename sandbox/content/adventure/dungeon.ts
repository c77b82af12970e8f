/*
 * Fills the tables of the dungeon on import: settings, floors, events, riddles, items, goods,
 * bounties and their wording. Floors are computed from their index, while most other rows come
 * from short lists whose place gives the number. Riddles and items are each written twice, once as
 * a game row and once as a row of words, and the two are joined by a number built from FIRST.text.
 * Other code reaches the single event rows through EventRow.
 */
import * as tables from '../../../src/data/config/adventure/dgaProtoMgr';
import { q_help_content, q_help_main } from '../../../src/data/config/helpProtoManager';
import { q_dungeon_desc, q_quiz_desc } from '../../../src/data/config/modeTextTables';
import { q_prompt_def } from '../../../src/data/config/promptProtoMgr';
import { rows } from '../content';
import { HALLOW_DUST } from '../hallows';
import { BREAKTHROUGH_STONE, DIAMONDS, GOLD, HERO_EXPERIENCE } from '../items';
import { Maps } from '../maps';
import { say } from '../say';
import { texts } from '../texts';

const { DgaItemId, DgaSetting } = tables;
const FLOORS = 6;
/** From this floor on the dungeon stands on its second map. */
const FIRST_DEEP_FLOOR = 3;
/**
 * Five kinds for the five troops of a floor, so that no kind comes twice on one floor. With fewer,
 * the remainder in troop would repeat.
 */
const KINDS_OF_MONSTERS = 5;
/**
 * Added to the group of a floor's master: his groups are 101 to 105, those of the other troops 1
 * to 5.
 */
const BOSS_GROUPS = 100;

/** The rows of the events that have only one. */
export const EventRow = { soul: 6101, shop: 6201, box: 6301, bigBox: 6401, mora: 6601 };
/**
 * Where each run of numbers starts. The place in the list is added, so three riddles get 6501 to
 * 6503, and a row inserted in the middle renumbers those after it.
 */
const FIRST = { quiz: 6501, goods: 6701, task: 6801, text: 6901 };

// Values are text, even the numbers. Level, VIP and floor for skipping are the three that prompt
// 170015 names, in that order.
rows(tables.q_dungeon_cfg, [
  { q_id: DgaSetting.timeLimit, q_param: '90' },
  { q_id: DgaSetting.skipLevel, q_param: '15' },
  { q_id: DgaSetting.skipVip, q_param: '0' },
  { q_id: DgaSetting.skipFloor, q_param: '1' },
]);

rows(
  tables.q_dungeon_stage,
  Array.from({ length: FLOORS }, (_, i) => {
    // Gives group, a number that rises by 6 with each floor, and 1. On the first floor (i = 0)
    // troop(1) is 1,1,1 and the master's troop(5, 100) is 105,5,1. On the sixth (i = 5) troop(4)
    // is 4,34,1, since 8 % 5 = 3.
    const troop = (pos: number, groups = 0) =>
      `${groups + 1 + ((i + pos - 1) % KINDS_OF_MONSTERS)},${6 * i + pos},1`;
    // The places are the same on each floor; the map and the troops are what changes. Floors 1 and
    // 2 use the first map, 3 to 6 the second.
    return {
      q_id: i + 1,
      q_map_id: i + 1 < FIRST_DEEP_FLOOR ? Maps.dungeon : Maps.deepDungeon,
      q_pos_1: '-9,10',
      q_pos_2: '9,10',
      q_pos_3: '-9,-9',
      q_pos_4: '9,-9',
      q_pos_boss: '0,-25',
      q_pos_gate: '13,-32',
      q_mon1: troop(1),
      q_mon2: troop(2),
      q_mon3: troop(3),
      q_mon4: troop(4),
      q_mon_boss: troop(5, BOSS_GROUPS),
    };
  }),
);

rows(tables.q_dungeon_buff_event, [{ q_id: EventRow.soul, q_mod_id: 'Expl_soul' }]);
rows(tables.q_dungeon_shop, [{ q_id: EventRow.shop, q_mod_id: 'Expl_friend,M_dwarf_1' }]);
rows(tables.q_dungeon_box, [{ q_id: EventRow.box, q_mod_id: 'Expl_case1' }]);
rows(tables.q_dungeon_bigbox, [{ q_id: EventRow.bigBox, q_mod_id: 'Expl_case2' }]);
// The stakes stand in one text, parted by semicolons, each as item and amount: two of gold and one
// of diamonds.
rows(tables.q_dungeon_mora, [
  {
    q_id: EventRow.mora,
    q_mod_id: 'Expl_friend,M_panda_1',
    q_bets: `${GOLD},5000;${GOLD},20000;${DIAMONDS},20`,
  },
]);

/**
 * Each riddle starts with the number of its right answer, counted from 1: the hole is second, the
 * river third, the shadow first. If answers change places, that number must change too. The const
 * assertion keeps the tuples, so the first part stays a number for the destructuring below.
 */
const quizzes = [
  [
    2,
    say('What grows the more you take from it?', 'Что растёт тем больше, чем больше из неё берут?'),
    say('A purse', 'Казна'),
    say('A hole', 'Яма'),
    say('A candle', 'Свеча'),
  ],
  [
    3,
    say('What runs all day and never leaves its bed?', 'Что бежит весь день и не покидает ложа?'),
    say('A cat', 'Кошка'),
    say('The wind', 'Буря'),
    say('A river', 'Река'),
  ],
  [
    1,
    say('What follows you only in the light?', 'Что ходит за вами только при свете?'),
    say('A shadow', 'Ваша тень'),
    say('An echo', 'Эхо'),
    say('A moth', 'Мотылёк'),
  ],
] as const;

// q_question points to the row of words that the next call adds. Both use the index in quizzes, so
// riddle 6502 finds its words under 6902.
rows(
  tables.q_dungeon_quiz,
  quizzes.map(([q_correct_answer], i) => ({
    q_id: FIRST.quiz + i,
    q_mod_id: 'Expl_friend,M_mage_1',
    q_question: FIRST.text + i,
    q_correct_answer,
  })),
);
rows(
  q_quiz_desc,
  quizzes.map(([, q_question_desc, q_answer1, q_answer2, q_answer3], i) => ({
    q_id: FIRST.text + i,
    q_question_desc,
    q_answer1,
    q_answer2,
    q_answer3,
  })),
);

/**
 * One entry feeds both tables below. The draught has a price in q_cost, while the scroll has none
 * and simply lacks the column.
 */
const items = [
  {
    row: { q_id: DgaItemId.hp, q_mod_id: 'Expl_potion', q_limit_num: 5, q_cost: `${DIAMONDS},20` },
    icon: 'potion',
    name: say('Healing draught', 'Целебный настой'),
    does: say('Gives a living hero half a life back.', 'Возвращает живому герою половину здоровья.'),
  },
  {
    row: { q_id: DgaItemId.kill, q_mod_id: 'Expl_scroll', q_limit_num: 3 },
    icon: 'scroll',
    name: say('Scroll of banishing', 'Свиток изгнания'),
    does: say('A boss and his troop vanish without a fight.', 'Босс и его отряд исчезают без боя.'),
  },
];

// Here the text number is built from the item's own id, not its place, so the entries may be
// reordered freely. Riddles also count from FIRST.text, but their words are in another table and
// cannot collide with these.
rows(
  tables.q_dungeon_item,
  items.map(({ row, icon, name }) => ({
    ...row,
    q_name: name,
    q_desc: FIRST.text + row.q_id,
    q_icon: icon,
    q_tag_icon: `event_${icon}`,
  })),
);
rows(
  q_dungeon_desc,
  items.map(({ row, name, does }) => ({
    q_id: FIRST.text + row.q_id,
    q_name: name,
    q_desc: does,
    q_buttonName: say('Take', 'Взять'),
  })),
);

// Goods are sold for the item in q_money. The spread leaves q_discount out where a row does not
// give one, as with the hero experience.
rows(
  tables.q_dungeon_shop_item,
  [
    { q_item: `${BREAKTHROUGH_STONE},20`, q_buy_num: 3, q_money: GOLD, q_price: 8000, q_discount: 8 },
    { q_item: `${HALLOW_DUST},10`, q_buy_num: 1, q_money: DIAMONDS, q_price: 25, q_discount: 5 },
    { q_item: `${HERO_EXPERIENCE},5000`, q_buy_num: 2, q_money: GOLD, q_price: 12000 },
  ].map((goods, i) => ({ q_id: FIRST.goods + i, ...goods })),
);
// Rewards grow with the step, not with the kills: the first gives 10 diamonds and 4000 gold, the
// sixth 60 and 24000. The last goal, 30, equals five troops on each of six floors, so keep it in
// step with FLOORS.
rows(
  tables.q_dungeon_task,
  [1, 5, 10, 15, 20, 30].map((q_need_kill, i) => ({
    q_id: FIRST.task + i,
    q_need_kill,
    q_reward: `${DIAMONDS},${10 * (i + 1)};${GOLD},${4000 * (i + 1)}`,
  })),
);

rows(q_help_main, [{ q_id: '63', q_contents: '6301' }]);
rows(q_help_content, [
  {
    q_id: '6301',
    q_title: say('Deep dungeon', 'Глубокое подземелье'),
    q_content: say(
      'One hero of your troop walks and fights at a time, and wounds stay. Four bosses guard each floor; after them comes their master, and after him the portal. Look at what they leave behind. The dungeon begins anew every second day.',
      'Ходит и сражается один герой отряда, и раны остаются. Каждый этаж стерегут четыре босса, за ними приходит их хозяин, а за ним открывается портал. Осмотрите то, что они оставят. Раз в два дня подземелье начинается заново.',
    ),
  },
]);

// The numbers in braces are filled in when a prompt is shown, so both languages must use the same
// ones with the same meaning.
rows(q_prompt_def, [
  { q_id: 170002, q_text: say('It has done its work.', 'Сработало.') },
  { q_id: 170005, q_text: say('That was not it.', 'Не угадали.') },
  { q_id: 170008, q_text: say('You win your stake again!', 'Вы удвоили ставку!') },
  { q_id: 170009, q_text: say('The same hand. You keep your stake.', 'Ничья. Ставка остаётся у вас.') },
  { q_id: 170010, q_text: say('You have lost your stake.', 'Вы проиграли ставку.') },
  { q_id: 170011, q_text: say('Choose a stake first.', 'Сначала выберите ставку.') },
  {
    q_id: 170012,
    q_text: say('It cannot be used again in this dungeon.', 'В этом подземелье больше не применить.'),
  },
  { q_id: 170014, q_text: say('The troop has no room for more.', 'В отряде больше нет места.') },
  {
    q_id: 170015,
    q_text: say(
      'Skipping needs level {0}, VIP {1}, and a floor beyond {2}.',
      'Для пропуска нужны уровень {0}, VIP {1} и этаж глубже {2}.',
    ),
  },
  { q_id: 170016, q_text: say('You could not use any more of these.', 'Больше вам всё равно не применить.') },
]);

// In 110211 the Russian text carries three forms of the noun after the number, because Russian
// nouns change with the count. English manages with one.
texts({
  110201: say('A riddle', 'Загадка'),
  110202: say('Bounties', 'Награды за боссов'),
  110203: say('Wandering merchant', 'Бродячий торговец'),
  110204: say('Dungeon shop', 'Лавка подземелья'),
  110205: say(
    'Nothing is for sale. What you don’t buy from the merchants waits for you in the dungeon’s shop.',
    'Товаров нет. То, что вы не купите у торговцев, будет ждать в лавке подземелья.',
  ),
  110206: say('Uses left: ', 'Осталось применений: '),
  110211: say('Bosses to defeat: {0} ', 'Победите {0} {0/босса/боссов/боссов} '),
  110212: say('Wardens of the floor', 'Стражи этажа'),
  110213: say(
    'One hero fights them all. What he leaves of them stays hurt.',
    'С ними бьётся один герой. Их раны не заживут.',
  ),
  110214: say(
    'Go down to the next floor? What still lies here is lost.',
    'Спуститься ниже? Всё, что осталось здесь, пропадёт.',
  ),
  110216: say(
    'Choose a stake, then your hand. A win doubles the stake.',
    'Выберите ставку, затем жест. Победа удвоит ставку.',
  ),
  110217: say(
    'Choose the heroes who go down with you. They stay your troop until the dungeon begins anew.',
    'Выберите героев, которые спустятся с вами. Отряд не сменить, пока подземелье не начнётся заново.',
  ),
  110221: say(
    'The chosen hero walks the floor and fights its bosses alone.',
    'Выбранный герой идёт по этажу и один бьётся с боссами.',
  ),
});
