import type { GodPictorialInfo } from '../../../protocol/godRecords';
import type { SglZoneGodElfInfo } from '../../../protocol/zoneRecords';
import { type Health, UNHURT, type WaitingMonster } from '../../troops/health';
import type { TroopSlots } from '../../troops/selectGodPageParam';
import { AwaitedNode } from '../awaitedNode';

/** The adventure. */
export class AdventureNode extends AwaitedNode {
  /** A god that the adventure lends to the player. */
  getTempGod(_godId: bigint): SglZoneGodElfInfo | undefined {
    return undefined;
  }
  getTempGodPic(_godId: bigint): GodPictorialInfo | undefined {
    return undefined;
  }
  readonly tempGodPics: readonly GodPictorialInfo[] = [];
  getGodHp(_godId: bigint): Health {
    return UNHURT;
  }
  /** Positions count from 0. */
  getMonsterHpByPos(_position: number): WaitingMonster | undefined {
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
