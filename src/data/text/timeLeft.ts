import { ResPath } from '../../core/resPath';
import { GlobalConst } from '../../framework/utils/globalConst';
import { lang } from '../../framework/utils/lang';
import { rich } from '../../framework/utils/text';
import { toDateTime } from '../../framework/utils/times';

/** A clock and the time in green, with tags in square brackets. */
export const timeLeftText = (seconds: number): string =>
  `${ResPath.clockURL} [color=${GlobalConst.DEEP_GREEN}]${toDateTime(Math.max(seconds, 0))}[/color]`;

/** The same for an offer: a clock alone doesn't say what it counts to. */
export const endsInText = (seconds: number): string => lang('endsIn', rich(timeLeftText(seconds)));
