/*
 * Defines the attributes of heroes and what each adds to fight power. Two lists, basic values and
 * rates, are spread into the table of properties and again into the table of fight power, so an
 * attribute added to a list reaches both. The ids are what strings such as `10,50` elsewhere refer
 * to.
 */
import { q_fightpower_params } from '../../src/data/config/fightPower';
import { q_property } from '../../src/data/config/propertyTables';
import { rows } from './content';
import { say } from './say';

/**
 * `q_type` of attack, life and defence, which are plain amounts.
 */
const BASIC = 1;
/**
 * `q_type` of the rates, which also carry `q_isPercent`.
 */
const IN_FIGHTS = 2;

/** What a point of each is worth in fight power. */
export const POINTS = { attack: 3, life: 0.25, defence: 2.5 } as const;
/** Id, name, icon, worth. */
const basics = [
  [10, say('Attack', 'Атака'), 'sword', POINTS.attack],
  [2, say('Life', 'Здоровье'), 'heart', POINTS.life],
  [12, say('Defence', 'Защита'), 'shield', POINTS.defence],
] as const;
/** Id, name, icon. Their values are hundredths of a per cent. */
const rates = [
  [102, say('Life bonus', 'Бонус здоровья'), 'heart'],
  [110, say('Attack bonus', 'Бонус атаки'), 'sword'],
  [112, say('Defence bonus', 'Бонус защиты'), 'shield'],
  [114, say('Damage bonus', 'Бонус урона'), 'swords'],
  [115, say('Damage reduction', 'Снижение урона'), 'shield'],
  [120, say('Dodge', 'Уклонение'), 'feather'],
  [121, say('Accuracy', 'Меткость'), 'bow'],
  [122, say('Critical hits', 'Шанс крита'), 'star'],
  [123, say('Against critical hits', 'Защита от критов'), 'armor'],
  [124, say('Critical damage bonus', 'Бонус урона критов'), 'flame'],
  [125, say('Softer critical hits', 'Смягчение критов'), 'helmet'],
  [126, say('Healing bonus', 'Бонус лечения'), 'potion'],
  [127, say('Bonus when healed', 'Бонус от лечения'), 'flower'],
  [150, say('Steadfastness', 'Стойкость'), 'ore'],
  [151, say('Control', 'Сила контроля'), 'staff'],
] as const;

/** The column in which an item's row holds an attribute. */
const itemColumns: Readonly<Record<number, string>> = { 10: 'q_attack', 2: 'q_maxhp', 12: 'q_defense' };

// `q_sort` starts from 0 in each group, so it orders attributes only among those of the same
// `q_type`. Only the basic ones name an item column; the `??` would leave it empty for a basic
// attribute without an entry in `itemColumns`.
rows(q_property, [
  ...basics.map(([q_property_id, q_property_name, q_property_icon], i) => ({
    q_property_id,
    q_property_name,
    q_property_icon: `${q_property_icon}.png`,
    q_property_goodskey: itemColumns[q_property_id] ?? '',
    q_property_icon_guild: `${q_property_icon}.png`,
    q_type: BASIC,
    q_sort: i,
  })),
  ...rates.map(([q_property_id, q_property_name, q_property_icon], i) => ({
    q_property_id,
    q_property_name,
    q_property_icon: `${q_property_icon}.png`,
    q_property_icon_guild: `${q_property_icon}.png`,
    q_type: IN_FIGHTS,
    q_sort: i,
    q_isPercent: 1,
  })),
]);

/**
 * Id of accuracy in `rates`; the two must stay equal for the adjustment below to reach the right
 * row.
 */
export const HIT_RATE = 121;
/** Every hero has so much, and it counts for no fight power. */
export const USUAL_HIT_RATE = 9500;

// Worth is stored in ten-thousandths: attack 30,000, life 2,500, defence 25,000. Each rate gets
// 5,000. Accuracy alone has an adjustment, 9,500 or 95%, the share that every hero starts with.
rows(q_fightpower_params, [
  ...basics.map(([q_id, , , worth]) => ({ q_id, q_param: 10_000 * worth })),
  ...rates.map(([q_id]) => ({ q_id, q_param: 5000, q_paramAdjust: q_id === HIT_RATE ? USUAL_HIT_RATE : 0 })),
]);
