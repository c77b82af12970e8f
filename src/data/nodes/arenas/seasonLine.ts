/*
 * Builds the countdown text of a season, with a fixed text once none runs or no time is left.
 */
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang, langList } from '../../../framework/utils/lang';
import { toDateTime } from '../../../framework/utils/times';

/**
 * Blanks at the label's end are cut, so one space precedes the coloured time.
 */
export const countdownLine = (label: string, time: string) =>
  `${label.trimEnd()} [color=${GlobalConst.DEEP_GREEN}]${time}[/color]`;

/** What the ladder and the extra rank say of their season. */
export function seasonLine(isRunning: boolean, secondsLeft: number): string {
  if (!isRunning || secondsLeft <= 0) return lang('109014');
  return countdownLine(langList('109001')[0] ?? '', toDateTime(secondsLeft));
}
