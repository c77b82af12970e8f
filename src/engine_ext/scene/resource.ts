/** What every loaded 3D resource offers to those who decide whether it may go. */
export interface CountedResource {
  readonly id: number;
  /** The address that it was loaded from; empty for what was made in code. */
  url: string;
  readonly referenceCount: number;
  readonly destroyed: boolean;
  _addReference(count?: number): void;
  _removeReference(count?: number): void;
  destroy(): void;
}

let lastId = 0;

/** Ids are shared by all kinds of resources: the data module keeps them in one table each. */
export const nextResourceId = () => ++lastId;

/** Counts who uses it. Nothing is freed by the count alone: the game asks at the end of a fight or a page. */
export abstract class Resource implements CountedResource {
  readonly id = nextResourceId();
  url = '';
  referenceCount = 0;
  destroyed = false;

  _addReference(count = 1) {
    this.referenceCount += count;
  }

  _removeReference(count = 1) {
    this.referenceCount -= count;
  }

  destroy() {
    if (this.destroyed) return;
    this.destroyed = true;
    this._disposeResource();
  }

  protected abstract _disposeResource(): void;
}
