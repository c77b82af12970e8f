/*
 * Fills the config tables and texts behind the welfare hub as the module loads. The `welfare`
 * object is the source for the hub: its values become both the comma-separated lines of the hub
 * list and the rows in `q_funcopen`, so an entry added there reaches both. The packs work the same
 * way, with one array giving the gift rows and the recharge rows that these refer to. The
 * remaining tables hold rewards by hour and by weekday, the prices of finding things back, and a
 * help page.
 */
import { q_help_content, q_help_main } from '../../src/data/config/helpProtoManager';
import { q_recharge } from '../../src/data/config/moneyTables';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { q_inner_gift, q_inner_gift_cfg } from '../../src/data/config/welfare/commonGiftProtoMgr';
import {
  q_dailylogin_gift,
  q_find_main,
  q_weekend_gift,
} from '../../src/data/config/welfare/smallWelfareTables';
import { PageUIType } from '../../src/framework/pageUIType';
import { rows } from './content';
import { levelOfFunction } from './functions';
import { channelEntries } from './platforms/functions';
import { say } from './say';
import { orderEntries } from './secretOrders';
import { texts } from './texts';

/**
 * Applies to entries without a `level` of their own, and to the rows below that stand outside
 * `welfare`.
 */
const LEVEL = 3;

interface Entry {
  id: number;
  title: string;
  /**
   * A `PageUIType`, written to `q_ui_type`.
   */
  page: number;
  /**
   * Without the prefix: `listed` puts `welfare_` before it, so `apple` becomes `welfare_apple`.
   */
  icon: string;
  isPaid: boolean;
  /** 1 for gifts, 2 for the ways to grow. */
  group?: number;
  /**
   * Goes to `q_page_foot`, which is 0 for entries that leave it out.
   */
  tab?: number;
  /** That opens it, if not `LEVEL`. */
  level?: number;
}

const free = (id: number, title: string, page: number, icon: string): Entry => ({
  id,
  title,
  page,
  icon,
  isPaid: false,
});
/**
 * `isPaid` has to come after the spread, or the `false` from `free` would win.
 */
const paid = (...entry: Parameters<typeof free>): Entry => ({ ...free(...entry), isPaid: true });
/**
 * Built on `paid`, so these count as paid too.
 */
const growth = (...entry: Parameters<typeof free>): Entry => ({ ...paid(...entry), group: 2 });

/** The entries of the welfare hub, in its order. Its icon is one of the things that the sandbox can draw. */
export const welfare = {
  meals: {
    id: 1871,
    title: say('Meals', 'Трапезы'),
    page: PageUIType.dinnerGift,
    icon: 'apple',
    isPaid: false,
  },
  weekend: {
    id: 1872,
    title: say('Weekend', 'Выходные'),
    page: PageUIType.weekendGift,
    icon: 'sun',
    isPaid: false,
  },
  missed: {
    id: 1873,
    title: say('Find back', 'Забытое'),
    page: PageUIType.resourcesBack,
    icon: 'hourglass',
    isPaid: false,
  },
  packs: { id: 1874, title: say('Packs', 'Наборы'), page: PageUIType.commonGift, icon: 'gift', isPaid: true },
  lifeCard: {
    id: 1875,
    title: say('Life card', 'Вечная карта'),
    page: PageUIType.lifeCard,
    icon: 'crown',
    isPaid: true,
  },
  signIn: free(1876, say('Sign in', 'Календарь'), PageUIType.dailySignIn, 'book'),
  benefits: free(1877, say('Breaks', 'Привалы'), PageUIType.onlineBenefits, 'bread'),
  monthlyPacks: { ...paid(1861, say('Monthly', 'На месяц'), PageUIType.giftPackage, 'moon'), tab: 2 },
  monthCards: paid(185, say('Month cards', 'Карты месяца'), PageUIType.monthCard, 'ticket'),
  gloryCard: paid(1821, say('Glory card', 'Карта славы'), PageUIType.gloryMonthCard, 'cup'),
  bigSubscription: paid(211, say('Royal pass', 'Пропуск короля'), PageUIType.resourceCard, 'castle'),
  smallSubscription: paid(212, say("Knight's pass", 'Пропуск рыцаря'), PageUIType.resourceCard, 'helmet'),
  angel: paid(3011, say('Angel', 'Ангел'), PageUIType.subscription, 'feather'),
  god: paid(3012, say('Deity', 'Божество'), PageUIType.subscription, 'star'),
  // The first of them help in expeditions.
  privileges: {
    ...free(197, say('Privileges', 'Льготы'), PageUIType.privilegeCard, 'key'),
    level: levelOfFunction(604),
  },
  code: free(188, say('Gift code', 'Промокод'), PageUIType.giftCodes, 'letter'),
  investment: growth(186, say('Investment', 'Вклад'), PageUIType.investment, 'ingot'),
  luxuryFund: growth(1878, say('Oak fund', 'Дубовый фонд'), PageUIType.luxuryFund, 'leaf'),
  excellentFund: growth(1879, say('Cedar fund', 'Кедровый фонд'), PageUIType.luxuryFund, 'wood'),
  growthPacks: growth(9002, say('Growth packs', 'Наборы роста'), PageUIType.weeklyGift, 'potion'),
} as const;

/**
 * Opens the same page as `welfare.investment` but is a function of its own. It is not in
 * `welfare`, so `listed` has no line for it and its row is written by hand below.
 */
export const HIGH_INVESTMENT = 1864;
/** They have a button on the main page, and their function stands with those. */
export const WEEKLY_PACKS = 118;
/** Stands in the hub for the activities that name it. */
export const WELFARE_ACTIVITIES = 1880;

/**
 * The type is widened on purpose: the literals in `welfare` differ in which optional fields they
 * have, and only as `Entry` can all of them be taken apart with defaults. The order is that in
 * which `welfare` names them.
 */
const entries: readonly Entry[] = Object.values(welfare);
/**
 * Each line is id, icon, paid or not, group and a last flag. Meals give
 * `1871,welfare_apple,0,1,0`, and the investment gives `186,welfare_ingot,1,2,0`. Only the line
 * for activities has an empty icon and ends in 1.
 */
const listed = [
  ...entries.map(({ id, icon, isPaid, group = 1 }) => `${id},welfare_${icon},${Number(isPaid)},${group},0`),
  `${WEEKLY_PACKS},welfare_chest,1,1,0`,
  `${WELFARE_ACTIVITIES},,0,1,1`,
];

// These have no entry in `welfare`, so the loop below does not make their rows. Two of them have
// -1 in place of a page.
rows(q_funcopen, [
  { q_id: 1294, q_title: say('Perks', 'Бонусы'), q_needlv: LEVEL, q_ui_type: -1 },
  { q_id: WELFARE_ACTIVITIES, q_title: say('Presents', 'Подарки'), q_needlv: LEVEL, q_ui_type: -1 },
  {
    q_id: HIGH_INVESTMENT,
    q_title: say('High stakes', 'Большой вклад'),
    q_needlv: LEVEL,
    q_ui_type: PageUIType.investment,
  },
]);

// The defaults fill in what an entry leaves out: only `monthlyPacks` brings a tab, and only
// `privileges` a level.
rows(
  q_funcopen,
  entries.map(({ id, title, page, tab = 0, level = LEVEL }) => ({
    q_id: id,
    q_title: title,
    q_needlv: level,
    q_ui_type: page,
    q_page_foot: tab,
  })),
);

// Each window closes at the minute when the next one opens, so the three cover the day from 00:00
// to 24:00 without a gap. Rewards are pairs of item and amount, split by semicolons: `-1,5000` is
// 5000 gold.
rows(q_dailylogin_gift, [
  { q_id: 1, q_start: '00:00', q_close: '11:00', q_reward: '-1,5000;-2,10' },
  { q_id: 2, q_start: '11:00', q_close: '17:00', q_reward: '-1,8000;-2,15' },
  { q_id: 3, q_start: '17:00', q_close: '24:00', q_reward: '-2,20;1500450201,1' },
]);

// Days count from Sunday.
rows(q_weekend_gift, [
  { q_id: 1, q_start: 6, q_reward: '-2,50;-1,20000' },
  { q_id: 2, q_start: 0, q_reward: '-2,80;1500450202,1' },
]);

// `q_rank` does not follow `q_id`: the daily tasks are the second row but have rank 1.
rows(q_find_main, [
  { q_id: 1, q_name: say('Quick fights', 'Быстрые бои'), q_rank: 2, q_cost: '-2,20', q_fun_id: 126 },
  { q_id: 2, q_name: say('Daily tasks', 'Дела дня'), q_rank: 1, q_cost: '-2,30', q_fun_id: 130 },
]);

/**
 * The order counts, and not the ids: a pack's place in this list becomes its `q_id` in
 * `q_inner_gift`. They stand from the cheapest to the dearest, which is why 18743 comes before
 * 18742.
 */
const packs = [
  { id: 18741, name: say("Traveller's pack", 'Набор путника'), cents: 199, goods: '-2,120;-1,50000' },
  { id: 18743, name: say("Trainer's pack", 'Набор наставника'), cents: 499, goods: '-2,300;1500450020,200' },
  { id: 18742, name: say("Summoner's pack", 'Набор призывателя'), cents: 999, goods: '-2,680;1500450202,5' },
];
/**
 * Written to both tables below, so that a gift and its recharge row agree on the type as well as
 * on the id.
 */
const PACK = 2;

// The range of `q_id` in `q_inner_gift` that belongs to the packs, both ends included: 1 to 3 for
// three packs. It grows with the list.
rows(q_inner_gift_cfg, [{ q_id: welfare.packs.id, q_start: 1, q_close: packs.length }]);
rows(
  q_inner_gift,
  packs.map(({ id, name, goods }, i) => ({
    q_id: i + 1,
    q_desp: name,
    q_recharge_id: id,
    q_recharge_type: PACK,
    q_reward: goods,
  })),
);
// Here a row goes by the pack's own id, which `q_recharge_id` above refers to. All three prices
// get the same number, 199 for the first pack.
rows(
  q_recharge,
  packs.map(({ id, name, cents, goods }) => ({
    q_id: id,
    q_type: PACK,
    q_name: name,
    q_title: name,
    q_reward: goods,
    q_cost: cents,
    q_cost_dollar: cents,
    q_cost_euro: cents,
  })),
);

// `q_contents` names the row of `q_help_content` below, so the two ids must change together.
rows(q_help_main, [{ q_id: '1057', q_contents: '105701' }]);
rows(q_help_content, [
  {
    q_id: '105701',
    q_title: say('Card for life', 'Вечная карта'),
    q_content: say(
      'Buy the card once and claim its rewards every day. What you miss waits for your next claim. The first week brings extra diamonds.',
      'Купите карту один раз и забирайте награды каждый день. Пропущенное придёт со следующей наградой. Первая неделя приносит больше алмазов.',
    ),
  },
]);

const hubList = [...listed, ...channelEntries, ...orderEntries];
// Texts 808 and 809 share one list. In 604 the first and the last words are the same, but both are
// needed: without the first, the others would move up a place.
texts({
  808: hubList,
  809: hubList,
  604: [
    say('Top up', 'Пополнить'),
    say('Claim', 'Забрать'),
    say('Come later', 'Зайдите позже'),
    say('Top up', 'Пополнить'),
  ],
  2505: say('Every day', 'Каждый день'),
  2506: say('Buy it once, and it is yours for ever.', 'Одна покупка, и карта ваша навсегда.'),
  2507: say('Day {0}', 'День {0}'),
  2508: say('For ever', 'Навсегда'),
  4001: say('Gift for {0}', 'Подарок {0}'),
  5001: say('From {0} to {1}', 'С {0} до {1}'),
  140001: say(
    'Missed a day? Take half of its rewards for nothing, or all of them for diamonds.',
    'Пропустили день? Заберите половину наград бесплатно или всё за алмазы.',
  ),
  140002: say('Half', 'Половину'),
  140003: say('In full', 'Всё'),
  140004: say('Find all back', 'Вернуть всё'),
});
