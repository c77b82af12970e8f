import { q_funcopen_desc } from '../../src/data/config/modeTextTables';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { PageUIType } from '../../src/framework/pageUIType';
import { commonFunctions } from './commonFunctions';
import { rows } from './content';
import { news } from './functionNews';
import { say } from './say';

/** A function of the game: its title, the level that opens it, and where it is: a page and one of its tabs. */
export type GameFunction = readonly [title: string, level: number, page?: number, tab?: number];

/**
 * The functions that only this server has. A new one takes the next number here: from 20,001 on they are free, while
 * the client may know any number below that as another function, though no table has it.
 */
const ownFunctions: Readonly<Record<number, GameFunction>> = {
  // For links; the player finds the mine as a tab of the dailies.
  20001: [say('Mine', 'Шахта'), 1, PageUIType.mine],
  // Tabs of a hero's page, for the growth guide.
  20002: [say('Levels of heroes', 'Уровни героев'), 1, PageUIType.godInfo, 0],
  20003: [say('Stars of heroes', 'Звёзды героев'), 1, PageUIType.godInfo, 2],
};

const functions = [
  ...commonFunctions,
  ...Object.entries(ownFunctions).map(([id, one]) => [Number(id), ...one] as const),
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
  145: say('Friends send each other points every day.', 'Друзья каждый день шлют друг другу очки дружбы.'),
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
    'Герой начнёт заново, а всё потраченное вернётся к вам.',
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
