import { guarded } from '../../platform/report';

/**
 * Callbacks that wait for the server, by what they have asked about. The hub has one wait for each class of replies,
 * so two screens that asked at once would take each other's answer.
 */
export class Waiters<K, V> {
  private readonly waiting = new Map<K, ((answer: V) => void)[]>();

  /** What has been waited for the longest. */
  get oldest(): K | undefined {
    return this.waiting.keys().next().value;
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

  clear(): void {
    this.waiting.clear();
  }
}
