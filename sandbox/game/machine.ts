import { MINUTE } from '../../src/framework/utils/durations';

/** What the server needs of the machine it runs on. Tests bring a clock and a luck of their own. */
export interface Machine {
  /** Milliseconds since 1970: the same for all that is done in one go, so that whoever reads it twice reckons right. */
  now(): number;
  /** How far its clock is ahead of UTC just now, in milliseconds. */
  readonly zone: number;
  /** From 0 up to 1. */
  random(): number;
  /** Runs something later. Gives what takes it back. */
  after(ms: number, run: () => void): () => void;
  /** Tells whoever runs the server. */
  log(text: string): void;
}

let moment: number | undefined;

export const thisMachine: Machine = {
  now() {
    if (moment === undefined) {
      moment = Date.now();
      queueMicrotask(() => {
        moment = undefined;
      });
    }
    return moment;
  },
  get zone() {
    return -MINUTE * new Date().getTimezoneOffset();
  },
  random: Math.random,
  after(ms, run) {
    const timer = setTimeout(run, ms);
    return () => clearTimeout(timer);
  },
  log: text => console.log(text),
};
