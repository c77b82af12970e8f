import { GlobalConst } from '../../../framework/utils/globalConst';
import { warpColorStr } from '../../../framework/utils/markup';

export const AdFunction = { watching: 13006, capsules: 13007, passCard: 13008 } as const;

/** When the server's reply is later than this, a list is drawn from its table alone. */
export const REPLY_WAIT = 100;

export const greenIfAny = (count: number): string =>
  warpColorStr(count > 0 ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED, count);
