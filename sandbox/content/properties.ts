import { q_fightpower_params } from '../../src/data/config/fightPower';
import { q_property } from '../../src/data/config/propertyTables';
import { rows } from './content';

const BASIC = 1;
const IN_FIGHTS = 2;

/** Id, name, icon, what a point is worth in fight power. */
const basics = [
  [10, 'Attack', 'sword', 30000],
  [2, 'Life', 'heart', 2500],
  [12, 'Defence', 'shield', 25000],
] as const;
/** Id, name, icon. Their values are hundredths of a per cent. */
const rates = [
  [102, 'Life bonus', 'heart'],
  [110, 'Attack bonus', 'sword'],
  [112, 'Defence bonus', 'shield'],
  [114, 'Damage', 'swords'],
  [115, 'Damage taken', 'shield'],
  [120, 'Dodge', 'feather'],
  [121, 'Accuracy', 'bow'],
  [122, 'Critical hits', 'star'],
  [123, 'Against critical hits', 'armor'],
  [124, 'Critical damage', 'flame'],
  [125, 'Critical damage taken', 'helmet'],
  [126, 'Healing', 'potion'],
  [127, 'Healing received', 'flower'],
  [150, 'Steadfastness', 'ore'],
  [151, 'Control', 'staff'],
] as const;

/** The column in which an item's row holds an attribute. */
const itemColumns: Readonly<Record<number, string>> = { 10: 'q_attack', 2: 'q_maxhp', 12: 'q_defense' };

rows(q_property, [
  ...basics.map(([q_property_id, q_property_name, q_property_icon], i) => ({
    q_property_id,
    q_property_name,
    q_property_icon: `${q_property_icon}.png`,
    q_property_goodskey: itemColumns[q_property_id] ?? '',
    q_type: BASIC,
    q_sort: i,
  })),
  ...rates.map(([q_property_id, q_property_name, q_property_icon], i) => ({
    q_property_id,
    q_property_name,
    q_property_icon: `${q_property_icon}.png`,
    q_type: IN_FIGHTS,
    q_sort: i,
    q_isPercent: 1,
  })),
]);

export const HIT_RATE = 121;
/** Every hero has so much, and it counts for no fight power. */
export const USUAL_HIT_RATE = 9500;

rows(q_fightpower_params, [
  ...basics.map(([q_id, , , q_param]) => ({ q_id, q_param })),
  ...rates.map(([q_id]) => ({ q_id, q_param: 5000, q_paramAdjust: q_id === HIT_RATE ? USUAL_HIT_RATE : 0 })),
]);
