/*
 * Fills the tables of the altar while the module loads, and exports the ids that other content
 * builds on. A draw type ties a row of q_lucky_cost, its price, to a row of q_probability, its
 * pools and their percents. The number of a pool then leads to the prizes in q_luckdraw, where
 * q_type means the pool and no longer the draw. So the pool numbers that `odds` writes must be the
 * ones under which `prizes` files things, or a draw would lead to an empty pool. The tickets
 * defined first are the price of draws and return as goods in the score boxes and the dragon card.
 */
import { FOR_EVER } from '../../src/data/config/giftPackProtoManager';
import * as tables from '../../src/data/config/holyLand/jiTanCostProtoManager';
import { q_recharge } from '../../src/data/config/moneyTables';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { PageUIType } from '../../src/framework/pageUIType';
import { ARM_KINDS, armId, GEM_DUST } from './arms';
import { rows, upTo } from './content';
import { dragonKinds } from './dragonKinds';
import { DRAGON_FOODS, DRAGON_SCALE, pieceOfDragon } from './dragons';
import { heroes } from './heroes';
import { BREAKTHROUGH_STONE, DIAMONDS, FRIENDSHIP, GOLD, items } from './items';
import { privilege } from './products';
import { say } from './say';

// The altar: its kinds of draws, what lies in their pools, and what their scores bring.

const { DrawType, Rolled } = tables;

/**
 * Ids of items. They serve as keys for `items`, and inside strings of the form "id,count" for
 * prices and rewards, so a changed id has to reach all of these through this object.
 */
export const Ticket = {
  common: 1500500070,
  high: 1500500080,
  arm: 1500500171,
  highArm: 1500500179,
  dragon: 1500500220,
} as const;
export const MOON_DRAW = 11;
/**
 * The order matters: the first card is the base from which the price of the others is counted
 * down.
 */
export const BLACK_CARDS = [6, 7, 8] as const;
export const DRAGON_CARD = 1005;
export const DRAGON_CARD_PRODUCT = 8105;
export const ARM_ALTAR = 168;
export const DRAGON_ALTAR = 6005;
/**
 * Used twice, so that the dragon altar and the dragon card ask for the same level.
 */
const DRAGON_LEVEL = 16;

/**
 * The places arrive as rest arguments and become the `ways` of the item. Their union type lets
 * only these five names through, so a misspelt place fails to compile.
 */
const ticket = (
  name: string,
  icon: string,
  quality: number,
  ...places: readonly ('tasks' | 'story' | 'stages' | 'armSummon' | 'dragonSummon')[]
) => ({
  name,
  icon,
  quality,
  about: say('Lay it on the altar and see what comes.', 'Потратьте на призыв и ждите чуда.'),
  ways: places,
});
// The brackets make the value of each ticket id the key, not its name.
items({
  [Ticket.common]: ticket(say('Summoning scroll', 'Свиток призыва'), 'scroll', 3, 'tasks', 'story'),
  [Ticket.high]: ticket(say('Star crystal', 'Звёздный кристалл'), 'crystal-gold', 5, 'stages'),
  [Ticket.arm]: ticket(say('Iron key', 'Железный ключ'), 'key-blue', 3, 'armSummon'),
  [Ticket.highArm]: ticket(say('Golden key', 'Золотой ключ'), 'key-gold', 5, 'armSummon'),
  [Ticket.dragon]: ticket(say('Dragon horn', 'Драконий рог'), 'horn-red', 5, 'dragonSummon'),
});

// Both altars are pages of one type and differ by q_page_foot. Their ids are exported, so other
// modules can refer to the same functions.
rows(q_funcopen, [
  {
    q_id: ARM_ALTAR,
    q_title: say('Arm summon', 'Призыв оружия'),
    q_needlv: 12,
    q_ui_type: PageUIType.altar,
    q_page_foot: 1,
  },
  {
    q_id: DRAGON_ALTAR,
    q_title: say('Dragon summon', 'Призыв драконов'),
    q_needlv: DRAGON_LEVEL,
    q_ui_type: PageUIType.altar,
    q_page_foot: 2,
  },
  { q_id: 7007, q_title: say('Friends’ summon', 'Призыв дружбы'), q_needlv: 5, q_ui_type: -1 },
]);

/**
 * Fits the price in `forTickets`, where ten draws cost the diamonds of nine. It is set only when a
 * draw has a price in diamonds.
 */
const cheaper = say('A tenth cheaper', 'Скидка 10%');
/** A ticket a draw, or diamonds in its place; one draw a day is free. */
const forTickets = (id: number, diamonds = 0) => ({
  q_freenum: 1,
  q_freetime: -1,
  q_singlecost1: `${id},1`,
  q_tencost1: `${id},10`,
  q_singlecost2: diamonds ? `${DIAMONDS},${diamonds}` : '',
  q_tencost2: diamonds ? `${DIAMONDS},${diamonds * 9}` : '',
  q_text: diamonds ? cheaper : '',
});

// Where a row sets q_freenum to 0, this must come after the spread of `forTickets`, since the
// later key wins; before it, the draw would get its free turn back. With 220 diamonds a draw, ten
// cost 1980. The black cards have a price for ten only, 500 less for each further card: 6000, 5500
// and 5000. Friendship has neither a free draw nor a cheaper ten.
rows(tables.q_lucky_cost, [
  {
    q_type: DrawType.common,
    q_name: say('Common summon', 'Простой призыв'),
    q_desc: say(
      'Whoever happens to pass by. Now and then a legend does.',
      'Придёт тот, кто шёл мимо. Иногда это легенда.',
    ),
    q_uibg: 'zh_common_bg',
    ...forTickets(Ticket.common),
  },
  {
    q_type: DrawType.high,
    q_name: say('Star summon', 'Звёздный призыв'),
    q_desc: say(
      'Heroes of three to five stars. Ten bring one of four or more.',
      'Герои с 3–5 звёздами. Из десяти хотя бы один — с 4 звёздами.',
    ),
    q_uibg: 'zh_high_bg',
    ...forTickets(Ticket.high, 220),
  },
  ...BLACK_CARDS.map(q_type => ({
    q_type,
    q_name: say('Black card', 'Чёрная карта'),
    q_desc: say(
      'Only for holders of the card: nobody below four stars.',
      'Только владельцам карты: от четырёх звёзд.',
    ),
    q_uibg: 'zh_black_bg',
    q_tencost2: `${DIAMONDS},${6000 - 500 * (q_type - BLACK_CARDS[0])}`,
  })),
  {
    q_type: MOON_DRAW,
    q_name: say('Moon summon', 'Лунный призыв'),
    q_desc: say('While the moon is full, light and shadow answer.', 'В полнолуние отвечают свет и тень.'),
    q_uibg: 'zh_moon_bg',
    q_activity: 1,
    ...forTickets(Ticket.high, 220),
    q_freenum: 0,
  },
  {
    q_type: DrawType.friendship,
    q_name: say('Friends’ summon', 'Призыв дружбы'),
    q_desc: say(
      'Friends of your friends would like to meet you.',
      'Друзья ваших друзей хотят познакомиться.',
    ),
    q_uibg: 'zh_friend_bg',
    q_singlecost1: `${FRIENDSHIP},100`,
    q_tencost1: `${FRIENDSHIP},1000`,
  },
  {
    q_type: DrawType.commonArm,
    q_name: say('Iron gate', 'Железные врата'),
    q_desc: say('Arms of the first two levels lie behind it.', 'За ними оружие первых двух уровней.'),
    q_getitem: `${GEM_DUST},2`,
    ...forTickets(Ticket.arm, 60),
  },
  {
    q_type: DrawType.highArm,
    q_name: say('Golden gate', 'Золотые врата'),
    q_desc: say('Arms up to the fourth level lie behind it.', 'За ними оружие до четвёртого уровня.'),
    q_getitem: `${GEM_DUST},10`,
    ...forTickets(Ticket.highArm, 240),
    q_freenum: 0,
  },
  {
    q_type: DrawType.dragon,
    q_name: say('Dragon summon', 'Призыв драконов'),
    q_desc: say(
      'Blow the horn: shards of eggs and food for dragons roll out of the nest.',
      'Трубите: из гнезда катятся осколки яиц и корм для драконов.',
    ),
    ...forTickets(Ticket.dragon, 200),
  },
]);

/** The pools of heroes are named after their stars, those of arms after their level. */
export const Pool = { hero: 0, moon: 10, arm: 2000, dragonFood: 3001, dragonShard: 3002 } as const;

/**
 * The place of a percent in the list gives its pool: base + place, counted from 1. Zeros stay in
 * q_gailv, to keep the places, but drop out of q_jackid. So [85, 15] with base 2000 gives "85,15"
 * and "2001,85;2002,15", while [0, 0, 66, 26, 8] with base 0 gives "3,66;4,26;5,8".
 */
const odds = (q_type: number, base: number, percents: readonly number[]) => ({
  q_type,
  q_gailv: percents.join(','),
  q_jackid: percents.flatMap((percent, i) => (percent ? `${base + i + 1},${percent}` : [])).join(';'),
});
// The percents of each row add up to 100; keep it so when one changes. The moon and the dragons
// write q_jackid by hand, because their pools don't follow one another from a single base.
rows(tables.q_probability, [
  odds(DrawType.common, Pool.hero, [0, 45, 45, 9, 1]),
  odds(DrawType.high, Pool.hero, [0, 0, 66, 26, 8]),
  odds(DrawType.friendship, Pool.hero, [0, 30, 52, 15, 3]),
  ...BLACK_CARDS.map(type => odds(type, Pool.hero, [0, 0, 0, 75, 25])),
  { q_type: MOON_DRAW, q_jackid: `3,55;4,20;${Pool.moon},25` },
  odds(DrawType.commonArm, Pool.arm, [85, 15]),
  odds(DrawType.highArm, Pool.arm, [0, 70, 25, 5]),
  { q_type: DrawType.dragon, q_jackid: `${Pool.dragonFood},60;${Pool.dragonShard},40` },
]);

/**
 * q_type is the pool. Every hero has the same weight, so within a pool of heroes none is likelier
 * than another unless it is listed twice.
 */
const hero = (q_type: number, q_item_id: number, q_star = 0) => ({
  q_type,
  q_kind: Rolled.god,
  q_item_id,
  q_num: 1,
  q_star,
  q_rate2: 10,
});
/**
 * Like `hero`, but for a pile of q_num items. The weight can be set, which the dragon shards use.
 */
const thing = (q_type: number, q_item_id: number, q_num: number, q_rate2 = 10) => ({
  q_type,
  q_kind: Rolled.item,
  q_item_id,
  q_num,
  q_rate2,
});
/**
 * A hero can have several rows: one in the pool of its stars, one in pool 2 with q_star 2 if it
 * has three stars, and one in the moon pool if it is of light or shadow. Foods come in piles of 3,
 * 2 and 1 by their order, so a fourth would get a count of 0. Shards weigh 20, 18, 16 and so on,
 * which would reach 0 at an eleventh kind of dragon.
 */
const prizes = [
  ...heroes.map(({ id, stars }) => hero(stars, id)),
  // the plain ones also come as novices
  ...heroes.filter(({ stars }) => stars === 3).map(({ id }) => hero(2, id, 2)),
  ...heroes
    .filter(({ element }) => ['light', 'shadow'].includes(element))
    .map(({ id }) => hero(Pool.moon, id)),
  ...upTo(4).flatMap(level =>
    upTo(3).flatMap(type =>
      upTo(ARM_KINDS).map(kind => thing(Pool.arm + level, armId(type, kind, level), 1)),
    ),
  ),
  ...Object.keys(DRAGON_FOODS).map((id, i) => thing(Pool.dragonFood, Number(id), 3 - i)),
  thing(Pool.dragonFood, DRAGON_SCALE, 5),
  ...Object.keys(dragonKinds).map((_, i) => thing(Pool.dragonShard, pieceOfDragon(i + 1), 5, 20 - 2 * i)),
];
// Ids follow the place in the list, so a new hero or arm shifts the ids of all prizes behind it.
rows(
  tables.q_luckdraw,
  prizes.map((prize, i) => ({ q_id: i + 1, ...prize })),
);

rows(tables.q_power, [{ q_id: 1, q_cost: 1000, q_vip_requirement: 1 }]);
/** The VIP levels of the three cards, and the hours of their advert. */
rows(tables.q_blackcard_cfg, [
  { q_id: 3, q_param: 3 },
  { q_id: 5, q_param: 9 },
  { q_id: 6, q_param: 12 },
  { q_id: 7, q_param: 24 },
]);

/**
 * Each box needs 100 points more than the one before, so five awards open at 100 to 500. An award
 * may hold several goods, joined by ";".
 */
const boxes = (awards: readonly string[]) =>
  awards.map((q_award, i) => ({ q_id: i + 1, q_score: 100 * (i + 1), q_award }));
rows(
  tables.q_godemblem_award,
  boxes([
    `${GEM_DUST},50;${GOLD},20000`,
    `${Ticket.arm},5`,
    `${armId(1, 1, 3)},1`,
    `${Ticket.highArm},3`,
    `${armId(2, 1, 4)},1`,
  ]),
);
// Three boxes, at 100, 200 and 300 points.
rows(
  tables.q_dragon_award,
  boxes([`${DRAGON_SCALE},20;${BREAKTHROUGH_STONE},20`, `${Ticket.dragon},3`, `${pieceOfDragon(2)},20`]),
);

/**
 * Shared by the privilege and by its product, so that the name and the goods are the same in both
 * tables.
 */
const card = {
  q_name: say('Dragon pack', 'Дар дракона'),
  q_reward: `${Ticket.dragon},10;${DRAGON_SCALE},30;${DIAMONDS},300`,
};
// q_productId has to be the q_id of the row in q_recharge below, which holds the prices.
privilege(
  say(
    'One more free dragon summon every day, and at once:',
    'Ещё один бесплатный призыв драконов в день, и сразу:',
  ),
  {
    q_id: DRAGON_CARD,
    ...card,
    q_type: 1,
    q_productId: DRAGON_CARD_PRODUCT,
    q_buying_cycle: FOR_EVER,
    q_limit: DRAGON_LEVEL,
    q_icon: 'welfare_egg',
  },
);
rows(q_recharge, [
  { q_id: DRAGON_CARD_PRODUCT, ...card, q_cost: 499, q_cost_dollar: 499, q_cost_euro: 499, q_cost_sur: 449 },
]);
