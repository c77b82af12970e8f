/*
 * Describes the altar: the spirit as an item, one row of rules, eight kinds of gods and the words
 * around them. The kinds are a plain list, and each god's id, price and profits are worked out
 * from its place there. Items, rows and texts are handed over as the module loads; the rules are
 * exported too.
 */
import { q_sacrifice_god, q_sacrifice_main, SPIRIT } from '../../src/data/config/holyLand/sacrificeProtoMgr';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { rows } from './content';
import { items } from './items';
import { say } from './say';
import { texts } from './texts';

// The key is the imported constant, so the item has the same id as in the code that uses SPIRIT.
items({
  [SPIRIT]: {
    name: say('Spirit', 'Дух'),
    icon: 'flame-blue',
    quality: 3,
    about: say(
      'Rises from the altar, and calls new gods to it.',
      'Поднимается от алтаря и зовёт новых богов.',
    ),
    use: say('Pays for gods at the altar, and for beads.', 'За него покупают богов алтаря и бусины.'),
  },
});

/**
 * The same object goes into the table and out to importers, so both read one set of numbers. Lists
 * such as q_price1 are text joined by commas.
 */
export const altarRules = {
  q_id: 1,
  q_people_toplimit: 5,
  q_sacrifice_times: 3,
  q_sacrifice_cd: 3600,
  q_level_difference: 2,
  q_price1: '20,40,60',
  q_price2: '10,20,50',
  q_time: 2,
  q_exchange: 500,
  q_max: 20,
  q_lv: 4,
};
rows(q_sacrifice_main, [altarRules]);

/**
 * The order is the rank: a new kind belongs at the end, or the ids and prices of those behind it
 * change. "Dewdrop" is also a robot's name with another Russian, so whichever module loads second
 * gets it with the unseen mark of say behind it. Compare such names only after inEnglish.
 */
const kinds = [
  [say('Dewdrop', 'Капелька'), 'slime'],
  [say('Toadstool', 'Грибок'), 'mushroom'],
  [say('Imp', 'Бесёнок'), 'goblin'],
  [say('Boulder', 'Валун'), 'golem'],
  [say('Monk', 'Монах'), 'panda'],
  [say('Smith', 'Кузнец'), 'dwarf'],
  [say('Seer', 'Провидица'), 'mage'],
  [say('Sun herald', 'Вестник'), 'sunPriest'],
] as const;

// Price and first profit double from kind to kind, so two gods of one kind cost as much as one of
// the next: 100, 200, 400, up to 12,800 for the eighth. The first profit goes from 60 to 7,680,
// the second from 1 to 8, and the third is 0 for the first four kinds and 1 for the rest.
rows(
  q_sacrifice_god,
  kinds.map(([q_name, look], i) => ({
    q_id: i + 1,
    q_name,
    q_head: look,
    q_modelOut: `S_${look}_1`,
    q_price: 100 * 2 ** i,
    q_profit1: 60 * 2 ** i,
    q_profit2: i + 1,
    q_profit3: Math.floor(i / 4),
  })),
);

rows(q_prompt_def, [
  {
    q_id: 232001,
    q_text: say('The altar is full. Take a god back first.', 'Алтарь полон. Сначала снимите бога.'),
  },
  {
    q_id: 232002,
    q_text: say('Tap a god to set it on the altar first.', 'Сначала поставьте бога на алтарь.'),
  },
  {
    q_id: 232004,
    q_text: say(
      'All desks are taken. Drag a god onto an equal one, or sell one.',
      'Все места заняты. Перетащите бога на такого же или продайте.',
    ),
  },
  { q_id: 232005, q_text: say('This needs a god of level {0}.', 'Нужен бог уровня {0}.') },
]);

// Marks go by their number, not their place, so a translation may move them: 123009 starts with
// {0}{1} in English and ends with them in Russian.
texts({
  101005: say('A higher VIP level may buy more.', 'С высоким VIP можно купить больше.'),
  102152: say('Left today: {0}', 'Осталось сегодня: {0}'),
  118010: say('Log', 'Журнал'),
  123001: say('{0} each enchanting', '{0} за обряд'),
  123003: say('Visit', 'В гости'),
  123004: say('All gods', 'Все боги'),
  123007: say('Speed up', 'Ускорить'),
  123008: say('Get the spirit of {0} hours at once.', 'Сразу получить дух за {0} ч.'),
  123009: say('{0}{1}has reached a new god.', 'Новый бог у игрока{0}{1}'),
  123010: say('{0}You saved{1}{2} minutes.', '{0}Игроку{1}вы сберегли {2} мин'),
  123011: say('Your gods have brought these:', 'Вот что принесли ваши боги:'),
  123012: say('Your neighbour waits {0} minutes less.', 'Соседу ждать на {0} мин меньше.'),
  123014: say('A new god!', 'Новый бог!'),
  123015: say('On the altar it brings:', 'На алтаре он приносит:'),
  123016: say('News', 'Новости'),
  123017: say('Your help', 'Ваша помощь'),
  123018: say('Enchanting ...', 'Обряд…'),
  123019: say('Nothing has happened yet.', 'Пока ничего не случилось.'),
  123020: say('You have helped nobody yet.', 'Вы пока никому не помогли.'),
  123025: say('brings', 'Приносит:'),
  123027: say('Thank you!', 'Спасибо!'),
  123028: say('Drop here to sell for {0}{1}', 'Продать за {0}{1}'),
  123029: say('{0} on top', '+{0}'),
  123030: say('More enchantings', 'Ещё обряды'),
  123032: say('Helps left today: {0}', 'Можно помочь ещё: {0}'),
});
