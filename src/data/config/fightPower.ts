import { num, table } from './table';

/** What one point of an attribute is worth in fight power, by attribute id. */
export const q_fightpower_params = table('q_fightpower_params', {
  q_id: num,
  q_param: num,
  q_paramAdjust: num,
});

/** The fight power that an attribute value adds. An attribute without a weight adds nothing. */
export function attributePower(attributeId: number, value: number): number {
  const weight = q_fightpower_params.get(attributeId);
  return weight ? _calculatePower(value, weight.q_paramAdjust, weight.q_param) : 0;
}

/** What of a value exceeds `adjust` counts `param` of 10000. */
export function _calculatePower(value: number, adjust: number, param: number): number {
  return (Math.max(value - adjust, 0) * param) / 10000;
}
