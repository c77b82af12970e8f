import { numberPairs } from '../../framework/utils/text';
import { PlayerAbilityInfo } from '../../protocol/roleRecords';
import { godFireStar, q_god, q_god_break, q_god_fire, q_god_lv, q_god_star } from './godTables';
import { q_property } from './propertyTables';

/** The field of an ability record that holds each attribute. */
export const ABILITY_FIELDS = {
  2: 'maxHp',
  10: 'attack',
  11: 'magicAttack',
  12: 'defence',
  13: 'magicDefence',
  114: 'dmgAddRate',
  115: 'dmgReduceRate',
  120: 'dodgeRate',
  121: 'hitRate',
  122: 'critRate',
  123: 'antiCritRate',
  124: 'critForceRate',
  125: 'critDmgReduceRate',
  126: 'cureUpRate',
  127: 'cureRecUpRate',
  150: 'antiNegRate',
  151: 'negUpRate',
} as const satisfies Record<number, keyof PlayerAbilityInfo>;

export const fieldOf = (id: number) =>
  id in ABILITY_FIELDS ? ABILITY_FIELDS[id as keyof typeof ABILITY_FIELDS] : undefined;

/** Rates that raise another attribute at the end: the id of each, and that of what it raises. */
const RATES = [
  [102, 2],
  [110, 10],
  [111, 11],
  [112, 12],
  [113, 13],
] as const;

/** Works out what a god has by itself, without gear: from its model, levels and stars. */
export class GodBaseAbility {
  readonly ability = new PlayerAbilityInfo();
  /** Running totals by attribute id. */
  readonly property = new Map<number, number>();

  constructor(
    readonly modelId: number,
    readonly level: number,
    readonly breakLv: number,
    readonly star: number,
    readonly fireLv: number,
  ) {}

  getBaseAbility(): PlayerAbilityInfo {
    const god = q_god.get(this.modelId);
    this.add(god?.q_attrs);
    this.add(q_god_lv.get(this.level)?.q_attrs);
    this.add(q_god_fire.get(this.fireLv)?.q_godfire_attrs);
    this.add(q_god_break.get(this.breakLv)?.q_attrs);

    const stars =
      this.fireLv > 0
        ? godFireStar(this.fireLv, this.star)?.q_attrs_factor1
        : q_god_star.get(this.star)?.q_attrs_factor;
    this.multiply(stars);
    this.multiply(god?.q_attr_factor);

    for (const [id, total] of this.property) setAbility(this.ability, id, total);
    raiseByRates(this.ability, this.property);
    return this.ability;
  }

  private add(attributes: string | undefined) {
    for (const [id, value] of pairsOf(attributes))
      this.property.set(id, (this.property.get(id) ?? 0) + value);
  }

  /** A factor never brings an attribute that isn't there; for a rate it is added. */
  private multiply(factors: string | undefined) {
    for (const [id, factor] of pairsOf(factors)) {
      const total = this.property.get(id);
      if (total === undefined) continue;
      const isRate = q_property.get(id)?.q_isPercent === 1;
      this.property.set(id, isRate ? total + factor : (total * factor) / 10000);
    }
  }
}

/** Adds what a god has beside its own growth, as pairs of attribute and value. Rates raise the whole. */
export function addToAbility(ability: PlayerAbilityInfo, attributes: readonly number[][]) {
  const sums = new Map<number, number>();
  for (const [id, value] of attributes) sums.set(id, (sums.get(id) ?? 0) + value);
  for (const [id, sum] of sums) setAbility(ability, id, amountIn(ability, id) + sum);
  raiseByRates(ability, sums);
}

function raiseByRates(ability: PlayerAbilityInfo, rates: ReadonlyMap<number, number>) {
  for (const [rate, id] of RATES)
    setAbility(ability, id, raisedBy(amountIn(ability, id), rates.get(rate) ?? 0));
}

function amountIn(ability: PlayerAbilityInfo, id: number): number {
  const field = fieldOf(id);
  return field ? Number(ability[field]) : 0;
}

/** The rate is of 10000. */
export const raisedBy = (value: number, rate: number) => Math.ceil((value * (10000 + rate)) / 10000);

const pairsOf = (attributes: string | undefined) => numberPairs(attributes).filter(pair => pair.length >= 2);

export function setAbility(ability: PlayerAbilityInfo, id: number, value: number) {
  const field = fieldOf(id);
  if (field === 'maxHp') ability.maxHp = BigInt(Math.trunc(value));
  else if (field) ability[field] = Math.trunc(value);
}
