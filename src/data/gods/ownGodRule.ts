import { services } from '../../framework/services';
import type { GodPictorialInfo } from '../../protocol/godRecords';

/** Makes a question about a god's record one about its id. For a god that isn't the player's the answer is no. */
export const ownGodRule =
  <A extends unknown[]>(rule: (god: GodPictorialInfo, ...more: A) => boolean) =>
  (godId: bigint, ...more: A): boolean => {
    const god = services.data.GodData.getGodPicInfo(godId);
    return !!god && rule(god, ...more);
  };
