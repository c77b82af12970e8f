/*
 * Fills the config tables behind three kinds of boss fight, the world bosses, the guild's lair and
 * the guild season, together with the words shown around them. Everything runs once, as the module
 * loads: monster groups, a position and two toughness factors get their rows first, and the boss
 * rows then point at them by id. Rewards pass through drop(), which writes a drop row and hands
 * back its id to be stored in the boss or reward row. It counts up a variable shared by the whole
 * module, so the order of the calls decides which id a reward gets.
 */
import { q_sgl_zone_drop } from '../../src/data/config/copies/dropOutManager';
import { q_world_boss_zone } from '../../src/data/config/copies/wordBossProtoManager';
import * as season from '../../src/data/config/guild/guildBossProtoMgr';
import { GUILD_ACTIVITY, GUILD_CONTRIBUTION } from '../../src/data/config/guild/guildTables';
import { q_cfgzone_desc } from '../../src/data/config/modeTextTables';
import { q_mgroup, q_monster_pos_cfg, q_sglzone_mon_factor } from '../../src/data/config/monsterTables';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { q_guild_boss_reward, q_guild_buff, q_guild_zone } from '../../src/data/config/zoneTables';
import { PageUIType } from '../../src/framework/pageUIType';
import { Box } from './boxes';
import { rows } from './content';
import { buffs } from './fightBuffs';
import { BREAKTHROUGH_STONE, DIAMONDS, GOLD } from './items';
import { say } from './say';
import { texts } from './texts';
import { descriptionOf, zoneId } from './zones';

// The bosses of the world and of the guilds. Their groups, factors, places and drops have numbers from 26500 on.

const FIRST = 26_500;
/** The group in which one of the great monsters stands alone. */
const alone = (monster: number) => FIRST + monster;
/** Factors: for a boss of the world, and for one of a guild. */
export const Toughness = { world: FIRST + 1, guild: FIRST + 2 } as const;
/**
 * Serves twice: as the id of the lair's own row, and as q_type in the reward and buff rows that
 * belong to it. The three tables must agree on it.
 */
export const LAIR = zoneId('copyGuild2');
export const SEASON_LEVELS = 20;
/**
 * Both the level of the first world boss and the level at which the world boss page opens, so the
 * page never opens before there is a boss to fight.
 */
export const WORLD_BOSS_LEVEL = 15;
export const bossPrompts = {
  noChallenges: 28007,
  tooNew: 28009,
  isGone: 28010,
  soldOut: 28023,
  coolingDown: 28038,
} as const;

// One group for each monster, holding a single copy of it: monster 104 becomes group 26604 with
// '104,1'. A monster used in a boss row below must be in this list, or its group id points at
// nothing.
rows(
  q_mgroup,
  [101, 102, 103, 104, 105].map(monster => ({ q_id: alone(monster), q_monGroup: `${monster},1` })),
);
rows(q_monster_pos_cfg, [{ q_id: FIRST, q_pos_x: 4, q_pos_y: -10 }]);
// The two factors differ in q_r_maxhp alone. Attack, defence and the two _show values are shared,
// so both kinds of boss show the same q_r_maxhp_show in spite of their different life.
rows(
  q_sglzone_mon_factor,
  [
    [Toughness.world, 2_000_000],
    [Toughness.guild, 1_500_000],
  ].map(([q_id, life]) => ({
    q_id,
    q_r_maxhp: life,
    q_r_attack: 15_000,
    q_r_defence: 10_000,
    q_r_maxhp_show: 100_000,
    q_r_attack_show: 15_000,
  })),
);

/**
 * The last drop id given out. It is raised before use, so the first drop gets 26501. It must be
 * initialised before the first call of drop(), which happens while the module loads.
 */
let lastDrop = FIRST;
/**
 * Takes goods as 'item,amount' pairs joined by semicolons and returns the id of a new drop row.
 * The pairs are kept as they are in q_show, and each is prefixed with 10000 for q_drops:
 * '5,20;6,1' becomes '10000,5,20;10000,6,1'. Equal goods are not merged: every call adds a row.
 */
function drop(goods: string): number {
  const q_drops = goods
    .split(';')
    .map(item => `10000,${item}`)
    .join(';');
  rows(q_sgl_zone_drop, [{ q_id: ++lastDrop, q_show: goods, q_drops }]);
  return lastDrop;
}

// Rewards grow with the place in the list, not with the level: the first boss gives 50 diamonds
// and 5000 gold, the fourth 200 and 20000. Each boss takes two drop ids, 26501 and 26502 for the
// first, so a boss inserted here shifts the ids of the drops made after it, those of the guild
// rewards included.
rows(
  q_world_boss_zone,
  (
    [
      [102, 'Great Toadstool', WORLD_BOSS_LEVEL],
      [103, 'Great Goblin', 40],
      [104, 'Great Stone Head', 80],
      [105, 'Great Young Dragon', 160],
    ] as const
  ).map(([monster, q_name, level], i) => ({
    q_id: i + 1,
    q_name,
    q_limit_lv: level,
    q_boss: `${alone(monster)},${level}`,
    q_top_damage_reward: drop(`${DIAMONDS},${50 * (i + 1)};${Box.jewels},${i + 1};${Box.smiths},1`),
    q_fight_reward: drop(`${GOLD},${5000 * (i + 1)};${BREAKTHROUGH_STONE},${5 * (i + 1)}`),
    q_bgColor: i + 1,
  })),
);

/**
 * Shared by the lair's keeper and the season bosses, so a change of scale or offset shows in both
 * places.
 */
const look = { q_scale: 38, q_offsetY: 70, q_angleY: 0 };

// q_boss joins group, level and factor: '26604,70,26502'. The world bosses above give group and
// level without a factor.
rows(q_guild_zone, [
  {
    q_id: LAIR,
    q_name: say('Keeper of the Lair', 'Хранитель логова'),
    q_boss: `${alone(104)},70,${Toughness.guild}`,
    q_mon_pos: FIRST,
    q_limit_time: 60,
    q_buff_icon: 'zhandou_buff',
    ...look,
  },
]);
// Two rewards run in opposite directions. q_rank_reward shrinks down the rows, from 400
// contribution, 80 diamonds and 4 chests to 100, 20 and 1, while q_box grows from 20 contribution
// to 80. The rank ranges join without a gap: 1, 2 to 3, 4 to 10, then 11 and up. A fifth row would
// bring the rank reward down to zero of everything.
rows(
  q_guild_boss_reward,
  [
    [20_000, 1, 1],
    [80_000, 2, 3],
    [400_000, 4, 10],
    [2_000_000, 11, 999_999],
  ].map(([q_boss_hurted, q_rank, q_rank_end], i) => ({
    q_id: FIRST + i,
    q_type: LAIR,
    q_boss_hurted,
    q_rank,
    q_rank_end,
    q_rank_reward: drop(
      `${GUILD_CONTRIBUTION},${400 - 100 * i};${DIAMONDS},${80 - 20 * i};${Box.lucky},${4 - i}`,
    ),
    q_reward_icon: 'chest',
    q_box: drop(`${GUILD_CONTRIBUTION},${20 * (i + 1)};${BREAKTHROUGH_STONE},${3 * (i + 1)}`),
  })),
);
// Three steps of damage that name the same buff. The ids may repeat those of the reward rows,
// since they live in another table.
rows(
  q_guild_buff,
  [30_000, 120_000, 400_000].map((q_boss_hurted, i) => ({
    q_id: FIRST + i,
    q_type: LAIR,
    q_boss_hurted,
    q_buff: String(buffs.strength),
  })),
);

// What the panel at the left of a fight says, where it has no ranking to show.
rows(q_cfgzone_desc, [
  {
    q_id: descriptionOf('copyGuild2'),
    q_desc: say('The more you hurt him, the more boxes drop.', 'Чем больше урона, тем больше сундуков.'),
  },
  {
    q_id: descriptionOf('copyActBoss'),
    q_desc: say('Each full bar earns a better reward.', 'Каждая полная полоса улучшает награду.'),
  },
]);

rows(season.q_guildboss_cfg, [
  {
    q_id: 1,
    q_daily_num: 3,
    q_newmenber_cd: 1800,
    q_cheer_cost: `${GUILD_ACTIVITY},200`,
    q_isperson_rank: 1,
    q_season_start_time: '0:0:0',
  },
]);
// The order of the list sets the ids: monster 105 is season boss 1, and 103 is season boss 2.
rows(
  season.q_guildboss,
  [105, 103].map((monster, i) => ({ q_id: i + 1, q_boss_id: alone(monster), ...look })),
);
// Levels run from 1 to SEASON_LEVELS while i starts at 0. Level 1 has '60,26502' with 200
// contribution and 30 diamonds; level 20 has '250,26502' with 1150 and 220.
rows(
  season.q_guildboss_lv,
  Array.from({ length: SEASON_LEVELS }, (_, i) => ({
    q_id: i + 1,
    q_mon_factor: `${60 + 10 * i},${Toughness.guild}`,
    q_kill_reward: `${GUILD_CONTRIBUTION},${200 + 50 * i};${DIAMONDS},${30 + 10 * i};${Box.jewels},1`,
  })),
);
/**
 * Five steps from the full amount down to a fifth of it: 500 gives 500, 400, 300, 200, 100. Pass a
 * multiple of 5, or a reward string gets a fraction. Contribution does not depend on the argument
 * and falls from 1000 to 200 in both standings.
 */
const prizes = (most: number) =>
  ['1', '2', '3', '4,10', '11,100'].map((q_rank, i) => ({
    q_id: i + 1,
    q_rank,
    q_reward: `${DIAMONDS},${(most * (5 - i)) / 5};${GUILD_CONTRIBUTION},${200 * (5 - i)}`,
  }));
rows(season.q_season_guild, prizes(500));
rows(season.q_season_person, prizes(300));

rows(q_funcopen, [
  {
    q_id: 1013,
    q_title: say('World bosses', 'Мировые боссы'),
    q_needlv: WORLD_BOSS_LEVEL,
    q_ui_type: PageUIType.worldBoss,
  },
  {
    q_id: 144,
    q_title: say('Guild bosses', 'Боссы гильдии'),
    q_needlv: 7,
    q_ui_type: PageUIType.guild,
    q_page_foot: 1,
  },
]);

rows(q_prompt_def, [
  { q_id: bossPrompts.noChallenges, q_text: say('You have no challenges left.', 'Попыток не осталось.') },
  {
    q_id: bossPrompts.tooNew,
    q_text: say('New members may fight after {0} h.', 'Новички сражаются через {0} ч.'),
  },
  { q_id: bossPrompts.isGone, q_text: say('The boss is not there now.', 'Босса сейчас нет.') },
  { q_id: bossPrompts.coolingDown, q_text: say('The last cheer still rings.', 'Прошлый клич ещё звучит.') },
  { q_id: bossPrompts.soldOut, q_text: say('No more can be bought today.', 'Сегодня больше купить нельзя.') },
  { q_id: 28032, q_text: say('Earn a chest in a fight first.', 'Сначала заработайте сундук в бою.') },
  { q_id: 111049, q_text: say('Only the officers may cheer.', 'Бросить клич могут только офицеры.') },
]);

// Where a key holds a list, the place of an entry is what identifies it, so one added or removed
// in the middle moves those after it. Spaces at the ends of strings such as 'The boss ' are part
// of the text. Slots go by number, not by order, which lets the Russian of 107107 put {1} before
// {0}.
texts({
  PageBossCopy: [
    say('Most damage', 'Лучший урон'),
    say('Each fight', 'Каждый бой'),
    '',
    say('To the boss', 'К боссу'),
    say('The boss ', 'Босс '),
    say(' is back!', ' вернулся!'),
    '',
    '',
    '',
    say('Challenges: ', 'Попытки: '),
    '',
    say('Revive', 'Оживить'),
    say(' until he is back', ' до возвращения'),
    say('One more in ', 'Ещё одна через '),
  ],
  BossAwrad: ['', say('Best member', 'Лучший боец'), say('Everybody', 'Всем')],
  hurtRank_1: say('By the damage that you deal', 'За нанесённый урон'),
  101010: say('Damage', 'Урон'),
  102093: say('floor {0}', 'этаж {0}'),
  102042: say('Nobody has fought yet.', 'Ещё никто не сражался.'),
  1401: say('You have not fought this boss yet.', 'У вас ещё не было боя с этим боссом.'),
  107102: say('The guild has too little activity.', 'Гильдии не хватает активности.'),
  107103: say('{0} has woken!', 'Проснулся босс: {0}!'),
  107104: say('Nobody has hurt him yet.', 'Его ещё никто не ранил.'),
  107105: say('Nobody has fought {0} yet.', 'С боссом «{0}» ещё никто не сражался.'),
  107106: say('Fight {0} to get a share of the reward.', 'Сразитесь с боссом «{0}» и получите долю награды.'),
  107107: say('{0} has hit {1} hardest. Your share:', 'Лучший удар по боссу «{1}»: {0}. Ваша доля:'),
  107110: [
    say('Best member', 'Лучший боец'),
    say('May drop', 'Может выпасть'),
    say('Challenges:', 'Попытки:'),
  ],
  107111: [
    say('Open the lair', 'Открыть логово'),
    say('Spend {0} activity to wake the boss?', 'Потратить {0} активности и разбудить босса?'),
  ],
  107113: say('The best member', 'Лучший в гильдии'),
  107115: say('Damage:', 'Урон:'),
  107116: [
    say('Quick attack', 'Быстрая атака'),
    say('Deal your best damage of {0} to {1} again?', 'Повторить лучший урон {0} по боссу «{1}»?'),
  ],
  107128: say(
    'The boss of your guild is awake, and you may challenge him.',
    'Босс гильдии проснулся, и вы можете с ним сразиться.',
  ),
  120003: say('To the lair', 'В логово'),
  111069: say('Cheer', 'Клич'),
  201009: say('For his defeat', 'За победу над ним'),
  zm106: say('Season', 'Сезон'),
  zm107: say('Lair', 'Логово'),
  zm108: say('Prizes', 'Награды'),
  zm109: say('Standings', 'Таблица'),
  zm110: say('His skills', 'Его навыки'),
  zm113: [
    say('Cheer', 'Клич'),
    say(
      'For {0} activity all members hit harder for an hour.',
      'За {0} активности вся гильдия час наносит больше урона.',
    ),
  ],
  zm114: say('until the end', 'до конца'),
  zm115: say('until the next season', 'до нового сезона'),
  zm116: say('Guilds', 'Гильдии'),
  zm117: say('Members', 'Бойцы'),
});
