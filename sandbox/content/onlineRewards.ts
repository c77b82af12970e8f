/*
 * Fills the tables of rewards for time spent online, for signing in and for codes. Three functions
 * are opened by level, and their gifts come from two lists of goods that share one list of waiting
 * times. The sign-in calendar reuses the first list. Paid extras get their product through
 * product(), whose result is stored as the recharge id, and the codes are exported so that whoever
 * redeems them can compare against the same strings.
 */
import * as tables from '../../src/data/config/giftPackProtoManager';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { MINUTE_SECONDS } from '../../src/framework/utils/durations';
import { rows } from './content';
import { product } from './products';
import { say } from './say';
import { texts } from './texts';

// What comes for being there: time online, signing in, codes.

export const OnlineFunction = { series: 2001, counter: 2004, daily: 2005 } as const;

const titles = {
  series: say('Time gifts', 'Дары времени'),
  counter: say('Hourglass', 'Песочные часы'),
  daily: say('A day online', 'День в игре'),
};
const levels = { series: 3, daily: 8, counter: 14 };
// The const assertion keeps the kinds as literal types, so each can index the titles, levels and
// numbers without a cast.
rows(
  q_funcopen,
  (['series', 'counter', 'daily'] as const).map(kind => ({
    q_id: OnlineFunction[kind],
    q_title: titles[kind],
    q_needlv: levels[kind],
    q_ui_type: -1,
  })),
);

const goods = [
  '-1,5000',
  '-2,20',
  '1500450201,1',
  '-12,600',
  '1500450020,10',
  '-2,50',
  '-1,30000',
  '1500450202,1',
];
/** None of them comes in the series, too: the road shows the next gift of both. */
const goodsOfDay = [
  '-1,8000',
  '-12,400',
  '1500450020,5',
  '-2,30',
  '1500450201,2',
  '-12,1000',
  '-2,40',
  '1500450202,2',
];
/**
 * Paired by index with both lists of goods, which also have eight entries. A longer list would
 * find no minutes and get NaN as its time.
 */
const minutes = [1, 5, 10, 20, 30, 45, 60, 90];

rows(
  tables.q_onlinereward,
  goods.map((q_reward, i) => ({ q_id: i + 1, q_time: minutes[i] * MINUTE_SECONDS, q_reward })),
);

rows(tables.q_online_ten, [
  {
    q_id: 1,
    q_time: 10 * MINUTE_SECONDS,
    q_max_count: 10,
    q_reward_n: '1500450201,10',
    q_reward_m: '1500450202,10',
    q_day: 7,
    q_recharge_id: product(9641, titles.counter, 499),
  },
]);

/**
 * Has to equal the number of lists in the flatMap below, which does not read it.
 */
export const WEEKS = 2;
// The second week gives the same goods in reverse. toReversed makes a copy; reverse would turn the
// shared array round and leave both weeks alike. Ids run from 10 to 17 and from 20 to 27, and stay
// unique while a week has at most ten gifts. Row 20, for instance, pairs one minute with
// '1500450202,2'.
rows(
  tables.q_onlinedaily,
  [goodsOfDay, goodsOfDay.toReversed()].flatMap((week, w) =>
    week.map((q_reward, i) => ({
      q_id: 10 * (w + 1) + i,
      q_week: w + 1,
      q_time: minutes[i] * MINUTE_SECONDS,
      q_reward,
    })),
  ),
);
rows(tables.q_onlinedaily_recharge, [
  { q_id: 1, q_recharge_id: product(9642, titles.daily, 99), q_oncemore_time: 1 },
  { q_id: 2, q_recharge_id: product(9643, titles.daily, 399), q_oncemore_time: 7 },
]);

rows(tables.q_online_benefit, [
  { q_id: 1, q_name: say('Short rest', 'Передышка'), q_reward: '-1,2000' },
  { q_id: 2, q_name: say('Tea break', 'Чаепитие'), q_reward: '-1,4000;-12,2000' },
  { q_id: 3, q_name: say('Camp fire', 'У костра'), q_reward: '-2,10;1500450020,10' },
]);

// Covers the longest month by going round the eight goods: day 9 starts again with the first, and
// day 31 lands on the seventh, '-1,30000'.
rows(
  tables.q_sign_reward,
  Array.from({ length: 31 }, (_, i) => ({ q_id: i + 1, q_reward: goods[i % goods.length] })),
);

export const GIFT_CODE = 'WELCOME1';
export const INVITATION_CODE = 'buddy';

// Text 2111 lists the Russian forms of "day" for 1, 2 and 5, in that order. Text 173 quotes
// GIFT_CODE itself, so the hint follows a change of the code.
texts({
  2102: say('Next gift in ', 'Следующий дар через '),
  2103: say('All gifts are unlocked.', 'Все дары открыты.'),
  2104: say('Take your gift as it is, or upgrade it.', 'Заберите дар как есть или улучшите его.'),
  2105: say('Full', 'Полно'),
  2106: say('Every {0} minutes online: one {1}', 'Каждые {0} мин в игре: {1}'),
  2107: say('Gathered: {0}/{1}', 'Собрано: {0}/{1}'),
  2108: say('Days left: {0}/{1}', 'Осталось дней: {0}/{1}'),
  2109: say('Days on which all comes twice: {0}', 'Дней с двойными дарами: {0}'),
  2110: say('Claim again', 'Забрать ещё раз'),
  2111: say('Again on {0} days', 'Ещё раз за {0} {0/день/дня/дней}'),
  2112: say('Take the plain gift, and leave the upgrade?', 'Забрать простой дар без улучшения?'),
  200002: say('Take a look', 'Взглянуть'),
  171: say('Enter a code', 'Введите код'),
  172: say('Redeem', 'Применить'),
  173: say(
    `Each code works once. Try ${GIFT_CODE}.`,
    `Каждый код действует один раз. Попробуйте ${GIFT_CODE}.`,
  ),
  187: say('This code is not valid.', 'Неверный код.'),
  188: say('You have used this code.', 'Вы уже применили этот код.'),
  189: say('This code has run out.', 'Срок кода истёк.'),
  190: say('You have accepted an invitation before.', 'Вы уже приняли приглашение.'),
  191: say('You cannot invite yourself.', 'Нельзя пригласить себя.'),
  193: say('This invitation is used up.', 'Приглашение исчерпано.'),
});
