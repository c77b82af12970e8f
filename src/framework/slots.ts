/** Places that others fill. Reading one that nobody has filled fails, and the error names it. */
export const slots = <T extends object>(): T =>
  new Proxy({} as T, {
    get(filled, name) {
      if (name in filled) return filled[name as keyof T];
      throw new Error(`The service "${String(name)}" is asked for before start-up has filled it`);
    },
  });
