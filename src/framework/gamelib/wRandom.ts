import { random } from '../random';

/** Draws one of several items by their weights, which are whole numbers. */
export class WRandom<T> {
  private weights: number[] = [];
  private items: T[] = [];

  add(weight: number, item: T) {
    this.weights.push(weight);
    this.items.push(item);
  }

  clear() {
    this.weights = [];
    this.items = [];
  }

  getItemCount() {
    return this.items.length;
  }

  makeResult(): T | null {
    return this.items.length ? this.getResult() : null;
  }

  /** There must be an item. */
  getResult(): T {
    let draw = Math.round(random() * this.sumProbability());
    const chosen = this.weights.findIndex(weight => {
      if (draw < weight) return true;
      draw -= weight;
      return false;
    });
    // a draw that was rounded up to the sum falls to the first item
    return this.items[Math.max(chosen, 0)];
  }

  sumProbability() {
    return this.weights.reduce((sum, weight) => sum + weight, 0);
  }
}
