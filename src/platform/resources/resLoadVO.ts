/** Holds the one who waits for a load, and tells him once. Used again for the next. */
export class ResLoadVO {
  private static readonly pool: ResLoadVO[] = [];
  private handler: ((data: unknown) => void) | undefined;

  static create(handler: (data: unknown) => void): ResLoadVO {
    const holder = ResLoadVO.pool.pop() ?? new ResLoadVO();
    holder.setTo(handler);
    return holder;
  }

  setTo(handler: (data: unknown) => void): void {
    this.handler = handler;
  }

  clear(): void {
    this.handler = undefined;
  }

  complete(data: unknown): void {
    const { handler } = this;
    this.clear();
    ResLoadVO.pool.push(this);
    handler?.(data);
  }
}
