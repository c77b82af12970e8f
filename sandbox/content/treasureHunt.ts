/*
 * Sets up two wheels of prizes, the tokens that turn them, their settings and a shop for the
 * points they bring. Both wheels are made from the same `cells` with the same chances; `richness`
 * only multiplies the counts. The shop is held together by its number, which its page, its rule
 * and its wares all repeat.
 */
import {
  HuntTicket,
  q_treasurehunt,
  q_treasurehunt_cfg,
} from '../../src/data/config/holyLand/treasureHuntProtoMgr';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_shop_desc } from '../../src/data/config/shopPages';
import { q_shop, q_shop_rule } from '../../src/data/config/shopProtoManager';
import { rows } from './content';
import { BREAKTHROUGH_STONE, DIAMONDS, GOLD, HERO_EXPERIENCE, items } from './items';
import { say } from './say';
import { Charm } from './smelt';
import { texts } from './texts';

/**
 * A negative id, used both as an item and as the money of the shop.
 */
export const HUNT_POINTS = -23;
const [BEAD, GOLDEN_BEAD, CRYSTALS] = [1500450201, 1500450202, -22];

items({
  [HuntTicket.ordinary]: {
    name: say('Lucky token', 'Жетон удачи'),
    icon: 'key-blue',
    quality: 3,
    about: say('Turns the lucky wheel once.', 'Крутит колесо удачи один раз.'),
  },
  [HuntTicket.senior]: {
    name: say('Royal token', 'Царский жетон'),
    icon: 'key-gold',
    quality: 5,
    about: say('Turns the royal wheel once.', 'Крутит царское колесо один раз.'),
  },
  [HUNT_POINTS]: {
    name: say('Hunt points', 'Очки поиска'),
    icon: 'dice',
    quality: 4,
    about: say('Every turn of a wheel brings some.', 'Их приносит каждый оборот колеса.'),
  },
});

/** By cell: its chance of 10,000, and the things of which it holds one. */
const cells: readonly (readonly [chance: number, ...things: (readonly [item: number, count: number])[]])[] = [
  [2500, [GOLD, 5000]],
  [300, [GOLDEN_BEAD, 1]],
  [2000, [BREAKTHROUGH_STONE, 10]],
  [800, [Charm.clover, 1], [Charm.ember, 1]],
  [2500, [HERO_EXPERIENCE, 3000]],
  [200, [Charm.goldenClover, 1], [Charm.sunEmber, 1]],
  [1000, [CRYSTALS, 20]],
  [700, [BEAD, 1], [DIAMONDS, 30]],
];
/** By wheel. */
const richness = [1, 4];

// The chances of the eight cells add up to 10,000, so raising one means lowering another. Ids
// leave a hundred for each wheel: 100 to 107, then 200 to 207. The fourth cell of the second wheel
// is 203 and offers "1,item,4" for each of its two charms, joined by ";", because its counts of 1
// are multiplied by 4.
rows(
  q_treasurehunt,
  richness.flatMap((times, wheel) =>
    cells.map(([q_probability, ...things], cell) => ({
      q_id: 100 * (wheel + 1) + cell,
      q_type: wheel + 1,
      q_level: '1,999',
      q_location: cell + 1,
      q_itemList: things.map(([item, count]) => `1,${item},${count * times}`).join(';'),
      q_probability,
    })),
  ),
);

/**
 * Five boxes in one string, each as number, luck, diamonds and beads. With `times` 3 the last is
 * box 5 at 1000 luck, with 20 × 3 × 5 = 300 diamonds and 3 beads.
 */
const boxes = (times: number) =>
  [200, 400, 600, 800, 1000]
    .map((luck, i) => `${i + 1},${luck},${DIAMONDS},${20 * times * (i + 1)},${BEAD},${times}`)
    .join(';');

// The names become the ids of the rows, and all values are text. On the ordinary wheel 15 turns
// cost 12 tokens, while ten on the senior one cost ten, so only the first gives something off.
rows(
  q_treasurehunt_cfg,
  Object.entries({
    ORDINARY_PER_CONSUME: `${HuntTicket.ordinary},1`,
    ORDINARY_CONTINUATION_CONSUME: `${HuntTicket.ordinary},12`,
    ORDINARY_CONTINUATION_TIMES: '15',
    ORDINARY_CONTINUATION_CONDITION: '2,20',
    ORDINARY_REFRESH_CONSUME: `${DIAMONDS},20`,
    ORDINARY_REFRESH_FREE: '1',
    ORDINARY_LUCK_REWARD: boxes(1),
    ORDINARY_BUY_MAX: '50',
    ORDINARY_COST: `${DIAMONDS},50`,
    SENIOR_PER_CONSUME: `${HuntTicket.senior},1`,
    SENIOR_CONTINUATION_CONSUME: `${HuntTicket.senior},10`,
    SENIOR_CONTINUATION_TIMES: '10',
    SENIOR_REFRESH_CONSUME: `${DIAMONDS},50`,
    SENIOR_REFRESH_FREE: '1',
    SENIOR_LUCK_REWARD: boxes(3),
  }).map(([q_id, q_value]) => ({ q_id, q_value })),
);

/**
 * Repeated in the page, the rule and each ware; they have to agree, or the shop would stand
 * without its goods.
 */
const SHOP = 11;
const SHOP_PAGE = 9;
const SHOP_FUNCTION = 421;
const shopName = say('Hunt shop', 'Лавка клада');
// The fields are parted by commas, so a comma in the name of the shop would shift all that follow.
rows(q_shop_desc, [
  { q_id: SHOP_PAGE, q_desc: `${shopName},shop_${SHOP}.png,${shopName},0,${SHOP},${SHOP_FUNCTION}` },
]);
rows(q_shop_rule, [
  {
    q_id: SHOP,
    q_renew_type: 1,
    q_renew_desc: 'refresh,freeRefresh',
    q_cost_id: DIAMONDS,
    q_money_show: HUNT_POINTS,
  },
]);
// Ids are 11001 to 11004, by place. Wares are paid for in hunt points, although the rule above
// names diamonds as its own cost.
rows(
  q_shop,
  [
    [HuntTicket.senior, 150],
    [BEAD, 100],
    [GOLDEN_BEAD, 300],
    [Charm.goldenClover, 120],
  ].map(([q_item_id, q_price], i) => ({
    q_id: SHOP * 1000 + i + 1,
    q_type: SHOP,
    q_item_id,
    q_num: 1,
    q_cost_id: HUNT_POINTS,
    q_price,
    q_end_level: 999,
    q_order: i,
  })),
);

rows(q_prompt_def, [
  { q_id: 137002, q_text: say('Not enough diamonds for new prizes.', 'Не хватает алмазов на новые призы.') },
  {
    q_id: 137003,
    q_text: say('New prizes come when the wheel stands.', 'Призы меняются, когда колесо стоит.'),
  },
  { q_id: 137006, q_text: say('Let the wheel stop first.', 'Дождитесь остановки колеса.') },
]);

// The names of 659 and 660 are lists, which `texts` joins with "|", so no entry may contain that
// sign. The order of 660 is that of the wheels.
texts({
  659: [say('Wheels', 'Колёса'), shopName],
  660: [say('Lucky wheel', 'Колесо удачи'), say('Royal wheel', 'Царское колесо')],
  661: say('Again ×{0}', 'Ещё ×{0}'),
  664: say('Buy for {0}{1}', 'Купить за {0}{1}'),
  665: say('No great find yet. Be the first!', 'Больших находок пока нет. Будьте первым!'),
  666: say('Skip the spin', 'Без вращения'),
  tanbao_1: say('Spin ×{0}', 'Крутить ×{0}'),
});
