import type { GodAdjustAbilityBean } from '../../../protocol/gods';
import type { PlayerAbilityInfo } from '../../../protocol/roleRecords';
import type { SglZoneAbilityBean } from '../../../protocol/zoneRecords';
import { Waiters } from '../waiters';

const keyOf = (zone: number, godId: bigint) => `${zone}/${godId}`;

/** What gods are in single zones: the abilities that a zone gives them in place of their own, and what fights have left. */
export class ZoneAbilities {
  private readonly adjusted = new Map<number, Map<bigint, PlayerAbilityInfo>>();
  private readonly remaining = new Map<number, readonly SglZoneAbilityBean[]>();
  private readonly waiters = new Waiters<string, PlayerAbilityInfo | undefined>();

  getAdjusted(zone: number, godId: bigint): PlayerAbilityInfo | undefined {
    return this.adjusted.get(zone)?.get(godId);
  }

  awaitAdjusted(
    zone: number,
    godId: bigint,
    callback: (ability: PlayerAbilityInfo | undefined) => void,
  ): void {
    this.waiters.add(keyOf(zone, godId), callback);
  }

  takeAdjusted(beans: readonly GodAdjustAbilityBean[]): void {
    for (const { zoneModelId, godId, abilityInfo } of beans) {
      const gods = this.adjusted.get(zoneModelId) ?? new Map();
      this.adjusted.set(zoneModelId, gods.set(godId, abilityInfo));
    }
    for (const bean of beans) this.waiters.answer(keyOf(bean.zoneModelId, bean.godId), bean.abilityInfo);
    // An empty reply names no god: it belongs to the question that was asked first.
    const { oldest } = this.waiters;
    if (!beans.length && oldest) this.waiters.answer(oldest, undefined);
  }

  getRemaining(zone: number, godId: bigint): SglZoneAbilityBean | undefined {
    return this.remaining.get(zone)?.find(({ id }) => id === godId);
  }

  setRemaining(zone: number, beans: readonly SglZoneAbilityBean[]): void {
    this.remaining.set(zone, beans);
  }

  forgetGod(godId: bigint): void {
    for (const gods of this.adjusted.values()) gods.delete(godId);
  }
}
