/** Where the engine layer tells what happened and what went wrong. Tests listen by replacing its functions. */
export const report = {
  info(what: string): void {
    console.info(what);
  },
  warn(what: string): void {
    console.warn(what);
  },
  error(what: string, cause?: unknown): void {
    console.error(what, cause ?? '');
  },
};

export const reasonOf = (cause: unknown): string => (cause instanceof Error ? cause.message : String(cause));

/**
 * Runs a callback that belongs to someone else: its failure is told and stops nobody. What runs in every frame names
 * the `owner` of a method, where a closure would leave garbage. Gives whether it has succeeded.
 */
export function guarded(what: string, run: () => void, owner?: object): boolean {
  try {
    run.call(owner);
    return true;
  } catch (cause) {
    report.error(`${what} failed`, cause);
    return false;
  }
}
