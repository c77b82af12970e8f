import { H5Console } from '../../src/framework/h5Console';
import { report } from '../../src/platform/report';

/** What the client writes into the log of errors although nothing has gone wrong. */
const ROUTINE = [
  // Why a platform's messages aren't offered, whenever the idle box is emptied.
  /订阅失败/,
  /the server opens a panel/,
];

/** Gives all that the client logs as an error to `tell`, also while it logs nothing. */
export function hearErrors(tell: (error: string) => void): void {
  const note = (...what: unknown[]) => {
    if (ROUTINE.some(words => words.test(String(what[0])))) return;
    tell(what.map(one => (one instanceof Error ? one.stack : one)).join(' '));
  };
  H5Console.error = note;
  console.error = note;
  report.error = note;
}
