import { GetNumArray } from '../../../framework/utils/text';
import type { GodAdventureMonAbility } from '../../../protocol/godAdventure';
import { CopyAllProtoManager, monstersOf } from '../../config/copyAllProtoManager';
import { UNHURT, type WaitingMonster } from '../../troops/health';

/** One of the five places of an enemy troop. */
export interface AdvMonsterInfo extends WaitingMonster {
  /** One of `MONSTER_SLOTS`. */
  readonly id: number;
  readonly factor: number;
  /** From 0 on. */
  readonly pos: number;
}

export const MONSTER_SLOTS = [101, 102, 103, 104, 105] as const;
const EMPTY = { hp: 0, anger: 0 };

/** The troop "group,level,factor", with what the server has kept of those who still belong to it. */
export function fillSlots(troop: string, saved: readonly GodAdventureMonAbility[]): AdvMonsterInfo[] {
  const [group = 0, level = 0, factor = 0] = GetNumArray(troop);
  const left = monstersOf(group);
  return MONSTER_SLOTS.map((id, index) => {
    const kept = saved.find(entry => entry.id === id && left.includes(Number(entry.ability.id)));
    const [monsterId = 0] = left.splice(kept ? left.indexOf(Number(kept.ability.id)) : 0, 1);
    const { hp, anger } = monsterId ? (kept?.ability ?? UNHURT) : EMPTY;
    const power = CopyAllProtoManager.getMonsterPower(monsterId, level, factor);
    return { id, monsterId, level, factor, pos: kept?.pos ?? index, hp, anger, power };
  });
}
