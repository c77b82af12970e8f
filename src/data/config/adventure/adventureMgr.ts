/*
 * Looks up an entry by its id; a missing one is logged as an error, and the caller still gets the
 * empty result.
 */
import { H5Console } from '../../../framework/h5Console';
import { q_adventures } from '../entranceTables';

/** The entries of the adventure hub. */
export class AdventureMgr {
  static readonly Instance = new AdventureMgr();

  getAdventure(id: number) {
    const row = q_adventures.find(id);
    if (!row) H5Console.error(`The adventure ${id} has no row`);
    return row;
  }
}
