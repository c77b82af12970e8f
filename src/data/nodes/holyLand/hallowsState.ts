import type { SglZoneHolyInfo } from '../../../protocol/zoneRecords';

/** How far a hallow has grown. */
export interface HallowGrowth {
  level: number;
  stage: number;
  /** Refines. */
  count: number;
  spirit: number;
}

export const ungrown = (): HallowGrowth => ({ level: 0, stage: 0, count: 0, spirit: 0 });

/** The hallows of one side: the player's, or his opponent's. */
export class HallowsState {
  readonly growth = new Map<number, HallowGrowth>();
  /** Levels by hallow and halo. A halo without an entry is locked. */
  readonly halos = new Map<number, Map<number, number>>();
  /** The hallow that each troop carries. */
  readonly troops = new Map<number, number>();

  /** A record is the whole hallow: another opponent, or a reset, has fewer halos open. */
  record({ modelId, halos, level, stage, count, spiritLvl }: SglZoneHolyInfo): void {
    this.grow(modelId, { level, stage, count, spirit: spiritLvl });
    this.halos.set(modelId, new Map(halos.map(halo => [halo.modelId, halo.level])));
  }

  grow(holyId: number, news: Partial<HallowGrowth>): void {
    this.growth.set(holyId, Object.assign(this.growth.get(holyId) ?? ungrown(), news));
  }

  setHalo(holyId: number, haloId: number, level: number): void {
    this.halos.set(holyId, (this.halos.get(holyId) ?? new Map()).set(haloId, level));
  }

  /** The troops keep what they carry. */
  forgetHallows(): void {
    this.growth.clear();
    this.halos.clear();
  }
}
