import { LinkedList } from './linkedList';

/** First in, first out. A full queue drops its oldest element for a new one; -1 means no limit. */
export class Queue<T> {
  private readonly list = new LinkedList<T>();

  constructor(private readonly _maxSize = -1) {}

  enqueue(element: T) {
    if (this._maxSize >= 0 && this.size() >= this._maxSize) this.dequeue();
    return this.list.add(element);
  }

  dequeue() {
    return this.list.removeAtIndex(0);
  }

  first() {
    return this.list.first();
  }

  last() {
    return this.list.last();
  }

  size() {
    return this.list.size();
  }

  contains(element: T, equals?: (a: T, b: T) => boolean) {
    return this.list.contains(element, equals);
  }

  elementAtIndex(index: number) {
    return this.list.elementAtIndex(index);
  }

  isEmpty() {
    return this.list.isEmpty();
  }

  clear() {
    this.list.clear();
  }

  /** The oldest first. */
  toArray(): T[] {
    const elements: T[] = [];
    this.list.forEach(element => elements.push(element));
    return elements;
  }

  /** Walks until the callback gives false. */
  forEach(callback: (element: T) => unknown) {
    this.list.forEach(callback);
  }
}
