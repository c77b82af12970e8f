/*
 * Sets what players receive for pinning, sharing, privileges, adverts and purchases, and adds
 * three help pages. Rewards are strings of `id,amount` pairs joined by semicolons, mostly built by
 * `goods` and `twoThings` from a single measure of worth, so changing either helper shifts many
 * rewards at once. Many row ids are counted from list positions, so inserting an entry in the
 * middle renumbers those after it.
 */
import { q_sgl_zone_drop } from '../../../src/data/config/copies/dropOutManager';
import { q_globalcfg } from '../../../src/data/config/globalProto';
import { q_help_content, q_help_main } from '../../../src/data/config/helpProtoManager';
import { q_recharge } from '../../../src/data/config/moneyTables';
import { q_download_app, q_share, q_transfer_app, ShareEntry } from '../../../src/data/config/sharingTables';
import { q_qqgroup, q_vip_service } from '../../../src/data/config/vipProtoManager';
import * as ads from '../../../src/data/config/welfare/incentiveAdMgr';
import {
  GiftType,
  q_blue_diamond,
  q_hclevel,
  q_qqhall,
} from '../../../src/data/config/welfare/qqGameProtoMgr';
import {
  q_360_login_reward,
  q_fb_task_share,
  q_wx_share,
  q_wx_share_cfg,
  ShareSetting,
} from '../../../src/data/config/welfare/wxProtoMgr';
import { rows } from '../content';
import { say } from '../say';
import { goals } from '../tasks';

const SCROLL = 1500450201;
const FINE_SCROLL = 1500450202;
/**
 * The last amount is rounded up, so even the smallest worth gives one scroll: `goods(1)` is
 * `-2,10;-1,5000;1500450201,1`, and `goods(6)` gives 60, 30000 and 2.
 */
const goods = (worth: number) => `-2,${worth * 10};-1,${worth * 5000};${SCROLL},${Math.ceil(worth / 3)}`;
/**
 * The same scale as `goods` without its `-1` part.
 */
const twoThings = (worth: number) => `-2,${worth * 10};${SCROLL},${Math.ceil(worth / 3)}`;

// for doing something once

const PINNING_DROP = 120101;
export const PINNING_REWARD = goods(6);
// The drop shows the same string that is exported, so the two cannot drift apart.
rows(q_sgl_zone_drop, [{ q_id: PINNING_DROP, q_show: PINNING_REWARD }]);
// The pinning row holds the id of the drop above, whereas the other rows hold the reward itself.
rows(q_share, [
  { q_id: ShareEntry.pinning, q_value: String(PINNING_DROP) },
  { q_id: ShareEntry.shortcut, q_value: goods(5) },
  { q_id: ShareEntry.share, q_value: goods(3) },
  { q_id: ShareEntry.like, q_value: goods(4) },
  { q_id: ShareEntry.bind, q_value: `-2,200;${FINE_SCROLL},2` },
  { q_id: ShareEntry.group, q_value: goods(7) },
]);
rows(q_transfer_app, [{ q_id: 1, q_reward: `-2,300;${FINE_SCROLL},3` }]);
rows(q_download_app, [{ q_id: 1, q_reward: goods(20) }]);
rows(q_360_login_reward, [{ q_id: 1, q_reward: goods(8) }]);
rows(q_qqgroup, [{ q_id: 1, q_pic: 'public_account' }]);
rows(q_vip_service, [{ q_id: 1, q_need_recharge: 20_000, q_pic: 'vip_service' }]);

// privileges

const forLevels = (first: number) =>
  [5, 10, 20, 40, 80, 160].map((level, i) => ({
    q_id: first + i,
    q_type: GiftType.level,
    q_parameter: level,
    q_reward: goods(2 * i + 2),
  }));
/**
 * Takes eight ids in a row: `privileges(101)` uses 101 for new players, 102 for the daily gift and
 * 103 to 108 for the levels. Starting points must lie at least eight apart if ids are to stay
 * distinct.
 */
const privileges = (first: number) => [
  { q_id: first, q_type: GiftType.newPlayer, q_reward: goods(10) },
  { q_id: first + 1, q_type: GiftType.daily, q_reward: goods(1) },
  ...forLevels(first + 2),
];
rows(q_qqhall, privileges(101));
rows(q_blue_diamond, privileges(201));
rows(q_hclevel, forLevels(301));

// sharing

rows(
  q_wx_share,
  [1, 3, 5, 10, 20].map((q_count, i) => ({ q_id: i + 1, q_count, q_reward: twoThings(q_count + 1) })),
);
rows(q_wx_share_cfg, [
  { q_id: ShareSetting.sharesOfDay, q_param: '3' },
  { q_id: ShareSetting.interval, q_param: '30' },
  { q_id: ShareSetting.authorizeRewards, q_param: goods(9) },
  { q_id: ShareSetting.shownAtOnce, q_param: '4' },
]);
// Worth grows by three per step, from 3 at level 3 to 12 at level 150.
rows(
  q_fb_task_share,
  [3, 20, 60, 150].map((level, i) => ({
    q_id: i + 1,
    q_tasktype_desc: goals.level[0],
    q_param: String(level),
    q_reward: twoThings(3 * i + 3),
  })),
);
// From which stage on, and how often, the platform's messages are offered.
rows(q_globalcfg, [
  { q_id: '1330001', q_val: '10005' },
  { q_id: '1330002', q_val: '3' },
]);

// adverts

rows(ads.q_view_egg_cfg, [
  { q_id: ads.AdSetting.maxCount, q_param: '5' },
  { q_id: ads.AdSetting.resetTime, q_param: '24' },
  { q_id: ads.AdSetting.rewards, q_param: '-2,10;-1,5000' },
]);
// The number of adverts is also the worth, so the fifth step, at 20, gives 200, 100000 and 7
// scrolls.
rows(
  ads.q_view_ads_reward,
  [1, 3, 5, 10, 20].map((q_need, i) => ({ q_id: i + 1, q_need, q_reward: goods(q_need) })),
);
rows(
  ads.q_view_egg_jackpot,
  ['-1,8000', '-1,20000', '-2,20', `${SCROLL},1`, '-2,60', `${FINE_SCROLL},1`].map((q_reward, i) => ({
    q_id: i + 1,
    q_reward,
  })),
);

/**
 * Marks both the pack and its product in the recharge table, which ties the two kinds together.
 */
const PASS = 99;
const passes = [
  { q_name: say('Pack of the day', 'Набор дня'), q_limit: 2, q_reset: 1, cents: 99, q_reward: goods(12) },
  {
    q_name: say('Golden pack', 'Золотой набор'),
    q_limit: 1,
    q_reset: ads.NEVER,
    cents: 499,
    q_reward: goods(60),
  },
  {
    q_name: say('Pack for any time', 'Набор на любой день'),
    q_limit: ads.NEVER,
    q_reset: ads.NEVER,
    cents: 299,
    q_reward: goods(24),
  },
];
// `cents` is taken out here so that the price goes into the recharge row only and the rest of the
// pack spreads into the gift row.
for (const [i, { cents, ...pass }] of passes.entries()) {
  // The packs get products 130081 to 130083. Both rows below use this id, which links a pack to
  // what is paid for it.
  const product = 130081 + i;
  // One number serves for all three currencies without conversion: 499 stays 499 in each.
  const price = { q_cost: cents, q_cost_dollar: cents, q_cost_euro: cents };
  rows(ads.q_view_ads_gift, [{ q_id: i + 1, ...pass, q_recharge_id: product, q_recharge_type: PASS }]);
  rows(q_recharge, [{ q_id: product, q_type: PASS, q_name: pass.q_name, q_title: pass.q_name, ...price }]);
}

const helps = {
  1041: [
    say('Red packets', 'Красные конверты'),
    say(
      'Each day that you come brings a packet. What it holds goes to your balance.',
      'Каждый день в игре приносит конверт. Его содержимое идёт на ваш счёт.',
    ),
  ],
  1042: [
    say('Withdrawing', 'Вывод'),
    say(
      'Choose an amount. Once you meet its conditions, you can take it from your balance.',
      'Выберите сумму. Выполните её условия, и её можно снять со счёта.',
    ),
  ],
  1078: [
    say('Capsules', 'Капсулы'),
    say(
      'Every advert that you watch gives one turn of the machine.',
      'Каждая просмотренная реклама даёт один оборот автомата.',
    ),
  ],
};
// `Object.entries` turns the numeric keys into strings, so 1041 gives the help id `'1041'` and the
// content id `'104101'`.
for (const [id, [q_title, q_content]] of Object.entries(helps)) {
  rows(q_help_main, [{ q_id: id, q_contents: `${id}01` }]);
  rows(q_help_content, [{ q_id: `${id}01`, q_title, q_content }]);
}
