import type { MessageClass } from '../../framework/msgDispatcher';

export type OneOfEach<C extends readonly MessageClass[]> = { [K in keyof C]: InstanceType<C[K]> };

/** Takes messages one by one, and runs `fn` each time that one of each class has come, in whatever order. */
export function whenAll<const C extends readonly MessageClass[]>(
  classes: C,
  fn: (...messages: OneOfEach<C>) => void,
): (message?: object) => void {
  const held = new Map<MessageClass, object>();
  return message => {
    const kind = classes.find(type => message instanceof type);
    if (!message || !kind) return;
    held.set(kind, message);
    if (held.size < classes.length) return;
    const all = classes.map(type => held.get(type)) as OneOfEach<C>;
    held.clear();
    fn(...all);
  };
}
