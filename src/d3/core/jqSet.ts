/** An ordered list of values. It takes a value twice: whoever wants it once asks `has` first. */
export class JQ_Set<T> {
  private readonly values: T[] = [];

  get size() {
    return this.values.length;
  }

  /** The live list, for walks that change nothing. */
  get items(): readonly T[] {
    return this.values;
  }

  add(value: T) {
    this.values.push(value);
  }

  has(value: T | null | undefined): boolean {
    return !this.isUndefined(value) && this.values.includes(value as T);
  }

  /** Removes the first occurrence; tells whether there was one. */
  delete(value: T): boolean {
    const index = this.values.indexOf(value);
    if (index < 0) return false;
    this.values.splice(index, 1);
    return true;
  }

  clear() {
    this.values.length = 0;
  }

  /** Goes no further than the size that it had at the start, and ends at once when a call gives false. */
  forEach(callback: (value: T, index: number) => unknown) {
    const { values, size } = this;
    for (let i = 0; i < size && i < values.length; i++) if (callback(values[i], i) === false) return;
  }

  isUndefined(value: unknown): boolean {
    return value === undefined || value === null;
  }
}
