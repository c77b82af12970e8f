/** Where the engine layer tells what happened and what went wrong. The game replaces it with its own logger. */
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

/** Runs a callback that belongs to someone else: its failure is told and stops nobody. */
export function guarded(what: string, run: () => void): void {
  try {
    run();
  } catch (cause) {
    report.error(`${what} failed`, cause);
  }
}
