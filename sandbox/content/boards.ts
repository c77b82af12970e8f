/*
 * Supplies the content of several activities: their items, a boss group, the goals function, the
 * dice board, help pages and labels. The largest part is the board, where two lists of cells are
 * turned into linked rows, each naming the cell that follows it, and events are attached by id.
 * Most of it takes effect on load; the exported ids let other modules refer to the same items,
 * group, function and board.
 */
import {
  MonopolyEvent,
  q_monopoly,
  q_monopoly_event,
} from '../../src/data/config/activities/monopolyProtoMgr';
import { q_help_content, q_help_main } from '../../src/data/config/helpProtoManager';
import { q_mgroup } from '../../src/data/config/monsterTables';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { PageUIType } from '../../src/framework/pageUIType';
import { rows } from './content';
import { items } from './items';
import { say } from './say';
import { texts } from './texts';

// The activities that are a page of their own: fights, rankings, the pass, the dice board and the tower.

export const BoardItem = {
  die: 1500650001,
  goldenDie: 1500650002,
  brick: 1500650003,
  medal: 1500650004,
} as const;

items({
  [BoardItem.die]: {
    name: say('Die', 'Кубик'),
    icon: 'dice',
    quality: 3,
    about: say('One throw on the dice board.', 'Один бросок на игровом поле.'),
    use: say('Takes you up to six fields on.', 'Ведёт вперёд, до шести клеток.'),
  },
  [BoardItem.goldenDie]: {
    name: say('Golden die', 'Золотой кубик'),
    icon: 'dice-gold',
    quality: 5,
    about: say('It shows the face that you choose.', 'Выпадет та грань, которую вы выберете.'),
    use: say('Takes you to the field that you want.', 'Ведёт на ту клетку, которая вам нужна.'),
  },
  [BoardItem.brick]: {
    name: say('Brick', 'Кирпич'),
    icon: 'ingot-orange',
    quality: 3,
    about: say('One more floor for the tower.', 'Ещё один этаж башни.'),
    use: say('Builds the tower, whose floors hold prizes.', 'Строит башню, на этажах которой призы.'),
  },
  [BoardItem.medal]: {
    name: say('Pass star', 'Звезда пропуска'),
    icon: 'star-gold',
    quality: 4,
    about: say('Raises the level of the pass.', 'Повышает уровень пропуска.'),
    use: say('Each level of the pass brings rewards.', 'Каждый уровень пропуска даёт награды.'),
  },
});

export const FESTIVAL_BOSS_GROUP = 31_510;
rows(q_mgroup, [{ q_id: FESTIVAL_BOSS_GROUP, q_monGroup: '102,1' }]);

export const TARGETS_FUNCTION = 3002;
rows(q_funcopen, [
  { q_id: TARGETS_FUNCTION, q_title: say('Goals', 'Цели'), q_needlv: 14, q_ui_type: PageUIType.activities },
]);

// The dice board: a ring of twenty cells, and a side road across it.

export const DICE_BOARD = 31;
/**
 * The ring takes 3101 to 3120 and the side road starts right behind it at 3121, so a longer ring
 * needs SIDE_ROAD moved.
 */
export const FIRST_CELL = 3101;
const SIDE_ROAD = 3121;
const Event = {
  gold: 311,
  stones: 312,
  diamonds: 313,
  bead: 314,
  on: 315,
  gate: 316,
  two: 317,
  far: 318,
} as const;

// The four events that give an item are numbered by their order here: gold is 1, stones 2,
// diamonds 3 and bead 4. Reordering them changes which prize a cell refers to.
rows(q_monopoly_event, [
  ...[Event.gold, Event.stones, Event.diamonds, Event.bead].map((q_id, i) => ({
    q_id,
    q_type: MonopolyEvent.item,
    q_param: String(i + 1),
  })),
  { q_id: Event.on, q_type: MonopolyEvent.twoSteps, q_notice: say('Two steps forward', 'Два шага вперёд') },
  { q_id: Event.gate, q_type: MonopolyEvent.teleport, q_notice: say('A magic gate', 'Волшебные врата') },
  { q_id: Event.two, q_type: MonopolyEvent.firstDice, q_notice: say('Two dice', 'Два кубика') },
  { q_id: Event.far, q_type: MonopolyEvent.secondDice, q_notice: say('A double prize', 'Двойной приз') },
]);

type Cell = readonly [rowAndColumn: string, event?: number];
/**
 * Listed in walking order, since the index gives a cell its key and its successor. Neighbours
 * differ by one step in one coordinate, and the last cell lies beside the first, which closes the
 * ring. A cell without an event gets 0.
 */
const ring: readonly Cell[] = [
  ['0,0'],
  ['1,0', Event.gold],
  ['2,0'],
  ['3,0', Event.stones],
  ['4,0', Event.on],
  ['4,1', Event.gold],
  ['5,1', Event.diamonds],
  ['5,2', Event.two],
  ['5,3', Event.stones],
  ['5,4', Event.gold],
  ['5,5', Event.gate],
  ['4,5', Event.stones],
  ['3,5', Event.far],
  ['2,5', Event.gold],
  ['1,5', Event.diamonds],
  ['1,4', Event.stones],
  ['0,4', Event.bead],
  ['0,3', Event.gold],
  ['0,2'],
  ['0,1', Event.stones],
];
/**
 * Runs from 2,0 to 2,5 on the ring, which are the places 2 and 13 there. Those two indexes have to
 * be adjusted if cells are added before them.
 */
const across: readonly Cell[] = [
  ['2,1', Event.diamonds],
  ['2,2', Event.bead],
  ['2,3', Event.diamonds],
  ['2,4', Event.bead],
];
/** Places on the ring. */
const [FORK, JOIN] = [2, 13];
const CellType = { start: 1, road: 2, fork: 3 } as const;

/**
 * The spread comes last so that it replaces the ordinary type of the fork, cell 3103, and adds its
 * branch. For other cells it spreads false, which adds nothing.
 */
const cell = (q_key: number, [q_pos, q_event = 0]: Cell, q_next_id: number) => ({
  q_key,
  q_map_id: DICE_BOARD,
  q_pos,
  q_event,
  q_next_id,
  q_cell_type: q_key === FIRST_CELL ? CellType.start : CellType.road,
  ...(q_key === FIRST_CELL + FORK && { q_cell_type: CellType.fork, q_branch_id: SIDE_ROAD }),
});

// The remainder leads the last ring cell, 3120, back to 3101. The side road ends by joining the
// ring at 3114, so it takes 5 steps from the fork where the ring takes 11.
rows(q_monopoly, [
  ...ring.map((one, i) => cell(FIRST_CELL + i, one, FIRST_CELL + ((i + 1) % ring.length))),
  ...across.map((one, i) =>
    cell(SIDE_ROAD + i, one, i + 1 < across.length ? SIDE_ROAD + i + 1 : FIRST_CELL + JOIN),
  ),
]);

const RANKING = say('The ranking', 'Рейтинг');
const DICE = say('The dice board', 'Игровое поле');
/**
 * All ids of an entry show the same title and text. The first id also names the shared content, so
 * it must not open another entry.
 */
const helps: readonly (readonly [ids: readonly number[], title: string, text: string])[] = [
  [
    [79],
    RANKING,
    say(
      'Each place needs so many points. Who has fewer takes a lower one.',
      'Для каждого места нужны очки. Кому не хватает, займёт место ниже.',
    ),
  ],
  [
    [81],
    say('The boss', 'Босс'),
    say(
      'The more damage, the better the reward. A sweep repeats your best.',
      'Чем больше урон, тем лучше награда. Зачистка повторяет ваш рекорд.',
    ),
  ],
  [
    [1043],
    say('Goals', 'Цели'),
    say(
      'New tasks open every two days. Finish them for the great reward.',
      'Новые задания открываются раз в два дня. За них дают главную награду.',
    ),
  ],
  [
    [1058, 1059, 1060, 1061, 1062, 1063, 1064],
    RANKING,
    say('Your place at the end decides your reward.', 'Награда зависит от места в конце события.'),
  ],
  [
    [1076, 1080],
    DICE,
    say(
      'You win what lies where you stop. Stop on a fork to take its side road.',
      'Вы получаете то, на чём остановились. С развилки путь идёт по боковой дороге.',
    ),
  ],
];
// The content's id is the first help id with 31 behind it, as a string: 79 gives 7931, and 1058 to
// 1064 all point at 105831.
for (const [ids, q_title, q_content] of helps) {
  const q_contents = `${ids[0]}31`;
  rows(
    q_help_main,
    ids.map(id => ({ q_id: String(id), q_contents })),
  );
  // Stands outside the map over ids, so the content is written once however many ids share it.
  rows(q_help_content, [{ q_id: q_contents, q_title, q_content }]);
}

// Related keys can be spread over modules: rechargeRank2, for a place nobody holds, is among the
// texts of the arena hall. Look for a key there before adding it here.
texts({
  '200101': say('Rewards come by mail when the event ends.', 'Награды придут по почте в конце события.'),
  rechargeRank1: say('You hold place {0}.', 'Вы на {0}-м месте.'),
  firstreward: say('For the first victory', 'За первую победу'),
  secret_order13: say('Stars are not for sale yet.', 'Звёзды пока не продаются.'),
  '211001': say('Golden die', 'Золотой кубик'),
  '211002': say('Which face shall it show?', 'Какая грань должна выпасть?'),
  '212001': say('Tasks', 'Задания'),
  '212002': say('Builders', 'Строители'),
  '212003': say('Rounds left: ', 'Осталось кругов: '),
  '212004': say('Free floors: {0}', 'Бесплатных этажей: {0}'),
});
