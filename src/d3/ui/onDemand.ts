import { clock } from '../../platform/clock';
import { guarded, report } from '../../platform/report';

/** All that pages need to show 3D. It weighs more than the rest of the client, so it comes with the first use. */
type Code = typeof import('./code');

/** Milliseconds until the code is asked for again after a failure. */
const RETRY_DELAY = 3000;

let code: Code | undefined;
let waiting: ((code: Code) => void)[] = [];

/** Runs at once when the 3D code is there; else it is loaded, and all that waits runs in its order. */
export function with3D(run: (code: Code) => void): void {
  if (code) {
    run(code);
    return;
  }
  waiting.push(run);
  if (waiting.length === 1) fetchCode();
}

/** The code, if it is there already. */
export const loaded3D = (): Code | undefined => code;

/** Loads the code, and runs what has waited for it. The login does so, so that pages find it there. */
export async function load3D(): Promise<void> {
  const loaded = await import('./code');
  code = loaded;
  const runs = waiting;
  waiting = [];
  for (const run of runs) guarded('a 3D view that has waited for its code', () => run(loaded));
}

function fetchCode(): void {
  load3D().catch(cause => {
    report.error('3D on pages has to wait: its code failed to load', cause);
    clock.once(RETRY_DELAY, waiting, fetchCode);
  });
}

type Calls<T> = { [K in keyof T as T[K] extends (...args: never[]) => void ? K : never]: T[K] };

/**
 * Stands for a part of the 3D code: calls on it run as `with3D` runs them, so they give nothing back. Those named
 * in `undoing` do nothing while no 3D was ever asked for.
 */
export function calls3D<T extends object>(
  find: (code: Code) => T,
  undoing: readonly (keyof T)[] = [],
): Calls<T> {
  const call = (name: keyof T, args: readonly unknown[]) => {
    if (undoing.includes(name) && !code && !waiting.length) return;
    with3D(loaded => {
      const part = find(loaded);
      (part[name] as (...args: unknown[]) => void)(...args);
    });
  };
  return new Proxy({} as Calls<T>, {
    get:
      (_, name) =>
      (...args: readonly unknown[]) =>
        call(name as keyof T, args),
  });
}
