/** What the server needs of the machine it runs on. Tests bring a clock and a luck of their own. */
export interface Machine {
  /** Milliseconds since 1970. */
  now(): number;
  /** From 0 up to 1. */
  random(): number;
  /** Runs something later. Gives what takes it back. */
  after(ms: number, run: () => void): () => void;
  /** Tells whoever runs the server. */
  log(text: string): void;
}

export const thisMachine: Machine = {
  now: Date.now,
  random: Math.random,
  after(ms, run) {
    const timer = setTimeout(run, ms);
    return () => clearTimeout(timer);
  },
  log: console.log,
};
