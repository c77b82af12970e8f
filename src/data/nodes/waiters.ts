import { orders } from '../../core/orders';
import { guarded } from '../../platform/report';

/**
 * Callbacks that wait for the server, by what they have asked about. The hub has one wait for each class of replies,
 * so two screens that asked at once would take each other's answer. What was asked before a connection began, on the last
 * one or on none, is never answered: nobody waits for it any longer.
 */
export class Waiters<K, V> {
  private readonly asked = new Map<K, ((answer: V) => void)[]>();
  /** The connection on which they have asked. */
  private line = 0;

  private get waiting() {
    const { line } = orders;
    if (line !== this.line) this.asked.clear();
    this.line = line;
    return this.asked;
  }

  /** What has been waited for the longest. */
  get oldest(): K | undefined {
    return this.waiting.keys().next().value;
  }

  has(key: K): boolean {
    return this.waiting.has(key);
  }

  add(key: K, callback?: ((answer: V) => void) | null): void {
    if (callback) this.waiting.set(key, [...(this.waiting.get(key) ?? []), callback]);
  }

  answer(key: K, answer: V): void {
    const callbacks = this.waiting.get(key) ?? [];
    this.waiting.delete(key);
    for (const callback of callbacks) guarded(`answer about ${key}`, () => callback(answer));
  }

  delete(key: K): void {
    this.waiting.delete(key);
  }
}
