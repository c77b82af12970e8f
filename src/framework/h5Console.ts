import { cfg, isOn } from './cfg';
import { maskSecrets } from './secrets';

const CHANNELS = ['log', 'info', 'warn', 'debug', 'trace', 'error'] as const;

/**
 * The client's one logger. It prints only while the start-up setting `debug` is on, and no text with a token, a
 * password or an identity number. Chinese lines are agreed word for word.
 */
export class H5Console {
  static log(first: unknown, ...more: unknown[]) {
    H5Console.Console(0, first, more);
  }
  static info(first: unknown, ...more: unknown[]) {
    H5Console.Console(1, first, more);
  }
  static warn(first: unknown, ...more: unknown[]) {
    H5Console.Console(2, first, more);
  }
  static debug(first: unknown, ...more: unknown[]) {
    H5Console.Console(3, first, more);
  }
  static trace(first: unknown, ...more: unknown[]) {
    H5Console.Console(4, first, more);
  }
  static error(first: unknown, ...more: unknown[]) {
    H5Console.Console(5, first, more);
  }

  /** Prints on the channel of a level, 0 for a plain log to 5 for an error. A list after the first value is spread. */
  static Console(level: number, first: unknown, ...more: unknown[]) {
    if (!isOn(cfg.debug)) return;
    const values = [first, ...(Array.isArray(more[0]) ? more[0] : more)];
    console[CHANNELS[level]](
      ...values.map(value => (typeof value === 'string' ? maskSecrets(value) : value)),
    );
  }

  /** Prints the functions that led here, the nearest first. */
  static callStack() {
    const callers = new Error().stack?.split('\n').slice(2) ?? [];
    callers.forEach((line, i) => {
      H5Console.error(`${i + 1}: ${line.trim()}`);
    });
  }
}
