import { util } from './util';

export interface DictionaryPair<K, V> {
  key: K;
  value: V;
}

/** A table that tells its keys apart by their text form and keeps the order in which they were first set. */
export class Dictionary<K, V> {
  private readonly table = new Map<string, DictionaryPair<K, V>>();

  constructor(private readonly toStr: (key: K) => string = util.defaultToString) {}

  get(key: K): V | undefined {
    return this.table.get(this.toStr(key))?.value;
  }

  /** Gives the value that it replaced. An absent key or value changes nothing; null is a value. */
  set(key: K, value: V): V | undefined {
    if (key === undefined || value === undefined) return undefined;
    const text = this.toStr(key);
    const former = this.table.get(text)?.value;
    this.table.set(text, { key, value });
    return former;
  }

  remove(key: K): V | undefined {
    const text = this.toStr(key);
    const former = this.table.get(text)?.value;
    this.table.delete(text);
    return former;
  }

  keys(): K[] {
    return Array.from(this.table.values(), pair => pair.key);
  }

  values(): V[] {
    return Array.from(this.table.values(), pair => pair.value);
  }

  /** Walks over the entries that are there now, until the callback gives false. */
  forEach(callback: (key: K, value: V) => unknown) {
    for (const { key, value } of [...this.table.values()]) {
      if (callback(key, value) === false) return;
    }
  }

  containsKey(key: K) {
    return this.get(key) !== undefined;
  }

  clear() {
    this.table.clear();
  }

  size() {
    return this.table.size;
  }

  isEmpty() {
    return this.table.size === 0;
  }
}
