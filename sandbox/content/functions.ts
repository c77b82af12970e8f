import { q_funcopen_desc } from '../../src/data/config/modeTextTables';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { rows } from './content';
import { news } from './functionNews';
import { say } from './say';

/**
 * A function of the game: its number, title, the level that opens it, and where it is: the number of a page and one
 * of its tabs.
 */
type Function = readonly [id: number, title: string, level: number, page?: number, tab?: number];

const functions: readonly Function[] = [
  [1, say('City', 'Город'), 1, 45],
  [101, say('Summon', 'Призыв'), 1, 14],
  [102, say('Bag', 'Сумка'), 1, 3],
  [103, say('Profile', 'Профиль'), 1, 11],
  [104, say('Chat', 'Чат'), 1],
  [105, say('Errands', 'Поручения'), 1],
  // The first rank comes with stage 1-3, just before this level.
  [107, say('Rank', 'Чин'), 4],
  [108, say('Mail', 'Почта'), 1, 9, 1],
  [110, say('The road', 'Дорога'), 1],
  [111, say('Campaign', 'Поход'), 1, 19],
  [116, 'VIP', 1, 8, 1],
  [117, say('First gift', 'Первая покупка'), 1],
  // The second name is that of a newcomer's first week.
  [118, say('Gifts|Welcome', 'Дары|Новичкам'), 5, 10, 1],
  [120, say('Shop', 'Лавка'), 1, 4],
  [10001, say('World level', 'Уровень мира'), 1],
  [123, say('Star shop', 'Лавка звёзд'), 1, 4],
  [125, say('Airship shop', 'Лавка дирижабля'), 1, 4],
  [126, say('Quick fight', 'Быстрый бой'), 5],
  [127, say('Diamonds', 'Алмазы'), 1, 8],
  [128, say('Benefits', 'Подарки'), 4, 26],
  [129, say('Events', 'События'), 10, 29],
  [130, say('Daily', 'День'), 1],
  [230, say('Tasks', 'Задания'), 3],
  [330, say('Feats', 'Подвиги'), 1],
  [430, say('Weekly', 'Неделя'), 1],
  [131, say('Rankings', 'Рейтинг'), 6, 20],
  [132, say('Heroes', 'Герои'), 1, 5],
  [137, say('Hero book', 'Книга героев'), 2, 5, 1],
  [139, say('Recycling', 'Дирижабль'), 6, 30],
  [145, say('Friends', 'Друзья'), 5, 9],
  [149, say('Dailies', 'Вылазки'), 6, 23],
  [155, say('Arena', 'Арена'), 8, 43],
  [156, say('Soul ferry', 'Паром душ'), 17, 42],
  [157, say('Abyss', 'Бездна'), 12, 39],
  [158, say('Star tower', 'Башня звёзд'), 12, 38],
  [159, say('Portraits', 'Портреты'), 1],
  [163, say('Guild', 'Гильдия'), 7, 22],
  [166, say('Market', 'Лавка'), 1, 4],
  [171, say('Arms', 'Оружие'), 22],
  [175, say('Your look', 'Ваш облик'), 1],
  [182, say('Airship', 'Дирижабль'), 6, 30],
  [1820, say('Hero reset', 'Сброс героев'), 6, 30, 1],
  [1822, say('Hero change', 'Замена героев'), 16, 30, 2],
  [1823, say('Inheritance', 'Наследие'), 22, 30, 3],
  [1824, say('Hero return', 'Возврат героев'), 16, 30, 4],
  [194, say('Hall of fame', 'Зал славы'), 6, 20],
  [198, say('Gold mine', 'Золотая шахта'), 1],
  [245, say('Friends', 'Друзья'), 1, 9],
  [331, say('Expeditions', 'Экспедиции'), 11, 54],
  [401, say('Advice', 'Советы'), 1],
  [420, say('Treasure hunt', 'Поиск клада'), 15, 2],
  [421, say('Hunt shop', 'Лавка клада'), 15, 2, 1],
  [422, say('Treasure hunt', 'Поиск клада'), 15, 2],
  [170, say('Arms', 'Оружие'), 1, 34, 1],
  [502, say('Forge', 'Кузница'), 1, 34],
  [504, say('Skins', 'Облики'), 1, 34, 2],
  [503, say('Forge', 'Кузница'), 9, 34],
  [602, say('Soul statue', 'Статуя душ'), 16, 57],
  [604, say('Hero expedition', 'Экспедиция героев'), 11, 54],
  [605, say('Pantheon', 'Пантеон'), 14, 58],
  [1491, say('Mine', 'Шахта'), 13, 23, 1],
  [1492, say('Altar', 'Алтарь'), 12, 23, 2],
  [1493, say('Legion', 'Легион'), 14, 23, 3],
  // The mine on a page of its own, for links.
  [1494, say('Mine', 'Шахта'), 1, 74],
  [700, say('Great arena', 'Большая арена'), 8, 18],
  [702, say('Hall of wars', 'Зал войн'), 18, 49],
  [701, say('Cross arena', 'Арена миров'), 14, 59],
  // Its reports, to which the end of a replay leads back.
  [7011, say('Cross arena', 'Арена миров'), 14, 59, 1],
  [703, say('Ladder', 'Лестница'), 18, 79],
  [704, say('Masters', 'Мастера'), 18, 81],
  [205, say('Battle of islands', 'Битва островов'), 18, 86],
  [2051, say('Battle of islands', 'Битва островов'), 1, 86],
  // The number after the title shows the button for help, which on this page opens the questions.
  [2052, say('Battle of islands?205', 'Битва островов?205'), 1, 85],
  [2053, say('Island shop', 'Лавка островов'), 1, 4],
  [1250, say('Force shop', 'Лавка доблести'), 14],
  [1147, say('Devils', 'Демоны'), 13, 37],
  [1280, say('Festival square', 'Площадь'), 13, 52],
  [1450, say('Friend points', 'Очки дружбы'), 1],
  [1600, say('Adventure', 'Приключение'), 14, 65],
  [1614, say('Star maze', 'Звёздный лабиринт'), 19, 77],
  [1601, say('Old ruins', 'Старые руины'), 14, 60],
  [1602, say('Deep dungeon', 'Глубокое подземелье'), 15, 65],
  [1605, say('Transcend road', 'Путь вознесения'), 21, 73],
  [1606, say('Strengthening', 'Усиление'), 19],
  [1607, say('Artifacts', 'Артефакты'), 17],
  [4001, say('Chapter tasks', 'Задания главы'), 2],
  [4002, say('Stage rewards', 'Награды этапов'), 1],
  [5002, say('Elements', 'Стихии'), 20, 48],
  [5003, say('Hero exchange', 'Обмен героев'), 20, 48, 1],
  [13002, say('Breakout', 'Прорыв'), 1],
  [9701, say('Trophies', 'Трофеи'), 1],
];

export const levelOfFunction = (id: number) => functions.find(([one]) => one === id)?.[2] ?? 1;

/** What functions are for that open without news. Whoever taps them too early reads it. */
const purposes: Readonly<Record<number, string>> = {
  107: say(
    'Every third stage of the campaign raises it, and all your heroes with it.',
    'Повышается каждые три этапа похода и усиливает всех героев.',
  ),
  131: say('Who is ahead, and in what.', 'Кто впереди и в чём.'),
  139: say('Weak heroes leave you a parting gift.', 'Слабые герои оставят прощальный подарок.'),
  145: say('Friends send each other points every day.', 'Друзья каждый день шлют друг другу очки.'),
  155: say('Try your troop against other players.', 'Испытайте отряд против других игроков.'),
  170: say('Weapons that grow with their heroes.', 'Оружие, которое растёт вместе с героем.'),
  182: say(
    'Weak heroes fly home, and leave you a parting gift.',
    'Слабые герои улетят домой, оставив подарок.',
  ),
  194: say('The best of the land stand here.', 'Здесь стоят лучшие этой земли.'),
  331: say('Heroes who have nothing to do bring treasures home.', 'Свободные герои привезут сокровища.'),
  420: say('Turn the wheel, and see what it brings.', 'Крутите колесо и ждите удачи.'),
  1280: say('Games and prizes that come and go.', 'Игры и призы, которые приходят и уходят.'),
  1820: say(
    'A hero begins anew, and you get back what that cost.',
    'Герой начнёт заново и вернёт, что стоил.',
  ),
};

/** The texts have numbers of their own, so that a look-up by the function's finds nothing. */
const FIRST_TEXT = 100_000;

rows(
  q_funcopen,
  functions.map(([q_id, q_title, q_needlv, q_ui_type = -1, q_page_foot = 0]) => ({
    q_id,
    q_title,
    q_needlv,
    q_ui_type,
    q_page_foot,
    q_noticeicon: news[q_id]?.picture ?? '',
    q_noticelv: news[q_id] ? q_needlv : 0,
    q_opendoor: news[q_id] ? 1 : 0,
    q_open_descid: FIRST_TEXT + q_id,
    q_unopen_descid: FIRST_TEXT + q_id,
  })),
);

rows(
  q_funcopen_desc,
  functions.map(([q_id]) => ({
    q_id: FIRST_TEXT + q_id,
    q_desc: news[q_id]?.about ?? purposes[q_id] ?? '',
    q_open_desc: news[q_id]?.about ?? '',
  })),
);
