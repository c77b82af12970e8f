import { requestFor } from './answers';
import { messageClasses } from './register';
import { isPayment, isReport } from './wire';

const ids = new Set(messageClasses.map(type => type.id));

/** Whether a question brings this message. What none brings comes with a login, or when it happens. */
export function isAskedFor(id: number): boolean {
  const _id = requestFor(id);
  return ids.has(_id) && !isPayment({ _id }) && !isReport({ _id });
}
