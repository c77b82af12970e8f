import { ResPath } from '../../core/resPath';
import { GlobalConst } from '../../framework/utils/globalConst';
import { toDateTime } from '../../framework/utils/times';

/** A clock and the time in green, with tags in square brackets. */
export const timeLeftText = (seconds: number): string =>
  `${ResPath.clockURL} [color=${GlobalConst.DEEP_GREEN}]${toDateTime(Math.max(seconds, 0))}[/color]`;
