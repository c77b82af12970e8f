import { orders } from '../../src/core/orders';
import * as connection from '../../src/protocol/connection';
import { type Alteration, eachField, nameOf, type Values } from './alterations';

/** What is said on every screen. */
const ROUTINE = new Set(Object.values<unknown>(connection));

/** How messages differ from what the sandbox says. */
export interface Change {
  /** What is said of the changed fields. Without it whole messages come twice. */
  alter?: Alteration;
  /** The fields, or the messages. */
  names: readonly string[];
}

/** Concerns all fields. */
interface GeneralChange {
  alter: Alteration;
  names?: undefined;
}

/** Carries what the server says to the dispatcher, and may change it on the way. */
export class Courier {
  change?: Change | GeneralChange;
  private heard: Values[] = [];

  constructor() {
    const deliver = orders.deliver.bind(orders);
    orders.deliver = message => {
      const isRoutine = ROUTINE.has(message.constructor);
      const isDoubled = !isRoutine && this.read(message as unknown as Values);
      deliver(message);
      if (isDoubled) deliver(message);
    };
  }

  /** What it has carried since it was last asked. */
  takeHeard(): Values[] {
    return this.heard.splice(0);
  }

  /** Gives whether the message comes twice. */
  private read(message: Values): boolean {
    const { heard, change } = this;
    heard.push(message);
    if (!change) return false;
    const { alter, names } = change;
    if (!alter) return !!names?.includes(message.constructor.name);
    eachField(message, (record, field, kind) => {
      if (names && !names.includes(nameOf(record, field))) return;
      const value = alter(record, field, kind);
      if (value !== undefined) record[field] = value;
    });
    return false;
  }
}
