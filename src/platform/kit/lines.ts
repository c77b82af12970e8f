/**
 * Where the lines of a long list begin, when each may have a size of its own. Sizes that nobody has
 * measured yet are taken as the usual one. With `looping` the lines repeat in both directions.
 */
export class Lines {
  looping = false;
  /** Room between two lines. */
  gap = 0;

  private count = 0;
  private usual = 0;
  private sizes = new Map<number, number>();
  /** Starts of the first lines, as far as they have been asked for. */
  private starts = [0];

  reset(count: number, usual: number, gap: number): void {
    if (usual !== this.usual) this.sizes.clear();
    if (usual !== this.usual || gap !== this.gap) this.starts = [0];
    for (const line of this.sizes.keys()) if (line >= count) this.sizes.delete(line);
    this.starts.length = Math.min(this.starts.length, Math.max(count, 1));
    this.count = count;
    this.usual = usual;
    this.gap = gap;
  }

  /** Size of all lines with the gaps between them. */
  get total(): number {
    return this.count ? this.startOf(this.count) - this.gap : 0;
  }

  start(line: number): number {
    if (!this.looping) return this.startOf(line);
    const round = Math.floor(line / this.count);
    return round * (this.total + this.gap) + this.startOf(line - round * this.count);
  }

  size(line: number): number {
    return this.sizes.get(this.wrap(line)) ?? this.usual;
  }

  /** Notes a line's measured size and tells by how much it has changed. */
  measured(line: number, size: number): number {
    const index = this.wrap(line);
    const change = size - this.size(index);
    if (!change) return 0;
    this.sizes.set(index, size);
    this.starts.length = Math.min(this.starts.length, index + 1);
    return change;
  }

  /** The line at a position, or the last one that begins before it. */
  at(position: number): number {
    if (!this.count) return 0;
    const period = this.total + this.gap;
    const round = this.looping && period > 0 ? Math.floor(position / period) : 0;
    return round * this.count + this.find(position - round * period);
  }

  private wrap(line: number): number {
    return this.looping && this.count ? ((line % this.count) + this.count) % this.count : line;
  }

  private startOf(line: number): number {
    // Until a line differs from the usual, the sum is a product.
    if (!this.sizes.size) return line * (this.usual + this.gap);
    for (let i = this.starts.length; i <= line; i++)
      this.starts[i] = this.starts[i - 1] + (this.sizes.get(i - 1) ?? this.usual) + this.gap;
    return this.starts[line];
  }

  private find(position: number): number {
    let low = 0;
    let high = this.count - 1;
    while (low < high) {
      const middle = (low + high + 1) >> 1;
      if (this.startOf(middle) <= position) low = middle;
      else high = middle - 1;
    }
    return low;
  }
}
