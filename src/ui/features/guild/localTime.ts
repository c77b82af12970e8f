import { fillZero } from '../../../framework/utils/text';

/** "07-03" */
export function dayOf(time: bigint): string {
  const date = new Date(Number(time));
  return `${fillZero(date.getMonth() + 1)}-${fillZero(date.getDate())}`;
}

/** "09:05:30" */
export function clockOf(time: bigint): string {
  const date = new Date(Number(time));
  return [date.getHours(), date.getMinutes(), date.getSeconds()].map(part => fillZero(part)).join(':');
}
