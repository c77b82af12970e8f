import { H5Console } from '../../../framework/h5Console';
import { onFightReset } from '../../registry';

const reported = new Set<string>();

/** Tells of a fault in a table row. The row may run in every frame, so each text is logged only once. */
export function reportOnce(fault: string, cause?: unknown) {
  if (reported.has(fault)) return;
  reported.add(fault);
  if (cause === undefined) H5Console.error(fault);
  else H5Console.error(fault, cause);
}

onFightReset(() => reported.clear());
