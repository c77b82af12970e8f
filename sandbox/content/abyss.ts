/*
 * Fills the tables of the abyss when it is imported. One list of zones drives a loop that gives
 * each zone its own row, a troop, a function, its floors and its stages, with monsters, power and
 * buffs worked out from the floor's number. Floors and stages point to rewards by number alone, so
 * all zones share one set of drops, made after the loop. The torches and the page's texts follow,
 * and the constants exported here let other code use the same ids and limits.
 */
import {
  q_abyss_buff,
  q_abyss_element,
  q_abyss_floor,
  q_abyss_param,
  q_abyss_stage,
} from '../../src/data/config/copies/abyssProtoManager';
import { q_sgl_zone_drop } from '../../src/data/config/copies/dropOutManager';
import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { q_special_troop } from '../../src/data/config/zoneTables';
import { PageUIType } from '../../src/framework/pageUIType';
import { rows, upTo } from './content';
import { passiveSkill } from './fight/outcomeRows';
import { BREAKTHROUGH_STONE, DIAMONDS, GOLD, items } from './items';
import { STORY_POINT } from './road';
import { say } from './say';
import { texts } from './texts';
import { zoneId } from './zones';

/**
 * Stands in the drop strings below where gold and diamonds have their item ids.
 */
export const ABYSS_HEARTS = -8;
const TOP_FLOOR = 60;
const ELEMENT_FLOORS = 30;
const FLOORS_A_STAGE = 5;

const daily = ['', say('Every day: ', 'Каждый день ')] as const;
/**
 * Days count from 0 for Sunday, so 0,1,3,5 is Sunday, Monday, Wednesday and Friday. Sunday is in
 * both lists, and Shadow and Light are then open together. The second part of the pair is the text
 * for the same days, so the two must be changed together.
 */
const oddDays = ['0,1,3,5', say('Mon Wed Fri Sun: ', 'Пн, ср, пт, вс: ')] as const;
const evenDays = ['0,2,4,6', say('Tue Thu Sat Sun: ', 'Вт, чт, сб, вс: ')] as const;

/** In the order of the page: the zone, its function, the floor of the main tower that opens it, its element, its days. */
const zones = [
  ['copyChasm1', say('Abyss of Water', 'Бездна воды'), 1571, 10, 1, daily],
  ['copyChasm2', say('Abyss of Fire', 'Бездна огня'), 1572, 10, 2, daily],
  ['copyChasm3', say('Abyss of Wood', 'Бездна леса'), 1573, 10, 3, daily],
  ['copyChasm', say('Abyss', 'Бездна'), 1570, 0, 0, daily],
  ['copyChasm6', say('Abyss of Stars', 'Бездна звёзд'), 1576, 40, 0, daily],
  ['copyChasm4', say('Abyss of Shadow', 'Бездна тени'), 1574, 20, 4, oddDays],
  ['copyChasm5', say('Abyss of Light', 'Бездна света'), 1575, 30, 5, evenDays],
] as const;

/** Each zone has a troop of its own, as most of them let in one element only. */
export const FIRST_TROOP = 159;

/**
 * A drop's id is one of these bases plus the number of a floor or stage. They lie 1000 apart and
 * the numbers end at 60, so the ranges cannot meet: floor 60 has 720060 and 721060.
 */
const Drop = { first: 720_000, usual: 721_000, stage: 722_000 };

const Buff = { gods: 1, enemies: 2 };
const DODGING = 308;
/**
 * Both buffs give this same skill; q_targetType alone decides which side gets it.
 */
const nimble = passiveSkill({ status: [DODGING, 1000] });
rows(q_abyss_buff, [
  {
    q_id: Buff.gods,
    q_targetType: 1,
    q_skills: nimble,
    q_icon: 'boots',
    q_desc: say('Your heroes dodge more often.', 'Ваши герои чаще уклоняются.'),
  },
  {
    q_id: Buff.enemies,
    q_targetType: 2,
    q_skills: nimble,
    q_icon: 'feather',
    q_desc: say('The enemies dodge more often.', 'Враги чаще уклоняются.'),
  },
]);

// A zone's place in the list gives its key, picture and troop and shifts its monsters, so moving a
// zone changes all of these. copyChasm at index 3 has key 4, abyss_zone3 and troop 162.
for (const [
  index,
  [flag, q_name, q_func, q_needabyss2, q_element, [q_open_days, q_open_desc]],
] of zones.entries()) {
  const q_zone = zoneId(flag);
  // Only copyChasm has 60 floors. copyChasm6 has no element either, but ends at 30 like the rest.
  const top = flag === 'copyChasm' ? TOP_FLOOR : ELEMENT_FLOORS;
  const q_tips = q_element
    ? say('Only heroes of its element fight here.', 'Здесь сражаются только герои этой стихии.')
    : '';
  // Element 0 means none and counts as false, so copyChasm and copyChasm6 get a q_challenge of 0
  // and no tip, while the five others get 10 and the tip.
  const limits = { q_challenge: q_element ? 10 : 0, q_element, q_tips, q_open_days, q_open_desc };
  rows(q_abyss_element, [
    { q_key: index + 1, q_id: q_zone, q_name, q_func, q_bg: `abyss_zone${index}`, ...limits },
  ]);
  rows(q_special_troop, [{ q_id: FIRST_TROOP + index, q_name }]);
  rows(q_funcopen, [
    { q_id: q_func, q_title: q_name, q_needlv: 12, q_needabyss2, q_ui_type: PageUIType.abyss },
  ]);
  // Keys stay unique as long as a zone has fewer than 1000 floors. Monsters 1 to 5 take turns, and
  // each fifth floor has one from 101 to 105 instead: at index 3, floor 7 gives 1,14,1 and floor
  // 10 gives 104,20,1. As those floors divide by five, a zone meets the same one each time. Buffs
  // repeat every four floors: none on 4, the gods' on 1, none on 2, both on 3.
  rows(
    q_abyss_floor,
    upTo(top).map(floor => ({
      q_key: 1000 * q_zone + floor,
      q_zone,
      q_id: floor,
      q_monster: `${(floor % FLOORS_A_STAGE ? 1 : 101) + ((floor + index) % 5)},${2 * floor},1`,
      q_mon_pos: STORY_POINT,
      q_recommend_power: 1500 * floor,
      q_buffid: ['0', `${Buff.gods}`, '0', `${Buff.gods},${Buff.enemies}`][floor % 4],
      q_first_reward: Drop.first + floor,
      q_reward: Drop.usual + floor,
    })),
  );
  // A stage is named by its last floor, so stage 3 has q_id 15, q_floor 503 and reward 722003. The
  // number of floors must divide by five, or the last ones would belong to no stage.
  rows(
    q_abyss_stage,
    upTo(top / FLOORS_A_STAGE).map(stage => ({
      q_key: 1000 * q_zone + stage,
      q_zone,
      q_id: stage * FLOORS_A_STAGE,
      q_floor: 500 + stage,
      q_stage_reward: Drop.stage + stage,
    })),
  );
}

// Pairs of item and amount, parted by semicolons. Floor 3 gives 20 diamonds and 8 stones for the
// first win, and 3000 gold and 13 hearts as its usual reward. Counting to the highest floor covers
// the shorter zones too.
rows(
  q_sgl_zone_drop,
  upTo(TOP_FLOOR).flatMap(n => [
    { q_id: Drop.first + n, q_show: `${DIAMONDS},20;${BREAKTHROUGH_STONE},${5 + n}` },
    { q_id: Drop.usual + n, q_show: `${GOLD},${1000 * n};${ABYSS_HEARTS},${10 + n}` },
    { q_id: Drop.stage + n, q_show: `${DIAMONDS},${50 * n};${ABYSS_HEARTS},${100 * n}` },
  ]),
);

// The prices of the three torches, the VIP level that may skip fights, where replays put the enemies, and the floor
// from which everybody may skip.
rows(
  q_abyss_param,
  Object.entries({ 1: 10, 1001: 15, 3001: 20, 2001: 3, 2004: STORY_POINT, 2007: 10 }).map(([id, value]) => ({
    q_id: Number(id),
    q_param: String(value),
  })),
);
// Taken from the constant, so that it agrees with the number of floors made for copyChasm.
rows(q_globalcfg, [{ q_id: '1000608', q_val: String(TOP_FLOOR) }]);
rows(q_prompt_def, [
  {
    q_id: 103164,
    q_text: say('This zone allows {0} fights a day.', 'Здесь можно сражаться {0} {0/раз/раза/раз} в день.'),
  },
]);

/** A torch comes each hour, up to this many. */
export const FREE_TORCHES = 10;
/**
 * The default for torches. The element torch brings its own text, since several zones draw on it.
 */
const burning = say(
  `Each floor that you win burns one. A new one comes each hour, up to ${FREE_TORCHES}.`,
  `Каждый пройденный этаж сжигает один. Новый приходит каждый час, пока их меньше ${FREE_TORCHES}.`,
);
const torch = (name: string, icon: string, use: string = burning) => ({
  name,
  icon,
  quality: 3,
  about: say('Lights the way to the next floor.', 'Освещает путь на следующий этаж.'),
  use,
});
items({
  [-32]: torch(say('Torch', 'Факел'), 'flame'),
  [-33]: torch(
    say('Element torch', 'Факел стихий'),
    'flame-blue',
    say(
      `For all element abysses together. Each floor that you win burns one. A new one comes each hour, up to ${FREE_TORCHES}.`,
      `Общий для всех бездн стихий. Каждый пройденный этаж сжигает один. Новый приходит каждый час, пока их меньше ${FREE_TORCHES}.`,
    ),
  ),
  [-35]: torch(say('Star torch', 'Звёздный факел'), 'lantern'),
});

/**
 * Holds a place in the list below, where texts are told apart by position alone. Without the first
 * of these, the rewards of the first win would move from 9 to 8, and all later texts with them.
 */
const UNUSED = '-';
texts({
  PageAbyssText: [
    say('Go', 'Перейти'),
    say('Pass floor', 'Пройдите этаж'),
    '',
    '(',
    ')',
    say('Floor', 'Этаж'),
    '',
    say('Power advised', 'Нужна мощь'),
    UNUSED,
    say('Rewards of the first win', 'Награды за первую победу'),
    say('First win', 'За первую победу'),
    say('Fight', 'В бой'),
    say('Sweep', 'Зачистка'),
    UNUSED,
    say('Rewards', 'Награды'),
    say('Free sweeps', 'Зачистки'),
    say('Rewards of a sweep', 'Награды за зачистку'),
    UNUSED,
    say('Floor', 'Этаж'),
    UNUSED,
    say('Who has passed it', 'Кто его прошёл'),
  ],
  PageAbyssIcon: '{"0":"rank_hourglass.png","1":"rank_swords.png"}',
  PageAbyssRelation: say('{"1":"[color=#9be58a]Friend[/color]"}', '{"1":"[color=#9be58a]Друг[/color]"}'),
  3301: say('Pass floor {0} of the abyss', 'Пройдите этаж {0} бездны'),
  3302: say('Fights allowed today: {0}', 'Разрешено боёв сегодня: {0}'),
  3305: say('{0}, floor {1}', '{0}, этаж {1}'),
  3307: say('No records yet', 'Записей пока нет'),
  3308: say('A higher VIP level buys more sweeps.', 'С новым уровнем VIP можно купить больше зачисток.'),
  102217: say('Sweeps come with VIP {0}.', 'Зачистка доступна с VIP {0}.'),
  215004: say('Sweep for {0}{1}?', 'Зачистить за {0}{1}?'),
});
