/*
 * Puts up for sale the cards, passes, privileges, funds and packs that pay out over many days, and
 * fills the tables that describe their rewards. Everything runs once, when the module loads. For
 * all but the two passes and the scout's licence, the value that product() returns goes into the
 * row that refers to the sale, so a row can't point at a product that was never registered. The
 * passes use their own ids instead, and their prices and daily diamonds come from the same objects
 * for the shop and for the texts. rows() only gathers: if a key comes twice, the first row stays
 * and a clash is noted.
 */
import * as inner from '../../src/data/config/activities/innerActivityTables';
import {
  FOR_EVER,
  q_fund_plan,
  q_high_fund_plan,
  q_return_gift,
} from '../../src/data/config/giftPackProtoManager';
import { q_month_card, q_subscribe } from '../../src/data/config/moneyTables';
import { rows } from './content';
import { levelOfFunction } from './functions';
import { QUICK_CARD, SCOUT_CARD } from './heroExpedition';
import { BREAKTHROUGH_STONE, DIAMONDS, HERO_EXPERIENCE } from './items';
import { listAfterDiamonds, PACK, privilege, product } from './products';
import { say } from './say';
import { texts } from './texts';

// What is bought once and pays for a long time.

export const goldenCard = { q_id: 1, q_cost_diamond: 1280 };
// rows() keeps the object it is given, not a copy. The exported goldenCard is therefore the
// table's own row, and whoever changes it changes the table.
rows(q_month_card, [goldenCard, { q_id: 2, q_cost_diamond: 300 }]);

/**
 * The q_type under which both passes are listed after the diamonds.
 */
const SUBSCRIPTION = 12;
/** How long month cards, passes and favours pay. */
export const DAYS = 30;

/** With the diamonds of a day, and how much more gold is found while the player is away, in percent. */
const royalPass = { id: 1201, name: say('Royal pass', 'Пропуск короля'), cents: 999, daily: 200, gold: 20 };
/**
 * It has the same fields as the royal pass, since one loop sells both.
 */
const knightsPass = {
  id: 1202,
  name: say("Knight's pass", 'Пропуск рыцаря'),
  cents: 499,
  daily: 80,
  gold: 10,
};
/**
 * Whatever is added here is sold by the loop below, but the rows of q_subscribe name the two
 * passes directly and have just two columns of values. A third pass would be on sale without its
 * benefits being shown.
 */
export const passes = [royalPass, knightsPass];

// They are sold in the hub and among the diamonds, where they show what a whole month brings.
for (const { id, name, cents, daily } of passes) {
  // The product itself carries only the amount of one day. The sum of the month stands in the
  // listing alone.
  product(id, name, cents, { q_daily: daily });
  // What the whole term brings: 30 × 200 = 6000 diamonds for the royal pass, 30 × 80 = 2400 for
  // the knight's.
  const q_reward = `${DIAMONDS},${DAYS * daily}`;
  listAfterDiamonds(id, cents, { q_type: SUBSCRIPTION, q_reward, q_display_id: id });
}

// One row for each benefit, one column for each pass: q_values_month is the royal pass,
// q_values_month2 the knight's. The numbers are read from the passes, so the diamonds shown are
// those the product pays, 200 and 80. The 30 days, however, are written out in the text and don't
// follow DAYS.
rows(q_subscribe, [
  {
    q_id: 1,
    q_title: say('Every day', 'Каждый день'),
    q_text: say(
      '{0} diamonds each morning for 30 days, from tomorrow on. What you miss comes when you are back.',
      '30 дней, начиная с завтрашнего, вы каждое утро получаете {0} {0/алмаз/алмаза/алмазов}. Пропущенное придёт, когда вы вернётесь.',
    ),
    q_values_month: String(royalPass.daily),
    q_values_month2: String(knightsPass.daily),
  },
  {
    q_id: 2,
    q_title: say('While you are away', 'Пока вас нет'),
    q_text: say('Your heroes find {0}% more gold.', 'Герои находят на {0}% больше золота.'),
    q_values_month: String(royalPass.gold),
    q_values_month2: String(knightsPass.gold),
  },
]);

/**
 * Made before the two tables below, since the first of them needs the product's id.
 */
export const GLORY_CARD = product(9651, say('Glory card', 'Карта славы'), 1499);
/**
 * As many reward rows are made as this says, numbered from 1. The second item grows with the day,
 * from 1 on the first to 7 on the seventh, 28 in all, while the first stays at 200.
 */
const GLORY_DAYS = 7;
rows(inner.q_inner_month_card_recharge, [{ q_id: 1, q_recharge_id: GLORY_CARD, q_recharge_type: PACK }]);
rows(
  inner.q_inner_month_card_reward,
  Array.from({ length: GLORY_DAYS }, (_, i) => ({
    q_id: i + 1,
    q_recharge_cnt: 1,
    q_day: i + 1,
    q_reward: `-2,200;1500450202,${i + 1}`,
  })),
);

/** Nobody is sold what helps him only later. */
const EXPEDITION_LEVEL = levelOfFunction(604);
/**
 * The privilege and its product share this name, so the two can't drift apart.
 */
const quickHands = say('Quick hands', 'Ловкие руки');
/**
 * Written both into the privilege and into its product, which have to promise the same.
 */
const goods = '-2,300;-1,100000';
// This one has a q_consume and no product: it is paid for within the game and kept for ever. The
// next one is sold for money and has a cycle of 30.
privilege(SCOUT_CARD.gives, {
  q_id: SCOUT_CARD.id,
  q_name: say("Scout's licence", 'Грамота разведчика'),
  q_reward: '-1,50000',
  q_type: 2,
  q_consume: '-2,500',
  q_buying_cycle: FOR_EVER,
  q_limit: EXPEDITION_LEVEL,
  q_icon: 'welfare_map',
});
// The product is registered while this row is being put together, so its id is there before
// privilege() is called.
privilege(QUICK_CARD.gives, {
  q_id: QUICK_CARD.id,
  q_name: quickHands,
  q_reward: goods,
  q_type: 1,
  q_productId: product(9652, quickHands, 499, { q_reward: goods }),
  q_recharge_type: PACK,
  q_buying_cycle: 30,
  q_limit: EXPEDITION_LEVEL,
  q_ui_style: 1,
  q_icon: 'welfare_boots',
});

// Each fund gets a product of its own, at 1299 and 2499 cents.
rows(q_fund_plan, [
  { q_id: 1, q_type: PACK, q_recharge_id: product(9653, say('Investment', 'Вклад'), 1299) },
  { q_id: 2, q_type: PACK, q_recharge_id: product(9654, say('High stakes', 'Большой вклад'), 2499) },
]);
/**
 * Makes a row for each level, whose reward grows with its place in the list and not with the level
 * itself. The ids start from 1 on every call, so two plans can't go into the same table.
 */
const plan = (levels: readonly number[], diamonds: number) =>
  levels.map((q_level, i) => ({ q_id: i + 1, q_level, q_reward: `-2,${diamonds * (i + 1)}` }));
// Level 5 gives 200, level 10 gives 400, and so on to 1000 at level 40: 3000 in all.
rows(q_return_gift, plan([5, 10, 20, 30, 40], 200));
// From 400 at level 50 to 2000 at level 150: 6000 in all.
rows(q_high_fund_plan, plan([50, 70, 90, 120, 150], 400));

/** Two chains of two packs. */
const chains = [
  [say("Mason's pack", 'Набор каменщика'), BREAKTHROUGH_STONE, 500],
  [say("Teacher's pack", 'Набор наставника'), HERO_EXPERIENCE, 100000],
] as const;
// flatMap makes one flat list of the four packs, first both steps of a chain, then those of the
// next.
rows(
  inner.q_inneract_week_gift_pack,
  chains.flatMap(([name, item, count], chain) =>
    [1, 2].map(step => {
      // The tens tell the chain, the ones the step: 11 and 12, then 21 and 22. The same number
      // added to 9660 gives products 9671, 9672, 9681 and 9682, clear of 9651 to 9654 above.
      const q_id = 10 * (chain + 1) + step;
      // The second step holds twice the first: 500 stones and 300, then 1000 stones and 600. The
      // same string goes to the product and to the row.
      const q_reward = `${item},${count * step};-2,${300 * step}`;
      // The first step leads to the second, as 11 to 12, and the second ends the chain with 0.
      // Prices are 499 and 999 cents.
      return {
        q_id,
        q_task_desp: name,
        q_type: chain + 1,
        q_next_id: step === 1 ? q_id + 1 : 0,
        q_recharge_id: product(9660 + q_id, name, 500 * step - 1, { q_reward }),
        q_recharge_type: PACK,
        q_reward,
      };
    }),
  ),
);
// One row for each chain. Its q_id is the q_type of the chain's packs, so both tables must go on
// counting chains in the same way.
rows(
  inner.q_weekgift_link,
  chains.map(([, item], chain) => ({ q_id: chain + 1, q_item_id: String(item), q_discount: 6 })),
);

/**
 * Kept apart because it is shown under many keys.
 */
const terms = say(
  'The store renews the subscription each month until you cancel it.',
  'Магазин продлевает подписку каждый месяц, пока вы её не отмените.',
);
/**
 * Each of these keys gets the same words about renewal. They are strings because some end in
 * letters.
 */
const termKeys = ['204001', '204002', '204003', '204004', '204001sam', '204002sam', '204001one', '204002one'];

// The shared terms are spread first, so a key written out below would win over them. As it stands,
// none of the keys occurs twice.
texts({
  ...Object.fromEntries(termKeys.map(key => [key, terms])),
  810: say('Yours every day:', 'Каждый день:'),
  811: say('Restore', 'Восстановить'),
  2501: say(
    'Diamonds that you buy, also in packs, count towards both cards. A full bar switches its card on for 30 days.',
    'Купленные алмазы, в том числе в наборах, идут в счёт обеих карт. Полная шкала включает карту на 30 дней.',
  ),
  2503: say('Top up {0} in all', 'Пополните на {0}'),
  2504: say('Active for', 'Действует ещё'),
  2509: say('Diamonds every day', 'Алмазы каждый день'),
  2510: say(
    'A tenth of the diamonds below arrives each day, for 30 days.',
    '30 дней подряд вы получаете десятую часть алмазов, показанных ниже.',
  ),
  106201: say('Cards that make life easier.', 'Карты, с которыми жить легче.'),
  190001: say(
    'New packs every week. Buy one to see the next.',
    'Новые наборы каждую неделю. Купите один, и откроется следующий.',
  ),
  190002: say('Left: {0}', 'Осталось: {0}'),
  204005: say('{0} a month', '{0} в месяц'),
  204006: say(
    'Lasts for 30 days,These gifts come with each new day,What you miss comes when you are back',
    'Действует 30 дней,Подарки приходят каждый день,Пропущенное придёт при следующем входе',
  ),
  204007: say(
    "Lasts for 30 days,These gifts come with each new day,What you miss comes when you are back,It adds to the angel's favour: you can have one or both",
    'Действует 30 дней,Подарки приходят каждый день,Пропущенное придёт при следующем входе,Можно купить и без карты «Ангел»: подарки складываются',
  ),
  204008: say('There is nothing to restore.', 'Нечего восстанавливать.'),
  204011: say('Subscribed', 'Оформлено'),
  204012: say('You have this privilege already.', 'Эта привилегия у вас уже есть.'),
  204013: say(' [url=renewUrl]More about renewal[/url]', ' [url=renewUrl]Подробнее о продлении[/url]'),
});
