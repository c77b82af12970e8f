import { clock } from '../platform/clock';
import { type DialogType, DialogWindowType } from './dialogTypes';
import { H5Console } from './h5Console';
import { SECOND } from './utils/durations';

/**
 * Leaves a line in the log, while `debug` is on, for whoever wonders why a tap does nothing, or why a dialog has closed by
 * itself. Only the place that knows the rule can name it.
 */
export function sayWhy(what: 'tap' | DialogType, rule: string): void {
  const [dialog] = Object.entries(DialogWindowType).find(([, type]) => type === what) ?? [];
  H5Console.info(dialog ? `${dialog} closes by itself: ${rule}` : `This tap does nothing: ${rule}`);
}

/** The same for whoever wonders why a screen comes late: names what has come more than a second after it was asked for. */
export function sayLate(what: string, askedAt: number): void {
  const ms = clock.now - askedAt;
  if (ms > SECOND) H5Console.info(`${what} has come after ${ms} ms`);
}
