/*
 * Fills the table of game functions with an id, a title, a page and a needed level for each, from
 * a compact list of tuples. A tuple gives only what differs from the usual, and the mapping at the
 * end supplies the rest. The exported `channelEntries` start with ids that also stand in the list,
 * so both have to change together.
 */
import { q_funcopen } from '../../../src/data/config/qFuncopenProtoManger';
import { PageUIType } from '../../../src/framework/pageUIType';
import { rows } from '../content';
import { say } from '../say';

// Most of these show only in the edition of their platform: see `editions.ts`.

const LEVEL = 3;
const ADVERT_LEVEL = 12;

/**
 * Page and level are read by position, so a function with a level of its own but no page needs an
 * explicit `undefined` in third place.
 */
const functions: readonly (readonly [id: number, title: string, page?: number, level?: number])[] = [
  [1201, say('Pin the game', 'Закрепите игру')],
  [1801, say('Game hall', 'Игровой зал'), PageUIType.qqHall],
  [1802, say('Blue diamond', 'Синий алмаз'), PageUIType.qqBlue],
  [1803, say('Privileges', 'Льготы'), PageUIType.qqMini],
  [1805, say('Level gifts', 'За уровни'), PageUIType.levelGift],
  [1806, say('Say hello', 'Знакомство')],
  [1807, say('Sharing', 'Делитесь')],
  [1809, say('Show off', 'Успехи')],
  [1810, say('Fan page', 'Страница игры')],
  [1811, say('Club', 'Клуб')],
  [1812, say('Cash-back', 'Кешбэк')],
  [1816, say('VIP service', 'Служба VIP')],
  [1817, say('Public account', 'Наш канал')],
  [1818, say('Move to the app', 'Переезд')],
  [1819, say('The app', 'Приложение')],
  [13003, say('Shortcut', 'Ярлык')],
  [13004, say('Big players', 'Почётные игроки')],
  [13005, say('Adverts', 'Реклама'), PageUIType.adverts, ADVERT_LEVEL],
  [13006, say('Adverts', 'Реклама'), PageUIType.adverts, ADVERT_LEVEL],
  [13007, say('Capsules', 'Капсулы'), PageUIType.adverts, ADVERT_LEVEL],
  [13008, say('Advert pass', 'Наборы'), PageUIType.adverts, ADVERT_LEVEL],
  [14001, say('Share', 'Репост'), PageUIType.zandroShare],
  [14002, say('Like', 'Оценить'), PageUIType.zandroLike],
  [14003, say('Binding', 'Привязка'), PageUIType.zandroBind],
  [14004, say('VIP line', 'Линия VIP')],
  [14005, say('Group', 'Группа'), PageUIType.zandroGroup],
  [15001, say('Creators', 'Авторы'), PageUIType.sia],
  [15002, say('Creators', 'Авторы'), PageUIType.sia],
  [15003, say('My creator', 'Ваш автор'), PageUIType.sia],
];

// The defaults apply where a tuple ends early: 1201 gets page -1 and level 3, while 13005 keeps
// its advert page and level 12.
rows(
  q_funcopen,
  functions.map(([q_id, q_title, q_ui_type = -1, q_needlv = LEVEL]) => ({
    q_id,
    q_title,
    q_ui_type,
    q_needlv,
  })),
);

/** The publishing channel's lines in the list of the welfare hub. */
export const channelEntries = [
  '14001,welfare_horn,0,1,0',
  '14002,welfare_heart,0,1,0',
  '14003,welfare_key,0,1,0',
  '14005,welfare_flag,0,1,0',
];
