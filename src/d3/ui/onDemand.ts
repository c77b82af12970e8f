import { loadCode } from '../../platform/lateLoads';
import { guarded } from '../../platform/report';

/** All that pages need to show 3D. It weighs more than the rest of the client, so it comes with the first use. */
type Code = typeof import('./code');

let code: Code | undefined;
let loading: Promise<void> | undefined;
let waiting: ((code: Code) => void)[] = [];

/** Runs at once when the 3D code is there; else it is loaded, and all that waits runs in its order. */
export function with3D(run: (code: Code) => void): void {
  if (code) {
    run(code);
    return;
  }
  waiting.push(run);
  void load3D();
}

/** The code, if it is there already. */
export const loaded3D = (): Code | undefined => code;

/** Loads the code, and runs what has waited for it. The login does so, so that pages find it there. */
export function load3D(): Promise<void> {
  loading ??= loadCode(() => import('./code'), { always: true }).then(loaded => {
    code = loaded;
    const runs = waiting;
    waiting = [];
    for (const run of runs) guarded('a 3D view that has waited for its code', () => run(loaded));
  });
  return loading;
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
