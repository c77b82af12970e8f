/** What the containers take for granted about keys and equality. */
export const util = {
  has: (object: object, field: PropertyKey) => Object.hasOwn(object, field),
  defaultEquals: (a: unknown, b: unknown) => a === b,
  isUndefined: (value: unknown): value is undefined => value === undefined,
  isString: (value: unknown): value is string => typeof value === 'string',

  /** Keeps the text 5 apart from the number 5, but not the number 5 from the 64-bit integer 5. */
  defaultToString(key: unknown) {
    if (key === null) return 'COLLECTION_NULL';
    if (key === undefined) return 'COLLECTION_UNDEFINED';
    return util.isString(key) ? `$s${key}` : `$o${key}`;
  },
};
