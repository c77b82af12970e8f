/*
 * Turns short descriptions of items into rows of q_item, q_item_desc and, for items that hold
 * others, q_gift. The rows of one item carry the same number in each table, and that number links
 * them. Where to find an item and what it is good for are getters, worked out when they are read,
 * since they look into prices and box tables that other modules fill. The text about use lists the
 * contents of boxes through listGoods, which reads the names back out of q_item. The call at the
 * end adds currencies and common things while the module loads.
 */
import { q_god } from '../../src/data/config/godTables';
import { q_drop_item, q_gift, q_god_item, q_item, q_random_item } from '../../src/data/config/itemTables';
import { q_item_desc } from '../../src/data/config/modeTextTables';
import type { Row } from '../../src/data/config/table';
import { sum } from '../../src/framework/mathUtils';
import { GetNumArray, numberPairs } from '../../src/framework/utils/text';
import { rows, rowsOf } from './content';
import { itemKinds, USE_BUTTON } from './itemKinds';
import { useOf } from './itemUses';
import { inRussian, say } from './say';
import { ways, wayToBuy } from './ways';

// Currencies are items with numbers below 0.
export const GOLD = -1;
export const DIAMONDS = -2;
/**
 * The numbers have gaps. Other currencies, such as -5 or -22, have no constant and stand as bare
 * numbers in the table below.
 */
export const EXPERIENCE = -4;
export const HONOUR = -6;
/**
 * Kept apart from EXPERIENCE, which raises the player's own level. The moon feather below gives
 * 20000 of this one.
 */
export const HERO_EXPERIENCE = -12;
export const FRIENDSHIP = -17;
/**
 * Above 0, so it is no currency: items() lets players sell it, and with quality 3 its price is 100
 * * (3 + 1) = 400.
 */
export const BREAKTHROUGH_STONE = 1500450020;
export const NAME_TAG = 1500500180;

/**
 * What a caller of items() writes for one item. Its number is the key in the record, not a field.
 * Only the name, the icon, the quality and the text about it are required; items() fills in the
 * rest.
 */
interface Item {
  /**
   * Also the key under which the Russian name is looked up. If it changes here but not where its
   * translation is given, Russian lists of goods show the English name.
   */
  name: string;
  /** A thing that `sandbox/art/things` draws, with a colour if it wants one: "potion-blue". */
  icon: string;
  /** From 0 to 8. */
  quality: number;
  about: string;
  /** What it is good for, if neither its kind nor a price in a table tells. */
  use?: string | (() => string);
  /** What it turns into when it is used: "item,count;item,count". */
  holds?: string;
  /**
   * Wins over the type that follows from `holds`. It also picks the entry of itemKinds whose text
   * describes the use when nothing more exact is known.
   */
  type?: number;
  /** The part of the body on which gear is worn. */
  part?: number;
  stars?: number;
  /** Where players find more of it. */
  ways?: readonly (keyof typeof ways)[];
  /** What few items have. */
  columns?: Partial<Row<typeof q_item>>;
}

/**
 * The type of items that have `holds` and name no type of their own. Only with this type does the
 * text about use list what `holds` contains.
 */
const GIFT = 5;
/**
 * A type that is given counts even when it is 0, because ?? passes over nothing but null and
 * undefined. Without one, the old map gets 5 for its `holds`, and honey bread gets 0.
 */
const typeOf = ({ type, holds }: Item) => type ?? (holds ? GIFT : 0);

/** Adds items with all that belongs to them. */
export function items(added: Readonly<Record<number, Item>>): void {
  // Keys of a record come back as text, so Number makes ids of them again; the lookups by id
  // compare strictly and would miss "1500460001". The type stands after the spread so that the
  // worked-out one replaces the optional one.
  const all = Object.entries(added).map(([id, item]) => ({ id: Number(id), ...item, type: typeOf(item) }));
  // Currencies, with ids below 0, get no price and can't be sold. Other things cost 100 for each
  // step of quality, counted from 1: the giant mushroom with quality 1 sells for 200. q_gift
  // repeats the item's own id if it holds something, and that is the key of its row in q_gift.
  // `columns` comes last, so it can replace any value above it, even the getter.
  rows(
    q_item,
    all.map(({ id, name, icon, quality, holds, type, part = 0, stars = 0, ways: places = [], columns }) => ({
      q_id: id,
      q_name: name,
      q_icon_id: icon,
      q_quality: quality,
      q_type: type,
      q_kind: part,
      q_star: stars,
      q_gift: holds ? id : 0,
      // A getter, so that wayToBuy is asked when the column is read and not while items are still
      // being added. The order of `ways` is kept: for the rising stone the third of four entries
      // comes from wayToBuy(1500450020), and the others from the table of ways. No ways give an
      // empty text.
      get q_dropid() {
        return places.map(place => (place === 'shop' ? wayToBuy(id) : ways[place])).join(',');
      },
      q_descid: id,
      q_use_descid: id,
      q_sell_price: id > 0 ? 100 * (quality + 1) : 0,
      q_manualsell: id > 0 ? 1 : 0,
      ...columns,
    })),
  );
  // Both q_descid and q_use_descid of an item point to its one row here, which has the text about
  // the thing and the text about its use.
  rows(
    q_item_desc,
    all.map(({ id, about, use, holds, type }) => ({
      q_id: id,
      q_desc: about,
      // Every file has named its prices by the time when this is read.
      get q_use_desc() {
        // A text of its own goes before the list of contents. An item with `holds` but another
        // type passes by here too, and is described by the steps below.
        if (!use && type === GIFT && holds) return contentsOf(holds);
        // Called anew at each read, so such a text can draw on tables that were still empty when
        // the item was added.
        if (typeof use === 'function') return use();
        // From the most exact answer to the most general: the item's own text, what a box holds,
        // for type 0 what useOf finds, and last the text of its kind. A type that itemKinds lacks
        // borrows the text of kind 0. Honour has neither a text nor a type, so it goes down this
        // whole line until something answers.
        return use ?? insideOf(id) ?? ((type === 0 && useOf(id)) || (itemKinds[type] ?? itemKinds[0])[1]);
      },
    })),
  );
  // Items without `holds` give an empty list, which flatMap drops, so they leave no row here. The
  // old map gets one with "1500450020,8".
  rows(
    q_gift,
    all.flatMap(({ id, holds }) => (holds ? [{ q_id: id, q_gift_data: holds }] : [])),
  );
}

/**
 * Reads the same text that q_gift stores, so description and contents can't drift apart. The small
 * chest's "-1,5000" becomes "Open it to get Gold × 5000."
 */
function contentsOf(holds: string): string {
  const [english, russian] = listGoods(numberPairs(holds));
  return say(`Open it to get ${english}.`, `Внутри: ${russian}.`);
}

/** For a box that holds one of several things, or lets the player choose things or a hero: which. */
function insideOf(box: number): string | undefined {
  // The first row with the number of the box, or undefined if the table has none. The three tables
  // are asked in a fixed order, and the first that knows the box decides the sentence.
  const ofBox = (table: { readonly name: string }) => rowsOf(table).find(({ q_id }) => q_id === box);
  const things = ofBox(q_drop_item);
  if (things) {
    const [english, russian] = listGoods(numberPairs(String(things.q_reward)));
    return say(
      `You choose ${things.q_select_num}: ${english}.`,
      `Выберите ${things.q_select_num}: ${russian}.`,
    );
  }
  // Each lot is a weight, an item and a count, unlike the pairs of the table before. Without at
  // least one lot the search goes on to the heroes.
  const lots = numberPairs(String(ofBox(q_random_item)?.q_reward ?? ''));
  if (lots.length) {
    // Weights need not add up to 100, since each is measured against their sum. Weights of 1, 1
    // and 2 show as 25%, 25% and 50%. Rounding can leave the total a little off: three equal lots
    // show 33% each.
    const all = sum(lots.map(([weight]) => weight));
    // Goods and notes are matched by their place, so both lists must come from the same lots in
    // the same order.
    const [english, russian] = listGoods(
      lots.map(([, id, count]) => [id, count]),
      lots.map(([weight]) => ` (${Math.round((100 * weight) / all)}%)`),
    );
    return say(`Holds one of these: ${english}.`, `Внутри что-то одно: ${russian}.`);
  }
  // The last table to ask. If it doesn't know the box either, undefined tells q_use_desc to go on
  // to the more general texts.
  const heroes = ofBox(q_god_item);
  if (!heroes) return undefined;
  const ids = GetNumArray(String(heroes.q_reward));
  const names = ids.map(id => String(rowsOf(q_god).find(({ q_id }) => q_id === id)?.q_name));
  // The number of stars belongs to the box, so all heroes in it show the same one. With
  // q_init_star at 5, two of them would read "Ardan 5★, Borin 5★".
  const list = (translate: (name: string) => string) =>
    names.map(name => `${translate(name)} ${heroes.q_init_star}★`).join(', ');
  return say(
    `You choose a hero: ${list(name => name)}.`,
    `Внутри герой на ваш выбор: ${list(name => inRussian(name) ?? name)}.`,
  );
}

/** Goods by their names, each with its note, in English and in Russian. All items must be there. */
export function listGoods(
  goods: readonly (readonly number[])[],
  notes: readonly string[] = [],
): [english: string, russian: string] {
  // Built anew for each call, so it knows the items that any call of items() has added until then.
  // That is why texts with lists are made when they are read.
  const names = new Map(rowsOf(q_item).map(({ q_id, q_name }) => [Number(q_id), String(q_name)]));
  const list = (translate: (name: string) => string) =>
    goods.map(([id, count], i) => `${translate(names.get(id) ?? '')} × ${count}${notes[i] ?? ''}`).join(', ');
  // English first, as the callers take the two apart by their order. A name without a translation
  // stays English within the Russian list.
  return [list(name => name), list(name => inRussian(name) ?? name)];
}

/** Stands for any item that the table lacks. */
export const UNKNOWN = -99;

// Runs while the module loads and must stay below GIFT and typeOf: items() itself could be called
// earlier, but these constants can't be used before their lines. The same goes for the ids within
// `holds`.
items({
  [UNKNOWN]: { name: '', icon: '', quality: 0, about: '' },
  [GOLD]: {
    name: 'Gold',
    icon: 'coin',
    quality: 2,
    about: say('Round, shiny and soon spent.', 'Круглое, блестящее и быстро кончается.'),
    use: say('Pays for nearly everything that can grow.', 'Нужно почти для всего, что можно улучшить.'),
    ways: ['campaign', 'tasks'],
  },
  [DIAMONDS]: {
    name: 'Diamonds',
    icon: 'diamond',
    quality: 5,
    about: say('Gods like them, and so do shops.', 'Их любят боги. И лавочники.'),
    use: say('Buy summons, time and much else.', 'За них покупают призывы, время и многое другое.'),
    ways: ['diamonds', 'calendar'],
  },
  [EXPERIENCE]: {
    name: 'Experience',
    icon: 'star',
    quality: 2,
    about: say('What is left when everything has gone wrong.', 'То, что остаётся, когда всё пошло не так.'),
    use: say('Raises your own level.', 'Повышает ваш уровень.'),
    ways: ['campaign'],
  },
  [-5]: {
    name: say('Wraith stones', 'Камни призраков'),
    icon: 'rune-violet',
    quality: 3,
    about: say('They hum at night.', 'По ночам они гудят.'),
    use: say('Collectors keep them for better times.', 'Собиратели берегут их до лучших времён.'),
  },
  [HONOUR]: {
    name: say('Honour', 'Честь'),
    icon: 'cup',
    quality: 4,
    about: say('Won in the arena.', 'Добывается на арене.'),
  },
  [-7]: {
    name: say('Merit', 'Заслуги'),
    icon: 'flag',
    quality: 4,
    about: say('For deeds that somebody saw.', 'За подвиги, которые кто-то заметил.'),
  },
  [-8]: {
    name: say('Abyss hearts', 'Сердца бездны'),
    icon: 'heart-violet',
    quality: 4,
    about: say('Warm, although they come from far below.', 'Тёплые, хоть и с самого дна.'),
  },
  [-10]: {
    name: say('Guild funds', 'Казна гильдии'),
    icon: 'coins',
    quality: 3,
    about: say('What the members have put together.', 'То, что собрали участники.'),
    use: say('Pays for what the guild builds.', 'Ею гильдия платит за всё, что строит.'),
  },
  [-24]: {
    name: say('Guild activity', 'Активность гильдии'),
    icon: 'flame',
    quality: 3,
    about: say('It wakes the bosses.', 'Она будит боссов.'),
    use: say('Calls and cheers in the guild’s boss fights.', 'Для боёв гильдии с боссами.'),
  },
  [-9]: {
    name: say('Guild merit', 'Заслуги гильдии'),
    icon: 'flag-green',
    quality: 3,
    about: say('Thanks from your guild.', 'Гильдия говорит вам спасибо.'),
  },
  [HERO_EXPERIENCE]: {
    name: say('Hero experience', 'Опыт героев'),
    icon: 'crystal',
    quality: 3,
    about: say('Heroes grow with it.', 'От него герои растут.'),
    ways: ['campaign', 'tasks', 'shop'],
  },
  [FRIENDSHIP]: {
    name: say('Friendship', 'Очки дружбы'),
    icon: 'heart',
    quality: 3,
    about: say('Grows when it is given away.', 'Чем больше раздаёшь, тем больше их становится.'),
  },
  [-22]: {
    name: say('Element crystals', 'Кристаллы стихий'),
    icon: 'gem-teal',
    quality: 4,
    about: say('A bit of every weather.', 'Понемногу от каждой погоды.'),
    use: say('Exchanges heroes for others of their element.', 'Меняет героев на других той же стихии.'),
  },

  [BREAKTHROUGH_STONE]: {
    name: say('Rising stone', 'Камень прорыва'),
    icon: 'ore',
    quality: 3,
    about: say('Harder than a wall, which is the point.', 'Твёрже стены. В этом весь смысл.'),
    ways: ['campaign', 'stoneDungeon', 'shop', 'tasks'],
  },
  1500450090: {
    name: 'Speaking horn',
    icon: 'horn',
    quality: 4,
    about: say('Says it once, and everybody hears it.', 'Скажет один раз, а услышат все.'),
    use: say('Carries one message to all players.', 'Доносит одно сообщение до всех игроков.'),
    columns: { q_useButton: USE_BUTTON, q_useways: 'usehorn' },
    ways: ['shop'],
  },
  1500450201: {
    name: say('Altar bead', 'Бусина алтаря'),
    icon: 'bead-blue',
    quality: 3,
    about: say(
      'Makes a hero stronger. Look on the hero’s page.',
      'Усиливает героя. Загляните на его страницу.',
    ),
    ways: ['shop', 'tasks', 'calendar'],
  },
  1500450202: {
    name: say('Golden bead', 'Золотая бусина'),
    icon: 'bead-gold',
    quality: 5,
    about: say(
      'A hero whose "Potential" is full can go on with it.',
      'С ней герой с полным «Потенциалом» растёт дальше.',
    ),
    ways: ['shop', 'calendar'],
  },
  1500460001: {
    name: say('Honey bread', 'Медовый хлеб'),
    icon: 'bread',
    quality: 2,
    about: say('Still warm.', 'Ещё тёплый.'),
    ways: ['campaign', 'market'],
  },
  1500460002: {
    name: say('Old map', 'Старая карта'),
    icon: 'map',
    quality: 3,
    about: say('The cross is no coffee stain after all.', 'Крестик всё-таки не пятно от кофе.'),
    holds: `${BREAKTHROUGH_STONE},8`,
  },
  1500460003: {
    name: say('Moon feather', 'Лунное перо'),
    icon: 'feather',
    quality: 4,
    about: say('Falls upwards at full moon.', 'В полнолуние падает вверх.'),
    holds: `${HERO_EXPERIENCE},20000;1500450201,1`,
  },
  1500460004: {
    name: say('Giant mushroom', 'Гриб-великан'),
    icon: 'mushroom',
    quality: 1,
    about: say('The goblins say that it is a house.', 'Гоблины уверяют, что это дом.'),
    ways: ['market'],
  },
  1500500170: {
    name: say('Hot soup', 'Горячий суп'),
    icon: 'potion-orange',
    quality: 3,
    about: say('Puts anybody back on their feet.', 'Поставит на ноги кого угодно.'),
    use: say('Heals your heroes in the star tower.', 'Лечит героев в башне звёзд.'),
  },
  [NAME_TAG]: {
    name: say('Name tag', 'Табличка'),
    icon: 'ticket',
    quality: 4,
    about: say('For a fresh start under a new name.', 'Чтобы начать всё заново под новым именем.'),
    use: say('Changes your name once.', 'Один раз меняет ваше имя.'),
    columns: { q_useButton: USE_BUTTON, q_useways: 'rolerename' },
  },

  1500470001: {
    name: say('Small chest', 'Сундучок'),
    icon: 'chest',
    quality: 2,
    about: say('Something rattles inside.', 'Внутри что-то гремит.'),
    holds: '-1,5000',
  },
  1500470002: {
    name: say('Birthday parcel', 'Подарок'),
    icon: 'gift',
    quality: 4,
    about: say("It is always somebody's birthday.", 'У кого-нибудь всегда день рождения.'),
    holds: '-2,100;1500450201,2;1500460001,3',
  },
});
