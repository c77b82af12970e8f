/*
 * Fills the tables for fights against devils, from monsters and rewards to the event shop and its
 * words. Most of it hangs on a kind's index in `KINDS`: `group` turns it into the number under
 * which the monster, boss, portrait and wish tables meet, and `face` into a picture. The tables
 * are filled as the module loads, while the exported constants hand the same ids, prices and
 * targets to callers. Rewards are written as item and count, with semicolons between several.
 */
import * as devil from '../../src/data/config/devil/devilTables';
import { DEVIL_COIN, DEVIL_TICKET, DevilParam } from '../../src/data/config/devil/devilTables';
import { q_mgroup, q_sglzone_mon_factor } from '../../src/data/config/monsterTables';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { PageUIType } from '../../src/framework/pageUIType';
import { Box } from './boxes';
import { rows } from './content';
import { buffs } from './fightBuffs';
import { piecesOf } from './gear';
import { BREAKTHROUGH_STONE, DIAMONDS, GOLD, items } from './items';
import { say } from './say';
import { texts } from './texts';
import { zoneId } from './zones';

// The devils. Their groups, factors and models have numbers from 37000 on.

const FIRST = 37_000;
/**
 * The order carries meaning: the index sets group and picture, and also which devil appears at
 * which of the `NORMAL_LEVELS`. Add new kinds at the end.
 */
const KINDS = ['slime', 'mushroom', 'goblin', 'golem', 'dragon'];
/**
 * Slime is 37101 and dragon 37105.
 */
const group = (kind: number) => FIRST + 101 + kind;
const face = (kind: number) => `devil_${KINDS[kind]}.png`;

export const DEVILS_LEVEL = 13;
/**
 * Paired by position with the first four kinds, so slime is level 10 and golem level 100. A fifth
 * level would take the dragon; a sixth would find no kind, and its picture would be named after
 * undefined.
 */
export const NORMAL_LEVELS = [10, 30, 60, 100];
/**
 * Level 60 gives 37260. The result stays below `KILLER_MODEL` as long as levels are under 700.
 */
export const normalModel = (level: number) => FIRST + 200 + level;
export const KILLER_MODEL = FIRST + 900;
/**
 * Goblin, golem and dragon: 37103, 37104 and 37105.
 */
export const KILLER_TIERS = [group(2), group(3), group(4)];
/** The event's favoured hero, and by how many ten-thousandths he raises damage and coins. */
export const FAVOURED = { god: 1006, damage: 1500, coins: 2000 } as const;
export const devilPrompts = { isGone: 104003, noTicket: 104004, isLocked: 104005, hasOne: 104026 } as const;

items({
  [DEVIL_COIN]: {
    name: say('Devil coin', 'Монета демона'),
    icon: 'coin-violet',
    quality: 4,
    about: say('Falls out of the pockets of devils.', 'Выпадает из карманов демонов.'),
  },
  [DEVIL_TICKET]: {
    name: say('Devil ticket', 'Билет на демона'),
    icon: 'ticket-red',
    quality: 3,
    about: say('Good for one fight against a devil.', 'Даёт один бой с демоном.'),
    use: say('Is taken when you attack a devil.', 'Тратится при нападении на демона.'),
  },
});

// One monster to a group: the goblin's group 37103 holds `103,1`.
rows(
  q_mgroup,
  KINDS.map((_, kind) => ({ q_id: group(kind), q_monGroup: `${101 + kind},1` })),
);
// The one factor row for normal and killer devils alike, named by the last field of their
// q_bosses. Health has a separate value for show, 100000 against 250000, while attack has the same
// in both columns.
rows(q_sglzone_mon_factor, [
  {
    q_id: FIRST,
    q_r_maxhp: 250_000,
    q_r_attack: 12_000,
    q_r_defence: 10_000,
    q_r_maxhp_show: 100_000,
    q_r_attack_show: 12_000,
  },
]);

/**
 * The type demands a value for every name in `DevilParam` and refuses unknown ones, so a new
 * parameter can't be forgotten here. `stay` comes to 28800.
 */
const params: Record<keyof typeof DevilParam, number | string> = {
  mostTickets: 10,
  ticketPrice: 20,
  ticketPriceStep: 10,
  mostMembers: 10,
  freeWishes: 3,
  wishPrices: '30,50,80',
  stay: 8 * 3600,
  newFor: 600,
  refreshPrice: 20,
  mostKillers: 6,
  fightSeconds: 60,
};
// Ids come from `DevilParam` and values from `params`, matched by name. The cast is needed because
// `Object.entries` types its keys as plain strings. Numbers are turned into text, so the column
// holds strings throughout.
rows(
  devil.q_befall_params,
  Object.entries(DevilParam).map(([name, q_id]) => ({
    q_id,
    q_param1: String(params[name as keyof typeof params]),
  })),
);

// The second level gives model 37230 with q_bosses `37102,30,37000`: group, level and factor.
rows(
  devil.q_befall_bosses,
  NORMAL_LEVELS.map((level, i) => {
    // Used for both the shown and the given reward, so the two can't drift apart. It grows from 10
    // stones and 5000 gold to 40 stones and 20000 gold; the others who took part get gold only,
    // 2000 to 8000.
    const forFinder = `${BREAKTHROUGH_STONE},${10 * (i + 1)};${GOLD},${5000 * (i + 1)}`;
    return {
      q_id: normalModel(level),
      q_bosses: `${group(i)},${level},${FIRST}`,
      q_pic: face(i),
      q_zoneid: zoneId('copyLowBefall'),
      q_reward_show: forFinder,
      q_participation_award: forFinder,
      q_participation_award_other: `${GOLD},${2000 * (i + 1)}`,
      q_award_display: `${BREAKTHROUGH_STONE},1`,
    };
  }),
);
// A goblin of level 80, from the same group as the first of `KILLER_TIERS`.
rows(devil.q_befall_rank, [
  { q_id: KILLER_MODEL, q_bosses: `${group(2)},80,${FIRST}`, q_zoneid: zoneId('copyHighBefall') },
]);
rows(devil.q_devil_strength, [
  { q_id: 1, q_title: say('Naughty', 'Озорной'), q_bg: 'shendeng_k1.png' },
  { q_id: 30, q_title: say('Wicked', 'Злой'), q_bg: 'shendeng_k2.png' },
  { q_id: 60, q_title: say('Dreadful', 'Ужасный'), q_bg: 'shendeng_k3.png' },
]);
// Covers all five kinds, including the dragon, which has no normal level.
rows(
  devil.q_devil_outlook,
  KINDS.map((_, kind) => ({ q_id: group(kind), q_head: face(kind) })),
);
rows(devil.q_fight_property, [
  { q_id: 0, q_property_name: say('Event: damage +', 'Событие: урон +') },
  { q_id: 1_000_000, q_property_name: say('Event: coins +', 'Событие: монеты +') },
]);
// The index is shifted by one, so the slime can't be wished for: the mushroom comes first, at
// stage 10001, and the dragon last, at 50005.
rows(
  devil.q_befall_bosses_pool,
  [10_001, 10_005, 20_005, 50_005].map((q_unlock_stage, i) => {
    // Heroes 1004 to 1007, one for each devil; the goblin's successor, the golem, has the favoured
    // hero 1006.
    const god = 1004 + i;
    // The same hero appears as the one the devil fears, as the source of its pieces and in
    // q_addgod. Only the dragon's row also fills q_god_id2, with 1007; the others have 0 there.
    return {
      q_id: group(i + 1),
      q_pic: face(i + 1),
      q_unlock_stage,
      q_enemy_god: `${god};${buffs.frost}`,
      q_god_id2: i === 3 ? god : 0,
      q_god_debris: piecesOf(god),
      q_addgod: god,
    };
  }),
);

/** Points for fights in the killer pool, and what they earn each day. */
export const DAILY_TARGETS = [
  [10, `${DEVIL_COIN},50`],
  [20, `${Box.lucky},1`],
  [40, `${DEVIL_COIN},150`],
  [60, `${DIAMONDS},60;${Box.jewels},1`],
] as const;

/** The event's shop: by round its goods with their prices in coins, and last what those earn. */
export const SHOP_ROUNDS = [1, 2, 3].map(round => ({
  goods: [
    [`${BREAKTHROUGH_STONE},${20 * round}`, 100 * round],
    [`${Box.lucky},${round}`, 150 * round],
    [`${Box.jewels},${round}`, 200 * round],
  ] as const,
  final: `${piecesOf(FAVOURED.god)},${10 * round}`,
}));
/**
 * Two entries for three rounds, as many as there are steps from one round to the next. The goods
 * of a round cost 450 coins times its number, so 900 in the second.
 */
export const ROUND_PRICES = [100, 200];
/**
 * Same shape as a round's goods, reward first and price second, but with prices that don't grow by
 * round.
 */
export const OTHER_GOODS = [
  [`${GOLD},50000`, 80],
  [`${Box.smiths},1`, 300],
  [`${Box.heroes},1`, 1500],
  [`${piecesOf(1004)},5`, 250],
] as const;

// Both entries open at the same level and on the same page; q_page_foot is what sets the shop
// apart.
rows(q_funcopen, [
  { q_id: 200, q_title: say('Devils', 'Демоны'), q_needlv: DEVILS_LEVEL, q_ui_type: PageUIType.devil },
  {
    q_id: 201,
    q_title: say('Devil shop', 'Лавка демонов'),
    q_needlv: DEVILS_LEVEL,
    q_ui_type: PageUIType.devil,
    q_page_foot: 1,
  },
]);

// 104001, 104002 and 104024 have no name in `devilPrompts`, so only their numbers tie them to
// whatever shows them.
rows(q_prompt_def, [
  { q_id: 104001, q_text: say('That devil is not here.', 'Этого демона здесь нет.') },
  { q_id: 104002, q_text: say('That devil is beaten already.', 'Этот демон уже побеждён.') },
  { q_id: devilPrompts.isGone, q_text: say('That devil has run away.', 'Этот демон сбежал.') },
  { q_id: devilPrompts.noTicket, q_text: say('You have no ticket.', 'У вас нет билета.') },
  {
    q_id: devilPrompts.isLocked,
    q_text: say('Go on in the campaign first.', 'Сначала пройдите дальше в походе.'),
  },
  {
    q_id: 104024,
    q_text: say('The pool is full. Beat a devil first.', 'Мест нет. Сначала победите демона.'),
  },
  {
    q_id: devilPrompts.hasOne,
    q_text: say('Finish with your own devil first.', 'Сначала закончите со своим демоном.'),
  },
]);

// A placeholder with slashes picks the Russian noun by its number: 1 очко, 2 очка, 5 очков. In
// 102158 {1} and {2} touch, so any space between them must come with the values.
texts({
  MenuPageLightCopy: [say('Devils', 'Демоны'), say('Shop', 'Лавка')],
  101001: say('A devil has come!', 'Явился демон!'),
  101025: say('Found by', 'От кого:'),
  101026: say('Points today', 'Очки за день'),
  101027: say('Each fight here earns points.', 'Каждый бой здесь приносит очки.'),
  101029: say(
    'Look for more devils now, for {0} diamonds?',
    'Поискать демонов сейчас за {0} {0/алмаз/алмаза/алмазов}?',
  ),
  101030: say('Your wish', 'Ваше желание'),
  101042: say('Your fights:', 'Ваши бои:'),
  101044: say('Next round', 'Новый круг'),
  101050: say('Grand prize', 'Главный приз'),
  101065: say('Of friends', 'У друзей'),
  101066: say('Make a wish', 'Загадать'),
  101068: say("Friends' devils", 'Демоны друзей'),
  101070: say('By your rank', 'По вашему месту'),
  101071: say('The more damage you deal, the more coins you get.', 'Чем больше урона, тем больше монет.'),
  101073: say('For everybody else who has hit it.', 'Всем остальным, кто его бил.'),
  101074: say('Rewards', 'Награды'),
  102136: say(
    'Buy all goods of a round to earn its grand prize.',
    'Купите все товары круга и получите главный приз.',
  ),
  102142: say('More goods', 'Другие товары'),
  102148: say('For {0} points in a day', 'За {0} {0/очко/очка/очков} в день'),
  102151: say('Leave? Your damage counts, and the ticket is spent.', 'Уйти? Урон засчитан, билет потрачен.'),
  102157: say('A call for help', 'Просьба о помощи'),
  102158: say('{0} has met a devil of {1}{2} and asks for your help.', '{0} просит помочь с демоном {1}{2}!'),
  102162: say('Join in', 'Помочь'),
  102174: say('All who hit it share the reward', 'Награда достанется всем, кто бил'),
  107184: say('Wishes:', 'Желания:'),
  201004: say('It fears', 'Он боится'),
  201005: say('Wish for a devil', 'Выбор демона'),
  201006: say('Reach stage {0}', 'Дойдите до этапа {0}'),
  201007: say(
    'The devil that you wish for leaves pieces of the hero it fears.',
    'Загаданный демон оставляет осколки героя, которого боится.',
  ),
  201008: say('For the one who has found it.', 'Тому, кто его нашёл.'),
  201010: say('No more wishes can be bought today.', 'Сегодня желаний больше не купить.'),
  201011: say('You may buy {0} more today.', 'Сегодня можно купить ещё {0}.'),
  201012: say('Buy wishes', 'Купить желания'),
  getreward: say('Claim', 'Забрать'),
  joinreward: say('For helping', 'За помощь'),
});
