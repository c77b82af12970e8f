/*
 * Fills the guild tables when imported: config values, rights, levels, badges, tributes, journal
 * lines, class skills and red packets, with the recharge products that sell the packets. Tables
 * refer to each other by computed ids, so a shared base number or the order of an array decides
 * which rows belong together. The exported names, starting guilds and ids let other modules build
 * guilds and send prompts that fit these rows.
 */
import { q_sgl_zone_drop } from '../../src/data/config/copies/dropOutManager';
import {
  q_red_envelopes,
  q_redenvel_conditions,
  q_redenvel_desc,
} from '../../src/data/config/guild/guildPkgManager';
import { GuildJob, q_guildconfig, q_guildpower } from '../../src/data/config/guild/guildRights';
import { q_guildtech, q_guildtech_group } from '../../src/data/config/guild/guildSkillManager';
import {
  GUILD_CONTRIBUTION,
  q_guild_help_config,
  q_guildbadge,
  q_guildinfo,
  q_guildwater,
} from '../../src/data/config/guild/guildTables';
import { q_guildjournal } from '../../src/data/config/modeTextTables';
import { q_recharge } from '../../src/data/config/moneyTables';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { PageUIType } from '../../src/framework/pageUIType';
import { rows } from './content';
import { DIAMONDS, GOLD } from './items';
import { say } from './say';

/**
 * The two spreads only break the layout; the result is one flat list of 17 different names.
 */
export const folkNames = [
  ...['Bram', 'Hazel', 'Old Fennick', 'Mirela', 'Tobbin', 'Juniper', 'Captain Oats', 'Wren', 'Gideon'],
  ...['Marigold', 'Pip', 'Isolde', 'Barnaby', 'Clover', 'Rurik', 'Saffron', 'Dunstan'],
];

/** The guilds that are there before any player. */
export const oldGuilds = [
  {
    name: 'The Owls',
    level: 5,
    badge: 6,
    size: 12,
    money: 9000,
    activity: 5000,
    takesAll: false,
    notice: 'We fight after dark.',
  },
  {
    name: 'Red Fox',
    level: 3,
    badge: 2,
    size: 9,
    money: 4000,
    activity: 3500,
    takesAll: true,
    notice: 'Everybody is welcome!',
  },
  { name: 'Tea Club', level: 1, badge: 4, size: 10, money: 300, activity: 0, takesAll: true, notice: '' },
  {
    name: 'Comets',
    level: 2,
    badge: 5,
    size: 4,
    money: 800,
    activity: 600,
    takesAll: false,
    notice: 'Look up.',
  },
];

/**
 * The q_id values of the q_guildjournal rows below. Whoever writes an entry must pass the values
 * that the row's placeholders expect.
 */
export const Journal = { joined: 1, left: 2, levelUp: 3, newJob: 4, tribute: 5 } as const;

/**
 * Ids of prompts. guildTexts.ts uses them as keys when it writes the wording, so code and text
 * cannot drift apart.
 */
export const guildPrompts = {
  noGuild: 27024,
  noSeat: 27046,
  noRight: 27901,
  full: 27902,
  nameTaken: 27903,
  leaderStays: 27904,
  recruiting: 27905,
  joined: 27906,
  welcome: 27907,
} as const;

const PAGE = 22;
const NONE = -1;

// Each tuple holds what differs between the entries, while level 7 is the same for all. The `as
// const` keeps every position's own type; without it the destructured id would be typed as a mix
// of strings and numbers.
rows(
  q_funcopen,
  (
    [
      [140, 'Guild', PAGE, 0],
      [141, 'Tribute', NONE, 0],
      [143, say('Guild skills', 'Навыки гильдии'), PAGE, 2],
      [1710, 'Red packets', NONE, 0],
      [1720, 'Helpers', PAGE, 3],
      [142, say('Guild shop', 'Лавка гильдии'), PageUIType.shop, 5],
    ] as const
  ).map(([q_id, q_title, q_ui_type, q_page_foot]) => ({
    q_id,
    q_title,
    q_needlv: 7,
    q_ui_type,
    q_page_foot,
  })),
);

/**
 * First drop id of the activity boxes. The drop rows and ACTIVATION_REWARD both add the box's
 * index to it, so the three boxes use 220100 to 220102.
 */
const BOX_DROPS = 220_100;
/**
 * The threshold of a box and its contents, in rising order. The last threshold equals
 * GUILD_ACTIVE_LIMIT below; raise both together.
 */
const boxes = [
  [50, `${GOLD},20000;${GUILD_CONTRIBUTION},50`],
  [150, `${GUILD_CONTRIBUTION},150;${DIAMONDS},20`],
  [300, `${GUILD_CONTRIBUTION},300;${DIAMONDS},80`],
] as const;

rows(
  q_sgl_zone_drop,
  boxes.map(([, q_show], i) => ({ q_id: BOX_DROPS + i, q_show })),
);

// Object.entries turns the settings into key and value rows, and String gives numbers and texts
// one column type. ACTIVATION_REWARD lists number, threshold and drop id of each box:
// "1,50,220100;2,150,220101;3,300,220102".
rows(
  q_guildconfig,
  Object.entries({
    VICE_LEADER_MAX_CNT: 1,
    ELDER_MAX_CNT: 2,
    ELITE_MAX_CNT: 4,
    CREATE_NEED_LEVEL: 15,
    CREATE_NEED_VIP_LEVEL: 2,
    CREATE_NEED_DIAMOND: 500,
    CHANGE_GUILD_NAME_NEED_DIAMOND: 200,
    QUIT_APPLY_CD: 1,
    ZM_NAME_CN: '4,12',
    ZM_NAME_EN: '3,16',
    ZM_NAME_RU: '3,16',
    NOTICE_MAX_LEN_EN: 100,
    NOTICE_MAX_LEN_RU: 100,
    ZM_DAILY_DONATE: 2,
    GUILD_ACTIVE_LIMIT: 300,
    ACTIVE_BOSS_CONSUME: 3000,
    ACTIVATION_REWARD: boxes.map(([need], i) => `${i + 1},${need},${BOX_DROPS + i}`).join(';'),
    ZM_RED_DAILY_RECEIVE: 10,
    ZMYB_LIMIT_APPLY_CNT: 3,
    ZMYB_LOAN_GOD_CNT: 1,
    ZMYB_ZONE_ENTER_CNT: 3,
  }).map(([q_key, value]) => ({ q_key, q_value: String(value) })),
);

/**
 * Rights build on one another: vice spreads elder, and the leader's row spreads vice. A right
 * added here therefore reaches all three jobs, while elite and member carry no right columns at
 * all.
 */
const elder = { q_remove: 1, q_auditing: 1, q_guildrecruit: 1 };
const vice = { ...elder, q_upjob: 1, q_downjob: 1, q_revise_bulletin: 1, q_guildup: 1, q_change_boss: 1 };

rows(q_guildpower, [
  { q_id: GuildJob.leader, q_name: say('Leader', 'Глава'), ...vice, q_attorn_president: 1, q_rename: 1 },
  { q_id: GuildJob.viceLeader, q_name: say('Vice leader', 'Заместитель'), ...vice },
  { q_id: GuildJob.elder, q_name: say('Elder', 'Старейшина'), ...elder },
  { q_id: GuildJob.elite, q_name: say('Elite', 'Элита') },
  { q_id: GuildJob.member, q_name: say('Member', 'Участник') },
]);

// One row per guild level, with room for 10 members at level 1 and 20 at level 6. The top level
// has -1 in place of a price. A guild in oldGuilds must fit its level: Tea Club has size 10 at
// level 1 and so begins full.
rows(
  q_guildinfo,
  [1000, 4000, 10_000, 20_000, 50_000, -1].map((q_need_guildgold, i) => ({
    q_id: i + 1,
    q_need_guildgold,
    q_maxmember: 10 + 2 * i,
  })),
);
// The guild level that each badge needs, by position: badges 1 to 4 open at level 1, badge 10 at
// level 6. The badges in oldGuilds respect this, as with Comets, at level 2 with badge 5.
rows(
  q_guildbadge,
  [1, 1, 1, 1, 2, 3, 4, 4, 5, 6].map((q_level, i) => ({ q_id: i + 1, q_level })),
);

// The last number of a tuple scales all three yields, so a royal gift with 4 gives 800 guild gold,
// 400 contribution and 200 activation. Ids count from 1, but the frame pictures in q_kuang count
// from 0.
rows(
  q_guildwater,
  (
    [
      [say('A handful of coins', 'Горсть монет'), '8cff8c', 'coins', `${GOLD},10000`, 1],
      [say('A fine gem', 'Самоцвет'), '8fd8ff', 'gem', `${DIAMONDS},30`, 2],
      [say('A royal gift', 'Царский дар'), 'ffd97a', 'crown', `${DIAMONDS},100`, 4],
    ] as const
  ).map(([q_name, q_color, picture, q_cost, worth], i) => ({
    q_id: i + 1,
    q_name,
    q_color,
    q_cost,
    q_icon: `${picture}.png`,
    q_kuang: `guild_tribute_${i}.png`,
    q_guild_gold: 200 * worth,
    q_contribution: 100 * worth,
    q_activation: 50 * worth,
  })),
);

// In levelUp {0} is the guild's level, in the others it is a player. Only tribute needs a second
// value.
rows(q_guildjournal, [
  {
    q_id: Journal.joined,
    q_desc: say('[color=#ffd97a]{0}[/color] has joined.', '[color=#ffd97a]{0}[/color] теперь с нами.'),
  },
  { q_id: Journal.left, q_desc: say('{0} has left.', '{0} больше не в гильдии.') },
  { q_id: Journal.levelUp, q_desc: say('The guild has reached level {0}.', 'Гильдия достигла уровня {0}.') },
  { q_id: Journal.newJob, q_desc: say('{0} has a new job.', 'У игрока {0} новая должность.') },
  { q_id: Journal.tribute, q_desc: say('{0} paid a tribute worth {1}.', 'Дань от игрока {0}: {1}.') },
]);

// skills

/** Attribute, and what a level adds to it. */
const skills = [
  [10, 20],
  [2, 200],
  [12, 10],
  [122, 30],
  [114, 25],
] as const;
const TOP_SKILL_LEVEL = 6;
/**
 * The position gives the job number, from 1. Reordering the classes would give the skill ids of
 * one class to another.
 */
const classes = [
  ['Guardian', 'shield'],
  ['Fighter', 'sword'],
  ['Archer', 'bow'],
  ['Mage', 'staff'],
  ['Healer', 'potion'],
] as const;
/**
 * Job 2 and skill 3 give 23. There is room for ten skills per job; an eleventh in job 1 would get
 * 20, the first skill of job 2.
 */
const techType = (job: number, skill: number) => 10 * job + skill;

rows(
  q_guildtech_group,
  classes.map(([q_class, picture], i) => ({
    q_job: i + 1,
    q_class,
    q_job_icon: `${picture}.png`,
    q_tech_order: skills.map((_, skill) => techType(i + 1, skill)).join(','),
  })),
);

// Five classes with five skills and levels 0 to 6 make 175 rows. Level 0 is the unlearned state
// with a gain of 0.
rows(
  q_guildtech,
  classes.flatMap((_, i) =>
    skills.flatMap(([attribute, gain], skill) =>
      Array.from({ length: TOP_SKILL_LEVEL + 1 }, (_, q_lv) => {
        const q_tech_type = techType(i + 1, skill);
        // Type 22 at level 3 becomes 2203, and its q_next_lv_id is 2204. The top level ends the
        // chain with 0. The cost grows with q_lv + 1, so this row asks 160 contribution and 8000
        // gold.
        const q_id = 100 * q_tech_type + q_lv;
        return {
          q_id,
          q_godJob: i + 1,
          q_tech_type,
          q_lv,
          q_next_lv_id: q_lv < TOP_SKILL_LEVEL ? q_id + 1 : 0,
          q_technology_attrs: `${attribute},${gain * q_lv}`,
          q_cost: `${GUILD_CONTRIBUTION},${40 * (q_lv + 1)};${GOLD},${2000 * (q_lv + 1)}`,
        };
      }),
    ),
  ),
);

// red packets

const PACKET_PRODUCTS = 22_000;
/**
 * Kept clear of the ids 1 to 3 of the paid packets. The conditions at the end name it as the
 * packet they give.
 */
const EARNED_PACKET = 11;
const PACKET_LIFE = 86_400;
/** Name, diamonds in it, shares, price in cents. */
const paidPackets = [
  [say('Small luck', 'Малая удача'), 100, 4, 99],
  [say('Good luck', 'Добрая удача'), 500, 6, 499],
  [say('Great luck', 'Большая удача'), 1100, 8, 999],
] as const;

// Half of a paid packet's diamonds go into q_reward, so the amounts must stay even. q_sent_num
// falls from 3 to 1 along the list, and a fourth packet would get 0.
rows(q_red_envelopes, [
  ...paidPackets.map(([q_name, diamonds, q_num], i) => ({
    q_id: i + 1,
    q_name,
    q_num,
    q_desc: say('Luck and riches to all of you!', 'Всем удачи и богатства!'),
    q_productid: PACKET_PRODUCTS + i,
    q_sent_num: 3 - i,
    q_red_envelopes: `${DIAMONDS},${diamonds}`,
    q_reward: `${DIAMONDS},${diamonds / 2};${GUILD_CONTRIBUTION},${diamonds}`,
    q_time: PACKET_LIFE,
  })),
  {
    q_id: EARNED_PACKET,
    q_type: 1,
    q_name: say('A gift of gold', 'Золотой дар'),
    q_num: 5,
    q_red_envelopes: `${GOLD},50000`,
    q_time: PACKET_LIFE,
  },
]);

// These ids must equal q_productid of the packets above, which holds because both add the same
// index to PACKET_PRODUCTS. The rounding keeps whole cents: 99 becomes 89, 499 becomes 449.
rows(
  q_recharge,
  paidPackets.map(([q_name, , , cents], i) => ({
    q_id: PACKET_PRODUCTS + i,
    q_name,
    q_title: q_name,
    q_cost: cents,
    q_cost_dollar: cents,
    q_cost_euro: cents,
    q_cost_sur: Math.round(cents * 0.9),
  })),
);

rows(q_redenvel_desc, [
  { q_id: 1, q_desc: say('Reach level {0}', 'Достигните уровня {0}') },
  { q_id: 2, q_desc: say('A feast for level {0}', 'Пир в честь уровня {0}') },
]);
// q_activetype picks the sentence with that q_id in q_redenvel_desc, and the level fits its {0}.
// The rows get ids 101 to 105.
rows(
  q_redenvel_conditions,
  [
    [1, 10],
    [1, 30],
    [1, 60],
    [2, 100],
    [2, 200],
  ].map(([q_activetype, level], i) => ({
    q_id: 101 + i,
    q_activetype,
    q_red_id: EARNED_PACKET,
    q_value: String(level),
    q_red_sort: i,
    q_type: 1,
  })),
);

// The merits take ids 6 to 9. A fifth one would collide with the row of id 10.
rows(q_guild_help_config, [
  { q_id: 1, q_value: '5' },
  { q_id: 10, q_value: '1' },
  ...[20, 30, 60, 90].map((merit, i) => ({ q_id: 6 + i, q_value: `${GUILD_CONTRIBUTION},${merit}` })),
]);
