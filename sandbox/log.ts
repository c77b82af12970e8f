import { format } from 'node:util';
import { HOUR } from '../src/framework/utils/durations';

/** Lines an hour that the log tells of what one visitor causes, and of what all do: strangers may cause any number. */
const MOST_OF_ONE = 10;
const MOST_OF_ALL = 1000;
/** Letters of such a line. It may hold what the visitor has sent. */
const LONGEST = 2000;

/** Who has caused what happens just now. It is '' for whoever plays at this machine. */
let cause: string | undefined;

/** Does what a visitor has asked for: all that the log is told meanwhile counts as his. */
export function causedBy<T>(visitor: string, work: () => T): T {
  const before = cause;
  cause = visitor;
  try {
    return work();
  } finally {
    cause = before;
  }
}

/** From now on each line of the log begins with its time, and no visitor fills the disk with them. */
export function keepLogShort(): void {
  let hour = 0;
  let all = 0;
  let byVisitor = new Map<string, number>();

  /** What the log says in place of a line that a visitor has caused, or nothing. */
  const bounded = (visitor: string, line: string): string | undefined => {
    const now = Math.floor(Date.now() / HOUR);
    if (now !== hour) [hour, all, byVisitor] = [now, 0, new Map()];
    const own = byVisitor.get(visitor) ?? 0;
    if (all > MOST_OF_ALL || (visitor && own > MOST_OF_ONE)) return undefined;
    all++;
    byVisitor.set(visitor, own + 1);
    if (all > MOST_OF_ALL) return 'What else visitors cause within this hour is not told.';
    if (visitor && own === MOST_OF_ONE) return `What else ${visitor} causes within this hour is not told.`;
    return line.slice(0, LONGEST);
  };

  for (const level of ['log', 'warn', 'error'] as const) {
    const say = console[level];
    console[level] = (...words) => {
      const line = cause === undefined ? format(...words) : bounded(cause, format(...words));
      if (line !== undefined) say(new Date().toISOString(), line);
    };
  }
}
