import { MsgRegPool } from '../framework/msgRegPool';
import * as protocol from './index';
import type { MessageClass } from './wire';

const isMessageClass = (value: unknown): value is MessageClass =>
  typeof value === 'function' && 'id' in value && typeof value.id === 'number';

/** Every message class of the protocol. */
export const messageClasses = Object.entries<unknown>(protocol).flatMap(([name, type]) =>
  // The built page has shortened the names of classes, but logs tell them.
  isMessageClass(type) ? Object.defineProperty(type, 'name', { value: name }) : [],
);

/** Makes every message known by its id, so that arriving frames become objects of their classes. */
export function registerMessages() {
  for (const type of messageClasses) MsgRegPool.Instance.register(type.id, type);
}
