import type { GodInfo } from '../../protocol/godRecords';

/** A god that is chosen for a fight. */
export class GodWarChooseData {
  constructor(
    public godInfo: GodInfo,
    /** Its slot in the troop, from 1. */
    public pos: number,
    /** The troop that it comes from, where that is known. */
    public troopIndex?: number,
  ) {}
}
