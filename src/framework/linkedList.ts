/*
 * Keeps elements in a chain of nodes, with a reference to each end and a count. Adding at the end
 * goes straight to the last node, while work at other positions walks from the front. Removal by
 * element first looks up the index and then removes by it, so only the first match goes. Both ends
 * and the count must change together, since index checks and appending rely on them.
 */
import { util } from './util';

type Equals<T> = (a: T, b: T) => boolean;

export interface LinkedListNode<T> {
  element: T;
  next: LinkedListNode<T> | null;
}

/** A singly linked list. */
export class LinkedList<T> {
  firstNode: LinkedListNode<T> | null = null;
  lastNode: LinkedListNode<T> | null = null;
  private nElements = 0;

  /** Inserts at an index, or at the end. False for an index outside the list and for an absent element. */
  add(element: T, index = this.nElements) {
    if (element === undefined || index < 0 || index > this.nElements) return false;
    const previous = index === this.nElements ? this.lastNode : this.nodeAt(index - 1);
    // The new node takes over the rest of the chain before its predecessor points to it. Adding B
    // at 1 to A, C links B to C, then A to B.
    const node = { element, next: previous ? previous.next : this.firstNode };
    if (previous) previous.next = node;
    else this.firstNode = node;
    if (!node.next) this.lastNode = node;
    this.nElements++;
    return true;
  }

  first() {
    return this.firstNode?.element;
  }

  last() {
    return this.lastNode?.element;
  }

  elementAtIndex(index: number) {
    return this.nodeAt(index)?.element;
  }

  indexOf(element: T, equals: Equals<T> = util.defaultEquals) {
    let index = 0;
    for (let node = this.firstNode; node; node = node.next) {
      if (equals(node.element, element)) return index;
      index++;
    }
    return -1;
  }

  contains(element: T, equals?: Equals<T>) {
    return this.indexOf(element, equals) >= 0;
  }

  remove(element: T, equals?: Equals<T>) {
    const index = this.indexOf(element, equals);
    if (index < 0) return false;
    this.removeAtIndex(index);
    return true;
  }

  removeAtIndex(index: number): T | undefined {
    const node = this.nodeAt(index);
    if (!node) return undefined;
    const previous = this.nodeAt(index - 1);
    if (previous) previous.next = node.next;
    else this.firstNode = node.next;
    // Removing the only node sets this to null, so both ends become empty together.
    if (!node.next) this.lastNode = previous;
    this.nElements--;
    return node.element;
  }

  /** Walks until the callback gives false. */
  forEach(callback: (element: T) => unknown) {
    // The next node is read after the callback, so elements appended during the walk are visited
    // too.
    for (let node = this.firstNode; node; node = node.next) {
      if (callback(node.element) === false) return;
    }
  }

  reverse() {
    const elements = this.toArray().reverse();
    this.clear();
    // This builds new nodes, so nodes held from before no longer belong to the list.
    for (const element of elements) this.add(element);
  }

  toArray() {
    const elements: T[] = [];
    this.forEach(element => {
      elements.push(element);
    });
    return elements;
  }

  clear() {
    this.firstNode = this.lastNode = null;
    this.nElements = 0;
  }

  size() {
    return this.nElements;
  }

  isEmpty() {
    return this.nElements === 0;
  }

  private nodeAt(index: number) {
    // Index -1 gives null, which tells add and removeAtIndex that position 0 has no predecessor.
    if (index < 0 || index >= this.nElements) return null;
    let node = this.firstNode;
    for (let i = 0; i < index && node; i++) node = node.next;
    return node;
  }
}
