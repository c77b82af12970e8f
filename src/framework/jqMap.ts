export enum KeyKind {
  Open = 0,
  Text = 1,
  Number = 2,
  Other = 3,
}

/**
 * A map whose kind of key is fixed by its first key. Keys are told apart by their text form: 7 and "7" are one.
 * Whole numbers come first, rising, then the other keys in the order in which they were set.
 */
export class JQ_Map<K, V> {
  // an object without prototype keeps exactly that order
  private _dict: Record<string, V> = Object.create(null);
  private _size = 0;
  /** The keys in the order in which they were set, for keys that are neither texts nor numbers. */
  private _keys: K[] = [];

  constructor(private _keyType = KeyKind.Open) {}

  get size() {
    return this._size;
  }

  get(key: K): V | undefined {
    return this._dict[String(key)];
  }

  /** Gives the value that it replaced. A missing or empty key or value changes nothing. */
  set(key: K, value: V): V | undefined {
    if (key === null || key === undefined || value === null || value === undefined) return undefined;
    this._keyType ||= kindOf(key);
    const former = this.get(key);
    if (former === undefined) {
      this._size++;
      if (this._keyType === KeyKind.Other) this._keys.push(key);
    }
    this._dict[String(key)] = value;
    return former;
  }

  delete(key: K): V | undefined {
    const text = String(key);
    const former = this._dict[text];
    if (former === undefined) return undefined;
    delete this._dict[text];
    this._size--;
    this._keys = this._keys.filter(other => String(other) !== text);
    return former;
  }

  keys(): K[] {
    if (this._keyType === KeyKind.Other) return [...this._keys];
    const texts = Object.keys(this._dict);
    return (this._keyType === KeyKind.Number ? texts.map(Number) : texts) as K[];
  }

  values(): V[] {
    return Object.values(this._dict);
  }

  /** Calls with the value first. It never stops early. */
  forEach(callback: (value: V, key: K) => void) {
    for (const key of this.keys()) {
      const value = this.get(key);
      if (value !== undefined) callback(value, key);
    }
  }

  has(key: K) {
    return this.get(key) !== undefined;
  }

  clear() {
    this._dict = Object.create(null);
    this._keys = [];
    this._size = 0;
  }

  isEmpty() {
    return this._size === 0;
  }
}

function kindOf(key: unknown) {
  if (typeof key === 'string') return KeyKind.Text;
  return typeof key === 'number' ? KeyKind.Number : KeyKind.Other;
}
