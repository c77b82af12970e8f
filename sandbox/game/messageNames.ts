import { messageClasses } from '../../src/protocol/register';

const names = new Map(messageClasses.map(({ id, name }) => [id, name]));

/** What a message is called, for whoever reads a log. */
export const messageName = (id: number): string => names.get(id) ?? `Request ${id}`;
