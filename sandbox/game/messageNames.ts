import { messageClasses } from '../../src/protocol/register';
import { clashes } from '../clashes';

const names = new Map<number, string>();
for (const { id, name } of messageClasses) {
  const other = names.get(id);
  if (other) clashes.push(`${other} and ${name} have the same id ${id}; free beside it is ${freeBeside(id)}`);
  else names.set(id, name);
}

/** What a message is called, for whoever reads a log. */
export const messageName = (id: number): string => names.get(id) ?? `Request ${id}`;

/** The next id that is free for a request or its answer, and so is the other's. */
function freeBeside(id: number): number {
  const isTaken = (one: number) => messageClasses.some(type => type.id === one);
  const pair = Math.floor((id % 1000) / 100) === 2 ? -100 : 100;
  let next = id + 1;
  while (isTaken(next) || isTaken(next + pair)) next++;
  return next;
}
