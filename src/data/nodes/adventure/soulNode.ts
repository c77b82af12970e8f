import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { DataNode } from '../dataNode';
import type { SoulFigures, SoulTroop } from './souls';

/** The node of a mode in which soul cards strengthen the troop. Bonuses are fractions of a troop's power. */
export abstract class SoulNode extends DataNode {
  protected abstract readonly souls: SoulFigures;

  getGodsPlus(team: SoulTroop): number {
    return this.souls.bonus(team);
  }
  getSoulPlusByQuality(team: SoulTroop, quality: number): number {
    return this.souls.bonus(team, quality);
  }
  statiSingleAdvSoul(gods: SoulTroop, buffId: number): number {
    return this.souls.bonusOf(gods, buffId);
  }
  /** How many souls of a quality help a troop. */
  statiAdvSoul(team: SoulTroop, quality: number): number {
    return this.souls.count(team, quality);
  }
  /** The power that a soul gives to one god. */
  statiSingleGod(god: GodPictorialInfo, buffId: number): number {
    return this.souls.gainOf(god, buffId);
  }
}
