import { CutName } from '../../../core/playerName';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { warpColorStr } from '../../../framework/utils/markup';
import { rich } from '../../../framework/utils/text';
import { formatTimes, timestampFormat } from '../../../framework/utils/times';

// What the logs of the mines, the altars and the war of camps share: who did what, and when.

export const newestFirst = <Entry extends { time: bigint }>(entries: readonly Entry[] = []): Entry[] =>
  entries.toSorted((a, b) => Number(b.time - a.time));

export const logTime = (time: bigint): string => `${timestampFormat(time)} ${formatTimes(time)}`;

/** A name as the sentence of an entry wants it. */
export const logName = (name: string) => rich(` ${warpColorStr(GlobalConst.GRAY_WHITE, CutName(name))} `);
