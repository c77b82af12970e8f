import type { Health } from '../../src/data/troops/health';
import { GlobalConst } from '../../src/framework/utils/globalConst';
import { ReqSaveSglZoneGodsAbilityMsg } from '../../src/protocol/zoneFight';
import { SglZoneAbilityBean } from '../../src/protocol/zoneRecords';
import type { Side, Survivor } from '../referee';
import { on, type Turn } from './handlers';

// Hit points and anger that go from one fight into the next, in parts of 10000.

/** By the id under which the mode knows a fighter. Who isn't named is unhurt. */
export type Wounds = Record<string, Health>;

const WHOLE = GlobalConst.maxHp;
const savers = new Map<number, (turn: Turn, ability: SglZoneAbilityBean[]) => void>();

/** Takes what a client says of its heroes at the end of a fight in this zone. */
export function onWoundsSaved(zone: number, save: (turn: Turn, ability: SglZoneAbilityBean[]) => void): void {
  savers.set(zone, save);
}

on(ReqSaveSglZoneGodsAbilityMsg, (turn, { zoneModelId, ability }) =>
  savers.get(zoneModelId)?.(turn, ability),
);

export const beansOf = (wounds: Wounds) =>
  Object.entries(wounds).map(([id, health]) => new SglZoneAbilityBean({ ...health, id: BigInt(id) }));

export function saveInto(wounds: Wounds, beans: readonly SglZoneAbilityBean[]): Wounds {
  for (const { id, hp, anger } of beans) wounds[String(id)] = { hp, anger };
  return wounds;
}

/** The side as it goes to the referee: without its fallen, and the others as they were left. */
export function withWounds(side: Side, wounds: Wounds): Side {
  const gods = side.gods?.map(god => (god && wounds[String(god.godId)]?.hp !== 0 ? god : undefined));
  const standing = gods?.flatMap(god => god ?? []) ?? [];
  if (!standing.some(({ godId }) => wounds[String(godId)])) return { ...side, gods };
  const carriedOver = standing.map(({ godId, abilityInfo }) => {
    const { hp = WHOLE, anger = 0 } = wounds[String(godId)] ?? {};
    return { godId, hp: Math.ceil((Number(abilityInfo.maxHp) * hp) / WHOLE), sp: anger };
  });
  return { ...side, gods, carriedOver };
}

export const healthOf = (survivor: Survivor | undefined): Health =>
  survivor
    ? { hp: Math.ceil((WHOLE * survivor.hp) / survivor.hpMax), anger: Math.floor(survivor.sp) }
    : { hp: 0, anger: 0 };

/** What the referee's fight has left of a side's heroes. */
export const leftOf = (side: Side, survivors: readonly Survivor[]): Wounds =>
  Object.fromEntries(
    (side.gods ?? [])
      .flatMap(god => god ?? [])
      .map(({ godId }) => [String(godId), healthOf(survivors.find(one => one.godId === godId))]),
  );
