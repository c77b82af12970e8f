interface Entry<K, V> {
  key: K;
  value: V;
}

/**
 * A map for small sets of names. Keys are told apart by their text form: 1 and "1" are one. Whole numbers come
 * first, rising, then the other keys in the order in which they were first set.
 */
export class WMap<K, V> {
  // an object without prototype keeps exactly that order
  private table: Record<string, Entry<K, V>> = Object.create(null);
  private nElements = 0;

  size() {
    return this.nElements;
  }

  get(key: K): V | undefined {
    return this.table[String(key)]?.value;
  }

  /** Gives the value that it replaced. A missing key or value changes nothing. */
  set(key: K, value: V): V | undefined {
    if (key === null || key === undefined || value === null || value === undefined) return undefined;
    const former = this.get(key);
    if (former === undefined) this.nElements++;
    this.table[String(key)] = { key, value };
    return former;
  }

  delete(key: K): V | undefined {
    const former = this.get(key);
    if (former !== undefined) {
      delete this.table[String(key)];
      this.nElements--;
    }
    return former;
  }

  keys(): K[] {
    return Object.values(this.table).map(entry => entry.key);
  }

  values(): V[] {
    return Object.values(this.table).map(entry => entry.value);
  }

  /** Calls with the value first, until a call gives false. */
  forEach(callback: (value: V, key: K) => unknown) {
    for (const { key, value } of Object.values(this.table)) if (callback(value, key) === false) return;
  }

  has(key: K) {
    return this.get(key) !== undefined;
  }

  clear() {
    this.table = Object.create(null);
    this.nElements = 0;
  }

  isEmpty() {
    return this.nElements <= 0;
  }

  toString() {
    const lines = Object.values(this.table).map(({ key, value }) => `\n${value} : ${key}`);
    return `{${lines.join('')}\n}`;
  }
}
