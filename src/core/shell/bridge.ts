import { H5Console } from '../../framework/h5Console';
import { longJson } from '../../framework/long';
import { hostPage } from '../hostPage';

type Answer = (answer: string) => void;

const page = globalThis as unknown as Record<string, unknown>;
/** Receives the answers that nobody waits for. */
const NOBODY = 'native_callback_none';
let calls = 0;

/** The native shell, if the client runs in one, has an object of functions on the page: one for each operation. */
export function hasOperation(name: string): boolean {
  return typeof operation(name) === 'function';
}

/**
 * Calls an operation of the shell. It answers through a function on the page, which it is given the name of. False
 * when it has no such operation.
 */
export function callShell(name: string, argument?: unknown, answer?: Answer): boolean {
  if (!hasOperation(name)) {
    if (hostPage.native) H5Console.log(`the shell has no ${name}`);
    return false;
  }
  const values = argument === undefined ? [] : [encode(argument)];
  (operation(name) as (...args: unknown[]) => void).call(hostPage.native, expect(name, answer), ...values);
  return true;
}

const operation = (name: string) =>
  hostPage.native && name in hostPage.native ? hostPage.native[name] : undefined;

/** Puts a function on the page that takes one answer. Gives its name. */
function expect(operation: string, answer?: Answer): string {
  if (!answer) {
    page[NOBODY] = () => {};
    return NOBODY;
  }
  const name = `native_callback_${operation}_${++calls}`;
  page[name] = (text: unknown) => {
    delete page[name];
    answer(typeof text === 'string' ? text : text === undefined ? '' : longJson(text));
  };
  return name;
}

/** Texts go as they are, records as JSON. Runtimes also take records with functions, which JSON can't hold. */
function encode(argument: unknown): unknown {
  if (typeof argument === 'string') return argument;
  const holdsFunctions = Object.values(argument ?? {}).some(value => typeof value === 'function');
  return holdsFunctions ? argument : longJson(argument);
}
