/** A `JQ_Map` in which each key has a type of value of its own. */
export interface TypedMap<Values> {
  get<K extends keyof Values>(key: K): Values[K] | undefined;
  set<K extends keyof Values>(key: K, value: Values[K]): unknown;
  delete(key: keyof Values): unknown;
}
