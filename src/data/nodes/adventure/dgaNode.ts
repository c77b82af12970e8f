import type { WaitingMonster } from '../../troops/health';
import type { TroopSlots } from '../../troops/selectGodPageParam';
import { AwaitedNode } from '../awaitedNode';

/** The dungeon crawl. */
export class DgaNode extends AwaitedNode {
  /** Positions count from 1. */
  getTempMonByPos(_position: number): WaitingMonster | undefined {
    return undefined;
  }
  /** How many souls of a quality help a troop. */
  statiAdvSoul(_team: TroopSlots, _quality: number): number {
    return 0;
  }
  /** What all souls add to its power, as a fraction. */
  getGodsPlus(_team: TroopSlots): number {
    return 0;
  }
}
