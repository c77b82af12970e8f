import { lang } from '../../../framework/utils/lang';
import { fillZero } from '../../../framework/utils/text';

/** "07-03", or as the player's language writes it. */
export function dayOf(time: bigint): string {
  const date = new Date(Number(time));
  return lang('dayOfYear', fillZero(date.getMonth() + 1), fillZero(date.getDate()), '-');
}
