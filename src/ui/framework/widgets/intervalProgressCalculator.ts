/** Fills a bar with marks at equal distances, so that it reaches each mark when the value does. */
export class IntervalProgressCalculator {
  constructor(
    readonly value: number,
    readonly max: number,
    readonly marks: readonly number[],
    readonly interval: number,
  ) {}

  /** The length to fill, never quite 0. Beyond the last mark it grows on. */
  getValue(): number {
    const { value, marks, interval } = this;
    let next = marks.findIndex(mark => mark >= value);
    if (next < 0 || marks[next] === 0) next = marks.length - 1;
    const upper = marks[next] ?? 0;
    const lower = next > 0 ? marks[next - 1] : 0;
    const length = upper > 0 ? interval * next + ((value - lower) / (upper - lower)) * interval : 0;
    return length > 0 ? length : 0.00001;
  }
}
