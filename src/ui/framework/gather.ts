type Together<T extends readonly unknown[]> = T extends readonly [infer First, ...infer Rest]
  ? First & Together<Rest>
  : unknown;

/** One object with the members of all, read and written where they stand. */
export function gather<T extends readonly object[]>(...parts: T): Together<T> {
  const all = {};
  for (const part of parts) Object.defineProperties(all, Object.getOwnPropertyDescriptors(part));
  return all as Together<T>;
}
