import { clock } from '../platform/clock';
import { type DialogType, dialogName } from './dialogTypes';
import { H5Console } from './h5Console';
import { SECOND } from './utils/durations';

/**
 * Leaves a line in the log, while `debug` is on, for whoever wonders why a tap does nothing, or why a dialog has closed by
 * itself. Only the place that knows the rule can name it.
 */
export function sayWhy(what: 'tap' | DialogType, rule: string): void {
  H5Console.info(
    what === 'tap' ? `This tap does nothing: ${rule}` : `${dialogName(what)} closes by itself: ${rule}`,
  );
}

/** The same for whoever wonders why a screen comes late: names what has come more than a second after it was asked for. */
export function sayLate(what: string, askedAt: number): void {
  const ms = Math.round(clock.now - askedAt);
  if (ms > SECOND) H5Console.info(`${what} has come after ${ms} ms`);
}
