/*
 * Binds a zone id first, so that a mode gets an opener for its own fights; that packs the sides,
 * records and end panel into one HurtData and opens the damage dialog with it.
 */
import type { ShowRecord } from '../../fight/records';
import { DialogWindowType } from '../../framework/dialogTypes';
import { services } from '../../framework/services';
import { type FightSide, HurtData, type ModeData } from '../replays/resultData';

/** Shows who dealt what in a fight of this zone. */
export const damageWindowOf =
  (zoneId: number) =>
  (
    self: FightSide | undefined,
    target: ModeData['target'],
    records: readonly ShowRecord[],
    recordId: string | undefined,
    endPanel: unknown,
    hideHandler: (() => void) | null = null,
  ): void => {
    const args = new HurtData(self, target as FightSide | undefined, records, recordId, endPanel);
    // The zone id travels beside the data, as `others`.
    services.openDialog(DialogWindowType.WarResultHurtRcdWind, { args, others: zoneId, hideHandler });
  };
