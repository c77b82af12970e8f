/*
 * Builds the rows of the shops from one list: what is sold, how a shop is refreshed, what its tab
 * looks like, and the ways that lead a player to it. Goods are short tuples here, and the first
 * call of rows spreads each into a full row with its number, price and daily limit. The later
 * calls walk the same list again, so a shop added to it turns up in all four tables. A shop's id
 * ties those rows together, while its place in the list decides its tab. The calls run once, as
 * the module is loaded.
 */
import { DEVIL_COIN } from '../../src/data/config/devil/devilTables';
import { GUILD_CONTRIBUTION } from '../../src/data/config/guild/guildTables';
import { q_getways } from '../../src/data/config/itemGetWayProtoManager';
import { PEAK_COIN } from '../../src/data/config/peakArena/topArenaProtoMgr';
import { q_shop_desc } from '../../src/data/config/shopPages';
import { q_shop, q_shop_rule } from '../../src/data/config/shopProtoManager';
import { ABYSS_HEARTS } from './abyss';
import { TOKEN_PRICE, Token } from './activityDraws';
import { Box, Pieces, STRAW_HAT } from './boxes';
import { WAR_GLORY, WAR_MERIT } from './campWar';
import { rows } from './content';
import { FORCE } from './crossModes';
import { DIVINE_EMBER } from './divineFire';
import { ELEMENT_ORB } from './elementSummon';
import { FAIR_WIND } from './heroExpedition';
import { TURNING_GLASS } from './heroRecycling';
import { BREAKTHROUGH_STONE, DIAMONDS, GOLD, HERO_EXPERIENCE, HONOUR, NAME_TAG } from './items';
import { SEALS } from './pantheon';
import { NAME_PRICE } from './profileTexts';
import { say } from './say';
import { Charm } from './smelt';
import { STAR_COINS } from './twelveStars';
import { FIRST_SHOP_WAY, ways } from './ways';

/**
 * The number of the diamond shop, named because two places must agree on it: the shop's own entry
 * below, and the test that lets the sales count there and nowhere else. If the two differed, its
 * goods would lose their reductions.
 */
const TREASURES = 2;

/**
 * A shop: its number, its name, what it takes, and its goods as item, count, price, how often a day (0: any), and what
 * it takes for them if that is something else.
 */
const shops = [
  {
    id: 1,
    name: say('Market', 'Лавка'),
    money: GOLD,
    renewed: true,
    goods: [
      // Newcomers are led to buy it, so it must help them at once.
      [HERO_EXPERIENCE, 200, 500, 3],
      [1500460001, 5, 500, 3],
      [BREAKTHROUGH_STONE, 10, 4000, 5],
      [1500460004, 1, 200, 0],
      [1500460002, 1, 2500, 1],
      [1500470001, 1, 5, 3, DIAMONDS],
      [1500460003, 1, 9000, 1],
      [Box.lucky, 1, 6000, 5],
      [Box.jewels, 1, 12000, 5],
      [Box.smiths, 1, 15000, 3],
    ],
  },
  {
    id: TREASURES,
    name: say('Treasures', 'Сокровища'),
    money: DIAMONDS,
    renewed: false,
    goods: [
      [1500450201, 1, 100, 0],
      [1500450202, 1, 300, 0],
      [NAME_TAG, 1, NAME_PRICE, 0],
      [1500450090, 1, 50, 0],
      [1500470002, 1, 280, 2],
      [STRAW_HAT, 1, 150, 0],
      [Box.wheel, 1, 60, 0],
      // No more than a quick fight, which brings the same.
      [Box.idle, 1, 20, 3],
      [Box.heroes, 1, 600, 1],
      [Pieces.skin, 10, 200, 0],
      ...Object.values(Token).map(token => [token, 1, token === Token.cards ? 10 : TOKEN_PRICE, 0] as const),
      ...Object.values(Charm).map((charm, i) => [charm, 1, i % 2 ? 100 : 30, 0] as const),
    ],
  },
  {
    id: 6,
    name: say('Arena shop', 'Лавка арены'),
    money: HONOUR,
    renewed: false,
    goods: [
      [BREAKTHROUGH_STONE, 20, 200, 5],
      [1500450201, 1, 350, 2],
    ],
  },
  {
    id: 5,
    name: say('Airship shop', 'Лавка аэронавта'),
    money: GOLD,
    renewed: false,
    goods: [
      [TURNING_GLASS, 1, 30_000, 5],
      [DIVINE_EMBER, 5, 50_000, 4],
      [FAIR_WIND, 1, 5000, 3],
      [SEALS, 100, 20_000, 5],
    ],
  },
  {
    id: 19,
    name: say('Peak shop', 'Лавка вершины'),
    money: PEAK_COIN,
    renewed: false,
    goods: [
      [BREAKTHROUGH_STONE, 50, 200, 5],
      [Box.heroes, 1, 1200, 1],
    ],
  },
  {
    id: 3,
    name: say('Guild shop', 'Лавка гильдии'),
    money: GUILD_CONTRIBUTION,
    renewed: false,
    goods: [
      [BREAKTHROUGH_STONE, 20, 150, 5],
      [Box.lucky, 1, 100, 3],
      [Box.smiths, 1, 300, 2],
      [Box.heroes, 1, 1500, 1],
    ],
  },
  {
    id: 7,
    name: say('Star shop', 'Лавка звёзд'),
    money: STAR_COINS,
    renewed: false,
    goods: [
      [1500500170, 1, 300, 1],
      [ELEMENT_ORB, 1, 400, 2],
    ],
  },
  {
    id: 15,
    name: say('Camp shop', 'Лавка лагеря'),
    money: WAR_MERIT,
    renewed: false,
    goods: [
      [BREAKTHROUGH_STONE, 20, 60, 5],
      [1500450202, 1, 300, 1],
      [Box.heroes, 1, 60, 1, WAR_GLORY],
    ],
  },
  {
    id: 9,
    name: say('Abyss shop', 'Лавка бездны'),
    money: ABYSS_HEARTS,
    renewed: false,
    goods: [
      [BREAKTHROUGH_STONE, 20, 60, 5],
      [1500450201, 2, 50, 3],
      [Box.jewels, 1, 250, 1],
    ],
  },
  {
    id: 16,
    name: say('Force shop', 'Лавка доблести'),
    money: FORCE,
    renewed: false,
    goods: [
      [BREAKTHROUGH_STONE, 20, 400, 5],
      [1500450202, 1, 1500, 2],
      [Box.smiths, 1, 1200, 3],
      [Box.heroes, 1, 6000, 1],
    ],
  },
  {
    id: 17,
    name: say('Ladder', 'Лестница'),
    money: HONOUR,
    renewed: false,
    goods: [
      [1500450202, 1, 900, 1],
      [BREAKTHROUGH_STONE, 30, 250, 5],
      [Box.jewels, 1, 400, 3],
    ],
  },
  {
    id: 18,
    name: say('Masters', 'Мастера'),
    money: HONOUR,
    renewed: false,
    goods: [
      [1500470002, 1, 800, 1],
      [BREAKTHROUGH_STONE, 40, 300, 5],
      [Box.heroes, 1, 1500, 1],
    ],
  },
  {
    id: 20,
    name: say('Island shop', 'Лавка островов'),
    money: HONOUR,
    renewed: false,
    goods: [
      [1500450201, 1, 350, 2],
      [BREAKTHROUGH_STONE, 30, 250, 5],
      [Box.jewels, 1, 400, 3],
    ],
  },
  {
    id: 8,
    name: say('Devil shop', 'Лавка демонов'),
    money: DEVIL_COIN,
    renewed: false,
    goods: [
      [BREAKTHROUGH_STONE, 20, 120, 5],
      [Box.lucky, 1, 180, 3],
    ],
  },
] as const;

/** The straw crown is sold by term. Each term has a number of its own, by which it is bought. */
const crownTerms = {
  q_term_select: '1',
  q_buy_7id: 2901,
  q_original_7cost: 200,
  q_now_7cost: 150,
  q_buy_30id: 2902,
  q_original_30cost: 800,
  q_now_30cost: 500,
  q_buy_foreverid: 2903,
  q_original_forevercost: 3000,
  q_now_forevercost: 1800,
};

/** What is left of the full price, in tenths, of the goods on sale. */
const sales: Readonly<Record<number, number>> = { 1500470002: 8, [Box.idle]: 5 };

// A good's number is its shop's id times 1000 plus its place from 1, so the third good of shop 15
// is 15003. Putting a good in the middle of a list renumbers those after it, so new ones are
// better added at the end. The terms of the straw crown, 2901 to 2903, lie in the thousand of shop
// 2, whose list must stay shorter than that. A good without a fifth entry costs the shop's money;
// the hero box in shop 15 names WAR_GLORY and so isn't paid in WAR_MERIT. Item 1500470002 is
// reduced in shop 2 but not in shop 18.
rows(
  q_shop,
  shops.flatMap(({ id, money, goods }) =>
    goods.map(([q_item_id, q_num, q_price, q_buy_limit, q_cost_id = money], i) => ({
      q_id: id * 1000 + i + 1,
      q_type: id,
      q_item_id,
      q_num,
      q_cost_id,
      q_price,
      q_Price2: id === TREASURES ? (sales[q_item_id] ?? 0) : 0,
      q_buy_limit,
      q_end_level: 999,
      q_order: i,
      ...(q_item_id === STRAW_HAT && crownTerms),
    })),
  ),
);

// One rule for each shop, with the same id. Only the Market is marked as renewed, so it alone gets
// a refresh limit of 10 and the manual flag; the others get 0 for both and the other renew type.
// DIAMONDS stands in q_cost_id whatever the goods cost, since their own price is in the rows of
// q_shop. The shop's money goes to q_money_show, which is PEAK_COIN for shop 19.
rows(
  q_shop_rule,
  shops.map(({ id, money, renewed }) => ({
    q_id: id,
    q_dynamic_shop: renewed ? 1 : 0,
    q_renew_type: renewed ? 0 : 1,
    q_renew_desc: 'refresh,freeRefresh',
    q_refresh_limit: renewed ? 10 : 0,
    q_manual: renewed ? 1 : 0,
    q_cost_id: DIAMONDS,
    q_money_show: money,
  })),
);

/**
 * The function that opens a shop unless ownFunctions names another. It is used both in the
 * description of the tabs and in the ways, so a change here reaches both.
 */
const SHOP_FUNCTION = 120;
/** By shop, for those that a function of their own opens. */
const ownFunctions: Readonly<Record<number, number>> = { 8: 201 };
// All shops share one row, with a bar between shops and commas between the fields of a shop. The
// Market becomes "Market,shop_1.png,Market,0,1,120", and shop 8 ends in 201 because it has a
// function of its own. A comma or a bar in a shop's name would shift the fields, so names must do
// without them.
rows(q_shop_desc, [
  {
    q_id: 1,
    q_desc: shops
      .map(({ id, name }) => `${name},shop_${id}.png,${name},0,${id},${ownFunctions[id] ?? SHOP_FUNCTION}`)
      .join('|'),
  },
]);
// The way's number comes from the shop's id, but its target from the shop's place in the list,
// counted from 0. Shop 19 stands fifth, so its way is FIRST_SHOP_WAY + 19 and leads to "120_4".
// Moving a shop in the list therefore changes the targets, though the numbers of the ways stay.
// The ids go up to 20, and that many numbers after FIRST_SHOP_WAY belong to shops.
rows(
  q_getways,
  shops.map(({ id }, tab) => ({
    q_id: FIRST_SHOP_WAY + id,
    q_typeId: `${SHOP_FUNCTION}_${tab}`,
    q_descid: ways.shop,
    q_Icon: 'coins',
  })),
);
