/*
 * Finds out what an item is good for by searching the tables that take it. Three sources are asked
 * in turn: prices, where the lowest count is put into the sentence, then things used up one by
 * one, with their worth, and last the shops' currencies. The sentences are registered for
 * translation on import, but the tables are read only when `useOf` is called. By then the other
 * files must have added their rows, since the prices are read once and kept.
 */
import { q_magic_weapon, q_secret_weapon_lv } from '../../src/data/config/godLookTables';
import { q_godemblem_baptism, q_godemblem_enchant } from '../../src/data/config/gods/godArmProtoMgr';
import { q_equip_streng } from '../../src/data/config/gods/godEquipTables';
import { q_godexped_cost, q_godexped_main } from '../../src/data/config/gods/godExpeditionTables';
import { q_god_high_transfer } from '../../src/data/config/gods/godGrowthTables';
import { q_talent_potential, q_talent_skill } from '../../src/data/config/gods/potenProtoMgr';
import { q_god_break, q_god_fire, q_god_lv } from '../../src/data/config/godTables';
import { q_guildtech } from '../../src/data/config/guild/guildSkillManager';
import { q_sign_break, q_sign_type } from '../../src/data/config/holyLand/constellationTables';
import {
  q_dragon_feed,
  q_dragon_skill_up,
  q_dragon_stars_up,
} from '../../src/data/config/holyLand/dragonTables';
import {
  q_holyrelic_halo,
  q_holyrelic_level,
  q_refine_cost,
} from '../../src/data/config/holyLand/hallowTables';
import { q_lucky_cost } from '../../src/data/config/holyLand/jiTanCostProtoManager';
import { q_temple_unlock } from '../../src/data/config/holyLand/pantheonProtoManager';
import { q_treasurehunt_cfg } from '../../src/data/config/holyLand/treasureHuntProtoMgr';
import { q_goods } from '../../src/data/config/honourProtoManagers';
import { q_shop } from '../../src/data/config/shopProtoManager';
import { q_voyage_ship } from '../../src/data/config/voyage/sailRobProtoMgr';
import { numberPairs } from '../../src/framework/utils/text';
import { rowsOf } from './content';
import { levelOfFunction } from './functions';
import { say, sayWithNumber } from './say';

// What supplies are good for is read off the prices that they pay.

// Newcomers have some of these long before they can use them.
const [strengtheningLevel, potentialLevel, legionLevel] = [1606, 1609, 1493].map(levelOfFunction);
/**
 * Shared by two columns of one table. An item found in both is described by the first, with the
 * lowest count of that column alone.
 */
const charges = say(
  `For "Potential", once you are level ${potentialLevel}. Takes {0} or more.`,
  `Для «Потенциала» с вашего ${potentialLevel}-го уровня. От {0} {0/штуки/штук/штук}.`,
);
/** The mark stands for the lowest price. */
const prices: readonly (readonly [table: { readonly name: string }, column: string, words: string])[] = [
  [
    q_god_lv,
    'q_cost',
    say('Raises heroes, from {0} a level.', 'Повышает уровень героев. Каждый уровень стоит от {0}.'),
  ],
  [
    q_god_break,
    'q_cost',
    say(
      'Lets heroes break through. Takes {0} or more.',
      'Чтобы герой совершил прорыв, нужно от {0} {0/штуки/штук/штук}.',
    ),
  ],
  [
    q_lucky_cost,
    'q_singlecost1',
    say('Pays for draws: {0} for one.', 'Нужно для призывов: по {0} {0/штуке/штуки/штук} за раз.'),
  ],
  [
    q_equip_streng,
    'q_cost',
    say(
      `Strengthens gear once you are level ${strengtheningLevel}. Takes {0} or more.`,
      `Усиливает вещи с вашего ${strengtheningLevel}-го уровня. Нужно от {0} {0/штуки/штук/штук}.`,
    ),
  ],
  [q_talent_potential, 'q_charging1', charges],
  [q_talent_potential, 'q_charging2', charges],
  [
    q_talent_potential,
    'q_advance',
    say(
      'Breaks the limit of a hero’s "Potential". Takes {0} or more.',
      'Чтобы снять предел «Потенциала» героя, нужно от {0} {0/штуки/штук/штук}.',
    ),
  ],
  [
    q_god_fire,
    'q_godfire_cost',
    say(
      'Feeds the divine fire. Takes {0} or more.',
      'Чтобы разжечь огонь богов, нужно от {0} {0/штуки/штук/штук}.',
    ),
  ],
  [
    q_magic_weapon,
    'q_upgrade_cost',
    say(
      'Raises magic weapons. Takes {0} or more.',
      'Чтобы улучшить чудо-оружие, нужно от {0} {0/штуки/штук/штук}.',
    ),
  ],
  [
    q_secret_weapon_lv,
    'q_upgrade_cost',
    say(
      'Raises secret weapons. Takes {0} or more.',
      'Чтобы улучшить тайное оружие, нужно от {0} {0/штуки/штук/штук}.',
    ),
  ],
  [
    q_holyrelic_level,
    'q_cost',
    say('Raises hallows. Takes {0} or more.', 'Чтобы усилить святыню, нужно от {0} {0/штуки/штук/штук}.'),
  ],
  [
    q_holyrelic_halo,
    'q_cost',
    say('Lights halos. Takes {0} or more.', 'Чтобы зажечь ореол, нужно от {0} {0/штуки/штук/штук}.'),
  ],
  [
    q_dragon_skill_up,
    'q_cost',
    say(
      'Teaches dragons. Takes {0} or more.',
      'Чтобы обучить дракона навыку, нужно от {0} {0/штуки/штук/штук}.',
    ),
  ],
  [
    q_dragon_stars_up,
    'q_cost',
    say(
      'Gives dragons stars. Takes {0} or more.',
      'Чтобы дать дракону звезду, нужно от {0} {0/штуки/штук/штук}.',
    ),
  ],
  [
    q_voyage_ship,
    'q_upgrade',
    say('Builds your ship. Takes {0} or more.', 'Чтобы улучшить корабль, нужно от {0} {0/штуки/штук/штук}.'),
  ],
  [
    q_guildtech,
    'q_cost',
    say('Teaches guild skills. Takes {0} or more.', 'Чтобы изучить навык гильдии, нужно от {0}.'),
  ],
  [
    q_temple_unlock,
    'q_price',
    say(
      'Opens places in the pantheon. Takes {0} or more.',
      'Чтобы открыть место в пантеоне, нужно от {0} {0/штуки/штук/штук}.',
    ),
  ],
  [
    q_magic_weapon,
    'q_lock_cost',
    say(
      'Seals lines of magic weapons. Takes {0} or more.',
      'Чтобы запечатать свойство чудо-оружия, нужно от {0} {0/штуки/штук/штук}.',
    ),
  ],
  [
    q_godexped_cost,
    'q_cost',
    say(
      'Sends heroes on expeditions. Takes {0} or more.',
      'Чтобы отправить героев в экспедицию, нужно от {0} {0/штуки/штук/штук}.',
    ),
  ],
  [
    q_godexped_main,
    'q_refresh_cost',
    say(
      'Brings other expeditions, for {0}.',
      'Меняет экспедиции на другие: по {0} {0/штуке/штуки/штук} за раз.',
    ),
  ],
  [
    q_sign_type,
    'q_unlock',
    say(
      'Lights signs of the sky. Takes {0} or more.',
      'Чтобы зажечь созвездие, нужно от {0} {0/штуки/штук/штук}.',
    ),
  ],
  [
    q_sign_break,
    'q_costcnt',
    say(
      'Lets signs of the sky rise. Takes {0} or more.',
      'Чтобы поднять созвездие на новую ступень, нужно от {0} {0/штуки/штук/штук}.',
    ),
  ],
  [
    q_godemblem_baptism,
    'q_refining',
    say('Changes arms. Takes {0} or more.', 'Чтобы омыть оружие, нужно от {0} {0/штуки/штук/штук}.'),
  ],
  [
    q_godemblem_enchant,
    'q_cost',
    say('Enchants arms, for {0}.', 'Зачаровывает оружие: по {0} {0/штуке/штуки/штук} за раз.'),
  ],
  [
    q_god_high_transfer,
    'q_cost',
    say(
      'Passes on what a hero has become. Takes {0} or more.',
      'Чтобы передать наследие героя, нужно от {0} {0/штуки/штук/штук}.',
    ),
  ],
  [
    q_refine_cost,
    'q_cost_item',
    say('Refines hallows. Takes {0} or more.', 'Чтобы закалить святыню, нужно от {0} {0/штуки/штук/штук}.'),
  ],
  [
    q_treasurehunt_cfg,
    'q_value',
    say(
      'Turns the wheel of the treasure hunt, for {0}.',
      'Крутит колесо поиска клада: по {0} {0/штуке/штуки/штук} за раз.',
    ),
  ],
];
/** What is taken one by one: the column of the item, and that of its worth. */
const meals: readonly (readonly [
  table: { readonly name: string },
  item: string,
  worth: string,
  words: string,
])[] = [
  [
    q_goods,
    'q_goods_id',
    'q_obtain',
    say(
      `Teaches your legion once you are level ${legionLevel}: {0} experience each.`,
      `Даёт легиону {0} опыта, с вашего ${legionLevel}-го уровня.`,
    ),
  ],
  [
    q_dragon_feed,
    'q_goods_id',
    'q_exp',
    say('Feeds dragons: {0} experience each.', 'Корм для драконов: даёт им {0} опыта.'),
  ],
  [q_talent_skill, 'q_book_id', 'q_id', say('Teaches a hero this talent.', 'Учит героя этому таланту.')],
  [q_sign_type, 'q_item_id', 'q_id', say('Raises the signs of the sky.', 'Повышает уровень созвездий.')],
];
/**
 * Has no number, as a currency has no single price.
 */
const buys = say('Buys things in the shops.', 'Этим платят в лавках.');

// Registers the sentences so that they are still recognised once a number stands in place of
// `{0}`. The set drops repeats, as `charges` appears twice among the prices.
for (const english of [...new Set(prices.map(([, , words]) => words)), ...meals.map(meal => meal[3])])
  sayWithNumber(english);

/**
 * Collects the pairs of item and count from all rows of a table. A row without the column gives an
 * empty text, and a number is turned into text first, so rows of different shapes can be read
 * alike.
 */
const pricesIn = (table: { readonly name: string }, column: string) =>
  rowsOf(table).flatMap(row => numberPairs(String(row[column] ?? '')));
/**
 * The prices as they were at the first call of `useOf`; price rows added after that are not seen.
 * Meals and shops are not kept, but read at each call.
 */
let named: { words: string; pairs: number[][] }[] | undefined;

/** What an item does for a player; nothing for one that no table takes. Ask for it when every file has named its prices. */
export function useOf(id: number): string | undefined {
  // Filled here and not on import, because at that time other files may not have added their rows
  // yet. Later calls skip the search through the tables.
  named ??= prices.map(([table, column, words]) => ({ words, pairs: pricesIn(table, column) }));
  // The order of `prices` decides: the first column that takes the item gives the sentence, and
  // later ones are not looked at. Gold pays for levels, breakthroughs and much else, but is
  // described by the levels, which come first.
  for (const { words, pairs } of named) {
    // Keeps the counts of this item from all rows: for breakthrough stones 10, 20, 30 and so on.
    const paid = pairs.flatMap(([item, count]) => (item === id ? [count] : []));
    // The lowest count is named, so breakthrough stones read "Takes 10 or more". The check for an
    // empty list is needed, as `Math.min` without arguments gives Infinity. `replace` changes the
    // first `{0}` only, so a sentence can have just one.
    if (paid.length) return words.replace('{0}', String(Math.min(...paid)));
  }
  // Reached when no price names the item. Here the id is compared strictly with the column, so the
  // table has to hold it as a number, not as text.
  for (const [table, item, worth, words] of meals) {
    const meal = rowsOf(table).find(row => row[item] === id);
    // The worth comes from the first row that has the item. Sentences without `{0}` stay as they
    // are, and for these the worth column has no effect.
    if (meal) return words.replace('{0}', String(meal[worth]));
  }
  // Asked last, so an item that has a use of its own is described by that use even if shops take
  // it too. What nobody takes gives undefined.
  return rowsOf(q_shop).some(row => row.q_cost_id === id) ? buys : undefined;
}
