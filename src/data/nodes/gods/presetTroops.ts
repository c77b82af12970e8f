import type { PreGoodTroop } from '../../../protocol/troops';

/** The troops that the player has put together and named, to use them in any mode. */
export class PresetTroops {
  all: PreGoodTroop[] = [];

  /** Replaces the troop of its id, or comes last. */
  put(troop: PreGoodTroop): void {
    const index = this.all.findIndex(({ troopId }) => troopId === troop.troopId);
    if (index < 0) this.all.push(troop);
    else this.all[index] = troop;
  }

  rename(troopId: bigint, name: string): void {
    const troop = this.find(troopId);
    if (troop) troop.name = name;
  }

  remove(troopId: bigint): void {
    this.all = this.all.filter(troop => troop.troopId !== troopId);
  }

  moveToTop(troopId: bigint): void {
    const troop = this.find(troopId);
    if (troop) this.all = [troop, ...this.all.filter(other => other !== troop)];
  }

  private find(troopId: bigint): PreGoodTroop | undefined {
    return this.all.find(troop => troop.troopId === troopId);
  }
}
