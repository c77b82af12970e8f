import type { DialogType } from './dialogTypes';
import { H5Console } from './h5Console';

/**
 * Leaves a line in the log, while `debug` is on, for whoever wonders why a tap does nothing, or why a dialog has closed by
 * itself. Only the place that knows the rule can name it.
 */
export function sayWhy(what: 'tap' | DialogType, rule: string): void {
  H5Console.info(
    what === 'tap' ? `This tap does nothing: ${rule}` : `Dialog ${what} closes by itself: ${rule}`,
  );
}
