import { CopyTypeName } from '../copyTypeName';
import type { Row } from '../table';
import {
  q_arm_sglzone,
  q_evolution_sglzone,
  q_exp_sglzone,
  q_gold_sglzone,
  q_wing_sglzone,
} from '../zoneTables';

export type Difficulty = Row<typeof q_wing_sglzone>;

/** The `q_zonetype` of the rows on the tab of daily copies. */
export const ZoneType = { dailyCopy: 1, statues: 4 } as const;

/** Each copy with its difficulties, and the column of a VIP level that says how many entries may be bought. */
const copies = [
  { flag: 'copyGold', difficulties: q_gold_sglzone, vipLimit: 'q_buyGoldSglZone' },
  { flag: 'copyEXP', difficulties: q_exp_sglzone, vipLimit: 'q_buyExpFb' },
  { flag: 'copyWing', difficulties: q_wing_sglzone, vipLimit: 'q_buyWingFb' },
  { flag: 'copyGem', difficulties: q_evolution_sglzone, vipLimit: 'q_buyBossCount' },
  { flag: 'copyArm', difficulties: q_arm_sglzone, vipLimit: 'q_buyArmFb' },
] as const;

export const dailyCopyOf = (zoneId: number) => copies.find(({ flag }) => CopyTypeName[flag] === zoneId);

/** From the easiest on; none for a zone that is no daily copy. */
export const difficultiesOf = (zoneId: number): Difficulty[] =>
  dailyCopyOf(zoneId)
    ?.difficulties.values()
    .toSorted((a, b) => a.q_difficulty - b.q_difficulty) ?? [];
